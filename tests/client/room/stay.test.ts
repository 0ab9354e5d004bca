import { beforeEach, expect, test } from 'vitest';
import { SKILL_ID } from '#fish/Core/AppDef';
import { GameModel } from '#fish/Models/GameModel';
import { HallModel } from '#fish/Models/HallModel';
import { RoleSkill } from '#fish/View/Game/Role/RoleSkill';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { type Player, ROOMS, SEA, startPlayer } from '../support/atTable.ts';
import { UNDISTURBED } from '../support/backstage.ts';

/** Tests that prices and wins in the rooms match the server. */

let player: Player;
beforeEach(async () => {
  player = await startPlayer({ beans: 1_000_000, multiple: 10_000, server: UNDISTURBED });
});

const expectRightMoney = (): void => {
  const [server, ...shown] = player.money();
  expect(shown).toEqual([server, server]);
};

const BESIDE = { x: 640, y: 650 };

test.each(ROOMS)('in room %d, a player can enter, fire in all ways, and leave with the right money', async room => {
  const before = player.record.bean;
  await player.enter(room);
  const fired = player.hear('REQ_SHOT_BULLET');
  const shots = (act: () => void): number => {
    const { length } = fired;
    act();
    return fired.length - length;
  };
  expect(shots(() => player.press(SEA))).toBe(1);
  player.pass(500);
  expect(shots(() => player.hold(SEA, 2000))).toBe(9);

  player.press('turretTouch');
  await player.until(() => player.find('btn_auto_fire'));
  player.press('btn_auto_fire');
  expect(shots(() => player.pass(2000))).toBe(8);
  player.press('btn_auto_fire');
  expect(shots(() => player.pass(1000))).toBe(0);

  const { multiple } = HallModel.myRoomInfo!;
  const highest = GameModel.myCurMul;
  player.press('btn_del');
  player.pass(600);
  player.press('btn_pow');
  player.pass(600);
  const cheaper = multiple[multiple.indexOf(highest) - 1]!;
  expect([GameModel.myCurMul, GameModel.myCurPow]).toEqual([cheaper, 2]);
  // a tap outside the buttons only closes them
  expect(shots(() => player.press(SEA))).toBe(0);
  // the shot can catch a fish, whose win is included in the sum
  const [rich] = player.money();
  const caught = player.hear('NTF_PLAYER_CATCH_FISH');
  player.press(SEA);
  await player.quiet();
  const won = caught.reduce((sum, [, { changeHitAward }]) => sum + changeHitAward.c, 0);
  expect(player.money()).toEqual(Array(3).fill(rich - 2 * cheaper + won));

  const [gain] = await player.leave();
  expect(Number(gain)).toBe(player.record.bean - before);
  expect(player.texts()).toContain(MoneyUtil.getCalculateMoney(player.record.bean));
});

test.each([
  [SKILL_ID.ac, 'ac', 2],
  [SKILL_ID.fc, 'fc', 3],
  [SKILL_ID.cc, 'cc', 2],
  [SKILL_ID.sc, 'sc', 6],
])('skill %d costs a card (%s), or %d shells without a card, and can’t be used without both', async (id, card, shells) => {
  const started = player.hear('NTF_USE_SKILL');
  /** Uses the skill in a new visit, because a boss in the last one may have given shells. Returns the remaining cards and shells. */
  const use = async (conch: number, cards = 0) => {
    Object.assign(player.record, { conch, props: { [card]: cards } });
    await player.enter(1101);
    // a wave of fish would block the skill
    player.game.world.rooms.world.tables[0].sea.programme = [];
    const { btn } = player.all(RoleSkill)[id]!;
    player.press(btn.node);
    player.pass(300);
    // the speed skill asks first, because it raises the price of shots
    if (id === SKILL_ID.sc) player.press(player.find('yes')!);
    await player.until(() => started.some(([, skill]) => skill.id === id), 3);
    started.length = 0;
    return [player.record.props[card], player.record.conch];
  };
  const leave = async () => {
    await player.quiet();
    await player.leave();
  };
  expect(await use(shells, 1)).toEqual([0, shells]);
  const shots = player.hear('REQ_SHOT_BULLET');
  player.pass(22_000);
  // lock and speed fire automatically
  if (id === SKILL_ID.ac || id === SKILL_ID.sc) expect(shots.length).toBeGreaterThan(60);
  expect(shots.every(([, [{ bullets }]]) => bullets[0].i! > 0)).toBe(true);
  await leave();
  expect(await use(shells)).toEqual([0, 0]);
  player.pass(22_000);
  await leave();
  await expect(use(0)).rejects.toThrow();
  expect(player.texts()).toContain('贝壳不足');
  // a tap outside the notice closes it
  player.press(BESIDE);
  await player.quiet();
  expectRightMoney();
  await player.leave();
});
