/*
 * Lays out a name, a mobile number and a street as captioned lines, and hands their labels to the
 * caller for filling.
 */
import type { Label } from '#engine';
import type { AddressLabels } from '#fish/View/Exchange/Address/FishExchangeAddress';
import { Body, Note, Row } from '#kit';

/** A delivery address. */
export const AddressCard = ({ y, ref }: { y: number; ref: (labels: AddressLabels) => void }) => {
  const labels: Partial<AddressLabels> = {};
  const line = (caption: string, y: number, height: number, take: (label: Label) => void) => [
    <Note text={caption} size={22} align="left" x={-250} y={y} />,
    <Body
      size={23}
      lineHeight={32}
      align="left"
      valign="top"
      x={-146}
      y={y + 16}
      anchorY={1}
      width={396}
      height={height}
      overflow="shrink"
      ref={take}
    />,
  ];
  // The lines are created before the row, so all three labels are set when its ref runs, and the
  // cast from `Partial` holds. The street gets a height of 72, enough for two lines of 32.
  return (
    <Row y={y} width={540} height={180} ref={() => ref(labels as AddressLabels)}>
      {line('收货人', 58, 34, l => (labels.name = l))}
      {line('手机号', 18, 34, l => (labels.mobile = l))}
      {line('收货地址', -22, 72, l => (labels.street = l))}
    </Row>
  );
};
