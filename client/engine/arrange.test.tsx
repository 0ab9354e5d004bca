/*
 * Checks the positions and sizes that layouts, alignment and masks give to nodes. The nodes are
 * built as JSX, and their coordinates or boxes are compared with worked-out numbers right after a
 * change, without advancing a step, so a pending change has to be applied by the time a value is
 * read. Positions are relative to the parent's anchor, which is the centre unless set otherwise,
 * and y grows upwards.
 */
import { expect, test } from 'vitest';
import { align } from './align.ts';
import { Component } from './component.ts';
import { Layout } from './layout.ts';
import { Mask } from './mask.ts';
import type { Node } from './node.ts';
import { scene } from './scene.ts';
import { touch } from './touch.ts';
import { view } from './view.ts';

const cell = (width: number, height = width, more: object = {}) => <node width={width} height={height} {...more} />;
const places = (node: Node, axis: 'x' | 'y' = 'x'): number[] => node.children.map(c => c[axis]);

test('each flow places the children and sizes the container', () => {
  // A centred row of 20 + 10 + 40 = 70 starts at −35, so its children sit at −25 and 15. With
  // margins the width is 20 − 5 + 20 + 10 + 20 = 65; the first margin is the left one, the third
  // the right one. With the container's anchor at 0 the row starts at 0, and a child anchored at
  // its right edge is placed by that edge, at 40. In the grid by width, 20 + 10 + 20 fills the 50,
  // so the third cell wraps.
  const cases: [string, Node, number[], number[], [number, number]][] = [
    ['row', <Layout gap={10}>{[cell(20), cell(40)]}</Layout>, [-25, 15], [0, 0], [70, 40]],
    [
      'overlap, margins',
      <Layout gap={-5} margin={[10, 0, 20, 0]}>
        {[cell(20), cell(20)]}
      </Layout>,
      [-12.5, 2.5],
      [0, 0],
      [65, 20],
    ],
    [
      'column',
      <Layout flow="down" gap={10}>
        {[cell(20), cell(40)]}
      </Layout>,
      [0, 0],
      [25, -15],
      [40, 70],
    ],
    [
      'upwards',
      <Layout flow="up" gap={10}>
        {[cell(20), cell(40)]}
      </Layout>,
      [0, 0],
      [-25, 15],
      [40, 70],
    ],
    ['left anchor', <Layout anchorX={0}>{[cell(20), cell(20, 20, { anchorX: 1 })]}</Layout>, [10, 40], [0, 0], [40, 20]],
    [
      'fixed size',
      <Layout fit={false} width={100}>
        {[cell(20)]}
      </Layout>,
      [-40],
      [0],
      [100, 0],
    ],
    [
      'grid by width',
      <Layout flow="grid" width={50} gap={10}>
        {[cell(20), cell(20), cell(20)]}
      </Layout>,
      [-15, 15, -15],
      [15, 15, -15],
      [50, 50],
    ],
    [
      'grid by columns',
      <Layout flow="grid" columns={1} gapY={4}>
        {[cell(20), cell(20)]}
      </Layout>,
      [0, 0],
      [12, -12],
      [20, 44],
    ],
    [
      'hidden takes no room, faded does',
      <Layout>{[cell(20, 20, { active: false }), cell(20, 20, { opacity: 0 }), cell(20)]}</Layout>,
      [0, -10, 10],
      [0, 0, 0],
      [40, 20],
    ],
  ];
  for (const [name, node, x, y, size] of cases) {
    expect(places(node), name).toEqual(x);
    expect(places(node, 'y'), name).toEqual(y);
    expect([node.width, node.height], name).toEqual(size);
  }
});

test('reading a size applies all pending changes, also in nested rows', () => {
  const inner = <Layout gap={10}>{[cell(20)]}</Layout>;
  const outer = <Layout>{[inner, cell(100)]}</Layout>;
  scene.show(outer);
  expect(outer.width).toBe(120);
  // The inner row grows to 20 + 10 + 20 = 50, so the outer one is 150 wide and its second child
  // sits at −75 + 50 + 50 = 25.
  inner.add(cell(20));
  expect([outer.width, outer.children[1].x]).toEqual([150, 25]);
  // A hidden child gives up its gap too, so the inner row shrinks to 20. It stays in `children`,
  // so index 1 below is still the other cell.
  inner.children[0].active = false;
  expect(outer.worldBox().width).toBe(120);
  inner.children[1].destroy();
  expect(outer.width).toBe(100);
});

test('a disabled layout leaves its children alone, and a child that grows in with an animation moves nobody', () => {
  const row = <Layout>{[cell(20), cell(20)]}</Layout>;
  const layout = row.get(Layout)!;
  row.children[0].scale = 0.1;
  expect(row.width).toBe(40);
  layout.countScale = true;
  row.children[0].scale = 0.5;
  expect(row.width).toBe(30);
  // The new cell still gets its place, although the layout is disabled before anything is read: in
  // a row of 10 + 20 + 20 = 50 it stands at 25 − 10 = 15, and stays there when its neighbour is
  // destroyed.
  row.add(cell(20));
  layout.enabled = false;
  row.children[0].x = 500;
  row.children[1].destroy();
  expect(places(row)).toEqual([500, 15]);
  // Enabling places the children again and overwrites the 500: the row is now 10 + 20 = 30 wide.
  layout.enabled = true;
  expect(places(row)).toEqual([-10, 5]);
});

test('nodes are aligned once, before `onLoad`', () => {
  const seen: number[] = [];
  class Panel extends Component {
    override onLoad(): void {
      seen.push(this.node.width, this.node.x);
    }
  }
  // The parent is 1000 × 600, so the first node gets x = 500 − 20 − 50 = 430 and y = 300 − 10 − 25
  // = 265. An axis without a setting keeps its value. To fill the parent under a scale of 0.5, a
  // node needs twice its size.
  const cases: [string, Node, object][] = [
    ['right and top', cell(100, 50, { components: [align({ right: 20, top: 10 })] }), { x: 430, y: 265 }],
    ['left, own anchor', cell(100, 50, { anchorX: 0, components: [align({ left: 20 })] }), { x: -480, y: 0 }],
    ['centre', cell(100, 50, { x: 9, y: 9, components: [align({ centerX: 5, centerY: 0 })] }), { x: 5, y: 0 }],
    [
      'fill under a scale',
      cell(1, 1, { scale: 0.5, components: [align({ fill: true }), new Panel()] }),
      { x: 0, width: 2000, height: 1200 },
    ],
  ];
  scene.show(
    <node width={1000} height={600}>
      {cases.map(c => c[1])}
    </node>,
  );
  for (const [name, node, expected] of cases) expect(node, name).toMatchObject(expected);
  expect(seen).toEqual([2000, 0]);
  const [drawer] = cases[0][1].parent!.children;
  drawer.x = 900;
  drawer.active = false;
  // Switching the node on again must not align it anew, or a drawer that was moved would jump back
  // to 430.
  drawer.active = true;
  expect(drawer.x).toBe(900);
});

test('if no parent has a size, the node fills the window', () => {
  // Neither parent has a width or height. The inner one stands in the middle of the window, 360
  // being half of 720.
  const dialog = <node components={[align({ fill: true })]} />;
  scene.show(
    <node>
      <node x={view.width / 2} y={360}>
        {dialog}
      </node>
    </node>,
  );
  expect(dialog.worldBox()).toEqual({ x: 0, y: 0, width: view.width, height: 720 });
});

test('touches outside a mask are ignored', () => {
  // The mask reaches 50 from its centre. In the ellipse, 40² + 40² = 3200 exceeds 50² = 2500, so
  // the corner point misses, while 45² = 2025 is inside.
  const cases: [string, object, [x: number, y: number, hit: boolean][]][] = [
    [
      'box',
      {},
      [
        [40, 40, true],
        [60, 0, false],
      ],
    ],
    [
      'ellipse',
      { shape: 'ellipse' },
      [
        [40, 40, false],
        [45, 0, true],
      ],
    ],
    [
      'hole',
      { inverted: true },
      [
        [40, 40, false],
        [60, 0, true],
      ],
    ],
  ];
  for (const [name, props, points] of cases) {
    let hits = 0;
    // The child reaches 100 from the centre, so it covers every tested point and only the mask can
    // make a touch miss.
    const child = cell(200);
    child.on('start', () => hits++);
    scene.show(
      <Mask width={100} height={100} {...props}>
        {child}
      </Mask>,
    );
    for (const [x, y, hit] of points) {
      hits = 0;
      touch.start(0, { x, y });
      touch.cancel(0);
      expect(hits, `${name} ${x}`).toBe(hit ? 1 : 0);
    }
  }
});
