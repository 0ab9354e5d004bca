/*
 * Tests loading by path, by folder and by package, the sharing of prefabs, and changes of scene,
 * with a small set of modules made here. Components and callbacks write to the shared log `calls`,
 * so one comparison covers both the results and their order. Results arrive only when `advance`
 * runs a step. If a module is still on its way, the test first awaits `turn`, so that its promise
 * can settle.
 */
import { beforeEach, expect, test } from 'vitest';
import { Component } from './component.ts';
import { instantiate, type Prefab } from './prefab.ts';
import { type Kind, normalise, resources, Ticket } from './resources.ts';
import { loadPackage, registerPackage, scene } from './scene.ts';
import { advance, bootEngine, expectFault } from './testing.ts';

const STEP = 1000 / 45;
let calls: string[];
/**
 * Filled by `slow` when an import begins, so a test must load the path and run a step before it
 * can answer.
 */
const answers: Record<string, (module: unknown) => void> = {};

/** A component that records when it loads and starts. */
class Told extends Component {
  who = '';
  override onLoad(): void {
    calls.push(`${this.who} load`);
  }
  override start(): void {
    calls.push(`${this.who} start`);
  }
  override onDestroy(): void {
    calls.push(`${this.who} destroy`);
  }
}
/**
 * Each call creates its own `Told`, so two trees never share a component. `who` is set before the
 * node gets the component, so `onLoad` can already log it.
 */
const built = (who: string) => () => <node name={who} components={[Object.assign(new Told(), { who })]} />;
const ready = (content: unknown) => async () => ({ default: content });
/** A module that loads when the test says so. */
const slow = (name: string) => () => new Promise(done => (answers[name] = module => done({ default: module })));

beforeEach(async () => {
  bootEngine();
  calls = [];
  // The caches of `resources` outlive a test. This drops the prefabs, so their trees are built
  // again, but modules that have arrived stay.
  resources.release(['a', 'broken', 'scene/one', 'scene/two', 'scene/broken']);
  resources.add({
    raws: { 'page/rules': 'rules.1234.html' },
    modules: {
      './a.tsx': ready(built('a')),
      './broken.tsx': ready(() => {
        throw new Error('no tree');
      }),
      './data/one.json': ready({ n: 1 }),
      './data/two.json': ready({ n: 2 }),
      './data/deep/three.json': ready({ n: 3 }),
      './lost/one.json': () => Promise.reject(new Error('gone')),
      './scene/one.tsx': ready(built('one')),
      './scene/two.tsx': ready(built('two')),
      './scene/broken.tsx': ready(() => {
        throw new Error('no tree');
      }),
      './slow1.json': slow('slow1'),
      './slow2.json': slow('slow2'),
    },
  });
  // The filter leaves out `slow1` and `slow2`, whose promises would keep the setup waiting, and
  // `lost/one`, whose rejection would make it fail.
  await resources.importAll(path => !/^(slow|lost)/.test(path) && /^(a|broken|data|scene)/.test(path));
});

/**
 * Success without an asset is logged as "nothing", so it can't pass for "ok".
 */
const load = (path: string, kind: Kind): void =>
  resources.load(path, kind, (error, asset) => calls.push(`${path} ${error ? 'error' : asset ? 'ok' : 'nothing'}`));
/**
 * `setImmediate` fires after the waiting promise callbacks, so by then `resources` has queued its
 * results for the next step.
 */
const turn = (): Promise<void> => new Promise(done => setImmediate(done));

// Spaces go first, then leading slashes, then one known extension: "//a/b.c.json" becomes
// "a/b.c.json" and then "a/b.c", so the inner dot survives.
test.each([
  ['/kit/dot.png', 'kit/dot'],
  [' music/ click .mp3', 'music/click'],
  ['//a/b.c.json', 'a/b.c'],
  ['prefab/x.prefab', 'prefab/x'],
])('the path %j is the same as %j', (path, expected) => expect(normalise(path)).toBe(expected));

// "constructor" and "__proto__" exist on ordinary objects, so these rows fail if a lookup table
// inherits from one.
test.each<[string, Kind, string]>([
  ['/kit/dot.png', 'picture', 'ok'],
  ['coin/gold', 'atlas', 'ok'],
  ['kit/num_white', 'bitmapFont', 'ok'],
  ['music/sfx_click', 'sound', 'ok'],
  ['page/rules', 'raw', 'ok'],
  ['data/one', 'json', 'ok'],
  ['a', 'prefab', 'ok'],
  ['kit/dot', 'atlas', 'error'],
  ['a', 'json', 'error'],
  ['data/one', 'prefab', 'error'],
  ['data/one', 'armature', 'error'],
  ['data/none', 'json', 'error'],
  ['broken', 'prefab', 'error'],
  ['constructor', 'sound', 'error'],
  ['__proto__', 'raw', 'error'],
  ['https://example.org/x', 'raw', 'error'],
])('loading %s as %s ends with "%s" in the next step, also if it is in the cache', (path, kind, result) => {
  // The second pass finds the asset in the cache and must still wait for the step. `splice(0)`
  // empties the log as it reads it.
  for (let i = 0; i < 2; i++) {
    load(path, kind);
    expect(calls.splice(0)).toEqual([]);
    advance(STEP);
    expect(calls.splice(0)).toEqual([`${path} ${result}`]);
  }
});

test('loads finish in the order in which their files arrive', async () => {
  load('slow1', 'json');
  load('slow2', 'json');
  advance(STEP);
  answers.slow2({ n: 2 });
  await turn();
  answers.slow1({ n: 1 });
  await turn();
  // This module is in the cache, but its load is queued after the two results, so it is reported
  // last.
  load('data/one', 'json');
  expect(calls).toEqual([]);
  advance(STEP);
  expect(calls).toEqual(['slow2 ok', 'slow1 ok', 'data/one ok']);
});

test('a folder loads completely or fails, and its names have no path', async () => {
  const seen: unknown[] = [];
  resources.loadFolder('data', 'json', (error, files) => seen.push(error ?? files));
  resources.loadFolder('lost', 'json', error => seen.push(error?.message));
  resources.loadFolder('none', 'json', error => seen.push(error?.message));
  // `data` and `none` queue their results at once, while `lost` has to wait for its rejection and
  // so comes last. `data/deep/three` is absent because only files directly in the folder count.
  await turn();
  advance(STEP);
  expect(seen).toEqual([
    [
      { name: 'one', json: { n: 1 } },
      { name: 'two', json: { n: 2 } },
    ],
    'no folder "none"',
    'gone',
  ]);
});

test('only the newest ticket is current', () => {
  // `current` is a getter, so the first ticket becomes outdated when the second is drawn.
  const ticket = new Ticket();
  const [first, second] = [ticket.next(), ticket.next()];
  expect([first.current, second.current]).toEqual([false, true]);
});

test('two loads of a prefab at the same time share it, and each instance is a new tree', () => {
  const got: Prefab[] = [];
  for (let i = 0; i < 2; i++) resources.load<Prefab>('a', 'prefab', (_, prefab) => got.push(prefab!));
  advance(STEP);
  expect(got[0]).toBe(got[1]);
  // The first call takes the spare tree and clears it, so the second has to build another.
  expect(instantiate(got[0])).not.toBe(instantiate(got[1]));
});

test('a change of scene destroys the old one, loads the new one, calls `launched`, then starts it', () => {
  scene.load('one');
  advance(STEP);
  expect([calls.splice(0), scene.name]).toEqual([['one load', 'one start'], 'one']);
  scene.load('two', error => calls.push(`launched ${error} ${scene.name}`));
  expect([calls, scene.name]).toEqual([[], 'one']);
  advance(STEP);
  // The callback runs between load and start, and `scene.name` is already the new name then.
  expect(calls).toEqual(['one destroy', 'two load', 'launched null two', 'two start']);
});

// "none" has no module, while the function of "broken" throws as it builds the tree.
test.each(['none', 'broken'])('a scene that fails to load (%s) is reported later, and the old one continues', name => {
  scene.load('one');
  advance(STEP);
  calls = [];
  expectFault(/scene.load/);
  scene.load(name, error => calls.push(`error ${!!error}`));
  expect(calls).toEqual([]);
  advance(STEP);
  expect([calls, scene.name, scene.root.live]).toEqual([['error true'], 'one', true]);
});

test('a package that failed can be loaded again, and a loaded one is reported in the next step', async () => {
  let tries = 0;
  // Only the first try rejects, which gives one error and then two successes.
  registerPackage('extra', () => (++tries === 1 ? Promise.reject(new Error('offline')) : Promise.resolve()));
  for (const expected of ['offline', 'null', 'null']) {
    loadPackage('extra', error => calls.push(String(error?.message ?? null)));
    expect(calls).toEqual([]);
    await turn();
    advance(STEP);
    expect(calls.splice(0)).toEqual([expected]);
  }
});

test('only raw files and sounds have a URL', () => {
  expect([resources.address('/page/rules'), resources.address('toString'), resources.address('kit/dot')]).toEqual([
    'rules.1234.html',
    '',
    '',
  ]);
  expect(resources.address('music/sfx_click')).toMatch(/^sound\/.+\.mp3$/);
});
