import type { Answer, Request } from '../net/requests.ts';
import type { Account, World } from '../world.ts';
import { findByName } from './players.ts';
import { hashPassword, isPassword } from './secrets.ts';
import { MAX_TRIES, TICKET_LIFE } from './tickets.ts';

/** A response that may have been lost. */
export interface Answered {
  row: Request;
  /** Hash of the parameters, which can contain a password. */
  request: string;
  answer: object;
  until: number;
  /** Number of other requests since then. The limit prevents guessing. */
  tries: number;
}

/**
 * For requests that use up a code or a ticket. If the response is lost, the player sends the same request again and gets the
 * same response, but nothing changes again. Any other request with the used code or ticket is refused.
 */
export function once<T extends object>(row: Request<T>): Request<T> {
  function run(world: World, player: Account | undefined, values: never): Answer<T> {
    const { answered } = world.tickets;
    const { mobile, email } = values as { mobile?: string; email?: string };
    const address = mobile || email || '';
    // only the last request of an account can be repeated, because later ones may have changed the same things
    const owner = () => player?.user.id ?? findByName(world, address)?.user.id ?? address;
    const request = JSON.stringify(values);

    const last = answered.get(owner());
    if (last?.row === row && last.until >= world.now() && last.tries < MAX_TRIES) {
      if (isPassword(request, last.request)) return last.answer as T;
      last.tries++;
    }
    const answer = row.run(world, player, values);
    if ('code' in answer) return answer;
    world.store.afterwards(() => {
      for (const [key, { until }] of answered) if (until < world.now()) answered.delete(key);
      answered.set(owner(), { row, request: hashPassword(request), answer, until: world.now() + TICKET_LIFE, tries: 0 });
    });
    return answer;
  }
  return { ...row, run };
}
