/*
 * Builds gallery samples that fill the fortune, forge and lucky-draw prefabs with fixed data. The
 * default export maps a prefab path to one sample or to several named ones, and a sample is a
 * function that gets the prefab's node. Data reaches the views by three routes: fields written to
 * HallModel before a tab is selected, direct method calls through `told` and `tell`, and events
 * for views that listen. HallModel is shared, so a sample sets the fields it needs anew on each
 * run.
 */
import type { Node } from '#engine';
import { GameConfig } from '#fish/Config/GameConfig';
import { ENUM_CHANGE_PAGE, ENUM_FORTUNE_TYPE, KKFORGEINFO } from '#fish/Core/AppDef';
import { AppEvent } from '#fish/Core/AppEvent';
import { tell } from '#fish/Mediators/dialog';
import { HallModel } from '#fish/Models/HallModel';
import type { DailyTask, WishItem, WishRecord } from '#fish/Net/Web/fortune/types';
import { FortuneWishAwardDetailsDlg } from '#fish/View/Fortune/Wish/FortuneWishAwardDetailsDlg';
import { FortuneWishRecordDlg } from '#fish/View/Fortune/Wish/FortuneWishRecordDlg';
import { dispatchEvent } from '#main/Event/EventWrapper';
import type { Sample, Samples } from '../main.ts';
import { told } from '../told.ts';

const TIME = 1_790_000_000;
const KEYS = ['b', 'ac', 'ws', 'frc', 'o', 'st', 'whs', 'fl', 'vh7', 'fc', 'sc', 'lc'];

/**
 * `fill` runs first, so HallModel already holds the sample's data when `selectType` is called for
 * the tab.
 */
const tab =
  (type: ENUM_FORTUNE_TYPE, fill: () => void): Sample =>
  node => {
    fill();
    told('selectType', type)(node);
  };

/**
 * `target` doubles as the id, so two tasks in one list need different targets. With the default
 * schedule of 45, task(2, 50) stands at 45 of 50, while task(3, 30) is already past its target.
 */
const task = (status: number, target: number, schedule = 45): DailyTask => ({
  id: target,
  category: 1,
  value: 20,
  status,
  target,
  schedule,
  desc: `捕获${target}条鱼`,
  award: { b: 2000 },
});
const tasks = (normal: DailyTask[]) =>
  tab(ENUM_FORTUNE_TYPE.task, () => {
    // The statuses agree with the progress: at 45, targets 20 and 40 are reached and have status 4
    // or 3, while 70 and 100 are not and have 2. The weekly row repeats this with 420 against 200,
    // 400 and 600.
    const dayActive = [task(4, 20), task(3, 40), task(2, 70), task(2, 100)];
    HallModel.dailyTaskInfo = { normal, dayActive, weekActive: [task(4, 200, 420), task(3, 400, 420), task(2, 600, 420)] };
  });

/**
 * `gid` drives the variation: `done` is 30 * gid against a target of 120, so items 1 to 3 are
 * partly filled, item 4 is exactly full and item 5 goes over with 150. `when` is 1 for odd ids and
 * 0 for even ones.
 */
const item = (gid: number): WishItem => ({
  gid,
  issue: 12,
  price: 2,
  limit: 50,
  mine: 3,
  done: 30 * gid,
  target: 120,
  when: gid % 2,
  left: 3725,
  audit: 0,
  name: '金鱼竿',
  icon: 'common/propVORN/prop_frg_vorn',
});
/**
 * The code must stay among those `record` generates, 10000060 to 10000070, if the winning code is
 * to be one of the player's own. The object is shared between records, so a variant has to spread
 * it into a copy, as the `wins` sample does.
 */
const lucky = { userid: 1, avatarurl: '', nick: '夜航船', times: 8, code: '10000067', award: 0 };
/**
 * `status` is also used as `wid`, so two records with the same status share an id.
 */
const record = (status: number): WishRecord => ({
  wid: status,
  issue: 12,
  status,
  time: TIME,
  lucky,
  goods: { ...item(1), type: 1 },
  codes: { mine: Array.from({ length: 11 }, (_, i) => String(10_000_060 + i)), all: 120 },
});
/**
 * `pray` is the same for each sample, one record for each status 0, 1 and 2; only `win` and the
 * page vary. The data is assigned before the page is switched.
 */
const records =
  (page: ENUM_CHANGE_PAGE, win: WishRecord[]): Sample =>
  node => {
    const dlg = node.get(FortuneWishRecordDlg)!;
    dlg.leftInfo = { pray: [0, 1, 2].map(record), win };
    dlg.title.curPage = page;
  };
/**
 * Item 4 is the one whose `done` equals its target, 120 of 120. The earlier winners follow as an
 * event, sent after the item and page are set; their issues 11 and 10 precede the item's own issue
 * 12.
 */
function details(node: Node, page: ENUM_CHANGE_PAGE): void {
  const dlg = node.get(FortuneWishAwardDetailsDlg)!;
  dlg.leftInfo = item(4);
  dlg.title.curPage = page;
  dispatchEvent(
    AppEvent.NTF_CREATE_RECORD_BACK,
    [11, 10].map(issue => ({ issue, time: TIME, lucky })),
  );
}

/**
 * Later sources win in Object.assign, so `state` can replace the default 25 of 30 stones. The info
 * object is built once, when the module loads, not on each run of the sample.
 */
const forge = (state: Partial<KKFORGEINFO>) =>
  told('refresh', Object.assign(new KKFORGEINFO(), { my_stone: 25, need_stone: 30 }, state));

/**
 * Each key gives one prize. Only indexes 0, 5 and 10 get a nonzero tag: 1, 2 and 1. `luck` cycles
 * through 0 to 4.
 */
const prizes = KEYS.map((key, index) => ({ index, tag: index % 5 ? 0 : 1 + (index % 2), award: { [key]: 3 }, luck: index % 5 }));
const board =
  (type: number): Sample =>
  node =>
    GameConfig.init(() => {
      const prices = { once_price: 1, five_price: 5, worth: 100, luckycoin: 7 };
      const roulette = { ...prices, awards: prizes, luck: 80, countdown: 4000, uniqueid: '', rulestr: '规则' };
      // Type 0 passes [1, 2] and type 1 passes [2, 1]. This call comes before the event that
      // carries the roulette, so the view is set up when its content arrives.
      tell(node, 'init', [type + 1, 2 - type]);
      dispatchEvent(AppEvent.NTF_CREATE_LUCK_DARW_CONTENT, { data: { roulette }, type });
    });

export default {
  'prefab/fortune/prefab_fortune_dlg': {
    tasks: tasks([task(3, 30), task(4, 10), task(2, 50), task(2, 15_000)]),
    done: tasks([task(4, 10)]),
    wishes: tab(ENUM_FORTUNE_TYPE.wish, () => (HallModel.wishInfo = { oList: [1, 2, 3, 4, 5].map(item) })),
    closed: tab(ENUM_FORTUNE_TYPE.wish, () => (HallModel.wishInfo = { nBegin: TIME, nEnd: TIME + 7200 })),
    angling: tab(ENUM_FORTUNE_TYPE.fishing, () => {
      // The index becomes the site id, and ids below 4 are open. That gives three open sites with
      // a rod, one open site without, and two closed ones.
      const casts = [{ rod: 'frb', cd: 0 }, { rod: 'frs', cd: 3725 }, { rod: 'frg', cd: 90_061 }, null, null, null];
      HallModel.fishingInfo = { free: false, sites: casts.map((info, id) => ({ id, info, open: id < 4 })) };
    }),
    online: tab(ENUM_FORTUNE_TYPE.onlineGiftMoney, () => {
      // KEYS[i + 4] reads indexes 4 to 11, which ends exactly at the last key. A ninth status
      // would produce an award under the key "undefined".
      const onlineList = [3, 3, 2, 0, 0, 0, 0, 0].map((status, i) => ({
        status,
        second: 1800 * (i + 1),
        award: { [KEYS[i + 4]]: 2 },
      }));
      HallModel.onlineGiftMoneyInfo = { status: 1, cumulative: 123_456, remain: 0, nobleAddPer: 0.07, onlineList };
    }),
  },
  'prefab/fortune/prefab_fortune_daily_task_award': told('updateView', { b: 5000, cc: 2, lc: 1 }),
  'prefab/fortune/prefab_fortune_fishing_lure_tip_dlg': told('refresh', 4),
  'prefab/fortune/prefab_fortune_fishing_award_view': told(
    'refresh',
    KEYS.slice(1, 4).map((k, q) => ({ k, n: 2, q })),
  ),
  'prefab/fortune/prefab_fortune_fishing_award_list_view': told('refresh', {
    frb: { pro: [0.655, 0.3], al: KEYS.map((k, i) => ({ k, n0: 1, n1: 1 + (i % 4), q: i % 3, r: 1 / 12 })) },
  }),
  'prefab/fortune/prefab_fortune_wish_rule_dlg': told('updateView', '10:00', '12:00'),
  'prefab/fortune/prefab_fortune_award_details_dlg': {
    full: node => details(node, ENUM_CHANGE_PAGE.left),
    past: node => details(node, ENUM_CHANGE_PAGE.right),
  },
  'prefab/fortune/prefab_fortune_award_record_dlg': {
    entries: records(ENUM_CHANGE_PAGE.left, []),
    wins: records(ENUM_CHANGE_PAGE.right, [record(2), { ...record(2), lucky: { ...lucky, award: 1 } }]),
    none: records(ENUM_CHANGE_PAGE.right, []),
  },
  'prefab/fortune/prefab_fortune_wish_code_dlg': told('oInfo', record(1)),
  'prefab/forge/prefab_forge_view': {
    multiple: forge({ forgeType: 1, cur_multiple: 1000, next_multiple: 1200, success_rate: 0.57, fail_times: 2, max_times: 5 }),
    top: forge({ forgeType: 1, cur_multiple: 10_000 }),
    power: forge({ forgeType: 2, cur_multiple: 1, next_multiple: 2, curr_value: 120, max_value: 500, rand_value: [5, 45] }),
  },
  'prefab/forge/prefab_forge_state_view': told('refresh', { cur_multiple: 1000, next_multiple: 1200 }),
  'prefab/luckDraw/prefab_luck_draw_view': { daily: board(0), warheads: board(1) },
  'prefab/luckDraw/prefab_Luck_coin_not_enought_dlg': told('refreshView', { count: 3, price: 400 }),
  'prefab/luckDraw/prefab_TMB_not_enought_dlg': told('refreshView', { count: 3, price: 400 }),
  'prefab/active/prefab_luck_draw_limit': told('refresh', '10万'),
  'prefab/active/prefab_get_award_view': told('refresh', { awards: prizes.slice(0, 2), reward: { lk: 5 } }),
} satisfies Samples;
