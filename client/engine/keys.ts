import { app } from '#platform/app';
import { guard } from '#platform/turn';
import { WebPage } from '#platform/webview';

type KeyCallback = (name: string) => void;
let listeners: { callback: KeyCallback; target: unknown }[] = [];

/** Key presses for the whole app: `back`, `shift`, `enter` and letters. */
export const keys = {
  /** The text field that the player types into. Meanwhile no keys are reported. */
  typing: null as { multiline: boolean; finish(): void } | null,
  /** The key whose listeners are being called, or null. */
  handled: null as string | null,

  on(callback: KeyCallback, target: unknown): void {
    if (!listeners.some(l => l.callback === callback && l.target === target)) listeners.push({ callback, target });
  },
  off(target: unknown): void {
    listeners = listeners.filter(l => l.target !== target);
  },
  press(name: string): void {
    if (!app.shown) return;
    const { typing } = keys;
    if (typing) {
      if (name === 'back' || (name === 'enter' && !typing.multiline)) typing.finish();
      return;
    }
    // the back key closes an open web page first
    if (name === 'back' && WebPage.takeBack()) return;
    keys.handled = name;
    for (const l of [...listeners]) if (listeners.includes(l)) guard(`keys.${name}`, () => l.callback.call(l.target, name));
    keys.handled = null;
  },
};
