import type { Point } from '../../../Core/Event/data.ts';
import type { Amounts } from '../../Web/types.ts';

/** A refused warhead: its type, and the multiple that is needed for it. */
export interface WarheadRefusal {
  t: number;
  limit?: number;
}

/** `t` is the type of the warhead, and `s` the radius of its blast as a fraction of the field's height. */
export type WarheadSwitch = { u: number; t: number; s: number } & (
  | { state: 1 | 2; l?: undefined }
  /** The warhead flies to `l`. `n` is sent back with the fish in the blast. */
  | { l: Point; n: number }
);

/** The remaining number of warheads of this type. */
export interface WarheadSpent {
  t: number;
  final: number;
}

/** Chips for a blast, and an additional award. These are amounts, not totals. */
export interface WarheadWin {
  u: number;
  g: number;
  a: number;
}

/** A point at the edge of the screen as the harpoon's owner sees it, and the seconds until the harpoon gets there. */
export type Leg = [x: number, y: number, seconds: number];

export interface HarpoonNews {
  u: number;
  /** 0: loaded. 1: launched. 2: bounced for the `n`th time. 3: finished, with an award of `c` chips. */
  a: 0 | 1 | 2 | 3;
  p?: Leg[];
  n?: number;
  c?: number;
}

export interface HarpoonAim {
  u: number;
  p: Point;
  t: number;
}

export type LuckyBet =
  /** The award of a catch is multiplied by `d`. */
  | { u: number; e?: false; d: number; w: Amounts; f: Amounts }
  /** The skill is over: the total award and the type of the bets. */
  | { u: number; e: true; te: number; t: number };

/** The fish `i` drops something, but is not caught. */
export interface ArmourBreak {
  u: number;
  i: number;
  w: Amounts;
  f: Amounts;
}
