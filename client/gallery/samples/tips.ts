import type { Node } from '#engine';
import { GameConfig } from '#fish/Config/GameConfig';
import { KKPLAYERBOARDINFO, SKILL_ID } from '#fish/Core/AppDef';
import { GameModel } from '#fish/Models/GameModel';
import { LimitTimeTaskPanel } from '#fish/View/Game/Task/LimitTimeTaskPanel';
import { GameBatterySpeedTip } from '#fish/View/Game/Tips/GameBatterySpeedTip';
import { GameTaskAwardBatteryTip } from '#fish/View/Game/Tips/GameTaskAwardBatteryTip';
import { GameUseScPowTip } from '#fish/View/Game/Tips/GameUseScPowTip';
import { GuideSecondLayer } from '#fish/View/Game/Tips/GuideSecondLayer';
import { SkillCostConchTip } from '#fish/View/Game/Tips/SkillCostConchTip';
import type { Samples } from '../main.ts';

/** Sets the data of the player's turret, which the notices read. */
const turret = (node: Node): void => {
  GameModel.allPlayerBoardInfo = [Object.assign(new KKPLAYERBOARDINFO(), { player_id: -1, canon_mul: 1000, canon_pow: 3 })];
  for (const tip of [node.get(GameBatterySpeedTip), node.get(GameUseScPowTip)]) tip?.showCost();
};

export default {
  'game/prefabVORN/prefab_battery_speed_tip_dlg': turret,
  'game/prefabVORN/prefab_use_speed_pow_tip_dlg': turret,
  'game/prefabVORN/prefab_day_skill_first_cost_conch_dlg': node =>
    GameConfig.init(() => node.get(SkillCostConchTip)!.refreshView(SKILL_ID.fc)),
  'game/prefabVORN/roomTopTask/prefab_top_task_award_battery_tip': node =>
    GameConfig.init(() => node.get(GameTaskAwardBatteryTip)!.refreshView('vh1')),
  'game/prefabVORN/guide/prefab_game_second_guide_layer': node => node.get(GuideSecondLayer)!.refreshView(true),
  'game/prefabVORN/prefab_limit_time_task_panel': node =>
    GameConfig.init(() => {
      const tasks = [119, 121, 125].map((fish_type, i) => ({ fish_type, schedule: 3 * i, target: 6 }));
      GameModel.limitTimeTaskInfo = { time: 47, tasks, rank: [] };
      node.get(LimitTimeTaskPanel)!.updateView();
    }),
} satisfies Samples;
