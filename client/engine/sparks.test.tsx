/*
 * Checks particle effects, trails and swimming pictures by running the engine for exact times and
 * then reading counts, lengths and sizes. The expected numbers follow from whole steps, so they
 * depend on the step length and on the values in `base`.
 */
import { beforeEach, expect, test } from 'vitest';
import type { Node } from './node.ts';
import { type ParticleData, Particles } from './particles.ts';
import { resources } from './resources.ts';
import { scene } from './scene.ts';
import { Streak } from './streak.ts';
import { advance, bootEngine, expectFault } from './testing.ts';
import { Wave } from './wave.ts';

/**
 * One step in milliseconds. At 45 steps per second, the rate in `base` makes one particle per
 * step, and a life of 0.2 seconds lasts nine steps.
 */
const STEP = 1000 / 45;
beforeEach(() => bootEngine());

const base: ParticleData = {
  picture: 'fx/star',
  duration: 1,
  max: 20,
  rate: 45,
  life: [0.2, 0.2],
  speed: [0, 0],
  angle: [0, 0],
  scale: [1, 1],
  opacity: [255, 0],
};
/**
 * Entries in `data` replace those of `base`, while `props` go to the tag itself.
 */
const throwing = (data: Partial<ParticleData>, props: Partial<Particles['props']> = {}): Node =>
  scene.root.add(<Particles asset={{ ...base, ...data }} {...props} />);
const count = (node: Node): number => node.get(Particles)!.count;
/** The number of particles after each of these times. */
const counts = (node: Node, ...spans: number[]): number[] =>
  spans.map(seconds => {
    // The spans add up: 0.2, 0.7 and 0.5 look at the effect after 0.2, 0.9 and 1.4 seconds.
    advance(seconds * 1000);
    return count(node);
  });

// Nine particles are alive at a time, because one is created and one expires in each step. A rate
// of 450 would keep 90 alive, so `max` limits it to 20. With rate 0, all 20 come at once and are
// gone by the second look.
test.each<[string, Partial<ParticleData>, number[]]>([
  ['for one second', {}, [9, 9, 0]],
  ['endlessly', { duration: -1 }, [9, 9, 9]],
  ['all at once', { rate: 0, duration: 0.02 }, [20, 0, 0]],
  ['up to the maximum number', { rate: 450 }, [20, 20, 0]],
])('particles are created %s', (_, data, expected) => {
  expect(counts(throwing(data), 0.2, 0.7, 0.5)).toEqual(expected);
});

test('disabling the node removes all particles, and enabling it starts the effect again', () => {
  const node = throwing({ duration: 0.5 });
  // Longer than the duration and the last life together, so a particle found later can only come
  // from a new start.
  advance(1000);
  node.active = false;
  node.active = true;
  advance(STEP);
  expect(count(node)).toBe(1);
  node.active = false;
  expect(count(node)).toBe(0);
});

test('a burst removes its node after its last particle, even if its settings never load', () => {
  const node = throwing({ rate: 0, duration: 0.02 }, { removeWhenDone: true });
  // After 170 ms the particles, which live for 200 ms, still hold the node; after 270 ms they are
  // gone.
  advance(170);
  expect(node.valid).toBe(true);
  advance(100);
  expect(node.valid).toBe(false);
  expectFault(/./);
  const lost = scene.root.add(<Particles asset="particle/none" removeWhenDone />);
  advance(100);
  expect(lost.valid).toBe(false);
});

test('a particle effect can be loaded by path, but only if the path is a particle effect', async () => {
  // Both files exist, so the error for `list` comes from its content, an array, and not from a
  // missing path.
  resources.add({ modules: { './burst.json': async () => ({ default: base }), './list.json': async () => ({ default: [] }) } });
  await resources.importAll(path => path === 'burst' || path === 'list');
  const node = scene.root.add(<Particles asset="burst" />);
  advance(100);
  expect(count(node)).toBeGreaterThan(0);
  let error: Error | null = null;
  resources.load('list', 'particles', e => {
    error = e;
  });
  advance(STEP * 2);
  expect(error).toBeInstanceOf(Error);
});

test('a trail is as long as the distance of the last moments, and starts empty', () => {
  const harpoon = scene.root.add(<node />);
  const ribbon = harpoon.add(<Streak picture="fx/streak" fade={0.2} x={30} />).get(Streak)!;
  const fly = (steps: number): number => {
    for (let i = 0; i < steps; i++) {
      harpoon.x += 10;
      advance(STEP);
    }
    return Math.round(ribbon.length);
  };
  // Five steps record five points with four gaps of 10 units. Later, only the nine points younger
  // than 0.2 seconds remain, which makes eight gaps.
  expect([fly(5), fly(30)]).toEqual([40, 80]);
  harpoon.active = false;
  harpoon.x = 0;
  harpoon.active = true;
  // Three new points make two gaps. A point kept from before the jump to 0 would add a long piece.
  expect(fly(3)).toBe(20);
  advance(300);
  expect(ribbon.length).toBe(0);
});

test('a swimming picture has its own size unless the prefab sets one', () => {
  const size = (node: Node): number[] => [node.width, node.height];
  const { width, height } = resources.frame('fish/129')!;
  expect(size(<Wave frame="fish/129" />)).toEqual([width, height]);
  expect(size(<Wave frame="fish/129" width={300} height={200} />)).toEqual([300, 200]);
  // Width and height are decided separately, so setting one leaves the other at the size of the
  // picture.
  expect(size(<Wave frame="fish/129" width={300} />)).toEqual([300, height]);
});
