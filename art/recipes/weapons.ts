// Weapons that replace the turret, and their crosshairs.
import { C } from '../draw/colours.ts';
import { disc, group, line, path, place } from '../draw/svg.ts';
import { METALS, type Metal, trident, warhead } from '../draw/weapons.ts';
import { each, pic, recipes } from '../recipe.ts';

/**
 * Quarter turns about 0, 0, so s has to be drawn around that point and needs to fill only one
 * quarter.
 */
const fourTimes = (s: string): string => [0, 90, 180, 270].map(turn => group(s, `rotate(${turn})`)).join('');
/**
 * The ink goes first and is 5 wider, which leaves a border of 2.5 on either side of the colour. In
 * the other order the ink would cover it.
 */
const inked = (d: string, colour: string, width: number): string => line(d, C.ink, width + 5) + line(d, colour, width);

/**
 * The arc stops 22 short of both axes, so the four copies leave gaps at the top, the bottom and
 * the sides. With its ink the line is 12 wide and reaches 85 + 6 = 91, inside the 95 that the
 * picture has on each side.
 */
const aimRing = () =>
  fourTimes(inked('M22 -82A85 85 0 0 1 82 -22', C.brass, 7) + line('M30 -79A84 84 0 0 1 62 -57', '#FFF6BE', 2.5));
/**
 * The circle ends .1 beside its start, because SVG draws nothing for an arc whose two ends
 * coincide.
 */
const aimCross = () =>
  disc(0, 0, 58, C.coral, 'opacity=".2"') +
  inked('M0 -58A58 58 0 1 1 -.1 -58', C.coral, 5) +
  fourTimes(path('M0 -34L12 -74L0 -68L-12 -74Z', '#fff', `stroke="${C.ink}" stroke-width="3" stroke-linejoin="round"`)) +
  disc(0, 0, 8, C.coral, `stroke="#fff" stroke-width="3"`);

/**
 * Three nested shapes from the outside in: a blurred orange one, then yellow, then white. The tip
 * points down to y = 118, and the picture of 130 leaves room for the blur below it.
 */
const flame = () =>
  path('M0 118C-8 84 -26 56 -22 22C-19 2 19 2 22 22C26 56 8 84 0 118Z', '#FF6A1E', 'filter="url(#b4)"') +
  path('M0 88C-6 64 -16 44 -14 22C-12 6 12 6 14 22C16 44 6 64 0 88Z', '#FFD040') +
  path('M0 56C-4 44 -8 34 -7 20C-6 10 6 10 7 20C8 34 4 44 0 56Z', '#fff');

/** A filter that makes the edges of flames and smoke irregular. */
const roughly = (id: string, scale: number, seed: number): string =>
  `<filter id="${id}" x="-30%" y="-30%" width="160%" height="160%"><feTurbulence type="fractalNoise" baseFrequency=".024" numOctaves="3" seed="${seed}" result="n"/><feDisplacementMap in="SourceGraphic" in2="n" scale="${scale}" xChannelSelector="R" yChannelSelector="G"/><feGaussianBlur stdDeviation=".9"/></filter>`;

/**
 * The two filters need different ids because both are in the same picture. Each moves the edges by
 * at most half its scale, so up to 35 for the scale 70.
 */
const fireball = (): string => {
  // Eight discs in a circle around -17, -17, the centre that the first glowing disc below shares.
  const billows = (away: number, size: number, colour: string) =>
    Array.from({ length: 8 }, (_, i) => {
      // 0.785 is about an eighth of a full turn in radians, so eight steps close the circle. The
      // 0.3 only turns it a little.
      const [x, y] = [Math.cos(i * 0.785 + 0.3), Math.sin(i * 0.785 + 0.3)];
      // Every second disc is smaller, which makes the outline uneven: with size 48 the radii
      // alternate between 41.28 and 48.
      return disc(x * away - 17, y * away - 17, size * (i % 2 ? 1 : 0.86), colour);
    }).join('');
  // The order is from back to front. The three colours reach 70 + 48 = 118, 67 + 41 = 108 and 59 +
  // 37 = 96 from their centre, so each leaves a rim of the one before it visible.
  return (
    roughly('ragged', 70, 4) +
    roughly('licked', 76, 9) +
    group(billows(70, 48, '#7A1420') + billows(67, 41, '#E23A18') + billows(59, 37, '#FF7A14'), '', 'filter="url(#ragged)"') +
    group(
      disc(-17, -17, 76, '#FFA01A') + disc(-19, -19, 58, '#FFD83A') + disc(-21, -21, 42, '#FFF6BE'),
      '',
      'filter="url(#licked)"',
    ) +
    disc(-4, -6, 30, '#fff', 'filter="url(#b10)"')
  );
};

/** Dark smoke after the fire. */
function smoke(): string {
  // Each lighter disc is smaller and lies further up and to the left, as if lit from there. With
  // size 40 the second has radius 32.8 and is moved by 4 and 5.6.
  const billow = (x: number, y: number, size: number) =>
    disc(x, y, size, '#3A2440') +
    disc(x - size * 0.1, y - size * 0.14, size * 0.82, '#6B3B4A') +
    disc(x - size * 0.2, y - size * 0.3, size * 0.52, '#A8604E');
  // The opacity belongs to the whole group, so overlapping discs don't show through each other.
  // The large billow in the middle comes last and covers the inner edges of the others.
  return (
    roughly('billowing', 56, 17) +
    group(
      [
        [-44, 30, 40],
        [48, 34, 38],
        [4, 52, 42],
        [-56, -18, 36],
        [60, -14, 38],
        [-18, -48, 40],
        [32, -46, 36],
        [4, 4, 52],
      ]
        .map(([x, y, size]) => billow(x - 9, y - 9, size))
        .join(''),
      '',
      'filter="url(#billowing)" opacity=".85"',
    )
  );
}

/** A glowing shard with its tail. */
const shard = (): string =>
  path('M0 -16C9 0 5 40 0 74C-5 40 -9 0 0 -16Z', '#FF8A1E', 'opacity=".75" filter="url(#b2)"') +
  path('M0 -12C5 0 3 24 0 44C-3 24 -5 0 0 -12Z', '#FFE04A') +
  path('M-9 -6L2 -18L10 -5L4 8L-7 6Z', '#5A2A22', `stroke="${C.ink}" stroke-width="2.5" stroke-linejoin="round"`) +
  path('M-5 -6L2 -14L6 -6Z', '#FFB01E');

/**
 * The scale of 0.9 keeps the smoke inside its picture: the leftmost billow reaches 56 + 9 + 36 =
 * 101 from the origin, which becomes about 91 of the 100 available, before the filter moves the
 * edges.
 */
export default recipes({
  ...each(Object.keys(METALS) as Metal[], metal => [
    `weapons/warhead_${metal}`,
    pic(100, 144, () => place(warhead(metal), 50, 73)),
  ]),
  'weapons/flame': pic(72, 130, () => place(flame(), 36, 2)),
  'weapons/fireball': pic(280, 280, () => place(fireball(), 140, 140)),
  'weapons/smoke': pic(200, 200, () => place(smoke(), 100, 100, 0.9)),
  'weapons/shard': pic(40, 110, () => place(shard(), 20, 26)),
  'weapons/aim_ring': pic(190, 190, () => place(aimRing(), 95, 95)),
  'weapons/aim_cross': pic(160, 160, () => place(aimCross(), 80, 80)),
  'weapons/trident': pic(108, 240, () => place(trident(), 54, 120)),
  'weapons/chevron': pic(56, 38, () => inked('M9 29L28 10L47 29', C.foam, 8)),
});
