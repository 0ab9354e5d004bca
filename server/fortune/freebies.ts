import type { Listeners } from '../happenings.ts';
import { personal } from '../store/kept.ts';
import { countToday, type User } from '../world.ts';

/** What is free every day pauses for those who only come to collect it, until they have played again. */

const MOST_UNEARNED = 14;
/** Chips won in one day that end the pause. */
export const EARNS = 100_000;

const freebies = personal('freebies', () => ({ unearned: 0 }));

/** Counts one more, unless they are paused. */
export function takeFreebie(user: User): boolean {
  const taken = freebies(user);
  if (taken.unearned >= MOST_UNEARNED) return false;
  taken.unearned++;
  return true;
}

export function pauseFreebies(user: User): void {
  freebies(user).unearned = MOST_UNEARNED;
}

export const earnFreebies: Listeners['catch'] = (_world, { user, won }) => {
  if (!user.guest && countToday(user, 'earned', won.c ?? 0) >= EARNS) freebies(user).unearned = 0;
};
