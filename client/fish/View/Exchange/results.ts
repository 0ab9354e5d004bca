import { escapeRich, type Label } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { BaseEvent } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { webAddress } from '#platform';
import { AppEvent } from '../../Core/AppEvent.ts';

export class FishShopExchangeSucceed extends BaseDialog {
  /** "0" leads on to the records. */
  onMenuClick(_event: unknown, data: string): void {
    if (data === '0') dispatchEvent(AppEvent.REQ_EXCHANGE_RECORD, 1);
    this.onClose();
  }
}

/** A prize that has to be sent: leads to the page that asks where to. */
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
