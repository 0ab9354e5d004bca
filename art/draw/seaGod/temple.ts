// The sea god's temple, 1280 × 720: a gate and a throne in storm violet, between two rows of columns.
import { randoms } from '../../curve.ts';
import { fan, ridge, weed } from '../scene.ts';
import { box, disc, f, group, line, nextId, path, place, radial, type Stop } from '../svg.ts';
import { both, paint } from './brush.ts';

/**
 * Builds the temple picture and a few separate ornaments as strings of SVG markup. The scene is
 * drawn with x = 0 in the middle, and hall shifts the result 640 to the right at the end. Its
 * parts are stacked from back to front: sky, gate, floor, throne, then the side pieces, which are
 * written for the right half only and handed to both. Blur filters are referred to by fixed ids
 * such as b1 and b4, so the surrounding SVG must define them.
 */
const HORIZON = 470;
const GILT = '#B98C5A';
const GLOW = '#7FE9FF';
const ACROSS = 'x1="0" y1="0" x2="1" y2="0"';

/**
 * The gradient's definition travels with the shape that uses it, so callers can join the result
 * anywhere; shape receives the finished fill value.
 */
const filled = (stops: Stop[], shape: (fill: string) => string, direction?: string): string => {
  const [defs, fill] = paint(stops, direction);
  return defs + shape(fill);
};
/**
 * The colour stays the same up to the rim and only its opacity falls to 0, so the ellipse shows no
 * edge. Each haze needs its own id, because url(#…) is looked up across the whole document.
 */
function haze(x: number, y: number, rx: number, ry: number, colour: string, opacity: number): string {
  const id = `h${nextId()}`;
  const stops: Stop[] = [
    [0, colour, opacity],
    [1, colour, 0],
  ];
  return `${radial(id, stops)}<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="url(#${id})"/>`;
}

/**
 * The order matters: hall picks the base and the dark tone by index.
 */
type Stone = [lit: string, base: string, dark: string];
const FAR: Stone = ['#8C7AE2', '#5A48B6', '#382A88'];
const MIDDLE: Stone = ['#8274E0', '#3D2F92', '#1F1758'];
const NEAR: Stone = ['#5546AE', '#231A60', '#110C38'];

/** A column, lit from the left. */
function column(x: number, foot: number, w: number, h: number, [lit, base, dark]: Stone): string {
  const round: Stop[] = [
    [0, base],
    [0.18, lit],
    [0.55, base],
    [1, dark],
  ];
  // Here y is the top edge, measured from the foot at 0, and wide is a multiple of w: with w = 56,
  // the capital at 1.6 is 89.6 across. The dark strip lies inside the lower edge, so it adds no
  // height.
  const drum = (y: number, wide: number, high: number) =>
    filled(round, fill => box((-w * wide) / 2, y, w * wide, high, w * 0.06, fill), ACROSS) +
    box((-w * wide) / 2, y + high - w * 0.03, w * wide, w * 0.03, 0, dark);
  const flutes = [-0.36, -0.2, 0, 0.2, 0.36].map(k => `M${f(k * w)} ${-h}V0`).join('');
  const scroll =
    disc(w * 0.62, -h + w * 0.3, w * 0.24, base) +
    disc(w * 0.62, -h + w * 0.3, w * 0.13, 'none', `stroke="${lit}" stroke-width="${w * 0.05}"`);
  const bands = [-h + w * 0.62, -w * 0.75].map(y => box(-w * 0.52, y, w * 1.04, w * 0.1, 2, GILT, 'opacity=".6"')).join('');
  const shaft = drum(-h, 1, h) + line(flutes, dark, w * 0.04, 'opacity=".6"') + bands;
  // The order tucks the scrolls over the collar but under the capital, which hides their upper
  // edge.
  return place(
    shaft +
      drum(-h + w * 0.12, 1.24, w * 0.34) +
      both(scroll) +
      drum(-h, 1.6, w * 0.16) +
      drum(-w * 0.5, 1.2, w * 0.22) +
      drum(-w * 0.28, 1.5, w * 0.28),
    x,
    foot,
  );
}

/** A frieze of curling waves. */
const frieze = (from: number, to: number, y: number, size: number, colour: string): string => {
  let d = '';
  // Each wave ends 1.5 sizes further on and back at height y, exactly where the next one starts,
  // so the line looks unbroken. The last wave may pass `to` by up to half a size: from 290 to 600
  // with size 14 it starts at 584 and ends at 605.
  for (let x = from; x < to - size; x += size * 1.5)
    d += `M${f(x)} ${y}q${size * 0.5} 0 ${size * 0.6} ${-size * 0.5}t${size * 0.7} ${-size * 0.2}q${-size * 0.5} ${size * 0.1} ${-size * 0.2} ${size * 0.55}q${size * 0.15} ${size * 0.15} ${size * 0.4} ${size * 0.15}`;
  return line(d, colour, size * 0.14, 'opacity=".7"');
};
/**
 * It spans -32 to 30 in height, so it sits almost centred on 0,0 and can be scaled in place. It is
 * meant for a stroke, not a fill.
 */
const FORK = 'M0 30V-30M-18-22V-6Q-18 8 0 8Q18 8 18-6V-22M-5-22L0-32L5-22M-22-16L-18-26M22-16L18-26';

function gate(): string {
  const [lit, base, dark] = FAR;
  const wing =
    box(250, 250, 330, 220, 0, dark, 'opacity=".55"') +
    [330, 410, 490, 570].map(x => column(x, HORIZON, 26, 210, FAR)).join('') +
    box(250, 236, 350, 26, 0, base) +
    frieze(290, 600, 256, 14, lit);
  // The 470 here repeats HORIZON and must change with it. Both outlines are centred on this edge
  // and the filling then covers their inner halves, which leaves 12 of the base colour and 5 of
  // the lit one outside it.
  const opening = 'M-150 470V290A150 150 0 0 1 150 290V470Z';
  return (
    both(wing) +
    box(-270, 130, 540, 340, 0, dark) +
    line(opening, lit, 34) +
    line(opening, base, 24) +
    filled(
      [
        [0, '#1B1258'],
        [0.6, '#3D3CB0'],
        [1, '#4F8FE0'],
      ],
      fill => path(opening, fill),
    ) +
    both(column(196, HORIZON, 40, 340, FAR) + column(258, HORIZON, 40, 340, FAR)) +
    box(-304, 98, 608, 34, 2, base) +
    frieze(-294, 304, 124, 19, GILT) +
    path('M-324 98L0 8L324 98Z', base, `stroke="${lit}" stroke-width="7" stroke-linejoin="round"`) +
    path('M-240 89L0 24L240 89Z', dark) +
    place(line(FORK, GILT, 5), 0, 62, 0.75)
  );
}

function throne(): string {
  const [lit, base, dark] = MIDDLE;
  // The outer ribs come first, so the upright one ends up in front of its neighbours. They also
  // shrink with their turn: at 66 degrees the scale is about 0.75.
  const ribs = [-66, -44, -22, 66, 44, 22, 0].map(turn =>
    group(
      path('M0 0L-21-104Q-18-132 0-146Q18-132 21-104Z', base, `stroke="${lit}" stroke-width="2.5"`) +
        line('M0-40V-122', GILT, 2, 'opacity=".7"'),
      `translate(0 420) rotate(${turn}) scale(${1 - Math.abs(turn) / 260})`,
    ),
  );
  const rest =
    box(52, 402, 26, 58, 8, dark) + disc(65, 402, 16, base, `stroke="${lit}" stroke-width="2.5"`) + disc(65, 402, 5, GILT);
  const steps = [4, 3, 2, 1, 0].map(i => {
    // Here w is half the width. The steps drop by 13.6, 14.8, 16 and 17.2, growing towards the
    // viewer but staying below their height of 18, so no gap opens. The lowest is drawn first and
    // the upper ones overlap it.
    const [w, y] = [130 + i * 44, 456 + i * 13 + i * i * 0.6];
    return (
      box(-w, y, w * 2, 18, 2, dark) +
      box(-w, y, w * 2, 5, 2, lit, 'opacity=".7"') +
      box(-w * 0.36, y, w * 0.72, 18, 0, '#8A2A78', 'opacity=".35"')
    );
  });
  return steps.join('') + ribs.join('') + box(-56, 424, 112, 34, 4, dark) + box(-56, 418, 112, 12, 6, '#6A2A86') + both(rest);
}

function floor(): string {
  const rows = [492, 524, 568, 628, 706].map(y => `M-640 ${y}H640`).join('');
  // Each lane is three times as far from the middle at the bottom as at the horizon, so all of
  // them point to one vanishing point at 0, 345. The outermost start at 700, beyond the picture's
  // edge at 640.
  const lanes = Array.from({ length: 21 }, (_, i) => `M${(i - 10) * 70} ${HORIZON}L${(i - 10) * 210} 720`).join('');
  const circle = (rx: number, width: number) =>
    `<ellipse cy="622" rx="${rx}" ry="${rx * 0.17}" fill="none" stroke="${GLOW}" stroke-width="${width}" opacity=".22"/>`;
  return (
    filled(
      [
        [0, '#3B2E8E'],
        [1, '#130D3E'],
      ],
      fill => box(-640, HORIZON, 1280, 250, 0, fill),
    ) +
    line(rows + lanes, '#0E0932', 2, 'opacity=".45"') +
    haze(0, 560, 330, 110, '#5A86F0', 0.35) +
    circle(380, 4) +
    circle(350, 1.5) +
    circle(230, 2)
  );
}

/**
 * The origin is the middle of the rim, and the foot stands 104 below it, at y = 556 in the scene.
 * No fire is drawn here.
 */
const brazier = () => {
  const [lit, base, dark] = MIDDLE;
  return place(
    haze(0, 104, 90, 20, GLOW, 0.25) +
      filled(
        [
          [0, lit],
          [0.5, base],
          [1, dark],
        ],
        fill => path('M-44 0H44Q38 28 11 34L8 78L28 92V104H-28V92L-8 78L-11 34Q-38 28-44 0Z', fill),
        ACROSS,
      ) +
      box(-47, -3, 94, 8, 4, GILT) +
      box(-13, 36, 26, 6, 3, GILT),
    368,
    452,
  );
};

const banner = () =>
  place(
    path('M0 0H62V190L31 166L0 190Z', '#5E1E6E') +
      line('M6 0V176L31 158L56 176V0', GILT, 2, 'opacity=".7"') +
      place(line(FORK, GILT, 4), 31, 104, 0.85),
    492,
    60,
  );

function storm(): string {
  // The fixed seed keeps the clouds the same in every picture. Each cloud draws four numbers in
  // turn, so an extra call to r would change all that follow.
  const r = randoms(409);
  const clouds = Array.from({ length: 26 }, (_, i) =>
    haze(f(r(-640, 640)), f(r(-20, 190)), f(r(120, 260)), f(r(26, 60)), i % 2 ? '#120A3C' : '#8A5AE0', 0.4),
  );
  return (
    filled(
      [
        [0, '#22125E'],
        [0.45, '#4A2FA2'],
        [0.66, '#3A3496'],
      ],
      fill => box(-640, 0, 1280, 720, 0, fill),
    ) + clouds.join('')
  );
}

/**
 * The translucent box above the horizon washes out the sky and gate, and must come before the
 * floor and throne, which stay clear. The nearest column is 720 high with its foot at 660, so its
 * capital lies above the picture and the shaft seems to go on upwards.
 */
export const hall = () =>
  place(
    storm() +
      ridge(330, 60, 5, '#33257E', 'opacity=".7" filter="url(#b4)"', 1280, 720, -640) +
      group(gate(), '', 'filter="url(#b1)"') +
      box(-640, 0, 1280, HORIZON, 0, '#33248A', 'opacity=".3"') +
      haze(0, 330, 420, 300, '#5AA0FF', 0.22) +
      floor() +
      throne() +
      // one beam from wall to wall, because an end of it would hang in the open water
      box(-640, 0, 1280, 32, 0, MIDDLE[2]) +
      box(-640, 28, 1280, 4, 0, MIDDLE[1]) +
      both(
        banner() +
          column(456, 530, 56, 500, MIDDLE) +
          box(470, 56, 110, 6, 3, GILT) +
          brazier() +
          column(606, 660, 96, 720, NEAR) +
          weed(520, 640, 150, 4, '#1C2A78', '#2A56A0') +
          fan(610, 740, 52, 7, '#4A2486', '#7E3CA8') +
          haze(660, 740, 420, 260, '#0A0628', 0.7) +
          haze(660, -20, 380, 220, '#0A0628', 0.6),
      ),
    640,
    0,
  );

/** A ring of made-up ancient signs around 0, 0. */
export function signs(radius: number): string {
  const r = randoms(5);
  const strokes = [
    'M0-9V9',
    'M-6-9L0-2L6-9',
    'M-6 9L0 2L6 9',
    'M-7 0q3.5-6 7 0t7 0',
    'M-6-9H6',
    'M-6-6V6L6 0Z',
    'M6-9V9',
    'M-4 5a4 4 0 1 0 .1 0',
  ];
  // Three strokes are laid over each other; the same one may come up twice, which just gives a
  // simpler sign.
  const sign = () => [0, 1, 2].map(() => strokes[Math.floor(r(0, strokes.length))]).join('');
  // The marks stand 10 degrees apart, and every sixth is a white fork. Their centres lie 22 inside
  // the radius, between the rims at 5 and 41.
  const marks = Array.from({ length: 36 }, (_, i) =>
    group(
      i % 6 ? line(sign(), GLOW, 2) : place(line(FORK, '#fff', 5), 0, 0, 0.42),
      `rotate(${i * 10}) translate(0 ${22 - radius})`,
    ),
  );
  // Pairs of inset and stroke width. The radius must be larger than 48, or the innermost rim has
  // no size left.
  const rims = [
    [0, 3.5],
    [5, 1],
    [41, 2],
    [48, 1],
  ].map(([inset, width]) => disc(0, 0, radius - inset, 'none', `stroke="${GLOW}" stroke-width="${width}"`));
  const all = rims.join('') + marks.join('');
  // The blurred copy lies beneath the sharp one and makes it glow.
  return group(all, '', 'filter="url(#b4)"') + all;
}

/** A forked lightning bolt in a box of 200 × 480. */
export function bolt(seed: number): string {
  const r = randoms(seed);
  // The first point is the start itself; after that x and y are changed in place, so each point
  // builds on the one before. Odd steps go right and even ones left, while drift pulls the whole
  // line sideways.
  const jag = (x: number, y: number, steps: number, drift: number): number[][] =>
    Array.from({ length: steps }, (_, i) => (i ? [f((x += drift + (i % 2 ? 1 : -1) * r(4, 26))), f((y += r(22, 38)))] : [x, y]));
  const trunk = jag(100, 16, 15, 0);
  // Each inner pair turns into "x,y" when joined, which gives paths such as M100,16L….
  const d = (points: number[][]) => `M${points.join('L')}`;
  // The forks start at points of the trunk, so the trunk must exist first and have at least ten
  // points. They lean left, right and left.
  const forks = [3, 6, 9].map((i, n) => d(jag(trunk[i][0], trunk[i][1], 5, n % 2 ? 14 : -14))).join('');
  return (
    line(d(trunk), '#8F5BFF', 22, 'filter="url(#b10)"') +
    line(d(trunk) + forks, GLOW, 7, 'filter="url(#b2)"') +
    line(forks, '#fff', 2) +
    line(d(trunk), '#fff', 5)
  );
}

/** A cold flame in a box of 80 × 120. */
export const flame = () =>
  path(
    'M40 114C4 110 6 76 22 54Q24 68 31 70Q26 36 46 8Q46 40 60 56Q62 48 62 42C80 72 76 110 40 114Z',
    '#2E9CF0',
    'filter="url(#b2)"',
  ) + path('M40 112C20 108 22 88 32 78Q36 84 39 82Q38 62 46 50Q48 72 56 84C62 98 56 110 40 112Z', '#C8FAFF', 'filter="url(#b2)"');
