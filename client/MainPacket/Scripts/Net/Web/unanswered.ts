import { timers } from '#engine';
import type { Heard } from '../wire.ts';

/** Connection errors, in the form of responses. The server may still have processed the request. */
export const UNANSWERED = {
  unreadable: { code: -10, reason: '奇怪的错误发生了' },
  late: { code: -20, reason: '请求超时, 请检查网络重试' },
  lost: { code: -30, reason: '网络连接错误, 请切换网络重试' },
};

const codes = Object.values(UNANSWERED).map(({ code }) => code);

/** Whether this is a connection error instead of a response of the server. */
export const isUnanswered = ({ code }: Heard): boolean => codes.includes(code);

/**
 * The last connection error, until the game has updated its data from the server. Until then the player may see wrong
 * prices or amounts, so requests that pay or claim something are not sent, but fail with this error.
 */
export const line = { held: null as Heard | null };

/** Calls `send`, or fails in the next step with the error in `line`. */
export function sendUnlessFailed(send: () => void, answered: (answer: Heard) => void): void {
  const { held } = line;
  if (held) timers.after(0, () => answered(held));
  else send();
}
