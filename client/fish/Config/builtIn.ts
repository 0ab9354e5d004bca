/** Tables that are part of the client. Each function creates a new table, so that callers can change it. */
import { ENUM_SELF_LOCATION } from '#main/Core/BaseDef';
import {
  ENUM_FISH_KIND,
  ENUM_GAME_BUBBLE_TYPE,
  ENUM_GIFT_PACK_TYPE,
  ENUM_NEW_PLAYER_GUIDE_ID,
  ENUM_WARHEAD_TYPE,
  FISH,
  type GAMEBUBBLECFG,
  type KKGIFTPACKRESINFO,
  type KKPLAYEREICFG,
  type KKPROPKEYTOID,
  type KKSKILLCFG,
  type KKSTAIRCHARGE,
  type KKUNFORCEGUIDEINFO,
  type KKUNLOCKLOCKFUNCITON,
  type KKWARHEADCONFIG,
  SKILL_ID,
} from '../Core/AppDef.ts';
import * as RES from '../Core/AppRes.ts';
import type { FishRow } from './rows.ts';

/** The index of a skill in this list is its id. */
export const skills = (): KKSKILLCFG[] => [
  { id: SKILL_ID.ac, key: 'ac', res: 'fish_skill_ac', colTime: 20, costNum: 2, name: '瞄准' },
  { id: SKILL_ID.fc, key: 'fc', res: 'fish_skill_fc', colTime: 15, costNum: 3, name: '冰冻' },
  { id: SKILL_ID.cc, key: 'cc', res: 'fish_skill_cc', colTime: 20, costNum: 2, name: '召唤' },
  { id: SKILL_ID.sc, key: 'sc', res: 'fish_skill_sc', colTime: 20, costNum: 6, name: '狂暴' },
];

const emoji = (key: string, prefab: string, audioReds: string): KKPLAYEREICFG => ({
  key,
  costNum: 2,
  actRes: `game/prefabVORN/prefab_biaoqing_${prefab}`,
  audioReds,
});

export const emojis = (): KKPLAYEREICFG[] => [
  emoji('ei1', 'aixin', RES.FISH_MUSIC_EMOJI_LOVE),
  emoji('ei2', 'anger', RES.FISH_MUSIC_EMOJI_BOOM),
  emoji('ei3', 'good', RES.FISH_MUSIC_EMOJI_GOOD),
  emoji('ei4', 'fist', RES.FISH_MUSIC_EMOJI_BOXING),
];

const warhead = (step: number, metal: string, letter: string, figure: string, fragment: string): KKWARHEADCONFIG => ({
  productId: 4105 + step,
  name: `${metal}弹头`,
  type: step as ENUM_WARHEAD_TYPE,
  key: `wh${letter}`,
  dragNames: [`Nbomb_${figure}_ready`, `Nbomb_${figure}_launch`],
  fragmentsInfo: { productType: 1104 + step, res: fragment, key: `pw${letter}` },
});

export const warheads = (): KKWARHEADCONFIG[] => [
  warhead(ENUM_WARHEAD_TYPE.bronze, '青铜', 'b', 'copper', RES.FISH_WAR_HEAD_BRONZE_FRAG),
  warhead(ENUM_WARHEAD_TYPE.silver, '白银', 's', 'silver', RES.FISH_WAR_HEAD_SLIVER_FRAG),
  warhead(ENUM_WARHEAD_TYPE.gold, '黄金', 'g', 'gold', RES.FISH_WAR_HEAD_GOLD_FRAG),
  warhead(ENUM_WARHEAD_TYPE.diamond, '紫金', 'd', 'diamond', RES.FISH_WAR_HEAD_DIAMOND_FRAG),
];

/** The kind of each fish, by the number of its picture. All others are normal fish. */
export const fishKinds = (): Record<number, ENUM_FISH_KIND> => ({
  [FISH.TRIO]: ENUM_FISH_KIND.triDouble,
  [FISH.QUARTET]: ENUM_FISH_KIND.forDouble,
  [FISH.LIGHTNING]: ENUM_FISH_KIND.bolt,
  [FISH.ICE]: ENUM_FISH_KIND.frozen,
  [FISH.BOMB]: ENUM_FISH_KIND.boom,
  [FISH.KING]: ENUM_FISH_KIND.king,
  [FISH.WARHEAD_SHARK]: ENUM_FISH_KIND.warhead,
  [FISH.CROWN]: ENUM_FISH_KIND.crown,
  [FISH.TICKET]: ENUM_FISH_KIND.fuka,
  380: ENUM_FISH_KIND.fuka,
  390: ENUM_FISH_KIND.fuka,
  [FISH.BUBBLE]: ENUM_FISH_KIND.bubble,
  [FISH.OCTOPUS_CAPTAIN]: ENUM_FISH_KIND.boss,
  [FISH.MERMAID]: ENUM_FISH_KIND.boss,
  [FISH.DRAGON]: ENUM_FISH_KIND.boss,
  501: ENUM_FISH_KIND.gold,
  502: ENUM_FISH_KIND.gold,
  503: ENUM_FISH_KIND.gold,
  504: ENUM_FISH_KIND.gold,
  505: ENUM_FISH_KIND.gold,
  506: ENUM_FISH_KIND.gold,
});

const range = (from: number, to: number): number[] => Array.from({ length: to - from + 1 }, (_, i) => from + i);

/** The pictures of fish in tasks. `fish0` is used for fish without their own picture, and for the two that carry riddles. */
export function taskIcons(table: Record<string, FishRow>): { fish: Record<string, string> } {
  const folder = '/common/taskVORN/iconVORN/task_icon_';
  const drawn = Object.values(table).filter(({ type, res }) => type === res && type !== FISH.MOON_CAKE && type !== FISH.RIDDLE);
  return {
    fish: {
      fish0: `${folder}func2_vorn`,
      ...Object.fromEntries(drawn.map(({ type }) => [`fish${type}`, `${folder}fish${type}_vorn`])),
    },
  };
}

/** Minimum experience of each level, starting with level 1. */
export function levelExp(): number[] {
  const levels = [0];
  const climb = (count: number, step: number): void => {
    for (let i = 0; i < count; i++) levels.push(levels[levels.length - 1] + step);
  };
  climb(4, 200);
  climb(3, 400);
  levels.push(2500, 3500, 5000, 15000, 50000);
  climb(17, 50000);
  climb(10, 100000);
  climb(10, 200000);
  climb(10, 300000);
  climb(10, 400000);
  climb(30, 1500000);
  return levels;
}

export function functionsToOpen(): KKUNLOCKLOCKFUNCITON[] {
  const guide = ENUM_NEW_PLAYER_GUIDE_ID;
  const row = (name: string, guideId: ENUM_NEW_PLAYER_GUIDE_ID, nameIconLabel = '', flagIcon = ''): KKUNLOCKLOCKFUNCITON => ({
    name,
    guideId,
    nameIconLabel,
    flagIcon,
  });
  return [
    row('auto_shot_multiple', guide.autoFire, RES.FISH_FUNC_UNLOCK_AUTOFIRE, RES.FISH_HALL_SHOP_TURRET_DF),
    row('build_battery_multiple', guide.buildBattery, RES.FISH_FUNC_UNLOCK_BUILDTURRET_MUl, RES.FISH_FUNC_UNLOCK_FLAG_MUL),
    row('upGradeContent', guide.upGrade),
    row('warhead', guide.warhead),
    row('build_battery_power', guide.buildBattery, RES.FISH_FUNC_UNLOCK_BUILDTURRET_POW, RES.FISH_FUNC_UNLOCK_FLAG_POW),
    row('daily_task_multiple', guide.dailyTask, RES.FISH_FUNC_UNLOCK_DAILY_TASK, RES.FISH_FUNC_UNLOCK_FLAG_DAILY_TASK),
    row('emoji_interact', guide.unKnow, RES.FISH_FUNC_UNLOCK_EMOJI, RES.FISH_FUNC_UNLOCK_FLAG_EMOJI),
  ];
}

/** If several guides are waiting, the one with the lowest `priority` is shown first. */
export function unforcedGuides(): KKUNFORCEGUIDEINFO[] {
  const guide = ENUM_NEW_PLAYER_GUIDE_ID;
  const { game, hall, unknown } = ENUM_SELF_LOCATION;
  const rows: [ENUM_NEW_PLAYER_GUIDE_ID, ENUM_SELF_LOCATION, number][] = [
    [guide.redEnvelope, game, 1],
    [guide.upGrade, game, 2],
    [guide.seaUseBatSpeed, game, 3],
    [guide.warhead, game, 4],
    [guide.vilUseBatSpeed, game, 5],
    [guide.warheadSyn, game, 6],
    [guide.dailyTask, game, 7],
    [guide.autoFire, game, 8],
    [guide.buildBattery, hall, 9],
    [guide.fishing, unknown, 10],
    [guide.changeShip, game, 1],
    [guide.longPressSkill, game, 10],
  ];
  return rows.map(([id, location, priority]) => ({ id, location, priority }));
}

export function giftPackPictures(): KKGIFTPACKRESINFO[] {
  const pack = ENUM_GIFT_PACK_TYPE;
  const rows: [ENUM_GIFT_PACK_TYPE, string, string][] = [
    [pack.beginer_welfare, RES.FISH_HALL_NOVICE_GIFT_PACK, RES.FISH_HALL_NOVICE_GIFT_PACK_TXT],
    [pack.growth_fund, RES.FISH_HALL_GROWTH_FUNC_GIFT_PACK, RES.FISH_HALL_GROWTH_FUNC_GIFT_PACK_TXT],
    [pack.mid_autumn_score, RES.FISH_HALL_MID_AUTUMN_SCORE_GIFT_PACK, RES.FISH_HALL_MID_AUTUMN_SCORE_GIFT_PACK_TXT],
    [pack.national_day_present, RES.FISH_HALL_NATIONAL_DAY_PRESENT, RES.FISH_HALL_NATIONAL_DAY_PRESENT_TXT],
    [pack.national_day_score, RES.FISH_HALL_NATIONAL_DAY_SCORE, RES.FISH_HALL_NATIONAL_DAY_SCORE_TXT],
    [pack.rechargeOffer, RES.FISH_HALL_PAY_OFFER_GIFT_ICON, RES.FISH_HALL_PAY_OFFER_GIFT_TXT],
    [pack.zhoshengbaibei, RES.FISH_HALL_ZHISHENG_GIFT_ICON, RES.FISH_HALL_ZHISHENG_GIFT_BAI_TXT],
    [pack.zhoshengqianbei, RES.FISH_HALL_ZHISHENG_GIFT_ICON, RES.FISH_HALL_ZHISHENG_GIFT_QIAN_TXT],
    [pack.newPlayer, RES.FISH_HALL_NEW_PLAYER_ICON, RES.FISH_HALL_NEW_PLAYER_TXT],
    [pack.annualActive, RES.FISH_HALL_ANNUAL_ACTIVE_ICON, RES.FISH_HALL_ANNUAL_ACTIVE_TXT],
    [pack.everyDay, RES.FISH_HALL_EVERY_ICON, RES.FISH_HALL_EVERY_TXT],
  ];
  return rows.map(([type, icon, txt]) => ({ type, icon, txt }));
}

export const gameBubbles = (): GAMEBUBBLECFG[] => [
  {
    bType: ENUM_GAME_BUBBLE_TYPE.fishing,
    iconPath: RES.FISH_FORTUNE_GAME_BUBBLE_FISHING,
    txtPath: RES.FISH_FORTUNE_GAME_BUBBLE_FISHING_TXT,
  },
  {
    bType: ENUM_GAME_BUBBLE_TYPE.wish,
    iconPath: RES.FISH_FORTUNE_GAME_BUBBLE_WISH,
    txtPath: RES.FISH_FORTUNE_GAME_BUBBLE_WISH_TXT,
  },
  {
    bType: ENUM_GAME_BUBBLE_TYPE.onlineGiftMoney,
    iconPath: RES.FISH_FORTUNE_GAME_BUBBLE_ONLINE_GIFT,
    txtPath: RES.FISH_FORTUNE_GAME_BUBBLE_ONLINE_GIFT_TXT,
  },
];

export interface RoomFeature {
  name: string;
  des: string;
  icon: string;
}

/** Features of each room, in the order of the hall's room list. */
export function roomFeatures(): RoomFeature[][] {
  const row = (name: string, des: string, icon: string): RoomFeature => ({ name, des, icon });
  const relief = row('系统救济', '房间救济金，每天可领破产补助', RES.FISH_HALL_ROOM_FEAT_ICON);
  const task = row('专属任务', '房间专属任务，完成即可领取奖励', RES.FISH_HALL_ROOM_TASK_ICON);
  return [
    [relief, task],
    [
      relief,
      task,
      row('海盗船', '收集船舵道具，召唤海盗船攻击全屏鱼', RES.FISH_HALL_ROOM_BOAD_ICON),
      row('藏宝图', '收集藏宝图，寻宝探秘获得丰厚奖励', RES.FISH_HALL_ROOM_MAP_ICON),
    ],
    [task],
    [row('黄金鱼奖池', '捕获黄金鱼有机会瓜分奖池', RES.FISH_HALL_ROOM_GOLD_FISH_ICON)],
  ];
}

/** Title and source of turret skins that were only available in events. The key is the turret's id, or −1 for all others. */
export const eventTurrets = (): Record<number, [title: string, way: string]> => ({
  5: ['2019亥猪年专属限定炮台！', '2019.01.01~2019.03.01活动限定,活动结束即停止售卖!'],
  7: ['四季系列炮台,活动专属！', '(2019年6月夺宝活动获得!)'],
  8: ['TamsuMorvat专属炮台,活动专属！', '(2019年8月Morvat专属活动可获得!)'],
  9: ['四季系列炮台,活动专属！', '(2019年9月中秋活动获得!)'],
  [-1]: ['活动专属炮台,已停止售卖！', '(参与活动, 即有机会获取奥!)'],
  11: ['2020庚子鼠年专属特供!', '2020年参与春节活动获得！'],
  12: ['2020中秋特供!', '2020年参与中秋活动获得！'],
});

export const firstPurchases = (): string[] => range(1, 12).map(n => `dou${n}`);

export function stairCharge(): KKSTAIRCHARGE[] {
  const rows = [
    [888, 1488, 2888],
    [1000, 1650, 3200],
    [1400, 2250, 4500],
    [1800, 3000, 5800],
    [2700, 4500, 8888],
    [2700, 4500, 8888],
    [2700, 4500, 8888],
  ];
  return rows.map(([charge5, charge10, charge20], i) => ({ day: i + 1, charge5, charge10, charge20 }));
}

export const propIds = (): KKPROPKEYTOID[] => [
  { id: 1001, key: 'sc' },
  { id: 1002, key: 'fc' },
  { id: 1003, key: 'ac' },
  { id: 1004, key: 'cc' },
  { id: 1006, key: 'st' },
];
