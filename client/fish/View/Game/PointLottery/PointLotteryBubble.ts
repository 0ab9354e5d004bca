import { Component, type Label, type Node, type Sprite } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { FISH_TASK_MYSTERIOUS_GIFT } from '../../../Core/AppRes.ts';

const WIDEST = 70;

/** One of the ten prizes. Tickets have a golden bubble. */
export class PointLotteryBubble extends Component {
  /** The normal bubble, and the golden one for tickets. */
  looks: { bg: Node; num: Label }[] = [];
  icon!: Sprite;

  updateView(key: string, amount: number): void {
    CommonUtil.updateSpriteFrame(this.icon, GameConfig.getTaskAwardIconResByKey(key)?.res || FISH_TASK_MYSTERIOUS_GIFT);
    for (const [i, { bg, num }] of this.looks.entries()) {
      bg.active = num.node.active = i === (key === 'ec' ? 1 : 0);
      num.text = `x${MoneyUtil.getCalculateMoney(amount)}`;
      num.node.scale = Math.min(1, WIDEST / num.node.width);
    }
  }
}
