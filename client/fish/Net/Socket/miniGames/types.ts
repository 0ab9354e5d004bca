import type { ENUM_FORTUNE_CAT_STATE, ENUM_THIEF_ELVES_STATE, ENUM_THIEF_ITEM_TYPE } from '../../../Core/Def/feature.ts';
import type { Amounts } from '../../Web/types.ts';

/** Chips for who leaves now, chips after a right guess, the round, and how many there are. */
export interface CatStakes {
  a: number;
  w: number;
  r: number;
  t: number;
}
export interface CatGuess extends CatStakes {
  /** The guess was right. */
  b: boolean;
}
export interface CatNews extends CatStakes {
  u: number;
  s: ENUM_FORTUNE_CAT_STATE;
  /** Chips that leaving brings beside `a`. */
  f: number;
  /** At the end: chips won, and the new total. */
  ew?: number;
  ef?: number;
}

export enum ElvesReport {
  hit = 1,
  timeUp,
}
/** `num` targets of a kind; each takes `hp` hits and brings `award`. */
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
  /** ms of the start and of this push, and the seconds of play. */
  b: number;
  n: number;
  cd: number;
  /** What is still to be won. */
  box?: ElvesBox[];
  m: number;
  /** At the end: the new totals. */
  f?: Amounts;
}

export interface Riddle {
  u: number;
  /** Chips for the right answer, and in the pool. */
  a: number;
  p: number;
  /** `c` is 1 and `l` equals `t`, the seconds to answer, as long as the riddle is fresh. */
  c: number;
  l: number;
  t: number;
  /** The answer repeats this mark. */
  m: number;
  q: string;
  o: string[];
  /** Seconds to get ready. */
  r: number;
  /** The game goes on after a lost link. */
  re: boolean;
}
export interface RiddleVerdict {
  u: number;
  /** Answered right; the right answer, from 1. */
  r: boolean;
  a: number[];
  /** Chips won, those of them that are no grand prize, and the new total. */
  w: number;
  b: number;
  f: number;
  /** The grand prize, 1 to 3 or 0, and the pool after it. */
  i: number;
  p: number;
}
