import { Component, type WidgetProps } from './component.ts';
import { bounds, type Rect } from './geometry.ts';
import type { Node } from './node.ts';
import { view } from './view.ts';

type Edges = 'left' | 'right' | 'top' | 'bottom' | 'centerX' | 'centerY' | 'fill';

/** The box of the nearest parent that has a size, or else the window. */
function surroundings(node: Node): Rect {
  const { parent } = node;
  if (parent?.width && parent.height) return parent.content();
  let above = parent;
  while (above && !(above.width && above.height)) above = above.parent;
  const world = above?.worldBox() ?? { x: 0, y: 0, width: view.width, height: view.height };
  if (!parent) return world;
  const a = parent.toLocal(world);
  const b = parent.toLocal({ x: world.x + world.width, y: world.y + world.height });
  return bounds({ a: b.x - a.x, b: 0, c: 0, d: b.y - a.y, tx: a.x, ty: a.y }, { x: 0, y: 0, width: 1, height: 1 });
}

/** Places the node at a distance from its parent's edges. This happens once, before `onLoad`; the node can be moved afterwards. */
export class Align extends Component {
  declare readonly props: WidgetProps<Align, Edges>;

  left: number | undefined = undefined;
  right: number | undefined = undefined;
  top: number | undefined = undefined;
  bottom: number | undefined = undefined;
  /** Distance from the centre. */
  centerX: number | undefined = undefined;
  centerY: number | undefined = undefined;
  /** Stretches the node to all four edges. */
  fill = false;

  override onPrepare(): void {
    this.align();
  }

  align(): void {
    const { node, fill, left = fill ? 0 : undefined, right = fill ? 0 : undefined } = this;
    const { top = fill ? 0 : undefined, bottom = fill ? 0 : undefined, centerX, centerY } = this;
    const room = surroundings(node);
    // a scaled node must still fill the whole window
    const scaleX = Math.abs(node.scaleX) || 1;
    const scaleY = Math.abs(node.scaleY) || 1;
    if (left !== undefined && right !== undefined) node.width = (room.width - left - right) / scaleX;
    if (top !== undefined && bottom !== undefined) node.height = (room.height - top - bottom) / scaleY;
    const width = node.width * scaleX;
    const height = node.height * scaleY;
    const before = (node.scaleX < 0 ? 1 - node.anchorX : node.anchorX) * width;
    const below = (node.scaleY < 0 ? 1 - node.anchorY : node.anchorY) * height;
    if (left !== undefined) node.x = room.x + left + before;
    else if (right !== undefined) node.x = room.x + room.width - right - width + before;
    else if (centerX !== undefined) node.x = room.x + (room.width - width) / 2 + centerX + before;
    if (bottom !== undefined) node.y = room.y + bottom + below;
    else if (top !== undefined) node.y = room.y + room.height - top - height + below;
    else if (centerY !== undefined) node.y = room.y + (room.height - height) / 2 + centerY + below;
  }
}

/** Use it in a prefab: `components={[align({ right: 20, top: 12 })]}`. */
export const align = (edges: Partial<Pick<Align, Edges>>): Align => Object.assign(new Align(), edges);
