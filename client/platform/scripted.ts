import type { HttpRequest, HttpTransport } from './http.ts';
import { type Purchase, type Screens, simulatedPhone } from './shell/simulated.ts';
import { callGame, type ShellAnswer, type ShellCalls } from './shell.ts';
import type { Line, SocketEvents, SocketTransport } from './socket.ts';
import { surroundings } from './surroundings.ts';
import { memoryTexts, type TextStore } from './texts.ts';
import type { Frame, FrameEvents, OpenFrame } from './webview.ts';

/** Fake platform parts for tests. They record all calls and answer as the test says. */

export interface WebReply {
  status?: number;
  text: string;
  /** Milliseconds until the response. */
  delay?: number;
}

/** A fake web server. `serve` returns a response, 'error' for a failed connection, or 'silence' for no response. */
export function scriptedHttp(serve: (request: HttpRequest) => WebReply | 'error' | 'silence'): HttpTransport {
  return (request, answer, failed) => {
    const reply = serve(request);
    if (reply === 'silence') return () => {};
    if (reply === 'error') return surroundings.after(0, failed);
    return surroundings.after(reply.delay ?? 0, () => answer(reply.status ?? 200, reply.text));
  };
}

/** The server's side of a WebSocket connection. */
export interface ServerLine {
  address: string;
  send(text: string): void;
  close(): void;
}

export interface SocketServer {
  /** Return false to refuse the connection. */
  open?(line: ServerLine): unknown;
  message?(line: ServerLine, text: string): void;
  close?(line: ServerLine): void;
  /** Delay of each message in milliseconds. */
  latency?: number;
}

export function scriptedSocket(server: SocketServer): SocketTransport {
  return (address: string, events: SocketEvents): Line => {
    let open = true;
    /** Messages of a closed connection are lost, also those that were already sent. */
    const later = (fn: () => void) => surroundings.after(server.latency ?? 0, () => open && fn());
    const end = (tell?: () => void) => {
      if (!open) return;
      open = false;
      tell?.();
    };
    const line: ServerLine = {
      address,
      send: text => void later(() => events.message(text)),
      close: () => void later(() => end(events.close)),
    };
    later(() => {
      if (server.open?.(line) !== false) return events.open();
      events.error();
      end(events.close);
    });
    return {
      send: text => void later(() => server.message?.(line, text)),
      close: () => end(() => server.close?.(line)),
    };
  };
}

export interface ShellScript {
  /** Return value of the call. */
  returns?: ShellAnswer;
  /** The method of `platform` that the shell calls afterwards. By default, it calls none. */
  calls?: [entry: string, ...texts: string[]][];
  /** Milliseconds until that call. */
  delay?: number;
}

export interface ScriptedShell {
  calls: ShellCalls;
  start(ready: () => void): void;
  /** All calls in order, such as "SysUtil.getMobileID", with their arguments. */
  record: { call: string; args: unknown[] }[];
  /** What the phone has shown above the game: "policy agreement", "launch false", … */
  shown: string[];
  /** Replaces the behaviour of a call. The name is the same as in `record`. Null restores the default. */
  script(call: string, script: ShellScript | null): void;
  /** How the player answers the phone's questions. */
  player: { agrees: boolean; pays(purchase: Purchase): boolean };
}

/** A simulated phone for tests, with Android and iOS calls. By default, the player has already accepted the agreement. */
export function scriptedShell(memory: TextStore = memoryTexts(new Map([['consent', 'true']]))): ScriptedShell {
  const scripts = new Map<string, ShellScript>();
  const shown: string[] = [];
  const player = { agrees: true, pays: (_purchase: Purchase) => true };
  const record: ScriptedShell['record'] = [];
  let ids = 0;

  const screens: Screens = {
    launch: on => void shown.push(`launch ${on}`),
    policy: which => void shown.push(`policy ${which}`),
    feedback: () => void shown.push('feedback'),
    browse: address => void shown.push(`browse ${address}`),
    ended: again => {
      shown.push('ended');
      surroundings.after(0, again);
    },
    consent: decided => {
      shown.push('consent');
      // Without this delay, a player who always refuses would cause an endless loop.
      surroundings.after(1000, () => decided(player.agrees));
    },
    pay: (purchase, decided) => {
      shown.push(`pay ${purchase.goods}`);
      surroundings.after(0, () => decided(player.pays(purchase)));
    },
  };
  const phone = simulatedPhone(screens, memory, () => `id${++ids}`);

  const calls: ShellCalls = {};
  for (const [path, methods] of Object.entries({ ...phone.calls, PlatformFunction: selectors(phone.calls) })) {
    const owner = path.split('/').at(-1);
    const usual = Object.entries(methods).map(([name, method]) => {
      const call = `${owner}.${name}`;
      return [
        name,
        (...args: unknown[]) => {
          record.push({ call, args });
          const script = scripts.get(call);
          if (!script) return method(...args);
          for (const [entry, ...texts] of script.calls ?? []) callGame(entry, texts, script.delay);
          return script.returns;
        },
      ];
    });
    calls[path] = Object.fromEntries(usual);
  }

  return {
    calls,
    start: phone.start,
    record,
    shown,
    player,
    script(call, script) {
      if (script) scripts.set(call, script);
      else scripts.delete(call);
    },
  };
}

/** On iOS, all calls are in one class. Selectors with an argument end with ":". Calls without a default answer have to be scripted. */
function selectors(android: ShellCalls): ShellCalls[string] {
  const shared = { ...android['com/tamsu/jniutil/PlatformFunction'], ...android['com/tamsu/jniutil/ConfigUtil'] };
  const named = Object.entries(shared).map(([name, method]) => [TAKES_ONE.has(name) ? `${name}:` : name, method]);
  const nothing = () => {};
  return {
    ...Object.fromEntries(named),
    getDeviceId: android['com/tamsu/jniutil/SysUtil'].getMobileID,
    doAppLogin: nothing,
    'startPay:': nothing,
    'showAlert:': nothing,
    dismissAlert: nothing,
    'finishDeliver:': nothing,
  };
}

const TAKES_ONE = new Set(['openURL', 'showFeedback', 'setPrivacyCheckBox', 'setPrivacyVersion', 'reportUserId']);

interface ShownPage {
  address: string;
  events: FrameEvents;
  button: Parameters<Frame['closeButton']>[0];
}

/** Fake web pages that a test controls. */
export function scriptedFrames(): { open: OpenFrame; pages: ShownPage[] } {
  const pages: ShownPage[] = [];
  return {
    pages,
    open: events => {
      const page: ShownPage = { address: '', events, button: null };
      return {
        show(address) {
          page.address = address;
          pages.push(page);
          surroundings.after(0, () => pages.includes(page) && events.loaded());
        },
        place() {},
        closeButton(button) {
          page.button = button;
        },
        remove: () => void pages.splice(0, pages.length, ...pages.filter(other => other !== page)),
      };
    },
  };
}

/** A clock for `surroundings.after` that only advances when a test says so. */
export function scriptedTime(): { after(ms: number, fn: () => void): () => void; pass(ms: number): void } {
  let now = 0;
  let waiting: { at: number; fn: () => void }[] = [];
  return {
    after(ms, fn) {
      const entry = { at: now + ms, fn };
      waiting.push(entry);
      return () => {
        waiting = waiting.filter(other => other !== entry);
      };
    },
    pass(ms) {
      const end = now + ms;
      for (;;) {
        const next = waiting.filter(({ at }) => at <= end).sort((a, b) => a.at - b.at)[0];
        if (!next) break;
        waiting = waiting.filter(other => other !== next);
        now = next.at;
        next.fn();
      }
      now = end;
    },
  };
}
