import { beforeEach, expect, test } from 'vitest';
import { advance, find, key, tap, texts, until } from '#engine/testing';
import { ENYM_INNER_TYPE } from '#fish/Core/AppDef';
import { HallModel } from '#fish/Models/HallModel';
import { ENUM_ID_DIALOG } from '#main/Core/BaseDef';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { BaseModel } from '#main/Models/BaseModel';
import { BaseStorageModel } from '#main/Models/BaseStorageModel';
import { hear } from '#main/testing';
import { settings } from '#platform';
import { REAL_NAME_PAGE } from '#server/activities/programme/notices';
import { GUIDES } from '#server/hall/hall';
import { runCommand } from '#server/net/dev';
import { startClient } from '../support/harness.ts';
import { inHall, loginAsGuest, press, sees, shown } from '../support/player.ts';
import { ADULT, fill, giveName, MINOR, opened, openUserCenter, startAgain, typeCode } from './forms.ts';

const FORM = 'prefab_account_real_name_dlg';
const TRIAL_FORM = 'prefab_experience_mode_real_name_dlg';
const MOBILE = '13800138000';
const GIFT = 'prefab_new_player_gift_layer';

let server: Awaited<ReturnType<typeof startClient>>;
beforeEach(async () => {
  settings.logins = 'shell';
  server = await startClient();
});

const dev = (name: string, args: Record<string, string>) => runCommand(server.game.world, name, args);
const exits = () => server.shell.record.filter(({ call }) => call === 'MiSdkUtil.exit').length;

const known = () => server.game.world.user(AccountModel.myId);
/** Signs in a new player with a real-name level. A veteran has already finished the tutorial. */
async function arrive(level: number, veteran = false): Promise<void> {
  dev('realname', { level: String(level) });
  await until(known, 20);
  if (veteran) skipWelcome();
  await inHall();
  advance(1000);
}
/** Signs in through WeChat, because only builds with their own accounts offer the award. */
async function arriveByWeChat(level: number): Promise<void> {
  settings.logins = 'accounts';
  BaseStorageModel.forgetLoginType();
  dev('realname', { level: String(level) });
  await shown('微信登录');
  press('微信登录');
  await until(known);
  skipWelcome();
}
function skipWelcome(): void {
  Object.assign(known()!.marks, { registerGift: 1 }, ...GUIDES.map(([id]) => ({ [`guide${id}`]: 9 })));
}

/** Asks the server directly for a seat and returns its reply. */
async function signUp(): Promise<string> {
  const heard = hear('VIEW_OPEN_COMMONERROR', 'EVT_SCENE_CHANGE');
  dispatchEvent('REQ_QUICK_SIGN_UP', HallModel.roomList[0].room_id);
  await until(() => heard.length);
  dispatchEvent('VIEW_CLOSE_COMMONERROR');
  return heard[0][1].text ?? 'a seat';
}

test.each([
  [0, 'nothing'],
  [1, 'nothing'],
  [2, 'the form'],
  [3, 'the form'],
])('at level %d, a new player gets %s before the gift', async (level, first) => {
  await arrive(level);
  expect([!!find(FORM), !!find(GIFT)]).toEqual([first === 'the form', first === 'nothing']);
  if (find(FORM)) key('back');
  await opened(GIFT);
});

test('at level 4, closing the form ends the app, and a name leads to the gift', async () => {
  await arrive(4);
  key('back');
  expect([exits(), !!find(FORM)]).toEqual([1, true]);
  giveName('110105194912310021');
  await shown('请输入正确的身份证号！');
  giveName(ADULT);
  await shown('实名认证成功');
  await opened(GIFT);
});

test('a minor gets a message, no gift, and no seat from the server', async () => {
  await arrive(2);
  giveName(MINOR);
  await shown('实名认证信息未满18周岁的玩家无法进行游戏');
  advance(2000);
  expect([find(GIFT), await signUp()]).toEqual([null, '未满18周岁的玩家无法进行游戏']);
});

test('a name is checked for a day and rejected; then the player enters another one, which is accepted', async () => {
  const result = async (link: string): Promise<string[]> => {
    await startAgain();
    await inHall();
    advance(1000);
    if (find(FORM)) key('back');
    await openUserCenter();
    press(link);
    return texts(await opened('prefab_realname_result_dlg'));
  };
  dev('realname-verdict', { verdict: 'submitted' });
  await arrive(2, true);
  giveName(ADULT);
  await shown('实名认证成功');
  expect(await result('审核中>>')).toEqual(expect.arrayContaining(['（预计06月16日完成）', '身份证号：110*************2X']));

  dev('realname-verdict', { verdict: 'failed' });
  expect(await result('审核失败>>')).toContain('请重新填写认证信息');
  press('重新认证');
  await opened(FORM);
  giveName(ADULT);
  await shown('实名认证未通过');
  dev('realname-verdict', { verdict: 'passed' });
  giveName(ADULT);
  await shown('已认证>>');
});

test('the daily pop-ups lead a player without a verified name to the activity centre and the form', async () => {
  await arriveByWeChat(1);
  await inHall();
  dev('pop-ups', { user: String(AccountModel.myId) });
  await startAgain();
  await inHall();
  await until(() => {
    advance(1000);
    return sees('前往认证') || void key('back');
  }, 20);
  press('前往认证');
  await shown('实名认证');
  advance(1000);
  tap({ x: 760, y: 330 });
  await opened(FORM);
});

test('the trial hour warns the player and ends; after entering a name, the player gets the award and can play again', async () => {
  await arriveByWeChat(4);
  await shown('当前体验模式剩余时间：59:5');
  tap(find('close', find(TRIAL_FORM)!)!);

  dispatchEvent('EVT_CHECK_REALNAME_AWARD');
  expect(texts(await opened('prefab_realname_award_dlg'))).toContain('x5000');
  tap(find('close', find('prefab_realname_award_dlg')!)!);

  dev('trial', { seconds: '100' });
  await until(() => sees('您的游客体验时长剩余'), 35);
  tap(find('close', find('prefab_experience_hint_dlg')!)!);
  advance(500);
  await until(() => sees('您的游客体验时长剩余'), 60);
  expect(texts(find('prefab_experience_hint_dlg')!)).toContainEqual(expect.stringMatching(/^(01:00|00:59)$/));
  await until(() => sees('当前游戏体验时间已用完'), 65);
  advance(3000);
  key('back');
  expect([!!find(TRIAL_FORM), sees('残忍离开'), await signUp()]).toEqual([true, true, '游戏体验时间已用完，请先完成实名认证']);

  // simulate a restart of the app since the offer
  AccountModel.realNameAwardInfo = null;
  const { bean } = AccountModel.myUserInfo;
  advance(500);
  dispatchEvent('VIEW_CLOSE_COMMONERROR');
  giveName(ADULT);
  await shown('恭喜获得实名认证奖励');
  expect([find(TRIAL_FORM), AccountModel.myUserInfo.bean - bean, await signUp()]).toEqual([null, 5000, 'a seat']);
});

test('a guest who already has the award for a verified name gets no message about it when creating an account', async () => {
  settings.logins = 'guests';
  BaseStorageModel.forgetLoginType();
  dev('realname', { level: '2' });
  await loginAsGuest();
  await until(known);
  skipWelcome();
  await opened(FORM);
  giveName(ADULT);
  await shown('恭喜获得实名认证奖励');
  await opened('prefab_get_award_view');
  key('back');

  const prompts = hear('NTF_SHOW_PROMPT');
  dispatchEvent('NTF_LOGIN_DIALOG', ENUM_ID_DIALOG.UDGRAGE);
  await opened('prefab_login_upgrage_dlg');
  fill({ phone: MOBILE, password: 'secret1' });
  await typeCode(server.game, MOBILE);
  tap(find('agree')!);
  press('下一步');
  await opened(FORM);
  giveName(ADULT);
  await until(() => BaseModel.isCommonLogin() && !find(FORM));
  await inHall();
  advance(3000);
  expect(prompts.map(([, { text }]) => text)).toEqual(['验证码发送成功!', '游客账号升级成功!']);
});

test('the poster disappears from the activity centre after the name was entered', async () => {
  await arrive(1, true);
  dispatchEvent('EVT_INNER_LINK', { nInnerType: ENYM_INNER_TYPE.kInnerTypeActive, nFstLevel: 1, nSndLevel: REAL_NAME_PAGE });
  tap(await opened('prefab_active_picture'));
  await opened(FORM);
  giveName(ADULT);
  await until(() => !find(FORM) && !texts().includes('实名认证'));
  expect(sees('每周挑战')).toBe(true);
});
