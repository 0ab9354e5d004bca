import { call } from '#server/caller';
import { all, props, type Ready, turret } from './has.ts';
import { meetTroubles } from './troubles.ts';

/** Makes each attempt to forge succeed. */
const lucky: Ready = ({ game }) => {
  game.world.random = () => 0;
};

meetTroubles([
  { taps: 'luckDraw > one', path: '/smallgame/roulette/draw' },
  { taps: 'luckDraw > five', path: '/smallgame/roulette/draw', ready: props({ lc: 5 }) },
  { taps: 'luckDraw > five > 确 认', path: '/smallgame/roulette/draw' },
  { taps: 'luckDraw > 弹头召唤 > one', path: '/smallgame/roulette/draw', ready: props({ lc: 6 }) },
  {
    taps: '@14/1/106 > prefab_active_picture > startBtn',
    path: '/smallgame/world/boss/award/claim',
    ready: props({ wbw: 1 }),
  },
  { taps: 'forge > 锻 造', path: '/smallgame/forgebat', ready: all(turret(1000, 3), lucky) },
  { taps: 'forge > 威力锻造 > 锻 造', path: '/smallgame/forgebat', ready: all(turret(1000), lucky) },
  { taps: 'wealth > 许 愿 > 3万游戏豆 > wish', path: '/smallgame/wish/pray', ready: props({ ws: 3 }) },
  {
    taps: 'wealth > 许 愿 > 许愿记录 > 中奖记录 > 领取奖励',
    path: '/smallgame/wish/award',
    ready: ({ dev }) => dev('wish-win', { gid: 2 }),
  },
  { taps: 'wealth > 钓 鱼 > 每日福利', path: '/smallgame/angle/free' },
  { taps: 'wealth > 钓 鱼 > frb > 抛竿', path: '/smallgame/angle/rod', ready: props({ frb: 1 }) },
  { taps: 'wealth > 钓 鱼 > frb > 抛竿 > 加速', path: '/smallgame/angle/lure', ready: props({ frb: 1, fl: 50 }) },
  { taps: 'wealth > 礼 金 > timeAward', path: '/smallgame/online/reward/v1', ready: ({ dev }) => dev('online-time') },
  {
    taps: 'wealth > 礼 金 > gift',
    path: '/smallgame/online/gift/v1',
    ready({ game, who, dev }) {
      dev('online-time');
      call(game, 'POST', '/smallgame/online/reward/v1', who);
      dev('day', { days: 31 });
    },
  },
]);
