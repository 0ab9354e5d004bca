import type { Feature } from '#server/feature';
import type { Listeners } from '#server/happenings';

/** Counts what really happens on the server, to compare it with what the player sees. */
export interface Seen {
  trades: number;
  shots: number;
  catches: number;
  /** Requests of the client that pay, claim, or change the room. */
  deeds: number;
}

export function witnessOf(seen: Seen): Feature {
  const count =
    (name: keyof Seen): Listeners['trade'] & Listeners['shot'] & Listeners['catch'] =>
    (_world, { user }) => {
      if (!user.guest) seen[name]++;
    };
  return { name: 'Witness', hears: { trade: count('trades'), shot: count('shots'), catch: count('catches') } };
}
