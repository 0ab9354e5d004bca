import { guard } from '#platform/turn';
import { WebPage } from '#platform/webview';

type KeyCallback = (name: string) => void;
let listeners: { callback: KeyCallback; target: unknown }[] = [];

/** Key-down for the whole app: `back`, `shift`, `enter` and letters. */
export const keys = {
  /** An edit box has the focus; no key is reported then. */
  typing: false,

  on(callback: KeyCallback, target: unknown): void {
    if (!listeners.some(l => l.callback === callback && l.target === target)) listeners.push({ callback, target });
  },
  off(target: unknown): void {
    listeners = listeners.filter(l => l.target !== target);
  },
  press(name: string): void {
    if (keys.typing) return;
    // an open web page has its own use for it
    if (name === 'back' && WebPage.takeBack()) return;
    for (const l of [...listeners]) if (listeners.includes(l)) guard(`keys.${name}`, () => l.callback.call(l.target, name));
  },
};
