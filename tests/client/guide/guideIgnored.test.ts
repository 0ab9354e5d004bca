import { beforeAll, expect, test } from 'vitest';
import { scene } from '#engine';
import { advance, find, tap, texts, until } from '#engine/testing';
import { HallModel } from '#fish/Models/HallModel';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { hear } from '#main/testing';
import { spent, spoil, withoutEvents } from '../support/backstage.ts';
import { startClient } from '../support/harness.ts';
import { closeDialogs, hallWithRooms, hand, shown } from '../support/player.ts';
import { oneStory } from '../support/story.ts';

/** One story: a new player ignores the tutorial and the server doesn't accept its steps, but the player can always continue. */
oneStory();

let server: Awaited<ReturnType<typeof startClient>>;
const user = () => server.game.world.accounts.get(AccountModel.myId)!.user;
async function fires(): Promise<void> {
  const before = spent(server.game);
  tap({ x: 700, y: 420 });
  await until(() => spent(server.game) !== before, 5);
}

beforeAll(async () => {
  server = await startClient({ server: { rooms: { company: false } } });
  await hallWithRooms();
  await shown('点击任意位置领取');
  tap({ x: 640, y: 300 });
  await until(hand, 20);
  advance(1000);
});

test('the list of rooms can load after the tutorial has started', () => {
  const rooms = HallModel.roomList;
  HallModel.roomList = [];
  tap(find('guideRoom')!);
  const late = { ...rooms[0], enter_condition: { min_multiple: 20, max_multiple: 1 } };
  HallModel.roomList = [late, ...rooms.slice(1)];
  dispatchEvent('NTF_UPDATE_HALL_ROOM');
  advance(6000);
  expect([hand()?.live, texts(find('guideRoom')!)]).toEqual([true, expect.arrayContaining(['20倍炮以上'])]);
  HallModel.roomList = rooms;
});

test('the tutorial blocks the hall, unless its room can’t be entered', async () => {
  const heard = hear('WEB_GET_HALL_SHOP_INFO', 'REQ_QUICK_SIGN_UP', 'VIEW_OPEN_UNLOCK_ROOM');
  tap(find('room_2')!);
  tap(find('shop')!);
  expect(heard).toEqual([]);

  const [first] = HallModel.roomList;
  const { room_id } = first;
  first.room_id = -1;
  tap(find('guideRoom')!);
  await until(() => !hand(), 10);
  tap(find('shop')!);
  expect(heard.map(([name]) => name)).toEqual(['REQ_QUICK_SIGN_UP', 'WEB_GET_HALL_SHOP_INFO']);

  closeDialogs();
  first.room_id = room_id;
  tap(find('room_1')!);
  await until(() => scene.name === 'game', 20);
  expect(user().marks.guide201).toBe(1);
});

test('the player can fire, even if the server does not accept the step', async () => {
  spoil(server.game, '/smallgame/noviceguidone', 'refuse', 1);
  await until(hand, 20);
  tap({ x: 900, y: 300 });
  await until(() => !hand(), 3);
  expect(user().marks.guide202).toBeUndefined();
  await fires();
});

test('a hand on a drawer neither blocks shots nor keeps the drawer open', async () => {
  withoutEvents(server.game);
  user().conch = AccountModel.myUserInfo.conch = 50;
  dispatchEvent('NTF_UPDATE_USER_COIN', AccountModel.myId);
  await until(hand, 5);
  advance(1000);
  await fires();
  tap(find('tab')!);
  advance(1000);
  expect(find('imgBg')!.x).toBe(-282);
  await fires();
});
