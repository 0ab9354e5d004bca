/*
 * Connects the exchange to the server: its requests, the claim page, the table part for tickets,
 * the handler for prizes won elsewhere and the developer commands. The handlers stay thin. Prices,
 * limits and payment are left to counter.ts, and orders with their status to orders.ts, so every
 * exchange request takes the same path through exchangeFor.
 */
import {
  type AddressAnswer,
  type Catalogue,
  Delivery,
  type PhoneRegion,
  type Recommendation,
  type Records,
} from '#fish/Net/Web/exchange/types';
import { FUNS } from '../account/funs.ts';
import { give, total } from '../account/money.ts';
import type { Feature } from '../feature.ts';
import { choose, number } from '../net/dev.ts';
import { type Answer, type Requests, refuse, request } from '../net/requests.ts';
import type { User, World } from '../world.ts';
import { addressOf, isPhone, isWhole, regionOf } from './address.ts';
import { OFFERS } from './catalogue.ts';
import { claimPage } from './claimPage.ts';
import { exchangeFor, isUsable, itemOf, priceOf } from './counter.ts';
import { fileOrder, moveOrder, ordersOf, recordsOf } from './orders.ts';
import { tickets } from './tickets.ts';

/**
 * The order is that of the catalogue, from 5 to 20 yuan. The function below relies on it to find
 * the largest and the cheapest.
 */
const TOP_UPS = OFFERS.filter(({ delivery }) => delivery === Delivery.credit);

/** Recommends the largest top-up that the player can afford, or else the cheapest one. */
function recommend(world: World, user: User): Recommendation {
  const ec = total(user, 'ec');
  const offer = TOP_UPS.findLast(one => priceOf(world, user, one) <= ec) ?? TOP_UPS[0];
  const price = priceOf(world, user, offer);
  // The need is what the player still lacks: with 500 tickets and a price of 888 it is 388, and
  // with enough tickets it is 0. The fee is read from the leading digits of the name, so names
  // must begin with the amount.
  return {
    name: offer.name,
    type: offer.category,
    price,
    ec,
    need: Math.max(0, price - ec),
    fee: Number.parseInt(offer.name, 10),
  };
}

const requests: Requests = {
  'GET /smallgame/exchangecfg': request({ category: 'int' }, (world, { user }, { category }): Answer<Catalogue> => {
    // Turret cards that are of no use to this player are left out, by the same test that would
    // refuse their exchange.
    const offers = OFFERS.filter(offer => offer.category === category && isUsable(user, offer));
    const exc_cfg = offers.map(offer => itemOf(world, user, offer));
    return { categorys: FUNS.exchange_types, exc_cfg, ec: total(user, 'ec') };
  }),
  'POST /smallgame/exchangeobj/v1': request(
    { productid: 'int', amount: 'int', phone: 'text' },
    (world, player, { productid, amount, phone }) => exchangeFor(world, player, productid, amount, phone),
  ),
  'POST /smallgame/exchangerecommend': request({}, (world, { user }) => recommend(world, user)),
  'POST /smallgame/exchangerecord/v1': request(
    { page: 'int' },
    (world, player, { page }): Records => ({ records: recordsOf(world, player, page) }),
  ),
  'GET /smallgame/phoneinfo': request(
    { phone: 'text' },
    (_world, _player, { phone }): Answer<PhoneRegion> => (isPhone(phone) ? regionOf(phone) : refuse(1, '请检查手机号是否正确')),
  ),
  'POST /smallgame/addressget': request({ orderid: 'text' }, (world, { user }, { orderid }): Answer<AddressAnswer> => {
    // Without an order id, the player's saved address is returned. With one, it is the order's own
    // copy, which later changes of the saved address don't touch.
    const address = orderid ? ordersOf(world, user).find(({ id }) => id === orderid)?.address : addressOf(user);
    return address ? { address } : refuse(1, '该订单没有收货地址');
  }),
  'POST /smallgame/addressset': request(
    { name: 'text', mobile: 'text', address: 'text', other: 'text' },
    (_world, { user }, address) => {
      // The check comes first, so an incomplete address leaves the saved one as it was.
      if (!isWhole(address)) return refuse(1, '请确认信息是否完整！');
      Object.assign(addressOf(user), address);
      return {};
    },
  ),
};

export const exchange: Feature = {
  name: 'Exchange',
  requests,
  pages: { '/claim': claimPage },
  table: tickets,
  hears: {
    prize(world, { user, name, phone }) {
      // The prize is already won, so nothing is paid or counted here. With a phone number it is
      // filed as credit and topped up at once; otherwise it is a parcel, which waits if the player
      // has no complete address.
      fileOrder(world, user, { name, price: '许愿所得', delivery: phone ? Delivery.credit : Delivery.parcel, phone });
    },
  },
  commands: {
    tickets: {
      does: 'Gives a player tickets, and the tokens for limited prizes',
      args: { user: '', amount: '20000' },
      run(world, args) {
        // The tokens pay for one piece each of offers 4601, 4602 and 4603.
        const gift = { ec: number(args.amount, 20_000), jnb: 200, nym: 100, anc2: 1, whb: 12 };
        return `${give(world, choose(world, args).user, 'developer', gift).ec} tickets.`;
      },
    },
    'prize-order': moveOrder,
  },
};
