import { Component } from '#engine';
import type { EventName, Events } from '#main/Event/EventTable';
import { addListener, removeAllListeners } from '#main/Event/EventWrapper';

/** A member of the hall: it lies on the scene's root and listens for itself while the scene stands. */
export class HallPart extends Component {
  override onDestroy(): void {
    removeAllListeners(this);
  }
  protected hear<K extends EventName>(name: K, handler: (data: Events[K]) => void): void {
    addListener(name, event => handler.call(this, event.getUserData()), this);
  }
}
