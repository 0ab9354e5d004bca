/*
 * Builds the dialog that asks the player to check a phone number before it is charged. Both
 * buttons call onMenuClick, and data tells them apart: "0" is cancel and "1" is confirm.
 */
import { FishShopExchangePhoneConfirm } from '#fish/View/Exchange/Phone/FishShopExchangePhoneConfirm';
import { Body, Dialog, GreenButton, Heading, YellowButton } from '#kit';

export default () => {
  const dlg = new FishShopExchangePhoneConfirm();
  return (
    <Dialog name="prefab_exchange_phone_confirm" components={[dlg]} title="信息确认" size={[520, 280]}>
      <Body text="是否给该号码充值：" size={23} y={50} />
      <Heading name="textPhone" y={4} fill={0x1270d4} width={440} height={36} overflow="shrink" ref={l => (dlg.textPhone = l)} />
      <GreenButton text="取消" x={-104} y={-70} data="0" onClick={dlg.onMenuClick} />
      <YellowButton text="确认" x={104} y={-70} data="1" onClick={dlg.onMenuClick} />
    </Dialog>
  );
};
