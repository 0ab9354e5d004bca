import { type NodeProps, Particles } from '#engine';
import { Figure, flashes, type Keys, type Part } from '../effects/celebration.tsx';
import { swing } from '../games/moves.ts';
import { sparks } from '../worldBoss/sparks.ts';

/** A pirate ship that sails to the right and fires its guns. */
export const Ship = ({ id, guns, ...props }: NodeProps & { id: number; guns: number }) => {
  const shots = Array.from({ length: guns }, (_, i): Part[] => {
    const [x, at] = [-84 + (168 * i) / (guns - 1), (0.55 * ((i * 2) % guns)) / guns];
    const flies: Keys = [
      { at, x, y: -76, opacity: 0 },
      { at: at + 0.02, opacity: 255 },
      { at: at + 0.3, opacity: 255 },
      { at: at + 0.32, x: x * 2.2 + 60, y: -230, opacity: 0 },
    ];
    return [
      { name: `smoke${i}`, parent: 'ship', picture: 'fx/smoke', x, y: -84, keys: flashes(at, 0.4, 1.5, 0.44) },
      { name: `ball${i}`, picture: 'kit/glow_gold', blend: 'add', scale: 0.2, keys: flies },
      { name: `flash${i}`, parent: 'ship', picture: 'fx/explosion', x, y: -78, keys: flashes(at, 0.1, 0.42, 0.24) },
    ];
  }).flat();
  const parts: Part[] = [
    { name: 'light', picture: 'kit/glow_gold', blend: 'add', scale: 2.2, opacity: 150 },
    { name: 'ship', keys: [...swing('angle', 2, 2.5), ...swing('y', 0, 5)] },
    { name: 'rigging', parent: 'ship', picture: `pirates/rigging_${id}`, y: 72, keys: swing('scaleX', 1, 0.02) },
    { name: 'hull', parent: 'ship', picture: `pirates/hull_${id}`, y: -36 },
    { name: 'wake', picture: 'pirates/wake', y: -102, keys: swing('scaleX', 1, 0.04) },
    ...shots,
  ];
  const tracks = Object.fromEntries(parts.flatMap(({ name, keys }) => (keys ? [[name, keys]] : [])));
  const foam = sparks({ picture: 'kit/bubble', blend: 'normal', rate: 40, max: 40, area: [60, 16], scale: [0.5, 0.15] });
  return (
    <node {...props}>
      <Particles x={-170} y={-110} asset={foam} />
      <Figure first="sail" animations={{ sail: { seconds: 1, tracks } }} parts={parts} />
    </node>
  );
};
