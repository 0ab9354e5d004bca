import type { Node } from '#engine';
import { LOGIN_PREFAB } from '#main/Core/BaseRes';
import { hand } from '#main/Mediators/DialogHost';
import { ENUM_KNAPSACK_TYPE } from '../Core/AppDef.ts';
import { PREFAB } from '../Core/AppRes.ts';
import type { FishExchangeDialog } from '../View/Exchange/FishExchangeDialog.ts';
import type { DialogRow, DialogTable } from './dialog.ts';

/** Opens the backpack on one of its tabs. */
const knapsack = (tab: ENUM_KNAPSACK_TYPE): DialogRow => ({
  path: PREFAB.KNAPSACK_VIEW,
  renews: true,
  wait: true,
  init: 'selectType',
  args: () => [tab],
  again: 'selectType',
  close: 'NTF_CLOSE_KNAPSACK',
});

function showExchange(dialog: Node, type: unknown): void {
  hand<FishExchangeDialog>(dialog, 'updateView', type);
  hand<FishExchangeDialog>(dialog, '_createNewExchangeContent', type);
}

/** Dialogs that only exist in the hall. `HallMediator` closes the result of the forge. */
export const hallDialogs: DialogTable = {
  // Sign-in and mail
  VIEW_OPEN_SIGN_DIALOG: { path: PREFAB.SIGN_VIEW, renews: true, wait: true, init: 'refresh', close: 'VIEW_CLOSE_SIGN_DIALOG' },
  VIEW_OPEN_MAIL_DIALOG: {
    path: PREFAB.MAIL_VIEW,
    renews: true,
    wait: true,
    init: 'init',
    again: 'renew',
    close: 'VIEW_CLOSE_MAIL_DIALOG',
  },

  // Prize exchange
  VIEW_OPEN_EXCHANGE_DIALOG: {
    path: PREFAB.EXCHANGE_CENTER,
    renews: true,
    wait: true,
    init: showExchange,
    again: showExchange,
    close: 'VIEW_CLOSE_EXCHANGE_DIALOG',
  },
  VIEW_OPEN_EXCHANGE_INFO_DETAIL: { path: PREFAB.EXCHANGE_INFO, quotes: true, init: 'updateView' },
  VIEW_OPEN_EXCHANGE_IPHENE_CHARGE_DETAIL: {
    path: PREFAB.EXCHANGE_TEL_CHARGE_INFO,
    quotes: true,
    z: 3,
    init: 'updateView',
    close: 'VIEW_CLOSE_EXCHANGE_IPHENE_CHARGE_DETAIL',
  },
  // above the list of won wishes, which also opens this dialog
  VIEW_OPEN_PHONE_AFFIRM: { path: PREFAB.EXCHANGE_PHONE_CONFIRM, quotes: true, z: 3, init: 'updateView' },
  VIEW_OPEN_EXCHANGE_STAIR: { path: PREFAB.EXCHANGE_EXCHANGE_STAIR },
  VIEW_OPEN_INPUT_ADDRSEE: { path: PREFAB.EXCHANGE_INPUT_ADDRESS_INFO, z: 3, init: 'updateView' },
  VIEW_OPEN_SHOW_ADDRSEE: { path: PREFAB.EXCHANGE_SHOW_ADDRESS, sudden: true, z: 3, init: 'updateView' },
  VIEW_OPEN_PRODUCT_EXPLAIN: { path: PREFAB.EXCHANGE_EXCHANGE_EXPLAIN },
  VIEW_OPEN_EXCHANG_SUCCEE: { path: PREFAB.EXCHANGE_EXCHANGE_SUCCEED, z: 1 },
  VIEW_OPEN_EXCHANGE_RECORD_CHARGE_INFO: { path: PREFAB.EXCHANGE_EXCHANGE_RECORD_INFO, z: 2, init: 'updateView' },
  VIEW_OPEN_EXCHANGE_ADDRESS: { path: PREFAB.EXCHANGE_EXCHANGE_ADDRESS, z: 3, init: 'updateView' },
  VIEW_OPEN_EXCHANG_FAILD: { path: PREFAB.EXCHANGE_EXCHANGE_FAILED },

  // Backpack, forge and rooms
  VIEW_OPEN_KNAPSACK_DIALOG: knapsack(ENUM_KNAPSACK_TYPE.backPack),
  VIEW_OPEN_RECYCLE_LAYER: knapsack(ENUM_KNAPSACK_TYPE.recycle),
  VIEW_OPEN_KNAPSACK_INFO_DIALOG: { path: PREFAB.KNAPSACK_INFO_VIEW, sudden: true, wait: true, init: 'refresh' },
  VIEW_OPEN_RECYCLE_RULE: { path: PREFAB.RECYCLE_RULE, z: 3 },
  VIEW_OPEN_FORGE_LAYER: { path: PREFAB.FORGE_VIEW, renews: true, wait: true, init: 'refresh', again: 'refresh' },
  VIEW_OPEN_FORGE_DIALOG: { path: PREFAB.FORGE_STATE_VIEW, init: 'refresh' },
  VIEW_OPEN_FORGE_POWER_RULE_DLG: { path: PREFAB.FORGE_POWER_RULE, z: 3, close: 'VIEW_CLOSE_FORGE_POWER_RULE_DLG' },
  VIEW_OPEN_UNLOCK_ROOM: { path: PREFAB.UNLOCK_ROOM, quotes: true, init: 'updateView' },
  VIEW_OPEN_ROOM_DES_LAYER: { path: PREFAB.HALL_ROOM_DES_VIEW, init: 'refreshView', close: 'VIEW_CLOSE_ROOM_DES_LAYER' },
  VIEW_OPEN_PRIZE_POOL_DIALOG: {
    path: PREFAB.PRIZE_POOL_VIEW,
    wait: true,
    init: 'selectType',
    again: 'selectType',
    ifData: true,
  },
  VIEW_OPEN_TRY_RESUME_LAYER: { path: PREFAB.LOCATION_RESUM_LAYER, z: 3, close: 'VIEW_CLOSE_TRY_RESUME_LAYER' },
  VIEW_OPEN_HALL_WARHEAD_SYN: {
    path: PREFAB.HALL_WH_SYN_LAYER,
    sudden: true,
    z: 2,
    init: 'refreshView',
    close: 'VIEW_CLOSE_HALL_WARHEAD_SYN',
  },

  // player, teams and others
  VIEW_OPEN_USERCENTER: { path: PREFAB.USER_CENTER },
  VIEW_OPEN_TEAM_LAYER: { path: PREFAB.TEAM_VIEW, close: 'VIEW_CLOSE_TEAM_LAYER' },
  VIEW_OPEN_TEAM_INSTRUCTIONS: {
    path: PREFAB.TEAM_INSTRUCTIONS,
    z: 2,
    init: 'setTime',
    close: 'VIEW_CLOSE_TEAM_INSTRUCTIONS',
  },
  NTF_REALNAME_DIALOG_RESULT: { path: LOGIN_PREFAB.REALNAME_RESULT, wait: true, init: 'updateView', ifData: true },
  VIEW_OPEN_EXIT_DIALOG: {
    path: PREFAB.EXIT_DIALOG,
    z: 2,
    wait: true,
    init: 'updateInfo',
    args: ({ info, func }) => [info, func],
  },
  NTF_OPEN_NEW_PLAYER_GIFT_DIALOG: { path: PREFAB.HALL_NEW_PLAYER_GIFT, close: 'NTF_CLOSE_NEW_PLAYER_GIFT_DIALOG' },
};
