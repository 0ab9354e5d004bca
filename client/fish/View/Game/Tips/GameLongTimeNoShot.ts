import { Component, type Node, type TouchEvent } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AppEvent } from '../../../Core/AppEvent.ts';

const swallow = (event: TouchEvent): void => event.stopImmediate();

/** Tells a player who did not fire that the seat is gone. The only way on is the hall. */
export class GameLongTimeNoShot extends Component {
  container: Node | null = null;

  override onLoad(): void {
    super.onLoad();
    this.node.on('start', swallow);
    this.node.on('end', swallow);
  }
  onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_LONG_TIME_NO_SHOT);
    dispatchEvent(AppEvent.EVT_GET_USER_INFO);
  }
}
