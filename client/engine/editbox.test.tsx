/*
 * Drives edit boxes with taps, keys and direct calls of `typed`, and compares the events they
 * raise with expected strings. A `Form` on the parent node records each event as its name, the
 * box's `data` and the text at that moment; `take` returns the record and empties it. The box
 * being edited is state of the module, so starting on one box ends the other.
 */
import { beforeEach, expect, test } from 'vitest';
import { Component } from './component.ts';
import { EditBox, setTextField } from './editbox.ts';
import { keys } from './keys.ts';
import type { Node } from './node.ts';
import { scene } from './scene.ts';
import { advance, bootEngine, checkFaults, key, tap, texts } from './testing.ts';

class Form extends Component {
  calls: string[] = [];
  onBegin(box: EditBox, data: string): void {
    this.calls.push(`begin ${data} ${box.text}`);
  }
  onChange(box: EditBox, data: string): void {
    this.calls.push(`change ${data} ${box.text}`);
  }
  onEnded(box: EditBox, data: string): void {
    this.calls.push(`ended ${data} ${box.text}`);
  }
}
let form: Form;
const take = (): string => form.calls.splice(0).join(', ');

function edit(props: Partial<EditBox['props']> = {}): EditBox {
  const { onBegin, onChange, onEnded } = form;
  return scene.root
    .add(
      <node components={[form]}>
        <EditBox width={200} height={40} data="name" onBegin={onBegin} onChange={onChange} onEnded={onEnded} {...props} />
      </node>,
    )
    .children[0].get(EditBox)!;
}

beforeEach(() => {
  bootEngine();
  // The field is a variable of the module, so one set by an earlier test would otherwise still be
  // in use.
  setTextField(null);
  form = new Form();
});

test('typing raises a change, but setting the text in code does not; a tap elsewhere ends the editing and still works', () => {
  const box = edit({ text: 'a' });
  let taps = 0;
  const button = scene.root.add(<node x={400} width={50} height={50} />);
  button.on('end', () => taps++);
  box.text = 'b';
  tap(box);
  expect([take(), keys.typing]).toEqual(['begin name b', box]);
  box.typed('bc');
  // The same text again makes `typed` return before it raises an event. The later tap lands inside
  // the box that is being edited, so it neither ends nor restarts the editing.
  box.typed('bc');
  box.text = 'x';
  tap(box);
  expect(take()).toBe('change name bc');
  tap(button);
  expect([take(), taps, keys.typing]).toEqual(['ended name x', 1, null]);
});

// A destroyed node is no longer valid when `finish` checks it, so that case expects no event.
test.each<[string, (box: EditBox) => void, string]>([
  ['is hidden', box => void (box.node.active = false), 'ended name '],
  ['is disabled', box => void (box.enabled = false), 'ended name '],
  ['is destroyed', box => box.node.destroy(), ''],
  ['loses the focus to another box', () => tap(edit()), 'ended name , begin name '],
])('editing ends when the box %s', (_, act, expected) => {
  const box = edit();
  tap(box);
  take();
  // The last case adds a second box, 200 wide, at the old place. A shift of 300 keeps the two
  // apart.
  box.node.x = 300;
  act(box);
  expect([take(), box.isEditing]).toEqual([expected, false]);
  checkFaults();
});

// The limit counts code points, not UTF-16 units: two of these emoji stay whole although they take
// four units.
test.each<[Partial<EditBox['props']>, string, string]>([
  [{ maxLength: 3 }, '一二三四', '一二三'],
  [{ maxLength: 2 }, '😀😀😀', '😀😀'],
  [{}, 'a\nb', 'a b'],
  [{ multiline: true }, 'a\nb', 'a\nb'],
])('with the attributes %o, the text %j becomes %j, whether it is typed or set in code', (props, text, cut) => {
  expect(edit({ text, ...props }).text).toBe(cut);
  const box = edit(props);
  box.typed(text);
  expect([box.text, box.textLabel.text]).toEqual([cut, cut]);
});

test('the player sees a placeholder, dots or the text, and `textLabel` contains only the text', () => {
  const box = edit({ placeholder: 'name?', password: true, size: 30 });
  const seen = (): [string[], string] => [texts(box.node), box.textLabel.text];
  expect(seen()).toEqual([['name?'], '']);
  box.text = 'pass';
  expect(seen()).toEqual([['●●●●'], 'pass']);
  box.password = false;
  expect(seen()).toEqual([['pass'], 'pass']);
});

test.each([
  ['one line', false, 'ended name '],
  ['several lines', true, ''],
])('while the player types into a field with %s, the game does not get the Enter key', (_, multiline, expected) => {
  const box = edit({ multiline });
  const pressed: string[] = [];
  keys.on(name => pressed.push(name), pressed);
  tap(box);
  take();
  key('enter');
  // An empty `expected` means that Enter has ended nothing, so the box must still be editing.
  expect([take(), box.isEditing, pressed]).toEqual([expected, !expected, []]);
  keys.off(pressed);
});

test('text that is still in the field when it closes is kept', () => {
  const box = edit();
  let open: EditBox | null = null;
  setTextField({
    open: b => {
      open = b;
    },
    // `finish` closes the field before it raises `ended`, so this text arrives as a change first
    // and `ended` already sees it.
    close: () => open?.typed('composed'),
  });
  tap(box);
  const outside: Node = scene.root;
  tap({ x: outside.x + 900, y: 600 });
  expect(take()).toBe('begin name , change name composed, ended name composed');
  advance(0);
});
