import type { RankEntry, RankPrize } from '#fish/Net/Web/rank/types';
import { sendMail } from '../account/mails.ts';
import type { Amounts } from '../account/money.ts';
import { avatarAddress } from '../account/players.ts';
import { DAY } from '../dates.ts';
import type { Shelf } from '../store/store.ts';
import type { User, World } from '../world.ts';

/**
 * A ranking of players and guests for any period, such as a day or a week.
 * `const damage = leaderboard('damage')`, then `damage.add(world, world.today(), user, 120)`.
 */

/** Number of ranks in a list. */
const PLACES = 100;
/** Number of periods that are stored for each player. */
const PERIODS = 3;
/** Ranks of guests are kept as long as players can look at a period. */
const GUESTS_KEPT = 28 * DAY;

type Card = ReturnType<typeof cardOf>;

interface Entry {
  userid: number;
  /** Data of a guest, who may have left when the list is shown. */
  guest?: Card;
  /** The oldest first. If two players have the same value, the one who reached it first is ahead. */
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
  /** The best players, in the form of the messages. */
  top(world: World, period: string, count?: number): RankEntry[];
  /** The rank of a player, or 0. */
  placeOf(world: World, period: string, userId: number): number;
  /** Sends the prizes by mail. Call this once, after the period has ended. */
  settle(world: World, period: string, name: string, prizeOf: PrizeOf): void;
}

/** Returns the prize for a rank. */
export type PrizeOf = (place: number, value: number) => Amounts | undefined;

export const byPlace =
  (prizes: RankPrize[]): PrizeOf =>
  place =>
    prizes.find(({ rank: [first, last] }) => first <= place && place <= last)?.award;

export const cardOf = ({ id, nick, avatar, exp, multiple, score }: Readonly<User>) => ({
  userid: id,
  tamsuid: id,
  nick,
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

/** The data of a guest in a ranking. */
export function guestCard(world: World, userId: number): Card | undefined {
  for (const shelf of shelves.get(world)?.values() ?? []) {
    const entry = shelf.all().find(({ userid }) => userid === userId);
    if (entry?.guest) return entry.guest;
  }
  return undefined;
}

/** Identifies a player. Guests are identified by name, because they get a new id each time. */
const keyOf = (user: User): string | number => (user.guest ? `guest ${user.nick}` : user.id);
const order = (a: Standing, b: Standing): number => b.value - a.value || a.time - b.time || a.userid - b.userid;

/** Finds the best players without sorting all of them, because the rooms have to wait meanwhile. */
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

/** Creates a ranking. `also` returns additional entries from another source. */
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
        const { nick = '', avatar = '' } = guest ?? world.accounts.peek(userid)?.user ?? {};
        return { rank: i + 1, userid, nick, avatarurl: avatarAddress(world, avatar), avatar, value, change: 0 };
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
        const content = `恭喜您在${title}中获得第${i + 1}名！奖励已随邮件发放，请及时领取。`;
        if (winner) sendMail(world, winner, { kind: '排行奖励', title: `${title}第${i + 1}名奖励`, content, award });
      }
      const shelf = shelfOf(world, name);
      for (const { guest, periods } of shelf.all())
        if (guest && periods.every(({ time }) => time < world.time() - GUESTS_KEPT)) shelf.remove(`guest ${guest.nick}`);
    },
  };
}
