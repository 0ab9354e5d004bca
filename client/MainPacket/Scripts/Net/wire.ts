/**
 * Types for messages of the server. Each `T` is declared once, in the `types.ts` of a feature, and the server must send all
 * its fields. If a request fails, all of them are missing, so the client treats them as optional.
 */

declare const whole: unique symbol;

/** A response of the web server. Code 0 means success, and codes below 0 are connection errors. */
export type Heard<T = unknown> = Partial<T> & { code: number; reason?: string; readonly [whole]?: unknown extends T ? any : T };

type Whole<A> = A extends { readonly [whole]?: infer T } ? T : never;

/** The response that a handler expects. Without a parameter for it, any response is accepted. */
export type Expected<H> = H extends null | (() => unknown)
  ? object
  : H extends (answer: infer A, ...more: never[]) => unknown
    ? Whole<A>
    : never;

/** The response to a socket request. `result_id` 0 means success. */
export type Reply<T = unknown> = Partial<T> & { result_id: number };

/** A message that the server sends without a request. */
export type Pushed<T> = Partial<T>;

/** A successful response, with all fields that the server must send. */
export type Granted<T> = T & { result_id: 0 };
