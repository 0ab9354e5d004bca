import { Component, type Node } from '#engine';

/** How far a title reaches above its panel, and half its height. */
const ABOVE = 20;
const HALF = 30;
const shown = new Set<Stacked>();

/** Hides the title of a dialog while another dialog covers a part of it. */
export class Stacked extends Component {
  panel!: Node;

  override onEnable(): void {
    super.onEnable();
    shown.add(this);
  }
  override onDisable(): void {
    super.onDisable();
    shown.delete(this);
  }
  /** Upper edge of the panel at its full size, because dialogs grow when they open. */
  private get top(): number {
    return this.node.visible ? this.panel.y + this.panel.height / 2 + ABOVE : Number.NEGATIVE_INFINITY;
  }
  override update(): void {
    const plaque = this.panel.child('plaque');
    if (!plaque) return;
    const foot = this.panel.y + plaque.y - HALF;
    const all = [...shown];
    plaque.visible = !all.slice(all.indexOf(this) + 1).some(later => later.top > foot);
  }
}
