import { parseAddress } from './address.ts';
import { app } from './app.ts';
import { log } from './log.ts';
import { settings } from './settings.ts';
import { surroundings } from './surroundings.ts';
import { guard } from './turn.ts';

export interface SocketEvents {
  open(): void;
  message(text: string): void;
  close(): void;
  error(): void;
}

export interface Line {
  send(text: string): void;
  close(): void;
}

/** Opens a connection. Its events are asynchronous, never inside a call. */
export type SocketTransport = (address: string, events: SocketEvents) => Line;

interface Link {
  line: Line | null;
  open: boolean;
}

/** A WebSocket with one connection at a time. It queues nothing and doesn't reconnect by itself. */
export class Socket {
  private readonly events: SocketEvents;
  private link: Link | null = null;

  constructor(events: SocketEvents) {
    this.events = events;
  }

  get isOpen(): boolean {
    return this.link?.open ?? false;
  }

  connect(address: string): void {
    this.detach();
    const link: Link = { line: null, open: false };
    this.link = link;
    const tell = (name: keyof SocketEvents, text = '') => {
      if (this.link === link) guard(`socket.${name}`, () => this.events[name](text));
    };
    const ended = () => {
      if (this.link !== link) return;
      link.open = false;
      tell('close');
      if (this.link === link) this.link = null;
    };
    const full = socketAddress(address, surroundings.pageAddress.startsWith('https:'));
    try {
      if (!full) throw new SyntaxError('not a socket address');
      link.line = surroundings.socket(full, {
        open: () => {
          link.open = true;
          tell('open');
        },
        message: text => tell('message', text),
        error: () => tell('error'),
        close: ended,
      });
    } catch (error) {
      log(`socket.connect: ${(error as Error).message}`);
      surroundings.after(0, () => {
        tell('error');
        ended();
      });
    }
  }

  /** Sends a message. Returns false if the connection isn't open; the message is then lost. */
  send(text: string): boolean {
    if (!this.link?.open) return false;
    this.link.line!.send(text);
    return true;
  }

  /** Closes the connection. The `close` event follows soon, even if the server can't be reached. */
  close(): void {
    if (!this.link?.line) return;
    this.detach();
    const closing: Link = { line: null, open: false };
    this.link = closing;
    surroundings.after(0, () => {
      if (this.link !== closing) return;
      this.link = null;
      guard('socket.close', () => this.events.close());
    });
  }

  /** Drops the connection without any further event. */
  detach(): void {
    const line = this.link?.line;
    this.link = null;
    line?.close();
  }
}

/** Converts a host, an HTTP URL or a WebSocket URL to a WebSocket URL. Returns null for anything else. */
export function socketAddress(address: string, securePage: boolean): string | null {
  const bare = !/^[a-z][a-z\d+.-]*:\/\//i.test(address);
  const named = bare ? `${settings.socketScheme}://${address}` : address.replace(/^http/i, 'ws');
  // browsers allow nothing else there
  const full = securePage ? named.replace(/^ws:/i, 'wss:') : named;
  return /^wss?:\/\//i.test(full) && parseAddress(full) ? full : null;
}

export const browserSocket: SocketTransport = (address, events) => {
  const socket = new WebSocket(address);
  socket.onopen = () => events.open();
  socket.onmessage = event => {
    if (typeof event.data === 'string') events.message(event.data);
  };
  socket.onerror = () => events.error();
  const close = () => {
    forget();
    socket.onopen = socket.onmessage = socket.onerror = socket.onclose = null;
    socket.close();
  };
  const forget = app.onEnd(close);
  socket.onclose = () => {
    forget();
    events.close();
  };
  return { send: text => socket.send(text), close };
};
