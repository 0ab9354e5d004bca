import type { Point } from './geometry.ts';
import type { Node } from './node.ts';

export type TouchType = 'start' | 'move' | 'end' | 'cancel';

/** A fresh object for each call: game code passes it on as data. */
export interface TouchEvent {
  type: TouchType;
  /** The finger; the left mouse button is 0. */
  id: number;
  point: Point;
  startPoint: Point;
  previousPoint: Point;
  target: Node;
  current: Node;
  /** No further node; in the capture phase the target gets nothing either. */
  stopPropagation(): void;
  /** The same, and no other listener of this node. */
  stopImmediate(): void;
}

export type TouchCallback = (event: TouchEvent) => void;

export interface TouchListener {
  type: TouchType;
  callback: TouchCallback;
  target: unknown;
  capture: boolean;
}

/** Told when a node stops being live or is destroyed; the dispatcher takes its fingers away. */
let gone: (node: Node, destroyed: boolean) => void = () => {};
export function onTouchGone(told: typeof gone): void {
  gone = told;
}
export const touchGone = (node: Node, destroyed: boolean): void => {
  if (node.touches) gone(node, destroyed);
};
