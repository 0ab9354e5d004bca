import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { type Amounts, add, level, total, totals } from '../account/money.ts';
import { DROPS, golden } from './drops.ts';
import { age, clock, type Fish, freeze, frozenRow, onScreen, swims } from './sea.ts';
import { countTask } from './tasks.ts';
import { type Blast, book, type Place, placeOf, type Seat, save, type Table, taken, tell, userOf, type World } from './world.ts';

/** These take others along: the catcher's client names them after the catch. */
const BLASTS = [308, 309, 310, 311, 407];
const FROST = 4000;
/** How long it may take to name them. */
const NAMING = 3000;
/** Fish that one area hit can reach. */
const REACH = 12;

const sameKind = (world: World, { table }: Place, king: Fish): Fish[] => {
  const at = clock(table.sea, world.ctx.now());
  return [...table.sea.fish.values()].filter(one => one.type === king.sub && !one.dying && onScreen(world.data, one, at));
};

/** A king is worth what it would take along just now. */
const worthOf = (world: World, place: Place, fish: Fish): number =>
  fish.type === 311 ? sameKind(world, place, fish).reduce((sum, one) => sum + one.worth, fish.worth) : fish.worth;

/**
 * Spreads the wins: each time the chances of like hits have added up to one, exactly one of them has won,
 * and nobody knows which it will be. Bets of different size never share a count, or a big one could wait
 * for its turn behind small ones.
 */
function drawn(world: World, worth: number, unit: number, chance: number): boolean {
  const key = `${unit} ${Math.round(2 * Math.log2(worth))}`;
  const draw = (world.draws[key] ??= { sum: 0, win: world.ctx.random() });
  const from = draw.sum;
  draw.sum += chance;
  let won = draw.win >= from && draw.win < draw.sum;
  if (draw.sum >= 1) {
    draw.sum -= 1;
    draw.win = world.ctx.random();
    if (!won) won = draw.win < draw.sum;
    // One hit can win only once: the next win waits for the next hit.
    else draw.win = Math.max(draw.win, draw.sum);
  }
  return won;
}

/**
 * Decides one hit. On average a bet wins its share of the ratio, whatever fish it meets: what is left
 * of a bet that a certain catch did not need goes to the next hit of the same player.
 */
function wins(world: World, seat: Seat, worth: number, unit: number, stake: number): boolean {
  const certain = (unit * worth) / world.ratio;
  const bet = stake + seat.credit;
  seat.credit = Math.max(bet - certain, 0);
  if (world.sure > 0) return world.sure-- > 0;
  return bet >= certain || drawn(world, worth, unit, bet / certain);
}

/** A bullet met a fish; an area bullet also met those around it. */
export function hit(world: World, place: Place, bulletId: number, fishId: number, around: number[]): void {
  const { table, seat } = place;
  const bullet = seat.bullets.get(bulletId);
  if (!bullet) return;
  if (--bullet.hits < 1) seat.bullets.delete(bulletId);
  const at = clock(table.sea, world.ctx.now());
  const met = [...new Set([fishId, ...around.slice(0, REACH)])]
    .map(id => table.sea.fish.get(id))
    .filter((fish): fish is Fish => !!fish && !fish.dying && age(fish, at) >= 0);
  if (met.length === 0) seat.credit += bullet.stake;
  for (const fish of met) {
    const worth = worthOf(world, place, fish);
    if (!wins(world, seat, worth, bullet.unit, bullet.stake / met.length)) continue;
    const { unit, multiple } = bullet;
    if (!BLASTS.includes(fish.type)) {
      pay(world, place, [[fish, worth]], unit, fish.times > 1 ? fish.times : multiple, 0);
      continue;
    }
    fish.dying = true;
    const blast: Blast = { fish: fish.id, unit, multiple, worth, at };
    seat.blasts.push(blast);
    if (seat.guest) settleBlast(world, place, blast, company(world, place, fish));
    else world.ctx.wire.reply(seat.userId, Id.MSGID_FISH_GAME_HIT_FISH, { result_id: 0, i: fish.id, t: at, u: seat.userId });
  }
}

const company = (world: World, { table }: Place, fish: Fish): number[] => {
  const at = clock(table.sea, world.ctx.now());
  return [...table.sea.fish.values()].filter(one => one !== fish && onScreen(world.data, one, at)).map(one => one.id);
};

/** The blast's worth was fixed at the hit: the company takes its part of it, the fish itself the rest. */
export function settleBlast(world: World, place: Place, blast: Blast, ids: number[]): void {
  const { table, seat } = place;
  seat.blasts = seat.blasts.filter(one => one !== blast);
  const fish = table.sea.fish.get(blast.fish);
  if (!fish) return;
  const at = clock(table.sea, world.ctx.now());
  const own = fish.type === 311 ? fish.worth : Math.max(world.data.fish(fish.type)?.score ?? 0, blast.worth / 10);
  let left = blast.worth;
  const caught: [Fish, number][] = [];
  for (const id of new Set(ids)) {
    const one = table.sea.fish.get(id);
    const fits = one && (fish.type === 311 ? one.type === fish.sub : one.type < 300);
    if (!fits || one.dying || !swims(one, at) || left - one.worth < own) continue;
    left -= one.worth;
    caught.push([one, one.worth]);
  }
  pay(world, place, [[fish, left], ...caught], blast.unit, blast.multiple, 102);
  if (fish.type === 309) chill(world, table);
}

/** The ice fish leaves a short frost that is nobody's skill. */
function chill(world: World, table: Table): void {
  const now = world.ctx.now();
  freeze(table.sea, now, 0, FROST);
  tell(world, table, Id.MSGID_FISH_GAME_SKILL_FREEZE, frozenRow(table.sea, now, FROST));
}

/** Catches whose client never named the company. */
export function settleLate(world: World, place: Place, all = false): void {
  const { table, seat } = place;
  const due = clock(table.sea, world.ctx.now()) - NAMING;
  for (const blast of [...seat.blasts]) if (all || blast.at <= due) settleBlast(world, place, blast, []);
}

function pay(world: World, place: Place, caught: [Fish, number][], unit: number, shown: number, weapon: number): void {
  const { table, seat } = place;
  const user = userOf(world, seat);
  if (!user) return;
  const won: Amounts = {};
  const win = (key: string, amount: number) => {
    won[key] = (won[key] ?? 0) + amount;
    seat.gains[key] = (seat.gains[key] ?? 0) + amount;
    add(user, key, amount);
  };
  const rows = caught.map(([fish, worth]) => {
    const own: Amounts = { c: worth * unit };
    for (const [key, amount, chance] of DROPS[fish.type] ?? []) if (world.ctx.random() < chance) own[key] = amount;
    for (const [key, amount] of Object.entries(own)) win(key, amount);
    const gold = golden(fish.type);
    if (gold > 0) add(user, 'g', gold);
    add(user, 'e', worth);
    add(user, 's', worth);
    seat.gains['s'] = (seat.gains['s'] ?? 0) + worth;
    seat.gains['g'] = (seat.gains['g'] ?? 0) + gold;
    table.sea.fish.delete(fish.id);
    return { i: fish.id, w: own, gp: 0 };
  });
  book(world, seat, 'won', won['c'] ?? 0);
  save(world, seat, user);
  tell(world, table, Id.MSGID_FISH_GAME_CATCH_FISH, {
    u: seat.userId,
    i: caught[0]![0].id,
    m: shown,
    tag: 0,
    w: won,
    f: totals(user, ...Object.keys(won)),
    bt: weapon,
    r: rows,
  });
  countTask(
    world,
    { table, seat },
    caught.map(([fish]) => fish.type),
  );
  const gained = caught.reduce((sum, [, worth]) => sum + worth, 0);
  if (!seat.guest && level(user.exp) > level(user.exp - gained)) levelUp(world, seat);
}

/** Shells and cards, never chips: the pay-out ratio stays what it is. */
function levelUp(world: World, seat: Seat): void {
  const user = userOf(world, seat)!;
  const now = level(user.exp);
  const award: Amounts = { o: 5, ac: 1, ...(now % 2 === 0 && { sc: 1 }), ...(now % 3 === 0 && { fc: 1, cc: 1 }) };
  for (const [key, amount] of Object.entries(award)) add(user, key, amount);
  save(world, seat, user);
  const final = Object.fromEntries(Object.keys(award).map(key => [key, total(user, key)]));
  world.ctx.wire.push(seat.userId, Id.MSGID_SMALL_GAME_QX_EXP_UPGRADE, { level: now, exp: user.exp, incr: award, final });
}

/** Before a scene ends, every catch under way is paid. */
export function settleAll(world: World, table: Table): void {
  for (const seat of taken(table)) settleLate(world, { table, seat }, true);
}

/** The report of who goes along with a special catch. */
export function report(world: World, userId: number, fishId: unknown, time: unknown, ids: number[]): void {
  const place = placeOf(world, userId);
  const blast = place?.seat.blasts.find(one => one.fish === fishId && one.at === time);
  if (place && blast) settleBlast(world, place, blast, ids);
}
