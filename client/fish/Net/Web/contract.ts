import type { Whole } from '#main/Net/wire';
import type { Handlers } from './answers.ts';
import type { requests } from './requests/index.ts';

type Requests = typeof requests;
/** A handler that takes nothing is content with any answer. */
type Expected<H> = H extends () => unknown ? object : H extends (answer: infer A, ...more: never[]) => unknown ? Whole<A> : never;

/** Verb and path of each request, with the answer that its handler counts on: the server's rule must return just that. */
export type Contract = {
  [M in keyof Requests as `${Requests[M]['verb']} ${Requests[M]['path']}`]: Expected<Handlers[Requests[M]['answer']]>;
};
