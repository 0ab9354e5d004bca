import { guard } from '#platform/turn';
import type { Component } from './component.ts';
import { loop, RATE, registry } from './loop.ts';

type Callback = (elapsed: number) => void;

export interface Schedule {
  callback: Callback;
  interval: number;
  left: number;
  /** Number of steps since the start, and its value at the last call. */
  steps: number;
  calledAt: number;
  calls: number;
  /** Time that was lost since the last call, for example in the background. */
  lost: number;
  born: number;
}

const busy = registry('schedules', new Set<Component>());

function make(callback: Callback, interval: number, left: number): Schedule {
  return { callback, interval, left, steps: 0, calledAt: 0, calls: 0, lost: 0, born: loop.step };
}

/** Counts a step and returns whether the callback is due. A second is 45 steps on every display. */
function due(s: Schedule): boolean {
  if (s.born === loop.step) return false;
  s.steps++;
  if (s.interval > 1 / RATE && s.steps / RATE < (s.calls + 1) * s.interval - 1e-9) return false;
  s.calls++;
  return true;
}

function call(s: Schedule, origin: string, target: unknown): void {
  const elapsed = (s.steps - s.calledAt) / RATE + s.lost;
  s.calledAt = s.steps;
  s.lost = 0;
  guard(origin, () => s.callback.call(target, elapsed));
}

export const scheduler = {
  add(owner: Component, callback: Callback, interval: number, times: number): void {
    owner.schedules ??= [];
    const fresh = make(callback, interval, times);
    const at = owner.schedules.findIndex(s => s.callback === callback);
    if (at < 0) owner.schedules.push(fresh);
    else owner.schedules[at] = fresh;
    if (owner.running) busy.add(owner);
  },
  remove(owner: Component, callback: Callback): void {
    if (!owner.schedules) return;
    owner.schedules = owner.schedules.filter(s => s.callback !== callback);
    if (!owner.schedules.length) owner.unscheduleAll();
  },
  /** Called when a component becomes live or enabled. Its timers continue. */
  wake(owner: Component): void {
    if (owner.schedules) busy.add(owner);
  },
  forget(owner: Component): void {
    busy.delete(owner);
  },
};

const free = registry('timers', new Map<number, { schedule: Schedule | null; stop?: () => void }>());
let lastHandle = 0;

/** Calls something once after a real time. Tests replace it with a scripted clock. */
let realTime: (ms: number, callback: () => void) => () => void = (ms, callback) => {
  const id = setTimeout(callback, ms);
  return () => clearTimeout(id);
};
export function setRealTime(after: typeof realTime): void {
  realTime = after;
}

/** Timers without a node. They continue when the scene changes. */
export const timers = {
  /** Calls back every `seconds`. Adding the same callback again restarts its timer. */
  every(seconds: number, callback: Callback): number {
    for (const [handle, t] of free) if (t.schedule?.callback === callback) free.delete(handle);
    free.set(++lastHandle, { schedule: make(callback, seconds, Number.POSITIVE_INFINITY) });
    return lastHandle;
  },
  /** Calls back once, also while the app is in the background. The callback has to check whether its target still exists. */
  after(ms: number, callback: () => void): number {
    const handle = ++lastHandle;
    const stop = realTime(ms, () => {
      if (free.delete(handle)) guard('timers.after', callback);
    });
    free.set(handle, { schedule: null, stop });
    return handle;
  },
  stop(handle: number | null | undefined): void {
    if (handle == null) return;
    free.get(handle)?.stop?.();
    free.delete(handle);
  },
  reset(): void {
    for (const handle of [...free.keys()]) timers.stop(handle);
    busy.clear();
  },
};

loop.on('schedule', () => {
  for (const owner of busy) {
    for (const s of owner.schedules ? [...owner.schedules] : []) {
      if (!owner.running || !owner.schedules?.includes(s) || !due(s)) continue;
      if (--s.left <= 0) scheduler.remove(owner, s.callback);
      call(s, `${owner.constructor.name}.schedule`, owner);
    }
  }
  for (const [handle, t] of free) if (t.schedule && free.has(handle) && due(t.schedule)) call(t.schedule, 'timers.every', null);
});

loop.onLost(seconds => {
  for (const owner of busy) for (const s of owner.schedules ?? []) s.lost += seconds;
  for (const t of free.values()) if (t.schedule) t.schedule.lost += seconds;
});
