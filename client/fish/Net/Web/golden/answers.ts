/*
 * Handles the treasure of the point lottery and the records of the prize pool. A treasure is first
 * offered to listeners through an event and is applied here if none of them takes it.
 */
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import type { Heard } from '#main/Net/wire';
import { ENUM_PRIZE_POOL_TYPE } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import type { Answers } from '../answers.ts';
import { isRefused } from '../failures.ts';
import type { Offered } from '../types.ts';
import type { PoolRecords, Treasure } from './types.ts';

export const ParseWebMsgPrizePool = {
  getLotteryAward(answer: Heard<Treasure>) {
    const { index = 0, award = {}, final = {} } = answer;
    if (isRefused(answer)) return;
    const treasure: Treasure & Offered = { index, award, final };
    dispatchEvent(AppEvent.NTF_POINT_LOTTERT_AWARD, treasure);
    // A listener can set `taken` on this object during the dispatch. The award and the lottery
    // info are then left to it.
    if (treasure.taken) return;
    HallModel.afterGetAwardDealInGame(award, final);
    // The award is applied before this line, so `score` starts from the gold read afterwards.
    Object.assign(GameModel.pointLotteryInfo, { score: AccountModel.myUserInfo.gold, sch: 0, canAward: false });
    dispatchEvent(AppEvent.NTF_UPDATE_LOTTERY_INFO);
  },

  onGetPrizePoolList({ code, record = [] }: Heard<PoolRecords>, mine?: boolean | null) {
    if (code !== 0) return;
    // Null, undefined and true all mean the player's own records.
    const all = mine === false;
    // Sorts a copy, newest first: times 10, 30, 20 become 30, 20, 10.
    GameModel[all ? 'prizeWinList' : 'myPrizeWinRecord'] = [...record].sort((a, b) => b.time - a.time);
    dispatchEvent(AppEvent.VIEW_OPEN_PRIZE_POOL_DIALOG, all ? ENUM_PRIZE_POOL_TYPE.winnerList : ENUM_PRIZE_POOL_TYPE.myWinList);
  },
} satisfies Answers;
