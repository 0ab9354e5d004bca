/*
 * Lays out the rules of the gift money as lines of text, placed from top to bottom when the dialog
 * loads.
 */
import type { Node } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';

/** The first line of each group is its heading. */
const GROUPS = [
  [
    '礼金说明',
    '1.玩家在房间内进行捕鱼，捕鱼一定时长可领取在线奖励',
    '2.领取奖励之后才可以开始进行下一轮奖励任务',
    '3.在线奖励每天都可以领取，每日0点更新',
    '4.每领取一次在线奖励奖励，月度礼金会增加1888游戏豆',
    '5.每月可以领取一次月度累计礼金，下月可再领',
    '6.当月领取过月度累计礼金后，月度礼金将重置',
    '7.在线时长越久，可以领取的奖励越丰厚',
    '8.月度礼金的初始金额为10000游戏豆',
  ],
  [
    '计算公式',
    '月度礼金=初始值+上月领取在线奖励次数*1888游戏豆',
    '例：玩家一共领取在线奖励100次，下月可领取月度礼金',
    '为：100*1888+10000=19.88万游戏豆',
  ],
];
const TOP = 16;
const LINE = 40;
const BETWEEN_GROUPS = 14;

/** Explains how gift money is earned and calculated. */
export class FortuneOnlineRule extends BaseDialog {
  content!: Node;
  /**
   * Creates the node for one line; headings can look different.
   */
  line!: (text: string, isHeading: boolean) => Node;

  override onLoad(): void {
    super.onLoad();
    let y = -TOP;
    for (const group of GROUPS) {
      for (const [i, text] of group.entries()) {
        // Positions go down from zero: the first heading is at -16, the next line at -56. After
        // nine lines and the gap, the second heading is at -390.
        this.content.add(this.line(text, i === 0)).y = y;
        y -= LINE;
      }
      y -= BETWEEN_GROUPS;
    }
  }
}
