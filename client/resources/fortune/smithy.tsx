/*
 * Draws the forge and defines the animations of the smith and of the light over the turret. The
 * three blow times generate the keys for body, arm, sparks and glow, so a changed blow moves all
 * of them together. `Stage` builds the nodes and stores both armatures and the turret in the
 * `Smithy` component, through which the animations can be started by name. The smith idles from
 * the start, and the fire has one working, one success and one failure animation for each of its
 * two colours.
 */
import { Armature, type ArmatureData, type ParticleData, Particles, Sprite } from '#engine';
import type { Smithy } from '#fish/View/Forge/Smithy';
import { flashes } from '../game/effects/celebration.tsx';

/** Times at which the hammer hits the turret, and the total duration in seconds. */
const BLOWS = [0.3, 0.7, 1.1];
/**
 * Shared by the smith and the fire, so both stay in step if started together. It must be later
 * than the last blow plus 0.29, the end of its sparks: 1.1 + 0.29 = 1.39.
 */
const WORK = 1.4;

/**
 * The arm is a child of the body and follows its sway. Its anchor, 20 / 186 or about 0.11 of its
 * width, puts the pivot near one end. For the blow at 0.3 the arm is raised to 84 degrees at 0.2
 * and strikes at 22 degrees at 0.3. Both animations begin and end in the same pose, so they can
 * repeat or follow each other without a jump.
 */
const SMITH: ArmatureData = {
  first: 'idle',
  parts: [
    { name: 'body', picture: 'forge/smith', anchorY: 0.04 },
    { name: 'arm', parent: 'body', picture: 'forge/arm', x: 56, y: 124, anchorX: 20 / 186, angle: 62 },
  ],
  animations: {
    idle: {
      seconds: 2.4,
      tracks: {
        body: [
          { at: 0, scaleY: 1 },
          { at: 1.2, scaleY: 1.03 },
          { at: 2.4, scaleY: 1 },
        ],
        arm: [
          { at: 0, angle: 62 },
          { at: 1.2, angle: 68 },
          { at: 2.4, angle: 62 },
        ],
      },
    },
    forging: {
      seconds: WORK,
      tracks: {
        body: [
          { at: 0, angle: 0 },
          ...BLOWS.flatMap(at => [
            { at: at - 0.1, angle: 4 },
            { at, angle: -5 },
          ]),
          { at: WORK, angle: 0 },
        ],
        arm: [
          { at: 0, angle: 62 },
          ...BLOWS.flatMap(at => [
            { at: at - 0.1, angle: 84 },
            { at, angle: 22 },
          ]),
          { at: WORK, angle: 62 },
        ],
      },
    },
  },
};

/**
 * Directions of the sparks in degrees, where 90 is straight up. They also form the names `spark20`
 * to `spark160`, which link the tracks to the parts of `FIRE`.
 */
const SPARKS = [20, 55, 90, 125, 160];
const sparks = Object.fromEntries(
  SPARKS.map(degrees => {
    // The end point, 150 away from the origin. 90 degrees gives about (0, 150) and 20 degrees
    // about (141, 51).
    const [x, y] = [Math.cos, Math.sin].map(part => 150 * part((degrees * Math.PI) / 180));
    // Each blow reuses the same spark. The key 0.01 before the blow puts it back at the start
    // while it is invisible, otherwise it would be seen gliding back. A flight ends 0.29 after its
    // blow, at 0.59 for the first, before the reset for the next one at 0.69. Blows closer
    // together than 0.3 would mix up this order.
    const keys = BLOWS.flatMap(at => [
      { at: at - 0.01, x: 0, y: 20, opacity: 0 },
      { at, x: 0, y: 20, opacity: 255 },
      { at: at + 0.29, x, y, opacity: 0 },
    ]);
    // Keeps the spark hidden until the first blow.
    return [`spark${degrees}`, [{ at: 0, opacity: 0 }, ...keys]];
  }),
);

/** The animation of the smith. The light is golden for the multiple and blue for the power. */
const working = (glow: string) => ({
  seconds: WORK,
  tracks: { ...sparks, [glow]: [{ at: 0, opacity: 0 }, ...BLOWS.flatMap(at => flashes(at - 0.03, 0.5, 1.5, 0.3))] },
});
/**
 * The rays have two sets of keys in one track: the flash sets opacity and scale, the last two keys
 * set the angle. Times ascend within each set, not across the whole list.
 */
const success = (glow: string) => ({
  seconds: 1,
  tracks: { [glow]: flashes(0, 1, 3, 0.9), rays: [...flashes(0, 0.3, 1.2, 1), { at: 0, angle: 0 }, { at: 1, angle: 60 }] },
});

/**
 * Every part starts with opacity 0 and shows only while a track raises it. The argument of
 * `working` and `success` must therefore be the name of a part, here `gold` or `blue`.
 */
const FIRE: ArmatureData = {
  first: 'vorn_LSongoing',
  parts: [
    { name: 'rays', picture: 'kit/burst', blend: 'add', opacity: 0 },
    { name: 'gold', picture: 'kit/glow_gold', blend: 'add', opacity: 0 },
    { name: 'blue', picture: 'kit/glow_blue', blend: 'add', opacity: 0 },
    { name: 'smoke', picture: 'fx/smoke', opacity: 0 },
    ...SPARKS.map(degrees => ({ name: `spark${degrees}`, picture: 'fx/star', blend: 'add' as const, scale: 0.6, opacity: 0 })),
  ],
  animations: {
    vorn_LSongoing: working('gold'),
    vorn_LSsuccess: success('gold'),
    vorn_LSlose: { seconds: 0.8, tracks: { smoke: [...flashes(0, 1, 4, 0.8), { at: 0, y: 0 }, { at: 0.8, y: 110 }] } },
    PowerSmithing_ongoing: working('blue'),
    PowerSmithing_success: success('blue'),
    PowerSmithing_lose: { seconds: 0.4, tracks: { blue: flashes(0, 1.6, 0.3, 0.4) } },
  },
};

/**
 * `max` leaves room for the longest lives: 8 × 2.2 = 17.6 embers, below 20.
 */
const EMBERS = {
  picture: 'fx/dot',
  duration: -1,
  max: 20,
  rate: 8,
  life: [1.2, 2.2],
  speed: [40, 90],
  angle: [70, 110],
  area: [80, 20],
  scale: [0.4, 0.1],
  opacity: [255, 0],
  colors: ['#FFE04A', '#FF8A2A'],
  blend: 'add',
} satisfies ParticleData;

/** The smith, the anvil and the turret. The origin is the centre of the panel. */
export const Stage = ({ smithy }: { smithy: Smithy }) => (
  <node>
    <Particles attached x={-103} y={-60} asset={EMBERS} />
    <Armature figure={SMITH} playOnLoad x={-328} y={-200} ref={a => (smithy.spine = a)} />
    <Sprite frame="forge/anvil" x={-112} y={-166} />
    <node x={-100} y={-58}>
      <node ref={n => (smithy.turret = n)}>
        <Sprite frame="turret/base" />
        <Sprite frame="turret/gun_1" angle={-35} />
      </node>
      <Armature figure={FIRE} y={10} ref={a => (smithy.fire = a)} />
    </node>
  </node>
);
