import { call } from '#server/caller';
import { ADULT } from '../account/forms.ts';
import { activity, all, props, type Ready } from './has.ts';
import { meetTroubles } from './troubles.ts';

/** Tests prizes that need a phone number or an address, or are given only once. */

const wish =
  (gid: number): Ready =>
  ({ dev }) =>
    dev('wish-win', { gid });
const HOME = { name: '王小海', mobile: '13800138000', address: '海滨路128号', other: '海南省 海口市 龙华区' };
const address: Ready = ({ game, who }) => call(game, 'POST', '/smallgame/addressset', { ...who, ...HOME });
const WISHES = 'wealth > 许 愿 > 许愿记录 > 中奖记录';

/** The player has made an anniversary wish and completed all its days. */
const kept: Ready = player => {
  activity(306)(player);
  const { game, who, dev } = player;
  const ask = (verb: 'GET' | 'POST', name: string, keys = {}) =>
    call(game, verb, `/smallgame/activity/annual-wish/${name}`, { ...who, activityid: 306, ...keys });
  const [{ wishid, score, target }] = ask('GET', 'list', { category: 4 }).data;
  ask('POST', 'wish', { wishid });
  for (let day = 1; day <= target; day++) {
    dev('activity-deed', { deed: 'won', count: score });
    ask('GET', 'info');
    if (day < target) dev('day');
  }
  // remove the pop-ups of the new day, which would cover the page
  call(game, 'GET', '/smallgame/popup/showlist', who);
};

meetTroubles([
  {
    taps: `${WISHES} > 领取奖励 > 请输入11位手机号=13800138000 > 确认 > 确认`,
    path: '/smallgame/wish/award',
    ready: wish(5),
  },
  { taps: `${WISHES} > 领取奖励 > 使用地址`, path: '/smallgame/wish/award', ready: all(wish(6), address) },
  { taps: `${WISHES} > 领取奖励`, path: '/smallgame/addressget', reads: true, ready: all(wish(6), address) },
  { taps: `${WISHES} > 领取奖励 > 修改地址 > 保存`, path: '/smallgame/addressset', ready: all(wish(6), address) },
  {
    taps: '兑换 > 限时奖励 > 欢乐礼炮(3天) > btnExchange',
    path: '/smallgame/exchangeobj/v1',
    ready: ({ dev }) => dev('tickets'),
  },
  { taps: '兑换 > 弹 头 > 白银弹头x1 > buyBtn', path: '/smallgame/exchangeobj/v1', ready: props({ whb: 20 }) },
  { taps: '@14/1/306 > 领取奖励', path: '/smallgame/activity/annual-wish/reward', ready: kept },
  {
    taps: `请输入姓名=王小海 > 请输入身份证号=${ADULT} > submit`,
    path: '/app/real-name/auth',
    ready: ({ dev }) => dev('realname', { level: 2 }),
  },
  {
    taps: 'claim',
    path: '/smallgame/welfare/register/reward',
    ready: ({ record }) => delete record.marks['registerGift'],
  },
]);
