import { webAddress, withoutQuery } from './address.ts';
import { log } from './log.ts';
import { surroundings } from './surroundings.ts';
import { guard } from './turn.ts';

/** CSS pixels from the page's upper left corner. */
export interface PageBox {
  left: number;
  top: number;
  width: number;
  height: number;
}

export interface FrameEvents {
  loaded(): void;
  /** A text that this very frame posted. */
  message(text: string): void;
  close(): void;
}

/** A picture that lies in a page of pictures; in pixels of that page. */
export interface PagePicture {
  page: { address: string; width: number; height: number };
  area: { x: number; y: number; w: number; h: number };
}

/** The part that a browser draws. */
export interface Frame {
  /** An empty address shows nothing. */
  show(address: string): void;
  place(box: PageBox, opacity: number): void;
  /** Null takes the button away. */
  closeButton(button: { picture: PagePicture; size: number } | null): void;
  remove(): void;
}

export type OpenFrame = (events: FrameEvents) => Frame;

const open: WebPage[] = [];

/** A web page over the canvas. Its owner places it in every frame and removes it in the end. */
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

  /** Opens http and https only. */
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

  /** Links of the page to this scheme go to the callback, as full addresses, and are not followed. */
  setScheme(scheme: string, onLink: (address: string) => void): void {
    this.scheme = scheme;
    this.onLink = onLink;
  }

  /** `size` in CSS pixels. A tap does what the back key does. */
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

  /** Gives the back key to the newest open page. False when no page wants it. */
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
  // A page that is still transparent must not take the taps meant for the game.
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
      // Together these two rights would let a page of our own origin reach the game and its stores.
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
