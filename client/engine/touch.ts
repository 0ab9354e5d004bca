import { guard } from '#platform/turn';
import { now } from './clock.ts';
import { contains, type Point } from './geometry.ts';
import { registry } from './loop.ts';
import type { Node } from './node.ts';
import { scene } from './scene.ts';
import { onTouchGone, type TouchEvent, type TouchType } from './touchable.ts';

/** A node between the target of a touch and the root. */
interface Stop {
  node: Node;
  /** The scale at the start of the touch, because buttons shrink while they are pressed. */
  scaleX: number;
  scaleY: number;
  /** Whether the listeners of each phase still need an end or a cancel. */
  capture: boolean;
  own: boolean;
}

interface Finger {
  id: number;
  target: Node;
  startPoint: Point;
  startTime: number;
  previousPoint: Point;
  point: Point;
  /** The target and its parents. They keep the touch until the finger is lifted. */
  route: Stop[];
}

const fingers = registry('fingers', new Map<number, Finger>());

const watchers: ((point: Point) => void)[] = [];
/** Calls back for every new touch, before any node gets it. */
export const watchFingers = (told: (point: Point) => void): void => void watchers.push(told);

const hasListeners = (node: Node): boolean => !!node.touches?.length;

/** The topmost node at a point that has listeners. */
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

/** Whether another node covers this one at a point. */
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

/** Whether something that the finger has touched is still there. */
const holds = ({ route }: Finger): boolean => route.some(({ node, capture, own }) => hasListeners(node) && (capture || own));

const isLast = (type: TouchType): boolean => type === 'end' || type === 'cancel';

/** Calls the listeners of a node for one phase. Returns false if one of them stopped the event. */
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
      startTime: f.startTime,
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
    // a listener may have ended the touch for this node
    if (!here || !node.valid || (!isLast(type) && !stop[phase])) break;
  }
  return further;
}

function cancelStop(f: Finger, stop: Stop): void {
  tell(f, stop, 'cancel', 'capture');
  tell(f, stop, 'cancel', 'own');
}

/** Sends an event from the root to the target (capture listeners), then back to the root (normal listeners). */
function send(f: Finger, judge: (stop: Stop) => TouchType): void {
  const outer = touch.handled;
  touch.handled = f.point;
  deliver(f, judge);
  touch.handled = outer;
}
function deliver(f: Finger, judge: (stop: Stop) => TouchType): void {
  const { route } = f;
  // decide everything first, because listeners may move nodes
  const types = route.map(judge);
  for (let i = route.length - 1; i >= 0; i--) {
    if (tell(f, route[i], types[i], 'capture')) continue;
    // nodes that don't get the end need a cancel instead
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

function putDown(id: number, point: Point, target: Node | null): Finger {
  const route = target ? routeOf(target) : [];
  const f = { id, target: target ?? scene.root, startPoint: point, startTime: now(), previousPoint: point, point, route };
  fingers.set(id, f);
  return f;
}

/** Touches in window coordinates. `screen.ts` and tests call these functions. */
export const touch = {
  /** Where the finger is while the listeners of its touch are called. Otherwise null. */
  handled: null as Point | null,

  start(id: number, point: Point): void {
    for (const told of watchers) told(point);
    touch.cancel(id);
    send(putDown(id, point, hit(scene.root, point)), () => 'start');
  },
  move(id: number, point: Point): void {
    // an unknown finger has stayed down while the app was hidden
    const f = fingers.get(id) ?? putDown(id, point, null);
    moveTo(f, point);
    send(f, () => 'move');
  },
  end(id: number, point: Point): void {
    finish(id, point, stop => (isInside(stop, point) ? 'end' : 'cancel'));
  },
  cancel(id: number, point?: Point): void {
    finish(id, point, () => 'cancel');
  },
  /** Cancels all touches, for example when the app is hidden. */
  cancelAll(): void {
    for (const id of [...fingers.keys()]) touch.cancel(id);
  },
  /** Takes the fingers away from a node, which gets a cancel. As they are still down, another node can adopt them. */
  release(node: Node): void {
    for (const f of [...fingers.values()]) {
      if (f.route[0]?.node !== node) continue;
      send(f, () => 'cancel');
      f.route = [];
    }
  },
  /**
   * Gives a node the fingers that are down on it and hold nothing, because what they have touched is gone. The node gets no start
   * for them, but everything that follows.
   */
  adopt(node: Node): Pick<TouchEvent, 'id' | 'point'>[] {
    const found = [...fingers.values()].filter(f => !holds(f) && hit(scene.root, f.point) === node);
    for (const f of found) Object.assign(f, { target: node, route: routeOf(node) });
    return found.map(({ id, point }) => ({ id, point }));
  },
  /** Takes a touch away from the nodes inside `node`, which get a cancel. For capture listeners. */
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
/** Keeps touches on this node from reaching the nodes behind it. */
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
/** Makes a node that isn't a button shrink while it is pressed. */
export function pressScale(node: Node): void {
  node.on('start', shrink);
  node.on('end', grow);
  node.on('cancel', grow);
}
