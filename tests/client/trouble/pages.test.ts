import { all, props } from './has.ts';
import { meetTroubles } from './troubles.ts';

/** Gives the player a prop and a wish prize, so that the backpack and the records are not empty. */
const ready = all(props({ ac: 5 }), ({ dev }) => dev('wish-win', { gid: 1 }));

/** Buttons and tabs that only show something, with their requests. */
const PAGES = {
  shop: '/smallgame/products',
  forge: '/smallgame/forgecfg',
  rank: '/smallgame/rank/list',
  active: '/smallgame/activity/list',
  exchange: '/smallgame/exchangecfg',
  wealth: 'MSGID_SMALL_GAME_QX_TASK_SCHEDULE',
  team: 'MSGID_SMALL_GAME_QX_PRIVATE_LIST',
  pack: '/smallgame/packs',
  mail: '/smallgame/mail/list',
  noble: '/smallgame/noble/level/cfg',
  monthCard: '/smallgame/gift/info',
  luckDraw: '/smallgame/roulette/info',
  dailyGift: '/smallgame/gift/info',
  'world_boss > 奖励榜单': '/smallgame/rank/list',
  'world_boss > 伤害榜单': '/smallgame/rank/list',
  'selectBtn > set > 健康游戏>>': '/smallgame/antiaddi/cfg/v3',
  'selectBtn > sign': '/smallgame/sign30/cfg',
  '@14/1/106 > prefab_active_picture': '/smallgame/world/boss/award/cfg',
  'forge > 威力锻造': '/smallgame/forgecfg',
  'rank > 弹头榜': '/smallgame/rank/list',
  'rank > 收获榜': '/smallgame/rank/list',
  'rank > 收获榜 > 查看奖励': '/smallgame/rank/awards',
  'exchange > 话 费': '/smallgame/exchangecfg',
  'exchange > 兑换记录': '/smallgame/exchangerecord/v1',
  'wealth > 许 愿': '/smallgame/wish/list',
  'wealth > 许 愿 > 3万游戏豆 > 往期揭晓': '/smallgame/wish/playback',
  'wealth > 许 愿 > 许愿记录': '/smallgame/wish/record',
  'wealth > 钓 鱼': '/smallgame/angle/garden',
  'wealth > 钓 鱼 > 奖励列表': '/smallgame/angle/awards',
  'wealth > 钓 鱼 > 钓鱼记录': '/smallgame/records/angle',
  'wealth > 礼 金': '/smallgame/online/info',
  'noble > 福 利': '/smallgame/noble/welfare/cfg',
  'luckDraw > 弹头召唤': '/smallgame/roulette/info',
  'luckDraw > 中奖记录': '/smallgame/records/roulette',
  'pack > 分 解': '/smallgame/recycle/prop/list/v1',
  'active > 周年纳福': '/smallgame/activity/annual-nafu/info',
  'active > 周年许愿': '/smallgame/activity/annual-wish/info',
  'active > 周年许愿 > 弹头': '/smallgame/activity/annual-wish/list',
  'active > 周年积分赛': '/smallgame/activity/annual-score/info',
  'active > 周年好礼': '/smallgame/activity/collection/info',
  'active > 纳福榜': '/smallgame/activity/rankinfo',
  'active > 游戏公告': '/smallgame/activity/info',
  'active > 游戏公告 > 防骗提醒': '/smallgame/activity/info',
  '@23/2/402 > 新手试炼': '/smallgame/activity/taskinfo',
  '@23/2/402 > 扬帆起航 > 七日任务': '/smallgame/activity/beginner/info',
  'prize_pool > 中奖名单': '/smallgame/pprecord',
  'room_4 > 点击参与 赢巨奖 > 中奖名单': '/smallgame/pprecord',
  'room_1 > turretTouch > 换炮': '/smallgame/batterys/v1',
};

meetTroubles(Object.entries(PAGES).map(([taps, path]) => ({ taps, path, reads: true, ready })));
