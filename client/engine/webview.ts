import { WebPage } from '#platform/webview';
import { Component, type WidgetProps } from './component.ts';
import type { Frame } from './frame.ts';
import { loop, registry } from './loop.ts';
import { toPage } from './view.ts';

const shown = registry('web pages', new Set<WebView>());
loop.beforeDraw(() => {
  for (const v of shown) v.follow();
});

/** A web page above the canvas, at the position of its node. */
export class WebView extends Component {
  declare readonly props: WidgetProps<WebView>;
  private opened: WebPage | null = null;

  /** Controls the page: URL, links and close button. */
  get page(): WebPage {
    this.opened ??= new WebPage();
    return this.opened;
  }
  /** Adds a close button in the upper right corner of the page, which covers the canvas. `size` is in units. */
  showCloseButton(picture: Frame, size: number): void {
    this.page.showCloseButton(picture, toPage({ x: 0, y: 0, width: size, height: size }).width);
  }
  override onEnable(): void {
    shown.add(this);
  }
  override onDisable(): void {
    shown.delete(this);
    this.opened?.place({ left: 0, top: 0, width: 0, height: 0 }, 0);
  }
  follow(): void {
    let opacity = 1;
    for (let at = this.node; at; at = at.parent!) opacity *= at.visible ? at.opacity / 255 : 0;
    this.opened?.place(toPage(this.node.worldBox()), opacity);
  }
  override onDestroy(): void {
    this.opened?.remove();
  }
}
