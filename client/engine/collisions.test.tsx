/*
 * Tests which contacts between fish and shots are reported, when and in what order. Nodes in the
 * group 'fish' also get a component that records a contact as "fish<shot" in a shared list. A test
 * places or moves nodes, runs one step, which clears the list first, and compares the result. The
 * later tests check the geometry with offsets, scale, rotation and nested nodes.
 */
import { beforeEach, expect, test } from 'vitest';
import { Box, Circle, collisions, Polygon, type Shape } from './collisions.ts';
import { Component } from './component.ts';
import { Node } from './node.ts';
import { NodePool } from './pool.ts';
import { scene } from './scene.ts';
import { advance, bootEngine } from './testing.ts';

const STEP = 1000 / 45;
let hits: string[];
/**
 * Lets a test change shapes or nodes in the middle of a step, while contacts are being reported.
 */
let onHit: ((other: Shape, self: Shape) => void) | null;

class Fish extends Component {
  onCollisionEnter(other: Shape, self: Shape): void {
    hits.push(`${this.node.name}<${other.node.name}`);
    onHit?.(other, self);
  }
}

/**
 * The shape's group must be set before this call, because it decides whether the node gets a Fish.
 */
const add = (name: string, x: number, shape: Shape, parent = scene.root): Node =>
  parent.add(<node name={name} x={x} components={shape.group === 'fish' ? [new Fish(), shape] : [shape]} />);
const fish = (name: string, x: number): Node => add(name, x, Object.assign(new Circle(), { radius: 20 }));
const shot = (name: string, x: number): Node =>
  add(name, x, Object.assign(new Box(), { group: 'shot', boxWidth: 10, boxHeight: 10 }));
const step = (): string => {
  hits = [];
  advance(STEP);
  return hits.join(' ');
};

beforeEach(() => {
  bootEngine();
  hits = [];
  onHit = null;
  collisions.enabled = true;
});

test('a contact is reported once, and again only after the two have separated', () => {
  const bullet = shot('s', -100);
  fish('f', 0);
  // The radius of 20 and half the shot's width make 25, so the shapes touch at -24 and 10. They
  // are apart at 60, which makes the last contact a new one.
  const seen = [-100, -24, 0, 10, 60, 10].map(x => {
    bullet.x = x;
    return step();
  });
  expect(seen).toEqual(['', 'f<s', '', '', '', 'f<s']);
});

test('no contact is reported while collisions are off, or between two fish or two shots', () => {
  collisions.enabled = false;
  fish('f', 0);
  shot('s', 0);
  expect(step()).toBe('');
  collisions.enabled = true;
  fish('g', 0);
  shot('t', 0);
  expect(step()).toBe('f<s f<t g<s g<t');
});

test('all contacts of a step are reported, the oldest fish first', () => {
  const late = new Node();
  const [b, a] = [fish('b', 0), fish('a', 0)];
  // b is made first but joins the tree after a, so the expected order follows age and not the
  // place in the tree.
  late.add(b);
  scene.root.add(late);
  const bullet = shot('s', 0);
  // the first contact disables the shot, but the second one is still reported
  onHit = other => {
    other.enabled = false;
  };
  expect(step()).toBe('b<s a<s');
  onHit = null;
  expect(step()).toBe('');
  bullet.get(Box)!.enabled = true;
  expect(step()).toBe('b<s a<s');
  onHit = () => bullet.destroy();
  // At 99 the shot is clear of both fish, so its return to 0 is a new contact. This time the first
  // handler destroys the node. Unlike a disabled shape, that drops the contact with a.
  bullet.x = 99;
  step();
  bullet.x = 0;
  expect(step()).toBe('b<s');
  expect(a.valid).toBe(true);
});

test('a reused shot that appears inside the same fish hits it again', () => {
  const pool = new NodePool();
  fish('f', 0);
  const bullet = shot('s', 0);
  expect(step()).toBe('f<s');
  pool.put(bullet);
  expect(step()).toBe('');
  // Nothing here moves the shot. Leaving the scene and joining it again is enough for a new
  // contact.
  scene.root.add(pool.get()!);
  expect(step()).toBe('f<s');
});

const square = [
  { x: -30, y: -5 },
  { x: 30, y: -5 },
  { x: 30, y: 5 },
  { x: -30, y: 5 },
];
const bar = (): Shape => Object.assign(new Box(), { boxWidth: 60, boxHeight: 10 });
// The points are chosen so that ignoring the transform would change the result. At scale 3, the
// radius of 8 becomes 24 and reaches the shot at 20. The bar reaches 28 only with its long side.
// At 45° its bounding box extends (30 + 5) / √2 = 24.7 each way, so [20, -20] is inside the box
// but outside the bar.
test.each<[string, () => Shape, Partial<Node>, [x: number, y: number], boolean]>([
  ['a circle with an offset', () => Object.assign(new Circle(), { offsetX: 50, radius: 8 }), {}, [50, 0], true],
  [
    'a circle with an offset in a mirrored node',
    () => Object.assign(new Circle(), { offsetX: 50, radius: 8 }),
    { scaleX: -1 },
    [50, 0],
    false,
  ],
  ['a circle in a scaled node', () => Object.assign(new Circle(), { radius: 8 }), { scale: 3 }, [20, 0], true],
  ['a bar', bar, {}, [0, 28], false],
  ['a bar that is rotated by 90°', bar, { angle: 90 }, [0, 28], true],
  ['a bar that is rotated by 45°, beside its corner', bar, { angle: 45 }, [20, -20], false],
  ['a polygon', () => Object.assign(new Polygon(), { points: square }), { angle: 90 }, [0, 28], true],
  ['a polygon with an offset', () => Object.assign(new Polygon(), { points: square, offsetX: 40 }), {}, [-8, 0], false],
])('a shot only hits what it touches: %s', (_, shape, place, [x, y], meets) => {
  // With the shift and the half turn, positions in the field differ from those in the window,
  // where the shot is placed.
  const field = scene.root.add(<node x={640} y={360} angle={-180} />);
  Object.assign(add('f', 0, shape(), field), place);
  const at = field.toWorld({ x, y });
  const small = Object.assign(new Box(), { group: 'shot', boxWidth: 4, boxHeight: 4 });
  scene.root.add(<node name="s" x={at.x} y={at.y} components={[small]} />);
  expect(step()).toBe(meets ? 'f<s' : '');
  const found = field.child('f')!.components.find(c => 'contains' in c) as Shape;
  expect(found.contains(at)).toBe(meets);
});

test('positions in the window can be read at any time', () => {
  const field = scene.root.add(<node x={100} scale={2} />);
  const round = field.add(<node x={10} components={[Object.assign(new Circle(), { offsetX: 5, radius: 4 })]} />);
  const box = field.add(<node x={10} components={[Object.assign(new Box(), { boxWidth: 6, boxHeight: 2 })]} />);
  field.x = 200;
  // x is 200 + 2 * (10 + 5), and the radius doubles. No step has run since the field moved, so the
  // position must be computed on reading.
  expect(round.get(Circle)!.worldCircle()).toEqual({ x: 230, y: 0, radius: 8 });
  expect(box.get(Box)!.worldPolygon()[0]).toEqual({ x: 214, y: -2 });
});
