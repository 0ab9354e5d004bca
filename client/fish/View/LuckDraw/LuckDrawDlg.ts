import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { pressTab } from '../../Common/Controls/LabelButton.ts';
import type { MoneyBar } from '../../Common/Controls/MoneyBar.ts';
import type { TabPages } from '../../Common/Controls/TabPages.ts';
import { prompt } from '../../Common/prompt.ts';
import { hearWhileAlive } from '../../Common/whileAlive.ts';
import { ENUM_RED_DOT_TYPE, KKRECORDWEBDATA, LUCK_ENUM_TYPE, MONEYBARBGTYPE, MONEYICON } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { HallModel } from '../../Models/HallModel.ts';

/** The boards, in the order of `LUCK_ENUM_TYPE`. */
const BOARDS = ['prefab/luckDraw/prefab_active_luck_draw', 'prefab/luckDraw/prefab_active_luck_draw_warhead'];

/** Shows the boards of the luck draw. */
export class LuckDrawDlg extends BaseDialog {
  content!: TabPages;
  spLuckBar!: MoneyBar;
  spCoinBar!: MoneyBar;
  private _curSelect = LUCK_ENUM_TYPE.everyDay;
  /** The visible board. */
  private shown: LUCK_ENUM_TYPE | null = null;

  override onLoad(): void {
    super.onLoad();
    const daily = this.content.tabs[LUCK_ENUM_TYPE.everyDay];
    daily.setRedRotVisible(HallModel.luckDrawRed);
    for (const tab of this.content.tabs) tab.giveBack = () => this.shown !== null && this.select(this.shown);
    hearWhileAlive(this, {
      NTF_CREATE_LUCK_DARW_CONTENT: ({ data, type }) => {
        if (type !== this._curSelect) return;
        this.shown = type;
        HallModel.luckDrawInfo = data;
        this.content.show(BOARDS[type]);
      },
      NTF_CAUGHT_UP: () => this.onClickTab(this._curSelect),
      NTF_UPDATE_LUCK_COIN: count => this.spLuckBar.setMoneyNum(count),
      NTF_UPDATE_RED_ROT: ({ nType, isShow }) => nType === ENUM_RED_DOT_TYPE.luckDraw && daily.setRedRotVisible(isShow),
      NTF_UPDATA_LUCK_DRAW_DLG_RED: isFree => daily.setRedRotVisible(isFree),
    });
  }

  /** The server counts the `categories` from 1. */
  init(categories: number[]): void {
    const types = categories.map(category => category - 1).filter(type => BOARDS[type]);
    if (!types.length) {
      prompt('活动暂未开放，请稍后再试！');
      this.onClose();
      return;
    }
    for (const tab of this.content.tabs) tab.node.active = types.includes(tab.tag);
    this.spCoinBar.refresh(MONEYBARBGTYPE.kBgShop, MONEYICON.kCoin, false);
    this.spCoinBar.setMoneyNum(AccountModel.myUserInfo.coin);
    this.spLuckBar.refresh(MONEYBARBGTYPE.kBgShop, MONEYICON.kLuck, false);
    this.onClickTab(types[0]);
  }

  /** The current board stays visible until the next one has loaded. */
  onClickTab(type: LUCK_ENUM_TYPE): void {
    this.select(type);
    dispatchEvent(AppEvent.WEB_GET_ACTIVITY_LUCK_DRAW_INFO, type);
  }
  private select(type: LUCK_ENUM_TYPE): void {
    this._curSelect = type;
    pressTab(this.content.tabs, type);
  }
  onClickRecord(): void {
    dispatchEvent(AppEvent.WEB_GET_LUCK_DRAW_AWARD_RECORD, new KKRECORDWEBDATA());
  }
  override onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_LUCK_DRAW_DLG);
  }
}
