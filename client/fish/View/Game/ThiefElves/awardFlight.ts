import { Component, fadeOut, jumpBy, type Label, parallel, removeSelf, type Sprite, scaleTo, sequence } from '#engine';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { WindowUtil } from '#main/Util/WindowUtil';
import { swoop } from '../../../Common/motions.ts';
import { showProp } from '../../../Common/propLooks.ts';
import type { AwardMap } from '../../../Core/AppDef.ts';

/** The content of a destroyed target. It jumps, and then flies to the turret. A loss fades out. */
export class ElvesDrop extends Component {
  icon!: Sprite;
  awardnum!: Label;
  boomLable!: Label;

  show(award: AwardMap): void {
    const { node } = this;
    for (const [key, amount] of Object.entries(award)) {
      if (amount <= 0) {
        this.boomLable.text = String(amount);
        node.run(sequence(fadeOut(1), removeSelf()));
        return;
      }
      showProp(this.icon, { key });
      // the number 1 is only shown for chips
      this.awardnum.text = key === 'c' || amount > 1 ? `x${MoneyUtil.getCalculateMoney(amount)}` : '';
    }
    const home = swoop(0.5, node, { x: WindowUtil.DEVICE_W / 2, y: -50 });
    node.run(sequence(jumpBy(0.7, 0, 0, 40, 2), parallel(scaleTo(0.5, 0.1), home), removeSelf()));
  }
}
