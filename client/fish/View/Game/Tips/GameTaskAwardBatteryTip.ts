import type { Label, Sprite } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { prompt } from '../../../Common/prompt.ts';
import { withDays } from '../../../Common/propLooks.ts';
import { GameConfig } from '../../../Config/GameConfig.ts';
import type { KKPROPCONFIG } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { ViewModel } from '../../../Models/ViewModel.ts';

/** Tells the player about a turret from a room task. The player can use it immediately. */
export class GameTaskAwardBatteryTip extends BaseDialog {
  turretName!: Label;
  icon!: Sprite;
  private prop?: KKPROPCONFIG;

  refreshView(key: string): void {
    this.prop = GameConfig.getTaskAwardIconResByKey(key);
    if (!this.prop) return;
    this.turretName.text = withDays(this.prop);
    CommonUtil.updateSpriteFrame(this.icon, this.prop.res);
  }
  onClickEquip(): void {
    if (!this.prop) this.onClose();
    else if (ViewModel.isSkillAimOrSpeed) prompt('瞄准或者狂暴状态下，不可更换炮台哦!');
    else dispatchEvent(AppEvent.WEB_USE_PROP, { productType: this.prop.productType });
  }
  override onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_TASK_BAT_TIP);
  }
}
