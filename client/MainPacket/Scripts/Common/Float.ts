import { Component } from '#engine';

/** Moves its node back and forth, like something that floats on water. */
export class Sway extends Component {
  /** Distance to each side. */
  dx = 0;
  dy = 0;
  turn = 0;
  /** Seconds for one full cycle. */
  period = 4;
  /** Position in the cycle at the start, from 0 to 1. */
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

/** Moves its node `span` units in one direction, then starts again. Choose `span` so that the jump can't be seen. */
export class Drift extends Component {
  /** Units per second. */
  speed = 10;
  span = 100;
  /** Position on the way, from 0 to 1. */
  phase = 0;
  vertical = false;
  private from = 0;

  override onLoad(): void {
    super.onLoad();
    this.from = this.vertical ? this.node.y : this.node.x;
    this.update(0);
  }
  override update(dt: number): void {
    this.phase = (this.phase + (this.speed * dt) / this.span) % 1;
    const at = this.from + this.phase * this.span;
    if (this.vertical) this.node.y = at;
    else this.node.x = at;
  }
}

export const sway = (how: Partial<Pick<Sway, 'dx' | 'dy' | 'turn' | 'period' | 'phase'>>): Sway => Object.assign(new Sway(), how);
export const drift = (how: Partial<Pick<Drift, 'speed' | 'span' | 'phase' | 'vertical'>>): Drift =>
  Object.assign(new Drift(), how);
