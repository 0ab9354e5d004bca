import { ENUM_LOADING_TYPE } from '#main/Core/BaseDef';
import { me, only } from './keys.ts';

/** Key → value, in the order of the wire. What is null or undefined is not sent. */
export type Keys = Record<string, string | number | boolean | null | undefined>;

type Loading<A extends unknown[]> = ENUM_LOADING_TYPE | ((...args: A) => ENUM_LOADING_TYPE);

type Verb = 'GET' | 'POST';

/** A request to the game web server. */
export interface Request<A extends unknown[] = any, N extends string = string, V extends Verb = Verb, P extends string = string> {
  verb: V;
  path: P;
  /** The keys of a POST stand in its address, not in its body. */
  inAddress: boolean;
  keys: (...args: A) => Keys;
  loading: Loading<A>;
  /** Name of the answer handler. */
  answer: N;
  /** The player pays or claims with it. */
  acts: boolean;
  /** What the handler gets besides the answer: the first argument, where the row says nothing else. */
  sent: (...args: A) => unknown;
}

/** Makes rows of one verb. `first` gives the keys that all of them begin with. */
const rows =
  <V extends Verb>(verb: V, first: () => Keys, { inAddress = false, acts = false } = {}) =>
  <A extends unknown[], const N extends string, const P extends string>(
    path: P,
    keys: (...args: A) => Keys,
    loading: Loading<NoInfer<A>>,
    answer: N,
    sent: (...args: A) => unknown = (...args) => args[0],
  ): Request<A, N, V, P> => ({
    verb,
    path,
    inAddress,
    keys: (...args) => ({ ...first(), ...keys(...args) }),
    loading,
    answer,
    acts,
    sent,
  });

export const get = rows('GET', me);
export const post = rows('POST', me);
/** A POST whose keys stand in its address. */
export const postQuery = rows('POST', me, { inAddress: true });
/** Whoever pays or claims wants to know whether it got through. */
export const act = rows('POST', me, { acts: true });
export const actQuery = rows('POST', me, { inAddress: true, acts: true });
// These name the player themselves, or not at all.
export const getBare = rows('GET', only);
export const actBare = rows('POST', only, { acts: true });
export const postBare = rows('POST', only);
export const postQueryBare = rows('POST', only, { inAddress: true });

export const { loading_normal: normal, loading_none: none, loading_delay: delay } = ENUM_LOADING_TYPE;
/** A refresh in place shows no waiting layer. */
export const unlessSilent = (data: object) => ('bSlient' in data && data.bSlient === true ? none : normal);
/** Further pages load while the player reads. */
export const firstPage = ({ nPage }: { nPage: number }) => (nPage === 1 ? normal : none);
