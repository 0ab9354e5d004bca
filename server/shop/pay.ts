import { ProtocolDef } from '#fish/Net/Socket/ProtocolDef';
import type { Delivery, PurchaseTimes } from '#fish/Net/Web/payment/types';
import { BEANS, beanCode, COINS, coinCode, PACKS } from '#main/Config/Packs';
import type { AliOrder, BaiduOrder, OppoOrder, UniversalOrder, VendorOrder, WeChatOrder } from '#main/Net/Web/Account/types';
import { give } from '../account/money.ts';
import { perk } from '../account/nobleLevels.ts';
import { whyNoPayment } from '../account/realname.ts';
import { newSecret } from '../account/secrets.ts';
import { inSeconds } from '../dates.ts';
import type { Feature } from '../feature.ts';
import { type Answer, type Requests, refuse, request } from '../net/requests.ts';
import { showOthers } from '../room/tables.ts';
import { personal } from '../store/kept.ts';
import type { Account, User, World } from '../world.ts';

export interface Order {
  id: string;
  user: number;
  product: string;
  time: number;
  state: 'open' | 'paid' | 'delivered';
}

interface Product {
  /** Price in yuan. */
  price: number;
  title: string;
  bean?: number;
  extra?: number;
  coin?: number;
  /** The client's key for the bonus of the first purchase. */
  first?: string;
}

const PRODUCTS = new Map<string, Product>(
  PACKS.flatMap(({ yuan: price, extra, first }) => [
    [beanCode(price), { price, title: `${price}万豆`, bean: price * BEANS, extra, first }],
    [coinCode(price), { price, title: `${price * COINS}Tamsu币`, coin: price * COINS }],
  ]),
);

/** Number of orders that are kept for each player, in addition to paid ones that were not delivered yet. */
const KEPT = 50;
/** The ids of a player's orders, the oldest first. */
const placed = personal('orders', () => ({ ids: [] as string[] }));

function file(world: World, user: User, order: Order): void {
  const own = placed(user);
  const old = own.ids.slice(0, 1 - KEPT).filter(id => world.orders.peek(id)?.state !== 'paid');
  for (const id of old) world.orders.remove(id);
  own.ids = [...own.ids.filter(id => !old.includes(id)), order.id];
  world.orders.put(order.id, order);
}

/** Creates an order and returns the data for the payment service. */
const order = <T extends object>(describe: (order: Order, product: Product, user: User) => T) =>
  request({ productId: 'text' }, (world, player, { productId }) => {
    const { user } = player;
    const forbidden = whyNoPayment(world, player);
    if (forbidden) return refuse(2, forbidden);
    const product = PRODUCTS.get(productId);
    if (!product) return refuse(1, '商品不存在');
    const opened: Order = { id: newSecret(), user: user.id, product: productId, time: world.time(), state: 'open' };
    file(world, user, opened);
    return describe(opened, product, user);
  });

/** Called when an order was paid. It is credited once, even if it is reported several times. Returns false for an unknown order. */
export function payOrder(world: World, id: string): boolean {
  const paid = world.orders.get(id);
  const product = paid && PRODUCTS.get(paid.product);
  const user = paid && world.user(paid.user);
  if (!product || !user) return false;
  if (paid.state !== 'open') return true;
  paid.state = 'paid';
  if (product.bean) {
    const bonus = Math.floor((product.bean * perk(user, 'beans')) / 100);
    const isFirst = !user.marks[product.first!];
    user.marks[product.first!] = 1;
    give(world, user, 'purchase', { b: product.bean + bonus + (isFirst ? 2 * product.bean : product.extra!) });
  }
  if (product.coin) give(world, user, 'purchase', { d: product.coin });
  showOthers(world.rooms.world, user.id);
  world.happen('purchase', { user, product: paid.product, yuan: product.price });
  world.wire.push(user.id, ProtocolDef.MSGID_KAPRO_GAME_QX_PAY_UPDATE, { type: 1 });
  return true;
}

function deliver(world: World, { user }: Account): Delivery {
  const orders = placed(user)
    .ids.flatMap(id => world.orders.peek(id) ?? [])
    .filter(({ state }) => state === 'paid');
  for (const { id } of orders) world.orders.get(id)!.state = 'delivered';
  return {
    orders: orders.map(({ id, product }) => ({ orderid: id, productid: product })),
    bean: orders.length ? user.bean : 0,
    coin: orders.length ? user.coin : 0,
  };
}

const requests: Requests = {
  'GET /app/pay/xiaomi/get-order': order<VendorOrder>(({ id, product }, _goods, user) => ({
    orderid: id,
    productid: product,
    userinfo: String(user.id),
    count: 1,
  })),
  'GET /app/pay/alipay/get-order/v2': order<AliOrder>(({ id }) => ({ orderinfo: id })),
  'GET /app/pay/wechat/get-order': order<WeChatOrder>(({ id, time }) => ({
    partnerid: 'local',
    noncestr: newSecret(),
    package: 'Sign=WXPay',
    prepayid: id,
    timestamp: inSeconds(time),
    sign: '',
  })),
  'GET /app/pay/baidu/game/get-order': order<BaiduOrder>(({ id }, { title, price }) => ({
    dealid: id,
    appkey: 'local',
    totalamount: price * 100,
    dealtitle: title,
    signfieldsrange: '',
    bizinfo: '',
    rsasign: '',
    tporderid: id,
  })),
  'GET /app/pay/oppo/get-order': order<OppoOrder>(({ id }, { title, price }) => ({
    order: id,
    attach: '',
    amount: price * 100,
    productname: title,
    productdesc: title,
    callbackurl: '',
  })),
  'GET /app/universal/getorder': order<UniversalOrder>(({ id }) => ({ url: '', orderid: id })),
  'POST /app/pay/deliver': request({}, deliver),
  // Apple receipts can't be checked here, so all of them are refused.
  'POST /app/pay/apple/deliver': request({ receipt: 'text' }, (): Answer<Delivery> => refuse(1204, '支付凭证无效')),
  'GET /app/pay/product/times': request(
    {},
    (_world, { user }): Answer<PurchaseTimes> =>
      Object.fromEntries([...PRODUCTS.values()].flatMap(({ first }) => (first && user.marks[first] ? [[first, 1]] : []))),
  ),
};

export const payment: Feature = {
  name: 'Payment',
  requests,
  commands: {
    'order-paid': {
      does: 'Reports an order as paid',
      args: { orderid: '' },
      run(world, { orderid }) {
        if (!payOrder(world, orderid ?? '')) throw new Error('There is no such order.');
        return 'Credited.';
      },
    },
  },
};
