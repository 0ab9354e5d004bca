type Area = [x: number, y: number, width: number, height: number];
type Pair = [x: number, y: number];

/** One layer of an animal. Positions are relative to its centre, with y pointing down. Times are fractions of its cycle. */
export interface Limb {
  /** The area on the sheet, and the position in the resting animal. */
  source: Area;
  place: Area;
  pivot: Pair;
  /** Degrees by which the limb swings to each side. */
  turn?: number;
  /** Makes the limb flexible: the tip swings further, and is late by this fraction of a beat. */
  curl?: number;
  /** Fraction of the height that the limb loses when it flaps. */
  fold?: number;
  /** Fraction by which the limb grows and shrinks. */
  pulse?: number;
  /** The limb appears, moves by this distance and disappears. */
  slide?: Pair;
  /** Number of swings in each cycle, and the delay as a fraction of a swing. */
  beats?: number;
  lag?: number;
  /** The limb is a light, so it has no shadow. */
  light?: boolean;
}

/** An animal made of layers. They come from one picture and are drawn as one mesh. */
export interface Rig {
  limbs: Limb[];
  /** The swimming wave along the body. Its height grows from 0 at `head` to `height` at `tail`. */
  wave: { head: number; tail: number; height: number; length: number; beats: number };
}

const TURN = Math.PI * 2;
/** Distance between the vertices of a flexible limb, in units. */
const MESH = 24;

function cells({ place: [, , width, height], curl, light }: Limb, { wave }: Rig): Pair {
  const across = (size: number) => Math.ceil(size / (light ? MESH * 3 : MESH));
  return [curl || wave.height ? across(width) : 1, curl ? across(height) : 1];
}

/** Calls `visit` for each vertex of each limb, with its position in the limb from 0 to 1. */
function eachCorner(rig: Rig, visit: (limb: Limb, u: number, v: number) => void): void {
  for (const limb of rig.limbs) {
    const [columns, rows] = cells(limb, rig);
    for (let row = 0; row <= rows; row++)
      for (let column = 0; column <= columns; column++) visit(limb, column / columns, row / rows);
  }
}

/** Texture coordinates and triangles for a sheet of this size. */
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

/** All vertices at a time from 0 to 1. */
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
