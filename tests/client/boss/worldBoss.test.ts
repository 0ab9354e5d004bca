import { expect, test } from 'vitest';
import { Armature, scene } from '#engine';
import { key } from '#engine/testing';
import { SKILL_ID } from '#fish/Core/AppDef';
import { GameModel } from '#fish/Models/GameModel';
import { RoleSkill } from '#fish/View/Game/Role/RoleSkill';
import { WorldBossAction } from '#fish/View/Game/WorldBoss/WorldBossAction';
import { WorldBossDrawDlg } from '#fish/View/Game/WorldBoss/WorldBossDrawDlg';
import { WorldBossPanel } from '#fish/View/Game/WorldBoss/WorldBossPanel';
import { WorldBossWheel } from '#fish/View/Game/WorldBoss/WorldBossWheel';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { total } from '#server/account/money';
import { BASES, MULTIPLES } from '#server/boss/draw';
import { fightOf, HOME } from '#server/boss/fight';
import { godOf } from '#server/boss/temple';
import { type Player, SEA, startPlayer } from '../support/atTable.ts';
import { shownTo } from '../support/player.ts';

const PANEL = 'prefab_world_boss_panel';
const DRAW = 'prefab_game_world_boss_draw_dlg';

const actor = (player: Player) => player.all(WorldBossAction).find(one => !one.static)!;
const acting = (player: Player) => player.all(Armature, actor(player).node)[0]!.current;
const shows = (player: Player, name: string, seconds = 10) => player.until(() => player.find(name), seconds);
function lit(player: Player): boolean[] {
  const { stoneR, stoneY, stoneB } = player.all(WorldBossPanel)[0]!;
  return [stoneR, stoneY, stoneB].map(slot => !slot.child('stone')!.active);
}
/** Checks that the sea god is upright and complete in the middle of the screen, and that texts on him are not mirrored. */
function expectHeld(player: Player, size: number): void {
  const { node, container } = actor(player);
  const [middle, up, right] = [node.toWorld(), node.toWorld({ x: 0, y: 100 }), container.toWorld({ x: 100, y: 0 })];
  expect([middle.x, up.y - middle.y, right.x - middle.x].map(Math.round)).toEqual([640, 100 * size, 100 * size]);
}

async function inTemple(seat = 0) {
  const player = await startPlayer({ beans: 5_000_000 });
  player.dev('seat', { no: seat });
  await player.enter(HOME);
  player.dev('boss', { seconds: 5 });
  await shows(player, 'prefab_hsjl_time');
  await player.until(() => actor(player) && player.find(PANEL), 20);
  return player;
}

test.each([0, 2])('a player at seat %i fights the sea god through all phases, gets a draw and returns to the sea', async seat => {
  const player = await inTemple(seat);
  expect(player.find('prefab_hsjl_time')).toBeNull();
  expect(player.find('prefab_SeaTemple')).not.toBeNull();

  const labels = player.hear('NTF_SHOW_WORLD_BOSS_DAMAGE');
  player.hold(actor(player).node.toWorld(), 2000);
  await player.quiet();
  expect(labels[0]![1]).toBe(1000);
  expect(GameModel.worldBossInfo.damage).toBeGreaterThanOrEqual(1000 * labels.length);

  // he moves back at this time, so he is mirrored
  player.pass(9000);
  const fight = fightOf(player.game.world.rooms.world);
  for (const [left, animation, size, count] of [
    [0.6, 'moveA_p2', 1.25, 'x2'],
    [0.3, 'weak', 1.35, 'x1'],
  ] as const) {
    fight.left = left;
    await player.until(() => acting(player) === animation);
    expectHeld(player, size);
    expect(player.texts(player.find(PANEL)!)).toContain(count);
  }

  player.dev('boss-damage', { amount: 1_234_567 });
  const damage = fight.fighters.get(player.id)!.damage;
  await shownTo(player, '海神被击败了！', 1);
  await shows(player, 'prefab_world_boss_damage');
  player.pass(8000);
  expect(actor(player)).toBeUndefined();
  expect(
    player
      .all(WorldBossWheel)
      .map(wheel => wheel._curNum)
      .join(''),
  ).toBe(String(damage).padStart(8, '0'));
  await shows(player, 'prefab_world_boss_succeed_bingo');
  await shows(player, DRAW);

  player.pass(500);
  const draws = player.hear('NTF_WORLD_BOSS_AWARD_INDEX');
  player.press('startBtn');
  await player.until(() => draws.length);
  key('back');
  const { pot, award } = draws[0]![1];
  const dlg = player.all(WorldBossDrawDlg)[0]!;
  await player.until(() => dlg.light.active);
  const topmost = (places: { node: { toWorld(): { y: number } } }[]) => {
    const heights = places.map(({ node }) => node.toWorld().y);
    return heights.indexOf(Math.max(...heights));
  };
  expect([topmost(dlg.mulNode), topmost(dlg.awardNode)]).toEqual(pot);
  expect(Object.values(award)).toEqual([MULTIPLES[pot[0]]![0] * Object.values(BASES[pot[1]]![0])[0]!]);
  await player.until(() => !player.find(DRAW));
  expect(!!player.find('prefab_hs_Bingo')).toBe('b' in award);

  await player.until(() => !player.find('prefab_SeaTemple') && !player.find(PANEL));
  const [server, model] = player.money();
  expect([model, total(player.record, 'wbw'), GameModel.mapInfo.id]).toEqual([server, 0, 4]);
});

test.each([
  [0, 1],
  [2, 0.5],
])(
  'from seat %i, the lock skill keeps aiming at the sea god with %f of his life left, and its hits colour him red',
  async (seat, left) => {
    const player = await inTemple(seat);
    const fight = fightOf(player.game.world.rooms.world);
    fight.left = left;
    player.pass(3000);
    const shots = player.hear('REQ_SHOT_BULLET');
    player.press(player.all(RoleSkill)[SKILL_ID.ac]!.btn!.node);
    await player.until(() => actor(player).bossSpine.node.color !== 0xffffff);
    player.pass(6000);
    const god = godOf(player.game.world.rooms.world.tables[0]!)!.id;
    const aims = shots.flatMap(([, [{ bullets }]]) => bullets.map(({ i }: { i: number }) => i));
    expect(new Set(aims)).toEqual(new Set([god]));
    expect(fight.fighters.get(player.id)!.staked).toBeGreaterThan(1000 * (aims.length - 6));
  },
);

test('stones light up their slots, and every third one is paid', async () => {
  const player = await inTemple();
  player.dev('boss-drop', { chips: 12_345, stones: 2 });
  await shows(player, 'prefab_world_boss_crit');
  expect([acting(player), player.all(WorldBossPanel).length, lit(player)]).toEqual(['moveA2be_hit', 1, [false, false, false]]);
  player.pass(5000);
  expect(lit(player)).toEqual([true, true, false]);

  const awards = player.hear('NTF_WORLD_BOSS_STONE_AWARD');
  player.dev('boss-drop', { chips: 0, stones: 2 });
  await shows(player, 'prefab_world_boss_stone_award');
  player.pass(6500);
  expect(awards).toHaveLength(1);
  expect(player.texts(player.find('prefab_world_boss_stone_award')!)).toEqual([String(awards[0]![1].m)]);
  expect(lit(player)).toEqual([true, false, false]);
  const [server, model] = player.money();
  expect(model).toBe(server);
});

test('a player who joins later sees the current state, can exchange old stones, and sees the sea god escape', async () => {
  const player = await startPlayer({ beans: 5_000_000 });
  player.dev('money', { user: player.id, key: 'sjs', amount: 7 });
  player.dev('boss', { seconds: 0 });
  await player.until(() => player.texts().includes('世界首领交战中'));
  player.pass(7000);
  fightOf(player.game.world.rooms.world).left = 0.2;
  player.press('room_3');
  await player.until(() => scene.name === 'game' && actor(player) && acting(player) === 'weak', 20);
  expectHeld(player, 1.35);
  expect([total(player.record, 'sjs'), lit(player)]).toEqual([1, [true, false, false]]);
  expect(player.texts(player.find(PANEL)!)).toEqual(expect.arrayContaining(['x1', '999+']));

  player.dev('boss-end', { beaten: 0 });
  await shows(player, 'prefab_world_boss_fail_bingo', 1);
  await shownTo(player, '时间到了，海神逃走了！', 1);
  expect(player.texts(player.find(PANEL)!)).toContain('x0');
});

test('after a reconnect, the current state of the fight is shown, and auto fire continues after the fight', async () => {
  const player = await inTemple();
  player.dev('boss-damage', { amount: 200_000 });
  const before = actor(player);
  dispatchEvent('VIEW_SHOW_RECONNECT');
  await player.until(() => actor(player) && actor(player) !== before && acting(player) === 'moveA_p2', 20);
  expectHeld(player, 1.25);
  expect(player.all(WorldBossPanel)).toHaveLength(1);
  expect(player.texts(player.find(PANEL)!)).toEqual(expect.arrayContaining(['x2', '20万']));

  player.press('turretTouch');
  await shows(player, 'btn_auto_fire');
  player.press('btn_auto_fire');
  player.press(SEA);
  player.dev('boss-end', { beaten: 0 });
  await player.until(() => !player.find('prefab_SeaTemple'), 30);
  player.pass(3000);
  const shots = player.hear('REQ_SHOT_BULLET');
  player.pass(2000);
  expect(shots.length).toBeGreaterThan(3);
});

test('the buttons work again after a refused draw, and a draw that is closed early is paid once', async () => {
  const player = await startPlayer();
  dispatchEvent('WEB_GET_WORLD_BOSS_AWARD_CONFIG');
  await shows(player, DRAW);
  player.pass(500);
  player.press('startBtn');
  await player.until(() => player.texts().some(text => text.includes('没有抽奖机会')));

  player.dev('money', { user: player.id, key: 'wbw', amount: 1 });
  const popUps = player.hear('NTF_OPEN_AWARD_TASK');
  player.press('startBtn');
  await player.until(() => player.all(WorldBossDrawDlg)[0]!.light.active);
  key('back');
  player.pass(2000);
  expect([player.find(DRAW), popUps.length, total(player.record, 'wbw')]).toEqual([null, 1, 0]);
});

test('after calling fish, the sea god returns to the animation of his phase, and hits don’t interrupt the call', async () => {
  const player = await inTemple();
  const calls = player.hear('NFT_WORLD_BOSS_CALL_FISHS');
  await player.until(() => calls.length, 20);
  expect([acting(player), actor(player).action!.node.active]).toEqual(['violent', true]);
  await player.until(() => calls[0]![1].fishData.every(({ fish_id }: { fish_id: number }) => player.sea().has(fish_id)), 5);
  await player.until(() => acting(player) === 'moveA');

  player.dev('boss-life', { left: 50 });
  await player.until(() => acting(player) === 'P1toP2');
  actor(player).callFish();
  player.pass(1500);
  actor(player).hitBoss();
  actor(player).callFish();
  player.pass(600);
  expect([acting(player), actor(player).action!.node.active]).toEqual(['moveA_p2', false]);
});

test('the dialog shows the daily rankings, ignores responses for another tab, and the best player gets a mail with the prize', async () => {
  const player = await inTemple();
  player.dev('boss-damage', { amount: 100_000 });
  player.pass(1500);
  player.press(player.all(WorldBossPanel)[0]!.count.node);
  await shows(player, 'prefab_world_boss_txt_1');
  player.pass(500);
  const page = (name: string) => player.texts(player.find(name)!);

  player.press(player.labelled('奖励榜单'));
  await shows(player, 'prefab_world_boss_rank_award_list');
  player.pass(100);
  expect(page('prefab_world_boss_rank_award_list')).toEqual(expect.arrayContaining(['排行榜数据统计中...', '千里之外']));

  player.press(player.labelled('伤害榜单'));
  await shows(player, 'prefab_world_boss_rank_damage_list');
  dispatchEvent('WEB_GET_RANKING_LIST_INFO', 7);
  player.pass(500);
  expect(page('prefab_world_boss_rank_damage_list')).toEqual(expect.arrayContaining([player.record.nick, '10万', 'x2800']));

  player.dev('day');
  player.pass(1500);
  const { mails } = player.game.world.accounts.get(player.id)!;
  expect(mails.filter(({ title }) => title.includes('海神')).map(({ award }) => award)).toEqual([{ b: 2800 }]);
});
