import type { Site } from './code.ts';
import type { CredentialStore } from './credentials.ts';
import type { HttpTransport } from './http.ts';
import type { ShellCalls } from './shell.ts';
import type { SocketTransport } from './socket.ts';
import { memoryTexts, type TextStore } from './texts.ts';
import type { Updater } from './update/manager.ts';
import type { OpenFrame } from './webview.ts';

/** Everything that is different in a browser and in a test. The game uses it through the modules of this folder. */
export interface Surroundings {
  store: TextStore;
  credentials: CredentialStore;
  copy(text: string): Promise<void>;
  http: HttpTransport;
  socket: SocketTransport;
  /** Null if there is no native app. */
  shell: ShellCalls | null;
  frame: OpenFrame;
  /** Null if updates are not possible. */
  updater: Updater | null;
  /** Null if all files are available locally. */
  site: Site | null;
  /** Calls back after a time. Returns a function that cancels it. */
  after(ms: number, fn: () => void): () => void;
  /** Reloads all modules. */
  reload(): void;
  pageAddress: string;
}

/** A device without network and permanent storage. */
const nothing = (): Surroundings => ({
  store: memoryTexts(),
  credentials: { ...memoryTexts(), settled: done => done() },
  copy: () => Promise.reject(new Error('No clipboard')),
  http: (_request, _answer, failed) => {
    failed();
    return () => {};
  },
  socket: (_address, events) => {
    surroundings.after(0, events.close);
    return { send() {}, close() {} };
  },
  shell: null,
  frame: () => ({ show() {}, place() {}, closeButton() {}, remove() {} }),
  updater: null,
  site: null,
  after: (ms, fn) => {
    const timer = setTimeout(fn, ms);
    return () => clearTimeout(timer);
  },
  reload: () => {},
  pageAddress: 'http://localhost/',
});

export const surroundings: Surroundings = nothing();

/** Replaces all surroundings. Missing parts do nothing. */
export function install(parts: Partial<Surroundings>): void {
  Object.assign(surroundings, nothing(), parts);
}
