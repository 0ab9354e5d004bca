import { beforeEach, expect, test } from 'vitest';
import { timers } from '#engine';
import { advance, bootEngine, checkFaults, expectFault } from '#engine/testing';
import { AccountModel } from '#main/Models/AccountModel';
import { install, log } from '#platform';
import { type ServerLine, scriptedSocket } from '#platform/scripted';
import { hear } from '../../Models/testing.ts';
import { ProtocolDef as ID } from './ProtocolDef.ts';
import { Session } from './Session.ts';

const LOGIN = '65537{"userid":7,"session":"secret"}';
const BEAT = '65536{}';

let session: Session;
let lost: unknown[][];
/** The server's end of every connection, the newest last, with what came in over it. */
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
  const after = (ms: number, fn: () => void) => {
    const handle = timers.after(ms, fn);
    return () => timers.stop(handle);
  };
  const socket = scriptedSocket({
    open: line => {
      if (accepts) lines.push(Object.assign(line, { frames: [], ended: false }));
      return accepts;
    },
    message: (line, text) => void lines.find(one => one === line)?.frames.push(text),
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
const loginAccepted = () => {
  session.handlers.set(ID.MSGID_LOGIN | ID.MSGID_ACK, () => {
    session.loggedIn = true;
    session.resetReconnectTime();
  });
  line().send(`${ID.MSGID_LOGIN | ID.MSGID_ACK}{"result_id":0}`);
  advance(1);
};

test('a silent link hears from us and is given up at the tenth look, once', () => {
  up();
  const beats: number[] = [];
  for (let second = 1; second <= 12; second++) {
    const before = line().frames.length;
    advance(1000);
    if (line().frames.length > before) beats.push(second);
    expect([second, lost.length]).toEqual([second, second < 10 ? 0 : 1]);
  }
  expect(beats).toEqual([3, 4, 5, 8, 9, 10]);
  expect(line().frames).toEqual([LOGIN, ...beats.map(() => BEAT)]);
});

test('a frame between the two silences saves the link, whatever is in it', () => {
  up();
  loginAccepted();
  for (const noise of ['nonsense', '1{}', '99{"not json']) {
    advance(6500);
    line().send(noise);
  }
  advance(6500);
  expect(lost).toEqual([]);
  expect(session.getConnected()).toBe(true);
});

test('a server that talks, but leaves the login unanswered, does not keep the link', () => {
  up();
  for (let second = 1; second <= 10; second++) {
    line().send('99{}');
    advance(1000);
  }
  expect(lost).toHaveLength(1);
});

test('the link comes back: every three seconds a try, one login for each link that opens', () => {
  up();
  loginAccepted();
  line().close();
  accepts = false;
  advance(10);
  expect(lost).toHaveLength(1);
  expect([session.getConnected(), session.loggedIn]).toEqual([false, false]);

  session.reConnect();
  advance(5900);
  accepts = true;
  expect(lines).toHaveLength(1);
  advance(200);
  expect(line().frames).toEqual([LOGIN]);
  expect([session.getConnected(), session.loggedIn, session.getReconnectTime()]).toEqual([true, false, 1]);
  advance(9000);
  expect([lines.length, lost.length]).toEqual([2, 1]);
});

test('several reasons to connect make one connection with one login', () => {
  up();
  session.reConnect();
  advance(500);
  session.reConnect();
  advance(700);
  session.connect();
  advance(5000);
  expect(session.getReconnectTime()).toBe(2);
  expect(open()).toBe(1);
  expect(lines.flatMap(one => one.frames).filter(frame => frame === LOGIN)).toHaveLength(2);
  expect(lost).toEqual([]);
});

test('what an old connection still has to say is not heard', () => {
  up();
  const old = line();
  const heard: string[] = [];
  session.handlers.set(5, body => heard.push(body.from));
  session.reConnect();
  old.send('5{"from":"old"}');
  old.close();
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

test('a server that turns the login away does not begin the wait for it anew', () => {
  up();
  loginAccepted();
  line().close();
  advance(1);
  session.reConnect();
  for (let second = 0; second < 12; second++) {
    advance(1000);
    if (lines.length > 1) line().close();
  }
  expect(lines.length).toBeGreaterThan(2);
  expect(lost).toHaveLength(1);
});

test.each<[string, () => void]>([
  ['an open link', up],
  ['one that is opening', () => session.connect()],
  ['one that is sought', () => session.reConnect()],
])('closed by us, %s stays closed and nobody is told', (_, before) => {
  before();
  session.close();
  const sent = lines.flatMap(one => one.frames).length;
  advance(20_000);
  expect(open()).toBe(0);
  expect(lines.flatMap(one => one.frames)).toHaveLength(sent);
  expect(lost).toEqual([]);
  expect(session.getConnected()).toBe(false);
});

test('a handler that fails is named by its message, and the link stays', () => {
  up();
  session.handlers.set(5, body => body.missing.member);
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

test('the login is not logged', () => {
  up();
  expect(line().frames).toEqual([LOGIN]);
  expect(written.join()).not.toContain('secret');
});

test('a member that is null is read as left out, a place in a list is not', () => {
  const bodies: unknown[] = [];
  session.handlers.set(7, body => void bodies.push(body));
  up();
  line().send('7{"map":{"id":1,"fishs":null},"i":[null,4]}');
  advance(1);
  expect(bodies).toStrictEqual([{ map: { id: 1 }, i: [null, 4] }]);
});

test.each(['{}', '{"broken', '{null'])('being thrown out is heard with the body %s', body => {
  let heard = 0;
  session.handlers.set(ID.MSGID_REPEAT | ID.MSGID_NTF, () => heard++);
  up();
  line().send(`${ID.MSGID_REPEAT | ID.MSGID_NTF}${body}`);
  advance(1);
  expect(heard).toBe(1);
});
