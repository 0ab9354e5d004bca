import type { Point } from './geometry.ts';
import type { Node } from './node.ts';

export type TouchType = 'start' | 'move' | 'end' | 'cancel';

/** Every call gets a new object, because the game keeps some of them. */
export interface TouchEvent {
  type: TouchType;
  /** Id of the finger. The left mouse button is 0. */
  id: number;
  point: Point;
  startPoint: Point;
  /** When the finger touched the screen, in ms. */
  startTime: number;
  previousPoint: Point;
  target: Node;
  current: Node;
  /** No further node gets the event. In the capture phase, this includes the target. */
  stopPropagation(): void;
  /** Like `stopPropagation`, and the other listeners of this node don't get it either. */
  stopImmediate(): void;
}

export type TouchCallback = (event: TouchEvent) => void;

export interface TouchListener {
  type: TouchType;
  callback: TouchCallback;
  target: unknown;
  capture: boolean;
}

/** Called when a node is hidden or destroyed, so that its touches can be cancelled. */
let gone: (node: Node, destroyed: boolean) => void = () => {};
export function onTouchGone(told: typeof gone): void {
  gone = told;
}
export const touchGone = (node: Node, destroyed: boolean): void => {
  if (node.touches) gone(node, destroyed);
};
