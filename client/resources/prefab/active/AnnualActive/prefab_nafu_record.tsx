import { AnnualNafuRecord } from '#fish/View/Active/ActiveAnnual/records';
import type { Columns } from '#kit';
import { RecordDialog } from '../../../active/annual';

const COLUMNS: Columns = [
  ['中奖日期', 260],
  ['奖项', 130],
  ['中奖数字', 150],
  ['中奖金额', 160],
];

export default () => <RecordDialog name="prefab_nafu_record" title="中奖记录" dlg={new AnnualNafuRecord()} columns={COLUMNS} />;
