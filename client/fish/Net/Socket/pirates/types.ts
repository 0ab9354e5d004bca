import type { RankEntry, RankPrize } from '../../Web/rank/types.ts';
import type { Amounts } from '../../Web/types.ts';

export enum ShipStep {
  list,
  call,
  hit,
  choose,
  over,
}

/** Only in rooms with pirate ships: the chosen ship, its price, and the player's rudders and map pieces. */
export interface Harbour {
  id: number;
  rudder: number;
  sr: number;
  cbp: number;
}

export interface ShipReply {
  a: ShipStep;
  /** Reason of a refusal. */
  message?: string;
  /** The player's best pirate score of the day, and the ships. */
  s?: number;
  b?: { id: number; name: string; rudder: number; checked?: boolean }[];
  /** Remaining rudders after calling a ship. */
  final?: number;
  id?: number;
}

export type ShipNews =
  /** The ship sails. It has already hit fish `t` times. */
  | { a: ShipStep.call; u: number; id: number; t?: number }
  /** The award in chips, the pirate score, and the new total of chips. */
  | { a: ShipStep.over; u: number; c: number; s: number; f?: number };

export enum TreasureStep {
  open,
  seek,
  again,
  claim,
}

export interface TreasureReply {
  a: TreasureStep;
  /** The player's best treasure score of the day. */
  s: number;
  /** A treasure that was found, but not claimed yet. */
  w?: Amounts;
  /** How many times the player can still exchange the treasure for another one. */
  t: number;
  cbp: number;
}

export interface TreasureTaken {
  a: TreasureStep.claim;
  u: number;
  w: Amounts;
  f: Amounts;
}

export interface PirateBand extends RankPrize {
  /** Score that is needed to be in the ranking. */
  score: number;
}
export interface PirateRanking {
  list: RankEntry[];
  award: PirateBand[];
  /** The player's rank, 0 for none. */
  rank: number;
  scores: [pirate: number, treasure: number];
}
