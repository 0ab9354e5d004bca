/*
 * Drives a real session against a scripted server on a simulated clock, so that seconds of silence
 * pass at once. `lines` holds the server's side of each accepted connection, and `lost` records
 * each time the reconnecting message is asked for. Most tests open a connection with `up`, some
 * also answer the login, and then they move the clock and look at frames and state. Nothing
 * arrives until `advance` is called, so even a message just sent needs a millisecond.
 */
import { beforeEach, expect, test } from 'vitest';
import { timers } from '#engine';
import { advance, bootEngine, checkFaults, expectFault } from '#engine/testing';
import { AccountModel } from '#main/Models/AccountModel';
import { hear } from '#main/testing';
import { install, log } from '#platform';
import { type ServerLine, scriptedSocket } from '#platform/scripted';
import { ProtocolDef as ID } from './ProtocolDef.ts';
import { Session } from './Session.ts';

/**
 * A frame is the message id with the request flag, followed directly by the JSON body.
 */
const LOGIN = '65537{"userid":7,"session":"secret"}';
const BEAT = '65536{}';

let session: Session;
let lost: unknown[][];
/** The server's side of all connections, with the received frames. The newest one is last. */
let lines: (ServerLine & { frames: string[]; ended: boolean })[];
let accepts: boolean;
let written: string[];

beforeEach(() => {
  bootEngine();
  lines = [];
  written = [];
  accepts = true;
  AccountModel.myId = 7;
  AccountModel.session = 'secret';
  // The platform expects a function that cancels the timer, while the engine gives a handle. This
  // joins the two, so that the socket's timers follow the simulated clock too.
  const after = (ms: number, fn: () => void) => {
    const handle = timers.after(ms, fn);
    return () => timers.stop(handle);
  };
  const socket = scriptedSocket({
    open: line => {
      // A refused attempt leaves no entry, so the length of `lines` counts the connections that
      // opened.
      if (accepts) lines.push(Object.assign(line, { frames: [], ended: false }));
      return accepts;
    },
    message: (line, text) => void lines.find(one => one === line)?.frames.push(text),
    // Closed connections are marked but stay in the list, so frames can be counted across all of
    // them.
    close: line => Object.assign(line, { ended: true }),
  });
  install({ after, socket });
  log.write = line => void written.push(line);
  lost = hear('VIEW_SHOW_RECONNECT');
  session = new Session();
  session.reset('ws://localhost:1');
});

const line = () => lines[lines.length - 1];
const open = () => lines.filter(one => !one.ended).length;
const up = () => {
  session.connect();
  advance(1);
};
/**
 * Answers the login as the game would. From then on any message counts as a sign of life, and the
 * next loss shows the reconnecting message again.
 */
const loginAccepted = () => {
  session.handlers.set(ID.MSGID_LOGIN | ID.MSGID_ACK, () => {
    session.loggedIn = true;
    session.resetReconnectTime();
  });
  line().send(`${ID.MSGID_LOGIN | ID.MSGID_ACK}{"result_id":0}`);
  advance(1);
};

test('a silent connection gets heartbeats, and counts as lost after 10 s', () => {
  up();
  const beats: number[] = [];
  for (let second = 1; second <= 12; second++) {
    const before = line().frames.length;
    advance(1000);
    if (line().frames.length > before) beats.push(second);
    expect([second, lost.length]).toEqual([second, second < 10 ? 0 : 1]);
  }
  // Silence reaches 3 s at second 3, and a heartbeat goes out each second until 5, when the first
  // silent period ends and its clock restarts. The same pattern gives 8, 9 and 10, where the
  // second period ends and the connection is lost.
  expect(beats).toEqual([3, 4, 5, 8, 9, 10]);
  expect(line().frames).toEqual([LOGIN, ...beats.map(() => BEAT)]);
});

test('any message from the server keeps the connection, even a damaged one', () => {
  up();
  loginAccepted();
  for (const noise of ['nonsense', '1{}', '99{"not json']) {
    // 6.5 s is longer than one silent period of 5 s but shorter than two, so each message arrives
    // just in time to prevent the loss.
    advance(6500);
    line().send(noise);
  }
  advance(6500);
  expect(lost).toEqual([]);
  expect(session.getConnected()).toBe(true);
});

test('without a response to the login, the connection is lost, even if other messages arrive', () => {
  up();
  for (let second = 1; second <= 10; second++) {
    // Before the login is answered, other messages don't restart the silence, so the limit of 10 s
    // still holds.
    line().send('99{}');
    advance(1000);
  }
  expect(lost).toHaveLength(1);
});

test('a lost connection is retried every 3 s, and logs in once when it opens', () => {
  up();
  loginAccepted();
  line().close();
  accepts = false;
  advance(10);
  expect(lost).toHaveLength(1);
  expect([session.getConnected(), session.loggedIn]).toEqual([false, false]);

  session.reConnect();
  // The attempts after 1 s and 3 s are refused. The server accepts again at 5.9 s, so the one at 6
  // s succeeds.
  advance(5900);
  accepts = true;
  expect(lines).toHaveLength(1);
  advance(200);
  expect(line().frames).toEqual([LOGIN]);
  // The count of attempts stays at 1, because just a successful login resets it.
  expect([session.getConnected(), session.loggedIn, session.getReconnectTime()]).toEqual([true, false, 1]);
  // If the retry timer were still running, it would open a third connection in these 9 s. They
  // also stay below the 10 s after which the unanswered login would count as a loss.
  advance(9000);
  expect([lines.length, lost.length]).toEqual([2, 1]);
});

test('connecting several times at once opens one connection with one login', () => {
  up();
  session.reConnect();
  advance(500);
  session.reConnect();
  advance(700);
  // This comes 1.2 s after the first `reConnect`. The second one has moved the planned attempt to
  // 1.5 s, and connecting now cancels it.
  session.connect();
  advance(5000);
  // `connect` isn't counted as an attempt, the two calls of `reConnect` are.
  expect(session.getReconnectTime()).toBe(2);
  expect(open()).toBe(1);
  expect(lines.flatMap(one => one.frames).filter(frame => frame === LOGIN)).toHaveLength(2);
  expect(lost).toEqual([]);
});

test('messages of an old connection are ignored', () => {
  up();
  const old = line();
  const heard: string[] = [];
  session.handlers.set(5, body => heard.push(body.from));
  session.reConnect();
  old.send('5{"from":"old"}');
  old.close();
  // The new connection starts 1 s after `reConnect`, so there is none yet at 0.9 s. The old one is
  // tried in this gap and again once the new one is open.
  advance(900);
  expect(session.getConnected()).toBe(false);
  advance(200);
  old.send('5{"from":"old"}');
  old.close();
  line().send('5{"from":"new"}');
  advance(1);
  expect(heard).toEqual(['new']);
  expect(session.getConnected()).toBe(true);
  expect(lost).toEqual([]);
});

test('while reconnecting, a refused login does not show the reconnecting message again', () => {
  up();
  loginAccepted();
  line().close();
  advance(1);
  session.reConnect();
  for (let second = 0; second < 12; second++) {
    advance(1000);
    // Until a second connection exists, `line()` is still the first one, which is already closed.
    if (lines.length > 1) line().close();
  }
  expect(lines.length).toBeGreaterThan(2);
  expect(lost).toHaveLength(1);
});

// The three states leave different things to stop: the heartbeat timer, a socket that is opening,
// and the timers for new attempts.
test.each<[string, () => void]>([
  ['an open connection', up],
  ['a connection that is being opened', () => session.connect()],
  ['a connection that is being retried', () => session.reConnect()],
])('%s stays closed after `close`, and is not reported as lost', (_, before) => {
  before();
  session.close();
  const sent = lines.flatMap(one => one.frames).length;
  // Long enough for a forgotten heartbeat, retry or silence check to show up.
  advance(20_000);
  expect(open()).toBe(0);
  expect(lines.flatMap(one => one.frames)).toHaveLength(sent);
  expect(lost).toEqual([]);
  expect(session.getConnected()).toBe(false);
});

test('an error in a handler is logged with its message id, and the connection stays open', () => {
  up();
  session.handlers.set(5, body => body.missing.member);
  // Two faults are expected: the handler that throws, and the body that can't be parsed. Message 6
  // has no handler, which is logged but is no fault.
  expectFault(/message 5/);
  expectFault(/message 5/);
  line().send('5{}');
  line().send('5{"cut');
  line().send('6{}');
  advance(1);
  checkFaults();
  expect(written.filter(text => /message 5:/.test(text))).toHaveLength(2);
  expect(written).toContainEqual(expect.stringContaining('message 6'));
  expect(session.getConnected()).toBe(true);
  expect(lost).toEqual([]);
});

test('the login data is not logged', () => {
  up();
  // Shows that the session really was sent, since otherwise its absence from the log would prove
  // nothing.
  expect(line().frames).toEqual([LOGIN]);
  expect(written.join()).not.toContain('secret');
});

test('null means a missing field, but is kept in lists', () => {
  const bodies: unknown[] = [];
  session.handlers.set(7, body => void bodies.push(body));
  up();
  line().send('7{"map":{"id":1,"fishs":null},"i":[null,4]}');
  advance(1);
  // The strict comparison also fails if `fishs` is present with the value undefined, so the field
  // has to be gone.
  expect(bodies).toStrictEqual([{ map: { id: 1 }, i: [null, 4] }]);
});

// The last body contains `null`, which selects the parser that removes nulls. None of the bodies
// may keep the handler from running.
test.each(['{}', '{"broken', '{null'])('a login on another device is noticed even with the body %s', body => {
  let heard = 0;
  session.handlers.set(ID.MSGID_REPEAT | ID.MSGID_NTF, () => heard++);
  up();
  line().send(`${ID.MSGID_REPEAT | ID.MSGID_NTF}${body}`);
  advance(1);
  expect(heard).toBe(1);
});

test.each<[string, () => void]>([
  ['its response', () => line().send(`${ID.MSGID_SMALL_GAME_QX_TASK_AWARD | ID.MSGID_ACK}{}`)],
  [
    '15 s without a response',
    () => {
      // A message every 5 s keeps the connection alive, so the claim ends by its own limit of 15 s
      // and not by a loss.
      for (let second = 0; second < 15; second += 5) {
        line().send('99{}');
        advance(5000);
      }
    },
  ],
  [
    'a new connection',
    () => {
      session.reConnect();
      // Passes the pause of 1 s before the new connection opens. The claim itself was already
      // ended when the old one was dropped.
      advance(1100);
    },
  ],
])('a claim is sent again only after %s', (_, end) => {
  // `true` marks a request that must not be sent twice while it is unanswered.
  const claim = (task: number) => session.request(ID.MSGID_SMALL_GAME_QX_TASK_AWARD, { ids: [task] }, true);
  session.handlers.set(ID.MSGID_SMALL_GAME_QX_TASK_AWARD | ID.MSGID_ACK, () => {});
  session.handlers.set(99, () => {});
  up();
  loginAccepted();
  const claims = (): number => {
    advance(1);
    return lines.flatMap(one => one.frames).filter(frame => frame.includes('ids')).length;
  };
  claim(1);
  claim(1);
  claim(2);
  // Requests are compared by their whole frame, so the repeated claim of task 1 is held back while
  // task 2 goes out.
  expect(claims()).toBe(2);
  end();
  advance(1);
  claim(1);
  expect(claims()).toBe(3);
});
