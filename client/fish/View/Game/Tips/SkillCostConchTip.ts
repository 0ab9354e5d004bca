import { type Label, now, type Sprite, type Toggle } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { SKILL_ID } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { FishStorageModel } from '../../../Models/FishStorageModel.ts';
import { requestSkill } from '../Role/RoleSkill.ts';

/** Tells a player without a card how many shells the skill costs. */
export class SkillCostConchTip extends BaseDialog {
  icon!: Sprite;
  cost!: Label;
  toggle!: Toggle;
  private skill = SKILL_ID.unknown;

  refreshView(skill: SKILL_ID): void {
    this.skill = skill;
    const config = GameConfig.getSkillCfgById(skill);
    if (!config) return;
    CommonUtil.updateSpriteFrame(this.icon, GameConfig.getTaskAwardIconResByKey(config.key)?.res ?? '');
    this.cost.text = `x${config.costNum}`;
  }
  onConfrim(): void {
    if (this.toggle.checked) FishStorageModel.skillCostConchTime = now();
    requestSkill[this.skill]();
    this.onClose();
  }
  override onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_SKILL_COST_CONCH_TIP_LAYER);
  }
}
