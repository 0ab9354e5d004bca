// A ship broken in two in a forest of kelp, its cargo spilled over the ground.
import { rng } from '../../random.ts';
import { brain, ridge, tubes } from '../scene.ts';
import { oval, steps } from '../stars/form.ts';
import { box, disc, line, path } from '../svg.ts';
import {
  barrel,
  boulder,
  chain,
  crag,
  faint,
  hazy,
  inside,
  kelp,
  lit,
  mist,
  put,
  rect,
  round,
  sand,
  shaded,
  shine,
  shoal,
  solid,
  sunbeams,
  type World,
  water,
} from './scenery.ts';

const HAZE = '#08524E';
const WOOD = '#6A4C2C';
const KELP = '#2E8A44';

/**
 * `more` is clipped together with the seams, so wales and ports end at the edge of the hull.
 */
const planked = (hull: string, more: string) =>
  solid(hull, WOOD) +
  inside(
    hull,
    line(
      steps(13, -240, 20)
        .map(y => `M-400 ${y - 30}Q0 ${y + 40} 400 ${y - 30}`)
        .join(''),
      '#140C06',
      2.4,
      faint(0.7),
    ) + more,
  );
/**
 * The same curve as the seams in `planked`, so the band follows the planks. At `x` 0 it lies 5
 * below the `y` given.
 */
const wale = (y: number) => line(`M-400 ${y - 30}Q0 ${y + 40} 400 ${y - 30}`, '#C8A860', 7);
const port = (x: number, y: number) => box(x, y, 26, 24, 3, '#040C0C', 'stroke="#A88848" stroke-width="3"');
/**
 * The thin light line is shifted to the left and up, so a spar looks round and lit from that side.
 */
const spar = (d: string, w: number) => line(d, shaded(WOOD, 0.2), w) + put(line(d, lit(WOOD, 0.2), w * 0.3), -w * 0.2, -1);
const rag = (x: number, y: number, k: number) =>
  put(
    solid(
      'M-90 4L90 -6C104 40 96 80 84 124L66 84L52 108L36 60L14 96L2 140L-16 88L-38 110L-48 58L-72 118C-68 70 -74 40 -90 4Z',
      '#B8C8A0',
    ) + spar('M-106 5L106 -7', 8),
    x,
    y,
    k,
  );

/**
 * Mast, sail and ribs come before the hull, which hides their lower ends: the mast starts at -120,
 * while the hull there reaches up to about -138. Railing and lantern follow because they stand in
 * front.
 */
const stern = () =>
  line('M60 -400L-60 -130M60 -400L250 -240M60 -330L10 -130M60 -330L110 -150', '#1A2A20', 2) +
  spar('M60 -120V-420', 15) +
  solid('M36 -372H84L78 -346H42Z', WOOD) +
  rag(60, -320, 1) +
  spar('M-120 10Q-170 -50 -160 -124M-150 14Q-204 -40 -198 -96M-180 18Q-230 -20 -232 -60', 10) +
  planked(
    'M-130 -130L120 -140L124 -186L200 -194L204 -236L300 -250C296 -180 270 -150 268 -110C264 -40 230 10 190 24L-150 24L-110 -6L-146 -26L-96 -48L-132 -72L-92 -100Z',
    wale(-126) +
      wale(-62) +
      [-60, 6, 72, 138].map(x => port(x, -104)).join('') +
      [212, 238, 264].map(x => path(`M${x} -172v-30q8 -14 16 0v28Z`, '#D8FFB0')).join('') +
      path('M20 -30L48 -50L70 -30L100 -36L84 0L30 4Z', '#040C0C'),
  ) +
  line(
    `M-110 -152L120 -162${steps(10, -110, 116)
      .map(x => `M${x} -156v22`)
      .join('')}`,
    WOOD,
    5,
  ) +
  spar('M300 -250l14 -26', 5) +
  solid('M304 -276h22l-3 -28l-8 -8l-8 8Z', '#C8E890');
/**
 * Broken on the right, as the stern is on the left, so that the ribs of both halves face each
 * other once `far` has placed them.
 */
const bow = () =>
  spar('M-20 -110V-270l8 -16', 13) +
  spar('M-190 -150L-330 -214', 10) +
  line('M-326 -212Q-170 -180 -20 -256', '#1A2A20', 2) +
  rag(-20, -236, 0.55) +
  spar('M70 14Q124 -30 120 -100M100 18Q150 -20 150 -66', 10) +
  planked(
    'M-226 -166L-120 -150L-116 -122L80 -116L50 -92L88 -66L56 -44L96 -16L70 24L-90 24C-170 0 -210 -80 -226 -166Z',
    wale(-112) + wale(-54) + [-130, -66, -4].map(x => port(x, -94)).join(''),
  );

const anchor = () =>
  solid(
    'M-12 -250H12L15 -30Q70 -34 94 -86L72 -88L118 -134L128 -70L112 -80Q84 4 0 22Q-84 4 -112 -80L-128 -70L-118 -134L-72 -88L-94 -86Q-70 -34 -15 -30Z',
    '#62787A',
  ) +
  solid(rect(-74, -232, 148, 22), WOOD) +
  disc(0, -270, 22, 'none', 'stroke="#62787A" stroke-width="10"') +
  [
    [-4, -150],
    [5, -96],
    [-50, -16],
    [44, -14],
    [2, -180],
  ]
    .map(([x, y]) => path(oval(x, y, 6, 10), '#A8642C', faint(0.6)))
    .join('');
const crate = () =>
  solid(rect(-44, -84, 88, 84), '#8A6838') +
  line('M-44 -62H44M-44 -42H44M-44 -22H44', '#2A1A0A', 1.6, faint(0.6)) +
  line('M-40 -80H40V-4H-40ZM-40 -4L40 -80', '#B08C50', 9);

function chest(): string {
  const R = rng(6);
  // The coins form a heap around `x` -20. There they may rise by 44, from 14 to -30; far out, at
  // `x` 90, the limit is 8 and they lie almost flat.
  const coins = steps(60).map(() => {
    const x = (R() + R() - 1) * 110 - 20;
    return path(
      oval(x, 14 - R() * Math.max(8, 44 - Math.abs(x + 20) * 0.5), 7, 3.6),
      R() < 0.5 ? '#FFD654' : '#E8A020',
      'stroke="#8A5008" stroke-width="1"',
    );
  });
  // The glow lies over the lid but under the box, so light seems to come out of the opening. The
  // coins come last and spill over the front.
  return (
    solid('M-58 -60L-48 -118Q8 -142 66 -112L58 -60Z', shaded(WOOD, 0.25)) +
    line('M-58 -60L-48 -118Q8 -142 66 -112L58 -60', '#C89A3C', 6) +
    shine(0, -66, 110, 80, '#FFE070', 0.7) +
    solid('M-56 -58Q-30 -84 0 -78Q30 -88 56 -58Z', '#FFD040') +
    round(rect(-60, -60, 120, 62), '#8A5428') +
    line('M-60 -58H60M-40 -58V0M40 -58V0', '#D8AA44', 7) +
    box(-9, -54, 18, 22, 4, '#FFD654') +
    coins.join('')
  );
}

/**
 * `x` is also the seed: plants differ, and moving one changes its shape. The heights go through
 * 0.7, 1, 0.9 and 0.8 of `h`, so neighbours are never equally tall.
 */
const forest = (places: number[], foot: number, h: number) =>
  places.map((x, i) => put(kelp(h * (0.7 + ((i * 3) % 4) * 0.1), KELP, x), x, foot)).join('');

export const wreck: World = {
  // The small glow at 1066, 438 belongs to the stern windows. Their middle, about 246, -187 in the
  // drawing, lands near 1068, 441 after scaling by 1.02, turning by 9° and moving to 790, 590.
  // Move both together. The mist follows the ships to hide where they touch the ground.
  far: () =>
    water('#2EA67C', '#0E7462', '#095A56', '#074A4A', '#06403F', '#052E34') +
    shine(760, -40, 520, 300, '#E8FFB8', 0.5) +
    hazy(ridge(520, 170, 21, '#053A3A') + forest([60, 150, 230, 330, 1010, 1120, 1220], 560, 440), '#08504E', 0.84, 3) +
    shoal(400, 210, '#043030', 8) +
    sand(580, '#074A48', '#1E6A58', 9) +
    hazy(put(stern(), 790, 590, 1.02, 9) + put(bow(), 400, 616, 0.9, 13), '#064446', 0.66, 1, '#C8FFB0') +
    shine(1066, 438, 70, 56, '#C8FF90', 0.22) +
    mist(620, 70, '#074644', 0.9) +
    hazy(crag('M260 660Q600 630 1040 672', 74, '#3A6A5A', 14, 10), '#074644', 0.66, 1) +
    sunbeams(820, '#E0FFB0', 0.28, 12, 8),
  // The chain ends at 128, 384, close to the top of the anchor's ring, whose middle lands near
  // 129, 406. A change to the anchor's place, size or tilt needs a new end for the chain.
  middle: () =>
    hazy(
      forest([20, 84, 1180, 1250], 640, 600) +
        crag('M1290 420Q1200 560 1100 690', 150, '#3E6E62', 31, 6) +
        crag('M-20 540Q40 640 200 700', 140, '#3E6E62', 17, 5),
      HAZE,
      0.46,
      0.6,
      '#C8FFB0',
    ) +
    hazy(
      chain('M330 -30C300 150 220 300 128 384', 25, '#72888A') +
        put(anchor(), 196, 640, 0.9, -16) +
        put(crate(), 1050, 668, 0.9, 8) +
        put(barrel(WOOD), 1130, 640, 0.9, -10) +
        put(barrel(WOOD), 470, 690, 0.8, 76) +
        put(crate(), 800, 716, 0.7, -12),
      HAZE,
      0.34,
      0,
      '#C8FFB0',
    ),
  // The boulder on the right comes before the chest, which rests on it: its peak lies between
  // about 589 and 617, the foot of the chest at 618.
  near: () =>
    hazy(
      boulder(40, 730, 250, 150, '#27524E', 13) +
        tubes(170, 712, 58, 5, '#8A5A1A', '#E8B45A') +
        brain(24, 722, 52, '#6A7A1A', '#C8D85A') +
        boulder(1210, 740, 300, 140, '#27524E', 15) +
        put(chest(), 1186, 618, 0.86, -5),
      '#04282C',
      0.16,
    ),
  // With its top leaf this reaches about 355, just within the 360 that `layers` gives a plant.
  plant: () => kelp(290, '#1E7040', 4),
};
