import { FISH, FISH_FAMILIES, isPlainFish } from '#fish/Core/Def/fish';
import type { Catch, LevelUp, SpecialHit, WarheadExtra } from '#fish/Net/Socket/game/types';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import type { Granted } from '#main/Net/wire';
import { level } from '../account/levels.ts';
import { type Amounts, give, sumOf, totalsOf } from '../account/money.ts';
import { nobleBonus } from '../account/nobleLevels.ts';
import { spoils, spoilsInBets } from './drops.ts';
import { age, clock, type Fish, freeze, frozenRow, onScreen, swims } from './sea.ts';
import { giveBack } from './shots.ts';
import { countTask } from './tasks.ts';
import { type Blast, type Place, placeOf, type Seat, type Table, type Tables, taken, tell, userOf } from './world.ts';

/** These take others along: the catcher's client names them after the catch. */
const BLASTS = [...FISH_FAMILIES.blasts, FISH.KING, FISH.DRAGON];
const FROST = 4000;
/** Milliseconds that a client may take to name the fish that a special catch takes along. */
const NAMING = 3000;
/** Fish that one area hit can reach. */
const REACH = 12;

/** Fish ids as a client sends them. */
export const ids = (value: unknown): number[] =>
  Array.isArray(value) ? value.slice(0, 200).filter(one => Number.isSafeInteger(one)) : [];

/** A king takes its kind along, a blast plain fish. */
const goesWith = (leader: Fish, one: Fish): boolean =>
  leader.type === FISH.KING ? one.type === leader.sub : isPlainFish(one.type);

/** King and dragon take all of theirs that are in view, and are worth what that is just now. */
function betsOf(world: Tables, { table }: Place, fish: Fish): number {
  if (fish.type !== FISH.KING && fish.type !== FISH.DRAGON) return fish.worth;
  const at = clock(table.sea, world.ctx.now());
  const along = [...table.sea.fish.values()].filter(one => goesWith(fish, one) && !one.dying && onScreen(world.data, one, at));
  return along.reduce((sum, one) => sum + one.worth, fish.worth);
}

/** Of the fish that a client names, the plain ones that swim, as far as they are worth no more than `most` bets together. */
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

/** Part of this seat's bets that its catches pay back. */
export const ratioOf = (world: Tables, at: Place): number =>
  world.rules.reduce((left, rules) => left - (rules.share?.(world, at) ?? 0), world.ratio);

/** What a catch brings in bets, with all that comes beside its chips: the fish is that much harder to catch. */
export const prizeOf = (world: Tables, at: Place, fish: Fish, unit: number): number =>
  world.rules.reduce(
    (sum, rules) => sum + (rules.worth?.(world, at, fish, unit) ?? 0),
    betsOf(world, at, fish) + spoilsInBets(fish, unit),
  );

/** Each hit is a draw of its own: what was won or lost before, by whomever, changes nothing. */
const wins = (world: Tables, chance: number): boolean => (world.sure > 0 ? world.sure-- > 0 : world.ctx.random() < chance);

/** A bullet met a fish; an area bullet also met those around it. False when none is there any more: its chips go back. */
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
    const { unit, multiple } = bullet;
    const stake = bullet.stake / met.length;
    if (world.rules.some(rules => rules.hit?.(world, place, fish, bullet, stake))) continue;
    const due = (ratioOf(world, place) * stake) / unit;
    const prize = prizeOf(world, place, fish, unit);
    if (!wins(world, due / prize)) continue;
    // a charged shot may be worth more than a small fish
    const worth = betsOf(world, place, fish) + Math.max(0, due - prize);
    for (const rules of world.rules) rules.won?.(world, place, fish, unit);
    if (!BLASTS.includes(fish.type)) {
      payCatch(world, place, [[fish, worth]], unit, fish.times > 1 ? fish.times : multiple, 0);
      continue;
    }
    fish.dying = true;
    const blast: Blast = { fish: fish.id, unit, multiple, worth, at };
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

/** The blast's worth was fixed at the hit: the company takes its part of it, the fish itself the rest. */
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
  payCatch(world, place, [[fish, left], ...caught], blast.unit, blast.multiple, 102);
  if (fish.type === FISH.ICE) chill(world, table);
}

/** The ice fish leaves a short frost that is nobody's skill. It doesn't cut short a freeze that somebody has paid for. */
function chill(world: Tables, table: Table): void {
  const now = world.ctx.now();
  const running = table.sea.freeze;
  if (running && running.at + running.time >= clock(table.sea, now) + FROST) return;
  freeze(table.sea, now, 0, FROST);
  tell(world, table, Id.MSGID_FISH_GAME_SKILL_FREEZE, frozenRow(table.sea, now, FROST));
}

/** Catches whose client never named the company. */
export function settleLate(world: Tables, place: Place, all = false): void {
  const { table, seat } = place;
  const due = clock(table.sea, world.ctx.now()) - NAMING;
  for (const blast of [...seat.blasts]) if (all || blast.at <= due) settleBlast(world, place, blast, []);
}

/** Pays fish, each with its worth in bets. A warhead brings chips beside them: `wh`. */
export function payCatch(
  world: Tables,
  place: Place,
  caught: [Fish, number][],
  unit: number,
  shown: number,
  weapon: number,
  wh?: WarheadExtra,
): void {
  const { table, seat } = place;
  const user = userOf(world, seat);
  if (!user) return;
  const rows = caught.map(([fish, worth]) => {
    const row = { i: fish.id, w: { c: Math.round(worth * unit), ...spoils(fish.type) } as Amounts, gp: 0 };
    for (const rules of world.rules) rules.caught?.(world, place, fish, unit, row);
    table.sea.fish.delete(fish.id);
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
    // The first five overwrite the client's, so they are always there.
    f: totalsOf(user, ['c', 'o', 's', 'g', 'e', ...Object.keys(won)]),
    bt: weapon,
    ...(wh && { wh }),
    r: rows,
  } satisfies Catch);
  countTask(world, place, types);
  for (const rules of world.rules) rules.paid?.(world, place, fish, unit);
  world.ctx.happen('catch', { user, room: table.room.id, fish: types, won, multiple: seat.multiple });
  if (!seat.guest && level(user.exp) > level(user.exp - gained)) levelUp(world, seat);
}

/** Pays plain fish that a weapon has met, each at its own worth. Answers their chips. */
export function payPlain(
  world: Tables,
  at: Place,
  fish: Fish[],
  unit: number,
  shown: number,
  weapon: number,
  wh?: WarheadExtra,
): number {
  const caught = fish.map((one): [Fish, number] => [one, one.worth]);
  if (caught.length > 0) payCatch(world, at, caught, unit, shown, weapon, wh);
  return fish.reduce((sum, one) => sum + Math.round(one.worth * unit), 0);
}

/** Shells and cards, never chips: the pay-out ratio stays what it is. */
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

/** Before a scene ends, every catch under way is paid. */
export function settleAll(world: Tables, table: Table): void {
  for (const seat of taken(table)) settleLate(world, { table, seat }, true);
}

/** The report of who goes along with a special catch. */
export function report(world: Tables, userId: number, fishId: unknown, time: unknown, ids: number[]): void {
  const place = placeOf(world, userId);
  const blast = place?.seat.blasts.find(one => one.fish === fishId && one.at === time);
  if (place && blast) settleBlast(world, place, blast, ids);
}
