/** Time and chance come from here alone, so that a test can set the clock and script luck. */

export interface Clock {
  now(): number;
  random(): number;
}

const device: Clock = { now: () => Date.now(), random: () => Math.random() };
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
