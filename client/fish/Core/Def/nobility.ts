export interface NobleLevel {
  exp: number;
  /** Seconds of free auto fire per day. −1 means unlimited. */
  autoFire: number;
  /** Bonuses in percent for bought beans, fishing score, money gifts and bought shells. */
  beans: number;
  score: number;
  gift: number;
  shells: number;
  /** Beans that a player gets as relief. */
  relief: number;
}

/** The levels of nobles, starting with 1. The server uses the same table. */
export const NOBLE_LEVELS: NobleLevel[] = [
  { exp: 100, autoFire: 1800, beans: 2, score: 1, relief: 8000, gift: 5, shells: 10 },
  { exp: 1000, autoFire: 3600, beans: 3, score: 2, relief: 10_000, gift: 10, shells: 20 },
  { exp: 5000, autoFire: 5400, beans: 5, score: 3, relief: 15_000, gift: 15, shells: 30 },
  { exp: 20_000, autoFire: 7200, beans: 10, score: 4, relief: 20_000, gift: 20, shells: 40 },
  { exp: 50_000, autoFire: 18_000, beans: 15, score: 5, relief: 30_000, gift: 25, shells: 50 },
  { exp: 100_000, autoFire: -1, beans: 20, score: 6, relief: 50_000, gift: 30, shells: 60 },
  { exp: 500_000, autoFire: -1, beans: 25, score: 7, relief: 100_000, gift: 35, shells: 70 },
  { exp: 1_000_000, autoFire: -1, beans: 30, score: 8, relief: 200_000, gift: 40, shells: 80 },
];
