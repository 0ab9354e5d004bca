/*
 * Switches between the fortune panels and keeps the header and red dots up to date. `TABS` holds
 * what differs between the tabs, and its index is at once the tab type and the position of the tab
 * button. A tap only sends the request of a tab; `selectType` is what changes the selection, the
 * visible money boxes and the panel. Notifications refresh the numbers and dots, renew the online
 * panel and show or remove the chest preview.
 */
import type { Label, Node } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { pressTab } from '../../Common/Controls/LabelButton.ts';
import type { TabPages } from '../../Common/Controls/TabPages.ts';
import { askForDailyTasks, lockedText } from '../../Common/entrances.ts';
import { FishFuncOpen } from '../../Common/FishFuncOpen.ts';
import { prompt } from '../../Common/prompt.ts';
import { make, type Template } from '../../Common/template.ts';
import { hearWhileAlive } from '../../Common/whileAlive.ts';
import { ENUM_FORTUNE_TYPE, ENUM_RED_DOT_TYPE, type KKDAILYAWARDPANEL } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { HallModel } from '../../Models/HallModel.ts';
import { FortuneTaskAwardPanel } from './Tasks/FortuneTaskAwardPanel.ts';

interface FortuneTab {
  panel: string;
  dot: ENUM_RED_DOT_TYPE;
  hasNews(): boolean;
  /** Requests the data of the tab. The response opens the tab. After a silent request it only updates the panel. */
  ask(silent: boolean): void;
  /** The currencies that the header shows for this tab. */
  boxes: Money[];
}

/** The currencies in the header. */
enum Money {
  /**
   * The values are also the indexes of `moenyBg` and `moneyNum`, so all three must keep the same
   * order.
   */
  stones,
  coins,
  lures,
}

/** The tabs, in the order of `ENUM_FORTUNE_TYPE`. */
const TABS: FortuneTab[] = [
  {
    panel: 'prefab/fortune/prefab_fortune_daily_task',
    dot: ENUM_RED_DOT_TYPE.dailyTask,
    hasNews: () => HallModel.isDailyTaskCanGet(),
    ask(silent) {
      // While the function is locked, the player gets the prompt and no request is sent, whatever
      // `silent` says.
      if (FishFuncOpen.getFuncOpen('daily_task_multiple')) askForDailyTasks({ silent });
      else prompt(lockedText('daily_task_multiple'));
    },
    boxes: [],
  },
  {
    panel: 'prefab/fortune/prefab_fortune_wish',
    dot: ENUM_RED_DOT_TYPE.wish,
    hasNews: () => HallModel.checkWishRedDot(),
    ask: silent => dispatchEvent(AppEvent.WEB_GET_WISH_INFO, silent),
    boxes: [Money.stones],
  },
  {
    panel: 'prefab/fortune/prefab_fortune_fishing',
    dot: ENUM_RED_DOT_TYPE.fishing,
    hasNews: () => HallModel.checkFishingRedDot(),
    ask: silent => dispatchEvent(AppEvent.WEB_GET_FISHING_INFO, silent),
    boxes: [Money.coins, Money.lures],
  },
  {
    panel: 'prefab/fortune/prefab_fortune_online',
    dot: ENUM_RED_DOT_TYPE.onlineGiftMoney,
    hasNews: () => HallModel.checkOnlineGiftMoneyRedDot(),
    ask: silent => dispatchEvent(AppEvent.WEB_GET_ONLINE_GIFT_MONEY_INFO, silent),
    boxes: [],
  },
];

/** The fortune dialog, with tabs for daily tasks, wish pool, angling and online gift money. */
export class FortuneDialog extends BaseDialog {
  pages!: TabPages;
  /** The boxes for wish stones, coins and lures. */
  moenyBg: Node[] = [];
  moneyNum: Label[] = [];
  awardPanel!: Template;
  /**
   * Null until `selectType` is called for the first time.
   */
  private _curSelect: ENUM_FORTUNE_TYPE | null = null;

  override onLoad(): void {
    super.onLoad();
    // `FortuneOnlinePanel` reads most of its data only while loading, so new data needs a new
    // panel. Other tabs are left alone.
    const renewOnline = () => this._curSelect === ENUM_FORTUNE_TYPE.onlineGiftMoney && this.showPanel(this._curSelect);
    hearWhileAlive(this, {
      NTF_FORUNE_SHOW_AWARD_PANEL: preview => this.showPreview(preview),
      NTF_FORUNE_HIDE_AWARD_PANEL: () => this.hidePreview(),
      // A dot that belongs to none of these tabs gives index -1, where there is no button, and is
      // ignored.
      NTF_UPDATE_RED_ROT: ({ nType, isShow }) =>
        this.pages.tabs[TABS.findIndex(({ dot }) => dot === nType)]?.setRedRotVisible(isShow),
      NTF_UPDATE_USER_COIN: () => this.showMoney(),
      NTF_UPDATE_PROP: () => this.showMoney(),
      NTF_UPDATE_ONLINE_GIFT_MONEY: renewOnline,
      NTF_UPDATA_NOBLE_LEVEL: renewOnline,
      // Compared with null because the first tab has index 0, which a plain truth test would take
      // for no selection.
      NTF_CAUGHT_UP: () => this._curSelect !== null && TABS[this._curSelect].ask(true),
    });
    for (const [i, tab] of this.pages.tabs.entries()) tab.setRedRotVisible(TABS[i].hasNews());
    this.showMoney();
  }

  /** Opens a tab. If it is already open, its panel is created again. */
  selectType(type: ENUM_FORTUNE_TYPE): void {
    // Has to be set before `markTab`, which presses the button of the stored type.
    this._curSelect = type;
    this.markTab();
    // `i` is read as a `Money` value. For the fishing tab, `boxes` holds 1 and 2, so coins and
    // lures are shown and the stones are hidden.
    for (const [i, box] of this.moenyBg.entries()) box.active = TABS[type].boxes.includes(i);
    this.showPanel(type);
  }

  onClickTab(type: ENUM_FORTUNE_TYPE): void {
    // after a refused request, only the open tab should be selected
    this.markTab();
    TABS[type].ask(false);
  }

  private markTab(): void {
    pressTab(this.pages.tabs, this._curSelect);
  }
  private showPanel(type: ENUM_FORTUNE_TYPE): void {
    // The preview is a child of the dialog and not of the panel, so it would outlive the panel
    // that asked for it.
    this.hidePreview();
    this.pages.show(TABS[type].panel);
  }
  private showMoney(): void {
    this.moneyNum[Money.stones].text = String(HallModel.getMyPropNum('ws'));
    this.moneyNum[Money.coins].text = MoneyUtil.getCalculateMoney(AccountModel.myUserInfo.coin);
    this.moneyNum[Money.lures].text = String(HallModel.getMyPropNum('fl'));
  }

  private showPreview({ pos, award }: KKDAILYAWARDPANEL): void {
    // Removing the old preview first keeps at most one on screen. Without an award, nothing new is
    // shown.
    this.hidePreview();
    if (!award) return;
    const preview = make(this.awardPanel);
    // `ActivityBoxes` sends the position of the chest in world coordinates, but the preview is
    // placed within the dialog.
    const { x, y } = this.node.toLocal(pos);
    // `hidePreview` finds the preview by this name.
    preview.name = 'awardPanel';
    preview.setPosition(x, y);
    preview.get(FortuneTaskAwardPanel)?.updateView(award);
    this.node.add(preview, 10);
  }
  private hidePreview(): void {
    this.node.child('awardPanel')?.destroy();
  }
}
