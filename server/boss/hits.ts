import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { type Amounts, give, total, totalsOf, trade } from '../account/money.ts';
import { pick, roundByChance } from '../chance.ts';
import { ratioOf } from '../room/catches.ts';
import type { Fish } from '../room/sea/sea.ts';
import { type Bullet, listeners, type Place, type Tables, tell, userOf } from '../room/world.ts';
import { personal } from '../store/kept.ts';
import type { User } from '../world.ts';
import { type Fight, type Fighter, fightOf, wound } from './fight.ts';
import { countDamage, countWin } from './ranks.ts';
import { clearTemples, godOf, news } from './temple.ts';

/**
 * How the bets on the sea god are paid back. The part for the ticket goes to critical hits after the player has got the
 * ticket. The remaining twentieth is for the daily ranking.
 */
export const SHARES = { crits: 0.45, stones: 0.25, ticket: 0.25 };
/** Damage that is needed for the ticket. */
export const TICKET = 250_000;

/** Possible factors of a critical hit. */
const CRITS = [3, 4, 5, 5, 6, 8, 10, 15, 25];
/** Value of a stone in bets. */
const STONE_WORTH = 15;
const SET = 3;
/** Random factors for the value of a set of stones. The average is 1. */
const LUCK = [0.6, 0.7, 0.8, 0.9, 1, 2];

/** The value of stones depends on the bets when they were dropped, not when they are exchanged. */
const stones = personal('bossStones', () => ({ worth: 0 }));

const MEAN_CRIT = CRITS.reduce((a, b) => a + b) / CRITS.length;

function fighterOf(fight: Fight, { id, nick, guest }: User): Fighter {
  const fighter = fight.fighters.get(id) ?? {
    id,
    nick,
    guest: !!guest,
    damage: 0,
    since: 0,
    at: 0,
    staked: 0,
    tickets: 0,
    told: false,
  };
  fight.fighters.set(id, fighter);
  return fighter;
}

/** Gives a player the chips of a critical hit, or stones. */
export function drop(world: Tables, at: Place, god: Fish, w: Amounts, unit: number): void {
  const user = userOf(world, at.seat)!;
  const f = give(world.ctx, user, 'sea god', w);
  stones(user).worth += (w['sjs'] ?? 0) * STONE_WORTH * unit;
  countWin(world.ctx, user, w['c'] ?? 0);
  tell(world, at.table, Id.MSGID_FISH_GAME_SUNDER_ARMOR, { u: user.id, i: god.id, w, f });
  // real clients request this by themselves when the third stone has landed
  if (user.guest) claimStones(world, at);
}

export function hitGod(world: Tables, at: Place, fish: Fish, { unit }: Bullet, stake: number): boolean {
  if (fish !== godOf(at.table)) return false;
  const { now, random } = world.ctx;
  const fight = fightOf(world);
  const user = userOf(world, at.seat)!;
  const fighter = fighterOf(fight, user);
  const bullets = (ratioOf(world, at) * stake) / unit;
  const forCrits = SHARES.crits + (fighter.damage >= TICKET ? SHARES.ticket : 0);
  // a shot with a high price can be worth more than one critical hit
  const crits = roundByChance(world.ctx, (forCrits * bullets) / MEAN_CRIT);
  const c = crits && crits * pick(world.ctx, CRITS) * unit;
  const sjs = random() < (SHARES.stones * bullets) / STONE_WORTH ? 1 : 0;
  if (c || sjs) drop(world, at, fish, { ...(c && { c }), ...(sjs && { sjs }) }, unit);
  Object.assign(fighter, { since: fighter.since || now(), at: now(), staked: fighter.staked + stake });
  strike(world, at, Math.round(stake) + c);
  return true;
}

export function strike(world: Tables, { seat }: Place, damage: number): void {
  const fight = fightOf(world);
  const user = userOf(world, seat)!;
  const fighter = fighterOf(fight, user);
  fighter.damage += damage;
  countDamage(world.ctx, user, damage);
  wound(fight, damage, world.ctx.now());
  if (!seat.guest) news(world, seat, { a: 1, u: user.id, f: fighter.damage });
  if (fight.left === 0) finish(world, fight);
}

/** Ends the fight: the sea god is defeated or escapes. Players get their tickets in both cases, even if they have left. */
export function finish(world: Tables, fight: Fight): void {
  fight.ended = world.ctx.now();
  for (const fighter of fight.fighters.values()) {
    const user = fighter.damage >= TICKET && !fighter.guest && world.ctx.user(fighter.id);
    if (!user) continue;
    fighter.tickets = 1;
    give(world.ctx, user, 'sea god', { wbw: fighter.tickets });
  }
  clearTemples(world, fight);
}

export function claimStones(world: Tables, { table, seat }: Place): void {
  const user = userOf(world, seat)!;
  const held = total(user, 'sjs');
  if (held < SET) return;
  const worth = Math.floor((stones(user).worth * SET) / held);
  const w = { c: Math.max(1, Math.round(worth * pick(world.ctx, LUCK))) };
  trade(world.ctx, user, 'sea god', { sjs: SET }, w);
  stones(user).worth -= worth;
  countWin(world.ctx, user, w.c);
  for (const one of listeners(table)) news(world, one, { a: 2, u: user.id, w, f: totalsOf(user, ['c', 'sjs']) });
}
