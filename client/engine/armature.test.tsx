/*
 * Checks how a figure plays its animations: which events its listeners hear, where its parts
 * stand, and how it copes with missing names, late loading or a listener that destroys it. Each
 * test builds a figure through a helper that records events in a shared list, moves engine time
 * with `advance`, then reads and empties that list. The listeners are attached once the node is in
 * the scene, so events before that go unrecorded. `advance` takes milliseconds, while animation
 * lengths are in seconds.
 */
import { beforeEach, expect, test } from 'vitest';
import { log } from '#platform/log';
import { Armature, type ArmatureData } from './armature.ts';
import { Node } from './node.ts';
import { resources } from './resources.ts';
import { scene } from './scene.ts';
import { Sprite } from './sprite.ts';
import { advance, bootEngine } from './testing.ts';

/**
 * One step in milliseconds. At 45 steps a second, `walk` moves the body by 90 / 45 = 2 per step.
 */
const STEP = 1000 / 45;

const moves = (seconds: number, x: number, times?: number) => ({
  seconds,
  times,
  tracks: {
    body: [
      { at: 0, x: 0 },
      { at: seconds, x },
    ],
  },
});
const data: ArmatureData = {
  first: 'idle',
  parts: [
    { name: 'body', picture: 'kit/dot', x: 5 },
    { name: 'arm', parent: 'body', y: 30 },
    { name: 'hand', parent: 'arm', picture: 'kit/spark', x: 10 },
  ],
  animations: {
    idle: moves(1, 0),
    walk: moves(1, 90),
    wave: moves(0.4, 10, 2),
    still: { seconds: 0, times: 1, tracks: {} },
    draw: { seconds: 1, times: 0, tracks: {}, pictures: { hand: [{ at: 0, picture: 'kit/dot' }] } },
  },
};

let said: string[];
/**
 * Listeners look up `said` when they fire, so a figure from earlier in the same test writes into
 * the new list too.
 */
function figure(props: Partial<Armature['props']> = {}): Armature {
  said = [];
  const node = scene.root.add(<Armature figure={data} {...props} />);
  const a = node.get(Armature)!;
  for (const type of ['start', 'loop', 'complete'] as const) a.listen(type, name => said.push(`${type} ${name}`));
  return a;
}
/**
 * Emptying the list makes each call return only what was told since the previous one.
 */
const heard = (): string => said.splice(0).join(', ');

beforeEach(() => bootEngine());

// `wave` lasts 0.4 s and repeats twice by its own setting; with 0 it is endless and loops at 0.4,
// 0.8 and 1.2 s. An empty name plays `first`. `still` has a length of 0, which `advance` stretches
// to one step.
test.each([
  ['wave', -1, 3, 'start wave, loop wave, loop wave, complete wave'],
  ['wave', 1, 3, 'start wave, loop wave, complete wave'],
  ['wave', 0, 1.3, 'start wave, loop wave, loop wave, loop wave'],
  ['walk', -1, 2.1, 'start walk, loop walk, loop walk'],
  ['', -1, 1.1, 'start idle, loop idle'],
  ['still', -1, 1, 'start still, loop still, complete still'],
])('play("%s", %d) for %d s: %s', (name, times, seconds, expected) => {
  figure().play(name, times);
  advance(seconds * 1000);
  expect(heard()).toBe(expected);
});

test('queued animations play in order after the running one, but never after an endless one', () => {
  const a = figure();
  a.play('wave', 1);
  a.queue('walk', 1);
  a.queue('idle', 0);
  a.queue('wave', 1);
  // `wave` and `walk` take 0.4 + 1 = 1.4 s, so this just reaches the start of `idle`.
  advance(1450);
  expect(heard()).toBe('start wave, loop wave, complete wave, start walk, loop walk, complete walk, start idle');
  advance(3000);
  expect([a.current, said.includes('start wave')]).toEqual(['idle', false]);
  // `stop` also clears the queue, so the next `queue` has nothing to wait for and plays at once.
  a.stop();
  a.queue('wave');
  expect(a.current).toBe('wave');
});

test.each([
  ['loop', 'walk', 'start wave, loop wave, start walk'],
  ['loop', 'wave', 'start wave, loop wave, start wave'],
  ['complete', 'wave', 'start wave, loop wave, complete wave, start wave'],
  ['complete', '', 'start wave, loop wave, complete wave'],
] as const)(
  'a listener for "%s" can play "%s" or destroy the figure, and the queued animation never starts',
  (type, next, expected) => {
    const a = figure();
    const once = (): void => {
      // Events go to a copy of the listener list, so removing oneself during a call skips nobody.
      // Afterwards `advance` sees that `plays` has changed or the node is gone, and returns before
      // it takes `idle` from the queue.
      a.unlisten(once);
      if (next) a.play(next, 1);
      else a.node.destroy();
    };
    a.listen(type, once);
    a.play('wave', 1);
    a.queue('idle');
    advance(500);
    expect(heard()).toBe(expected);
  },
);

test('pause and stop keep the pose, and resume continues only after a pause', () => {
  const a = figure();
  a.play('walk', 1);
  advance(500);
  a.pause();
  advance(2000);
  // 500 ms hold 22 whole steps of 2 each, hence 44; the 2 s of pause add nothing.
  const [at, told] = [a.bone('body')!.x, heard()];
  expect([Math.round(at), told]).toEqual([44, 'start walk']);
  a.resume();
  advance(600);
  expect([a.bone('body')!.x, heard()]).toEqual([90, 'loop walk, complete walk']);
  // The animation has completed and `end` has cleared `on`, so this `resume` doesn't put the
  // figure back among the playing ones.
  a.resume();
  advance(1000);
  expect(heard()).toBe('');
});

test('animations cross-fade where a mix is set, also when they are queued', () => {
  const a = figure();
  a.mix('walk', 'idle', 0.2);
  a.play('walk', 1);
  a.queue('idle');
  advance(1000);
  // The fade of 0.2 s is 9 steps, so 3 steps cover a third of the way from 90 to 0. Each round
  // reads before it advances, so the first value is the pose in which `walk` ended.
  const places = [3, 3, 3, 3].map(steps => {
    const { x } = a.bone('body')!;
    advance(steps * STEP);
    return Math.round(x);
  });
  expect(places).toEqual([90, 60, 30, 0]);
});

test('the position of a bone includes its parents, but not the position of the figure', () => {
  // `bone` stops climbing at the figure's node: x is 5 + 10 and y is 30. If that node counted, its
  // scale of 0 would collapse the point.
  const a = figure({ x: 300, scale: 0, angle: 90 });
  expect(a.bone('hand')).toEqual({ x: 15, y: 30 });
});

test('a missing animation or bone is logged once and changes nothing', () => {
  const a = figure();
  a.play('walk');
  const lines: string[] = [];
  bootLog(lines);
  for (let i = 0; i < 3; i++) {
    a.play('fly');
    a.queue('fly');
    expect(a.bone('tail')).toBe(null);
    advance(1500);
  }
  expect([a.current, lines.length]).toEqual(['walk', 2]);
});

test('a replaced picture stays, and a colour applies to the whole figure, also when nothing moves', () => {
  const a = figure();
  const hand = (): Sprite => a.node.child('body')!.child('arm')!.child('hand')!.get(Sprite)!;
  a.play('draw');
  expect(hand().frame?.name).toBe('kit/dot');
  a.setPicture('hand', 'kit/money_bar');
  // The animation repeats twice in this time. `pictured` is cleared only when an animation begins,
  // so the key at 0 isn't applied again.
  advance(2500);
  expect(hand().frame?.name).toBe('kit/money_bar');
  a.stop();
  a.node.color = 0xff0000;
  expect(hand().node.color).toBe(0xff0000);
});

test('a figure that loads late plays the animation that was requested before', async () => {
  resources.add({
    modules: { './hero.figure.ts': async () => ({ default: data }), './other.json': async () => ({ default: [] }) },
  });
  await resources.importAll(path => path === 'hero' || path === 'other');
  const a = figure({ figure: 'hero' });
  // As long as there are no parts, both requests are only stored, and `take` replays them in order
  // once the data arrives.
  a.play('wave', 1);
  a.queue('walk', 1);
  advance(STEP * 2);
  expect(heard()).toBe('start wave');
  advance(1500);
  expect(heard()).toBe('loop wave, complete wave, start walk, loop walk, complete walk');
  const loads = figure({ playOnLoad: true, figure: 'hero' });
  advance(STEP * 2);
  expect(loads.current).toBe('idle');
  expect(figure({ figure: data, playOnLoad: true }).figure).toBe(data);
  advance(STEP);
  expect(heard()).toBe('start idle');
});

test('children of the node are drawn above the figure', () => {
  const a = figure();
  const hat = a.node.add(new Node());
  // The figure's top parts are added with order −1, which puts them before a child added without
  // one.
  expect(a.node.drawOrder().at(-1)).toBe(hat);
});

function bootLog(lines: string[]): void {
  log.write = line => void lines.push(line);
}
