import { Label, type Node, type NodeProps, Sprite } from '#engine';
import { Caption } from './text';

/** A red dot, or one with a number. */
export const Dot = ({ count, ref, ...props }: NodeProps & { count?: number | string; ref?: (node: Node) => void }) => (
  <Sprite name="dot" frame={count === undefined ? 'kit/dot' : 'kit/dot_number'} {...props} ref={s => ref?.(s.node)}>
    {count !== undefined && <Label name="count" text={count} size={18} fill={0xffffff} y={1} />}
  </Sprite>
);

/** Something that is not open yet. */
export const Lock = (props: NodeProps) => <Sprite name="lock" frame="kit/lock" {...props} />;

export type TagTone = 'red' | 'green' | 'blue' | 'yellow';

/** A little flag on the upper left of goods. */
export const Tag = ({ text, tone = 'red', ...props }: NodeProps & { text: string; tone?: TagTone }) => (
  <Sprite frame={`kit/tag_${tone}`} width={Math.max(72, [...text].length * 20 + 40)} height={36} {...props}>
    <Caption text={text} size={18} x={-5} y={1} />
  </Sprite>
);

/** Medals for places 1 to 3. */
export const Medal = ({ place, ...props }: NodeProps & { place: 1 | 2 | 3 }) => (
  <Sprite frame={`kit/medal_${place}`} {...props} />
);
