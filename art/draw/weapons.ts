// Warheads and the sea god's trident. Both point up. The shading is symmetrical, because they turn.
import { C } from './colours.ts';
import { box, disc, group, line, linear, nextId, path, radial, spark } from './svg.ts';

/**
 * Draws the warheads and the trident as SVG strings around 0,0, shaded from four-colour ramps.
 * `tube` and `gem` turn a ramp into a gradient with a fresh id. `tube` returns the definition and
 * the fill apart, so one definition serves several shapes, while `gem` writes its definition in
 * front of its discs. The two public functions join their pieces in painting order, with the
 * definitions first.
 */
type Ramp = [deep: string, mid: string, light: string, shine: string];

/**
 * The order of the keys is the rank that `warhead` draws from, so moving or inserting a metal
 * changes the stripes and extras of others. `satisfies` checks the ramps but keeps the exact keys
 * for Metal.
 */
export const METALS = {
  copper: { hull: ['#6B2C0C', '#C46E30', '#F0A868', '#FFE6C8'], trim: ['#0B4A48', '#169A8C', '#4FD8BC', '#D2FFF0'] },
  silver: { hull: ['#3E5C82', '#93B2D2', '#D5E6F5', '#FFFFFF'], trim: ['#0A3478', '#1670D0', '#4FB8F8', '#D6F4FF'] },
  gold: { hull: ['#8A4308', '#F09A12', '#FFD94E', '#FFFBD8'], trim: ['#7D1220', '#DE2B34', '#FF6E54', '#FFD2BE'] },
  diamond: { hull: ['#2C1070', '#7438DC', '#B488FF', '#F4E8FF'], trim: ['#8A4308', '#F09A12', '#FFD94E', '#FFFBD8'] },
} satisfies Record<string, { hull: Ramp; trim: Ramp }>;
export type Metal = keyof typeof METALS;

const INKED = `stroke="${C.ink}" stroke-width="3.2" stroke-linejoin="round"`;
/**
 * Needs a drawing of the right half; the copy is mirrored at x = 0.
 */
const both = (s: string): string => s + group(s, 'scale(-1 1)');

/** A round surface: the definition, and the fill that uses it. */
function tube([deep, mid, light, shine]: Ramp): [string, string] {
  const id = `tube${nextId()}`;
  // Up the ramp to the shine and back down. Colours and offsets are paired by index, so both lists
  // must keep the same length.
  const colours = [deep, mid, light, shine, light, mid, deep];
  const stops = [0, 0.14, 0.3, 0.42, 0.58, 0.84, 1].map((at, i): [number, string] => [at, colours[i]]);
  return [linear(id, stops, 'x1="0" y1="0" x2="1" y2="0"'), `url(#${id})`];
}

function gem(x: number, y: number, r: number, [deep, mid, light, shine]: Ramp): string {
  const id = `gem${nextId()}`;
  // Brightest in the middle, at 0, 1/3, 2/3 and 1. The centre set below lies up and to the left,
  // towards the white glint.
  const stops = [shine, light, mid, deep].map((colour, i): [number, string] => [i / 3, colour]);
  return (
    radial(id, stops, 'cx=".4" cy=".32" r=".75"') +
    disc(x, y, r + 3.5, 'url(#brass)', `stroke="${C.ink}" stroke-width="2.4"`) +
    disc(x, y, r, `url(#${id})`, `stroke="${C.ink}" stroke-width="1.4"`) +
    disc(x - r * 0.32, y - r * 0.38, r * 0.22, '#fff')
  );
}

/** A warhead, 96 × 140. More valuable metals have more stripes. */
export function warhead(metal: Metal): string {
  const { hull, trim } = METALS[metal];
  const [hullDef, hullFill] = tube(hull);
  const [trimDef, trimFill] = tube(trim);
  // Copper is 0 and diamond 3. Wings start at gold, rank 2, and the spark is for diamond alone.
  const rank = Object.keys(METALS).indexOf(metal);
  const fin =
    path('M16 14C34 20 45 34 45 62L34 53L15 48Z', trim[1], INKED) +
    line('M24 23C33 28 39 37 40 50', trim[3], 2.4, 'opacity=".8"');
  const wing = path('M24 -26C36 -22 42 -12 43 4L26 -2Z', trim[2], INKED);
  // Each stripe lies 6 lower. Diamond's four have their tips at 12, 18, 24 and 30, and the lowest
  // ends at 35, still above the collar that starts at 40. A fifth metal would run into it.
  const stripes = Array.from({ length: rank + 1 }, (_, i) =>
    line(`M-9 ${17 + 6 * i}L0 ${12 + 6 * i}L9 ${17 + 6 * i}`, hull[0], 2.6),
  );
  // Fins and wings come before the hull, which hides their inner edges. Nose, collar, rivets and
  // gem have to follow it to be seen.
  return [
    hullDef + trimDef,
    both(fin + (rank > 1 ? wing : '')),
    path('M-12 48H12L16 63H-16Z', 'url(#steel)', INKED),
    path('M0 -68C18 -56 29 -34 29 -8C29 14 24 36 17 50H-17C-24 36 -29 14 -29 -8C-29 -34 -18 -56 0 -68Z', hullFill, INKED),
    path('M0 -68C12 -60 20 -48 24.5 -35Q0 -27 -24.5 -35C-20 -48 -12 -60 0 -68Z', trimFill, INKED),
    path('M-21 40Q0 46 21 40L17.5 50Q0 55 -17.5 50Z', trimFill, INKED),
    both(disc(19, -24, 1.9, hull[0]) + disc(7, -21.5, 1.9, hull[0])),
    ...stripes,
    gem(0, -4, 8.5, trim),
    line('M-5 -58C-10 -52 -13 -47 -15 -41', '#fff', 3, 'opacity=".85"'),
    rank === 3 ? spark(20, -44, 11, '#fff') : '',
  ].join('');
}

/** The sea god's trident, 104 wide and 236 high. */
export function trident(): string {
  const [goldDef, gold] = tube(METALS.gold.hull);
  const [blueDef, blue] = tube(METALS.silver.trim);
  const [steelDef, steel] = tube(METALS.silver.hull);
  // The right-hand prong only. It starts at x 4, so the mirrored pair leaves a gap in the middle,
  // which the upper shaft and the gem cover because they are painted later.
  const prong =
    path('M4 -20C30 -20 44 -32 42 -68L33 -68C33 -44 24 -36 4 -36Z', 'url(#brass)', INKED) +
    path('M39 -102L49 -62L38 -67L25 -60Z', steel, INKED) +
    path('M8 -16C20 -14 27 -7 28 4C21 -2 14 -2 7 0Z', METALS.silver.trim[2], INKED);
  return [
    goldDef + blueDef + steelDef,
    box(-6.5, -20, 13, 122, 5, gold, INKED),
    box(-9, 30, 18, 44, 6, blue, INKED),
    ...[40, 50, 60].map(y => line(`M-7 ${y + 5}L7 ${y}`, C.ink, 1.8, 'opacity=".55"')),
    ...[24, 72].map(y => box(-11.5, y, 23, 8, 4, gold, INKED)),
    path('M0 115L11 98L0 88L-11 98Z', steel, INKED),
    both(prong),
    box(-5.5, -82, 11, 56, 3, gold, INKED),
    path('M0 -115L15 -70L0 -77L-15 -70Z', steel, INKED),
    gem(0, -24, 10.5, METALS.silver.trim),
  ].join('');
}
