/*
 * Tests the life cycle of nodes and components, plus timers, prefabs and coordinates, by driving
 * the engine's time by hand. A recording component writes a line to a shared list from each of its
 * hooks, and the tests compare that list with the expected order. Reading the list also empties
 * it, so each expectation covers only what happened since the previous one. `advance` and `hide`
 * take milliseconds, while timers and their `dt` use seconds.
 */
import { beforeEach, expect, test } from 'vitest';
import { Component } from './component.ts';
import { loop } from './loop.ts';
import { Node } from './node.ts';
import { instantiate, Prefab } from './prefab.ts';
import { scene } from './scene.ts';
import { timers } from './scheduler.ts';
import { advance, bootEngine, checkFaults, expectFault, hide } from './testing.ts';

let calls: string[] = [];

class Told extends Component {
  who = '';
  /**
   * Runs inside `onLoad`, so a test can change the tree while the engine is still walking through
   * it.
   */
  onAdded: (() => void) | null = null;
  override onLoad(): void {
    calls.push(`${this.who} load`);
    this.onAdded?.();
  }
  override onEnable(): void {
    calls.push(`${this.who} enable`);
  }
  override start(): void {
    calls.push(`${this.who} start`);
  }
  override onDestroy(): void {
    calls.push(`${this.who} destroy`);
  }
}
const told = (who: string, onAdded: (() => void) | null = null): Told => Object.assign(new Told(), { who, onAdded });

const take = (): string[] => calls.splice(0);

beforeEach(() => {
  bootEngine();
  calls = [];
});

test('adding a subtree calls `onLoad` at once, parents first, and `start` in the next step', () => {
  const tree = (
    <node components={[told('a'), told('a2')]}>
      <node components={[told('b')]}>
        <node components={[told('c')]} />
      </node>
      <node components={[told('hidden')]} active={false} name="hidden" />
      <node components={[told('d')]} />
    </node>
  );
  // Nothing is called while the tree is built, because `add` only wakes a child under a live
  // parent.
  expect(take()).toEqual([]);
  scene.root.add(tree);
  expect(take()).toEqual([
    'a load',
    'a2 load',
    'b load',
    'c load',
    'd load',
    'a enable',
    'a2 enable',
    'b enable',
    'c enable',
    'd enable',
  ]);
  // A step lasts 1/45 s, about 22.2 ms, so 25 ms is enough for one step but not for two.
  advance(25);
  expect(take()).toEqual(['a start', 'a2 start', 'b start', 'c start', 'd start']);
  tree.child('hidden')!.active = true;
  expect(take()).toEqual(['hidden load', 'hidden enable']);
});

test('nodes that `onLoad` adds are loaded immediately, and nodes that it destroys never are', () => {
  const victim = <node components={[told('victim')]} />;
  const parent = <node />;
  parent.addComponent(
    told('parent', () => {
      // The parent is already live here, so this `add` wakes the new node completely, including
      // `onEnable`, before the outer pass gets to enabling the parent.
      parent.add(<node components={[told('added')]} />);
      // The victim is already in the list of nodes to load. It is skipped only because `valid` is
      // checked again before each `onLoad`.
      victim.destroy();
    }),
  );
  parent.add(victim);
  scene.root.add(parent);
  expect(take()).toEqual(['parent load', 'added load', 'added enable', 'parent enable']);
});

test('a destroyed node stops immediately, but `onDestroy` is called at the end of the step', () => {
  const child = <node components={[told('child')]} />;
  const tree = <node components={[told('tree')]}>{child}</node>;
  scene.root.add(tree);
  advance(25);
  take();
  let late = 0;
  child.get(Told)!.schedule(() => late++);
  tree.destroy();
  expect([tree.valid, child.valid, scene.root.children.length]).toEqual([false, false, 0]);
  // a new node that opens in the same step loads before `onDestroy` of the old one
  scene.root.add(<node components={[told('new')]} />);
  expect(take()).toEqual(['new load', 'new enable']);
  advance(25);
  // Within a step, the `start` phase comes before the `destroy` phase, so the new node starts
  // first.
  expect(take()).toEqual(['new start', 'tree destroy', 'child destroy']);
  expect(late).toBe(0);
});

test('a live node that moves to another live parent gets no new calls', () => {
  const [one, two] = [scene.root.add(new Node()), scene.root.add(new Node())];
  const moving = one.add(<node components={[told('m')]} />);
  advance(25);
  take();
  // Both parents are live, so the node is detached without being put to sleep and isn't woken
  // again.
  two.add(moving);
  expect(take()).toEqual([]);
  moving.remove();
  expect(moving.live).toBe(false);
  two.add(moving);
  // Removing it did put it to sleep. It stays loaded and started, so only `onEnable` is repeated.
  expect(take()).toEqual(['m enable']);
});

test('a timer of one second gets exactly one second, and time in the background is passed once', () => {
  const ticker = scene.root.add(<node components={[told('t')]} />).get(Told)!;
  const seen: number[] = [];
  ticker.schedule(dt => seen.push(dt), 1);
  advance(3000);
  expect(seen).toEqual([1, 1, 1]);
  hide(60_000);
  advance(2000);
  // The first call gets the 60 hidden seconds plus its own one. The sum is rounded because it
  // isn't exact.
  expect(seen.slice(3).map(Math.round)).toEqual([61, 1]);
  ticker.node.active = false;
  advance(5000);
  ticker.node.active = true;
  advance(1000);
  // The five seconds spent inactive are not made up for: the timer continues with a plain second.
  expect(seen.slice(5)).toEqual([1]);
});

test('twenty calls of a 0.1 s timer take two seconds', () => {
  const ticker = scene.root.add(<node components={[told('t')]} />).get(Told)!;
  let ticks = 0;
  ticker.schedule(() => ticks++, 0.1);
  // An interval of 0.1 s is 4.5 steps. After 1999 ms, 89 steps have run, enough for 19 calls (85.5
  // steps). The last millisecond completes step 90, which is exactly 20 × 4.5. Rounding each
  // interval up to 5 steps would need 100.
  advance(1999);
  expect(ticks).toBe(19);
  advance(1);
  expect(ticks).toBe(20);
});

test('timers without a node survive a change of scene', () => {
  let ticks = 0;
  timers.every(1, () => ticks++);
  scene.show(new Node());
  advance(2000);
  expect(ticks).toBe(2);
});

test('an exception only ends the callback that threw it', () => {
  class Broken extends Component {
    override update(): void {
      throw new Error('broken');
    }
  }
  let after = 0;
  // This throws in the `update` phase, which comes before the `schedule` phase of the same step,
  // so the timer below only runs if the error is contained.
  scene.root.add(<node components={[new Broken()]} />);
  scene.root
    .add(<node components={[told('t')]} />)
    .get(Told)!
    .schedule(() => after++);
  expectFault(/broken/);
  advance(100);
  checkFaults();
  expect(after).toBeGreaterThan(0);
});

test('each instance of a prefab is a new tree', () => {
  const prefab = new Prefab('x', () => <node components={[told('p')]} />);
  const [a, b] = [instantiate(prefab), instantiate(prefab)];
  expect(a).not.toBe(b);
  // A component has a single `node` field, so two trees can't share one.
  expect(a.get(Told)).not.toBe(b.get(Told));
});

test('coordinates are converted correctly through rotated and mirrored parents', () => {
  const field = new Node();
  field.setPosition(1280, 720);
  field.angle = -180;
  scene.root.add(field);
  const fish = field.add(new Node());
  fish.setPosition(100, 200);
  const at = fish.toWorld();
  // Half a turn negates both offsets: 1280 − 100 = 1180 and 720 − 200 = 520.
  expect([Math.round(at.x), Math.round(at.y)]).toEqual([1180, 520]);
  const back = fish.toLocal(at);
  expect(Math.hypot(back.x, back.y)).toBeLessThan(1e-6);
  expect(loop.step).toBeGreaterThan(0);
});
