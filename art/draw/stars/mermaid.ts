// The mermaid, who carries a shining pearl before her.
import { disc, group, line, path } from '../svg.ts';
import { aura, coat, crease, edged, faint, far, fin, gem, glow, POLISH, scales, soft } from './anatomy.ts';
import type { Figure, Layer } from './figure.ts';
import { band, type Circle, filling, oval, streak, tube } from './form.ts';

/**
 * Builds one Figure, a mermaid who faces right with her tail stretched out to the left. The
 * colours here are shared between layers, and two helpers make what repeats: gaze draws an eye,
 * lock a strand of hair with its own swing. mermaid() shapes the tail and the outstretched arm
 * first, then sets them among the fins, body, head and crown in a list that begins with the aura
 * and ends with the pearl. In SVG y points down, so a negative y is higher up.
 */
const TAIL = coat('#A8127A', '#FF4F9A', '#FFD0B8', '#FFE6F4');
const VEIL = coat('#8A3AD0', '#FF8CD8', '#fff', '#FFE0F8');
const SKIN = ['#FFEBDC', '#FFD2B8'];
const HAIR = ['#FFF0A0', '#FFC22E', '#EE8410'];
const LASH = '#3A1030';

/**
 * Drawn round the origin, then scaled by kx and moved to x, y, so kx narrows the eye about its own
 * centre. A negative kx also mirrors it. The second eye uses -0.74: its white shrinks from 18 to
 * about 13 wide, and the lash tip, at -14, lands 10.4 to the right, so the lashes of both eyes
 * point away from the nose.
 */
const gaze = (x: number, y: number, kx: number) =>
  group(
    path('M-9 0C-7 -9 7 -9 9 0C8 8 -7 8 -9 0Z', '#fff') +
      path(oval(1.4, 0, 5.6, 6.8), '#1278C8') +
      path(oval(1.4, 3, 3.8, 3), '#5FF0E8') +
      path(oval(1.6, -0.6, 2.7, 3.6), '#0A1226') +
      disc(-0.8, -3, 2, '#fff') +
      disc(4, 2.6, 1, '#fff') +
      path('M-14 -4L-9 -3.6C-4 -11 7 -10 10 0C6 -7 -5 -7 -9 1Z', LASH, edged(LASH, 0.9)) +
      line('M-9 -13Q0 -17 8 -12.5', '#A85A10', 1.6),
    `translate(${x} ${y}) scale(${kx} 1)`,
  );

/**
 * The first circle must be the root, because it becomes the pivot on which the strand turns. Band
 * and streaks come from one tube, so the highlights follow when the circles change. The strands
 * share turn, curl and beats and differ in lag, which keeps them from swinging in step.
 */
const lock = (lag: number, ...circles: Circle[]): Layer => {
  const form = tube(...circles);
  return {
    shape: band(form),
    fill: HAIR,
    marks:
      path(streak(form, 0.72, 0.2, 0.1, 0.7), '#FFFDE6', faint(0.75)) +
      path(streak(form, 0.42, 0.08, 0.05, 0.95) + streak(form, 0.18, 0.08, 0.2, 0.85), '#A84A06', faint(0.55)),
    pivot: [circles[0][0], circles[0][1]],
    turn: 8,
    curl: 0.7,
    beats: 2,
    lag,
  };
};

export function mermaid(): Figure {
  // Circles of x, y and radius, from the thin end at the fin to the hips. Aura, hit circles,
  // outline, scales and shine are derived from this tube and follow a change. The tail fin's pivot
  // and the melt circle near [-147, 7] are written by hand and must be moved along with the first
  // circle.
  const tail = tube([-146, 8, 6], [-108, 34, 13], [-56, 44, 24], [-4, 34, 32], [42, 14, 24]);
  // The palm ends at about y -34. The pearl, at y -47 with radius 14, reaches down to -33 and so
  // just rests on it. Move the hand, the pearl and its glow together.
  const reach =
    'M104 -34C116 -24 126 -16 136 -14L164 -26C170 -32 180 -30 190 -34C190 -24 178 -18 168 -17C158 -10 144 -2 134 -2C120 -4 106 -14 96 -22Z';
  // The tube yields three hit circles along the tail. The other three add what lies outside it:
  // torso, head and tail fin.
  return {
    wave: { head: 50, tail: -190, height: 17, length: 380, beats: 2 },
    hits: [...filling(tail, 0.22, 0.5, 0.8), [76, -14, 34], [98, -76, 42], [-176, 0, 34]],
    face: [104, -52, 98],
    shade: '#C890B8',
    layers: [
      aura(band(tail), '#7CF0FF'),
      lock(0.1, [92, -98, 20], [48, -104, 22], [4, -88, 17], [-38, -100, 10], [-74, -88, 0.5]),
      lock(0.4, [86, -66, 22], [46, -50, 22], [4, -32, 16], [-36, -38, 10], [-66, -20, 0.5]),
      lock(0.25, [90, -84, 22], [44, -76, 24], [-4, -58, 20], [-56, -68, 12], [-104, -50, 0.5]),
      far(
        fin(
          'M-10 56C-22 82 -50 96 -82 96Q-66 84 -68 74Q-56 72 -56 58Z',
          VEIL,
          { pivot: [-24, 56], turn: 9, curl: 0.3 },
          { rays: 9 },
        ),
      ),
      fin(
        'M-134 10C-142 -30 -176 -62 -228 -66Q-212 -50 -214 -36Q-200 -30 -200 -16Q-186 -12 -178 0Q-192 8 -196 22Q-210 28 -212 42Q-222 50 -228 66C-184 66 -150 50 -134 18Z',
        VEIL,
        { pivot: [-138, 12], turn: 17, curl: 0.3, lag: 0.5 },
        { rays: 22, fill: ['#FF9CDC', '#B47BFF', '#3FE0D8', '#B47BFF', '#FF9CDC'] },
      ),
      glow(179, -47, 62, '#FFC0F0'),
      { shape: reach, fill: SKIN, depth: 3, marks: line('M158 -27L164 -12', '#FFC93C', 5) },
      {
        shape:
          'M26 0C44 -8 54 -20 64 -34C70 -42 80 -42 88 -44L90 -58L104 -54L102 -40C112 -34 114 -24 112 -14C110 -2 96 2 86 6C74 14 66 26 52 38Z',
        fill: SKIN,
        depth: 5,
        marks:
          path('M58 -28C72 -22 84 -30 94 -24Q104 -32 116 -26L116 6L76 14C74 0 66 -12 52 -18Z', '#2ED8D0', edged('#0A6A7A', 1.2)) +
          crease('M90 2L78 -22M91 2L88 -23M93 1L100 -23M95 1L110 -20', { ...VEIL, back: '#0A7A8A' }, 1) +
          line('M58 -28C72 -22 84 -30 94 -24Q104 -32 116 -26', '#FFD654', 2.6) +
          soft(path(oval(98, -48, 12, 6), '#D88878', faint(0.6))),
        over: [86, 90, 95, 100, 104]
          .map((x, i) => disc(x, -40 + [0, 3, 5, 4, 1][i], 2.3, '#fff', edged('#8A6AA8', 0.6)))
          .join(''),
      },
      {
        shape: band(tail),
        fill: TAIL.side,
        depth: 9,
        melt: [[-147, 7, 16]],
        marks:
          soft(path(band(tail, -0.3, 0.25), TAIL.back) + path(band(tail, 0.72, 1.3), TAIL.belly), 4) +
          scales(tail, TAIL, 22, 6) +
          path(streak(tail, 0.24, 0.1, 0.3, 0.92), '#fff', faint(0.7)),
      },
      {
        shape: 'M26 -10L36 -13C40 6 48 22 60 33L52 42C38 30 28 12 26 -10Z',
        fill: POLISH,
        over: gem(41, 17, 5.5),
        room: 4,
        depth: 2,
      },
      {
        shape:
          'M84 -32C80 -14 70 0 58 10C48 18 36 24 26 27C20 34 10 38 0 36L8 31L2 28C10 22 18 21 23 20C32 14 42 8 50 1C58 -10 62 -24 68 -38Z',
        fill: SKIN,
        depth: 3,
        marks: line('M58 -20L78 -10M26 15L32 28', '#FFC93C', 4.5),
        pivot: [76, -34],
        turn: 7,
        beats: 2,
        melt: [[78, -39, 13]],
      },
      {
        shape: 'M72 -86C72 -116 130 -120 134 -86C135 -76 134 -70 132 -66C128 -56 118 -48 110 -47C92 -48 72 -60 72 -86Z',
        fill: SKIN,
        depth: 3,
        marks: soft(path(oval(92, -63, 8, 4.5) + oval(130, -64, 5, 4), '#FF7A8A', faint(0.6))),
        over:
          gaze(97, -76, 1) +
          gaze(124, -76, -0.74) +
          line('M114 -68l2 3.4l-2.4 1', '#D08068', 1.2) +
          path('M105 -59Q112 -57 118 -59.6Q113 -51 105 -59Z', '#E8385A', edged('#A81840', 0.8)),
        room: 2,
      },
      {
        shape:
          'M116 -106C108 -94 94 -90 84 -88C80 -76 84 -62 76 -48C62 -58 58 -76 62 -94C68 -120 96 -128 116 -122C138 -118 144 -96 136 -76C134 -90 126 -98 116 -106Z',
        fill: HAIR,
        depth: 3,
        marks:
          line('M108 -112Q84 -108 72 -90M122 -114Q134 -106 136 -94', '#FFFDE6', 3.4, faint(0.8)) +
          line('M110 -105Q96 -98 80 -94M74 -84Q70 -70 75 -58', '#A84A06', 1.2, faint(0.6)),
      },
      {
        shape: 'M80 -116L72 -138L88 -130L96 -152L108 -132L124 -142L122 -119Q102 -126 80 -116Z',
        fill: ['#fff', '#BFF0FF', '#5FB8F0'],
        depth: 2,
        over:
          gem(100, -129, 4) +
          disc(72, -139, 3.2, '#fff', edged()) +
          disc(96, -153, 3.6, '#fff', edged()) +
          disc(124, -143, 3.2, '#fff', edged()),
        room: 4,
      },
      { shape: oval(179, -47, 14), fill: ['#fff', '#FFE6FA', '#C8A8FF'], over: disc(174, -52, 4, '#fff') },
    ],
  };
}
