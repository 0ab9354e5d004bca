/*
 * Builds the recharge offer dialog, whose content is a set of pages. The dialog is given a page
 * factory, and Pages wires the pager and arrows to the same dlg. Each page has its own
 * RechargePage but buys through the shared dlg.onClickPay.
 */
import { Layout, Sprite } from '#engine';
import { RechargeGiftPack } from '#fish/View/Hall/GiftPack/RechargeGiftPack';
import { RechargePage } from '#fish/View/Hall/GiftPack/RechargePage';
import { Caption, Dialog, Gold, Num } from '#kit';
import { BuyButton, GoodsSlot, Pages, Shelf } from './parts.tsx';

/**
 * Each style needs a corner and a title picture whose name ends in its number, so a fifth style
 * would need recharge_corner_4 and recharge_title_4.
 */
const STYLES = [0, 1, 2, 3];
const SIZE = { width: 906, height: 448 };
/** Centre of the right part. */
const X = 146;

const Page = (dlg: RechargeGiftPack) => {
  const page = new RechargePage();
  page.awardItem = GoodsSlot;
  // Every style is built at the same spot, and the same nodes go into the tree and the page's
  // lists. The index in both lists is the style number.
  page.letIconList = STYLES.map(style => <Sprite frame={`giftPack/recharge_corner_${style}`} x={-298} />);
  page.titleList = STYLES.map(style => <Sprite frame={`giftPack/recharge_title_${style}`} x={X} y={164} />);
  return (
    <node {...SIZE} components={[page]}>
      {page.letIconList}
      {page.titleList}
      <Layout x={X} y={92} gap={4} countScale>
        <Caption text="限" size={26} />
        <Gold size={30} ref={l => (page.limit = l)} />
        <Caption text="次" size={26} />
        <Caption text="，超值回馈" size={26} />
        <Num tone="gold" size={42} ref={l => (page.rate = l)} />
      </Layout>
      <Shelf x={X} y={-30} width={580} height={176} />
      <Layout x={X} y={-16} gap={4} ref={l => (page.contentLayout = l.node)} />
      <BuyButton x={X} y={-162} onClick={dlg.onClickPay} ref={b => (page.buyBtn = b.node)} caption={l => (page.price = l)} />
    </node>
  );
};

export default () => {
  const dlg = new RechargeGiftPack();
  // The wrapper passes dlg in, since a page needs it for its buy button.
  dlg.page = () => Page(dlg);
  return (
    <Dialog name="prefab_gift_pack_recharge" components={[dlg]} title="充值特惠" size={[960, 530]} well={false}>
      <Sprite frame="giftPack/recharge_stage" y={-14} />
      <Pages dlg={dlg} y={-14} {...SIZE} />
    </Dialog>
  );
};
