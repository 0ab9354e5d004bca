import { beforeEach, expect, test } from 'vitest';
import { Align, Component, scene, type Toggle } from '#engine';
import { advance, bootEngine, find, tap, texts } from '#engine/testing';
import { LABEL_BUTTON_STATE, type LabelButton } from '#fish/Common/Controls/LabelButton';
import {
  Dialog as BareDialog,
  CheckBox,
  ConfirmDialog,
  Field,
  FormDialog,
  PriceButton,
  Switch,
  TabbedDialog,
  type YellowButton,
} from './index.ts';

class Dialog extends Component {
  container = null;
  calls: unknown[] = [];
  tabs: LabelButton[] = [];
  onClose(): void {
    this.calls.push('close');
  }
  onYes(): void {
    this.calls.push('yes');
  }
  onNo(): void {
    this.calls.push('no');
  }
  onTab(tag: number): void {
    this.calls.push([tag, this.tabs.map(tab => tab.state === LABEL_BUTTON_STATE.PRESS)]);
  }
}
let dlg: Dialog;
const show = (tree: ReturnType<typeof YellowButton>) => {
  scene.show(<Align fill>{tree}</Align>);
  advance(50);
  return tree;
};

beforeEach(() => {
  bootEngine();
  dlg = new Dialog();
});

test('a tap on the text of a check box works, too', () => {
  let box!: Toggle;
  const tree = show(<CheckBox text="今日不再提示" ref={t => (box = t)} />);
  const { x, y } = tree.toWorld();
  for (const [dx, checked] of [
    [0, true],
    [115, false],
    [200, false],
  ] as const) {
    tap({ x: x + dx, y });
    expect(box.checked).toBe(checked);
  }
});

test('a switch shows the word of its state', () => {
  const tree = show(<Switch />);
  expect(texts(tree)).toEqual(['关']);
  tap(tree);
  // the look of the other state still exists, but is covered
  expect(texts(tree)).toContain('开');
});

test('a tab looks pressed before its handler is called, and the selected tab can’t be tapped', () => {
  show(
    <TabbedDialog components={[dlg]} texts={['甲', '乙', '丙']} tags={[5, 6, 7]} onTab={dlg.onTab} tabs={t => (dlg.tabs = t)} />,
  );
  const told: number[] = [];
  dlg.tabs[2].setCallback(tag => told.push(tag));
  tap(dlg.tabs[0]);
  expect(dlg.calls).toEqual([]);
  tap(dlg.tabs[2]);
  expect(dlg.calls).toEqual([[7, [true, false, true]]]);
  expect(told).toEqual([7]);
  dlg.tabs[0].setEnable(true);
  dlg.tabs[2].setEnable(false);
  expect(dlg.tabs.map(tab => tab.pressed!.active)).toEqual([false, false, true]);
});

test('the buttons of a dialog call its component', () => {
  show(<ConfirmDialog components={[dlg]} text="?" no="取 消" onNo={dlg.onNo} onYes={dlg.onYes} />);
  for (const name of ['no', 'yes', 'close']) tap(find(name)!);
  expect(dlg.calls).toEqual(['no', 'yes', 'close']);
});

test.each([
  ['of almost the same size', 'records', 'M', false],
  ['that is much smaller', 'L', 'S', true],
] as const)('the title below a dialog %s is visible or hidden, but never cut off', (_, below, above, seen) => {
  const dialogs = [below, above].map(size => <BareDialog name={size} components={[new Dialog()]} size={size} title="标题" />);
  scene.show(<Align fill>{dialogs}</Align>);
  advance(50);
  const titles = () => dialogs.map(dialog => dialog.valid && dialog.child('panel')!.child('plaque')!.visible);
  expect(titles()).toEqual([seen, true]);
  dialogs[1].destroy();
  advance(50);
  expect(titles()).toEqual([true, false]);
});

test('a form arranges any number of fields inside its panel', () => {
  for (const labels of [['账号'], ['账号', '密码', '手机', '验证码']]) {
    show(
      <FormDialog components={[dlg]} title="注册">
        {labels.map(label => (
          <Field name={label} label={label} />
        ))}
      </FormDialog>,
    );
    const panel = find('panel')!.worldBox();
    const boxes = [...labels.map(label => find(label)!), find('yes')!].map(node => node.worldBox());
    for (const [i, box] of boxes.entries()) {
      expect(box.y).toBeGreaterThan(panel.y);
      if (i) expect(box.y + box.height).toBeLessThanOrEqual(boxes[i - 1].y + 12);
    }
  }
});

test('a disabled button calls no handler', () => {
  const tree = show(<PriceButton text="66" onClick={[{ method: () => dlg.calls.push('buy') }]} interactable={false} />);
  tap(tree);
  expect(dlg.calls).toEqual([]);
});
