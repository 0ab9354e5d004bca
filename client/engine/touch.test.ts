/*
 * Drives `touch` and `mouse` directly with window coordinates and compares the order in which
 * nodes hear the events. Nodes made by `box` write each event to the shared list `heard`, and
 * `take` returns that list and empties it, so an expectation covers only what happened since the
 * previous `take`. Every test starts with an empty root as the scene.
 */
import { beforeEach, expect, test } from 'vitest';
import { mouse } from './mouse.ts';
import { Node } from './node.ts';
import { scene } from './scene.ts';
import { touch } from './touch.ts';
import type { TouchType } from './touchable.ts';

const TYPES: TouchType[] = ['start', 'move', 'end', 'cancel'];
let heard: string[] = [];

/** A 100 × 100 node that records its events. Those of capture listeners begin with "^". */
function box(name: string, x: number, y: number, parent: Node, capture = false): Node {
  const node = new Node();
  node.name = name;
  node.setSize(100, 100);
  node.setPosition(x, y);
  for (const type of TYPES) node.on(type, () => heard.push(`${capture ? '^' : ''}${name} ${type}`), null, { capture });
  return parent.add(node);
}
const take = (): string[] => heard.splice(0);
const at = (x: number, y: number) => ({ x, y });

let root: Node;
beforeEach(() => {
  root = new Node();
  scene.show(root);
  // Cleared last, so that anything recorded while the old scene is replaced is dropped too.
  heard = [];
});

test('the topmost node with listeners gets the touch, and nodes without listeners let it through', () => {
  box('field', 100, 100, root);
  const low = box('low', 100, 100, root);
  const glass = new Node();
  glass.setSize(500, 500);
  root.add(glass, 9);
  // The cases build on each other: the field keeps its z of 1 and its opacity of 0 in the cases
  // after those. A change of z doesn't reorder `children`, so index 0 stays the field.
  const cases: [string, () => void, string[]][] = [
    ['later addition', () => {}, ['low start']],
    ['z', () => void (root.children[0].z = 1), ['field start']],
    ['faded nodes still take touches', () => void (root.children[0].opacity = 0), ['field start']],
    ['inactive ones do not', () => void (root.children[0].active = false), ['low start']],
    ['masked ones do not', () => void (root.clips = () => false), []],
  ];
  for (const [name, change, expected] of cases) {
    change();
    touch.start(0, at(120, 120));
    expect(take(), name).toEqual(expected);
    // The cancel is recorded as well, so it has to be taken out before the next case.
    touch.cancel(0);
    take();
  }
  expect(low.live).toBe(true);
});

test('touches work inside rotated and mirrored parents', () => {
  const table = new Node();
  table.setPosition(1280, 720);
  table.angle = -180;
  table.scaleX = -1;
  root.add(table);
  box('seat', 300, 100, table);
  // The seat's position (300, 100) is mirrored to (-300, 100), turned by 180° to (300, -100) and
  // moved by (1280, 720), which gives (1580, 620).
  touch.start(0, at(1280 + 300, 620));
  expect(take()).toEqual(['seat start']);
});

test('a touch belongs to its target, and each node checks whether the end is inside its own box', () => {
  const panel = box('panel', 200, 200, root);
  panel.setSize(400, 400);
  box('card', 0, 0, panel);
  box('skill', 600, 200, root);
  touch.start(0, at(200, 200));
  touch.start(1, at(600, 200));
  // The finger is now over the skill, but the move still goes to the card and its panel, whose
  // route was fixed at the start.
  touch.move(0, at(600, 200));
  expect(take()).toEqual(['card start', 'panel start', 'skill start', 'card move', 'panel move']);
  touch.end(1, at(600, 200));
  // The point (300, 300) is outside the card but inside the larger panel, so one lift gives a
  // cancel to the first and an end to the second.
  touch.end(0, at(300, 300));
  expect(take()).toEqual(['skill end', 'card cancel', 'panel end']);
  // The finger was forgotten at its end, so this move creates a new one with an empty route, and
  // nobody hears it.
  touch.move(0, at(200, 200));
  expect(take()).toEqual([]);
});

test('a node that shrinks while it is pressed still uses its full box', () => {
  const button = box('button', 100, 100, root);
  button.on('start', () => void (button.scale = 0.5));
  touch.start(0, at(145, 100));
  // At scale 0.5 the point, 45 from the node's position, becomes 90 in local units. The scale at
  // the start was 1, so the check multiplies by 0.5 / 1 and gets 45 again.
  touch.end(0, at(145, 100));
  expect(take()).toEqual(['button start', 'button end']);
});

test('a stopped event does not reach the remaining nodes', () => {
  const carousel = box('carousel', 200, 200, root, true);
  const panel = box('panel', 0, 0, carousel);
  box('label', 0, 0, panel);
  const tap = (): string[] => {
    touch.start(0, at(200, 200));
    touch.end(0, at(200, 200));
    return take();
  };
  expect(tap()).toEqual([...['^carousel start', 'label start', 'panel start'], ...['^carousel end', 'label end', 'panel end']]);
  // nodes that got the start of a touch must also get an end or a cancel
  const hold = (e: { stopPropagation(): void }): void => e.stopPropagation();
  carousel.on('end', hold, null, { capture: true });
  // The first three entries are the starts. Stopping the end in the capture phase keeps it from
  // the label and the panel, which get a cancel in its place.
  expect(tap().slice(3)).toEqual(['^carousel end', 'label cancel', 'panel cancel']);
  carousel.off('end', hold, null);
  panel.children[0].on('end', hold);
  // Here the label stops the event on its way back up, after the capture phase. Delivery just
  // ends, so the panel hears neither an end nor a cancel.
  expect(tap().slice(3)).toEqual(['^carousel end', 'label end']);
});

test('a node that is hidden during a touch gets one cancel, a destroyed node gets nothing, and its parents continue', () => {
  const leave: [string, (card: Node) => void, string[]][] = [
    ['hidden', c => void (c.active = false), ['card cancel']],
    ['removed', c => c.remove(), ['card cancel']],
    ['destroyed', c => c.destroy(), []],
  ];
  for (const [name, go, expected] of leave) {
    const panel = box('panel', 200, 200, root);
    const card = box('card', 0, 0, panel);
    touch.start(0, at(200, 200));
    take();
    go(card);
    expect(take(), name).toEqual(expected);
    touch.end(0, at(200, 200));
    // Leaving has used up the card's part of the route, so the end passes it by and reaches only
    // the panel.
    expect(take(), name).toEqual(['panel end']);
    panel.destroy();
  }
  // a node that hides itself at the end of a tap gets no cancel
  const panel = box('panel', 200, 200, root);
  const card = box('card', 0, 0, panel);
  // The card's end is marked as delivered before its listeners run, so hiding the panel can't add
  // a cancel for the card. The panel still waits for its end and gets the cancel.
  card.on('end', () => void (panel.active = false));
  touch.start(0, at(200, 200));
  take();
  touch.end(0, at(200, 200));
  expect(take()).toEqual(['card end', 'panel cancel']);
});

test('a node that takes a touch over keeps it', () => {
  const list = box('list', 200, 200, root);
  box('row', 0, 0, list);
  // Capture listeners run from the root inwards, so the list takes the touch before the row hears
  // the move. The row gets a cancel, and the same move then reaches the list's normal listener.
  list.on('move', e => touch.take(e.id, list), null, { capture: true });
  touch.start(0, at(200, 200));
  touch.move(0, at(200, 210));
  touch.end(0, at(200, 220));
  expect(take()).toEqual(['row start', 'list start', 'row cancel', 'list move', 'list end']);
});

test('a mouse event goes from the topmost node with listeners to its parents, until one stops it', () => {
  const editor = box('editor', 100, 100, root);
  const picker = box('picker', 0, 0, editor);
  mouse.on(editor, 'wheel', e => void heard.push(`editor ${e.wheel}`));
  mouse.on(picker, 'wheel', e => void heard.push(`picker ${e.wheel}`), picker);
  mouse.send('wheel', at(100, 100), 0, -5);
  // Stopping keeps the event from the editor, but the picker's first listener still records the 5.
  mouse.on(picker, 'wheel', e => e.stopPropagation(), picker);
  mouse.send('wheel', at(100, 100), 0, 5);
  // This removes both listeners registered with the picker as their target. The picker is still on
  // top but no longer listens, so the editor gets the 7.
  mouse.off(picker, picker);
  mouse.send('wheel', at(100, 100), 0, 7);
  expect(take()).toEqual(['picker -5', 'editor -5', 'picker 5', 'editor 7']);
});
