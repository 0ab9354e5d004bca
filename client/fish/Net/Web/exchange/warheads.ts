/*
 * Turns answers about warhead recipes, fragments and exchanges into HallModel data and prop counts
 * of the player. A handler leaves on a failed answer, then stores the new values, and dispatches
 * events last so that listeners find the model up to date. Recipes stay in
 * HallModel.warheadEneryCfg, which offerEnergy reads, so the choice can be offered again without a
 * new answer.
 */
import type { ENUM_SELF_LOCATION } from '#main/Core/BaseDef';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { isRefused, prompt } from '#main/Net/Web/Account/refusal';
import type { Heard } from '#main/Net/wire';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { KKWARHEADENERGYTINFO, KKWARHEADFRAGMENTINFO } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import type { Holding } from '../../../Models/Hall/awards.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { isIn } from '../../../Models/whereabouts.ts';
import type { Answers } from '../answers.ts';
import { isFailed } from '../failures.ts';
import { catalogueOf } from './catalogue.ts';
import type { Catalogue, EnergyList, Exchanged, FragmentList, Synthesis } from './types.ts';

const setMine = (key: string, count?: number): void => HallModel.setPlayerProp(AccountModel.myId, key, count);

/** Lets the player choose which warhead to make. Returns false if recipes are missing. */
export function offerEnergy(): boolean {
  const list = HallModel.warheadEneryCfg.list.map(({ use }) => use);
  // The list needs at least one recipe per configured warhead. With 5 warheads and 4 recipes, the
  // caller gets false and no event is dispatched.
  if (list.length < GameConfig.warheadConfig.length) return false;
  dispatchEvent(AppEvent.VIEW_OPEN_WARHEAD_EXCHANGE_DLG, { count: HallModel.getMyPropNum('whe'), list });
  return true;
}

export const warheadAnswers = {
  getWarheadExchangeInfo(answer: Heard<Catalogue>) {
    if (isFailed('getWarheadExchangeInfo', answer) || !answer.exc_cfg) return;
    HallModel.WarheadExchangeInfo = catalogueOf(answer.exc_cfg, answer.ec);
    dispatchEvent(AppEvent.NTF_UPDATE_PROP);
  },

  /** Loads the warhead that the player has just bought. */
  gameExchangeWarhead(answer: Heard<Exchanged>, { productId, holding }: { productId: number; holding: Holding }) {
    if (isRefused(answer)) return;
    // A warhead is paid for with the one whose id is one lower: product 3 uses up warhead 2. If
    // either id has no config, nothing is stored.
    const [bought, paid] = [productId, productId - 1].map(id => GameConfig.getWarheadConfigById(id));
    if (!bought || !paid) return;
    setMine(bought.key, answer.final_item);
    // Holding 10 and consuming 4 leaves 6. The result stops at 0 if the local count is behind, and
    // a missing `consume_item` counts as 0.
    const left = Math.max(0, HallModel.getMyPropNum(paid.key) - (answer.consume_item ?? 0));
    const { [paid.key]: total } = holding({ [paid.key]: left });
    setMine(paid.key, total);
    // `holding` may return no total for this key. The count is then unknown here, so the props are
    // requested again.
    if (total === undefined) dispatchEvent(AppEvent.WEB_RENEW_PROPS);
    dispatchEvent(AppEvent.REQ_SWITCH_WAR_HEAD, { t: bought.type, state: 1 });
  },

  warheadFragList(answer: Heard<FragmentList>, productType: number | null) {
    if (isRefused(answer)) return;
    // Starting from an empty map drops fragments that the new answer no longer lists.
    HallModel.warheadSynCfg = {};
    for (const [key, { award, fid, own, use }] of Object.entries(answer.cfg ?? {})) {
      HallModel.warheadSynCfg[key] = Object.assign(new KKWARHEADFRAGMENTINFO(), { award, fid, own, use });
      setMine(key, own);
    }
    // A null or 0 `productType` updates the data without opening the dialog.
    if (productType && isIn('hall')) dispatchEvent(AppEvent.VIEW_OPEN_HALL_WARHEAD_SYN, productType);
  },

  /** Stores the recipes. `askedFrom` is set if the player has requested them with a tap, and then the dialog opens. */
  warheadEnergyList(answer: Heard<EnergyList>, askedFrom: ENUM_SELF_LOCATION | null) {
    if (isRefused(answer) || !answer.cfg?.whe) return;
    const { list, own } = answer.cfg.whe;
    HallModel.warheadEneryCfg = Object.assign(new KKWARHEADENERGYTINFO(), { list: list ?? [], count: own });
    // This has to come before offerEnergy, which reads the count of 'whe' and the recipes back
    // from HallModel.
    setMine('whe', own);
    if (askedFrom) offerEnergy();
  },

  synWarhead(answer: Heard<Synthesis>) {
    if (isRefused(answer)) return;
    // `final` is the new total, not a difference, so it replaces the count. If a key is in both
    // maps, the total from `award` wins because it is spread last.
    for (const [key, { final }] of Object.entries({ ...answer.consume, ...answer.award })) setMine(key, final);
    prompt('合成成功');
    dispatchEvent(AppEvent.NTF_UPDATE_PROP);
    if (isIn('hall')) dispatchEvent(AppEvent.WEB_GET_KNAPSACK_INFO, true);
  },
} satisfies Answers;
