import { beforeAll, describe, expect, it, vi } from 'vitest';
import { audio, type Node, now, resources, scene } from '#engine';
import { advance, find, key } from '#engine/testing';
import { ENUM_KICK_RESON, ENUM_TABLE_EVENT, KKROOMINFO, KKUSERTABLESTATUS } from '#fish/Core/AppDef';
import { AppEvent } from '#fish/Core/AppEvent';
import { FishStorageModel } from '#fish/Models/FishStorageModel';
import { GameModel } from '#fish/Models/GameModel';
import { HallModel } from '#fish/Models/HallModel';
import { ViewModel } from '#fish/Models/ViewModel';
import { onNextScene } from '#fish/Net/Socket/ParseTcpMsgGame';
import { KKFISHUSERINFO } from '#main/Core/BaseDef';
import { BaseEvent } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { board, getReady, openRoom, type Room, STEP } from '../support/scriptedRoom.ts';
import { idOf } from '../support/seating.ts';

beforeAll(getReady);

/** Replaces a layer of the room with a fake that records all calls. */
function scripted(node: Node | null, answers: Record<string, unknown> = {}): [string, ...any[]][] {
  const asked: [string, ...any[]][] = [];
  const layer = new Proxy({} as never, {
    get: (_, name) => answers[String(name)] ?? ((...args: unknown[]) => void asked.push([String(name), ...args])),
    has: () => true,
  });
  node!.components.unshift(layer);
  return asked;
}
/** Records the calls to the seats during `act`. The fake is removed before the engine updates the components. */
function seatsAsked({ room }: Room, act: () => void): [string, ...any[]][] {
  const asked = scripted(room.roleLayer);
  act();
  room.roleLayer!.components.shift();
  return asked;
}

describe('entering the room', () => {
  it.each([
    ['in time', 1850, false, []],
    ['too late', 2000, false, ['hall']],
    ['late, but files are still loading', 9000, true, []],
    ['too late even for that', 10_500, true, ['hall']],
  ])('leads back to the hall only if the player’s state arrives too late: %s', (_, ms, busy, left) => {
    const { hear } = openRoom();
    const loads = vi.spyOn(resources, 'busy', 'get').mockReturnValue(busy);
    const scenes = hear(BaseEvent.EVT_SCENE_CHANGE);
    advance(ms - 100);
    board([]);
    advance(1000);
    loads.mockRestore();
    expect(scenes).toEqual(left);
  });

  it('leads back to the hall if the room can’t be built', async () => {
    const { hear } = openRoom();
    const scenes = hear(BaseEvent.EVT_SCENE_CHANGE);
    const { load } = resources;
    resources.load = (path, kind, done) => load(path.includes('prefab_game') ? 'nowhere' : path, kind, done);
    scene.load('game');
    advance(200);
    resources.load = load;
    expect(scenes).toEqual(['hall']);
  });

  it('twice still starts only one timer', () => {
    const { room } = openRoom();
    let passes = 0;
    room.updateFish = () => void passes++;
    for (let i = 0; i < 2; i++) {
      dispatchEvent(AppEvent.NTF_CLEAR_GAME_LAYER);
      dispatchEvent(AppEvent.NTF_GOTO_GAME);
    }
    advance(STEP * 3);
    expect(passes).toBe(3);
  });

  it('on a new day restores the daily auto fire', () => {
    for (const [last, left, expected] of [
      [now() - 1000, 5, 5],
      [now() - 86_400_000, 5, 600],
      [null, 5, 600],
      [now() - 1000, null, 600],
    ]) {
      openRoom();
      FishStorageModel.goToGameTime = last;
      FishStorageModel.autoFireLeftTime = left;
      dispatchEvent(AppEvent.NTF_GOTO_GAME);
      expect(FishStorageModel.autoFireLeftTime).toBe(expected);
    }
  });
});

describe('players', () => {
  const event = (seat: number, eventType: ENUM_TABLE_EVENT, reason: ENUM_KICK_RESON | null = null): void =>
    dispatchEvent(AppEvent.NTF_TABLE_EVENT, Object.assign(new KKUSERTABLESTATUS(), { userId: idOf(seat), eventType, reason }));

  it('who are not at the table are ignored', () => {
    const opened = openRoom({ players: [0, 1] });
    const asked = seatsAsked(opened, () => {
      const u = idOf(3);
      dispatchEvent(AppEvent.NTF_UPDATE_USER_COIN, u);
      dispatchEvent(AppEvent.NTF_UPDATE_PALYER_MUL, u);
      dispatchEvent(AppEvent.NTF_CHANGE_ANTI_ADDICT_STATE, u);
      dispatchEvent(AppEvent.NTF_LOAD_ARMS, { u, t: 1 });
      dispatchEvent(AppEvent.NTF_REMOVE_ARMS, { u, m: 1 });
      dispatchEvent(AppEvent.NTF_SHOW_TL_TASK_AWARD, { award: { u, f: { c: 1 }, w: {} } });
      event(3, ENUM_TABLE_EVENT.table_event_user_info);
      event(3, ENUM_TABLE_EVENT.table_event_leave_table);
      // a known user without a seat
      GameModel.userList.set(u, new KKFISHUSERINFO());
      event(3, ENUM_TABLE_EVENT.table_event_kick_off);
      dispatchEvent(AppEvent.NTF_UPDATE_USER_COIN, idOf(1));
    });
    expect(asked.map(([name, seat]) => [name, seat])).toEqual([['onPlayerScore', 1]]);
    expect([...GameModel.userList.keys()]).toEqual([idOf(0), idOf(1)]);
  });

  it('keep their money if an award contains no total', () => {
    openRoom();
    const { userInfo } = GameModel.userList.get(idOf(0))!;
    Object.assign(userInfo, { chip: 500, conch: 70, exp: 9 });
    AccountModel.myUserInfo.conch = 70;
    const f = { c: 900, o: Number.NaN } as Record<string, number>;
    dispatchEvent(AppEvent.NTF_SHOW_TL_TASK_AWARD, { award: { u: idOf(0), f, w: {} } });
    expect([userInfo.chip, userInfo.conch, userInfo.exp]).toEqual([900, 70, 9]);
    expect(AccountModel.myUserInfo.conch).toBe(70);
  });

  it.each([
    ['a warhead before a harpoon', { wh: 2, as: 1 }, { state: 1, player: 0, whType: 2 }],
    ['the turret by default', {}, { state: 2, player: 0 }],
  ])('have one weapon at a time: %s', (_, weapons, expected) => {
    const { room, hear } = openRoom();
    const switched = hear(AppEvent.NTF_SWITH_WAR_HEAD_OR_TURRET);
    room.onPlayerBoard(0, { ...GameModel.myBoardInfo, ...weapons } as never);
    expect(switched).toEqual([expected]);
  });

  it.each([
    [ENUM_KICK_RESON.kick_reason_long_time_no_shot, 1, undefined, 0],
    [ENUM_KICK_RESON.kick_reason_long_time_no_shot, 0, undefined, 1],
    [ENUM_KICK_RESON.kick_reason_system_dissolve, 1, AppEvent.EVT_GET_USER_INFO, 0],
    [ENUM_KICK_RESON.kick_reason_system_maintain, 0, BaseEvent.NTF_QUIT_GAME, 0],
    [ENUM_KICK_RESON.kick_reason_team_close, 0, AppEvent.EVT_GET_USER_INFO, 0],
  ])('who are removed for reason %i from seat %i get the right message', (reason, seat, leads, idle) => {
    const { hear } = openRoom();
    const boxes = hear(BaseEvent.VIEW_OPEN_COMMONERROR);
    const warnings = hear(AppEvent.VIEW_OPEN_LONG_TIME_NO_SHOT);
    for (const id of [0, 1, 2, 3]) GameModel.setTablePlayerInfo(idOf(id), { user_id: idOf(id) } as never);
    event(seat, ENUM_TABLE_EVENT.table_event_kick_off, reason);
    expect(GameModel.userList.has(idOf(seat))).toBe(false);
    expect([boxes.length, warnings.length]).toEqual([leads ? 1 : 0, idle]);
    if (!leads) return;
    const left = hear(leads);
    boxes[0].call!();
    expect(left).toHaveLength(1);
  });
});

describe('the player’s turret', () => {
  it.each([
    ['changes to the unlocked multiple', 300, 100, [300]],
    ['does not change if the room doesn’t have the unlocked multiple', 5000, 100, []],
    ['does not change to a lower multiple', 300, 500, []],
  ])('%s', (_, unlocked, current, sent) => {
    const { hear } = openRoom();
    board([]);
    HallModel.roomList = [Object.assign(new KKROOMINFO(), { room_id: 1100, multiple: [50, 300, 1000] })];
    AccountModel.myUserInfo.multiple = unlocked;
    GameModel.myBoardInfo.canon_mul = current;
    const switched = hear(AppEvent.REQ_SWITCH_BARREL);
    dispatchEvent(AppEvent.NTF_UNLOCK_MUL_SUCCESS);
    expect(switched).toEqual(sent);
  });

  it.each([
    [true, 50, [false]],
    [true, 49, []],
    [false, 50, []],
  ])('loses the sign for having no money when there are enough chips (sign: %s, chips: %i)', (icon, chips, sent) => {
    const { hear } = openRoom();
    HallModel.roomList = [Object.assign(new KKROOMINFO(), { room_id: 1100, multiple: [50, 300] })];
    ViewModel.isShowBankruptIcon = icon;
    ViewModel.myCurShowChip = chips;
    const told = hear(AppEvent.REQ_BANKRUPT_MSG);
    dispatchEvent(AppEvent.NTF_UPDATE_USER_COIN, idOf(0));
    expect(told).toEqual(sent);
  });
});

describe('the sea', () => {
  const next = (id: number): void => {
    onNextScene({ start_ms: id * 10, end_ms: 1e6, uptime: 0, map: { id, fishs: [] } });
    advance(200);
  };
  const temple = (): number => find('otherBg')!.children.length;
  const sea = (): Node => find('bgSprite')!;

  it('changes to the temple and back, and auto fire continues each time', () => {
    const { hear } = openRoom();
    const resumed = hear(AppEvent.NTF_AUTO_FIRE);
    board([], { map: 4 });
    advance(200);
    next(5);
    advance(3000);
    expect([temple(), sea().scaleX, resumed.length]).toEqual([1, 1.5, 1]);
    next(4);
    advance(4100);
    expect([temple(), sea().scaleX, sea().x, Math.round(sea().opacity), resumed.length]).toEqual([0, 1, 640, 255, 2]);
  });

  it.each([2, 5])('of map %i is loaded before the room is shown, or the room opens without it after some time', map => {
    const { load } = resources;
    let arrive = (): void => {};
    const held = vi.spyOn(resources, 'load').mockImplementation((path, ...rest) => {
      if (/bgVORN|SeaTemple/.test(path)) arrive = () => load(path, ...rest);
      else load(path, ...rest);
    });
    const covered: boolean[] = [];
    for (const comes of [true, false]) {
      openRoom();
      board([], { map });
      advance(1500);
      covered.push(!!find('cover'));
      if (comes) arrive();
      advance(600);
      covered.push(!!find('cover'));
      advance(3000);
      covered.push(!!find('cover'));
    }
    held.mockRestore();
    expect(covered).toEqual([true, false, false, true, true, false]);
  });

  it('is at its normal position when a player comes back to another map', () => {
    openRoom();
    board([], { map: 4 });
    advance(200);
    next(5);
    advance(1000);
    board([], { map: 2 });
    advance(3000);
    expect([temple(), sea().scaleX, sea().x, sea().opacity, sea().children.length]).toEqual([0, 1, 640, 255, 1]);
  });

  it('continues to change even if the next one comes too early', () => {
    openRoom();
    board([], { map: 1 });
    advance(200);
    next(2);
    advance(1000);
    next(3);
    advance(3200);
    expect([sea().x, sea().children.length, sea().children[0].x]).toEqual([640, 1, 0]);
  });

  it('gets dark only for the player’s own harpoon', () => {
    openRoom();
    board([]);
    for (const [seat, opacity] of [
      [1, 255],
      [0, 125],
    ]) {
      dispatchEvent(AppEvent.NTF_LOAD_ARMS, { u: idOf(seat), t: 1 });
      advance(400);
      expect(Math.round(sea().opacity)).toBe(opacity);
    }
    dispatchEvent(AppEvent.NTF_RECONNECT_SUCCESS);
    expect(sea().opacity).toBe(255);
  });
});

it('the back key requests the summary of the stay', () => {
  const { hear } = openRoom();
  const asked = hear(AppEvent.REQ_GAME_FISH_METRIC);
  key('back');
  expect(asked).toHaveLength(1);
});

it('the voice of the first guide is not played twice at the same time', () => {
  openRoom();
  const begun = vi.spyOn(audio, 'playEffect');
  const ended = vi.spyOn(audio, 'stopEffect');
  for (let i = 0; i < 2; i++) dispatchEvent(AppEvent.NTF_SHOW_GAME_FIRE_GUIDE);
  advance(100);
  expect(begun).toHaveBeenCalledTimes(2);
  expect(ended).toHaveBeenCalledWith(begun.mock.results[0].value);
  vi.restoreAllMocks();
});
