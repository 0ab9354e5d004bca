import type { Formation, TideType } from '#fish/Core/Def/tides';

/** The data files of the game, as the rooms need them. */

export interface FishRow {
  type: number;
  name: string;
  /** Measure word for a number of these animals, unless it is 条. */
  measure?: string;
  speed: number;
  score: number;
  health: number;
}

/** A swim path: points [x, y, heading] in the 1280 × 720 field. */
export type Path = readonly (readonly number[])[];

/** A special effect of a turret during the speed skill. */
export interface Trick {
  /** If true, catches can pay several times their value. */
  fate?: boolean;
  /** Possible factors for gold points, with their weights. */
  alchemy?: [times: number, weight: number][];
  /** Seconds for which a hit can freeze a fish. */
  frost?: number;
}

export interface Skin {
  /** Price factor and additional barrels during the speed skill. */
  cost: number;
  shadows: number;
  sides: number;
  /** Number of fish that one bullet can hit. */
  pierces: number;
  /** How much faster the turret fires. 0.2 means 20 %. */
  rate: number;
  trick?: Trick;
}

export interface GameData {
  fish(type: number): FishRow | undefined;
  path(id: number): Path | undefined;
  formation(type: TideType): Formation;
  skin(battery: number): Skin;
}

const line = (n: number, at: (i: number) => number[]): Path => Array.from({ length: n }, (_, i) => [...at(i), 180]);
const wave = (swing: number, length: number): Path => line(212, i => [1380 - 7 * i, 360 + swing * Math.sin((7 * i) / length)]);

/** Paths 0 to 7. There are no files for them, because the client calculates them. */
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
