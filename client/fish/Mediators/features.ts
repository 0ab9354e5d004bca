import type { Node } from '#engine';
import { hand } from '#main/Mediators/DialogHost';
import { ENUM_CHANGE_PAGE, ENUM_FORTUNE_TYPE } from '../Core/AppDef.ts';
import { PREFAB } from '../Core/AppRes.ts';
import type { FortuneWishAwardDetailsDlg } from '../View/Fortune/Wish/FortuneWishAwardDetailsDlg.ts';
import type { FortuneWishRecordDlg } from '../View/Fortune/Wish/FortuneWishRecordDlg.ts';
import { type DialogRow, type DialogTable, stay } from './dialog.ts';

/** Opens the fortune dialog on one of its tabs. */
const fortune = (tab: ENUM_FORTUNE_TYPE, wait = false): DialogRow => ({
  path: PREFAB.FORTUNE_LAYER,
  renews: true,
  wait,
  init: 'selectType',
  args: () => [tab],
  again: 'selectType',
  close: 'VIEW_CLOSE_FORTUNE_LAYER',
});

/** Opens a dialog with two pages on the left one. */
function showLeft(dialog: Node, info: unknown): void {
  hand<FortuneWishAwardDetailsDlg | FortuneWishRecordDlg>(dialog, 'leftInfo', info);
  const paged = dialog.components.find(c => 'title' in c) as { title?: { curPage: ENUM_CHANGE_PAGE } } | undefined;
  if (paged?.title) paged.title.curPage = ENUM_CHANGE_PAGE.left;
}

/** Dialogs of fortune, activities, luck draw, warheads and sea god, in the hall and in rooms. */
export const featureDialogs: DialogTable = {
  // Fortune
  VIEW_OPEN_DAILY_TASK_LAYER: fortune(ENUM_FORTUNE_TYPE.task),
  NFT_OPEN_WISH_LAYER: fortune(ENUM_FORTUNE_TYPE.wish, true),
  VIEW_OPEN_HALL_FISHING_LAYER: fortune(ENUM_FORTUNE_TYPE.fishing),
  VIEW_OPEN_ONLINE_GIFT_MONEY: fortune(ENUM_FORTUNE_TYPE.onlineGiftMoney),
  VIEW_OPEN_WISH_ITEM_DETAIL: {
    path: PREFAB.WISH_ITEM_VIEW,
    sudden: true,
    z: 1,
    init: showLeft,
    close: 'VIEW_CLOSE_WISH_ITEM_DETAIL',
  },
  NTF_OPEN_WISH_AWARD_DETAIL_DIALOG: {
    path: PREFAB.WISH_RECORD,
    renews: true,
    z: 1,
    init: showLeft,
    again: 'renew',
    close: 'NTF_CLOSE_WISH_AWARD_DETAIL_DIALOG',
  },
  NTF_OPEN_WISH_CODE_DIALOG: { path: PREFAB.WISH_CODE, z: 1, init: 'oInfo', close: 'NTF_CLOSE_WISH_CODE_DIALOG' },
  NTF_OPEN_WISH_RULE_DIALOG: {
    path: PREFAB.WISH_RULE,
    z: 1,
    init: 'updateView',
    args: ({ begin, end }) => [begin, end],
    close: 'NTF_CLOSE_WISH_RULE_DIALOG',
  },
  VIEW_OPEN_FISHING_GET_AWARD: {
    path: PREFAB.FISHING_AWARD,
    z: 2,
    wait: true,
    init: 'refresh',
    close: 'VIEW_CLOSE_FISHING_GET_AWARD',
  },
  VIEW_OPEN_FISHING_AWARDLIST: {
    path: PREFAB.FISHING_AWARD_LIST,
    z: 2,
    wait: true,
    init: 'refresh',
    close: 'VIEW_CLOSE_FISHING_AWARDLIST',
  },
  VIEW_OPEN_FISHING_RULE: { path: PREFAB.FISHING_RULE_DIG, z: 2, close: 'VIEW_CLOSE_FISHING_RULE' },
  VIEW_OPEN_FISHING_LURE_TIP: {
    path: PREFAB.FISHING_LURE_TIP,
    z: 2,
    wait: true,
    init: 'refresh',
    close: 'VIEW_CLOSE_FISHING_LURE_TIP',
  },
  VIEW_OPEN_FISHING_LIMIT_DIALOG: { path: PREFAB.FISHING_LIMIT_TIP, z: 1 },
  VIEW_OPEN_LACK_ROD_DLG: { path: PREFAB.FISHING_LACK_ROD, close: 'VIEW_CLOSE_LACK_ROD_DLG' },
  VIEW_OPEN_ONLINE_RULE_LAYER: { path: PREFAB.ONLINE_GIFT_RULE, z: 1 },

  // Activities
  VIEW_OPEN_ACTIVE_DIALOG: {
    path: PREFAB.ACTIVE_VIEW,
    renews: true,
    wait: true,
    init: 'createActiveDialog',
    again: 'upDataActiveDialog',
    close: 'VIEW_CLOSE_ACTIVE_DIALOG',
  },
  VIEW_OPEN_ACTIVE_RULE_DIALOG: {
    path: PREFAB.ACTIVE_RULE,
    wait: true,
    init: 'refresh',
    close: 'VIEW_CLOSE_ACTIVE_RULE_DIALOG',
  },
  VIEW_OPEN_SHELL_DRAW: {
    path: PREFAB.SHELL_DRAW,
    renews: true,
    z: 1,
    wait: true,
    init: 'refreshData',
    close: 'NTF_CLOSE_SHELL_DRAW',
  },
  VIEW_OPEN_CARNIVAL_DIALOG: {
    path: PREFAB.NEW_PLAYER_CHOOSE,
    renews: true,
    wait: true,
    init: 'initContent',
    again: 'upDataActiveDialog',
    close: 'VIEW_CLOSE_CARNIVAL_DIALOG',
  },
  VIEW_OPEN_NAFU_AWARD: { path: PREFAB.NAFU_AWARD, wait: true, init: 'init', close: 'VIEW_CLOSE_NAFU_AWARD' },
  VIEW_OPEN_NAFU_TIP: { path: PREFAB.NAFU_TIP, close: 'VIEW_CLOSE_NAFU_TIP' },
  VIEW_OPEN_NAFU_RECORD: { path: PREFAB.NAFU_RECORD, z: 2, init: 'initView', again: stay, close: 'VIEW_CLOSE_NAFU_RECORD' },
  VIEW_OPEN_ANNUAL_WISH_LIST_DLG: {
    path: PREFAB.ANNUAL_LIST,
    z: 2,
    wait: true,
    init: 'initView',
    close: 'VIEW_CLOSE_ANNUAL_WISH_LIST_DLG',
  },
  VIEW_OPEN_ANNUAL_WISH_CONFIRM_DLG: {
    path: PREFAB.ANNUAL_CONFIRM,
    sudden: true,
    z: 3,
    wait: true,
    init: 'initView',
    close: 'VIEW_CLOSE_ANNUAL_WISH_CONFIRM_DLG',
  },
  VIEW_OPEN_ANNUAL_MEET_RECORD: {
    path: PREFAB.ANNUAL_MEET_RECORD,
    z: 2,
    wait: true,
    init: 'initView',
    again: stay,
    close: 'VIEW_CLOSE_ANNUAL_MEET_RECORD',
  },

  // Luck draw
  VIEW_OPEN_LUCK_DRAW_DLG: {
    path: PREFAB.LUCK_DRAW_DLG,
    renews: true,
    wait: true,
    init: 'init',
    close: 'VIEW_CLOSE_LUCK_DRAW_DLG',
  },
  VIEW_OPEN_LUCK_DRAW_LIMIT_DIALOG: {
    path: PREFAB.LUCk_DRAW_LIMIT,
    wait: true,
    init: 'refresh',
    close: 'VIEW_CLOSE_LUCK_DRAW_LIMIT_DIALOG',
  },
  VIEW_OPEN_LUCK_DRAW_AWARD: { path: PREFAB.LUCk_DRAW_AWARD, wait: true, init: 'refresh', close: 'VIEW_CLOSE_LUCK_DRAW_AWARD' },
  VIEW_OPEN_LUCK_DRAW_COST_COIN_DLG: {
    path: PREFAB.LUCK_DRAW_COIN_NOT_ENOUGH_DLG,
    quotes: true,
    wait: true,
    init: 'refreshView',
    close: 'VIEW_CLOSE_LUCK_DRAW_COST_COIN_DLG',
  },
  VIEW_OPEN_LUCK_DRAW_TMB_NOT_ENOUGHT: {
    path: PREFAB.LUCK_TMB_NOT_ENOUGH_DLG,
    wait: true,
    init: 'refreshView',
    close: 'VIEW_CLOSE_LUCK_DRAW_TMB_NOT_ENOUGHT',
  },

  // Warheads, sea god and backpack
  VIEW_OPEN_WARHEAD_EXCHANGE_DLG: { path: PREFAB.WARHEAD_ENERGY_EXCHANGE, z: 3, wait: true, init: 'refreshView' },
  VIEW_OPEN_WARHEAD_FRAGMENT_SYN: {
    path: PREFAB.GAME_WH_SYN_LAYER,
    sudden: true,
    z: 2,
    init: 'refreshView',
    close: 'VIEW_CLOSE_WARHEAD_FRAGMENT_SYN',
  },
  NTF_SHOW_WORLD_BOSS_AWARD_DLG: { path: PREFAB.WORLD_BOSS_AWARD_DLG, sudden: true },
  NTF_SHOW_WORLD_BOSS_RULE_DLG: { path: PREFAB.WORLD_BOSS_RULE, z: 2 },
  NTF_SHOW_WORLD_BOSS_DAMAGE_RULE_DLG: { path: PREFAB.WORLD_BOSS_DAMAGE_RULE, z: 2 },
  VIEW_OPEN_WORLD_BOSS_DIALOG: { path: PREFAB.WORLD_BOSS_DIALOG, renews: true },
  VIEW_OPEN_KNAPSACK_BATCH_USE: {
    path: PREFAB.KNAPSACK_BATCH,
    sudden: true,
    wait: true,
    init: 'refresh',
    close: 'VIEW_CLOSE_KNAPSACK_BATCH_USE',
  },
};
