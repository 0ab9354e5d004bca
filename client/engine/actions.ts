import { guard } from '#platform/turn';
import type { Curve } from './easing.ts';
import type { Point } from './geometry.ts';
import { loop, registry, STEP } from './loop.ts';
import type { Node } from './node.ts';

const CLOSE = 1e-9;

/** A running action of a node. */
export interface Run {
  tag: number;
  over: boolean;
  born: number;
  player: Player;
}

/** Advances the action. Returns −1 while it runs, and the unused time when it has ended. */
interface Player {
  advance(dt: number): number;
}

/** Describes an action. The same description can run any number of times. */
export interface Action {
  readonly duration: number;
  play(node: Node, run: Run): Player;
  /** Only for single actions: returns a function that applies the progress `p` to the node. */
  readonly begin?: (node: Node) => (p: number) => void;
}

/** Calls a function with a progress from 0 to 1. Some easing curves leave this range on the way. */
function tween(duration: number, begin: (node: Node) => (p: number) => void): Action {
  return {
    duration,
    begin,
    play(node) {
      let apply: ((p: number) => void) | null = null;
      let t = 0;
      return {
        advance(dt) {
          apply ??= begin(node);
          t += dt;
          const done = t >= duration - CLOSE;
          apply(done ? 1 : t / duration);
          return done ? Math.max(0, t - duration) : -1;
        },
      };
    },
  };
}

/** An action that takes no time. */
const instant = (work: (node: Node) => void): Action => ({
  duration: 0,
  play: node => ({
    advance(dt) {
      work(node);
      return dt;
    },
  }),
});

/** Movements only add the distance of each step, so that several of them on one node add up. */
function movement(duration: number, path: (node: Node) => { end: Point; at: (p: number) => Point }): Action {
  return tween(duration, node => {
    const from = { x: node.x, y: node.y };
    const { end, at } = path(node);
    let last = { x: 0, y: 0 };
    let wrote = from;
    return p => {
      const offset = p === 1 ? end : at(p);
      const undisturbed = Math.abs(node.x - wrote.x) < CLOSE && Math.abs(node.y - wrote.y) < CLOSE;
      // if no other movement is running, set the exact position, or rounding errors would add up
      const x = undisturbed ? from.x + offset.x : node.x + offset.x - last.x;
      const y = undisturbed ? from.y + offset.y : node.y + offset.y - last.y;
      if (!undisturbed) {
        from.x = x - offset.x;
        from.y = y - offset.y;
      }
      node.setPosition(x, y);
      last = offset;
      wrote = { x, y };
    };
  });
}

const line = (duration: number, delta: (node: Node) => Point): Action =>
  movement(duration, node => {
    const d = delta(node);
    return { end: d, at: p => ({ x: d.x * p, y: d.y * p }) };
  });

export const moveTo = (seconds: number, x: number, y: number): Action => line(seconds, n => ({ x: x - n.x, y: y - n.y }));
export const moveBy = (seconds: number, dx: number, dy: number): Action => line(seconds, () => ({ x: dx, y: dy }));

/** Moves along a cubic Bézier curve that begins at the current position. The points are in the parent's coordinates. */
export const bezierTo = (seconds: number, c1: Point, c2: Point, end: Point): Action =>
  movement(seconds, n => {
    const rel = (p: Point): Point => ({ x: p.x - n.x, y: p.y - n.y });
    const [a, b, c] = [rel(c1), rel(c2), rel(end)];
    return {
      end: c,
      at(t) {
        const u = 1 - t;
        const [k1, k2, k3] = [3 * u * u * t, 3 * u * t * t, t * t * t];
        return { x: k1 * a.x + k2 * b.x + k3 * c.x, y: k1 * a.y + k2 * b.y + k3 * c.y };
      },
    };
  });

/** Jumps `times` times with the given height. */
export const jumpBy = (seconds: number, dx: number, dy: number, height: number, times: number): Action =>
  movement(seconds, () => ({
    end: { x: dx, y: dy },
    at(p) {
      const hop = (p * times) % 1;
      return { x: dx * p, y: dy * p + height * 4 * hop * (1 - hop) };
    },
  }));

export const scaleTo = (seconds: number, x: number, y: number = x): Action =>
  tween(seconds, node => {
    const [fromX, fromY] = [node.scaleX, node.scaleY];
    return p => {
      node.scaleX = p === 1 ? x : fromX + (x - fromX) * p;
      node.scaleY = p === 1 ? y : fromY + (y - fromY) * p;
    };
  });

const rotate = (seconds: number, target: (from: number) => number): Action =>
  tween(seconds, node => {
    const from = node.angle;
    const to = target(from);
    return p => {
      node.angle = p === 1 ? to : from + (to - from) * p;
    };
  });
/** Rotates by the plain difference of the angles, even if the other direction would be shorter. */
export const rotateTo = (seconds: number, angle: number): Action => rotate(seconds, () => angle);
export const rotateBy = (seconds: number, angle: number): Action => rotate(seconds, from => from + angle);

export const fadeTo = (seconds: number, opacity: number): Action =>
  tween(seconds, node => {
    const from = node.opacity;
    return p => {
      node.opacity = from + (opacity - from) * p;
    };
  });
export const fadeIn = (seconds: number): Action => fadeTo(seconds, 255);
export const fadeOut = (seconds: number): Action => fadeTo(seconds, 0);

export const tintTo = (seconds: number, color: number): Action =>
  tween(seconds, node => {
    const from = node.color;
    return p => {
      const mix = (shift: number): number => {
        const a = (from >> shift) & 255;
        return Math.round(a + (((color >> shift) & 255) - a) * p) << shift;
      };
      node.color = p === 1 ? color : mix(16) | mix(8) | mix(0);
    };
  });

/** Hides and shows the node `times` times. */
export const blink = (seconds: number, times: number): Action =>
  tween(seconds, node => {
    const before = node.visible;
    return p => {
      node.visible = p === 1 ? before : (p * times) % 1 >= 0.5;
    };
  });

export const wait = (seconds: number): Action => tween(seconds, () => () => {});
export const call = (fn: (node: Node) => void): Action => instant(node => guard(`${node.name || 'node'}.call`, () => fn(node)));
export const place = (x: number, y: number): Action => instant(node => node.setPosition(x, y));
export const show = (): Action =>
  instant(node => {
    node.visible = true;
  });
export const hide = (): Action =>
  instant(node => {
    node.visible = false;
  });
export const removeSelf = (): Action => instant(node => node.destroy());

/** Runs actions one after another. Unused time goes to the next action, so that the total duration is exact. */
export const sequence = (...members: Action[]): Action => ({
  duration: members.reduce((sum, m) => sum + m.duration, 0),
  play(node, run) {
    let index = 0;
    let player: Player | null = null;
    return {
      advance(dt) {
        let rest = dt;
        while (index < members.length) {
          player ??= members[index].play(node, run);
          rest = player.advance(rest);
          if (run.over || rest < 0) return -1;
          index++;
          player = null;
        }
        return rest;
      },
    };
  },
});

/** Runs actions at the same time. Ends with the longest one. */
export const parallel = (...members: Action[]): Action => ({
  duration: Math.max(0, ...members.map(m => m.duration)),
  play(node, run) {
    let players = members.map(m => m.play(node, run));
    let rest = Number.POSITIVE_INFINITY;
    return {
      advance(dt) {
        rest = dt;
        const going: Player[] = [];
        for (const player of players) {
          const left = player.advance(dt);
          if (run.over) return -1;
          if (left < 0) going.push(player);
          else rest = Math.min(rest, left);
        }
        players = going;
        return going.length ? -1 : rest;
      },
    };
  },
});

/** Repeats an action. If the action has no duration, it runs once per step. */
export const repeat = (times: number, body: Action): Action => ({
  duration: times * (body.duration || STEP),
  play(node, run) {
    let count = 0;
    let player: Player | null = null;
    return {
      advance(dt) {
        let rest = dt;
        while (count < times) {
          player ??= body.play(node, run);
          const left = player.advance(rest);
          if (run.over || left < 0) return -1;
          player = null;
          count++;
          if (left >= rest) return count < times ? -1 : 0;
          rest = left;
        }
        return rest;
      },
    };
  },
});
export const forever = (body: Action): Action => repeat(Number.POSITIVE_INFINITY, body);

/** Runs an action on another node. If that node is destroyed, the action has ended. */
export const onNode = (other: Node, action: Action): Action => ({
  duration: action.duration,
  play(_, run) {
    const player = action.play(other, run);
    return { advance: dt => (other.valid ? player.advance(dt) : dt) };
  },
});

/** Applies an easing curve to any action, also to a sequence or parallel actions. */
export function ease(curve: Curve, action: Action): Action {
  if (action.begin) return bent(curve, action as Required<Action>);
  const { duration } = action;
  return {
    duration,
    play(node, run) {
      const player = action.play(node, run);
      let t = 0;
      let inner = 0;
      return {
        advance(dt) {
          t += dt;
          const done = t >= duration - CLOSE;
          const target = done ? duration : curve(t / duration) * duration;
          const left = player.advance(Math.max(0, target - inner) + (done ? CLOSE : 0));
          inner = Math.max(inner, target);
          return left >= 0 || done ? Math.max(0, t - duration) : -1;
        },
      };
    },
  };
}

function bent(curve: Curve, action: Required<Action>): Action {
  return tween(action.duration, node => {
    const apply = action.begin(node);
    return p => apply(p === 1 ? 1 : curve(p));
  });
}

const busy = registry('actions', new Set<Node>());

export const actions = {
  run(node: Node, action: Action, tag: number): void {
    if (!node.valid) return;
    const run: Run = { tag, over: false, born: loop.step, player: null as unknown as Player };
    run.player = action.play(node, run);
    node.runs ??= [];
    node.runs.push(run);
    if (node.live) busy.add(node);
  },
  stop(node: Node, tag: number): void {
    for (const run of node.runs ?? []) if (run.tag === tag) run.over = true;
  },
  stopAll(node: Node): void {
    for (const run of node.runs ?? []) run.over = true;
    node.runs = null;
    busy.delete(node);
  },
  wake(node: Node): void {
    busy.add(node);
  },
  reset(): void {
    busy.clear();
  },
};

loop.on('actions', () => {
  for (const node of busy) {
    if (!node.live) {
      busy.delete(node);
      continue;
    }
    const runs = node.runs;
    if (!runs) continue;
    // actions that start meanwhile are appended, and run for the first time in the next step
    for (let i = 0, n = runs.length; i < n; i++) {
      const run = runs[i];
      if (!run.over && run.born !== loop.step && node.live && run.player.advance(STEP) >= 0) run.over = true;
    }
    if (node.runs !== runs || !runs.some(r => r.over)) continue;
    node.runs = runs.filter(r => !r.over);
    if (!node.runs.length) {
      node.runs = null;
      busy.delete(node);
    }
  }
});
