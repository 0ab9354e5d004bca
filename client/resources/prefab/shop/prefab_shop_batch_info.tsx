/*
 * Builds the confirm dialog for a purchase of shells, with a bill above the buy button. Nothing is
 * added up here: the total is a label like the other three, and ShopBatchInfo receives them all.
 */
import { FISH_ICON_MONEY, FISH_ICON_SHELL } from '#fish/Core/AppRes';
import { ShopBatchInfo } from '#fish/View/Shop/ShopBatchInfo';
import { Dialog, PriceButton } from '#kit';
import { Bill, BillLine } from './parts.tsx';

export default () => {
  const dlg = new ShopBatchInfo();
  // With an icon, a figure ends at 220 - 66 = 154, which leaves room for the 34 wide icon centred
  // at 178.
  return (
    <Dialog name="prefab_shop_batch_info" components={[dlg]} title="提示" size={[520, 410]}>
      <Bill y={24}>
        <BillLine text="基础贝壳" icon={FISH_ICON_SHELL} figure={l => (dlg.base = l)} />
        <BillLine text="贵族加赠" icon={FISH_ICON_SHELL} figure={l => (dlg.noble = l)} />
        <BillLine text="首购赠送" icon={FISH_ICON_SHELL} figure={l => (dlg.first = l)} />
        <BillLine text="合 计" icon={FISH_ICON_SHELL} sum figure={l => (dlg.total = l)} />
      </Bill>
      <PriceButton
        name="buy"
        currency={FISH_ICON_MONEY}
        y={-136}
        width={200}
        height={54}
        onClick={dlg.onBuy}
        caption={l => (dlg.price = l)}
      />
    </Dialog>
  );
};
