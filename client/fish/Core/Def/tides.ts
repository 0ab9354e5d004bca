/**
 * Waves of fish. The server only sends the type of a wave and its groups of fish. Client and server both calculate from that
 * where each fish swims.
 */
export enum TideType {
  /** Pairs of fish on parallel paths. */
  lanes = 3,
  /** A giant fish between two pairs of rings. */
  giantFish,
  /** Arrow heads and rings. */
  arrows,
}

/** Speed of all fish in a wave. */
export const TIDE_SPEED = 80;

/** Positions by "fish_group_member": distance behind the start, and height. */
export type Formation = Record<string, [x: number, y: number]>;

/** The file with the formation. Lanes don't need one. */
export const formationFile = (type: number): string | null =>
  type === TideType.lanes ? null : `common/dataVORN/fishArray_${type === TideType.giantFish ? 1 : 2}`;

/** A fish in a wave. `delay` is the time from the start of the wave in tenths of a second. */
export interface TidePlace {
  path: number;
  y: number;
  delay: number;
}

/** Groups that swim in pairs, each on two lanes. All others swim on the lane after theirs. */
const PAIRED = 3;
const PAIR_DELAY = 10;
const SINGLE_DELAY = 60;

/** The path of formations, the position of their first fish, and the time in which they swim one pixel. */
const FORMATION_LANE = 7;
const HEAD = 40;
const PIXEL_DELAY = 1.0625 / 6;

/** Group and member are counted from 0. Returns null if the formation has no such fish. */
export function placeInTide(type: number, formation: Formation, group: number, member: number): TidePlace | null {
  if (type !== TideType.lanes) {
    const at = formation[`fish_${group + 1}_${member + 1}`];
    return at ? { path: FORMATION_LANE, y: at[1], delay: (at[0] - HEAD) * PIXEL_DELAY } : null;
  }
  return group < PAIRED
    ? { path: 2 * group + (member % 2), y: 0, delay: PAIR_DELAY * Math.ceil((member + 1) / 2) }
    : { path: 2 * PAIRED, y: 0, delay: SINGLE_DELAY * (group - PAIRED + 1) };
}
