import type { Label, Toggle } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { DateUtil } from '#main/Util/DateUtil';
import { shadowBarrels } from '../../../Battery.ts';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { ENUM_ROOM_ID, SKILL_ID } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { FishStorageModel } from '../../../Models/FishStorageModel.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { HallModel } from '../../../Models/HallModel.ts';

/** How many times the normal price a shot costs during the speed skill, for this turret skin. */
function speedFactor(skin: number | undefined): number {
  const attributes = GameConfig.getTurretSkinDataByType(skin)?.battery_attr ?? [];
  const strength = attributes.reduce((product, at) => product * (GameConfig.turretSkillInfo[at]?.attr_once_consume ?? 1), 1);
  // each shadow barrel costs as much as the turret itself
  return strength * (1 + shadowBarrels(skin));
}

/** Whether the skill costs shells, and a new player has to be told first. */
const costsShells = (): boolean =>
  !GameModel.isTeamRoom &&
  GameModel.getMyRoomId() === ENUM_ROOM_ID.NEW_PLAYER &&
  HallModel.getPlayerPropNum(AccountModel.myId, 'sc') < 1 &&
  DateUtil.getIsDiffDay(FishStorageModel.skillCostConchTime);

/** Shows the price of a shot before the speed skill starts. */
export abstract class SpeedTip extends BaseDialog {
  cost!: Label;
  toggle!: Toggle;

  /** Stores whether the message should be shown again. */
  protected abstract remember(notAgain: boolean): void;

  protected get skin(): number | undefined {
    return GameModel.skinOf(AccountModel.myId);
  }
  override onLoad(): void {
    super.onLoad();
    this.showCost();
  }
  showCost(): void {
    const { canon_mul: multiple, canon_pow: power } = GameModel.myBoardInfo;
    const factor = speedFactor(this.skin) * power;
    this.cost.text = `(当前消耗${multiple}x${factor}=${multiple * factor}/每炮子弹)`;
  }
  onConfrim(): void {
    this.remember(!!this.toggle.checked);
    this.onClose();
    if (costsShells()) dispatchEvent(AppEvent.VIEW_OPEN_SKILL_COST_CONCH_TIP_LAYER, SKILL_ID.sc);
    else dispatchEvent(AppEvent.REQ_SPEED_SKILL);
  }
}
