import { Label, Mask, type Node, type NodeProps, Sprite } from '#engine';
import { Avatar } from '#main/Common/Avatar';
import { Caption } from './text.tsx';

/** All pictures of things that can be owned share this shape. */
const THING = 136 / 104;

/**
 * A picture as high as `size`, in its own proportions, or those of things while it is still to come. It keeps its box
 * when code shows another one.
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

/** Medals for places 1 to 3. */
export const Medal = ({ place, ...props }: NodeProps & { place: 1 | 2 | 3 }) => (
  <Sprite frame={`kit/medal_${place}`} {...props} />
);

/** A player's round picture in a rim. */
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
