import { dayName, midnight } from './dates.ts';
import { shared } from './store/kept.ts';
import type { World } from './world.ts';

export const calendar = shared('calendar', () => ({ day: '', ahead: 0 }));

/** A clock that is put back over midnight does not bring yesterday again, and its gifts. One that goes further back was plainly wrong. */
export const dayAt = (time: number, last: string): string => (dayName(midnight(time, 1)) === last ? last : dayName(time));

/** Tells the features when the day is another one than they last heard of. */
export function turnDay(world: World): void {
  const { day: before } = calendar(world);
  const day = (calendar(world).day = world.today());
  if (before && before !== day) world.happen('day', { day, before });
}

export function moveOn(world: World, ms: number): void {
  world.ahead = calendar(world).ahead += ms;
  turnDay(world);
}
