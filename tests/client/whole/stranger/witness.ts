import type { Feature } from '#server/feature';
import type { Listeners } from '#server/happenings';

/** Records what really happens on the server, to compare it with what the player sees. */
export interface Seen {
  /** The price of each trade. It is empty if the player has only got something. */
  trades: string[];
  shots: number;
  catches: number;
  /** Requests of the client that pay, claim, or change the room. */
  deeds: number;
  /** Those that pay or claim, with their price. */
  deals: Deal[];
}
export interface Deal {
  what: string;
  price: string;
}

export function witnessOf(seen: Seen): Feature {
  const count =
    (name: 'shots' | 'catches'): Listeners['shot'] & Listeners['catch'] =>
    (_world, { user }) => {
      if (!user.guest) seen[name]++;
    };
  const trade: Listeners['trade'] = (_world, { user, change }) => {
    const price = Object.entries(change).filter(([, amount]) => amount < 0);
    if (!user.guest) seen.trades.push(price.join());
  };
  return { name: 'Witness', hears: { trade, shot: count('shots'), catch: count('catches') } };
}
