import { ENUM_LOADING_TYPE } from '../../Core/BaseDef.ts';
import { AccountModel } from '../../Models/AccountModel.ts';

/** The parameters of a request, in the order in which they are sent. Values that are null or undefined are omitted. */
export type Keys = Record<string, string | number | boolean | null | undefined>;

type Loading<A extends unknown[]> = ENUM_LOADING_TYPE | ((...args: A) => ENUM_LOADING_TYPE);

type Verb = 'GET' | 'POST';

/** Called with the response and the first argument of the request. The type of `answer` declares what the server must send. */
type Handler<A extends unknown[]> = (answer: never, sent: A[0]) => void;

/** A request to the web server. */
export interface Request<A extends unknown[] = any, H = unknown, V extends Verb = Verb, P extends string = string> {
  verb: V;
  path: P;
  /** Sends the parameters of a POST request in its address instead of its body. */
  inAddress: boolean;
  keys: (...args: A) => Keys;
  loading: Loading<A>;
  /** Handles the response. If the handlers send requests themselves, this is only a name, to avoid an import cycle. */
  answer: H;
  /** The player pays or claims something with this request. */
  acts: boolean;
  /** Returns the second argument of the handler. By default, this is the first argument of the request. */
  sent: (...args: A) => unknown;
}

/** Returns a function that creates requests with one verb. `first` returns the parameters that they all begin with. */
const rows =
  <V extends Verb>(verb: V, first: () => Keys, { inAddress = false, acts = false } = {}) =>
  <A extends unknown[], const H extends string | Handler<NoInfer<A>> | null, const P extends string>(
    path: P,
    keys: (...args: A) => Keys,
    loading: Loading<NoInfer<A>>,
    answer: H,
    sent: (...args: A) => unknown = (...args) => args[0],
  ): Request<A, H, V, P> => ({
    verb,
    path,
    inAddress,
    keys: (...args) => ({ ...first(), ...keys(...args) }),
    loading,
    answer,
    acts,
    sent,
  });

export const me = (): Keys => ({ userid: AccountModel.myId, session: AccountModel.session });
/** Adds no parameters. The argument is only passed to the handler of the response. */
export const only = (_data?: unknown): Keys => ({});

export const get = rows('GET', me);
export const post = rows('POST', me);
export const postQuery = rows('POST', me, { inAddress: true });
// The player pays or claims something with these.
export const act = rows('POST', me, { acts: true });
export const actGet = rows('GET', me, { acts: true });
export const actQuery = rows('POST', me, { inAddress: true, acts: true });
// These don't begin with the player's id and session.
export const getBare = rows('GET', only);
export const actBare = rows('POST', only, { acts: true });
export const postBare = rows('POST', only);
export const postQueryBare = rows('POST', only, { inAddress: true });

export const { loading_normal: normal, loading_none: none, loading_delay: delay } = ENUM_LOADING_TYPE;
