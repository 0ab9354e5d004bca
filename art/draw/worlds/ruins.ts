// A sunken city in deep blue: stairs to a temple in which gold still shines, columns, the head of a fallen king.
import { fan, ridge, tubes } from '../scene.ts';
import { oval, steps } from '../stars/form.ts';
import { disc, f, line, path } from '../svg.ts';
import {
  boulder,
  crag,
  faint,
  grass,
  hazy,
  inside,
  lit,
  mist,
  put,
  rect,
  round,
  shaded,
  shine,
  shoal,
  solid,
  sunbeams,
  type World,
  washed,
  water,
} from './scenery.ts';

/**
 * Tints only the far columns and the fallen head; the other groups pass their own blue to `hazy`.
 */
const HAZE = '#0B3682';
const STONE = '#9AB0CC';
const GILT = '#F0BE48';

/** A column. `x, y` is the middle of its foot. */
function column(x: number, y: number, w: number, h: number, broken = false): string {
  // `y` grows downwards, so the shaft runs from `y` up to `top`. A whole column is taller than
  // `h`, because its capital rises another 0.3 `w`: in the temple `top` is 470 - 206 = 264 and the
  // slab starts near 254, tucked behind the beam that ends at 256.
  const [l, r, top] = [x - w / 2, x + w / 2, y - h];
  const shaft = broken
    ? `M${l} ${y}V${top}l${w * 0.2} ${-w * 0.3}l${w * 0.22} ${w * 0.26}l${w * 0.24} ${-w * 0.1}L${r} ${top + w * 0.4}V${y}Z`
    : rect(l, top, w, h);
  // The flutes stand closer together towards the sides, which makes the flat shaft look round.
  // They start a full width above `top` to reach the jagged points of a broken shaft, up to 0.3
  // `w` above it; `inside` cuts off the rest.
  const flutes = [0.12, 0.3, 0.52, 0.73, 0.89].map(u => `M${f(l + w * u)} ${top - w}V${y}`).join('');
  // Keeps the drums at most two widths high: for `h` 206 and `w` 34 the quotient 3.03 is rounded
  // up to 4 drums of 51.5.
  const joints = steps(Math.ceil(h / w / 2), top, y)
    .map(at => `M${l} ${f(at)}q${w / 2} ${w * 0.12} ${w} 0`)
    .join('');
  const scroll = (at: number) =>
    disc(at, top + w * 0.04, w * 0.2, STONE) +
    disc(at, top + w * 0.04, w * 0.11, 'none', `stroke="${GILT}" stroke-width="${w * 0.05}"`);
  const capital =
    round(rect(l, top + w * 0.3, w, w * 0.12), GILT) +
    round(rect(l - w * 0.1, top - w * 0.14, w * 1.2, w * 0.3), STONE) +
    scroll(l - w * 0.08) +
    scroll(r + w * 0.08) +
    solid(rect(l - w * 0.26, top - w * 0.3, w * 1.52, w * 0.17), STONE);
  // The capital has to follow the shaft, whose straight end it hides. The foot comes last and
  // reaches 0.04 `w` below `y`.
  return (
    round(shaft, STONE) +
    inside(shaft, line(flutes, shaded(STONE, 0.55), w * 0.05, faint(0.55)) + line(joints, shaded(STONE, 0.6), 1.6, faint(0.6))) +
    (broken ? '' : capital) +
    round(rect(l - w * 0.08, y - w * 0.34, w * 1.16, w * 0.14), GILT) +
    round(rect(l - w * 0.22, y - w * 0.2, w * 1.44, w * 0.24), STONE)
  );
}

/** A beam with a golden band of waves. */
const frieze = (d: string, x: number, y: number, w: number, k: number) =>
  solid(d, STONE) +
  inside(
    d,
    line(
      `M${x} ${y}${'h14v-14h-9v7h-7v-12h22v19'.replace(/-?\d+/g, n => `${f(Number(n) * k)}`).repeat(Math.ceil(w / 20 / k))}`,
      GILT,
      2.6 * k,
    ),
  );

function temple(): string {
  // Stair `i` is 17 wider on both sides and 13 lower than the one before, so all stay centred on
  // 640. At `i` = 8 the lower edge is 587, where the pavement begins.
  const stairs = steps(8).map((_, i) => solid(rect(400 - i * 17, 470 + i * 13, 480 + i * 34, 13), STONE));
  // Stops one ray short of a full turn, since a ray at 2π would fall on the first. The rays run
  // from 20 to 29 units from the centre and leave a gap around the disc of radius 15.
  const sun = steps(11, 0, Math.PI * 1.83).map(
    a => `M${f(640 + Math.cos(a) * 20)} ${f(186 + Math.sin(a) * 20)}L${f(640 + Math.cos(a) * 29)} ${f(186 + Math.sin(a) * 29)}`,
  );
  // Painted from back to front, with the stairs last to cover the feet of wall and columns. The
  // outline of the door is repeated in `far`, where its light is painted again over the haze, so
  // both must change together.
  return (
    // the wall ends behind the last whole column
    path('M440 250H786V472H440Z', shaded(STONE, 0.72)) +
    washed('M598 470V350Q640 290 682 350V470Z', [
      [0, '#FFB830'],
      [1, '#FFF6C0'],
    ]) +
    [436, 502, 568, 712, 778].map(x => column(x, 470, 34, 206)).join('') +
    column(844, 470, 34, 130, true) +
    frieze('M404 222H812L796 236L806 256H404Z', 408, 248, 400, 0.9) +
    solid('M390 224L640 134L770 180L752 196L790 206L780 224Z', STONE) +
    path('M450 214L640 150L738 184L728 198L750 214Z', shaded(STONE, 0.4)) +
    disc(640, 186, 15, GILT) +
    line(sun.join(''), GILT, 4) +
    stairs.join('')
  );
}

function pavement(): string {
  const across = [596, 610, 630, 658, 696].map(y => `M0 ${y}H1280`).join('');
  // The joints fan out from 74 apart at the back to 170 apart at the front, so they all point to
  // one spot near 640, 483. Nine to each side are enough to fill the back edge, from -26 to 1306.
  const away = steps(18, -9, 9)
    .map(i => `M${640 + i * 74} 586L${640 + i * 170} 720`)
    .join('');
  return (
    washed(rect(0, 586, 1280, 134), [
      [0, '#123A80'],
      [1, '#1C4488'],
    ]) +
    line(across + away, '#061A4A', 2, faint(0.5)) +
    path(oval(640, 652, 230, 40) + oval(640, 652, 190, 31), 'none', `stroke="${GILT}" stroke-width="3" opacity=".3"`)
  );
}

/** The head of a fallen statue, with the chin at 0,0. */
function head(): string {
  const face = 'M-66 -170C-66 -220 66 -220 66 -170L62 -90C56 -40 30 -10 0 -6C-30 -10 -56 -40 -62 -90Z';
  const dark = shaded(STONE, 0.55);
  // The arc is three quarters of a circle around the middle of the curl, from its left side over
  // the top to the bottom.
  const curl = (x: number, y: number, r: number) =>
    solid(oval(x, y, r), STONE) +
    line(`M${x - r * 0.5} ${y}a${r * 0.5} ${r * 0.5} 0 1 1 ${r * 0.5} ${r * 0.5}`, dark, 2, faint(0.7));
  // Later curls cover earlier ones, so the order decides which lock lies in front.
  const beard = [
    [0, 14],
    [-22, 2],
    [22, 2],
    [-40, -18],
    [40, -18],
    [0, -14],
    [-54, -42],
    [54, -42],
    [-24, -28],
    [24, -28],
    [-62, -68],
    [62, -68],
    [-72, -116],
    [72, -116],
    [-74, -144],
    [74, -144],
  ];
  const eye = 'M10 -134Q28 -148 48 -132Q28 -122 10 -134Z';
  // The spikes of the crown come first, as their lower ends must vanish behind the face and the
  // band. Eyes are drawn for one side and mirrored with `k`; the nose is not, because its left
  // half is light and its right half dark, like the light in `round`.
  return (
    [-52, -26, 0, 26, 52].map(turn => put(round('M-15 -84L0 -158L15 -84Z', GILT), 0, -120, 1, turn)).join('') +
    round(face, STONE) +
    [1, -1]
      .map(
        k =>
          `<g transform="scale(${k} 1)">${path('M6 -150Q34 -164 58 -142Q50 -116 14 -122Z', dark, faint(0.5))}${path(eye, lit(STONE, 0.2))}${line('M8 -150Q32 -162 56 -146', dark, 4)}</g>`,
      )
      .join('') +
    path('M0 -150L16 -90L0 -82Z', dark, faint(0.7)) +
    path('M0 -150L-14 -90L0 -82Z', lit(STONE, 0.4)) +
    beard.map(([x, y]) => curl(x, y, 18)).join('') +
    path(oval(0, -54, 17, 6), dark) +
    solid('M0 -76Q30 -82 48 -48Q20 -52 0 -64Q-20 -52 -48 -48Q-30 -82 0 -76Z', STONE) +
    round('M-72 -168Q0 -196 72 -168L70 -192Q0 -222 -70 -192Z', GILT) +
    disc(0, -195, 8, '#3FD8E8') +
    line('M34 -176L26 -160M44 -122L36 -104L46 -92', dark, 2)
  );
}

const urn = () =>
  round('M-14 0L-10 -10C-44 -40 -40 -74 -14 -82L-18 -100H18L14 -82C40 -74 44 -40 10 -10L14 0Z', GILT) +
  line('M-16 -92Q-46 -96 -32 -68M16 -92Q46 -96 32 -68M-34 -58Q0 -48 34 -58', shaded(GILT, 0.3), 4);
/**
 * `x` is the left edge and the height is fixed. The outline itself leaves the two arches open: 24
 * + 72 + 36 + 72 + 36 = 240.
 */
const arcade = (x: number) =>
  path(`M${x} 560V340H${x + 240}V560h-24V420q-36 -64 -72 0V560h-36V420q-36 -64 -72 0V560Z`, STONE) +
  path(`M${x + 50} 340q70 -130 140 0Z`, STONE);

export const ruins: World = {
  far: () =>
    water('#2C84DC', '#1250AC', '#0C3A8A', '#0A2E76', '#082462', '#061A4A') +
    shine(640, -60, 520, 300, '#FFF0B8', 0.5) +
    hazy(ridge(560, 120, 41, '#061A4A') + arcade(110) + arcade(940), '#0A307A', 0.9, 2.4) +
    shoal(960, 230, '#8FC8FF', 5) +
    pavement() +
    mist(580, 50, '#092A6E', 0.95) +
    hazy(temple(), '#092E76', 0.79, 1, '#FFF0B8') +
    washed('M598 470V350Q640 290 682 350V470Z', [
      [0, '#FF9A20', 0.1],
      [1, '#FFD060', 0.62],
    ]) +
    shine(640, 186, 26, 26, '#FFD060', 0.6) +
    hazy(
      column(290, 620, 44, 300) +
        column(370, 606, 36, 130, true) +
        column(990, 620, 44, 210, true) +
        crag('M860 630Q940 640 1040 640', 50, STONE, 3, 4),
      HAZE,
      0.76,
      0.8,
    ) +
    sunbeams(640, '#FFF0C0', 0.22, 21),
  // The frieze repeats a pattern 20 × 1.7 = 34 wide eight times, 272 for the 270 asked. The head
  // has its own group with less tint and no blur, so it looks nearer than the columns; the crag
  // after it covers its lower edge.
  middle: () =>
    hazy(
      column(40, 700, 84, 590) +
        column(176, 660, 64, 552) +
        frieze('M-10 20H250L232 44L262 58L240 90H-10Z', -6, 72, 270, 1.7) +
        column(1236, 700, 84, 540, true) +
        column(1112, 660, 64, 330, true) +
        put(column(0, 0, 50, 170, true), 900, 700, 1, -80) +
        put(urn(), 470, 690, 0.7, 62),
      '#082868',
      0.58,
      0.4,
      '#FFF0B8',
    ) +
    hazy(put(head(), 1076, 610, 0.92, 24) + crag('M990 690Q1100 680 1240 690', 90, '#3A5690', 7, 4), HAZE, 0.36, 0, '#FFF0B8'),
  near: () =>
    hazy(
      fan(70, 640, 42, 14, '#B5761A', '#FFE07A', 10, 5) +
        boulder(40, 730, 240, 130, '#3A5690', 23) +
        put(urn(), 168, 704, 1.05, 12) +
        put(grass(90, '#1FA0A0', 3), 230, 724) +
        boulder(1250, 736, 220, 120, '#3A5690', 25) +
        tubes(1236, 660, 52, 8, '#0F7A8A', '#5FD8E8'),
      '#061A4A',
      0.22,
    ),
  plant: () => grass(220, '#1A86A0', 11),
};
