import type { Events } from '#main/Event/EventTable';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import type { Heard } from '#main/Net/wire';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { KKLIMITINFO, KKPACKINFO, KKRECYCLELIST } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import type { Holding } from '../../../Models/Hall/awards.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import type { Answers } from '../answers.ts';
import { isFailed } from '../failures.ts';
import type { Backpack, Pack, Recycled, RecycleList } from './types.ts';

const PRESENT_LIMIT = 30;

const packOf = ({ type, amount, gift = 0, use = 0, batch = 0 }: Pack): KKPACKINFO =>
  Object.assign(new KKPACKINFO(), {
    productType: type,
    productAmount: amount,
    productGift: gift,
    productUse: use,
    product_batch: batch,
  });

/** Returns false if totals have changed since the request, so that the list of packs may be old. */
function takeBackpack(answer: Heard<Backpack>, holding: Holding): boolean {
  const { gift_left = 0, gift_limit, packs = [], ban } = answer;
  HallModel.presentTimes = gift_left;
  HallModel.maxPresentNum = gift_limit || PRESENT_LIMIT;
  HallModel.packInfos = packs.map(packOf);
  const counts = GameConfig.getPropCounts(packs);
  const current = holding(counts) as typeof counts;
  HallModel.setPlayerProp(AccountModel.myId, current);
  if (ban) HallModel.presentLimit = Object.assign(new KKLIMITINFO(), ban);
  return Object.keys(counts).every(key => key in current);
}

/** Handles responses about the backpack and recycling. */
export const ParseWebMsgPack = {
  onGetKnapsackInfo(answer: Heard<Backpack>, { open, holding }: { open?: boolean | null; holding: Holding }) {
    if (isFailed('onGetKnapsackInfo', answer)) return;
    if (!takeBackpack(answer, holding)) dispatchEvent(AppEvent.WEB_RENEW_PROPS);
    if (open) dispatchEvent(AppEvent.VIEW_OPEN_KNAPSACK_DIALOG);
  },
  onPropsRenewed(answer: Heard<Backpack>, holding: Holding) {
    if (!isFailed('onPropsRenewed', answer)) takeBackpack(answer, holding);
  },
  getRecyclePropList(answer: Heard<RecycleList>) {
    if (isFailed('getRecyclePropList', answer)) return;
    HallModel.recycleList = Object.assign(new KKRECYCLELIST(), { barters: answer.barters ?? [], props: answer.props ?? [] });
    dispatchEvent(AppEvent.VIEW_OPEN_RECYCLE_LAYER);
  },
  recycleAward(answer: Heard<Recycled>, { key, num }: Events['WEB_GET_RECYCLE_AWARD']) {
    if (isFailed('recycleAward', answer)) return;
    for (const [prop, total] of Object.entries(answer.final ?? {}))
      HallModel.setPlayerProp(AccountModel.myId, prop, total?.final);
    GameModel.awardTaskInfo = answer.award ?? null;
    const { props } = HallModel.recycleList;
    const entry = props.findLast(prop => prop.key === key);
    if (entry) entry.num = answer.final?.[key]?.final ?? entry.num - num;
    const gone = !!entry && entry.num <= 0;
    if (gone) props.splice(props.indexOf(entry), 1);
    dispatchEvent(AppEvent.NTF_OPEN_AWARD_TASK);
    dispatchEvent(AppEvent.NTF_UPDATE_RECYCLE_LAYER, gone);
  },
} satisfies Answers;
