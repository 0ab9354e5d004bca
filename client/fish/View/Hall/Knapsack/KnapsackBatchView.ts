/*
 * Lets the player choose an amount between 1 and the number held, and then requests the use of
 * that many. `refresh` loads the prop, and each button goes through `choose`, which limits the
 * amount and updates the labels and buttons together.
 */
import type { Button, Label, Sprite } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import type { Events } from '#main/Event/EventTable';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { showCard } from '../../../Common/propLooks.ts';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';

/** Above this number, the amount changes in steps of ten. */
const MOST_BY_ONES = 100;

/** Lets the player use several props of the same kind at once. */
export class KnapsackBatchView extends BaseDialog {
  card!: Sprite;
  icon!: Sprite;
  propName!: Label;
  propDesc!: Label;
  countLabel!: Label;
  counter!: Label;
  subBtn!: Button;
  addBtn!: Button;
  addTenBtn!: Button;
  useBtn!: Button;
  private productType = -1;
  private held = 0;
  private count = 1;

  refresh({ product_type, myAmount }: Events['VIEW_OPEN_KNAPSACK_BATCH_USE']): void {
    const prop = GameConfig.getPropInfoByType(product_type);
    this.productType = product_type;
    // A prop missing from the configuration counts as not held.
    this.held = prop ? myAmount : 0;
    // The amount never falls below 1, even with nothing held, so the button has to be disabled
    // separately.
    this.useBtn.interactable = this.held > 0;
    this.propName.text = prop ? `${prop.name}x1` : '';
    this.propDesc.text = prop?.des ?? '';
    if (prop) showCard(this, prop);
    this.choose(1);
  }
  private choose(count: number): void {
    // With 7 held, adding ten to 1 gives 7. With 0 held, the outer `max` still gives 1.
    this.count = Math.max(1, Math.min(count, this.held));
    this.subBtn.interactable = this.count > 1;
    this.addBtn.interactable = this.addTenBtn.interactable = this.count < this.held;
    this.counter.text = String(this.count);
    this.countLabel.text = `x${this.count}`;
  }

  onSubBtn(): void {
    this.choose(this.count - 1);
  }
  onAddBtn(): void {
    // At 100 and above this does nothing, while steps of ten continue up to the number held.
    if (this.count < MOST_BY_ONES) this.choose(this.count + 1);
  }
  onAddTenBtn(): void {
    this.choose(this.count + 10);
  }
  onBuyBtn(): void {
    dispatchEvent(AppEvent.WEB_USE_PROP, { amount: this.count, productType: this.productType });
    this.onClose();
  }
}
