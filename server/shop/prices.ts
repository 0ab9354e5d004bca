import type { Amounts } from '../account/money.ts';
import { perk } from '../account/nobleLevels.ts';
import { WORTH } from '../account/worth.ts';
import type { User } from '../world.ts';
import { PROP_PACKS } from './catalogue.ts';

/** The price of one piece in premium coins, or undefined if the shop doesn't sell it. */
function priceOf(user: User, key: string): number | undefined {
  if (key === 'd') return 1;
  // nobles get more beans and shells for their money
  if (key === 'b') return WORTH.b / WORTH.d / (1 + perk(user, 'beans') / 100);
  if (key === 'o') return WORTH.o / WORTH.d / (1 + perk(user, 'shells') / 100);
  const pack = PROP_PACKS.find(({ sells }) => sells[0] === key);
  return pack && (priceOf(user, pack.price[0])! * pack.price[1]) / pack.sells[1];
}

/** What a player would pay in the shop for all of this, in premium coins. Undefined if the shop doesn't sell all of it. */
export function shopPrice(user: User, goods: Amounts): number | undefined {
  const sum = Object.entries(goods).reduce((sum, [key, amount]) => sum + amount * (priceOf(user, key) ?? Number.NaN), 0);
  return Number.isNaN(sum) ? undefined : sum;
}
