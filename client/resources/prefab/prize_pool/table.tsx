import { List, type NodeProps, toNodes } from '#engine';
import { PoolTable, PoolTableRow } from '#fish/View/PrizePool/PoolTable';
import { type Columns, STRIPES, TableHead, TableLine } from '#kit';
import { EmptyNotice } from '../../common/lists';

/** A page of the dialog; the buttons stand below `bottom`. */
export const PAGE = { width: 766, height: 484, top: 232, bottom: -164 };

const Line = (columns: Columns) => {
  const row = new PoolTableRow();
  row.stripes = [STRIPES.even, STRIPES.odd];
  return <TableLine columns={columns} components={[row]} cells={cells => (row.cells = cells)} back={s => (row.back = s)} />;
};

/** A page that is a table from `top` down. */
export const TablePage = ({
  columns,
  source,
  top = PAGE.top,
  children,
  ...props
}: NodeProps & { columns: Columns; source: PoolTable['source']; top?: number }) => {
  const table = new PoolTable();
  table.source = source;
  const height = top - 42 - PAGE.bottom;
  return (
    <node {...props} components={[table]}>
      <TableHead columns={columns} y={top - 20} />
      <List
        y={PAGE.bottom + height / 2}
        width={PAGE.width - 20}
        height={height}
        row={() => Line(columns)}
        onRender={table.onUpdateItem}
        ref={l => (table.scrollView = l)}
      />
      <EmptyNotice text="暂无中奖信息哦~" y={20} ref={n => (table.empty = n)} />
      {toNodes(children)}
    </node>
  );
};
