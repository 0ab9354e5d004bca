import { moveTo, type Node, type Point } from '#engine';

/** Adds a panel to a layer, and slides it in. */
export function slideIn(layer: Node, panel: Node, from: Point, to: Point): void {
  panel.setPosition(from.x, from.y);
  panel.run(moveTo(1, to.x, to.y));
  layer.add(panel);
}
