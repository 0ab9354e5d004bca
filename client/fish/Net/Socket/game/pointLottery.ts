/*
 * Keeps the user's progress in the point lottery up to date. Pushes and the state of the table
 * refresh the score and whether an award can be claimed, while the reply to a request also fills
 * in the list of awards and opens the layer.
 */
import { dispatchEvent } from '#main/Event/EventWrapper';
import type { Pushed, Reply } from '#main/Net/wire';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import type { Golds, GoldsOf, Treasures } from '../../Web/golden/types.ts';
import { isMe, write } from '../writing.ts';

/**
 * Does not check the user; `onNtfPointLottery` does that before calling, and `onBoardInfo` passes
 * on the data of the table directly.
 */
export function _parsePointLottety({ g, f, fa, e }: Pushed<Golds>): void {
  const info = GameModel.pointLotteryInfo;
  write(info, { score: g, sch: f, target: fa });
  info.canAward = !!e;
  dispatchEvent(AppEvent.NTF_UPDATE_LOTTERY_INFO, info);
}

export function onNtfPointLottery(golds: Pushed<GoldsOf>): void {
  if (golds.u && isMe(golds.u)) _parsePointLottety(golds);
}

export function onAckPointLottery({ u, g, f, fa, ts = [] }: Reply<Treasures>): void {
  if (!u || !isMe(u)) return;
  const info = GameModel.pointLotteryInfo;
  write(info, { score: g, sch: f, target: fa });
  info.canAward = false;
  // Replaces the earlier list; a reply without `ts` leaves it empty.
  info.detail = ts.map(({ t, a, s, n }) => ({ type: t, award: a, score: s, name: n }));
  dispatchEvent(AppEvent.NTF_OPEN_POINT_LOTTERY_LAYERY);
}
