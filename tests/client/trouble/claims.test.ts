/*
 * Lists the claims and settings outside the activities, such as mails, sign-in, nobility, the
 * backpack and the limits on playing, and hands them to `meetTroubles`. A row gives the taps, the
 * path of the request they lead to and often a preparation of the account.
 */
import { call } from '#server/caller';
import { nobility, props, type Ready } from './has.ts';
import { meetTroubles } from './troubles.ts';

/** The player has blocked the tables for three days, and pays to end this. */
const frozen: Ready = ({ game, who }) => call(game, 'POST', '/smallgame/antiaddi/set/v3', { ...who, type: 3, amount: 3 });

// A step with `=` names an input field and the text to enter. The row for setting a limit and the
// one for lifting it start with the same taps, but lifting needs `frozen`, as `remove` ends a
// limit that has to exist already.
meetTroubles([
  { taps: '邮件 > 领取奖励', path: '/smallgame/mail/attach' },
  { taps: '邮件 > 删除邮件', path: '/smallgame/mail/delete', ready: ({ dev }) => dev('mail', { beans: 0 }) },
  { taps: '@17/0/0 > 领取奖励', path: '/smallgame/sign30/claim' },
  { taps: '@16/0/0 > 立即领取', path: '/smallgame/welfare/beginner/reward', ready: ({ dev }) => dev('novice-gift') },
  { taps: 'noble > 领 取', path: '/smallgame/noble/welfare/claim', ready: nobility },
  { taps: 'noble > 福 利 > dayGift', path: '/smallgame/noble/welfare/claim', ready: nobility },
  { taps: 'noble > 福 利 > monthGift', path: '/smallgame/noble/welfare/claim', ready: nobility },
  { taps: '背包 > 道具包 > 使 用', path: '/smallgame/consumepack', ready: props({ cs: 12 }) },
  { taps: '背包 > 虚空猎手(7天) > 使用', path: '/smallgame/consumepack', ready: props({ vh7: 1 }) },
  { taps: '背包 > 分 解 > recycle', path: '/smallgame/recycle/prop/claim/v1', ready: props({ pwb: 10 }) },
  { taps: '背包 > 青铜碎片 > 合成 > yes', path: '/smallgame/synthesis/warhead/makeup', ready: props({ pwb: 200 }) },
  {
    taps: 'selectBtn > set > 健康游戏>> > 后会有期 > agree > confirm > known > confirm',
    path: '/smallgame/antiaddi/set/v3',
  },
  {
    taps: 'selectBtn > set > 意见反馈 > 建议反馈 > 欢迎您为vav提出宝贵意见，我们将非常重视您的反馈！=很好玩 > send',
    path: '/smallgame/feedback/submit',
  },
  { taps: 'selectBtn > set > 健康游戏>> > 后会有期 > remove > confirm', path: '/smallgame/antiaddi/repent', ready: frozen },
]);
