import type { Node, ScrollView } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { AppProfile } from '#main/Core/AppProfile';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { type LabelButton, pressTab } from '../../Common/Controls/LabelButton.ts';
import type { MoneyBar } from '../../Common/Controls/MoneyBar.ts';
import { hearWhileAlive } from '../../Common/whileAlive.ts';
import { ENUM_EXCHAGNE_TYPE, type KKEXCINFO, MONEYBARBGTYPE, MONEYICON } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { GameModel } from '../../Models/GameModel.ts';
import { HallModel } from '../../Models/HallModel.ts';
import { FishExchangeItem } from './FishExchangeItem.ts';

const { phone_charge, product, award } = ENUM_EXCHAGNE_TYPE;
const NEED_PHONE_FEE = [phone_charge, product, award];
/** Categories that are updated regularly, because their products can sell out at any time. */
const POLLED = [phone_charge, product];
const POLL_SECONDS = 30;
const TAB_PITCH = 80;
const [ACROSS, DOWN] = [408, 210];

/** The prize exchange, with a tab for each category. */
export class FishExchangeDialog extends BaseDialog {
  /** The tag of a tab is the number of its category minus 1. */
  tabs: LabelButton[] = [];
  moneyBar!: MoneyBar;
  fukaBar!: MoneyBar;
  grid!: ScrollView;
  itemPrefab!: () => Node;
  private shown: ENUM_EXCHAGNE_TYPE[] = [];
  private selected = 0;

  override onLoad(): void {
    super.onLoad();
    this.moneyBar.refresh(MONEYBARBGTYPE.kBgShop, MONEYICON.kBean, false);
    this.fukaBar.refresh(MONEYBARBGTYPE.kBgShop, MONEYICON.kFoCard, false);
    hearWhileAlive(this, {
      NTF_UPDATA_PROUDCT_NUM: catalogue => this.updateCounts(catalogue),
      NTF_UPDATE_PROP: () => this.updateCounts(HallModel.ExchangesInfo),
      WEB_GET_AND_CREATE_EXCHANGE: category => (HallModel.openExchangeTab = category),
      NTF_CAUGHT_UP: () => dispatchEvent(AppEvent.WEB_GET_AND_CREATE_EXCHANGE, this.selected + 1),
    });
  }

  override onDestroy(): void {
    super.onDestroy();
    HallModel.openExchangeTab = null;
  }

  updateView(category: ENUM_EXCHAGNE_TYPE): void {
    this.shown = HallModel.ShowExchangeList.filter(one => AppProfile.isMobileFeeEnabled() || !NEED_PHONE_FEE.includes(one));
    this.moneyBar.setMoneyNum(GameModel.getUserBeanNum(AccountModel.myId));
    this.fukaBar.setMoneyNum(AccountModel.myUserInfo.exchange_card);
    for (const tab of this.tabs) tab.node.active = this.shown.includes(tab.tag + 1);
    for (const [i, { node }] of this.tabs.filter(tab => tab.node.active).entries()) node.y = -(i + 0.5) * TAB_PITCH;
    this.select((this.shown.includes(category) ? category : (this.shown[0] ?? 0)) - 1);
  }

  _createNewExchangeContent(category: ENUM_EXCHAGNE_TYPE): void {
    const { content, node } = this.grid;
    content.destroyChildren();
    this.schedule(this.poll, POLL_SECONDS);
    if (!this.shown.includes(category)) {
      if (this.shown.length) dispatchEvent(AppEvent.WEB_GET_AND_CREATE_EXCHANGE, this.shown[0]);
      return;
    }
    const goods = HallModel.ExchangesInfo.exc_cfg;
    content.height = Math.ceil(goods.length / 2) * DOWN + 5;
    for (const [i, good] of goods.entries()) {
      const cell = this.itemPrefab();
      cell.name = `item${i}`;
      cell.setPosition(-node.width / 2 + ((i % 2) + 0.5) * ACROSS, -(Math.floor(i / 2) + 0.5) * DOWN);
      content.add(cell);
      cell.get(FishExchangeItem)?.updateView(category, good, this.selected);
    }
    this.grid.scrollTo('start');
  }

  onClickSelectButton(tag: number): void {
    this.select(tag);
    this.grid.content.destroyChildren();
    dispatchEvent(AppEvent.WEB_GET_AND_CREATE_EXCHANGE, tag + 1);
  }

  onOpenExchangeRecord(): void {
    dispatchEvent(AppEvent.REQ_EXCHANGE_RECORD, 1);
  }

  onClose2(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_EXCHANGE_DIALOG);
  }

  private select(index: number): void {
    this.selected = index;
    pressTab(this.tabs, index);
  }

  private poll(): void {
    if (POLLED.includes(this.selected + 1)) dispatchEvent(AppEvent.WEB_UPDATE_HALL_EXCHANGE, this.selected + 1);
  }

  private updateCounts({ exc_cfg }: KKEXCINFO): void {
    for (const [i, good] of exc_cfg.entries()) this.grid.content.child(`item${i}`)?.get(FishExchangeItem)?.upDataSilent(good);
  }
}
