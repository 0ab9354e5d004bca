/*
 * Builds a small card with an award's icon, name and description, all filled in by the detail
 * component.
 */
import { SignItemDetail } from '#fish/Common/SignItemDetail';
import { Body, Heading, Icon } from '#kit';

/** The card in the bubble beside an award. */
export const Detail = () => {
  const detail = new SignItemDetail();
  // The description hangs from its top edge at y 14 and is 62 high, so it ends at -48, just inside
  // the card's lower edge at -52. Longer text shrinks to stay there.
  return (
    <node name="prefab_signitemdetail" width={300} height={104} components={[detail]}>
      <Icon name="icon" size={72} x={-102} ref={s => (detail.icon = s)} />
      <Heading name="propName" x={-52} y={32} size={23} align="left" ref={l => (detail.propName = l)} />
      <Body
        name="propDesp"
        x={-52}
        y={14}
        anchorY={1}
        width={196}
        height={62}
        size={18}
        lineHeight={21}
        align="left"
        valign="top"
        overflow="shrink"
        ref={l => (detail.propDesp = l)}
      />
    </node>
  );
};
