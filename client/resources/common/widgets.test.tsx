/*
 * Drives the common widgets through the engine as a player would, with simulated taps, drags and
 * time, and checks the visible texts and the events sent. Before each test the models are reset
 * and a fresh hall scene is shown, whose `layer` holds the opened prefabs and dialogs. Time passes
 * only through `advance`, so the order of taps and advances is part of what each test checks.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { instantiate, Label, Node, now, type Prefab, resources, scene, timers } from '#engine';
import { advance, drag, find, tap, texts } from '#engine/testing';
import { CommonAwardItem } from '#fish/Common/Awards/CommonAwardItem';
import { CheckBox } from '#fish/Common/Controls/CheckBox';
import { CustomSlider } from '#fish/Common/Controls/CustomSlider';
import { MoneyBar } from '#fish/Common/Controls/MoneyBar';
import type { ProgressBar } from '#fish/Common/Controls/ProgressBar';
import { GameConfig } from '#fish/Config/GameConfig';
import { ENUM_CONFIRM_DLG_TYPE, KKAWARD, MONEYBARBGTYPE, MONEYICON } from '#fish/Core/AppDef';
import { AppEvent } from '#fish/Core/AppEvent';
import { HallMediator } from '#fish/Mediators/HallMediator';
import { FishStorageModel } from '#fish/Models/FishStorageModel';
import { GameModel } from '#fish/Models/GameModel';
import { HallModel } from '#fish/Models/HallModel';
import { session } from '#fish/Net/Socket/Session';
import { KKCOMMONEVENT } from '#main/Core/BaseDef';
import { DialogManager } from '#main/DialogManager';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { bootMain, hear } from '#main/testing';
import { modules } from '..';
import { TargetBar } from './widgets.tsx';

/**
 * The player's own id. `ME + 1` stands for somebody else.
 */
const ME = 7;
let layer: Node;

// Prefab modules are imported here, so that `open` gets its prefab within a short `advance`. The
// models are shared between tests, so amounts and ids must be set anew.
beforeEach(async () => {
  bootMain();
  resources.add({ modules });
  await resources.importAll(path => /^(prefab\/common|common\/dataVORN)\//.test(path));
  for (const model of [GameModel, HallModel]) model.reset();
  GameConfig.init(() => {});
  AccountModel.myId = ME;
  DialogManager.reset();
  const host = new HallMediator();
  // With the anchor at 0, positions in the layer equal window positions: (640, 360) is the centre
  // of 1280 × 720.
  scene.show(<node width={1280} height={720} anchorX={0} anchorY={0} components={[host]} ref={n => (layer = n)} />, 'hall');
  host.dialogLayer = layer;
  advance(100);
});

/** Opens a prefab in the centre of the window. */
function open(name: string): Node {
  // The load callback assigns this, at the latest during the `advance` below.
  let node!: Node;
  resources.load<Prefab>(`prefab/common/${name}`, 'prefab', (_, prefab) => {
    node = layer.add(instantiate(prefab!));
    node.setPosition(640, 360);
  });
  advance(50);
  return node;
}
/**
 * Gives undefined when the node or its label is missing, so a wrong name fails the comparison
 * instead of throwing.
 */
const text = (name: string, below?: Node) => find(name, below)?.get(Label)?.text;

describe('award pop-up', () => {
  const popUp = () => layer.child('prefab_get_award_view');
  // Rounded x positions of the cells on the current page. They show both the number of cells and
  // their centring.
  const cells = () => find('itemContainer')?.children.map(cell => Math.round(cell.x));
  // Amounts follow the position of the key: "b c" gives b 1 and c 2. The additional `st` with
  // amount 0 must not produce a cell, so the expected counts leave it out.
  const raise = (keys: string) => {
    GameModel.awardTaskInfo = Object.fromEntries([...keys.split(' ').map((key, i) => [key, i + 1]), ['st', 0]]);
    dispatchEvent(AppEvent.NTF_OPEN_AWARD_TASK);
    advance(50);
  };
  // Nine awards need two pages, of six and three.
  const nine = 'b c o s g ws fc sc cc';

  test('shows up to six awards on each page, and closes by itself', () => {
    raise(nine);
    advance(700);
    // Cells are 164 apart and centred, so six of them reach from -410 to 410, which is 2.5 steps
    // to each side.
    expect(cells()).toEqual([-410, -246, -82, 82, 246, 410]);
    advance(2300);
    expect(cells()).toEqual([-164, 0, 164]);
    advance(2500);
    expect(popUp()).not.toBeNull();
    // The second page is still there 5550 ms after the start and gone at 5950 ms. Closing also
    // clears the stored awards.
    advance(400);
    expect([popUp(), GameModel.awardTaskInfo]).toEqual([null, null]);
  });

  test('still blocks taps and the back key for a moment after its page or its time has ended by itself', () => {
    const backs = hear('EVT_PHYSICAL_BACK');
    // This node fills the window below the pop-up and counts every tap that gets through.
    const below = layer.add(<node width={1280} height={720} x={640} y={360} />);
    const taps = vi.fn();
    below.on('start', taps);
    raise(nine);
    advance(2650);
    tap(below);
    expect(popUp()).not.toBeNull();
    // Small steps stop at most 20 ms after the pop-up has gone, while taps must still be blocked.
    while (popUp()) advance(20);
    const act = () => {
      tap(below);
      DialogManager.popDialog();
      return [taps.mock.calls.length, backs.length];
    };
    expect(act()).toEqual([0, 0]);
    advance(300);
    // One tap and one back key arrive now. The counts would be higher if the earlier ones had only
    // been delayed.
    expect(act()).toEqual([1, 1]);
  });

  test('ignores taps in its first moment, because they were meant for what it covers', () => {
    raise('b c');
    // Together with the 50 ms in `raise`, the first tap comes at 250 ms and is ignored. The second
    // comes at 300 ms and closes the pop-up.
    advance(200);
    tap({ x: 640, y: 40 });
    advance(50);
    expect(popUp()).not.toBeNull();
    tap({ x: 640, y: 40 });
    advance(50);
    expect(popUp()).toBeNull();
  });

  // The second award comes either at once or while the first is on display. Both ways must give
  // one pop-up with merged amounts: c is 2 + 3 = 5, while b stays 1 and ws is 4.
  test.each([0, 1000])('also shows an award that arrives %d ms after another one', delay => {
    GameModel.awardTaskInfo = { b: 1, c: 2 };
    dispatchEvent(AppEvent.NTF_OPEN_AWARD_TASK);
    advance(delay);
    GameModel.awardTaskInfo = { c: 3, ws: 4 };
    dispatchEvent(AppEvent.NTF_OPEN_AWARD_TASK);
    advance(1000);
    expect(texts(popUp()!).filter(text => /^\d/.test(text))).toEqual(['1', '5', '4']);
    advance(3000);
    expect([popUp(), GameModel.awardTaskInfo]).toEqual([null, null]);
  });

  test('starts its timer when the pictures have loaded', () => {
    // Imitates slow pictures: the work runs at once, but `shown` is called only after 2000 ms. The
    // mock serves a single call.
    vi.spyOn(resources, 'withPictures').mockImplementationOnce((work, shown) => {
      work();
      timers.after(2000, shown);
      return false;
    });
    raise('b c');
    advance(1800);
    expect(cells()).toEqual([]);
    // 4750 ms have passed, but only 2750 since the pictures were ready, so the pop-up is still
    // open. After 500 more it has closed.
    advance(2900);
    expect(cells()).toEqual([-82, 82]);
    advance(500);
    expect(popUp()).toBeNull();
  });

  test('a tap shows the next page or closes the pop-up, and then the next event follows', () => {
    const heard = hear('NTF_SHOW_PROMPT');
    raise(nine);
    HallModel.setAwardAfterEvent(new KKCOMMONEVENT('NTF_SHOW_PROMPT', { text: 'next' }));
    advance(600);
    tap(find('itemContainer')!.children[0]);
    advance(600);
    expect(cells()).toEqual([-164, 0, 164]);
    // The queued event has to wait for the last page. Turning a page must not send it.
    expect(heard).toEqual([]);
    // This point is far from the cells, so a tap anywhere on the cover counts as well as one on a
    // cell.
    tap({ x: 100, y: 700 });
    expect(popUp()).toBeNull();
    expect(heard).toEqual([['NTF_SHOW_PROMPT', { text: 'next' }]]);
  });

  test('newer awards are kept while the previous pop-up closes', () => {
    raise('b');
    raise('o fc');
    advance(500);
    expect(cells()).toEqual([-164, 0, 164]);
    // The second `raise` replaces `awardTaskInfo` with a new object without b, so b can only be
    // here if the earlier award was merged in again.
    expect(GameModel.awardTaskInfo).toMatchObject({ b: 1, o: 1, fc: 2 });
  });
});

describe('award cell', () => {
  // Fills the cell with all display options on, so that name, amount and tap are available to
  // every test.
  const refresh = (cell: Node, key: string, value = 1) => {
    const award = { key, value, bShowArm: true, bShowName: true, bTouch: true };
    cell.get(CommonAwardItem)!.refresh(Object.assign(new KKAWARD(), award));
  };

  test.each([
    ['c', 123456, ['12.34万', '鱼币']],
    ['rp', 150, ['1.5']],
    ['rpc', 1000, ['10.0']],
    ['vh7', 1, ['7天', '1', '虚空猎手']],
    ['nobody', 3, ['3', '神秘礼物']],
  ])('shows the right texts for %s x %i', (key, value, shown) => {
    // Amounts are cut, not rounded: 123456 gives 12.34万, although 12.3456 would round to 12.35.
    // Both red packet style keys divide by 100, and an unknown key falls back to a general name.
    const cell = open('prefab_common_award_icon');
    // Markup tags are removed before the comparison, and `arrayContaining` allows further texts in
    // any order.
    refresh(cell, key, value);
    expect(texts(cell).map(t => t.replace(/<.*?>/g, ''))).toEqual(expect.arrayContaining(shown));
  });

  test('a reused cell has only one frame and one light', () => {
    const cell = open('prefab_common_award_icon');
    // The backgrounds are read by a composed field name, hence the cast.
    const colors = () => ['blue', 'yellow', 'green'].filter(c => (cell.get(CommonAwardItem) as any)[`${c}Bg`].active);
    refresh(cell, 'whg');
    expect(colors()).toEqual(['yellow']);
    // The second refresh must switch the yellow background off as well as the blue one on.
    refresh(cell, 'c');
    expect(colors()).toEqual(['blue']);
  });

  test('a tap opens an explanation of the prop, and a tap outside closes it', () => {
    const cell = open('prefab_common_award_icon');
    refresh(cell, 'whg');
    tap(cell);
    const bubble = find('prefab_activity_tip')!;
    expect(text('propName', bubble)).toBe('黄金弹头');
    // A tap on the bubble itself must not count as a tap outside.
    tap(find('content', bubble)!);
    expect(bubble.valid).toBe(true);
    tap({ x: 100, y: 100 });
    expect(bubble.valid).toBe(false);
    const heard = hear('EVT_PHYSICAL_BACK');
    // The back key is reported once, which shows that the closed bubble no longer takes it.
    DialogManager.popDialog();
    expect(heard).toHaveLength(1);
  });

  test('the double tap that closes an explanation presses no button below it', () => {
    const cell = open('prefab_common_award_icon');
    // Added to the scene root, outside the layer, to act as an ordinary button under the point
    // that is tapped.
    const below = scene.root.add(Object.assign(new Node(), { x: 100, y: 100, width: 80, height: 80 }));
    let presses = 0;
    below.on('end', () => presses++);
    refresh(cell, 'whg');
    tap(cell);
    advance(500);
    tap(below);
    // The first tap closes the bubble. The second follows after 150 ms and must still be
    // swallowed, while one 500 ms later gets through.
    advance(150);
    tap(below);
    expect(presses).toBe(0);
    advance(500);
    tap(below);
    expect(presses).toBe(1);
  });

  test.each([
    ['in the middle', 640, 360, 'top'],
    ['at the right edge', 1220, 360, 'top'],
    ['at the upper edge', 640, 660, 'bottom'],
  ])('the bubble of an award %s is completely visible and points at the award', (_, x, y, side) => {
    // Normally the pointer sits above the award. At y 660 there is too little room below the
    // window's top of 720, so it moves to the other side.
    const cell = open('prefab_common_award_icon');
    cell.setPosition(x, y);
    refresh(cell, 'whg');
    tap(cell);
    const tip = find('prefab_activity_tip')!;
    const pointer = find('triangle', tip)!.worldBox();
    const box = find('triangle', tip)!.parent!.worldBox();
    // The pointer stays centred on the award even at x 1220, where the box has to shift left to
    // end within 1280.
    expect(pointer.x + pointer.width / 2).toBeCloseTo(x);
    expect(side === 'top' ? pointer.y - y : y - pointer.y - pointer.height).toBeCloseTo(cell.height / 2);
    expect([box.x + box.width <= 1280, box.y + box.height <= 720]).toEqual([true, true]);
  });
});

describe('currency bar', () => {
  // Every bar starts with the amount 5, so a 5 after the event means that the bar did not react.
  const bar = (icon: MONEYICON, amount = 5) => {
    const node = open('prefab_money_bar');
    const money = node.get(MoneyBar)!;
    money.refresh(MONEYBARBGTYPE.kBgHall, icon, true);
    money.setMoneyNum(amount);
    advance(50);
    return node;
  };

  test.each([
    ['beans', MONEYICON.kBean, ME, '12.34万'],
    ["another player's beans", MONEYICON.kBean, ME + 1, '5'],
    ['shells', MONEYICON.kShell, ME, '66'],
    ['luck coins, whose amount is set by the view that contains the bar', MONEYICON.kLuck, ME, '5'],
  ])('shows the right amount after a change of %s', (_, icon, player, shown) => {
    // The new balances are stored before the event, which carries only the id of the player
    // concerned.
    const node = bar(icon);
    Object.assign(AccountModel.myUserInfo, { bean: 123456, conch: 66 });
    dispatchEvent(AppEvent.NTF_UPDATE_USER_COIN, player);
    expect(text('moneyLabel', node)).toBe(shown);
  });

  test.each([
    [MONEYICON.kShell, [['WEB_GET_HALL_SHOP_INFO', null]]],
    [
      MONEYICON.kFoCard,
      [
        ['WEB_GET_KNAPSACK_INFO', false],
        ['WEB_GET_AND_CREATE_EXCHANGE', 1],
      ],
    ],
    [MONEYICON.kLuck, []],
  ])('has a plus button that leads to the place for more of currency %i', (icon, requests) => {
    const heard = hear('WEB_GET_HALL_SHOP_INFO', 'WEB_GET_KNAPSACK_INFO', 'WEB_GET_AND_CREATE_EXCHANGE');
    const plus = find('addBtn', bar(icon))!;
    // While disconnected, the button must send no request. The same tap is repeated with a
    // connection to show the difference.
    const connected = vi.spyOn(session, 'getConnected').mockReturnValue(false);
    tap(plus);
    expect(heard).toEqual([]);
    connected.mockReturnValue(true);
    tap(plus);
    connected.mockRestore();
    expect(heard).toEqual(requests);
  });
});

test.each([
  [true, 'yes', 1],
  [false, 'yes', 1],
  [true, 'close', 0],
])('the shop asks before a purchase (turned off for today: %s, answer: %s)', (notToday, answer, bought) => {
  // Cleared because the values outlive a case: the first one stores a time, and the second expects
  // none.
  FishStorageModel.newYearActiveTime = 0;
  const heard = hear('WEB_BUY_ACTIVE_NEW_YEAR_SHOP');
  const question = { type: ENUM_CONFIRM_DLG_TYPE.kActiveNewYearShop, money: 20, index: '3', amount: 1, activityid: 9 };
  dispatchEvent(AppEvent.VIEW_OPEN_COMMON_CONFIRM_DLG, question);
  advance(400);
  expect(text('tip')).toBe('本次刷新需要消耗20Tamsu币,是否继续?');
  if (notToday) tap(find('check')!);
  tap(find(answer)!);
  expect(find('prefab_day_common_confirm_dlg')).toBeNull();
  expect(heard).toEqual(bought ? [['WEB_BUY_ACTIVE_NEW_YEAR_SHOP', { index: '3', amount: 1, activityid: 9 }]] : []);
  // The choice is remembered only when the purchase is confirmed. Ticking the box and then closing
  // leaves the time at 0.
  expect(FishStorageModel.newYearActiveTime > now() - 1000).toBe(notToday && !!bought);
});

test('a countdown shows every second, then ends', () => {
  let ended = 0;
  dispatchEvent(AppEvent.NTF_SHOW_TIME_PROMPT, { text: '即将离开', time: 3, endCallBack: () => ended++ });
  advance(50);
  // Each text is read before the clock moves on, so the four readings include the zero, which also
  // stays for a second.
  const shown = Array.from({ length: 4 }, () => {
    const now = text('time');
    advance(1000);
    return now;
  });
  expect(shown).toEqual(['3秒', '2秒', '1秒', '0秒']);
  expect([ended, find('prefab_time_prompt_text_bar')]).toEqual([1, null]);
});

test.each([
  ['at its knob', 18, 150, 50, 2],
  ['to the far left', 18, -200, 10, 2],
  ['beside the knob', 200, 250, 10, 0],
])('a slider has the right value after it was dragged %s', (_, from, to, percent, calls) => {
  // The drag positions count from x 490, which is 150 left of the slider's centre. Dragging to 150
  // gives 50 percent, and dragging to -200 stops at the minimum of 10.
  const slider = open('prefab_custom_slider').get(CustomSlider)!;
  let called = 0;
  slider.setSliderFunc(() => called++);
  slider.minPercent = 10;
  // Setting 0 is below the minimum, and the case beside the knob confirms that 10 remains. It also
  // expects no calls, so assignments from code do not trigger the callback.
  slider.percent = 0;
  slider.minPercent = 10;
  drag([
    { x: 490 + from, y: 360 },
    { x: 490 + to, y: 360 },
  ]);
  expect([Math.round(slider.percent), called]).toEqual([percent, calls]);
});

test('a drop-down list reports the selected entry and closes', () => {
  const node = open('prefab_check_box');
  const chosen: number[] = [];
  node.get(CheckBox)!.refresh(['第1期', '第2期', '第3期'], 1, index => chosen.push(index));
  tap(find('select', node)!);
  advance(300);
  expect(texts(find('list', node)!)).toEqual(['第1期', '第2期', '第3期']);
  // If the list node has no label of its own, the tap goes to a point 35 below the centre of the
  // box.
  tap(find('list', node)!.get(Label) ?? { x: 640, y: 325 });
  advance(300);
  // The reported index starts at 0, so the first entry gives 0 while its text says 1.
  expect([chosen, text('num', node), find('list', node)!.active]).toEqual([[0], '第1期', false]);
});

test.each([
  [100, 256655, 100 / 256655, '100 / 25.66万'],
  [-5000, 20000, 0, '-5000 / 2万'],
  [-5000, -20000, 0.25, '-5000 / -2万'],
  [0, 0, 0, '0 / 0'],
])('a progress bar shows %i of %i', (value, target, ratio, caption) => {
  // The ref assigns this while the element is created, before the setters are called.
  let bar!: ProgressBar;
  const node = layer.add(<TargetBar ref={b => (bar = b)} />);
  bar.setMinNum(value);
  bar.setMaxNum(target);
  // The ratio is cut at 0 for a negative value with a positive target, two negative numbers give
  // 0.25, and 0 of 0 must be 0 instead of NaN.
  expect(bar.progressBar!.progress).toBe(ratio);
  // The caption keeps the real value even when the ratio is cut. 256655 shows as 25.66万, again
  // without rounding up.
  expect(texts(node).join(' ')).toBe(caption);
});
