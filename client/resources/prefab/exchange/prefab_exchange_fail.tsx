/*
 * Builds the message for a failed exchange; the line break in the text goes with lines={2}, so
 * change them together.
 */
import { FishShopExchangeFailed } from '#fish/View/Exchange/results';
import { ConfirmDialog } from '#kit';

export default () => {
  const dlg = new FishShopExchangeFailed();
  const text = '很抱歉，商品兑换失败！\n请您重新尝试兑换。';
  return (
    <ConfirmDialog
      name="prefab_exchange_fail"
      components={[dlg]}
      title="兑换失败"
      text={text}
      lines={2}
      yes="确认"
      onYes={dlg.onClose}
    />
  );
};
