import { log } from '#platform';
import { BaseEvent } from '../../../Core/BaseEvent.ts';
import { dispatchEvent } from '../../../Event/EventWrapper.ts';

/** An answer of the game web server: code 0 is success. */
export type Answer = any;

/** Never an empty prompt. */
export function prompt(text: unknown): void {
  if (text && typeof text === 'string') dispatchEvent(BaseEvent.NTF_SHOW_PROMPT, { text });
}

/** Shows the reason of a refusal; false for a success. */
export function isRefused(answer: Answer): boolean {
  if (answer.code === 0) return false;
  prompt(answer.reason);
  return true;
}

/** The same with a log line that names the handler. */
export function isStopped(handler: string, answer: Answer): boolean {
  if (answer.code !== 0) log(`ParseWebMsgAccount::${handler} >>> code = ${answer.code}`);
  return isRefused(answer);
}
