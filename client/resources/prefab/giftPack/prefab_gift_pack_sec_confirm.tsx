/*
 * Builds the question asked before a purchase. The sentence is split around the currency icon and
 * the price label, so the view sets just the number in dlg.price and the Layout places the pieces
 * in one row.
 */
import { Layout } from '#engine';
import { FISH_ICON_MONEY } from '#fish/Core/AppRes';
import { GiftPackSecConfirm } from '#fish/View/Hall/GiftPack/GiftPackSecConfirm';
import { Body, ConfirmDialog, Icon } from '#kit';

export default () => {
  const dlg = new GiftPackSecConfirm();
  return (
    <ConfirmDialog
      name="prefab_gift_pack_sec_confirm"
      components={[dlg]}
      no="退出"
      onNo={dlg.onClose}
      yes="确定"
      onYes={dlg.onClickConfirm}
    >
      <Layout y={20}>
        <Body text="是否消耗" size={23} />
        <Icon frame={FISH_ICON_MONEY} size={32} />
        <Body size={23} fill={0x1270d4} ref={l => (dlg.price = l)} />
        <Body text="购买该商品" size={23} />
      </Layout>
    </ConfirmDialog>
  );
};
