import type { BoostPack, DailyPack, GiftItem, RechargeOffer } from '#fish/Net/Web/giftPack/types';

/** Contents of the gift packs. Prices are in premium coins. Discounts are relative to the normal prices of the shop, and a test checks them. */

/** `index` selects the badge with the discount: 0 is 10 %, 1 is 20 % and so on. */
export const DAILY_PACKS: Omit<DailyPack, 'haveget'>[] = [
  { productid: 1401, price: 100, index: 4, goods: { b: 15_000, o: 6, ac: 3 } },
  { productid: 1402, price: 600, index: 3, goods: { b: 75_000, o: 20, sc: 2, fc: 8 } },
  { productid: 1403, price: 1200, index: 3, goods: { b: 150_000, o: 40, sc: 5, st: 7 } },
];

export const MONTH_CARD = {
  productid: 1501,
  price: 3000,
  rmb: 135,
  rebate: { b: 300_000 },
  goods: { b: 20_000, o: 10, ac: 2, fc: 3, cc: 2, sc: 1 },
};
export const MONTH_DAYS = 30;

export const RECHARGE_OFFERS: Omit<RechargeOffer, 'limit'>[] = [
  { productid: 1101, price: 100, ebate: 3, goods: { b: 23_000, o: 10, sc: 1 } },
  { productid: 1102, price: 600, ebate: 2, goods: { b: 90_000, o: 40, sc: 2, vh3: 1 } },
  { productid: 1103, price: 1200, ebate: 1.8, goods: { b: 150_000, o: 60, ac: 6, fw7: 1 } },
  { productid: 1104, price: 3000, ebate: 1.5, goods: { b: 270_000, o: 160, whs: 1, pr7: 1 } },
];

/** Offers with a poster. The posters are drawn from this table. */
export const PICTURE_OFFERS: (GiftItem & { poster: 'skills' | 'forge' | 'warhead' })[] = [
  { productid: 1201, price: 600, poster: 'skills', goods: { ac: 20, fc: 20, cc: 20, sc: 20 } },
  { productid: 1202, price: 1200, poster: 'forge', goods: { st: 50, o: 80, b: 30_000 } },
  { productid: 1203, price: 3000, poster: 'warhead', goods: { whg: 1, whs: 2, b: 80_000 } },
];

/** A pack that raises the multiple. Its shells pay for this, and the player gets the rest. */
export const BOOST_TO_100: BoostPack = {
  productid: 1301,
  price: 600,
  multiple: 100,
  goods: { o: 120, b: 30_000, vh3: 1, ac: 5 },
};
export const BOOST_TO_1000: BoostPack = {
  productid: 1601,
  price: 3000,
  multiple: 1000,
  goods: { o: 440, b: 150_000, fw7: 1, sc: 5 },
};

export const NOVICE_GIFT = { b: 20_000, o: 30, sc: 3, vh1: 1 };
