import { Component, type Node } from '#engine';

const running = new Set<Moment>();

/**
 * Marks something that the player is watching, like a win, a new banner or a mini-game. Dialogs that open by themselves wait
 * until it ends.
 */
export class Moment extends Component {
  /** Remaining seconds. By default it lasts until its node is destroyed. */
  left = Number.POSITIVE_INFINITY;

  static get isRunning(): boolean {
    return running.size > 0;
  }
  /** Adds a moment that lasts for some seconds, for effects that end before their node is destroyed, or that begin later. */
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
