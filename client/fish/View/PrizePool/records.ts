import { dispatchEvent } from '#main/Event/EventWrapper';
import { ENUM_PRIZE_POOL_TYPE } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';

const { winnerList, myWinList } = ENUM_PRIZE_POOL_TYPE;

/** Requests the records of a tab. They are shown when the response has arrived. Returns false for tabs without records. */
export function askForRecords(tab: ENUM_PRIZE_POOL_TYPE): boolean {
  if (tab !== winnerList && tab !== myWinList) return false;
  dispatchEvent(AppEvent.WEB_GET_PRIZE_POOL_WIN_LIST, tab === myWinList);
  return true;
}
