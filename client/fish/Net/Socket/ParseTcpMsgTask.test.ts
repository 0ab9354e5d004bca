/*
 * Runs the handlers for task, award and wish messages directly, without a socket, and checks what
 * they leave in the models and which events they dispatch. Before each test the models are reset
 * and filled with one player in one room, so the handlers can look up the room, the player and the
 * props. `hear` records the named events in order, and many checks compare that order. The lists
 * are chosen so that sorting, cutting and refusing give visibly different ids.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { ENUM_SELF_LOCATION, KKFISHUSERINFO, KKUSERINFO } from '#main/Core/BaseDef';
import { AccountModel } from '#main/Models/AccountModel';
import { BaseModel } from '#main/Models/BaseModel';
import { hear } from '#main/testing';
import { askForDailyTasks } from '../../Common/entrances.ts';
import { FishFuncOpen } from '../../Common/FishFuncOpen.ts';
import { GameConfig } from '../../Config/GameConfig.ts';
import { KKROOMINFO, KKSTARTGAMEINFO, NEWPALYERGUIDEINFO, ROOM_NAME, SKILL_ID } from '../../Core/AppDef.ts';
import { GlobalTimer } from '../../GlobalTimer.ts';
import { FishStorageModel } from '../../Models/FishStorageModel.ts';
import { GameModel } from '../../Models/GameModel.ts';
import { HallModel } from '../../Models/HallModel.ts';
import { NewPlayerGuideModel } from '../../Models/NewPlayerGuideModel.ts';
import * as Task from './ParseTcpMsgTask.ts';

const ME = 7;
const names = (heard: unknown[][]) => heard.map(([name]) => name);
/**
 * Area 3 with a category is a daily task. Category 0 makes it a task that isn't daily, as used for
 * the top task with area 1.
 */
const task = (id: number, category: number, more: object = {}) =>
  ({ id, area: 3, category, status: 1, target: 0, award: {}, ...more }) as any;
/**
 * Categories 2 and 3 get one task more than their lists show, with falling targets. Since the
 * lists are cut before they are sorted, ids 24 and 33 drop out although they have the lowest
 * targets.
 */
const list = () => [
  task(1, 1),
  task(2, 1, { status: 3 }),
  task(3, 1, { status: 2 }),
  task(4, 1, { status: 3 }),
  ...[50, 40, 30, 20, 10].map((target, i) => task(20 + i, 2, { target })),
  ...[9, 8, 7, 6].map((target, i) => task(30 + i, 3, { target })),
];
const ids = (name: 'normal' | 'dayActive' | 'weekActive') => HallModel.dailyTaskInfo[name].map(one => one.id);

let open: boolean;
beforeEach(() => {
  // The mock reads this variable at each call, so a test can lock and unlock daily tasks halfway
  // through.
  open = true;
  vi.spyOn(FishFuncOpen, 'getFuncOpen').mockImplementation(() => open);
  // `b5` is the one prop of type battery, so awards with it take the turret path, while `sc` and
  // `ac` count as cards.
  GameConfig.propInfo = [
    { key: 'sc', name: '', res: 'x' },
    { key: 'ac', name: '', res: 'x' },
    { key: 'b5', name: '', res: 'x', propType: 'battery' },
  ];
  for (const model of [HallModel, GameModel, NewPlayerGuideModel]) model.reset();
  AccountModel.myUserInfo = Object.assign(new KKUSERINFO(), { user_id: ME, chip: 50 });
  BaseModel.myLocation = ENUM_SELF_LOCATION.game;
  GameModel.userList.set(ME, new KKFISHUSERINFO());
  GameModel.startGameInfo = Object.assign(new KKSTARTGAMEINFO(), { room_id: 1100 });
  HallModel.roomList = [Object.assign(new KKROOMINFO(), { room_id: 1100, room_name: ROOM_NAME.harbour })];
  FishStorageModel.vilShowBatTip = false;
  FishStorageModel.needLongPressSkillGuide = SKILL_ID.unknown;
});

test('claimable daily tasks are first, and activity boxes are sorted by target', () => {
  const heard = hear('VIEW_OPEN_DAILY_TASK_LAYER', 'NTF_UPDATE_DAILY_TASK', 'NTF_UPDATE_RED_ROT', 'NTF_SHOW_PROMPT');
  const waits: number[] = [];
  vi.spyOn(GlobalTimer, 'resetDailyTaskTime').mockImplementation(() => waits.push(0));
  vi.spyOn(GlobalTimer, 'setDelayDailyTaskTime').mockImplementation(seconds => waits.push(seconds));
  askForDailyTasks();
  Task.onAckTaskSchedule({ area: 3, tasks: list(), countdown: 90 });
  // Tasks 2 and 4 have the claimable status 3 and come first in reverse order, then 1 and 3 keep
  // theirs. Of the targets 50, 40, 30, 20, 10 the first four stay and are sorted upwards, which
  // gives 23 to 20.
  expect([ids('normal'), ids('dayActive'), ids('weekActive')]).toEqual([
    [4, 2, 1, 3],
    [23, 22, 21, 20],
    [32, 31, 30],
  ]);
  expect(waits).toEqual([0, 90]);
  askForDailyTasks({ silent: true });
  Task.onAckTaskSchedule({ area: 3, tasks: list() });
  // Without tasks of categories 2 and 3 the answer is refused: the old lists stay, and a prompt is
  // the only event.
  Task.onAckTaskSchedule({ area: 3, tasks: [task(9, 1)] });
  expect(ids('normal')).toEqual([4, 2, 1, 3]);
  expect(names(heard)).toEqual([
    'VIEW_OPEN_DAILY_TASK_LAYER',
    'NTF_UPDATE_RED_ROT',
    'NTF_UPDATE_DAILY_TASK',
    'NTF_UPDATE_RED_ROT',
    'NTF_SHOW_PROMPT',
  ]);
});

test('an updated task keeps its position in the list; while daily tasks are locked, only the top task is updated', () => {
  Task.onAckTaskSchedule({ area: 3, tasks: list() });
  const top = { ...task(70, 0), area: 1, inlink: { link: 4, value: 2 } };
  open = false;
  const heard = hear('NTF_TOP_TASK_SCH_CHAGE', 'NTF_UPDATE_RED_ROT');
  // The message holds a top task and a daily one. With the lock on, the handler stops after the
  // top task, so task 1 isn't changed and no red dot event follows.
  Task.onTaskSchedule({ type: 1, tasks: [top, task(1, 1, { status: 3 })] });
  expect([GameModel.topTaskInfo.id, ids('normal'), names(heard)]).toEqual([70, [4, 2, 1, 3], ['NTF_TOP_TASK_SCH_CHAGE']]);
  expect(GameModel.topTaskInfo.inlink).toMatchObject({ link: 4, value: 2 });
  open = true;
  // Task 1 becomes claimable but stays at index 2 instead of moving to the front. Task 99 is in
  // none of the lists, so it is dropped and not added.
  Task.onTaskSchedule({ type: 1, tasks: [task(1, 1, { status: 3 }), task(99, 1)] });
  expect([ids('normal'), HallModel.dailyTaskInfo.normal[2].status]).toEqual([[4, 2, 1, 3], 3]);
  expect(heard.at(-1)?.[1]).toEqual({ nType: 1, isShow: true });
});

test('an award pops up before the totals change, and a total of 0 is ignored', () => {
  let before = -1;
  const heard = hear('NTF_OPEN_AWARD_TASK', 'NTF_UPDATE_USER_COIN');
  // Reads the bean total at the moment the first event is recorded. Looking at it after the
  // handler has returned couldn't show which came first.
  heard.push = (...events) => {
    if (before < 0) before = AccountModel.myUserInfo.bean;
    return Array.prototype.push.apply(heard, events);
  };
  // The total `c: 0` must leave the 50 chips alone, while `b: 5` is written.
  Task.onAckGetTaskAward({ result_id: 0, incr: { b: 5 }, final: { b: 5, c: 0 } });
  expect([before, AccountModel.myUserInfo.bean, AccountModel.myUserInfo.chip]).toEqual([0, 5, 50]);
  expect(names(heard)).toEqual(['NTF_OPEN_AWARD_TASK', 'NTF_UPDATE_USER_COIN']);
  // An award of type 13 is kept in `awardTaskInfoDelay` and opens no popup, so the former award
  // stays in `awardTaskInfo`.
  Task.onUpdateTaskAward({ detail: [{ type: 13, area: 3 }], incr: { sc: 1 }, final: {} });
  expect([GameModel.awardTaskInfo, GameModel.awardTaskInfoDelay]).toEqual([{ b: 5 }, { sc: 1 }]);
  expect(names(heard).filter(name => name === 'NTF_OPEN_AWARD_TASK')).toHaveLength(1);
});

test('if an award is refused, the task of the room is loaded again', () => {
  const heard = hear('NTF_SHOW_PROMPT', 'REQ_TASK_SCHEDULE');
  Task.onAckGetTaskAward({ result_id: 1 });
  // The request asks for area 1, the top task, and takes the room id from `startGameInfo`.
  expect(heard.map(([, data]) => data)).toEqual([{ text: '领取失败' }, { area: 1, room_id: 1100 }]);
});

test('the first turret in a room is explained once, and players with many cards learn the long press', () => {
  const detail = [{ type: 2, area: 1 }];
  const heard = hear('VIEW_OPEN_TASK_BAT_TIP', 'NTF_UNFORCE_GUIDE');
  const guide = Object.assign(new NEWPALYERGUIDEINFO(), { id: 112, stage: 2 });
  NewPlayerGuideModel.guideList = [guide];
  // The turret is the first prop won, so cards listed after it aren't considered for the long
  // press, although 20 arrive. The second award finds the tip already marked as shown.
  Task.handleTaskAward({ detail, incr: { b5: 1, sc: 20 }, final: { sc: 20 } });
  Task.handleTaskAward({ detail, incr: { b5: 1 }, final: {} });
  expect(heard).toEqual([['VIEW_OPEN_TASK_BAT_TIP', 'b5']]);
  // the 20 cards of the first award count, but not those of this one
  Task.handleTaskAward({ detail, incr: { ac: 20, sc: 1 }, final: { ac: 20, sc: 21 } });
  expect(FishStorageModel.needLongPressSkillGuide).toBe(SKILL_ID.sc);
  expect(heard[1]).toEqual(['NTF_UNFORCE_GUIDE', 112]);
});

test.each([
  [1, ME, ['NTF_WISH_AWARD', 'NTF_UPDATE_RED_ROT']],
  [1, 8, ['NTF_WISH_AWARD']],
  [2, ME, []],
])('the winner of a wish is only announced by messages of type 1: type %i, player %i', (m, uid, events) => {
  const heard = hear('NTF_WISH_AWARD', 'NTF_UPDATE_RED_ROT');
  // A message without a winner is ignored, even with type 1.
  Task.onNtfWishAward({ m });
  Task.onNtfWishAward({ m, wa: { gid: 3, uid, issue: 1, aurl: '', nick: '', times: 1, code: '' } });
  expect(names(heard)).toEqual(events);
  // Two events are expected just in the row where the player of this client wins, so their number
  // also tells whether the red dot must be on.
  expect(HallModel.checkWishRedDot()).toBe(events.length === 2);
});
