/*
 * Runs the remote variables against a simulated server and clock. `start` sets the server's
 * `answer`, initialises the shared `AppOnlineVars` instance again and forces a check; `advance`
 * then lets the response arrive. A request is recorded as soon as it is sent, so a test can
 * inspect it before the clock moves.
 */
import { beforeEach, expect, test } from 'vitest';
import { advance } from '#engine/testing';
import { encodeBase64url, type HttpRequest, rot47, store, xor } from '#platform';
import { OnlineParams } from '../OnlineParams.ts';
import { bootMain } from '../testing.ts';
import { AppOnlineVars } from './AppOnlineVars.ts';

const KEY = 'SeaShell';
const pack = (text: string) => encodeBase64url(xor(text, KEY));

let asked: HttpRequest[];
/**
 * The reply is built from this value at the moment of the request, so a test has to set it before
 * it starts a check.
 */
let answer: object | null;
const sent = () => new URLSearchParams(rot47(asked.at(-1)!.body!));

/** Loads these variables. The game's channel is "tamsu" and its version is 1.8.2. */
function start(vars: Record<string, string>) {
  answer = { code: 0, version: 3, data: pack(JSON.stringify(Object.entries(vars).map(([name, value]) => ({ name, value })))) };
  AppOnlineVars.doInit(19, 'tamsu', '');
  AppOnlineVars.doCheckVars(true);
  advance(100);
}

// The tests share one `AppOnlineVars`. A request left open would keep its flag set, and the next
// test's first check would be ignored.
beforeEach(() => {
  asked = [];
  bootMain(request => {
    asked.push(request);
    return { text: rot47(JSON.stringify(answer)) };
  });
  OnlineParams.initialize();
  // finish open requests
  return () => advance(100);
});

test('the names of variables are sent scrambled, and their values are stored for the next start', () => {
  start({ wechat_login: 'true', force_realname_level: '3' });
  expect(Object.fromEntries(sent())).toEqual({
    gameid: '19',
    channel: 'tamsu',
    channelgroup: '',
    version: '0',
    vars: pack('support_versions|force_realname_level|force_realname_sdk|wechat_login|__privacy_version'),
  });
  expect([OnlineParams.showWeChat, OnlineParams.forceRealNameLevel, OnlineParams.forceRealNameSDK]).toEqual([true, 3, false]);
  AppOnlineVars.doInit(19, 'tamsu', '');
  expect(AppOnlineVars.doReadVar('wechat_login')).toBe('true');
  AppOnlineVars.doCheckVars(true);
  expect(sent().get('version')).toBe('3');
});

test.each([
  ['', false],
  ['ios_1.8.2|tamsu_1.8.1', false],
  ['ios_1.8.2|tamsu_1.8.2', true],
])('with the list "%s", this version is in review: %s', (support_versions, inReview) => {
  // `inReview` is true until a response arrives. One entry has to match both channel and version,
  // so `ios_1.8.2|tamsu_1.8.1` does not count.
  expect(OnlineParams.inReview).toBe(true);
  start({ support_versions });
  expect(OnlineParams.inReview).toBe(inReview);
  // after the review has ended, it never starts again on this device
  start({ support_versions: 'tamsu_1.8.2' });
  expect(OnlineParams.inReview).toBe(inReview);
  OnlineParams.initialize();
  expect(OnlineParams.inReview).toBe(inReview);
});

test('variables are checked every 900 s, but immediately after a failure', () => {
  start({});
  advance(899_000);
  AppOnlineVars.doCheckVars(false);
  expect(asked).toHaveLength(1);
  advance(1000);
  // Code 2 does not renew the time of the last check, so the unforced check after it goes out at
  // once. The forced check in between is dropped because a request is still open.
  answer = { code: 2 };
  AppOnlineVars.doCheckVars(false);
  AppOnlineVars.doCheckVars(true);
  expect(asked).toHaveLength(2);
  advance(100);
  AppOnlineVars.doCheckVars(false);
  expect(asked).toHaveLength(3);
});

test('damaged values are not stored, and are requested again', () => {
  start({ wechat_login: 'true' });
  answer = { code: 0, version: 4, data: pack('[{"na') };
  AppOnlineVars.doCheckVars(true);
  advance(100);
  expect(AppOnlineVars.doReadVar('wechat_login')).toBe('true');
  // Damage in the stored copy resets the version to 0, although version 3 is still stored beside
  // it.
  store.set('apponlinevars_data', '[{"na');
  AppOnlineVars.doInit(19, 'tamsu', '');
  AppOnlineVars.doCheckVars(true);
  expect(sent().get('version')).toBe('0');
});

test('variables are checked again after an unreadable response', () => {
  answer = null;
  AppOnlineVars.doCheckVars(true);
  advance(100);
  start({ wechat_login: 'true' });
  expect(OnlineParams.showWeChat).toBe(true);
});
