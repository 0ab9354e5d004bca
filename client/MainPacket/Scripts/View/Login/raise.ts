import type { EventName } from '../../Event/EventTable.ts';
import { dispatchEvent } from '../../Event/EventWrapper.ts';

/** Raises an event, if a dialog has one. */
export function raise(event: EventName | '' | undefined, data: unknown = null): void {
  if (event) (dispatchEvent as (name: EventName, data: unknown) => void)(event, data);
}
