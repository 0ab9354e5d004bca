import { beforeAll, expect, test } from 'vitest';
import { books, give, PROPS, purse, sumOf, totalsOf } from '../account/money.ts';
import { valued, worthOf } from '../account/worth.ts';
import { PROGRAMME } from '../activities/programme/index.ts';
import { DAY } from '../dates.ts';
import { OFFERS } from '../exchange/catalogue.ts';
import type { Feature } from '../feature.ts';
import { FEATURES } from '../features.ts';
import { RODS } from '../fortune/rods.ts';
import { HARBOUR } from '../pirates/loot.ts';
import { openMultiples, ROOMS, roomsFor } from '../room/rooms.ts';
import { BUNDLES, PROP_PACKS, TURRETS, WEEKLY_TURRETS } from '../shop/catalogue.ts';
import { claimGifts, spendCoins, useProps } from './hall.ts';
import { openGame, Player } from './player.ts';
import { play, Stay } from './table.ts';

const gained = new Set<string>();
const spent = new Set<string>();
const auditor: Feature = {
  name: 'Auditor',
  hears: {
    trade(_world, { reason, change }) {
      if (reason !== 'developer')
        for (const [key, amount] of Object.entries(change)) if (amount) (amount > 0 ? gained : spent).add(key);
    },
  },
};

/** A month with a feast, the mystery shop, both alternating events, the jubilee and a change of months. */
const { game, pass } = openGame(new Date(2026, 1, 10, 18), 1, {
  features: [...FEATURES, auditor],
  rooms: { company: false },
});
const paying = new Player(game, 'paying');
/** One alone may have a lucky month, or a bad one. */
const free = Array.from({ length: 3 }, (_, i) => new Player(game, `free ${i}`));
const players = [paying, ...free];

/** The day on which each player has first sat in each room. */
const arrivals = new Map(players.map(player => [player, new Map<string, number>()]));
const seconds: number[] = [];
const KEYS = [...PROPS.keys()];
const owned = (player: Player) => totalsOf(player.user, KEYS);

/** The best room and multiple that the player can afford for a while. */
function sitDown(player: Player, day: number): Stay {
  const { user } = player;
  const rooms = roomsFor(user);
  const room = rooms.findLast(({ from, multiples }) => from <= user.multiple && 150 * multiples[0] <= purse(user)) ?? rooms[0];
  if (!arrivals.get(player)!.has(room.name)) arrivals.get(player)!.set(room.name, day);
  return new Stay(player, room.id, openMultiples(room, user).findLast(one => 1000 * one <= purse(user)) ?? room.multiples[0]);
}

/** Worth of what asking for everything once more brings, after a new login. */
function askTwice(): number {
  const worth = () => worthOf(valued(sumOf(...players.map(owned))));
  for (const player of players) claimGifts(player);
  const before = worth();
  for (const player of players) {
    player.comeBack();
    claimGifts(player);
  }
  return worth() - before;
}

function liveDay(day: number): void {
  for (const player of players) player.comeBack();
  if (day % 7 === 1) paying.buy('naskohd_coin168');
  if (day === 10) paying.buy('naskohd_dou30');
  spendCoins(paying);
  for (const player of players) claimGifts(player);

  // from one award of the online money to the next: twenty minutes once a week, else four
  const spans = day % 7 === 1 ? [1, 3, 5, 11] : [1, 3];
  const stays = players.map(player => sitDown(player, day));
  for (const minutes of spans) {
    play(stays, minutes, pass);
    for (const player of players) player.post('online/reward/v1');
  }
  for (const stay of stays) stay.leave();
  for (const errand of [claimGifts, useProps]) for (const player of players) errand(player);
  if (day % 7 === 2) seconds.push(askTwice());
  pass(DAY - 60_000 * spans.reduce((sum, minutes) => sum + minutes));
}

beforeAll(() => {
  for (let day = 1; day <= 30; day++) liveDay(day);
}, 600_000);

/** Every prop of every award that lies somewhere in these rows. */
const keysIn = (rows: unknown): string[] =>
  typeof rows === 'object' && rows
    ? Object.entries(rows).flatMap(([key, value]) => (typeof value === 'number' && PROPS.has(key) ? [key] : keysIn(value)))
    : [];
const SWAPS = PROGRAMME.flatMap(row => (row.kind === 'collection' ? row.swaps : []));

/** Of this month, and of the shelves and seasons that it has not seen. */
const sources = () =>
  new Set([
    ...gained,
    ...[...PROP_PACKS, ...TURRETS, ...WEEKLY_TURRETS].map(({ sells: [key] }) => key),
    ...keysIn([BUNDLES, SWAPS.map(([, goods]) => goods), PROGRAMME.filter(({ kind }) => kind !== 'collection')]),
    ...PROGRAMME.flatMap(row => ('drop' in row && row.drop?.keys) || []),
    ...OFFERS.flatMap(({ goods }) => goods?.[0] ?? []),
  ]);
/** What angling, wishes, forge, draws and skills take. The finds of the tables are seen to fall in `payOut.test.ts`. */
const OF_THE_HALL = [...Object.keys(RODS), ...'fl ws st lc dc whe ac sc fc cc'.split(' ')];
const PRICES = [...keysIn(SWAPS.map(([consume]) => consume)), ...OFFERS.map(({ price: [key] }) => key)];

test('whatever something costs can be had', () => {
  const had = sources();
  expect([...PRICES, ...OF_THE_HALL].filter(key => !had.has(key))).toEqual([]);
});

test('whatever can be had has a use', () => {
  // experience and score are only counted
  const idle = () => [...sources()].filter(key => !spent.has(key) && ![...PRICES, 'e', 's'].includes(key));
  // what the month has brought too little of
  for (const key of idle()) give(game.world, game.world.user(paying.user.id)!, 'developer', { [key]: 100 });
  paying.comeBack();
  useProps(paying);
  const stay = new Stay(paying, HARBOUR, 100);
  play([stay], 1, pass);
  stay.leave();
  expect(idle()).toEqual([]);
});

test('every turret of the wardrobe can be had', () => {
  const skinsOf = (keys: Iterable<string>) => new Set([...keys].map(key => PROPS.get(key)!.turretType ?? -1));
  expect(skinsOf(sources())).toEqual(skinsOf(KEYS));
});

test('with some minutes a day the free player reaches every room in time, and the paying one sooner', () => {
  const [payingDays, ...others] = players.map(player => ROOMS.map(({ name }) => arrivals.get(player)!.get(name) ?? Infinity));
  const freeDays = ROOMS.map((_, i) => others.map(days => days[i]).sort((a, b) => a - b)[1]);
  for (const [i, latest] of [1, 4, 15, 25].entries()) expect(freeDays[i], ROOMS[i].name).toBeLessThanOrEqual(latest);
  expect(freeDays[3]).toBeGreaterThan(5);
  expect(payingDays[3]).toBeLessThan(freeDays[3] / 2);
  // something is left for the next month
  for (const { user } of free) expect(user.multiple).toBeLessThan(ROOMS[3].multiples.at(-1)!);
});

test('nothing of a day is given twice, also after a new login', () => {
  expect(seconds).toEqual(Array(5).fill(0));
});

test('premium coins come from payments only', () => {
  expect(Object.entries(books(game.world)).flatMap(([reason, { d }]) => (d > 0 ? reason : []))).toEqual(['purchase']);
});

test('what the players own is what the books say', () => {
  const none = Object.fromEntries(KEYS.map(key => [key, 0]));
  expect(sumOf(...players.map(owned))).toEqual(sumOf(none, ...Object.values(books(game.world))));
});
