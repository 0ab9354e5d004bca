import type { Label, Sprite } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { prompt } from '../../Common/prompt.ts';
import { withDays } from '../../Common/propLooks.ts';
import { GameConfig } from '../../Config/GameConfig.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { GameModel } from '../../Models/GameModel.ts';
import { ViewModel } from '../../Models/ViewModel.ts';
import { isIn } from '../../Models/whereabouts.ts';

/** Asks whether the turret that was just bought should be used now. */
export class ShopBatteryShortcut extends BaseDialog {
  icon!: Sprite;
  turretName!: Label;
  private productType = 0;

  init(productType: number): void {
    const prop = GameConfig.getPropInfoByType(productType);
    this.productType = productType;
    this.turretName.text = prop ? withDays(prop) : '';
    CommonUtil.updateSpriteFrame(this.icon, prop?.res ?? '');
  }

  onUse(): void {
    const seated = isIn('game');
    const seat = GameModel.myRealSeat;
    // the dialog stays open, because the skill ends soon
    if (seated && ViewModel.isSkillAimOrSpeed) return prompt('瞄准或者狂暴状态下，不可更换炮台哦!');
    if (seated && ViewModel.getPlayerArms(seat) !== -1) prompt('正在使用其他武器，不可更换炮台哦!');
    else if (seated && ViewModel.getPlayerIsEquipWarhead(seat)) prompt('弹头状态下，不可更换炮台哦!');
    else dispatchEvent(AppEvent.WEB_USE_PROP, { productType: this.productType });
    this.onClose();
  }

  override onClose(): void {
    dispatchEvent(AppEvent.FISH_CLOSE_BATTERY_SHORTCUT);
  }
}
