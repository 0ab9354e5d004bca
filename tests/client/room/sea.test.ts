import { beforeEach, expect, test } from 'vitest';
import { Circle, resources } from '#engine';
import { expectFault, hide } from '#engine/testing';
import { SKILL_ID } from '#fish/Core/AppDef';
import { FishEntity } from '#fish/FishEntity';
import { GameEntityModel } from '#fish/Models/GameEntityModel';
import { GameModel } from '#fish/Models/GameModel';
import { ViewModel } from '#fish/Models/ViewModel';
import { RoleSkill } from '#fish/View/Game/Role/RoleSkill';
import { itemOf } from '../../../server/room/sea/programme.ts';
import { showBoard } from '../../../server/room/tables.ts';
import { placeOf } from '../../../server/room/world.ts';
import { type Player, SEA, startPlayer } from '../support/atTable.ts';

/** Tests the events of a scene: its boss, a wave of fish, and the next scene. */

let player: Player;
beforeEach(async () => {
  player = await startPlayer();
  await player.enter(1100);
});

const inView = (): FishEntity[] =>
  [...GameEntityModel.inScreenFishList].map(id => GameEntityModel.getFishById(id)!.get(FishEntity)!);

test('the boss is announced, then swims in', async () => {
  const boss = itemOf(player.game.world.rooms.world.tables[0].sea, 'boss')!;
  await player.until(() => GameModel.passTime > boss.at - 8000, 400);
  await player.until(() => player.find('prefab_boss_coming'), 8);
  const isThere = () => inView().some(fish => fish.type === boss.giant!.type);
  expect(isThere()).toBe(false);
  await player.until(() => player.find('omen'), 8);
  await player.until(isThere, 40);
  await player.until(() => !player.find('omen'), 9);
});

test.each([
  ['a mermaid', 405],
  ['a sea horse', 126],
])('%s stays upright on a steep path, and can be hit where it is visible', async (_, type) => {
  const known = new Set(player.sea().keys());
  player.dev('fish', { type, path: 950 });
  const climbing = () =>
    [...GameEntityModel.fishList.values()]
      .map(node => node.get(FishEntity)!)
      .find(fish => !known.has(fish.id) && fish.type === type && Math.abs(Math.sin((fish.node.angle * Math.PI) / 180)) > 0.9);
  await player.until(climbing, 90);
  const { node } = climbing()!;
  const circles = node.components.filter(c => c instanceof Circle);
  expect(circles.length).toBeGreaterThan(1);
  const middle = node.worldMatrix();
  for (const circle of circles) {
    const { x, y } = circle.worldCircle();
    // the boss can lean by 12 degrees, together with her hit circles
    const off = Math.abs(y - middle.ty - circle.offsetY);
    expect(off, `${x} ${y}`).toBeLessThan(1 + 0.25 * Math.hypot(circle.offsetX, circle.offsetY));
  }
});

test('a wave of fish is announced, then fills the field', async () => {
  player.dev('tide');
  await player.until(() => player.find('prefab_boss_coming'), 2);
  // about fifty normal fish also come and go meanwhile
  const before = new Set(inView());
  await player.until(() => inView().filter(fish => !before.has(fish)).length > 70, 30);
});

test('a background that failed to load appears as soon as it can be loaded', async () => {
  const { load } = resources;
  resources.load = (path, kind, done) => load(path.includes('bgVORN') ? 'nowhere' : path, kind, done);
  for (let attempt = 0; attempt < 2; attempt++) expectFault(/nowhere/);
  player.dev('scene');
  player.pass(5000);
  expect(player.find('prefab_switch_scene_wave')).toBeNull();
  resources.load = load;
  await player.until(() => player.find('prefab_switch_scene_wave'), 4);
});

async function switchAutoFireOn(): Promise<void> {
  player.press('turretTouch');
  await player.until(() => player.find('btn_auto_fire'));
  player.press('btn_auto_fire');
  player.press(SEA);
}

test('a new scene begins with a wave, the old fish leave, and auto fire waits until it is there', async () => {
  await switchAutoFireOn();
  const old = new Set(player.sea().keys());
  const { id } = GameModel.mapInfo;
  const shots = player.hear('REQ_SHOT_BULLET');

  player.dev('scene');
  await player.until(() => player.find('prefab_switch_scene_wave'), 2);
  expect(GameModel.mapInfo.id).not.toBe(id);
  shots.length = 0;
  player.pass(2000);
  expect(shots).toEqual([]);
  await player.until(() => !player.find('prefab_switch_scene_wave'), 3);
  player.pass(1000);
  expect(shots.length).toBeGreaterThan(2);
  expect([...player.sea().keys()].filter(fish => old.has(fish))).toEqual([]);
  expect(inView().length).toBeGreaterThan(10);
});

test.each([
  ['harpoon', 'prefab_game_harpoon', 'prefab_game_harpoon'],
  ['cat', 'prefab_fortune_cat_dlg', 'prefab_quiz_ingame'],
])(
  'auto fire and its time are paused while a %s has replaced the turret, even during a new scene, and continue afterwards',
  async (what, shown, last) => {
    await switchAutoFireOn();
    player.dev(what);
    await player.until(() => player.find(shown));
    const { autoFireTime } = ViewModel;
    player.dev('scene');
    player.pass(6000);
    expect([GameModel.isAutoFire, ViewModel.autoFireTime]).toEqual([true, autoFireTime]);
    await player.until(() => !player.find(shown) && !player.find(last), 60);
    const shots = player.hear('REQ_SHOT_BULLET');
    player.pass(2000);
    expect(shots.length).toBeGreaterThan(5);
    expect(ViewModel.autoFireTime).toBeLessThan(autoFireTime);
  },
);

async function reconnect(): Promise<void> {
  const back = player.hear('NTF_RECONNECT_SUCCESS');
  player.game.world.links.get(player.id)!.drop();
  await player.until(() => back.length);
}

test('after a reconnection, auto fire continues at the point that the player has touched', async () => {
  await switchAutoFireOn();
  player.press({ x: 900, y: 300 });
  const { angle } = player.aim(player.id);
  await reconnect();
  await player.until(() => player.aim(player.id).angle === angle, 2);
});

test.each([
  ['the skill is active', null, null],
  ['a harpoon has replaced the turret', 'harpoon', 'prefab_game_harpoon'],
  ['the player is in a mini-game', 'cat', 'prefab_fortune_cat_dlg'],
])('a repeated skill continues if the connection is lost twice while %s, and no card is wasted', async (_, what, shown) => {
  player.record.props['ac'] = 9;
  player.hold(player.all(RoleSkill)[SKILL_ID.ac]!.node.toWorld(), 2200);
  const cards = () => player.record.props['ac'];
  await player.until(() => cards() === 8);
  if (what) player.dev(what);
  if (shown) await player.until(() => player.find(shown));
  for (let times = 0; times < 2; times++) await reconnect();
  player.pass(5000);
  expect(cards()).toBe(8);
  await player.until(() => cards() === 7, 60);
  player.pass(1000);
  expect(ViewModel.isSkillAimOrSpeed).toBe(true);
});

test('a lock skill that was ended by a new scene can be used again as soon as there are fish', async () => {
  const started = player.hear('NTF_USE_SKILL');
  const use = async (): Promise<void> => {
    player.press(player.all(RoleSkill)[SKILL_ID.ac]!.btn.node);
    await player.until(() => started.length, 1);
    started.length = 0;
  };
  await use();
  player.pass(2000);
  player.dev('scene');
  await player.until(() => GameModel.isMoratorium);
  await player.until(() => !GameModel.isMoratorium, 20);
  await use();
});

test.each([
  ['the player has frozen the fish', () => player.press(player.all(RoleSkill)[SKILL_ID.fc]!.btn.node)],
  ['a developer has started a wave of fish', () => player.dev('tide')],
])('if %s, the scene lasts longer, and the player can look at another app until it ends', async (_, delay) => {
  const tables = player.game.world.rooms.world;
  const at = placeOf(tables, player.id)!;
  const { sea } = at.table;
  const end = tables.ctx.now() + 20_000;
  sea.end = end;
  showBoard(tables, at);
  delay();
  await player.until(() => tables.ctx.now() > end, 21);
  const reconnects = player.hear('VIEW_SHOW_RECONNECT');
  hide(2000);
  expect([reconnects, tables.ctx.now() < sea.end]).toEqual([[], true]);
});
