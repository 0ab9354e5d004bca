/*
 * Builds the form for a delivery address, with fields for name, phone, region and street. The
 * region is not typed: its box is a button that calls onSelectCity. The component keeps refs to
 * the fields and reads them when the player saves.
 */
import { Button, Sprite } from '#engine';
import { FishInputAddressInfo } from '#fish/View/Exchange/Address/FishInputAddressInfo';
import { Body, Dialog, Field, Heading, YellowButton } from '#kit';

/**
 * Shared by the typed fields to keep them in line. The input box starts at -290 + 110 = -180,
 * close to the left edge of the region button, 55 - 237 = -182.
 */
const LINE = { x: -290, labelWidth: 110, width: 470 };
/**
 * Shared by the hint and the chosen region, which take the same place in the button. Without as
 * const, 'left' and 'shrink' would have the type string.
 */
const REGION = { x: -226, size: 22, align: 'left', width: 420, height: 40, overflow: 'shrink' } as const;

export default () => {
  const dlg = new FishInputAddressInfo();
  return (
    <Dialog name="prefab_input_address_info" components={[dlg]} title="收货地址" size={[680, 482]}>
      <Field {...LINE} y={142} name="rName" label="收货人" placeholder="请输入姓名" maxLength={12} ref={b => (dlg.rName = b)} />
      <Field
        {...LINE}
        y={80}
        name="inputBoxPhone"
        label="手机号"
        placeholder="请输入11位手机号"
        numeric
        maxLength={11}
        ref={b => (dlg.inputBoxPhone = b)}
      />
      <Heading text="所在地区" size={22} align="left" x={LINE.x} y={18} />
      <Button name="selectCity" frame="kit/input" x={55} y={18} width={474} height={52} onClick={dlg.onSelectCity}>
        <Body {...REGION} text="请选择省、市、区" fill={0x8ca6c6} ref={l => (dlg.cityHint = l)} />
        <Body {...REGION} ref={l => (dlg.selectCity = l)} />
        <Sprite frame="kit/arrow_right" x={214} scale={0.55} />
      </Button>
      <Field
        {...LINE}
        y={-70}
        name="inputBoxAddress"
        label="详细地址"
        placeholder="街道、门牌号"
        multiline
        height={100}
        size={20}
        maxLength={50}
        ref={b => (dlg.inputBoxAddress = b)}
      />
      <YellowButton text="保存" y={-168} width={200} onClick={dlg.onMenuClick} />
    </Dialog>
  );
};
