/*
 * Checks HallModel together with the models that it reads and changes, above all AccountModel,
 * GameModel, GameConfig and ViewModel. They are shared by all tests, so the first `beforeEach`
 * sets up the configuration, the player and the location again, and resets the game and the hall.
 * A test then writes its data straight into the models, calls HallModel, and compares return
 * values, changed models or the events that `hear` has recorded. Several answers are often
 * collected in one array, whose order matches the expected one.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { ENUM_SELF_LOCATION, KKCOMMONEVENT, KKFISHUSERINFO, KKUSERINFO } from '#main/Core/BaseDef';
import { AccountModel } from '#main/Models/AccountModel';
import { BaseModel } from '#main/Models/BaseModel';
import { OnlineParams } from '#main/OnlineParams';
import { hear } from '#main/testing';
import { GameConfig } from '../Config/GameConfig.ts';
import { NobilityConfig } from '../Config/NobilityConfig.ts';
import {
  ACTIVEPAGE,
  ENUM_HORN_TYPE,
  ENUM_ROOM_ID,
  FISHINGINFO,
  KKEXCCFG,
  KKEXCINFO,
  KKGIFTPACKINFO,
  KKMAIL,
  KKROOMINFO,
  KKSTARTGAMEINFO,
  ONLINEGIFTMONEYINFO,
  ONLINELISTITEM,
} from '../Core/AppDef.ts';
import type { HornContent } from '../Net/Socket/game/types.ts';
import type { WishItem, WishRecord } from '../Net/Web/fortune/types.ts';
import { FishStorageModel } from './FishStorageModel.ts';
import { GameModel } from './GameModel.ts';
import { HallModel } from './HallModel.ts';
import { ViewModel } from './ViewModel.ts';

const ME = 7;
/**
 * A function, because `beforeEach` replaces the user. A constant would still refer to the previous
 * object.
 */
const user = () => AccountModel.myUserInfo;

beforeEach(() => {
  NobilityConfig.init();
  GameConfig.initGiftPackRes();
  // Only these props are known. Other keys, such as `secret` and `unknown` below, read as 0 even
  // after an amount was set.
  GameConfig.propInfo = ['o', 'c', 'ws'].map(key => ({ key, name: key }));
  AccountModel.overseas = 0;
  OnlineParams.inReview = false;
  // The amounts differ from each other, so the award tests can tell an untouched amount from a
  // mixed-up one.
  AccountModel.myUserInfo = Object.assign(new KKUSERINFO(), { user_id: ME, conch: 1, chip: 2, exchange_card: 5, multiple: 2 });
  BaseModel.myLocation = ENUM_SELF_LOCATION.hall;
  GameModel.reset();
  // The reset doesn't cover everything: `prizePoolNum` survives it, as a test below shows.
  HallModel.reset();
});

describe('rooms and multiples', () => {
  // The first multiple is also the one that unlocks the room, so the list has to start with the
  // lowest. An `off` of 1 closes the room.
  const room = (room_id: number, multiple: number[], off = 0) =>
    Object.assign(new KKROOMINFO(), {
      room_id,
      room_name: `${room_id}`,
      multiple,
      off,
      enter_condition: { min_multiple: multiple[0] },
    });
  // Runs after the outer `beforeEach`, so it fills a model that has just been reset.
  beforeEach(() => {
    // Groups of three: multiple, price in shells, award in beans. The multiples have to ascend,
    // because the model takes the last step as the highest one and the first greater step as the
    // next one.
    const steps = [1, 0, 0, 2, 10, 100, 5, 20, 200, 10, 50, 500];
    for (let i = 0; i < steps.length; i += 3)
      HallModel.multipleInfo.push({ multiple: steps[i], conch: steps[i + 1], awardBean: steps[i + 2] });
    // The rooms are out of order, and room 2 is closed.
    HallModel.roomList = [room(3, [50, 100]), room(1, [1, 2, 5, 10]), room(2, [10, 20, 50], 1)];
  });

  test.each([
    [2, 10, 70, 700],
    [3, 10, 70, 700],
    [0, 2, 10, 100],
    [2, 7, 0, 0],
    [10, 10, null, null],
    [12, 20, null, null],
  ])('unlocking all multiples from %i to %i costs %s shells and gives %s beans', (from, to, shells, beans) => {
    // From 2 to 10, the steps 5 and 10 cost 20 + 50 = 70. Starting from 3 gives the same, as the
    // start needn't be a step. The target must be one: 7 isn't found, which leaves no steps and a
    // sum of 0. From the highest multiple, 10, the result is null.
    expect(HallModel.calulateUnlockCostConch(from, to)).toBe(shells);
    expect(HallModel.getUnlockCostConch(from, to)).toBe(shells ?? -1);
    expect(HallModel.calulateUnlockAwardBean(from, to)).toBe(beans);
  });

  test('rooms are found by multiple', () => {
    // `getNextMul` can be passed without a wrapper because it is an arrow function, which keeps
    // its `this`.
    expect([3, 10].map(HallModel.getNextMul)).toEqual([5, -1]);
    // Closed rooms count here. 10 is the last multiple of room 1, so it can be raised only in room
    // 2. 50 leads to room 3 in the same way. 100 can't be raised anywhere, and the result is an
    // empty room with no name.
    expect([10, 50, 100].map(multiple => HallModel.getRoomInfoByMul(multiple).room_name)).toEqual(['2', '3', '']);
    expect([10, 20].map(multiple => HallModel.checkLockNewRoomMul(multiple))).toEqual([true, false]);
    // Closed rooms don't count here. With 40, the player gets room 1, although the closed room 2
    // starts at 10.
    expect([0, 40, 60].map(multiple => HallModel.getSuitRoomInfoByMul(multiple, false)?.room_id)).toEqual([undefined, 1, 3]);
    expect([1, 2, 3, 9].map(id => HallModel.getNextRoomInfo(id)?.room_id)).toEqual([3, undefined, undefined, undefined]);
    // The lookups sort a copy, so the stored order stays the same.
    expect(HallModel.roomList.map(each => each.room_id)).toEqual([3, 1, 2]);
  });

  test('the current room is searched among the team rooms while the player is in one', () => {
    expect(HallModel.myRoomInfo).toBeNull();
    // The team room has the same id as a normal room. Only the first multiple, 7 or 1, tells which
    // list was searched.
    HallModel.teamRoomList = [Object.assign(room(1, [7]), { duration: 1, recommend: { money_max: 0, money_min: 0 } })];
    GameModel.startGameInfo = Object.assign(new KKSTARTGAMEINFO(), { room_id: 1 });
    expect(HallModel.myRoomInfo?.multiple[0]).toBe(1);
    GameModel.startGameInfo = Object.assign(new KKSTARTGAMEINFO(), { room_id: 1, team_id: 4 });
    expect(HallModel.myRoomInfo?.multiple[0]).toBe(7);
  });
});

describe('awards', () => {
  const EVENTS = ['NTF_OPEN_AWARD_TASK', 'WEB_GET_EXCHANGE_RECOMMEND', 'NTF_UPDATE_PROP', 'NTF_UPDATE_USER_COIN'] as const;
  const names = (heard: unknown[][]) => heard.map(([name]) => name);
  // Valid only after `enterRoom` has put the player at the table.
  const seated = () => GameModel.userList.get(ME)!.userInfo;
  const enterRoom = () => {
    BaseModel.myLocation = ENUM_SELF_LOCATION.game;
    // The 9 chips at the table differ from the 2 of the account, so a test can see which of the
    // two was changed.
    GameModel.userList.set(ME, Object.assign(new KKFISHUSERINFO(), { userInfo: Object.assign(new KKUSERINFO(), { chip: 9 }) }));
  };

  test.each([
    ['totals in objects', { o: { final: 0 }, c: {}, b: { final: 30 } }, [0, 2, 30]],
    ['plain totals', { o: 0, b: 30 }, [0, 2, 30]],
    ['damaged totals', { o: null, c: Number.NaN, b: { final: '30' } }, [1, 2, 0]],
    ['no totals', null, [1, 2, 0]],
  ])('the player’s amounts are right after %s', (_, totals, owned) => {
    // A total of 0 is a real amount and is stored. A missing total, null, NaN or a number in a
    // string leaves the old amount, here 1 conch and 2 chips.
    HallModel.afterGetAwardDeal(null, totals as any);
    expect([user().conch, user().chip, user().bean]).toEqual(owned);
  });

  test('in the hall, props are updated, and a change of tickets requests a recommendation', () => {
    const heard = hear(...EVENTS);
    // The tickets, `ec`, rise from 5 to 6, which triggers the recommendation. The last argument is
    // the new total of coins.
    HallModel.afterGetAwardDeal({ ws: 5 }, { ws: { final: 5 }, ec: { final: 6 } }, 40);
    // The prop event is left out, so the comparison covers only the order of the others.
    const told = names(heard).filter(name => name !== 'NTF_UPDATE_PROP');
    expect(told).toEqual(['NTF_OPEN_AWARD_TASK', 'WEB_GET_EXCHANGE_RECOMMEND', 'NTF_UPDATE_USER_COIN']);
    expect([HallModel.getMyPropNum('ws'), user().exchange_card, user().coin]).toEqual([5, 6, 40]);
    expect(GameModel.awardTaskInfo).toEqual({ ws: 5 });
    // Without a total of coins, the 40 coins stay, but the coin event is still sent last.
    HallModel.afterGetAwardDeal(null, { ec: { final: 6 } });
    expect([names(heard).at(-1), user().coin]).toEqual(['NTF_UPDATE_USER_COIN', 40]);
  });

  test.each([
    [0, 0],
    [null, 40],
    [Number.NaN, 40],
  ])('with a coin total of %s, a player with 40 coins has %i', (total, left) => {
    user().coin = 40;
    // Only a real number replaces the coins, and 0 is one: it empties the purse, while null and
    // NaN change nothing.
    HallModel.applyAward(null, null, total);
    expect(user().coin).toBe(left);
  });

  test('in a room, the player’s amounts at the table are updated, too', () => {
    enterRoom();
    const heard = hear(...EVENTS);
    HallModel.afterGetAwardDealInGame(null, { o: 50, ws: 5, secret: 1, ec: 6 });
    // The totals contain no `c`, so the chips at the table stay at 9.
    expect([seated().conch, seated().chip]).toEqual([50, 9]);
    expect(['o', 'ws', 'secret'].map(HallModel.getMyPropNum)).toEqual([50, 5, 0]);
    // In a room, the change of tickets from 5 to 6 shows up as a flag in ViewModel.
    expect([ViewModel.showExRecommend, names(heard).at(-1)]).toEqual([true, 'NTF_UPDATE_USER_COIN']);
    // The location is still the room, but the player no longer sits at the table. The amounts of
    // the account have to change all the same.
    GameModel.userList.clear();
    HallModel.afterGetAwardDeal(null, { c: { final: 80 } });
    expect([user().chip, HallModel.getMyPropNum('c')]).toEqual([80, 80]);
  });

  test('the award dialog can open after the totals have changed, or later', () => {
    const heard = hear(...EVENTS);
    HallModel.applyAward({ ws: 1 }, { ws: 8 }, null, { popUp: 'after' });
    HallModel.applyAward({ ws: 2 }, null, null, { popUp: 'later' });
    // The first three events belong to the first call, whose dialog opens after the totals. The
    // second call adds only the coin event: its dialog stays closed, but its award is already
    // stored in `awardTaskInfo`.
    const shown = ['NTF_UPDATE_PROP', 'NTF_UPDATE_USER_COIN', 'NTF_OPEN_AWARD_TASK', 'NTF_UPDATE_USER_COIN'];
    expect([names(heard), HallModel.getMyPropNum('ws'), GameModel.awardTaskInfo]).toEqual([shown, 8, { ws: 2 }]);
  });

  test('a single negative number is ignored, but a negative number in a table is stored', () => {
    const heard = hear('NTF_UPDATE_PROP');
    HallModel.setPlayerProp(3, 'ws', -1);
    expect(HallModel.getPlayerPropNum(3, 'ws')).toBe(0);
    HallModel.setPlayerProp(3, { ws: -1, unknown: 4 });
    expect([HallModel.getPlayerPropNum(3, 'ws'), HallModel.getPlayerPropNum(3, 'unknown'), heard.length]).toEqual([-1, 0, 2]);
  });
});

describe('switches', () => {
  test.each([
    [{ build_battery_power: 50, build_battery_multiple: 50 }, 'build_battery_multiple', true],
    [{ build_battery_power: 2, build_battery_multiple: 50 }, 'build_battery_power', true],
    [{ build_battery_power: 100, build_battery_multiple: 90 }, 'build_battery_multiple', false],
    [{ build_battery_multiple: 50 }, 'build_battery_multiple', true],
    [{ build_battery_power: 50 }, 'build_battery_power', true],
  ])('with the limits %j, the forge depends on %s, and is open: %s', (funs, name, open) => {
    // The multiple has to be set before the settings are saved, because `saveHallSwitch` passes it
    // to FishFuncOpen. With 60, a limit of 50 is open and one of 90 is closed. If one limit is
    // missing, the forge depends on the other.
    user().multiple = 60;
    HallModel.saveHallSwitch({ funs });
    expect(HallModel.getForgeOpenState()).toEqual({ name, open });
  });

  test('the settings of a login response are stored, and a response without settings changes nothing', () => {
    HallModel.saveHallSwitch({ funs: { activity: 1, initial_multiple: 3, rank_types: [4, 2], custom_avatar: 0 } });
    // Without `funs`, the method returns at once, so the values of the first response remain.
    HallModel.saveHallSwitch({});
    expect([HallModel.hallFunSwitch.kActivity, HallModel.playerDefaultMul, HallModel.rankList]).toEqual([1, 3, [4, 2]]);
    expect(AccountModel.getCustomAvatar()).toBe(0);
    // An empty `funs` does count as settings: the lists become empty, and the avatar switch
    // returns to its default of 1.
    HallModel.saveHallSwitch({ funs: {} });
    expect([HallModel.rankList, HallModel.luckDrawSwitch, AccountModel.getCustomAvatar()]).toEqual([[], [], 1]);
  });
});

test('forced pop-ups open one at a time, and are skipped outside the hall', () => {
  const heard = hear('EVT_INNER_LINK');
  // 14 is the type for activities, the only one whose link gets `sExtra`.
  HallModel.forcedPopList = [14, 17, 16].map(link => ({ inlink: { link, value: 1, param: 2 } }));
  HallModel.checkForcedPopDeal();
  BaseModel.myLocation = ENUM_SELF_LOCATION.game;
  // Outside the hall, 17 is still taken from the list. It is lost and doesn't open on the return
  // to the hall, where 16 comes next.
  HallModel.checkForcedPopDeal();
  BaseModel.myLocation = ENUM_SELF_LOCATION.hall;
  HallModel.checkForcedPopDeal();
  // The list is empty by now, so this call must not send anything.
  HallModel.checkForcedPopDeal();
  const link = { nFstLevel: 1, nSndLevel: 2 };
  expect(heard.map(([, data]) => data)).toEqual([
    { nInnerType: 14, ...link, sExtra: true },
    { nInnerType: 16, ...link },
  ]);
});

test('only the last event waits for the award dialog, and is sent once', () => {
  // Both events are recorded, so the replaced one would be noticed if it were sent.
  const heard = hear('NTF_HALL_GUIDE', 'NTF_UPDATE_PROP');
  HallModel.setAwardAfterEvent(new KKCOMMONEVENT('NTF_UPDATE_PROP'));
  HallModel.setAwardAfterEvent(new KKCOMMONEVENT('NTF_HALL_GUIDE'));
  HallModel.checkPopEvent();
  // The first call has already cleared the stored event, so this one sends nothing.
  HallModel.checkPopEvent();
  expect(heard).toEqual([['NTF_HALL_GUIDE', null]]);
});

test('a login resets the model, and no pop-ups of the previous account are shown', () => {
  HallModel.goToRoom = ENUM_ROOM_ID.COASTAL_PORT;
  HallModel.setPlayerProp(ME, 'ws', 4);
  HallModel.setAwardAfterEvent(new KKCOMMONEVENT('NTF_HALL_GUIDE'));
  HallModel.forcedPopList = [{ inlink: { link: 14, value: 0, param: 0 } }];
  HallModel.prizePoolNum = 9;
  HallModel.reset();

  // The player is in the hall, so a pop-up that had survived the reset would really be sent and
  // recorded here.
  const heard = hear('NTF_HALL_GUIDE', 'EVT_INNER_LINK');
  HallModel.checkPopEvent();
  HallModel.checkForcedPopDeal();
  expect([heard, HallModel.goToRoom, HallModel.getMyPropNum('ws')]).toEqual([[], -1, 0]);
  expect(HallModel.prizePoolNum).toBe(9);
});

test('urgent broadcast messages are shown first, and old ones are dropped', () => {
  const { CATCH_FISH, STOP_SERVER, TYPE_NONE } = ENUM_HORN_TYPE;
  const add = (type: ENUM_HORN_TYPE, t: number) => HallModel.addHorn(type, { type, interval: 1, content: { t } });
  for (let i = 1; i <= 12; i++) add(CATCH_FISH, i);
  add(TYPE_NONE, 0);
  add(STOP_SERVER, 100);
  const shown: unknown[] = [];
  // `getHorn` removes the message that it returns. The loop ends when none is left.
  for (let line = HallModel.getHorn(); line; line = HallModel.getHorn()) shown.push((line.content as HornContent).t);
  // 14 messages go in and 12 come out. The server stop, 100, overtakes all waiting messages, while
  // 0 and the oldest catch, 1, are gone.
  expect(shown).toEqual([100, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12]);
});

describe('red dots', () => {
  const page = (id: number, status: number, quantity = 0, audit = 0) => ({ id, status, quantity, audit }) as any;

  test('activities have a dot for unread pages and available awards', () => {
    // Page 3 is unread and has awards, but its `audit` is 1, so it lights no dot. Page 2 has two
    // awards to collect, and notice 4 is unread.
    HallModel.activeListInfo = { activitys: [page(1, 1), page(2, 1, 2), page(3, 0, 5, 1)], notices: [page(4, 0)] };
    const dots = () => [HallModel.isHaveRedRotActiveLift(), HallModel.isHaveRedRotActiveRight(), HallModel.isHaveActiveGifts()];
    // The left dot stands for the activities, the right one for the notices. The last value is the
    // id of an activity with awards, or −1.
    expect(dots()).toEqual([true, true, 2]);
    HallModel.changeActiveListStauts({ nType: 2, id: 4, changeType: 1 });
    HallModel.changeActiveListStauts({ nType: 1, id: 2, changeType: 2 });
    // Notice 4 has been read, so the right dot is off. Page 2 has gone from two awards to one and
    // keeps the left dot lit; the 2 is its id.
    expect(dots()).toEqual([true, false, 2]);
    HallModel.changeActiveListStauts({ nType: 1, id: 2, changeType: 2 });
    expect(dots()).toEqual([false, false, -1]);
    HallModel.activeListInfo = null;
    expect(HallModel.activeListInfo).toEqual({ activitys: [], notices: [] });
  });

  test('the carnival shows the newest activity first, and its welcome page can have a dot, too', () => {
    HallModel.carnivaListInfo = {
      activitys: [page(1, 1), page(2, 1), page(3, 1)],
      welcome: { ...new ACTIVEPAGE(), status: 1, quantity: 1 },
    };
    expect(HallModel.carnivaListInfo.activitys.map(({ id }) => id)).toEqual([3, 2, 1]);
    const dots = () => [HallModel.isHaveRedRotNewPlayerLift(), HallModel.isHaveRedRotNewPlayerRight()];
    // `addNum` raises the awards of page 2 from 0 to 3.
    HallModel.changeCarnivaActiveListStauts({ nType: 1, id: 2, changeType: 2, addNum: 3 }, true);
    // Here, type 2 means the welcome page, which loses its only award. The left dot belongs to
    // this page and goes out, while the right one stays lit for the activities.
    HallModel.changeCarnivaActiveListStauts({ nType: 2, id: 0, changeType: 2 });
    expect([...dots(), HallModel.carnivaListInfo.activitys[1].quantity]).toEqual([false, true, 3]);
    HallModel.changeCarnivaActiveListStauts({ nType: 1, id: 2, changeType: 2, subNum: 10 });
    expect(HallModel.carnivaListInfo.activitys[1].quantity).toBe(2);
  });

  // The player's multiple is 2, so a limit of 10 keeps the dot off. Status 3 is an award that can
  // be collected. It lights no dot if the list of normal tasks is empty, as the second row shows.
  test.each([
    [10, [{ status: 3 }], [], false],
    [2, [], [{ status: 3 }], false],
    [2, [{ status: 1 }], [{ status: 3 }], true],
    [2, [{ status: 1 }], [{ status: 2 }], false],
  ])('daily tasks from multiple %i, with the tasks %j and %j, have a dot: %s', (daily_task_multiple, normal, weekActive, lit) => {
    HallModel.saveHallSwitch({ funs: { daily_task_multiple } });
    HallModel.dailyTaskInfo = { normal, dayActive: [], weekActive } as never;
    expect(HallModel.isDailyTaskCanGet()).toBe(lit);
  });

  test('a won wish has a dot until the player has collected it', () => {
    HallModel.setMyWishAward();
    expect(HallModel.checkWishRedDot()).toBe(true);
    // An `award` of 1 means that the win was collected. The record without `lucky` must not cause
    // an error.
    HallModel.wishAwardRecord = [{ lucky: { award: 1 } }, {}] as WishRecord[];
    expect(HallModel.checkWishRedDot()).toBe(false);
    // A stored record with an `award` of 0 lights the dot again, without another call of
    // `setMyWishAward`.
    HallModel.wishAwardRecord = [{ lucky: { award: 0 } }] as WishRecord[];
    expect(HallModel.checkWishRedDot()).toBe(true);
  });

  // A free turn is enough for a dot, and so is an open site whose `cd` is 0. A site without `info`
  // doesn't count.
  test.each([
    [{ free: true }, true],
    [{ sites: [{ id: 1, open: true, info: { cd: 0 } }] }, true],
    [
      {
        sites: [
          { id: 1, open: true, info: null },
          { id: 2, open: true, info: { cd: 3 } },
        ],
      },
      false,
    ],
  ])('angling with %j has a dot: %s', (info, isShow) => {
    const heard = hear('NTF_UPDATE_RED_ROT');
    // The assignment itself sends the event, so `hear` has to be called first.
    HallModel.fishingInfo = Object.assign(new FISHINGINFO(), info);
    expect(heard).toEqual([['NTF_UPDATE_RED_ROT', { nType: 5, isShow }]]);
  });

  // Status 2 of a step is an award that can be collected, and 3 one that has been. The index is
  // that of the first step that isn't 3. If all are 3, it is 0, and with an overall status of 1
  // the dot is still lit.
  test.each([
    [0, [3, 2, 1], true, [true, false, 1]],
    [0, [3, 3, 1, 0], false, [false, false, 2]],
    [1, [3, 3], true, [false, true, 0]],
  ])('online gift money with status %i and the steps %j has a dot: %s', (status, steps, isShow, questions) => {
    const heard = hear('NTF_UPDATE_RED_ROT');
    const onlineList = steps.map(each => Object.assign(new ONLINELISTITEM(), { status: each }));
    HallModel.onlineGiftMoneyInfo = Object.assign(new ONLINEGIFTMONEYINFO(), { status, onlineList });
    expect(heard).toEqual([['NTF_UPDATE_RED_ROT', { nType: 6, isShow }]]);
    expect([
      HallModel.checkOnlineGiftMoneyIsUnGetAward(),
      HallModel.checkOnlineGiftMoneyIsAllGetAward(),
      HallModel.getOnlineRunOrUnAwardIndex(),
    ]).toEqual(questions);
  });

  test('mail has a dot if it is unread or has an attachment', () => {
    HallModel.mailListInfo = [Object.assign(new KKMAIL(), { id: 1, status: { s: 0, a: 1 } })];
    expect(HallModel.isHaveRedRot()).toBe(true);
    HallModel.setMailStatusById(1);
    expect(HallModel.isHaveRedRot()).toBe(false);
    // This changes the model, because the method returns the stored status and not a copy.
    HallModel.getMailStatusById(1)!.a = 2;
    expect(HallModel.isHaveRedRot()).toBe(true);
  });
});

test('only known gift packs are offered, and in a room only those that it allows', () => {
  const pack = (type: number, subposition: number) => Object.assign(new KKGIFTPACKINFO(), { type, subposition });
  // Type 4 is unknown to GameConfig and is dropped at once.
  HallModel.setGiftPackList([pack(1000, 0), pack(4, 0), pack(1009, 0), pack(1011, 100)]);
  const types = (packs: KKGIFTPACKINFO[]) => packs.map(({ type }) => type);
  expect([types(HallModel.getGiftPackList()), types(HallModel.getGiftPackList(1))]).toEqual([[1000, 1009, 1011], [1000]]);
  GameConfig._gameBanGiftPack = [1000];
  BaseModel.myLocation = ENUM_SELF_LOCATION.game;
  // 1000 is banned in the room, and 1011 has another position.
  expect(types(HallModel.getGiftPackListBySubPositon(0))).toEqual([1009]);
  expect(HallModel.getIsHaveGiftPackRed()).toBe(false);
  // The unread welcome page lights the dot of the carnival. 1009 is the new player pack and takes
  // over that dot, although its own `red` hasn't changed.
  HallModel.carnivaListInfo = { welcome: { ...new ACTIVEPAGE(), status: 0 } };
  expect(HallModel.getIsHaveGiftPackRed()).toBe(true);
  // The ban list belongs to GameConfig and not to the models that are reset, so it is emptied for
  // the next tests.
  GameConfig._gameBanGiftPack = [];
});

test('the exchange is shown again only if its goods or prices have changed', () => {
  const catalogue = (price_amount: number, product_name = '') =>
    Object.assign(new KKEXCINFO(), { exc_cfg: [Object.assign(new KKEXCCFG(), { product_id: 1, price_amount, product_name })] });
  HallModel.ExchangesInfo = catalogue(5);
  // True means that nothing relevant has changed. A new name alone doesn't count, but the price of
  // 6 does.
  expect([HallModel.updataExchangesInfo(catalogue(5, 'new')), HallModel.updataExchangesInfo(catalogue(6))]).toEqual([
    true,
    false,
  ]);
  // The getter returns a copy, so removing the product from it leaves the stored catalogue as it
  // was, already with the new price.
  HallModel.ExchangesInfo.exc_cfg.pop();
  expect(HallModel.getExchangeItemInfo(1)?.price_amount).toBe(6);
});

test('used-up props disappear from the backpack', () => {
  HallModel.packInfos = [1, 2].map(productType => ({
    productType,
    productAmount: 5,
    productUse: 0,
    productGift: 0,
    product_batch: 0,
  }));
  // The amounts are new totals and not differences: 0 removes the first prop, and 3 replaces the 5
  // of the second. Type 9 isn't in the backpack and isn't added.
  for (const [type, amount] of [
    [1, 0],
    [2, 3],
    [9, 1],
  ])
    HallModel.updatePackInfosByPropInfo({ type, amount });
  expect(HallModel.packInfos.map(pack => [pack.productType, pack.productAmount])).toEqual([[2, 3]]);
});

// A stored −1 yields the full time of the level: 600 s at level 0 and 1800 s at level 1, but 600 s
// again if the status is 1. Other stored numbers are returned as they are, and null yields 0.
// Level 6 or a month card with time left yields −1, whatever is stored.
test.each([
  // stored, noble level, noble status, seconds of the month card, result
  [null, 0, 0, 0, 0],
  [-1, 0, 0, 0, 600],
  [-1, 1, 0, 0, 1800],
  [120, 1, 0, 0, 120],
  [120, 1, 1, 0, 120],
  [-1, 1, 1, 0, 600],
  [120, 6, 0, 0, -1],
  [120, 0, 0, 9, -1],
])(
  'with %s s stored, noble level %i (status %i) and a card for %i s, auto fire lasts %i s',
  (left, level, status, card, result) => {
    FishStorageModel.autoFireLeftTime = left;
    Object.assign(user().nobleInfo, { level, status });
    HallModel.monthCardRemainTime = card;
    expect(HallModel.getAutoFireLeftTime()).toBe(result);
  },
);

test.each([
  [0, 0, 600],
  [1, 0, 1800],
  [1, 1, 600],
  [6, 0, -1],
])('on a new day, noble level %i (status %i) gets %i s of auto fire', (level, status, seconds) => {
  Object.assign(user().nobleInfo, { level, status });
  ViewModel.resetAutoFireStorageTime();
  // The new time is both in use and stored, so a later start doesn't continue with the old rest.
  expect([ViewModel.autoFireTime, FishStorageModel.autoFireLeftTime]).toEqual([seconds, seconds]);
});

test('some wishes are hidden if phone top-ups are disabled', () => {
  // Each call builds new objects, so both halves of the test start with the same two wishes.
  const wishes = () => ({ oList: [{ audit: 1 }, { audit: 0 }] as WishItem[] });
  HallModel.wishInfo = wishes();
  expect(HallModel.wishInfo.oList).toHaveLength(2);
  OnlineParams.inReview = true;
  HallModel.wishInfo = wishes();
  expect(HallModel.wishInfo.oList).toEqual([{ audit: 0 }]);
});
