import { FACES } from '#main/Config/Faces';
import { purse } from '../account/money.ts';
import { avatarAddress, blankUser } from '../account/players.ts';
import { NICKS } from '../room/guests.ts';
import { shared } from '../store/kept.ts';
import type { User, World } from '../world.ts';
import { cardOf, type Standing } from './leaderboard.ts';

/** The guests who have a name come again and again. Each has a fortune, which grows and shrinks by their play. */

const FIRST_ID = 70_000_000;
/** What they own on a new server, in the order of their names: a newcomer soon passes the last. */
const SAVINGS = [2_864_300, 417_650, 96_800, 1_530_900, 12_450, 58_200, 905_100, 31_700, 263_400, 17_900, 640_250, 152_600];

const fortunes = shared('regulars', () => ({ beans: [...SAVINGS] }));
/** The purse of a seated guest when it was last counted. */
const counted = new WeakMap<User, number>();

/** Call it when a guest sits down, and whenever their purse is worth a look. */
export function countFortune(world: World, { user }: { user: User }): void {
  const at = user.guest ? NICKS.indexOf(user.nick) : -1;
  if (at < 0) return;
  const { beans } = fortunes(world);
  const now = purse(user);
  // nobody owns less than what they have brought along
  beans[at] = Math.max(now, beans[at] + now - (counted.get(user) ?? now));
  counted.set(user, now);
}

export const regulars = (world: World): Standing[] =>
  fortunes(world).beans.map((value, at) => {
    const [userid, avatar, exp] = [FIRST_ID + SAVINGS[at], FACES[at], Math.floor(SAVINGS[at] / 50)];
    const looks = { nick: NICKS[at], avatar, avatarurl: avatarAddress(world, avatar) };
    return { userid, value, time: 0, guest: cardOf({ ...blankUser(userid), ...looks, exp, score: exp, multiple: 10_000 }) };
  });
