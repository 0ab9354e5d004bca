import { Component, type Node, sequence, show, swallowTouches, wait } from '#engine';
import { E_NETWORK_CLOSE, ENUM_LOADING_TYPE } from '../Core/BaseDef.ts';
import { BaseEvent } from '../Core/BaseEvent.ts';
import { dispatchEvent } from '../Event/EventWrapper.ts';

/** Steps after which the layer closes with an error. */
const PATIENCE = 900;
/** Seconds until a delayed spinner appears. */
const DELAY = 2;
const REVEAL = 1;

/** Blocks touches and shows a spinner while the game waits for a response. */
export class WaitingLayer extends Component {
  loadSpriteNode!: Node;
  /** The node that blocks all touches. */
  mainNode!: Node;
  private _time = 0;

  override onLoad(): void {
    super.onLoad();
    swallowTouches(this.mainNode);
  }

  onShow(kind?: ENUM_LOADING_TYPE | null): void {
    this._time = 0;
    this.node.active = true;
    this.schedule(this.updateWaiting);
    const spinner = this.loadSpriteNode;
    spinner.stop(REVEAL);
    spinner.visible = kind !== ENUM_LOADING_TYPE.loading_delay;
    if (!spinner.visible) spinner.run(sequence(wait(DELAY), show()), REVEAL);
  }

  onHide(): void {
    this._time = 0;
    this.unschedule(this.updateWaiting);
    this.node.active = false;
    this.loadSpriteNode.angle = 0;
  }

  /** Rotates the spinner. Runs in every step while the layer is visible. */
  updateWaiting(): void {
    if (++this._time > PATIENCE) {
      this.onHide();
      dispatchEvent(BaseEvent.EVT_COMMON_ERROR, { code: E_NETWORK_CLOSE, reason: '网络连接失败' });
      return;
    }
    const spinner = this.loadSpriteNode;
    spinner.angle -= 6;
    if (spinner.angle <= -360) spinner.angle += 360;
  }
}
