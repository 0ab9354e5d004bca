import type { Site } from './code.ts';
import type { CredentialStore } from './credentials.ts';
import type { HttpTransport } from './http.ts';
import type { ShellCalls } from './shell.ts';
import type { SocketTransport } from './socket.ts';
import { memoryTexts, type TextStore } from './texts.ts';
import type { Updater } from './update/manager.ts';
import type { OpenFrame } from './webview.ts';

/** Everything that differs between a browser and a test. The modules of this folder are the callers' side of it. */
export interface Surroundings {
  store: TextStore;
  credentials: CredentialStore;
  copy(text: string): Promise<void>;
  http: HttpTransport;
  socket: SocketTransport;
  /** Null when no shell is there. */
  shell: ShellCalls | null;
  frame: OpenFrame;
  /** Null where updated files could not be served. */
  updater: Updater | null;
  /** Null where all files are at hand. */
  site: Site | null;
  /** Runs a callback in a later turn; the answer calls it off. */
  after(ms: number, fn: () => void): () => void;
  /** Starts all modules afresh. */
  reload(): void;
  pageAddress: string;
}

/** A device that remembers for the run only and reaches nobody. */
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

/** Replaces all surroundings; what is not given does nothing or forgets. */
export function install(parts: Partial<Surroundings>): void {
  Object.assign(surroundings, nothing(), parts);
}
