/** Packs of beans and coins that are sold for money. The server uses the same table. */
export const PACKS = [
  { yuan: 6, extra: 0, first: 'dou1' },
  { yuan: 12, extra: 0, first: 'dou2' },
  { yuan: 30, extra: 0, first: 'dou4' },
  { yuan: 68, extra: 40_000, first: 'dou8' },
  { yuan: 168, extra: 130_000, first: 'dou9' },
  { yuan: 328, extra: 330_000, first: 'dou10' },
  { yuan: 648, extra: 810_000, first: 'dou11' },
  { yuan: 998, extra: 1_500_000, first: 'dou12' },
];

/** Beans and coins for one yuan. Some packs of beans have `extra` ones. */
export const BEANS = 10_000;
export const COINS = 100;

/** The codes under which the stores know the packs. */
export const beanCode = (yuan: number): string => `naskohd_dou${yuan}`;
export const coinCode = (yuan: number): string => `naskohd_coin${yuan}`;
