import { moveTo, type Node, type Point } from '#engine';

/** A panel comes into a layer. */
export function slideIn(layer: Node, panel: Node, from: Point, to: Point): void {
  panel.setPosition(from.x, from.y);
  panel.run(moveTo(1, to.x, to.y));
  layer.add(panel);
}
