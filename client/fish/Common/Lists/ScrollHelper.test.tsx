/*
 * Runs the scrolling lists in a real scene and compares where their few nodes end up. `open` shows
 * a list whose render callback records the entry of each node in `shown`, and `rows` joins that
 * with the node positions into texts such as `2@250`. `scrollTo` moves the view, and the tests
 * then compare these texts with calculated ones.
 */
import { beforeEach, expect, test } from 'vitest';
import { type Node, ScrollView, scene } from '#engine';
import { advance, bootEngine, drag } from '#engine/testing';
import { ScrollDirEnum, ScrollHelper } from './ScrollHelper.ts';
import { SpecialScrollHelper } from './SpecialScrollHelper.ts';

const PITCH = 100;
/** Visible length of the list: four and a half entries. */
const VIEW = 450;

let shown: Map<Node, number>;
let view: ScrollView;

function open<T extends ScrollHelper>(list: T, entries = 20, nodes = 6): T {
  // `dir` must be set before `open` is called: it decides the direction of the view here, and the
  // list copies it in `start`.
  Object.assign(list, { item: () => <node width={PITCH} height={PITCH} />, distance: PITCH, Num: entries, ItemNum: nodes });
  list.setOnScrollFun((node, index) => shown.set(node, index));
  scene.show(
    <ScrollView
      x={640}
      y={360}
      width={VIEW}
      height={VIEW}
      horizontal={list.dir === ScrollDirEnum.Horizon}
      components={[list]}
      ref={s => {
        view = s;
        // The list needs its content node before `start`, which otherwise creates no nodes.
        Object.assign(list, { Scroll: s, content: s.content, maskNode: s.node });
      }}
    />,
  );
  advance(50);
  return list;
}
/** The visible entries with their positions, from the top. */
const rows = () =>
  view.content.children
    .map(node => [Math.round(node.x || -node.y), shown.get(node)!])
    .sort(([a], [b]) => a - b)
    .map(([at, index]) => `${index}@${at}`);
/**
 * Gives the centres of the entries: entry 2 is at (2 + 0.5) * 100 = 250.
 */
const expected = (first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, i) => `${first + i}@${(first + i + 0.5) * PITCH}`);
const scrollTo = (entries: number) => {
  // Horizontal offsets are negative, because the list negates x to get its own offset.
  view.scrollTo(view.horizontal ? { x: -entries * PITCH, y: 0 } : { x: 0, y: entries * PITCH });
  advance(50);
};

beforeEach(() => {
  bootEngine();
  shown = new Map();
});

test.each([ScrollDirEnum.Vertical, ScrollDirEnum.Horizon])('the nodes show the visible entries, direction %i', dir => {
  open(Object.assign(new ScrollHelper(), { dir }));
  expect(rows()).toEqual(expected(0, 5));
  // The offset of 250 lies in entry 2, so the six nodes take entries 2 to 7.
  scrollTo(2.5);
  expect(rows()).toEqual(expected(2, 7));
  scrollTo(0);
  expect(rows()).toEqual(expected(0, 5));
});

test.each([
  ['a jump to the end', [15.5]],
  ['jumps between both ends', [15.5, 0, 15.5]],
])('after %s there is no gap', (_, stops) => {
  open(new ScrollHelper());
  for (const stop of stops) scrollTo(stop);
  // At 1550 the first node takes entry 15, which leaves the sixth without an entry. It keeps its
  // old place further up, so only the last five rows count.
  expect(rows().slice(-5)).toEqual(expected(15, 19));
});

test('new data is shown from the first entry, until the owner restores the scroll position', () => {
  const list = open(new ScrollHelper());
  scrollTo(8);
  list.Num = 30;
  list.resetScrollView();
  expect(rows()).toEqual(expected(0, 5));
  // The reset keeps the stored offset of 800, from which this call finds entry 8 again.
  list.updateDate();
  expect(rows()).toEqual(expected(8, 13));
});

test('with fewer entries than nodes, only existing entries are shown', () => {
  const list = open(new ScrollHelper());
  // The map still holds the nodes that the reset destroys.
  shown.clear();
  list.Num = 2;
  list.resetScrollView();
  expect([...shown.values()]).toEqual([0, 1]);
  expect(view.content.children).toHaveLength(2);
});

test('a list that is pulled past its end asks for more entries', () => {
  const list = open(new ScrollHelper());
  let asked = 0;
  list.setOverHeigtFun(() => asked++);
  // This is exactly the end, 1550 + 450 = 2000, and the owner is asked from 2030 on.
  scrollTo(15.5);
  expect(asked).toBe(0);
  drag([
    { x: 640, y: 200 },
    { x: 640, y: 230 },
    { x: 640, y: 300 },
  ]);
  // The function is called at each scroll event that far out, so the exact number is left open.
  expect(asked).toBeGreaterThan(0);
});

test('all entries are at the right position after a taller first entry', () => {
  const head = Object.assign(new SpecialScrollHelper(), { headItem: () => <node name="head" />, SpDistance: 250 });
  open(head);
  const built = new Map(rows().map(row => row.split('@') as [string, string]));
  expect(built.get('1')).toBe('300');
  for (const stop of [4, 2, 9, 1]) {
    scrollTo(stop);
    const top = stop * PITCH;
    const seen = rows()
      .map(row => row.split('@').map(Number))
      .filter(([index, at]) => index && at > top - 50 && at < top + VIEW + 50);
    // The head takes 250, so entry 1 is centred at 250 + 50 = 300, and entry i at i * 100 + 200.
    expect(seen).toEqual(seen.map((_, i) => [seen[0][0] + i, (seen[0][0] + i) * PITCH + 200]));
    // An empty list would pass the comparison above.
    expect(seen.length).toBeGreaterThan(2);
  }
  scrollTo(0);
  expect(rows()[0]).toBe('0@125');
});
