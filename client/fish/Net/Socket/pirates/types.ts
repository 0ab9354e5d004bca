import type { RankEntry, RankPrize } from '../../Web/rank/types.ts';
import type { Amounts } from '../../Web/types.ts';

export enum ShipStep {
  list,
  call,
  hit,
  choose,
  over,
}

/** On the board of a room with ships: the chosen one, its cost, and the player's rudders and map pieces. */
export interface Harbour {
  id: number;
  rudder: number;
  sr: number;
  cbp: number;
}

export interface ShipReply {
  a: ShipStep;
  /** Why the step was refused. */
  message?: string;
  /** The day's best pirate score, and the ships. */
  s?: number;
  b?: { id: number; name: string; rudder: number; checked?: boolean }[];
  /** Rudders left after a call. */
  final?: number;
  id?: number;
}

export type ShipNews =
  /** It sails, with `t` hits behind it. */
  | { a: ShipStep.call; u: number; id: number; t?: number }
  /** Chips won, pirate score, and the new total of chips. */
  | { a: ShipStep.over; u: number; c: number; s: number; f?: number };

export enum TreasureStep {
  open,
  seek,
  again,
  claim,
}

export interface TreasureReply {
  a: TreasureStep;
  /** The day's best treasure score. */
  s: number;
  /** The treasure that was found and not yet taken. */
  w?: Amounts;
  /** How often the find may still be given up for another. */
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
  /** Score that it takes to enter the ranking. */
  score: number;
}
export interface PirateRanking {
  list: RankEntry[];
  award: PirateBand[];
  /** The own place, 0 without one. */
  rank: number;
  scores: [pirate: number, treasure: number];
}
