/*
 * Lets a player choose one award per run and earn it by winning enough points on a number of days.
 * Progress keeps the chosen id, the finished days, the points of the latest day and whether the
 * award was paid. `wishOf` combines this with the configured offer, and `stateOf` derives the
 * state that decides whether play counts and whether the reward can be claimed.
 */
import { ENUM_LUA_ACTIVE_TYPE, WISH_STAUTS } from '#fish/Core/Def/activity';
import type { Claim, Info, WishOffer, WishPage } from '#fish/Net/Web/activities/types';
import type { Amounts } from '../../account/money.ts';
import { usable } from '../../account/turretCards.ts';
import { daysBetween, steadyTime } from '../../dates.ts';
import { type Answer, refuse } from '../../net/requests.ts';
import { Phase, type Row, type Template, type Visit } from '../activity.ts';
import { NOT_CLAIMABLE } from '../goals.ts';
import { about, hand, headOf, progress } from '../visits.ts';

export interface WishRow extends Row<'wish'> {
  /** The offers of each category. In messages, the first category is 1. */
  offers: [award: Amounts, pointsADay: number, days: number][][];
}

const kept = progress(() => ({ id: 0, days: 0, day: '', points: 0, paid: false }));

const offersOf = (visit: Visit<WishRow>): WishOffer[] =>
  visit.row.offers.flatMap((list, i) =>
    list.map(([prize, score, target], k) => {
      // Before payment this shows what the player would receive now. Afterwards the configured
      // prize is shown, because the payment itself may change what `usable` answers for this
      // player.
      const award = kept(visit).paid ? prize : usable(visit.user, prize);
      return { wishid: 10 * (i + 1) + k, category: i + 1, award, score, target };
    }),
  );

/** Remaining days of the activity, including today. An award that takes longer can't be selected. */
const daysLeft = ({ world, end, phase }: Visit): number => (phase === Phase.running ? daysBetween(steadyTime(world), end) : 0);
const inReach = (visit: Visit<WishRow>): WishOffer[] => offersOf(visit).filter(({ target }) => target <= daysLeft(visit));

function wishOf(visit: Visit<WishRow>): WishPage['wish'] {
  const { id, days, day, points } = kept(visit);
  const offer = offersOf(visit).find(({ wishid }) => wishid === id);
  if (!offer) return undefined;
  const { score, target, award } = offer;
  // Points count for a single day: if the stored day isn't today, the player starts again from 0,
  // while finished days are kept.
  return { current: day === visit.world.today() ? points : 0, score, schedule: days, target, award };
}

function stateOf(visit: Visit<WishRow>): WISH_STAUTS {
  const wish = wishOf(visit);
  // The order of the checks matters. A paid wish is also complete, so `paid` is tested first, and
  // completion is tested before the remaining time, so that a finished wish stays claimable after
  // the run has ended.
  if (!wish) return visit.phase === Phase.running && !inReach(visit).length ? WISH_STAUTS.prohibited : WISH_STAUTS.noWish0;
  if (kept(visit).paid) return WISH_STAUTS.wishAward4;
  if (wish.schedule >= wish.target) return WISH_STAUTS.wishComplete3;
  // A day that is already finished today is part of `schedule` and must not count again. With
  // target 5 and 3 days left including today, 2 finished days are enough if today is still open;
  // if today is among them, only 2 days can follow and the wish fails.
  const toCome = daysLeft(visit) - Number(wish.current >= wish.score);
  return wish.schedule + toCome < wish.target ? WISH_STAUTS.wishFaild2 : WISH_STAUTS.hadWish1;
}

export const wish: Template<WishRow> = {
  page: ENUM_LUA_ACTIVE_TYPE.ANNUAL_WISH,
  play(visit, { won = 0 }) {
    const before = wishOf(visit);
    // Returning once today's score is reached keeps a day from being counted twice. With score
    // 500, 400 points and a win of 300, the points stop at 500 and `days` grows by one.
    if (!before || before.current >= before.score || stateOf(visit) !== WISH_STAUTS.hadWish1) return;
    const points = Math.min(before.score, before.current + won);
    Object.assign(kept(visit), { day: visit.world.today(), points, days: before.schedule + Number(points === before.score) });
  },
  waiting: visit => Number(stateOf(visit) === WISH_STAUTS.wishComplete3),
  requests: {
    'GET /smallgame/activity/annual-wish/info': about(
      'wish',
      {},
      (visit): Info<WishPage> => ({ data: { ...headOf(visit), state: stateOf(visit), wish: wishOf(visit) } }),
    ),
    'GET /smallgame/activity/annual-wish/list': about(
      'wish',
      { category: 'int' },
      (visit, { category }): Answer<Info<WishOffer[]>> => {
        const data = inReach(visit).filter(offer => offer.category === category);
        return data.length ? { data } : refuse(2, '剩余时间不足，换一个愿望试试吧');
      },
    ),
    'POST /smallgame/activity/annual-wish/wish': about('wish', { wishid: 'int' }, (visit, { wishid }) => {
      if (kept(visit).id) return refuse(2, '您已经许过愿了');
      if (!inReach(visit).some(offer => offer.wishid === wishid)) return refuse(3, '这个愿望无法完成');
      kept(visit).id = wishid;
      return {};
    }),
    'POST /smallgame/activity/annual-wish/reward': about('wish', {}, (visit): Answer<Claim> => {
      if (stateOf(visit) !== WISH_STAUTS.wishComplete3) return NOT_CLAIMABLE;
      kept(visit).paid = true;
      // `paid` is already set, so `wishOf` returns the configured prize and `hand` alone converts
      // it.
      return hand(visit, wishOf(visit)!.award);
    }),
  },
};
