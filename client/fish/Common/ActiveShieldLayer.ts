import { Component, type TouchEvent } from '#engine';
import { BaseEvent } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { prompt } from './prompt.ts';

/** Seconds after which the layer closes by itself, in case the draw's view was closed without removing it. */
const LONGEST_DRAW = 20;

/** An invisible layer above everything else. It blocks all taps during a draw. */
export class ActiveShieldLayer extends Component {
  override onLoad(): void {
    super.onLoad();
    this.node.on('start', this.touchStart, this);
    this.node.on('end', this.touchEnd, this);
    this.scheduleOnce(this.giveUp, LONGEST_DRAW);
  }

  private touchStart(event: TouchEvent): void {
    event.stopImmediate();
  }
  private touchEnd(event: TouchEvent): void {
    event.stopImmediate();
    prompt('正在努力抽奖中， 请稍后操作！');
  }
  private giveUp(): void {
    dispatchEvent(BaseEvent.VIEW_CLOSE_ACTIVE_SHIELD_LAYER);
  }
}
