import { type HandlersProp, type Label, type Node, type NodeProps, Sprite, toNodes } from '#engine';
import { CloseButton } from './buttons.tsx';
import { BlueTitle, Light, Title } from './text.tsx';

/** Distances between the content area and the edges of the panel. */
export interface WellInsets {
  left?: number;
  top?: number;
  right?: number;
  bottom?: number;
}

/** Standard sizes: S for notices, M for rules, L for shops, then lists with tabs, and records and rankings. */
export const SIZES = {
  S: [446, 222],
  M: [720, 430],
  L: [1080, 600],
  list: [716, 424],
  records: [760, 480],
} as const;
export type PanelSize = readonly [width: number, height: number] | keyof typeof SIZES;
export const sizeOf = (size: PanelSize) => (typeof size === 'string' ? SIZES[size] : size);

export interface PanelProps extends Omit<NodeProps, 'width' | 'height'> {
  size: PanelSize;
  title?: string;
  /** Use blue for secondary titles. */
  titleTone?: 'coral' | 'blue';
  /** The light content area. False means none. */
  well?: WellInsets | false;
  onClose?: HandlersProp;
  ref?: (node: Node) => void;
}

/** A title on a ribbon. Its width depends on the text. Use `small` for sections. */
export const Plaque = ({
  text,
  tone = 'coral',
  small = false,
  width,
  caption,
  ...props
}: NodeProps & {
  text: string;
  tone?: 'coral' | 'blue';
  small?: boolean;
  caption?: (label: Label) => void;
}) => {
  const Text = tone === 'blue' ? BlueTitle : Title;
  const size = small ? 25 : 36;
  const w = width ?? Math.max(small ? 150 : 190, [...text].length * (size + 2) + (small ? 84 : 76));
  return (
    <Sprite frame={`kit/plaque_${tone}${small ? '_small' : ''}`} width={w + 74} height={small ? 76 : 88} {...props}>
      <Text text={text} size={size} y={2} name="title" ref={caption} />
    </Sprite>
  );
};

/** A heading between two lines, for dark backgrounds. */
export const Section = ({ text, width = 272, ...props }: NodeProps & { text: string }) => {
  const words = <Light text={text} size={19} fill={0xffe27a} name="title" />;
  const beside = words.width / 2 + 42;
  return (
    <Sprite frame="kit/pill" width={width} height={26} {...props}>
      <Sprite frame="kit/hair" x={-beside} />
      {words}
      <Sprite frame="kit/hair" x={beside} scaleX={-1} />
    </Sprite>
  );
};

/** A light content area. */
export const Well = ({ width = 400, height = 200, children, ...props }: NodeProps) => (
  <Sprite frame="kit/well" width={width + 4} height={height + 4} {...props}>
    {toNodes(children)}
  </Sprite>
);

/** Position and size of the content area in a panel. */
export const wellOf = (size: PanelSize, { left = 24, top = 52, right = 24, bottom = 24 }: WellInsets = {}) => {
  const [w, h] = sizeOf(size);
  return { x: (left - right) / 2, y: (bottom - top) / 2, width: w - left - right, height: h - top - bottom };
};

/** A blue panel with a golden frame. Positions of the children are relative to its centre. */
export const Panel = ({ size, title, titleTone, well = {}, onClose, children, ref, ...props }: PanelProps) => {
  const [w, h] = sizeOf(size);
  return (
    <node width={w} height={h} name="panel" {...props} ref={ref}>
      <Sprite frame="kit/panel" width={w + 48} height={h + 48} />
      {well && <Well {...wellOf(size, well)} />}
      {title !== undefined && <Plaque name="plaque" text={title} tone={titleTone} y={h / 2 - 10} />}
      {toNodes(children)}
      {onClose && <CloseButton name="close" x={w / 2 - 12} y={h / 2 - 10} onClick={onClose} />}
    </node>
  );
};

/** The dark background behind a dialog. */
export const Shade = (props: NodeProps) => <Sprite frame="kit/night" width={2400} height={1400} name="shade" {...props} />;

/** A decorative anchor below the tabs. */
export const Anchor = (props: NodeProps) => <Sprite frame="kit/anchor" {...props} />;
