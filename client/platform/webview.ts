import { webAddress, withoutQuery } from './address.ts';
import { log } from './log.ts';
import { surroundings } from './surroundings.ts';
import { guard } from './turn.ts';

/** Position and size in CSS pixels of the page. */
export interface PageBox {
  left: number;
  top: number;
  width: number;
  height: number;
}

export interface FrameEvents {
  loaded(): void;
  /** Called for messages from this frame only. */
  message(text: string): void;
  close(): void;
}

/** An area of an image file, in its pixels. */
export interface PagePicture {
  page: { address: string; width: number; height: number };
  area: { x: number; y: number; w: number; h: number };
}

/** The HTML element that shows a web page. */
export interface Frame {
  /** An empty URL shows nothing. */
  show(address: string): void;
  place(box: PageBox, opacity: number): void;
  /** Null removes the button. */
  closeButton(button: { picture: PagePicture; size: number } | null): void;
  remove(): void;
}

export type OpenFrame = (events: FrameEvents) => Frame;

const open: WebPage[] = [];

/** A web page above the canvas. Its owner updates its position in every frame, and has to remove it. */
export class WebPage {
  onLoaded: () => void = () => {};
  private readonly frame: Frame;
  private onBack: (() => void) | null = null;
  private scheme = '';
  private onLink: (address: string) => void = () => {};

  constructor() {
    this.frame = surroundings.frame({
      loaded: () => guard('webview.loaded', () => this.onLoaded()),
      message: text => {
        if (this.scheme && text.startsWith(`${this.scheme}:`)) guard('webview.link', () => this.onLink(text));
      },
      close: () => guard('webview.close', () => this.onBack?.()),
    });
    open.push(this);
  }

  /** Only opens HTTP and HTTPS URLs. */
  load(address: string): void {
    const full = webAddress(address);
    if (full) this.frame.show(full);
    else log(`webview.load: refused ${withoutQuery(address)}`);
  }

  clear(): void {
    this.frame.show('');
  }

  place(box: PageBox, opacity: number): void {
    this.frame.place(box, opacity);
  }

  /** Links with this scheme are passed to the callback instead of being opened. */
  setScheme(scheme: string, onLink: (address: string) => void): void {
    this.scheme = scheme;
    this.onLink = onLink;
  }

  /** `size` is in CSS pixels. The button does the same as the back key. */
  showCloseButton(picture: PagePicture, size: number): void {
    this.frame.closeButton({ picture, size });
  }

  removeCloseButton(): void {
    this.frame.closeButton(null);
  }

  onKey(handler: (() => void) | null): void {
    this.onBack = handler;
  }

  remove(): void {
    this.frame.remove();
    const at = open.indexOf(this);
    if (at >= 0) open.splice(at, 1);
  }

  /** Passes the back key to the newest open page. Returns false if there is none. */
  static takeBack(): boolean {
    const handler = open.at(-1)?.onBack;
    if (handler) guard('webview.key', handler);
    return Boolean(handler);
  }
}

export const browserFrame: OpenFrame = events => {
  const box = document.createElement('div');
  box.style.cssText = 'position:fixed;z-index:20;pointer-events:none';
  document.body.append(box);
  let page: HTMLIFrameElement | null = null;
  let button: HTMLButtonElement | null = null;
  let shownOpacity = 0;
  // The page must not get taps while it is still transparent.
  const fade = () => {
    if (page) Object.assign(page.style, { opacity: shownOpacity, pointerEvents: shownOpacity > 0 ? 'auto' : 'none' });
  };

  const onMessage = (event: MessageEvent) => {
    if (page && event.source === page.contentWindow && typeof event.data === 'string') events.message(event.data);
  };
  addEventListener('message', onMessage);

  return {
    show(address) {
      page?.remove();
      page = null;
      if (!address) return;
      page = document.createElement('iframe');
      // With both rights, a page of our own origin could access the game and its storage.
      const ours = new URL(address).origin === location.origin;
      page.setAttribute('sandbox', `allow-scripts allow-forms allow-popups${ours ? '' : ' allow-same-origin'}`);
      page.referrerPolicy = 'no-referrer';
      page.style.cssText = 'border:0;width:100%;height:100%;background:#fff';
      page.onload = () => events.loaded();
      page.src = address;
      fade();
      box.prepend(page);
    },
    place({ left, top, width, height }, opacity) {
      Object.assign(box.style, { left: `${left}px`, top: `${top}px`, width: `${width}px`, height: `${height}px` });
      shownOpacity = opacity;
      fade();
    },
    closeButton(wanted) {
      button?.remove();
      button = null;
      if (!wanted) return;
      const { size } = wanted;
      const { page: sheet, area } = wanted.picture;
      const scale = size / area.w;
      button = document.createElement('button');
      button.ariaLabel = '关闭';
      button.style.cssText = `position:absolute;right:0;top:0;pointer-events:auto;width:${size}px;height:${size}px;border:0;padding:0;cursor:pointer`;
      button.style.background = `url(${JSON.stringify(sheet.address)}) ${-area.x * scale}px ${-area.y * scale}px / ${sheet.width * scale}px ${sheet.height * scale}px no-repeat`;
      button.onclick = () => events.close();
      box.append(button);
    },
    remove() {
      removeEventListener('message', onMessage);
      box.remove();
    },
  };
};
