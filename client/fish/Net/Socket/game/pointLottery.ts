import { dispatchEvent } from '#main/Event/EventWrapper';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { write } from '../writing.ts';

export interface Golds {
  /** Gold points. */
  g: number;
  /** Golden fish caught, and needed. */
  f: number;
  fa: number;
  /** A draw may be made now. */
  e?: boolean;
}

export function _parsePointLottety({ g, f, fa, e }: Golds): void {
  const info = GameModel.pointLotteryInfo;
  write(info, { score: g, sch: f, target: fa });
  info.canAward = !!e;
  dispatchEvent(AppEvent.NTF_UPDATE_LOTTERY_INFO, info);
}
