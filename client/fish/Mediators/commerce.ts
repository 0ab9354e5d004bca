import { hand } from '#main/Mediators/DialogHost';
import { WindowUtil } from '#main/Util/WindowUtil';
import type { PromptTimeTextBar } from '../Common/PromptTimeTextBar.ts';
import { OPEN_WAY } from '../Core/AppDef.ts';
import { PREFAB } from '../Core/AppRes.ts';
import { GameModel } from '../Models/GameModel.ts';
import { WebManager } from '../Net/Web/WebManager.ts';
import { type DialogTable, stay } from './dialog.ts';

/** Dialogs of shop, gift packs, prize exchange, settings and system, in the hall and in rooms. */
export const commerceDialogs: DialogTable = {
  // Shop and payment
  VIEW_OPEN_SHOP_DIALOG: {
    path: PREFAB.SHOP_VIEW,
    renews: true,
    wait: true,
    init: 'selectType',
    again: 'selectType',
    close: 'NTF_CLOSE_SHOP_DIALOG',
  },
  VIEW_OPEN_CONCHNOT_DIALOG: { path: PREFAB.CONCH_NOT_ENOUGH, sudden: true, close: 'VIEW_CLOSE_CONCHNOT_DIALOG' },
  VIEW_OPEN_PAY_BATTERY_INFO: {
    path: PREFAB.BUY_BATTERY_INFO,
    quotes: true,
    init: 'refresh',
    close: 'VIEW_CLOSE_PAY_BATTERY_INFO',
  },
  VIEW_OPEN_PAY_PROP_INFO: { path: PREFAB.BUY_PROP_INFO, quotes: true, init: 'refresh', close: 'VIEW_CLOSE_PAY_PROP_INFO' },
  VIEW_OPEN_FISH_QUICK_TOP_UP: {
    path: PREFAB.QUICK_TOP_UP_VIEW,
    quotes: true,
    init: 'refresh',
    close: 'VIEW_CLOSE_FISH_QUICK_TOP_UP',
  },
  VIEW_OPEN_SHELL_EXCHANGE_CONFIRM: {
    path: PREFAB.SHOP_EXCHANGE_CONFIRM,
    quotes: true,
    z: 2,
    init: 'refresh',
    close: 'VIEW_CLOSE_SHELL_EXCHANGE_CONFIRM',
  },
  VIEW_OPEN_SHOP_BATCH_INFO_DLG: { path: PREFAB.BATCH_INFO, quotes: true, z: 2, wait: true, init: 'init' },
  VIEW_OPEN_PAY_TYPE: { path: PREFAB.BEAN_INFO, quotes: true, init: 'setPayGoodsName' },
  NTF_APP_PURCHASE_SUCCESS: {
    path: PREFAB.PAYMENT_PROMPT,
    // it has to stay above dialogs that open after a login
    z: 4,
    wait: true,
    init: 'initView',
    args: text => [text, 3],
    close: 'NTF_CLOSE_APP_PURCHASE_SUCCESS',
  },
  FISH_OPEN_BATTERY_SHORTCUT: {
    path: PREFAB.BATTERY_SHORTUCT,
    sudden: true,
    wait: true,
    init: 'init',
    close: 'FISH_CLOSE_BATTERY_SHORTCUT',
  },

  // Gift packs
  VIEW_OPEN_NOVICE_GIFT_PACK: { path: PREFAB.NOVICE_GIFT_LAYER, z: 1, close: 'VIEW_CLOSE_NOVICE_GIFT_PACK' },
  VIEW_OPEN_GIFT_BACK_IMG_URL: {
    path: PREFAB.GIFTPACK_URL,
    renews: true,
    wait: true,
    init: 'refresh',
    again: 'updataDialog',
    close: 'VIEW_CLOSE_GIFT_BACK_IMG_URL',
  },
  VIEW_OPEN_GIFT_BACK_BUY_SEC_CONFIRM: {
    path: PREFAB.GIFTPACK_CONFIRM,
    quotes: true,
    wait: true,
    init: 'refresh',
    close: 'VIEW_CLOSE_GIFT_BACK_BUY_SEC_CONFIRM',
  },
  VIEW_OPEN_GIFT_BACK_SPEED_LEVEL: {
    path: PREFAB.GIFTPACK_SPEED,
    renews: true,
    wait: true,
    init: 'refresh',
    again: 'refresh',
    close: 'VIEW_CLOSE_GIFT_BACK_SPEED_LEVEL',
  },
  VIEW_OPEN_GIFT_BACK_SPEED_LEVEL_RULE: {
    path: PREFAB.GIFTPACK_SPEED_RULE,
    wait: true,
    init: 'refresh',
    close: 'VIEW_CLOSE_GIFT_BACK_SPEED_LEVEL_RULE',
  },
  VIEW_OPEN_GIFT_PACK_RO: {
    path: PREFAB.GIFTPACK_RECHARGE,
    renews: true,
    wait: true,
    init: 'refresh',
    again: 'refresh',
    close: 'VIEW_CLOSE_GIFT_PACK_RO',
  },
  VIEW_OPEN_EVERY_DAY_GIFT: {
    path: PREFAB.GIFTPACK_EVERY_DAY,
    sudden: true,
    renews: true,
    wait: true,
    init: 'initView',
    again: 'updateView',
    mayStay: gift => gift?.way === OPEN_WAY.ONLY_UPDTAT,
    close: 'VIEW_CLOSE_EVERY_DAY_GIFT',
  },
  VIEW_OPEN_MONTHLY_GIFT: {
    path: PREFAB.MONTH_CARD,
    renews: true,
    wait: true,
    again: 'refreshView',
    close: 'VIEW_CLOSE_MONTHLY_GIFT',
  },

  // Prize exchange
  VIEW_OPEN_JD_CARD_SHOW_DLG: { path: PREFAB.EXCHANGE_JD_CARD, z: 3, init: 'onRefres', close: 'VIEW_CLOSE_JD_CARD_SHOW_DLG' },
  VIEW_OPEN_EXCHANGE_RECORD_DETAIL: {
    path: PREFAB.EXCHANGE_EXCHANGE_RECORD,
    z: 2,
    again: stay,
    close: 'VIEW_CLOSE_EXCHANGE_RECORD_DETAIL',
  },
  VIEW_SHOW_CITY_ADDRESS_SELECT: { path: PREFAB.EXCHANGE_SELECT_CITY_VIEW, z: 3 },
  VIEW_SHOW_EXCHANGE_SUCEED_URL: {
    path: PREFAB.EXCHANGE_SUCCEED_URL_VIEW,
    z: 3,
    wait: true,
    init: 'onRefresh',
    args: ({ name, url }) => [name, url],
    again: stay,
  },

  // Settings and healthy play
  VIEW_OPEN_SET_DIALOG: { path: PREFAB.SET_VIEW, wait: true, close: 'NTF_CLOSE_SET_LAYER' },
  VIEW_OPEN_ANTI_ADDICT_SELE: {
    path: PREFAB.ANTI_ADDICT_VIEW,
    renews: true,
    again: 'renew',
    mayStay: () => WebManager.isTogether,
  },
  VIEW_OPEN_AGREE_RULE_LAYER: { path: PREFAB.AGREE_RULE_VIEW, z: 3, init: 'initView' },
  VIEW_OPEN_ANTI_SEC_CONFIRM: { path: PREFAB.AGREE_SEC_CONFIRM_VIEW, init: 'setData' },
  VIEW_OPEN_FEEDBACK_LAYER: { path: PREFAB.FEEDBACK_VIEW, close: 'NTF_CLOSE_FEEDBACK_LAYER' },
  VIEW_OPEN_AGREE_CONFIRM_LAYER: { path: PREFAB.AGREE_CONFIRM_VIEW, z: 2, wait: true, init: 'refresh' },
  VIEW_OPEN_SET_QA_DLG: { path: PREFAB.SET_FEED_QA, z: 3, wait: true, init: 'init' },
  VIEW_OPEN_ANTI_ADDICT_REMOVE: { path: PREFAB.AGREE_REMOVE, z: 2, quotes: true, close: 'VIEW_CLOSE_ANTI_ADDICT_REMOVE' },
  VIEW_OPEN_QRCODE_LAYER: { path: PREFAB.QRCODE_VIEW, wait: true, close: 'VIEW_CLOSE_QRCODE_LAYER' },
  NTF_OPEN_OPEN_REALNAME_AWARD: { path: PREFAB.REALNAME_AWARD },

  // System
  NTF_OPEN_AWARD_TASK: {
    path: PREFAB.GET_AWARD_VIEW,
    z: 102,
    announces: true,
    now: () => GameModel.awardTaskInfo,
    init: 'show',
  },
  NTF_SHOW_TIME_PROMPT: {
    path: PREFAB.TIME_PROMPT_BAR,
    z: 3,
    init(bar, { text, time, endCallBack }) {
      bar.setPosition(WindowUtil.DEVICE_W / 2, WindowUtil.DEVICE_H / 2);
      hand<PromptTimeTextBar>(bar, 'refreshView', text, time, endCallBack);
    },
    recall: true,
    close: 'NTF_CLOSE_TIME_PROMPT',
  },
  VIEW_SHOW_RECONNECT: { path: PREFAB.RECONNECT_LAYER, z: 998, close: 'VIEW_CLOSE_RECONNECT' },
  VIEW_OPEN_FUNC_UNLOCK: { path: PREFAB.UNLOCK_START, z: 1, announces: true, unasked: true, init: 'updateView' },
  VIEW_OPEN_COMMON_CONFIRM_DLG: {
    path: PREFAB.COMMON_CONFIRM_DLG,
    quotes: true,
    z: 3,
    wait: true,
    init: 'refreshView',
    close: 'VIEW_CLOSE_COMMON_CONFIRM_DLG',
  },
  VIEW_OPEN_GET_WAY_DLG: { path: PREFAB.GET_WAY_DLG, z: 3, wait: true, init: 'refreshData', close: 'VIEW_CLOSE_GET_WAY_DLG' },
  VIEW_OPEN_COMMON_RECORD_DLG: {
    path: PREFAB.COMMON_RECORD_DLG,
    z: 3,
    wait: true,
    init: 'initView',
    close: 'VIEW_CLOSE_COMMON_RECORD_DLG',
  },
  VIEW_OPEN_ACTIVE_SHIELD_LAYER: {
    path: PREFAB.ACTIVE_SHIELD_LAYER,
    z: 3,
    recall: true,
    close: 'VIEW_CLOSE_ACTIVE_SHIELD_LAYER',
  },

  // Nobility and rankings
  VIEW_OPEN_NOBILITY_DIALOG: {
    path: PREFAB.NOBILITY_VIEW,
    renews: true,
    wait: true,
    init: 'swithPage',
    again: 'swithPage',
    close: 'VIEW_CLOSE_NOBILITY_DIALOG',
  },
  VIEW_OPEN_NOBILITY_UPGRADE_DIALOG: {
    path: PREFAB.NOBILITY_UPGRADE,
    announces: true,
    unasked: true,
    init: 'onRefresh',
    close: 'VIEW_CLOSE_NOBILITY_UPGRADE_DIALOG',
  },
  VIEW_OPEN_NOBILITY_LIMIT_DIALOG: { path: PREFAB.NOBILITY_LIMIT, wait: true, close: 'VIEW_CLOSE_NOBILITY_LIMIT_DIALOG' },
  VIEW_OPEN_NOBILITY_LEVEL_RULE: { path: PREFAB.NOBILITY_LEVEL_RULE, close: 'VIEW_CLOSE_NOBILITY_LEVEL_RULE' },
  VIEW_OPEN_NOBILITY_WEAL_RULE: { path: PREFAB.NOBILITY_WEAL_RULE, close: 'VIEW_CLOSE_NOBILITY_WEAL_RULE' },
  VIEW_OPEN_RANK_LIST_DIALOG: { path: PREFAB.RANK_LAYER, renews: true, wait: true, init: 'oInfo', again: 'oInfo' },
  VIEW_OPEN_RANK_LIST_AWARD_DIALOG: { path: PREFAB.RANK_AWARD, init: 'oInfo', again: 'oInfo' },
  VIEW_OPEN_RANK_WARHEAD_RULE: { path: PREFAB.RANK_WARHEAD, z: 1 },
};
