/*
 * Builds the warhead as one figure with nine animations: ready and launch for each of four metals,
 * and one shared explosion. The tracks are plain key lists, partly computed, and each track moves
 * the part with the same name. Ready ends where launch begins, so the two can follow each other
 * without a jump. The finished figure goes to Warhead, which picks animations by name.
 */
import { Armature, type ArmatureData, type Key } from '#engine';
import { Warhead } from '#fish/View/Game/Weapons/Warhead';

/**
 * Each name becomes part of two animation names and a picture path: gold gives Nbomb_gold_ready,
 * Nbomb_gold_launch and weapons/warhead_gold.
 */
const METALS = ['copper', 'silver', 'gold', 'diamond'];
/**
 * Seconds of the launch. The flame has 18 keys, so i / 17 puts the last one exactly at 1.16.
 */
const FLIGHT = 1.16;
/**
 * Seconds of the explosion. No key may come later; the last fireball ends at 0.34 + 0.42 = 0.76.
 */
const BURST = 0.9;
/** Height of the warhead above the turret's base. */
const RAISED = 34;

/**
 * A key with equal width and height. Spread it first, then add x or y.
 */
const sized = (at: number, size: number, opacity = 255): Key => ({ at, scaleX: size, scaleY: size, opacity });

/**
 * The body overshoots to size 1.15 at height 42, then settles at size 1 and height 34, the first
 * key of launch.
 */
const ready = {
  body: [
    { ...sized(0, 0.2), y: 0 },
    { ...sized(0.22, 1.15), y: RAISED + 8 },
    { ...sized(0.36, 1), y: RAISED },
  ],
  glow: [sized(0, 1.4), sized(0.5, 0.8, 170)],
  wave: [sized(0, 0.3), sized(0.5, 1.3, 0)],
};
// the warhead gets larger, then smaller again, as if it flew towards the player and back
const launch = {
  body: [
    { ...sized(0, 1), y: RAISED },
    { ...sized(0.5, 1.55), y: 0 },
    { ...sized(FLIGHT, 0.7), y: 0 },
  ],
  flame: Array.from({ length: 18 }, (_, i): Key => ({ at: (i * FLIGHT) / 17, scaleY: i % 2 ? 1.25 : 0.9, opacity: 255 })),
  glow: [sized(0, 0.8, 200), sized(FLIGHT, 0.6, 120)],
};

/** Position and time of each fireball. */
const BILLOWS = [0, 1, 2, 3, 4].map(i => ({
  name: `billow${i}`,
  x: 118 * Math.cos(i * 1.257 + 0.5),
  y: 118 * Math.sin(i * 1.257 + 0.5),
  at: 0.2 + 0.035 * ((i * 3) % 5),
}));
const SHARDS = Array.from({ length: 12 }, (_, i) => {
  // Degrees, one shard about every 30, shifted by up to 13 so the ring looks uneven. The sine
  // gives the same shape each time, unlike a random number.
  const turn = i * 30 + 13 * Math.sin(i * 5);
  const reach = 330 + 90 * Math.sin(i * 2.3);
  // Unit direction for the turn, counted anticlockwise from straight up. Shard 0 has turn 0 and
  // reach 330, so it flies up and ends at 330 - 40 = 290; the 40 makes the debris sag at the end.
  return { name: `shard${i}`, turn, reach, x: -Math.sin((turn * Math.PI) / 180), y: Math.cos((turn * Math.PI) / 180) };
});

/**
 * An invisible key. Tracks use it twice, at 0 and just before the part appears, because a single
 * key at 0 would make the part fade in slowly. Fire, for example, stays hidden until 0.1 and shows
 * at 0.11.
 */
const gone = (at: number): Key => sized(at, 0.05, 0);
/** The explosion: a flash, a ring, a fireball and debris. */
const boom = {
  body: [{ at: 0, opacity: 0 }],
  flash: [sized(0, 1), sized(0.08, 5.5), sized(0.22, 4, 0)],
  glow: [gone(0), gone(0.1), sized(0.12, 2.4, 180), sized(0.6, 3.2, 90), sized(BURST, 2, 0)],
  rays: [sized(0, 0.5), sized(0.1, 1.9), sized(0.24, 2.3, 0)],
  wave: [gone(0), gone(0.05), sized(0.06, 0.4), sized(0.28, 3.2, 220), sized(0.48, 4.4, 0)],
  fire: [gone(0), gone(0.1), sized(0.11, 0.3), sized(0.24, 1.25), sized(0.32, 1.12), sized(0.5, 1.3), sized(0.68, 1.4, 0)],
  smoke: [gone(0), gone(0.4), sized(0.41, 1.3, 0), sized(0.56, 1.75, 200), sized(BURST, 2.3, 0)],
  ...Object.fromEntries(
    BILLOWS.map(({ name, at }) => [
      name,
      [gone(0), gone(at), sized(at + 0.01, 0.1), sized(at + 0.12, 0.62), sized(at + 0.26, 0.5), sized(at + 0.42, 0.3, 0)],
    ]),
  ),
  ...Object.fromEntries(
    SHARDS.map(({ name, reach, x, y }) => [
      name,
      [
        { ...gone(0), x: 40 * x, y: 40 * y },
        { ...gone(0.21), x: 40 * x, y: 40 * y },
        { ...sized(0.22, 1.1), x: 60 * x, y: 60 * y },
        { ...sized(0.5, 1), x: 0.78 * reach * x, y: 0.78 * reach * y },
        { ...sized(BURST, 0.5, 0), x: reach * x, y: reach * y - 40 },
      ],
    ]),
  ),
};

/**
 * Parts are drawn in list order. The body has no picture of its own: it carries the flame and the
 * hull, so one track moves both, and the explosion hides both by setting its opacity to 0. The
 * fireballs reuse their x as an angle, just to make them look different.
 */
const figure: ArmatureData = {
  first: 'Nbomb_copper_ready',
  parts: [
    { name: 'glow', picture: 'kit/glow_gold', blend: 'add', opacity: 0 },
    { name: 'flash', picture: 'kit/glow_white', blend: 'add', opacity: 0 },
    { name: 'rays', picture: 'kit/burst_white', blend: 'add', opacity: 0 },
    { name: 'wave', picture: 'fx/wave', opacity: 0 },
    { name: 'smoke', picture: 'weapons/smoke', opacity: 0 },
    ...SHARDS.map(({ name, turn }) => ({ name, picture: 'weapons/shard', angle: turn, opacity: 0 })),
    ...BILLOWS.map(({ name, x, y }) => ({ name, picture: 'weapons/fireball', x, y, angle: x, opacity: 0 })),
    { name: 'fire', picture: 'weapons/fireball', opacity: 0 },
    { name: 'body' },
    { name: 'flame', parent: 'body', picture: 'weapons/flame', anchorY: 1, y: -52, opacity: 0 },
    { name: 'hull', parent: 'body', picture: 'weapons/warhead_copper' },
  ],
  animations: {
    ...Object.fromEntries(
      METALS.flatMap(metal => {
        // Only the hull picture differs between metals. The tracks are the same objects for all
        // four, so an edit to ready or launch changes every metal.
        const pictures = { hull: [{ at: 0, picture: `weapons/warhead_${metal}` }] };
        return [
          [`Nbomb_${metal}_ready`, { seconds: 0.5, tracks: ready, pictures }],
          [`Nbomb_${metal}_launch`, { seconds: FLIGHT, tracks: launch, pictures }],
        ];
      }),
    ),
    Nbomb_boom: { seconds: BURST, tracks: boom },
  },
};

export default () => {
  const warhead = new Warhead();
  return (
    <node name="prefab_N_bomb" components={[warhead]}>
      <Armature figure={figure} ref={a => (warhead.warheadDrag = a)} />
    </node>
  );
};
