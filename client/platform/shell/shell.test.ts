import { afterEach, beforeEach, expect, test } from 'vitest';
import { app } from '../app.ts';
import { decodeBase64url, parseJson } from '../codecs.ts';
import type { HttpRequest } from '../http.ts';
import { log } from '../log.ts';
import { type ScriptedShell, scriptedHttp, scriptedShell, scriptedTime } from '../scripted.ts';
import { shell } from '../shell.ts';
import { install, surroundings } from '../surroundings.ts';
import { sys } from '../sys.ts';
import { memoryTexts } from '../texts.ts';
import { guard } from '../turn.ts';

let time = scriptedTime();
let phone: ScriptedShell;
let requests: HttpRequest[] = [];
let told: [string, ...string[]][] = [];
let faults: string[] = [];
let serverStatus = 200;
log.write = () => {};

beforeEach(() => {
  time = scriptedTime();
  phone = scriptedShell();
  requests = [];
  told = [];
  faults = [];
  serverStatus = 200;
  const http = scriptedHttp(request => {
    requests.push(request);
    told.push(['(server)']);
    return { status: serverStatus, text: '' };
  });
  install({ after: time.after, shell: phone.calls, http });
  const entries = {
    get:
      (_target: object, name: string) =>
      (...texts: string[]) =>
        void told.push([name, ...texts]),
  };
  Object.assign(globalThis, { platform: new Proxy({}, entries) });
  guard.onError = (_origin, error) => void faults.push((error as Error).message);
});
afterEach(() => {
  guard.onError = null;
  sys.os = 'android';
});

const TEXT = 'Ljava/lang/String;';
const pay = () => shell.callStatic('com/tamsu/sdk/mi/MiSdkUtil', 'doSdkPay', `(${TEXT}${TEXT}${TEXT}I)V`, 'o7', 'u', 'bean6', 1);

test.each([
  ['no such method', ['com/tamsu/jniutil/SysUtil', 'getMobileId', `()${TEXT}`]],
  ['no such class', ['com/tamsu/SysUtil', 'getMobileID', `()${TEXT}`]],
  ['wrong type', ['com/tamsu/jniutil/PlatformFunction', 'reportUserId', `(${TEXT})V`, 7]],
  ['wrong signature', ['com/tamsu/jniutil/PlatformFunction', 'reportUserId', '(I)V', '7']],
  ['missing signature', ['com/tamsu/jniutil/PlatformFunction', 'reportUserId', '7']],
  ['inherited member', ['com/tamsu/jniutil/SysUtil', 'toString', `()${TEXT}`]],
] as [string, [string, string, ...string[]]][])('an invalid native call returns undefined and is logged: %s', (_name, call) => {
  expect(shell.callStatic(...call)).toBeUndefined();
  expect(faults).toEqual([`unknown call ${call[0]}.${call[1]}`]);
});

test('the device id is created once and kept', () => {
  const memory = memoryTexts();
  const ask = () => {
    install({ shell: scriptedShell(memory).calls });
    return shell.callStatic('com/tamsu/jniutil/SysUtil', 'getMobileID', `()${TEXT}`);
  };
  const id = ask();
  expect(id).toBeTruthy();
  expect([ask(), ask()]).toEqual([id, id]);
});

test('a paid order is reported to the game server before the game', () => {
  pay();
  expect(told).toEqual([]);
  time.pass(10);
  expect(told).toEqual([['(server)'], ['onPayComplete', '{"success":1,"paytype":3}']]);
  expect([requests[0].method, requests[0].url, requests[0].body]).toEqual([
    'POST',
    'http://localhost/dev/order-paid',
    '{"orderid":"o7"}',
  ]);
});

test('a cancelled payment is not sent to the server, and an order that the server refuses has failed', () => {
  phone.player.pays = () => false;
  pay();
  time.pass(10);
  expect(told).toEqual([['onPayComplete', '{"success":0,"paytype":3}']]);
  phone.player.pays = () => true;
  serverStatus = 404;
  pay();
  time.pass(10);
  expect(told.at(-1)).toEqual(['onPayComplete', '{"success":0,"paytype":3}']);
});

test('a check for updates always has a result', () => {
  const check = () => shell.callStatic('com/tamsu/update/AppUpdateUtil', 'doCheckUpdate', '()V');
  surroundings.http = scriptedHttp(() => 'error');
  check();
  time.pass(100);
  const text = JSON.stringify({ log: '修复问题', version: '1.9.0', address: 'https://a.example/app', size: 1048576 });
  surroundings.http = scriptedHttp(() => ({ status: 200, text }));
  check();
  time.pass(100);
  expect(told[0]).toEqual(['onNativeCheckUpdateResultWithoutUpdate']);
  const [entry, changes, ...rest] = told[1];
  expect([entry, decodeBase64url(changes), ...rest]).toEqual([
    'onNativeCheckUpdateResultWithUpdate',
    '修复问题',
    '1.9.0',
    'https://a.example/app',
    '1048576',
  ]);
});

test('iOS calls have no signature, and the results are Base64url', () => {
  sys.os = 'ios';
  shell.callStatic('PlatformFunction', 'openURL:', 'https://a.example');
  shell.callStatic('PlatformFunction', 'doWeChatAuth');
  time.pass(1);
  expect(phone.shown).toEqual(['browse https://a.example']);
  expect(parseJson(decodeBase64url(told[0][1])).refreshToken).toBeTruthy();
  expect(faults).toEqual([]);
});

test('a script can replace a result, delay it or suppress it', () => {
  const login = () => shell.callStatic('com/tamsu/sdk/mi/MiSdkUtil', 'doSdkLogin', '()V');
  phone.script('MiSdkUtil.doSdkLogin', { calls: [['onLoginComplete', '{}']], delay: 500 });
  login();
  time.pass(499);
  expect(told).toEqual([]);
  time.pass(1);
  expect(told).toEqual([['onLoginComplete', '{}']]);
  phone.script('MiSdkUtil.doSdkLogin', {});
  login();
  time.pass(99999);
  expect(told).toHaveLength(1);
  expect(phone.record.map(({ call }) => call)).toEqual(['MiSdkUtil.doSdkLogin', 'MiSdkUtil.doSdkLogin']);
});

test('the first start waits for the agreement, and asks again if the player refuses', () => {
  const memory = memoryTexts();
  const first = scriptedShell(memory);
  install({ after: time.after, shell: first.calls });
  let ready = 0;
  first.player.agrees = false;
  first.start(() => ready++);
  time.pass(1500);
  expect(ready).toBe(0);
  first.player.agrees = true;
  time.pass(1000);
  expect([ready, first.shown]).toEqual([1, ['launch true', 'consent', 'consent']]);
  const second = scriptedShell(memory);
  second.start(() => ready++);
  expect([ready, second.shown]).toEqual([2, ['launch true']]);
});

test('leaving the game stops it, and offers to start again', async () => {
  const steps: string[] = [];
  let stored = () => {};
  const credentials = { ...memoryTexts(), settled: (done: () => void) => void (stored = done) };
  install({ after: time.after, shell: phone.calls, credentials, reload: () => steps.push('reload') });
  const off = app.onEnd(() => steps.push('silence'));
  shell.callStatic('com/tamsu/sdk/mi/MiSdkUtil', 'exit', '()V');
  off();
  expect([steps, phone.shown]).toEqual([['silence'], ['launch true', 'ended']]);
  // the player starts it again
  time.pass(1);
  await Promise.resolve();
  expect(steps).toEqual(['silence']);
  stored();
  expect(steps).toEqual(['silence', 'reload']);
});
