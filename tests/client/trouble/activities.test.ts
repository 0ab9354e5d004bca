/*
 * Lists ways to claim, draw, buy or exchange something in the activities, and hands them to
 * `meetTroubles`. A row consists of the taps that lead to a request, the path of this request and,
 * where the player needs something first, a `ready` function that prepares the account on the
 * server. Rows may share a path, because different buttons can send the same request.
 */
import { call } from '#server/caller';
import { activity, all, props, turret } from './has.ts';
import { meetTroubles } from './troubles.ts';

// Preparations have to fit the taps: a row that taps `claim` needs enough progress for a reward,
// for example 600 fish. `all` joins two preparations where an activity and props are both needed.
meetTroubles([
  { taps: '@14/1/101 > claim', path: '/smallgame/activity/rewardtask', ready: activity(101, { fish: 600 }) },
  {
    taps: '@14/1/102 > poster > 点击单个贝壳进行抽奖 > shell2',
    path: '/smallgame/activity/rewardfeedback',
    ready: activity(102),
  },
  { taps: '@14/1/104 > 签 到', path: '/smallgame/activity/luckynumber/draw', ready: activity(104) },
  { taps: '@14/1/105 > 使用道具>> > 使 用', path: '/smallgame/consumepack', ready: props({ dc: 3 }) },
  { taps: '@14/1/202 > article > buy', path: '/smallgame/activity/mystery/buy', ready: activity(202) },
  { taps: '@14/1/202 > 免费刷新', path: '/smallgame/activity/mystery/buy', ready: activity(202) },
  {
    taps: '@14/1/202 > renew > 确 认',
    path: '/smallgame/activity/mystery/buy',
    ready(player) {
      // `activity` returns a function, which is called by hand here because a second step follows
      // it.
      activity(202)(player);
      // The first refresh is free and belongs to the row above. It is used up on the server before
      // the taps, so that the page offers `renew` with its price and a confirmation.
      const prayer = { ...player.who, activityid: 202, index: 'prayer', amount: 1 };
      call(player.game, 'POST', '/smallgame/activity/mystery/buy', prayer);
    },
  },
  {
    taps: '@14/1/203 > 兑 换',
    path: '/smallgame/activity/collection/exchange',
    ready: all(activity(203), props({ zz: 900 })),
  },
  { taps: '@14/1/301 > 参与对战', path: '/smallgame/activity/annual-score/battle', ready: activity(301) },
  { taps: '@14/1/302 > 纳福一次', path: '/smallgame/activity/annual-nafu/reward', ready: activity(302, { coinsSpent: 50_000 }) },
  { taps: '@14/1/302 > 纳福十次', path: '/smallgame/activity/annual-nafu/reward', ready: activity(302, { coinsSpent: 50_000 }) },
  { taps: '@14/1/306 > 弹头 > 青铜弹头 x 1 > 许 愿 > 确 认', path: '/smallgame/activity/annual-wish/wish', ready: activity(306) },
  { taps: '@23/1/0 > 恭贺驾到 > 第1天领取', path: '/smallgame/activity/welcome/reward' },
  { taps: '@23/2/402 > claim', path: '/smallgame/activity/beginner/rewardtask', ready: activity(402, { fish: 600 }) },
  { taps: '@23/2/403 > claim', path: '/smallgame/activity/rewardtask', ready: activity(403, { fish: 600 }) },
  { taps: '@23/2/404 > buy1', path: '/smallgame/activity/buyfund', ready: turret(300) },
  { taps: '@23/2/404 > buy1 > claim', path: '/smallgame/activity/rewardfund', ready: turret(300) },
]);
