import { Component, type Node } from '#engine';

const running = new Set<Moment>();

/** On what the player is watching: an own win, a banner's first seconds, a game. Dialogs that open by themselves wait for its end. */
export class Moment extends Component {
  /** Seconds. Without an end of its own it lasts as long as its node. */
  left = Number.POSITIVE_INFINITY;

  static get isRunning(): boolean {
    return running.size > 0;
  }
  /** Begins a moment of so many seconds, for a show that ends before its node, or has yet to come. */
  static last(holder: Node, seconds: number): void {
    const moment = holder.get(Moment) ?? holder.addComponent(Object.assign(new Moment(), { left: 0 }));
    moment.left = Math.max(moment.left, seconds);
    moment.enabled = true;
  }

  override onEnable(): void {
    super.onEnable();
    running.add(this);
  }
  override onDisable(): void {
    super.onDisable();
    running.delete(this);
  }
  override update(dt: number): void {
    this.left -= dt;
    if (this.left <= 0) this.enabled = false;
  }
}
