import { registry } from '#engine/loop';
import type { EventName, Events } from './EventTable.ts';

/** The event as a listener receives it. */
export interface EventRecord<K extends EventName = EventName> {
  readonly name: K;
  getUserData(): Events[K];
}

/** Data that may be null may be left out. */
type Data<D> = null extends D ? [data?: D] : [data: D];

type Callback = (event: EventRecord<any>) => void;

/**
 * Per event its listeners by target, in the order of their registration. Walking a Map has just the
 * behaviour wanted here: what is added during a delivery is still reached, what is removed is not,
 * and the others are neither skipped nor repeated.
 */
const listeners = new Map<EventName, Map<object, Callback>>();
registry('listeners', {
  get size() {
    return [...listeners.values()].reduce((sum, list) => sum + list.size, 0);
  },
  keys: () => [...listeners.values()].flatMap(list => [...list.keys()]),
});

/** A target holds one callback per event: the first stays, later ones are dropped. */
export function addListener<K extends EventName>(name: K, callback: (event: EventRecord<K>) => void, target: object): void {
  let list = listeners.get(name);
  if (!list) listeners.set(name, (list = new Map()));
  if (!list.has(target)) list.set(target, callback);
}

/** @unused */
export function removeListener(name: EventName, target: object): void {
  listeners.get(name)?.delete(target);
}

export function removeAllListeners(target: object): void {
  for (const list of listeners.values()) list.delete(target);
}

/** Calls every listener before it returns. A callback that throws ends the delivery. */
export function dispatchEvent<K extends EventName>(name: K, ...[data]: Data<Events[K]>): void {
  const event: EventRecord<any> = { name, getUserData: () => (data ?? null) as Events[K] };
  for (const callback of listeners.get(name)?.values() ?? []) callback(event);
}
