/*
 * Lists the previous draws of a prize with their winners. Assigning `oInfo` stores the draws and
 * sets the number of rows, and each row is then filled from the stored array by its index.
 */
import { Component, type Label, type List, type Node } from '#engine';
import type { Avatar } from '#main/Common/Avatar';
import { DateUtil } from '#main/Util/DateUtil';
import type { PastDraw } from '../../../Net/Web/fortune/types.ts';

export class FortuneWishPassRecordItem extends Component {
  head!: Avatar;
  nick!: Label;
  tiems!: Label;
  wishTimes!: Label;
  time!: Label;
  code!: Label;

  updateView({ issue, time, lucky }: PastDraw): void {
    this.head.refresh(lucky.userid, lucky.avatarurl);
    this.nick.text = lucky.nick;
    this.tiems.text = `许愿${lucky.times}人次`;
    this.wishTimes.text = `【第${issue}期】`;
    // `time` is in seconds, and the date function is given milliseconds.
    this.time.text = `${DateUtil.getWholeTimeNOSString(time * 1000)} 许愿成功`;
    this.code.text = `许愿码 ${lucky.code}`;
  }
}

/** The previous winners of a prize. */
export class FortuneWishPassRecordPanel extends Component {
  noneNode!: Node;
  scrollView!: List;
  private _oInfo: PastDraw[] = [];

  set oInfo(draws: PastDraw[]) {
    // Stored before the count is set, because rows are filled from this array.
    this._oInfo = draws;
    this.noneNode.active = !draws.length;
    this.scrollView.setCount(draws.length);
  }

  onUpdateItem(row: Node, index: number): void {
    // The index needs no check as long as the row count equals the length of the array, which the
    // setter ensures.
    row.get(FortuneWishPassRecordItem)?.updateView(this._oInfo[index]);
  }
}
