/*
 * Defines the three tables of the pool as pairs of a row class and a table class. Each table only
 * names its row and its data source, while `PoolTable` does the drawing. The order of the texts in
 * `textsOf` is the order of the columns.
 */
import { DateUtil } from '#main/Util/DateUtil';
import { NickUtil } from '#main/Util/NickUtil';
import type { KKPRIZEPOOLLISTINFO as Win } from '../../Core/AppDef.ts';
import { PRIZE_TABLE, percent } from '../../Core/Def/prizePool.ts';
import { GameModel } from '../../Models/GameModel.ts';
import { PoolTable, PoolTableRow } from './PoolTable.ts';

type Prizes = (typeof PRIZE_TABLE)[number];

export class PrizePoolDesItem extends PoolTableRow<Prizes> {
  protected textsOf({ turretMul, firstPrize, secondPrize, thirdPrize }: Prizes) {
    return [turretMul, firstPrize, secondPrize, thirdPrize];
  }
}
export class PrizePoolDes extends PoolTable<Prizes> {
  Row = PrizePoolDesItem;
  protected read = () => PRIZE_TABLE;
}

/**
 * The four columns that both win tables share. `plevel` counts from 1, so 1 gives the grand prize
 * with its percentage and 2 gives 二等奖. A level outside 1 to 3 gives an empty text.
 */
function theWin({ fname, multi, plevel, prate, pchip }: Win): (string | number)[] {
  return [fname, multi, [`大奖(${percent(prate)}%)`, '二等奖', '三等奖'][plevel - 1] ?? '', pchip];
}

export class PrizePoolWinListItem extends PoolTableRow<Win> {
  protected textsOf(win: Win) {
    // `win.time` is in seconds, but the formatter gets milliseconds. With the shared columns this
    // row needs six cells.
    return [NickUtil.strClamp(win.nick, 6), DateUtil.getHoursMinuteString(win.time * 1000), ...theWin(win)];
  }
}
export class PrizePoolWinList extends PoolTable<Win> {
  Row = PrizePoolWinListItem;
  protected read = () => GameModel.prizeWinList;
}

export class PrizePoolMyListItem extends PoolTableRow<Win> {
  protected textsOf(win: Win) {
    // The player's own list has a full date and no name, so it needs five cells.
    return [DateUtil.getDateYMDHMString(win.time * 1000), ...theWin(win)];
  }
}
export class PrizePoolMyList extends PoolTable<Win> {
  Row = PrizePoolMyListItem;
  protected read = () => GameModel.myPrizeWinRecord;
}
