import { Component, type Node } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AppEvent } from '../../../Core/AppEvent.ts';

/** Relief money for a player who has run out of money. */
export class Amsl extends Component {
  getAwardBtn!: Node;
  actionStart!: Node;
  actionMove!: Node;

  /** Opens, and then waits until the player collects it. */
  appear(): void {
    this.show(true);
    this.scheduleOnce(() => this.show(false), 0.5);
  }
  private show(opening: boolean): void {
    this.actionStart.active = opening;
    this.actionMove.active = !opening;
  }
  onClick(): void {
    this.unscheduleAll();
    for (const part of [this.getAwardBtn, this.actionStart, this.actionMove]) part.active = false;
    dispatchEvent(AppEvent.REQ_GET_AMLS);
    dispatchEvent(AppEvent.DELETE_AMLS_PREFAB);
  }
}
