import type { Node } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import type { PagedList } from '../../../Common/Lists/PagedList.ts';
import { prompt } from '../../../Common/prompt.ts';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import type { KKEXCHANGETELINFO } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { exchangeRecords } from '../../../Models/exchangeRecords.ts';
import { isIn } from '../../../Models/whereabouts.ts';
import { Delivery, OrderStatus } from '../../../Net/Web/exchange/types.ts';
import { confirmAddress, hasAddress } from '../Address/confirmAddress.ts';
import { regionOf } from '../Phone/topUp.ts';
import { FishExchangeRecordItem, hasDetails } from './FishExchangeRecordItem.ts';

const HINT_ABOVE = 85;

/** The player's previous exchanges, loaded page by page. */
export class FishExchangeRecord extends BaseDialog {
  records!: PagedList;
  addressBtn!: Node;
  hint!: Node;

  override onLoad(): void {
    super.onLoad();
    this.addressBtn.active = exchangeRecords.rows.length > 0 && !isIn('game');
    this.records.follow({
      pages: exchangeRecords,
      ask: page => dispatchEvent(AppEvent.REQ_EXCHANGE_RECORD, page),
      full: () => prompt('最多保存最近100条兑换记录'),
    });
    this.node.on('end', this.onTouchEnd, this, { capture: true });
    hearWhileAlive(this, {
      NTF_UPDATA_EXCHANGE_RECORD: () => this.records.refresh(),
      NTF_GET_ADDRESS_SUCCEED: () => this.showOwnAddress(),
      NTF_SHOW_TELPHONENUM_ADDRESS: found => this.showPhone(found),
    });
  }

  onUpdateItem(row: Node, index: number): void {
    const item = row.get(FishExchangeRecordItem);
    const record = exchangeRecords.rows[index];
    if (!item || !record) return;
    item.updateView(record);
    item.setCallBack(row => this.showDetails(row));
    item.setTouchCallBack(() => this.onTouchEnd());
  }

  onClickAddress(): void {
    dispatchEvent(AppEvent.REQ_ADDRESS_INFO);
  }

  onTouchEnd(): void {
    this.hint.active = false;
  }

  override onClose(): void {
    exchangeRecords.clear();
    dispatchEvent(AppEvent.VIEW_CLOSE_EXCHANGE_RECORD_DETAIL);
  }

  private showDetails(row: FishExchangeRecordItem): void {
    const record = row.getItemInfo();
    if (record.status === OrderStatus.undeliverable) {
      this.hint.y = this.hint.parent!.toLocal(row.node.toWorld()).y + HINT_ABOVE;
      this.hint.active = true;
    }
    if (!hasDetails(record)) return;
    if (record.exchange_type === Delivery.credit) dispatchEvent(AppEvent.WEB_GET_PHONE_INFO, record.mobile);
    else if (record.exchange_type === Delivery.parcel) dispatchEvent(AppEvent.REQ_ADDRESS_INFO, record.orderid);
    else dispatchEvent(AppEvent.VIEW_OPEN_JD_CARD_SHOW_DLG, { jd_card: record.jd_card, isContune: false });
  }

  private showOwnAddress(): void {
    confirmAddress({ style: hasAddress() });
    this.onClose();
  }

  private showPhone(found: KKEXCHANGETELINFO): void {
    if (found.telePhoneNum) dispatchEvent(AppEvent.VIEW_OPEN_EXCHANGE_RECORD_CHARGE_INFO, { ...found, address: regionOf(found) });
  }
}
