import type { Node } from '#engine';
import { BlockingView } from '#main/Common/BlockingView';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AppEvent } from '../../../Core/AppEvent.ts';

/** Tells an inactive player that the seat is lost. The only button leads to the hall. */
export class GameLongTimeNoShot extends BlockingView {
  container!: Node;

  onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_LONG_TIME_NO_SHOT);
    dispatchEvent(AppEvent.EVT_GET_USER_INFO);
  }
}
