import { ENUM_ANDI_TYPE as KIND } from '#fish/Core/Def/hall';
import type { Agreement, AgreementRemoved, Agreements } from '#fish/Net/Web/process/types';
import { pay } from '../account/money.ts';
import { daysSince } from '../dates.ts';
import { type Answer, refuse } from '../net/requests.ts';
import { daily, personal } from '../store/kept.ts';
import type { User, World } from '../world.ts';

/** Limits that players have set for themselves, and the default limits. */

/** Possible amounts for each kind of agreement. The first one is the default. */
const OFFERS: Record<number, number[]> = {
  [KIND.loss_lower]: [1_000_000, 10_000, 100_000, 5_000_000, 20_000_000, 200_000_000],
  [KIND.freeze_game]: [1, 3, 7, 15, 30],
};
/** Default limits of the daily loss: at the first, the multiple is limited; at the second, the player has to stop. */
const [CAP_AT, STOP_AT] = [80_000_000, 100_000_000];
export const SYSTEM_LIMITS = [0, CAP_AT, STOP_AT];
const CAPPED_MULTIPLE = 1000;
const FEE_A_DAY = 50;

/** Today's balance at the tables, its lowest value, and the loss at which the player wants to stop. */
const balance = daily('balance', () => ({ net: 0, worst: 0, cap: 0 }));
const freeze = personal('freeze', () => ({ days: 0, since: '' }));

export function count(user: User, chips: number): void {
  const today = balance(user);
  today.net += chips;
  today.worst = Math.min(today.worst, today.net);
}

/** Days for which an agreement can't be changed, including the first one. */
export function frozenDays(world: World, user: User): number {
  const { days, since } = freeze(user);
  return days && Math.max(0, days - daysSince(world, since));
}

/** A limit in the form of the messages: whether the player is stopped, the kind of limit, and the highest multiple. */
export interface Limit {
  aa: boolean;
  t: KIND;
  wm: number;
}

/** The current limit. Once reached, it applies for the whole day, even if the last bullets win something. */
export function limitOf(world: World, user: User): Limit {
  const { worst, cap } = balance(user);
  if (frozenDays(world, user)) return { aa: true, t: KIND.freeze_game, wm: -1 };
  if (cap && -worst >= cap) return { aa: true, t: KIND.loss_lower, wm: -1 };
  if (!cap && -worst >= CAP_AT) return { aa: -worst >= STOP_AT, t: KIND.default, wm: CAPPED_MULTIPLE };
  return { aa: false, t: KIND.unknown, wm: -1 };
}

const NONE: Agreement = { type: 0, amount: 0, schedule: 0 };

/** The current agreement. Losses are negative. */
function inForce(world: World, user: User): Agreement {
  const { days } = freeze(user);
  const left = frozenDays(world, user);
  if (left) return { type: KIND.freeze_game, amount: days, schedule: days - left };
  const { net, worst, cap } = balance(user);
  return cap ? { type: KIND.loss_lower, amount: -cap, schedule: -worst >= cap ? worst : Math.min(net, 0) } : NONE;
}

export function agreementsOf(world: World, user: User): Agreements {
  const frozen = frozenDays(world, user) > 0;
  // Agreements apply immediately, so there is never a pending one.
  return { aa_cfg: OFFERS, can_agree: !frozen, can_remove: frozen, now_agree: inForce(world, user), new_agree: NONE };
}

export function agree(world: World, user: User, type: number, amount: number): Answer<Agreements> {
  if (!OFFERS[type]?.includes(amount)) return refuse(1, '没有这种约定');
  const today = balance(user);
  if (frozenDays(world, user) || (type === KIND.loss_lower && today.cap)) return refuse(2, '无法约定');
  if (type === KIND.loss_lower) Object.assign(today, { cap: amount, worst: Math.min(today.net, 0) });
  else Object.assign(freeze(user), { days: amount, since: world.today() });
  return agreementsOf(world, user);
}

export function repent(world: World, user: User): Answer<AgreementRemoved> {
  const left = frozenDays(world, user);
  if (!left) return refuse(12, '当前没有约定');
  if (!pay(world, user, 'freeze ended', { d: left * FEE_A_DAY })) return refuse(15, 'Tamsu币不足');
  freeze(user).days = 0;
  return { ...agreementsOf(world, user), final_coin: user.coin };
}
