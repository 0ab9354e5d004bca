import { now, timers } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { type SocketCallbacks, SocketProxy } from '#main/Net/Socket/SocketProxy';
import { UNANSWERED } from '#main/Net/Web/unanswered';
import { guard, log, parseJson, toJson } from '#platform';
import { prompt } from '../../Common/prompt.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { ProtocolDef } from './ProtocolDef.ts';

/** Takes the body of one reply or push. */
export type Handler = (body: any) => void;

/** Seconds between two looks at the link. */
const LOOK = 1;
/** Seconds between two attempts to get the link back. */
const RETRY = 3;
/** Milliseconds between a lost link and the first attempt to get it back. */
const PAUSE = 1000;
/** The server hears from us after so many quiet ms. */
const HEARTBEAT = 3000;
/** A link that is silent for so many ms, twice in a row, is lost. */
const SILENCE = 5000;
const LOGIN_ANSWER = ProtocolDef.MSGID_LOGIN | ProtocolDef.MSGID_ACK;
/** Its id says it all. Were it dropped for its body, two phones would throw each other out for ever. */
const THROWN_OUT = ProtocolDef.MSGID_REPEAT | ProtocolDef.MSGID_NTF;

/** The one link to the game server, for the whole run. It logs in whenever it opens. */
export class Session implements SocketCallbacks {
  /** The handlers of replies and pushes, by wire id. */
  readonly handlers = new Map<number, Handler>();

  private readonly socket = new SocketProxy();
  /** Messages with which the player has paid or claimed, and of which nothing was heard since: some are answered by a push. */
  private readonly unanswered = new Set<number>();
  private isConnected = false;
  private accepted = false;
  /** No login was accepted yet, or none since the link was given up. */
  isNew = true;
  /** The session was closed for good and seeks no link. */
  private stop = false;
  /** ms without a frame from us, or from the server if that is longer. */
  private keepNum = 0;
  /** Time at which the server was last heard. */
  private outTime = 0;
  /** The server was silent once already: the next silence ends the link. */
  private timeOut = false;
  /** Attempts to get the link back; 0 once a login was accepted. */
  private reconnectTime = 0;
  /** What became of the link, for a scene that was not there when it happened. */
  private fate: 'kept' | 'sought' | 'givenUp' = 'kept';

  private look: number | null = null;
  private retry: number | null = null;
  private pause: number | null = null;

  /** Takes the address of the server; an open link stays. */
  reset(url: string): void {
    log(`TcpManager >>> reset >>> url =${url}`);
    this.fate = 'kept';
    this.socket.init(url, this);
  }

  connect(): void {
    if (this.stop) return;
    this.hangUp();
    this.socket.connect();
  }

  /** Sends a frame; it is dropped while there is no link. */
  send(frame: string): void {
    if (!this.isConnected) return;
    this.keepNum = 0;
    this.socket.send(frame);
  }
  request(id: ProtocolDef, body: object, acts = false): void {
    if (acts) this.unanswered.add(id);
    this.send(`${id | ProtocolDef.MSGID_REQ}${toJson(body)}`);
    if (!this.isConnected) this.tellUnanswered();
  }
  private tellUnanswered(): void {
    if (this.unanswered.size) prompt(UNANSWERED.lost.reason);
    this.unanswered.clear();
  }

  /** Ends the link from this side: nobody is told that it is lost. */
  close(): void {
    this.fate = 'kept';
    this.clear();
    this.hangUp();
    this.socket.close();
  }
  /** Ends all that would keep the link alive or bring it back. */
  clear(): void {
    timers.stop(this.look);
    timers.stop(this.retry);
    timers.stop(this.pause);
  }
  /** The link is sought no longer; the next login counts as a first one. */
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

  /** Gives the link up for a new one, and tries until one opens. */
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
  /** The server accepted the login of this link. */
  get loggedIn(): boolean {
    return this.isConnected && this.accepted;
  }
  set loggedIn(accepted: boolean) {
    this.accepted = accepted;
    if (!accepted) return;
    this.fate = 'kept';
    this.isNew = false;
  }
  /** True while the link is lost and not back yet. */
  get isSought(): boolean {
    return this.fate === 'sought';
  }
  get isGivenUp(): boolean {
    return this.fate === 'givenUp';
  }

  private hangUp(): void {
    this.isConnected = false;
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
    // A server that talks on, but never answered the login, has to be asked again: by a new link.
    if (this.accepted || id === LOGIN_ANSWER) this.heard();
    // A link that was given up, but not yet for another one, is there after all.
    if (!this.isConnected) this.isUp();
    if (id !== undefined) this.unanswered.delete(id & ~(ProtocolDef.MSGID_ACK | ProtocolDef.MSGID_NTF));
    const handler = id === undefined ? undefined : this.handlers.get(id);
    if (handler) guard(`TcpManager >>> message ${id}`, () => handler(id === THROWN_OUT ? {} : readBody(json)));
    else log(`TcpManager >>> no handler for message ${id}`);
  }

  onClose(): void {
    this.ended('onClose');
  }
  onError(): void {
    this.ended('onError');
  }
  private ended(how: string): void {
    this.socket.destroy();
    // Otherwise we closed the link, it never opened, or its loss is known.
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
    this.tellUnanswered();
    // Who waits for a link already, waits on: a server that refuses the login must not begin the wait anew each time.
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

/** A member that is null counts as left out. Places in lists stay. */
const readBody = (json: string) => parseJson(json, json.includes('null') ? withoutNull : undefined);
