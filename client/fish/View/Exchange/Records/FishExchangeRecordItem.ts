import { Component, type Label, type Node } from '#engine';
import { BaseEvent } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { webAddress } from '#platform';
import { KKEXCHANGERECORD } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { exchangeRecords } from '../../../Models/exchangeRecords.ts';
import { isIn } from '../../../Models/whereabouts.ts';
import { Delivery, OrderStatus } from '../../../Net/Web/exchange/types.ts';

/** Light colours need a dark outline, because the row is white. */
type Look = [text: string, colour: number, outline?: number];
const TROUBLE: Look = ['处理异常', 0xff1402];
const BUSY: Look = ['处理中', 0xf48707];
const LOOKS: Record<number, Look | undefined> = {
  [OrderStatus.failed]: TROUBLE,
  [OrderStatus.accepted]: BUSY,
  [OrderStatus.done]: ['成功', 0x00fffc, 0x0b2447],
  [OrderStatus.undeliverable]: TROUBLE,
  [OrderStatus.underWay]: BUSY,
  [OrderStatus.incomplete]: ['完善信息', 0xe65ffe],
  [OrderStatus.stopped]: TROUBLE,
};

/** Whether a tap on the row opens the phone number, the address or the gift card. A room only has a dialog for the card. */
export function hasDetails({ status, exchange_type }: KKEXCHANGERECORD): boolean {
  const shown = isIn('game') ? [Delivery.giftCard] : [Delivery.giftCard, Delivery.credit, Delivery.parcel];
  return [OrderStatus.accepted, OrderStatus.done].includes(status) && shown.includes(exchange_type);
}

/** A previous exchange. If the order has a web page, its status is a link. */
export class FishExchangeRecordItem extends Component {
  /** Name, time and price. */
  cells: Label[] = [];
  status!: Label;
  link!: Node;
  detailsMark!: Node;
  private record = new KKEXCHANGERECORD();
  private statusAction: (row: FishExchangeRecordItem) => void = () => {};
  private touchAction = (): void => {};

  updateView(record: KKEXCHANGERECORD): void {
    this.record = record;
    const isLink = record.exchange_type !== Delivery.prop && !!webAddress(record.url);
    // without a web page, the player can't complete the order, so it is shown as being processed
    const look = !isLink && record.status === OrderStatus.incomplete ? BUSY : LOOKS[record.status];
    const texts = look ? [record.product_name, record.time, record.exc_price] : [];
    for (const [i, cell] of this.cells.entries()) cell.text = texts[i] ?? '';
    [this.status.text, this.status.fill, this.status.stroke = 0xffffff] = look ?? ['', 0];
    this.status.underline = this.link.active = isLink && !!look;
    this.detailsMark.active = hasDetails(record);
  }

  setCallBack(action: (row: FishExchangeRecordItem) => void): void {
    this.statusAction = action;
  }
  setTouchCallBack(action: () => void): void {
    this.touchAction = action;
  }
  getItemInfo(): KKEXCHANGERECORD {
    return this.record;
  }

  onClickRow(): void {
    this.touchAction();
    this.statusAction(this);
  }

  onMenuClick(): void {
    exchangeRecords.clear();
    dispatchEvent(AppEvent.VIEW_CLOSE_EXCHANGE_RECORD_DETAIL);
    dispatchEvent(BaseEvent.VIEW_OPEN_WEBVIEW, this.record.url);
  }
}
