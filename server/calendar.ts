import { dayName, midnight } from './dates.ts';
import { shared } from './store/kept.ts';
import type { World } from './world.ts';

export const calendar = shared('calendar', () => ({ day: '', ahead: 0 }));

/** Today's date. If the clock is set back to just before midnight, the day stays the same, or daily gifts would be given again. */
export const dayAt = (time: number, last: string): string => (dayName(midnight(time, 1)) === last ? last : dayName(time));

/** Tells the features when a new day has begun. */
export function turnDay(world: World): void {
  const { day: before } = calendar(world);
  const day = (calendar(world).day = world.today());
  if (before && before !== day) world.happen('day', { day, before });
}

export function moveOn(world: World, ms: number): void {
  world.ahead = calendar(world).ahead += ms;
  turnDay(world);
}
