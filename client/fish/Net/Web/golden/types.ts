import type { KKPRIZEPOOLLISTINFO } from '../../../Core/Def/feature.ts';
import type { Amounts } from '../types.ts';

/** Types for the point lottery and the prize pool, which players reach by catching golden fish. */

export interface Golds {
  /** Gold points. */
  g: number;
  /** Number of golden fish that were caught, and that are needed. */
  f: number;
  fa: number;
  /** Whether the player can draw now. */
  e?: boolean;
}
export type GoldsOf = Golds & { u: number };

/** The tiers from the cheapest one up: id, ten prizes with one key each, price in points, and name. */
export type Treasures = GoldsOf & { ts: { t: number; a: Amounts[]; s: number; n: string }[] };

export interface Treasure {
  /** Index of the prize in its tier. */
  index: number;
  /** `g` is the number of returned points. */
  award: Amounts;
  final: Amounts;
}

export interface PoolJoined {
  v: boolean;
}
export interface PoolChips {
  chip: number;
}
export interface PoolPrize {
  uid: number;
  /** The winner's new total of chips. */
  conch_final: number;
  plevel: number;
  pchip: number;
}
export interface PoolRecords {
  record: KKPRIZEPOOLLISTINFO[];
}
