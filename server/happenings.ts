import type { Amounts } from './account/money.ts';
import type { User, World } from './world.ts';

/** How features learn of play: the rooms know nothing of tasks, rankings or activities. Guests play too (`user.guest`). */
export interface Happenings {
  /** The player's socket has signed in, also after a lost link. */
  login: { user: User };
  /** The game's day is another one than at the last tick, also after the server has slept. */
  day: { day: string; before: string };
  sit: { user: User; room: number };
  leave: { user: User; room: number };
  /**
   * A bullet has met a fish, and this hit's chips are gone for good: until then they may go back. Further hits of the same
   * bullet have `bullets` 0.
   */
  shot: { user: User; bullets: number; cost: number };
  /** Fish were caught; `fish` are their types. */
  catch: { user: User; room: number; fish: number[]; won: Amounts; multiple: number };
  /** A skill was used; `key` is that of its card. */
  skill: { user: User; key: string };
  /** A warhead has burst; `key` is its prop, `won` all the chips it brought. */
  warhead: { user: User; room: number; key: string; won: number };
  unlock: { user: User; multiple: number };
  /** A riddle was answered. */
  riddle: { user: User; right: boolean };
  /** The player has paid with real money. */
  purchase: { user: User; product: string; yuan: number };
  /** A wish prize that has to be sent is claimed: credit for this phone, or else a parcel to the player's address. */
  prize: { user: User; name: string; phone?: string };
  /** Any change of money or props; what was paid is negative. */
  trade: { user: User; reason: string; change: Amounts };
}

export type Listeners = { [K in keyof Happenings]?: (world: World, what: Happenings[K]) => void };
