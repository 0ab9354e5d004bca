import { AnnualMeetRecord } from '#fish/View/Active/ActiveAnnual/records';
import type { Columns } from '#kit';
import { RecordDialog } from '../../../active/annual';

const COLUMNS: Columns = [
  ['对战日期', 140],
  ['', 195],
  ['对战情况', 40],
  ['', 195],
  ['周年币获得', 130],
];

export default () => (
  <RecordDialog name="prefab_annual_dual_meet_record" title="对战记录" dlg={new AnnualMeetRecord()} columns={COLUMNS} />
);
