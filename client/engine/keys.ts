import { guard } from '#platform/turn';

type KeyCallback = (name: string) => void;
let listeners: { callback: KeyCallback; target: unknown }[] = [];

/** Key-down for the whole app: `back`, `shift`, `enter` and letters. */
export const keys = {
  /** An edit box has the focus; no key is reported then. */
  typing: false,
  /** Takes the back key away from everybody else, as an open web page does. */
  onBack: null as (() => void) | null,

  on(callback: KeyCallback, target: unknown): void {
    if (!listeners.some(l => l.callback === callback && l.target === target)) listeners.push({ callback, target });
  },
  off(target: unknown): void {
    listeners = listeners.filter(l => l.target !== target);
  },
  press(name: string): void {
    if (keys.typing) return;
    if (name === 'back' && keys.onBack) {
      guard('keys.back', keys.onBack);
      return;
    }
    for (const l of [...listeners]) if (listeners.includes(l)) guard(`keys.${name}`, () => l.callback.call(l.target, name));
  },
};
