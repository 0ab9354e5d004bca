/*
 * Builds the dialog for charging a phone, where the player types a number or picks a known one.
 * The arrow button calls the component to show a panel under the input box, and the rows of that
 * panel are made from rowPrefab. A label at the right of the box shows the region of the number.
 */
import { Button, Mask, Sprite, swallowTouches } from '#engine';
import { FishShopExchangeTelCharge } from '#fish/View/Exchange/Phone/FishShopExchangeTelCharge';
import { Body, Dialog, Field, Heading, Note, YellowButton } from '#kit';
import Known from './prefab_exchange_tel_info.tsx';

export default () => {
  const dlg = new FishShopExchangeTelCharge();
  dlg.rowPrefab = Known;
  // The mask hangs down from y -12 and is 150 high, room for three rows of 50. It runs from -184
  // to 216, as the input box does: the field starts at -280 and its label takes 96.
  return (
    <Dialog name="prefab_exchange_tel_charge" components={[dlg]} title="兑换" size={[680, 400]}>
      <Heading text="电话信息" y={112} />
      <Body
        name="textBlue"
        y={72}
        size={22}
        fill={0x1270d4}
        width={590}
        height={32}
        overflow="shrink"
        ref={l => (dlg.textBlue = l)}
      />
      <Field
        name="phone"
        label="手机号："
        x={-280}
        y={14}
        labelWidth={96}
        width={400}
        placeholder="请输入11位手机号"
        numeric
        maxLength={11}
        onChange={dlg.onEditBoxChanged}
        ref={b => (dlg.field = b)}
      />
      <Note x={202} y={14} size={20} width={200} height={30} overflow="shrink" align="right" ref={l => (dlg.regionLabel = l)} />
      <Button
        name="triBtn"
        x={252}
        y={14}
        width={60}
        height={56}
        press="scale"
        active={false}
        onClick={dlg.clickShowTelPhoneNum}
        ref={b => (dlg.triBtn = b.node)}
      >
        <Sprite frame="kit/arrow_down" scale={0.7} />
      </Button>
      <YellowButton text="确认" y={-110} width={200} onClick={dlg.onClickCallBack} />
      <Mask x={16} y={-12} anchorY={1} width={400} height={150}>
        <Sprite
          frame="kit/stripe"
          color={0xdde4ec}
          anchorY={1}
          width={400}
          height={50}
          active={false}
          ref={({ node }) => {
            dlg.panel = node;
            // The open panel lies over the confirm button, so it has to keep touches from reaching
            // that button.
            swallowTouches(node);
          }}
        />
      </Mask>
    </Dialog>
  );
};
