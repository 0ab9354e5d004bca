import { Component, curve, type EditBox, ease, type Label, moveTo, type Node } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CharsetUtil } from '#main/Util/CharsetUtil';
import { WindowUtil } from '#main/Util/WindowUtil';
import { prompt } from '../../../Common/prompt.ts';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { KKEXCCFG, KKEXCHANGETELINFO } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { FishStorageModel } from '../../../Models/FishStorageModel.ts';
import { claimWish, regionOf, UNKNOWN } from './topUp.ts';

const DIGITS = 11;
const ROW = 50;

/** A phone number that was used before. */
export class ExchangeTelInfo extends Component {
  phone!: Label;
  region!: Label;
  private chosen: (phone: string, region: string) => void = () => {};

  updateView(phone: string, region: string, chosen: (phone: string, region: string) => void): void {
    this.phone.text = phone;
    this.region.text = region;
    this.chosen = chosen;
  }
  onClick(): void {
    this.chosen(this.phone.text, this.region.text);
  }
}

/** Asks for the phone number that should be topped up. */
export class FishShopExchangeTelCharge extends BaseDialog {
  textBlue!: Label;
  field!: EditBox;
  regionLabel!: Label;
  triBtn!: Node;
  /** The drop-down list. Its origin is the upper edge. */
  panel!: Node;
  rowPrefab!: () => Node;
  private good = new KKEXCCFG();
  private history: KKEXCHANGETELINFO[] = [];
  /** The region of the last phone number that was checked. */
  private region = '';
  private isOpen = false;

  override onLoad(): void {
    super.onLoad();
    hearWhileAlive(this, { NTF_SHOW_TELPHONENUM_ADDRESS: found => (this.regionLabel.text = this.region = regionOf(found)) });
  }

  updateView(good: KKEXCCFG): void {
    this.good = good;
    this.history = FishStorageModel.telePhoneNumTab;
    this.textBlue.text = `本次兑换${good.product_name}，请填写即将到账的手机号`;
    const newest = this.history.at(-1);
    this.triBtn.active = !!newest;
    if (!newest) return;
    this.show(newest.telePhoneNum, newest.address);
    this.panel.y = this.panel.height = ROW * this.history.length;
    for (const [i, { telePhoneNum, address }] of this.history.entries()) {
      const row = this.rowPrefab();
      row.y = -ROW * (i + 0.5);
      this.panel.add(row);
      row.get(ExchangeTelInfo)?.updateView(telePhoneNum, address, (phone, region) => {
        this.show(phone, region);
        this.clickShowTelPhoneNum();
      });
    }
  }

  onEditBoxChanged(): void {
    const { text } = this.field;
    if (CharsetUtil.isValidMobile(text)) dispatchEvent(AppEvent.WEB_GET_PHONE_INFO, text);
    else this.regionLabel.text = text.length === DIGITS ? UNKNOWN : '';
  }

  clickShowTelPhoneNum(): void {
    const { panel } = this;
    this.isOpen = !this.isOpen;
    panel.active = true;
    panel.stopAll();
    panel.run(ease(curve.expoInOut, moveTo(0.2, 0, this.isOpen ? 0 : panel.height)));
  }

  onClickCallBack(): void {
    const telePhoneNum = this.field.text;
    if (!CharsetUtil.isValidMobile(telePhoneNum)) {
      const pos = { x: WindowUtil.DEVICE_W / 2 + 50, y: WindowUtil.DEVICE_H / 2 - 30 };
      return prompt('请检查手机号是否正确', { pos });
    }
    const { product_id, bWish } = this.good;
    const info = Object.assign(new KKEXCHANGETELINFO(), { product_id, telePhoneNum });
    if (!this.history.some(known => known.telePhoneNum === telePhoneNum))
      dispatchEvent(AppEvent.VIEW_OPEN_PHONE_AFFIRM, Object.assign(info, { address: this.region, bWish }));
    else if (bWish) claimWish(telePhoneNum);
    else dispatchEvent(AppEvent.REQ_EXCHANGE_PRODUCT, info);
    this.onClose();
  }

  override onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_EXCHANGE_IPHENE_CHARGE_DETAIL);
  }

  private show(phone: string, region: string): void {
    this.field.text = phone;
    this.regionLabel.text = region;
  }
}
