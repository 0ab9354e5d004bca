import { shared } from '../store/kept.ts';
import type { World } from '../world.ts';
import type { PrizeOrder } from './orders.ts';

/**
 * Phone credit. Limits for players are not enough, because a guest can have any number of accounts. So each phone number can get
 * each amount of credit only once a day, from exchanges and wishes together.
 */

/** The ids of today's orders, by phone number and amount. */
const sent = shared('top-ups', () => ({ day: '', orders: {} as Record<string, string | undefined> }));

function today(world: World) {
  const own = sent(world);
  return own.day === world.today() ? own : Object.assign(own, { day: world.today(), orders: {} });
}
const slot = (phone: string, name: string): string => `${phone} ${name}`;

/** The reason why a phone number can't get this credit today, if there is one. */
export function whyNoTopUp(world: World, phone: string, name: string, orderId?: string): string | undefined {
  const other = today(world).orders[slot(phone, name)];
  return other && other !== orderId ? `该手机号今天已经领过${name}了，请明天再来` : undefined;
}

/** Sets the phone number of an order. An earlier one can then get the credit from another order. */
export function topUp(world: World, order: PrizeOrder, phone: string): void {
  const { orders } = today(world);
  const before = order.phone && slot(order.phone, order.name);
  if (before && orders[before] === order.id) delete orders[before];
  orders[slot(phone, order.name)] = order.id;
  order.phone = phone;
}
