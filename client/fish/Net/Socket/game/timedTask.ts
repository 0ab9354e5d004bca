import { dispatchEvent } from '#main/Event/EventWrapper';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import type { Amounts } from '../../Web/types.ts';

/** How the time-limited task stands for one player. */
export interface RaceState {
  /** Seconds left. */
  time: number;
  tasks: { fish_type: number; schedule: number; target: number }[];
  /** User ids, the leader first. */
  rank: number[];
}

export type RaceNews =
  /** It begins, and goes on. */
  | { stage: 0 | 1; refresh?: RaceState }
  /** Somebody has won: the totals and the award. */
  | { stage: 2; award?: { u: number; f: Amounts; w: Amounts } }
  /** Time is up. */
  | { stage: 3 };

export function onNtfTimeLimeitTask(news: RaceNews): void {
  switch (news.stage) {
    case 0:
    case 1:
      if (news.stage === 1) GameModel.isLimitTimeTask = true;
      if (news.refresh) GameModel.limitTimeTaskInfo = news.refresh;
      dispatchEvent(AppEvent.NTF_SHOW_TL_TASK_VIEW);
      dispatchEvent(AppEvent.NTF_UPDATE_TL_TASK_VIEW);
      GameModel.isLimitTimeTask = true;
      return;
    case 2:
      GameModel.isLimitTimeTask = false;
      GameModel.cleatLimitTimeTaskInfo();
      dispatchEvent(AppEvent.NTF_CLOSE_TL_TASK_VIEW, true);
      if (news.award) dispatchEvent(AppEvent.NTF_SHOW_TL_TASK_AWARD, { award: news.award });
      return;
    case 3:
      GameModel.isLimitTimeTask = false;
      dispatchEvent(AppEvent.NTF_CLOSE_TL_TASK_VIEW, false);
      GameModel.cleatLimitTimeTaskInfo();
      dispatchEvent(AppEvent.NTF_CLEAR_TASK_RANK);
  }
}
