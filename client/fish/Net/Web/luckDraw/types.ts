import type { Amounts, Finals, Offered, Quality } from '../types.ts';

export enum Draw {
  free,
  one,
  five,
}

/** Response codes of refused draws. */
export enum DrawRefusal {
  tooFewCoins = 1,
  over = 3,
  /** The board has changed since the player has seen it. */
  stale = 5,
  /** The player has to catch fish before the next free draw. */
  paused,
  notBegun,
}

export interface LuckPrize {
  /** Number of the cell. */
  index: number;
  tag: Quality;
  award: Amounts;
  /** Luck that the player gets with the prize. */
  luck?: number;
}

export interface Roulette {
  awards: LuckPrize[];
  /** Price of one draw, in luck coins. */
  once_price: number;
  five_price: number;
  /** Price of a luck coin in premium coins. */
  worth: number;
  luck: number;
  /** Seconds until the next free draw, if the board has free draws. */
  countdown?: number;
  /** Id of this version of the board. It is sent with each draw. */
  uniqueid: string;
  luckycoin: number;
  rulestr: string;
}

export interface LuckBoard {
  data: { roulette: Roulette };
}

export interface Drawn {
  awards: LuckPrize[];
  luck: number;
  countdown?: number;
  /** The luck that the player has gained. */
  reward: { lk: number };
  final: Finals;
  /** The player's premium coins. */
  remain: number;
}

export interface DrawRequest {
  type: Draw;
  /** The board, from 0. */
  category: number;
  uniqueid: string;
  /** Number of luck coins to buy first, and their price. These two are not sent to the server. */
  notEnoughCoin?: number;
  price?: number;
}

/** The response to a draw, for the view of the board. */
export type DrawResult = Partial<Drawn> & Pick<DrawRequest, 'type' | 'category'> & Offered;
