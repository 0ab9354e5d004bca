// The angling garden: its pond, a site on it, and the rods.

import { C } from '../../draw/colours.ts';
import { framed } from '../../draw/framed.ts';
import { icon } from '../../draw/icons.ts';
import { float, RODS, type Rod, rod } from '../../draw/rods.ts';
import { cloud, waves } from '../../draw/scene.ts';
import { animal, silhouette } from '../../draw/stars/index.ts';
import { box, group, line, linear, path, place } from '../../draw/svg.ts';
import { each, pic, recipes } from '../../recipe.ts';

const [W, H] = [866, 524];

const pad = (x: number, y: number, size: number, turn = 0) =>
  place(
    group(path('M0 0L27-8A28 28 0 1 0 27 8Z', '#46B85A', 'stroke="#2C8A44" stroke-width="2"'), `scale(1 .45) rotate(${turn})`),
    x,
    y,
    size,
  );

const pond = () =>
  linear('air', [
    [0, '#8FDCFF'],
    [1, '#E6FAFF'],
  ]) +
  linear('pond', [
    [0, '#4FD0E0'],
    [1, '#1172BE'],
  ]) +
  box(0, 0, W, 100, 0, 'url(#air)') +
  cloud(210, 40, 0.5) +
  cloud(700, 30, 0.4) +
  path('M0 84Q70 34 160 66T340 62T560 68T740 56T866 70V100H0Z', '#6CCB8A') +
  box(0, 84, W, H, 0, 'url(#pond)') +
  group([130, 250, 370, 480].map((y, i) => waves(y, '#fff', '#1172BE', 5, 90 + 14 * i, i * 2, W)).join(''), '', 'opacity=".07"') +
  [
    [390, 300, 0],
    [650, 505, 1],
    [190, 500, 0],
    [820, 290, 1],
  ]
    .map(([x, y, flip]) => group(silhouette(120, 44, C.night), `translate(${x} ${y}) scale(${flip ? 1 : -1} 1)`, 'opacity=".18"'))
    .join('') +
  pad(385, 110, 0.8, 40) +
  pad(622, 296, 0.9, 200) +
  pad(846, 500, 1.1, 120) +
  pad(392, 508, 1, 300) +
  icon('lotus', 622, 286, 30);

/** A landing of planks, and the ring of open water beside it. */
const site = () =>
  `<ellipse cx="146" cy="84" rx="70" ry="26" fill="${C.abyss}" opacity=".35"/>` +
  '<ellipse cx="146" cy="84" rx="70" ry="26" fill="none" stroke="#BFF0FF" stroke-width="2.5" opacity=".6"/>' +
  [14, 70].map(x => box(x, 84, 13, 34, 4, '#6B3206', `stroke="${C.ink}" stroke-width="2.5"`)).join('') +
  path('M16 58H84L94 86V96H4V86Z', '#8F4A1A', `stroke="${C.ink}" stroke-width="3" stroke-linejoin="round"`) +
  path('M17 60H83L92 86H6Z', '#E0A05A') +
  line('M33 60L27 86M50 60V86M67 60L72 86', '#8F4A1A', 2);

export default recipes({
  'fortune/angling/pond': pic(W, H, () => framed(W, H, pond())),
  'fortune/angling/site': pic(220, 122, site),
  ...each(Object.keys(RODS) as Rod[], key => [`fortune/angling/${key}`, pic(140, 110, () => rod(key))]),
  /** The line, with the float at its end. */
  'fortune/angling/float': pic(24, 104, () => line('M12 1V80', '#fff', 1.5) + float(12, 91)),
  'fortune/angling/ripple': pic(
    80,
    32,
    () => '<ellipse cx="40" cy="16" rx="37" ry="13" fill="none" stroke="#fff" stroke-width="2.5"/>',
  ),
  'fortune/angling/fish': pic(84, 84, () => animal(127, 42, 42, 68, { left: true, rot: 55 })),
});
