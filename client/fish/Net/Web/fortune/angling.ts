/*
 * Keeps HallModel.fishingInfo in step with the server and tells the fishing layer about it.
 * Answers with a whole garden replace the state through `takeGarden`, while an award or a free rod
 * alters single fields through `change`. Refused answers leave the state untouched.
 */
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import type { Heard } from '#main/Net/wire';
import { openShop } from '../../../Common/entrances.ts';
import { prompt } from '../../../Common/prompt.ts';
import { ENUM_SHOP_TYPE, type FISHINGINFO } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import type { Answers } from '../answers.ts';
import { isRefused } from '../failures.ts';
import type { AnglingOdds, Catch, FreeRod, Garden } from './types.ts';

const PAUSED = 11;
const TOO_FEW_LURES = 12;

/**
 * Missing fields get defaults: without `props` no count changes, but without `sites` the list
 * becomes empty and without `free` the rod counts as claimed.
 */
function takeGarden({ props = {}, sites = [], free = false }: Partial<Garden>): void {
  for (const [key, count] of Object.entries(props)) HallModel.setPlayerProp(AccountModel.myId, key, count);
  HallModel.fishingInfo = { sites: sites.map(({ id, open, info }) => ({ id, open, info: info ?? null })), free };
}

function change(changes: Partial<FISHINGINFO>): void {
  // A new object is built from the old one, so fields that `changes` does not name keep their
  // values.
  HallModel.fishingInfo = { ...HallModel.fishingInfo, ...changes };
  dispatchEvent(AppEvent.NTF_UPDATE_HALL_FISHING_LAYER);
}

export const anglingAnswers = {
  getFishingInfo(answer: Heard<Garden>, refresh: boolean | null) {
    if (isRefused(answer)) return;
    takeGarden(answer);
    // An explicit false opens the layer. Null and true both update it.
    dispatchEvent(refresh === false ? AppEvent.VIEW_OPEN_HALL_FISHING_LAYER : AppEvent.NTF_UPDATE_HALL_FISHING_LAYER);
  },
  useFishRod(answer: Heard<Garden>) {
    if (isRefused(answer)) return;
    takeGarden(answer);
    prompt('使用成功!');
    dispatchEvent(AppEvent.NTF_UPDATE_HALL_FISHING_LAYER);
  },
  getFishingAward(answer: Heard<Catch>, id: number) {
    if (isRefused(answer)) {
      // isRefused has already told the player the reason, and the shop follows for this one code.
      if (answer.code === TOO_FEW_LURES) openShop(ENUM_SHOP_TYPE.recommend);
      return;
    }
    HallModel.applyAward(null, answer.final);
    dispatchEvent(AppEvent.VIEW_OPEN_FISHING_GET_AWARD, answer.award ?? []);
    // Clears the cast at the emptied site and keeps the others. With sites 1 and 2 and `id` 2,
    // site 1 is passed on unchanged and site 2 gets `info: null`.
    change({ sites: HallModel.fishingInfo.sites.map(site => (site.id === id ? { ...site, info: null } : site)) });
  },
  getFishingDayFree(answer: Heard<FreeRod>) {
    // This code is tested before isRefused, so the player sees the limit dialog instead of the
    // usual refusal message.
    if (answer.code === PAUSED) dispatchEvent(AppEvent.VIEW_OPEN_FISHING_LIMIT_DIALOG);
    else if (!isRefused(answer)) {
      HallModel.applyAward(answer.inc, answer.final, null, { popUp: 'after' });
      change({ free: false });
    }
  },
  getFishingAwardListInfo(answer: Heard<AnglingOdds>) {
    const { frb, frc, frs, frg } = answer;
    if (!isRefused(answer)) dispatchEvent(AppEvent.VIEW_OPEN_FISHING_AWARDLIST, { frb, frc, frs, frg });
  },
} satisfies Answers;
