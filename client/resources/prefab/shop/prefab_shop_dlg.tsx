/*
 * Builds the shop window with six tabs, a goods list and a recommend page. Two objects share the
 * work: ShopLayer sits on the dialog and gets the lists, pages and money bars, while ShopBanners
 * sits on the recommend node and gets the page view. Goods cards and banners are handed over as
 * functions that create them, not as finished nodes.
 */
import { Button, PageView, ScrollView, Sprite } from '#engine';
import { MoneyBar } from '#fish/Common/Controls/MoneyBar';
import { ENUM_SHOP_TYPE } from '#fish/Core/AppDef';
import { ShopBanners } from '#fish/View/Shop/ShopBanners';
import { ShopLayer } from '#fish/View/Shop/ShopLayer';
import { TabbedDialog } from '#kit';
import Bar from '../common/prefab_money_bar.tsx';
import Card from './prefab_shop_item.tsx';

const { recommend, bean, shell, prop, coin, battery } = ENUM_SHOP_TYPE;
/**
 * One size for the banner buttons, the inset behind them and the page view, so that they stay
 * aligned.
 */
const BANNER = { width: 812, height: 220 };
const LIST_WIDTH = 840;

export default () => {
  const dlg = new ShopLayer();
  const banners = new ShopBanners();
  dlg.itemPrefab = Card;
  dlg.banners = banners;
  banners.page = () => <Button name="banner" {...BANNER} fixedSize onClick={dlg.onBanner} />;
  const [beans, coins, shells] = [-220, 0, 220].map(x => Bar({ x, y: 229 }));
  // Follows the order of the line above: beans at -220, coins at 0, shells at 220. The ! relies on
  // each bar having a MoneyBar on its root.
  [dlg.beanBar, dlg.coinBar, dlg.shellBar] = [beans, coins, shells].map(bar => bar.get(MoneyBar)!);
  // texts and tags run in parallel, so a new or moved tab has to change in both: the fifth
  // caption, Tamsu币, goes with coin.
  return (
    <TabbedDialog
      name="prefab_shop_dlg"
      components={[dlg]}
      title="商 城"
      size="L"
      texts={['推 荐', '游戏豆', '贝 壳', '道 具', 'Tamsu币', '炮 台']}
      tags={[recommend, bean, shell, prop, coin, battery]}
      onTab={dlg.selectType}
      pages={p => (dlg.pages = p)}
    >
      {[beans, coins, shells]}
      <ScrollView name="goods" y={-28} width={LIST_WIDTH} height={460} ref={s => (dlg.goodsList = s)} />
      <node name="recommend" components={[banners]} ref={n => (dlg.recommendPage = n)}>
        <Sprite frame="kit/inset" y={88} {...BANNER} />
        <PageView
          y={88}
          {...BANNER}
          dot={() => <Sprite frame="kit/rivet" />}
          onPage={banners.rest}
          ref={p => (banners.pageView = p)}
        />
        <ScrollView name="gifts" y={-142} width={LIST_WIDTH} height={232} ref={s => (dlg.recommendList = s)} />
      </node>
    </TabbedDialog>
  );
};
