import { Armature, type ArmatureData, type Node, type NodeProps, type ParticleData, Particles, Sprite } from '#engine';
import type { FishBinggo } from '#fish/View/Game/Binggo/FishBinggo';

export type Keys = ArmatureData['animations'][string]['tracks'][string];

/** A part of a celebration with its animation. `holds` is a node that moves with it, such as an amount. */
export type Part = ArmatureData['parts'][number] & { keys?: Keys; holds?: Node };

/** An animated figure whose parts can carry other nodes. */
export const Figure = ({
  parts,
  animations,
  first,
  ref,
  ...props
}: NodeProps & Omit<ArmatureData, 'parts'> & { parts: Part[]; ref?: (figure: Armature) => void }) => (
  <Armature
    {...props}
    playOnLoad
    figure={{ first, animations, parts: parts.map(({ keys, holds, ...part }) => part) }}
    ref={figure => {
      for (const { name, holds } of parts) if (holds) find(figure.node, name)?.add(holds);
      ref?.(figure);
    }}
  />
);
const find = (node: Node, name: string): Node | null => {
  if (node.name === name) return node;
  for (const child of node.children) {
    const found = find(child, name);
    if (found) return found;
  }
  return null;
};

/** Parts that appear one after another. At the end, all of them leave together. */
export const Celebration = ({
  name,
  panel,
  parts,
  seconds,
  animation = 'show',
  times = 1,
  size = 1,
  children,
}: {
  name: string;
  panel: FishBinggo;
  size?: number;
  parts: Part[];
  seconds: number;
  animation?: string;
  times?: number;
  children?: unknown;
}) => {
  const tracks = Object.fromEntries(parts.filter(part => part.keys).map(part => [part.name, part.keys!]));
  return (
    <node name={name} components={[panel]}>
      {children as Node[]}
      <Figure
        scale={size}
        first={animation}
        animations={{ [animation]: { seconds, times, tracks } }}
        parts={parts}
        ref={a => (panel.dragAction = a)}
      />
    </node>
  );
};

/** Position of the amount. Its plate grows with the number. `size` is the size of the digits. */
export const Amount = ({ panel, size = 0.7 }: { panel: FishBinggo; size?: number }) => (
  <node>
    <Sprite frame="win/plate" width={0} height={104 * size} ref={s => (panel.plate = s.node)} />
    <node name="numNode" ref={n => (panel.numNode = n)} />
  </node>
);

/** Grows to its full size, with a small overshoot. */
export const pops = (at = 0, size = 1): Keys => [
  { at, scaleX: 0, scaleY: 0 },
  { at: at + 0.22, scaleX: 1.12 * size, scaleY: 1.12 * size },
  { at: at + 0.35, scaleX: size, scaleY: size },
];
/** Falls to its position and bounces once. */
export const drops = (at: number, y: number): Keys => [
  { at, y: y + 60, opacity: 0 },
  { at: at + 0.06, opacity: 255 },
  { at: at + 0.14, y },
  { at: at + 0.22, y: y + 12 },
  { at: at + 0.3, y },
];
export const turns = (seconds: number, speed = 20): Keys => [
  { at: 0, angle: 0 },
  { at: seconds, angle: speed * seconds },
];
export const fades = (at: number, to = 255, within = 0.2): Keys => [
  { at, opacity: 0 },
  { at: at + within, opacity: to },
];
/** Flashes once. */
export const flashes = (at: number, from = 0.3, to = 1.6, within = 0.4): Keys => [
  { at, opacity: 0, scaleX: from, scaleY: from },
  { at: at + 0.05, opacity: 255 },
  { at: at + within, opacity: 0, scaleX: to, scaleY: to },
];

/** Sparks that flash one after another. */
export const glints = (places: [x: number, y: number][], from = 0.4): Part[] =>
  places.map(([x, y], i) => ({
    name: `glint${i}`,
    picture: 'fx/star',
    blend: 'add' as const,
    x,
    y,
    opacity: 0,
    keys: [
      ...flashes(from + i * 0.23, 0.2, 1.3, 0.6),
      { at: from + i * 0.23, angle: 0 },
      { at: from + i * 0.23 + 0.6, angle: 70 },
    ],
  }));

/** Rays of light around a point. */
export const beams = (count: number, seconds: number, { y = 0, size = 1, speed = 20, at = 0, parent = '' } = {}): Part[] => [
  { name: 'beams', parent, y, scale: size, keys: [...turns(seconds, speed), ...fades(at)] },
  ...Array.from({ length: count }, (_, i) => ({
    name: `beam${i}`,
    parent: 'beams',
    picture: 'win/beam',
    blend: 'add' as const,
    anchorY: 0,
    angle: (360 / count) * i,
    scale: i % 2 ? 0.72 : 1,
    opacity: i % 2 ? 130 : 200,
  })),
];

/** A fountain of turning coins. */
export const Coins = ({ y, rate, ...data }: { y: number; duration: number; rate: number } & Partial<ParticleData>) => {
  const fountain = {
    life: [1.2, 1.7],
    speed: [620, 980],
    angle: [55, 125],
    gravity: 1200,
    spin: [-220, 220],
    scale: [0.7, 0.7],
    opacity: [255, 255],
    ...data,
  } as Omit<ParticleData, 'picture' | 'rate' | 'max'>;
  return (
    <node y={y}>
      {[0, 1, 2].map(turn => (
        <Particles asset={{ ...fountain, picture: `coin/gold_${turn}`, rate: rate / 3, max: rate }} />
      ))}
    </node>
  );
};
