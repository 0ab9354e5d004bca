import { curve, ease, type Label, type Node, scaleTo, sequence, wait } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AppEvent } from '../../../Core/AppEvent.ts';
import type { NafuDraw } from '../../../Net/Web/activities/types.ts';

/** The numbers that were drawn, and the beans that they brought. */
export class AnnualNafuAward extends BaseDialog {
  layer!: Node;
  onePos!: Node;
  item!: (number: number, special: boolean) => Node;
  chest!: Node;
  nullChest!: Node;
  extraBean!: Label;

  init({ numbers = [], specials = [], reward }: Partial<NafuDraw>): void {
    for (const [i, number] of numbers.entries()) {
      const cell = this.item(number, specials.includes(number));
      (numbers.length === 1 ? this.onePos : this.layer).add(cell);
      cell.scale = 0;
      cell.run(sequence(wait(0.15 + i * 0.08), ease(curve.backOut, scaleTo(0.25, 1))));
    }
    this.chest.active = !!reward?.b;
    this.nullChest.active = !reward?.b;
    this.extraBean.text = `额外奖励:${reward?.b ?? 0}游戏豆`;
  }

  override onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_NAFU_AWARD);
  }
}
