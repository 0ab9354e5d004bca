import { ENUM_WEAPON, FISH, FISH_FAMILIES, isPlainFish } from '#fish/Core/Def/fish';
import type { Catch, LevelUp, SpecialHit, WarheadExtra } from '#fish/Net/Socket/game/types';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import type { Granted } from '#main/Net/wire';
import { level } from '../account/levels.ts';
import { type Amounts, give, sumOf, totalsOf } from '../account/money.ts';
import { nobleBonus } from '../account/nobleLevels.ts';
import { spoils, spoilsInBets } from './sea/drops.ts';
import { age, clock, type Fish, freeze, frozenRow, onScreen, remove, swims } from './sea/sea.ts';
import { giveBack } from './shots.ts';
import { countTask } from './tasks.ts';
import { type Blast, type Place, placeOf, type Seat, type Table, type Tables, taken, tell, userOf } from './world.ts';

/** These fish are caught together with others. The player's client reports which ones. */
const BLASTS = [...FISH_FAMILIES.blasts, FISH.KING, FISH.DRAGON];
const FROST = 4000;
/** Time in ms that a client has to report the other fish. */
const NAMING = 3000;
/** Maximum number of fish that one area hit can reach. */
const REACH = 12;

/** Reads a list of fish ids from a message. */
export const ids = (value: unknown): number[] =>
  Array.isArray(value) ? value.slice(0, 200).filter(one => Number.isSafeInteger(one)) : [];

/** Whether a fish can be caught together with `leader`: a king takes fish of its kind, explosions take plain fish. */
const goesWith = (leader: Fish, one: Fish): boolean =>
  leader.type === FISH.KING ? one.type === leader.sub : isPlainFish(one.type);

/** The value of a fish in bets. For a king or dragon, it is the value of all visible fish that go with it. */
function betsOf(world: Tables, { table }: Place, fish: Fish): number {
  if (fish.type !== FISH.KING && fish.type !== FISH.DRAGON) return fish.worth;
  const at = clock(table.sea, world.ctx.now());
  const along = [...table.sea.fish.values()].filter(one => goesWith(fish, one) && !one.dying && onScreen(world.data, one, at));
  return along.reduce((sum, one) => sum + one.worth, fish.worth);
}

/** Checks the fish that a client has reported: only plain, swimming fish count, up to a total value of `most` bets. */
export function plainFish(world: Tables, at: Place, named: unknown, most: number): Fish[] {
  const { sea } = at.table;
  const now = clock(sea, world.ctx.now());
  let left = most;
  return [...new Set(ids(named))].flatMap(id => {
    const fish = sea.fish.get(id);
    if (!fish || !isPlainFish(fish.type) || fish.dying || !swims(fish, now) || fish.worth > left) return [];
    left -= fish.worth;
    return [fish];
  });
}

/** Fraction of a player's bets that catches pay back. */
export const ratioOf = (world: Tables, at: Place): number =>
  world.rules.reduce((left, rules) => left - (rules.share?.(world, at) ?? 0), world.ratio);

/** The value of a catch in bets, including props. The chance to catch the fish is based on it. */
export const prizeOf = (world: Tables, at: Place, fish: Fish, unit: number): number =>
  world.rules.reduce(
    (sum, rules) => sum + (rules.worth?.(world, at, fish, unit) ?? 0),
    betsOf(world, at, fish) + spoilsInBets(fish, unit),
  );

/** Decides a hit. Earlier wins and losses have no influence. */
const wins = (world: Tables, chance: number): boolean => (world.sure > 0 ? world.sure-- > 0 : world.ctx.random() < chance);

/** Handles a hit. Area bullets also hit the fish around. Returns false if no fish is there any more; the chips are then given back. */
export function hit(world: Tables, place: Place, bulletId: number, fishId: number, around: number[]): boolean {
  const { table, seat } = place;
  const bullet = seat.bullets.get(bulletId);
  if (!bullet) return true;
  if (--bullet.hits < 1) seat.bullets.delete(bulletId);
  const at = clock(table.sea, world.ctx.now());
  const met = [...new Set([fishId, ...around.slice(0, REACH)])]
    .map(id => table.sea.fish.get(id))
    .filter((fish): fish is Fish => !!fish && !fish.dying && age(fish, at) >= 0);
  if (met.length === 0) {
    giveBack(world, place, bullet.stake);
    return false;
  }
  world.ctx.happen('shot', { user: userOf(world, seat)!, bullets: Number(!bullet.hasMet), cost: bullet.stake });
  bullet.hasMet = true;
  for (const fish of met) {
    const { unit } = bullet;
    const stake = bullet.stake / met.length;
    if (world.rules.some(rules => rules.hit?.(world, place, fish, bullet, stake))) continue;
    const due = (ratioOf(world, place) * stake) / unit;
    const prize = prizeOf(world, place, fish, unit);
    if (!wins(world, due / prize)) continue;
    // a shot with a high price can be worth more than a small fish
    const worth = betsOf(world, place, fish) + Math.max(0, due - prize);
    for (const rules of world.rules) rules.won?.(world, place, fish, unit);
    if (!BLASTS.includes(fish.type)) {
      payCatch(world, place, [[fish, worth]], unit, fish.times > 1 ? fish.times : unit, ENUM_WEAPON.BULLET);
      continue;
    }
    fish.dying = true;
    const blast: Blast = { fish: fish.id, unit, worth, at };
    seat.blasts.push(blast);
    if (seat.guest) settleBlast(world, place, blast, company(world, place, fish));
    else
      world.ctx.wire.reply(seat.userId, Id.MSGID_FISH_GAME_HIT_FISH, {
        result_id: 0,
        i: fish.id,
        t: at,
        u: seat.userId,
      } satisfies Granted<SpecialHit>);
  }
  return true;
}

const company = (world: Tables, { table }: Place, fish: Fish): number[] => {
  const at = clock(table.sea, world.ctx.now());
  return [...table.sea.fish.values()].filter(one => one !== fish && onScreen(world.data, one, at)).map(one => one.id);
};

/** Pays an explosion. Its total value was decided at the hit: the other fish get their part, and the exploding fish the rest. */
function settleBlast(world: Tables, place: Place, blast: Blast, ids: number[]): void {
  const { table, seat } = place;
  seat.blasts = seat.blasts.filter(one => one !== blast);
  const fish = table.sea.fish.get(blast.fish);
  if (!fish) return;
  const at = clock(table.sea, world.ctx.now());
  const own =
    fish.type === FISH.KING || fish.type === FISH.DRAGON
      ? fish.worth
      : Math.max(world.data.fish(fish.type)?.score ?? 0, blast.worth / 10);
  let left = blast.worth;
  const caught: [Fish, number][] = [];
  for (const id of new Set(ids)) {
    const one = table.sea.fish.get(id);
    if (!one || !goesWith(fish, one) || one.dying || !swims(one, at) || left - one.worth < own) continue;
    left -= one.worth;
    caught.push([one, one.worth]);
  }
  payCatch(world, place, [[fish, left], ...caught], blast.unit, blast.unit, ENUM_WEAPON.SPECIAL);
  if (fish.type === FISH.ICE) chill(world, table);
}

/** The ice fish freezes the sea for a short time. This doesn't shorten a freeze skill that is active. */
function chill(world: Tables, table: Table): void {
  const now = world.ctx.now();
  const running = table.sea.freeze;
  if (running && running.at + running.time >= clock(table.sea, now) + FROST) return;
  freeze(table.sea, now, 0, FROST);
  tell(world, table, Id.MSGID_FISH_GAME_SKILL_FREEZE, frozenRow(table.sea, now, FROST));
}

/** Pays catches for which the client has never reported the other fish. */
export function settleLate(world: Tables, place: Place, all = false): void {
  const { table, seat } = place;
  const due = clock(table.sea, world.ctx.now()) - NAMING;
  for (const blast of [...seat.blasts]) if (all || blast.at <= due) settleBlast(world, place, blast, []);
}

/** Pays caught fish by their value in bets. `wh` contains the additional chips of a warhead. */
export function payCatch(
  world: Tables,
  place: Place,
  caught: [Fish, number][],
  unit: number,
  shown: number,
  weapon: ENUM_WEAPON,
  wh?: WarheadExtra,
): void {
  const { table, seat } = place;
  const user = userOf(world, seat);
  if (!user) return;
  const rows = caught.map(([fish, worth]) => {
    const row = { i: fish.id, w: { c: Math.round(worth * unit), ...spoils(fish.type, unit) } as Amounts, gp: 0 };
    for (const rules of world.rules) rules.caught?.(world, place, fish, unit, row);
    remove(table.sea, fish);
    return row;
  });
  const won = sumOf(...rows.map(({ w }) => w));
  const gained = Math.round(caught.reduce((sum, [, worth]) => sum + worth, 0));
  const fish = caught.map(([one]) => one);
  const types = fish.map(({ type }) => type);
  give(
    world.ctx,
    user,
    'won',
    sumOf(won, { c: wh ? wh.g + wh.a : 0, e: gained, s: gained + nobleBonus(world.ctx, user, 'score', gained) }),
  );
  tell(world, table, Id.MSGID_FISH_GAME_CATCH_FISH, {
    u: seat.userId,
    i: caught[0]![0].id,
    m: shown,
    tag: 0,
    w: won,
    // The client overwrites its totals with the first five, so they must always be included.
    f: totalsOf(user, ['c', 'o', 's', 'g', 'e', ...Object.keys(won)]),
    bt: weapon,
    ...(wh && { wh }),
    r: rows,
  } satisfies Catch);
  countTask(world, place, types);
  for (const rules of world.rules) rules.paid?.(world, place, fish, unit);
  const isShot = weapon !== ENUM_WEAPON.WARHEAD && weapon !== ENUM_WEAPON.PIRATE;
  world.ctx.happen('catch', { user, room: table.room.id, fish: types, won, multiple: isShot ? unit : 0 });
  if (!seat.guest && level(user.exp) > level(user.exp - gained)) levelUp(world, seat);
}

/** Pays plain fish that a weapon has hit. Returns the chips. */
export function payPlain(
  world: Tables,
  at: Place,
  fish: Fish[],
  unit: number,
  shown: number,
  weapon: ENUM_WEAPON,
  wh?: WarheadExtra,
): number {
  const caught = fish.map((one): [Fish, number] => [one, one.worth]);
  if (caught.length > 0) payCatch(world, at, caught, unit, shown, weapon, wh);
  return fish.reduce((sum, one) => sum + Math.round(one.worth * unit), 0);
}

/** Gives the awards of a new level: shells and cards, but no chips, which would change the pay-out ratio. */
function levelUp(world: Tables, seat: Seat): void {
  const user = userOf(world, seat)!;
  const now = level(user.exp);
  const award: Amounts = { o: 5, ac: 1, ...(now % 2 === 0 && { sc: 1 }), ...(now % 3 === 0 && { fc: 1, cc: 1 }) };
  const final = give(world.ctx, user, 'level', award);
  world.ctx.wire.push(seat.userId, Id.MSGID_SMALL_GAME_QX_EXP_UPGRADE, {
    level: now,
    exp: user.exp,
    incr: award,
    final,
  } satisfies LevelUp);
}

/** Pays all pending catches before a scene ends. */
export function settleAll(world: Tables, table: Table): void {
  for (const seat of taken(table)) settleLate(world, { table, seat }, true);
}

/** Handles a client's report about fish that are caught together with a special one. */
export function report(world: Tables, userId: number, fishId: unknown, time: unknown, ids: number[]): void {
  const place = placeOf(world, userId);
  const blast = place?.seat.blasts.find(one => one.fish === fishId && one.at === time);
  if (place && blast) settleBlast(world, place, blast, ids);
}
