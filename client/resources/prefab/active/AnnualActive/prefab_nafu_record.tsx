import { AnnualNafuRecord } from '#fish/View/Active/ActiveAnnual/records';
import { type Columns, Dialog, TableHead } from '#kit';
import { recordLine } from '../../../active/annual';
import { PagedRows } from '../../../common/lists';

const COLUMNS: Columns = [
  ['中奖日期', 260],
  ['奖项', 130],
  ['中奖数字', 150],
  ['中奖金额', 160],
];

export default () => {
  const dlg = new AnnualNafuRecord();
  return (
    <Dialog name="prefab_nafu_record" components={[dlg]} title="中奖记录" size="records">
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
