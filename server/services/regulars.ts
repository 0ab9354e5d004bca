import { FACES } from '#main/Config/Faces';
import { purse } from '../account/money.ts';
import { blankUser } from '../account/players.ts';
import { NICKS } from '../room/guests.ts';
import { shared } from '../store/kept.ts';
import type { User, World } from '../world.ts';
import { cardOf, type Standing } from './leaderboard.ts';

/** Regular guests with fixed names. They come again and again, and their money changes when they play. */

const FIRST_ID = 70_000_000;
/** Their money on a new server. New players soon have more than the last ones. */
const SAVINGS = [2_864_300, 417_650, 96_800, 1_530_900, 12_450, 58_200, 905_100, 31_700, 263_400, 17_900, 640_250, 152_600];

const fortunes = shared('regulars', () => ({ beans: [...SAVINGS] }));
/** The money of guests at tables when it was last counted. */
const counted = new WeakMap<User, number>();

/** Updates the money of a regular guest. Call this when a guest joins a table, and from time to time. */
export function countFortune(world: World, { user }: { user: User }): void {
  const at = user.guest ? NICKS.indexOf(user.nick) : -1;
  if (at < 0) return;
  const { beans } = fortunes(world);
  const now = purse(user);
  // a guest has at least the money at the table
  beans[at] = Math.max(now, beans[at] + now - (counted.get(user) ?? now));
  counted.set(user, now);
}

export const regulars = (world: World): Standing[] =>
  fortunes(world).beans.map((value, at) => {
    const [userid, exp] = [FIRST_ID + SAVINGS[at], Math.floor(SAVINGS[at] / 50)];
    const looks = { nick: NICKS[at], avatar: FACES[at] };
    return { userid, value, time: 0, guest: cardOf({ ...blankUser(userid), ...looks, exp, score: exp, multiple: 10_000 }) };
  });
