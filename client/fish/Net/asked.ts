import { loop, now } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AppEvent } from '../Core/AppEvent.ts';

/** Why the current code runs. Requests that it sends remember this until their responses arrive. */
interface Cause {
  /**
   * If a response is being handled, the step of the loop in which its request was sent. Otherwise Infinity. This isn't a time,
   * because a tap that closes a dialog and requests it again takes some milliseconds, but only one step.
   */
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

/** Whether the current response belongs to a request from before this step. */
export const isAskedBefore = (step: number): boolean => cause.asked < step;

/** Call this when a request is sent. If a response causes further requests, they count as sent with the first one. */
export const askedAt = (): number => Math.min(cause.asked, loop.step);

/** Handles the response to a request that was sent in this step. */
export const answerTo = (step: number, handle: () => void): void => because({ asked: step, failed: nothing }, handle);

/** Runs `ask`, and calls `failed` for each request that it sends to the web server and that fails. */
export const askOr = (failed: () => void, ask: () => void): void => because({ ...cause, failed }, ask);

/** Call this when a request is sent. The returned function has to be called if the request fails. */
export const whenFailed = (): (() => void) => cause.failed;

/** When the last response to a payment or claim arrived. */
let lastSettled = Number.NEGATIVE_INFINITY;

/**
 * Call this after the response to a payment or claim was handled. If another one was answered since this one was sent, the
 * server may have handled them in the opposite order. Then the totals may be old, so the game requests the current ones.
 */
export function onSettled(sent: number): void {
  if (sent < lastSettled) for (const renew of [AppEvent.WEB_RENEW_PLAYER, AppEvent.WEB_RENEW_PROPS]) dispatchEvent(renew);
  lastSettled = now();
}
