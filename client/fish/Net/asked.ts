import { now } from '#engine';

/** What the code that is running now belongs to. */
interface Cause {
  /** The time when the request was sent whose response is being handled, or Infinity. */
  asked: number;
  /** Called if a request that is sent now fails. */
  failed(): void;
}
const nothing = (): void => {};
let cause: Cause = { asked: Number.POSITIVE_INFINITY, failed: nothing };

function because(mine: Cause, run: () => void): void {
  const outer = cause;
  cause = mine;
  try {
    run();
  } finally {
    cause = outer;
  }
}

/** Whether the current response belongs to a request from before this time. */
export const isAskedBefore = (time: number): boolean => cause.asked < time;

/** Call this when a request is sent. If a response causes further requests, they count as sent with the first one. */
export const askedAt = (): number => Math.min(cause.asked, now());

/** Handles the response to a request that was sent at `time`. */
export const answerTo = (time: number, handle: () => void): void => because({ asked: time, failed: nothing }, handle);

/** Runs `ask`, and calls `failed` for each request that it sends to the web server and that fails. */
export const askOr = (failed: () => void, ask: () => void): void => because({ ...cause, failed }, ask);

/** Call this when a request is sent. The returned function has to be called if the request fails. */
export const whenFailed = (): (() => void) => cause.failed;
