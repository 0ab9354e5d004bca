import { surroundings } from './surroundings.ts';

/** Seconds without any data after which a download fails. */
const PATIENCE = 15;

/**
 * Counts what arrives, for all files together. On a slow connection a request may wait for others, so it only times out
 * if there are many more seconds without any data than with some.
 */
let arrivals = 0;
export const arrived = (): void => void arrivals++;

/** Calls back after `patience` seconds without data. `heard` starts the count again, for data of the watched file itself. */
export function watchSilence(lost: () => void, patience = PATIENCE): { stop(): void; heard(): void } {
  let known = arrivals;
  let silent = 0;
  // counts ticks, not time: while the phone sleeps, nothing can arrive
  const look = (): void => {
    // if any data started the count again, small files now and then would keep a dead request waiting
    silent = arrivals === known ? silent + 1 : Math.max(0, silent - 1);
    known = arrivals;
    if (silent < patience) stop = surroundings.after(1000, look);
    else lost();
  };
  let stop = surroundings.after(1000, look);
  return {
    stop: () => stop(),
    heard: () => {
      silent = 0;
    },
  };
}

let outdated = false;
/** Whether the site no longer has one of its own files, because there is a newer build. Only a restart helps. */
export const isOutdated = (): boolean => outdated;

/** Downloads a whole file. A request without a response is aborted, since the browser lets the next one for this file wait for it. */
export async function download(address: string, how: RequestInit = {}): Promise<Blob> {
  const hung = new AbortController();
  const silence = watchSilence(() => hung.abort(new Error(`no data for ${PATIENCE} s`)));
  how.signal?.addEventListener('abort', () => hung.abort());
  try {
    const answer = await fetch(address, { ...how, signal: hung.signal });
    // the game's own files have relative addresses
    outdated ||= answer.status === 404 && !/^\w+:/.test(address);
    if (!answer.ok) throw new Error(`status ${answer.status}`);
    const parts: BlobPart[] = [];
    const reader = answer.body?.getReader();
    for (let part = await reader?.read(); part?.value; part = await reader?.read()) {
      parts.push(part.value);
      arrived();
      silence.heard();
    }
    return new Blob(parts, { type: answer.headers.get('Content-Type') ?? '' });
  } catch (error) {
    throw hung.signal.aborted ? hung.signal.reason : error;
  } finally {
    silence.stop();
  }
}
