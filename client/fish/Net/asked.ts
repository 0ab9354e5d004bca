import { now } from '#engine';

/** The time when the request was sent whose response is being handled, or Infinity. */
let asked = Number.POSITIVE_INFINITY;

/** Whether the current response belongs to a request from before this time. */
export const isAskedBefore = (time: number): boolean => asked < time;

/** Call this when a request is sent. If a response causes further requests, they count as sent with the first one. */
export const askedAt = (): number => Math.min(asked, now());

/** Handles the response to a request that was sent at `time`. */
export function answerTo(time: number, handle: () => void): void {
  const outer = asked;
  asked = time;
  try {
    handle();
  } finally {
    asked = outer;
  }
}
