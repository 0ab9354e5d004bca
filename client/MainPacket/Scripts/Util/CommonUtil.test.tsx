/*
 * Checks the helpers for prefabs, throttled buttons, shaken nodes, field assignment, text rows and
 * resource addresses against the test engine. Each test starts with a fresh boot, adds its nodes
 * to the scene root, and moves time on with advance, because loads, throttles and animations
 * finish later than the call that starts them.
 */
import { beforeEach, expect, test } from 'vitest';
import { Button, type Node, resources, scene } from '#engine';
import { advance, expectFault, tap } from '#engine/testing';
import { bootMain, hear } from '../testing.ts';
import { CommonUtil } from './CommonUtil.ts';
import { LabelUtil } from './LabelUtil.ts';

beforeEach(() => {
  bootMain();
});

const add = (node: Node): Node => scene.root.add(node);

test('for a missing prefab the callback is not called, but the spinner is hidden', () => {
  const heard = hear('NTF_WAITING_SHOW', 'NTF_WAITING_HIDE');
  // The expected message has neither the slash nor the extension of the requested path, so it also
  // shows that the path is normalised before the lookup.
  expectFault(/^载入预制体失败，原因：no prefab "nowhere"/);
  let loaded = 0;
  CommonUtil.loadPrefab('/nowhere.prefab', () => loaded++, true);
  advance(100);
  expect(heard.map(([name]) => name)).toEqual(['NTF_WAITING_SHOW', 'NTF_WAITING_HIDE']);
  expect(loaded).toBe(0);
});

test('a throttled button ignores taps for a while after a click, then works again', () => {
  let clicks = 0;
  const node = add(
    <Button
      width={80}
      height={80}
      onClick={() => {
        clicks++;
        CommonUtil.delayBtnClick(button, 0.5);
      }}
    />,
  );
  const button = node.get(Button)!;
  tap(node);
  tap(node);
  // throttle it again while it ignores taps
  CommonUtil.delayBtnClick(button, 0.5);
  tap(node);
  expect(clicks).toBe(1);
  // 700 ms is longer than the throttle of 500 ms, so the handler is back. It would be lost if the
  // second delayBtnClick had saved the empty handler list of the throttled button.
  advance(700);
  tap(node);
  expect(clicks).toBe(2);
});

test('a node that is shaken several times returns to its original position', () => {
  const node = add(<node x={100} y={50} />);
  const seen = new Set<string>();
  for (let i = 0; i < 5; i++) {
    // Each shake begins about 67 ms after the previous one, while the node is still displaced.
    // Reading its current position as the original one would make it drift away.
    CommonUtil.doShakeAnimation(node, 2, 0.04, 10, 6);
    for (let step = 0; step < 3; step++) {
      advance(1000 / 45);
      seen.add(`${node.x},${node.y}`);
    }
  }
  expect(seen).toContain('100,56');
  // One pass has five stops of 0.04 s, so two passes take 0.4 s and are over after 500 ms.
  advance(500);
  expect([node.x, node.y]).toEqual([100, 50]);
});

test.each([
  ['an existing field', 'name', '鲸', false, '鲸'],
  ['no null values', 'name', null, false, '鱼'],
  ['no unknown field', 'size', 3, false, undefined],
  ['an unknown field if forced', 'size', 3, true, 3],
])('safeAssignment writes %s', (_, field, value, force, expected) => {
  const record: Record<string, unknown> = { name: '鱼' };
  CommonUtil.safeAssignment(record, field, value, force);
  expect(record[field]).toBe(expected);
});

// The 3 is the gap of the layout. The colour 255, 200, 0 becomes 0xffc800, and the row keeps its
// default height of 30 although the second text is larger.
test('a row of several texts begins at its position and is as wide as its parts', () => {
  const row = add(LabelUtil.getRichLabel([{ text: '获得' }, { text: '100', fontSize: 40, color: { r: 255, g: 200, b: 0 } }]));
  advance(100);
  const [first, second] = row.children;
  expect(row.width).toBeCloseTo(first.width + 3 + second.width);
  expect(second.x - second.width / 2).toBeCloseTo(first.width + 3);
  expect([second.color, second.height > first.height, row.height]).toEqual([0xffc800, true, 30]);
});

test.each([
  ['http://x.example/a.png', 'http://x.example/a.png'],
  ['', ''],
  ['music/sfx_click', /sfx_click.*mp3$/],
  ['resources/music/sfx_click.mp3', /sfx_click.*mp3$/],
])('getResUrl returns the address of "%s"', (path, expected) => {
  expect(resources.has('music/sfx_click', 'sound')).toBe(true);
  expect(CommonUtil.getResUrl(path)).toMatch(expected);
});
