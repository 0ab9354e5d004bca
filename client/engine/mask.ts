/*
 * Limits where a node's children are visible and touchable, in two independent ways. Touches go
 * through a test function that is placed on the node, while drawing uses a PixiJS object as the
 * mask. Each setter stores its value and redraws, and the redraw fits that object to the node's
 * current box. Without a screen, only the touch test works.
 */
import type { Graphics, Sprite } from 'pixi.js';
import { Component, type WidgetProps } from './component.ts';
import { drawWhenThere, type Frame } from './frame.ts';
import { contains, type Point } from './geometry.ts';
import { pixi } from './gfx.ts';
import { toFrame } from './sprite.ts';

export type MaskProps<T extends Mask, K extends keyof T = never> = WidgetProps<T, K | 'shape' | 'inverted'> & {
  picture?: Frame | string | null;
};

/** Clips the children to the node's box, for drawing and for touches. */
export class Mask extends Component {
  declare readonly props: MaskProps<Mask>;

  private form: 'box' | 'ellipse' = 'box';
  private image: Frame | null = null;
  private hole = false;
  private leaf: Graphics | Sprite | null = null;

  override onAttached(): void {
    this.node.clips = at => this.shows(at);
    this.draw();
  }
  override onEnable(): void {
    if (this.image && !this.image.texture) this.draw();
  }
  onReshaped(): void {
    this.draw();
  }

  get shape(): 'box' | 'ellipse' {
    return this.form;
  }
  set shape(value: 'box' | 'ellipse') {
    this.form = value;
    this.draw();
  }
  /** Uses the opaque parts of a picture as the mask. For touches, the box counts. */
  get picture(): Frame | null {
    return this.image;
  }
  set picture(value: Frame | string | null) {
    this.image = toFrame(value, this.image);
    this.draw();
  }
  /** If true, the mask cuts a hole instead of showing only the inside. */
  get inverted(): boolean {
    return this.hole;
  }
  set inverted(value: boolean) {
    this.hole = value;
    this.draw();
  }

  private shows(world: Point): boolean {
    const box = this.node.content();
    const p = this.node.toLocal(world);
    // Comparing with `hole` flips the answer when the mask is inverted.
    if (this.form === 'box') return contains(box, p) !== this.hole;
    // Scales the box to a unit square around 0, so the ellipse becomes a circle of radius 0.5,
    // whose square is 0.25. In a box 200 wide, a point 50 right of the centre gives x = 0.25,
    // which is inside.
    const x = (p.x - box.x) / box.width - 0.5;
    const y = (p.y - box.y) / box.height - 0.5;
    return x * x + y * y <= 0.25 !== this.hole;
  }

  private draw(): void {
    // Setters may run before the component has a node. `onAttached` draws then.
    if (!pixi || !this.node) return;
    const wanted = this.image ? pixi.Sprite : pixi.Graphics;
    if (!(this.leaf instanceof wanted)) {
      if (this.leaf) {
        // `unshow` destroys the object, so the view has to let go of it first.
        this.node.view!.mask = null;
        this.node.unshow(this.leaf);
      }
      this.leaf = new wanted();
      this.node.show(this.leaf);
    }
    const leaf = this.leaf;
    const { x, y, width, height } = this.node.content();
    if (leaf instanceof pixi.Graphics) {
      leaf.clear();
      // PixiJS's y axis points down, so the top edge is at `-y - height`: for y = 0 and height
      // 100, at −100.
      if (this.form === 'box') leaf.rect(x, -y - height, width, height);
      else leaf.ellipse(x + width / 2, -y - height / 2, width / 2, height / 2);
      leaf.fill(0xffffff);
    } else {
      const { texture } = this.image!;
      drawWhenThere(this, [this.image], () => this.draw());
      leaf.texture = texture ?? pixi.Texture.EMPTY;
      leaf.position.set(x, -y - height);
      leaf.scale.set(width / this.image!.width, height / this.image!.height);
    }
    this.node.view!.setMask({ mask: leaf, inverse: this.hole, channel: 'alpha' });
  }
}
