import type { Node } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import type { TabPages } from '../../Common/Controls/TabPages.ts';
import { hearWhileAlive } from '../../Common/whileAlive.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import type { CarnivalRequest } from '../../Core/Event/data.ts';
import { HallModel } from '../../Models/HallModel.ts';
import { changeWelcome, READ } from '../../Net/Web/activities/marks.ts';
import type { WelcomePage } from '../../Net/Web/activities/types.ts';
import { NewPlayerActive } from './NewPlayerActive.ts';
import { NewPlayerWeclome } from './NewPlayerWeclome.ts';

enum CarnivalTab {
  welcome = 1,
  activities,
}

/** The carnival for new players, with gifts for seven days and some activities. */
export class NewPlayerChoose extends BaseDialog {
  override touchBlankClose = false;
  override needEnterAnim = false;
  childNode!: TabPages;
  liftBg!: Node;
  weclomePrefab!: () => Node;
  activePrefab!: () => Node;
  /** The link that opened the dialog, if it leads to an activity. */
  private _inLinkInfo: CarnivalRequest | null = null;

  override onLoad(): void {
    super.onLoad();
    for (const tab of this.childNode.tabs) tab.setCallback(tag => this.onClickChangeBtn(tag));
    hearWhileAlive(this, {
      NTF_CREAT_NEW_PLAY_SEVEN_DAYA_DIALOG: ({ data }) => this.showWelcome(data),
      NTF_UPDATA_NEW_PLAYER_RED_ROT: () => this.showDots(),
      NTF_UPDATE_RED_ROT: () => this.showDots(),
      // the other tab updates itself
      NTF_CAUGHT_UP: () => this.childNode.chosen === CarnivalTab.welcome && this.onClickChangeBtn(CarnivalTab.welcome),
    });
  }

  initContent(link: CarnivalRequest | null): void {
    const { welcome, activities } = CarnivalTab;
    this._inLinkInfo = link?.nFir === welcome ? null : link;
    const isElsewhere =
      !HallModel.carnivaListInfo.welcome || (!HallModel.isHaveRedRotNewPlayerLift() && HallModel.isHaveRedRotNewPlayerRight());
    this.onClickChangeBtn(link?.nFir === activities || isElsewhere ? activities : welcome);
  }

  /** Called when a new list of activities has arrived. It is only shown on its tab. */
  upDataActiveDialog(request: CarnivalRequest | null): void {
    this.childNode.page?.get(NewPlayerActive)?.upDataActiveDialog(request);
  }

  onClickChangeBtn(tab: CarnivalTab): void {
    const { welcome } = HallModel.carnivaListInfo;
    this.childNode.choose(tab);
    this.liftBg.active = tab === CarnivalTab.welcome;
    if (tab === CarnivalTab.activities) {
      this.childNode.show(this.activePrefab, page => page.get(NewPlayerActive)!.createActiveDialog(this._inLinkInfo));
    } else if (welcome) {
      dispatchEvent(AppEvent.WEB_GET_NEW_PLAYER_SEVEN_DAY_INFO, welcome.id);
      changeWelcome(welcome.id, READ);
    }
    this.showDots();
  }

  override onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_CARNIVAL_DIALOG);
  }

  private showWelcome(data?: WelcomePage): void {
    if (this.childNode.chosen !== CarnivalTab.welcome) return;
    this.childNode.show(this.weclomePrefab, page => page.get(NewPlayerWeclome)!.createActiveDialog(data?.welcome));
  }

  private showDots(): void {
    const [left, right] = this.childNode.tabs;
    left.setRedRotVisible(HallModel.isHaveRedRotNewPlayerLift());
    right.setRedRotVisible(HallModel.isHaveRedRotNewPlayerRight());
  }
}
