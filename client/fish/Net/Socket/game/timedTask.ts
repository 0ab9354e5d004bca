/*
 * Follows the timed task through its stages: it keeps the flag and the task's info in `GameModel`
 * up to date and tells the views to open, refresh or close.
 */
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import type { RaceNews } from './types.ts';

export function onNtfTimeLimeitTask(news: RaceNews): void {
  switch (news.stage) {
    case 0:
    case 1:
      // In stage 1 the flag is set before the view events are dispatched, in stage 0 only after
      // them.
      if (news.stage === 1) GameModel.isLimitTimeTask = true;
      // Without `refresh`, the info from an earlier message stays in place.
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
      // Unlike stage 2, this closes the view before clearing the info, and passes false.
      GameModel.isLimitTimeTask = false;
      dispatchEvent(AppEvent.NTF_CLOSE_TL_TASK_VIEW, false);
      GameModel.cleatLimitTimeTaskInfo();
      dispatchEvent(AppEvent.NTF_CLEAR_TASK_RANK);
  }
}
