import { surroundings } from './surroundings.ts';

/** Seconds without any data after which a download fails. */
const PATIENCE = 15;

/**
 * Counts what arrives, for all files together. On a slow connection a request may wait for others, so it only times out
 * when nothing else arrives either.
 */
let arrivals = 0;
export const arrived = (): void => void arrivals++;

/** Calls back when no data has arrived for `patience` seconds. Returns a function that cancels this. */
export function watchSilence(lost: () => void, patience = PATIENCE): () => void {
  let known = arrivals;
  let silent = 0;
  // counts ticks, not time: while the phone sleeps, nothing can arrive
  const look = (): void => {
    silent = arrivals === known ? silent + 1 : 0;
    known = arrivals;
    if (silent < patience) stop = surroundings.after(1000, look);
    else lost();
  };
  let stop = surroundings.after(1000, look);
  return () => stop();
}

/** Downloads a whole file. A request without a response is aborted, since the browser lets the next one for this file wait for it. */
export async function download(address: string, how: RequestInit = {}): Promise<Blob> {
  const hung = new AbortController();
  const stop = watchSilence(() => hung.abort(new Error(`no data for ${PATIENCE} s`)));
  how.signal?.addEventListener('abort', () => hung.abort());
  try {
    const answer = await fetch(address, { ...how, signal: hung.signal });
    if (!answer.ok) throw new Error(`status ${answer.status}`);
    const parts: BlobPart[] = [];
    const reader = answer.body?.getReader();
    for (let part = await reader?.read(); part?.value; part = await reader?.read()) {
      parts.push(part.value);
      arrived();
    }
    return new Blob(parts, { type: answer.headers.get('Content-Type') ?? '' });
  } catch (error) {
    throw hung.signal.aborted ? hung.signal.reason : error;
  } finally {
    stop();
  }
}
