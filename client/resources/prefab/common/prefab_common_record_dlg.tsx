/*
 * Builds the prize record dialog, which has a separate table layout for each of three record
 * kinds. For each kind it makes a table head, inactive at first, and a function that makes rows,
 * and stores the pair in dlg.tables under that kind. The kinds share one paged list, so a change
 * of kind means a change of both head and row.
 */
import { ENUM_RECORD_TYPE } from '#fish/Core/AppDef';
import { CommonRecordCell } from '#fish/View/LuckDraw/CommonRecordCell';
import { CommonRecordDlg, type RecordKind } from '#fish/View/LuckDraw/CommonRecordDlg';
import { type Columns, Dialog, Plaque, TableHead, TableLine } from '#kit';
import { PagedRows } from '../../common/lists.tsx';

const three = (first: string): Columns => [
  [first, 180],
  ['奖励', 260],
  ['时间', 260],
];
/**
 * The widths in each layout add up to 700, for example 130 + 120 + 220 + 230, which fits the list
 * width of 704.
 */
const TABLES: [RecordKind, Columns][] = [
  [
    ENUM_RECORD_TYPE.kLuckDraw,
    [
      ['栏目', 130],
      ['类型', 120],
      ['奖励', 220],
      ['时间', 230],
    ],
  ],
  [ENUM_RECORD_TYPE.kFishing, three('类型')],
  [ENUM_RECORD_TYPE.kFindGold, three('栏目')],
];

/**
 * Returns a function, so that each row gets its own CommonRecordCell.
 */
const line = (columns: Columns) => () => {
  const cell = new CommonRecordCell();
  return (
    <TableLine
      columns={columns}
      stripe="even"
      components={[cell]}
      cells={c => (cell.contents = c)}
      back={s => (cell.stripe = s)}
    />
  );
};

export default () => {
  const dlg = new CommonRecordDlg();
  const heads = TABLES.map(([kind, columns]) => {
    const head = <TableHead columns={columns} y={162} active={false} />;
    dlg.tables[kind] = { head, row: line(columns) };
    return head;
  });
  return (
    <Dialog name="prefab_common_record_dlg" components={[dlg]} size="records">
      <Plaque text="中奖记录" y={230} caption={l => (dlg.title = l)} />
      {heads}
      <PagedRows y={-35} width={704} height={350} onRender={dlg.onUpdateItem} ref={l => (dlg.records = l)} />
    </Dialog>
  );
};
