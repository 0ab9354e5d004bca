import type { EventName } from '#main/Event/EventTable';
import { addListener } from '#main/Event/EventWrapper';

/** Records these events from now on, each as its name and its data. */
export function hear(...names: EventName[]): unknown[][] {
  const heard: unknown[][] = [];
  for (const name of names) addListener(name, event => heard.push([name, event.getUserData()]), heard);
  return heard;
}
