import type { Amounts, Finals, Offered, Quality } from '../types.ts';

export enum Draw {
  free,
  one,
  five,
}

/** Codes with which a draw is refused. */
export enum DrawRefusal {
  tooFewCoins = 1,
  over = 3,
  /** The player has seen another board than the present one. */
  stale = 5,
  /** Free draws wait until the player has fished. */
  paused,
  notBegun,
}

export interface LuckPrize {
  /** The cell's number. */
  index: number;
  tag: Quality;
  award: Amounts;
  /** Luck that comes with the prize. */
  luck?: number;
}

export interface Roulette {
  awards: LuckPrize[];
  /** Price of one draw, in luck coins. */
  once_price: number;
  five_price: number;
  /** Premium coins for one luck coin. */
  worth: number;
  luck: number;
  /** Seconds until the next free draw, on the board that has one. */
  countdown?: number;
  /** A draw names the board that the player saw. */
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
  /** The luck gained. */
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
  /** Luck coins to be bought, and the price of each; these two stay in the client. */
  notEnoughCoin?: number;
  price?: number;
}

/** A draw's answer on its way to the board. */
export type DrawResult = Partial<Drawn> & Pick<DrawRequest, 'type' | 'category'> & Offered;
