/*
 * Builds the dialog with the history of winning draws, one table line per record.
 */
import { AnnualNafuRecord, AnnualNafuRecordItem } from '#fish/View/Active/ActiveAnnual/records';
import { type Columns, TableLine } from '#kit';
import { RecordDialog } from '../../../active/annual.tsx';

const COLUMNS: Columns = [
  ['中奖日期', 260],
  ['奖项', 130],
  ['中奖数字', 150],
  ['中奖金额', 160, 'sum'],
];

const row = () => {
  const item = new AnnualNafuRecordItem();
  // Labels arrive in the order of `COLUMNS`, so a reordered column needs the same change in this
  // pattern.
  return (
    <TableLine columns={COLUMNS} components={[item]} cells={c => ([item.dayTxt, item.levelTxt, item.num, item.moneyTxt] = c)} />
  );
};

export default () => (
  <RecordDialog name="prefab_nafu_record" title="中奖记录" dlg={new AnnualNafuRecord()} columns={COLUMNS} row={row} />
);
