import { Armature, armature, type Key } from '#engine';
import { Warhead } from '#fish/View/Game/Weapons/Warhead';

const METALS = ['copper', 'silver', 'gold', 'diamond'];
const FLIGHT = 1.16;
const BURST = 0.9;
/** It stands with its fins on the turret's base. */
const RAISED = 34;

const sized = (at: number, size: number, opacity = 255): Key => ({ at, scaleX: size, scaleY: size, opacity });

const ready = {
  body: [
    { ...sized(0, 0.2), y: 0 },
    { ...sized(0.22, 1.15), y: RAISED + 8 },
    { ...sized(0.36, 1), y: RAISED },
  ],
  glow: [sized(0, 1.4), sized(0.5, 0.8, 170)],
  wave: [sized(0, 0.3), sized(0.5, 1.3, 0)],
};
// it climbs towards the player and comes down again
const launch = {
  body: [
    { ...sized(0, 1), y: RAISED },
    { ...sized(0.5, 1.55), y: 0 },
    { ...sized(FLIGHT, 0.7), y: 0 },
  ],
  flame: Array.from({ length: 18 }, (_, i): Key => ({ at: (i * FLIGHT) / 17, scaleY: i % 2 ? 1.25 : 0.9, opacity: 255 })),
  glow: [sized(0, 0.8, 200), sized(FLIGHT, 0.6, 120)],
};

/** Smaller bursts around the large one: where, and when. */
const AROUND = [0, 1, 2, 3, 4, 5].map(i => ({
  name: `burst${i}`,
  x: 135 * Math.cos(i * 1.05),
  y: 135 * Math.sin(i * 1.05),
  at: 0.08 + 0.06 * ((i * 5) % 6),
}));
const boom = {
  body: [{ at: 0, opacity: 0 }],
  glow: [sized(0, 1), sized(0.12, 2.6, 150), sized(BURST, 2.4, 0)],
  rays: [sized(0, 0.3), sized(0.25, 1.1, 130), sized(0.6, 1.5, 0)],
  fire: [sized(0, 0.15), sized(0.14, 0.95), sized(0.45, 1.15), sized(0.8, 1.3, 0)],
  wave: [sized(0, 0.4), sized(0.35, 3, 200), sized(0.7, 3.8, 0)],
  ...Object.fromEntries(
    AROUND.map(({ name, at }) => [name, [sized(0, 0, 0), sized(at, 0.05), sized(at + 0.12, 0.4), sized(at + 0.45, 0.55, 0)]]),
  ),
};

const figure = armature({
  first: 'Nbomb_copper_ready',
  parts: [
    { name: 'glow', picture: 'kit/glow_gold', blend: 'add', opacity: 0 },
    { name: 'rays', picture: 'kit/burst', blend: 'add', opacity: 0 },
    { name: 'wave', picture: 'fx/wave', opacity: 0 },
    ...AROUND.map(({ name, x, y }) => ({ name, picture: 'weapons/fireball', x, y, angle: x, opacity: 0 })),
    { name: 'fire', picture: 'weapons/fireball', opacity: 0 },
    { name: 'body' },
    { name: 'flame', parent: 'body', picture: 'weapons/flame', anchorY: 1, y: -52, opacity: 0 },
    { name: 'hull', parent: 'body', picture: 'weapons/warhead_copper' },
  ],
  animations: {
    ...Object.fromEntries(
      METALS.flatMap(metal => {
        const pictures = { hull: [{ at: 0, picture: `weapons/warhead_${metal}` }] };
        return [
          [`Nbomb_${metal}_ready`, { seconds: 0.5, tracks: ready, pictures }],
          [`Nbomb_${metal}_launch`, { seconds: FLIGHT, tracks: launch, pictures }],
        ];
      }),
    ),
    Nbomb_boom: { seconds: BURST, tracks: boom },
  },
});

export default () => {
  const warhead = new Warhead();
  return (
    <node name="prefab_N_bomb" components={[warhead]}>
      <Armature figure={figure} ref={a => (warhead.warheadDrag = a)} />
    </node>
  );
};
