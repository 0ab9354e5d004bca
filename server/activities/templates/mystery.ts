import { ENUM_LUA_ACTIVE_TYPE } from '#fish/Core/Def/activity';
import type { Info, MysteryEntry, MysteryPage, MysteryPurchase } from '#fish/Net/Web/activities/types';
import { type Amounts, PROPS, times, trade, wrapTotals } from '../../account/money.ts';
import { usable } from '../../account/turretCards.ts';
import { pickWeighted, shuffled } from '../../chance.ts';
import { type Answer, refuse } from '../../net/requests.ts';
import { shopPrice } from '../../shop/prices.ts';
import type { User } from '../../world.ts';
import { Phase, type Row, type Template, type Visit } from '../activity.ts';
import { about, headOf, progress } from '../visits.ts';

/** A shop with a few discounted goods. They change every day, and when the player pays for it. Prices are in premium coins. */
export interface MysteryRow extends Row<'mystery'> {
  /** The discount applies to the price in the shop. Things that the shop doesn't sell need a price of their own. */
  goods: [goods: Amounts, limit: number, price?: number][];
  /** How many of the goods are on sale at a time. */
  offers: number;
  /** `off` is the discount in tenths. */
  discounts: { off: number; weight: number }[];
  /** Prices of the first, second … new selection of a day. */
  renewals: number[];
}

const RENEW = 'prayer';

const kept = progress(() => ({ day: '', renewed: 0, drawn: 0, stock: [] as MysteryEntry[] }));

/**
 * Updates the goods and the price for this player, who may have got a turret or a higher nobility since. The price is lowered to what
 * the player would pay in the shop. It never rises, so that nobody pays more than the page has shown.
 */
function adjust(user: User, entry: MysteryEntry): MysteryEntry {
  entry.goods = usable(user, entry.goods);
  entry.des = PROPS.get(Object.keys(entry.goods)[0])!.des;
  entry.price = Math.min(entry.price, Math.floor(shopPrice(user, entry.goods) ?? entry.price));
  entry.cost = Math.round((entry.price * entry.off) / 10);
  return entry;
}

function restock(visit: Visit<MysteryRow>): void {
  const { world, user, row } = visit;
  const own = kept(visit);
  own.stock = shuffled(world, row.goods)
    .slice(0, row.offers)
    .map(([goods, limit, price = Number.POSITIVE_INFINITY]) => {
      const { off } = pickWeighted(world, row.discounts);
      // every key is used only once, so that an outdated page can't buy something else
      return adjust(user, { key: String(++own.drawn), goods, cost: price, price, off, buys: 0, limit, des: '' });
    });
}

function entriesOf(visit: Visit<MysteryRow>): MysteryEntry[] {
  const own = kept(visit);
  if (own.day !== visit.world.today()) {
    Object.assign(own, { day: visit.world.today(), renewed: 0 });
    restock(visit);
  }
  for (const entry of own.stock) adjust(visit.user, entry);
  const { renewals } = visit.row;
  const cost = renewals[own.renewed] ?? renewals.at(-1)!;
  return [
    ...own.stock,
    { key: RENEW, goods: {}, cost, price: cost, off: 10, buys: own.renewed, limit: renewals.length, des: '' },
  ];
}

export const mystery: Template<MysteryRow> = {
  page: ENUM_LUA_ACTIVE_TYPE.NEW_YEAR_SHOP,
  requests: {
    'GET /smallgame/activity/mystery/info': about(
      'mystery',
      {},
      (visit): Info<MysteryPage> => ({ data: { ...headOf(visit), lists: entriesOf(visit) } }),
    ),
    'POST /smallgame/activity/mystery/buy': about(
      'mystery',
      { index: 'text', amount: 'int' },
      (visit, { index, amount }): Answer<MysteryPurchase> => {
        const { world, user } = visit;
        if (visit.phase !== Phase.running) return refuse(1, '不在活动期间内');
        const entry = entriesOf(visit).find(({ key }) => key === index);
        if (!entry) return refuse(1, '商品已刷新，请重新选择');
        const most = Math.min(entry.limit - entry.buys, index === RENEW ? 1 : entry.limit);
        if (amount < 1 || amount > most) return refuse(3, '超出了购买上限');
        const reward = times(entry.goods, amount);
        const totals = trade(world, user, 'activity mystery', { d: entry.cost * amount }, reward);
        if (!totals) return refuse(2, 'Tamsu币不足了哦，补充点再来购买吧~');
        entry.buys += amount;
        if (index === RENEW) {
          kept(visit).renewed++;
          restock(visit);
        }
        return { reward, final: wrapTotals(totals), coin: [entry.cost > 0, user.coin] };
      },
    ),
  },
};
