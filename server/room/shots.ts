import type { Volley, WireBullet } from '#fish/Net/Socket/game/types';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { fromPurse, give, pay, purse } from '../account/money.ts';
import { isStopped } from './rules.ts';
import { clock } from './sea/sea.ts';
import { type Place, type Seat, type Skill, type Tables, tell, userOf } from './world.ts';

/** The highest bullet id. After it, ids start again at 0. */
export const LAST_BULLET = 1000;
export const SKILL_TIME = 20_000;
/** Shots at the end of a skill may arrive this much later, in ms. */
export const GRACE = 500;

const finite = (value: unknown, otherwise: number): number =>
  typeof value === 'number' && Number.isFinite(value) ? value : otherwise;
const within = (value: unknown, least: number, most: number, otherwise: number): number =>
  Math.min(Math.max(finite(value, otherwise), least), most);

const isBullet = (value: unknown): value is Record<string, unknown> => {
  const id = (value as { b?: unknown } | null)?.b;
  return Number.isInteger(id) && (id as number) >= 0 && (id as number) <= LAST_BULLET;
};

/** Price factor of a shot during a skill. */
export const priceOf = ({ cost, shadows }: Pick<Skill, 'cost' | 'shadows'>): number => cost * (shadows + 1);

export function runningSkill(seat: Seat, at: number) {
  if (seat.skill && at >= seat.skill.at + SKILL_TIME + GRACE) seat.skill = undefined;
  return seat.skill;
}

/** Whether the player can't afford the cheapest shot of the room. */
export const isShort = (world: Tables, { table, seat }: Place): boolean => purse(userOf(world, seat)!) < table.room.multiples[0]!;

/** Fires a shot: takes its price and remembers the value of each bullet. Returns false if the player can't pay or is blocked. */
export function fire(world: Tables, { table, seat }: Place, wanted: unknown[]): boolean {
  const now = world.ctx.now();
  const user = userOf(world, seat);
  if (isStopped(world, { table, seat })) return false;
  seat.lastShot = now;
  const volley = wanted.filter(isBullet);
  // bullets of a skill have a target; others can still arrive when a skill has just started or ended
  const skill = volley.some(({ i }) => typeof i === 'number' && i > 0) ? runningSkill(seat, clock(table.sea, now)) : undefined;
  const bullets = volley.slice(0, skill?.bullets ?? 1);
  if (!user || bullets.length === 0) return true;
  const unit = seat.multiple;
  // power raises the price and with it the chance of a catch, but not the award
  const cost = unit * seat.power * (skill ? priceOf(skill) : 1);
  if (!pay(world.ctx, user, 'spent', fromPurse(user, cost))) return false;

  seat.hasFired = true;
  // a client only reports that it has run out of money if the player continues to fire
  if (!seat.guest && isShort(world, { table, seat })) seat.brokeSince ||= now;
  const hits = skill?.hits ?? 1;
  const stake = Math.floor(cost / bullets.length / hits);
  const shown = bullets.map((bullet): WireBullet => {
    const id = bullet['b'] as number;
    const lost = seat.bullets.get(id);
    if (lost) giveBack(world, { table, seat }, lost.stake * lost.hits);
    seat.bullets.set(id, { stake, hits, unit, hasMet: false });
    seat.nextBullet = (id + 1) % (LAST_BULLET + 1);
    seat.angle = finite(bullet['a'], seat.angle);
    return {
      a: seat.angle,
      b: id,
      i: finite(bullet['i'], -1),
      x: finite(bullet['x'], 0),
      y: finite(bullet['y'], 0),
      aoe: within(bullet['aoe'], 0, 300, 0),
      s: within(bullet['s'], 100, 3000, 1000),
      other: bullet['other'] === 1 || bullet['other'] === 2 ? bullet['other'] : -1,
      d: stake,
      penetration: hits - 1,
    };
  });
  tell(world, table, Id.MSGID_FISH_GAME_SHOT_BULLET, {
    u: seat.userId,
    c: user.chip,
    bean: user.bean,
    bullets: shown,
  } satisfies Volley);
  return true;
}

/** Chips of bullets that are still flying. */
export const openStakes = ({ bullets }: Seat): number =>
  [...bullets.values()].reduce((chips, { stake, hits }) => chips + stake * hits, 0);

/** Gives back the chips of bullets that can't hit any more. */
export const giveBack = (world: Tables, { seat }: Place, chips: number): void =>
  void give(world.ctx, userOf(world, seat)!, 'paid back', { c: chips });

export function payBack(world: Tables, at: Place): number {
  const chips = openStakes(at.seat);
  // the bullets are gone in any case, so the player must keep the chips
  world.ctx.store.keep();
  at.seat.bullets.clear();
  if (chips > 0) giveBack(world, at, chips);
  return chips;
}
