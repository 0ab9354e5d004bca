import {
  Component,
  call,
  curve,
  ease,
  type Label,
  type Layout,
  moveBy,
  type Node,
  parallel,
  repeat,
  type Sprite,
  scaleTo,
  sequence,
} from '#engine';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { WindowUtil } from '#main/Util/WindowUtil';
import { swoop } from '../../../Common/motions.ts';
import { showProp } from '../../../Common/propLooks.ts';
import type { AwardMap } from '../../../Core/AppDef.ts';

/** What a player has won from the elves. It moves up and down at the turret, and then flies into it. */
export class ThiefElvesAward extends Component {
  itemList: Node[] = [];
  icon: Sprite[] = [];
  countNum: Label[] = [];
  layoOut!: Layout;

  refresh(award: AwardMap, upwards: boolean): void {
    const towards = (upwards ? 1 : -1) * WindowUtil.SCALE_FIT;
    const home = { x: 0, y: 250 * towards };
    // three items form a triangle that points away from the turret
    this.itemList[2]!.y = -100 * towards;
    for (const [slot, [key, amount]] of Object.entries(award).slice(0, this.itemList.length).entries()) {
      const item = this.itemList[slot]!;
      item.active = true;
      showProp(this.icon[slot]!, { key });
      this.countNum[slot]!.text = `x${MoneyUtil.getCalculateMoney(amount)}`;
      const flies = call(() => {
        this.layoOut.enabled = false;
        item.run(parallel(scaleTo(1.5, 0.2), swoop(0.8, item, home)));
      });
      item.run(sequence(repeat(5, sequence(moveBy(0.2, 0, 10), ease(curve.out(3), moveBy(0.2, 0, -10)))), flies));
    }
  }
}
