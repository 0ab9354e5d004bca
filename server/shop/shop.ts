import { ENUM_GIFT_ID } from '#fish/Core/Def/goods';
import {
  type Banner,
  type BundleBought,
  type Catalogue,
  MOST_AT_ONCE,
  type Paid,
  type PropBought,
  type ShellsForBeans,
  type ShellsForCoins,
  ShopRefusal,
  type TurretBought,
} from '#fish/Net/Web/shop/types';
import { type Amounts, cashFor, propOfType, times, total, trade } from '../account/money.ts';
import { perk } from '../account/nobleLevels.ts';
import { isUseless } from '../account/turretCards.ts';
import type { Feature } from '../feature.ts';
import { pictureAddress } from '../net/pictures.ts';
import { type Answer, type Refusal, type Requests, refuse, request } from '../net/requests.ts';
import { personal } from '../store/kept.ts';
import type { User, World } from '../world.ts';
import {
  ACTIVITY_TURRETS,
  BUNDLES,
  type Lot,
  offerOf,
  PROP_PACKS,
  type Product,
  SHELL_PACKS,
  type ShellPack,
  TURRETS,
  turretOffers,
  turretOfWeek,
  typeOf,
  WEEKLY_TURRETS,
} from './catalogue.ts';
import { linkTo, PICTURE_GIFT } from './gifts.ts';

const NO_PRODUCT = refuse(ShopRefusal.noProduct, '商品不存在');
const NO_AMOUNT = refuse(ShopRefusal.wrongAmount, '购买数量有误');
const SHORT_OF: Record<string, Refusal> = {
  b: refuse(ShopRefusal.tooPoor, '游戏豆不足'),
  o: refuse(ShopRefusal.tooPoor, '贝壳不足'),
  d: refuse(ShopRefusal.tooFewCoins, 'Tamsu币不足'),
};

/** Shell packs that the player has already bought. */
const shellsBought = personal('shell packs', () => ({ ids: [] as number[] }));
const firstAdd = (user: User, pack: ShellPack): number => (shellsBought(user).ids.includes(pack.id) ? 0 : pack.first);

const byId = <T extends Product>(products: T[], id: number): T | undefined => products.find(product => product.id === id);
const amountsOf = ([key, amount]: Lot): Amounts => ({ [key]: amount });

/** Sells a product. Returns an error if that isn't possible. */
function sell(world: World, user: User, { price }: Product, goods: Amounts, count: number): Refusal | undefined {
  if (count < 1 || count > MOST_AT_ONCE) return NO_AMOUNT;
  const cost = times(amountsOf(price), count);
  cashFor(world, user, cost);
  return trade(world, user, 'shop', cost, times(goods, count)) ? undefined : SHORT_OF[price[0]];
}

const paid = (user: User, { price: [currency] }: Product): Paid => ({
  price_type: typeOf(currency),
  price_remain: total(user, currency),
});

function banners(world: World, user: User): Banner[] {
  const shown = [
    [ENUM_GIFT_ID.monthly, 'month'],
    [PICTURE_GIFT, 'week'],
    [ENUM_GIFT_ID.everyDay, 'day'],
  ] as const;
  return shown.flatMap(([gift, picture]) => {
    const inlink = linkTo(world, user, gift);
    return inlink ? [{ url: pictureAddress(world, `served/shop/banner_${picture}`), inlink }] : [];
  });
}

const ORDER = { productid: 'int', amount: 'int' } as const;

const requests: Requests = {
  'GET /smallgame/products': request(
    {},
    (world, { user }): Answer<Catalogue> => ({
      conchs: SHELL_PACKS.map(pack => ({ ...offerOf(pack), first_add: firstAdd(user, pack) })),
      conchs1: [],
      props: PROP_PACKS.map(offerOf),
      batterys: turretOffers(world).filter(({ product_type }) => !isUseless(user, propOfType(product_type)!.key)),
      carousels: banners(world, user),
      gifts: BUNDLES.map(offerOf),
      user_info: { bean: user.bean, coin: user.coin, chip: user.chip, conch: user.conch },
    }),
  ),

  'POST /smallgame/buyprop': request(ORDER, (world, { user }, { productid, amount }): Answer<PropBought> => {
    const pack = byId(PROP_PACKS, productid);
    if (!pack) return NO_PRODUCT;
    const [key] = pack.sells;
    const refusal = sell(world, user, pack, amountsOf(pack.sells), amount);
    return refusal ?? { ...paid(user, pack), product_type: typeOf(key), product_remain: total(user, key) };
  }),

  'POST /smallgame/buygift': request(ORDER, (world, { user }, { productid, amount }): Answer<BundleBought> => {
    const bundle = byId(BUNDLES, productid);
    if (!bundle) return NO_PRODUCT;
    const refusal = sell(world, user, bundle, bundle.holds, amount);
    const extra = Object.fromEntries(Object.keys(bundle.holds).map(key => [key, { fin: total(user, key) }]));
    return refusal ?? { ...paid(user, bundle), extra };
  }),

  'POST /smallgame/buybattery': request(ORDER, (world, { user }, { productid, amount }): Answer<TurretBought> => {
    if (byId(ACTIVITY_TURRETS, productid)) return refuse(ShopRefusal.turretOnlyWon, '该炮台仅在活动期间售卖！');
    const card = byId([...TURRETS, turretOfWeek(world)], productid);
    if (!card) return byId(WEEKLY_TURRETS, productid) ? refuse(ShopRefusal.turretGone, '该炮台已下架！') : NO_PRODUCT;
    if (isUseless(user, card.sells[0])) return refuse(ShopRefusal.turretOwned, '您已永久拥有该炮台');
    const refusal = sell(world, user, card, amountsOf(card.sells), amount);
    return refusal ?? { final_conch: user.conch, pack_type: typeOf(card.sells[0]) };
  }),

  'POST /smallgame/buyconchbybean': request(ORDER, (world, { user }, { productid, amount }): Answer<ShellsForBeans> => {
    const pack = byId(SHELL_PACKS, productid);
    if (pack?.price[0] !== 'b') return NO_PRODUCT;
    return sell(world, user, pack, amountsOf(pack.sells), amount) ?? { final_bean: user.bean, final_conch: user.conch };
  }),

  // `quantity` is the amount that the player saw. If it is outdated, nothing is sold.
  'POST /smallgame/buyconch': request(
    { productid: 'int', quantity: 'int' },
    (world, { user }, { productid, quantity }): Answer<ShellsForCoins> => {
      const pack = byId(SHELL_PACKS, productid);
      if (pack?.price[0] !== 'd') return NO_PRODUCT;
      const [, base] = pack.sells;
      const first = firstAdd(user, pack);
      const shells = base + first + Math.floor((base * perk(user, 'shells')) / 100);
      if (quantity !== shells) return refuse(ShopRefusal.wrongAmount, '商品信息已更新，请重新打开商城');
      const refusal = sell(world, user, pack, { o: shells }, 1);
      if (refusal) return refusal;
      if (first) shellsBought(user).ids.push(pack.id);
      return { final_conch: user.conch, final_coin: user.coin };
    },
  ),
};

export const shop: Feature = { name: 'Shop', requests };
