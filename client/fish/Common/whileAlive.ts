import { Component, isValid } from '#engine';
import type { EventName, Events } from '#main/Event/EventTable';
import { addListener, removeAllListeners } from '#main/Event/EventWrapper';

class Ears extends Component {
  override onDestroy(): void {
    super.onDestroy();
    removeAllListeners(this);
  }
}

/** From its `onLoad` on a view hears these events, until the moment in which its node is destroyed. */
export function hearWhileAlive({ node }: Component, hears: { [E in EventName]?: (data: Events[E]) => void }): void {
  const ears = node.addComponent(new Ears());
  for (const [name, handle] of Object.entries(hears))
    addListener(name as EventName, event => isValid(ears) && (handle as (data: unknown) => void)(event.getUserData()), ears);
}
