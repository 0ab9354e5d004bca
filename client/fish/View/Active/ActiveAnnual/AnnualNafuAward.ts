import { Component, curve, ease, type Label, type Node, scaleTo, sequence, wait } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AppEvent } from '../../../Core/AppEvent.ts';
import type { NafuDraw } from '../../../Net/Web/activities/types.ts';

/** The ball with a number. */
export class AnnualNafuItemCtl extends Component {
  nullBg!: Node;
  specBg!: Node;
  nullLabel!: Label;
  specLabel!: Label;

  setNullBg(number: number): void {
    this.show(this.nullBg, this.nullLabel, number);
  }
  setSpecBg(number: number): void {
    this.show(this.specBg, this.specLabel, number);
  }

  private show(ball: Node, label: Label, number: number): void {
    for (const one of [this.nullBg, this.specBg]) one.active = one === ball;
    label.text = String(number);
  }
}

/** The numbers that were drawn, and the beans that the player has won. */
export class AnnualNafuAward extends BaseDialog {
  layer!: Node;
  onePos!: Node;
  item!: () => Node;
  chest!: Node;
  nullChest!: Node;
  extraBean!: Label;

  init({ numbers = [], specials = [], reward }: Partial<NafuDraw>): void {
    if (numbers.length !== 1 && numbers.length !== 10) return;
    for (const [i, number] of numbers.entries()) {
      const cell = this.item();
      const ball = cell.get(AnnualNafuItemCtl)!;
      if (specials.includes(number)) ball.setSpecBg(number);
      else ball.setNullBg(number);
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
