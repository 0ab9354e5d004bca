import { dispatchEvent } from '#main/Event/EventWrapper';
import { ENUM_PRIZE_POOL_TYPE } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';

const { winnerList, myWinList } = ENUM_PRIZE_POOL_TYPE;

/** The two tabs of records come only with their answer. False for the others. */
export function askForRecords(tab: ENUM_PRIZE_POOL_TYPE): boolean {
  if (tab !== winnerList && tab !== myWinList) return false;
  dispatchEvent(AppEvent.WEB_GET_PRIZE_POOL_WIN_LIST, tab === myWinList);
  return true;
}
