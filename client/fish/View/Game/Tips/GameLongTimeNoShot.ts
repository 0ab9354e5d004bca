import type { Node } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { BlockingView } from '../../../Common/BlockingView.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';

/** Tells a player who did not fire that the seat is gone. The only way on is the hall. */
export class GameLongTimeNoShot extends BlockingView {
  container: Node | null = null;

  onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_LONG_TIME_NO_SHOT);
    dispatchEvent(AppEvent.EVT_GET_USER_INFO);
  }
}
