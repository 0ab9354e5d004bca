import { type NodeProps, Sprite } from '#engine';
import { type AnnualMeetRecord, type AnnualNafuRecord, AnnualRecordCell } from '#fish/View/Active/ActiveAnnual/records';
import { WishedProp } from '#fish/View/Active/ActiveAnnual/WishedProp';
import { Caption, type Columns, Dialog, Gold, Icon, TableHead, TableLine } from '#kit';
import { PagedRows } from '../common/lists';

const recordLine = (columns: Columns) => () => {
  const cell = new AnnualRecordCell();
  return <TableLine columns={columns} components={[cell]} cells={c => (cell.cells = c)} />;
};

export const RecordDialog = ({
  name,
  title,
  dlg,
  columns,
}: {
  name: string;
  title: string;
  dlg: AnnualNafuRecord | AnnualMeetRecord;
  columns: Columns;
}) => (
  <Dialog name={name} components={[dlg]} title={title} size="records">
    <TableHead columns={columns} y={162} />
    <PagedRows
      y={-35}
      width={704}
      height={350}
      row={recordLine(columns)}
      onRender={dlg.onRefreshItem}
      ref={l => (dlg.recordScrollView = l)}
    />
  </Dialog>
);

/** A card of 198 × 222 with what is wished for. */
export const WishCard = ({ ref, ...props }: NodeProps & { ref: (prop: WishedProp) => void }) => {
  const prop = new WishedProp();
  ref(prop);
  return (
    <Sprite frame="kit/card_precious" {...props} components={[prop]}>
      <Caption y={80} size={24} ref={l => (prop.iconName = l)} />
      <Icon y={4} size={112} ref={s => (prop.icon = s)} />
      <Gold y={-78} size={28} ref={l => (prop.count = l)} />
    </Sprite>
  );
};
