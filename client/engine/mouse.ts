import { guard } from '#platform/turn';
import type { Point } from './geometry.ts';
import type { Node } from './node.ts';
import { scene } from './scene.ts';
import { hit } from './touch.ts';

/** A mouse, for development tools. The game itself knows fingers only, but its lists follow the wheel. */

export type MouseType = 'down' | 'up' | 'move' | 'wheel';
export interface MouseEvent {
  type: MouseType;
  point: Point;
  /** The button: 0 left, 1 middle, 2 right. */
  button: number;
  /** Positive when the wheel turns towards the player. */
  wheel: number;
  /** Keeps the event from the nodes above this one. */
  stopPropagation(): void;
}
type MouseCallback = (event: MouseEvent) => void;

const listeners = new WeakMap<Node, { type: MouseType; callback: MouseCallback; target: unknown }[]>();

export const mouse = {
  on(node: Node, type: MouseType, callback: MouseCallback, target?: unknown): void {
    listeners.set(node, [...(listeners.get(node) ?? []), { type, callback, target }]);
  },
  /** Removes everything that this target has on the node. */
  off(node: Node, target?: unknown): void {
    listeners.set(
      node,
      (listeners.get(node) ?? []).filter(l => l.target !== target),
    );
  },
  /** The topmost listening node at the point hears it first, then those above it in the tree. */
  send(type: MouseType, point: Point, button = 0, wheel = 0): void {
    let further = true;
    const event = { type, point, button, wheel, stopPropagation: () => void (further = false) };
    for (let at = hit(scene.root, point, n => !!listeners.get(n)?.length); at && further; at = at.parent)
      for (const l of listeners.get(at) ?? [])
        if (l.type === type) guard(`mouse.${type}`, () => l.callback.call(l.target, event));
  },
};

/** Pointer events, since the fingers' own handling suppresses the older mouse events. */
export function listenToMouse(canvas: HTMLCanvasElement, toUnits: (clientX: number, clientY: number) => Point): void {
  for (const type of ['down', 'up', 'move'] as const)
    canvas.addEventListener(`pointer${type}`, e => {
      if (e.pointerType === 'mouse') mouse.send(type, toUnits(e.clientX, e.clientY), Math.max(0, e.button));
    });
  canvas.addEventListener('wheel', e => mouse.send('wheel', toUnits(e.clientX, e.clientY), 0, e.deltaY), { passive: true });
}
