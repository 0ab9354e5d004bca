import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { pressTab } from '../../Common/Controls/LabelButton.ts';
import type { MoneyBar } from '../../Common/Controls/MoneyBar.ts';
import type { TabPages } from '../../Common/Controls/TabPages.ts';
import { hearWhileAlive } from '../../Common/whileAlive.ts';
import { ENUM_NOBLE_PAGE, MONEYBARBGTYPE, MONEYICON } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { PREFAB } from '../../Core/AppRes.ts';
import { GameModel } from '../../Models/GameModel.ts';

const PAGES = {
  [ENUM_NOBLE_PAGE.kNoblePageLevel]: PREFAB.NOBILITY_LEVEL,
  [ENUM_NOBLE_PAGE.kNoblePageWelfare]: PREFAB.NOBILITY_WEAL,
};

/** Noble levels and gifts. A tap on a tab sends a request, and the response opens the page. */
export class FishNobilityDialog extends BaseDialog {
  pages!: TabPages;
  beanBar!: MoneyBar;
  coinBar!: MoneyBar;

  override onLoad(): void {
    super.onLoad();
    const renew = (): void => void (this.pages.chosen !== null && this.onClickSelectButton(this.pages.chosen));
    hearWhileAlive(this, {
      NTF_CAUGHT_UP: renew,
      // the thirty days have ended, for example
      NTF_UPDATA_NOBLE_LEVEL: renew,
    });
    for (const tab of this.pages.tabs) tab.giveBack = () => this.pages.markTab();
    this.beanBar.refresh(MONEYBARBGTYPE.kBgShop, MONEYICON.kBean, false);
    this.beanBar.setMoneyNum(GameModel.getUserBeanNum(AccountModel.myId));
    this.coinBar.refresh(MONEYBARBGTYPE.kBgShop, MONEYICON.kCoin, false);
    this.coinBar.setMoneyNum(AccountModel.myUserInfo.coin);
  }

  swithPage(page: ENUM_NOBLE_PAGE): void {
    this.pages.choose(page);
    this.pages.show(PAGES[page]);
  }
  onClickSelectButton(page: ENUM_NOBLE_PAGE): void {
    pressTab(this.pages.tabs, page);
    if (page === ENUM_NOBLE_PAGE.kNoblePageLevel) dispatchEvent(AppEvent.WEB_GET_NOBLE_LEVEL_INFO);
    else dispatchEvent(AppEvent.WEB_GET_NOBLE_WELFARE);
  }
  override onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_NOBILITY_DIALOG);
  }
}
