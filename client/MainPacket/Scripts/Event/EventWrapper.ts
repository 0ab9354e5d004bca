import { registry } from '#engine/loop';
import type { EventName, Events } from './EventTable.ts';

/** The event that a listener receives. */
export interface EventRecord<K extends EventName = EventName> {
  readonly name: K;
  getUserData(): Events[K];
}

/** Data that can be null can be omitted. */
type Data<D> = null extends D ? [data?: D] : [data: D];

type Callback = (event: EventRecord<any>) => void;

/**
 * The listeners of each event by target, in the order of registration. A Map is safe to change while
 * it is iterated: listeners that are added meanwhile are still called, removed ones are not, and no
 * other listener is skipped or called twice.
 */
const listeners = new Map<EventName, Map<object, Callback>>();
registry('listeners', {
  get size() {
    return [...listeners.values()].reduce((sum, list) => sum + list.size, 0);
  },
  keys: () => [...listeners.values()].flatMap(list => [...list.keys()]),
});

/** Each target can have one callback per event. If it already has one, the new callback is ignored. */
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

/** Calls all listeners before it returns. An exception in a listener stops it. */
export function dispatchEvent<K extends EventName>(name: K, ...[data]: Data<Events[K]>): void {
  const event: EventRecord<any> = { name, getUserData: () => (data ?? null) as Events[K] };
  for (const callback of listeners.get(name)?.values() ?? []) callback(event);
}
