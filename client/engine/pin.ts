import type { Container } from 'pixi.js';
import { pixi } from './gfx.ts';
import type { Node } from './node.ts';

/** Makes a drawing on a node use window coordinates, even when the node moves. */
export function pinToWindow(drawing: Container, node: Node): void {
  const { a, b, c, d, tx, ty } = node.worldMatrix();
  drawing.visible = a * d !== b * c;
  // in PixiJS, y points down
  if (drawing.visible) drawing.setFromMatrix(new pixi!.Matrix(a, -b, -c, d, tx, -ty).invert());
}
