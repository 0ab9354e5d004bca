/*
 * Checks how actions spend engine time, above all what happens at the borders between steps. Each
 * test starts actions on a new node below the scene root, moves time on with `advance`, and
 * compares node properties or call counts. Actions progress in whole steps, so many tests stop one
 * step before or after the nominal end.
 */
import { beforeEach, expect, test } from 'vitest';
import * as A from './actions.ts';
import { curve } from './easing.ts';
import { Node } from './node.ts';
import { scene } from './scene.ts';
import { advance, bootEngine } from './testing.ts';

let node: Node;
/**
 * Milliseconds, as `advance` takes them, about 22.2 per step; the actions themselves take seconds.
 */
const STEP = 1000 / 45;

beforeEach(() => {
  bootEngine();
  node = scene.root.add(new Node());
});

test('an action never runs inside the call that starts it; a wait of 0 s lasts one step', () => {
  let done = 0;
  node.run(
    A.sequence(
      A.wait(0),
      A.call(() => done++),
    ),
  );
  expect(done).toBe(0);
  advance(STEP);
  expect(done).toBe(1);
});

test('two moves at the same time add up, and a single move ends exactly on its target', () => {
  node.run(A.moveTo(0.7, 33.3, -10));
  advance(700 + STEP);
  expect([node.x, node.y]).toEqual([33.3, -10]);
  node.run(A.moveBy(1, 100, 0));
  node.run(A.moveBy(0.5, 0, 50));
  advance(1000 + STEP);
  // Both moves start at (33.3, -10): x gains 100, y gains 50.
  expect([Math.round(node.x), Math.round(node.y)]).toEqual([133, 40]);
});

test('a sequence of very short actions takes as long as their sum', () => {
  let done = 0;
  node.run(
    A.sequence(
      A.repeat(100, A.sequence(A.wait(0.003), A.moveBy(0.007, 1, 0))),
      A.call(() => done++),
    ),
  );
  // 100 × (0.003 + 0.007) s is 1 s. If unused time were lost between members, each would cost a
  // whole step.
  advance(1000 - STEP);
  expect(done).toBe(0);
  advance(2 * STEP);
  expect([done, Math.round(node.x)]).toEqual([1, 100]);
});

test('repeating an action without duration runs it once per step', () => {
  let count = 0;
  node.run(
    A.repeat(
      10,
      A.call(() => count++),
    ),
  );
  advance(4 * STEP);
  expect(count).toBe(4);
  advance(20 * STEP);
  expect(count).toBe(10);
});

test('an eased sequence runs its calls in order, the last one exactly at the end', () => {
  const passed: number[] = [];
  const digits = Array.from({ length: 30 }, (_, i) => [A.moveBy(0.05, 0, 10), A.call(() => passed.push(i))]).flat();
  node.run(A.ease(curve.inOut(2), A.sequence(...digits)));
  advance(1500 - STEP);
  // The calls are 0.05 s apart, so only the one at 1.5 s is still due.
  expect(passed.length).toBe(29);
  advance(2 * STEP);
  expect(passed).toEqual(Array.from({ length: 30 }, (_, i) => i));
  expect(Math.round(node.y)).toBe(300);
});

test.each([
  ['its node is destroyed', () => node.destroy()],
  ['it is stopped by tag', () => node.stop(7)],
  ['all actions are stopped', () => node.stopAll()],
])('a sequence calls nothing more if %s in one of its calls', (_, end) => {
  // Neither call takes time, so both would run in one step if the sequence didn't check `run.over`
  // between them.
  let after = 0;
  node.run(
    A.sequence(
      A.call(end),
      A.call(() => after++),
    ),
    7,
  );
  advance(5 * STEP);
  expect(after).toBe(0);
});

test('an action that is started by another action begins in the next step', () => {
  let shots = 0;
  const shoot = (): void => {
    shots++;
    node.run(A.sequence(A.wait(0.2), A.call(shoot)));
  };
  shoot();
  // 2000 ms are 90 steps, which gives ten shots after the immediate one.
  advance(2000);
  // 0.2 s are 9 steps
  expect(shots).toBe(11);
});

test('a part of a sequence can run on another node, and ends when that node is destroyed', () => {
  const other = scene.root.add(new Node());
  let done = 0;
  node.run(
    A.sequence(
      A.onNode(other, A.moveBy(5, 100, 0)),
      A.call(() => done++),
    ),
  );
  advance(500);
  expect([Math.round(other.x), done]).toEqual([10, 0]);
  other.destroy();
  // With its node gone, the long move hands back all its time, and the sequence goes on.
  advance(2 * STEP);
  expect(done).toBe(1);
});

test('actions wait while the node is not live', () => {
  node.run(A.moveBy(1, 100, 0));
  advance(500);
  node.active = false;
  advance(3000);
  // 500 ms are 22.5 steps, so x is only near 50; dividing by 10 absorbs that.
  expect(Math.round(node.x / 10)).toBe(5);
  node.active = true;
  advance(500 + STEP);
  expect(Math.round(node.x)).toBe(100);
});

test('rotations use the plain difference of the angles, and all jumps of one action are equally high', () => {
  node.run(A.rotateTo(1, 2160));
  node.run(A.jumpBy(1, 0, 0, 40, 2));
  advance(250);
  // After a quarter of the time, the first of two jumps is near its peak of 40.
  expect([Math.round(node.angle / 100), Math.round(node.y / 4)]).toEqual([5, 10]);
  advance(1000);
  expect([node.angle, node.y]).toEqual([2160, 0]);
});
