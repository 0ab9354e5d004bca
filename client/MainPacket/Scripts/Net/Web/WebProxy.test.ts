/*
 * Drives `WebProxy` and `WebCommand` together against a scripted web server. Each test sets
 * `reply`, sends through the shared proxy, and then checks what was requested (`asked`), what the
 * callback received (`answers`), which events were raised, or what was logged (`lines`). Time is
 * simulated, so a response or timeout arrives only once `advance` has moved the clock far enough.
 */
import { beforeEach, expect, test } from 'vitest';
import { advance } from '#engine/testing';
import { decodeBase64url, type HttpRequest, rot47 } from '#platform';
import type { WebReply } from '#platform/scripted';
import { ENUM_LOADING_TYPE } from '../../Core/BaseDef.ts';
import { BaseEvent } from '../../Core/BaseEvent.ts';
import { bootMain, hear } from '../../testing.ts';
import { WebCommand } from './WebCommand.ts';
import { WebProxy } from './WebProxy.ts';

const { NTF_WAITING_SHOW, NTF_WAITING_HIDE, VIEW_CLOSE_ACTIVE_SHIELD_LAYER } = BaseEvent;
const { loading_none, loading_delay } = ENUM_LOADING_TYPE;

let asked: HttpRequest[];
/**
 * 'error' makes the connection fail, while 'silence' leaves the request open until its timeout.
 * The server function reads this at the time of the request, so a test must set it before sending.
 */
let reply: WebReply | 'error' | 'silence';
let answers: unknown[];
let lines: string[];
const proxy = new WebProxy();
proxy.init('http://game/__enc', /x/);

// The proxy outlives the tests, but everything recorded is replaced here, so `asked[0]` is the
// first request of the current test.
beforeEach(() => {
  asked = [];
  answers = [];
  reply = { text: rot47('{"code":0,"nick":"小鱼"}') };
  ({ lines } = bootMain(request => {
    asked.push(request);
    return reply;
  }));
});

function send(
  verb: 'get' | 'post',
  path: string,
  keys: Record<string, string | number | boolean> = {},
  loading?: ENUM_LOADING_TYPE,
) {
  const command = new WebCommand(path, answer => answers.push(answer));
  for (const [key, value] of Object.entries(keys)) command.getVariables().input(key, value);
  proxy[verb](command, loading);
}

const keys = { userid: 7, session: 'a&b=c', nick: '鱼', on: true, off: false };
/**
 * The values of `keys` in order of input: the & and = inside the session are escaped, so they
 * can't split it, and the booleans become 1 and 0.
 */
const form = 'userid=7&session=a%26b%3Dc&nick=%E9%B1%BC&on=1&off=0';

test.each([
  ['get', '/a', {}, undefined, undefined],
  ['get', '/a', keys, form, undefined],
  ['get', '/a?x=1', {}, 'x=1', undefined],
  ['post', '/a', keys, undefined, form],
  ['post', '/a?', keys, '', form],
  ['post', '/a?x=1', keys, 'x=1', form],
] as const)('%s %s has its parameters in the right place', (verb, path, given, query, body) => {
  send(verb, path, given);
  const [url, packed] = asked[0].url.split('?k=');
  expect(url).toBe('http://game/__enc/a');
  // For '/a?' the parameter k is present but empty, which gives '' here; undefined means that the
  // address has no query at all.
  expect(packed === undefined ? undefined : decodeBase64url(packed)).toBe(query);
  // ROT47 is its own inverse, so the function that encoded the body also decodes it.
  expect(asked[0].body === undefined ? undefined : rot47(asked[0].body)).toBe(body);
  expect(asked[0].headers).toEqual({ 'Content-type': 'application/x-www-form-urlencoded;charset=UTF-8' });
});

// The late response would arrive after 6000 ms, past the limit of 5000, so only the timeout may be
// reported. The 304 row has a body with code 0, which must not pass for success.
test.each([
  ['a response', { text: rot47('{"code":3,"reason":"x"}') }, { code: 3, reason: 'x' }],
  ['a connection error', 'error', { code: -30, reason: '网络连接错误, 请切换网络重试' }],
  ['a timeout', 'silence', { code: -20, reason: '请求超时, 请检查网络重试' }],
  ['an unexpected status', { status: 304, text: rot47('{"code":0}') }, { code: -10, reason: '奇怪的错误发生了' }],
  ['a late response', { text: rot47('{"code":0}'), delay: 6000 }, { code: -20 }],
] as const)('%s is reported to the caller once, and the spinner is hidden', (_, given, expected) => {
  reply = given;
  const heard = hear(NTF_WAITING_SHOW, NTF_WAITING_HIDE);
  send('get', '/a', {}, loading_delay);
  // The waiting event is raised while sending, before the clock moves.
  expect(heard).toEqual([[NTF_WAITING_SHOW, loading_delay]]);
  // Runs past both the timeout and the delayed response, so a second answer would show up in
  // `answers`.
  advance(10_000);
  expect(answers).toEqual([expect.objectContaining(expected)]);
  expect(heard[1]).toEqual([NTF_WAITING_HIDE, null]);
});

// The three texts fail in different ways: nothing to parse, invalid JSON, and valid JSON that
// holds no object.
test.each(['', rot47('<html>502</html>'), rot47('null')])(
  'an unreadable response is reported as a failure, and touches are allowed again: %s',
  text => {
    reply = { text };
    const heard = hear(VIEW_CLOSE_ACTIVE_SHIELD_LAYER, NTF_WAITING_SHOW, NTF_WAITING_HIDE);
    send('get', '/a', {}, loading_none);
    advance(100);
    expect(answers).toEqual([{ code: -10, reason: '奇怪的错误发生了' }]);
    // With `loading_none` neither waiting event is raised, so the shield event is the only one.
    expect(heard).toEqual([[VIEW_CLOSE_ACTIVE_SHIELD_LAYER, null]]);
  },
);

test('the log contains the paths of requests, but none of their data', () => {
  reply = { text: rot47('{"code":0,"session":"answered"}') };
  send('get', '/login?mobile=13800001111', { password: 'hunter2' });
  send('post', '/login', { password: 'hunter2' });
  advance(100);
  const text = lines.join('\n');
  expect(text).toContain('/login');
  expect(text).not.toMatch(/13800001111|hunter2|answered/);
  // The encoded query must stay out of the log too, as it can be decoded.
  expect(text).not.toContain(asked[0].url.split('?')[1]);
});

test('a request is sent even if it contains half an emoji', () => {
  // The fish emoji takes two UTF-16 units, so the slice keeps the first character and half of the
  // emoji. `encodeURIComponent` throws on such a half unless it is replaced first.
  send('get', '/a', { nick: '鱼🐟'.slice(0, 2) });
  expect(asked).toHaveLength(1);
});
