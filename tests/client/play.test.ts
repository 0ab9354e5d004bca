import { beforeAll, expect, test } from 'vitest';
import { type Node, scene } from '#engine';
import { expectFault, tap, until } from '#engine/testing';
import { touch } from '#engine/touch';
import { SKILL_ID } from '#fish/Core/AppDef';
import { GameEntityModel } from '#fish/Models/GameEntityModel';
import { GameModel } from '#fish/Models/GameModel';
import { HallModel } from '#fish/Models/HallModel';
import { ViewModel } from '#fish/Models/ViewModel';
import { GameLayer } from '#fish/View/Game/GameLayer';
import { RoleSkill } from '#fish/View/Game/Role/RoleSkill';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { hear } from '#main/testing';
import { startClient } from './harness';

/** A guest plays in the first room against the real server: what he sees and owns is what the server says. */

let server: Awaited<ReturnType<typeof startClient>>;
let field: GameLayer;

const search = (node: Node, has: (node: Node) => boolean): Node[] =>
  has(node) ? [node] : node.children.flatMap(child => search(child, has));
const wait = async (seconds: number): Promise<void> => {
  const end = GameModel.passTime + seconds * 1000;
  await until(() => GameModel.passTime >= end, seconds + 1);
};
const account = () => server.game.world.saved.accounts[AccountModel.myId].user;

beforeAll(async () => {
  server = await startClient();
  // dialogs that are still to come
  expectFault(/^resources: no/);
  await until(() => scene.name === 'hall' && HallModel.roomList.length, 20);
  Object.assign(account(), { conch: 500, bean: 100_000 });
  dispatchEvent('REQ_QUICK_SIGN_UP', 1100);
  await until(() => scene.name === 'game' && GameEntityModel.inScreenFishList.size > 5, 30);
  field = search(scene.root, node => !!node.get(GameLayer))[0].get(GameLayer)!;
});

test('a held finger pays, hits and wins; the money is that of the server', async () => {
  const hits = hear('REQ_HIT_FISH');
  const caught = hear('NTF_PLAYER_CATCH_FISH');
  touch.start(0, { x: 640, y: 400 });
  await wait(20);
  touch.end(0, { x: 640, y: 400 });
  // whatever still flies meets a fish sooner or later
  await until(() => !field.bulletLayer.children.length, 30);
  expect(hits.length).toBeGreaterThan(70);
  expect(caught.length).toBeGreaterThan(0);
  const { chip, bean } = account();
  expect([AccountModel.myUserInfo.chip, AccountModel.myUserInfo.bean]).toEqual([chip, bean]);
  expect(ViewModel.myCurShowChip).toBe(chip + bean);
});

test('each skill of the bar starts, and lock and speed end by themselves', async () => {
  const buttons = search(scene.root, node => !!node.get(RoleSkill)).map(node => node.get(RoleSkill)!);
  expect(buttons.map(button => button.skillId)).toEqual([0, 1, 2, 3]);
  const used = hear('NTF_USE_SKILL');
  const shots = hear('REQ_SHOT_BULLET');
  for (const id of [SKILL_ID.fc, SKILL_ID.cc, SKILL_ID.ac]) {
    tap(buttons[id].btn);
    await until(() => used.some(([, skill]) => skill.id === id), 3);
  }
  await wait(5);
  expect(shots.length).toBeGreaterThan(14);
  expect(shots.at(-1)![1][0].bullets[0].i).toBeGreaterThan(0);
  expect(buttons[SKILL_ID.ac].cutDown.text).toBe('15');
  await wait(16);
  expect([field._locktype, ViewModel.isSkillAimOrSpeed]).toEqual([0, false]);
  const { length } = shots;
  await wait(1);
  expect(shots.length).toBe(length);

  dispatchEvent('REQ_SPEED_SKILL');
  await until(() => field.myLock!.fire, 5);
  expect(buttons[SKILL_ID.ac].skillImgGray.node.active).toBe(true);
  await wait(21);
  expect(buttons[SKILL_ID.ac].skillImgGray.node.active).toBe(false);
  await until(() => !field.bulletLayer.children.length, 30);
  const { chip, bean } = account();
  expect([AccountModel.myUserInfo.chip, AccountModel.myUserInfo.bean]).toEqual([chip, bean]);
});
