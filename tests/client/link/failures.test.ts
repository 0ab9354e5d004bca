/*
 * Brings a started client back from the hall to the start scene while a login response, the
 * phone's sign-in or the loading of a scene goes wrong. The setup waits until the hall is reached,
 * so each test starts logged in. A typical test breaks something, triggers the step that fails,
 * waits for the message, presses a button and ends in the hall again. The `server` variable is
 * replaced before each test and gives access to the game server and the scripted phone.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { resources, scene } from '#engine';
import { advance, expectFault, key, texts, until } from '#engine/testing';
import { HallModel } from '#fish/Models/HallModel';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { BaseModel } from '#main/Models/BaseModel';
import { rot47 } from '#platform';
import { spoil, withoutGift } from '../support/backstage.ts';
import { startClient } from '../support/harness.ts';
import { press, sees, shown } from '../support/player.ts';

/** Errors between the start scene and the hall. The player gets a reason and can always continue. */

const LOGIN = '/app/login/xiaomi';
let server: Awaited<ReturnType<typeof startClient>>;

beforeEach(async () => {
  server = await startClient();
  withoutGift(server.game);
  await inHall();
});

/**
 * The scene can't be judged by its name alone: loading must have ended and a room title must be
 * visible too.
 */
const inHall = () => until(() => scene.name === 'hall' && !BaseModel.bSenceLoding && sees('沿海码头'), 20);
async function startAgain(): Promise<void> {
  advance(3000);
  dispatchEvent('EVT_SCENE_CHANGE', 'start');
  await until(() => scene.name === 'start', 5);
}
/**
 * Counts since the client started, so tests compare it with an earlier count.
 */
const exits = () => server.shell.record.filter(({ call }) => call === 'MiSdkUtil.exit').length;

test.each([
  ['takes 6 s', 'slow', 6000, '请求超时, 请检查网络重试', '重 试'],
  ['is an error page', 'status', 500, '奇怪的错误发生了', '重 试'],
  ['never arrives', 'refuse', 0, '网络连接错误, 请切换网络重试', '重 试'],
  ['is empty', 'empty', 0, '奇怪的错误发生了', '重 试'],
  ['is not JSON', 'text', 0, '奇怪的错误发生了', '重 试'],
  ['is an error', 'code', 5, '服务器开小差啦，请稍后再试', '确定'],
] as const)('a login response that %s leads to a message, and the player can try again', async (_, kind, value, told, way) => {
  // Set before the restart, because the start scene sends the login without a tap. Nothing here
  // lifts the fault again: the second attempt relies on the first one having used it up.
  spoil(server.game, LOGIN, kind, value);
  await startAgain();
  await shown(told);
  press(way);
  advance(500);
  // 重 试 repeats the login itself, while 确定 only leads back to the login screen.
  if (way === '确定') press('一键登录');
  await inHall();
  expect(texts()).not.toContain(told);
});

test.each([
  ['slow', 6000, '请求超时, 请检查网络重试'],
  ['status', 500, '奇怪的错误发生了'],
  ['refuse', 0, '网络连接错误, 请切换网络重试'],
  ['empty', 0, '奇怪的错误发生了'],
  ['text', 0, '奇怪的错误发生了'],
] as const)(
  'if the response fails when leaving a room (%s), the player gets a message, and the request is repeated',
  async (kind, value, told) => {
    spoil(server.game, '/smallgame/refresh', kind, value);
    dispatchEvent('EVT_GET_USER_INFO');
    await shown(told);
    // Taken while the message is open, to prove that 确认 repeats the request and doesn't quit the
    // game.
    const before = exits();
    press('确认');
    await until(() => !sees(told), 5);
    expect(exits()).toBe(before);
    await inHall();
  },
);

test.each([
  ['server', { servers: [] }],
  ['user', { user_info: undefined }],
])('a login response without a %s is treated as a failed login', async (_, change) => {
  // Kept before the spy replaces it, or the mock would call itself.
  const { http } = server.game;
  const patched = vi.spyOn(server.game, 'http').mockImplementation((path, ...rest) => {
    const reply = http(path, ...rest);
    // Decodes the body, overwrites one key and encodes it again; rot47 is its own inverse.
    // JSON.stringify drops a key that is undefined, so user_info disappears, while servers stays
    // as an empty list.
    return path.endsWith(LOGIN)
      ? { ...reply, text: rot47(JSON.stringify({ ...JSON.parse(rot47(reply.text)), ...change })) }
      : reply;
  });
  const { session } = AccountModel;
  await startAgain();
  await shown('登录失败，请重新登录');
  expect(AccountModel.session).toBe(session);
  patched.mockRestore();
  press('一键登录');
  await inHall();
});

test('a slow sign-in is no failure, but the player can start it again', async () => {
  server.shell.script('MiSdkUtil.doSdkLogin', {});
  await startAgain();
  await shown('一键登录');
  expect(sees('登录失败')).toBe(false);
  server.shell.script('MiSdkUtil.doSdkLogin', null);
  press('一键登录');
  await inHall();
});

test('if the hall can’t be loaded, the player stays in the old scene and can try again', async () => {
  const { load } = resources;
  const offline = vi.spyOn(resources, 'load').mockImplementation((path, kind, done, progress) => {
    if (path === 'scene/hall') done(new Error('offline'));
    else load(path, kind, done, progress);
  });
  expectFault(/scene.load: hall failed/);
  // The client already is in the hall, so only a new root shows that the scene was replaced.
  const { root } = scene;
  dispatchEvent('EVT_SCENE_CHANGE', 'hall');
  await shown('场景加载失败，请检查您的网络后重试');
  expect(scene.root).toBe(root);
  offline.mockRestore();
  press('重试');
  await until(() => scene.root !== root, 3);
  await inHall();
});

test('pressing back twice leaves the start scene, and once the hall', async () => {
  advance(1000);
  // otherwise, the player would first be reminded of open awards
  HallModel.activeListInfo = null;
  HallModel.dailyTaskInfo = { normal: [], dayActive: [], weekActive: [] };
  HallModel.fishingInfo = { sites: [], free: false };
  const before = exits();
  key('back');
  advance(500);
  expect(exits()).toBe(before + 1);
  // Leaves the sign-in unanswered. Otherwise, the client would log in and leave the start scene
  // before the back key is pressed.
  server.shell.script('MiSdkUtil.doSdkLogin', {});
  await startAgain();
  advance(2000);
  key('back');
  await shown('再次点击退出游戏');
  expect(exits()).toBe(before + 1);
  key('back');
  expect(exits()).toBe(before + 2);
});
