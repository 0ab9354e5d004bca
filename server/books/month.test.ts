import { beforeAll, expect, test } from 'vitest';
import { books, give, PROPS, purse, sumOf, totalsOf } from '../account/money.ts';
import { valued, worthOf } from '../account/worth.ts';
import { PROGRAMME } from '../activities/programme/index.ts';
import { DAY } from '../dates.ts';
import { OFFERS } from '../exchange/catalogue.ts';
import type { Feature } from '../feature.ts';
import { FEATURES } from '../features.ts';
import { RODS } from '../fortune/rods.ts';
import { PIRATE_ROOM } from '../pirates/loot.ts';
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

/** A period that contains a festival, the mystery shop, both alternating activities, the anniversary and a new month. */
const { game, pass } = openGame(new Date(2026, 1, 10, 18), 1, {
  features: [...FEATURES, auditor],
  rooms: { company: false },
});
const paying = new Player(game, 'paying');
/** Several players, because a single one could be very lucky or unlucky. */
const free = Array.from({ length: 3 }, (_, i) => new Player(game, `free ${i}`));
const players = [paying, ...free];

/** The day on which each player entered each room for the first time. */
const arrivals = new Map(players.map(player => [player, new Map<string, number>()]));
const seconds: number[] = [];
const KEYS = [...PROPS.keys()];
const owned = (player: Player) => totalsOf(player.user, KEYS);

/** Selects the best room and multiple that the player can afford. */
function sitDown(player: Player, day: number): Stay {
  const { user } = player;
  const rooms = roomsFor(user);
  const room = rooms.findLast(({ from, assets }) => from <= user.multiple && assets <= purse(user)) ?? rooms[0];
  if (!arrivals.get(player)!.has(room.name)) arrivals.get(player)!.set(room.name, day);
  return new Stay(player, room.id, openMultiples(room, user).findLast(one => 1000 * one <= purse(user)) ?? room.multiples[0]);
}

/** Claims everything again after a new login, and returns the value of what it gave. */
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

  // play until the next online award: twenty minutes once a week, otherwise four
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

/** All props in the awards of these tables. */
const keysIn = (rows: unknown): string[] =>
  typeof rows === 'object' && rows
    ? Object.entries(rows).flatMap(([key, value]) => (typeof value === 'number' && PROPS.has(key) ? [key] : keysIn(value)))
    : [];
const SWAPS = PROGRAMME.flatMap(row => (row.kind === 'collection' ? row.swaps : []));

/** Everything that players can get, this month or at another time. */
const sources = () =>
  new Set([
    ...gained,
    ...[...PROP_PACKS, ...TURRETS, ...WEEKLY_TURRETS].map(({ sells: [key] }) => key),
    ...keysIn([BUNDLES, SWAPS.map(([, goods]) => goods), PROGRAMME.filter(({ kind }) => kind !== 'collection')]),
    ...PROGRAMME.flatMap(row => ('drop' in row && row.drop?.keys) || []),
    ...OFFERS.flatMap(({ goods }) => goods?.[0] ?? []),
  ]);
/** Props that angling, wishes, forge, draws and skills consume. */
const OF_THE_HALL = [...Object.keys(RODS), ...'fl ws st lc dc whe ac sc fc cc'.split(' ')];
const PRICES = [...keysIn(SWAPS.map(([consume]) => consume)), ...OFFERS.map(({ price: [key] }) => key)];

test('players can get everything that is used as a price', () => {
  const had = sources();
  expect([...PRICES, ...OF_THE_HALL].filter(key => !had.has(key))).toEqual([]);
});

test('everything that players can get is useful for something', () => {
  // experience and score can't be spent
  const idle = () => [...sources()].filter(key => !spent.has(key) && ![...PRICES, 'e', 's'].includes(key));
  // the month didn't bring enough of these
  for (const key of idle()) give(game.world, game.world.user(paying.user.id)!, 'developer', { [key]: 100 });
  paying.comeBack();
  useProps(paying);
  const stay = new Stay(paying, PIRATE_ROOM, 100);
  play([stay], 1, pass);
  stay.leave();
  expect(idle()).toEqual([]);
});

test('players can get every turret skin', () => {
  const skinsOf = (keys: Iterable<string>) => new Set([...keys].map(key => PROPS.get(key)!.turretType ?? -1));
  expect(skinsOf(sources())).toEqual(skinsOf(KEYS));
});

test('with some minutes a day, players reach every room in time, and paying players sooner', () => {
  const [payingDays, ...others] = players.map(player => ROOMS.map(({ name }) => arrivals.get(player)!.get(name) ?? Infinity));
  const freeDays = ROOMS.map((_, i) => others.map(days => days[i]).sort((a, b) => a - b)[1]);
  for (const [i, latest] of [1, 4, 15, 28].entries()) expect(freeDays[i], ROOMS[i].name).toBeLessThanOrEqual(latest);
  expect(freeDays[3]).toBeGreaterThan(5);
  expect(payingDays[3]).toBeLessThan(Math.min(...others.map(days => days[3])));
  // there is still a goal for the next month
  for (const { user } of free) expect(user.multiple).toBeLessThan(ROOMS[3].multiples.at(-1)!);
});

test('daily awards are given once, also after a new login', () => {
  expect(seconds).toEqual(Array(5).fill(0));
});

test('players only get premium coins by paying', () => {
  expect(Object.entries(books(game.world)).flatMap(([reason, { d }]) => (d > 0 ? reason : []))).toEqual(['purchase']);
});

test('the books match what the players own', () => {
  const none = Object.fromEntries(KEYS.map(key => [key, 0]));
  expect(sumOf(...players.map(owned))).toEqual(sumOf(none, ...Object.values(books(game.world))));
});
