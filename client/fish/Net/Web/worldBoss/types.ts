import type { Amounts } from '../types.ts';

/** The sectors of the two wheels, clockwise from the top. */
export interface BossWheels {
  multi: number[];
  /** One prop each. */
  base: Amounts[];
}

export interface BossDraw {
  /** Where the wheels stop. */
  pot: [multiple: number, base: number];
  award: Amounts;
  final: Amounts;
}
