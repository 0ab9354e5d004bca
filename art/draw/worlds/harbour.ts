// Under the jetty on a bright morning: a boat from below, a net, sand.
import { brain, fan, masks, ridge, surface, tubes } from '../scene.ts';
import { between, oval, type Point, steps, through } from '../stars/form.ts';
import { disc, group, line, path } from '../svg.ts';
import {
  barrel,
  boulder,
  crag,
  faint,
  grass,
  hazy,
  inside,
  mist,
  put,
  rope,
  round,
  sand,
  shaded,
  shine,
  shoal,
  solid,
  starfish,
  sunbeams,
  type World,
  water,
} from './scenery.ts';

/**
 * Composes a jetty seen from under water out of posts, braces, a boat and a net made here, plus
 * ready pieces from the scenery modules. The World at the end joins them into three layers, each
 * painted from back to front. Depth comes from two things that change together: posts grow from 16
 * to 84 wide, and the strength given to `hazy` falls from 0.84 at the back to 0.2 in front. Most
 * details of a post are measured in its width, so one drawing serves all distances.
 */
const HAZE = '#085686';
const WOOD = '#8A6238';

/** A post of the jetty. */
const post = (x: number, foot: number, w: number) =>
  round(`M${x - w / 2} -10V${foot}q${w / 2} ${w * 0.25} ${w} 0V-10Z`, WOOD) +
  line(
    `M${x - w * 0.2} 0V${foot * 0.4}m${w * 0.08} 30V${foot * 0.9}M${x + w * 0.16} 60V${foot * 0.7}`,
    shaded(WOOD, 0.5),
    w * 0.03,
    faint(0.6),
  ) +
  [0, 1, 2]
    .map(i => rope(`M${x - w * 0.52} ${foot * 0.32 + i * w * 0.15}q${w * 0.52} ${w * 0.2} ${w * 1.04} 0`, '#E0C890', w * 0.14))
    .join('') +
  steps(15)
    .map((_, i) => {
      // Remainders scatter the shells without a random source, so each post has the same pattern.
      // For i = 1 and w = 100, 37 % 20 = 17 gives x + 31.5, and 53 % 31 = 22 gives foot - 174.
      // They stay within the post's width and in its lowest 2.3 widths.
      const [bx, by] = [x + (((i * 37) % 20) / 20 - 0.5) * w * 0.9, foot - w * 0.2 - ((i * 53) % 31) * w * 0.07];
      return disc(bx, by, w * (0.05 + (i % 3) * 0.02), i % 4 ? '#C8D8C8' : '#5FA860') + disc(bx, by - 1, w * 0.025, shaded(WOOD));
    })
    .join('');
/**
 * The lighter stroke is moved up by a fifth of the width, so a sloping beam looks lit from above
 * and keeps a dark underside.
 */
const brace = (d: string, w: number) => line(d, shaded(WOOD, 0.35), w) + put(line(d, WOOD, w * 0.4), 0, -w * 0.2);

/**
 * Keel and rudder come first, so the hull covers their upper parts. The stripe and the planks
 * start at x -240, beyond the hull's end at -230, which is why they go through `inside` with the
 * same outline.
 */
function boat(): string {
  const hull = 'M-230 -20C-190 60 -110 92 0 94C100 96 180 76 206 40L214 -20Z';
  const planks = [8, 30, 52, 72].map(y => `M-240 ${y - 50}C-150 ${y + 14} 100 ${y + 24} 220 ${y - 20}`).join('');
  return (
    solid('M-150 66Q-40 116 170 102L176 60Z', '#5A3420') +
    solid('M196 30L236 34L240 104L204 100Z', '#5A3420') +
    solid(hull, '#B8503A') +
    inside(hull, line('M-240 -22C-150 34 100 44 220 4', '#F4E8D0', 22) + line(planks, '#3A1810', 2, faint(0.55))) +
    path(oval(188, 74, 5, 13) + oval(188, 100, 5, 13), '#E0B050')
  );
}

/** A fishing net that hangs from corks. */
function net(): string {
  // Maps u along the net and v down it, both 0 to 1, to a point in the picture. The sines add the
  // slack: the upper and lower edges sink by 40 in the middle, and the free edge at u = 1 is drawn
  // in by 70 at half height. The side at u = 0 stays straight.
  const at = (u: number, v: number): Point => {
    const [x, y] = between(between([-20, 150], [330, 20], u), between([-20, 600], [170, 470], u), v);
    return [x - Math.sin(v * Math.PI) * 70 * u, y + Math.sin(u * Math.PI) * 40];
  };
  // Diagonals in both directions make the mesh. A thread has u = from + v, and points outside 0 to
  // 1 are dropped: from = 0.5 runs until v = 0.5, where it meets the edge. The other direction
  // mirrors u.
  const threads = steps(28, -1, 1).flatMap(from =>
    [1, -1].map(way =>
      through(steps(24).flatMap(v => (from + v < 0 || from + v > 1 ? [] : [at(way > 0 ? from + v : 1 - from - v, v)]))),
    ),
  );
  // The filter drops threads with nothing to draw; from = 1, for instance, keeps only the point at
  // v = 0. Ropes cover the thread ends, and the corks sit on the upper rope.
  return (
    line(threads.filter(d => d.includes('L')).join(''), '#D8F4E8', 1.5, faint(0.5)) +
    rope(
      through([...steps(20).map(u => at(u, 0)), [350, -10]]) +
        through(steps(20).map(v => at(1, v))) +
        through(steps(20).map(u => at(u, 1))),
      '#E0C890',
      4,
    ) +
    steps(5, 0.12, 0.96)
      .map((u, i) => solid(oval(...at(u, 0), 13, 10), i % 2 ? '#FFF3DC' : '#FF7A3C'))
      .join('')
  );
}

/**
 * The anchor at 612, 592 belongs to the rope that ends at 610, 596, so move both together. The
 * boat's top edge lies at about y -14, above the picture, which leaves only its underside in view.
 * Sunbeams come last to fall across everything in this layer.
 */
export const harbour: World = {
  far: () =>
    water('#52DCE4', '#149CC4', '#0A6698', '#085082', '#084C7C', '#084C7C') +
    shine(380, -30, 560, 240, '#FFFBD8', 0.8) +
    masks +
    surface() +
    hazy(ridge(520, 130, 11, '#0A4A7A') + post(742, 520, 16) + post(790, 526, 20), '#085082', 0.84, 3) +
    shoal(560, 330, '#063A66', 3) +
    sand(560, '#0C5E8E', '#3E9CA4', 5) +
    mist(545, 70, '#084E80', 0.9) +
    hazy(
      crag('M300 590Q420 560 520 590', 70, '#4A7A8A', 4, 5) +
        put(grass(110, '#2FA070', 2), 560, 596) +
        put(grass(80, '#2FA070', 5), 270, 600) +
        brace('M850 190L930 330M930 170L850 330M930 150L1030 330', 11) +
        post(850, 570, 27) +
        post(930, 596, 36),
      HAZE,
      0.66,
      1.4,
    ) +
    hazy(
      rope('M420 60C400 260 470 470 610 596', '#E0C890', 3) +
        put(line('M0 0V44M-12 8H12M-22 30Q0 60 22 30', '#2A3A4E', 6), 612, 592, 1, -40),
      HAZE,
      0.6,
      0.8,
    ) +
    hazy(put(boat(), 590, 6, 1, -2), '#0A5A8A', 0.4, 0.8) +
    line('M340 8Q420 22 480 12M790 14Q850 22 900 6', '#fff', 4, faint(0.5)) +
    sunbeams(360, '#F4FFE0', 0.3, 5),
  // The light slits start on the deck's lower edge: (x - 700) * 0.2 gives 32 at x 860 and 116 at
  // 1280, the same slope as the line from 850, 30 to 1290, 118. The beam painted after them covers
  // their ends. The first starfish is flattened after it is placed, so its y of 1130 ends up at
  // 678.
  middle: () =>
    hazy(
      brace('M1040 130L1200 400M1200 110L1040 380', 20) +
        post(1040, 640, 52) +
        solid('M820 -10L850 30L1290 118V-10Z', shaded(WOOD, 0.3)) +
        line(
          steps(12, 860, 1280)
            .map(x => `M${x} ${(x - 700) * 0.2}l26 -130`)
            .join(''),
          '#BFFFF0',
          2.4,
          faint(0.45),
        ) +
        brace('M846 28L1290 118', 18) +
        put(barrel(WOOD), 900, 668, 0.85, -72) +
        crag('M-10 560Q120 600 250 680', 130, '#5A8A98', 8, 6),
      HAZE,
      0.42,
      0.5,
    ) +
    hazy(
      net() +
        post(1204, 730, 84) +
        group(put(starfish('#FF8A5C'), 760, 1130, 1), 'scale(1 .6)') +
        put(starfish('#FFB04A'), 1196, 430, 1.1, 14),
      HAZE,
      0.26,
    ),
  // Pieces are placed at x 176 or less and 1080 or more, which keeps the middle open. Fans stand
  // behind the boulders, tubes and brain corals in front.
  near: () =>
    hazy(
      fan(60, 620, 44, 4, '#C23A7A', '#FF8FB0', 11, 5) +
        fan(1236, 640, 42, 9, '#C2551A', '#FFB45A', 11, 5) +
        boulder(50, 730, 240, 140, '#3E6E8E', 3) +
        boulder(1230, 730, 250, 130, '#3E6E8E', 5) +
        boulder(1080, 730, 130, 60, '#3E6E8E', 6) +
        tubes(176, 706, 62, 3, '#3A3FB8', '#7C8CFF') +
        brain(30, 720, 54, '#B5561A', '#FFA84A') +
        tubes(1140, 706, 60, 8, '#8A2FA8', '#E08CFF') +
        brain(1262, 722, 58, '#1A7A8A', '#5FE0D0'),
      '#083A66',
      0.2,
    ),
  plant: () => grass(250, '#22A878', 7),
};
