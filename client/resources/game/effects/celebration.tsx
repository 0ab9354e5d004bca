import { Armature, type ArmatureData, armature, type Node, type NodeProps, Sprite } from '#engine';
import type { FishBinggo } from '#fish/View/Game/Binggo/FishBinggo';

export type Keys = ArmatureData['animations'][string]['tracks'][string];

/** A part of a figure with its movement, and what hangs on it: amounts, texts, pictures to be chosen. */
export type Part = ArmatureData['parts'][number] & { keys?: Keys; holds?: Node };

/** A figure whose parts carry other nodes. */
export const Figure = ({
  parts,
  animations,
  first,
  ref,
  ...props
}: NodeProps & Omit<ArmatureData, 'isAsset' | 'parts'> & { parts: Part[]; ref?: (figure: Armature) => void }) => (
  <Armature
    {...props}
    playOnLoad
    figure={armature({ first, animations, parts: parts.map(({ keys, holds, ...part }) => part) })}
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

/** At a turret the amount stands on the celebration's own place, beyond the sign of a skill. */
export const AT_TURRET = { y: 36 };
/** In the middle it stays under the banners, and above the prompts. */
export const IN_MIDDLE = { y: -36, scale: 0.72 };

/**
 * Something to be glad about: its parts come one after another, and all of them rise away in the end. Parts whose parent
 * is "" lie behind and stay where they are.
 */
export const Celebration = ({
  name,
  panel,
  parts,
  seconds,
  animation = 'show',
  times = 1,
  place,
  children,
}: {
  name: string;
  panel: FishBinggo;
  parts: Part[];
  seconds: number;
  animation?: string;
  times?: number;
  place?: Pick<NodeProps, 'y' | 'scale'>;
  children?: unknown;
}) => {
  const moving = parts.filter(part => part.keys).map(part => [part.name, part.keys!] as const);
  const fixed = parts.filter(part => part.parent === '');
  const leaves: Keys = [
    { at: seconds - 0.25, y: 0, opacity: 255 },
    { at: seconds, y: 70, opacity: 0 },
  ];
  const tracks = { ...Object.fromEntries(moving), ...(times === 1 && { all: leaves }) };
  return (
    <node name={name} components={[panel]}>
      <Figure
        {...place}
        first={animation}
        animations={{ [animation]: { seconds, times, tracks } }}
        parts={[...fixed, { name: 'all' }, ...parts.filter(part => part.parent !== '').map(part => ({ parent: 'all', ...part }))]}
        ref={a => (panel.dragAction = a)}
      />
      {children as Node[]}
    </node>
  );
};

/** The place of an amount, on a dark ground. */
export const Amount = ({ panel }: { panel: FishBinggo }) => (
  <node>
    <Sprite frame="kit/vignette" width={560} height={120} />
    <node name="numNode" ref={n => (panel.numNode = n)} />
  </node>
);

/** Swells into its place with a little too much. */
export const pops = (at = 0, size = 1): Keys => [
  { at, scaleX: 0, scaleY: 0 },
  { at: at + 0.22, scaleX: 1.12 * size, scaleY: 1.12 * size },
  { at: at + 0.35, scaleX: size, scaleY: size },
];
/** Falls into its place and bounces once. */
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
/** Lights up for a moment. */
export const flashes = (at: number, from = 0.3, to = 1.6, within = 0.4): Keys => [
  { at, opacity: 0, scaleX: from, scaleY: from },
  { at: at + 0.05, opacity: 255 },
  { at: at + within, opacity: 0, scaleX: to, scaleY: to },
];

/** Sparks that light up around the middle, one after another. */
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
