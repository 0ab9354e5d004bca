import type { EventName } from '../../Event/EventTable.ts';
import { dispatchEvent } from '../../Event/EventWrapper.ts';

/** Raises an event that a dialog was handed by its name, if there is one. */
export function raise(event: EventName | '' | undefined, data: unknown = null): void {
  if (event) (dispatchEvent as (name: EventName, data: unknown) => void)(event, data);
}
