import type { AccountContract } from '#main/Net/Web/BaseWebManager';
import type { Expected } from '#main/Net/wire';
import type { Handlers } from './answers.ts';
import type { requests } from './requests/index.ts';

type Requests = typeof requests;

/** The response that the handler of each request expects, by verb and path. The server must return exactly this type. */
export type Contract = AccountContract & {
  [M in keyof Requests as `${Requests[M]['verb']} ${Requests[M]['path']}`]: Expected<Handlers[Requests[M]['answer']]>;
};
