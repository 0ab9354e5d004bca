import { Component, type Node } from '#engine';

const PERIOD = 1.6;
const MOST = 0.06;

/** Slowly grows and shrinks its node, to show that something can be collected. */
export class Beat extends Component {
  /** If this node is set, the animation only runs while it is visible. */
  sign: Node | null = null;
  private time = 0;
  private rest = 1;

  override onLoad(): void {
    super.onLoad();
    this.rest = this.node.scale;
  }
  override update(dt: number): void {
    this.time = !this.sign || this.sign.active ? (this.time + dt) % PERIOD : 0;
    this.node.scale = this.rest * (1 + MOST * Math.sin((Math.PI * this.time) / PERIOD));
  }
}

export const beat = (sign: Node | null = null): Beat => Object.assign(new Beat(), { sign });
