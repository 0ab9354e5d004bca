import { fadeOut, type Node, ProgressBar } from '#engine';

/** The health bar of a phase. */
export class WorldBossProgress extends ProgressBar {
  /** A light at the end of the bar. It flashes when the bar gets shorter. */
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
