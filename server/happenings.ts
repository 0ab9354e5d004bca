import type { Amounts } from './account/money.ts';
import type { User, World } from './world.ts';

/** Reasons of trades to which features react. */
export const REASONS = {
  angling: 'cast',
  wish: 'wish',
  luckDraw: 'luck draw',
  synthesis: 'synthesis',
  used: 'used',
} as const;

/** Reasons for which players win or pay money at a table. Only these count in the summary of a stay. */
export const PLAY = [
  'spent',
  'paid back',
  'won',
  'skill',
  'sea god',
  'prize pool',
  'point lottery',
  'level',
  'room task',
  'timed task',
];

/** Events to which features can listen. The rooms don't know about tasks, rankings or activities. Some events come from guests (`user.guest`). */
export interface Happenings {
  /** A player has connected, also after a lost connection. */
  login: { user: User };
  /** A new day has begun, also if the server was asleep at midnight. */
  day: { day: string; before: string };
  sit: { user: User; room: number };
  leave: { user: User; room: number };
  /**
   * A bullet has hit a fish. Its price is now final; before, it could be given back. For further hits of the same bullet,
   * `bullets` is 0.
   */
  shot: { user: User; bullets: number; cost: number };
  /** Fish were caught. `fish` contains their types, and `multiple` is 0 if they weren't caught by a shot. */
  catch: { user: User; room: number; fish: number[]; won: Amounts; multiple: number };
  /** A skill was used. `key` is the key of its card. */
  skill: { user: User; key: string };
  /** A warhead has exploded. `key` is its prop, `won` the sum of all chips. */
  warhead: { user: User; room: number; key: string; won: number };
  unlock: { user: User; multiple: number };
  /** A riddle was answered. */
  riddle: { user: User; right: boolean };
  /** The player has paid with real money. */
  purchase: { user: User; product: string; yuan: number };
  /** A prize of the wish pool was claimed that has to be sent: phone credit if `phone` is set, otherwise a parcel. */
  prize: { user: User; name: string; phone?: string };
  /** Money or props have changed. Payments are negative. If a feature reacts to a reason, it is in `REASONS` or `PLAY`. */
  trade: { user: User; reason: string; change: Amounts };
}

export type Listeners = { [K in keyof Happenings]?: (world: World, what: Happenings[K]) => void };
