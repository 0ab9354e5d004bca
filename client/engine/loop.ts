import { guard } from '#platform/turn';

/** Logic steps per second, on every display. */
export const RATE = 45;
export const STEP = 1 / RATE;
/** Steps that one display frame may catch up; the time beyond them is lost. */
const MOST_STEPS = 5;

/** The phases of a step, in order. */
export type Phase = 'loads' | 'start' | 'update' | 'schedule' | 'actions' | 'animation' | 'contacts' | 'lateStart' | 'destroy';
const ORDER: Phase[] = ['loads', 'start', 'update', 'schedule', 'actions', 'animation', 'contacts', 'lateStart', 'destroy'];

interface Registry {
  readonly size: number;
  keys(): Iterable<unknown>;
}

/** Collections of what takes part in the steps, by name: everything that joins one has to leave it again. */
export const registries = new Map<string, Registry>();
export function registry<T extends Registry>(name: string, collection: T): T {
  registries.set(name, collection);
  return collection;
}

type Listener<A extends unknown[]> = (...args: A) => void;

const phases = new Map<Phase, Listener<[]>[]>(ORDER.map(p => [p, []]));
const beforeDraw: Listener<[]>[] = [];
const onLost: Listener<[number]>[] = [];
let later: (() => void)[] = [];
let behind = 0;

export const loop = {
  /** Number of the running step, or of the last one between steps. */
  step: 0,
  /** True while a step runs. */
  running: false,

  /** Engine modules hang their part of a step here, once, when they load. */
  on(phase: Phase, work: () => void): void {
    phases.get(phase)!.push(work);
  },
  beforeDraw(work: () => void): void {
    beforeDraw.push(work);
  },
  onLost(told: (seconds: number) => void): void {
    onLost.push(told);
  },
  /** Runs at the start of the next step, after everything that asked earlier. */
  later(work: () => void): void {
    later.push(work);
  },

  /** A display frame: runs the steps that are due. */
  frame(seconds: number): void {
    behind += seconds;
    let due = Math.floor(behind * RATE + 1e-6);
    if (due > MOST_STEPS) {
      loop.lose((due - MOST_STEPS) / RATE);
      behind -= (due - MOST_STEPS) / RATE;
      due = MOST_STEPS;
    }
    behind = Math.max(0, behind - due / RATE);
    for (let i = 0; i < due; i++) loop.advance();
    loop.settle();
  },

  /** Time that no step will replay: schedules are told, everything else goes on where it stood. */
  lose(seconds: number): void {
    for (const told of onLost) told(seconds);
  },

  /** One logic step. */
  advance(): void {
    loop.step++;
    loop.running = true;
    // what the engine itself gets wrong must not stop the game
    for (const phase of ORDER) for (const work of phases.get(phase)!) guard(phase, work);
    loop.running = false;
  },

  /** Brings the picture up to date; called before every drawing. */
  settle(): void {
    for (const work of beforeDraw) guard('beforeDraw', work);
  },

  /** Forgets everything that was queued; for a fresh start in tests. */
  reset(): void {
    later = [];
    behind = 0;
    loop.running = false;
  },
};

loop.on('loads', () => {
  // work that is asked for now belongs to the next step
  const due = later;
  later = [];
  for (const work of due) guard('loop.later', work);
});
