import { AnnualMeetRecord } from '#fish/View/Active/ActiveAnnual/records';
import { type Columns, Dialog, TableHead } from '#kit';
import { recordLine } from '../../../active/annual';
import { PagedRows } from '../../../common/lists';

const COLUMNS: Columns = [
  ['对战日期', 140],
  ['', 195],
  ['对战情况', 40],
  ['', 195],
  ['周年币获得', 130],
];

export default () => {
  const dlg = new AnnualMeetRecord();
  return (
    <Dialog name="prefab_annual_dual_meet_record" components={[dlg]} title="对战记录" size="records">
      <TableHead columns={COLUMNS} y={162} />
      <PagedRows
        y={-35}
        width={704}
        height={350}
        row={recordLine(COLUMNS)}
        onRender={dlg.onRefreshItem}
        ref={l => (dlg.recordScrollView = l)}
      />
    </Dialog>
  );
};
