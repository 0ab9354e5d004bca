// Turrets. They turn about 0,0, and the barrel points up. The shading is symmetrical, because they turn.
import { C } from './colours.ts';
import { rivet } from './controls.ts';
import { SKINS } from './skins.ts';
import { box, disc, group, linear, nextId, path } from './svg.ts';

/**
 * Builds the two halves of a turret as SVG strings around 0,0: `base` stacks ever smaller discs
 * into a round mount, and `gun` draws barrel and hub in the colours of one SKINS entry. The
 * mount's eight rivets sit at radius 39, midway on the rim between 34 and 44. The mount relies on
 * gradients the picture must define, while `gun` brings its own.
 */
export const base = (rim = 'url(#brass)') =>
  disc(0, 7, 47, C.night, 'opacity=".35"') +
  disc(0, 0, 47, C.ink) +
  disc(0, 0, 44, rim) +
  disc(0, 0, 34, '#5A2500') +
  disc(0, 0, 32.5, 'url(#enamelD)') +
  disc(0, 0, 32.5, 'none', 'stroke="#4FA3E8" stroke-width="1.5" opacity=".6"') +
  Array.from({ length: 8 }, (_, i) =>
    rivet(39 * Math.cos((i * Math.PI) / 4 + 0.39), 39 * Math.sin((i * Math.PI) / 4 + 0.39), 2.6),
  ).join('');

export const gun = (id: number) => {
  const skin = SKINS[id];
  // A fresh id for each call, since two guns in one picture with the same id would both get the
  // first one's gradient.
  const tube = `gx${nextId()}`;
  const fill = `url(#${tube})`;
  // The gradient spans the bounding box of whatever it fills, so one definition suits the barrel,
  // muzzle and body, though their widths differ.
  const [edge, shade, light] = skin.tube;
  const line = `stroke="${skin.ink}" stroke-width="5" stroke-linejoin="round"`;
  const thin = `stroke="${skin.ink}" stroke-width="3.5" stroke-linejoin="round"`;
  // Made for one side and mirrored at x = 0 below. Both ears are painted before the barrel, which
  // covers where they join.
  const ear = skin.ear(thin);
  return (
    linear(
      tube,
      [
        [0, edge],
        [0.18, shade],
        [0.42, '#FFFDF4'],
        [0.6, light],
        [0.84, shade],
        [1, edge],
      ],
      'x1="0" y1="0" x2="1" y2="0"',
    ) +
    ear +
    group(ear, 'scale(-1 1)') +
    path('M-20 8C-21-18-17-44-16-66H16C17-44 21-18 20 8Z', fill, line) +
    path('M-5 4C-6-18-6-44-5-62', 'none', 'stroke="#fff" stroke-width="3" stroke-linecap="round" opacity=".55"') +
    box(-19.5, -43, 39, 10, 5, skin.band, thin) +
    box(-16, -41.5, 18, 3, 1.5, '#fff', 'opacity=".5"') +
    box(-24, -78, 48, 20, 10, fill, line) +
    `<ellipse cx="0" cy="-72" rx="17" ry="6.5" fill="${skin.ink}"/><ellipse cx="0" cy="-70" rx="12" ry="3.6" fill="${skin.glow}" opacity=".85"/>` +
    (skin.mouth?.(thin) ?? '') +
    box(-26, -14, 52, 42, 19, fill, line) +
    disc(0, 7, 17.5, skin.ink) +
    disc(0, 7, 14.5, skin.dome) +
    '<ellipse cx="-4" cy="3" rx="5" ry="3.5" fill="#fff" opacity=".85" transform="rotate(-30 -4 3)"/>'
  );
};
