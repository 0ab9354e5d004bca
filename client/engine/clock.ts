/** The game's only source of time and random numbers, so that tests can control both. */

export interface Clock {
  now(): number;
  random(): number;
}

let lastTime = 0;
let lastTick = 0;
/** Milliseconds by which the device's clock was set back since the start. */
let setBack = 0;
/** The device's time, except that it never goes back. Otherwise countdowns would suddenly take an hour longer. */
function steadyNow(): number {
  const time = Date.now();
  const tick = performance.now();
  // the monotonic clock alone isn't enough, because it stops on some phones while they sleep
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

/** A random number from 0 up to, but not including, 1. */
export const random = (): number => source.random();

/** The date in local time. */
export const localDate = (ms: number = now()): Date => new Date(ms);
