import { randomBytes, randomInt } from 'node:crypto';
import { type Address, Delivery, type ExchangeRecord, type GiftCard, OrderStatus } from '#fish/Net/Web/exchange/types';
import { digest } from '../account/secrets.ts';
import { DAY, momentName } from '../dates.ts';
import { type Command, choose, number } from '../net/dev.ts';
import { personal, shared } from '../store/kept.ts';
import { MOST_RECORDS, pageOf } from '../store/records.ts';
import { type Account, addressAt, type User, type World } from '../world.ts';
import { addressOf, isWhole } from './address.ts';
import { topUp } from './topUps.ts';

/** An order of a prize. Nothing is really sent, and the numbers of gift cards are made up. */
export interface PrizeOrder {
  id: string;
  name: string;
  /** The price as the player's records show it. */
  price: string;
  time: number;
  /** Time at which the player entered the address. */
  accepted?: number;
  delivery: Delivery;
  status: OrderStatus;
  phone?: string;
  address?: Address;
  /** The account for a cash prize. */
  payee?: { account: string; name: string };
  card?: GiftCard;
}

const serial = shared('prize orders', () => ({ last: 0 }));
const kept = personal('prize orders of a player', () => ({ list: [] as PrizeOrder[] }));

/** Time until a prize is sent, and until it arrives. */
const SENT_AFTER = DAY;
const ARRIVES_AFTER = 3 * DAY;
/** Maximum number of open orders. The other records are for delivered prizes and gift cards. */
const MOST_OPEN = MOST_RECORDS / 2;

/** The orders of a player, the newest first. */
export function ordersOf(world: World, user: User): PrizeOrder[] {
  const { list } = kept(user);
  for (const order of list) {
    const passed = world.time() - (order.accepted ?? order.time);
    if (order.status === OrderStatus.accepted && passed >= SENT_AFTER) order.status = OrderStatus.underWay;
    if (order.status === OrderStatus.underWay && passed >= ARRIVES_AFTER) order.status = OrderStatus.done;
  }
  return list;
}

/** The reason why a player can't order another prize, if there is one. */
export function whyNoPrize(world: World, user: User): string | undefined {
  const open = ordersOf(world, user).filter(({ status }) => status !== OrderStatus.done);
  return open.length >= MOST_OPEN ? '待领取的奖品太多了，请先到兑换记录中完善领取信息' : undefined;
}

const newCard = (): GiftCard => ({
  account: `WK${randomInt(1e11, 1e12)}`,
  password: randomBytes(8).toString('hex').toUpperCase().match(/.{4}/g)!.join('-'),
});

export const isSent = (delivery: Delivery): boolean => delivery !== Delivery.prop && delivery !== Delivery.giftCard;

/**
 * Selects the order that is removed when there are too many: first props, then delivered prizes, then gift cards if they
 * are more than half of all records. Open orders are never removed.
 */
function spareOf(list: PrizeOrder[]): number {
  const oldest = (fits: (delivery: Delivery) => boolean) =>
    list.findLastIndex(({ status, delivery }) => status === OrderStatus.done && fits(delivery));
  const isCard = (delivery: Delivery): boolean => delivery === Delivery.giftCard;
  const cards = list.filter(({ delivery }) => isCard(delivery)).length;
  const found = [oldest(one => one === Delivery.prop), oldest(isSent), cards > MOST_OPEN ? oldest(isCard) : -1];
  return found.find(index => index >= 0) ?? -1;
}

export function fileOrder(
  world: World,
  user: User,
  { phone, ...prize }: Pick<PrizeOrder, 'name' | 'price' | 'delivery' | 'phone'>,
): PrizeOrder {
  const id = world.today().replaceAll('-', '') + String(++serial(world).last).padStart(6, '0');
  const order: PrizeOrder = { id, ...prize, time: world.time(), status: OrderStatus.done };
  if (order.delivery === Delivery.giftCard) order.card = newCard();
  if (order.delivery === Delivery.credit && phone) topUp(world, order, phone);
  if (order.delivery === Delivery.parcel && isWhole(addressOf(user))) order.address = { ...addressOf(user) };
  if (isSent(order.delivery)) order.status = order.phone || order.address ? OrderStatus.accepted : OrderStatus.incomplete;

  const list = ordersOf(world, user);
  while (list.length >= MOST_RECORDS) {
    const spare = spareOf(list);
    if (spare < 0) break;
    list.splice(spare, 1);
  }
  list.unshift(order);
  return order;
}

/** Secret for the page of an order. It is valid until the player's next login. */
export const claimKey = ({ session }: Account, { id }: PrizeOrder): string => digest(`claim ${session} ${id}`);

export const claimAddress = (world: World, player: Account, order: PrizeOrder): string =>
  isSent(order.delivery) ? addressAt(world, `claim?user=${player.user.id}&order=${order.id}&key=${claimKey(player, order)}`) : '';

export const recordsOf = (world: World, player: Account, page: number): ExchangeRecord[] =>
  pageOf(ordersOf(world, player.user), page).map(order => ({
    orderid: order.id,
    product_name: order.name,
    exc_price: order.price,
    exchange_type: order.delivery,
    status: order.status,
    time: momentName(order.time).slice(0, -':ss'.length),
    mobile: order.phone ?? '',
    jd_card: order.card,
    url: claimAddress(world, player, order),
  }));

const NEXT: Partial<Record<OrderStatus, OrderStatus>> = {
  [OrderStatus.accepted]: OrderStatus.underWay,
  [OrderStatus.underWay]: OrderStatus.done,
};

export const moveOrder: Command = {
  does: 'Moves the newest open prize order to its next status: accepted, sent, delivered. Or sets a status: 4 is a problem',
  args: { user: '', order: '', status: '' },
  run(world, args) {
    const order = ordersOf(world, choose(world, args).user).find(({ id, status }) =>
      args.order ? id === args.order : status !== OrderStatus.done,
    );
    if (!order) throw new Error('There is no such order.');
    const status = number(args.status, NEXT[order.status] ?? 0);
    if (!(status in OrderStatus))
      throw new Error(
        args.status ? 'A status is 1 to 7.' : `Order ${order.id} waits for the player’s address. You can also set a status.`,
      );
    order.status = status;
    return `Order ${order.id} (${order.name}) is now: ${OrderStatus[status]}.`;
  },
};
