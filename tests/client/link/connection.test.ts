import { beforeEach, expect, test } from 'vitest';
import { scene } from '#engine';
import { advance, after, hide, key, tap, until } from '#engine/testing';
import { HallModel } from '#fish/Models/HallModel';
import { ProtocolDef as ID } from '#fish/Net/Socket/ProtocolDef';
import { TcpManager } from '#fish/Net/Socket/TcpManager';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { hear } from '#main/testing';
import { settings } from '#platform';
import { call, plug } from '#server/caller';
import { startClient } from '../support/harness.ts';
import { press, sees, shown, unplug } from '../support/player.ts';

/** Tests lost connections and second logins, as players see them. */

const SEEKING = '正在重新连接网络....';
const LOST = '您的网络太差了，重新登录试试吧';
const ELSEWHERE = '您的账号刚刚在别的设备游戏，快去看看吧。';
const ACCOUNT = 'anna';

let server: Awaited<ReturnType<typeof startClient>>;
const link = () => server.game.world.links.get(AccountModel.myId);
const plays = () => TcpManager.getInstance().loggedIn && !!link();
const inHall = () => scene.name === 'hall' && plays() && HallModel.roomList.length > 0;

/** Different ways to lose the server for some seconds. */
const FALLS: Record<string, (seconds: number) => void> = {
  'accepts no connection'(seconds) {
    const { world } = server.game;
    world.faults.blockedUntil = world.now() + seconds * 1000;
    link()!.drop();
  },
  'is gone'(seconds) {
    const back = unplug();
    link()!.drop();
    after(seconds * 1000, back);
  },
  'says nothing'(seconds) {
    const { world } = server.game;
    world.faults.mutedUntil = world.now() + seconds * 1000;
  },
};

beforeEach(async () => {
  settings.account = ACCOUNT;
  server = await startClient();
  await until(inHall, 20);
  advance(2000);
});

/** Runs for some seconds and returns whether the player had to wait. */
async function waited(seconds: number): Promise<boolean> {
  let told = false;
  await until(() => {
    told ||= sees(SEEKING);
    return false;
  }, seconds).catch(() => {});
  return told;
}

test.each([
  ['is lost for a moment', () => link()!.drop()],
  ['is silent for 8 s', () => FALLS['says nothing'](8)],
])('the player doesn’t notice a connection that %s', async (_, befall) => {
  befall();
  expect([await waited(15), inHall()]).toEqual([false, true]);
});

test.each(['accepts no connection', 'is gone'])('if the server %s for 8 s, the player waits and continues', async how => {
  FALLS[how](8);
  await until(() => sees(SEEKING), 3);
  await until(() => sees('8秒'), 3);
  await until(() => !sees(SEEKING), 8);
  expect([inHall(), await waited(20), sees(LOST)]).toEqual([true, false, false]);
});

test('the hall restores a connection that was lost before it was shown', async () => {
  const old = link();
  const drop = hear('NTF_APP_LOGIN_COMPLETE');
  dispatchEvent('EVT_SCENE_CHANGE', 'start');
  await until(() => drop.length && link() !== old && link(), 10);
  expect(scene.name).toBe('start');
  link()!.drop();
  await until(() => scene.name === 'hall' && !plays(), 5);
  await until(inHall, 8);
});

test('if the server doesn’t answer any more, the player has to log in again', async () => {
  FALLS['says nothing'](60);
  await until(() => sees(SEEKING), 15);
  await shown(LOST, 14);
  expect(sees(SEEKING)).toBe(false);
  server.game.world.faults.mutedUntil = 0;
  press('登录');
  await until(inHall, 5);
});

test('if the server is gone, the player sees why the login fails, and can log in when it is back', async () => {
  const back = unplug();
  link()!.drop();
  await shown(LOST, 14);
  press('登录');
  await shown('网络连接错误, 请切换网络重试');
  press('确定');
  back();
  advance(500);
  press('登录');
  await until(inHall, 5);
  expect([await waited(20), sees(LOST)]).toEqual([false, false]);
});

test.each([
  [15, false],
  // the server closes the connection after half a minute of silence
  [30, true],
  [61, true],
])('after %d s in the background, the player can continue (new connection: %s)', async (seconds, renewed) => {
  const before = link();
  hide(seconds * 1000);
  expect([await waited(15), inHall(), sees(LOST)]).toEqual([false, true, false]);
  expect(link() !== before).toBe(renewed);
});

/** Signs in to the same account from elsewhere. */
function logInElsewhere(): ReturnType<typeof plug> {
  const answer = call(server.game, 'POST', '/app/login/xiaomi', { miuId: ACCOUNT, miSession: 'other' });
  expect(answer.user_info.user_id).toBe(AccountModel.myId);
  const other = plug(server.game);
  other.send(ID.MSGID_LOGIN, { userid: AccountModel.myId, session: answer.session });
  return other;
}

test('neither a tap that was meant for the sea nor the back key closes the message about a second login', async () => {
  const answers = hear('NTF_QUIT_GAME', 'EVT_AUTO_LOGIN');
  logInElsewhere();
  await until(() => sees(ELSEWHERE));
  // the buttons are already visible, but still grow
  advance(150);
  press('确  认');
  press('我要登录');
  advance(1000);
  tap({ x: 300, y: 420 });
  key('back');
  advance(1000);
  expect([sees(ELSEWHERE), answers]).toEqual([true, []]);
});

test('a second login ends this one, and the player can log in again or leave', async () => {
  const prompts = hear('NTF_SHOW_PROMPT');
  const other = logInElsewhere();
  await shown(ELSEWHERE);
  expect(await waited(15)).toBe(false);
  expect([other.open, plays(), prompts]).toEqual([true, false, []]);
  press('我要登录');
  await until(inHall, 5);
  expect([other.open, sees(ELSEWHERE)]).toEqual([false, false]);
  logInElsewhere();
  await shown(ELSEWHERE);
  press('确  认');
  expect(server.shell.record.at(-1)?.call).toBe('MiSdkUtil.exit');
});
