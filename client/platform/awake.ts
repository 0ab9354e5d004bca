import { app } from './app.ts';

const request = () => globalThis.navigator?.wakeLock?.request('screen');

let wanted = false;
/** Null if the browser has refused or ended it. */
let lock: ReturnType<typeof request> | null = null;

/** Asks the browser again, if necessary. It ends the lock when it hides the page, and may refuse one before a touch. */
export function renewScreenLock(): void {
  if (!wanted || lock) return;
  const asked = request();
  const forget = (): void => {
    if (lock === asked) lock = null;
  };
  lock = asked;
  asked?.then(held => held.addEventListener('release', forget), forget);
}

/**
 * Keeps the phone's screen on. Otherwise it goes dark when nobody touches it for a while, for example during auto fire, and that
 * stops the game. Some browsers can't do this, and none can without HTTPS.
 */
export function keepScreenOn(on: boolean): void {
  wanted = on;
  if (on) return renewScreenLock();
  lock?.then(
    held => held.release(),
    () => {},
  );
  lock = null;
}

app.onShow(renewScreenLock);
app.onEnd(() => keepScreenOn(false));
