/*
 * Builds the confirm dialog for buying beans: a bill of amounts above one button per payment type.
 * A click goes straight to onConfirm of the ShopBeanPay, with no separate choice first.
 */
import { Layout } from '#engine';
import { ShopBeanPay } from '#fish/View/Payment/ShopBeanPay';
import { BlueButton, Dialog, GreenButton, YellowButton } from '#kit';
import { Bill, BillLine, PAY_TYPES } from './parts.tsx';

export default () => {
  const dlg = new ShopBeanPay();
  // Colour and caption are matched by index: GreenButton at 1 shows 微信 and carries "1". A type
  // added to PAY_TYPES alone would get no button here.
  dlg.payButtons = [YellowButton, GreenButton, BlueButton].map((Pay, type) => (
    <Pay text={PAY_TYPES[type]} width={190} data={String(type)} onClick={dlg.onConfirm} />
  ));
  return (
    <Dialog name="prefab_shop_bean_info" components={[dlg]} title="确认购买" size={[520, 466]}>
      <Bill y={24}>
        <BillLine text="游 戏 豆" caption={l => (dlg.currency = l)} figure={l => (dlg.base = l)} />
        <BillLine text="贵族加赠" figure={l => (dlg.noble = l)} />
        <BillLine text="首购赠送" figure={l => (dlg.first = l)} />
        <BillLine text="额外赠送" figure={l => (dlg.extra = l)} />
        <BillLine text="合 计" sum figure={l => (dlg.total = l)} />
        <BillLine text="购买金额" figure={l => (dlg.price = l)} />
      </Bill>
      <Layout y={-164} gap={12}>
        {dlg.payButtons}
      </Layout>
    </Dialog>
  );
};
