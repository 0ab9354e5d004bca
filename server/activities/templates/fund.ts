/*
 * Sells each player one of two funds, whose awards can be claimed as the player's multiple rises.
 * The purchase stores the plan's number in the player's progress, and each claim adds the multiple
 * of its rung. Every rung state is worked out from these two and the current multiple, so pages,
 * badge and claims agree.
 */
import { ENUM_LUA_ACTIVE_TYPE } from '#fish/Core/Def/activity';
import { type Claim, type FundPage, type FundPlan, type FundRung, type Info, RungState } from '#fish/Net/Web/activities/types';
import { type Amounts, pay } from '../../account/money.ts';
import { type Answer, refuse } from '../../net/requests.ts';
import { Phase, type Row, type Template, type Visit } from '../activity.ts';
import { NOT_CLAIMABLE } from '../goals.ts';
import { about, hand, progress, rulesOf } from '../visits.ts';

interface Plan {
  /** Price of the fund, in premium coins. */
  price: number;
  /**
   * The multiples within a plan must differ, because a claimed rung is remembered by its multiple
   * alone.
   */
  rungs: [multiple: number, awards: Amounts][];
}
export interface FundRow extends Row<'fund'> {
  /** The highest multiple with which a player can still buy the fund. */
  limit: number;
  plans: [plus: Plan, alpha: Plan];
}

/**
 * `type` is 0 before the purchase, then 1 for the first plan or 2 for the second.
 */
const kept = progress(() => ({ type: 0, claimed: [] as number[] }));

function planOf(visit: Visit<FundRow>, type: number): FundPlan {
  const { price, rungs } = visit.row.plans[type - 1];
  const own = kept(visit);
  // Rungs of a plan that the player didn't buy stay under way, however high the multiple is.
  const stateOf = (multiple: number) =>
    own.type !== type || visit.user.multiple < multiple
      ? RungState.underWay
      : own.claimed.includes(multiple)
        ? RungState.claimed
        : RungState.claimable;
  return { type, price, list: rungs.map(([multiple, awards]) => ({ multiple, awards, state: stateOf(multiple) })) };
}

/**
 * The check for 0 is needed because `planOf` would look up a plan at index -1.
 */
const ownRungs = (visit: Visit<FundRow>): FundRung[] => (kept(visit).type ? planOf(visit, kept(visit).type).list : []);
const isOnSale = ({ phase, user, row }: Visit<FundRow>): boolean => phase === Phase.running && user.multiple <= row.limit;

export const fund: Template<FundRow> = {
  page: ENUM_LUA_ACTIVE_TYPE.GROWTH_FUND,
  waiting: visit => ownRungs(visit).filter(({ state }) => state === RungState.claimable).length,
  // a fund that was bought stays visible until its last award was claimed
  spent: visit => (kept(visit).type ? ownRungs(visit).every(({ state }) => state === RungState.claimed) : !isOnSale(visit)),
  requests: {
    'GET /smallgame/activity/fundinfo': about('fund', {}, (visit): Info<FundPage> => {
      const plans = { plus: planOf(visit, 1), alpha: planOf(visit, 2) };
      return {
        data: { state: kept(visit).type, rulestr: rulesOf(visit.row), common: { min_multiple: visit.row.limit }, ...plans },
      };
    }),
    'POST /smallgame/activity/buyfund': about('fund', { type: 'int' }, (visit, { type }): Answer<Info<{ remain: number }>> => {
      const { world, user, row } = visit;
      const plan = row.plans[type - 1];
      if (kept(visit).type) return refuse(3, '已经购买');
      if (!plan || !isOnSale(visit)) return refuse(4, '不符合购买条件');
      // Payment comes after all other checks and before the type is stored, so a refused payment
      // leaves the fund unbought.
      if (!pay(world, user, 'activity fund', { d: plan.price })) return refuse(2, 'Tamsu币不足');
      kept(visit).type = type;
      return { data: { remain: user.coin } };
    }),
    'POST /smallgame/activity/rewardfund': about('fund', { multiple: 'int' }, (visit, { multiple }): Answer<Claim> => {
      const rung = ownRungs(visit).find(one => one.multiple === multiple);
      // An unknown multiple finds no rung and is refused here, like one that is not reached or
      // already claimed.
      if (rung?.state !== RungState.claimable) return NOT_CLAIMABLE;
      kept(visit).claimed.push(multiple);
      return hand(visit, rung.awards);
    }),
  },
};
