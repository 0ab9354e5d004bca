import { type Component, whenDestroyed } from '#engine';
import type { EventName, Events } from '#main/Event/EventTable';
import { addListener, removeAllListeners } from '#main/Event/EventWrapper';

export type Hears = { [E in EventName]?: (data: Events[E]) => void };

/** Listens to these events until the node of the view is destroyed. Call the returned function to stop earlier. */
export function hearWhileAlive({ node }: Component, hears: Hears): () => void {
  const listener = {};
  const stop = (): void => removeAllListeners(listener);
  for (const [name, handle] of Object.entries(hears))
    addListener(name as EventName, event => (handle as (data: unknown) => void)(event.getUserData()), listener);
  whenDestroyed(node, stop);
  return stop;
}
