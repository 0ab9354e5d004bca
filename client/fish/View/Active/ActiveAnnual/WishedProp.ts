import { Component, type Label, type Sprite } from '#engine';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { firstOf } from '../../../Common/propLooks.ts';
import { GameConfig } from '../../../Config/GameConfig.ts';
import type { Amounts } from '../../../Net/Web/types.ts';

/** Returns the prop of a wish. There is only one. */
export function wished(award: Amounts = {}) {
  const [key, amount] = firstOf(award);
  const prop = GameConfig.getTaskAwardIconResByKey(key);
  return {
    res: prop?.res,
    name: prop?.name ?? '',
    isTurret: prop?.propType === 'battery',
    amount: MoneyUtil.getCalculateMoney(amount),
  };
}

/** Shows the picture, name and amount of the prop. */
export class WishedProp extends Component {
  icon!: Sprite;
  iconName!: Label;
  count!: Label;

  updataPropInfo(award?: Amounts): void {
    const { res, name, isTurret, amount } = wished(award);
    if (res) this.icon.frame = res;
    this.iconName.text = isTurret ? '永久' : name;
    this.count.text = `x ${amount}`;
  }
}
