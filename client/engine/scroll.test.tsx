import { beforeEach, expect, test } from 'vitest';
import { Button } from './button.ts';
import { Component } from './component.ts';
import { Layout } from './layout.ts';
import { List } from './list.ts';
import { loop } from './loop.ts';
import { mouse } from './mouse.ts';
import type { Node } from './node.ts';
import { PageView } from './pages.ts';
import { scene } from './scene.ts';
import { ScrollView } from './scroll.ts';
import { touch } from './touch.ts';
import { page } from './view.ts';

class Owner extends Component {
  log: string[] = [];
  onScrolled(view: ScrollView): void {
    const { x, y } = view.offset;
    this.log.push(`${Math.round(x || y)}${view.scrolling ? ' scrolling' : ''}${view.autoScrolling ? ' auto' : ''}`);
  }
  onPage(view: PageView): void {
    this.log.push(`page ${view.currentPage}`);
  }
  onRow(row: Node, index: number): void {
    row.name = `${index}`;
    this.log.push(`${index}${row.live ? '' : ' asleep'}`);
  }
  onTap(): void {
    this.log.push('tap');
  }
}
let owner: Owner;
/** The content doesn't follow the first part of a movement, which could still be a tap. */
const SLIP = 8;
const take = (): string[] => owner.log.splice(0);
const show = (node: Node): void => scene.show(<node components={[owner]}>{node}</node>);
const steps = (count: number): void => {
  for (let i = 0; i < count; i++) loop.advance();
};
/** Moves a finger along the points. Unless `flick` is set, it stops before it is lifted. */
function drag(points: [number, number][], { flick = false, hold = false } = {}): void {
  const at = ([x, y]: [number, number]) => ({ x, y });
  touch.start(0, at(points[0]));
  for (const p of points) {
    touch.move(0, at(p));
    loop.advance();
  }
  if (!flick) steps(8);
  if (!hold) touch.end(0, at(points.at(-1)!));
}
const tall = (view: ScrollView, length = 1000): ScrollView => {
  view.content.setSize(200, length);
  return view;
};
function vertical(props: object = {}): ScrollView {
  let view!: ScrollView;
  show(<ScrollView width={200} height={300} onScroll={owner.onScrolled} ref={v => (view = v)} {...props} />);
  return view;
}
beforeEach(() => {
  owner = new Owner();
  page.unit = 1;
});

test('the content follows the finger, at half speed beyond its ends, and moves back afterwards', () => {
  const view = tall(vertical());
  drag([
    [0, 0],
    [0, 60],
    [0, 120],
  ]);
  expect(view.offset).toEqual({ x: 0, y: 120 - SLIP });
  expect(take()).toEqual(['52 scrolling', '112 scrolling', '112']);
  drag(
    [
      [0, 0],
      [0, -320],
    ],
    { hold: true },
  );
  expect(view.content.y).toBe(150 - 100);
  touch.end(0, { x: 0, y: -320 });
  expect([view.scrolling, view.autoScrolling]).toEqual([true, true]);
  steps(45);
  expect([view.offset.y, take().at(-1), view.scrolling]).toEqual([0, '0', false]);
  // short content can be dragged, too
  view.content.height = 50;
  drag(
    [
      [0, 0],
      [0, 200],
    ],
    { hold: true },
  );
  expect([view.content.y, view.maxOffset.y]).toEqual([150 + (200 - SLIP) / 2, 0]);
  touch.cancel(0);
  steps(45);
  expect(view.content.y).toBe(150);
});

test('after a swipe, the content slows down and stops inside its range', () => {
  const view = tall(vertical(), 5000);
  drag(
    [
      [0, 0],
      [0, 30],
      [0, 60],
      [0, 90],
    ],
    { flick: true },
  );
  const [lifted] = [view.offset.y];
  steps(10);
  const soon = view.offset.y - lifted;
  steps(10);
  expect(view.offset.y - lifted - soon).toBeLessThan(soon);
  expect(soon).toBeGreaterThan(100);
  touch.start(0, { x: 0, y: 0 });
  const caught = view.offset.y;
  steps(10);
  expect(view.offset.y).toBe(caught);
  touch.end(0, { x: 0, y: 0 });
  expect(take().at(-1)).toBe(`${Math.round(caught)}`);
});

test.each([
  ['stops a gliding list belongs to the list, also if it then scrolls on', 10, []],
  ['comes when the list has all but stopped presses the row', 65, ['tap']],
])('a touch that %s', (_, wait, heard) => {
  const view = tall(vertical({ onScroll: [] }), 5000);
  view.content.add(<Button width={200} height={10000} onClick={owner.onTap} />);
  const flick: [number, number][] = [
    [0, -60],
    [0, 0],
    [0, 60],
  ];
  drag(flick, { flick: true });
  steps(wait);
  expect(view.autoScrolling).toBe(true);
  drag([[0, 0]]);
  expect([take(), view.scrolling]).toEqual([heard, false]);
  drag(flick, { flick: true });
  steps(10);
  const caught = view.offset.y;
  drag([
    [0, 0],
    [0, 100],
  ]);
  expect(view.offset.y).toBeCloseTo(caught + 100 - SLIP);
});

test('with two thumbs on a list, the one that moves scrolls, and no row is pressed', () => {
  const view = tall(vertical({ onScroll: [] }), 5000);
  view.content.add(<Button width={200} height={10000} onClick={owner.onTap} />);
  const [left, right] = [-50, 50];
  const swipe = (id: number, x: number): void => {
    for (let y = 10; y <= 60; y += 10) {
      touch.move(id, { x, y });
      loop.advance();
    }
  };
  touch.start(0, { x: left, y: 0 });
  touch.start(1, { x: right, y: 0 });
  swipe(1, right);
  expect(view.offset.y).toBe(60 - SLIP);
  touch.end(0, { x: left, y: 0 });
  touch.start(0, { x: left, y: 0 });
  steps(8);
  touch.end(1, { x: right, y: 60 });
  swipe(0, left);
  expect(view.offset.y).toBe(2 * (60 - SLIP));
  touch.end(0, { x: left, y: 60 });
  expect(take()).toEqual([]);
});

test('horizontal offsets are negative, and an offset can be saved and restored', () => {
  const view = vertical({ horizontal: true });
  view.content.width = 1000;
  drag([
    [50, 0],
    [-50, 0],
  ]);
  expect([view.offset, view.maxOffset]).toEqual([
    { x: SLIP - 100, y: 0 },
    { x: -800, y: 0 },
  ]);
  const stored = view.offset;
  const places: [Parameters<ScrollView['scrollTo']>[0], number][] = [
    ['end', -800],
    ['start', 0],
    [0.5, -400],
    [{ x: -9999, y: 0 }, -800],
    [stored, SLIP - 100],
  ];
  for (const [where, x] of places) {
    view.scrollTo(where);
    expect(view.offset.x, JSON.stringify(where)).toBe(x);
  }
});

test('a jump is reported once, and an animated scroll once more when it has ended', () => {
  const view = tall(vertical());
  view.scrollTo({ x: 0, y: 130 });
  view.scrollTo({ x: 0, y: 130 });
  steps(3);
  expect(take()).toEqual(['130']);
  let snaps = 0;
  owner.onScrolled = v => {
    if (v.scrolling) return;
    snaps++;
    v.scrollTo({ x: 0, y: Math.round(v.offset.y / 100) * 100 }, 0.1);
  };
  view.onScroll = owner.onScrolled;
  drag([
    [0, 0],
    [0, 50],
  ]);
  steps(30);
  expect([view.offset.y, snaps]).toEqual([200, 2]);
});

test('the offset stays in its range when the content gets shorter, and is kept when the list is refilled in one call', () => {
  const view = vertical({
    content: (
      <Layout flow="down">
        {Array.from({ length: 10 }, () => (
          <node height={100} />
        ))}
      </Layout>
    ),
  });
  view.scrollTo('end');
  const rows = view.content;
  rows.destroyChildren();
  for (let i = 0; i < 8; i++) rows.add(<node height={100} />);
  expect(view.offset.y).toBe(500);
  steps(1);
  expect([view.content.y - 150, take()]).toEqual([500, ['700', '500']]);
});

test.each([0.5, 1, 2])('at %f pixels per unit, a tap can slip by 8 pixels; then the content follows without a jump', unit => {
  const view = tall(vertical({ onScroll: [] }));
  view.content.add(<Button width={200} height={1000} onClick={owner.onTap} />);
  const slip = (...pixels: number[]): void => drag([0, ...pixels].map(y => [0, y / unit]));
  page.unit = unit;
  slip(7.5);
  expect([take(), view.offset.y]).toEqual([['tap'], 0]);
  slip(8.5);
  expect([take(), view.offset.y * unit]).toEqual([[], 0.5]);
  slip(8.5, 40);
  expect([take(), view.offset.y * unit]).toEqual([[], 32.5]);
});

test('a touch either scrolls or belongs to the row, and that never changes until the finger is lifted', () => {
  const heard: string[] = [];
  const row = <node width={200} height={100} y={-50} />;
  for (const type of ['start', 'move', 'end', 'cancel'] as const) row.on(type, () => heard.push(type));
  const view = tall(vertical());
  view.content.add(row);
  const cases: [string, [number, number][], string[], number][] = [
    [
      'along the list',
      [
        [0, 100],
        [0, 105],
        [0, 120],
        [90, 120],
      ],
      ['start', 'move', 'move', 'cancel'],
      20 - SLIP,
    ],
    [
      'across: the row is swiped',
      [
        [0, 100],
        [20, 104],
        [20, 180],
      ],
      ['start', 'move', 'move', 'move', 'cancel'],
      0,
    ],
    [
      'a tap that trembles',
      [
        [0, 100],
        [3, 104],
      ],
      ['start', 'move', 'move', 'end'],
      0,
    ],
  ];
  for (const [name, points, events, offset] of cases) {
    drag(points);
    expect([heard.splice(0), view.offset.y], name).toEqual([events, offset]);
    view.scrollTo('start');
  }
  view.touchScroll = false;
  drag([
    [0, 100],
    [0, 140],
  ]);
  expect([heard.includes('cancel'), view.offset.y]).toEqual([false, 0]);
});

test('the player can turn pages, and a list inside a page does not scroll sideways', () => {
  let pages!: PageView;
  let list!: ScrollView;
  show(
    <PageView width={300} height={300} onPage={owner.onPage} dot={() => <node width={10} height={10} />} ref={p => (pages = p)}>
      <ScrollView width={300} height={300} ref={l => (list = l)}>
        <Button width={300} height={2000} anchorY={1} onClick={owner.onTap} />
      </ScrollView>
      <node />
      <node />
    </PageView>,
  );
  drag([
    [100, 0],
    [100, 80],
  ]);
  expect([list.offset.y, pages.offset.x]).toEqual([80 - SLIP, 0]);
  drag([
    [100, 0],
    [20, 0],
    [-60, 0],
  ]);
  steps(30);
  expect([list.offset.y, pages.offset.x, pages.currentPage, take()]).toEqual([80 - SLIP, -300, 1, ['page 1']]);
  expect(pages.indicator.children.map(d => d.opacity === 255)).toEqual([false, true, false]);
  pages.scrollToPage(2, 0.1);
  steps(30);
  expect([pages.offset.x, take()]).toEqual([-600, []]);
  pages.removeAllPages();
  expect([pages.currentPage, pages.maxOffset.x]).toEqual([0, 0]);
  touch.start(0, { x: 0, y: 0 });
  touch.end(0, { x: 0, y: 0 });
});

function rows(props: object = {}): List {
  let list!: List;
  show(
    <List
      width={200}
      height={300}
      row={() => <Button width={200} height={100} />}
      onRender={owner.onRow}
      ref={l => (list = l)}
      {...props}
    />,
  );
  return list;
}
const names = (list: List): string[] => [...list.content.children].sort((a, b) => b.y - a.y).map(c => c.name);

test('only visible rows exist, and are rendered when they become visible', () => {
  const list = rows();
  list.setCount(1000);
  expect([take(), list.maxOffset.y]).toEqual([['0', '1', '2', '3'], 99700]);
  const first = list.rows.get(0)!;
  expect(first.worldBox()).toEqual({ x: -100, y: 50, width: 200, height: 100 });
  expect(list.content.drawOrder().at(-1)).toBe(first);
  list.scrollTo({ x: 0, y: 150 });
  expect([take(), names(list)]).toEqual([
    ['4', '5'],
    ['0', '1', '2', '3', '4', '5'],
  ]);
  list.scrollToRow(500);
  expect(names(list)).toEqual(['499', '500', '501', '502', '503']);
  expect(list.rows.get(500)!.worldBox().y).toBe(50);
  take();
  list.refresh();
  expect(take()).toEqual(['499', '500', '501', '502', '503']);
  list.setCount(2);
  expect([take(), list.offset.y, names(list)]).toEqual([['0', '1'], 0, ['0', '1']]);
  list.setCount(0);
  expect(names(list)).toEqual([]);
});

test('a hidden list is rendered when it is shown, rows can have different sizes, and scrolling to a row works', () => {
  const list = rows({ active: false, gap: 10, padding: 100, rowOffset: 100 });
  list.setCount(5);
  list.setSizes([50, 200]);
  expect(take()).toEqual([]);
  list.node.active = true;
  expect(take()).toEqual(['0', '1', '2']);
  expect(list.rows.get(1)!.box()).toMatchObject({ y: -360, height: 200 });
  const expected = [0, 60, 270, 380, 490];
  for (const [i, y] of expected.entries()) {
    list.scrollToRow(i);
    expect(list.offset.y, `row ${i}`).toBe(y);
  }
});

test('a reused row gets its normal size back', () => {
  const list = rows();
  list.setCount(50);
  list.setSizes([250]);
  list.scrollToRow(20);
  for (const [i, row] of list.rows) expect(row.box(), `row ${i}`).toMatchObject({ y: -250 - 100 * i, height: 100 });
});

test('the mouse wheel scrolls the list under the mouse, and turns pages', () => {
  const view = tall(vertical());
  const cover = (<node width={400} height={400} />) as Node;
  const turn = (wheel: number): number => {
    mouse.send('wheel', view.node.toWorld(), 0, wheel);
    steps(20);
    return view.offset.y;
  };
  expect([turn(100), turn(-30), turn(5000), turn(-5000)]).toEqual([100, 70, 700, 0]);
  view.node.parent!.add(cover);
  cover.on('start', () => {});
  expect(turn(100)).toBe(0);

  let pages!: PageView;
  show(
    <PageView width={300} height={200} onPage={owner.onPage} ref={p => (pages = p)}>
      <node />
      <node />
    </PageView>,
  );
  take();
  for (const wheel of [100, 100, -100]) {
    mouse.send('wheel', pages.node.toWorld(), 0, wheel);
    steps(20);
  }
  expect(take()).toEqual(['page 1', 'page 0']);
});
