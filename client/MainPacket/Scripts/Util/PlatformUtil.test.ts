import { beforeEach, expect, test } from 'vitest';
import { advance } from '#engine/testing';
import { encodeBase64url, rot47, sys } from '#platform';
import type { ScriptedShell } from '#platform/scripted';
import { LoginController } from '../Controllers/LoginController.ts';
import { PayController } from '../Controllers/PayController.ts';
import { AppPermission } from '../Core/AppPermission.ts';
import { ENUM_PAY_TYPE, KKSHOPITEMINFO } from '../Core/BaseDef.ts';
import { removeAllListeners } from '../Event/EventWrapper.ts';
import { AccountModel } from '../Models/AccountModel.ts';
import { BaseModel } from '../Models/BaseModel.ts';
import { BaseStorageModel } from '../Models/BaseStorageModel.ts';
import { bootMain, hear } from '../testing.ts';
import { PlatformUtil } from './PlatformUtil.ts';

let shell: ScriptedShell;
let reports: string[];
let lines: string[];

beforeEach(() => {
  reports = [];
  ({ shell, lines } = bootMain(request => {
    if (request.url.includes('/reportmessage')) reports.push(rot47(request.body!));
    return { text: rot47('{"code":0,"orderid":"o1","userinfo":"u","productid":"naskohd_dou30","count":1}') };
  }));
  sys.os = 'android';
  BaseStorageModel.deviceId = '';
  BaseModel.reset();
});

const calls = () => shell.record.map(({ call, args }) => [call, ...args]);

test('the device id is requested once; if there is none, that is reported, and it is requested again', () => {
  new LoginController(() => {}).register();
  shell.script('SysUtil.getMobileID', { returns: '' });
  expect(PlatformUtil.getDeviceId()).toBe('');
  expect(reports).toHaveLength(1);
  shell.script('SysUtil.getMobileID', { returns: 'phone7' });
  expect(PlatformUtil.getDeviceId()).toBe('phone7');
  shell.script('SysUtil.getMobileID', { returns: 'phone8' });
  expect(PlatformUtil.getDeviceId()).toBe('phone7');
  PlatformUtil.updateDeviceId();
  expect(PlatformUtil.getDeviceId()).toBe('phone8');
});

test('each browser has its own device id', () => {
  sys.os = 'other';
  const first = PlatformUtil.getDeviceId();
  expect(PlatformUtil.getDeviceId()).toBe(first);
  BaseStorageModel.deviceId = '';
  expect(PlatformUtil.getDeviceId()).not.toBe(first);
});

test.each([
  ['https://fish.example/help?a=1', true],
  ['http://127.0.0.1:8080/x', true],
  ['javascript:alert(1)', false],
  ['intent://pay', false],
  ['', false],
])('the address %s is opened: %s', (address, opens) => {
  PlatformUtil.openURL(address);
  expect(calls()).toEqual(opens ? [['PlatformFunction.openURL', address]] : []);
});

test('an action that needs permissions continues after the player’s answer', () => {
  shell.script('AppPermissionUtil.hasRequiredPermissions', { returns: false });
  const heard = hear('EVT_AUTO_CHECK_POLICY');
  AppPermission.requestRequiredPermissions('EVT_AUTO_CHECK_POLICY');
  expect(heard).toEqual([]);
  advance(100);
  expect(heard).toHaveLength(1);
});

test('the text of an app update is decoded', () => {
  const heard = hear('NTF_OPEN_UPDATE_TIP_LAYER');
  PlatformUtil.onNativeCheckUpdateResultWithUpdate(encodeBase64url('新的鱼'), '1.9', 'http://x/a.apk', '1048576');
  expect(heard[0][1]).toEqual({ updateLog: '新的鱼', versionName: '1.9', url: 'http://x/a.apk', apkSize: 1048576 });
});

test('a WeChat authorisation is passed only once, to the last caller', () => {
  const heard = hear('EVT_WECHAT_LOGIN', 'EVT_BAIDU_LOGIN');
  shell.script('PlatformFunction.doWeChatAuth', {});
  PlatformUtil.doWeChatAuth('EVT_BAIDU_LOGIN');
  PlatformUtil.doWeChatAuth('EVT_WECHAT_LOGIN');
  PlatformUtil.onAuthFinish('not json');
  PlatformUtil.onAuthFinish('{"openId":"o"}');
  PlatformUtil.onAuthFinish('{"openId":"o"}');
  expect(heard).toEqual([['EVT_WECHAT_LOGIN', { openId: 'o' }]]);
});

test('sign-ins on both systems use the same login', () => {
  const heard = hear('EVT_THIRD_LOGIN');
  const apple = encodeBase64url('{"user":"u","code":"c","token":"t"}');
  PlatformUtil.onLoginFinish(apple);
  PlatformUtil.onLoginComplete('{"miUid":"m","miSession":"s"}');
  sys.os = 'ios';
  PlatformUtil.onLoginFinish(apple);
  expect(heard.map(([, data]) => data)).toMatchObject([
    { miUid: 'm', miSession: 's', channelId: 'tamsu', appVer: '1.8.2', version: '1.0.0' },
    { user: 'u', authorizationCode: 'c', identityToken: 't', channelId: 'ios' },
  ]);
});

const pack = Object.assign(new KKSHOPITEMINFO(), { payname: 2 });

test('a pack of the shop is ordered from the server and paid on the phone', () => {
  const controller = new PayController();
  controller.register();
  const heard = hear('WEB_MI_ORDER', 'NTF_SHOW_PROMPT');
  shell.player.pays = () => false;
  PlatformUtil.startPay(pack);
  advance(500);
  removeAllListeners(controller);
  expect(heard).toEqual([
    ['WEB_MI_ORDER', { productId: 'naskohd_dou30' }],
    ['NTF_SHOW_PROMPT', { text: '订单支付失败，请稍后再试！' }],
  ]);
  expect(calls()).toContainEqual(['MiSdkUtil.doSdkPay', 'o1', 'u', 'naskohd_dou30', 1]);
  expect(lines.join('\n')).not.toContain('o1');
});

test.each([
  ['1', false],
  [1, false],
  [true, false],
  [0, true],
  ['0', true],
  [undefined, true],
])('a payment with the result %s shows an error: %s', (success, complains) => {
  const heard = hear('NTF_SHOW_PROMPT');
  PlatformUtil.onPayComplete(JSON.stringify({ success, paytype: ENUM_PAY_TYPE.custom }));
  expect(heard.length > 0).toBe(complains);
});

test('damaged data from the phone is ignored', () => {
  const heard = hear('NTF_SHOW_PROMPT', 'WEB_APP_APPLE_PURCHASE_DELIVER', 'EVT_THIRD_LOGIN');
  PlatformUtil.onPayComplete('{"succ');
  PlatformUtil.onCompleteTransaction('%%');
  PlatformUtil.onLoginComplete('{"miUid":"m"');
  expect(heard).toEqual([]);
});

test('a purchase continues with the same pack after the player has entered the real name', () => {
  const heard = hear('NTF_REALNAME_DIALOG', 'WEB_MI_ORDER');
  AccountModel.realNameInfo = null;
  BaseModel.newRealNameLevel = 2;
  PlatformUtil.startPay(pack);
  expect(heard).toEqual([['NTF_REALNAME_DIALOG', { event: 'EVT_PAY', eventData: pack }]]);
});
