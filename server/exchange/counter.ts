/*
 * Sells the offers of the catalogue and describes them to the client. An exchange first passes the
 * checks in whyNot, then pays through trade, and only then raises the counters and files an order,
 * so a refused one leaves no trace in them. Stock is counted for all players together, while the
 * daily limit and the step of the price ladder belong to one player. Credit that was won elsewhere
 * goes through the same checks and counters, but not through the payment.
 */
import { Delivery, type Exchanged, type ExchangeItem } from '#fish/Net/Web/exchange/types';
import { PROPS, times, total, trade } from '../account/money.ts';
import { isNoble } from '../account/nobleLevels.ts';
import { isUseless } from '../account/turretCards.ts';
import { pictureAddress } from '../net/pictures.ts';
import { type Answer, type Refusal, refuse } from '../net/requests.ts';
import { typeOf } from '../shop/catalogue.ts';
import { daily, shared, weekly } from '../store/kept.ts';
import type { Account, User, World } from '../world.ts';
import { isPhone } from './address.ts';
import { OFFERS, type Offer } from './catalogue.ts';
import { claimAddress, fileOrder, isSent, whyNoPrize } from './orders.ts';
import { whyNoTopUp } from './topUps.ts';

/** Number of exchanges by the id of the offer. */
type Counts = Record<number, number>;

/**
 * The client gets this value for a missing limit. Code that compares amounts must test for it
 * first, because any valid amount is greater than -1.
 */
const ENDLESS = -1;
/** The client shows the reason for this error code. */
const TOLD = 4;

/**
 * The counts in today belong to the date in day, and shelves replaces them when the date changes.
 * The counts in ever are never reset.
 */
const handedOut = shared('exchanged', () => ({ day: '', today: {} as Counts, ever: {} as Counts }));
const takenToday = daily('exchanged today', (): Counts => ({}));
const ladderOf = weekly('exchange ladder', () => ({ steps: 0 }));

/** Today's stock. It is refilled at midnight. */
function shelves(world: World) {
  const counts = handedOut(world);
  // The new day is written into the kept object itself, so that what count adds to the result is
  // kept.
  return counts.day === world.today() ? counts : Object.assign(counts, { day: world.today(), today: {} as Counts });
}

/**
 * The price of one piece. All offers with a ladder share the player's steps: after one top-up of 5
 * yuan and one of 10, steps is 2 and the next top-up of either amount costs ladder[2]. Beyond the
 * end of the ladder, its last price stays.
 */
export const priceOf = (world: World, user: User, { price, ladder }: Offer): number =>
  ladder ? ladder[Math.min(ladderOf(world, user).steps, ladder.length - 1)] : price[1];

/**
 * Without the lower bound of 0, a limit of 1 with 2 taken would give -1, which means that there is
 * no limit.
 */
const rest = (limit: number | undefined, taken = 0): number => (limit === undefined ? ENDLESS : Math.max(0, limit - taken));
const stockLeft = (world: World, { id, stock }: Offer): number => rest(stock, shelves(world).today[id]);
const capLeft = (user: User, { id, cap }: Offer): number => rest(cap, takenToday(user)[id]);
/**
 * Several pieces at once are sold only of props without a daily limit per player: 4201 qualifies,
 * but 4203 with its cap of 3 doesn't.
 */
const isBatch = ({ delivery, cap }: Offer): boolean => delivery === Delivery.prop && cap === undefined;
const isServed = (picture: string): picture is `served/${string}` => picture.startsWith('served/');

export function itemOf(world: World, user: User, offer: Offer): ExchangeItem {
  const { id, category, name, note, goods, picture } = offer;
  // Without a price before the discount, this one is sent as the original price too, so both are
  // equal.
  const price = priceOf(world, user, offer);
  return {
    category,
    exchange_style: offer.badge ?? 0,
    exchange_type: offer.delivery,
    price_amount: price,
    price_original_amount: offer.before ?? price,
    price_type: typeOf(offer.price[0]),
    product_amount: goods?.[1] ?? 1,
    product_icon: isServed(picture) ? pictureAddress(world, picture) : picture,
    product_id: id,
    product_name: name,
    product_note: offer.noble ? `${note}\n贵族${offer.noble}及以上可兑换。` : note,
    product_price: String(price),
    product_type: goods ? typeOf(goods[0]) : 0,
    exc_limit: {
      all_exc: shelves(world).ever[id] ?? 0,
      all_left: stockLeft(world, offer),
      all_total: offer.stock ?? ENDLESS,
      batch_buy: isBatch(offer),
      user_left: capLeft(user, offer),
      user_total: offer.cap ?? ENDLESS,
      min_noble: offer.noble,
    },
  };
}

export const isUsable = (user: User, { goods }: Offer): boolean => !goods || !isUseless(user, goods[0]);

/**
 * The first reason found is returned, and undefined means that the exchange may go on. An empty
 * phone number passes, because it can be entered later on the claim page.
 */
function whyNot(world: World, user: User, offer: Offer, amount: number, phone: string): Refusal | undefined {
  const exceeds = (left: number): boolean => left !== ENDLESS && amount > left;
  if (amount < 1 || (amount > 1 && !isBatch(offer))) return refuse(2, '兑换数量有误');
  if (exceeds(stockLeft(world, offer))) return refuse(TOLD, '商品库存不足，明天再来吧');
  if (exceeds(capLeft(user, offer))) return refuse(TOLD, '今日兑换次数已用完');
  if (offer.noble && !(isNoble(user) && user.noble.l >= offer.noble))
    return refuse(12, `兑换该商品需要激活贵族${offer.noble}哦！`);
  if (!isUsable(user, offer)) return refuse(TOLD, '您已永久拥有该炮台');
  if (phone && !isPhone(phone)) return refuse(TOLD, '请检查手机号是否正确');
  const toppedUp = offer.delivery === Delivery.credit && phone && whyNoTopUp(world, phone, offer.name);
  if (toppedUp) return refuse(TOLD, toppedUp);
  // Props and gift cards need no delivery, so too many open orders don't block them.
  const full = isSent(offer.delivery) && whyNoPrize(world, user);
  return full ? refuse(TOLD, full) : undefined;
}

function count(world: World, user: User, id: number, amount: number): void {
  for (const counts of [shelves(world).today, shelves(world).ever, takenToday(user)]) counts[id] = (counts[id] ?? 0) + amount;
}

/** Phone credit that was won elsewhere comes from the same stock, and has the same limits. Returns an error if they are reached. */
export function takeCredit(world: World, user: User, offer: Offer, phone: string): Refusal | undefined {
  // A win is always one piece. It doesn't move the ladder, so the next top-up doesn't get dearer.
  const refusal = whyNot(world, user, offer, 1, phone);
  if (!refusal) count(world, user, offer.id, 1);
  return refusal;
}

export function exchangeFor(world: World, player: Account, id: number, amount: number, phone: string): Answer<Exchanged> {
  const { user } = player;
  const offer = OFFERS.find(one => one.id === id);
  if (!offer) return refuse(1, '该商品无法兑换');
  const refusal = whyNot(world, user, offer, amount, phone);
  if (refusal) return refusal;

  const { name, goods, delivery } = offer;
  const currency = PROPS.get(offer.price[0])!;
  // The price must be read before the ladder moves below, or the player would pay for the next
  // step.
  const price = priceOf(world, user, offer) * amount;
  // Three pieces of an offer of 2 'fc' give 6. Offers without goods give nothing here; their order
  // stands for the prize.
  const award = goods ? times({ [goods[0]]: goods[1] }, amount) : {};
  if (!trade(world, user, 'exchange', { [currency.key]: price }, award)) return refuse(TOLD, `${currency.name}不足`);
  // Counting comes after the payment, so a player who can't pay uses up neither stock nor limit.
  count(world, user, id, amount);
  if (offer.ladder) ladderOf(world, user).steps++;

  const bought = { name: amount > 1 ? `${name} (${amount}份)` : name, price: `${price}${currency.name}` };
  const order = fileOrder(world, user, { ...bought, delivery, phone });
  return {
    consume_card: currency.key === 'ec' ? price : 0,
    consume_item: price,
    final_item: goods && total(user, goods[0]),
    jd_card: order.card,
    url: claimAddress(world, player, order),
  };
}
