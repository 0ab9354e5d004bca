// Own props where the icon set has none, in a 64 box.
import { C } from './colours.ts';
import { card, coin } from './currency.ts';
import { icon } from './icons.ts';
import { box, box64, disc, f, group, path, spark } from './svg.ts';

export const stall = (x: number, y: number, R: number) =>
  box64(
    box(-27, -8, 54, 36, 5, C.ink, `stroke="${C.ink}" stroke-width="5"`) +
      box(-27, -8, 54, 36, 5, '#8A4308') +
      box(-24, -8, 48, 20, 2, '#3A1C08') +
      coin(-9, 4, 8.5) +
      coin(9, 4, 8.5) +
      coin(0, 1, 9) +
      box(-29, 11, 58, 17, 4, 'url(#brass)', 'stroke="#6B3206" stroke-width="2"') +
      box(-24, 15, 48, 3, 1.5, '#fff', 'opacity=".5"') +
      path('M-25-28H25L32-8H-32Z', C.ink, `stroke="${C.ink}" stroke-width="6" stroke-linejoin="round"`) +
      [0, 1, 2, 3, 4]
        .map(i => {
          const a = -25 + i * 10,
            b = -32 + i * 12.8,
            c = i % 2 ? '#FFF7EC' : '#F8453F',
            d = i % 2 ? '#E3D2BF' : '#C2202E';
          return (
            path(`M${a}-28H${a + 10}L${b + 12.8}-8H${b}Z`, c) +
            path(`M${b}-8H${b + 12.8}A6.4 6.4 0 0 1 ${b}-8Z`, d, `stroke="${C.ink}" stroke-width="1.5"`)
          );
        })
        .join('') +
      box(-24, -27, 48, 5, 2.5, '#fff', 'opacity=".45"'),
    x,
    y,
    R,
  );
export const anvil = (x: number, y: number, R: number) =>
  box64(
    path(
      'M-30-6H24C22 2 14 6 8 8V14L18 24V29H-18V24L-8 14V8C-18 8-28 4-30-6Z',
      C.ink,
      `stroke="${C.ink}" stroke-width="6" stroke-linejoin="round"`,
    ) +
      path('M-30-6H24C22 2 14 6 8 8V14L18 24V29H-18V24L-8 14V8C-18 8-28 4-30-6Z', 'url(#steel)') +
      path('M-28-5H22', 'none', 'stroke="#fff" stroke-width="3" stroke-linecap="round"') +
      icon('hammer', 7, -14, 46, { rot: -14 }) +
      spark(-16, -15, 11, '#FFE04A', 'stroke="#E8890C" stroke-width="1.5"'),
    x,
    y,
    R,
  );
export const pouch = (x: number, y: number, R: number) => box64(icon('money-bag', 0, 0, 68) + coin(-1, 10, 13.5), x, y, R);
export const crew = (x: number, y: number, R: number) => {
  const h = (a: number, b: number, n: string, c: string, q: number) =>
    disc(a, b, q + 2.5, C.ink) +
    disc(a, b, q, 'url(#brass)') +
    disc(a, b, q - 3.5, c) +
    icon(n, a, b + 0.5, q * 1.42, { f: null });
  return box64(
    h(-14, -9, 'fox', '#FFE1A8', 15) + h(14, -9, 'panda', '#BDF0A8', 15) + h(0, 11, 'tiger-face', '#BFD8FF', 17),
    x,
    y,
    R,
  );
};
export const swap = (x: number, y: number, R: number) =>
  box64(
    card(0, 0, 26) +
      path(
        'M-26-16A29 29 0 0 1 12-27M26 16A29 29 0 0 1 -12 27',
        'none',
        `stroke="${C.ink}" stroke-width="11" stroke-linecap="round"`,
      ) +
      path('M10-35L24-24L8-16ZM-10 35L-24 24L-8 16Z', C.ink, `stroke="${C.ink}" stroke-width="5" stroke-linejoin="round"`) +
      path(
        'M-26-16A29 29 0 0 1 12-27M26 16A29 29 0 0 1 -12 27',
        'none',
        'stroke="#7BE05A" stroke-width="6" stroke-linecap="round"',
      ) +
      path('M10-35L24-24L8-16ZM-10 35L-24 24L-8 16Z', '#7BE05A'),
    x,
    y,
    R,
  );
export const avatar = (x: number, y: number, R: number, n: string, bg: string, o: { rim?: string } = {}) =>
  disc(x, y + 3, R, C.night, 'opacity=".4"') +
  disc(x, y, R, C.ink) +
  disc(x, y, R - 2.5, o.rim || 'url(#brass)') +
  disc(x, y, R * 0.78, C.ink) +
  disc(x, y, R * 0.74, bg) +
  icon(n, x, y + 1, R * 1.24, { f: null });

export const wheel = (x: number, y: number, R: number) =>
  box64(
    disc(0, 0, 31, C.ink) +
      disc(0, 0, 28.5, 'url(#brass)') +
      disc(0, 0, 23, C.ink) +
      [...Array(8).keys()]
        .map(i => {
          const a = (i * Math.PI) / 4 - Math.PI / 8,
            b = a + Math.PI / 4;
          return path(
            `M0 0L${f(22 * Math.cos(a))} ${f(22 * Math.sin(a))}A22 22 0 0 1 ${f(22 * Math.cos(b))} ${f(22 * Math.sin(b))}Z`,
            ['#FF5A4A', '#FFE04A', '#2FA6F5', '#fff'][i % 4],
            `stroke="${C.ink}" stroke-width="1"`,
          );
        })
        .join('') +
      disc(0, 0, 22, 'url(#ball)', 'opacity=".5"') +
      [...Array(8).keys()]
        .map(i => disc(25.8 * Math.cos((i * Math.PI) / 4), 25.8 * Math.sin((i * Math.PI) / 4), 1.9, '#fff'))
        .join('') +
      disc(0, 0, 8.5, C.ink) +
      disc(0, 0, 6.5, 'url(#brass)') +
      path('M-7-34H7L0-17Z', 'url(#coral)', `stroke="${C.ink}" stroke-width="3" stroke-linejoin="round"`),
    x,
    y,
    R,
  );
export const vip = (x: number, y: number, R: number) =>
  box64(
    group(
      box(-29, -20, 58, 42, 8, C.ink, `stroke="${C.ink}" stroke-width="5"`) +
        box(-29, -20, 58, 42, 8, 'url(#brass)') +
        box(-24, -15, 48, 32, 5, 'none', 'stroke="#fff" stroke-width="2" opacity=".6"') +
        box(-29, 6, 58, 8, 0, '#C46A06', 'opacity=".55"') +
        icon('crown', 0, -6, 32, { f: null }) +
        path('M-24-17H8', 'none', 'stroke="#fff" stroke-width="3" stroke-linecap="round" opacity=".8"'),
      'rotate(-8)',
    ),
    x,
    y,
    R,
  );
