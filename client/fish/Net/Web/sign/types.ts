import type { Amounts, Finals } from '../types.ts';

export interface SignDay {
  a: Amounts;
  /** Only set for today: whether the award can be claimed. */
  t?: boolean;
  /** Whether the award was claimed. */
  e: boolean;
  /** Whether the day has a tag for nobles. */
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
  /** Remaining premium coins. */
  remain: number;
}
export interface SignAwards {
  data: { res: string; name: string; tag: number }[];
}
export interface SignNews {
  data: { description: string; avatarurl: string }[];
}
