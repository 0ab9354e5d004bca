import { Component } from '#engine';

/** Moves its node to and fro, as things on the water do. */
export class Sway extends Component {
  /** How far to each side. */
  dx = 0;
  dy = 0;
  turn = 0;
  /** Seconds for one swing. */
  period = 4;
  /** 0 to 1: where in its swing it begins. */
  phase = 0;
  private rest = { x: 0, y: 0, angle: 0 };

  override onLoad(): void {
    super.onLoad();
    this.rest = { x: this.node.x, y: this.node.y, angle: this.node.angle };
  }
  override update(dt: number): void {
    this.phase += dt / this.period;
    const swing = Math.PI * 2 * this.phase;
    const { x, y, angle } = this.rest;
    this.node.setPosition(x + this.dx * Math.cos(swing), y + this.dy * Math.sin(swing));
    this.node.angle = angle + this.turn * Math.sin(swing + 1);
  }
}

/** Carries its node along; after `span` units it begins again, unseen where the picture repeats or is out of the window. */
export class Drift extends Component {
  /** Units per second. */
  speed = 10;
  span = 100;
  vertical = false;
  private gone = 0;

  override update(dt: number): void {
    const before = this.gone;
    this.gone = (before + this.speed * dt) % this.span;
    if (this.vertical) this.node.y += this.gone - before;
    else this.node.x += this.gone - before;
  }
}
