import { expect, test } from 'vitest';
import { ENUM_ROBOT_ACTION as ACTION, FISH, KKROBOTACTIONINFO } from '#fish/Core/AppDef';
import { GameModel } from '#fish/Models/GameModel';
import { RobotModel } from '#fish/Models/RobotModel';
import { FEATURES } from '#server/features';
import { taken } from '#server/room/world';
import { winHarpoon } from '#server/weapons/harpoon';
import { miniGames } from '../../../server/miniGames/index.ts';
import { weapons } from '../../../server/weapons/index.ts';
import { startPlayer } from '../support/atTable.ts';

/** A player at the top of the table whose client controls a robot at the bottom. */
async function withRobot({ isArmed = false } = {}) {
  // a mini-game or a harpoon would interrupt the robot
  const features = FEATURES.filter(feature => feature !== miniGames && (isArmed || feature !== weapons));
  const player = await startPlayer({ server: { features, rooms: { company: true, robots: 1 } } });
  player.dev('seat', { no: 2 });
  await player.enter(1100);
  await player.until(() => RobotModel.robots.length);
  const { world } = player.game.world.rooms;
  const [table] = world.tables;
  table.nextGuest = Number.POSITIVE_INFINITY;
  // a wave of fish would block its skills
  table.sea.programme = [];
  const [robot] = RobotModel.robots;
  const seat = taken(table).find(({ userId }) => userId === robot.id)!;
  const { user } = seat.guest!;
  /** Sets the robot's action. Returns a function that tells whether it has ended. The next action can be of the same kind. */
  const plan = (action: ACTION, values: Partial<KKROBOTACTIONINFO> = {}) => {
    RobotModel.changeRobotState(robot.id);
    const planned = Object.assign(new KKROBOTACTIONINFO(action, 60_000, player.game.world.now()), values);
    robot.action = planned;
    return () => robot.action !== planned;
  };
  plan(ACTION.kFire);
  // the robot may already use a skill, and can't use a second one
  const hasSkill = () => RobotModel.getRobotLockSkillFish(robot.id) || RobotModel.getRobotSpeedSkillFish(robot.id);
  await player.until(() => seat.hasFired && !hasSkill(), 30);
  return { player, robot, seat, user, plan, arm: () => winHarpoon(world, { table, seat }, 200, 100) };
}

test('a robot fires and catches fish with its own money', async () => {
  const { player, robot, user } = await withRobot();
  const [money] = player.money();
  const caught = player.hear('NTF_PLAYER_CATCH_FISH');
  await player.until(() => caught.length >= 3, 60);
  expect(new Set(caught.map(([, { userId }]) => userId))).toEqual(new Set([robot.id]));
  player.pass(100);
  expect([player.money(), GameModel.getUserBeanNum(robot.id)]).toEqual([Array(3).fill(money), user.chip]);
});

test.each([
  [ACTION.kLock, 'ac', 'NTF_LOCK_SKILL'],
  [ACTION.kSpeed, 'sc', 'NTF_SPEED_SKILL'],
] as const)('a robot uses a skill as often as planned, with its own cards: %s', async (action, card, event) => {
  const { player, user, plan } = await withRobot();
  // wait until the robot's current skill has ended
  plan(ACTION.kSilence);
  player.pass(21_000);
  const [cards, own] = [user.props[card], { ...player.record.props }];
  const [starts, shots, prompts] = [player.hear(event), player.hear('NTF_PLAYER_SHOT_BULLET'), player.hear('NTF_USE_SKILL')];
  plan(action, { times: 2, interval: 2000 });
  player.pass(21_000);
  expect(starts).toHaveLength(1);
  expect(shots.filter(([, { bullets }]) => bullets[0].i! > 0).length).toBeGreaterThan(40);
  player.pass(30_000);
  expect([starts.length, user.props[card], player.record.props, prompts]).toEqual([2, cards - 2, own, []]);
});

test('a robot changes to the planned multiple', async () => {
  const { player, seat, plan } = await withRobot();
  await player.until(plan(ACTION.kChangeMul, { mul: 800, interval: 0.5 }));
  player.pass(100);
  expect(seat.multiple).toBe(800);
});

test('a robot uses warheads on the most valuable fish, then a harpoon, and continues to fire', async () => {
  const { player, robot, user, plan, arm } = await withRobot({ isArmed: true });
  plan(ACTION.kSilence);
  await player.meet(FISH.GALLEON);
  const before = user.props['whs'];
  const blasts = player.hear('NTF_ROBOT_WAR_HEAD_BOOM');
  const reports = player.hear('REQ_FIRE_WAR_HEAD');
  RobotModel.curWarheadType = 2;
  await player.until(plan(ACTION.kWarhead, { times: 2 }), 40);
  expect([blasts.length, user.props['whs'], player.find('aimIcon')]).toEqual([2, before - 2, null]);
  expect(reports[0][1]).toMatchObject({ u: robot.id, f: expect.toSatisfy(f => f.length > 0) });

  plan(ACTION.kFire);
  const steps = player.hear('REQ_LAUNCH_ARMS');
  arm();
  await player.until(() => steps.length === 12, 20);
  const shots = player.hear('NTF_PLAYER_SHOT_BULLET');
  await player.until(() => shots.length);
});

test('a robot with few chips lowers its multiple, runs out of money, buys more and continues', async () => {
  const { player, robot, seat, user, plan } = await withRobot();
  player.dev('ratio', { value: 0.1 });
  plan(ACTION.kFire, { time: 600_000 });
  user.chip = 420;
  await player.until(() => seat.bankrupt, 120);
  expect([seat.multiple, RobotModel.getRobotIsBankrupt(robot.id)]).toEqual([50, true]);
  await player.until(() => player.find('prefab_pochan_cannon'));
  await player.until(() => !RobotModel.getRobotIsBankrupt(robot.id) && !player.find('prefab_pochan_cannon'));
});
