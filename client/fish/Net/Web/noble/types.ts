import type { Amounts, Finals } from '../types.ts';

export enum NobleClaim {
  open,
  taken,
  /** The player's level is too low. */
  locked,
  frozen,
}

export interface Nobility {
  /** State of the privileges: 0 if they are active, otherwise they are suspended. */
  s: number;
  l: number;
  /** Experience points. */
  v: number;
  /** Seconds until the privileges are suspended. */
  cd: number;
}
export interface NobleGift {
  c: NobleClaim;
  a: Amounts;
}
/** `n` is the description of the level, and `v` the experience that is needed. */
export type NobleStep = NobleGift & { l: number; n: string; v: number };

export interface NobleLevels extends Nobility {
  ps: NobleStep[];
}
export interface NobleWelfare extends Nobility {
  d: NobleGift;
  m: NobleGift;
  ds: { l: number; a: Amounts }[];
  /** `e` is the rebate. */
  ms: { l: number; a: Amounts; e: number }[];
}
export interface NobleClaimed {
  award: Amounts;
  final: Finals;
  cfg: { ps?: NobleStep[]; d?: NobleGift; m?: NobleGift };
}

export enum NobleChange {
  risen = 1,
  restored,
  frozen,
}
export interface NobleNews extends Nobility {
  u: number;
  t: NobleChange;
}
