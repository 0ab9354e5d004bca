import type { ENUM_LOADING_TYPE } from '#main/Core/BaseDef';
import type { EventName, Events } from '#main/Event/EventTable';
import { AccountModel } from '#main/Models/AccountModel';

/** Options for the waiting layer and the log. */
interface Extras<E extends EventName> {
  /** The waiting layer that is shown until the response arrives. */
  loading?: ENUM_LOADING_TYPE | ((data: Events[E]) => ENUM_LOADING_TYPE);
  /** Text in the log before the body. */
  log?: string;
  /**
   * The player pays or claims something with this request. It isn't repeated before the response, and the player is told if the
   * connection is lost first.
   */
  acts?: boolean | ((data: Events[E]) => boolean);
}

/** A request to the game server: name of its method, event that triggers it, and function that creates its body. */
export interface Request<N extends string = string, E extends EventName = EventName> extends Extras<E> {
  name: N;
  event: E;
  /** Returns the body. Fields that are undefined are omitted. */
  body(data: Events[E]): object;
}

export const request = <N extends string, E extends EventName>(
  name: N,
  event: E,
  body: (data: Events[E]) => object = () => ({}),
  extras: Extras<NoInfer<E>> = {},
): Request<N, E> => ({ name, event, body, ...extras });

export const act: typeof request = (...row) => ({ acts: true, ...request(...row) });

/** Adds the player's id to a plain value. For robots, `data` is an object that already has an id. */
export const ownOr = (key: string, data: unknown): object =>
  typeof data === 'object' && data ? data : { [key]: data, u: AccountModel.myId };

/** Returns the id of a robot, or by default the player's id. */
export const user = (id?: number | null): number => id || AccountModel.myId;
