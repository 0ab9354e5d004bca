/*
 * Collects polylines as flat lists of coordinates and draws them with Pixi in one go. `moveTo`
 * starts a list, `lineTo` extends the last one, and `stroke` draws the lists and empties the
 * queue. Without Pixi the drawing stays null, and `stroke` just drops the lines.
 */
import type { Graphics as Drawing } from 'pixi.js';
import { Component, type WidgetProps } from './component.ts';
import { pixi } from './gfx.ts';

/** Lines with round ends, for development tools. */
export class Graphics extends Component {
  declare readonly props: WidgetProps<Graphics, 'lineWidth' | 'lineColor'>;

  lineWidth = 2;
  lineColor = 0xffffff;
  private pending: number[][] = [];
  private drawing: Drawing | null = null;

  override onAttached(): void {
    if (pixi) this.node.show((this.drawing = new pixi.Graphics()));
  }
  moveTo(x: number, y: number): void {
    this.pending.push([x, y]);
  }
  lineTo(x: number, y: number): void {
    if (!this.pending.length) this.moveTo(x, y);
    this.pending.at(-1)!.push(x, y);
  }
  /** Draws all lines that were added since the last call. */
  stroke(): void {
    for (const points of this.pending) this.draw(points);
    this.pending = [];
  }
  clear(): void {
    this.pending = [];
    this.drawing?.clear();
  }

  private draw(points: number[]): void {
    const g = this.drawing;
    if (!g) return;
    // The engine's y axis points up and Pixi's points down, hence the minus.
    g.moveTo(points[0], -points[1]);
    for (let i = 2; i < points.length; i += 2) g.lineTo(points[i], -points[i + 1]);
    g.stroke({ width: this.lineWidth, color: this.lineColor, cap: 'round', join: 'round' });
  }
}
