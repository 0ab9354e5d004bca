/*
 * Builds the payment type dialog: goods and price above a row of option buttons. Choosing and
 * confirming are separate clicks, each with its own method of the ShopPayType.
 */
import { Button, Layout, Sprite } from '#engine';
import { ShopPayType } from '#fish/View/Payment/ShopPayType';
import { Dialog, Heading, YellowButton } from '#kit';
import { Bill, BillLine, PAY_TYPES } from './parts.tsx';

export default () => {
  const dlg = new ShopPayType();
  // The array index is the type number: 微信 stands at 1, so its button carries "1" and its check
  // mark is the second one in marks. Reordering PAY_TYPES changes what onChoose receives.
  dlg.payButtons = PAY_TYPES.map((text, type) => (
    <Button frame="kit/row" width={216} height={72} press="scale" data={String(type)} onClick={dlg.onChoose}>
      <Sprite frame="kit/check_off" x={-70} y={2} />
      <Sprite frame="kit/check_on" x={-70} y={2} ref={s => dlg.marks.push(s.node)} />
      <Heading text={text} x={-44} y={2} align="left" />
    </Button>
  ));
  return (
    <Dialog name="prefab_pay_type" components={[dlg]} title="支付方式" size={[520, 380]}>
      <Bill y={68}>
        <BillLine text="购买：" figure={l => (dlg.goodsName = l)} />
        <BillLine text="价格：" figure={l => (dlg.price = l)} />
      </Bill>
      <Layout y={-34} gap={8}>
        {dlg.payButtons}
      </Layout>
      <YellowButton text="确认支付" y={-120} width={200} onClick={dlg.onConfirm} />
    </Dialog>
  );
};
