import type { PlayerCard, RankEntry, RankPrize } from '#fish/Net/Web/rank/types';
import { sendMail } from '../account/mails.ts';
import type { Amounts } from '../account/money.ts';
import { DAY } from '../dates.ts';
import type { Shelf } from '../store/store.ts';
import type { User, World } from '../world.ts';

/**
 * A ranking of players and guests by a number, for any period: a day, a week, the issue of an activity.
 * `const damage = leaderboard('damage')`, then `damage.add(world, world.today(), user, 120)`.
 */

/** Places that a list shows. */
const PLACES = 100;
/** Periods that a player's record remembers. */
const PERIODS = 3;
/** As long as a past period can be looked at, its guests keep their places. */
const GUESTS_KEPT = 28 * DAY;

type Card = PlayerCard['user_info'];

interface Entry {
  userid: number;
  /** A guest is gone when the list is read. */
  guest?: Card;
  /** Oldest first. Of two with the same value, the one who had it earlier is ahead. */
  periods: { period: string; value: number; time: number }[];
}
export interface Standing {
  userid: number;
  value: number;
  time: number;
  guest?: Card;
}

export interface Leaderboard {
  add(world: World, period: string, user: User, amount: number): void;
  set(world: World, period: string, user: User, value: number): void;
  valueOf(world: World, period: string, userId: number): number;
  /** The leaders as the wire has them. */
  top(world: World, period: string, count?: number): RankEntry[];
  /** A player's place, from 1; 0 without a value. */
  placeOf(world: World, period: string, userId: number): number;
  /** Mails each player their prize. Call it once, when the period is over. */
  settle(world: World, period: string, name: string, prizeOf: PrizeOf): void;
}

/** The prize of a place; asked for each place that a list shows. */
export type PrizeOf = (place: number, value: number) => Amounts | undefined;

export const byPlace =
  (prizes: RankPrize[]): PrizeOf =>
  place =>
    prizes.find(({ rank: [first, last] }) => first <= place && place <= last)?.award;

export const cardOf = ({ id, nick, avatarurl, avatar, exp, multiple, score }: Readonly<User>): Card => ({
  userid: id,
  tamsuid: id,
  nick,
  avatarurl,
  avatar,
  exp,
  multiple,
  score,
});

const shelves = new WeakMap<World, Map<string, Shelf<Entry>>>();
function shelfOf(world: World, name: string): Shelf<Entry> {
  const open = shelves.get(world) ?? shelves.set(world, new Map()).get(world)!;
  return open.get(name) ?? open.set(name, world.store.shelf(`rank ${name}`)).get(name)!;
}

/** The card of a guest on a board that has been looked at. */
export function guestCard(world: World, userId: number): Card | undefined {
  for (const shelf of shelves.get(world)?.values() ?? []) {
    const entry = shelf.all().find(({ userid }) => userid === userId);
    if (entry?.guest) return entry.guest;
  }
  return undefined;
}

/** Guests come with a new id each time; to players, one name is one regular. */
const keyOf = (user: User): string | number => (user.guest ? `guest ${user.nick}` : user.id);
const order = (a: Standing, b: Standing): number => b.value - a.value || a.time - b.time || a.userid - b.userid;

/** One pass, and no sorting of the crowd: the rooms wait meanwhile. */
function leaders(all: Standing[], count: number): Standing[] {
  let best: Standing[] = [];
  let last: Standing | undefined;
  for (const one of all) {
    if (last && order(one, last) > 0) continue;
    if (best.push(one) < 2 * count) continue;
    best = best.sort(order).slice(0, count);
    last = best.at(-1);
  }
  return best.sort(order).slice(0, count);
}

/** `also`: standings that are read from elsewhere instead of being counted here. */
export function leaderboard(name: string, also?: (world: World) => Standing[]): Leaderboard {
  function write(world: World, period: string, user: User, change: (value: number) => number): void {
    const shelf = shelfOf(world, name);
    const entry = shelf.get(keyOf(user)) ?? shelf.put(keyOf(user), { userid: user.id, periods: [] });
    if (user.guest) entry.guest = { ...cardOf(user), userid: entry.userid, tamsuid: entry.userid };
    const value = change(entry.periods.find(one => one.period === period)?.value ?? 0);
    const others = entry.periods.filter(one => one.period !== period);
    entry.periods = [...others, { period, value, time: world.time() }].slice(-PERIODS);
  }

  function standings(world: World, period: string): Standing[] {
    const all = also?.(world) ?? [];
    for (const { userid, guest, periods } of shelfOf(world, name).all()) {
      const own = periods.find(one => one.period === period);
      if (own) all.push({ userid, guest, value: own.value, time: own.time });
    }
    return all.filter(({ value }) => value > 0);
  }

  return {
    add(world, period, user, amount) {
      if (amount) write(world, period, user, value => value + amount);
    },
    set: (world, period, user, value) => write(world, period, user, () => value),
    valueOf: (world, period, userId) =>
      shelfOf(world, name)
        .peek(userId)
        ?.periods.find(one => one.period === period)?.value ?? 0,
    top: (world, period, count = PLACES) =>
      leaders(standings(world, period), count).map(({ userid, value, guest }, i) => {
        const { nick = '', avatarurl = '', avatar } = guest ?? world.accounts.peek(userid)?.user ?? {};
        return { rank: i + 1, userid, nick, avatarurl, avatar, value, change: 0 };
      }),
    placeOf(world, period, userId) {
      const all = standings(world, period);
      const own = all.find(({ userid }) => userid === userId);
      return own ? all.reduce((place, one) => place + Number(order(one, own) < 0), 1) : 0;
    },
    settle(world, period, title, prizeOf) {
      for (const [i, { userid, guest, value }] of leaders(standings(world, period), PLACES).entries()) {
        const award = prizeOf(i + 1, value);
        const winner = award && !guest && world.accounts.get(userid);
        const content = `恭喜您在${title}中获得第${i + 1}名！奖励已随信附上，请及时领取。`;
        if (winner) sendMail(world, winner, { kind: '排行奖励', title: `${title}第${i + 1}名奖励`, content, award });
      }
      const shelf = shelfOf(world, name);
      for (const { guest, periods } of shelf.all())
        if (guest && periods.every(({ time }) => time < world.time() - GUESTS_KEPT)) shelf.remove(`guest ${guest.nick}`);
    },
  };
}
