/*
 * Maps event names to descriptions of the dialogs they open in a room. It is plain data: nothing
 * is opened here, and each entry names its prefab by `path`, taken from `PREFAB` or written out.
 * `GameModel` dispatches some of these names itself: reading its `myAntiLimit` raises
 * `VIEW_OPEN_ADDIT_TIME_LIMIT` for `rest`, or else `NTF_OPEN_APPOINT_DIALOG` for `antia`.
 * `GameModel` must already exist while the table is built, because two entries take its
 * `isInMiniGame` function at that moment. They hold the function and not its result, so the answer
 * follows the player's current seat.
 */
import { PREFAB } from '../Core/AppRes.ts';
import { GameModel } from '../Models/GameModel.ts';
import type { DialogTable } from './dialog.ts';

/** Dialogs that only exist in rooms. */
export const roomDialogs: DialogTable = {
  // playing, turrets and tips
  VIEW_OPEN_FISH_CHANGE_CHIP: { path: 'game/prefabVORN/prefab_change_chip', z: 2, init: 'updateView' },
  NIF_VIEW_OPEN_EXIT_DIALOG: {
    path: 'game/prefabVORN/prefab_game_exit_dialog',
    z: 1,
    init: 'refreshView',
    close: 'NIF_VIEW_CLOSE_EXIT_DIALOG',
  },
  NTF_OPEN_APPOINT_DIALOG: {
    path: 'game/prefabVORN/prefab_appoint_hint',
    z: 2,
    init: 'refreshView',
    close: 'NTF_CLOSE_APPOINT_DIALOG',
  },
  VIEW_OPEN_LONG_TIME_NO_SHOT: { path: PREFAB.LONG_TIME_ON_SHOT, z: 3, close: 'VIEW_CLOSE_LONG_TIME_NO_SHOT' },
  VIEW_OPEN_TURRET_SKIN_LAYER: {
    path: PREFAB.CHANGE_TURRET,
    renews: true,
    init: 'updateView',
    again: 'updateView',
    close: 'VIEW_CLOSE_TURRET_SKIN_LAYER',
  },
  VIEW_OPEN_EQUIP_TURRET: { path: PREFAB.EQUIP_TURRET, init: 'refresh' },
  VIEW_OPEN_USE_TURRET: { path: PREFAB.USE_TURRET, init: 'refresh' },
  VIEW_OPEN_HELP_DIALOG: { path: PREFAB.HELP_VIEW },
  VIEW_OPEN_GAME_SECOND_GUIDE_LAYER: {
    path: PREFAB.SECOND_GUIDE_LAYER,
    full: true,
    init: 'refreshView',
    close: 'VIEW_CLOSE_GAME_SECOND_GUIDE_LAYER',
  },
  NTF_OPEN_CHANGE_SCENE: {
    path: PREFAB.UNLOCK_NEW_SCENEE,
    announces: true,
    unasked: true,
    init: 'refresh',
    again: 'refresh',
    ifData: true,
    close: 'NTF_CLOSE_CHANGE_SCENE',
  },
  VIEW_OPEN_UPGRADE_AWARD: {
    path: PREFAB.UPGRADE_AWARD,
    z: 2,
    announces: true,
    unasked: true,
    init: 'refreshView',
    close: 'VIEW_CLOSE_UPGRADE_AWARD',
  },
  VIEW_OPEN_FOCA_DESCRIPTION: { path: PREFAB.FOCA_DES_LAYER, z: 2, close: 'VIEW_CLOSE_FOCA_DESCRIPTION' },
  VIEW_OPEN_TEAM_DETAIL: { path: PREFAB.TEAM_GAME_DETAIL, z: 2, init: 'refreshView', close: 'VIEW_CLOSE_TEAM_DETAIL' },
  VIEW_OPEN_ADDIT_TIME_LIMIT: { path: PREFAB.ANTI_TIME_LIMIT, z: 2, close: 'VIEW_CLOSE_ADDIT_TIME_LIMIT' },
  VIEW_OPEN_SKILL_COST_CONCH_TIP_LAYER: {
    path: PREFAB.SKILL_COST_CONCH_LAYER,
    z: 2,
    init: 'refreshView',
    close: 'VIEW_CLOSE_SKILL_COST_CONCH_TIP_LAYER',
  },
  VIEW_OPEN_POW_USE_SKILL_TIP: { path: PREFAB.GMAE_SKILL_POW_TIP, z: 2, close: 'VIEW_CLOSE_POW_USE_SKILL_TIP' },
  VIEW_OPEN_AUTO_FIRE_TIME_TIP: { path: PREFAB.AUTO_FIRE_TIME_TIP, z: 2 },
  VIEW_OPEN_TASK_BAT_TIP: {
    path: PREFAB.TASK_AWARD_BATEERY_TIP,
    z: 2,
    announces: true,
    unasked: true,
    init: 'refreshView',
    close: 'VIEW_CLOSE_TASK_BAT_TIP',
  },
  VIEW_OPEN_BATTERY_SPEED_TIP: { path: PREFAB.BATTERY_SPEED_TIP, z: 2, close: 'VIEW_CLOSE_BATTERY_SPEED_TIP' },

  // Special features
  VIEW_OPEN_WARHEAD_EXCHANGE: {
    path: PREFAB.WARHEAD_QUICK_EXCHANGE,
    z: 2,
    init: 'refreshView',
    close: 'VIEW_CLOSE_WARHEAD_EXCHANGE',
  },
  VIEW_OPEN_WAR_HEAD_AIM: {
    path: PREFAB.WARHEAD_AIM,
    full: true,
    init: 'updateWarheadType',
    recall: true,
    close: 'VIEW_CLOSE_WAR_HEAD_AIM',
  },
  VIEW_OPEN_PRIZE_POOL_DIALOG: { path: PREFAB.PRIZE_POOL_VIEW, init: 'selectType', again: 'selectType', ifData: true },
  NTF_OPEN_FORTUNE_CAT_LAYER: {
    path: PREFAB.FORTUNE_CAT_LAYER,
    runs: GameModel.isInMiniGame,
    again: 'upadteView',
    close: 'NTF_CLOSE_FORTUNE_CAT_LAYER',
  },
  VIEW_OPEN_RP_CONFIRM_DIALOG: { path: PREFAB.RED_PACKER_CONFIRM, z: 2, init: 'oInfo' },
  NTF_OPEN_POINT_LOTTERY_LAYERY: {
    path: PREFAB.POINT_LOTTERY,
    renews: true,
    init: 'oInfo',
    again: 'oInfo',
    // A function rather than a fixed array, because the table is built once when the module loads,
    // while `pointLotteryInfo` is a plain field of `GameModel` that can be given a new object
    // later. Each call reads the field again and returns the object held at that moment. With
    // `[GameModel.pointLotteryInfo]` written directly, the entry would keep the object from load
    // time, and a later assignment to the field would go unnoticed. The array has one element, the
    // info object itself.
    args: () => [GameModel.pointLotteryInfo],
  },
  NTF_OPEN_POINT_LOTTERY_HELP: { path: PREFAB.POINT_LOTTERY_HELP, z: 2 },
  NTF_OPEN_POINT_LOTTERY_TIP: { path: PREFAB.POINT_LOTTERY_TIP, z: 2, init: 'oInfo' },
  VIEW_OPEN_PIRATE_TREASURE_DLG: { path: PREFAB.PIRATE_TREASURE, renews: true, init: 'selectType', again: 'selectType' },
  VIEW_OPEN_PIRATE_TREASURE_RULE: { path: PREFAB.PIRATE_TREASURE_RULE, z: 2 },
  VIEW_OPEN_TREASURE_RESEEK_TIP: { path: PREFAB.PIRATE_TREASURE_RESEEK_TIP, z: 2 },
  VIEW_OPEN_PIRATE_TREASURE_RANK_RULE: { path: PREFAB.PIRATE_TREASURE_RANK_RULE, z: 2 },
  VIEW_OPEN_PIRATE_CALL_RULE: { path: PREFAB.PIRATE_TREASURE_CALL_RULE, z: 2 },
  NTF_VIEW_OPEN_MID_AUTUMN_DIALOG: {
    path: PREFAB.MIDAUTUMN,
    z: 3,
    runs: GameModel.isInMiniGame,
    init: 'init',
    close: 'NTF_VIEW_CLOSE_MID_AUTUMN_DIALOG',
  },
};
