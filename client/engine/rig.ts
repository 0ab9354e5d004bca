type Area = [x: number, y: number, width: number, height: number];
type Pair = [x: number, y: number];

/** One layer of a figure. Places count from the figure's middle, y down; times in parts of the figure's cycle. */
export interface Limb {
  /** Where the part lies on the sheet, and in the resting figure. */
  source: Area;
  place: Area;
  pivot: Pair;
  /** Degrees that it swings to each side. */
  turn?: number;
  /** Makes it supple: the swing grows towards the tip and gets there late by this part of a beat. */
  curl?: number;
  /** Part of its height that it loses as it flaps. */
  fold?: number;
  /** Part of its size by which it swells and shrinks. */
  pulse?: number;
  /** A part that appears, travels this way and vanishes. */
  slide?: Pair;
  /** Swings in one cycle, and the part of a swing that it is behind. */
  beats?: number;
  lag?: number;
  /** The part is a glow, so it throws no shadow. */
  light?: boolean;
}

/** An animal in layers, all cut from one picture and drawn as one mesh. */
export interface Rig {
  limbs: Limb[];
  /** Runs down the body, growing from nothing at `head` to `height` at `tail`. */
  wave: { head: number; tail: number; height: number; length: number; beats: number };
}

const TURN = Math.PI * 2;
/** Units between the corners of what bends. */
const MESH = 24;

function cells({ place: [, , width, height], curl, light }: Limb, { wave }: Rig): Pair {
  const across = (size: number) => Math.ceil(size / (light ? MESH * 3 : MESH));
  return [curl || wave.height ? across(width) : 1, curl ? across(height) : 1];
}

/** Calls back for each corner of each limb, with its place in the limb from 0 to 1. */
function eachCorner(rig: Rig, visit: (limb: Limb, u: number, v: number) => void): void {
  for (const limb of rig.limbs) {
    const [columns, rows] = cells(limb, rig);
    for (let row = 0; row <= rows; row++)
      for (let column = 0; column <= columns; column++) visit(limb, column / columns, row / rows);
  }
}

/** Texture places and triangles, for a sheet of that size. */
export function weave(rig: Rig, sheet: { width: number; height: number }): { uvs: Float32Array; indices: Uint32Array } {
  const uvs: number[] = [];
  eachCorner(rig, ({ source: [x, y, width, height] }, u, v) => {
    uvs.push((x + u * width) / sheet.width, (y + v * height) / sheet.height);
  });
  const indices: number[] = [];
  let first = 0;
  for (const limb of rig.limbs) {
    const [columns, rows] = cells(limb, rig);
    for (let cell = 0; cell < columns * rows; cell++) {
      const upper = first + cell + Math.floor(cell / columns);
      const lower = upper + columns + 1;
      indices.push(upper, upper + 1, lower, upper + 1, lower + 1, lower);
    }
    first += (columns + 1) * (rows + 1);
  }
  return { uvs: Float32Array.from(uvs), indices: Uint32Array.from(indices) };
}

function swung(limb: Limb, u: number, v: number, time: number): Pair {
  const { place, pivot, turn = 0, curl = 0, fold = 0, pulse = 0, slide, beats = 1, lag = 0 } = limb;
  const beat = time * beats - lag;
  let dx = place[0] + u * place[2] - pivot[0];
  let dy = place[1] + v * place[3] - pivot[1];
  if (slide) {
    const gone = beat - Math.floor(beat);
    const size = Math.sin(gone * Math.PI) ** 2;
    return [pivot[0] + slide[0] * gone + dx * size, pivot[1] + slide[1] * gone + dy * size];
  }
  const out = curl ? Math.hypot(dx, dy) / Math.max(place[2], place[3]) : 1;
  const angle = (turn / 360) * TURN * out * Math.sin((beat - curl * out) * TURN);
  const size = 1 + pulse * Math.sin(beat * TURN);
  dx *= size;
  dy *= size * (1 - fold * (0.5 + 0.5 * Math.cos(beat * TURN)));
  const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
  return [pivot[0] + dx * cos - dy * sin, pivot[1] + dx * sin + dy * cos];
}

/** All corners at a time from 0 to 1. */
export function poseAt(rig: Rig, time: number): Float32Array {
  const { head, tail, height, length, beats } = rig.wave;
  const corners: number[] = [];
  eachCorner(rig, (limb, u, v) => {
    const [x, y] = swung(limb, u, v, time);
    const behind = Math.max(0, head - x);
    const strength = Math.min(1, behind / (head - tail)) ** 1.4;
    corners.push(x, y + height * strength * Math.sin((time * beats - behind / length) * TURN));
  });
  return Float32Array.from(corners);
}
