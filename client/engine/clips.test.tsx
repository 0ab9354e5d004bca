/*
 * Tests how clips run over time: which frame is shown, which events reach a component, and when a
 * start or an end is told. A helper puts a sprite with a player and a recording component into the
 * scene. Listeners and component write to one shared list, so its order is the order of the calls.
 * The tests move time forward and compare this list and the picture.
 */
import { beforeEach, expect, test } from 'vitest';
import { type Clip, Clips } from './clips.ts';
import { Component } from './component.ts';
import type { Node } from './node.ts';
import { resources } from './resources.ts';
import { scene } from './scene.ts';
import { Sprite } from './sprite.ts';
import { advance, bootEngine, expectFault } from './testing.ts';

beforeEach(() => bootEngine());

/**
 * At rate 15, a step of 1/45 s moves a clip by a third of a frame.
 */
const STEP = 1000 / 45;
const names = ['0', '1', '2', '3'];
const turn: Clip = { frames: { atlas: 'coin/gold', names }, rate: 15, times: 2 };

let said: string[];
class Path extends Component {
  onFrame: ((value: number) => void) | null = null;
  reach(value: number): void {
    said.push(`reach ${value}`);
    this.onFrame?.(value);
  }
}

function coin(clips: Record<string, Clip>, parts: Partial<Clips> = {}, children: Node[] = []): Clips {
  said = [];
  const player = Object.assign(new Clips(), { clips, ...parts });
  // Listening starts before the node joins the scene, so that a clip that starts by itself is
  // recorded, too. Path sits on the same node because events look for their method there.
  for (const type of ['play', 'finished'] as const) player.listen(type, () => said.push(type));
  scene.root.add(
    <Sprite frame="coin/gold_0" components={[new Path(), player]}>
      {children}
    </Sprite>,
  );
  return player;
}
const shown = (c: Clips): string | undefined => c.node.get(Sprite)!.frame?.name;

test('a frame animation plays as often as asked, reports its end and keeps the last frame', () => {
  const player = coin({ turn });
  advance(1000);
  expect([said, player.playing]).toEqual([[], false]);
  player.play();
  const seen: (string | undefined)[] = [];
  for (let i = 0; i < 24; i++) {
    seen.push(shown(player));
    advance(STEP);
  }
  // A frame lasts three steps. The middle one, such as i = 4 at frame 4/3, is well away from the
  // frame borders, where rounding could matter.
  expect(seen.filter((name, i) => i % 3 === 1 && name)).toEqual([...names, ...names]);
  expect([said, player.playing, shown(player)]).toEqual([['play', 'finished'], false, '3']);
  player.resume();
  advance(500);
  expect(said).toHaveLength(2);
});

test.each([
  ['as often as its data says', { turn }, undefined, 2, 'finished'],
  ['as often as the caller wants', { turn }, 1, 1, 'finished'],
  ['endlessly', { turn }, 0, 9, ''],
  ['once by default', { turn: { ...turn, times: undefined } }, undefined, 1, 'finished'],
])('a clip plays %s', (_, clips, times, turns, last) => {
  const player = coin(clips);
  player.play('turn', times);
  const seconds = (turns * 4) / 15;
  // Stops one step before the end, then goes one step past it. With times 0, the count of turns
  // never equals it, so the end isn't told even after nine turns.
  advance(seconds * 1000 - STEP);
  expect(said).toEqual(['play']);
  advance(STEP * 2);
  expect(said.slice(1).join()).toBe(last);
});

test('events are raised in order, also several in one step, and pausing in an event stops at that frame', () => {
  const events = [4, 0, 2, 3, 1].map(value => ({ frame: value * 2, method: 'reach', value }));
  const slide: Clip = {
    rate: 90,
    length: 12,
    events,
    tracks: {
      part: [
        { at: 0, x: 0 },
        { at: 12 / 90, x: 12 },
      ],
    },
  };
  const part = <node name="part" />;
  const player = coin({ slide }, {}, [<node>{part}</node>]);
  player.node.get(Path)!.onFrame = value => value === 3 && player.pause();
  player.play();
  expect(said).toEqual(['play', 'reach 0']);
  advance(500);
  // Event 3 is at frame 6, so the pose is that of 6/90 s, halfway to x = 12. Resuming only raises
  // events after frame 6, so it isn't repeated.
  expect([said.at(-1), part.x, player.playing]).toEqual(['reach 3', 6, false]);
  player.resume();
  advance(500);
  expect(said).toEqual(['play', 'reach 0', 'reach 1', 'reach 2', 'reach 3', 'reach 4', 'finished']);
});

test.each([
  ['by playing another one', (c: Clips) => c.play('other'), ['play', 'reach 0', 'play', 'finished']],
  ['by stopping it', (c: Clips) => c.stop(), ['play', 'reach 0']],
  ['by destroying its node', (c: Clips) => c.node.destroy(), ['play', 'reach 0']],
])('an event handler can end the running clip immediately: %s', (_, act, expected) => {
  const events = [0, 1, 2].map(value => ({ frame: value + 1, method: 'reach', value }));
  // At rate 450, a step covers ten frames, so the events at 1, 2 and 3 are due together. After the
  // first one, the changed play count or the invalid node holds back the others.
  const player = coin({ slide: { rate: 450, length: 20, events }, other: { rate: 45, length: 5 } });
  player.node.get(Path)!.onFrame = () => act(player);
  player.play();
  advance(1000);
  expect(said).toEqual(expected);
});

test('a clip pauses with its node and continues where it was', () => {
  const player = coin({ turn: { ...turn, times: 1 } });
  player.play();
  advance(100);
  player.node.active = false;
  advance(5000);
  player.node.active = true;
  expect([said, shown(player)]).toEqual([['play'], '1']);
  // The clip takes 267 ms. 100 and 200 ms are enough only because its position was kept while the
  // node was inactive.
  advance(200);
  expect(said).toEqual(['play', 'finished']);
});

test('a fixed frame stays until a clip plays again, and an unknown clip changes nothing', () => {
  const player = coin({ turn });
  player.play();
  advance(100);
  player.stop();
  player.node.get(Sprite)!.frame = resources.frame('kit/dot');
  expectFault(/no clip/);
  player.play('nothing');
  advance(200);
  expect([shown(player), player.current]).toEqual(['kit/dot', 'turn']);
  // Shows frame 0 at once, without waiting for a step.
  player.play();
  expect(shown(player)).toBe('0');
});

test('a clip with `playOnLoad` starts by itself, once', () => {
  coin({ turn }, { playOnLoad: true });
  advance(1000);
  expect(said).toEqual(['play', 'finished']);
});
