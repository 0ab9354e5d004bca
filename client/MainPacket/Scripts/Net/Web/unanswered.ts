import { timers } from '#engine';
import type { Heard } from '../wire.ts';

/** Failures of the line, in the form of answers. After each of them the server may have done what was asked. */
export const UNANSWERED = {
  unreadable: { code: -10, reason: '奇怪的错误发生了' },
  late: { code: -20, reason: '请求超时, 请检查网络重试' },
  lost: { code: -30, reason: '网络连接错误, 请切换网络重试' },
};

const codes = Object.values(UNANSWERED).map(({ code }) => code);

/** The line failed; otherwise the server has spoken, be it to refuse. */
export const isUnanswered = ({ code }: Heard): boolean => codes.includes(code);

/**
 * The last failure, until the screen is known to show what holds. Meanwhile nothing is sent that pays or claims, since it
 * could cost more or bring less than the player has read: this is the answer, on a later frame.
 */
export const line = { held: null as Heard | null };

/** Sends unless the line is held. */
export function sendIfSound(send: () => void, answered: (answer: Heard) => void): void {
  const { held } = line;
  if (held) timers.after(0, () => answered(held));
  else send();
}
