import { type NodeProps, Sprite } from '#engine';
import { AnnualRecordCell } from '#fish/View/Active/ActiveAnnual/records';
import { WishedProp } from '#fish/View/Active/ActiveAnnual/WishedProp';
import { Caption, type Columns, Gold, Icon, TableLine } from '#kit';

export const recordLine = (columns: Columns) => () => {
  const cell = new AnnualRecordCell();
  return <TableLine columns={columns} components={[cell]} cells={c => (cell.cells = c)} />;
};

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
