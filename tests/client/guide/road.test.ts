import { beforeAll, expect, test } from 'vitest';
import { scene, touch } from '#engine';
import { advance, find, tap, texts, until } from '#engine/testing';
import { GameModel } from '#fish/Models/GameModel';
import { AccountModel } from '#main/Models/AccountModel';
import { hear } from '#main/testing';
import { spoil, withoutEvents, withoutGuides } from '../support/backstage.ts';
import { startClient } from '../support/harness.ts';
import { hallWithRooms, sees, shown } from '../support/player.ts';
import { oneStory } from '../support/story.ts';

/** One story: a new player gets from the gift to the second room, with the real server. */
oneStory();

let server: Awaited<ReturnType<typeof startClient>>;
const account = () => server.game.world.accounts.get(AccountModel.myId)!.user;
const card = (number: number) => find(`room_${number}`)!;
const isLocked = (number: number): boolean => find('lock', card(number))!.active;

/** Waits until the award has been shown and has closed by itself. */
async function award(): Promise<void> {
  await until(() => sees('游戏豆'));
  await until(() => !sees('游戏豆'), 10);
  // a tap right after the award would still count for the award
  advance(500);
}

beforeAll(async () => {
  server = await startClient();
  // the tutorial has its own test
  withoutGuides(server.game);
  await hallWithRooms();
});

test('the gift is given once, even if its response is lost or it is tapped several times', async () => {
  await shown('点击任意位置领取');
  const { conch } = account();
  spoil(server.game, '/smallgame/welfare/register/reward', 'refuse');
  tap({ x: 640, y: 300 });
  advance(6000);
  expect([sees('点击任意位置领取'), account().conch]).toEqual([true, conch]);
  const heard = hear('WEB_GET_NEW_PLAYER_GIFT_AWARD', 'NTF_HALL_GUIDE');
  for (let i = 0; i < 3; i++) {
    touch.start(0, { x: 640, y: 300 });
    touch.end(0, { x: 640, y: 300 });
  }
  await award();
  expect(heard.map(([name]) => name)).toEqual(['WEB_GET_NEW_PLAYER_GIFT_AWARD', 'NTF_HALL_GUIDE']);
  expect([account().conch, AccountModel.myUserInfo.conch]).toEqual([conch + 20, conch + 20]);
});

test('a locked room shows its price, can be bought and opens', async () => {
  expect([isLocked(2), isLocked(3)]).toEqual([true, true]);
  tap(card(2));
  await shown('去商城补充一点吧');
  expect(texts()).toContain('无法进入');
  tap(find('close')!);

  account().conch = AccountModel.myUserInfo.conch = 500;
  const { bean } = account();
  advance(1000);
  tap(card(2));
  await shown('可以一键解锁啦');
  tap(find('confirm')!);
  await shown('沿海码头已解锁！');
  await until(() => !isLocked(2));
  expect([account().multiple, isLocked(3)]).toEqual([100, true]);
  expect(account().bean).toBeGreaterThan(bean);
  const { conch, multiple } = account();
  expect(AccountModel.myUserInfo).toMatchObject({ conch, multiple, bean: account().bean });
});

test('then the player gets the beans', award);

test('the question mark explains its room', async () => {
  tap(find('tip', card(3))!);
  await shown('500倍炮-3000倍炮');
  tap(find('close')!);
  await until(() => !sees('房间说明'));
});

test('in the room, a drawer offers the next multiple', async () => {
  tap(card(2));
  await until(() => scene.name === 'game' && GameModel.userList.get(AccountModel.myId), 30);
  withoutEvents(server.game);
  await until(() => find('canUpNode')?.active, 20);
  advance(800);
  const { conch } = account();
  tap(find('canUpNode')!);
  await until(() => AccountModel.myUserInfo.multiple === 150, 5);
  expect(account().conch).toBeLessThan(conch);
  await until(() => GameModel.myBoardInfo.canon_mul === 150, 5);
});
