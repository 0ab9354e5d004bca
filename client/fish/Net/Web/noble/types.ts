import type { Amounts, Finals } from '../types.ts';

export enum NobleClaim {
  open,
  taken,
  /** The level is too low. */
  locked,
  frozen,
}

export interface Nobility {
  /** State of the privileges: 0 while active, otherwise frozen. */
  s: number;
  l: number;
  /** Experience. */
  v: number;
  /** Seconds until the privileges freeze. */
  cd: number;
}
export interface NobleGift {
  c: NobleClaim;
  a: Amounts;
}
/** `n` describes the level, `v` is the experience that it needs. */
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
