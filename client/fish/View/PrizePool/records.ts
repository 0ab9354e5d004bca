import { dispatchEvent } from '#main/Event/EventWrapper';
import { DateUtil } from '#main/Util/DateUtil';
import { NickUtil } from '#main/Util/NickUtil';
import { ENUM_PRIZE_POOL_TYPE, type KKPRIZEPOOLLISTINFO } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { percent } from '../../Core/Def/prizePool.ts';
import { GameModel } from '../../Models/GameModel.ts';

const { winnerList, myWinList } = ENUM_PRIZE_POOL_TYPE;

/** The two tabs of records come only with their answer. False for the others. */
export function askForRecords(tab: ENUM_PRIZE_POOL_TYPE): boolean {
  if (tab !== winnerList && tab !== myWinList) return false;
  dispatchEvent(AppEvent.WEB_GET_PRIZE_POOL_WIN_LIST, tab === myWinList);
  return true;
}

function theWin({ fname, multi, plevel, prate, pchip }: KKPRIZEPOOLLISTINFO): (string | number)[] {
  return [fname, multi, [`大奖(${percent(prate)}%)`, '二等奖', '三等奖'][plevel - 1] ?? '', pchip];
}

export const winnerRows = () =>
  GameModel.prizeWinList.map(win => {
    const nick = { text: '' };
    NickUtil.updateNickLabel(nick, win.nick, 6);
    return [nick.text, DateUtil.getHoursMinuteString(win.time * 1000), ...theWin(win)];
  });

export const ownRows = () =>
  GameModel.myPrizeWinRecord.map(win => [DateUtil.getDateYMDHMString(win.time * 1000), ...theWin(win)]);
