/*
 * Opens the prefabs for room descriptions, unlocking, the next multiple and the gift without a
 * server. The tests write the player's multiple and shells straight into AccountModel and dispatch
 * the events that a server's answer would raise. The views then have to follow, and their own
 * requests are collected by hear. The price list in HallModel, set before each test, is the basis
 * of the amounts expected below.
 */
import { beforeAll, beforeEach, describe, expect, test } from 'vitest';
import { keys, ProgressBar } from '#engine';
import { advance, find, key, tap, texts } from '#engine/testing';
import { LABEL_BUTTON_STATE } from '#fish/Common/Controls/LabelButton';
import { GameConfig } from '#fish/Config/GameConfig';
import { KKROOMINFO, KKUNLOCKMULINFO } from '#fish/Core/AppDef';
import { HallModel } from '#fish/Models/HallModel';
import { NewPlayerGuideModel } from '#fish/Models/NewPlayerGuideModel';
import { ParseWebMsgActive } from '#fish/Net/Web/activities/answers';
import { GameUpgradeItem } from '#fish/View/Game/FunctionItem/GameUpgradeItem';
import { FishUnLockRoom } from '#fish/View/Hall/FishUnLockRoom';
import { HallRoomDesView } from '#fish/View/Hall/RoomDes/HallRoomDesView';
import { DialogManager } from '#main/DialogManager';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { bootMain, hear } from '#main/testing';
import { loadPrefabs, openPrefab } from '../support/prefabs.ts';

/** Tests the parts that lead players on: the requirements of rooms, the next multiple, and the gift for new players. */

const MINE = /roomDes|unlock_room|upGrade|new_player_gift/;
const MY_ID = 7;

beforeAll(() => loadPrefabs(MINE));
beforeEach(() => {
  bootMain();
  DialogManager.reset();
  // The back key has to be connected by hand here, since no scene is loaded that could do it.
  keys.on(DialogManager.popDialog, DialogManager);
  for (const model of [HallModel, NewPlayerGuideModel]) model.reset();
  AccountModel.myId = MY_ID;
  own(2, 0);
  // Each row holds a multiple, its price in shells and the beans awarded for unlocking it. The
  // prices are per step, so several steps add up.
  HallModel.multipleInfo = [
    [1, 0, 0],
    [2, 10, 100],
    [5, 20, 200],
    [10, 40, 400],
  ].map(([multiple, conch, awardBean]) => Object.assign(new KKUNLOCKMULINFO(), { multiple, conch, awardBean }));
});
const own = (multiple: number, conch: number) => void Object.assign(AccountModel.myUserInfo, { multiple, conch });

// ---- rooms

const room = (room_id: number, multiple: number[], beanLimit: number[]): KKROOMINFO =>
  Object.assign(new KKROOMINFO(), {
    room_id,
    multiple,
    beanLimit,
    power: [1, 3],
    enter_condition: { min_multiple: multiple[0], max_multiple: multiple.at(-1) },
  });

describe('the description of the rooms', () => {
  let view: HallRoomDesView;
  const shown = () => texts(view.contentList.content);
  const height = () => view.contentList.content.height;

  async function describeRoom(id: number): Promise<void> {
    HallModel.roomList = [
      room(1100, [1, 2, 50], [0, -1]),
      room(1101, [10, 500], [1_000_000, -1]),
      room(1103, [500, 3000], [10_000, 500_000]),
    ];
    view = (await openPrefab('prefab/hall/roomDes/prefab_hall_room_des_dlg')).get(HallRoomDesView)!;
    view.refreshView(id);
    advance(300);
  }

  // The unknown room 99 falls back to the description of the first room in the list.
  test.each([
    [1100, 540, ['房间特色', '1倍炮-50倍炮', '无限制', '最高威力等级3']],
    [1101, 660, ['海盗船', '10倍炮-500倍炮', '游戏豆资产≥100万']],
    [1103, 540, ['专属任务', '500倍炮-3000倍炮', '游戏豆资产:1万-50万']],
    [99, 540, ['1倍炮-50倍炮']],
  ])('of room %d has a height of %d and contains %j', async (id, tall, wanted) => {
    await describeRoom(id);
    expect(shown()).toEqual(expect.arrayContaining(wanted));
    expect(height()).toBe(tall);
  });

  test('changes with the tab, and begins with the requirements if the room has no features', async () => {
    await describeRoom(1100);
    // The features are taken out only for the moment of the tap and put back at once, because the
    // config is shared with the other tests.
    const features = GameConfig.roomFeaturesDes[1];
    GameConfig.roomFeaturesDes[1] = [];
    tap(view.leftBtns[1]);
    GameConfig.roomFeaturesDes[1] = features;
    expect([shown()[0], shown().includes('房间特色'), height()]).toEqual(['房间说明', false, 450]);
    expect(view.leftBtns.map(tab => tab.state === LABEL_BUTTON_STATE.PRESS)).toEqual([false, true, false, false]);
    tap(view.leftBtns[0]);
    expect(shown()).toContain('1倍炮-50倍炮');
  });

  test('closes with its button and with the back key', async () => {
    const heard = hear('VIEW_CLOSE_ROOM_DES_LAYER');
    await describeRoom(1100);
    tap(find('close', view.node)!);
    key('back');
    // The button and the key each raise the event once.
    expect(heard).toHaveLength(2);
  });
});

// The price is the sum of all steps above the player's multiple up to 10. From 2 or 3 these are 20
// for the 5 and 40 for the 10, together 60; from 5 only the 40 remain. With one shell too few, the
// dialog leads to the shop.
test.each([
  // from, shells, offer, price, what a tap raises
  [2, 59, '补充', '60', ['WEB_GET_HALL_SHOP_INFO', null]],
  [2, 60, '一键解锁', '60', ['REQ_UNLOCK_MULTIPLE', 10]],
  [3, 60, '一键解锁', '60', ['REQ_UNLOCK_MULTIPLE', 10]],
  [5, 39, '补充', '40', ['WEB_GET_HALL_SHOP_INFO', null]],
])(
  'a player with a multiple of %d and %d shells who needs a multiple of 10 is offered: %s for %s',
  async (from, shells, offer, price, raised) => {
    own(from, shells);
    const heard = hear('WEB_GET_HALL_SHOP_INFO', 'REQ_UNLOCK_MULTIPLE', 'CLOSE_DIALOG');
    const dialog = await openPrefab('prefab/hall/prefab_unlock_room');
    dialog.get(FishUnLockRoom)!.updateView(room(1101, [10, 500], [0, -1]));
    advance(300);
    const rows = texts(dialog);
    expect(rows).toEqual(expect.arrayContaining(['10倍，', price, offer === '补充' ? '无法进入' : '一键解锁']));
    expect(rows.some(text => text.startsWith(`${shells}，`))).toBe(true);
    tap(find('confirm', dialog)!);
    expect(heard).toEqual([raised, ['CLOSE_DIALOG', dialog]]);
  },
);

// The awards for unlocking count towards the limit of the room. The steps to 5 and 10 bring 200
// and 400 beans, so 39,400 are just enough for 40,000, and 39,399 are not.
test.each([
  [39_399, '，解锁后有4万游戏豆即可进入!'],
  [39_400, '，解锁炮台等级即可进入房间!'],
])('the offer to unlock a room tells a player with %d beans what is needed to enter: %s', async (bean, text) => {
  own(2, 100);
  AccountModel.myUserInfo.bean = bean;
  const dialog = await openPrefab('prefab/hall/prefab_unlock_room');
  dialog.get(FishUnLockRoom)!.updateView(room(1101, [10, 500], [40_000, -1]));
  expect(texts(dialog)).toContain(text);
});

test('the offer to unlock a room follows an unlocking that is confirmed late, and ends when the room is open', async () => {
  own(2, 100);
  const closed = hear('CLOSE_DIALOG');
  const dialog = await openPrefab('prefab/hall/prefab_unlock_room');
  dialog.get(FishUnLockRoom)!.updateView(room(1101, [10, 500], [0, -1]));
  const before = texts(dialog);
  // One step is done, so the price falls from 60 to 40. The 30 shells left don't cover it, and the
  // offer turns into a refill with the same number of texts.
  own(5, 30);
  dispatchEvent('NTF_UNLOCK_MUL_SUCCESS');
  advance(300);
  const rows = texts(dialog);
  expect([rows.length, rows]).toEqual([before.length, expect.arrayContaining(['40', '无法进入', '补充'])]);
  // The multiple now meets the room's minimum of 10, so the dialog has no purpose any more and
  // closes.
  own(10, 30);
  dispatchEvent('NTF_UNLOCK_MUL_SUCCESS');
  expect(closed).toHaveLength(1);
});

// ---- next multiple

describe('the drawer of the next multiple', () => {
  let drawer: GameUpgradeItem;
  // The position of the drawer when it is open; closed, it rests at -282.
  const OPEN = 40;
  const at = () => Math.round(drawer.imgBg.x);
  const earn = (conch: number) => {
    AccountModel.myUserInfo.conch = conch;
    dispatchEvent('NTF_UPDATE_USER_COIN', MY_ID);
  };
  /** Simulates the server's reply to an unlock. */
  const unlocked = (multiple: number, conch: number) => {
    own(multiple, conch);
    dispatchEvent('NTF_UNLOCK_MUL_SUCCESS');
    dispatchEvent('NTF_UPDATE_USER_COIN', MY_ID);
  };
  async function enter(conch: number): Promise<void> {
    own(2, conch);
    const node = await openPrefab('game/prefabVORN/prefab_game_upGrade_item');
    node.setPosition(52, 360);
    drawer = node.get(GameUpgradeItem)!;
    drawer.refreshView();
    advance(400);
  }

  // With 19 of 20 shells the bar stands at 0.95 and the drawer stays closed. The full price opens
  // it without a tap.
  test.each([
    [19, -282, 0.95, 'canNotUpNode'],
    [20, OPEN, 1, 'canUpNode'],
  ])('with %d shells and a price of 20, is at position %d', async (conch, x, progress, button) => {
    await enter(conch);
    expect([at(), find('processSchedule')!.get(ProgressBar)!.progress]).toEqual([x, progress]);
    expect([find('canUpNode')!.active, find('canNotUpNode')!.active]).toEqual([button === 'canUpNode', button !== 'canUpNode']);
    // A closed drawer has to be pulled out first, or its button could not be tapped.
    if (x !== OPEN) tap(find('tab')!);
    advance(400);
    const asked = hear('REQ_UNLOCK_MULTIPLE');
    tap(find(button)!);
    // The request is raised with too few shells as well, always for the next multiple, which is 5
    // after 2.
    expect(asked).toEqual([['REQ_UNLOCK_MULTIPLE', 5]]);
  });

  test('opens when the player can afford the price, but not again after the player has closed it', async () => {
    await enter(5);
    // A change of another player's coins arrives by the same event and must not disturb the
    // drawer.
    dispatchEvent('NTF_UPDATE_USER_COIN', MY_ID + 1);
    earn(20);
    advance(400);
    expect(at()).toBe(OPEN);
    tap(find('tab')!);
    advance(400);
    // The price of 20 is still covered, so nothing new has happened since the player closed the
    // drawer. It stays closed and only its mask shows that an unlock is possible.
    earn(25);
    advance(400);
    expect([at(), find('upMaskActionNode')!.active]).toEqual([-282, true]);
    // Falling below the price ends this state, so reaching 20 again opens the drawer once more.
    earn(3);
    expect(find('upMaskActionNode')!.active).toBe(false);
    earn(20);
    advance(400);
    expect(at()).toBe(OPEN);
  });

  test.each<[string, () => void, number]>([
    ['a second tap changes nothing', () => tap(find('tab')!), OPEN],
    ['a boss closes it', () => dispatchEvent('NTF_HIDE_UPGRADE_CONTENT'), -282],
    [
      'the last change counts',
      () => {
        dispatchEvent('NTF_HIDE_UPGRADE_CONTENT');
        earn(50);
      },
      OPEN,
    ],
  ])('can be changed while it opens: %s', async (_, meddle, end) => {
    await enter(0);
    const countdowns = hear('NTF_SET_BOSS_TIME_VISIBLE');
    tap(find('tab')!);
    // The drawer is still moving at this point, so the change meets a running animation.
    advance(100);
    meddle();
    advance(1000);
    expect(at()).toBe(end);
    // The boss countdown and the open drawer exclude each other, so the last event must match the
    // final position.
    expect(countdowns.at(-1)).toEqual(['NTF_SET_BOSS_TIME_VISIBLE', end !== OPEN]);
  });

  test('continues with the next multiple, and disappears after the last one', async () => {
    await enter(100);
    const heard = hear('NTF_REMOVE_NAVIGATE_ITEM', 'NTF_SET_BOSS_TIME_VISIBLE');
    unlocked(5, 30);
    advance(400);
    // After the 5 the drawer offers the 10, with its award of 400 beans and 30 of 40 shells.
    expect([drawer.nodeUpNum.text, drawer.beanNum.text, ...texts(find('processSchedule')!)]).toEqual([
      '10',
      '400',
      '30',
      '/',
      '40',
    ]);
    expect(heard.some(([name]) => name === 'NTF_REMOVE_NAVIGATE_ITEM')).toBe(false);
    heard.length = 0;
    // No step is left after 10, so the drawer goes away however many shells the player has, and
    // the boss countdown becomes visible.
    unlocked(10, 500);
    advance(400);
    expect(heard).toEqual([
      ['NTF_SET_BOSS_TIME_VISIBLE', true],
      ['NTF_REMOVE_NAVIGATE_ITEM', 'upGrade'],
    ]);
  });
});

// ---- gift

test.each([
  ['a tap', 1000, 1],
  ['nobody', 4900, 0],
  ['a timeout', 5100, 1],
])('the gift is claimed at most once: by %s', async (who, ms, times) => {
  const heard = hear('WEB_GET_NEW_PLAYER_GIFT_AWARD');
  await openPrefab('prefab/newHandGuide/prefab_new_player_gift_layer');
  // The gift is claimed by itself after 5 seconds, so 4900 ms are too early and 5100 ms are
  // enough.
  advance(ms);
  if (who === 'a tap') {
    tap({ x: 100, y: 600 });
    // The time runs past the automatic claim, which must not follow after a tap.
    advance(6000);
  }
  expect(heard).toHaveLength(times);
});

// The guide goes on in both cases, so a failed claim can't hold the player up. Only code 1 also
// closes the dialog.
test.each([
  [-20, ['NTF_HALL_GUIDE']],
  [1, ['NTF_CLOSE_NEW_PLAYER_GIFT_DIALOG', 'NTF_HALL_GUIDE']],
])('after a claim that ends with code %d, the game continues with %j', (code, raised) => {
  const heard = hear('NTF_CLOSE_NEW_PLAYER_GIFT_DIALOG', 'NTF_HALL_GUIDE', 'NTF_OPEN_AWARD_TASK');
  ParseWebMsgActive.sendNewPlayerGifGetAward({ code, reason: '' });
  expect(heard.map(([name]) => name)).toEqual(raised);
});
