import type { Heard } from '#main/Net/wire';
import { prompt } from '../../Common/prompt.ts';

/** Tells the player the reason of an answer that is no success. */
export function isRefused({ code, reason }: Heard): boolean {
  if (code !== 0 && reason) prompt(reason);
  return code !== 0;
}
