import { log, Socket } from '#platform';

export interface SocketCallbacks {
  onOpen(): void;
  /** Called for each message. The id is undefined if the message is malformed. */
  onMessage(id: number | undefined, json: string): void;
  onClose(): void;
  onError(): void;
}

/** The connection to the game server. Messages are sent unchanged, and received ones are split into id and JSON. */
export class SocketProxy {
  private url = '';
  private callbacks: SocketCallbacks | null = null;
  private readonly socket = new Socket({
    open: () => this.callbacks?.onOpen(),
    message: text => this.receive(text),
    close: () => this.callbacks?.onClose(),
    error: () => {
      log('SocketProxy >>> error');
      this.callbacks?.onError();
    },
  });

  init(url: string, callbacks: SocketCallbacks): void {
    this.url = url;
    this.callbacks = callbacks;
  }

  /** Connects to the server. An earlier connection is dropped, and its events are ignored. */
  connect(): void {
    log(`SocketProxy >>> connect url = ${this.url}`);
    // the server sends an unencrypted address, but the page and the settings decide whether to encrypt
    this.socket.connect(this.url.replace(/^(http|ws):\/\//i, ''));
  }

  send(text: string): void {
    this.socket.send(text);
  }

  close(): void {
    this.socket.close();
  }

  /** Closes the connection without calling `onClose`. */
  destroy(): void {
    this.socket.detach();
  }

  private receive(text: string): void {
    if (!text) return;
    const at = text.indexOf('{');
    const digits = text.slice(0, Math.max(at, 0)).match(/^\s*(\d+)/)?.[1];
    this.callbacks?.onMessage(digits === undefined ? undefined : Number(digits), text.slice(Math.max(at, 0)));
  }
}
