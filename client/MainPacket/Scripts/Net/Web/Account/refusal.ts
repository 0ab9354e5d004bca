import { log } from '#platform';
import { BaseEvent } from '../../../Core/BaseEvent.ts';
import { dispatchEvent } from '../../../Event/EventWrapper.ts';
import type { Heard } from '../../wire.ts';
import { isUnanswered } from '../unanswered.ts';

/** Shows a server's text, if there is one. */
export function prompt(text: unknown): void {
  if (text && typeof text === 'string') dispatchEvent(BaseEvent.NTF_SHOW_PROMPT, { text });
}

/** Tells a refusal in words of ours. A line that failed speaks for itself: nobody knows what the server has done. */
export const tellFailure = (answer: Heard, words: unknown = answer.reason): void =>
  prompt(isUnanswered(answer) ? answer.reason : words);

/** Shows the reason of a refusal; false for a success. */
export function isRefused(answer: Heard, words?: unknown): boolean {
  if (answer.code === 0) return false;
  tellFailure(answer, words);
  return true;
}

/** `isRefused` with a log line that names the handler. */
export function isStopped(handler: string, answer: Heard): boolean {
  if (answer.code !== 0) log(`ParseWebMsgAccount::${handler} >>> code = ${answer.code}`);
  return isRefused(answer);
}
