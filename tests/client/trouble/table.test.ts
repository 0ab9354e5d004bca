import { props, turret } from './has.ts';
import { meetTroubles } from './troubles.ts';

/** At the tables, and what goes over the link. */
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
  { taps: 'room_1 > 解锁', path: 'MSGID_FISH_GAME_UNLOCK_MULTIPLE', ready: turret(300) },
  { taps: 'room_1 > turretTouch > 换炮 > 体验卡 > 虚空猎手 > use', path: '/smallgame/consumepack', ready: props({ vh7: 2 }) },
  { taps: 'room_2 > callBtn', path: 'MSGID_FISH_GAME_PIRATE_SHIP', ready: props({ sr: 120 }) },
]);
