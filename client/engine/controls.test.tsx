/*
 * Drives the widgets with made-up touches and compares what they report with a list of expected
 * strings. Each test shows its widgets below a node that carries the current `Owner`, whose
 * methods serve as handlers and write to `calls`. `tap` sends a touch by position, the handlers
 * note it, and `take` reads and empties the notes, so an expectation covers what happened since
 * the previous one. `owner` is replaced before each test.
 */
import { beforeEach, expect, test } from 'vitest';
import { Button } from './button.ts';
import { setClock } from './clock.ts';
import { Component } from './component.ts';
import { Frame, Page } from './frame.ts';
import { on } from './handler.ts';
import type { Node } from './node.ts';
import { ProgressBar } from './progress.ts';
import { scene } from './scene.ts';
import { Slider } from './slider.ts';
import { Sprite } from './sprite.ts';
import { Tab } from './tab.ts';
import { Toggle, ToggleGroup } from './toggle.ts';
import { swallowTouches, touch } from './touch.ts';

const frame = (w: number, h: number): Frame => new Frame('f', new Page('', 512, 512), { x: 0, y: 0, w, h }, 1);

class Owner extends Component {
  calls: string[] = [];
  onDel(e: { target: Node }, data: string): void {
    this.calls.push(`del ${e.target.name} ${data}`);
  }
  onTab(tag: number): void {
    this.calls.push(`tab ${tag}`);
  }
  onSwitch(toggle: Toggle, data: string): void {
    this.calls.push(`${data} ${toggle.node.name} ${toggle.checked}`);
  }
  onGroup(toggle: Toggle): void {
    this.calls.push(`group ${toggle.node.name}`);
  }
  onSlide(slider: Slider): void {
    this.calls.push(slider.progress.toFixed(2));
  }
}

let owner: Owner;
const take = (): string[] => owner.calls.splice(0);
const show = (...children: Node[]): void => scene.show(<node components={[owner]}>{children}</node>);
/**
 * The touch goes to a place, not to the node. So a tap on a hidden or covered node reaches
 * whatever lies there instead.
 */
function tap(node: Node): void {
  const at = node.toWorld();
  touch.start(0, at);
  touch.end(0, at);
}
beforeEach(() => {
  owner = new Owner();
});

test('a click calls the current handlers, then the one-time callbacks, then the shared hook', () => {
  let button!: Button;
  show(<Button name="b" width={80} height={40} press="scale" onClick={owner.onDel} data="7" ref={b => (button = b)} />);
  // This hook is static and serves all buttons, so the test must set it back to null at its end.
  Button.afterEnd = b => owner.calls.push(`after ${b.node.name}`);
  button.onceClicked(() => owner.calls.push('once'));
  tap(button.node);
  expect(take()).toEqual(['del b 7', 'once', 'after b']);
  expect(button.onClick[0]).toMatchObject({ method: owner.onDel, data: '7' });
  // the game does this to block a button for a while
  const kept = button.onClick;
  // Without handlers the tap still runs the shared hook. The four taps since the last `take` give
  // 'after b', then both handlers and 'after b', then a lone 'after b' from the greyed-out button.
  // 'once' does not come back.
  button.onClick = [];
  tap(button.node);
  button.onClick = [...kept, on(owner, 'onDel', 'x')];
  tap(button.node);
  button.interactable = false;
  tap(button.node);
  expect(take()).toEqual(['after b', 'del b 7', 'del b x', 'after b', 'after b']);
  Button.afterEnd = null;
  expect(button.node.scale).toBe(1);
});

test('a button that replaces another one ignores the second tap of a double tap', () => {
  let [time, next]: [number, Button | null] = [0, null];
  // The clock reads `time`, so an assignment moves it without waiting.
  setClock({ now: () => time });
  const leave = () => {
    first.node.active = false;
    next!.node.active = true;
  };
  let first!: Button;
  show(
    <Button name="first" width={80} height={40} onClick={leave} ref={b => (first = b)} />,
    <Button name="next" width={80} height={40} takesTurns active={false} onClick={owner.onDel} data="" ref={b => (next = b)} />,
  );
  tap(first.node);
  // `first` is inactive by now, and `next` lies at the same place and gets the tap. It ignores the
  // one at 300 and takes the one at 500.
  time = 300;
  tap(first.node);
  expect(take()).toEqual([]);
  time = 500;
  tap(first.node);
  expect(take()).toEqual(['del next ']);
  setClock(null);
});

test('a button does not click if something has covered it since the finger came down', () => {
  let button!: Button;
  let cover!: Node;
  show(
    <Button name="b" width={80} height={40} press="scale" onClick={owner.onDel} ref={b => (button = b)} />,
    <node width={200} height={200} active={false} ref={n => (cover = n)} />,
  );
  swallowTouches(cover);
  // The button reaches from -40 to 40, so this point is just inside. If the pressed button shrank
  // below 39/40, the point would lie outside, yet the uncovered round still expects its click.
  const edge = { x: 39, y: 0 };
  // The second round is the counter-check: the same touch without the cover must click once.
  for (const covered of [true, false]) {
    touch.start(0, edge);
    cover.active = covered;
    touch.end(0, edge);
    cover.active = false;
    expect(take()).toHaveLength(covered ? 0 : 1);
  }
  // The scale must return to 1 after a cancelled click too.
  expect(button.node.scaleX).toBe(1);
});

test('a disabled component lets touches through, but a greyed-out button does not; a button follows one finger', () => {
  let below!: Button;
  let above!: Button;
  show(
    <Button name="below" width={80} height={40} onClick={owner.onDel} data="" ref={b => (below = b)} />,
    <Button name="above" width={80} height={40} onClick={owner.onDel} data="" ref={b => (above = b)} />,
  );
  // Both buttons fill the same place, and `above` is in front. Greyed out, it still swallows the
  // tap meant for `below`.
  above.interactable = false;
  tap(below.node);
  expect(take()).toEqual([]);
  above.enabled = false;
  tap(below.node);
  expect(take()).toEqual(['del below ']);
  // Finger 1 holds the button, so the start and end of finger 2 count for nothing. The click comes
  // when finger 1 lifts.
  touch.start(1, { x: 0, y: 0 });
  touch.start(2, { x: 0, y: 0 });
  touch.end(2, { x: 0, y: 0 });
  expect(take()).toEqual([]);
  touch.end(1, { x: 0, y: 0 });
  expect(take()).toEqual(['del below ']);
});

test('a button in a list calls the component of its own row', () => {
  // All owners share one `onDel` function from their prototype. So the handler itself can't tell
  // the rows apart; the search upwards from the button has to find the nearest owner.
  const rows = [new Owner(), new Owner()];
  const build = (row: Owner, i: number) => (
    <node x={100 * i} components={[row]}>
      <Button name="b" width={80} height={40} onClick={row.onDel} data="1" />
    </node>
  );
  show(...rows.map(build));
  tap(rows[1].node.children[0]);
  expect([owner, ...rows].map(({ calls }) => calls)).toEqual([[], [], ['del b 1']]);
});

test('tabs, toggles and groups of toggles show and report their state', () => {
  let tab!: Tab;
  // The list also sets the positions: it is empty when 'boy' is built and holds one toggle for
  // 'girl', which puts them at 100 and 150. Being 20 wide, they don't overlap.
  const toggles: Toggle[] = [];
  const one = (name: string, checked = false) => (
    <Toggle
      name={name}
      width={20}
      height={20}
      x={toggles.length * 50 + 100}
      checked={checked}
      mark={<node />}
      onChange={owner.onSwitch}
      data="sex"
      ref={t => toggles.push(t)}
    />
  );
  show(
    <Tab
      tag={3}
      width={50}
      height={20}
      y={200}
      normal={<node />}
      pressed={<node />}
      onClick={owner.onTab}
      ref={t => (tab = t)}
    />,
    <ToggleGroup onChange={owner.onGroup}>
      {one('boy', true)}
      {one('girl')}
    </ToggleGroup>,
  );
  const [boy, girl] = toggles;
  tap(tab.node);
  expect([take(), tab.normal!.active, tab.pressed!.active]).toEqual([['tab 3'], false, true]);
  // The tap on the disabled tab reports nothing, and enabling it again brings back the normal look
  // instead of the pressed one.
  tab.setEnable(false);
  tap(tab.node);
  tab.setEnable(true);
  expect([take(), tab.normal!.active]).toEqual([[], true]);

  // In a group, a tap on the checked toggle neither unchecks nor reports it.
  tap(boy.node);
  expect(take()).toEqual([]);
  tap(girl.node);
  // The toggle's own handler runs before that of the group. 'boy' loses its mark without a report.
  expect(take()).toEqual(['sex girl true', 'group girl']);
  expect([boy.checked, boy.mark!.active, girl.mark!.active]).toEqual([false, false, true]);
  // A change by code stays silent, but the group still unchecks the other toggle.
  boy.checked = true;
  expect([take(), girl.checked]).toEqual([[], false]);
});

test('a slider follows the finger, and reports only changes by the player', () => {
  let slider!: Slider;
  show(
    <Slider
      width={300}
      height={60}
      x={500}
      fill={<node width={200} height={10} />}
      knob={<node />}
      progress={0.5}
      onChange={owner.onSlide}
      ref={s => (slider = s)}
    />,
  );
  // The full width of the fill, 200, is the track, from -100 to 100. Half of it gives a width of
  // 100 and the knob at 0.
  expect([slider.fill!.width, slider.fill!.x, slider.knob!.x]).toEqual([100, -100, 0]);
  // 450 is 50 left of the slider's centre, so the progress is (100 - 50) / 200 = 0.25. Both later
  // moves are past the end and give 1, which is reported once.
  touch.start(0, { x: 450, y: 0 });
  touch.move(0, { x: 900, y: 0 });
  touch.move(0, { x: 950, y: 0 });
  touch.end(0, { x: 950, y: 0 });
  expect(take()).toEqual(['0.25', '1.00']);
  // NaN counts as 0 and puts the knob at the left end.
  slider.progress = Number.NaN;
  expect([slider.progress, slider.knob!.x, take()]).toEqual([0, -100, []]);
});

test('a progress bar can reveal a picture without moving or scaling it', () => {
  const picture = <Sprite frame={frame(200, 20)} x={30} />;
  show(<ProgressBar reveal={picture} progress={0.25} />);
  // The picture spans 200 around x 30, so it starts at -70. Its parent starts there too and is
  // 0.25 * 200 = 50 wide, which cuts the picture instead of squeezing it.
  expect(picture.worldBox()).toEqual({ x: -70, y: -10, width: 200, height: 20 });
  expect(picture.parent!.worldBox()).toEqual({ x: -70, y: -10, width: 50, height: 20 });
});

test('the size of a sprite comes from the prefab, or else from its picture', () => {
  const [small, large] = [frame(10, 20), frame(100, 200)];
  // The numbers are the size expected after `large` has replaced `small`. Taking the picture away
  // must not change it.
  const cases: [string, Node, number[]][] = [
    ['the picture', <Sprite frame={small} />, [100, 200]],
    ['the prefab', <Sprite frame={small} width={50} height={60} />, [50, 60]],
    ['each its axis', <Sprite frame={small} width={50} />, [50, 200]],
    ['what there is', <Sprite frame={small} fixedSize />, [10, 20]],
  ];
  for (const [name, node, size] of cases) {
    const sprite = node.get(Sprite)!;
    sprite.frame = large;
    expect([node.width, node.height], name).toEqual(size);
    sprite.frame = null;
    expect([node.width, node.height], name).toEqual(size);
  }
  // This sprite gets its picture before it has a node, so the size can't be set until it is
  // attached.
  const late = new Sprite();
  late.frame = large;
  expect((<node components={[late]} />).width).toBe(100);
});
