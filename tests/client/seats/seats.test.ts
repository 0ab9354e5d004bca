/*
 * Tests what RoleLayer shows at the four seats of a table: invitations, money, healthy-play marks
 * and the details of a player with the emojis to throw. Each test gets a new room and layer;
 * seatAt then puts a player on a seat by changing the user in GameModel and handing the same
 * object to the layer. Results are read from the nodes, from ViewModel and from messages recorded
 * by room.hear. Prefabs take some engine time to appear, hence the short advance after most
 * actions.
 */
import { beforeAll, beforeEach, describe, expect, it } from 'vitest';
import { type Node, scene, touch, view } from '#engine';
import { advance, find, tap, texts } from '#engine/testing';
import { FishFuncOpen } from '#fish/Common/FishFuncOpen';
import { KKPLAYERBOARDINFO } from '#fish/Core/AppDef';
import { GameModel } from '#fish/Models/GameModel';
import { HallModel } from '#fish/Models/HallModel';
import { ViewModel } from '#fish/Models/ViewModel';
import { RoleEiAction } from '#fish/View/Game/Role/RoleEiAction';
import { RoleInfo } from '#fish/View/Game/Role/RoleInfo';
import { RoleLayer } from '#fish/View/Game/RoleLayer';
import type { KKUSERINFO } from '#main/Core/BaseDef';
import { AccountModel } from '#main/Models/AccountModel';
import Heart from '#res/game/prefabVORN/prefab_biaoqing_aixin';
import { getReady, openRoom, type Room } from '../support/scriptedRoom.ts';
import { idOf } from '../support/seating.ts';

beforeAll(getReady);

let room: Room;
let layer: RoleLayer;
const panel = (seat: number): RoleInfo => layer.players.roles[seat].get(RoleInfo)!;
/**
 * The user has to be in GameModel.userList already. Values in more come last and so override the
 * defaults, and the 50 ms give the turret and the portrait time to load.
 */
const seatAt = (seat: number, more: Partial<KKUSERINFO> = {}): void => {
  const { userInfo } = GameModel.userList.get(idOf(seat))!;
  Object.assign(userInfo, { battery: 1, nick: `player ${seat}`, tamsu_id: 880_000 + seat }, more);
  layer.initPlayerInfo(seat, userInfo);
  advance(50);
};
beforeEach(() => {
  room = openRoom();
  layer = find('roleLayer')!.get(RoleLayer)!;
});

describe('an empty seat', () => {
  const invites = (): boolean[] => layer.players.waitIcons.map(icon => icon.node.active);

  it('shows an invitation for ten seconds', () => {
    expect([invites(), layer.players.roles.some(role => role.active)]).toEqual([[true, true, true, true], false]);
    advance(1000);
    expect(layer.players.waitIcons[0].node.opacity).toBeGreaterThan(200);
    // Together with the second above this makes 10.1 s, just past the ten seconds.
    advance(9100);
    expect(invites()).toEqual([false, false, false, false]);
  });

  it('hides the invitation when a player sits down, and shows it again when the player leaves', () => {
    seatAt(1);
    expect([invites()[1], layer.players.roles[1].active]).toEqual([false, true]);
    const heard = [room.hear('NTF_DEL_PLAYER_BROKEN_ICON'), room.hear('NTF_DELETE_MIN_GAME_BIGO')];
    // The mini game flag is kept per seat, so it has to be cleared when the player leaves, or the
    // next player there would inherit it.
    GameModel.setCommonMiniGameIn(1, true);
    layer.delPlayer(1);
    expect([invites()[1], layer.players.roles[1].active, GameModel.getCommonMiniGameIn(1)]).toEqual([true, false, false]);
    expect(heard).toEqual([[1], [1]]);
    seatAt(1);
    // The invitation that came back with delPlayer was counting its ten seconds when the seat was
    // taken again. The end of that time must not affect the new player.
    advance(10_000);
    expect([invites()[1], layer.players.roles[1].active]).toEqual([false, true]);
  });
});

describe('money', () => {
  it('is exact at the player’s seat and abbreviated at others', () => {
    // The beans of the player's own seat come from AccountModel, those of the others from their
    // user info. So seat 0 shows 125,000 + 860, and seat 1 shows 300,000 + 86,000 = 386,000,
    // written as 38.6 times 万 (10,000).
    AccountModel.myUserInfo.bean = 860;
    seatAt(0, { chip: 125_000, conch: 366 });
    seatAt(1, { chip: 300_000, bean: 86_000, conch: 1208 });
    expect([panel(0), panel(1)].flatMap(({ lblChip, lblConch }) => [lblChip.text, lblConch.text])).toEqual([
      '125,860',
      '366',
      '38.6万',
      '1208',
    ]);
    // ViewModel keeps the plain number and not the formatted text.
    expect(ViewModel.myCurShowChip).toBe(125_860);
  });

  it('is unchanged if an amount is missing', () => {
    AccountModel.myUserInfo.bean = 0;
    seatAt(0, { chip: 500, conch: 5 });
    // None of these is a usable amount, so the labels and ViewModel have to keep the last good
    // values, 500 and 5.
    for (const amount of [undefined, Number.NaN, Number.POSITIVE_INFINITY]) {
      layer.onPlayerScore(0, { ...GameModel.userList.get(idOf(0))!.userInfo, conch: amount as number });
      panel(0).setChipNum(amount as number);
    }
    expect([panel(0).lblChip.text, panel(0).lblConch.text, ViewModel.myCurShowChip]).toEqual(['500', '5', 500]);
  });
});

describe('a healthy-play mark', () => {
  // Looks at the names of the layer's direct children, where a mark of either kind would be found.
  const marks = (): string[] => layer.node.children.map(({ name }) => name).filter(name => /Rest|fangchenmi/.test(name));
  const limit = (rest: boolean, antia: boolean): void =>
    layer.onPlayerAntiAddict(0, Object.assign(new KKPLAYERBOARDINFO(), { rest, antia }));

  it.each([
    [true, true, ['prefab_Rest']],
    [false, true, ['prefab_fangchenmi']],
    [false, false, []],
  ])('shows a break (%s) or another limit (%s)', (rest, antia, shown) => {
    // A break is shown first, so each row also tests the change from an existing mark. If both
    // flags are set, the break wins.
    limit(true, false);
    advance(50);
    limit(rest, antia);
    advance(50);
    expect(marks()).toEqual(shown);
  });

  it('is not shown after the limit has ended', () => {
    limit(true, false);
    // No time passes between the two calls, so the mark is still loading when the limit ends and
    // must not appear afterwards.
    limit(false, false);
    advance(50);
    expect(marks()).toEqual([]);
  });

  it('removes the sign for having no money, so that the player can get relief again', () => {
    // Two ways to lose the sign, both for the player's own seat 0: a break begins, or the player
    // leaves.
    for (const end of [() => limit(true, false), () => layer.delPlayer(0)]) {
      ViewModel.isShowBankruptIcon = true;
      end();
      expect(ViewModel.isShowBankruptIcon).toBe(false);
    }
    ViewModel.isShowBankruptIcon = true;
    // Another player who leaves has no influence on the player's own sign.
    layer.delPlayer(1);
    expect(ViewModel.isShowBankruptIcon).toBe(true);
  });
});

describe("a player's details", () => {
  const details = (): Node | null => find('prefab_game_userinfo');
  // Finds the first emoji by its place in the prefab: the last child of the window holds the list.
  // A change to that layout has to be repeated here.
  const heart = (): Node => details()!.children[0].children.at(-1)!.children[0];
  const open = (seat = 1): void => {
    tap(panel(seat).headNode);
    advance(50);
  };
  beforeEach(() => {
    for (const seat of [0, 1]) seatAt(seat);
    open();
  });

  it('open at the portrait, and close with a tap on the sea', () => {
    expect(texts(details()!)).toEqual(expect.arrayContaining(['player 1', '880001']));
    // The bar belongs to the seat and not to the sea, so a tap on it closes nothing.
    tap(panel(1).roleBar);
    expect(details()!.active).toBe(true);
    tap({ x: 640, y: 360 });
    expect(details()!.active).toBe(false);
    open();
    expect(details()!.active).toBe(true);
    // A tap on the sea merely hides the window, which can be opened again; when its player leaves,
    // the node is removed.
    layer.delPlayer(1);
    expect(details()).toBeNull();
  });

  it('stay open when another finger is lifted that was already on the sea', () => {
    const sea = { x: 640, y: 360 };
    // Closes the window opened by beforeEach. Finger 9 then goes down while it is closed, and the
    // window opens before that finger is lifted. Just a touch that begins after the opening may
    // close it.
    tap(sea);
    touch.start(9, sea);
    advance(50);
    open();
    touch.end(9, sea);
    expect(details()!.active).toBe(true);
    tap(sea);
    expect(details()!.active).toBe(false);
  });

  it.each([0, 1, 2, 3])('are completely visible for the player at seat %i', seat => {
    seatAt(seat);
    open(seat);
    const { x, y, width, height } = panel(seat).roleDetail!.worldBox();
    // The smallest of the distances to the four edges: if this one is positive, the whole window
    // is inside the view.
    expect(Math.min(x, y, view.width - x - width, view.height - y - height)).toBeGreaterThan(0);
  });

  it('show the number of cards, or the price in shells', () => {
    const shown = (): string[] => texts(heart());
    // Without cards the price of 2 is shown. Three cards replace it by their number, and a count
    // of 0 brings the price back, with the window open all the time.
    expect(shown()).toEqual(['2']);
    HallModel.setPlayerProp(idOf(0), { ei1: 3 });
    expect(shown()).toEqual(['3']);
    HallModel.setPlayerProp(idOf(0), { ei1: 0 });
    expect(shown()).toEqual(['2']);
  });

  it('can only be used to throw unlocked emojis', () => {
    const heard: unknown[][] = [room.hear('REQ_USE_EMOJI'), room.hear('NTF_SHOW_PROMPT')];
    const thrown = (): unknown[] => {
      tap(heart().children[0]);
      // Empties the recorded lists in place, because room.hear goes on adding to the same arrays.
      // Each throw thus reports just its own messages.
      return heard.flatMap(list => list.splice(0));
    };
    AccountModel.myUserInfo.multiple = 50;
    HallModel.saveHallSwitch({ funs: { emoji_interact: 70 } });
    expect(thrown()).toEqual([{ text: '炮台倍率达到70即可开启该功能' }]);
    // The function needs a multiple of 70 and the player has 50, so the first throw ends in a
    // prompt; this call unlocks it.
    FishFuncOpen.setCurFuncOpen(70);
    expect(thrown()).toEqual([{ t: idOf(1), k: 'ei1' }]);
    // Makes the player whose details are open the player's own account, which may not be a target.
    AccountModel.myId = idOf(1);
    expect(thrown()).toEqual([{ text: '无法对自己使用表情' }]);
  });
});

it('an emoji explodes where it lands', () => {
  const node = Heart();
  scene.root.add(node);
  const emoji = node.get(RoleEiAction)!;
  emoji.refreshView({ key: 'ei1', costNum: 2, actRes: '', audioReds: '' });
  expect([emoji.fly.active, emoji.boom.active]).toEqual([true, false]);
  emoji.showBoom();
  // The change from flight to explosion takes some engine time, and the scraps are clearly visible
  // after 200 ms.
  advance(200);
  expect([emoji.fly.active, emoji.boom.active]).toEqual([false, true]);
  expect(find('scrap1', node)!.opacity).toBeGreaterThan(100);
});
