import { beforeEach, expect, test } from 'vitest';
import { Align, Button, EditBox, keys, Label, type Node, resources, ScrollView, scene, toNodes, touch } from '#engine';
import { advance, drag, find, key, tap } from '#engine/testing';
import { ENUM_LOADING_TYPE } from '../Core/BaseDef.ts';
import { BaseEvent } from '../Core/BaseEvent.ts';
import { LOGIN_PREFAB } from '../Core/BaseRes.ts';
import { DialogManager } from '../DialogManager.ts';
import { dispatchEvent } from '../Event/EventWrapper.ts';
import { BaseMediator } from '../Mediators/BaseMediator.ts';
import { bootMain, hear } from '../testing.ts';
import { WaitUtil } from '../Util/WaitUtil.ts';
import { BaseDialog } from './BaseDialog.ts';
import { BlockingView } from './BlockingView.ts';
import { PromptTextBar } from './PromptTextBar.ts';
import { WaitingLayer } from './WaitingLayer.ts';

/** A dialog with a panel of 400 × 200 in the centre of the window. */
const dialog =
  (switches: Partial<BaseDialog> = {}) =>
  () => {
    const dlg = Object.assign(new BaseDialog(), switches);
    return (
      <Align fill components={[dlg]}>
        <node width={400} height={200} ref={n => (dlg.container = n)}>
          <EditBox width={100} height={40} />
        </node>
      </Align>
    );
  };

const prompt = () => {
  const bar = new PromptTextBar();
  return (
    <node name="prompt" components={[bar]}>
      <node name="bg" ref={n => (bar.bgNode = n)} />
      <Label ref={l => (bar.text = l)} />
    </node>
  );
};

const waiting = () => {
  const layer = new WaitingLayer();
  return (
    <Align fill name="waiting" components={[layer]}>
      <Align fill ref={a => (layer.mainNode = a.node)} />
      <node name="spinner" ref={n => (layer.loadSpriteNode = n)} />
    </Align>
  );
};

/** A view that only its own button can close. */
const notice = () => (
  <Align fill components={[new BlockingView()]}>
    <Button width={1280} height={720} ref={b => b.node.on('end', () => host.closeDialogByPath('test/notice'))} />
  </Align>
);

const trees: Record<string, () => Node> = {
  'test/notice': notice,
  'test/a': dialog(),
  'test/b': dialog(),
  'test/stubborn': dialog({ touchBlankClose: false, physicsBack: false }),
  [LOGIN_PREFAB.PROMPT_BAR]: prompt,
  'start/prefabVORN/prefab_waitingLayer': waiting,
};

let host: BaseMediator;
let layer: Node;

beforeEach(async () => {
  bootMain();
  resources.add({
    modules: Object.fromEntries(Object.entries(trees).map(([path, tree]) => [path, async () => ({ default: tree })])),
  });
  await resources.importAll(path => path in trees);
  DialogManager.reset();
  host = new BaseMediator();
  scene.show(<node width={1280} height={720} anchorX={0} anchorY={0} components={[host]} ref={n => (layer = n)} />, 'hall');
  host.dialogLayer = layer;
  WaitUtil.init();
  advance(100);
});

const open = (...paths: string[]) => {
  for (const path of paths) host.createDialogByPath(path);
  advance(500);
};
const isOpen = (path: string) => !!host.getDialogByPath(path);

test('opening a dialog again replaces the open one', () => {
  open('test/a', 'test/a');
  expect(layer.children).toHaveLength(1);
  expect(host.getDialogByPath('test/a')).toBe(layer.children[0]);
});

test('the back key closes the newest dialog; if none is open, the scene handles it', () => {
  const heard = hear('EVT_PHYSICAL_BACK');
  open('test/a', 'test/b', 'test/stubborn');
  const back = () => {
    DialogManager.popDialog();
    advance(400);
    return [isOpen('test/a'), isOpen('test/b'), isOpen('test/stubborn'), heard.length];
  };
  expect(back()).toEqual([true, false, true, 0]);
  expect(back()).toEqual([false, false, true, 0]);
  expect(back()).toEqual([false, false, true, 1]);
});

test.each<[how: string, path: string, close: () => void, reached: string[]]>([
  ['by itself', 'test/a', () => host.closeDialogByPath('test/a'), []],
  ['with a tap', 'test/a', () => tap({ x: 100, y: 100 }), ['elsewhere']],
  ['with its only button', 'test/notice', () => tap({ x: 100, y: 100 }), ['elsewhere']],
  ['with the back key', 'test/a', () => key('back'), ['same place', 'elsewhere']],
])('if a dialog closes %s, input that was meant for it reaches nothing below', (_, path, close, reached) => {
  const taps: string[] = [];
  const below = (name: string, x: number) => (
    <Button name={name} x={x} y={100} width={100} height={100} ref={b => b.node.on('end', () => void taps.push(name), b)} />
  );
  for (const node of toNodes([below('same place', 100), below('elsewhere', 400)])) layer.add(node);
  keys.on(() => DialogManager.popDialog(), layer);
  open(path);
  close();
  expect(isOpen(path)).toBe(false);
  const tapBoth = () => {
    advance(200);
    tap({ x: 110, y: 95 });
    tap({ x: 400, y: 100 });
    return taps.splice(0);
  };
  expect(tapBoth()).toEqual(reached);
  advance(200);
  expect(tapBoth()).toEqual(['same place', 'elsewhere']);
});

test.each<[how: string, close: () => void]>([
  ['by itself', () => host.closeDialogByPath('test/a')],
  ['with a tap', () => tap({ x: 100, y: 100 })],
])('if a dialog closes %s, a touch that was meant for it presses nothing below, however long it takes', (_, close) => {
  const heard: string[] = [];
  const [below] = toNodes([<node x={100} y={100} width={200} height={200} />]);
  for (const type of ['start', 'end', 'cancel'] as const) below!.on(type, () => void heard.push(type));
  layer.add(below!);
  open('test/a');
  close();
  advance(100);
  touch.start(0, { x: 100, y: 100 });
  advance(2000);
  touch.end(0, { x: 110, y: 100 });
  expect(heard).toEqual([]);
});

test.each<[what: string, act: () => void]>([
  ['a tap beside the panel', () => tap({ x: 20, y: 20 })],
  ['the back key', () => key('back')],
])('while the player types, %s only ends the typing, and the next one closes the dialog', (_, act) => {
  keys.on(DialogManager.popDialog, DialogManager);
  open('test/a');
  const box = layer.children[0].children[0].children[0].get(EditBox)!;
  const seen = [];
  for (const again of [false, true]) {
    if (!again) tap(box);
    act();
    seen.push([box.isEditing, isOpen('test/a')]);
  }
  expect(seen).toEqual([
    [false, true],
    [false, false],
  ]);
});

test('a finger that was already down when a dialog opened doesn’t close it', () => {
  open('test/a');
  host.closeDialogByPath('test/a');
  touch.start(0, { x: 100, y: 100 });
  open('test/b');
  advance(500);
  touch.end(0, { x: 100, y: 100 });
  expect(isOpen('test/b')).toBe(true);
});

test('if a dialog was destroyed with its scene, one press of the back key has no effect', () => {
  open('test/a');
  layer.destroyChildren();
  const heard = hear('EVT_PHYSICAL_BACK');
  DialogManager.popDialog();
  expect(heard).toHaveLength(0);
  DialogManager.popDialog();
  expect(heard).toHaveLength(1);
});

const inside = { x: 640, y: 360 };
const outside = { x: 640, y: 700 };

test('swiping through a list beyond the edge of the panel does not close the dialog', () => {
  open('test/a');
  host.getDialogByPath('test/a')!.add(<ScrollView width={300} height={160} content={<Button width={300} height={900} />} />);
  drag([inside, { x: 640, y: 500 }, outside]);
  expect(isOpen('test/a')).toBe(true);
});

test.each([
  ['test/a', inside, inside, true],
  ['test/a', inside, outside, true],
  ['test/a', outside, inside, true],
  ['test/a', outside, outside, false],
  ['test/stubborn', outside, outside, true],
])('%s, touched at %j and released at %j, stays open: %s', async (path, from, to, stays) => {
  const { touch } = await import('#engine');
  open(path);
  touch.start(0, from);
  touch.end(0, to);
  advance(40);
  expect(isOpen(path)).toBe(stays);
});

test.each([
  [0, { x: 460, y: 280 }],
  [60, { x: 460, y: 280 }],
  [60, outside],
])('the second half of a double tap, %d ms after a dialog was opened at %j, does not close it', (ms, at) => {
  host.createDialogByPath('test/a');
  advance(ms);
  tap(at);
  advance(500);
  expect(isOpen('test/a')).toBe(true);
  tap(outside);
  expect(isOpen('test/a')).toBe(false);
});

test.each([
  [{ text: '短' }, 429, 2300],
  [{ text: '这是一条很长很长很长很长很长很长很长很长很长的提示文字', second: 3 }, 0, 3800],
])('the prompt %j is as wide as its text and disappears after its time', (data, width, ms) => {
  dispatchEvent(BaseEvent.NTF_SHOW_PROMPT, data);
  advance(150);
  const bar = find('prompt')!;
  const text = bar.children[1];
  expect(bar.width).toBeCloseTo(width || text.width + 40);
  expect([bar.x, bar.y]).toEqual([640, 360]);
  advance(ms - 300);
  expect(bar.valid).toBe(true);
  advance(300);
  expect(bar.valid).toBe(false);
});

test.each([null, '只有文字', {}, { text: '' }])('a prompt without a text shows nothing: %j', data => {
  dispatchEvent(BaseEvent.NTF_SHOW_PROMPT, data as never);
  advance(150);
  expect(find('prompt')).toBeNull();
});

test('the waiting layer blocks touches immediately, and a delayed spinner appears after 2 s', () => {
  let taps = 0;
  layer.add(<node width={100} height={100} x={640} y={360} />).on('end', () => taps++);
  dispatchEvent(BaseEvent.NTF_WAITING_SHOW, ENUM_LOADING_TYPE.loading_delay);
  tap(inside);
  const spinner = find('spinner')!;
  expect([taps, spinner.visible]).toEqual([0, false]);
  advance(2000);
  expect(spinner.visible).toBe(true);
  dispatchEvent(BaseEvent.NTF_WAITING_SHOW);
  dispatchEvent(BaseEvent.NTF_WAITING_HIDE);
  tap(inside);
  expect(taps).toBe(1);
});

test('the waiting layer closes with an error 20 s after it was last shown', () => {
  const heard = hear('EVT_COMMON_ERROR');
  dispatchEvent(BaseEvent.NTF_WAITING_SHOW);
  advance(18_000);
  dispatchEvent(BaseEvent.NTF_WAITING_SHOW);
  advance(19_900);
  expect(find('waiting')!.active).toBe(true);
  advance(200);
  expect(find('waiting')!.active).toBe(false);
  expect(heard).toEqual([['EVT_COMMON_ERROR', { code: -11, reason: '网络连接失败' }]]);
});
