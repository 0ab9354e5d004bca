import { type Amounts, give, wrapTotals } from '../account/money.ts';
import type { Feature } from '../feature.ts';
import { type Requests, refuse, request } from '../net/requests.ts';

/** What thirty days of signing in bring, round after round. */
const SIGN_AWARDS: Amounts[] = Array.from({ length: 30 }, (_, i) => {
  if (i % 10 === 9) return { o: 10 };
  return [{ b: 1000 + 100 * i }, { ac: 2 }, { b: 1500 + 100 * i }, { fc: 2 }, { sc: 1 }][i % 5] as Amounts;
});

const requests: Requests = {
  'GET /smallgame/sign30/cfg': request({}, (_world, { user }) => {
    const signed = user.daily.counts.sign ?? 0;
    const done = (((user.marks.signDays ?? 0) - signed) % 30) + signed;
    const today = done - signed;
    return { sl: SIGN_AWARDS.map((a, i) => ({ a, e: i < done, n: false, ...(i === today && { t: !signed }) })) };
  }),
  'POST /smallgame/sign30/claim': request({}, (world, { user }) => {
    if (user.daily.counts.sign) return refuse(1, '您已经领取过签到奖励啦,明日再来哦!');
    const award = SIGN_AWARDS[(user.marks.signDays ?? 0) % 30];
    user.marks.signDays = (user.marks.signDays ?? 0) + 1;
    user.daily.counts.sign = 1;
    return { award, final: wrapTotals(give(world, user, 'sign-in', award)) };
  }),
};

export const signIn: Feature = { name: 'Sign-in', requests };
