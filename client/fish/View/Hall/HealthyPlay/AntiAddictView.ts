/*
 * Builds one tab for breaks, if the server defines break levels, and one for each configured type
 * of agreement. The toggle group reports the selected tab to `toggleClickCallBack`, which fills
 * the detail area, so the first display takes the same path as a later selection. After a
 * reconnection the configuration is only requested again; `renew` redraws from the model.
 */
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { make, type Template } from '../../../Common/template.ts';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import type { AgreeDetail } from './AgreeDetail.ts';
import { agreeBtnTxt, ENUM_ADDIT_TYPE } from './agreements.ts';
import type { CustomToggleGroup } from './CustomToggleGroup.ts';
import { ToggleItem } from './ToggleItem.ts';

const { rest } = ENUM_ADDIT_TYPE;

/**
 * The limits that players can set for themselves, and the breaks that the server demands. Every change creates the dialog again.
 */
export class AntiAddictView extends BaseDialog {
  tabs!: CustomToggleGroup;
  tabItem!: Template;
  detail!: AgreeDetail;

  override onLoad(): void {
    super.onLoad();
    hearWhileAlive(this, { NTF_CAUGHT_UP: () => dispatchEvent(AppEvent.WEB_GET_ANTI_ADDICT_CFG) });
    this.initView();
  }

  /** Updates the dialog after network problems, and keeps the selected tab. */
  renew(): void {
    // Has to be read before the tabs are destroyed, since the group finds the selection among its
    // children.
    const { value } = this.tabs.getSelectedItemInfo();
    this.tabs.node.destroyChildren();
    this.initView(value);
  }
  initView(chosen: number | null = null): void {
    const { aa_cfg, aa_rest, now_agree } = HallModel.antiAddiInfo;
    const hasRest = aa_rest.level.length > 0;
    // Object keys are strings, hence the conversion. Breaks come first: with keys 2 and 3 the tabs
    // are 1, 2, 3.
    const types = [...(hasRest ? [rest] : []), ...Object.keys(aa_cfg).map(Number)];
    const starting = hasRest && aa_rest.status === 1 ? rest : now_agree.type;
    // A type without a tab, such as 0 for no agreement, gives −1 and falls back to the first tab.
    const first = Math.max(0, types.indexOf(chosen ?? starting));
    this.tabs.registerClickCallBack((index, value) => this.toggleClickCallBack(index, value));
    for (const [i, type] of types.entries())
      this.tabs.node
        .add(make(this.tabItem))
        .get(ToggleItem)
        ?.refresh(agreeBtnTxt[type], type, i === first);
    // Needs both the callback and the tabs from above, because it reports the selection
    // immediately.
    this.tabs.onToggleGroupCheck();
  }

  toggleClickCallBack(index: number, value: number | null): void {
    // Index 0 is the break tab only if there are levels. With no tab selected the value is null,
    // and the detail stays as it is.
    if (index === 0 && HallModel.antiAddiInfo.aa_rest.level.length > 0) this.detail.showTimeRest();
    else if (value !== null) this.detail.refresh(value);
  }
}
