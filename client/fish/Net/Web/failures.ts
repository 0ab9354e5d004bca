import { log } from '#platform';

/** Tells the player the reason of an answer that is no success. */
export { isRefused, tellFailure } from '#main/Net/Web/Account/refusal';

/** Leaves a log line about a failure that does not concern the player. */
export function isFailed(handler: string, answer: { code?: unknown }): boolean {
  if (answer.code !== 0) log(`${handler} >>> error code = ${answer.code}`);
  return answer.code !== 0;
}
