/*
 * Runs the pages on which players exchange collected items for goods. Both requests and the hint
 * for waiting rewards build the same list of swaps from the row, the player's stored counts and
 * the cards the player can still use. An exchange checks that list first, then pays, and only then
 * counts.
 */
import { ENUM_LUA_ACTIVE_TYPE } from '#fish/Core/Def/activity';
import type { Claim, CollectionPage, Info, Swap } from '#fish/Net/Web/activities/types';
import { type Amounts, PROPS, total, trade, wrapTotals } from '../../account/money.ts';
import { isUseless } from '../../account/turretCards.ts';
import { type Answer, refuse } from '../../net/requests.ts';
import { Phase, type Row, type Template, type Visit } from '../activity.ts';
import type { Drop } from '../drops.ts';
import { about, claimed, headOf, progress } from '../visits.ts';

export interface CollectionRow extends Row<'collection'> {
  items: string[];
  drop?: Drop;
  /** Add new ones at the end, because the number of a player's exchanges is stored by position. */
  swaps: [consume: Amounts, goods: Amounts, limit?: number][];
}

const UNLIMITED = -1;
const CLOSED = refuse(3, '不在活动期间');

/**
 * Exchanges made, by the id of the swap. A missing entry means none yet.
 */
const kept = progress(() => ({ made: {} as Record<number, number> }));

/**
 * Ids are given before the filter, so hiding a useless card doesn't shift the ids of the swaps
 * after it, under which the counts are stored.
 */
const swapsOf = (visit: Visit<CollectionRow>): Swap[] =>
  visit.row.swaps
    .map(([consume, goods, limit = UNLIMITED], i) => ({
      id: i + 1,
      consume,
      goods,
      limit,
      current: kept(visit).made[i + 1] ?? 0,
      state: 0,
    }))
    .filter(({ goods }) => !Object.keys(goods).some(key => isUseless(visit.user, key)));

const isLeft = ({ limit, current }: Swap): boolean => limit === UNLIMITED || current < limit;

export const collection: Template<CollectionRow> = {
  page: ENUM_LUA_ACTIVE_TYPE.EXCHANGE_TEMPLATE,
  // at most one, because all offers are paid with the same items
  waiting(visit) {
    // Each item of the price must be covered; owning plenty of one doesn't make up for another.
    const isPaid = ({ consume }: Swap) => Object.entries(consume).every(([key, amount]) => total(visit.user, key) >= amount);
    return Number(visit.phase === Phase.running && swapsOf(visit).filter(isLeft).some(isPaid));
  },
  requests: {
    'GET /smallgame/activity/collection/info': about('collection', {}, (visit): Info<CollectionPage> => {
      // Each key in `items` must exist in PROPS, or the page fails here.
      const packs = visit.row.items.map(key => ({ type: PROPS.get(key)!.product_type, amount: total(visit.user, key) }));
      return { data: { ...headOf(visit), collection: { packs, list: swapsOf(visit) } } };
    }),
    'POST /smallgame/activity/collection/exchange': about(
      'collection',
      { productid: 'int' },
      (visit, { productid }): Answer<Claim> => {
        // A swap hidden from this player isn't found either, so its id can't be used to buy it.
        const swap = swapsOf(visit).find(({ id }) => id === productid);
        if (!swap) return refuse(1, '商品不存在');
        if (visit.phase !== Phase.running) return CLOSED;
        if (!isLeft(swap)) return refuse(4, '兑换次数已用完');
        // Without enough items `totals` is empty and the count below stays as it was, so a refused
        // exchange doesn't use up the limit.
        const totals = trade(visit.world, visit.user, 'activity collection', swap.consume, swap.goods);
        if (!totals) return refuse(2, '道具数量不足');
        kept(visit).made[productid] = swap.current + 1;
        claimed(visit);
        return { reward: swap.goods, final: wrapTotals(totals) };
      },
      CLOSED,
    ),
  },
};
