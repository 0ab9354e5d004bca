import { CharsetUtil } from '#main/Util/CharsetUtil';
import type { Feature } from '../feature.ts';
import { number } from '../net/dev.ts';
import { type Requests, refuse, request } from '../net/requests.ts';
import { type Account, dayName, type World } from '../world.ts';
import { give, wrapTotals } from './money.ts';

/** Play time without a verified name: an hour in fifteen days. */
const TRIAL_SECONDS = 3600;
const TRIAL_PERIOD = 15 * 86_400_000;
const VERIFIED_AWARD = { b: 5000 };

/** What is kept of a verified name: enough to recognise it, too little to misuse it. */
export function checkIdentity(now: number, id: string, name: string): Account['identity'] {
  if (!CharsetUtil.isVaildId(id) || !/^[\u4E00-\u9FA5·]{2,10}$/.test(name)) return undefined;
  const [, year, month, day] = id.match(/^.{6}(\d{4})(\d\d)(\d\d)/)!.map(Number);
  const birth = new Date(year, month - 1, day);
  if (birth.getMonth() !== month - 1 || birth.getDate() !== day || birth.getTime() > now) return undefined;
  const adult = new Date(year + 18, month - 1, day).getTime() <= now;
  return {
    name: `${name[0]}${'*'.repeat(name.length - 1)}`,
    id: `${id.slice(0, 3)}${'*'.repeat(13)}${id.slice(-2)}`,
    adult,
    time: now,
  };
}

export function identityOf({ identity }: Account) {
  if (!identity) return { status: 0, name: '', id: '', desc: '', times: 0, adult: true, freshtime: '' };
  const { name, id, adult, time } = identity;
  return { status: 2, name, id, desc: '', times: 1, adult, freshtime: dayName(time) };
}

/** The experience mode as clients know it: status 0 while it runs. */
export function trialOf(world: World, player: Account) {
  if (world.now() - player.trial.since >= TRIAL_PERIOD) player.trial = { used: 0, since: world.now() };
  const running = world.realNameLevel === 4 && !player.identity;
  return { status: running ? 0 : 1, lefttime: Math.max(0, TRIAL_SECONDS - player.trial.used) };
}

const requests: Requests = {
  'POST /app/real-name/auth': request({ id: 'text', name: 'text' }, (world, player, { id, name }) => {
    if (player.identity) return refuse(1, '您已完成实名认证');
    const identity = checkIdentity(world.now(), id, name);
    if (!identity) return refuse(2, '姓名或身份证号有误，请核对后重试');
    player.identity = identity;
    return identityOf(player);
  }),
  'GET /app/real-name/info': request({}, (_world, player) => identityOf(player)),
  // The vendor's own verification is only a claim of the client: it changes nothing here.
  'POST /app/real-name/report': request({}, () => ({})),
  'POST /app/experience/report': request({ exptime: 'signed' }, (world, player, { exptime }) => {
    player.trial.used += Math.min(Math.max(exptime, 0), 60);
    return trialOf(world, player);
  }),
  'GET /app/experience/info': request({}, (world, player) => trialOf(world, player)),
  'GET /smallgame/welfare/event/reward': request({ event: 'int' }, () => ({ reward: VERIFIED_AWARD })),
  'POST /smallgame/welfare/event/reward': request({ event: 'int' }, (world, { identity, user }, { event }) => {
    if (event !== 1) return refuse(3, '奖励不存在');
    if (!identity) return refuse(4, '您不满足奖励条件');
    if (user.marks.realname) return refuse(1, '奖励已经领取');
    user.marks.realname = 1;
    return { reward: VERIFIED_AWARD, final: wrapTotals(give(world, user, 'real name', VERIFIED_AWARD)) };
  }),
};

export const realName: Feature = {
  name: 'Real name',
  requests,
  commands: {
    realname: {
      does: 'Real-name level of the next logins: 0 none … 4 experience mode',
      args: { level: '4' },
      run(world, { level }) {
        world.realNameLevel = number(level, 4);
        return `Level ${world.realNameLevel}.`;
      },
    },
  },
};
