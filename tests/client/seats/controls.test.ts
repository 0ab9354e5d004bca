import { beforeAll, beforeEach, describe, expect, it } from 'vitest';
import { type Node, now } from '#engine';
import { advance, find, hide, tap, texts } from '#engine/testing';
import { KKROOMINFO } from '#fish/Core/AppDef';
import { AppEvent } from '#fish/Core/AppEvent';
import { FishStorageModel } from '#fish/Models/FishStorageModel';
import { GameModel } from '#fish/Models/GameModel';
import { HallModel } from '#fish/Models/HallModel';
import { ViewModel } from '#fish/Models/ViewModel';
import { RoleInfo } from '#fish/View/Game/Role/RoleInfo';
import { RoleLayer } from '#fish/View/Game/RoleLayer';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { board, getReady, openRoom, type Room } from '../support/scriptedRoom.ts';
import { idOf } from '../support/seating.ts';

beforeAll(getReady);

let room: Room;
let layer: RoleLayer;
const controls = (): Node | null => find('prefab_game_change_battery');

function sit({ seat = 0, multiple = 2000, power = 1, powers = [1, 2, 3, 5] } = {}): void {
  room = openRoom({ seat });
  layer = find('roleLayer')!.get(RoleLayer)!;
  HallModel.roomList = [Object.assign(new KKROOMINFO(), { room_id: 1100, multiple: [100, 200, 500, 1000], power: powers })];
  Object.assign(AccountModel.myUserInfo, { multiple, power, nobleInfo: { level: 0, status: 0, exp: 0 } });
  HallModel.saveHallSwitch({ funs: { auto_shot_multiple: 70, build_battery_power: 100 } });
  const { userInfo } = GameModel.userList.get(idOf(seat))!;
  // without chips, the player would stop firing
  Object.assign(userInfo, { multiple, chip: 1e6 });
  board([]);
  layer.initPlayerInfo(seat, userInfo);
  GameModel.isAutoFire = false;
  FishStorageModel.autoFireLeftTime = ViewModel.autoFireTime = 600;
}
function open(): void {
  const place = GameModel.myRealSeat % 2;
  tap(layer.players.roles[place].get(RoleInfo)!.turretTouch);
  advance(100);
}
const press = (name: string): void => tap(find(name)!);
beforeEach(() => sit());

describe('the buttons around the player’s turret', () => {
  it.each([0, 3])('open for seat %i, and close with a tap beside them', seat => {
    sit({ seat });
    open();
    const { x, y } = layer.getTurretPos(seat)!;
    const buttons = ['btn_pow', 'btn_change', 'btn_del', 'btn_add', 'btn_auto_fire'].map(name => find(name)!.toWorld());
    for (const at of buttons) expect(Math.hypot(at.x - x, at.y - y - 4)).toBeCloseTo(126);
    const shots = room.hear('REQ_SHOT_BULLET');
    tap({ x: 640, y: 400 });
    expect([controls(), shots]).toEqual([null, []]);
  });

  it('don’t open for other turrets, or while another weapon is active', () => {
    layer.initPlayerInfo(1, GameModel.userList.get(idOf(1))!.userInfo);
    tap(layer.players.roles[1].get(RoleInfo)!.turretTouch);
    ViewModel.setPlayerArms(0, 1);
    open();
    expect(controls()).toBeNull();
  });

  const set = (value: Partial<{ canon_mul: number; canon_pow: number }>): void =>
    void Object.assign(GameModel.myBoardInfo, value);

  it.each([
    ['btn_add', 100, 2000, 200],
    ['btn_add', 1000, 2000, 100],
    ['btn_add', 200, 500, 500],
    ['btn_add', 500, 500, '已切换到您的最大倍率'],
    ['btn_add', 200, 300, 100],
    ['btn_add', 150, 2000, undefined],
    ['btn_del', 500, 500, 200],
    ['btn_del', 100, 500, '已切换到到该房间的最低倍率'],
    ['btn_del', 100, 1000, 1000],
    ['btn_del', 100, 2000, 1000],
  ])('change the multiple: %s at %i, with %i unlocked, leads to %s', (name, current, multiple, answer) => {
    sit({ multiple });
    set({ canon_mul: current });
    open();
    const heard = [room.hear('REQ_SWITCH_BARREL'), room.hear('NTF_SHOW_PROMPT')] as const;
    press(name);
    expect([...heard[0], ...heard[1].map(({ text }) => text)]).toEqual(answer === undefined ? [] : [answer]);
  });

  it.each([
    [3, [1, 2, 3, 5], [2, 3, 1]],
    [5, [1, 2, 3], [2, 3, 1]],
    [1, [1, 2, 3], ['您还未解锁更高的威力，快去大厅锻造吧']],
    [4, [1], ['当前房间不支持高倍威力']],
  ])('change the power for a player with power %i in a room with %j', (power, powers, answers) => {
    sit({ power, powers });
    set({ canon_pow: 1 });
    open();
    const heard = [room.hear('REQ_SWITCH_POWER'), room.hear('NTF_SHOW_PROMPT')] as const;
    for (const _ of answers) {
      press('btn_pow');
      set({ canon_pow: Number(heard[0].at(-1) ?? 1) });
      advance(500);
    }
    expect([...heard[0], ...heard[1].map(({ text }) => text)]).toEqual(answers);
  });

  it('accept one click in half a second', () => {
    open();
    const heard = room.hear('REQ_TURRET_LIST');
    press('btn_change');
    press('btn_change');
    expect(heard).toEqual([1]);
    advance(500);
    press('btn_change');
    expect(heard).toEqual([1, 1]);
  });
});

describe('auto fire', () => {
  const state = (): unknown[] => [GameModel.isAutoFire, ViewModel.autoFireTime, FishStorageModel.autoFireLeftTime];
  const switchIt = (): void => {
    press('btn_auto_fire');
    advance(500);
  };

  it.each([
    ['before the team’s game has begun', '小队大于两人才可以开始捕鱼', () => (GameModel.isTeamRoom = true)],
    ['with a harpoon', '已装载其他武器，无法使用自动开炮功能', () => ViewModel.setPlayerArms(0, 1)],
    ['with a warhead', '已装载弹头，无法使用自动开炮功能', () => ViewModel.setPlayerIsEquipWarhead(0, true)],
    [
      'before it is unlocked',
      '炮台倍率达到70即可开启该功能',
      () => {
        AccountModel.myUserInfo.multiple = 50;
        HallModel.saveHallSwitch({ funs: { auto_shot_multiple: 70 } });
      },
    ],
  ])('can’t be turned on %s', (_, text, arrange) => {
    open();
    arrange();
    const heard = room.hear('NTF_SHOW_PROMPT');
    switchIt();
    GameModel.isTeamRoom = false;
    expect([heard.map(prompt => prompt.text), GameModel.isAutoFire]).toEqual([[text], false]);
  });

  it('runs as long as there is time, and keeps the remaining time', () => {
    open();
    switchIt();
    expect(texts(controls()!)).toEqual(expect.arrayContaining(['开', '10:00']));
    advance(1000);
    expect(texts(controls()!)).toContain('09:59');
    switchIt();
    expect(texts(controls()!)).toContain('关');
    expect(texts(controls()!).filter(text => text.includes(':'))).toEqual([]);
    expect(state()).toEqual([false, 599, 599]);
  });

  it('ends when the time has run out, and the next attempt offers the month card', () => {
    FishStorageModel.autoFireLeftTime = 3;
    open();
    switchIt();
    advance(3000);
    expect(state()).toEqual([false, 0, 0]);
    expect(texts(controls()!)).toContain('关');
    advance(500);
    tap(find('close', find('prefab_auto_fire_time_tip')!)!);
    const offers = room.hear('WEB_GET_GIFT_INFO');
    switchIt();
    expect([offers, GameModel.isAutoFire]).toEqual([[{ type: 5, id: 15 }], false]);
  });

  it('keeps its time while the app is in the background, and stores it every second', () => {
    open();
    switchIt();
    hide(15_000);
    advance(1000);
    expect(state()).toEqual([true, 599, 599]);
  });

  it.each([
    ['a month card is bought', () => (HallModel.monthCardRemainTime = 1000)],
    ['a noble reaches level 6', () => Object.assign(AccountModel.myUserInfo.nobleInfo, { level: 6, status: 0 })],
  ])('becomes unlimited when %s, until that has ended', (_, buy) => {
    open();
    switchIt();
    buy();
    advance(1000);
    const isUnlimited = () => GameModel.isAutoFire && !texts(controls()!).some(text => text.includes(':'));
    expect(isUnlimited()).toBe(true);
    for (const event of ['NTF_ONE_DAY_END', 'NTF_UPDATA_NOBLE_LEVEL', 'NTF_MONTH_CARD_TIME_END', 'NTF_AUTO_FIRE'] as const) {
      dispatchEvent(event);
      expect(isUnlimited(), event).toBe(true);
    }
    HallModel.monthCardRemainTime = AccountModel.myUserInfo.nobleInfo.level = 0;
    dispatchEvent(AppEvent.NTF_MONTH_CARD_TIME_END);
    expect(GameModel.isAutoFire).toBe(false);
  });

  it('is paused during a mini-game, together with its time', () => {
    open();
    switchIt();
    advance(2000);
    dispatchEvent(AppEvent.NTF_PAUSE_ACTION, 0);
    const [, left] = state();
    advance(5000);
    expect(state()).toEqual([true, left, left]);
    dispatchEvent(AppEvent.NTF_AUTO_FIRE);
    advance(1000);
    expect(ViewModel.autoFireTime).toBe(Number(left) - 1);
  });

  it('stops at midnight and then has the time of the new day', () => {
    FishStorageModel.autoFireLeftTime = 100;
    open();
    switchIt();
    dispatchEvent(AppEvent.NTF_ONE_DAY_END);
    expect([...state(), FishStorageModel.goToGameTime]).toEqual([false, 600, 600, now()]);
  });

  it('stops when the privileges of a noble are frozen', () => {
    open();
    switchIt();
    AccountModel.myUserInfo.nobleInfo.status = 1;
    dispatchEvent(AppEvent.NTF_UPDATA_NOBLE_LEVEL);
    expect(GameModel.isAutoFire).toBe(false);
  });

  it.each([
    ['is cleared', () => layer.onClear()],
    ['ends', () => room.room.node.destroy()],
    ['has removed the player', () => layer.delPlayer(0)],
  ])('stores its remaining time when the room %s', (_, end) => {
    open();
    switchIt();
    advance(2000);
    const left = ViewModel.autoFireTime;
    end();
    advance(3000);
    expect([ViewModel.autoFireTime, FishStorageModel.autoFireLeftTime]).toEqual([left, left]);
  });
});
