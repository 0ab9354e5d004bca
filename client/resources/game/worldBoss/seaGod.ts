/*
 * Turns the cut drawing of the sea god into armature data: a tree of parts and a set of
 * animations. The parts are built first, and their joints are converted from positions in the
 * drawing to offsets from the parent. An animation is a list of stances with times; `between`
 * blends them, `pose` adds the swimming movement and translates the result into values for the
 * parts, and `animation` samples that into keys. Transitions start and end in the stances of the
 * loops around them, so changes of animation don't jump.
 */
import type { ArmatureData } from '#engine';
import { GEMS, type PieceName, RIG } from './rig.ts';

type Part = ArmatureData['parts'][number];
type Animation = ArmatureData['animations'][string];
type Place = readonly [x: number, y: number];

/** Position of each joint in the drawing. */
const joints: Record<string, Place> = { all: [0, 0] };

/**
 * Records the joint and returns its offset from the parent, with y flipped to point up. The beard
 * at -98 on the head at -84 gets y = -84 + 98 = 14. The parent must have been created before,
 * otherwise its lookup yields undefined and throws.
 */
function joint(name: string, parent: string, at: Place, look: Partial<Part> = {}): Part {
  joints[name] = at;
  const [x, y] = joints[parent];
  return { name, parent, x: at[0] - x, y: y - at[1], ...look };
}
/**
 * Sets the anchor to the joint's place within the picture, so that the part turns about it. For
 * `arm`, anchorX is (72 - 48) / 96 = 0.25 and anchorY is 1 - 32 / 112, about 0.71. `name` allows a
 * second part from the same piece, such as `armL`.
 */
function piece(of: PieceName, parent: string, name: string = of): Part {
  const { box, joint: at } = RIG[of];
  const [left, top, width, height] = box;
  const picture = `seaGod/${of === 'face' ? 'face_calm' : of}`;
  return joint(name, parent, at, { picture, anchorX: (at[0] - left) / width, anchorY: 1 - (at[1] - top) / height });
}
const glow = (name: string, parent: string, at: Place, scale: number, tone = 'blue'): Part =>
  joint(name, parent, at, { picture: `kit/glow_${tone}`, blend: 'add', scale });
/**
 * `colour` is the index in `GEMS`. It is passed separately because the bone numbers don't follow
 * that order: bone25 carries the yellow gem.
 */
const gem = (bone: string, colour: number): Part =>
  joint(bone, 'belt', GEMS[colour], { picture: `seaGod/stone_${colour}`, scale: colour === 1 ? 0.6 : 0.5 });

const PRONGS: Place = [184, -206];
const WHIRL: Place = [190, -104];

/**
 * Parents must come before their children. The left limbs reuse the right pieces and their
 * coordinates; `left` and `leftFront` sit at the origin and are mirrored by `pose`. There are two
 * such groups so that the left arm can come before the trunk and the left shoulder after it, as on
 * the right side.
 */
const parts: Part[] = [
  { name: 'all' },
  piece('cape', 'all'),
  piece('mane', 'all'),
  piece('hips', 'all'),
  piece('tail', 'hips'),
  piece('tailEnd', 'tail'),
  piece('fluke', 'tailEnd'),
  joint('left', 'all', [0, 0]),
  piece('arm', 'left', 'armL'),
  piece('forearm', 'armL', 'forearmL'),
  piece('palm', 'forearmL'),
  glow('whirlGlow', 'palm', WHIRL, 0.55),
  joint('whirl', 'palm', WHIRL, { picture: 'seaGod/whirl', scale: 0.85 }),
  piece('arm', 'all'),
  piece('forearm', 'arm'),
  piece('trunk', 'all'),
  joint('leftFront', 'all', [0, 0]),
  piece('shoulder', 'leftFront', 'shoulderL'),
  piece('shoulder', 'all'),
  piece('belt', 'all'),
  gem('bone26', 0),
  gem('bone25', 1),
  gem('bone27', 2),
  piece('head', 'all'),
  piece('beard', 'head'),
  piece('face', 'head'),
  joint('wrist', 'forearm', RIG.fist.joint),
  glow('prongs', 'wrist', PRONGS, 0.85),
  piece('trident', 'wrist'),
  piece('fist', 'wrist'),
  joint('sanchaji2', 'wrist', PRONGS),
];

/** A pose. Angles are in degrees, relative to the drawing. */
const PROUD = {
  y: 0,
  size: 1,
  lean: 0,
  head: 0,
  nod: 0,
  arm: 0,
  elbow: 0,
  fork: 0,
  armL: 0,
  elbowL: 0,
  curl: 0,
  wind: 1,
  power: 0.55,
};
type Stance = typeof PROUD;
/**
 * Fields that `change` leaves out keep their value from `from`.
 */
const stance = (change: Partial<Stance>, from = PROUD): Stance => ({ ...from, ...change });

const ANGRY = stance({ nod: -4, arm: 20, elbow: -4, fork: -12, armL: 26, elbowL: -8, wind: 1.14, power: 1, curl: -3 });
const WEARY = stance({
  y: -14,
  lean: -5,
  head: -7,
  nod: -11,
  arm: -8,
  elbow: -8,
  fork: 9,
  armL: -14,
  elbowL: -34,
  curl: 5,
  wind: 0.9,
  power: 0.3,
});
const CROUCH = stance({
  y: -20,
  size: 0.93,
  nod: -12,
  arm: -16,
  elbow: 26,
  armL: -16,
  elbowL: 30,
  curl: -9,
  wind: 0.8,
  power: 0.2,
});
const ROAR = stance({
  y: 16,
  size: 1.08,
  nod: 7,
  arm: 42,
  elbow: -6,
  fork: -8,
  armL: 50,
  elbowL: -14,
  curl: 8,
  wind: 1.3,
  power: 1.5,
});
const RAISED = stance({
  y: 12,
  lean: 4,
  head: 6,
  nod: 4,
  arm: 46,
  elbow: 8,
  fork: 6,
  armL: -8,
  elbowL: -18,
  wind: 1.2,
  power: 1.7,
});
/**
 * A power of 0 makes the glows and the whirl invisible.
 */
const FALLEN = stance({
  y: -70,
  size: 0.88,
  lean: 20,
  head: 14,
  nod: -12,
  arm: -20,
  elbow: -40,
  fork: -58,
  armL: -22,
  elbowL: -56,
  curl: 11,
  wind: 0.8,
  power: 0,
});
/**
 * The reaction to a blow. Height, lean, arms and trident are shifted from the given stance, while
 * size, head, nod and curl get fixed values: `struck(WEARY)` has y -4 and lean 3, but size 0.95
 * like any other.
 */
const struck = (from: Stance): Stance =>
  stance(
    {
      y: from.y + 10,
      size: 0.95,
      lean: from.lean + 8,
      head: 11,
      nod: 4,
      arm: from.arm + 14,
      fork: from.fork - 12,
      armL: from.armL + 20,
      curl: -8,
    },
    from,
  );

type Step = [at: number, stance: Stance, face?: 'calm' | 'rage' | 'hurt' | 'weary'];

/**
 * The steps must be in ascending order and start at 0, because the step before `next` is read.
 * From the last step's time on, the last stance is returned unblended.
 */
function between(steps: Step[], time: number): Stance {
  const next = steps.findIndex(([at]) => at > time);
  if (next < 0) return steps.at(-1)![1];
  const [[begin, from], [end, to]] = [steps[next - 1], steps[next]];
  // Eases in and out: 0 at the start, about 0.15 after a quarter of the time, 0.5 in the middle
  // and 1 at the end.
  const part = (1 - Math.cos((Math.PI * (time - begin)) / (end - begin))) / 2;
  const keys = Object.keys(from) as (keyof Stance)[];
  return Object.fromEntries(keys.map(key => [key, from[key] + (to[key] - from[key]) * part])) as Stance;
}

/**
 * A key for y replaces the offset of the part instead of adding to it, so `pose` has to start from
 * this value.
 */
const rest = (name: string): number => parts.find(part => part.name === name)!.y!;

/** A pose with a swimming movement. `beat` is the phase, which runs from the head to the tail. */
function pose(s: Stance, beat: number) {
  // A larger lag delays the movement. From the hips to the fluke the lag grows from 0.8 to 3.5 and
  // the swing from 4 to 15 degrees, so the wave runs down the tail.
  const wave = (lag: number, by: number): number => by * Math.sin(beat - lag);
  const arm = s.arm + wave(0.6, 3);
  const elbow = s.elbow + wave(1.2, 3);
  const shine = (size: number) => {
    // The negative lag yields sin(2 * beat), so the light pulses twice during one swimming
    // movement.
    const scale = size * (0.5 + s.power * 0.7 + wave(-beat, 0.08));
    return { opacity: Math.min(255, s.power * 255), scaleX: scale, scaleY: scale };
  };
  // The wrist subtracts the angles of arm and elbow, including their waves, so `fork` alone sets
  // the trident's tilt relative to the body. The whirl makes two full turns while `beat` runs to
  // 2π, so it ends as it began.
  return {
    all: { y: s.y + wave(0, 8), angle: s.lean + wave(1.5, 1.5), scaleX: s.size, scaleY: s.size },
    // the left limbs are mirror images of the right ones
    left: { scaleX: -1 },
    leftFront: { scaleX: -1 },
    cape: { angle: wave(2.2, 3.5), scaleX: s.wind + wave(1, 0.05), scaleY: 1 - wave(1, 0.04) },
    mane: { y: rest('mane') + s.nod, angle: s.head + wave(1.6, 3), scaleX: s.wind + wave(2, 0.06), scaleY: 1 + wave(0.6, 0.07) },
    head: { y: rest('head') + s.nod + wave(0.8, 1.5), angle: s.head + wave(0.8, 1.5) },
    beard: { angle: wave(2, 4) - s.head / 2, scaleY: 1 + wave(1.4, 0.04) },
    hips: { angle: s.curl / 2 + wave(0.8, 4) },
    tail: { angle: s.curl / 2 + wave(1.7, 6) },
    tailEnd: { angle: s.curl + wave(2.6, 9) },
    fluke: { angle: s.curl + wave(3.5, 15) + 8 },
    arm: { angle: arm },
    forearm: { angle: elbow },
    wrist: { angle: s.fork - arm - elbow + wave(1.8, 2) },
    shoulder: { angle: arm / 3 },
    armL: { angle: s.armL + wave(1, 4) },
    forearmL: { angle: s.elbowL + wave(1.6, 6) },
    palm: { angle: wave(2.2, 6) - (s.armL + s.elbowL) / 2 },
    shoulderL: { angle: s.armL / 3 },
    whirl: { angle: (beat * 360) / Math.PI, opacity: Math.min(255, s.power * 600) },
    whirlGlow: shine(0.55),
    prongs: shine(0.85),
  };
}

const KEYS_A_SECOND = 12;

/** An animation of several poses. It ends with a complete swimming movement, so that any other animation can follow. */
function animation(times: number, ...steps: Step[]): Animation {
  const seconds = steps.at(-1)![0];
  // Rounded up, so the keys are at least this dense: 2.6 seconds give 32 intervals and 33 keys,
  // the last one exactly at the end.
  const count = Math.ceil(seconds * KEYS_A_SECOND);
  const tracks: Animation['tracks'] = {};
  for (let i = 0; i <= count; i++) {
    const at = (seconds * i) / count;
    for (const [name, key] of Object.entries(pose(between(steps, at), (2 * Math.PI * i) / count)))
      (tracks[name] ??= []).push({ at, ...key });
  }
  // A step without a mood adds no key, so the previous face stays.
  const face = steps.flatMap(([at, , mood]) => (mood ? [{ at, picture: `seaGod/face_${mood}` }] : []));
  return { seconds, times, tracks, pictures: { face } };
}
/**
 * Both steps hold the same stance, so only the swimming movement is visible, and the last key
 * matches the first.
 */
const loop = (seconds: number, held: Stance, face: Step[2]) => animation(0, [0, held, face], [seconds, held]);
const once = (...steps: Step[]) => animation(1, ...steps);
const hit = (held: Stance) => once([0, held, 'hurt'], [0.14, struck(held)], [0.7, held]);

export const seaGod: ArmatureData = {
  parts,
  first: 'moveA',
  animations: {
    moveA: loop(2.6, PROUD, 'calm'),
    moveA_p2: loop(1.5, ANGRY, 'rage'),
    weak: loop(3.2, WEARY, 'weary'),
    P1toP2: once([0, PROUD, 'hurt'], [0.9, CROUCH, 'rage'], [1.2, ROAR], [2, ROAR], [2.5, ANGRY]),
    moveA2weak: once([0, ANGRY, 'hurt'], [0.25, struck(ROAR)], [0.8, struck(ANGRY)], [1.8, WEARY]),
    weak2moveA: once([0, WEARY, 'calm'], [0.6, CROUCH], [1.4, PROUD]),
    moveA2be_hit: hit(PROUD),
    moveA2be_hit_p2: hit(ANGRY),
    weak2be_hit: hit(WEARY),
    violent: once([0, PROUD, 'calm'], [0.2, CROUCH, 'rage'], [0.45, RAISED], [1.4, RAISED], [1.9, PROUD]),
    weak2be_dead: once([0, WEARY, 'rage'], [0.3, ROAR], [1.1, struck(ROAR), 'hurt'], [3, FALLEN]),
  },
};
