import { Label, Mask, type Node, type NodeProps, Sprite } from '#engine';
import { Avatar } from '#main/Common/Avatar';
import { Caption } from './text.tsx';

/** Width divided by height of all pictures of props. */
const THING = 136 / 104;

/**
 * A picture with the height `size`. It keeps its proportions. The size of the node stays the same when code
 * sets another picture.
 */
export const Icon = ({
  frame,
  size = 62,
  ref,
  ...props
}: NodeProps & { frame?: string; size?: number; ref?: (s: Sprite) => void }) => (
  <Sprite
    frame={frame ?? null}
    {...props}
    ref={s => {
      s.fixedSize = true;
      s.node.setSize(size * (s.frame ? s.frame.width / s.frame.height : THING), size);
      ref?.(s);
    }}
  />
);

/** A red dot, with an optional number. */
export const Dot = ({ count, ref, ...props }: NodeProps & { count?: number | string; ref?: (node: Node) => void }) => (
  <Sprite name="dot" frame={count === undefined ? 'kit/dot' : 'kit/dot_number'} {...props} ref={s => ref?.(s.node)}>
    {count !== undefined && <Label name="count" text={count} size={18} fill={0xffffff} y={1} />}
  </Sprite>
);

/** The padlock of a feature that isn't open yet. */
export const Lock = (props: NodeProps) => <Sprite name="lock" frame="kit/lock" {...props} />;

export type TagTone = 'red' | 'green' | 'blue' | 'yellow';

/** A small label in the upper left corner of a product. */
export const Tag = ({
  text,
  tone = 'red',
  caption,
  ...props
}: NodeProps & { text: string; tone?: TagTone; caption?: (label: Label) => void }) => (
  <Sprite frame={`kit/tag_${tone}`} width={Math.max(72, [...text].length * 19 + 30)} height={36} {...props}>
    <Caption text={text} size={19} x={-4} y={1} ref={caption} />
  </Sprite>
);

/** Medals for ranks 1 to 3. */
export const Medal = ({ place, ...props }: NodeProps & { place: 1 | 2 | 3 }) => (
  <Sprite frame={`kit/medal_${place}`} {...props} />
);

/** The portrait of a player. */
export const Portrait = ({
  size = 72,
  face = 'common/faceVORN/face0',
  rim = 'gold',
  avatar,
  ...props
}: NodeProps & { size?: number; face?: string; rim?: 'gold' | 'steel'; avatar?: (avatar: Avatar) => void }) => {
  const look = new Avatar();
  avatar?.(look);
  return (
    <node width={size} height={size} {...props} components={[look]}>
      <Mask shape="ellipse" y={size * 0.015} width={size * 0.84} height={size * 0.84}>
        <Sprite frame={face} y={-size * 0.015} width={size} height={size} ref={s => (look.sprite = s)} />
      </Mask>
      <Sprite frame={`kit/rim_${rim}`} width={size} height={size} />
    </node>
  );
};
