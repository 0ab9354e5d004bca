import { Component, type Node } from '#engine';

const PERIOD = 1.6;
const MOST = 0.06;

/** Swells its node in a slow beat: there is something to take. */
export class Beat extends Component {
  /** Beats only while this node is shown. */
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
