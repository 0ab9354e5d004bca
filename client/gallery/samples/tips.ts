import type { Node } from '#engine';
import { GameConfig } from '#fish/Config/GameConfig';
import { KKPLAYERBOARDINFO, SKILL_ID } from '#fish/Core/AppDef';
import { GameModel } from '#fish/Models/GameModel';
import { GameBatterySpeedTip } from '#fish/View/Game/Tips/GameBatterySpeedTip';
import { GameUseScPowTip } from '#fish/View/Game/Tips/GameUseScPowTip';
import { SkillCostConchTip } from '#fish/View/Game/Tips/SkillCostConchTip';
import type { Samples } from '../main.ts';

/** The own turret as the notices read it. */
const turret = (node: Node): void => {
  GameModel.allPlayerBoardInfo = [Object.assign(new KKPLAYERBOARDINFO(), { player_id: -1, canon_mul: 1000, canon_pow: 3 })];
  for (const tip of [node.get(GameBatterySpeedTip), node.get(GameUseScPowTip)]) tip?.showCost();
};

export default {
  'game/prefabVORN/prefab_battery_speed_tip_dlg': turret,
  'game/prefabVORN/prefab_use_speed_pow_tip_dlg': turret,
  'game/prefabVORN/prefab_day_skill_first_cost_conch_dlg': node =>
    GameConfig.init(() => node.get(SkillCostConchTip)!.refreshView(SKILL_ID.fc)),
} satisfies Samples;
