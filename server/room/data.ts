/** What the rooms need to know of the game's data files. */

export interface FishRow {
  type: number;
  name: string;
  speed: number;
  score: number;
  health: number;
}

/** Points [x, y, heading] of a swim path in the 1280 × 720 field. */
export type Path = readonly (readonly number[])[];

/** What a turret does during the speed skill beside firing. */
export interface Trick {
  /** Catches are bets that may pay several times. */
  fate?: boolean;
  /** How many times more golden points a catch brings, with the weight of each. */
  alchemy?: [times: number, weight: number][];
  /** Seconds for which a hit may freeze its fish. */
  frost?: number;
}

export interface Skin {
  /** Cost factor and extra barrels of a volley while the speed skill runs. */
  cost: number;
  shadows: number;
  sides: number;
  /** Fish that one bullet passes through before it is spent. */
  pierces: number;
  /** Shots come this much faster: 0.2 means a fifth. */
  rate: number;
  trick?: Trick;
}

export interface GameData {
  fish(type: number): FishRow | undefined;
  path(id: number): Path | undefined;
  /** Places of the members of a formation, by "fish_group_member". */
  formation(kind: number): Record<string, number[]>;
  skin(battery: number): Skin;
}

const line = (n: number, at: (i: number) => number[]): Path => Array.from({ length: n }, (_, i) => [...at(i), 180]);
const wave = (swing: number, length: number): Path => line(212, i => [1380 - 7 * i, 360 + swing * Math.sin((7 * i) / length)]);

/** Paths 0 to 7 are not files: every client draws them for itself. */
export const LANES: readonly Path[] = [
  line(212, i => [1380 - 7 * i, 560]),
  line(212, i => [1380 - 7 * i, 160]),
  wave(180, 180),
  wave(-180, 180),
  wave(100, 120),
  wave(-100, 120),
  line(212, i => [1380 - 7 * i, 360]),
  line(230, i => [1300 - 6 * i, 0]),
];
