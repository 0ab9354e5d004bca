import { Align, type Component, type HandlersProp, type Node, type NodeProps, Sprite, toNodes } from '#engine';
import { CloseButton } from './buttons';
import { BlueTitle, Heading, Note, Title } from './text';

/** Distances of the reading area from the panel's edges. */
export interface WellInsets {
  left?: number;
  top?: number;
  right?: number;
  bottom?: number;
}

export interface PanelProps extends Omit<NodeProps, 'width' | 'height'> {
  /** Width and height of the panel. */
  size: [width: number, height: number];
  title?: string;
  /** Blue plaques are for side titles. */
  titleTone?: 'coral' | 'blue';
  /** A pearl reading area; false leaves the enamel. */
  well?: WellInsets | false;
  onClose?: HandlersProp;
  ref?: (node: Node) => void;
}

/** A title on a plaque with swallow tails, as wide as its text asks. */
export const Plaque = ({ text, tone = 'coral', width, ...props }: NodeProps & { text: string; tone?: 'coral' | 'blue' }) => {
  const Text = tone === 'blue' ? BlueTitle : Title;
  const w = width ?? Math.max(200, [...text].length * 36 + 110);
  return (
    <Sprite frame={`kit/plaque_${tone}`} width={w + 74} height={88} {...props}>
      <Text text={text} y={2} name="title" />
    </Sprite>
  );
};

/** The reading area of a panel of that size. */
const Well = ({ of: [w, h], left = 24, top = 52, right = 24, bottom = 24 }: WellInsets & { of: [number, number] }) => (
  <Sprite frame="kit/well" x={(left - right) / 2} y={(bottom - top) / 2} width={w - left - right} height={h - top - bottom} />
);

/** An enamel panel in a brass frame; its children are placed from its centre. */
export const Panel = ({ size, title, titleTone, well = {}, onClose, children, ref, components, ...props }: PanelProps) => {
  const [w, h] = size;
  return (
    <node width={w} height={h} name="panel" {...props} components={components} ref={ref}>
      <Sprite frame="kit/panel" width={w + 48} height={h + 48} />
      {well && <Well of={size} {...well} />}
      {title && <Plaque text={title} tone={titleTone} y={h / 2 - 10} />}
      {toNodes(children)}
      {onClose && <CloseButton name="close" x={w / 2 - 12} y={h / 2 - 10} onClick={onClose} />}
    </node>
  );
};

/** What a dialog's component offers to its frame; see `BaseDialog`. */
interface Closes extends Component {
  container?: Node | null;
  onClose?(): void;
}

export interface DialogProps extends Omit<PanelProps, 'onClose' | 'components'> {
  /** The dialog's own component first: it gets the panel, and the close button calls it. */
  components: [Closes, ...Component[]];
  /** False leaves the close button out. */
  close?: boolean;
  /** The darkened background; 0 for none. */
  shade?: number;
}

/** A dialog: a root that covers the whole window, and a panel in its middle. */
export const Dialog = ({ components, close = true, shade = 153, name, ...panel }: DialogProps) => {
  const [dialog] = components;
  return (
    <Align fill name={name} components={components}>
      {shade > 0 && <Shade opacity={shade} />}
      <Panel
        y={panel.title ? -10 : 0}
        {...panel}
        onClose={close && dialog.onClose ? dialog.onClose : undefined}
        ref={node => {
          dialog.container = node;
          panel.ref?.(node);
        }}
      />
    </Align>
  );
};

/** Darkens everything behind a dialog. */
export const Shade = (props: NodeProps) => <Sprite frame="kit/night" width={2400} height={1400} name="shade" {...props} />;

/** A list row of 72; its children are placed from its centre. */
export const Row = ({
  selected,
  width = 500,
  height = 72,
  children,
  ref,
  ...props
}: NodeProps & { selected?: boolean; ref?: (s: Sprite) => void }) => (
  <Sprite frame={selected ? 'kit/row_on' : 'kit/row'} width={width + 8} height={height + 8} ref={ref} {...props}>
    {toNodes(children)}
  </Sprite>
);

/** A heading with a line of notes under it, from the left. */
export const TwoLines = ({ title, note, ...props }: NodeProps & { title: string; note: string }) => (
  <node {...props}>
    <Heading name="title" text={title} y={13} align="left" size={23} />
    <Note name="note" text={note} y={-14} align="left" size={18} />
  </node>
);

/** A quiet anchor on bare enamel, under the tabs. */
export const Anchor = (props: NodeProps) => <Sprite frame="kit/anchor" {...props} />;
