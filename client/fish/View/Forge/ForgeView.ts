import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import type { TabPages } from '../../Common/Controls/TabPages.ts';
import { FishFuncOpen } from '../../Common/FishFuncOpen.ts';
import { prompt } from '../../Common/prompt.ts';
import type { Template } from '../../Common/template.ts';
import { hearWhileAlive } from '../../Common/whileAlive.ts';
import type { KKFORGEINFO } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { HallModel } from '../../Models/HallModel.ts';
import { ForgeDetail } from './ForgeDetail.ts';
import { ENUM_FORGE_STYLE } from './texts.ts';

export const FORGE_TABS = {
  [ENUM_FORGE_STYLE.mul]: { name: '倍率锻造', gate: 'build_battery_multiple' },
  [ENUM_FORGE_STYLE.power]: { name: '威力锻造', gate: 'build_battery_power' },
} as const;

/** The forge, with a tab for the multiple and a tab for the power. */
export class ForgeView extends BaseDialog {
  pages!: TabPages;
  detail!: Template;
  private _forgeDetail: ForgeDetail | null = null;

  override onLoad(): void {
    super.onLoad();
    hearWhileAlive(this, { NTF_CAUGHT_UP: () => this.ask(this.pages.chosen) });
    this.node.on('end', () => this._forgeDetail?.hideTip(), this, { capture: true });
  }
  override onDestroy(): void {
    super.onDestroy();
    // if the player hasn't waited for the result, show its award now
    dispatchEvent(AppEvent.VIEW_CLOSE_FORGE_DIALOG);
    FishFuncOpen.checkFuncOpen();
  }

  refresh(info: KKFORGEINFO): void {
    this.pages.choose(info.forgeType);
    this.pages.show(this.detail, page => {
      this._forgeDetail = page.get(ForgeDetail);
      this._forgeDetail?.refresh(info);
    });
  }

  private ask(style: ENUM_FORGE_STYLE | null): void {
    if (style !== null && !this._forgeDetail?.isForging) dispatchEvent(AppEvent.WEB_GET_FORGE_INFO, style);
  }
  /** Requests the state of a tab. The tab changes when the response has arrived. */
  onClickTab(style: ENUM_FORGE_STYLE): void {
    this.pages.markTab();
    if (this._forgeDetail?.isForging) return;
    const { name, gate } = FORGE_TABS[style];
    const needed = HallModel.funcMulLimit[gate];
    if (!FishFuncOpen.funcExist(gate)) prompt(`${name}功能暂未开启，敬请期待`);
    else if (AccountModel.myUserInfo.multiple < needed) prompt(`炮台倍率到达${needed}级，即可解锁${name}功能`);
    else dispatchEvent(AppEvent.NTF_WANT_CHANGE_FORGR, style);
  }
}
