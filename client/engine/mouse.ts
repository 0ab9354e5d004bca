import { guard } from '#platform/turn';
import type { Point } from './geometry.ts';
import type { Node } from './node.ts';
import { scene } from './scene.ts';
import { hit } from './touch.ts';

/** Mouse events, for development tools. The game only uses touches, except that its lists scroll with the wheel. */

export type MouseType = 'down' | 'up' | 'move' | 'wheel';
export interface MouseEvent {
  type: MouseType;
  point: Point;
  /** 0 is the left, 1 the middle, 2 the right button. */
  button: number;
  /** Positive when the wheel turns towards the user. */
  wheel: number;
  /** Nodes above this one in the tree don't get the event. */
  stopPropagation(): void;
}
type MouseCallback = (event: MouseEvent) => void;

const listeners = new WeakMap<Node, { type: MouseType; callback: MouseCallback; target: unknown }[]>();

export const mouse = {
  on(node: Node, type: MouseType, callback: MouseCallback, target?: unknown): void {
    listeners.set(node, [...(listeners.get(node) ?? []), { type, callback, target }]);
  },
  /** Removes all listeners of this target from the node. */
  off(node: Node, target?: unknown): void {
    listeners.set(
      node,
      (listeners.get(node) ?? []).filter(l => l.target !== target),
    );
  },
  /** Sends an event to the topmost node at the point that has listeners, then to its parents. */
  send(type: MouseType, point: Point, button = 0, wheel = 0): void {
    let further = true;
    const event = { type, point, button, wheel, stopPropagation: () => void (further = false) };
    for (let at = hit(scene.root, point, n => !!listeners.get(n)?.length); at && further; at = at.parent)
      for (const l of listeners.get(at) ?? [])
        if (l.type === type) guard(`mouse.${type}`, () => l.callback.call(l.target, event));
  },
};

/** Uses pointer events, because the touch handling suppresses the older mouse events. */
export function listenToMouse(canvas: HTMLCanvasElement, toUnits: (clientX: number, clientY: number) => Point): void {
  for (const type of ['down', 'up', 'move'] as const)
    canvas.addEventListener(`pointer${type}`, e => {
      if (e.pointerType === 'mouse') mouse.send(type, toUnits(e.clientX, e.clientY), Math.max(0, e.button));
    });
  canvas.addEventListener('wheel', e => mouse.send('wheel', toUnits(e.clientX, e.clientY), 0, e.deltaY), { passive: true });
}
