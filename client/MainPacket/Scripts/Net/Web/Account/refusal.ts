import { log } from '#platform';
import { BaseEvent } from '../../../Core/BaseEvent.ts';
import { dispatchEvent } from '../../../Event/EventWrapper.ts';
import type { Heard } from '../../wire.ts';
import { isUnanswered } from '../unanswered.ts';

/** Shows a text from the server, if there is one. */
export function prompt(text: unknown): void {
  if (text && typeof text === 'string') dispatchEvent(BaseEvent.NTF_SHOW_PROMPT, { text });
}

/** Shows why a request has failed. `words` replace the server's reason, but not the message of a connection error. */
export const tellFailure = (answer: Heard, words: unknown = answer.reason): void =>
  prompt(isUnanswered(answer) ? answer.reason : words);

/** Returns whether a request has failed, and shows the reason. */
export function isRefused(answer: Heard, words?: unknown): boolean {
  if (answer.code === 0) return false;
  tellFailure(answer, words);
  return true;
}

/** Like `isRefused`, but also logs the failure. */
export function isStopped(handler: string, answer: Heard): boolean {
  if (answer.code !== 0) log(`ParseWebMsgAccount::${handler} >>> code = ${answer.code}`);
  return isRefused(answer);
}
