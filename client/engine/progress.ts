import { Mask } from './mask.ts';
import { Node } from './node.ts';
import { Sprite, type SpriteProps } from './sprite.ts';

export type ProgressProps<T extends ProgressBar, K extends keyof T = never> = SpriteProps<T, K | 'progress' | 'fill' | 'reveal'>;

/** A progress bar that fills from the left. Its own picture is the empty track. */
export class ProgressBar extends Sprite {
  declare readonly props: ProgressProps<ProgressBar>;

  private value = 0;
  private bar: Node | null = null;
  private full = 0;

  /** From 0 to 1. NaN is treated as 0. */
  get progress(): number {
    return this.value;
  }
  set progress(value: number) {
    this.value = value > 0 ? Math.min(value, 1) : 0;
    this.place();
  }

  /** The node whose width shows the progress. Its initial width is the full width. */
  get fill(): Node | null {
    return this.bar;
  }
  set fill(node: Node | null) {
    this.bar?.destroy();
    this.bar = node;
    if (!node) return;
    const sprite = node.get(Sprite);
    if (sprite) sprite.fixedSize = true;
    this.full = node.width;
    node.x -= node.anchorX * node.width;
    node.anchorX = 0;
    this.node.add(node);
    this.place();
  }
  /** A node that the progress reveals without changing its shape. */
  get reveal(): Node | null {
    return this.bar;
  }
  set reveal(node: Node | null) {
    if (!node) {
      this.fill = null;
      return;
    }
    const window = new Node();
    window.anchorX = node.anchorX;
    window.anchorY = node.anchorY;
    window.setSize(node.width, node.height);
    window.setPosition(node.x, node.y);
    node.setPosition(node.anchorX * node.width, 0);
    window.addComponent(new Mask());
    window.add(node);
    this.fill = window;
  }

  /** Start and length of the filled part at 100 %. */
  protected track(): { left: number; length: number } {
    if (this.bar) return { left: this.bar.x, length: this.full };
    const { x, width } = this.node.content();
    return { left: x, length: width };
  }
  protected place(): void {
    if (this.bar) this.bar.width = this.full * this.value;
  }
}
