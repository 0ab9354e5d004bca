import type { KKPRIZEPOOLLISTINFO } from '../../../Core/Def/feature.ts';
import type { Amounts } from '../types.ts';

/** What golden fish lead to: the point lottery and the prize pool. */

export interface Golds {
  /** Gold points. */
  g: number;
  /** Golden fish caught, and needed. */
  f: number;
  fa: number;
  /** A draw may be made now. */
  e?: boolean;
}
export type GoldsOf = Golds & { u: number };

/** The tiers, rising: id, ten prizes of one key each, price in points, name. */
export type Treasures = GoldsOf & { ts: { t: number; a: Amounts[]; s: number; n: string }[] };

export interface Treasure {
  /** Which of the tier's prizes it is. */
  index: number;
  /** `g` are points given back. */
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
  /** The winner's chips afterwards. */
  conch_final: number;
  plevel: number;
  pchip: number;
}
export interface PoolRecords {
  record: KKPRIZEPOOLLISTINFO[];
}
