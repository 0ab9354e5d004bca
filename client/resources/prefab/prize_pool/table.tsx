/*
 * Lays out the table pages of the prize pool: a header, a list and a notice for the empty case.
 * The same columns go to header and lines, which keeps them aligned, while the table component
 * supplies the row class and the render handler.
 */
import { List, type NodeProps, toNodes } from '#engine';
import type { PoolTable, PoolTableRow } from '#fish/View/PrizePool/PoolTable';
import { type Columns, STRIPES, TableHead, TableLine } from '#kit';
import NoWins from './prefab_prize_pool_null.tsx';

/** Size of a page. The buttons are below `bottom`. */
export const PAGE = { width: 766, height: 484, top: 232, bottom: -164 };

/**
 * The row component receives its cells and background here, so it can fill and stripe the line
 * later.
 */
const Line = (columns: Columns, row: PoolTableRow<unknown>) => (
  <TableLine columns={columns} components={[row]} cells={cells => (row.cells = cells)} back={s => (row.back = s)} />
);

/** A page with a table. `top` is the upper edge of the table. */
export const TablePage = ({
  columns,
  table,
  top = PAGE.top,
  children,
  ...props
}: NodeProps & { columns: Columns; table: PoolTable<unknown>; top?: number }) => {
  // The notice is kept on the table and also placed in the tree below, so both refer to one node.
  table.stripes = [STRIPES.even, STRIPES.odd];
  table.empty = NoWins();
  // The list begins 42 below `top`, under the header. By default that is 232 - 42 + 164 = 354,
  // from y 190 down to -164.
  const height = top - 42 - PAGE.bottom;
  return (
    <node {...props} components={[table]}>
      <TableHead columns={columns} y={top - 20} />
      <List
        y={PAGE.bottom + height / 2}
        width={PAGE.width - 20}
        height={height}
        row={() => Line(columns, new table.Row())}
        onRender={table.onUpdateItem}
        ref={l => (table.scrollView = l)}
      />
      {table.empty}
      {toNodes(children)}
    </node>
  );
};
