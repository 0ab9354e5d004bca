/*
 * Asks for confirmation before an exchange for shells; ShopExchangeConfirm receives the amount and
 * cost labels and handles the click.
 */
import { Layout } from '#engine';
import { FISH_ICON_SHELL } from '#fish/Core/AppRes';
import { ShopExchangeConfirm } from '#fish/View/Shop/ShopExchangeConfirm';
import { Body, Dialog, Heading, Icon, YellowButton } from '#kit';

export default () => {
  const dlg = new ShopExchangeConfirm();
  // The cost is a label of its own inside the question, so it can be coloured and replaced without
  // touching the words around it.
  return (
    <Dialog name="prefab_shop_exchange_confirm" components={[dlg]} title="提示" size={[520, 320]}>
      <Layout y={56} gap={4}>
        <Icon frame={FISH_ICON_SHELL} size={64} />
        <Heading size={32} ref={l => (dlg.amount = l)} />
      </Layout>
      <Layout y={-10} gap={2}>
        <Body text="您确定花费" size={24} />
        <Body size={24} fill={0x1270d4} ref={l => (dlg.cost = l)} />
        <Body text="吗" size={24} />
      </Layout>
      <YellowButton name="buy" text="兑换" y={-88} onClick={dlg.onConfirm} />
    </Dialog>
  );
};
