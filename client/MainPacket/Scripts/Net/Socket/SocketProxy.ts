import { log, Socket } from '#platform';

export interface SocketCallbacks {
  onOpen(): void;
  /** Called for each text that comes in; one without an id was no frame. */
  onMessage(id: number | undefined, json: string): void;
  onClose(): void;
  onError(): void;
}

/** The wire to the game server: frames go out as they are and come in split into id and JSON text. */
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

  /** A connection held before is dropped, and nothing of it is heard any more. */
  connect(): void {
    log(`SocketProxy >>> connect url = ${this.url}`);
    // The server names a plain address; whether the link is encrypted is for the page and the deployment to say.
    this.socket.connect(this.url.replace(/^(http|ws):\/\//i, ''));
  }

  send(text: string): void {
    this.socket.send(text);
  }

  close(): void {
    this.socket.close();
  }

  /** Closes without a word to anyone. */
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
