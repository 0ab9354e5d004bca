/*
 * Fills one entry of the online rewards from its data: required time, first prop of the award, and
 * state.
 */
import { Component, type Label, type Node, type Sprite } from '#engine';
import { DateUtil } from '#main/Util/DateUtil';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { firstOf, propName, showProp, termOf } from '../../../Common/propLooks.ts';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { ENUM_ONLINE_GIFT_MONEY_STATE, type ONLINELISTITEM } from '../../../Core/AppDef.ts';

const { running, noGetAward, alGetAward } = ENUM_ONLINE_GIFT_MONEY_STATE;

/** A reward for a certain time at a table. */
export class FortuneOnlineItem extends Component {
  title!: Label;
  propNum!: Label;
  propIcon!: Sprite;
  propName!: Label;
  completeMask!: Node;
  runningAction!: Node;

  refreshView({ second, status, award }: ONLINELISTITEM): void {
    const [key, amount] = firstOf(award);
    const term = termOf(GameConfig.getPropInfoByKey(key));
    this.title.text = `捕鱼${DateUtil.getLeftTimeString(second * 1000)}`;
    showProp(this.propIcon, { key });
    this.propNum.text = `x${MoneyUtil.getCalculateMoney(amount)}`;
    // A term that ends in 天 keeps this character outside the brackets: 7天 becomes (7)天. Any other
    // term is bracketed whole, and an empty one adds nothing.
    this.propName.text = propName(key) + (term.endsWith('天') ? `(${term.slice(0, -1)})天` : term && `(${term})`);
    this.completeMask.active = status === alGetAward;
    // Stays visible from the running time until the reward has been collected.
    this.runningAction.active = status === running || status === noGetAward;
  }
}
