import { type Label, type Node, type NodeProps, Sprite, toNodes } from '#engine';
import { Icon, Medal } from './marks.tsx';
import { Body, Heading, Light, Note } from './text.tsx';

/** A row of a list. Positions of the children are relative to its centre. */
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

/** A heading with a smaller text below it. */
export const TwoLines = ({
  title = '',
  note = '',
  heading,
  line,
  off = false,
  ...props
}: NodeProps & {
  title?: string;
  note?: string;
  off?: boolean;
  heading?: (label: Label) => void;
  line?: (label: Label) => void;
}) => (
  <node {...props}>
    <Heading name="title" text={title} y={13} align="left" size={23} fill={off ? 0x7c93ae : undefined} ref={heading} />
    <Note name="note" text={note} y={-14} align="left" size={18} ref={line} />
  </node>
);

/** A row with a picture and two lines of text. Put buttons into `children`; they are at the right end. */
export const IconRow = ({
  icon,
  title,
  note,
  width = 490,
  picture,
  heading,
  line,
  off = false,
  children,
  ...props
}: Parameters<typeof Row>[0] & {
  icon?: string;
  title?: string;
  note?: string;
  /** If true, the row is grey. */
  off?: boolean;
  picture?: (sprite: Sprite) => void;
  heading?: (label: Label) => void;
  line?: (label: Label) => void;
}) => (
  <Row width={width} {...props}>
    <Sprite name="ring" frame={off ? 'kit/ring_off' : 'kit/ring_blue'} width={66} height={66} x={-width / 2 + 38} y={1}>
      <Icon name="icon" frame={icon} size={42} color={off ? 0xa6b8cc : 0xffffff} ref={picture} />
    </Sprite>
    <TwoLines x={-width / 2 + 78} title={title} note={note} off={off} heading={heading} line={line} />
    <node name="action" x={width / 2 - 68}>
      {toNodes(children)}
    </node>
  </Row>
);

/** The columns of a table from left to right: caption and width. Large sums have small gaps between their digits. */
export type Columns = readonly (readonly [caption: string, width: number, content?: 'sum'])[];

const places = (columns: Columns): number[] => {
  const total = columns.reduce((sum, [, w]) => sum + w, 0);
  let from = -total / 2;
  return columns.map(([, w]) => (from += w) - w / 2);
};
const lineWidth = (columns: Columns): number => columns.reduce((sum, [, w]) => sum + w, 0);

/** The header of a table. */
export const TableHead = ({ columns, ...props }: NodeProps & { columns: Columns }) => (
  <Sprite frame="kit/row_head" width={lineWidth(columns)} height={40} {...props}>
    {places(columns).map((x, i) => (
      <Light text={columns[i][0]} x={x} size={20} />
    ))}
  </Sprite>
);

export const STRIPES = { even: 0xffffff, odd: 0xe4f3fc, own: 0xfff4c2 };

/** A row of a table. `back` gets its background, so that its colour can be changed. */
export const TableLine = ({
  columns,
  cells,
  texts = [],
  stripe = 'even',
  size = 21,
  back,
  children,
  ref,
  ...props
}: NodeProps & {
  columns: Columns;
  /** Gets the labels in order. */
  cells?: (labels: Label[]) => void;
  texts?: readonly (string | number)[];
  stripe?: keyof typeof STRIPES;
  size?: number;
  back?: (stripe: Sprite) => void;
  ref?: (node: Node) => void;
}) => {
  const labels: Label[] = [];
  const node = (
    <node width={lineWidth(columns)} height={52} {...props} ref={ref}>
      <Sprite frame="kit/stripe" width={lineWidth(columns)} height={50} color={STRIPES[stripe]} ref={back} />
      {places(columns).map((x, i) => (
        <Body
          text={texts[i] ?? ''}
          x={x}
          size={size}
          grouped={columns[i][2] === 'sum'}
          width={columns[i][1] - 8}
          height={48}
          overflow="shrink"
          ref={l => labels.push(l)}
        />
      ))}
      {toNodes(children)}
    </node>
  );
  cells?.(labels);
  return node;
};

/** A rank: a medal for the first three, a number for all others. */
export const Place = ({ place, ...props }: NodeProps & { place: number }) =>
  place >= 1 && place <= 3 ? (
    <Medal place={place as 1 | 2 | 3} scale={0.6} {...props} />
  ) : (
    <Heading text={place} size={24} {...props} />
  );
