import { ENUM_NOBLE_AWARD } from '#fish/Core/AppDef';
import { ProtocolDef } from '#fish/Net/Socket/ProtocolDef';
import {
  type Nobility,
  NobleChange,
  NobleClaim,
  type NobleClaimed,
  type NobleLevels,
  type NobleNews,
  type NobleStep,
  type NobleWelfare,
} from '#fish/Net/Web/noble/types';
import { type Amounts, give, pay, wrapTotals } from '../account/money.ts';
import { pick } from '../chance.ts';
import { DAY, secondsUntil, thisMonth } from '../dates.ts';
import type { Feature } from '../feature.ts';
import { choose, number } from '../net/dev.ts';
import { type Answer, type Requests, refuse, request } from '../net/requests.ts';
import { daily, personal } from '../store/kept.ts';
import type { User, World } from '../world.ts';
import { isNoble, LEVELS } from './nobleLevels.ts';

const EXP_PER_YUAN = 100;
/** So long after the last purchase the privileges freeze. */
const TERM = 30 * DAY;
const FROZEN = 1;

const kept = personal('nobility', () => ({ until: 0, unlocked: [] as number[], month: '' }));
const today = daily('nobility today', () => ({ taken: false }));

const isDue = (world: World, user: User): boolean => isNoble(user) && kept(user).until > 0 && kept(user).until <= world.time();

function stateOf(world: World, user: User): Nobility {
  const { s, l, v } = user.noble;
  return { s, l, v, cd: isNoble(user) ? secondsUntil(world, kept(user).until) : 0 };
}
const announce = (world: World, user: User, t: NobleChange): void =>
  world.wire.push(user.id, ProtocolDef.MSGID_FISH_GAME_NOBLE_CHANGE, {
    u: user.id,
    ...stateOf(world, user),
    t,
  } satisfies NobleNews);

/** A player's nobility as it is now. */
export function nobilityOf(world: World, user: User): Nobility {
  if (isDue(world, user)) {
    user.noble.s = FROZEN;
    announce(world, user, NobleChange.frozen);
  }
  return stateOf(world, user);
}

/** A frozen noble gathers experience, but rises only after the next purchase. */
function gain(world: World, user: User, exp: number, paid: boolean): void {
  const { noble } = user;
  const before = { ...noble };
  noble.v += exp;
  if (paid) noble.s = 0;
  if (noble.s === 0) noble.l = LEVELS.filter(level => noble.v >= level.exp).length;
  if (paid || before.l === 0) kept(user).until = world.time() + TERM;
  if (noble.l > before.l) announce(world, user, NobleChange.risen);
  else if (noble.s !== before.s) announce(world, user, NobleChange.restored);
}

function claimOf(user: User, level: number, taken: boolean): NobleClaim {
  if (taken) return NobleClaim.taken;
  if (user.noble.l < level) return NobleClaim.locked;
  return isNoble(user) ? NobleClaim.open : NobleClaim.frozen;
}
const steps = (user: User): NobleStep[] =>
  LEVELS.map(({ exp, unlock }, i) => {
    const l = i + 1;
    return { l, n: `贵族${l}`, v: exp, a: unlock, c: claimOf(user, l, kept(user).unlocked.includes(l)) };
  });

/** Who is no noble sees what the highest get. */
const levelOf = (user: User) => LEVELS.at(user.noble.l - 1)!;
const welfare = (world: World, user: User): Pick<NobleWelfare, 'd' | 'm'> => ({
  d: { c: claimOf(user, 1, today(user).taken), a: levelOf(user).daily },
  m: { c: claimOf(user, 1, kept(user).month === thisMonth(world)), a: levelOf(user).monthly[0] },
});

/** Marks the gift as taken and names it; nothing when it is not to be had. */
function take(world: World, user: User, type: ENUM_NOBLE_AWARD, level: number): Amounts | undefined {
  const { d, m } = welfare(world, user);
  const step = steps(user).find(({ l }) => l === level);
  if (type === ENUM_NOBLE_AWARD.kUnLockAward && step?.c === NobleClaim.open) {
    kept(user).unlocked.push(level);
    return step.a;
  }
  if (type === ENUM_NOBLE_AWARD.kDayAward && d.c === NobleClaim.open) {
    today(user).taken = true;
    return d.a;
  }
  if (type !== ENUM_NOBLE_AWARD.kMonAward || m.c !== NobleClaim.open) return undefined;
  kept(user).month = thisMonth(world);
  return pick(world, levelOf(user).monthly);
}

const requests: Requests = {
  'GET /smallgame/noble/level/cfg': request(
    {},
    (world, { user }): NobleLevels => ({ ...nobilityOf(world, user), ps: steps(user) }),
  ),
  'GET /smallgame/noble/welfare/cfg': request(
    {},
    (world, { user }): NobleWelfare => ({
      ...nobilityOf(world, user),
      ...welfare(world, user),
      ds: LEVELS.map(({ daily }, i) => ({ l: i + 1, a: daily })),
      ms: LEVELS.map(({ monthly }, i) => ({ l: i + 1, a: monthly[0], e: 0 })),
    }),
  ),
  'POST /smallgame/noble/welfare/claim': request(
    { type: 'int', level: 'int' },
    (world, { user }, { type, level }): Answer<NobleClaimed> => {
      nobilityOf(world, user);
      const award = take(world, user, type, level);
      if (!award) return refuse(1, '该奖励不可领取');
      const cfg = type === ENUM_NOBLE_AWARD.kUnLockAward ? { ps: steps(user) } : welfare(world, user);
      return { award, final: wrapTotals(give(world, user, 'nobility', award)), cfg };
    },
  ),
};

export const nobility: Feature = {
  name: 'Nobility',
  requests,
  hears: {
    purchase: (world, { user, yuan }) => gain(world, user, Math.round(yuan * EXP_PER_YUAN), true),
    // as a prop, experience only passes through
    trade(world, { user, change: { n } }) {
      if (n > 0 && pay(world, user, 'nobility', { n })) gain(world, user, n, false);
    },
  },
  tickPlayer(world, { userId }) {
    if (isDue(world, world.accounts.peek(userId)!.user)) nobilityOf(world, world.user(userId)!);
  },
  commands: {
    noble: {
      does: 'Gives a player noble experience as a purchase would',
      args: { user: '', exp: '1000' },
      run(world, args) {
        const { user } = choose(world, args);
        gain(world, user, Math.max(0, Math.floor(number(args.exp, 1000))), true);
        return `${user.nick} is noble of level ${user.noble.l}.`;
      },
    },
    'noble-freeze': {
      does: 'Lets the thirty days since a noble’s last purchase be over',
      args: { user: '' },
      run(world, args) {
        const { user } = choose(world, args);
        kept(user).until = world.time();
        return nobilityOf(world, user).s ? 'Frozen.' : `${user.nick} is no noble.`;
      },
    },
  },
};
