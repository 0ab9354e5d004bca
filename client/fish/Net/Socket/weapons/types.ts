import type { Point } from '../../../Core/Event/data.ts';
import type { Amounts } from '../../Web/types.ts';

/** A warhead is refused: its type, and the multiple that it needs. */
export interface WarheadRefusal {
  t: number;
  limit?: number;
}

/** `t` is the warhead's type, `s` the radius of its blast as a share of the field's height. */
export type WarheadSwitch = { u: number; t: number; s: number } & (
  | { state: 1 | 2; l?: undefined }
  /** Thrown at `l`; the report of the blast repeats `n`. */
  | { l: Point; n: number }
);

/** How many of that type are left. */
export interface WarheadSpent {
  t: number;
  final: number;
}

/** Chips that a blast brought, and an award on top: amounts, not totals. */
export interface WarheadWin {
  u: number;
  g: number;
  a: number;
}

/** A point at an edge as the harpoon's owner sees it, and the seconds to get there. */
export type Leg = [x: number, y: number, seconds: number];

export interface HarpoonNews {
  u: number;
  /** Loaded, launched, bounced for the `n`th time, or over with `c` chips won. */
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
  /** A catch is paid `d` times more. */
  | { u: number; e?: false; d: number; w: Amounts; f: Amounts }
  /** The skill is over: what its bets have won together, and of which kind they were. */
  | { u: number; e: true; te: number; t: number };

/** The fish `i` lives on and lets something fall. */
export interface ArmourBreak {
  u: number;
  i: number;
  w: Amounts;
  f: Amounts;
}
