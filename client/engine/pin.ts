import type { Container } from 'pixi.js';
import { pixi } from './gfx.ts';
import type { Node } from './node.ts';

/** Lets a drawing on a node count in the window's coordinates, wherever the node goes. */
export function pinToWindow(drawing: Container, node: Node): void {
  const { a, b, c, d, tx, ty } = node.worldMatrix();
  drawing.visible = a * d !== b * c;
  // y grows downwards on the screen
  if (drawing.visible) drawing.setFromMatrix(new pixi!.Matrix(a, -b, -c, d, tx, -ty).invert());
}
