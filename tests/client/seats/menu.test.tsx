/*
 * Tests the menu of a game room: the column of drawers at its left, and the panel that slides out
 * at its right. A test first calls enter, which opens a scripted room, fills the shared models and
 * refreshes the menu; room and menu then refer to that new room. After that it taps nodes or
 * dispatches events, moves the engine's time with advance, and compares node positions, model
 * fields and the messages collected by room.hear. The models are shared by the tests, so a test
 * sets the fields it depends on itself.
 */
import { beforeAll, describe, expect, it } from 'vitest';
import type { Node } from '#engine';
import { advance, find, tap, texts } from '#engine/testing';
import { ENUM_GIFT_PACK_TYPE, ENUM_SHOP_TYPE, KKGIFTPACKINFO, KKROOMINFO, KKUNLOCKMULINFO } from '#fish/Core/AppDef';
import { AppEvent } from '#fish/Core/AppEvent';
import { GameModel } from '#fish/Models/GameModel';
import { HallModel } from '#fish/Models/HallModel';
import { ViewModel } from '#fish/Models/ViewModel';
import { TcpManager } from '#fish/Net/Socket/TcpManager';
import { NavigateLayer } from '#fish/View/Game/NavigateLayer';
import { GiftPackItem } from '#fish/View/Hall/GiftPackItem';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { getReady, openRoom, type Room } from '../support/scriptedRoom.ts';
import { idOf } from '../support/seating.ts';

/**
 * The keys are the names by which events and ViewModel address a drawer, the values the paths of
 * its prefab. A node bears just the last part of the path, so
 * 'pointLottery/prefab_game_lottery_item' has to be shortened before it can be compared.
 */
const DRAWERS = {
  upGrade: 'prefab_game_upGrade_item',
  giftPack: 'prefab_game_gift_pack_item',
  pointLottery: 'pointLottery/prefab_game_lottery_item',
  getMoney: 'prefab_game_collar_bean_item',
  warHead: 'prefab_game_warhead_item',
};
const fileOf = (path: string): string => path.split('/').at(-1)!;
const drawerOf = ({ name }: Node): string | undefined => Object.entries(DRAWERS).find(([, path]) => fileOf(path) === name)?.[0];
const step = (multiple: number): KKUNLOCKMULINFO => Object.assign(new KKUNLOCKMULINFO(), { multiple });

let room: Room;
let menu: NavigateLayer;

beforeAll(getReady);

/** Opens the room for a player with this multiple. */
async function enter({ multiple = 1000, seat = 0, width = 1280, before = () => {} } = {}): Promise<void> {
  AccountModel.myUserInfo.multiple = multiple;
  room = openRoom({ seat, width });
  menu = find('navigateLayer')!.get(NavigateLayer)!;
  // Cleared before the lists are set, so that the refresh below builds the column from this data
  // and not from what the room opened with.
  menu.onClear();
  // With the default multiple of 1000 there is one higher step, 2000. A player who has 2000
  // already has none left.
  HallModel.multipleInfo = [step(100), step(1000), step(2000)];
  HallModel.setGiftPackList([offer({ subposition: 100 })]);
  // Runs after the default data is set and before the refresh, so a test can replace the data or
  // disturb the loading.
  before();
  menu.refreshView();
  // Loading needs both real promises and engine time: setImmediate lets pending promises settle,
  // then advance runs what waits for the next frames. Three rounds allow for loads that follow
  // from each other.
  for (let i = 0; i < 3; i++) {
    await new Promise(done => setImmediate(done));
    advance(50);
  }
}
const offer = (more: Partial<KKGIFTPACKINFO>): KKGIFTPACKINFO =>
  Object.assign(new KKGIFTPACKINFO(), { type: ENUM_GIFT_PACK_TYPE.rechargeOffer, ...more });

describe('the left column', () => {
  // Sorted by falling y, and y grows upwards, so the first entry is the topmost. An offer is not
  // in DRAWERS and is listed under the name of its node.
  const column = (): [name: string, x: number, y: number][] =>
    menu.node.children
      .filter(node => drawerOf(node) || node.get(GiftPackItem))
      .map((node): [string, number, number] => [drawerOf(node) ?? node.name, node.x, node.y])
      .sort((a, b) => b[2] - a[2]);

  it('has the drawers in the right order, and knows their positions', async () => {
    await enter();
    // The drawers are 96 apart, from 552 down to 168.
    expect(column()).toEqual([
      ['upGrade', 52, 552],
      ['giftPack', 52, 456],
      ['pointLottery', 52, 360],
      ['getMoney', 52, 264],
      ['warHead', 52, 168],
    ]);
    expect(ViewModel.getGameNaviItemPosByName('giftPack')).toEqual({ x: 52, y: 456 });
  });

  it('shows an offer if there is no higher multiple', async () => {
    await enter({ multiple: 2000 });
    expect(column().map(([name]) => name)).toEqual(['prefab_gift_pack', 'giftPack', 'pointLottery', 'getMoney', 'warHead']);
  });

  it('replaces the last multiple with an offer', async () => {
    await enter();
    // Just the top place changes hands: the offer takes over y = 552, and the four drawers below
    // keep their positions.
    dispatchEvent(AppEvent.NTF_REMOVE_NAVIGATE_ITEM, 'upGrade');
    advance(50);
    expect(column().map(([name, , y]) => [name, y])).toEqual([
      ['prefab_gift_pack', 552],
      ['giftPack', 456],
      ['pointLottery', 360],
      ['getMoney', 264],
      ['warHead', 168],
    ]);
  });

  it('avoids the corners of very wide windows', async () => {
    await enter({ width: 1600 });
    // Both sides move inwards by 50 here: the column from 52 to 102, and the handle by the same
    // distance from the right edge.
    expect([column()[0][1], menu.selectBtn.x]).toEqual([102, 1600 - 50 - menu.selectBtn.width / 2]);
  });

  it('is created once, even if the room is cleared while it is loading', async () => {
    // The first refresh is still loading when the menu is cleared, and enter then refreshes again.
    // If the late results of the first were added too, there would be more than five entries.
    await enter({ before: () => [menu.refreshView(), menu.onClear()] });
    expect(column()).toHaveLength(5);
  });
});

describe('the menu', () => {
  const panel = (): Node => menu.naviBg.node;

  it.each([
    [20, true],
    [30, false],
  ])('is open for a player with multiple %i: %s', async (multiple, open) => {
    await enter({ multiple });
    expect(panel().active).toBe(open);
  });

  it('opens, and closes with a tap on the sea', async () => {
    await enter();
    tap(menu.selectBtn);
    advance(300);
    expect([panel().active, panel().x, menu.arrowImg.node.scaleX]).toEqual([true, expect.closeTo(0), 1]);
    tap({ x: 600, y: 400 });
    // The panel stays active while it slides out and is switched off at the end of the movement,
    // so it has to be checked before and after the 300 ms.
    expect(panel().active).toBe(true);
    advance(300);
    expect([panel().active, menu.arrowImg.node.scaleX]).toEqual([false, -1]);
  });

  it.each([1280, 1600])('reaches the edge of a window with a width of %i, and its buttons are not covered', async width => {
    await enter({ width });
    tap(menu.selectBtn);
    advance(300);
    const handle = menu.selectBtn.worldBox();
    const button = find('btnSet')!.worldBox();
    expect(handle.x + handle.width).toBeCloseTo(width);
    expect(button.x + button.width).toBeLessThan(handle.x);
    expect(panel().worldBox().x).toBeLessThan(button.x);
  });

  it('has a clock', async () => {
    await enter();
    expect(texts(menu.node)).toContain('12:00');
    advance(61_000);
    expect(texts(menu.node)).toContain('12:01');
  });

  // Taps the handle just when the panel is closed, and waits for the slide to end so that the
  // button is hit at its final place.
  async function press(name: string): Promise<void> {
    if (!panel().active) tap(menu.selectBtn);
    advance(300);
    tap(find(name)!);
  }

  it('offers new players a gift when they leave for the first time', async () => {
    await enter({ before: () => HallModel.setGiftPackList([offer({ type: ENUM_GIFT_PACK_TYPE.beginer_welfare, red: 1 })]) });
    ViewModel.exitShowNoviceGift = true;
    // These lists fill up as messages are sent, so they are created before the button is pressed.
    // The first press asks for the gift and sends no second request; the next press does send it.
    const heard = [room.hear('WEB_GET_NOVICE_GIFT_PACK_INFO'), room.hear('REQ_GAME_FISH_METRIC')];
    await press('btnExit');
    expect(heard).toEqual([[2], []]);
    await press('btnExit');
    expect(heard).toEqual([[2], [null]]);
  });

  it('leads to the shop', async () => {
    await enter();
    const asked = room.hear('WEB_GET_HALL_SHOP_INFO');
    await press('btnShop');
    expect([asked.length, HallModel.shopContentType]).toEqual([1, ENUM_SHOP_TYPE.recommend]);
  });

  const { bean, recommend } = ENUM_SHOP_TYPE;
  // Reads the pending change of table: [1100, true] after a successful request, [-1, false] if
  // nothing is waiting.
  const waits = () => [HallModel.goToRoom, HallModel.silentChangeScene];
  async function change(beans: number, limits: [number, number][], connected = true) {
    await enter();
    HallModel.roomList = limits.map(beanLimit => Object.assign(new KKROOMINFO(), { room_id: 1100, beanLimit }));
    AccountModel.myUserInfo.bean = beans;
    // Chips count together with beans. 400 + 100 reaches the lower limit of 500, while 399 + 100 =
    // 499 misses it.
    GameModel.userList.get(idOf(0))!.userInfo.chip = 100;
    TcpManager.getInstance().getConnected = () => connected;
    // Set to another page first, so that a switch to the bean page can be noticed.
    HallModel.shopContentType = recommend;
    const heard = { quit: room.hear('REQ_QUIT_GAME'), prompts: room.hear('NTF_SHOW_PROMPT') };
    await press('btnChange');
    const prompts = heard.prompts.map(({ text }) => text);
    return { quit: heard.quit.length, prompts, shop: HallModel.shopContentType };
  }
  it.each([
    ['enough beans', 400, [[500, 1000]], { quit: 1, prompts: [], shop: recommend }, [1100, true]],
    ['too few beans', 399, [[500, 1000]], { quit: 0, prompts: ['游戏豆不足，无法换桌!'], shop: bean }, [-1, false]],
    ['no limit in the room', 0, [], { quit: 1, prompts: [], shop: recommend }, [1100, true]],
  ] as const)('changes the table only for players with enough beans: %s', async (_, beans, limits, heard, waiting) => {
    // The elements are evaluated in order, so waits() reads the models after the change has
    // finished.
    expect([await change(beans, limits as never), waits()]).toEqual([heard, waiting]);
  });
  it('can’t change the table without a connection or in a team', async () => {
    expect([(await change(900, [[500, 1000]], false)).quit, waits()]).toEqual([0, [-1, false]]);
    await enter();
    GameModel.isTeamRoom = true;
    const prompts = room.hear('NTF_SHOW_PROMPT');
    await press('btnChange');
    // Reset before the expectation, because a failure there would otherwise leave the flag set for
    // later tests.
    GameModel.isTeamRoom = false;
    expect([prompts.map(({ text }) => text), waits()]).toEqual([['您在小队中不可以换桌哦'], [-1, false]]);
  });
});
