import type { AccountContract } from '#main/Net/Web/BaseWebManager';
import type { Expected } from '#main/Net/wire';
import type { Handlers } from './answers.ts';
import type { requests } from './requests/index.ts';

type Requests = typeof requests;

/** Verb and path of each request, with the answer that its handler counts on: the server's rule must return just that. */
export type Contract = AccountContract & {
  [M in keyof Requests as `${Requests[M]['verb']} ${Requests[M]['path']}`]: Expected<Handlers[Requests[M]['answer']]>;
};
