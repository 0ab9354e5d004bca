import type { ENUM_LOADING_TYPE } from '#main/Core/BaseDef';
import type { EventName, Events } from '#main/Event/EventTable';
import { AccountModel } from '#main/Models/AccountModel';

/** What the player sees, and what the log says, when the request is sent. */
interface Extras<E extends EventName> {
  /** The waiting layer that covers the screen until the reply comes. */
  loading?: ENUM_LOADING_TYPE | ((data: Events[E]) => ENUM_LOADING_TYPE);
  /** The log line's text before the body. */
  log?: string;
}

/** What the client asks of the server: the builder's name, the event that calls for it, and the body made of the event's data. */
export interface Request<N extends string = string, E extends EventName = EventName> extends Extras<E> {
  name: N;
  event: E;
  /** Members without a value are left out of the frame. */
  body(data: Events[E]): object;
  /** The player pays or claims with it, and hears of a link that fails before the reply. */
  acts?: boolean;
}

export const request = <N extends string, E extends EventName>(
  name: N,
  event: E,
  body: (data: Events[E]) => object = () => ({}),
  extras: Extras<NoInfer<E>> = {},
): Request<N, E> => ({ name, event, body, ...extras });

export const act: typeof request = (...row) => ({ ...request(...row), acts: true });

/** A plain value is the player's own; a robot comes with its user id. */
export const ownOr = (key: string, data: unknown): object =>
  typeof data === 'object' && data ? data : { [key]: data, u: AccountModel.myId };

/** The id for whom a request is made: the player's own, unless a robot is named. */
export const user = (id?: number | null): number => id || AccountModel.myId;
