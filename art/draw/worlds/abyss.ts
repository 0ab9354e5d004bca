// The edge of a chasm where no sun reaches: the ribs of a whale, and plants that make their own light.
import { rng } from '../../random.ts';
import { band, oval, type Point, steps, through, tube } from '../stars/form.ts';
import { disc, group, line, path } from '../svg.ts';
import { boulder, crag, faint, hazy, lit, mist, put, round, shaded, shine, solid, type World, washed, water } from './scenery.ts';

/**
 * Paints a dark chasm of 1280 by 720 as SVG strings and offers it as a World: three layers and a
 * single plant. Walls, bones and motes are built from curves and random offsets, and the glowing
 * growths are drawn around their own foot at 0,0. `put` then sets them in place, often several
 * times with other sizes and angles. Within a layer the pieces are joined from back to front. The
 * random parts start from seeds written in the code; an extra draw from R in a helper shifts all
 * later values of that shape.
 */
const HAZE = '#071A3C';
const ROCK = '#26386A';
const BONE = '#B8D0DC';
const CYAN = '#3FF0F0';
const PINK = '#F06AE0';

/** One wall of the chasm, in ledges; `reach` is how far it stands in from its side at the top and at the foot. */
function wall(side: 1 | -1, [top, foot]: Point, colour: string, seed: number): string {
  const R = rng(seed);
  // The wall starts 20 outside the picture. Multiplying x offsets by `side` makes them point
  // inwards from either edge.
  const edge = side > 0 ? -20 : 1300;
  const rim = steps(13).flatMap((t): Point[] => {
    // The power keeps the wall steep above and pushes it out near the foot. For [300, 560],
    // halfway down gives 300 + 260 * 0.29 ≈ 375 rather than 430, plus up to 56 of roughness.
    const x = edge + side * (top + (foot - top) * t ** 1.8 + R() * 56);
    // Two points per step: the second lies further in and 14 lower, which makes the lip of a
    // ledge.
    return [
      [x, t * 740 - 20],
      [x + side * (8 + R() * 26), t * 740 - 6],
    ];
  });
  // Odd entries are the lips, so the filter depends on the pairs made above. Each lip gets a
  // lighter patch that runs back towards the wall's own side.
  const ledges = rim
    .filter((_, i) => i % 2)
    .map(
      ([x, y]) =>
        `${through([
          [x, y],
          [x - side * (60 + R() * 90), y + 6],
          [x - side * 34, y + 22],
          [x - side * 20, y + 46],
        ])}Z`,
    );
  return path(`${through([[edge, -20], ...rim, [edge, 740]])}Z`, colour) + path(ledges.join(''), lit(colour, 0.1));
}

/**
 * Ribs, backbone and vertebrae all follow one curve, `spine`, so bending it moves everything. The
 * darker ribs of the far side come first, then the near ones, then the backbone over their upper
 * ends. The ground is near y 0.
 */
function skeleton(): string {
  const spine = tube([-400, 10, 4], [-260, -70, 10], [-90, -190, 15], [90, -226, 17], [230, -170, 17]);
  const ribs = (dx: number, colour: string) =>
    steps(7, 0.42, 0.94)
      .map((u, i) => {
        const [x, y] = spine(u, 0.5);
        // One rib of the near side is broken. From a spine at y -200 a whole rib ends at 16, just
        // below the ground; this one ends at -200 * (1 - 1.08 * 0.55) ≈ -81.
        const long = i === 2 && dx < 0 ? 0.55 : 1;
        return round(
          band(
            tube(
              [x, y, 8],
              [x + dx, y * (1 - 0.3 * long), 9],
              [x + dx * 1.1, y * (1 - 0.7 * long), 7],
              [x + dx * 0.4, y * (1 - 1.08 * long), 2],
            ),
          ),
          colour,
        );
      })
      .join('');
  // Vertebrae swell from radius 6 to 17 along the spine. Each spike is painted before its oval,
  // which hides the spike's foot.
  const bones = steps(23).map(u => {
    const [[x, y], r] = [spine(u, 0.5), 6 + u * 11];
    return (
      solid(`M${x - r * 0.5} ${y}L${x - r} ${y - r * 2.5}L${x + r * 0.6} ${y}Z`, BONE) + solid(oval(x, y, r * 0.85, r), BONE)
    );
  });
  return ribs(44, shaded(BONE, 0.55)) + ribs(-52, BONE) + solid(band(spine, 0.2, 0.8), BONE) + bones.join('');
}

/** Stalks with shining heads, from 0,0 upwards. */
function lamps(h: number, colour: string, seed: number, count = 5): string {
  const R = rng(seed);
  // `side` runs from the left stalk to the right one. Feet stand within 8 of the middle and heads
  // up to 40 out, so the stalks fan out.
  return steps(count - 1, -1, 1)
    .map(side => {
      // A head hangs between 0.45 and 1 times h above the foot: for h = 90, from 40.5 to 90.
      const [x, y, r] = [side * 40 + R() * 8, -h * (0.45 + R() * 0.55), 4 + R() * 5];
      return (
        line(`M${side * 8} 0C${side * 30 - 16} ${y * 0.4} ${x + 18} ${y * 0.7} ${x} ${y}`, shaded(colour, 0.55), 3) +
        shine(x, y, r * 4, r * 4, colour, 0.7) +
        path(oval(x, y, r, r * 1.25), colour) +
        disc(x - 1, y - 1, r * 0.55, '#fff')
      );
    })
    .join('');
}
/**
 * Outer crystals first, the largest last and in front. Each foot is shifted by half its angle, so
 * the one turned by 34 stands at x 17 and the cluster spreads from the root.
 */
const crystals = (colour: string) =>
  shine(0, -40, 120, 110, colour, 0.4) +
  [
    [-38, 0.6],
    [34, 0.7],
    [-14, 0.9],
    [10, 1.1],
  ]
    .map(([turn, k]) =>
      put(
        washed('M-13 0L-16 -78L0 -104L16 -78L13 0Z', [
          [0, lit(colour, 0.7)],
          [0.4, colour],
          [1, shaded(colour, 0.7)],
        ]) + path('M0 -104L16 -78L13 0H2L3 -76Z', '#04102C', faint(0.35)),
        turn * 0.5,
        0,
        k,
        turn,
      ),
    )
    .join('');
/**
 * The glow lies behind, and the cap follows the stalk to cover its upper end at -42.
 */
const mushroom = (colour: string) =>
  shine(0, -44, 70, 56, colour, 0.4) +
  line('M0 0Q-6 -22 0 -42', shaded(colour, 0.45), 6) +
  washed('M-30 -38C-26 -68 26 -68 30 -38Q0 -30 -30 -38Z', [
    [0, shaded(colour, 0.35)],
    [1, lit(colour, 0.5)],
  ]) +
  disc(-10, -50, 2.6, '#fff') +
  disc(8, -53, 2, '#fff') +
  disc(17, -44, 1.8, '#fff');

function motes(): string {
  const R = rng(77);
  // About four in five motes are cyan. The opacity is 0.1 plus whole hundredths up to 0.3.
  return steps(110)
    .map(() => disc(R() * 1280, R() * 720, 0.8 + R() * 1.5, R() < 0.8 ? CYAN : PINK, faint(0.1 + Math.round(R() * 30) / 100)))
    .join('');
}

/**
 * In `far` the nearer pair of walls reaches in less, 420 against 560 at the foot, so the pair
 * behind stays visible between them. Before roughness the back pair leaves a gap from 540 to 760
 * at the bottom.
 */
export const abyss: World = {
  far: () =>
    water('#0E2E62', '#081C46', '#061538', '#05142F', '#062440', '#074058') +
    shine(640, -80, 380, 360, '#4A8CF0', 0.36) +
    shine(640, 740, 420, 380, '#1AD8E8', 0.5) +
    hazy(wall(1, [300, 560], '#0A1C44', 3) + wall(-1, [290, 540], '#0A1C44', 4), '#081E44', 0.6, 3, CYAN) +
    shine(640, 720, 300, 220, '#1AD8E8', 0.3) +
    hazy(wall(1, [150, 420], '#08142E', 5) + wall(-1, [140, 410], '#08142E', 6), HAZE, 0.42, 1.4, CYAN) +
    hazy(
      put(skeleton(), 700, 626, 1.02, 3) +
        crag('M1100 660Q900 640 790 690Q780 730 800 770', 130, ROCK, 9, 8) +
        crag('M220 660Q380 650 480 690Q500 730 490 770', 130, ROCK, 19, 7),
      '#08264A',
      0.76,
      1,
      CYAN,
    ) +
    mist(690, 90, '#0A4A66', 0.4) +
    group(
      put(lamps(90, CYAN, 2), 410, 606, 0.7) +
        put(lamps(90, CYAN, 6), 860, 596, 0.6) +
        put(lamps(80, PINK, 9), 250, 340, 0.5) +
        put(lamps(80, CYAN, 12), 1060, 280, 0.5),
      '',
      faint(0.55),
    ) +
    motes(),
  // Growths are turned to lean out from the walls, clockwise on the left and mostly the other way
  // on the right. The rocks come first, so the growths stand in front of them.
  middle: () =>
    hazy(
      crag('M-20 90Q40 300 10 460Q60 620 260 730', 170, ROCK, 41, 11) +
        crag('M1300 80Q1230 280 1270 440Q1220 620 1020 730', 170, ROCK, 51, 11),
      '#040C22',
      0.5,
      0.4,
      CYAN,
    ) +
    group(
      put(crystals(CYAN), 1190, 330, 0.6, -48) +
        put(mushroom(PINK), 96, 250, 0.7, 30) +
        put(mushroom(CYAN), 110, 500, 0.9, 20) +
        put(mushroom(CYAN), 146, 540, 0.55, 34) +
        put(lamps(130, PINK, 15), 1110, 590, 0.8, -10),
      '',
      faint(0.8),
    ),
  // The boulders follow the crystals and can hide their feet; the mushrooms come last, in front of
  // the boulders.
  near: () =>
    put(crystals(CYAN), 150, 668, 1.15, 12) +
    put(crystals('#9A6AFF'), 1160, 670, 1, -14) +
    hazy(
      boulder(60, 734, 280, 130, '#16244A', 33) +
        boulder(230, 734, 130, 66, '#16244A', 34) +
        boulder(1220, 734, 290, 124, '#16244A', 35),
      '#030818',
      0.25,
      0,
      CYAN,
    ) +
    put(mushroom(CYAN), 1240, 630, 1, 6) +
    put(mushroom(PINK), 40, 622, 0.8, -8),
  plant: () => lamps(290, CYAN, 21, 6),
};
