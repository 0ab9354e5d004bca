import type { Amounts, Finals } from '../types.ts';

export interface SignDay {
  a: Amounts;
  /** On today only: whether it can be claimed. */
  t?: boolean;
  /** Claimed. */
  e: boolean;
  /** Carries the tag of nobility. */
  n: boolean;
}
export interface SignBoard {
  sl: SignDay[];
}
export interface SignClaim {
  award: Amounts;
  final: Finals;
}
export interface SignMakeUp {
  reward: Amounts;
  final: Finals;
  /** Premium coins left. */
  remain: number;
}
export interface SignAwards {
  data: { res: string; name: string; tag: number }[];
}
export interface SignNews {
  data: { description: string; avatarurl: string }[];
}
