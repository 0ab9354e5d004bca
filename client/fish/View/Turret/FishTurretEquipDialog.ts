import type { Button, Label, Node } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { prompt } from '../../Common/prompt.ts';
import { GameConfig } from '../../Config/GameConfig.ts';
import { ENUM_BATTERY_STATUS, type KKCHANGETURRETINFO } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { ViewModel } from '../../Models/ViewModel.ts';
import { previewTurret } from '../Shop/turretPreview.ts';
import type { TurretSkills } from './TurretSkills.ts';
import { validityText } from './wardrobe.ts';

/** Lets the player use one of the owned turret skins. */
export class FishTurretEquipDialog extends BaseDialog {
  turretName!: Label;
  description!: Label;
  validity!: Label;
  skills!: TurretSkills;
  preview!: Node;
  equipBtn!: Button;
  private turret = -1;

  refresh({ type, status, remain }: KKCHANGETURRETINFO): void {
    this.turret = type;
    const skin = GameConfig.getTurretSkinDataByType(type);
    this.turretName.text = skin?.battery_nick ?? '';
    this.description.text = skin?.battery_desc ?? '';
    this.skills.show(skin);
    previewTurret(this.preview, skin?.battery_id);
    this.equipBtn.interactable = status === ENUM_BATTERY_STATUS.needUse;
    this.validity.text = `有效期：${validityText(remain)}`;
  }

  clickEquipTurret(): void {
    if (ViewModel.isSkillAimOrSpeed) {
      prompt('瞄准或者狂暴状态下，不可更换炮台哦!');
      dispatchEvent(AppEvent.VIEW_CLOSE_TURRET_SKIN_LAYER);
    } else dispatchEvent(AppEvent.REQ_USE_TURRET, this.turret);
    this.onClose();
  }
}
