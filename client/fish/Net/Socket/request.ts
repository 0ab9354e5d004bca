import { ENUM_LOADING_TYPE } from '#main/Core/BaseDef';
import { BaseEvent } from '#main/Core/BaseEvent';
import type { EventName, Events } from '#main/Event/EventTable';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { log, toJson } from '#platform';

/** What the client asks of the server: the builder's name, the event that calls for it, and the body made of the event's data. */
export interface Request<N extends string = string, E extends EventName = EventName> {
  name: N;
  event: E;
  body(data: Events[E]): object;
  /** The player claims or pays with it, and hears of a link that fails before the reply. */
  acts?: boolean;
}

export const request = <N extends string, E extends EventName>(
  name: N,
  event: E,
  body: (data: Events[E]) => object = () => ({}),
): Request<N, E> => ({ name, event, body });

export const act: typeof request = (...row) => ({ ...request(...row), acts: true });

// ---- parts of a body. Members without a value are left out of the frame.

/** The waiting layer covers the screen until the reply comes. */
export function waiting(body: object, kind: ENUM_LOADING_TYPE | null = ENUM_LOADING_TYPE.loading_delay): object {
  dispatchEvent(BaseEvent.NTF_WAITING_SHOW, kind);
  return body;
}

export function logged(line: string, body?: object): object {
  log(line + (body ? toJson(body) : ''));
  return body ?? {};
}

/** A plain value is the player's own; a robot comes with its user id. */
export const ownOr = (key: string, data: unknown): object =>
  typeof data === 'object' && data ? data : { [key]: data, u: AccountModel.myId };

/** The id for whom a request is made: the player's own, unless a robot is named. */
export const user = (id?: number | null): number => id || AccountModel.myId;
