/*
 * Drives `SocketProxy` through a scripted socket and clock, to check how it splits received
 * messages and which address it finally connects to.
 */
import { afterEach, expect, test } from 'vitest';
import { install, settings } from '#platform';
import { scriptedSocket, scriptedTime } from '#platform/scripted';
import { SocketProxy } from './SocketProxy.ts';

/** Connects to an address, sends messages from the server and returns what was received. */
function talk(address: string, says: string[] = [], pageAddress = 'http://localhost/') {
  const time = scriptedTime();
  const heard: unknown[] = [];
  let reached = '';
  const socket = scriptedSocket({
    open: line => {
      reached = line.address;
      for (const text of says) line.send(text);
    },
  });
  install({ after: time.after, socket, pageAddress });
  const proxy = new SocketProxy();
  proxy.init(address, {
    onOpen() {},
    onMessage: (id, json) => void heard.push([id, json]),
    onClose() {},
    onError() {},
  });
  proxy.connect();
  time.pass(1);
  return { heard, reached };
}

// `settings` is shared by the tests, so a changed scheme would leak into the next one.
afterEach(() => {
  settings.socketScheme = 'ws';
});

// The id must be digits at the start, before a brace. `33554432` has no brace, so the whole text
// is passed on without an id, while `x1{}` loses its prefix.
test.each([
  ['65536{}', [65536, '{}']],
  ['33619969{"text":"}{"}', [33619969, '{"text":"}{"}']],
  ['33554432', [undefined, '33554432']],
  ['{}', [undefined, '{}']],
  ['x1{}', [undefined, '{}']],
])('the message %s is split before its first brace', (text, parts) => {
  // The empty message is ignored, so just one entry is heard.
  expect(talk('ws://localhost:1', ['', text]).heard).toEqual([parts]);
});

// An `http` or `ws` prefix is cut off, and then either an `https` page or the setting `wss` leads
// to encryption. A `wss` prefix is kept, even if the setting is `ws`.
test.each<[string, string, 'ws' | 'wss', string]>([
  ['http://game.test:81', 'http://localhost/', 'ws', 'ws://game.test:81'],
  ['ws://game.test:81', 'http://localhost/', 'wss', 'wss://game.test:81'],
  ['http://game.test:81', 'https://game.test/', 'ws', 'wss://game.test:81'],
  ['wss://game.test:81', 'http://localhost/', 'ws', 'wss://game.test:81'],
])('the server %s, on the page %s and with the setting %s, is connected at %s', (address, page, scheme, reached) => {
  settings.socketScheme = scheme;
  expect(talk(address, [], page).reached).toBe(reached);
});
