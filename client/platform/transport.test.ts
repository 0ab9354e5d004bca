/*
 * Tests HTTP requests and sockets on a scripted clock, without a network. The helpers install a
 * transport together with `time.after`, and `time.pass` then plays the time in which callbacks may
 * run. Callbacks push into the shared `events` list, whose order shows whether something happened
 * during a call or after it. The clock and both lists start afresh before each test.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { type HttpTransport, http } from './http.ts';
import { log } from './log.ts';
import { type SocketServer, scriptedHttp, scriptedSocket, scriptedTime } from './scripted.ts';
import { settings } from './settings.ts';
import { Socket, socketAddress } from './socket.ts';
import { install } from './surroundings.ts';
import { guard } from './turn.ts';

let time = scriptedTime();
let events: string[] = [];
const lines: string[] = [];
log.write = line => void lines.push(line);

beforeEach(() => {
  time = scriptedTime();
  events = [];
  lines.length = 0;
});
// The hook sits on the shared `guard` function, so one test's hook would otherwise receive the
// errors of the next.
afterEach(() => {
  guard.onError = null;
});

/**
 * Makes one request and plays 20 seconds, well past its timeout of 5, so that a second outcome
 * would show up too. An outcome listed before `sent` would have come during the call.
 */
const ask = (transport: HttpTransport, url = 'http://localhost/app/login?k=secret') => {
  install({ after: time.after, http: transport });
  http.request(
    { method: 'GET', url, timeout: 5000 },
    {
      completed: (status, text) => events.push(`${status} ${text}`),
      error: () => events.push('error'),
      timedOut: () => events.push('timedOut'),
    },
  );
  events.push('sent');
  time.pass(20000);
};

/**
 * Reports two outcomes from one timer; only the first may count. It reads `time` when called, so
 * it uses the current test's clock.
 */
const twice: HttpTransport = (_request, answer, failed) => {
  time.after(1, () => {
    answer(200, 'ok');
    failed();
  });
  return () => {};
};

/**
 * Calls back before it has returned its cancel function.
 */
const atOnce =
  (ok: boolean): HttpTransport =>
  (_request, answer, failed) => {
    if (ok) answer(200, 'ok');
    else failed();
    return () => {};
  };

// The delays 4999 and 5001 lie 1 ms on either side of the timeout. Status 500 still counts as
// completed.
test.each<[string, HttpTransport, string]>([
  ['a response during the call', atOnce(true), '200 ok'],
  ['a failure during the call', atOnce(false), 'error'],
  ['a response with an error status', scriptedHttp(() => ({ status: 500, text: 'no', delay: 4999 })), '500 no'],
  ['a response after the timeout', scriptedHttp(() => ({ text: 'late', delay: 5001 })), 'timedOut'],
  ['no response', scriptedHttp(() => 'silence'), 'timedOut'],
  ['a response and then a failure', twice, '200 ok'],
])('an HTTP request has exactly one outcome, after the call: %s', (_name, transport, outcome) => {
  ask(transport);
  expect(events).toEqual(['sent', outcome]);
});

test('an HTTP request is aborted after its timeout', () => {
  let givenUp = 0;
  ask(() => () => void givenUp++);
  expect([givenUp, events]).toEqual([1, ['sent', 'timedOut']]);
});

test.each(['file:///etc/passwd?k=secret', 'javascript:alert(1)', '/app?k=secret'])('HTTP refuses %s and logs no query', url => {
  ask(() => {
    throw new Error('must not be sent');
  }, url);
  expect(events).toEqual(['sent', 'error']);
  expect(lines.join()).not.toContain('secret');
});

test.each([
  ['http://a.example:81/ws', false, 'ws://a.example:81/ws'],
  ['https://a.example', false, 'wss://a.example'],
  ['127.0.0.1:9000', false, 'ws://127.0.0.1:9000'],
  ['127.0.0.1:9000', true, 'wss://127.0.0.1:9000'],
  ['http://a.example:443', true, 'wss://a.example:443'],
  ['wss://a.example', true, 'wss://a.example'],
  ['ftp://a.example', false, null],
  ['', false, null],
])('the socket address for %j, on a secure page: %s', (address, secure, full) => {
  settings.socketScheme = 'ws';
  expect(socketAddress(address, secure)).toBe(full);
});

const socketTo = (server: SocketServer) => {
  install({ after: time.after, socket: scriptedSocket(server) });
  return new Socket({
    open: () => events.push('open'),
    message: text => events.push(text),
    close: () => events.push('close'),
    error: () => events.push('error'),
  });
};

test('a socket sends only while it is open, and reports its close once, later', () => {
  const heard: string[] = [];
  const socket = socketTo({
    message(line, text) {
      heard.push(text);
      line.send(`re ${text}`);
    },
  });
  // Without a connection this does nothing, so no `close` is expected for it.
  socket.close();
  socket.connect('localhost:1');
  expect(socket.send('early')).toBe(false);
  time.pass(1);
  expect(socket.send('1{}')).toBe(true);
  time.pass(1);
  socket.close();
  // The first call left a link without a line, so this one returns early and `close` is reported
  // once.
  socket.close();
  expect([socket.isOpen, socket.send('late')]).toEqual([false, false]);
  expect(events).toEqual(['open', 're 1{}']);
  time.pass(1);
  expect([events, heard]).toEqual([['open', 're 1{}', 'close'], ['1{}']]);
});

test('events of an old connection are ignored after a new one was opened', () => {
  const server: string[] = [];
  const socket = socketTo({
    open: line => line.send(`hello from ${line.address}`),
    close: line => server.push(`lost ${line.address}`),
  });
  socket.connect('a');
  time.pass(0);
  socket.close();
  // Replaces the link before the clock moves, so the `close` event still waiting for the first
  // connection is dropped.
  socket.connect('b');
  time.pass(1);
  expect(server).toEqual(['lost ws://a']);
  expect(events).toEqual(['open', 'hello from ws://a', 'open', 'hello from ws://b']);
  socket.detach();
  time.pass(1);
  expect(events.at(-1)).toBe('hello from ws://b');
});

test.each([
  ['refused', 'localhost:1'],
  ['not an address', 'ftp://x'],
])('a connection that can’t be opened fails after the call, not during it: %s', (_name, address) => {
  // The `ftp` address never gets as far as this server: `connect` refuses it and reports through a
  // timer, with the same two events.
  const socket = socketTo({ open: () => false });
  socket.connect(address);
  expect(events).toEqual([]);
  time.pass(1);
  expect(events).toEqual(['error', 'close']);
});

test('an error in a callback is reported to the hook and not to the caller', () => {
  const faults: string[] = [];
  guard.onError = origin => void faults.push(origin);
  install({ after: time.after, socket: scriptedSocket({}) });
  const socket = new Socket({
    open: () => {
      throw new Error('broken view');
    },
    message() {},
    close: () => events.push('close'),
    error() {},
  });
  socket.connect('a');
  time.pass(1);
  // The link is marked open before the callback runs, so the error in it doesn't end the
  // connection.
  expect([faults, socket.isOpen]).toEqual([['socket.open'], true]);
});
