// Turrets, their shots and nets. The pivot is 0,0 and the barrel points up; shaded symmetrically, since it turns.
import { C } from './colours.ts';
import { rivet } from './controls.ts';
import { SKINS, type Skin } from './skins.ts';
import { box, disc, f, group, linear, nextId, path } from './svg.ts';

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
  const tube = `gx${nextId()}`;
  const fill = `url(#${tube})`;
  const [edge, shade, light] = skin.tube;
  const line = `stroke="${skin.ink}" stroke-width="5" stroke-linejoin="round"`;
  const thin = `stroke="${skin.ink}" stroke-width="3.5" stroke-linejoin="round"`;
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

const shot = ([light, body, heart]: Skin['shot'], x: number, y: number, k: number) =>
  group(
    path('M0 64C-7 40-9 14-9 0H9C9 14 7 40 0 64Z', body, 'opacity=".38"') +
      path('M0 44C-4 28-5 12-5 0H5C5 12 4 28 0 44Z', light, 'opacity=".8"') +
      path('M0-22C9-16 11-6 11 2C11 10 6 14 0 14C-6 14-11 10-11 2C-11-6-9-16 0-22Z', body, `stroke="${C.ink}" stroke-width="3"`) +
      path('M0-17C6-12 8-5 8 1C8 7 4 10 0 10C-4 10-8 7-8 1C-8-5-6-12 0-17Z', light) +
      `<ellipse cx="-2" cy="-5" rx="3.2" ry="6" fill="${heart}"/>`,
    `translate(${x} ${y}) scale(${k})`,
  );
/** One to three shots side by side. */
export const bullet = (id: number, level: number) => {
  const { shot: colours } = SKINS[id];
  if (level === 1) return shot(colours, 0, 0, 1);
  if (level === 2) return shot(colours, -10, 3, 0.9) + shot(colours, 10, 3, 0.9);
  return shot(colours, -17, 9, 0.8) + shot(colours, 17, 9, 0.8) + shot(colours, 0, -3, 1.1);
};

/** A bulged diamond mesh in a rope ring with eight floats. */
export const net = (id: number, R: number) => {
  const [light, body, heart] = SKINS[id].shot;
  const rim = heart === '#FFFFFF' ? light : body;
  let mesh = '';
  for (const turn of [45, 135]) {
    const [cos, sin] = [Math.cos((turn * Math.PI) / 180), Math.sin((turn * Math.PI) / 180)];
    const at = (p: number, v: number) => `${f(R * (p * cos - v * sin))} ${f(R * (p * sin + v * cos))}`;
    for (const u of [-0.8, -0.5, -0.17, 0.17, 0.5, 0.8]) {
      const w = Math.sqrt(1 - u * u);
      mesh += `M${at(-w, u)}Q${at(0, u * 1.5)} ${at(w, u)}`;
    }
  }
  const floats = Array.from({ length: 8 }, (_, i) =>
    group(
      box(
        -R * 0.13,
        -R * 0.085,
        R * 0.26,
        R * 0.17,
        R * 0.08,
        i % 2 ? '#fff' : rim,
        `stroke="${C.ink}" stroke-width="${f(Math.max(1.2, R * 0.03))}"`,
      ),
      `rotate(${f(45 * i + 11.5)}) translate(${f(R)} 0) rotate(90)`,
    ),
  );
  return (
    disc(0, 0, R, '#EAF8FF', 'opacity=".14"') +
    path(mesh, 'none', `stroke="${C.ink}" stroke-width="${f(R * 0.085)}" stroke-linecap="round" opacity=".5"`) +
    path(mesh, 'none', `stroke="${heart}" stroke-width="${f(R * 0.042)}" stroke-linecap="round"`) +
    disc(0, 0, R, 'none', `stroke="${C.ink}" stroke-width="${f(R * 0.14)}"`) +
    disc(0, 0, R, 'none', `stroke="${light}" stroke-width="${f(R * 0.08)}"`) +
    floats.join('')
  );
};
