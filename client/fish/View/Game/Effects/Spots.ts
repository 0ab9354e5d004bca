import type { Node, Point } from '#engine';
import { WindowUtil } from '#main/Util/WindowUtil';

export interface Size {
  width: number;
  height: number;
}

/** So near to the edges of the window an amount would lie on the plates. */
const EDGE = 90;
/** Rows and columns around a wanted place, the nearest first. */
const AROUND = [-1, 0, 1]
  .flatMap(column => [0, 1, -1, 2, -2, 3, -3, 4, -4, 5, -5, 6, -6].map(row => ({ column, row })))
  .sort((a, b) => Math.hypot(a.column * 3.5, a.row) - Math.hypot(b.column * 3.5, b.row));

const within = (value: number, margin: number, length: number): number => Math.min(Math.max(value, margin), length - margin);

/** Where on the screen something is being read, so that an amount can stand beside it. */
export class Spots {
  private taken = new Map<Node, Size>();

  /** Holds around the node's place until it leaves the screen. */
  take(node: Node, size: Size): void {
    this.taken.set(node, size);
  }

  /** The free place nearest to the wanted one; in a crowd without any, the wanted one. */
  near(wanted: Point, { width, height }: Size): Point {
    for (const node of this.taken.keys()) if (!node.valid || !node.parent) this.taken.delete(node);
    const edge = EDGE * WindowUtil.SCALE_FIT;
    const places = AROUND.map(({ column, row }) => ({
      x: within(wanted.x + column * width, Math.max(edge, width / 2), WindowUtil.DEVICE_W),
      y: within(wanted.y + row * height, edge, WindowUtil.DEVICE_H),
    }));
    const others = [...this.taken];
    const isFree = ({ x, y }: Point): boolean =>
      others.every(
        ([node, size]) =>
          Math.abs(node.x - x) > (width + size.width) / 2 - 1 || Math.abs(node.y - y) > (height + size.height) / 2 - 1,
      );
    return places.find(isFree) ?? places[0];
  }
}
