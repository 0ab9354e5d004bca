import type { ENUM_FORTUNE_CAT_STATE, ENUM_THIEF_ELVES_STATE, ENUM_THIEF_ITEM_TYPE } from '../../../Core/Def/feature.ts';
import type { Amounts } from '../../Web/types.ts';

/** Chips for leaving now, chips after another right guess, the current round, and the number of rounds. */
export interface CatStakes {
  a: number;
  w: number;
  r: number;
  t: number;
}
export interface CatGuess extends CatStakes {
  /** Whether the guess was right. */
  b: boolean;
}
export interface CatNews extends CatStakes {
  u: number;
  s: ENUM_FORTUNE_CAT_STATE;
  /** Chips that a player who leaves gets in addition to `a`. */
  f: number;
  /** At the end: the award in chips, and the new total. */
  ew?: number;
  ef?: number;
}

export enum ElvesReport {
  hit = 1,
  timeUp,
}
/** `num` targets of one type. Each of them needs `hp` hits and gives `award`. */
export interface ElvesBox {
  id: ENUM_THIEF_ITEM_TYPE;
  hp: number;
  num: number;
  award: Amounts;
  value: number;
}
export interface ElvesTally {
  w: Amounts;
}
export interface ElvesNews extends ElvesTally {
  u: number;
  a: ENUM_THIEF_ELVES_STATE;
  /** Times of the start and of this message in ms, and the duration in seconds. */
  b: number;
  n: number;
  cd: number;
  /** The remaining targets. */
  box?: ElvesBox[];
  m: number;
  /** At the end: the new totals. */
  f?: Amounts;
}

export interface Riddle {
  u: number;
  /** Chips for the right answer, and chips in the pool. */
  a: number;
  p: number;
  /** `t` is the time to answer, in seconds. For a new riddle, `c` is 1 and `l` is equal to `t`. */
  c: number;
  l: number;
  t: number;
  /** Sent back with the answer. */
  m: number;
  q: string;
  o: string[];
  /** Seconds to get ready. */
  r: number;
  /** Whether the game continues after a reconnection. */
  re: boolean;
}
export interface RiddleVerdict {
  u: number;
  /** Whether the player was right, and the right answer, from 1. */
  r: boolean;
  a: number[];
  /** The award in chips, the part of it without the grand prize, and the new total. */
  w: number;
  b: number;
  f: number;
  /** The grand prize from 1 to 3, or 0 for none, and the remaining pool. */
  i: number;
  p: number;
}
