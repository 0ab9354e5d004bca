/*
 * Fills one line of the winners' messages with picture, name, amount and time. ActiveShellDraw
 * creates a new line for each winner and fills it once.
 */
import { Component, type Label } from '#engine';
import type { Avatar } from '#main/Common/Avatar';
import { DateUtil } from '#main/Util/DateUtil';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import type { ShellWinner } from '../../../Net/Web/activities/types.ts';

/** A message about a winner. */
export class ActiveShellHornItem extends Component {
  head!: Avatar;
  nick!: Label;
  bean!: Label;
  time!: Label;

  refreshData({ userid, avatarurl, nick, bean, timestamp }: ShellWinner): void {
    this.head.refresh(userid, avatarurl);
    this.nick.text = nick;
    this.bean.text = `${MoneyUtil.getCalculateMoney(bean)}豆`;
    // The timestamp is in seconds and is converted to milliseconds for DateUtil.
    this.time.text = `(${DateUtil.getHoursMinuteString(timestamp * 1000)})`;
  }
}
