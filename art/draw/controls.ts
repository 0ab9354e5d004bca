// Frames and controls.
import { BTN, C, type Face } from './colours.ts';
import { digits } from './digits.ts';
import { box, box64, disc, f, group, line, nextId, path, rays } from './svg.ts';
import { text } from './text.ts';

/**
 * The names of the item frames, taken from the keys of `GR` further down, so a new entry there
 * extends this type.
 */
export type Grade = keyof typeof GR;

/** `down` is the pressed button, `off` the disabled one. */
export const btn = (x: number, y: number, w: number, h: number, face: Face, state: '' | 'down' | 'off' = '') => {
  // A disabled button is grey whatever face was asked for.
  const colour = state === 'off' ? 'grey' : face;
  // The corner radius grows with the height up to 22: a height of 50 gives 18, a height of 80
  // would give 28.8 and is capped.
  const R = Math.min(22, h * 0.36);
  // The lip is the dark edge left visible below the face. It is 8 for a height of 80 and never
  // thinner than 4.
  const lip = Math.max(4, h * 0.1);
  const down = state === 'down';
  // At height 80 the face normally runs from y + 3 to y + 69 and leaves 8 units of lip. Pressed,
  // it runs from y + 7 to y + 77: the lip vanishes and a dark strip of 4 appears on top, while the
  // outline stays in place. Rim light and gloss are left out for both `down` and `off`.
  return (
    box(x + 2, y + 6, w - 4, h, R, C.night, 'opacity=".28"') +
    box(x, y, w, h, R, C.ink) +
    box(x + 3, y + 3, w - 6, h - 6, R - 3, BTN[colour][3]) +
    box(x + 3, y + (down ? 7 : 3), w - 6, h - 6 - (down ? 4 : lip), R - 3, `url(#${down ? 'bp-' : 'b-'}${colour})`) +
    (state
      ? ''
      : box(x + 4.2, y + 4.2, w - 8.4, h - 8.4 - lip, R - 4, 'none', 'stroke="url(#rim)" stroke-width="2"') +
        box(x + R * 0.45, y + 6, w - R * 0.9, (h - lip) * 0.36, R * 0.6, 'url(#gloss)'))
  );
};
/**
 * The cross is drawn twice, 8.5 wide in dark red and then 5 wide in white, which leaves an outline
 * of 1.75. Its arms have a fixed length and don't follow `R`. The innermost disc has radius R - 8,
 * so `R` must be well above 8.
 */
export const close = (x: number, y: number, R = 25) =>
  disc(x, y + 4, R, C.night, 'opacity=".3"') +
  disc(x, y, R, C.ink) +
  disc(x, y, R - 2.5, 'url(#brass)') +
  disc(x, y, R - 7, '#7D1220') +
  disc(x, y - 0.5, R - 8, 'url(#coral)') +
  path(
    `M${x - 6.5} ${y - 6.5}L${x + 6.5} ${y + 6.5}M${x + 6.5} ${y - 6.5}L${x - 6.5} ${y + 6.5}`,
    'none',
    'stroke="#7D1220" stroke-width="8.5" stroke-linecap="round"',
  ) +
  path(
    `M${x - 6.5} ${y - 6.5}L${x + 6.5} ${y + 6.5}M${x + 6.5} ${y - 6.5}L${x - 6.5} ${y + 6.5}`,
    'none',
    'stroke="#fff" stroke-width="5" stroke-linecap="round"',
  ) +
  `<ellipse cx="${x - 3}" cy="${y - R * 0.46}" rx="${R * 0.36}" ry="${R * 0.15}" fill="#fff" opacity=".55"/>`;
export const rivet = (x: number, y: number, R = 4) =>
  disc(x, y, R + 1, '#7A3706') + disc(x, y, R, 'url(#brass)') + disc(x - R * 0.3, y - R * 0.35, R * 0.3, '#fff', 'opacity=".9"');
/** A title plate with a ribbon end on each side. */
export const plaque = (x: number, y: number, w: number, h: number, colour: 'coral' | 'blue', tail = 30) => {
  const dark = colour === 'coral' ? '#8F1624' : '#0A3B80';
  // Within this function the name `line` means these stroke attributes and hides the imported
  // helper.
  const line = `stroke="${C.ink}" stroke-width="5" stroke-linejoin="round"`;
  // The ribbon hangs lower than the plate: at height 52 it runs from y + 14 to about y + 57.7,
  // with the notch of its end halfway.
  const [top, middle, bottom] = [y + 14, y + 14 + h * 0.42, y + 14 + h * 0.84];
  // The ribbon ends come first and start 16 units inside the plate, so the plate hides where they
  // begin. They stick out by `tail` on each side, plus half the stroke, which callers must leave
  // room for.
  return (
    path(`M${x + 16} ${top}H${x - tail}L${x - tail * 0.45} ${middle}L${x - tail} ${bottom}H${x + 16}Z`, dark, line) +
    path(
      `M${x + w - 16} ${top}H${x + w + tail}L${x + w + tail * 0.45} ${middle}L${x + w + tail} ${bottom}H${x + w - 16}Z`,
      dark,
      line,
    ) +
    box(x - 3, y - 3, w + 6, h + 6, 21, C.ink) +
    box(x, y, w, h, 18, 'url(#brass)') +
    box(x + 5, y + 5, w - 10, h - 10, 13, dark) +
    box(x + 6, y + 6, w - 12, h - 13, 12, colour === 'coral' ? 'url(#coral)' : 'url(#enamel)') +
    box(x + 14, y + 8, w - 28, (h - 14) * 0.36, 8, 'url(#gloss2)') +
    rivet(x + 17, y + h / 2, 4) +
    rivet(x + w - 17, y + h / 2, 4)
  );
};
/**
 * Only the outermost box has the shadow filter, so the inner layers cast none. The radii shrink
 * along with the insets, which keeps the frame about equally thick round the corners.
 */
export const panel = (x: number, y: number, w: number, h: number) =>
  `<g filter="url(#drop)">${box(x, y, w, h, 30, C.ink)}</g>` +
  box(x + 3, y + 3, w - 6, h - 6, 27, 'url(#brass)') +
  box(x + 10, y + 10, w - 20, h - 20, 21, '#6B3206') +
  box(x + 11.5, y + 11.5, w - 23, h - 23, 20, 'url(#enamel)') +
  box(x + 13, y + 13, w - 26, h - 26, 19, 'none', 'stroke="url(#rim)" stroke-width="2.5"') +
  [17, w - 17].map(a => rivet(x + a, y + 17, 3.4) + rivet(x + a, y + h - 17, 3.4)).join('');
/**
 * The given rectangle is the inner surface; the dark edge extends 2 units beyond it on every side.
 */
export const well = (x: number, y: number, w: number, h: number, R = 18) =>
  box(x - 2, y - 2, w + 4, h + 4, R + 2, '#0A3B80') +
  box(x, y, w, h, R, 'url(#well)') +
  box(x + 1.5, y + 1.5, w - 3, h - 3, R - 1.5, 'none', 'stroke="#fff" stroke-width="2.5" opacity=".9"');
/**
 * `chosen` changes colours only, so a row keeps its size and place when it is selected.
 */
export const row = (x: number, y: number, w: number, h: number, chosen = false) =>
  box(x, y + 3, w, h, 14, '#8FC3E6', 'opacity=".6"') +
  box(x, y, w, h, 14, chosen ? '#FFF4C2' : '#FFFFFF', `stroke="${chosen ? '#FFB81F' : C.line}" stroke-width="2"`);
/**
 * Both states fill the same rectangle. The chosen tab also has a shadow that reaches 3 units below
 * it.
 */
export const tab = (x: number, y: number, w: number, h: number, chosen: boolean) =>
  chosen
    ? box(x, y + 3, w, h, 16, C.night, 'opacity=".3"') +
      box(x, y, w, h, 16, C.ink) +
      box(x + 3, y + 3, w - 6, h - 6, 13, 'url(#b-yellow)') +
      box(x + 9, y + 5.5, w - 18, h * 0.32, 9, 'url(#gloss)')
    : box(x, y, w, h, 16, C.ink, 'opacity=".9"') +
      box(x + 3, y + 3, w - 6, h - 6, 13, 'url(#enamelD)') +
      box(x + 4, y + 4, w - 8, h - 8, 12, 'none', 'stroke="url(#rim)" stroke-width="1.5" opacity=".5"');
/**
 * `R` is the radius of the red part. With the white edge, the default dot is 23 units wide.
 */
export const dot = (x: number, y: number, R = 9) =>
  disc(x, y, R + 2.5, '#fff') +
  disc(x, y, R, 'url(#coral)') +
  `<ellipse cx="${x - R * 0.25}" cy="${y - R * 0.45}" rx="${R * 0.42}" ry="${R * 0.22}" fill="#fff" opacity=".7"/>`;
/**
 * Drawn around the origin at a size of 32 and then scaled, strokes included: the default 26 gives
 * a factor of 0.8125. The body comes after the shackle, because it has to cover the shackle's open
 * ends.
 */
export const lock = (x: number, y: number, R = 26) =>
  group(
    path('M-13-4V-14C-13-31 13-31 13-14V-4', 'none', 'stroke="#0B2447" stroke-width="15" stroke-linecap="round"') +
      path('M-13-4V-14C-13-31 13-31 13-14V-4', 'none', 'stroke="#8FB0CF" stroke-width="8.5" stroke-linecap="round"') +
      path('M-14.5-6V-14C-14-29 6-30 11-20', 'none', 'stroke="#F4FAFF" stroke-width="2.5" stroke-linecap="round"') +
      box(-24, -8, 48, 38, 11, C.ink) +
      box(-21, -5, 42, 32, 8, 'url(#brass)') +
      box(-17, -3, 34, 9, 5, 'url(#gloss)') +
      disc(0, 8, 5.5, '#5A2500') +
      box(-2.5, 9, 5, 11, 2.5, '#5A2500'),
    `translate(${x} ${y}) scale(${R / 32})`,
  );
/**
 * The size is fixed at 86 by 40. Label and knob swap sides: when on, the label is centred at x +
 * 26 and the knob at x + 64; when off, they are at x + 60 and x + 22.
 */
export const toggle = (x: number, y: number, on: boolean) =>
  box(x, y, 86, 40, 20, C.ink) +
  box(x + 3, y + 3, 80, 34, 17, on ? 'url(#b-green)' : 'url(#b-grey)') +
  box(x + 3, y + 3, 80, 34, 17, '#000', 'opacity=".08"') +
  text(on ? '开' : '关', on ? x + 26 : x + 60, y + 20, 'btn', { a: 'c', size: 20, stroke: on ? '#0F5A22' : '#5A6A80', sw: 4 }) +
  disc(on ? x + 64 : x + 22, y + 21.5, 18, C.ink, 'opacity=".5"') +
  disc(on ? x + 64 : x + 22, y + 20, 17, '#0B2447') +
  disc(on ? x + 64 : x + 22, y + 20, 15, 'url(#steel)') +
  disc(on ? x + 64 : x + 22, y + 20, 9, '#F4FAFF');
export const knob = (x: number, y: number) =>
  disc(x, y + 2, 18, C.night, 'opacity=".35"') +
  disc(x, y, 18, C.ink) +
  disc(x, y, 15.5, 'url(#brass)') +
  disc(x, y, 8, '#C46A06') +
  disc(x, y + 0.5, 7, '#FFE27A');
/** The empty tube of a progress bar. `fill` fits into it with a margin of 3. */
export const tube = (x: number, y: number, w: number, h: number) =>
  box(x, y, w, h, h / 2, C.ink) +
  box(x + 3, y + 3, w - 6, h - 6, h / 2 - 3, '#0B3A7C') +
  box(x + 3, y + 3, w - 6, (h - 6) * 0.4, h / 4, '#061A3D', 'opacity=".45"');
export const fill = (x: number, y: number, w: number, h: number, face: Face) => {
  // A new id for each call, because several bars in one picture would otherwise refer to the same
  // clip path.
  const id = `cl${nextId()}`;
  let stripes = '';
  // Each stripe is 0.48 h wide and leans right by 0.9 h. Starting at -h lets the first one reach
  // the upper left corner. For w = 100 and h = 20 they start at -20, 3, 26, 49, 72 and 95; the
  // clip path cuts off what sticks out. `h` must be above 0, or the step is 0 and the loop doesn't
  // end.
  for (let i = -h; i < w; i += h * 1.15)
    stripes += `M${f(x + i)} ${y + h}l${f(h * 0.9)} ${-h}h${f(h * 0.48)}l${f(-h * 0.9)} ${h}Z`;
  return (
    `<clipPath id="${id}">${box(x, y, w, h, h / 2, '#000')}</clipPath><g clip-path="url(#${id})">` +
    `${box(x, y, w, h, 0, `url(#b-${face})`)}${path(stripes, '#fff', 'opacity=".28"')}${box(x + 3, y + 1.5, w - 6, h * 0.34, h / 5, 'url(#gloss)')}</g>`
  );
};
export const input = (x: number, y: number, w: number, h: number, focus = false) =>
  box(x, y, w, h, 14, '#fff', `stroke="${focus ? '#FFB81F' : '#7FB8DE'}" stroke-width="${focus ? 3 : 2.5}"`) +
  box(x + 3, y + 3, w - 6, 7, 5, '#BFDDF0', 'opacity=".55"');
/** Dark bar under amounts. */
export const plate = (x: number, y: number, w: number, h: number) =>
  box(x, y, w, h, h / 2, C.ink, 'opacity=".95"') +
  box(x + 2.5, y + 2.5, w - 5, h - 5, h / 2 - 2.5, 'url(#plate)') +
  box(x + 3.5, y + 3.5, w - 7, h - 7, h / 2 - 3.5, 'none', 'stroke="#4FA3E8" stroke-width="1.5" opacity=".7"');
/**
 * The size is fixed; `x` and `y` are the centre. The sign is drawn dark and then narrower in
 * white, which leaves an outline of 1.7.
 */
export const plus = (x: number, y: number) =>
  disc(x, y + 0.5, 19, C.ink) +
  disc(x, y - 0.5, 16.5, 'url(#b-green)') +
  `<ellipse cx="${x - 2}" cy="${y - 8.5}" rx="8" ry="4" fill="#fff" opacity=".6"/>` +
  line(`M${x - 8} ${y}h16M${x} ${y - 8}v16`, '#0F5A22', 8) +
  line(`M${x - 8} ${y}h16M${x} ${y - 8}v16`, '#fff', 4.6);
/** Points left; `turn` in degrees. */
export const arrow = (x: number, y: number, turn = 0) =>
  group(
    line('M7 -16L-7 0L7 16', C.ink, 15) + line('M7 -16L-7 0L7 16', 'url(#b-yellow)', 8.5),
    `translate(${x} ${y}) rotate(${turn})`,
  );
/** The sign for a menu. */
export const menu = (x: number, y: number) => {
  const lines = `M${x - 10} ${y - 9}h20M${x - 10} ${y}h20M${x - 10} ${y + 9}h20`;
  // The bars are 9 units apart and their dark strokes 8 wide, so a gap of 1 remains between them.
  // A wider stroke would merge them.
  return line(lines, C.ink, 8) + line(lines, '#fff', 4.4);
};
/** Item frames: common, rare, precious. */
export const GR = {
  blue: ['url(#steel)', '#1B6FC4', '#5FC4FF', '#0D3F86'],
  violet: ['url(#violet)', '#6A2FC9', '#C48BFF', '#35107A'],
  gold: ['url(#brass)', '#E8890C', '#FFE680', '#8A4308'],
};
export const frame = (x: number, y: number, w: number, h: number, gr: Grade) => {
  // `a` is the colour at the edge of the background, `b` the one at its centre, and `k` the thin
  // line round it. The suffixes `c` and `r` turn the one id into three.
  const [rim, a, b, k] = GR[gr],
    id = `fr${nextId()}`;
  // The rays start at 44% of the height and are 0.66 h long, so they need the clip path to stay
  // inside the frame. Their gradient uses `userSpaceOnUse` to fade from that common centre; by
  // default SVG would fit it to the bounding box of the filled shape.
  return (
    `<radialGradient id="${id}" cx=".5" cy=".42" r=".75"><stop offset="0" stop-color="${b}"/><stop offset="1" stop-color="${a}"/></radialGradient>` +
    box(x + 1, y + 5, w - 2, h, 18, C.night, 'opacity=".3"') +
    box(x, y, w, h, 18, C.ink) +
    box(x + 2.5, y + 2.5, w - 5, h - 5, 15.5, rim) +
    box(x + 8, y + 8, w - 16, h - 16, 11, k) +
    box(x + 9.5, y + 9.5, w - 19, h - 19, 10, `url(#${id})`) +
    `<clipPath id="${id}c">${box(x + 9.5, y + 9.5, w - 19, h - 19, 10, '#000')}</clipPath>` +
    `<radialGradient id="${id}r" gradientUnits="userSpaceOnUse" cx="${x + w / 2}" cy="${y + h * 0.44}" r="${h * 0.66}"><stop offset=".3" stop-color="#fff"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient>` +
    group(rays(x + w / 2, y + h * 0.44, h * 0.66, 10, `url(#${id}r)`, 0.26), '', `clip-path="url(#${id}c)"`) +
    box(x + 11, y + 11, w - 22, h - 22, 9, 'none', 'stroke="#fff" stroke-width="1.5" opacity=".4"') +
    (gr === 'gold'
      ? [
          [9, 9],
          [w - 9, 9],
          [9, h - 9],
          [w - 9, h - 9],
        ]
          .map(([p, q]) => path(`M${x + p} ${y + q - 7}l7 7-7 7-7-7Z`, 'url(#coral)', 'stroke="#6B2E00" stroke-width="2"'))
          .join('')
      : '')
  );
};
/**
 * With R = 100, the colour is full up to 20 units from the centre and gone at 100. The blend mode
 * `screen` can only lighten what was drawn below, so on white the burst is invisible.
 */
export const burst = (x: number, y: number, R: number, n: number, c = '#FFC93C', op = 0.6, rot = 0) => {
  const q = `bu${nextId()}`;
  return `<radialGradient id="${q}" gradientUnits="userSpaceOnUse" cx="${x}" cy="${y}" r="${R}"><stop offset=".2" stop-color="${c}"/><stop offset="1" stop-color="${c}" stop-opacity="0"/></radialGradient><g style="mix-blend-mode:screen">${rays(x, y, R, n, `url(#${q})`, op, rot)}</g>`;
};
/**
 * With R = 40, the rim shows from 37.5 down to 32.3, then comes a dark line of 1.5, and the
 * filling has radius 30.8. An empty string for `rim` or `fill` also selects the default.
 */
export const ring = (x: number, y: number, R: number, o: { rim?: string; fill?: string } = {}) =>
  disc(x, y + 5, R, C.night, 'opacity=".35"') +
  disc(x, y, R, C.ink) +
  disc(x, y, R - 2.5, o.rim || 'url(#brass)') +
  disc(x, y, R - 2.5 - R * 0.13, C.ink, 'opacity=".75"') +
  disc(x, y, R - 4 - R * 0.13, o.fill || 'url(#enamelD)') +
  disc(x, y, R - 4 - R * 0.13, 'url(#ball)', 'opacity=".35"');
/**
 * The lower highlight is an arc of radius 0.8 R around the bubble's own centre. Its stroke is at
 * least 1 wide, which matters below a radius of about 14. `o` holds extra attributes for the
 * group.
 */
export const bubble = (x: number, y: number, R: number, o = '') =>
  group(
    disc(0, 0, R, 'url(#bub)') +
      `<ellipse cx="${f(-R * 0.38)}" cy="${f(-R * 0.45)}" rx="${f(R * 0.26)}" ry="${f(R * 0.15)}" transform="rotate(-40 ${f(-R * 0.38)} ${f(-R * 0.45)})" fill="#fff" opacity=".9"/>` +
      path(
        `M${f(R * 0.35)} ${f(R * 0.72)}A${R * 0.8} ${R * 0.8} 0 0 0 ${f(R * 0.74)} ${f(R * 0.3)}`,
        'none',
        `stroke="#fff" stroke-width="${f(Math.max(1, R * 0.07))}" stroke-linecap="round" opacity=".7"`,
      ),
    `translate(${x} ${y})`,
    o,
  );
export const tag = (x: number, y: number, label: string, col: Face = 'red', o: { w?: number } = {}) => {
  // Spreading the label counts code points, so a character made of two UTF-16 units counts once.
  // Two characters give 2 * 19 + 24 = 62. A width of 0 also leads to this calculation.
  const w = o.w || [...label].length * 19 + 24,
    h = 30,
    v = BTN[col];
  // The right end has a notch 9 units deep, so the label is centred 4 units left of the middle.
  return (
    path(
      `M${x} ${y}H${x + w}L${x + w - 9} ${y + h / 2}L${x + w} ${y + h}H${x}Z`,
      C.ink,
      `stroke="${C.ink}" stroke-width="5" stroke-linejoin="round"`,
    ) +
    path(`M${x} ${y}H${x + w}L${x + w - 9} ${y + h / 2}L${x + w} ${y + h}H${x}Z`, `url(#b-${col})`) +
    box(x + 3, y + 2, w - 16, 9, 4, 'url(#gloss)') +
    text(label, x + w / 2 - 4, y + h / 2, 'btn', { a: 'c', size: 19, stroke: v[4], sw: 3.6 })
  );
};
export const medal = (x: number, y: number, R: number, n: 1 | 2 | 3) => {
  const c = [
    ['url(#brass)', '#C46A06', '#FFE680'],
    ['url(#steel)', '#4F7299', '#EAF5FF'],
    ['url(#bronze)', '#7A3410', '#FFD0A0'],
  ][n - 1];
  // The ribbons come first, so that the disc covers their upper ends.
  return box64(
    path(
      'M-18 8L-24 34L-11 28L-2 36L0 12ZM18 8L24 34L11 28L2 36L0 12Z',
      'url(#coral)',
      `stroke="${C.ink}" stroke-width="4" stroke-linejoin="round"`,
    ) +
      disc(0, -4, 26, C.ink) +
      disc(0, -4, 23, c[0]) +
      disc(0, -4, 17, c[1]) +
      disc(0, -4, 15.5, c[2]) +
      digits(n, 0, -4, 25, { a: 'c', s: n === 2 ? 'ice' : n === 1 ? 'gold' : 'red', noshadow: true, flat: true }) +
      path('M-17-13A20 20 0 0 1 -4-23', 'none', 'stroke="#fff" stroke-width="3" stroke-linecap="round" opacity=".8"'),
    x,
    y,
    R,
  );
};
/**
 * Here `x` and `y` are the upper left corner and `R` is the whole side, not a radius. The tick
 * scales with `R`: at 26 it goes from about (7, 13) through (12, 18) to (20, 8), while its stroke
 * stays 4 wide.
 */
export const check = (x: number, y: number, on: boolean, R = 26) =>
  on
    ? box(x, y, R, R, 7, C.ink) +
      box(x + 2.5, y + 2.5, R - 5, R - 5, 5, 'url(#b-green)') +
      path(
        `M${x + R * 0.27} ${y + R * 0.5}l${R * 0.19} ${R * 0.19} ${R * 0.31}-${R * 0.38}`,
        'none',
        'stroke="#fff" stroke-width="4" stroke-linecap="round" stroke-linejoin="round"',
      )
    : box(x, y, R, R, 7, '#7FB8DE') + box(x + 2.5, y + 2.5, R - 5, R - 5, 5, '#fff');
