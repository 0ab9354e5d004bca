import { ENUM_NOBLE_AWARD } from '#fish/Core/AppDef';
import { NobleClaim, type NobleClaimed, type NobleLevels, type NobleStep, type NobleWelfare } from '#fish/Net/Web/noble/types';
import { type Amounts, give, pay, wrapTotals } from '../account/money.ts';
import { gainNobility, isDue, nobilityOf, nobleRecord } from '../account/nobility.ts';
import { isNoble, LEVELS } from '../account/nobleLevels.ts';
import { usable } from '../account/turretCards.ts';
import { pick } from '../chance.ts';
import { thisMonth } from '../dates.ts';
import type { Feature } from '../feature.ts';
import { choose, number } from '../net/dev.ts';
import { type Answer, type Requests, refuse, request } from '../net/requests.ts';
import { daily } from '../store/kept.ts';
import type { User, World } from '../world.ts';

const EXP_PER_YUAN = 100;

const today = daily('nobility today', () => ({ taken: false }));

function claimOf(user: User, level: number, taken: boolean): NobleClaim {
  if (taken) return NobleClaim.taken;
  if (user.noble.l < level) return NobleClaim.locked;
  return isNoble(user) ? NobleClaim.open : NobleClaim.frozen;
}
const steps = (user: User): NobleStep[] =>
  LEVELS.map(({ exp, unlock }, i) => {
    const l = i + 1;
    const taken = nobleRecord(user).unlocked.includes(l);
    return { l, n: `贵族${l}`, v: exp, a: taken ? unlock : usable(user, unlock), c: claimOf(user, l, taken) };
  });

/** The level whose gifts are shown: the player's own, or the highest one for players without nobility. */
const levelOf = (user: User) => LEVELS.at(user.noble.l - 1)!;
const welfare = (world: World, user: User): Pick<NobleWelfare, 'd' | 'm'> => ({
  d: { c: claimOf(user, 1, today(user).taken), a: levelOf(user).daily },
  m: { c: claimOf(user, 1, nobleRecord(user).month === thisMonth(world)), a: levelOf(user).monthly[0] },
});

/** Marks a gift as claimed and returns it, or undefined if it isn't available. */
function take(world: World, user: User, type: ENUM_NOBLE_AWARD, level: number): Amounts | undefined {
  const { d, m } = welfare(world, user);
  const step = steps(user).find(({ l }) => l === level);
  if (type === ENUM_NOBLE_AWARD.kUnLockAward && step?.c === NobleClaim.open) {
    nobleRecord(user).unlocked.push(level);
    return step.a;
  }
  if (type === ENUM_NOBLE_AWARD.kDayAward && d.c === NobleClaim.open) {
    today(user).taken = true;
    return d.a;
  }
  if (type !== ENUM_NOBLE_AWARD.kMonAward || m.c !== NobleClaim.open) return undefined;
  nobleRecord(user).month = thisMonth(world);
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
    purchase: (world, { user, yuan }) => gainNobility(world, user, Math.round(yuan * EXP_PER_YUAN), true),
    // noble experience can be given as a prop, and is converted here
    trade(world, { user, change: { n } }) {
      if (n > 0 && pay(world, user, 'nobility', { n })) gainNobility(world, user, n, false);
    },
  },
  tickPlayer(world, { userId }) {
    if (isDue(world, world.accounts.peek(userId)!.user)) nobilityOf(world, world.user(userId)!);
  },
  commands: {
    noble: {
      does: 'Gives a player noble experience, like a purchase',
      args: { user: '', exp: '1000' },
      run(world, args) {
        const { user } = choose(world, args);
        gainNobility(world, user, Math.floor(number(args.exp, 1000, 0, 1e9)), true);
        return `${user.nick} has noble level ${user.noble.l}.`;
      },
    },
    'noble-freeze': {
      does: 'Ends the thirty days after a noble’s last purchase',
      args: { user: '' },
      run(world, args) {
        const { user } = choose(world, args);
        nobleRecord(user).until = world.time();
        return nobilityOf(world, user).s ? 'Frozen.' : `${user.nick} is not a noble.`;
      },
    },
  },
};
