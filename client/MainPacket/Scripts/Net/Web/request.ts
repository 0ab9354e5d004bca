import { ENUM_LOADING_TYPE } from '../../Core/BaseDef.ts';
import { AccountModel } from '../../Models/AccountModel.ts';

/** Key → value, in the order of the wire. What is null or undefined is not sent. */
export type Keys = Record<string, string | number | boolean | null | undefined>;

type Loading<A extends unknown[]> = ENUM_LOADING_TYPE | ((...args: A) => ENUM_LOADING_TYPE);

type Verb = 'GET' | 'POST';

/** Gets the answer and the first argument of the request. The type of `answer` declares what the server must send. */
type Handler<A extends unknown[]> = (answer: never, sent: A[0]) => void;

/** A request to the game web server. */
export interface Request<A extends unknown[] = any, H = unknown, V extends Verb = Verb, P extends string = string> {
  verb: V;
  path: P;
  /** The keys of this POST go into its address, not into its body. */
  inAddress: boolean;
  keys: (...args: A) => Keys;
  loading: Loading<A>;
  /** Handles the answer. Where handlers send requests themselves, this is only the handler's name, to avoid an import cycle. */
  answer: H;
  /** The player pays or claims with it. */
  acts: boolean;
  /** Returns what the handler gets besides the answer: by default the first argument. */
  sent: (...args: A) => unknown;
}

/** Returns a builder for rows of one verb. `first` returns the keys that all these requests begin with. */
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
/** Sends no keys of its own. An argument is only for the answer's handler. */
export const only = (_data?: unknown): Keys => ({});

export const get = rows('GET', me);
export const post = rows('POST', me);
export const postQuery = rows('POST', me, { inAddress: true });
// The player pays or claims with these.
export const act = rows('POST', me, { acts: true });
export const actGet = rows('GET', me, { acts: true });
export const actQuery = rows('POST', me, { inAddress: true, acts: true });
// These don't begin with the player's id and session.
export const getBare = rows('GET', only);
export const actBare = rows('POST', only, { acts: true });
export const postBare = rows('POST', only);
export const postQueryBare = rows('POST', only, { inAddress: true });

export const { loading_normal: normal, loading_none: none, loading_delay: delay } = ENUM_LOADING_TYPE;
