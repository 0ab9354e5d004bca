/*
 * Turns the table of messages into a working session while the module loads. Handlers for replies
 * and pushes are registered in the session, and each message with a request gets a function that
 * builds and sends it. That function can be reached in two ways: as a method of the session, or
 * through `socketRoutes` by the event that triggers it.
 */
import { BaseEvent } from '#main/Core/BaseEvent';
import type { EventName, Events } from '#main/Event/EventTable';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { log, toJson } from '#platform';
import { type Message, messages } from './messages.ts';
import { ProtocolDef } from './ProtocolDef.ts';
import type { Request } from './request.ts';
import { type Session, session } from './Session.ts';

/**
 * Messages without a request give `never`, which disappears from the union.
 */
type Requests = {
  [K in keyof typeof messages]: (typeof messages)[K] extends { request: infer R } ? R : never;
}[keyof typeof messages];
/**
 * The argument may be left out only if the data of the event can be null.
 */
type Send<D> = (...data: null extends D ? [data?: D] : [data: D]) => void;
/** A method for each request, for example `sendRoomList`. */
type Builders = { [R in Requests as R['name']]: R extends Request<string, infer E> ? Send<Events[E]> : never };

const builders: Record<string, (data?: any) => void> = {};
/** Functions that send a request, by the event that triggers them. */
export const socketRoutes = new Map<EventName, (data?: any) => void>();

for (const [name, { request, reply, push }] of Object.entries<Message>(messages)) {
  const id = ProtocolDef[name as keyof typeof messages];
  // The flag is merged into the id with a bitwise OR, so replies and pushes are looked up under
  // keys derived from the same message id.
  if (reply) session.handlers.set(id | ProtocolDef.MSGID_ACK, reply);
  if (push) session.handlers.set(id | ProtocolDef.MSGID_NTF, push);
  if (!request) continue;
  const send = (data: any = null) => {
    // The body is built first, so if that throws, no waiting layer has been shown for a request
    // that never leaves.
    const body = request.body(data);
    const loading = typeof request.loading === 'function' ? request.loading(data) : request.loading;
    // The check is against undefined because 0 is a valid kind.
    if (loading !== undefined) dispatchEvent(BaseEvent.NTF_WAITING_SHOW, loading);
    if (request.log) log(request.log + toJson(body));
    session.request(id, body, typeof request.acts === 'function' ? request.acts(data) : request.acts);
  };
  builders[request.name] = send;
  socketRoutes.set(request.event, send);
}

/**
 * The methods are added to `session` itself, not to a copy, so a request named like a member of
 * the session would replace that member.
 */
const instance = Object.assign(session, builders) as unknown as Session & Builders;

/** The session with the game server, and methods for all its requests. */
export const TcpManager = { getInstance: (): Session & Builders => instance };
