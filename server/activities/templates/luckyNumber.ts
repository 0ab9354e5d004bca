/*
 * Lets a player draw one digit a day and finally claim a prize computed from all of them. The
 * stored digits are the only day counter: a missed day delays the next draw but loses nothing.
 * `dueOf` decides whether something can be done now, and the page, the badge and the draw all rely
 * on it.
 */
import { ENUM_LUA_ACTIVE_TYPE } from '#fish/Core/Def/activity';
import { DIGITS, luckyPrize } from '#fish/Net/Web/activities/luckyPrize';
import type { Info, LuckyNumberDraw, LuckyNumberPage } from '#fish/Net/Web/activities/types';
import { type Amounts, sumOf } from '../../account/money.ts';
import { indexByWeight } from '../../chance.ts';
import { type Answer, refuse } from '../../net/requests.ts';
import { Phase, type Row, type Template, type Visit } from '../activity.ts';
import { about, hand, headOf, progress } from '../visits.ts';

export interface LuckyNumberRow extends Row<'luckyNumber'> {
  /** Probabilities of the digits 0 to 9 for each of the six days. */
  odds: number[][];
  daily: Amounts;
  /** Additional awards for some digits. */
  extras: Record<number, Amounts>;
}

const kept = progress(() => ({ numbers: [] as number[], lastDay: '', paid: false }));

function dueOf(visit: Visit): LuckyNumberPage['luckynumber'] {
  const { numbers, lastDay, paid } = kept(visit);
  const signed = !paid && lastDay === visit.world.today();
  // With two digits from earlier days this is 3, and it stays 3 after today's draw, when there are
  // three digits and `signed` is true.
  const current = numbers.length + (signed ? 0 : 1);
  // on the seventh day and after the end, the prize can only be claimed
  const closed = visit.phase !== Phase.running && current <= DIGITS;
  // State 0 means that a draw or the prize is due, 1 that there is nothing to do.
  return { current, state: Number(paid || signed || closed), numbers };
}

const isDue = (visit: Visit): boolean => dueOf(visit).state === 0;

export const luckyNumber: Template<LuckyNumberRow> = {
  page: ENUM_LUA_ACTIVE_TYPE.ROULETTE,
  waiting: visit => Number(isDue(visit)),
  requests: {
    'GET /smallgame/activity/luckynumber/info': about(
      'luckyNumber',
      {},
      (visit): Info<LuckyNumberPage> => ({ data: { ...headOf(visit), luckynumber: dueOf(visit) } }),
    ),
    'POST /smallgame/activity/luckynumber/draw': about('luckyNumber', {}, (visit): Answer<LuckyNumberDraw> => {
      if (!isDue(visit)) return refuse(2, '今天已经签到');
      const { world, row } = visit;
      const own = kept(visit);
      const { numbers } = own;
      // `paid` closes the activity for good, as no digit is added and `lastDay` stays unchanged.
      if (numbers.length === DIGITS) {
        own.paid = true;
        return { data: { num: 0, numbers }, ...hand(visit, { b: luckyPrize(numbers) }) };
      }
      // The position in the weights is the digit itself.
      const num = indexByWeight(world, row.odds[numbers.length]);
      numbers.push(num);
      own.lastDay = world.today();
      return { data: { num, numbers }, ...hand(visit, sumOf(row.daily, row.extras[num] ?? {})) };
    }),
  },
};
