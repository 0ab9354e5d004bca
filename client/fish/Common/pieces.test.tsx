/*
 * Tries small controls on a freshly booted engine, with the test in the role of the loader, the
 * server and the player. Responses are delivered by hand and the clock is moved with `advance`, so
 * late, lost and badly ordered answers can be repeated exactly.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Button, Label, List, Node, type Prefab, scene } from '#engine';
import { advance, bootEngine, drag, hide } from '#engine/testing';
import { CommonUtil } from '#main/Util/CommonUtil';
import { Pages } from '../Models/Pages.ts';
import { Stepper } from './Controls/Stepper.ts';
import { TabPages } from './Controls/TabPages.ts';
import { countDown } from './Countdown.ts';
import { PagedList } from './Lists/PagedList.ts';

beforeEach(() => {
  bootEngine();
});

test('if several pages load at once, only the last one is shown, and none if the player has chosen another tab', () => {
  // Keeps the callback of each load, so that the test decides the order of arrival. Here `b` comes
  // before `a`, and the late `a` must not replace it.
  const arrive: Record<string, () => void> = {};
  const load = vi.spyOn(CommonUtil, 'loadPrefab').mockImplementation((path, done) => {
    arrive[path] = () => done?.((() => <node name={path} />) as unknown as Prefab);
  });
  const pages = new TabPages();
  scene.show(<node components={[pages]} />);
  for (const path of ['a', 'b']) pages.show(path);
  arrive.b();
  arrive.a();
  expect(pages.node.children.map(page => page.name)).toEqual(['b']);
  pages.show('c');
  pages.choose(2);
  arrive.c();
  expect(pages.node.children).toEqual([]);
  load.mockRestore();
});

test('a list requests one page at a time, tries again after a lost response, and takes no more pages after it was closed', () => {
  const ten = Array(10).fill(0);
  const pages = new Pages<number>();
  const paged = new PagedList();
  paged.empty = <node />;
  const asked: number[] = [];
  const row = (): Node => <node width={300} height={50} />;
  const place = { x: 640, y: 360, width: 300, height: 400 };
  scene.show(<List {...place} row={row} components={[paged]} onScroll={paged.onScroll} ref={l => (paged.list = l)} />);
  pages.take(1, ten);
  paged.follow({ pages, ask: page => asked.push(page) });
  const pull = (): void => {
    paged.list.scrollTo('end');
    drag(
      [200, 300, 400].map(y => ({ x: 640, y })),
      300,
    );
    advance(1000);
  };
  pull();
  pull();
  expect(asked).toEqual([2]);
  // Page 2 was never answered. After this pause a pull requests it again, hence the second 2 in
  // `asked`.
  advance(6000);
  pull();
  pages.take(2, ten);
  paged.refresh();
  pull();
  expect(asked).toEqual([2, 2, 3]);
  paged.node.destroy();
  advance(50);
  expect(pages.take(3, ten)).toBe(false);
  pages.take(1, [7]);
  expect(pages.rows).toEqual([7]);
});

test('a countdown follows the real time and ends once', () => {
  const holder = <node />;
  scene.show(holder);
  let shown = -1;
  const over = vi.fn();
  // The second countdown on the same node replaces this one. Otherwise `over` would also be called
  // after 5 seconds, and twice in all.
  countDown(holder, 5, () => {}, over);
  countDown(holder, 60, left => (shown = left), over);
  advance(10_400);
  expect(shown).toBe(50);
  // Longer than the 49.6 seconds that are left, so the countdown has to end at 0 and not below.
  hide(120_000);
  advance(2000);
  expect([shown, over.mock.calls.length]).toEqual([0, 1]);
});

test('a stepper stays within its range', () => {
  const stepper = new Stepper();
  const button = () => new Node().addComponent(new Button());
  Object.assign(stepper, { label: new Node().addComponent(new Label()), minus: button(), plus: button() });
  const refused = vi.fn();
  stepper.init({ max: 12, step: 10, refused });
  // From 1, minus is refused. Plus gives 11, then 12 instead of 21, and is refused only when the
  // value is already 12. Minus then gives 2.
  const seen = [stepper.onMinus, stepper.onPlus, stepper.onPlus, stepper.onPlus, stepper.onMinus].map(tap => {
    tap.call(stepper);
    return stepper.value;
  });
  expect(seen).toEqual([1, 11, 12, 12, 2]);
  expect(refused.mock.calls).toEqual([['min'], ['max']]);
});
