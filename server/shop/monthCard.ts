import { type GiftAward, GiftRefusal, type MonthCard } from '#fish/Net/Web/giftPack/types';
import { give, wrapTotals } from '../account/money.ts';
import { DAY, secondsToMidnight } from '../dates.ts';
import { type Answer, refuse } from '../net/requests.ts';
import { daily, personal } from '../store/kept.ts';
import type { User, World } from '../world.ts';
import { MONTH_CARD, MONTH_DAYS } from './packs.ts';

const card = personal('month card', () => ({ until: 0 }));
const today = daily('month card award', () => ({ claimed: false }));

export function monthCardOf(world: World, user: User): MonthCard {
  const cd = Math.max(0, Math.floor((card(user).until - world.time()) / 1000));
  return { ...MONTH_CARD, enable: cd > 0, done: today(user).claimed, cd, left: Math.ceil((cd * 1000) / DAY) };
}

/** Starts a month card. The first day is the day of the purchase. It ends just before midnight, so that there isn't an additional daily award. */
export function startMonthCard(world: World, user: User): void {
  card(user).until = world.time() + (secondsToMidnight(world) - 1) * 1000 + (MONTH_DAYS - 1) * DAY;
}

export function claimMonthAward(world: World, user: User): Answer<GiftAward> {
  const { enable, done, goods } = monthCardOf(world, user);
  if (!enable) return refuse(GiftRefusal.over, '您的月卡已过期');
  if (done) return refuse(GiftRefusal.claimedToday, '今日奖励已经领取');
  today(user).claimed = true;
  return { reward: goods, final: wrapTotals(give(world, user, 'month card', goods)), remain: user.coin };
}
