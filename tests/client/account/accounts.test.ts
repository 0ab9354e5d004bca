import { beforeAll, expect, test } from 'vitest';
import { scene } from '#engine';
import { advance, drag, find, key, tap, texts, until } from '#engine/testing';
import { AccountModel } from '#main/Models/AccountModel';
import { BaseModel } from '#main/Models/BaseModel';
import { BaseStorageModel } from '#main/Models/BaseStorageModel';
import { settings } from '#platform';
import { call } from '#server/caller';
import { GUIDES } from '#server/hall/hall';
import { runCommand } from '#server/net/dev';
import { spoil } from '../support/backstage.ts';
import { startClient } from '../support/harness.ts';
import { inHall, loginAsGuest, press, sees, shown } from '../support/player.ts';
import { oneStory } from '../support/story.ts';
import { ADULT, fill, giveName, opened, openUserCenter, startAgain, typeCode } from './forms.ts';

/** One story: a phone with a build that has its own accounts, from the first guest to a second account. */
oneStory();

const [MOBILE, NEW_MOBILE, OTHER_MOBILE] = ['13800138000', '13900139000', '13700137000'];
const EMAIL = 'hai@example.com';

let server: Awaited<ReturnType<typeof startClient>>;
let first: number;

beforeAll(async () => {
  settings.logins = 'guests';
  server = await startClient();
  // no gift and no tutorial for new players
  server.game.world.features.push({
    name: 'No welcome',
    hears: {
      trade: (_, { user }) =>
        void Object.assign(user.marks, { registerGift: 1 }, ...GUIDES.map(([id]) => ({ [`guide${id}`]: 9 }))),
    },
  });
});

const account = () => server.game.world.accounts.get(first)!;
const signsIn = (user: string, password: string) => call(server.game, 'POST', '/app/login', { user, password }).code === 0;
const stars = () => find('star')!.parent!.parent!.children.filter(mark => mark.child('star')?.active).length;

/** Enters the code for the bound phone. Every safety action begins with this. */
async function provePhone(): Promise<void> {
  await shown('正在进行账号安全检查');
  await opened('prefab_mobile_valid_dlg');
  await typeCode(server.game, account().mobile!);
  press('验 证');
  await until(() => !sees('验证手机号成功后'));
}

async function switchAccount(): Promise<void> {
  await startAgain();
  await shown('通行证登录');
  press('通行证登录');
  await opened('prefab_switch_account_dlg');
}

test('a guest can change little, creates an account and keeps everything', async () => {
  await loginAsGuest();
  await openUserCenter();
  first = AccountModel.myId;
  fill({ nick: '船长' });
  await shown('您当前为游客账号,请先升级账号');
  press('升级账号');
  await opened('prefab_login_upgrage_dlg');
  fill({ phone: MOBILE, password: 'secret1' });
  await typeCode(server.game, MOBILE);
  press('下一步');
  await shown('请勾选');
  tap(find('agree')!);
  press('下一步');
  await opened('prefab_account_real_name_dlg');

  key('back');
  await shown('关闭实名注册将放弃账号升级，确认关闭吗？');
  key('back');
  const { bean } = account().user;
  giveName(ADULT);
  await until(() => BaseModel.isCommonLogin() && !find('prefab_user_center_view'));
  expect([AccountModel.myId, account().mobile, account().identity?.name]).toEqual([first, MOBILE, '王**']);
  await shown('恭喜获得实名认证奖励');
  expect([account().user.bean - bean, AccountModel.myUserInfo.bean]).toEqual([5000, account().user.bean]);
  await opened('prefab_get_award_view');
  key('back');
});

test.each([
  ['六个字的名字', '昵称不能超过5个汉字或10个字符', false],
  ['听浪船长', '服务器开小差', false],
  ['听涛船长', '修改成功', true],
])('the new name %s is answered with: %s', async (nick, answer, taken) => {
  if (!find('prefab_user_center_view')) await openUserCenter();
  if (answer === '服务器开小差') spoil(server.game, '/app/user-info/modify/nick', 'code', 1);
  fill({ nick });
  await shown(answer);
  expect([account().user.nick === nick, texts(find('nick')!)]).toEqual([taken, [account().user.nick]]);
});

test('an email address can be bound after the phone, and adds the fifth star', async () => {
  press('账号安全');
  await opened('prefab_account_security');
  expect([stars(), sees('138****8000')]).toEqual([4, true]);
  press('绑定');
  await provePhone();
  await opened('prefab_email_valid_dlg');
  fill({ email: EMAIL });
  await typeCode(server.game, EMAIL);
  press('绑 定');
  await shown('邮箱绑定成功');
  expect([stars(), account().email]).toEqual([5, EMAIL]);
});

test('the password and the phone number can be changed, and this phone remembers both', async () => {
  press('更换密码>');
  await provePhone();
  await shown('用户名:  (未修改)');
  fill({ password: 'secret2' });
  press('确 定');
  await shown('密码修改成功');

  press('更换');
  await provePhone();
  await shown('更换手机');
  fill({ phone: NEW_MOBILE });
  await typeCode(server.game, NEW_MOBILE);
  // the code is for the first number, so this one must not be bound
  fill({ phone: OTHER_MOBILE });
  press('更 换');
  await shown('139****9000');
  await startAgain();
  await inHall();
  expect([AccountModel.myId, BaseStorageModel.getRecordUserName()]).toEqual([first, NEW_MOBILE]);
});

test('the user name can be set once, even if this phone remembers an old password', async () => {
  await openUserCenter();
  press('账号安全');
  await shown('修改用户名>');
  BaseStorageModel.setRecordLogin('somebody', 'else123');
  press('修改用户名>');
  await provePhone();
  await opened('prefab_modify_user_name_dlg');
  for (const [userName, fault] of [
    ['1abcd', '用户名长度不能少于6位'],
    ['1abcdef', '用户名必须以字母开头'],
    ['abc_def', '用户名只能是数字字母组合'],
    ['captain7', '是否确认提交？'],
  ]) {
    fill({ userName });
    press('确认设置');
    await shown(fault);
  }
  press('确认提交');
  await shown('用户名设置成功');
  expect([account().name, sees('修改用户名>')]).toEqual(['captain7', false]);
});

test('changing the account ends the app, and another account can be registered at the next start', async () => {
  press('基本资料');
  press('切换账号');
  expect(server.shell.record.at(-1)?.call).toBe('MiSdkUtil.exit');
  await switchAccount();
  press('其他账号登录');
  await shown('注册账号');
  press('注册账号');
  await opened('prefab_login_register_dlg');
  fill({ phone: OTHER_MOBILE, password: 'secret3' });
  await typeCode(server.game, OTHER_MOBILE);
  tap(find('agree')!);
  press('下一步');
  await opened('prefab_account_real_name_dlg');
  giveName(ADULT);
  await inHall();
  await shown('恭喜获得实名认证奖励');
  expect(AccountModel.myId).not.toBe(first);
});

test('a swipe offers to remove a remembered account, and a tap logs in', async () => {
  BaseStorageModel.forgetLoginType();
  await switchAccount();
  expect(texts().filter(text => text.startsWith('账号:'))).toEqual(['账号:137****7000', '账号:captain7']);
  const row = find('item0')!;
  const swipe = (way: number) => {
    const { x, y } = row.toWorld();
    drag([0, 0.5, 1].map(part => ({ x: x + way * part, y })));
    advance(500);
    return find('bg', row)!.x;
  };
  expect([swipe(-36), swipe(-50), scene.name]).toEqual([0, -114, 'start']);
  tap(find('delete', row)!);
  advance(600);
  expect([row.valid, find('item1')!.y, BaseStorageModel.getRecordAccountInfo().length]).toEqual([false, expect.closeTo(-56), 1]);
  tap(find('item1')!);
  await inHall();
  expect(AccountModel.myId).toBe(first);
});

test.each([
  ['手机验证身份', 'phone', NEW_MOBILE, '手机号:  139****9000'],
  ['邮箱验证身份', 'email', EMAIL, `邮    箱:  ${EMAIL}`],
])('a forgotten password can be replaced with %s', async (way, field, address, line) => {
  BaseStorageModel.forgetLoginType();
  await switchAccount();
  press('其他账号登录');
  await shown('忘记密码');
  press('忘记密码');
  await shown(way);
  press(way);
  await shown('即可重置密码');
  fill({ [field]: address });
  await typeCode(server.game, address);
  press('验 证');
  await shown(line);
  fill({ password: `by${field}1` });
  press('确 定');
  await shown('密码修改成功');
  expect([signsIn('captain7', `by${field}1`), BaseStorageModel.getAccountInfoById(first)?.password]).toEqual([
    true,
    `by${field}1`,
  ]);
});

test('the hall can’t be used while the player has to log in again', async () => {
  const asGuest = async () => {
    await loginAsGuest();
    await until(() => scene.name === 'hall' && !sees('游客登录'), 20);
    advance(1500);
  };
  await startAgain();
  await shown('游客登录');
  await asGuest();
  runCommand(server.game.world, 'block', { seconds: '20' });
  await until(() => find('prefab_login_tip_dlg'), 40);
  advance(20_000);
  press('登录');
  await shown('游客登录');
  tap({ x: 52, y: 674 });
  advance(1000);
  expect(find('prefab_user_center_view')).toBeNull();
  await asGuest();
  await openUserCenter();
});
