import { stairCharge } from '#fish/Config/builtIn';
import { STYPE_TAG as Badge, ENUM_EXCHAGNE_TYPE as Category } from '#fish/Core/Def/goods';
import { Delivery } from '#fish/Net/Web/exchange/types';
import { inWords, PROPS } from '../account/money.ts';
import type { Lot } from '../shop/catalogue.ts';
import { METALS } from '../weapons/metals.ts';

/** An offer of the prize exchange. */
export interface Offer {
  id: number;
  category: Category;
  /** For props, the name contains the amount, because the client changes it there. */
  name: string;
  note: string;
  delivery: Delivery;
  price: Lot;
  /** Prices of the first, second and later exchanges of a week in this category. */
  ladder?: number[];
  /** The props that the player gets. */
  goods?: Lot;
  /** Path of a picture of the client, or of the server. */
  picture: string;
  badge?: Badge;
  /** The price before the discount. */
  before?: number;
  /** Daily limits for all players together, and for each player. By default, there is no limit. */
  stock?: number;
  cap?: number;
  noble?: number;
}

type Extras = Partial<Offer>;

function prop(id: number, category: Category, name: string, goods: Lot, price: Lot, more: Extras = {}): Offer {
  const { des: note, res: picture = '' } = PROPS.get(goods[0])!;
  return { id, category, name, note, delivery: Delivery.prop, price, goods, picture, ...more };
}

const pack = (id: number, key: string, amount: number, tickets: number, more?: Extras): Offer =>
  prop(id, Category.prop, inWords({ [key]: amount }), [key, amount], ['ec', tickets], more);

const beans = (id: number, myriads: number, tickets: number, heap: number, more?: Extras): Offer =>
  prop(id, Category.bean, `${myriads}万游戏豆`, ['b', myriads * 10_000], ['ec', tickets], {
    picture: `common/propVORN/icon_money_${heap}_vorn`,
    ...more,
  });

const credit = (id: number, yuan: 5 | 10 | 20, stock: number, noble?: number): Offer => {
  const ladder = stairCharge().map(step => step[`charge${yuan}`]);
  const note = '填写手机号后充值到账。本周兑换的次数越多，所需的奖券越多。';
  const shown = { name: `${yuan}元话费`, note, picture: `served/exchange/credit${yuan}` };
  const category = Category.phone_charge;
  return { id, category, ...shown, delivery: Delivery.credit, price: ['ec', ladder[0]], ladder, stock, cap: 1, noble };
};

const parcel = (id: number, picture: string, name: string, note: string, price: Lot, more: Extras): Offer => {
  const shown = { name, note, picture: `served/exchange/${picture}` };
  return { id, category: Category.product, ...shown, delivery: Delivery.parcel, price, ...more };
};

const keepsake = (id: number, key: string, price: Lot): Offer => {
  const { name, day } = PROPS.get(key)!;
  const note = `用${price[1]}枚${PROPS.get(price[0])!.name}兑换，可在背包中使用。`;
  return prop(id, Category.award, `${name}(${day}天)`, [key, 1], price, { note });
};

/** Warheads are exchanged for those of the next lower metal, by their value. */
const warheads = METALS.slice(1).map(({ productId, key, worth }, i) =>
  prop(productId, Category.warhead, inWords({ [key]: 1 }), [key, 1], [METALS[i].key, worth / METALS[i].worth]),
);

/** Offers of phone credit, by the amount in yuan. The wish pool gives them as prizes, too. */
export const CREDITS = { 5: credit(4301, 5, 50), 10: credit(4302, 10, 30), 20: credit(4303, 20, 10, 2) };

/** All offers. None is worth more than its price, not even with a discount. */
export const OFFERS: Offer[] = [
  pack(4201, 'ac', 2, 20),
  pack(4202, 'fc', 2, 30),
  pack(4203, 'sc', 1, 27, { badge: Badge.DISCOUNT5, before: 54, stock: 200, cap: 3 }),
  pack(4204, 'cc', 2, 20),
  pack(4205, 'o', 10, 55),
  pack(4206, 'st', 5, 125, { badge: Badge.DISCOUNT, before: 160, stock: 100, cap: 5 }),
  pack(4207, 'ws', 5, 55),
  pack(4208, 'whb', 1, 110, { badge: Badge.ONENEW }),

  ...Object.values(CREDITS),

  beans(4401, 1, 120, 1),
  beans(4402, 5, 580, 3),
  beans(4403, 10, 1000, 4, { badge: Badge.DISCOUNT, before: 1200, stock: 100, cap: 2 }),
  beans(4404, 50, 5500, 6),

  parcel(4501, 'tissues', '海洋卷纸一提', '柔软厚实，十卷一提。', ['ec', 2000], { stock: 40, cap: 2 }),
  parcel(4502, 'mug', '船长马克杯', '出海归来，先喝一杯热的。', ['ec', 3000], { stock: 20, cap: 1, badge: Badge.ONENEW }),
  parcel(4503, 'umbrella', '珊瑚晴雨伞', '晴天遮阳，雨天挡雨。', ['ec', 4000], {
    stock: 15,
    cap: 1,
    badge: Badge.DISCOUNT,
    before: 5000,
  }),
  parcel(4504, 'card', '50元京东卡', '电子卡，兑换后立即显示卡号和卡密。', ['ec', 7500], {
    stock: 10,
    cap: 1,
    noble: 1,
    delivery: Delivery.giftCard,
  }),
  parcel(4505, 'whale', '鲸鱼毛绒玩偶', '一米长的大鲸鱼，抱着它入睡吧。', ['ec', 9000], { stock: 5, cap: 1 }),
  parcel(4506, 'headphones', '深海降噪耳机', '戴上它，四周像海底一样安静。', ['ec', 30_000], { stock: 2, cap: 1, noble: 3 }),

  keepsake(4601, 'gq3', ['jnb', 200]),
  keepsake(4602, 'ss3', ['nym', 100]),
  parcel(4603, 'cap', '周年纪念帽', '用1枚“2周年勋章”兑换。', ['anc2', 1], { category: Category.award }),
  parcel(4604, 'bag', '渔夫双肩包', '用1枚五一勋章兑换。', ['xz51', 1], { category: Category.award }),

  ...warheads,
];
