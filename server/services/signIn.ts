/*
 * Pays sign-in awards in rounds of thirty and lets players buy back the days they missed. The
 * daily claim and the making up both advance one counter per player, and its position in the round
 * decides the next award, so a missed day delays awards instead of skipping them. The board for
 * the client is worked out from that counter and the date of the last claim. Claims also leave a
 * line in a news list shared by all players.
 */
import type { SignAwards, SignBoard, SignClaim, SignDay, SignMakeUp, SignNews } from '#fish/Net/Web/sign/types';
import { type Amounts, give, inWords, PROPS, pay, sumOf, times, wrapTotals } from '../account/money.ts';
import { isNoble } from '../account/nobleLevels.ts';
import { avatarAddress } from '../account/players.ts';
import { usable } from '../account/turretCards.ts';
import { daysSince } from '../dates.ts';
import type { Feature } from '../feature.ts';
import { choose, number } from '../net/dev.ts';
import { type Answer, type Requests, refuse, request } from '../net/requests.ts';
import { personal, shared } from '../store/kept.ts';
import { remember } from '../store/records.ts';
import type { User, World } from '../world.ts';

/** Awards of thirty days. They are repeated. If a player misses a day, its award is not lost. */
const AWARDS: Amounts[] = [
  ...[{ b: 2000 }, { ac: 2 }, { vh1: 1 }, { b: 3000 }, { o: 5 }, { fc: 2 }],
  ...[{ fw3: 1 }, { b: 4000 }, { sc: 2 }, { n: 50 }, { ws: 3 }, { b: 5000 }],
  ...[{ st: 3 }, { pr3: 1 }, { o: 10 }, { b: 6000 }, { cc: 3 }, { fl: 3 }],
  ...[{ b: 8000 }, { n: 50 }, { wf3: 1 }, { sc: 3 }, { b: 10_000 }, { pwb: 5 }],
  ...[{ o: 15 }, { b: 12_000 }, { st: 5 }, { whb: 1 }, { b: 20_000 }, { bh7: 1 }],
] as Amounts[];
const ROUND = AWARDS.length;
/** Price in premium coins to make up for a missed day. */
const MAKE_UP = 100;
const NEWS = 10;

/** Progress of a player. `missed` is the number of missed days in this round. */
const board = personal('signIn', () => ({ days: 0, last: '', missed: 0 }));
const latest = shared('signIn news', () => ({ lines: [] as { description: string; avatar: string }[] }));

/** Signs in for the next days and returns their awards. */
function advance(user: User, days: number): Amounts {
  const own = board(user);
  // With 31 days signed, the next single day takes index 1, the second award. The slice doesn't
  // wrap round, so callers must not ask for more days than the round has left.
  const award = usable(user, sumOf(...AWARDS.slice(own.days % ROUND, (own.days % ROUND) + days)));
  own.days += days;
  // Missed days can't be carried into the next round.
  if (own.days % ROUND === 0) own.missed = 0;
  return times(award, isNoble(user) ? 2 : 1);
}

function claim(world: World, user: User): Answer<SignClaim> {
  const own = board(user);
  if (own.last === world.today()) return refuse(1, '您已经领取过签到奖励啦,明日再来哦!');
  // Must come before `last` is overwritten. A last claim three days ago means two missed days.
  // Gaps before the first award of a round don't count, and `|| 0` keeps NaN out of the sum.
  if (own.days % ROUND) own.missed += Math.max(0, daysSince(world, own.last) - 1) || 0;
  own.last = world.today();
  const award = advance(user, 1);
  const line = { description: `${user.nick}签到获得${inWords(award)}`, avatar: user.avatar };
  remember(latest(world).lines, [line], NEWS);
  return { award, final: wrapTotals(give(world, user, 'sign-in', award)) };
}

function makeUp(world: World, user: User, days: number): Answer<SignMakeUp> {
  const own = board(user);
  if (!own.missed) return refuse(1, '当前不可以补签哦!');
  // Missed days are only counted by the claim, so the count is not up to date before it.
  if (own.last !== world.today()) return refuse(2, '请先完成今日签到');
  // With 28 days signed, at most two can be made up, even if more were missed.
  if (days < 1 || days > Math.min(own.missed, ROUND - (own.days % ROUND))) return refuse(3, '补签天数错误!');
  // The payment is the last check, so a refusal costs nothing.
  if (!pay(world, user, 'sign-in', { d: days * MAKE_UP })) return refuse(4, 'Tamsu币数量不足');
  // Must come before `advance`, which may end the round and set `missed` to 0. The other way
  // round, the count would become negative.
  own.missed -= days;
  const reward = advance(user, days);
  return { reward, final: wrapTotals(give(world, user, 'sign-in', reward)), remain: user.coin };
}

const requests: Requests = {
  'GET /smallgame/sign30/cfg': request({}, (world, { user }): SignBoard => {
    const { days, last } = board(user);
    const signed = last === world.today();
    // Index of today's award, whether claimed or not. After the 30th claim, `days` is 30 and this
    // gives 29, so the full board stays visible until the next day.
    const today = (days - Number(signed)) % ROUND;
    const dayOf = (a: Amounts, i: number): SignDay => {
      const e = i < today + Number(signed);
      // `t` has three states: true if today's award is open, false if it is claimed, undefined for
      // other days.
      return { a: e ? a : usable(user, a), e, n: !e && isNoble(user), t: i === today ? !signed : undefined };
    };
    return { sl: AWARDS.map(dayOf) };
  }),
  'POST /smallgame/sign30/claim': request({}, (world, { user }) => claim(world, user)),
  'POST /smallgame/welfare/signin/makeup': request({ num: 'int' }, (world, { user }, { num }) => makeUp(world, user, num)),
  'GET /smallgame/welfare/signin/record': request(
    {},
    (world): SignNews => ({
      data: latest(world).lines.map(({ description, avatar }) => ({ description, avatarurl: avatarAddress(world, avatar) })),
    }),
  ),
  'GET /smallgame/welfare/signin/award': request(
    {},
    (): SignAwards => ({
      data: AWARDS.map((award, i) => ({ res: PROPS.get(Object.keys(award)[0])!.res ?? '', name: inWords(award), tag: i + 1 })),
    }),
  ),
};

export const signIn: Feature = {
  name: 'Sign-in',
  requests,
  commands: {
    'sign-days': {
      does: 'Sets the number of days on which a player has signed in, not including today',
      args: { user: '', days: '13' },
      run(world, args) {
        const days = Math.floor(number(args.days, 13, 0, 3650));
        // With 13 days, the next claim takes the 14th award.
        Object.assign(board(choose(world, args).user), { days, last: '', missed: 0 });
        return `Today is day ${(days % ROUND) + 1}.`;
      },
    },
  },
};
