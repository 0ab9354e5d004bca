import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { type LabelButton, pressTab } from '../../Common/Controls/LabelButton.ts';
import { ENUM_ACTIVE_TYPE } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import type { ActivityListRequest } from '../../Core/Event/data.ts';
import { HallModel } from '../../Models/HallModel.ts';
import type { ActivityBrowser } from './ActivityBrowser.ts';

/** The activity centre, with a tab for activities and a tab for notices. */
export class ActiveLayer extends BaseDialog {
  /** The tag of each tab is the type of its list. */
  tabs: LabelButton[] = [];
  browser!: ActivityBrowser;

  override onLoad(): void {
    super.onLoad();
    this.browser.onChange = () => this.updataTopTitleRedDot();
    for (const tab of this.tabs) tab.setCallback(type => this.upDataActiveDialog({ type }));
  }

  createActiveDialog(request: ActivityListRequest | null): void {
    this.upDataActiveDialog(request);
  }
  upDataActiveDialog(request: ActivityListRequest | null): void {
    const { activitys, notices } = HallModel.activeListInfo;
    const isNotices = request?.type === ENUM_ACTIVE_TYPE.message;
    const kind = isNotices ? ENUM_ACTIVE_TYPE.message : ENUM_ACTIVE_TYPE.active;
    pressTab(this.tabs, kind);
    this.browser.initContent(kind, isNotices ? notices : activitys, request?.id, request?.again);
  }

  override onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_ACTIVE_DIALOG);
  }

  private updataTopTitleRedDot(): void {
    this.tabs[0].setRedRotVisible(HallModel.isHaveRedRotActiveLift());
    this.tabs[1].setRedRotVisible(HallModel.isHaveRedRotActiveRight());
  }
}
