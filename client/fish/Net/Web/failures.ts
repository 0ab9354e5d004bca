import { log } from '#platform';

/** These show the player why a request has failed. */
export { isRefused, tellFailure } from '#main/Net/Web/Account/refusal';

/** Returns whether a request has failed, and only logs it. */
export function isFailed(handler: string, answer: { code?: unknown }): boolean {
  if (answer.code !== 0) log(`${handler} >>> error code = ${answer.code}`);
  return answer.code !== 0;
}
