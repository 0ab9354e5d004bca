import { ProtocolDef } from '#fish/Net/Socket/ProtocolDef';
import { type Nobility, NobleChange, type NobleNews } from '#fish/Net/Web/noble/types';
import { DAY, secondsUntil } from '../dates.ts';
import { personal } from '../store/kept.ts';
import type { User, World } from '../world.ts';
import { isNoble, LEVELS } from './nobleLevels.ts';

/** Time from the last purchase until a noble's privileges are frozen. */
const TERM = 30 * DAY;
const FROZEN = 1;

export const nobleRecord = personal('nobility', () => ({ until: 0, unlocked: [] as number[], month: '' }));

/** Whether the time is over. `nobilityOf` then freezes the privileges. */
export const isDue = (world: World, user: User): boolean =>
  isNoble(user) && nobleRecord(user).until > 0 && nobleRecord(user).until <= world.time();

function stateOf(world: World, user: User): Nobility {
  const { s, l, v } = user.noble;
  return { s, l, v, cd: isNoble(user) ? secondsUntil(world, nobleRecord(user).until) : 0 };
}
const announce = (world: World, user: User, t: NobleChange): void =>
  world.wire.push(user.id, ProtocolDef.MSGID_FISH_GAME_NOBLE_CHANGE, {
    u: user.id,
    ...stateOf(world, user),
    t,
  } satisfies NobleNews);

/** The current nobility of a player. */
export function nobilityOf(world: World, user: User): Nobility {
  if (isDue(world, user)) {
    user.noble.s = FROZEN;
    announce(world, user, NobleChange.frozen);
  }
  return stateOf(world, user);
}

/** Adds noble experience. Frozen nobles also collect it, but get a higher level only after the next purchase. */
export function gainNobility(world: World, user: User, exp: number, paid: boolean): void {
  const { noble } = user;
  const before = { ...noble };
  noble.v += exp;
  if (paid) noble.s = 0;
  if (noble.s === 0) noble.l = LEVELS.filter(level => noble.v >= level.exp).length;
  if (paid || before.l === 0) nobleRecord(user).until = world.time() + TERM;
  if (noble.l > before.l) announce(world, user, NobleChange.risen);
  else if (noble.s !== before.s) announce(world, user, NobleChange.restored);
}
