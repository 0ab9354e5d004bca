/*
 * Rewards time spent at a table with a daily series of awards, and lets a monthly gift grow
 * alongside. Ticks add playing time to the day's record until the next award is due; claiming it
 * moves on to the next milestone, restarts the time and raises the gift. The gift can be claimed
 * only in a later month than the one it was started in, and then starts over. Both kinds of claim
 * are paid through the same function, which adds the noble bonus.
 */
import { ENUM_ONLINE_GIFT_MONEY_STATE } from '#fish/Core/Def/service';
import type { OnlineAward, OnlineInfo } from '#fish/Net/Web/fortune/types';
import { type Amounts, give } from '../account/money.ts';
import { perk } from '../account/nobleLevels.ts';
import { thisMonth } from '../dates.ts';
import type { Feature } from '../feature.ts';
import { choose } from '../net/dev.ts';
import { type Answer, refuse, request } from '../net/requests.ts';
import { placeOf } from '../room/world.ts';
import { daily, personal } from '../store/kept.ts';
import type { User, World } from '../world.ts';

/** Minutes at a table since the last claim, with their awards. */
const MILESTONES: [minutes: number, award: Amounts][] = [
  [1, { b: 500 }],
  [3, { ws: 2 }],
  [5, { b: 1500 }],
  [10, { fl: 1 }],
  [15, { st: 2 }],
  [20, { b: 5000 }],
  [30, { frb: 1 }],
  [45, { lc: 1 }],
];
/**
 * Each claimed online award adds one step to the gift, so a full day of eight awards adds 8 * 1888
 * = 15,104 beans.
 */
const GIFT = { start: 10_000, step: 1888, most: 999_999 };
const { noStart, running, noGetAward, alGetAward } = ENUM_ONLINE_GIFT_MONEY_STATE;
/** Longer gaps between two ticks are not counted, because the machine was asleep. */
const LONGEST_TICK = 5000;

const today = daily('online', () => ({ claimed: 0, ms: 0 }));
/** The monthly gift. `month` is the month in which it was started. */
const gifts = personal('monthGift', () => ({ month: '', beans: GIFT.start }));

/**
 * The month is filled in on first access, so a new player's gift counts as started in the current
 * month and can't be claimed before the next.
 */
function giftOf(world: World, user: User) {
  const gift = gifts(user);
  gift.month ||= thisMonth(world);
  return gift;
}

/** Milliseconds until the next award, or undefined if all were claimed. */
function msLeft(user: User): number | undefined {
  // `claimed` is also the index of the next milestone, and `ms` restarts at each claim. With one
  // award claimed and 60,000 ms played, 3 * 60,000 - 60,000 = 120,000 ms are left.
  const { claimed, ms } = today(user);
  const next = MILESTONES[claimed];
  return next && Math.max(next[0] * 60_000 - ms, 0);
}

function info(world: World, user: User): OnlineInfo {
  const { claimed } = today(user);
  const gift = giftOf(world, user);
  // Rounding up keeps this at 1 until the last millisecond has passed, so the award isn't shown as
  // ready while a claim would still be refused.
  const remain = Math.ceil((msLeft(user) ?? 0) / 1000);
  const stateOf = (i: number) => (i < claimed ? alGetAward : i > claimed ? noStart : remain ? running : noGetAward);
  return {
    data: {
      status: gift.month === thisMonth(world) ? 0 : 1,
      cumulative: gift.beans,
      remain,
      noble: { addratio: perk(user, 'gift') / 100 },
      list: MILESTONES.map(([minutes, award], i) => ({ second: minutes * 60, state: stateOf(i), award })),
    },
  };
}

/** Gives an online award, with a bonus for nobles. */
function payOut(world: World, user: User, award: Amounts): OnlineAward {
  // Only beans get the bonus: 1500 with a perk of 5 become 1575. The copy keeps the shared
  // MILESTONES table unchanged.
  const reward = award.b ? { ...award, b: award.b + Math.floor((award.b * perk(user, 'gift')) / 100) } : award;
  return { reward, final: give(world, user, 'online money', reward) };
}

export const onlineMoney: Feature = {
  name: 'Online money',
  requests: {
    'GET /smallgame/online/info': request({}, (world, { user }) => info(world, user)),
    'POST /smallgame/online/reward/v1': request({}, (world, { user }): Answer<OnlineAward> => {
      // This refuses both an award that isn't due yet and undefined, when no milestone is left to
      // index below.
      if (msLeft(user) !== 0) return refuse(1, '还没有可以领取的在线奖励');
      const day = today(user);
      const gift = giftOf(world, user);
      gift.beans = Math.min(gift.beans + GIFT.step, GIFT.most);
      day.ms = 0;
      return payOut(world, user, MILESTONES[day.claimed++][1]);
    }),
    'POST /smallgame/online/gift/v1': request({}, (world, { user }): Answer<OnlineAward> => {
      const gift = giftOf(world, user);
      if (gift.month === thisMonth(world)) return refuse(1, '月度礼金下月才可以领取');
      // The beans have to be read before the gift is reset, or the player would be paid the
      // starting amount.
      const { beans } = gift;
      Object.assign(gift, { month: thisMonth(world), beans: GIFT.start });
      return payOut(world, user, { b: beans });
    }),
  },
  tickPlayer(world, { userId }, passed) {
    const user = placeOf(world.rooms.world, userId) && world.user(userId);
    // Time stops once an award is waiting, so nothing is saved up towards the following one.
    if (user && msLeft(user)) today(user).ms += Math.min(passed, LONGEST_TICK);
  },
  commands: {
    'online-time': {
      does: 'Makes the next online award of a player available',
      args: { user: '' },
      run(world, args) {
        const { user } = choose(world, args);
        const left = msLeft(user);
        if (left === undefined) throw new Error('All awards of today are claimed.');
        today(user).ms += left;
        return `${user.nick} can claim; the month's gift comes with the next month (day).`;
      },
    },
  },
};
