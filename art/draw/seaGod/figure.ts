// The parts of the sea god. They share one coordinate system with his middle at 0, 0. Limbs are drawn for the right side.
import { GEMS } from '../../../client/resources/game/worldBoss/rig.ts';
import { C } from '../colours.ts';
import { disc, f, group, line, nextId, path, place, spark } from '../svg.ts';
import { along, both, edge, engraved, gold, type Knot, paint, solid, type Tones, taper, within } from './brush.ts';

/**
 * Draws the sea god part by part, each part a function that returns an SVG string. Outlines,
 * written by hand or made from knots, go through solid or gold, which add gradient, contour and
 * shading. Paired parts are drawn at positive x and mirrored about x = 0. Nothing but the order of
 * joining decides what covers what, so the bust runs mane, trunk, shoulders, head, beard, face.
 * The tail is drawn whole from one spine, and its sections are cut out of it with masks. Eyes,
 * brows and mouth are what change with the mood.
 */
const SKIN: Tones = ['#9BEBF2', '#4DBBE0', '#2468B8'];
const CREASE = '#1B56A0';
const FOAM: Tones = ['#FFFFFF', '#EAF8FF', '#8FB4EA'];
/**
 * For locks that lie further back, so that the brighter ones painted over them stand out.
 */
const DEEP_FOAM: Tones = ['#E6F4FF', '#B4D3F7', '#6C86D6'];
const SCALES: Tones = ['#2FD6B8', '#12A5A8', '#0A4E8A'];
const FIN: Tones = ['#FFC56A', '#FF6A55', '#B81F52'];

/**
 * The white disc is moved up and left by a quarter of the radius and is three quarters as large,
 * so it just touches the rim and leaves a grey crescent at the lower right. For r = 5 it has
 * radius 3.75 and is moved by 1.25.
 */
const pearl = (x: number, y: number, r: number) =>
  disc(x, y, r + 1.6, C.ink) + disc(x, y, r, '#C9D8F5') + disc(x - r * 0.15, y - r * 0.2, r * 0.75, '#fff');

/** A lock of hair. */
const lock = (knots: Knot[], tones = FOAM) =>
  solid(taper(knots), tones, {
    depth: 5,
    width: 1.7,
    ink: '#1C3C7E',
    inner: line(`M${edge(knots, 0.15, 0.12, 0.8).join('L')}`, tones[2], 1.3, 'opacity=".8"'),
  });

/** A web between rays that fan out from a root. */
function fin([x, y]: [number, number], tips: [number, number][], bend = 0): string {
  // The control point is the middle of the ray, pushed sideways by bend times the ray's length.
  // From 36, -120 to 66, -152 with a bend of 0.08, the middle 51, -136 becomes about 48.4, -138.4.
  // A negative bend bows the ray to the other side.
  const ray = ([tx, ty]: number[]) => `${f((x + tx) / 2 + (ty - y) * bend)} ${f((y + ty) / 2 - (tx - x) * bend)}`;
  // Because slice(1) drops the first tip, index i in the full list is the tip before the current
  // one.
  const webs = tips.slice(1).map(([tx, ty], i) => {
    const [px, py] = tips[i];
    // The control point is the middle between two tips, drawn a fifth of the way to the root, so
    // the web sags inwards between its rays.
    return `Q${f(((px + tx) / 2) * 0.8 + x * 0.2)} ${f(((py + ty) / 2) * 0.8 + y * 0.2)} ${tx} ${ty}`;
  });
  // The outline goes out along the first ray, from tip to tip, and back along the last ray. It
  // uses the same control points as the rays, so the outer rays lie exactly on the edge. The list
  // of tips must not be empty.
  const d = `M${x} ${y}Q${ray(tips[0])} ${tips[0].join(' ')}${webs.join('')}Q${ray(tips.at(-1)!)} ${x} ${y}Z`;
  const rays = tips.map(tip => `M${x} ${y}Q${ray(tip)} ${tip.join(' ')}`).join('');
  return solid(d, FIN, { depth: 4, width: 2.1, inner: line(rays, '#A81C4A', 3.6, 'opacity=".55"') + line(rays, '#FFE39A', 1.4) });
}

// ---- head

export const mane = () =>
  solid('M-50-160H50Q92-130 76-70H-76Q-92-130-50-160Z', ['#9DBDF0', '#7F9CE0', '#5A6CC4'], { width: 0 }) +
  both(
    lock(
      [
        [30, -110, 16],
        [58, -84, 19],
        [88, -70, 12],
        [108, -80, 6],
        [106, -94, 0],
      ],
      DEEP_FOAM,
    ) +
      lock(
        [
          [30, -128, 16],
          [62, -112, 18],
          [94, -106, 12],
          [118, -118, 6],
          [119, -134, 0],
        ],
        DEEP_FOAM,
      ) +
      lock([
        [24, -146, 15],
        [54, -140, 17],
        [82, -134, 11],
        [102, -148, 6],
        [99, -164, 0],
      ]) +
      lock([
        [14, -156, 12],
        [42, -160, 13],
        [64, -158, 8],
        [78, -168, 4],
        [78, -180, 0],
      ]),
  );

/**
 * The band comes after the spikes to cover their feet, and the jewel comes last. The middle spike
 * and the band are symmetrical in themselves, so they are not mirrored.
 */
const crown = () =>
  both(gold('M20-156L27-184L24-196L36-214L41-194L38-182L44-176L52-190L62-200L60-178L46-146Z')) +
  gold('M-27-152L-20-186L-10-180L-12-204L0-231L12-204L10-180L20-186L27-152Z', { inner: engraved('M0-218V-184') }) +
  gold('M-47-160Q0-180 47-160L44-142Q18-153 0-142Q-18-153-44-142Z', { inner: engraved('M-42-155Q0-172 42-155', 1.2) }) +
  both(pearl(33, -154, 3.6) + pearl(20, -157, 3.2) + pearl(61, -200, 3.6)) +
  gold('M0-181L13-163L0-141L-13-163Z') +
  solid('M0-175L8-163L0-149L-8-163Z', ['#FFFFFF', '#5FF0FF', '#1784D8'], { depth: 3, width: 1 });

/**
 * The fins come first so that the skin hides their roots. The dark strip on the forehead is the
 * crown's shadow: its lower edge repeats that of the band 6 units further down, for example -136
 * against -142 at the middle, so keep the two in step.
 */
export const head = () =>
  both(
    fin(
      [36, -120],
      [
        [66, -152],
        [72, -132],
        [62, -112],
      ],
      0.08,
    ),
  ) +
  solid('M-40-150Q0-172 40-150Q45-120 38-98Q24-74 0-74Q-24-74-38-98Q-45-120-40-150Z', SKIN, {
    inner: path('M-46-160H46V-136Q18-147 0-136Q-18-147-46-136Z', SKIN[2], 'opacity=".55"'),
  }) +
  crown();

/**
 * Works from the outer locks to the middle one, which is drawn once and sways slightly off centre
 * to break the symmetry. The beard reaches up over the mouth, so the face has to be painted after
 * it.
 */
export const beard = () =>
  both(
    lock(
      [
        [37, -116, 3],
        [40, -94, 11],
        [44, -72, 11],
        [55, -58, 6],
        [62, -64, 0],
      ],
      DEEP_FOAM,
    ) +
      lock([
        [28, -100, 8],
        [30, -76, 14],
        [29, -52, 12],
        [37, -34, 6],
        [47, -36, 0],
      ]) +
      lock([
        [14, -92, 10],
        [16, -66, 14],
        [13, -42, 11],
        [17, -22, 6],
        [26, -18, 0],
      ]),
  ) +
  lock([
    [0, -88, 12],
    [0, -62, 15],
    [2, -38, 11],
    [-2, -18, 6],
    [3, -4, 0],
  ]);

/**
 * Brows and mouths need an entry for each mood. The eyes do not: a mood that eye does not test for
 * gets the calm ones.
 */
export type Mood = 'calm' | 'rage' | 'hurt' | 'weary';

function eye(mood: Mood): string {
  if (mood === 'hurt') return line('M31-125L11-119L30-115', C.ink, 3.6);
  // The upper lid is nearly level when weary and otherwise rises by 10 towards the outside. As the
  // iris is clipped to this shape, the lid sets how far the eye is open: at x = 19.5 it hides
  // about 3 units of the iris when calm and 5.5 when weary.
  const d = mood === 'weary' ? 'M7-120L33-121Q31-113 21-113Q11-113 7-120Z' : 'M7-118L33-128Q33-114 21-113Q12-113 7-118Z';
  const [light, iris] = mood === 'rage' ? ['#FFD84A', '#FFFFFF'] : ['#FFFFFF', '#FFB714'];
  const pupil = mood === 'rage' ? '' : disc(19, -120, 2.8, C.ink) + disc(21.5, -118, 1.2, '#fff');
  return (
    path('M4-120L38-134Q40-108 20-108Q8-110 4-120Z', mood === 'rage' ? '#C2205A' : SKIN[2], 'opacity=".6"') +
    line(d, C.ink, 3.6) +
    path(d, light) +
    within(d, disc(19.5, -120, 6, iris) + pupil)
  );
}

/**
 * Knots run from the nose outwards, and a smaller y is higher. The slope carries the expression:
 * the rage brow climbs from -119 to -152, while the weary one drops from -132 to -119. The last
 * radius is 0, so the brow ends in a point.
 */
const BROWS: Record<Mood, Knot[]> = {
  weary: [
    [5, -132, 2],
    [16, -129, 5],
    [33, -127, 5.5],
    [51, -119, 0],
  ],
  calm: [
    [4, -123, 2],
    [16, -129, 5.5],
    [33, -135, 6],
    [50, -145, 0],
  ],
  rage: [
    [3, -119, 2],
    [15, -128, 6],
    [32, -138, 6.5],
    [49, -152, 0],
  ],
  hurt: [
    [5, -133, 2],
    [16, -132, 5],
    [33, -132, 5.5],
    [51, -131, 0],
  ],
};
/**
 * Closed shapes over the full width, because face uses them as stroke, fill and clip. Only the
 * rage mouth reaches down to -66, so only there does the tongue, whose top is at -74, come into
 * view.
 */
const MOUTHS: Record<Mood, string> = {
  weary: 'M-11-92Q0-97 11-92Q14-78 9-76Q0-80-9-76Q-14-78-11-92Z',
  calm: 'M-11-87Q0-94 11-87Q0-85-11-87Z',
  rage: 'M-14-93Q0-98 14-93Q17-70 8-66H-8Q-17-70-14-93Z',
  hurt: 'M-14-92Q0-96 14-92L14-81Q0-85-14-81Z',
};

/**
 * The lips are two strokes under the mouth: ink of width 11, then skin of width 7, which leaves a
 * rim of 2 units. The moustache must follow the mouth, and the nose must follow the moustache to
 * hide where its halves meet. The nose has no contour of its own; a separate line follows its
 * sides and tip, so the bridge runs into the forehead.
 */
export const face = (mood: Mood) =>
  both(eye(mood)) +
  line(MOUTHS[mood], C.ink, 11) +
  line(MOUTHS[mood], SKIN[1], 7) +
  path(MOUTHS[mood], '#3A0A2A', `stroke="${C.ink}" stroke-width="1.6"`) +
  (mood === 'calm' ? '' : within(MOUTHS[mood], disc(0, -64, 10, '#F0566A') + path('M-16-98H16V-85Q0-88-16-85Z', '#fff'))) +
  both(
    lock([
      [0, -100, 4],
      [14, -97, 7.5],
      [30, -87, 7],
      [47, -85, 4.5],
      [58, -96, 0],
    ]),
  ) +
  solid('M-4-122H4L7-109Q12-105 9-101Q4-100 0-97Q-4-100-9-101Q-12-105-7-109Z', SKIN, { depth: 3.5, width: 0 }) +
  line('M-7-109Q-12-105-9-101Q-4-100 0-97Q4-100 9-101Q12-105 7-109', C.ink, 1.8) +
  both(lock(BROWS[mood]));

// ---- trunk and arms

export const cape = () => {
  const d =
    'M-66-78Q-112-30-142 84Q-120 72-108 104Q-88 90-68 126Q-40 104 0 120Q40 104 68 126Q88 90 108 104Q120 72 142 84Q112-30 66-78Z';
  // The brass line repeats the hem of the outline above, so change both together. It is clipped to
  // the cape, which leaves the inner half of its 10 units.
  const folds = both(
    path('M70-40Q92 40 108 104L88 100Q82 30 70-40ZM44-20Q58 60 68 126L40 112Z', '#4A0A34', 'opacity=".5"') +
      line('M142 84Q120 72 108 104Q88 90 68 126Q40 104 0 120', C.brass, 10),
  );
  return solid(d, ['#7A1240', '#CE2A44', '#7D1220'], { inner: folds, depth: 3 });
};

/**
 * A thin contour in the crease colour, so that muscles read weaker than the outline of the body.
 * In the trunk they start at x = 1, and after mirroring the contours of 0.9 nearly fill the gap of
 * 2 to form the middle line.
 */
const muscle = (d: string) => solid(d, SKIN, { depth: 6, width: 0.9, ink: CREASE });

/**
 * The muscles run from the belly upwards, so that each overlaps the one below and the chest covers
 * the ribs. The body is cut off at y = 44, where the belt's band can cover the edge if it is
 * painted later.
 */
export const trunk = () =>
  solid(
    'M-26-90H26Q44-76 74-70Q84-40 64-14Q48 10 47 44H-47Q-48 10-64-14Q-84-40-74-70Q-44-76-26-90Z',
    [SKIN[1], '#3A9FD6', SKIN[2]],
    {
      depth: 9,
      inner: both(
        line('M62-12Q50-8 40 0M55 2Q47 6 40 13', CREASE, 1.8) +
          muscle('M1 14H28Q32 28 24 40H1Z') +
          muscle('M1-2Q16-6 31-2Q34 10 28 17Q14 20 1 17Z') +
          muscle('M1-20H35Q38-6 31 0Q14 3 1 0Z') +
          muscle('M1-68Q40-78 68-58Q74-30 52-19Q20-10 1-24Z') +
          line('M44-42q8-8 14-1q4 7-3 9q-5 0-4-4', '#E6FFFF', 2.2, 'opacity=".85"'),
      ),
    },
  ) + both(gold('M24-88Q42-78 60-76Q54-52 20-44Z', { inner: engraved('M52-70Q46-56 26-52') }));

export const belt = () =>
  both(gold('M24 50L54 42Q68 58 72 80Q46 82 24 50Z', { inner: engraved('M40 54Q50 68 64 74') })) +
  gold('M-24 54H24Q22 84 0 103Q-22 84-24 54Z', { inner: engraved('M0 70V92M-9 70Q-9 81 0 81Q9 81 9 70', 2) }) +
  gold('M-56 22Q0 36 56 22L59 48Q0 68-59 48Z') +
  GEMS.map(([x, y], i) => {
    // The sockets follow GEMS, and the one at index 1 is larger: radius 22 with a hole of 18,
    // against 18 and 14. The circle takes two half arcs, since an SVG arc that ends where it
    // starts draws nothing.
    const r = i === 1 ? 22 : 18;
    return gold(`M${x - r} ${y}a${r} ${r} 0 1 1 ${2 * r} 0a${r} ${r} 0 1 1 ${-2 * r} 0Z`) + disc(x, y, r - 4, '#3A1430');
  }).join('');

export const arm = () =>
  solid('M58-66Q84-84 108-58Q134-34 138 2Q136 24 114 22Q78 10 64-20Q52-44 58-66Z', SKIN, {
    depth: 9,
    inner: line('M84-30Q108-32 116-12M76-12Q90 2 106 2', CREASE, 1.8),
  });

export const forearm = () => {
  // Left open at the elbow on purpose: only this part gets ink, and the filled shape is drawn
  // without a contour. Its light tone equals its base tone, so the forearm runs into the lower arm
  // without a visible edge.
  const outside = 'M119-13Q134-26 164-38L182-18Q164 10 136 24Q120 29 109 19';
  return (
    line(outside, C.ink, 4.8) +
    solid(`${outside}Q102 2 119-13Z`, [SKIN[1], SKIN[1], SKIN[2]], { depth: 8, width: 0 }) +
    gold('M128-26L162-41Q180-36 186-18L154 20Q152-12 128-26Z', { inner: engraved('M138-27Q157-16 159 6M156-35Q174-29 179-13') }) +
    pearl(162, -17, 5)
  );
};

/**
 * The fingers are painted from the lowest up, so each overlaps the one below: they are 10.5 high
 * but only 10 apart. The thumb closes over them last.
 */
const grip = () =>
  solid('M134-46Q136-62 154-62L168-56V-24Q150-16 138-26Q132-34 134-46Z', SKIN) +
  [3, 2, 1, 0]
    .map(i => solid(`M152 ${-61 + i * 10}h19a5 5 0 0 1 0 10.5h-19a5 5 0 0 1 0-10.5Z`, SKIN, { depth: 3, width: 1.5 }))
    .join('') +
  solid('M136-50Q138-66 156-64Q164-60 158-54L148-52Q144-42 136-50Z', SKIN, { depth: 3, width: 1.5 });

/**
 * After the move the fingers cover x from about 175 to 204, and the shaft of the trident spans 179
 * to 189. The trident has to be painted before the fist to look held.
 */
export const fist = () => place(grip(), 28, 4);

/**
 * Unlike a lock of hair, a finger ends with a radius above 0, so its stroke is cut off flat. The
 * skin disc rounds the tip and hides the cut. The ink disc lies below and is larger by 1.8, the
 * same as the contour.
 */
const finger = (knots: Knot[]) => {
  const [x, y, r] = knots.at(-1)!;
  return disc(x, y, r + 1.8, C.ink) + solid(taper(knots), SKIN, { depth: 3, width: 1.8 }) + disc(x, y, r, SKIN[0]);
};
/**
 * The palm has no contour and covers the roots of the fingers; its outer edge is then inked
 * separately. Painting it earlier would leave the roots visible.
 */
const fingers = () =>
  finger([
    [152, -52, 6],
    [153, -68, 5],
    [158, -80, 3.6],
  ]) +
  finger([
    [160, -50, 6],
    [170, -66, 5.2],
    [172, -82, 3.8],
  ]) +
  finger([
    [164, -46, 6],
    [181, -58, 5.2],
    [186, -75, 3.8],
  ]) +
  finger([
    [164, -40, 6],
    [184, -45, 5],
    [193, -58, 3.4],
  ]) +
  finger([
    [146, -42, 7],
    [132, -54, 5.6],
    [131, -70, 4],
  ]) +
  solid('M138-48Q152-60 170-52Q178-44 170-35Q156-24 144-30Q135-38 138-48Z', SKIN, { depth: 5, width: 0 }) +
  line('M173-37Q156-22 143-30Q137-35 136-42', C.ink, 2.4) +
  line('M146-48Q156-42 166-48', CREASE, 1.5);

export const palm = () => place(fingers(), 28, 2);

export const shoulder = () =>
  fin(
    [76, -72],
    [
      [84, -119],
      [112, -112],
      [134, -90],
      [132, -64],
    ],
    -0.06,
  ) +
  gold('M70-48L118-62Q128-44 124-28Q92-28 70-48Z', { inner: engraved('M88-44Q104-35 119-35') }) +
  gold('M44-68Q54-96 86-92Q116-86 122-54Q112-44 102-50Q92-40 80-48Q68-42 60-52Q48-54 44-68Z', {
    depth: 6,
    inner: engraved('M56-74Q100-92 118-58M56-74Q92-76 102-51M56-74Q76-68 80-49M56-74Q62-64 60-53'),
  }) +
  pearl(56, -74, 6.5);

/**
 * The shaft stands on x = 0 until place moves it to 184. The prongs must be mirrored before that,
 * or the copy would land on the god's other side. The brass bands stick out 1 unit on both sides
 * and are trimmed by the clip.
 */
export const trident = () =>
  place(
    solid('M-5-150H5V146H-5Z', ['#3F63C8', '#27389A', '#141C5E'], {
      depth: 4,
      inner: line(Array.from({ length: 19 }, (_, i) => `M-6 ${-136 + i * 15}l12-8`).join(''), C.brass, 2.6),
    }) +
      gold('M-8 134H8L5 144L9 150L0 164L-9 150L-5 144Z') +
      both(gold('M2-150Q44-148 42-186L41-204L51-200L35-240L22-200L31-204Q34-170 2-168Z')) +
      gold('M-5-160L-5-214L-15-208L0-257L15-208L5-214L5-160Z', { inner: engraved('M0-244V-176', 1.2) }) +
      gold('M-9-142H9L6-128L10-122H-10L-6-128Z') +
      gold('M0-180L17-159L0-138L-17-159Z') +
      solid('M0-172L10-159L0-146L-10-159Z', ['#FFFFFF', '#5FF0FF', '#1784D8'], { depth: 3, width: 1 }) +
      spark(-4, -228, 8),
    184,
    0,
  );

// ---- tail

const SPINE: Knot[] = [
  [0, 30, 48],
  [10, 82, 52],
  [-4, 128, 45],
  [-44, 158, 35],
  [-92, 162, 26],
  [-132, 145, 18],
  [-152, 116, 11],
];

/**
 * Rows run from the tip back to the hips, so that the rounded end of each scale covers the start
 * of the next one further down. With 31 rows of 7 scales this makes 217 groups, and each of the
 * three tail sections contains them all.
 */
function scales(): string {
  let all = '';
  for (let row = 30; row >= 0; row--) {
    const at = along(SPINE, row / 30);
    // Scales shrink with the tail: at the hips a radius of 48 gives 11.68, a factor of about 1.06,
    // and at the tip 11 gives 5.76, about 0.52.
    const size = 4 + at.r * 0.16;
    // Odd rows are shifted by 0.17, half the spacing, so that the scales interlock. The row starts
    // and may end beyond the edges at -1 and 1, and the clip in solid trims it.
    for (let v = -1.1 + (row % 2) * 0.17; v < 1.2; v += 0.34) {
      const scale = path(
        `M-9-9H0Q10-8 12 0Q10 8 0 9H-9Z`,
        row % 2 ? SCALES[1] : '#1BBBB0',
        'stroke="#0A5C8E" stroke-width="1.4"',
      );
      const shine = line('M3-5Q8-3 8 1', '#9CFFE4', 1.6, 'opacity=".8"');
      const turn = f((at.angle * 180) / Math.PI);
      all += group(scale + shine, `translate(${at.side(v).map(f).join(' ')}) rotate(${turn}) scale(${f(size / 11)})`);
    }
  }
  return all;
}

function wholeTail(): string {
  const plates = Array.from({ length: 19 }, (_, i) => {
    const at = along(SPINE, (i + 0.5) / 19);
    return `M${at.side(0.42).map(f).join(' ')}L${at.side(1).map(f).join(' ')}`;
  }).join('');
  // The scales come first and the shade, sheen and belly lie over them. The outer strips reach to
  // 1.1 rather than 1, so that no scales show between strip and outline.
  const inner =
    scales() +
    path(taper(SPINE, [-1.1, -0.5]), '#0A3B80', 'opacity=".4" filter="url(#b4)"') +
    path(taper(SPINE, [-0.2, 0.1]), '#D6FFF2', 'opacity=".35" filter="url(#b2)"') +
    path(taper(SPINE, [0.45, 1.1]), '#FFEDB8', 'stroke="#0A5C8E" stroke-width="2"') +
    line(plates, '#C98A3A', 1.8);
  return solid(taper(SPINE), SCALES, { depth: 7, inner });
}

/** One section of the tail. Its beginning fades in, so that no seam shows where two sections meet. */
function stretch(from: number, to: number): string {
  // The mask is 5 units wider on both sides than the tail, as the contour lies outside the shape
  // and would be cut away otherwise.
  const wide = SPINE.map(([x, y, r]): Knot => [x, y, r + 5]);
  const [a, b] = [along(SPINE, from - 0.05), along(SPINE, from)];
  const [defs, fill] = paint(
    [
      [0, '#000'],
      [1, '#fff'],
    ],
    `gradientUnits="userSpaceOnUse" x1="${f(a.x)}" y1="${f(a.y)}" x2="${f(b.x)}" y2="${f(b.y)}"`,
  );
  const id = `t${nextId()}`;
  // In a mask black hides and white shows, so this piece fades in just before the section begins.
  // It runs 0.01 past the start to leave no gap. The first section has nothing before it and needs
  // no fade.
  const start = from ? path(taper(wide, [-1, 1], from - 0.05, from + 0.01), fill) : '';
  // The section goes on 0.05 past its end, below the fade of the next. The hips stay solid up to
  // 0.383 while the tail fades in from 0.283 to 0.333, so paint the sections in order from the
  // hips.
  const shown = start + path(taper(wide, [-1, 1], from, Math.min(1, to + 0.05)), '#fff');
  // Each section masks the same whole tail, which is why scales and shading line up where two of
  // them meet.
  return `${defs}<mask id="${id}">${shown}</mask>${group(wholeTail(), '', `mask="url(#${id})"`)}`;
}

export const hips = () => stretch(0, 2 / 6);
export const tail = () =>
  fin(
    [14, 140],
    [
      [62, 150],
      [44, 180],
      [10, 204],
      [-34, 206],
    ],
    -0.12,
  ) + stretch(2 / 6, 4 / 6);
export const tailEnd = () =>
  fin(
    [-86, 168],
    [
      [-92, 208],
      [-126, 202],
      [-154, 178],
    ],
    -0.12,
  ) + stretch(4 / 6, 1);
/**
 * Both fins spring from one root near the end of the spine and share the tip at -184, 74, so they
 * read as one fluke. The gold clasp and the pearl cover the root and must stay last.
 */
export const fluke = () =>
  fin(
    [-150, 120],
    [
      [-184, 74],
      [-228, 62],
      [-250, 92],
      [-226, 112],
      [-214, 138],
    ],
    0.1,
  ) +
  fin(
    [-150, 120],
    [
      [-108, 66],
      [-130, 52],
      [-140, 14],
      [-176, 34],
      [-184, 74],
    ],
    -0.1,
  ) +
  gold('M-168 116Q-160 102-142 104L-136 122Q-148 122-156 133Z') +
  pearl(-151, 116, 4);

// ---- stones

const STONES: [shape: [number, number][], light: string, base: string, shade: string][] = [
  [
    [
      [0, -1],
      [0.9, -0.3],
      [0.6, 0.85],
      [-0.6, 0.85],
      [-0.9, -0.3],
    ],
    '#FFB8A8',
    '#FF3B48',
    '#9A0C2E',
  ],
  [
    [
      [0, -1],
      [0.87, -0.5],
      [0.87, 0.5],
      [0, 1],
      [-0.87, 0.5],
      [-0.87, -0.5],
    ],
    '#FFFDE0',
    '#FFDE2E',
    '#E08600',
  ],
  [
    [
      [0, -1.05],
      [0.92, 0],
      [0, 1.05],
      [-0.92, 0],
    ],
    '#D6F8FF',
    '#2FA6F5',
    '#0F3FB0',
  ],
];

/** A red, yellow or blue stone. Each colour has its own cut. */
export function stone(colour: number, x: number, y: number, r: number, tones?: Tones): string {
  // The index must be 0, 1 or 2. Given tones replace the stone's own colours but keep its cut, and
  // they also drop the glint.
  const [shape, ...own] = STONES[colour];
  const [light, base, shade] = tones ?? own;
  const corner = (i: number, k: number) => shape[i % shape.length].map(n => f(n * r * k)).join(' ');
  const outline = (k: number) => `M${shape.map((_, i) => corner(i, k)).join('L')}Z`;
  const facets = shape.map(([px, py], i) => {
    const [qx, qy] = shape[(i + 1) % shape.length];
    // Adds up both corners of an edge to see whether it faces the light from above and slightly
    // left. On the red stone, 0, -1 to 0.9, -0.3 gives 1.3 - 0.54 = 0.76: a light facet with an
    // opacity of about 0.46. The bottom edge gives -1.7, a shaded facet whose opacity is capped at
    // 1.
    const lit = -(py + qy) - 0.6 * (px + qx);
    const d = `M${corner(i, 1)}L${corner(i + 1, 1)}L${corner(i + 1, 0.52)}L${corner(i, 0.52)}Z`;
    return path(d, lit > 0 ? light : shade, `opacity="${f(Math.min(1, Math.abs(lit) * 0.6))}"`);
  });
  const table = path(outline(0.52), base, `stroke="${light}" stroke-width="${f(r / 20)}"`);
  const glint = tones ? '' : spark(f(-r * 0.25), f(-r * 0.35), r * 0.42);
  // The contour goes under the base colour, so only its outer half, a tenth of r, shows. The base
  // lies below the facets because weak ones let it through.
  return place(line(outline(1), C.ink, r / 5) + path(outline(1), base) + facets.join('') + table + glint, x, y);
}

/** Head and shoulders, for lists and badges. */
export const bust = () => mane() + trunk() + both(shoulder()) + head() + beard() + face('calm');

/** His head alone, in a square of this size about 0, 0. */
export const portraitOfGod = (size: number) => place(place(mane() + head() + beard() + face('calm'), 0, 118), 0, 0, size / 246);
