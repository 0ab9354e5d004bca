import { code } from '#platform/code';
import { log } from '#platform/log';
import { guard } from '#platform/turn';
import { loop } from './loop.ts';
import { buryDestroyed, makeRoot, Node } from './node.ts';
import { instantiate, type Prefab } from './prefab.ts';
import { resources } from './resources.ts';

type Launched = (error?: Error | null) => void;

let stage: ((root: Node, old: Node | null) => void) | null = null;
/** `screen.ts` uses this to learn which tree to draw. */
export function onSceneChange(told: typeof stage): void {
  stage = told;
}

const packages = new Map<string, () => Promise<unknown>>();

export const scene = {
  /** Name of the running scene. */
  name: '',
  /** The root node. Bubbles, tips and the waiting layer are its children, above all dialogs. */
  root: new Node(),

  /** Loads a scene without showing it. `total` can be 0. */
  preload(name: string, progress: ((done: number, total: number) => void) | null, done: Launched): void {
    resources.load<Prefab>(`scene/${name}`, 'prefab', error => done(error), progress ?? undefined);
  },

  /** Replaces the scene: destroys the old tree, loads the new one, calls `launched`, then starts the new components. */
  load(name: string, launched?: Launched): void {
    resources.load<Prefab>(`scene/${name}`, 'prefab', (error, prefab) => {
      let root: Node | null = null;
      let failure = error;
      try {
        if (prefab) root = instantiate(prefab);
      } catch (thrown) {
        failure = thrown as Error;
      }
      // the old scene stays if the new one can't be loaded
      if (!root) {
        log(`scene.load: ${name} failed (${failure?.message})`);
        launched?.(failure ?? new Error(`no scene "${name}"`));
        return;
      }
      scene.show(root, name);
      if (launched) guard(`scene ${name}`, () => launched(null));
    });
  },

  /** Shows any tree as the scene. */
  show(root: Node, name = ''): void {
    const old = scene.root;
    old.destroy();
    buryDestroyed();
    scene.name = name;
    scene.root = root;
    stage?.(root, old);
    makeRoot(root);
  },
};

export function registerPackage(name: string, load: () => Promise<unknown>): void {
  packages.set(name, load);
}

/** Imports the scripts of a package. Further calls succeed immediately. */
export function loadPackage(name: string, done: (error?: Error | null) => void): void {
  const load = packages.get(name);
  if (!load) {
    loop.later(() => done(new Error(`no package "${name}"`)));
    return;
  }
  code.import(load).then(
    () => loop.later(() => done(null)),
    (error: Error) => loop.later(() => done(error)),
  );
}
