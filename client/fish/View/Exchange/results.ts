import { escapeRich, type Label } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { BaseEvent } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { webAddress } from '#platform';
import { AppEvent } from '../../Core/AppEvent.ts';

export class FishShopExchangeSucceed extends BaseDialog {
  /** `data` is "0" to open the list of exchanges. */
  onMenuClick(_event: unknown, data: string): void {
    if (data === '0') dispatchEvent(AppEvent.REQ_EXCHANGE_RECORD, 1);
    this.onClose();
  }
}

/** Tells the player to enter an address on a web page, for prizes that have to be shipped. */
export class FishExchangeSucceedUrl extends BaseDialog {
  text!: Label;
  private url = '';

  onRefresh(name: string | undefined, url: string): void {
    this.url = url;
    this.text.text = `领取成功<color=#fdff5d>（${escapeRich(name ?? '')}）</color>`;
  }

  onMenuClick(): void {
    if (webAddress(this.url)) dispatchEvent(BaseEvent.VIEW_OPEN_WEBVIEW, this.url);
    this.onClose();
  }
}

export class FishShopExchangeFailed extends BaseDialog {}
