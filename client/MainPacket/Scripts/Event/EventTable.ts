/**
 * All events, with the types of their data. Each package adds its own table:
 * `declare module … { interface Events extends DataOf<typeof rows> {} }`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: the packages fill it
export interface Events {}

export type EventName = keyof Events;

declare const DATA: unique symbol;

/** A row of an event table. It only has a meaning for the compiler. */
interface Row<D> {
  [DATA]?: [D];
}

/** An event with data of this type. If the type includes `null`, the data can be omitted. */
export const data = <D>(): Row<D> => ({});

/** An event without data. */
export const none = data<null>();

export type DataOf<T> = { [K in keyof T]: T[K] extends Row<infer D> ? D : never };

/** Returns constants for the names of the events. Each value is equal to its key. */
export function eventNames<T extends Record<string, Row<any>>>(rows: T): { readonly [K in keyof T]: K } {
  return Object.fromEntries(Object.keys(rows).map(name => [name, name])) as { [K in keyof T]: K };
}
