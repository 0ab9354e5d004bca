import type { Button, Node } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { KKADDRESSINFOCONFIRM, KKEXCCFG } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { type AddressLabels, showAddress } from './FishExchangeAddress.ts';

/** Shows the player's address. The player can change it, or use it for the prize. */
export class FishShowAddress extends BaseDialog {
  labels!: AddressLabels;
  btnChange!: Node;
  btnUse!: Button;
  private confirm = new KKADDRESSINFOCONFIRM();

  override onLoad(): void {
    super.onLoad();
    hearWhileAlive(this, { NTF_SET_ADDRESS_ANSWERED: () => this.followSave() });
  }

  updateView(confirm: KKADDRESSINFOCONFIRM): void {
    this.confirm = confirm;
    showAddress(this.labels, confirm.address);
    this.btnUse.node.active = !confirm.style;
    if (confirm.style) this.btnChange.x = 0;
  }

  /** Checks the state at the start, because the address may have been saved while this dialog was loading. */
  override start(): void {
    super.start();
    this.followSave();
  }

  /** `data` is "0" to change the address, and "1" to use it. */
  onMenuClick(_event: unknown, data: string): void {
    if (data === '0') return this.change();
    const { product_id, bWish } = this.confirm;
    if (bWish) dispatchEvent(AppEvent.WEB_GET_WISH_AWARD);
    else if (product_id) dispatchEvent(AppEvent.REQ_EXCHANGE_PRODUCT, Object.assign(new KKEXCCFG(), { product_id }));
    this.onClose();
  }

  private change(): void {
    dispatchEvent(AppEvent.VIEW_OPEN_INPUT_ADDRSEE, { ...this.confirm, address: { ...this.confirm.address } });
    this.onClose();
  }

  /** The address can only be used after the server has saved it. Until then, a prize would go to the old address. */
  private followSave(): void {
    const { state } = this.confirm.address;
    this.btnUse.interactable = state === 'saved';
    if (state === 'refused') this.change();
  }
}
