import { moveTo, type Node, resources, type WebView } from '#engine';
import { decodeBase64url, log } from '#platform';
import { BaseDialog } from '../../Common/BaseDialog.ts';
import { AppVersion } from '../../Core/AppVersion.ts';
import { BaseEvent } from '../../Core/BaseEvent.ts';
import { BTN_X_BACK } from '../../Core/BaseRes.ts';
import { dispatchEvent } from '../../Event/EventWrapper.ts';
import { JsonUtil } from '../../Util/JsonUtil.ts';
import { WindowUtil } from '../../Util/WindowUtil.ts';

/** Pages can open features of the game with link types up to this number. */
const LAST_LINK = 26;
/** Pages send this when the player presses the back key. */
const BACK_KEY = 'tamsu://back';

/** Shows a web page above the game. */
export class LoginWebView extends BaseDialog {
  webView!: WebView;
  /** The node with the page. It slides in. */
  webViewNode!: Node;

  override start(): void {
    super.start();
    const { webViewNode, webView } = this;
    const centre = webViewNode.parent?.toLocal({ x: WindowUtil.DEVICE_W / 2, y: WindowUtil.DEVICE_H / 2 });
    if (centre) webViewNode.run(moveTo(0.3, centre.x, centre.y));
    webView.page.setScheme('tamsu', address => this.onCallBack(address));
    const picture = resources.frame(BTN_X_BACK);
    if (picture) webView.showCloseButton(picture, 100);
    webView.page.onKey(() => this.onClose());
  }
  override onDestroy(): void {
    this.webView.page.clear();
    super.onDestroy();
  }

  /** Opens a page. An address without a host is a page on the game server, for example an agreement. */
  initView(address: string): void {
    this.webView.page.onLoaded = () => this.onWebView();
    this.webView.page.load(/^\/(?!\/)/.test(address) ? AppVersion.getServerHost() + address : address);
  }

  /** Shows the page when it has loaded. It covers the loading text. */
  onWebView(): void {
    this.webView.node.opacity = 255;
  }

  /** Opens the feature of a link "tamsu://…?<data>=" in the page. */
  onCallBack(address: string): void {
    if (address === BACK_KEY) {
      this.onClose();
      return;
    }
    const data = address.slice(address.indexOf('?') + 1).replace(/=[^=]*$/, '');
    let type: unknown;
    try {
      type = JsonUtil.parse(decodeBase64url(data))?.type;
    } catch {
      log('LoginWebView::onCallBack >>> damaged link');
    }
    if (Number.isInteger(type) && Number(type) >= 0 && Number(type) <= LAST_LINK)
      dispatchEvent('EVT_INNER_LINK', { nInnerType: type } as never);
  }

  override onClose(): void {
    this.webView.page.removeCloseButton();
    dispatchEvent(BaseEvent.VIEW_CLOSE_WEBVIEW);
  }
}
