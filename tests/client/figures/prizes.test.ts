import { beforeAll, beforeEach, expect, test } from 'vitest';
import type { Node } from '#engine';
import { advance, texts } from '#engine/testing';
import { GameConfig } from '#fish/Config/GameConfig';
import * as Def from '#fish/Core/AppDef';
import { GameModel } from '#fish/Models/GameModel';
import { HallModel } from '#fish/Models/HallModel';
import { winRecords } from '#fish/Models/winRecords';
import type { PirateBand } from '#fish/Net/Socket/pirates/types';
import type { PageKind, TemplatePages } from '#fish/Net/Web/activities/types';
import type { DailyTask, RodOdds, WishItem } from '#fish/Net/Web/fortune/types';
import { RankType } from '#fish/Net/Web/rank/types';
import { MidAutumnBingo } from '#fish/View/Active/ActiveMidAutumn/MidAutumnBingo';
import { GameLotteryItem } from '#fish/View/Game/FunctionItem/GameLotteryItem';
import { ThiefElvesAward } from '#fish/View/Game/ThiefElves/ThiefElvesAward';
import { WorldBossDlg } from '#fish/View/Game/WorldBoss/WorldBossDlg';
import { KKFISHUSERINFO } from '#main/Core/BaseDef';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { gameFiles } from '#server/room/sea/files';
import { priceOf } from '#server/room/shots';
import { expectLines, openDialog, type Reading, richPlayer } from '../support/figures.ts';
import { loadPrefabs, openPrefab } from '../support/prefabs.ts';

/** Checks that awards and requirements of games, draws and activities are shown beside the right captions. */

beforeAll(() => loadPrefabs(/prefab/));
beforeEach(richPlayer);

const { assign } = Object;
const card = (nick: string) => ({ userid: 1, nick, avatarurl: '' });

// ---- fortune, luck and forge

const task = (more: Partial<DailyTask>): DailyTask =>
  assign({ id: 1, category: 1 as const, value: 0, status: 2, schedule: 0, target: 1, desc: '', award: { b: 1 } }, more);
const wish: WishItem = {
  gid: 1,
  issue: 12,
  price: 3,
  limit: 50,
  mine: 4,
  done: 31,
  target: 120,
  when: 0,
  left: 0,
  audit: 0,
  name: '金鱼竿',
  icon: '',
};
const forge = (state: Partial<Def.KKFORGEINFO>) => () =>
  openDialog('VIEW_OPEN_FORGE_LAYER', assign(new Def.KKFORGEINFO(), { my_stone: 25, need_stone: 31, ...state }));

const KEYS = ['b', 'ac', 'ws', 'frc', 'o', 'st', 'whs', 'fl', 'fc', 'cc', 'sc', 'lc'];
const luckBoard = (type: number) => async (): Promise<Node> => {
  const awards = KEYS.map((key, i) => ({ index: i, tag: 0, award: { [key]: 11 + i }, luck: 31 + i }));
  const prices = { once_price: 2, five_price: 9, worth: 100, luckycoin: 7 };
  const roulette = { ...prices, awards, luck: 83, countdown: 4000, uniqueid: '', rulestr: '' };
  const dialog = await openDialog('VIEW_OPEN_LUCK_DRAW_DLG', [type + 1]);
  dispatchEvent('NTF_CREATE_LUCK_DARW_CONTENT', { data: { roulette }, type });
  return dialog;
};

const luck: Reading[] = [
  [
    'the daily tasks',
    () => {
      const boxes = (schedule: number, ...targets: number[]) => targets.map(target => task({ schedule, target }));
      const normal = [task({ value: 21, schedule: 45, target: 50, award: { b: 2300 } })];
      HallModel.dailyTaskInfo = { normal, dayActive: boxes(17, 20, 40, 70, 100), weekActive: boxes(42, 200, 400, 600) };
      return openDialog('VIEW_OPEN_DAILY_TASK_LAYER');
    },
    ['<power> +21 …', 'x2300 45/50', '… 今日活跃 17 <power> 本周活跃 42', '20 40 70 100 200 400 600'],
  ],
  [
    'the money for being online',
    () => {
      const milestone = (second: number, award: Def.AwardMap) => ({ second, status: 3, award });
      const onlineList = [milestone(1800, { b: 2100 }), milestone(3600, { ac: 3 })];
      HallModel.onlineGiftMoneyInfo = { status: 1, cumulative: 123_456, remain: 0, nobleAddPer: 0.07, onlineList };
      return openDialog('VIEW_OPEN_ONLINE_GIFT_MONEY');
    },
    ['… 奖励 +7%', '1 2 3 4 5 6 领取', '… 捕鱼30分钟 捕鱼1小时', 'x2100 x3', '游戏豆 瞄准卡'],
  ],
  [
    'the garden, with a lure for each hour begun',
    () => {
      const sites = [{ id: 0, info: { rod: 'frs', cd: 7725 }, open: true }];
      HallModel.fishingInfo = { free: false, sites };
      return openDialog('VIEW_OPEN_HALL_FISHING_LAYER');
    },
    ['<money> 4321 <fl> 5', '… 加速 <fl> x3', 'x6', 'x7 …', 'x8', 'x9'],
  ],
  [
    'what a rod catches',
    () => {
      const frb: RodOdds = { pro: [0.61, 0.32], al: [{ k: 'b', n0: 3, n1: 7, q: 1, r: 0.1234 }] };
      return openDialog('VIEW_OPEN_FISHING_AWARDLIST', { frb });
    },
    ['… 3~7', '游戏豆:12.34%', '… 仅有普通类:61% 包含稀有类:32% 包含极品类:7%'],
  ],
  [
    'a catch',
    () =>
      openDialog('VIEW_OPEN_FISHING_GET_AWARD', [
        { k: 'b', n: 2100, q: 0 },
        { k: 'o', n: 3, q: 1 },
      ]),
    ['<game_bean> <shell>', '2100 3'],
  ],
  [
    'the wish pool',
    () => {
      HallModel.wishInfo = { oList: [wish] };
      return openDialog('NFT_OPEN_WISH_LAYER');
    },
    ['<ws> 46', '31/120', '<ws> 3  / 人次'],
  ],
  [
    'a wish',
    () => openDialog('VIEW_OPEN_WISH_ITEM_DETAIL', { ...wish }),
    [
      '金鱼竿 【第12期】',
      '每次许愿消耗3个许愿石可获得一个许愿码',
      '本次许愿每人最多参与50人次',
      '已抢31/120人次',
      '… (本轮许愿4人次) …',
      '<minus> 1 <plus> 最大 <ws> 3 …',
    ],
  ],
  [
    'the luck draw of the day',
    luckBoard(0),
    ['<money> 4321 <fish_active_luck_draw_money_icon> 7', '… 幸运值:83 …', '… 单抽 <lc> x2 5连抽 <lc> x9 …'],
  ],
  [
    'the luck draw for warheads',
    luckBoard(1),
    [
      '… <lk> +31 <lk> +32 …',
      '<game_bean> <ac> <ws> <frc>',
      '游戏豆x11 瞄准卡x12 许愿石x13 铜鱼竿x14',
      '能量值: 83 召唤1次 <lc> x2 召唤5次 <lc> x9 …',
    ],
  ],
  [
    'missing luck coins',
    () => {
      const award = { type: 1, category: 0, uniqueid: '' };
      return openDialog('VIEW_OPEN_LUCK_DRAW_COST_COIN_DLG', { count: 3, price: 401, award });
    },
    ['<money> 1203Tamsu币 兑换 <lc> 3枚 幸运币'],
  ],
  [
    'luck coins that are too dear',
    () => openDialog('VIEW_OPEN_LUCK_DRAW_TMB_NOT_ENOUGHT', { count: 3, price: 401 }),
    ['<money> <lc>', '1203 3枚', 'Tamsu币 幸运币'],
  ],
  [
    'the prizes of a draw',
    () => {
      const prizes: Def.AwardMap[] = [{ b: 23_000 }, { o: 7 }];
      const awards = prizes.map((award, index) => ({ index, tag: index, award }));
      return openDialog('VIEW_OPEN_LUCK_DRAW_AWARD', { type: 1, category: 0, awards, reward: { lk: 5 } });
    },
    ['<game_bean> <shell> <lk>', '2.3万 7 5'],
  ],
  [
    'past prizes',
    () => {
      winRecords.take(1, [{ category: 2, type: '五连抽', award: { b: 25_100 }, time: 0 }]);
      return openDialog('VIEW_OPEN_COMMON_RECORD_DLG', Def.ENUM_RECORD_TYPE.kLuckDraw);
    },
    ['弹头召唤 五连抽 游戏豆x2.51万 …'],
  ],
  [
    'the forge, for the multiple',
    forge({ forgeType: 1, cur_multiple: 1000, next_multiple: 1200, success_rate: 0.375, fail_times: 2, max_times: 6 }),
    ['… 1000倍', '最大倍率提升至1200倍', '成功率：37.5%', '已失败次数：2次', '第6次必定成功', '<st> 25 /31 …'],
  ],
  [
    'the forge, for the power',
    forge({ forgeType: 2, cur_multiple: 1, next_multiple: 2, curr_value: 120, max_value: 507, rand_value: [5, 45] }),
    ['… 1倍', '最大威力提升至2倍', '单次增加经验:5 ~ 45', '升级还需经验值：387', '120/507', '<st> 25 /31 …'],
  ],
  ['a forged turret', () => openDialog('VIEW_OPEN_FORGE_DIALOG', { cur_multiple: 1000, next_multiple: 1200 }), ['1000倍 1200倍']],
];

// ---- activities

const head = { banner: '', rulestr: '', status: 3, remain: 0, start_time: 0, end_time: 0 };
const page =
  <K extends PageKind>(type: K, name: string, data: TemplatePages[K]) =>
  (): Promise<Node> => {
    HallModel.activeInfo = assign(new Def.LUAACTIVEINFO(), { id: 1, type, data });
    return openPrefab(`prefab/active/${name}`);
  };
const { ENUM_LUA_ACTIVE_TYPE: Template } = Def;
const plan = (type: number, price: number, multiple: number, b: number) => ({
  type,
  price,
  list: [{ multiple, state: 1, awards: { b } }],
});
const fund = { rulestr: '', common: { min_multiple: 800 }, plus: plan(1, 601, 100, 31_000), alpha: plan(2, 1203, 200, 72_000) };
const wished = { wishid: 1, category: 1, award: { b: 21_000 }, score: 31_000, target: 18 };

const activities: Reading[] = [
  [
    'tasks, in stages and single',
    page(Template.TASK_TEMPLATE, 'prefab_active_task_tempLate', {
      ...head,
      tasks: [
        [
          { id: 1, status: 2, schedule: 4, target: 11, desc: 'X', award: { b: 2100, ac: 3 } },
          { id: 2, category: 1, status: 2, schedule: 40, target: 110, desc: 'Y', award: { o: 7 } },
          { id: 3, category: 1, status: 2, schedule: 40, target: 220, desc: 'Z', award: { o: 9 } },
        ],
      ],
    }),
    ['Y 110 220', '<shell>', '7', '40/220', '<game_bean> <ac> X', '2100 3 4/11'],
  ],
  [
    'collected items for goods',
    page(Template.EXCHANGE_TEMPLATE, 'prefab_active_exchange_tempLate', {
      ...head,
      collection: {
        packs: [{ type: 3002, amount: 7 }],
        list: [{ id: 1, consume: { zz: 5 }, goods: { cc: 2 }, limit: 9, current: 3, state: 0 }],
      },
    }),
    ['当前拥有 <zz>', '7', '<zz> <cc> …', '5 2', '… 剩余兑换次数:6'],
  ],
  [
    'the plans of the growth fund',
    page(Template.GROWTH_FUND, 'prefab_active_growth_fund_choose', { ...fund, state: 0 }),
    [
      '进阶基金 至尊基金',
      '100 x3.1万 200 x7.2万',
      '<tamsu_coins> 601 <tamsu_coins> 1203',
      '成长基金仅可以购买一次（炮台倍率≤800可购买）',
    ],
  ],
  [
    'the plan that was bought',
    page(Template.GROWTH_FUND, 'prefab_active_graw_fund_task', { ...fund, state: 2 }),
    ['炮台倍率到达200', '7.2万'],
  ],
  [
    'a ranking',
    async () => {
      const rank = { type: 100, value: 863, rank: 5, list: [{ ...card('鲸'), rank: 1, value: 917, rate: 72 }] };
      const ranking = { ...head, rank, issue: { index: 1, current: 1 }, dates: [] };
      const node = await page(Template.RANK_TEMPLATE, 'prefab_active_rank_tempLate_list', ranking)();
      advance(100);
      const list = [1, 2].map(place => ({
        rank: [place, place] as [number, number],
        award: [{ index: 1, amount: 5100 * place }],
      }));
      dispatchEvent('NTF_UPDATE_RANK_AWARD', { activeId: HallModel.activeInfo.id, list, assets: {} });
      return node;
    },
    ['… 排名:5 活动积分:863', '积分:917 5100', '积分:0 1.02万'],
  ],
  [
    'lucky numbers',
    page(Template.ANNUAL_NAFU, 'AnnualActive/prefab_active_annual_nafu', {
      ...head,
      nafu: { issue: 1, chance: 12, pool: 1_234_567 },
    }),
    ['奖金累计:123.45万', '可纳福次数:12'],
  ],
  [
    'what a lucky number brings',
    () => openDialog('VIEW_OPEN_NAFU_AWARD', { numbers: [42], reward: { b: 52_100 } }),
    ['42', '额外奖励:52100游戏豆'],
  ],
  [
    'tasks for a turret',
    page(Template.BATTERY_TASK, 'BatteryTask/prefab_active_battery_task', {
      remain: 900,
      rulestr: '',
      beginger: {
        jackpot: { current: 1, task: { id: 1, status: 2, schedule: 3, target: 7 } },
        days: [
          {
            red: 0,
            task: { id: 2, status: 2, schedule: 1, target: 3 },
            tasks: [{ id: 3, status: 2, schedule: 14, target: 30, icon: '', desc: '捕获30条鱼', award: { b: 2100 } }],
          },
        ],
      },
    }),
    ['当日任务 1/3', '捕获30条鱼 <game_bean>', '14/30 +2100', '领取(3 / 7)'],
  ],
  [
    'a wish for the anniversary',
    page(Template.ANNUAL_WISH, 'AnnualActive/prefab_active_annual_wish', {
      ...head,
      state: 1,
      wish: { current: 31_000, score: 52_000, schedule: 3, target: 10, award: { whg: 2 } },
    }),
    ['黄金弹头 3.1万/5.2万', '3/10', 'x 2'],
  ],
  [
    'the wishes to choose from',
    () => openDialog('VIEW_OPEN_ANNUAL_WISH_LIST_DLG', { activeId: 1, data: [wished] }),
    ['… 每日捕鱼获取许愿积分3.1万', '… 累计18天（365天内完成）', '… 游戏豆x2.1万', 'x 2.1万 …'],
  ],
  [
    'the question before a wish',
    () => openDialog('VIEW_OPEN_ANNUAL_WISH_CONFIRM_DLG', { activeId: 1, ...wished }),
    ['x 2.1万 …', '（每日许愿积分3.1万，累计完成18天）'],
  ],
  [
    'a duel',
    page(Template.ANNUAL_DUAL_MEET, 'AnnualActive/prefab_active_annual_dual_meet', {
      ...head,
      state: 3,
      annual: {
        task: {
          schedule: 610_000,
          list: [
            [500_000, 21],
            [1_100_000, 34],
          ],
        },
        battle: {
          remain: 900,
          goal: 57,
          myself: { schedule: 91_000, userinfo: card('甲') },
          rival: { schedule: 62_000, userinfo: card('乙') },
        },
      },
    }),
    ['捕鱼积分:61万 今日瓜分:57周年币（对战中）', '目标:50万', '… <jnb> x21', '目标:110万 甲 乙', '… <jnb> x34', '9.1万 6.2万 …'],
  ],
  [
    'the new-year shop',
    page(Template.NEW_YEAR_SHOP, 'prefab_active_new_year_shop', {
      ...head,
      lists: [
        { key: '0', goods: { ac: 13 }, des: '', off: 3.5, price: 102, cost: 35, buys: 0, limit: 2 },
        { key: 'prayer', goods: {}, des: '', off: 10, price: 50, cost: 21, buys: 0, limit: 2 },
      ],
    }),
    ['3.5折', '瞄准卡x13', '<tamsu_coins> 35 102', '刷新 <tamsu_coins> 21'],
  ],
];

// ---- at the table

const speedTip = (battery: number) => (): Promise<Node> => {
  const user = new KKFISHUSERINFO();
  user.userInfo.battery = battery;
  GameModel.userList.set(AccountModel.myId, user);
  const turret = { player_id: AccountModel.myId, canon_mul: 1500, canon_pow: 2 };
  GameModel.allPlayerBoardInfo = [assign(new Def.KKPLAYERBOARDINFO(), turret)];
  return openDialog('VIEW_OPEN_BATTERY_SPEED_TIP');
};
const cat = (open: () => Promise<Node>) => (): Promise<Node> => {
  const game = { nowMoney: 18_100, nextMoney: 36_300, baseMoeny: 700, curCount: 2, totalCount: 5 };
  GameModel.setFortuneCatInfo(GameModel.myRealSeat, assign(new Def.KKFORTUNECATINFO(), game));
  return open();
};
const pirates = (tab: Def.ENUM_PIRTRE_TYPE, set: () => void) => (): Promise<Node> => {
  set();
  return openDialog('VIEW_OPEN_PIRATE_TREASURE_DLG', tab);
};
function seekGold(): void {
  const award = Array.from({ length: 10 }, (_, i) => ({ b: 10 + i }));
  const detail = ['青铜', '白银', '黄金'].map((name, i) => ({ type: i + 1, name, award, score: 2100 * 5 ** i }));
  assign(GameModel.pointLotteryInfo, { score: 3400, sch: 3, target: 5, canAward: false, detail });
}

const table: Reading[] = [
  [
    'warheads from energy: the metal',
    () => openDialog('VIEW_OPEN_WARHEAD_EXCHANGE_DLG', { list: [110, 520, 2530, 10_400], count: 1680 }),
    ['青铜弹头 白银弹头 黄金弹头 紫金弹头', '<whe> 110 <whe> 520 <whe> 2530 <whe> 1.04万', '拥有 <whe> 1680 …'],
  ],
  [
    'warheads from energy: how many',
    () => {
      HallModel.warheadEneryCfg = { count: 1680, list: [110, 520].map((use, fid) => ({ use, fid })) };
      return openDialog('VIEW_OPEN_WARHEAD_FRAGMENT_SYN', { index: 1, myCount: 1680, whKey: 'whs' });
    },
    ['<whe> <whs>', '弹头能量 白银弹头', '520/1680 1'],
  ],
  [
    'warheads from those of the metal below',
    () => {
      HallModel.WarheadExchangeInfo = { ec: 0, exc_cfg: [assign(new Def.KKEXCCFG(), { product_id: 4107, price_amount: 5 })] };
      return openDialog('VIEW_OPEN_WARHEAD_EXCHANGE', 4107);
    },
    ['<whb> <whs>', '青铜弹头 白银弹头', '5/17 1'],
  ],
  [
    'warheads from fragments',
    () => {
      HallModel.warheadSynCfg = { pwg: { award: null, fid: 1, own: 125, use: 11 } };
      return openDialog('VIEW_OPEN_HALL_WARHEAD_SYN', 1107);
    },
    ['名称 黄金弹头', '当前拥有 125个', '11  合成'],
  ],
  [
    "the pirates' ships",
    pirates(Def.ENUM_PIRTRE_TYPE.call, () => {
      const ship = (id: number, name: string, rudder: number) => ({ id, name, rudder, checked: id === 1 });
      GameModel.pirateCfg = { score: 243, piraList: [ship(1, '疾风号', 21), ship(2, '霸王号', 103)] };
    }),
    ['… 疾风号 霸王号', '<sr> 14 召唤消耗: <sr> 21 召唤消耗: <sr> 103', '当前最高海盗积分:243 …'],
  ],
  [
    "the pirates' treasure",
    pirates(Def.ENUM_PIRTRE_TYPE.seek, () => assign(GameModel.treasureInfo, { score: 312, times: 2, award: { b: 1700 } })),
    ['… 今日最高宝藏积分:312 …', '游戏豆x1700', '<cbp> 8 …', '还可以探秘2次 …'],
  ],
  [
    "the pirates' ranking",
    pirates(Def.ENUM_PIRTRE_TYPE.rank, () => {
      const list = [1820, 940, 730].map((value, i) => ({ ...card(`P${i + 1}`), rank: i + 1, value, change: 0 }));
      const award: PirateBand[] = [
        { rank: [1, 1], award: { b: 36_000, o: 61 }, score: 0 },
        { rank: [2, 2], award: { b: 21_000 }, score: 0 },
        { rank: [3, 3], award: { b: 12_000 }, score: 0 },
        { rank: [4, 10], award: { b: 9100 }, score: 307 },
      ];
      GameModel.treasureRankList = { list, award, rank: 5, scores: [120, 311] };
    }),
    ['总分:1820 3.6万 61', '总分:730 1.2万', '进入前10所需分数: <game_bean>', '总分:307 9100', '… 今日排行总分:431(第5名) …'],
  ],
  [
    "the sea god's wheels",
    () => {
      const base = Array.from({ length: 8 }, (_, i) => ({ b: 11 + i }));
      HallModel.worldBossDlgDetail = { multi: [1, 2, 3, 4, 5, 6, 7, 8], base };
      return openDialog('NTF_SHOW_WORLD_BOSS_AWARD_DLG');
    },
    ['x11', 'x18 x1倍 x12', 'x8倍 x2倍', '… x17 x7倍 抽奖 x3倍 x13 …', 'x6倍 x4倍', 'x16 x5倍 x14', 'x15'],
  ],
  [
    'who has hurt the sea god',
    async () => {
      const dialog = await openDialog('VIEW_OPEN_WORLD_BOSS_DIALOG');
      advance(100);
      dialog.get(WorldBossDlg)!.curIndex = 3;
      const list = [{ ...card('浪'), rank: 4, value: 17_200, change: 0, award: { b: 81_000 } }];
      dispatchEvent('EVT_UPDATE_WORLD_BOSS_RANK_INFO', {
        types: [],
        data: { type: RankType.WORLD_BOSS_DAMAGE_RANK, rank: 7, list },
      });
      return dialog;
    },
    ['… 排名 玩家信息 累计伤害 奖励', '4 浪 1.72万 <game_bean> x8.1万', '我的排名: 7 …'],
  ],
  [
    "the cat's boxes",
    cat(() => openDialog('NTF_OPEN_FORTUNE_CAT_LAYER')),
    ['[第2/5轮]本轮猜对可积攒奖励 现在撤退可得奖励: 18100', '<coin> 36300 …'],
  ],
  ['leaving the cat', cat(() => openPrefab('game/prefabVORN/prefab_fortuneCat_tip')), ['<coin> 18800']],
  [
    'what the elves held',
    async () => {
      const won = await openPrefab('game/prefabVORN/thiefElves/prefab_thief_evles_award_item');
      won.get(ThiefElvesAward)!.refresh({ c: 32_400, sr: 4, cbp: 1 }, false);
      return won;
    },
    ['<c> <sr>', 'x3.24万 x4', '<cbp>', 'x1'],
  ],
  ['a shot with the speed skill', speedTip(2), ['(当前消耗1500x6=9000/每炮子弹)']],
  [
    'the second prize for a riddle',
    async () => {
      const won = await openPrefab('game/prefabVORN/prefab_moonday_result_bingo');
      won.get(MidAutumnBingo)!.init({ right: true, level: 2, award: 81_000 });
      return won;
    },
    ['<word_2>', '81000'],
  ],
  [
    'the way to a treasure',
    async () => {
      seekGold();
      const drawer = await openPrefab('game/prefabVORN/pointLottery/prefab_game_lottery_item');
      drawer.get(GameLotteryItem)!.refreshView();
      return drawer;
    },
    ['<g> 3400', '黄金鱼 3 / 5'],
  ],
  [
    "the sea god's fight",
    () => {
      const rest = { bossHP: [0, 60, 100].map(left => [100, left]), otherRank: [] };
      GameModel.worldBossInfo = assign(new Def.KKWORLDBOSSPANELINFO(), { damage: 34_500, myRank: 3, bossState: 2, ...rest });
      AccountModel.myUserInfo.nick = '浪';
      return openPrefab('game/prefabVORN/worldBoss/prefab_world_boss_panel');
    },
    ['x2', '浪 收集三晶石', '3.45万'],
  ],
  [
    'the treasures for gold points',
    () => {
      seekGold();
      return openDialog('NTF_OPEN_POINT_LOTTERY_LAYERY');
    },
    ['… x19 x10', 'x17 青铜宝藏 x12', '… 黄金鱼数量不足 …', '积分 3400/2100 黄金鱼: 3 / 5 …'],
  ],
  [
    'a better treasure within reach',
    () => {
      seekGold();
      return openDialog('NTF_OPEN_POINT_LOTTERY_TIP', { type: 1, index: 0, func: () => {} });
    },
    ['仅差7100黄金积分就可以寻找白银宝藏哦！是否继续寻宝?'],
  ],
  [
    'the winners of the prize pool',
    () => {
      const fish = { fname: '黄金鱼', fscore: 100, ftype: 502, multi: 2500 };
      GameModel.prizeWinList = [{ ...card('猫'), ...fish, prate: 0.025, pchip: 12_500, plevel: 2, time: 0 }];
      return openPrefab('prefab/prize_pool/prefab_prize_pool_winner_list');
    },
    ['… 黄金鱼 2500 二等奖 12500'],
  ],
  [
    'a team',
    () => {
      const members = [12_300, -3100].map((winChip, playerId) => ({ playerId, winChip }));
      for (const { playerId } of members) {
        const user = new KKFISHUSERINFO();
        assign(user.userInfo, { nick: `N${playerId}`, tamsu_id: 1001 + playerId });
        GameModel.userList.set(playerId, user);
      }
      GameModel.teamRoomDetail = { gameBegain: true, minPlayer: 2, teamId: 4207, time: 0, members };
      return openDialog('VIEW_OPEN_TEAM_DETAIL');
    },
    ['小队号：4207', 'N0 N1', '1001 1002 …', '获得 +12300 获得 -3100'],
  ],
];

test.each([...luck, ...activities, ...table])('%s', (_, open, lines) => expectLines(open, lines));

test('the price of a shot with the speed skill is the one that the server takes, for every turret', async () => {
  const { turretSkinInfo } = GameConfig;
  expect(turretSkinInfo.length).toBeGreaterThan(10);
  for (const { battery_id: turret, battery_nick: name } of turretSkinInfo) {
    const factor = 2 * priceOf(gameFiles.skin(turret));
    expect(texts(await speedTip(turret)()), name).toContain(`(当前消耗1500x${factor}=${1500 * factor}/每炮子弹)`);
  }
});
