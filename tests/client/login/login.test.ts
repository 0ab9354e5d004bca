/*
 * Logs in with a password, automatically, as a guest, through WeChat and with a token, including
 * the failures in between. The client is started once, and the scene, the remembered accounts and
 * the last login type carry over, so the tests depend on their order. Most tests return to the
 * start scene, go through the login screens and wait for the hall. The mocked isAccountEnabled
 * decides whether the game offers its own accounts or leaves the sign-in to the phone, and later
 * tests switch it.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { EditBox, scene } from '#engine';
import { advance, find, tap, texts, type, until } from '#engine/testing';
import { TcpManager } from '#fish/Net/Socket/TcpManager';
import { AppProfile } from '#main/Core/AppProfile';
import { ENUM_ID_DIALOG, ENUM_LOGIN_TYPE } from '#main/Core/BaseDef';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { BaseModel } from '#main/Models/BaseModel';
import { BaseStorageModel } from '#main/Models/BaseStorageModel';
import type { ScriptedShell } from '#platform/scripted';
import { hashPassword } from '#server/account/secrets';
import { call, type Keys } from '#server/caller';
import type { Game } from '#server/game';
import { spoil } from '../support/backstage.ts';
import { startClient } from '../support/harness.ts';
import { button, inHall, loginAsGuest, press, sees, shown } from '../support/player.ts';
import { oneStory } from '../support/story.ts';

/** One story: several logins on the same phone. Each start finds the data of the previous one. */
oneStory();

const MOBILE = '13800138000';
const PASSWORD = 'secret&1';
const NEW_PASSWORD = 'secret&2';

let game: Game;
let shell: ScriptedShell;

/**
 * Registers on the server without the client, which therefore remembers nothing of this account.
 * The steps build on each other: the code from the message is exchanged for an authcode, which the
 * commit requires.
 */
function register(): void {
  const ask = (verb: 'GET' | 'POST', path: string, keys: Keys) => call(game, verb, `/app/account/register/${path}`, keys);
  ask('GET', 'code', { mobile: MOBILE });
  const verifycode = game.http('/dev/code', 'POST', `to=${MOBILE}`, '').text.split('\n').at(-1)!;
  const { authcode } = ask('POST', 'verify', { mobile: MOBILE, password: PASSWORD, verifycode });
  expect(ask('POST', 'commit', { mobile: MOBILE, authcode, id: '11010519491231002X', name: '王小海' }).code).toBe(0);
}

/** Opens the form for name and password. */
async function openForm(): Promise<void> {
  await shown('通行证登录');
  press('通行证登录');
  // This list appears once an account is remembered. In the first test there is none, so the form
  // opens at once and this helper can't be used.
  await shown('其他账号登录');
  press('其他账号登录');
  await shown('Tamsu游戏账号可以直接登录');
}

/**
 * An empty name leaves the name field as it is, for an account that was chosen from the list.
 */
function logIn(password: string, name = MOBILE): void {
  const form = find('prefab_login_input_dlg')!;
  if (name) type(find('name', form)!.children[0].get(EditBox)!, name);
  type(find('password', form)!.children[0].get(EditBox)!, password);
  tap(button('登 录', form));
}

beforeAll(async () => {
  // Must be mocked before the client starts, because its first screen depends on it.
  vi.spyOn(AppProfile, 'isAccountEnabled').mockReturnValue(true);
  ({ game, shell } = await startClient());
  register();
});

test('a new player selects how to log in, sees why a password is wrong, and gets in with the right one', async () => {
  await shown('通行证登录');
  expect(texts()).not.toContain('游客登录');
  press('通行证登录');
  await shown('Tamsu游戏账号可以直接登录');
  logIn('wrong');
  await shown('用户名或密码错误');
  press('确定');
  logIn(PASSWORD);
  await inHall();
  // Only one account is recorded, although the form was sent twice.
  expect([BaseModel.loginType, BaseStorageModel.getRecordAccountInfo().map(a => a.userName)]).toEqual([
    ENUM_LOGIN_TYPE.kCommonLogin,
    [MOBILE],
  ]);
});

async function backToStart(): Promise<void> {
  dispatchEvent('EVT_SCENE_CHANGE', 'start');
  await until(() => scene.name === 'start', 5);
}

test('the next start logs in automatically', async () => {
  await backToStart();
  await inHall();
});

test('重 试 repeats the login that has failed, even if the next start would use another one', async () => {
  // Without this, the start scene would log in automatically and never show the form.
  BaseStorageModel.forgetLoginType();
  await backToStart();
  await openForm();
  spoil(game, '/app/login', 'refuse');
  // The wrong password shows which login is repeated: the remembered one would lead to the hall,
  // but this one must be refused.
  logIn('wrong');
  await shown('网络连接错误');
  press('重 试');
  await shown('用户名或密码错误');
  press('确定');
  advance(100);
  expect(sees('网络连接错误')).toBe(false);
  logIn(PASSWORD);
  await inHall();
});

test('a player whose password was changed on another phone can log in again from the hall', async () => {
  // Changed on the server only, so the password remembered by the client is now outdated.
  game.world.accounts.get(AccountModel.myId)!.password = hashPassword(NEW_PASSWORD);
  const { session } = AccountModel;
  dispatchEvent('VIEW_SHOW_LOGIN_TIP');
  await shown('重新登录试试吧');
  press('登录');
  await shown('用户名或密码错误');
  press('确定');
  await openForm();
  spoil(game, '/app/login', 'refuse');
  logIn(NEW_PASSWORD);
  await shown('网络连接错误');
  press('确定');
  logIn(NEW_PASSWORD);
  // The player came from the hall, so being there would prove nothing. A new session and the
  // closed form show that the login worked.
  await until(() => AccountModel.session !== session && !find('prefab_login_input_dlg'), 20);
});

test('a remembered account without a password only asks for the password', async () => {
  BaseStorageModel.forgetLoginType();
  BaseStorageModel.getRecordAccountInfo()[0].password = '';
  await backToStart();
  await shown('通行证登录');
  press('通行证登录');
  await shown('其他账号登录');
  tap(find('item0')!);
  await shown('Tamsu游戏账号可以直接登录');
  logIn(NEW_PASSWORD, '');
  await inHall();
});

test('if the phone signs in, a failed login offers no other account', async () => {
  vi.mocked(AppProfile.isAccountEnabled).mockReturnValue(false);
  // The phone's sign-in gets no answer, so the login screen stays open and its buttons can be
  // checked.
  shell.script('MiSdkUtil.doSdkLogin', {});
  await backToStart();
  await shown('一键登录');
  expect(texts()).not.toContain('游客登录');
});

test('otherwise, a guest gets a warning and can then play', async () => {
  // Continues on the screen where the previous test ended.
  press('退 出');
  vi.spyOn(AppProfile, 'isCustomizedVersion').mockReturnValue(false);
  dispatchEvent('NTF_LOGIN_DIALOG', ENUM_ID_DIALOG.LOGINNOPRIVACY);
  await loginAsGuest();
  await inHall();
  expect(BaseModel.isGuestLogin()).toBe(true);
});

test('signing in with WeChat needs one tap, and the next start uses its token', async () => {
  vi.mocked(AppProfile.isAccountEnabled).mockReturnValue(true);
  BaseStorageModel.recordLoginType = ENUM_LOGIN_TYPE.unknown;
  await backToStart();
  await shown('微信登录');
  press('微信登录');
  await inHall();
  const { myId } = AccountModel;
  // Counts the authorizations requested from the phone. The count must still be 1 after the second
  // start, which proves that the saved token was used.
  const asked = () => shell.record.filter(({ call }) => call === 'PlatformFunction.doWeChatAuth').length;
  expect(asked()).toBe(1);
  await backToStart();
  await inHall();
  expect([AccountModel.myId, asked()]).toEqual([myId, 1]);
});

test('a token of the host page signs in, and an expired one is refused with a reason', async () => {
  const { myId, myUserInfo } = AccountModel;
  // Belongs to the WeChat account of the previous test, which is still logged in.
  const token = myUserInfo.access_token;
  dispatchEvent('EVT_TOKEN_LOGIN', { token: 'over', gameId: 3 });
  await shown('登录已失效，请重新登录');
  press('确定');
  // Read after the refused token, so that a change can only come from the valid one.
  const { session } = AccountModel;
  dispatchEvent('EVT_TOKEN_LOGIN', { token, gameId: 3 });
  await until(() => AccountModel.session !== session, 5);
  await until(() => scene.name === 'hall' && TcpManager.getInstance().loggedIn, 5);
  expect(AccountModel.myId).toBe(myId);
});
