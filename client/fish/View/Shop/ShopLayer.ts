import type { Node, ScrollView, TouchEvent } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { AccountModel } from '#main/Models/AccountModel';
import type { MoneyBar } from '../../Common/Controls/MoneyBar.ts';
import type { TabPages } from '../../Common/Controls/TabPages.ts';
import { openShop } from '../../Common/entrances.ts';
import { make, type Template } from '../../Common/template.ts';
import { hearWhileAlive } from '../../Common/whileAlive.ts';
import { GameConfig } from '../../Config/GameConfig.ts';
import { APP_TYPE, UpdateConfig } from '../../Config/UpdateConfig.ts';
import { ENUM_SHOP_TYPE, MONEYBARBGTYPE, MONEYICON } from '../../Core/AppDef.ts';
import { GameModel } from '../../Models/GameModel.ts';
import { HallModel } from '../../Models/HallModel.ts';
import { buy } from './buying.ts';
import type { Goods, Ware } from './cards.ts';
import type { ShopBanners } from './ShopBanners.ts';
import { ShopItem } from './ShopItem.ts';

const COLUMNS = 4;
const STEP = { x: 204, y: 225 };

const known = (goods: Goods[] | null): Goods[] => goods?.filter(one => GameConfig.getPropInfoByType(one.product_type)) ?? [];

const WARES: Record<ENUM_SHOP_TYPE, () => Ware[]> = {
  [ENUM_SHOP_TYPE.recommend]: () => known(HallModel.getRecommendGift()),
  [ENUM_SHOP_TYPE.bean]: () => GameConfig.payInfo,
  [ENUM_SHOP_TYPE.shell]: () => [
    ...HallModel.getShopConchsInfo(),
    ...(UpdateConfig.appType === APP_TYPE.attached ? HallModel.getShopCoinToConchInfo() : []),
  ],
  [ENUM_SHOP_TYPE.prop]: () => HallModel.getShopPropExchangeInfo(),
  [ENUM_SHOP_TYPE.coin]: () => GameConfig.coinPayInfo,
  [ENUM_SHOP_TYPE.battery]: () => known(HallModel.getShopBatterysInfo()),
};

/** The shop: six tabs of cards, and the player's three currencies above them. */
export class ShopLayer extends BaseDialog {
  pages!: TabPages;
  goodsList!: ScrollView;
  recommendPage!: Node;
  recommendList!: ScrollView;
  banners!: ShopBanners;
  beanBar!: MoneyBar;
  coinBar!: MoneyBar;
  shellBar!: MoneyBar;
  itemPrefab!: Template;

  override onLoad(): void {
    super.onLoad();
    hearWhileAlive(this, {
      NTF_UPDATA_SHOP_BEAN_DLG: () => this.onFirstPurchasesChanged(),
      // offers and money have already been updated
      NTF_CAUGHT_UP: () => this.pages.chosen !== null && this.selectType(this.pages.chosen),
    });
    this.beanBar.refresh(MONEYBARBGTYPE.kBgShop, MONEYICON.kBean, false);
    this.coinBar.refresh(MONEYBARBGTYPE.kBgShop, MONEYICON.kCoin, false);
    this.shellBar.refresh(MONEYBARBGTYPE.kBgShop, MONEYICON.kShell, false);
  }

  selectType(tab: ENUM_SHOP_TYPE): void {
    const recommend = tab === ENUM_SHOP_TYPE.recommend;
    this.pages.choose(tab);
    this.showMoney();
    this.goodsList.node.active = !recommend;
    this.recommendPage.active = recommend;
    for (const list of [this.goodsList, this.recommendList]) list.content.destroyChildren();
    if (recommend) this.banners.show(HallModel.getRecommendBannerInfo());
    this.layOut(recommend ? this.recommendList : this.goodsList, tab);
  }

  onBanner(event: TouchEvent): void {
    if (this.banners.follow(event)) this.onClose();
  }

  private showMoney(): void {
    this.beanBar.setMoneyNum(GameModel.getUserBeanNum(AccountModel.myId));
    this.coinBar.setMoneyNum(AccountModel.myUserInfo.coin);
    this.shellBar.setMoneyNum(AccountModel.myUserInfo.conch);
  }

  private layOut(list: ScrollView, tab: ENUM_SHOP_TYPE): void {
    const wares = WARES[tab]?.() ?? [];
    const rows = Math.ceil(wares.length / COLUMNS);
    // two rows fill the list, so a third one would only show its rim
    const size = rows > 2 ? 0.9 : 1;
    list.content.height = rows * STEP.y * size + 5;
    list.scrollTo('start');
    for (const [i, ware] of wares.entries()) {
      const card = make(this.itemPrefab);
      const row = Math.floor(i / COLUMNS);
      card.scale = size;
      card.setPosition(((i % COLUMNS) - (COLUMNS - 1) / 2) * STEP.x, -3 - (row * STEP.y + card.height / 2) * size);
      const item = card.get(ShopItem)!;
      item.refreshData(tab, ware);
      item.setCallback(buy);
      list.content.add(card);
    }
  }

  private onFirstPurchasesChanged(): void {
    if (this.pages.chosen === ENUM_SHOP_TYPE.bean) openShop(ENUM_SHOP_TYPE.bean);
  }
}
