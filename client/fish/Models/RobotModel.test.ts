/*
 * Checks how robots get, keep, interrupt and resume their actions, and when their shots are handed
 * over. Random numbers come from `draws`, and the plans from the real resource file, so the
 * expected actions depend on its contents.
 */
import { beforeEach, expect, test } from 'vitest';
import { advance } from '#engine/testing';
import { bootMain } from '#main/testing';
import plans from '../../resources/common/dataVORN/fish_robot.json';
import { GameConfig } from '../Config/GameConfig.ts';
import type { RobotPlan } from '../Config/rows.ts';
import { ENUM_ROBOT_ACTION as ACTION, KKSHOTBULLETINFO } from '../Core/AppDef.ts';
import { RobotModel } from './RobotModel.ts';
import { drawAction } from './robotPlan.ts';

const ROBOT = 21;
let draws: number[];

beforeEach(() => {
  draws = [];
  // Numbers are used up from the front. Once the list is empty, every draw gives 0.5, which leads
  // to firing for 10 seconds under the first plan.
  bootMain(undefined, { random: () => draws.shift() ?? 0.5 });
  // The plans must be set before the room is chosen, because the room is looked up in them.
  GameConfig.robotConfig = plans as unknown as RobotPlan[];
  RobotModel.reset();
  RobotModel.setRobotCurRoomId(1100);
});

test.each([
  [[0.5], { action: ACTION.kFire, time: 10_000 }],
  [[0.8], { action: ACTION.kLock, times: 2, interval: 1000, time: 41_000 }],
  [[0.8, 0.9, 0], { action: ACTION.kSpeed, times: 1, time: 20_000 }],
  [[0.955], { action: ACTION.kWarhead, times: 2 }],
  [[0.97], { action: ACTION.kSilence, time: 9000 }],
  [[0.995], { action: ACTION.kChangeMul, mul: 50, interval: 0.5 }],
])('the random numbers %j lead to the action %j', (luck, action) => {
  // Copied because drawing removes numbers from the array, which would alter the row of the table.
  draws = [...luck];
  expect(drawAction(GameConfig.robotConfig[0]).action).toMatchObject(action);
});

test('without a plan, a robot fires', () => {
  // Under the first plan, 0.97 leads to silence, so firing here comes from the missing plan.
  draws = [0.97];
  expect(drawAction(null).action.action).toBe(ACTION.kFire);
});

test('an action lasts longer than planned while a skill is active', () => {
  RobotModel.pushRobot(ROBOT);
  const first = RobotModel.getRobotAction(ROBOT);
  advance(10_000);
  // The 10 seconds are over in both rounds. The active skill keeps the action, and without it a
  // new action object replaces the old one, even if it is of the same kind.
  const goesOn = [true, false].map(runs => {
    RobotModel.setRobotLockSkillFish(ROBOT, runs);
    RobotModel.updateAction(ROBOT);
    return RobotModel.getRobotAction(ROBOT) === first;
  });
  expect(goesOn).toEqual([true, false]);
});

test('a robot that was left during its skill has no skill when the player meets it again', () => {
  RobotModel.setRobotLockSkillFish(ROBOT, true);
  RobotModel.reset();
  expect(RobotModel.getRobotLockSkillFish(ROBOT)).toBe(false);
});

test('after a repeated interruption, the robot continues with its original action', () => {
  RobotModel.pushRobot(ROBOT);
  const first = RobotModel.getRobotAction(ROBOT);
  // Only the first interruption stores the running action. The later ones find a harpoon or
  // mini-game action, which is never stored.
  RobotModel.setRobotUserArms(ROBOT);
  RobotModel.setRobotUserArms(ROBOT);
  RobotModel.setRobotInMiniGame(ROBOT);
  RobotModel.setRobotExitMiniGame(ROBOT);
  expect(RobotModel.getRobotAction(ROBOT)).toBe(first);
});

test('only prepared shots that are due are sent, and only once', () => {
  const bullets = [new KKSHOTBULLETINFO()];
  for (const id of [1, 2, 3]) RobotModel.pushRobot(id);
  const [due, overdue, unprepared] = RobotModel.robots;
  Object.assign(due.shot, { shotInterval: 0.25, shotInfo: bullets });
  Object.assign(overdue.shot, { shotInterval: 0.3, shotInfo: bullets });
  unprepared.shot.shotInterval = 0.3;
  // An interval of 0.25 doesn't exceed the default `shotSpeed`, but 0.3 does. Robot 3 has no
  // bullets and is left out. The first call resets robot 2's interval and takes its bullets, so
  // the second returns nothing.
  expect([RobotModel.getAllRobotShotInfo(), RobotModel.getAllRobotShotInfo()]).toEqual([[{ u: 2, bullets }], []]);
});
