/*
 * Handles the wish pool, its entries and the prizes won in it. The pool goes to HallModel.wishInfo
 * and the wins to HallModel.wishAwardRecord. getWishAward later looks up a claimed prize in those
 * stored wins, marks it and stores them again, which also renews the red dot.
 */
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import type { Heard } from '#main/Net/wire';
import { prompt } from '../../../Common/prompt.ts';
import { ENUM_RED_DOT_TYPE } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import type { Answers } from '../answers.ts';
import { Delivery } from '../exchange/types.ts';
import { isRefused } from '../failures.ts';
import type { Playback, Prayed, Prayer, WishClaim, WishList, WishPrize, WishRecord, WishRecords } from './types.ts';

const CLOSED = 4;

function setStones(count: number | undefined): void {
  // Undefined means that the answer has no count, so the old one stays. A count of 0 is stored.
  if (count === undefined) return;
  HallModel.setPlayerProp(AccountModel.myId, 'ws', count);
  dispatchEvent(AppEvent.NTF_UPDATE_USER_COIN, AccountModel.myId);
}

/** Stores the wins and updates the red dot. */
function storeWins(wins: WishRecord[]): void {
  HallModel.wishAwardRecord = wins;
  dispatchEvent(AppEvent.NTF_UPDATE_RED_ROT, { nType: ENUM_RED_DOT_TYPE.wish, isShow: HallModel.checkWishRedDot() });
}

export const wishAnswers = {
  getWishLayerInfo(answer: Heard<WishList>, refresh: boolean | null) {
    const { code, meteor, begin: nBegin = 0, end: nEnd = 0, wishes } = answer;
    // The code for a closed pool is let through because such an answer still supplies the begin
    // and end times.
    if (code !== CLOSED && isRefused(answer)) return;
    if (meteor) setStones(meteor);
    // An open pool without wishes gives a message and leaves the earlier `wishInfo` in place, with
    // no event.
    if (code !== CLOSED && !wishes?.length) return prompt('许愿暂未开放敬请期待');
    // `nType` tells the two cases apart: 2 is a closed pool and has no `oList`, 1 is an open pool
    // with its wishes.
    HallModel.wishInfo = code === CLOSED ? { nType: 2, nBegin, nEnd } : { nType: 1, nBegin, nEnd, oList: wishes };
    dispatchEvent(refresh ? AppEvent.NTF_UPDATE_WISH_LAYER : AppEvent.NFT_OPEN_WISH_LAYER);
  },
  getWishInfo(answer: Heard<Prayed>, prayer: Prayer) {
    if (isRefused(answer, `许愿池出了点小故障，刷新界面后重试${answer.reason ?? ''}`)) return;
    prompt('许愿成功，祝您心想事成！');
    setStones(answer.meteor);
    dispatchEvent(AppEvent.NTF_UPDATE_WISN_MAX_TIMES, prayer);
  },
  getWishBackRecord(answer: Heard<Playback>) {
    if (!isRefused(answer)) dispatchEvent(AppEvent.NTF_CREATE_RECORD_BACK, answer.playback ?? []);
  },
  getMyWishRecord(answer: Heard<WishRecords>, silent: boolean | null) {
    if (isRefused(answer)) return;
    const { pray = [], win = [] } = answer;
    storeWins(win);
    // A silent request still updates the stored wins and the red dot.
    if (!silent) dispatchEvent(AppEvent.NTF_OPEN_WISH_AWARD_DETAIL_DIALOG, { pray, win });
  },
  getWishAward(answer: Heard<WishPrize>, { wid, type, index }: WishClaim) {
    if (isRefused(answer)) return;
    HallModel.applyAward(answer.prize, answer.final);
    const wins = HallModel.wishAwardRecord ?? [];
    const lucky = wins.find(win => win.wid === wid)?.lucky;
    // a second response to the same claim
    if (lucky?.award) return;
    // `lucky` belongs to the stored record, so this marks the win in place. The check above relies
    // on the mark to recognise a repeated answer.
    if (lucky) lucky.award = 1;
    if (type !== Delivery.prop) {
      prompt('奖品兑换成功');
      if (type === Delivery.credit) dispatchEvent(AppEvent.VIEW_CLOSE_EXCHANGE_IPHENE_CHARGE_DETAIL);
      dispatchEvent(AppEvent.VIEW_OPEN_EXCHANG_SUCCEE);
    }
    // Forgets the pending claim if it was for this prize. A claim for another `wid` stays.
    if (HallModel.getWishAwardInfo?.wid === wid) HallModel.getWishAwardInfo = null;
    // The array is the same one, but the red dot has to be determined again now that a win is
    // marked as claimed.
    storeWins(wins);
    dispatchEvent(AppEvent.NTF_UPDATE_WISH_ITEM, index);
  },
} satisfies Answers;
