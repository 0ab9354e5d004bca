/*
 * Lays out a records dialog and a wish card, and hands their elements through `ref` to the
 * component objects that work with them.
 */
import { type Node, type NodeProps, Sprite } from '#engine';
import type { AnnualMeetRecord, AnnualNafuRecord } from '#fish/View/Active/ActiveAnnual/records';
import { WishedProp } from '#fish/View/Active/ActiveAnnual/WishedProp';
import { Caption, type Columns, Dialog, Gold, Icon, TableHead } from '#kit';
import { PagedRows } from '../common/lists.tsx';

/**
 * `dlg` is attached to the dialog and also receives the list as `recordScrollView`; its
 * `onRefreshItem` is the list's render callback.
 */
export const RecordDialog = ({
  name,
  title,
  dlg,
  columns,
  row,
}: {
  name: string;
  title: string;
  dlg: AnnualNafuRecord | AnnualMeetRecord;
  columns: Columns;
  row: () => Node;
}) => (
  <Dialog name={name} components={[dlg]} title={title} size="records">
    <TableHead columns={columns} y={162} />
    <PagedRows y={-35} width={704} height={350} row={row} onRender={dlg.onRefreshItem} ref={l => (dlg.recordScrollView = l)} />
  </Dialog>
);

/** A card with the prop that the player wishes for. */
export const WishCard = ({ ref, ...props }: NodeProps & { ref: (prop: WishedProp) => void }) => {
  const prop = new WishedProp();
  // The caller gets the component before its label, icon and count are assigned, so it must not
  // use them inside this callback.
  ref(prop);
  return (
    <Sprite frame="kit/card_precious" {...props} components={[prop]}>
      <Caption y={80} size={24} ref={l => (prop.iconName = l)} />
      <Icon y={4} size={112} ref={s => (prop.icon = s)} />
      <Gold y={-78} size={28} ref={l => (prop.count = l)} />
    </Sprite>
  );
};
