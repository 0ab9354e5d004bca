import { ENUM_REALNAME_STATUS as STATUS } from '#main/Core/BaseEnums';
import type { Identity, RealNameClaim, RealNameReward, Trial } from '#main/Net/Web/Account/types';
import { CharsetUtil } from '#main/Util/CharsetUtil';
import { DAY, dayName } from '../dates.ts';
import type { Feature } from '../feature.ts';
import { choose, number } from '../net/dev.ts';
import { type Answer, type Requests, refuse, request } from '../net/requests.ts';
import { personal, shared } from '../store/kept.ts';
import type { Account, User, World } from '../world.ts';
import { give, totalsOf, wrapTotals } from './money.ts';

/** Players without a verified name can play for one hour in fifteen days. */
const TRIAL_SECONDS = 3600;
const TRIAL_PERIOD = 15 * DAY;
const VERIFIED_AWARD = { b: 5000 };
/** From these levels on, players need a verified name to pay, or to play longer than the trial. */
enum Level {
  nameToPay = 3,
  nameToPlay,
}

const VERDICTS = ['passed', 'submitted', 'failed'] as const;
/** There is no real registry office. A developer command sets its result. */
const office = shared('real name office', () => ({ verdict: 'passed' as (typeof VERDICTS)[number] }));
/** The last name that was rejected, in masked form. */
const refused = personal('refused name', () => ({ name: '', id: '', times: 0 }));

/**
 * The award for a verified name. It is paid once, to players who were promised it, and to all of the game's own accounts.
 * The player learns of it from the response to the client's claim, which can be lost.
 */
const nameAward = personal('name award', () => ({ promised: false, told: true }));
export function payForName(world: World, { user }: Account, promised = nameAward(user).promised): void {
  const award = nameAward(user);
  if (!promised || user.marks.realname) return;
  user.marks.realname = 1;
  award.told = false;
  give(world, user, 'real name', VERIFIED_AWARD);
}

const isName = (name: string) =>
  name.length >= 2 && name.length <= 10 && !CharsetUtil.hasSpecialChars(name) && !CharsetUtil.isInChinese(name);

/** Checks a name and masks it: enough to recognise it, but not enough to misuse it. */
export function checkIdentity(world: World, id: string, name: string): Account['identity'] {
  if (!CharsetUtil.isVaildId(id) || !isName(name)) return undefined;
  const now = world.time();
  const [, year, month, day] = id.match(/^.{6}(\d{4})(\d\d)(\d\d)/)!.map(Number);
  const birth = new Date(year, month - 1, day);
  if (birth.getMonth() !== month - 1 || birth.getDate() !== day || birth.getTime() > now) return undefined;
  const ofAge = new Date(year + 18, month - 1, day).getTime();
  return {
    name: `${[...name][0]}${'*'.repeat(name.length - 1)}`,
    id: `${id.slice(0, 3)}${'*'.repeat(13)}${id.slice(-2)}`,
    ofAge: ofAge > now ? ofAge : 0,
    time: now,
  };
}

const isMinor = (world: World, { identity }: Readonly<Account>): boolean => !!identity && world.time() < identity.ofAge;

export function identityOf(world: World, player: Account): Identity {
  const { identity } = player;
  const { times, ...last } = refused(player.user);
  if (!identity) {
    const status = last.id ? STATUS.kRealNameCertifyFailed : STATUS.kRealNameCertifyNone;
    return { status, ...last, desc: '', times, adult: true, freshtime: '' };
  }
  const { name, id, time } = identity;
  const status = world.time() < time ? STATUS.kRealNameCertifySubmitted : STATUS.kRealNameCertifySuccess;
  return { status, name, id, desc: '', times: times + 1, adult: !isMinor(world, player), freshtime: dayName(time) };
}

function turnDown(player: Account, { name, id }: { name: string; id: string }): void {
  const last = refused(player.user);
  Object.assign(last, { name, id, times: last.times + 1 });
  player.identity = undefined;
}

const isOnTrial = (world: World, { identity }: Readonly<Account>) => world.realNameLevel === Level.nameToPlay && !identity;
function trialLeft(world: World, { trial }: Readonly<Account>): number {
  const used = world.time() - trial.since < TRIAL_PERIOD ? Math.max(trial.used, trial.reported ?? 0) : 0;
  return Math.max(0, Math.ceil(TRIAL_SECONDS - used));
}
function runningTrial(world: World, player: Account): Account['trial'] {
  if (world.time() - player.trial.since >= TRIAL_PERIOD) player.trial = { used: 0, since: world.time() };
  return player.trial;
}

/** The state of the trial for the client. Status 0 means that it is running. */
export const trialOf = (world: World, player: Account): Trial => ({
  status: isOnTrial(world, player) ? 0 : 1,
  lefttime: trialLeft(world, player),
});

export const isAskedForName = (world: World, user: User): boolean =>
  world.realNameLevel > 0 && !world.accounts.peek(user.id)?.identity;

const MINOR = '未满18周岁的玩家无法进行游戏';

function whyNoPlay(world: World, userId: number): string | undefined {
  const player = world.accounts.peek(userId);
  if (player && isMinor(world, player)) return MINOR;
  if (player && isOnTrial(world, player) && !trialLeft(world, player)) return '游戏体验时间已用完，请先完成实名认证';
  return undefined;
}

/** The reason why a player may not pay yet, if there is one. */
export function whyNoPayment(world: World, player: Account): string | undefined {
  if (isMinor(world, player)) return MINOR;
  return world.realNameLevel >= Level.nameToPay && !player.identity ? '请先完成实名认证！' : undefined;
}

const requests: Requests = {
  'POST /app/real-name/auth': request({ id: 'text', name: 'text' }, (world, player, { id, name }): Answer<Identity> => {
    const identity = checkIdentity(world, id, name);
    const known = player.identity;
    // if the same name comes again, the response was lost
    if (known && known.id === identity?.id && known.name === identity.name) return identityOf(world, player);
    if (known) return refuse(1, '您已完成实名认证');
    if (!identity) return refuse(2, '姓名或身份证号有误，请核对后重试');
    const { verdict } = office(world);
    if (verdict === 'failed') {
      turnDown(player, identity);
      return refuse(3, '实名认证未通过，请核对后重新填写');
    }
    player.identity = verdict === 'submitted' ? { ...identity, time: identity.time + DAY } : identity;
    payForName(world, player);
    return identityOf(world, player);
  }),
  'GET /app/real-name/info': request({}, identityOf),
  // The phone's own verification comes from the client, so it can't be trusted and changes nothing.
  'POST /app/real-name/report': request({}, () => ({})),
  // The server counts the time itself. A report from the client can only shorten it.
  'POST /app/experience/report': request({ exptime: 'signed' }, (world, player, { exptime }): Answer<Trial> => {
    const trial = runningTrial(world, player);
    trial.reported = (trial.reported ?? 0) + Math.min(Math.max(exptime, 0), 60);
    return trialOf(world, player);
  }),
  'GET /app/experience/info': request({}, trialOf),
  'GET /smallgame/welfare/event/reward': request({ event: 'int' }, (_world, { user }): Answer<RealNameReward> => {
    nameAward(user).promised = true;
    return { reward: VERIFIED_AWARD };
  }),
  'POST /smallgame/welfare/event/reward': request({ event: 'int' }, (world, player, { event }): Answer<RealNameClaim> => {
    const { identity, user } = player;
    if (event !== 1) return refuse(3, '奖励不存在');
    if (!identity) return refuse(4, '您不满足奖励条件');
    const award = nameAward(user);
    payForName(world, player, true);
    if (award.told) return refuse(1, '奖励已经领取');
    award.told = true;
    return { reward: VERIFIED_AWARD, final: wrapTotals(totalsOf(user, Object.keys(VERIFIED_AWARD))) };
  }),
};

export const realName: Feature = {
  name: 'Real name',
  requests,
  table: {
    bars: ({ ctx }, user) => whyNoPlay(ctx, user.id),
    stops: ({ ctx }, { seat }) => !!whyNoPlay(ctx, seat.userId),
  },
  /** The time of the trial only counts while the player is connected. */
  tickPlayer(world, { userId }, passed) {
    if (world.realNameLevel !== Level.nameToPlay) return;
    const seen = world.accounts.peek(userId)!;
    if (isOnTrial(world, seen) && trialLeft(world, seen)) runningTrial(world, world.accounts.get(userId)!).used += passed / 1000;
  },
  commands: {
    realname: {
      does: 'Sets the real-name level of the next logins: 0 nothing, 1 invites, 2 asks, 3 is required for purchases, 4 starts the trial',
      args: { level: '4' },
      run(world, { level }) {
        world.realNameLevel = number(level, 4, 0, 4);
        return `Level ${world.realNameLevel}.`;
      },
    },
    'realname-verdict': {
      does: `Sets the result for the next names, and for those that are still being checked: ${VERDICTS.join(', ')} (a check takes a day)`,
      args: { verdict: 'submitted' },
      run(world, args) {
        const verdict = VERDICTS.find(one => one === args.verdict);
        if (!verdict) throw new Error(`Choose a result: ${VERDICTS.join(', ')}.`);
        office(world).verdict = verdict;
        for (const { user, identity } of world.accounts.all()) {
          if (!identity || identity.time <= world.time()) continue;
          const player = world.accounts.get(user.id)!;
          if (verdict === 'failed') turnDown(player, identity);
          if (verdict === 'passed') player.identity = { ...identity, time: world.time() };
        }
        return `Names count as ${verdict}. An adult: 11010519491231002X; a minor: 110105202001010015.`;
      },
    },
    'realname-forget': {
      does: 'Removes the verified name of a player, from the next login on',
      args: { user: '' },
      run(world, args) {
        const player = choose(world, args);
        player.identity = undefined;
        return `${player.user.nick} has no name.`;
      },
    },
    trial: {
      does: 'Sets the remaining seconds of a player’s trial',
      args: { user: '', seconds: '130' },
      run(world, args) {
        const player = choose(world, args);
        const used = TRIAL_SECONDS - number(args.seconds, 130, 0, TRIAL_SECONDS);
        player.trial = { used, reported: used, since: world.time() };
        return `${player.user.nick} sees it after the client’s next report.`;
      },
    },
  },
};
