import type { Listeners } from '../happenings.ts';
import { personal } from '../store/kept.ts';
import { countToday, type User } from '../world.ts';

/** Free daily things are paused for players who only collect them, until they play again. */

const MOST_UNEARNED = 14;
/** Winning this many chips in one day ends the pause. */
export const EARNS = 100_000;

const freebies = personal('freebies', () => ({ unearned: 0 }));

/** Counts a free thing. Returns false if they are paused. */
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
