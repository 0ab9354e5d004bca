import { beforeEach, expect, test, vi } from 'vitest';
import { scene } from '#engine';
import { key } from '#engine/testing';
import { GameEntityModel } from '#fish/Models/GameEntityModel';
import { GameModel } from '#fish/Models/GameModel';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { type Player, SEA, startPlayer } from '../support/atTable.ts';

/** Tests that players can always continue without money, without a connection or without a seat. */

const SEEKING = '正在重新连接网络....';
const LOST = '您的网络太差了，重新登录试试吧';

let player: Player;
beforeEach(async () => {
  player = await startPlayer({ beans: 500, multiple: 100 });
  await player.enter(1100);
});

const lose = (seconds: number): void => {
  const { world } = player.game;
  world.faults.blockedUntil = world.now() + seconds * 1000;
  world.links.get(player.id)!.drop();
};

test('without chips, the relief is kept after a reconnect, and the player continues with the lowest multiple', async () => {
  player.dev('ratio', { value: 0.1 });
  player.touch.start(0, SEA);
  await player.until(() => player.find('prefab_ReliefMoney'), 60);
  player.touch.end(0, SEA);
  expect(player.money()).toEqual([0, 0, 0]);

  const offers = player.hear('NTF_USER_BORKE');
  lose(1);
  await player.until(() => offers.length && GameEntityModel.inScreenFishList.size);
  player.pass(1500);
  player.press('prefab_ReliefMoney');
  await player.until(() => player.money()[0] > 0);
  player.pass(500);
  expect([player.money(), GameModel.myCurMul]).toEqual([[3000, 3000, 3000], 50]);
  player.press(SEA);
  player.pass(500);
  expect(player.money()).toEqual([2950, 2950, 2950]);
  expect(player.find('prefab_pochan_cannon')).toBeNull();
});

test('the relief disappears when the player gets money in another way, and a late claim is not commented', async () => {
  player.dev('ratio', { value: 0.1 });
  player.touch.start(0, SEA);
  await player.until(() => player.find('prefab_ReliefMoney'), 60);
  player.touch.end(0, SEA);
  player.dev('money', { user: player.id, amount: 5000 });
  await player.until(() => !player.find('prefab_ReliefMoney'), 2);
  dispatchEvent('REQ_GET_AMLS');
  player.pass(500);
  expect(player.texts().join()).not.toContain('救济金飞走了');
});

test('a permanently lost connection leads to the hall, and from there back to the seat', async () => {
  lose(15);
  await player.until(() => player.texts().includes(SEEKING));
  await player.until(() => scene.name === 'hall', 15);
  await player.until(() => player.texts().includes(LOST), 1);
  player.pass(3000);
  player.press(player.labelled('登录'));
  await player.until(() => scene.name === 'game' && GameEntityModel.inScreenFishList.size, 15);
  expect(player.money()).toEqual([500, 500, 500]);
});

test('a connection that is lost on the way into a room is restored there, and the player gets the seat', async () => {
  await player.leave();
  player.press('room_1');
  await player.until(() => scene.name === 'loading');
  lose(6);
  await player.until(() => scene.name === 'game' && player.texts().includes(SEEKING));
  await player.until(() => GameEntityModel.inScreenFishList.size && !player.texts().includes(SEEKING));
  player.pass(3000);
  expect([scene.name, player.money()]).toEqual(['game', [500, 500, 500]]);
});

test.each([
  ['did not fire', () => player.dev('idle', { seconds: 601 }), '再来呦'],
  ['was removed by a developer', () => player.dev('kick', { user: player.id }), '再来呦'],
  ['was at a table that was closed', () => player.dev('kick', { user: player.id, reason: 8 }), '退出'],
])('a player who %s learns why the seat is lost, and returns to the hall with the money', async (_, kick, button) => {
  kick();
  await player.until(() => !player.panel());
  player.pass(1000);
  player.press(player.labelled(button));
  await player.until(() => scene.name === 'hall');
  player.pass(1000);
  expect(player.texts()).toContain('500');
});

test('a player who is firing when the table is closed can read the message, and the back key also leads to the hall', async () => {
  player.dev('kick', { user: player.id, reason: 8 });
  await player.until(() => player.labelled('退出') !== scene.root);
  player.press(player.labelled('退出'));
  player.pass(1000);
  expect(scene.name).toBe('game');
  key('back');
  await player.until(() => scene.name === 'hall');
});

test('the screen stays on in a room, until the player leaves it or loses the seat', async () => {
  await player.leave();
  let lit = 0;
  const release = async () => void lit--;
  const request = async () => {
    lit++;
    return { release, addEventListener() {} };
  };
  vi.stubGlobal('navigator', { wakeLock: { request } });
  await player.enter(1100);
  expect(lit).toBe(1);
  await player.leave();
  expect(lit).toBe(0);
  await player.enter(1100);
  expect(lit).toBe(1);
  player.dev('kick', { user: player.id });
  await player.until(() => player.texts().includes('再来呦'));
  expect(lit).toBe(0);
  vi.unstubAllGlobals();
});

test('beans from an award remove the sign for having no money before the next shot', async () => {
  const broke = await startPlayer({ beans: 50, multiple: 70 });
  broke.record.conch = 500;
  broke.dev('ratio', { value: 0.1 });
  await broke.enter(1100);
  broke.touch.start(0, SEA);
  await broke.until(() => broke.find('prefab_pochan_cannon'), 60);
  broke.touch.end(0, SEA);
  dispatchEvent('REQ_UNLOCK_MULTIPLE', 100);
  await broke.until(() => broke.money()[2]);
  await broke.until(() => !broke.find('prefab_pochan_cannon'));
});
