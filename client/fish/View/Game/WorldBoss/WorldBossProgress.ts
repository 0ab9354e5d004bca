import { fadeOut, type Node, ProgressBar } from '#engine';

/** The life of one phase. */
export class WorldBossProgress extends ProgressBar {
  /** Flares at the end of the bar when it shrinks. */
  light!: Node;

  override onLoad(): void {
    super.onLoad();
    this.light.opacity = 0;
  }
  show(part: number): void {
    const shrinks = part < this.progress;
    this.progress = part;
    this.node.active = part > 0.05;
    if (!shrinks) return;
    const { left, length } = this.track();
    this.light.x = left + length * part;
    this.light.opacity = 255;
    this.light.stopAll();
    this.light.run(fadeOut(0.5));
  }
}
