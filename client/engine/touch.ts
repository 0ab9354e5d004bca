import { guard } from '#platform/turn';
import { contains, type Point } from './geometry.ts';
import { registry } from './loop.ts';
import type { Node } from './node.ts';
import { scene } from './scene.ts';
import { onTouchGone, type TouchEvent, type TouchType } from './touchable.ts';

/** A node on a finger's way from the target up to the root. */
interface Stop {
  node: Node;
  /** Its scale at the start: a button that shrinks under the finger is still judged by its full box. */
  scaleX: number;
  scaleY: number;
  /** Its listeners of either phase still wait for an end or a cancel. */
  capture: boolean;
  own: boolean;
}

interface Finger {
  id: number;
  target: Node;
  startPoint: Point;
  previousPoint: Point;
  point: Point;
  /** The target first. Fixed at the start: the finger belongs to these nodes until it is lifted. */
  route: Stop[];
}

const fingers = registry('fingers', new Map<number, Finger>());

const watchers: ((point: Point) => void)[] = [];
/** Told of every finger that comes down, before any node is. */
export const watchFingers = (told: (point: Point) => void): void => void watchers.push(told);

const hasListeners = (node: Node): boolean => !!node.touches?.length;

/** The topmost node that listens and whose box holds the point; all others let it through. */
export function hit(node: Node, at: Point, listens: (node: Node) => boolean = hasListeners): Node | null {
  if (!node.active) return null;
  if (!node.clips || node.clips(at)) {
    const order = node.drawOrder();
    for (let i = order.length - 1; i >= 0; i--) {
      const found = hit(order[i], at, listens);
      if (found) return found;
    }
  }
  return listens(node) && contains(node.content(), node.toLocal(at)) ? node : null;
}

/** Something has come over the node since its finger came down. */
export function isCovered(node: Node, at: Point): boolean {
  for (let top = hit(scene.root, at); top; top = top.parent) if (top === node) return false;
  return true;
}

function routeOf(target: Node): Stop[] {
  const route: Stop[] = [];
  for (let node: Node | null = target; node; node = node.parent)
    route.push({ node, scaleX: node.scaleX, scaleY: node.scaleY, capture: true, own: true });
  return route;
}

function isInside({ node, scaleX, scaleY }: Stop, at: Point): boolean {
  const p = node.toLocal(at);
  return contains(node.content(), { x: (p.x * node.scaleX) / (scaleX || 1), y: (p.y * node.scaleY) / (scaleY || 1) });
}

const isLast = (type: TouchType): boolean => type === 'end' || type === 'cancel';

/** Calls a node's listeners of one phase; false when one of them stopped the event. */
function tell(f: Finger, stop: Stop, type: TouchType, phase: 'capture' | 'own'): boolean {
  const { node } = stop;
  if (!stop[phase] || !node.touches) return true;
  if (isLast(type)) stop[phase] = false;
  let further = true;
  let here = true;
  for (const l of [...node.touches]) {
    if (l.type !== type || l.capture !== (phase === 'capture') || !node.touches.includes(l)) continue;
    const event: TouchEvent = {
      type,
      id: f.id,
      point: { ...f.point },
      startPoint: { ...f.startPoint },
      previousPoint: { ...f.previousPoint },
      target: f.target,
      current: node,
      stopPropagation() {
        further = false;
      },
      stopImmediate() {
        further = false;
        here = false;
      },
    };
    guard(`${node.name || 'node'}.${type}`, () => l.callback.call(l.target, event));
    // the listener may have ended the touch for this node
    if (!here || !node.valid || (!isLast(type) && !stop[phase])) break;
  }
  return further;
}

function cancelStop(f: Finger, stop: Stop): void {
  tell(f, stop, 'cancel', 'capture');
  tell(f, stop, 'cancel', 'own');
}

/** Down to the target for the capture listeners, then up again for the others. */
function send(f: Finger, judge: (stop: Stop) => TouchType): void {
  const { route } = f;
  // judged before anybody moves something
  const types = route.map(judge);
  for (let i = route.length - 1; i >= 0; i--) {
    if (tell(f, route[i], types[i], 'capture')) continue;
    // who is kept from the end still has to close what it opened
    if (isLast(types[i])) for (const stop of route) if (stop !== route[i]) cancelStop(f, stop);
    return;
  }
  for (let i = 0; i < route.length; i++) if (!tell(f, route[i], types[i], 'own')) return;
}

function moveTo(f: Finger, point: Point): void {
  f.previousPoint = f.point;
  f.point = point;
}

function finish(id: number, point: Point | undefined, judge: (stop: Stop) => TouchType): void {
  const f = fingers.get(id);
  if (!f) return;
  if (point) moveTo(f, point);
  send(f, judge);
  if (fingers.get(id) === f) fingers.delete(id);
}

/** Fingers on the scene, in window coordinates. The screen reports them, tests do it by calls. */
export const touch = {
  start(id: number, point: Point): void {
    for (const told of watchers) told(point);
    touch.cancel(id);
    const target = hit(scene.root, point);
    if (!target) return;
    const f: Finger = { id, target, startPoint: point, previousPoint: point, point, route: routeOf(target) };
    fingers.set(id, f);
    send(f, () => 'start');
  },
  move(id: number, point: Point): void {
    const f = fingers.get(id);
    if (!f) return;
    moveTo(f, point);
    send(f, () => 'move');
  },
  end(id: number, point: Point): void {
    finish(id, point, stop => (isInside(stop, point) ? 'end' : 'cancel'));
  },
  cancel(id: number, point?: Point): void {
    finish(id, point, () => 'cancel');
  },
  /** The app was hidden: all fingers are gone. */
  cancelAll(): void {
    for (const id of [...fingers.keys()]) touch.cancel(id);
  },
  /** Takes a finger away from the nodes inside `node`; they get a cancel. For capture listeners. */
  take(id: number, node: Node): void {
    const f = fingers.get(id);
    const at = f ? f.route.findIndex(stop => stop.node === node) : -1;
    if (!f || at <= 0) return;
    const inside = f.route.slice(0, at);
    f.route = f.route.slice(at);
    for (const stop of inside) cancelStop(f, stop);
  },
};

onTouchGone((node, destroyed) => {
  for (const f of fingers.values()) {
    const stop = f.route.find(s => s.node === node);
    if (!stop) continue;
    if (destroyed) stop.capture = stop.own = false;
    else cancelStop(f, stop);
  }
});

const swallow = (e: TouchEvent): void => e.stopImmediate();
/** Keeps the touches of a node from whatever lies below it. */
export function swallowTouches(node: Node): void {
  node.on('start', swallow);
  node.on('end', swallow);
}

const shrink = (e: TouchEvent): void => {
  e.current.scale = 0.9;
};
const grow = (e: TouchEvent): void => {
  e.current.scale = 1;
};
/** A press look for nodes that are no buttons. */
export function pressScale(node: Node): void {
  node.on('start', shrink);
  node.on('end', grow);
  node.on('cancel', grow);
}
