/*
 * Checks the rules of the table: choosing a multiple, money, seats, the room clock, hint bubbles,
 * limits and resets. The models are singletons, so each test starts from a reset table, one known
 * room and a clock that stands still until `time` is changed. The helpers `seat` and `board` then
 * add players and turrets directly to the lists that the getters search.
 */
import { afterAll, beforeEach, expect, test } from 'vitest';
import { setClock } from '#engine';
import { KKFISHUSERINFO, KKUSERINFO } from '#main/Core/BaseDef';
import { AccountModel } from '#main/Models/AccountModel';
import { hear } from '#main/testing';
import {
  ENUM_GAME_BUBBLE_TYPE,
  KKFISHFROZENINFO,
  KKFISHPLAYERINFO,
  KKPLAYERBOARDINFO,
  KKROOMINFO,
  KKSCENETIME,
  KKSTARTGAMEINFO,
} from '../Core/AppDef.ts';
import { GameModel } from './GameModel.ts';
import { HallModel } from './HallModel.ts';
import { ViewModel } from './ViewModel.ts';

const ME = 7;
const OTHER = 3;
let time = 0;

const seat = (userId: number, seatId: number, user: Partial<KKUSERINFO> = {}) =>
  GameModel.userList.set(
    userId,
    Object.assign(new KKFISHUSERINFO(), { seatId, userInfo: Object.assign(new KKUSERINFO(), user) }),
  );
/**
 * Add one board per player: the lookup returns the first match, so a second one would not be seen.
 */
const board = (player_id: number, canon_mul: number, canon_pow = 1) =>
  GameModel.allPlayerBoardInfo.push(Object.assign(new KKPLAYERBOARDINFO(), { player_id, canon_mul, canon_pow }));

beforeEach(() => {
  time = 1_700_000_000_000;
  setClock({ now: () => time });
  GameModel.reset();
  AccountModel.myUserInfo = Object.assign(new KKUSERINFO(), { user_id: ME, bean: 1000 });
  HallModel.roomList = [Object.assign(new KKROOMINFO(), { room_id: 1100, multiple: [50, 70, 100], power: [1, 2] })];
  // Set after the reset, because the setter also derives `myRealSeat`, which the reset puts back
  // to −1.
  GameModel.startGameInfo = Object.assign(new KKSTARTGAMEINFO(), { room_id: 1100, seat_no: 2 });
});
afterAll(() => setClock(null));

// Steps wrap around within the unlocked multiples. Going up from 70 with 70 unlocked, the next is
// 100, which is too high, so the result is 50. Going down from 50 leads to the unlocked multiple,
// but to 100 at most. With nothing else unlocked, or a current multiple that isn't in the list, it
// is null.
test.each([
  // direction, current, unlocked, result
  [1, 50, 70, 70],
  [1, 70, 70, 50],
  [1, 100, 70, 50],
  [1, 50, 50, null],
  [-1, 70, 70, 50],
  [-1, 50, 70, 70],
  [-1, 50, 50, null],
  [-1, 50, 200, 100],
  [1, 60, 100, null],
])('step %i from multiple %i, with multiple %i unlocked, leads to %s', (direction, current, multiple, result) => {
  seat(ME, 2, { multiple });
  board(ME, current);
  expect(GameModel.getMul(direction, 1)).toBe(result);
});

// The limit is chips / factor / power, rounded down. 160 chips with factor 2 give 80; the first
// multiple above that is 100, so the one before it, 70, is chosen. With 30 chips even 50 is too
// high, and nothing precedes it.
test.each([
  // chips, factor, power, result
  [80, 1, 1, 70],
  [160, 2, 1, 70],
  [160, 1, 2, 70],
  [30, 1, 1, null],
])('%i chips with a cost factor of %i and power %i are enough for multiple %s', (chips, factor, power, result) => {
  seat(ME, 2);
  // The two amounts add up to `chips`, because other players pay from chips and beans together.
  seat(OTHER, 1, { chip: chips - 10, bean: 10 });
  board(ME, 100, power);
  board(OTHER, 100, power);
  ViewModel.myCurShowChip = chips;
  expect(GameModel.getMul(0, factor)).toBe(result);
  // the chips of this client's player don't matter for other players
  ViewModel.myCurShowChip = 0;
  expect(GameModel.getMul(0, factor, OTHER)).toBe(result);
});

test('players can spend their chips and beans', () => {
  seat(ME, 2, { chip: 5, bean: 1 });
  seat(OTHER, 1, { chip: 20, bean: 300 });
  // The own beans come from the account (1000 + 5), so the 1 in the seat list is ignored. Player
  // 99 isn't seated and has 0.
  expect([ME, OTHER, 99].map(id => GameModel.getUserBeanNum(id))).toEqual([1005, 320, 0]);
});

test('a seat belongs to the player who took it last', () => {
  seat(OTHER + 100, 1);
  seat(OTHER, 1);
  expect([0, 1].map(GameModel.getUserIdByRealSeat, GameModel)).toEqual([0, OTHER]);
  // Only this player gets table info, so the check drops the other one, and the seat falls back to
  // the player who remains.
  GameModel.setTablePlayerInfo(OTHER + 100, new KKFISHPLAYERINFO());
  GameModel.checkUserListValid();
  expect(GameModel.getUserIdByRealSeat(1)).toBe(OTHER + 100);
});

test.each([
  [1, [false, false, true, true]],
  [2, [true, true, false, false]],
])('the seats opposite of seat %i are %j', (seat_no, opposite) => {
  GameModel.startGameInfo = Object.assign(new KKSTARTGAMEINFO(), { seat_no });
  expect([0, 1, 2, 3].map(GameModel.bMyOppsidePlayer)).toEqual(opposite);
});

test('a frozen fish stops exactly as long as the freeze lasts', () => {
  GameModel.sceneTime = Object.assign(new KKSCENETIME(), { uptime: 20_000 });
  GameModel.boardNowTime = time;
  // The freeze starts at 20 000 on the room clock. After 500 ms the total is 500 + 1000 from
  // earlier freezes; from 3000 ms on it stays at 3000 + 1000. At exactly 3000 ms the fish is
  // already free.
  const freeze = { fishId: 5, uptime: 20_000, duration: 3000, historyTime: 1000 };
  GameModel.addFrozenFish(Object.assign(new KKFISHFROZENINFO(), freeze));
  const at = (ms: number) => {
    time = GameModel.boardNowTime + ms;
    return [GameModel.passTime, GameModel.getFishFrozenTime(5), GameModel.getFishIsFrozen(5)];
  };
  expect(at(500)).toEqual([20_500, 1500, true]);
  expect(at(3000)).toEqual([23_000, 4000, false]);
  expect(at(9000)).toEqual([29_000, 4000, false]);
  expect(GameModel.getFishFrozenTime(6)).toBe(0);
});

test('the newest hint bubble is shown, and the previous one when it closes', () => {
  const { wish, fishing } = ENUM_GAME_BUBBLE_TYPE;
  const heard = hear('NTF_UPDATE_GAME_BUBBLE', 'NTF_GAME_BUBBLE_VISIBLE');
  GameModel.addGameBubbleType(wish);
  GameModel.addGameBubbleType(fishing);
  // Adding a type again moves it to the front instead of listing it twice.
  GameModel.addGameBubbleType(wish);
  GameModel.removeGameBubbleType(wish, true);
  // Removed silently, so the hiding event comes only from the explicit check below.
  GameModel.removeGameBubbleType(fishing, false);
  GameModel.checkUpdateGameBubble();
  const shown = [wish, fishing, wish, fishing].map(type => ['NTF_UPDATE_GAME_BUBBLE', type]);
  expect(heard).toEqual([...shown, ['NTF_GAME_BUBBLE_VISIBLE', false]]);
});

test.each([
  [{ rest: true, antia: true }, true, [['VIEW_OPEN_ADDIT_TIME_LIMIT', null]]],
  [{ antia: true, antiatype: 3 }, true, [['NTF_OPEN_APPOINT_DIALOG', 3]]],
  [{}, false, []],
])('with the healthy-play limits %j, the player is stopped: %s', (limits, held, events) => {
  const heard = hear('VIEW_OPEN_ADDIT_TIME_LIMIT', 'NTF_OPEN_APPOINT_DIALOG');
  board(ME, 50);
  // This needs the board added above: without one, `myBoardInfo` returns a new object on each read
  // and the limits would be lost.
  Object.assign(GameModel.myBoardInfo, limits);
  // Read it just once, since each read dispatches the event again. In the first case both limits
  // are set, and `rest` wins.
  expect(GameModel.myAntiLimit).toBe(held);
  expect(heard).toEqual(events);
});

test('a reconnection keeps the players, but a reset does not', () => {
  seat(ME, 2);
  board(ME, 50);
  GameModel.isAutoFire = true;
  GameModel.treasureInfo.times = 4;
  GameModel.reconnectResetData();
  // The multiple is −1 because the boards were cleared, while seats and players are kept.
  expect([GameModel.userList.size, GameModel.myRealSeat, GameModel.myCurMul, GameModel.isAutoFire]).toEqual([1, 2, -1, false]);
  GameModel.reset();
  expect([GameModel.userList.size, GameModel.myRealSeat, GameModel.getMyRoomId()]).toEqual([0, -1, -1]);
  // `treasureInfo` belongs to neither group of reset fields, so it survives both calls.
  expect(GameModel.treasureInfo.times).toBe(4);
});
