// Parts of the celebrations: medals, plates for amounts, and rays of light.
import { C } from '../draw/colours.ts';
import { EMBER, LAGOON, medallion } from '../draw/regalia.ts';
import { engraved, gold } from '../draw/seaGod/brush.ts';
import { box, group, linear, path, place } from '../draw/svg.ts';
import { pic, recipes } from '../recipe.ts';

/** A dark plate with a thick rim. */
const plate = (w: number, h: number, r: number, rim: number) => {
  const inset = (by: number, fill: string, o = '') => box(by, by, w - 2 * by, h - 2 * by, r - by, fill, o);
  return (
    inset(0, C.ink) +
    inset(2.5, 'url(#brass)') +
    inset(2.5 + rim, '#6B3206') +
    inset(4 + rim, 'url(#plate)') +
    inset(5.5 + rim, 'none', 'stroke="#4FA3E8" stroke-width="1.5" opacity=".6"') +
    box(rim + 10, rim + 6, w - 2 * rim - 20, (h - 2 * rim) * 0.3, 8, '#fff', 'opacity=".1"')
  );
};

/** The left or right ornament of a plate: three golden waves. */
const wing = () =>
  gold('M0 52Q64 84 118 48Q92 104 0 96Z') +
  gold('M0 4Q90 40 152-14Q142 66 0 62Z', { inner: engraved('M10 38Q92 52 136 12') }) +
  gold('M0-50Q78-16 122-76Q108-92 92-78Q92-112 130-110Q172-98 156-44Q124 22 0 14Z', {
    inner: engraved('M10-14Q118 8 142-72'),
  });

/** A soft ray of light. It begins at the lower end. */
const beam = () =>
  linear('ray', [
    [0, '#FFE9A0', 0],
    [0.55, '#FFDC7A', 0.5],
    [1, '#FFF6D0', 0.95],
  ]) + group(path('M4 8H60L35 318H29Z', 'url(#ray)'), '', 'filter="url(#b4)"');

const flare = () =>
  linear(
    'flare',
    [
      [0, '#FFE9A0', 0],
      [0.5, '#FFFFFF', 1],
      [1, '#FFE9A0', 0],
    ],
    'x1="0" y1="0" x2="1" y2="0"',
  ) +
  group(path('M0 24Q160 18 160 12Q160 18 320 24Q160 30 160 36Q160 30 0 24Z', 'url(#flare)'), '', 'filter="url(#b2)"') +
  path('M20 24Q150 23 160 20Q170 23 300 24Q170 25 160 28Q150 25 20 24Z', '#fff');

/** The band behind the largest prize. The game stretches it to the width of the screen. */
const band = () =>
  linear('silk', [
    [0, '#7A0E3A', 0.96],
    [0.5, '#C2183A', 0.96],
    [1, '#5A0A3A', 0.96],
  ]) +
  box(0, 8, 16, 184, 0, 'url(#silk)') +
  [0, 184].map(y => box(0, y, 16, 16, 0, C.ink) + box(0, y + 2.5, 16, 11, 0, 'url(#brass)')).join('');

export default recipes({
  'win/medal': pic(200, 200, () => place(medallion(92, LAGOON), 100, 100)),
  'win/crest': pic(300, 300, () => place(medallion(140, EMBER), 150, 150)),
  'win/wing': pic(176, 232, () => place(wing(), 4, 118)),
  'win/plate': pic(96, 72, () => plate(96, 72, 24, 5), [30, 26, 30, 26]),
  'win/beam': pic(64, 324, beam),
  'win/flare': pic(320, 48, flare),
  'win/band': pic(16, 200, band),
});
