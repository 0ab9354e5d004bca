/*
 * Plays touches and calls against a ring of panels, and checks where the panels stop, which events
 * the owner gets and what is clicked. `open` builds the ring for a test and fills the shared
 * variables, and `advance` lets time pass, so that checks can also look at a movement halfway.
 * Panels are 100 units apart and move at 300 units per second, so one place takes a third of a
 * second.
 */
import { beforeEach, expect, test } from 'vitest';
import { Button, type Node, scene } from '#engine';
import { advance, bootEngine, drag } from '#engine/testing';
import { touch } from '#engine/touch';
import { EventType, type ScrollSelectEvent, UIScrollSelect } from './UIScrollSelect.ts';

let ring: UIScrollSelect;
let content: Node;
let events: string[];
let clicks: number;

const panel = (name: string) => <Button name={name} width={80} height={80} onClick={() => clicks++} />;

function open(count: number, more: Partial<UIScrollSelect> = {}): void {
  ring = Object.assign(new UIScrollSelect(), { centerScale: 1, minScale: 0.5, ...more });
  ring.childSelects = Array.from({ length: count }, (_, i) => panel('abcdef'[i]));
  // START and END are recorded with the index of the centred panel, but ING with the position of
  // the finger, not its distance: 640 - 30 gives `ING 610`.
  ring.selectEvents = [
    { method: (e: ScrollSelectEvent) => void events.push(`${EventType[e.type].slice(7)} ${e.index ?? Math.round(e.dx!)}`) },
  ];
  scene.show(
    <node x={640} y={360} width={400} height={100} components={[ring]} ref={n => (content = n)}>
      {ring.childSelects}
    </node>,
  );
  // `start` registers the touch listeners on `content`, so this has to be set before the first
  // frame.
  ring.content = content;
  advance(50);
}
const places = () => Object.fromEntries(content.children.map(n => [n.name, Math.round(n.x * 100) / 100]));
const pull = (dx: number) =>
  drag([
    { x: 640, y: 360 },
    { x: 640 + dx, y: 360 },
  ]);

beforeEach(() => {
  bootEngine();
  events = [];
  clicks = 0;
});

test('panels are arranged in a ring, and are smaller beside the centre', () => {
  open(3);
  // The third panel would be at 200, beyond half of the ring's length of 300, so it comes back at
  // -100.
  expect(places()).toEqual({ a: 0, b: 100, c: -100 });
  expect(content.children.map(n => n.scale)).toEqual([1, 0.5, 0.5]);
});

// A move of 6 stays within `STEP`, so the ring doesn't turn and the panel gets its click. After
// -70, `a` is at -70 and `b` at 30, so `b` is the nearest.
test.each([
  ['a few pixels is a click', -6, 'a', 1, []],
  ['less than half a panel returns to the same panel', -30, 'a', 0, ['START 0', 'ING 610', 'END 0']],
  ['more than half a panel to the left shows the next panel', -70, 'b', 0, ['START 0', 'ING 570', 'END 1']],
  ['more than half a panel to the right shows the previous panel', 70, 'c', 0, ['START 0', 'ING 710', 'END 2']],
])('a drag over %s', (_, dx, centred, clicked, told) => {
  open(3, { bTouchChildEnabled: true });
  pull(dx);
  advance(600);
  expect(ring.getCurMidNode()!.name).toBe(centred);
  expect(places()[centred]).toBe(0);
  expect(clicks).toBe(clicked);
  if (told.length) expect(events).toEqual(told);
});

test.each([
  ['scrolling to the right continues from the last panel to the first', () => ring.scrollToRight(), 'c', 'a'],
  ['scrolling to the left continues from the first panel to the last', () => ring.scrollToLeft(), 'a', 'c'],
  ['scrolling to a panel brings it to the centre', () => ring.scrollToNode(content.child('b')!), 'a', 'b'],
])('%s', (_, go, from, to) => {
  open(3);
  ring.scrollTo('abc'.indexOf(from), false);
  go();
  advance(100);
  expect(places()[to]).not.toBe(0);
  advance(900);
  expect([ring.getCurMidNode()!.name, places()[to]]).toEqual([to, 0]);
  expect(events.at(-1)).toBe(`END ${'abc'.indexOf(to)}`);
});

// The second touch is ignored by the ring while it adjusts itself, so it sends no START and
// doesn't stop the movement. Its end doesn't count as a drag and reaches the panel.
test('a tap that began while the panels were still moving is a click', () => {
  open(3, { bTouchChildEnabled: true });
  pull(-70);
  touch.start(0, { x: 640, y: 360 });
  advance(600);
  touch.end(0, { x: 640, y: 360 });
  advance(600);
  expect([events.at(-1), events.length, clicks]).toEqual(['END 1', 3, 1]);
});

test.each([
  ['at once', false, 0],
  ['after the next panel has moved to the centre', true, 600],
])('the panel in the centre is removed %s', (_, animated, ms) => {
  open(3);
  ring.destroyChildNode(content.child('a')!, animated);
  expect(content.children).toHaveLength(animated ? 3 : 2);
  advance(ms);
  expect([ring.getCurMidNode()!.name, places().b, content.children.length]).toEqual(['b', 0, 2]);
  expect(ring.canMove).toBe(true);
});

// Each of these calls ends the movement early, so the SCROLL_END that normally removes the panel
// never comes.
test.each([
  ['a new panel comes', () => ring.addChildNode(content.add(panel('d')))],
  ['another panel is removed', () => ring.destroyChildNode(content.child('c')!)],
  ['the owner jumps to a panel', () => ring.scrollTo(1, false)],
])('a panel that is being removed does not stay when %s', (_, interrupt) => {
  open(3);
  ring.destroyChildNode(content.child('a')!, true);
  advance(100);
  interrupt();
  advance(600);
  expect(content.child('a')).toBeNull();
  expect(places()[ring.getCurMidNode()!.name]).toBe(0);
});

// A single panel can't move, so it is removed at once in spite of `animated`. Waiting for a
// movement would keep it forever.
test('the only panel can be removed, too', () => {
  open(1);
  ring.destroyChildNode(content.child('a')!, true);
  advance(50);
  expect([content.children.length, ring.getCurMidNode()]).toEqual([0, null]);
});

test('the owner can scroll to a panel while the player is dragging', () => {
  open(3);
  touch.start(0, { x: 640, y: 360 });
  touch.move(0, { x: 600, y: 360 });
  ring.scrollTo(2, true);
  advance(600);
  expect(places().a).toBe(-40);
  // The ring still turns left, so `c` goes from -140 over the edge at -150 to the other side and
  // on to 0. That is 160 units, or about 0.53 seconds. The finger is forgotten, so its later move
  // to 400 changes nothing.
  ring.scrollTo(2, true, true);
  advance(900);
  touch.move(0, { x: 400, y: 360 });
  touch.end(0, { x: 400, y: 360 });
  advance(600);
  expect(places()).toEqual({ a: 100, b: -100, c: 0 });
});
