/**
 * Every event with the type of its data. Each package adds its table:
 * `declare module … { interface Events extends DataOf<typeof rows> {} }`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: the packages fill it
export interface Events {}

export type EventName = keyof Events;

declare const DATA: unique symbol;

/** One row of an event table; it exists for the compiler only. */
interface Row<D> {
  [DATA]?: [D];
}

/** The event carries data of this type. With `| null` it may also be raised without. */
export const data = <D>(): Row<D> => ({});

/** The event carries nothing. */
export const none = data<null>();

export type DataOf<T> = { [K in keyof T]: T[K] extends Row<infer D> ? D : never };

/** Turns rows into the constants that name the events: each equals its own key. */
export function eventNames<T extends Record<string, Row<any>>>(rows: T): { readonly [K in keyof T]: K } {
  return Object.fromEntries(Object.keys(rows).map(name => [name, name])) as { [K in keyof T]: K };
}
