import { Component, type Label, type Node, type Sprite } from '#engine';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { firstOf, propName, showProp, termOf } from '../../Common/propLooks.ts';
import { GameConfig } from '../../Config/GameConfig.ts';
import type { LuckPrize } from '../../Net/Web/luckDraw/types.ts';
import { Quality } from '../../Net/Web/types.ts';

/** A cell on a board of the luck draw. */
export class LuckDrawAwardItem extends Component {
  /** Null if the cell has its own picture. */
  icon: Sprite | null = null;
  propName!: Label;
  yellowBg!: Node;
  xiyou!: Node;
  jipin!: Node;
  /** The luck points that are part of the prize. */
  drop!: Node;
  luckNum!: Label;
  /** The warhead board doesn't shorten amounts or show terms, marks all higher qualities, and shows luck points with a sign. */
  isPlain = false;

  refresh({ tag = Quality.normal, award, luck = 0 }: LuckPrize): void {
    const [key, amount] = firstOf(award);
    const term = termOf(GameConfig.getPropInfoByKey(key));
    if (this.icon) showProp(this.icon, { key });
    if (this.isPlain) this.propName.text = `${propName(key)}x${amount}`;
    else this.propName.text = propName(key) + (term ? `(${term})` : `x${MoneyUtil.getCalculateMoney(amount)}`);
    this.yellowBg.active = tag !== Quality.normal;
    this.xiyou.active = tag === Quality.rare;
    this.jipin.active = this.isPlain ? tag > Quality.rare : tag === Quality.best;
    this.drop.active = luck > 0;
    this.luckNum.text = this.isPlain ? `+${luck}` : `${luck}`;
  }
}
