/**
 * How the client takes what the server says. `T` is declared once, in the `types.ts` of a feature, and the server's rule
 * returns it whole. A refusal or a failed transport brings none of its fields, so a handler must count on each being absent.
 */

declare const whole: unique symbol;

/** A web answer: code 0 is success, codes below 0 are failures of the transport. */
export type Heard<T = unknown> = Partial<T> & { code: number; reason?: string; readonly [whole]?: unknown extends T ? any : T };

type Whole<A> = A extends { readonly [whole]?: infer T } ? T : never;

/** What the server must send to this handler. One that takes nothing is content with any answer. */
export type Expected<H> = H extends null | (() => unknown)
  ? object
  : H extends (answer: infer A, ...more: never[]) => unknown
    ? Whole<A>
    : never;

/** The reply to a socket request: `result_id` 0 is success. */
export type Reply<T = unknown> = Partial<T> & { result_id: number };

/** What the socket says unasked. */
export type Pushed<T> = Partial<T>;

/** A successful reply as the server must send it. */
export type Granted<T> = T & { result_id: 0 };
