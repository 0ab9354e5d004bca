import type { Label, Slider, Sprite, TouchEvent } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import { prompt } from '../../Common/prompt.ts';
import { GameConfig } from '../../Config/GameConfig.ts';
import { GuidedDialog } from './GuidedDialog.ts';

/** Exchanges one prop for another. The player pays `price` for each piece. */
interface Trade {
  pays: string;
  gets: string;
  own: number;
  price: number;
}

/** Lets the player choose the number of warheads. */
export abstract class WarheadSlider extends GuidedDialog {
  paidIcon!: Sprite;
  gainedIcon!: Sprite;
  paidName!: Label;
  gainedName!: Label;
  costLabel!: Label;
  countLabel!: Label;
  slider!: Slider;

  private count = 1;
  private own = 0;
  private price = 1;

  /** The message if the number is 0. */
  protected abstract readonly tooFew: string;
  protected abstract order(amount: number): void;

  private get most(): number {
    return Math.floor(this.own / this.price);
  }
  protected offer({ pays, gets, own, price }: Trade): void {
    this.own = own;
    this.price = price;
    for (const [key, icon, name] of [
      [pays, this.paidIcon, this.paidName],
      [gets, this.gainedIcon, this.gainedName],
    ] as const) {
      const prop = GameConfig.getTaskAwardIconResByKey(key);
      if (prop) CommonUtil.updateSpriteFrame(icon, prop.res);
      name.text = prop?.name ?? '';
    }
    this.stepTo(1);
  }
  private show(count: number): void {
    this.count = count;
    this.costLabel.text = `${count * this.price}/${this.own}`;
    this.countLabel.text = String(count);
  }
  private stepTo(count: number): void {
    this.show(count);
    this.slider.progress = this.most ? count / this.most : 0;
  }

  sliderEvent(): void {
    this.show(Math.min(this.most, Math.ceil(this.slider.progress * this.most)));
  }
  /** `data` is "0" for minus, and "1" for plus. */
  onClickAddOrDel(_event: TouchEvent, data: string): void {
    const next = this.count + (data === '0' ? -1 : 1);
    if (next < 0) prompt('已达到最小值');
    else if (next > this.count && next > this.most) prompt('已达到最大值');
    else this.stepTo(next);
  }
  onClickConfirm(): void {
    if (this.count < 1) return prompt(this.tooFew);
    this.endStep();
    this.onClose();
    this.order(this.count);
  }
}
