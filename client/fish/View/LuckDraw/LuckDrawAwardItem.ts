import { Component, type Label, type Node, type Sprite } from '#engine';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { firstOf, propName, showProp, termOf } from '../../Common/propLooks.ts';
import { GameConfig } from '../../Config/GameConfig.ts';
import type { LuckPrize } from '../../Net/Web/luckDraw/types.ts';
import { Quality } from '../../Net/Web/types.ts';

/** A cell of a luck-draw board. */
export class LuckDrawAwardItem extends Component {
  /** Missing where the cell has a picture of its own. */
  icon: Sprite | null = null;
  propName!: Label;
  yellowBg!: Node;
  xiyou!: Node;
  jipin!: Node;
  /** The luck that comes with the prize. */
  drop!: Node;
  luckNum!: Label;
  /** The warhead board writes amounts in full, and luck with a sign. */
  isPlain = false;

  refresh({ tag = Quality.normal, award, luck = 0 }: LuckPrize): void {
    const [key, amount] = firstOf(award);
    const term = termOf(GameConfig.getPropInfoByKey(key));
    if (this.icon) showProp(this.icon, { key });
    this.propName.text = propName(key) + (term ? `(${term})` : `x${this.isPlain ? amount : MoneyUtil.getCalculateMoney(amount)}`);
    this.yellowBg.active = tag !== Quality.normal;
    this.xiyou.active = tag === Quality.rare;
    this.jipin.active = tag === Quality.best;
    this.drop.active = luck > 0;
    this.luckNum.text = this.isPlain ? `+${luck}` : `${luck}`;
  }
}
