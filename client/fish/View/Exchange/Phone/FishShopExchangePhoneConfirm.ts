import type { Label } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { KKEXCCFG, KKEXCHANGETELINFO } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { FishStorageModel } from '../../../Models/FishStorageModel.ts';
import { claimWish } from './topUp.ts';

const REMEMBERED = 3;

/** Asks the player to check a new phone number before it is topped up. */
export class FishShopExchangePhoneConfirm extends BaseDialog {
  textPhone!: Label;
  private info = new KKEXCHANGETELINFO();

  updateView(info: KKEXCHANGETELINFO): void {
    this.info = info;
    this.textPhone.text = `${info.telePhoneNum}  (${info.address}）`;
  }

  /** `data` is "1" to confirm. */
  onMenuClick(_event: unknown, data: string): void {
    if (data === '1') this.confirm();
    this.onClose();
  }

  private confirm(): void {
    const { product_id, telePhoneNum, bWish } = this.info;
    FishStorageModel.telePhoneNumTab = [...FishStorageModel.telePhoneNumTab, this.info].slice(-REMEMBERED);
    if (bWish) claimWish(telePhoneNum);
    else dispatchEvent(AppEvent.REQ_EXCHANGE_PRODUCT, Object.assign(new KKEXCCFG(), { product_id, amount: 1, telePhoneNum }));
  }
}
