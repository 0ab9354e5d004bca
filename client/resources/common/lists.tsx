import { type HandlerProp, type Label, List, type Node, type NodeProps, Sprite, toNodes } from '#engine';
import { PagedList } from '#fish/Common/Lists/PagedList';
import { RankRow } from '#fish/Common/Lists/RankRow';
import { Body, type Columns, Medal, Note, Portrait, STRIPES, TableLine } from '#kit';

/** The notice for an empty list. It is hidden at first. */
export const EmptyNotice = ({
  text = '这里空空的，什么记录也没有！',
  caption,
  ref,
  ...props
}: NodeProps & { text?: string; caption?: (label: Label) => void; ref?: (node: Node) => void }) => (
  <node name="empty" active={false} {...props} ref={ref}>
    <Sprite frame="kit/empty" y={30} />
    <Note text={text} size={23} y={-68} ref={caption} />
  </node>
);

/** A list that loads its rows page by page, with a notice for an empty list. */
export const PagedRows = ({
  width = 712,
  height = 360,
  row,
  gap = 0,
  onRender,
  empty,
  ref,
  ...props
}: NodeProps & { row?: () => Node; gap?: number; onRender: HandlerProp; empty?: string; ref?: (list: PagedList) => void }) => {
  const paged = new PagedList();
  return (
    <node {...props} components={[paged]} ref={() => ref?.(paged)}>
      <List
        width={width}
        height={height}
        gap={gap}
        onRender={onRender}
        row={row ?? null}
        onScroll={paged.onScroll}
        ref={l => (paged.list = l)}
      />
      <EmptyNotice text={empty} ref={n => (paged.empty = n)} />
    </node>
  );
};

/** A row of a ranking. Use the same columns for its `TableHead`: the first is the rank, the second the player. */
export const RankLine = ({
  columns,
  children,
  ref,
  ...props
}: NodeProps & { columns: Columns; ref?: (row: RankRow) => void }) => {
  const row = new RankRow();
  row.stripes = STRIPES;
  const [[, first], [, second]] = columns;
  const left = -columns.reduce((sum, [, width]) => sum + width, 0) / 2;
  row.medals = ([1, 2, 3] as const).map(place => <Medal place={place} scale={0.6} x={left + first / 2} active={false} />);
  const line = (
    <TableLine columns={columns} {...props} components={[row]} cells={c => (row.cells = c)} back={s => (row.back = s)}>
      {row.medals}
      <Portrait size={44} rim="steel" x={left + first + 26} avatar={a => (row.avatar = a)} />
      {toNodes(children)}
    </TableLine>
  );
  // the name begins beside the portrait
  row.cells[1].node.destroy();
  const name = { x: left + first + 56, width: second - 60, height: 48 };
  line.add(<Body name="nick" {...name} align="left" overflow="shrink" ref={l => (row.cells[1] = l)} />);
  ref?.(row);
  return line;
};
