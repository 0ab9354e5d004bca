import type { Amounts } from '../types.ts';

/** The sectors of the two wheels, clockwise from the top one. */
export interface BossWheels {
  multi: number[];
  /** Each sector has one prop. */
  base: Amounts[];
}

export interface BossDraw {
  /** Where the wheels stop. */
  pot: [multiple: number, base: number];
  award: Amounts;
  final: Amounts;
}
