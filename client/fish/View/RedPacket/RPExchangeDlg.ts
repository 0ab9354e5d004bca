/*
 * Shows the red packet balance and requests a cash-out of the selected sum. `onLoad` selects 50,
 * so a valid sum is set before the first click.
 */
import type { Button, Label, Node } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AppEvent } from '../../Core/AppEvent.ts';
import { GameModel } from '../../Models/GameModel.ts';

/** Lets the player cash out 50 or 100 yuan from red packets. */
export class RPExchangeDlg extends BaseDialog {
  money!: Label;
  btn50!: Button;
  btn100!: Button;
  yellow50!: Node;
  yellow100!: Node;
  private value = 50;

  override onLoad(): void {
    super.onLoad();
    // The balance is in fen: 5000 is shown as 50. Missing packet data counts as 0.
    this.money.text = String((GameModel.redPacketLayerInfo?.packet?.rp ?? 0) / 100);
    this.onSwitch(null, '50');
  }

  onSwitch(_event: unknown, data: string): void {
    this.value = Number(data);
    // The selected button can't be pressed again, only the other one can.
    this.yellow50.active = this.btn100.interactable = this.value === 50;
    this.yellow100.active = this.btn50.interactable = this.value === 100;
  }

  onRecord(): void {
    dispatchEvent(AppEvent.REQ_EXCHANGE_RECORD, 1);
  }

  onClick(): void {
    // The sum is sent in yuan, and the dialog closes without waiting for the response.
    dispatchEvent(AppEvent.WEB_GET_RP_MONEY, { value: this.value });
    this.onClose();
  }
}
