/*
 * Sends a request through the installed transport while a clock runs against it. Answer, failure
 * and timeout all end in `finish`, where the first one closes the request and later ones are
 * dropped. `browserHttp` is the transport that uses `fetch`.
 */
import { webAddress, withoutQuery } from './address.ts';
import { log } from './log.ts';
import { surroundings } from './surroundings.ts';
import { guard } from './turn.ts';

export interface HttpRequest {
  method: 'GET' | 'POST';
  url: string;
  headers?: Record<string, string>;
  body?: string;
  /** Milliseconds for the whole request, including the response. */
  timeout?: number;
}

/** Exactly one of these functions is called, once, and never inside `request`. */
export interface HttpOutcome {
  completed(status: number, text: string): void;
  error(): void;
  timedOut(): void;
}

/** Sends a request. Returns a function that aborts it. */
export type HttpTransport = (
  request: HttpRequest,
  answer: (status: number, text: string) => void,
  failed: () => void,
) => () => void;

export const http = {
  request(request: HttpRequest, outcome: HttpOutcome): void {
    let open = true;
    // True until `request` is about to return. A transport that answers at once, or a refused
    // address, is then reported by a timer instead.
    let calling = true;
    let giveUp = () => {};
    const finish = (tell: () => void) => {
      if (!open) return;
      open = false;
      stopClock();
      guard('http', tell);
    };
    const settle = (tell: () => void) => {
      if (calling) surroundings.after(0, () => finish(tell));
      else finish(tell);
    };
    const stopClock = surroundings.after(request.timeout ?? 5000, () => {
      // Aborting makes `fetch` reject, but the promise reports that only later, when the request
      // is already closed. So the caller hears of a timeout, not an error.
      giveUp();
      finish(() => outcome.timedOut());
    });
    const failed = () => settle(() => outcome.error());
    if (webAddress(request.url)) {
      giveUp = surroundings.http(request, (status, text) => settle(() => outcome.completed(status, text)), failed);
    } else {
      log(`http.request: not a web address, ${withoutQuery(request.url)}`);
      failed();
    }
    calling = false;
  },
};

export const browserHttp: HttpTransport = ({ method, url, headers, body }, answer, failed) => {
  const given = new AbortController();
  // A status such as 404 still counts as an answer; only a failed connection, an unreadable body
  // or an abort leads to `failed`. The signal also covers reading the body.
  fetch(url, { method, headers, body, signal: given.signal, credentials: 'omit', cache: 'no-store' })
    .then(async response => [response.status, await response.text()] as const)
    .then(([status, text]) => answer(status, text), failed);
  return () => given.abort();
};
