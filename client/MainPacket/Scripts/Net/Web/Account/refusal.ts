import { log } from '#platform';
import { BaseEvent } from '../../../Core/BaseEvent.ts';
import { dispatchEvent } from '../../../Event/EventWrapper.ts';
import type { Heard } from '../../wire.ts';

/** Never an empty prompt. */
export function prompt(text: unknown): void {
  if (text && typeof text === 'string') dispatchEvent(BaseEvent.NTF_SHOW_PROMPT, { text });
}

/** Shows the reason of a refusal; false for a success. */
export function isRefused(answer: Heard): boolean {
  if (answer.code === 0) return false;
  prompt(answer.reason);
  return true;
}

/** The same with a log line that names the handler. */
export function isStopped(handler: string, answer: Heard): boolean {
  if (answer.code !== 0) log(`ParseWebMsgAccount::${handler} >>> code = ${answer.code}`);
  return isRefused(answer);
}
