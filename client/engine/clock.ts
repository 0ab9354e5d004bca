/** Time and chance come from here alone, so that a test can set the clock and script luck. */

export interface Clock {
  now(): number;
  random(): number;
}

let latest = 0;
let lastTick = 0;
/** As the device tells it, but never backwards: a shot or a countdown would wait an hour longer. */
function steadyNow(): number {
  const tick = performance.now();
  latest = Math.max(Date.now(), latest + tick - lastTick);
  lastTick = tick;
  return Math.floor(latest);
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
