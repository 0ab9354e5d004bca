/** Time and chance come from here alone, so that a test can set the clock and script luck. */

export interface Clock {
  now(): number;
  random(): number;
}

let lastTime = 0;
let lastTick = 0;
/** By how much the device's clock was set back since the start. */
let setBack = 0;
/** As the device tells it, but never backwards: a shot or a countdown would wait an hour longer. */
function steadyNow(): number {
  const time = Date.now();
  const tick = performance.now();
  // ticks alone won't do: some phones stop them while they sleep
  if (time < lastTime) setBack += lastTime - time + Math.round(tick - lastTick);
  lastTime = time;
  lastTick = tick;
  return time + setBack;
}

const device: Clock = { now: steadyNow, random: () => Math.random() };
let source = device;

export function setClock(clock: Partial<Clock> | null): void {
  source = clock ? { now: clock.now ?? device.now, random: clock.random ?? device.random } : device;
}

/** The device's time, in milliseconds since 1970. */
export const now = (): number => source.now();

/** A number from 0 to below 1, all equally likely; the game's only source of chance. */
export const random = (): number => source.random();

/** Calendar fields in local time. */
export const localDate = (ms: number = now()): Date => new Date(ms);
