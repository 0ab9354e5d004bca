import { props, type Ready, turret } from './has.ts';
import { meetTroubles } from './troubles.ts';

/** Tests actions at the tables, and socket messages of the hall. */

/** The player has completed the task of the first room. */
const task: Ready = ({ record }) => {
  record.tasks = { 1100: { id: 7, fish: 121, target: 5, done: 5, award: { o: 4, ac: 1 } } };
};
const wardrobe: Ready = ({ dev }) => {
  for (const skin of [5, 3]) dev('turret', { skin, days: -1 });
};

meetTroubles([
  { taps: 'wealth > 领取奖励', path: 'MSGID_SMALL_GAME_QX_TASK_AWARD' },
  {
    taps: 'room_1 > seek > awardBtn',
    path: '/smallgame/gold/claim',
    ready: ({ dev }) => dev('gold-points', { points: 1_000_000, fish: 5 }),
  },
  { taps: 'room_2 > treBtn > 开始探秘', path: 'MSGID_FISH_GAME_TREASURE_MAP', ready: props({ cbp: 13 }) },
  {
    taps: 'room_2 > treBtn > 开始探秘 > 还可以探秘2次… > 收下奖励',
    path: 'MSGID_FISH_GAME_TREASURE_MAP',
    ready: props({ cbp: 13 }),
  },
  { taps: 'room_1', path: 'MSGID_SMALL_GAME_QX_SIGN_UP', reads: true },
  { taps: 'team > create', path: 'MSGID_SMALL_GAME_QX_CREATE_TEAM', reads: true },
  { taps: 'room_1 > 冰冻', path: 'MSGID_FISH_GAME_SKILL_FREEZE', reads: true, plays: true },
  { taps: 'room_1 > 召唤', path: 'MSGID_FISH_GAME_SKILL_CALL', reads: true, plays: true },
  { taps: 'room_1 > selectBtn > btnShop > 贝 壳 > 20贝壳 > 兑换', path: '/smallgame/buyconchbybean' },
  { taps: 'room_1 > selectBtn > btnShop > 道 具 > 10张瞄准卡 > buy', path: '/smallgame/buyprop' },
  { taps: 'room_1 > selectBtn > btnShop > 游戏豆 > 6万游戏豆', path: '/app/pay/xiaomi/get-order' },
  { taps: 'room_1 > 领豆 > btn_fortune > 领取奖励', path: 'MSGID_SMALL_GAME_QX_TASK_AWARD' },
  {
    taps: 'room_3 > panel > 奖励榜单',
    path: '/smallgame/rank/list',
    reads: true,
    ready: ({ dev }) => dev('boss', { seconds: 5 }),
  },
  {
    taps: 'room_2 > changeBtn > 黑金霸王号',
    path: 'MSGID_FISH_GAME_PIRATE_SHIP',
    reads: true,
    ready: props({ sr: 120 }),
  },
  { taps: 'room_2 > changeBtn > 海盗宝藏榜', path: '/smallgame/rank/pirate', reads: true, ready: props({ sr: 120 }) },
  { taps: 'room_1 > 解锁', path: 'MSGID_FISH_GAME_UNLOCK_MULTIPLE', ready: turret(300) },
  { taps: 'room_1 > turretTouch > 换炮 > 体验卡 > 虚空猎手 > use', path: '/smallgame/consumepack', ready: props({ vh7: 2 }) },
  { taps: 'room_1 > topBtn', path: 'MSGID_SMALL_GAME_QX_TASK_AWARD', ready: task },
  {
    taps: 'room_1 > gameLayer > prefab_ReliefMoney',
    path: 'MSGID_FISH_GAME_ALMS_HELP',
    ready: ({ record }) => {
      record.bean = 0;
    },
  },
  { taps: 'room_4 > 点击参与 赢巨奖 > 参与抽奖', path: 'MSGID_FISH_GAME_PP_PARTIN', reads: true },
  { taps: 'room_1 > turretTouch > 换炮 > 金猪贺岁 > equip', path: '/smallgame/usebattery', ready: wardrobe },
  { taps: 'room_1 > 弹头 > whs > yes', path: '/smallgame/exchangeobj/v1', ready: props({ whb: 20 }) },
  { taps: 'room_1 > 弹头 > whg > check > yes > whs', path: '/smallgame/exchangeobj/v1', ready: props({ whb: 40, whs: 5 }) },
  { taps: 'room_1 > 弹头 > whe > yes > yes', path: '/smallgame/synthesis/warhead/makeup', ready: props({ whe: 2000 }) },
  { taps: 'room_2 > callBtn', path: 'MSGID_FISH_GAME_PIRATE_SHIP', ready: props({ sr: 120 }) },
]);
