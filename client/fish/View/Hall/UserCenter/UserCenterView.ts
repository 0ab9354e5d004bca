/*
 * Switches between the two pages of the profile. The general page opens at once, but the safety
 * page needs account data: its tab only sends a request, and the page opens when
 * NTF_CREATE_ACCOUNT_SAFT_DIALOG arrives.
 */
import { BaseDialog } from '#main/Common/BaseDialog';
import { AppProfile } from '#main/Core/AppProfile';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { BaseModel } from '#main/Models/BaseModel';
import { pressTab } from '../../../Common/Controls/LabelButton.ts';
import type { TabPages } from '../../../Common/Controls/TabPages.ts';
import type { Template } from '../../../Common/template.ts';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { KKBTNINFO } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';

enum Page {
  /**
   * Starts at 1 because show reads details at tag - 1: general is details[0] and safety is
   * details[1].
   */
  general = 1,
  safety,
}
export const USER_TABS = [new KKBTNINFO('基本资料', Page.general), new KKBTNINFO('账号安全', Page.safety)];

/** The page is hidden for players who use another company's login. */
const hasSafety = (): boolean => AppProfile.isAccountEnabled() && !BaseModel.isWeChatLogin();

/** The player's profile. */
export class UserCenterView extends BaseDialog {
  pages!: TabPages;
  /** The pages, in the order of their tabs. */
  details: Template[] = [];

  override onLoad(): void {
    hearWhileAlive(this, { NTF_CREATE_ACCOUNT_SAFT_DIALOG: () => this._createSafeNode() });
    super.onLoad();
    for (const tab of this.pages.tabs) {
      tab.node.active = tab.tag === Page.general || hasSafety();
      tab.giveBack = () => this.pages.markTab();
    }
    this.show(Page.general);
  }

  onClickSelectButton(tag: number): void {
    if (tag !== Page.safety) {
      this.show(tag);
      return;
    }
    // the page stays until the response opens the other one
    pressTab(this.pages.tabs, tag);
    dispatchEvent(AppEvent.WEB_GET_ACCOUNT_INFO);
  }

  private _createSafeNode(): void {
    // Tested again, because the event opens the page without going through the tab, which may be
    // hidden.
    if (hasSafety()) this.show(Page.safety);
  }
  private show(tag: number): void {
    this.pages.choose(tag);
    this.pages.show(this.details[tag - 1]);
  }
}
