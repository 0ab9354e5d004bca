import { awaitResult, now, timers } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { type SocketCallbacks, SocketProxy } from '#main/Net/Socket/SocketProxy';
import { UNANSWERED } from '#main/Net/Web/unanswered';
import { guard, log, parseJson, toJson } from '#platform';
import { prompt } from '../../Common/prompt.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { answerTo, askedAt, onSettled } from '../asked.ts';
import { ProtocolDef } from './ProtocolDef.ts';

/** Handles the body of a message from the server. */
export type Handler = (body: any) => void;

/** Seconds between two checks of the connection. */
const LOOK = 1;
/** Seconds between two attempts to reconnect. */
const RETRY = 3;
/** Milliseconds before the first attempt to reconnect. */
const PAUSE = 1000;
/** Milliseconds of silence after which a heartbeat is sent. */
const HEARTBEAT = 3000;
/** If the server is silent for this many milliseconds twice in a row, the connection is lost. */
const SILENCE = 5000;
/** Milliseconds after which a payment or claim can be sent again. By then, a lost connection has been noticed. */
const GIVEN_UP = 3 * SILENCE;
/** What a player needs before anything else in the hall. */
const FIRST = [ProtocolDef.MSGID_LOGIN, ProtocolDef.MSGID_SMALL_GAME_QX_ROOM_LIST];
const LOGIN_ANSWER = ProtocolDef.MSGID_LOGIN | ProtocolDef.MSGID_ACK;
/** Sent after a login on another device. Its body is ignored, so that a damaged one can't hide the message. */
const THROWN_OUT = ProtocolDef.MSGID_REPEAT | ProtocolDef.MSGID_NTF;

/** A request that pays or claims something and has no response yet. */
interface Unanswered {
  id: ProtocolDef;
  sent: number;
  /** Enables the button that has sent it. */
  ended(): void;
}

/** The connection to the game server. It logs in whenever it opens. */
export class Session implements SocketCallbacks {
  /** Handlers by message id. */
  readonly handlers = new Map<number, Handler>();

  private readonly socket = new SocketProxy();
  private readonly unanswered = new Map<string, Unanswered>();
  /** The step of the loop in which the last request with each id was sent. */
  private readonly asked = new Map<number, number>();
  /** Requests without a response, by id, with the time when they were last sent. */
  private readonly awaited = new Map<number, number>();
  private isConnected = false;
  private accepted = false;
  /** True until a login has succeeded, and again after `giveUp`. */
  isNew = true;
  /** The session was destroyed and doesn't connect any more. */
  private stop = false;
  /** Milliseconds since the last message in one direction, whichever is longer. */
  private keepNum = 0;
  /** Time of the last message from the server. */
  private outTime = 0;
  /** The server has been silent once. The next time, the connection is lost. */
  private timeOut = false;
  /** Number of attempts to reconnect. 0 after a successful login. */
  private reconnectTime = 0;
  /** State of the connection, for scenes that open after it has changed. */
  private fate: 'kept' | 'sought' | 'givenUp' = 'kept';

  private look: number | null = null;
  private retry: number | null = null;
  private pause: number | null = null;

  /** Sets the address of the server. An open connection stays open. */
  reset(url: string): void {
    log(`TcpManager >>> reset >>> url =${url}`);
    this.fate = 'kept';
    this.socket.init(url, this);
  }

  connect(): void {
    if (this.stop) return;
    this.hangUp();
    // the login follows as soon as the connection is open
    this.awaited.set(ProtocolDef.MSGID_LOGIN, now());
    this.socket.connect();
  }

  /** Sends a frame. Without a connection, it is dropped. */
  send(frame: string): void {
    if (!this.isConnected) return;
    this.keepNum = 0;
    this.socket.send(frame);
  }
  request(id: ProtocolDef, body: object, acts = false): void {
    const frame = `${id | ProtocolDef.MSGID_REQ}${toJson(body)}`;
    if (acts) {
      // a second tap must not pay twice
      if (this.unanswered.has(frame)) return;
      const request = { id, sent: now(), ended: awaitResult() };
      this.unanswered.set(frame, request);
      timers.after(GIVEN_UP, () => this.unanswered.get(frame) === request && this.end(frame));
    }
    this.asked.set(id, askedAt());
    this.send(frame);
    if (this.isConnected) this.awaited.set(id, now());
    else this.tellUnanswered();
  }
  /**
   * The server handles requests in the order in which they were sent, so this is the response to the oldest one. Returns the time
   * when that was sent.
   */
  private answered(id: number): number | undefined {
    const request = id & ~(ProtocolDef.MSGID_ACK | ProtocolDef.MSGID_NTF);
    this.awaited.delete(request);
    const [frame, oldest] = [...this.unanswered].find(([, one]) => one.id === request) ?? [];
    if (frame) this.end(frame);
    return oldest?.sent;
  }
  private end(frame: string): void {
    this.unanswered.get(frame)?.ended();
    this.unanswered.delete(frame);
  }
  private endAll(): void {
    for (const frame of [...this.unanswered.keys()]) this.end(frame);
  }
  private tellUnanswered(): void {
    if (this.unanswered.size) prompt(UNANSWERED.lost.reason);
    this.endAll();
  }

  /** Closes the connection. It isn't reported as lost. */
  close(): void {
    this.fate = 'kept';
    this.clear();
    this.endAll();
    this.hangUp();
    this.socket.close();
  }
  /** Stops heartbeats and attempts to reconnect. */
  clear(): void {
    timers.stop(this.look);
    timers.stop(this.retry);
    timers.stop(this.pause);
  }
  /** Stops reconnecting. The next login counts as the first one. */
  giveUp(): void {
    this.resetReconnectTime();
    this.close();
    this.fate = 'givenUp';
    this.isNew = true;
  }
  destroy(): void {
    this.stop = true;
    this.close();
  }

  /** Replaces the connection. Tries until a new one opens. */
  reConnect(): void {
    if (this.stop) return;
    this.hangUp();
    this.socket.destroy();
    this.fate = 'sought';
    this.reconnectTime++;
    this.pause = timers.after(PAUSE, () => this.connect());
    this.tryAgain();
  }
  getReconnectTime = (): number => this.reconnectTime;
  resetReconnectTime(): void {
    this.reconnectTime = 0;
  }
  getConnected = (): boolean => this.isConnected;
  /** Whether the login of this connection has succeeded. */
  get loggedIn(): boolean {
    return this.isConnected && this.accepted;
  }
  set loggedIn(accepted: boolean) {
    this.accepted = accepted;
    if (!accepted) return;
    this.fate = 'kept';
    this.isNew = false;
  }
  /** Whether the login or the list of rooms can still arrive. Until then, missing rooms are no sign of a bad connection. */
  get isArriving(): boolean {
    return FIRST.some(id => now() - (this.awaited.get(id) ?? Number.NEGATIVE_INFINITY) < GIVEN_UP);
  }
  /** True while the session is reconnecting. */
  get isSought(): boolean {
    return this.fate === 'sought';
  }
  get isGivenUp(): boolean {
    return this.fate === 'givenUp';
  }

  private hangUp(): void {
    this.isConnected = false;
    this.awaited.clear();
    this.tellUnanswered();
    timers.stop(this.look);
    timers.stop(this.pause);
  }

  private isUp(): void {
    this.isConnected = true;
    timers.stop(this.retry);
    timers.stop(this.look);
    this.look = timers.every(LOOK, () => this.onKeepLive());
  }
  private heard(): void {
    this.outTime = now();
    this.timeOut = false;
  }

  onOpen(): void {
    log('TcpManager >>> onOpen');
    this.accepted = false;
    this.heard();
    this.isUp();
    this.request(ProtocolDef.MSGID_LOGIN, { userid: AccountModel.myId, session: AccountModel.session });
  }

  onMessage(id: number | undefined, json: string): void {
    // messages before the login response don't count, so that a lost login leads to a new connection
    if (this.accepted || id === LOGIN_ANSWER) this.heard();
    // the connection had been considered lost, but it still works
    if (!this.isConnected) this.isUp();
    const handler = id === undefined ? undefined : this.handlers.get(id);
    if (id === undefined || !handler) return log(`TcpManager >>> no handler for message ${id}`);
    guard(`TcpManager >>> message ${id}`, () => {
      const body = id === THROWN_OUT ? {} : readBody(json);
      // some requests are only answered by the message that all players at the table get
      const sent = id & ProtocolDef.MSGID_ACK || body.u === AccountModel.myId ? this.answered(id) : undefined;
      answerTo(this.asked.get(id ^ ProtocolDef.MSGID_ACK) ?? Number.POSITIVE_INFINITY, () => handler(body));
      if (sent !== undefined) onSettled(sent);
    });
  }

  onClose(): void {
    this.ended('onClose');
  }
  onError(): void {
    this.ended('onError');
  }
  private ended(how: string): void {
    this.awaited.clear();
    this.socket.destroy();
    // otherwise it was closed by `close`, never opened, or already reported as lost
    if (this.isConnected) {
      log(`${how} reconnect`);
      this.lost();
    }
    log(`TcpManager >>> ${how}`);
  }

  private onKeepLive(): void {
    const silence = Math.round(now() - this.outTime);
    this.keepNum = Math.max(this.keepNum, silence);
    if (this.keepNum >= HEARTBEAT) this.request(ProtocolDef.MSGID_HOLD, {});
    else this.keepNum += LOOK * 1000;

    if (silence < SILENCE) return;
    this.outTime = now();
    if (this.timeOut) {
      log('TcpManager >>>>>>>> 超时断线重连');
      this.lost();
    }
    this.timeOut = true;
  }

  private lost(): void {
    this.fate = 'sought';
    this.hangUp();
    // don't show the reconnecting message again if it is already open, for example when the server refuses the login
    if (this.reconnectTime > 0) this.tryAgain();
    else dispatchEvent(AppEvent.VIEW_SHOW_RECONNECT);
  }

  private tryAgain(): void {
    timers.stop(this.retry);
    this.retry = timers.every(RETRY, () => this.onReconnect());
  }
  private onReconnect(): void {
    log('onReconnect111111111111');
    this.socket.connect();
  }
}

export const session = new Session();

function withoutNull(this: unknown, _key: string, value: unknown): unknown {
  return value === null && !Array.isArray(this) ? undefined : value;
}

/** Parses a body. Fields that are null are removed, but null stays in lists. */
const readBody = (json: string) => parseJson(json, json.includes('null') ? withoutNull : undefined);
