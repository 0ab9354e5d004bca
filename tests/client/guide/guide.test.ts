import { beforeAll, expect, test } from 'vitest';
import { scene } from '#engine';
import { advance, find, tap, until } from '#engine/testing';
import { FishFuncOpen } from '#fish/Common/FishFuncOpen';
import { GameModel } from '#fish/Models/GameModel';
import { HallModel } from '#fish/Models/HallModel';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { spent, withoutEvents } from '../support/backstage.ts';
import { startClient } from '../support/harness.ts';
import { hallWithRooms, hand, press, sees, shown } from '../support/player.ts';
import { oneStory } from '../support/story.ts';

/** One story: a new player follows the tutorial's hand, from the gift to the buttons around the turret. */
oneStory();

let server: Awaited<ReturnType<typeof startClient>>;
const user = () => server.game.world.accounts.get(AccountModel.myId)!.user;
const done = (guide: number) => user().marks[`guide${guide}`];
const follow = (): void => tap(hand()!.toWorld());

beforeAll(async () => {
  server = await startClient({ server: { rooms: { company: false } } });
  await hallWithRooms();
});

test('after the gift, the hand leads into the first room', async () => {
  await shown('点击任意位置领取');
  expect(hand()).toBeNull();
  tap({ x: 640, y: 300 });
  await until(hand, 20);
  expect(sees('绚丽的海洋冒险即将开始')).toBe(true);
  // a tap right after the award would still count for the award
  advance(500);
  follow();
  await until(() => scene.name === 'game', 20);
  expect([GameModel.getMyRoomId(), done(201)]).toEqual([HallModel.roomList[0].room_id, 1]);
});

test('there it asks for a tap, and further taps fire', async () => {
  await until(hand, 20);
  follow();
  await until(() => done(202) && !hand(), 5);
  expect(spent(server.game)).toBe(0);
  tap({ x: 700, y: 420 });
  await until(() => spent(server.game), 5);
});

test('a player who can afford the next multiple is led to it; it unlocks auto fire, and the hand points at the turret', async () => {
  withoutEvents(server.game);
  user().conch = AccountModel.myUserInfo.conch = 50;
  dispatchEvent('NTF_UPDATE_USER_COIN', AccountModel.myId);
  await until(hand, 5);
  advance(1000);
  follow();
  await until(() => user().multiple === 70 && done(103), 5);
  // a multiple of 70 unlocks several features, each with a notice
  await until(() => {
    if (sees('知道啦')) press('知道啦');
    return !FishFuncOpen.getNeedFuncOpen() && !sees('知道啦') && hand();
  }, 20);
  follow();
  await until(() => done(101) && find('prefab_game_change_battery'), 5);
  expect(hand()).toBeNull();
});
