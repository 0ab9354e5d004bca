import { guard } from '#platform/turn';

/** Logic steps per second, on every display. */
export const RATE = 45;
export const STEP = 1 / RATE;
/** Maximum number of steps in one frame. Any further time is lost. */
const MOST_STEPS = 5;

/** The phases of a step, in order. */
export type Phase = 'loads' | 'start' | 'update' | 'schedule' | 'actions' | 'animation' | 'contacts' | 'lateStart' | 'destroy';
const ORDER: Phase[] = ['loads', 'start', 'update', 'schedule', 'actions', 'animation', 'contacts', 'lateStart', 'destroy'];

interface Registry {
  readonly size: number;
  keys(): Iterable<unknown>;
}

/** All collections of running things, by name. Tests check that nothing stays in them forever. */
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
  /** Number of the current or last step. */
  step: 0,
  /** True during a step. */
  running: false,

  /** Engine modules register their work for a phase here, once, when they load. */
  on(phase: Phase, work: () => void): void {
    phases.get(phase)!.push(work);
  },
  beforeDraw(work: () => void): void {
    beforeDraw.push(work);
  },
  onLost(told: (seconds: number) => void): void {
    onLost.push(told);
  },
  /** Runs `work` at the start of the next step, in the order of the calls. */
  later(work: () => void): void {
    later.push(work);
  },

  /** Called for each frame of the display. Runs all steps that are due. */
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

  /** Reports time that is lost, for example in the background. Timers are told; everything else continues where it was. */
  lose(seconds: number): void {
    for (const told of onLost) told(seconds);
  },

  /** Runs one step. */
  advance(): void {
    loop.step++;
    loop.running = true;
    // an error in the engine must not stop the game
    for (const phase of ORDER) for (const work of phases.get(phase)!) guard(phase, work);
    loop.running = false;
  },

  /** Updates everything that is drawn. Called before each frame. */
  settle(): void {
    for (const work of beforeDraw) guard('beforeDraw', work);
  },

  /** Clears all queued work, so that each test starts afresh. */
  reset(): void {
    later = [];
    behind = 0;
    loop.running = false;
  },
};

loop.on('loads', () => {
  // work that is added from now on belongs to the next step
  const due = later;
  later = [];
  for (const work of due) guard('loop.later', work);
});
