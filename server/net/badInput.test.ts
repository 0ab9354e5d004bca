/*
 * Sends odd values to every message, request and developer command that the running game knows, so
 * new ones are covered without a change here. The first two tests look for exceptions: they read
 * the logged lines and, for requests, the answer code. The third one expects each command to
 * refuse the value by itself. The state that earlier input leaves behind is kept, so later input
 * also meets unusual situations.
 */
import { expect, test } from 'vitest';
import { ProtocolDef as ID } from '#fish/Net/Socket/ProtocolDef';
import { call, enter } from '../caller.ts';
import { testGame } from '../testing.ts';
import { runCommand } from './dev.ts';
import { checkSession } from './requests.ts';

/** Tests that invalid input is refused and never causes an exception. */

const KEYS = [
  ...'abcdefghijklmnopqrstuvwxyz',
  ...['id', 'ids', 'op', 'pt', 'ty', 'data', 'chip', 'multiple', 'state', 'type', 'bullets', 'wid', 'gid', 'message'],
  ...['room_id', 'seat_no', 'table_id', 'team_id', 'activityid'],
];
/**
 * 1e308 is finite, but becomes infinite when doubled. The object with `toString` and `valueOf`
 * throws when it is converted to a string or number, because neither of them is a function.
 */
const ODD: unknown[] = [null, true, -1, 0.5, 1e308, '', 'x', [], [null], [{}], {}, { toString: 1, valueOf: 1 }, { x: {}, y: [] }];

test('every message with all kinds of values', () => {
  const { game, pass, lines } = testGame({ rooms: { company: false } });
  const { line, user } = enter(game);
  Object.assign(user, { bean: 1e9, multiple: 1000 });
  const features = game.world.features.flatMap(({ messages }) => Object.keys(messages?.(game.world) ?? {}));
  // The set drops ids that occur in both lists.
  const ids = [...new Set([...Object.keys(game.world.rooms.handlers), ...features])].map(Number);
  expect(ids.length).toBeGreaterThan(40);
  for (const value of ODD)
    for (const id of ids) {
      // Any of the messages may have taken the player away from the table, so each round joins
      // again and fires a bullet first.
      line.send(ID.MSGID_SMALL_GAME_QX_SIGN_UP, { room_id: 1101 });
      line.send(ID.MSGID_SMALL_GAME_QX_JOIN_TABLE, line.last('push', ID.MSGID_SMALL_GAME_QX_START_GAME));
      line.send(ID.MSGID_FISH_GAME_SHOT_BULLET, { b: [{ u: user.id, bullets: [{ b: 1 }] }] });
      // The real user id and small numbers for `a` come last and replace the odd values, so that
      // handlers get past their first checks and reach the other fields. The next line sends odd
      // values in all fields.
      for (const a of [value, 0, 1, 2, 3]) line.send(id, { ...Object.fromEntries(KEYS.map(key => [key, value])), a, u: user.id });
      line.send(id, Object.fromEntries(KEYS.map(key => [key, value])));
      pass(100);
      // Keeps the last 20 frames, so the list doesn't grow over thousands of messages. With fewer
      // frames the count is negative, and `splice` removes nothing.
      line.frames.splice(0, line.frames.length - 20);
    }
  // Repeated errors are merged by their first three lines, so a failure shows each kind once.
  expect([...new Set(lines.map(text => text.split('\n').slice(0, 3).join('')))]).toEqual([]);
});

test('every request with all kinds of values', () => {
  const { game, lines } = testGame();
  let { who } = enter(game);
  for (const value of ['', 'x', '0', '1', '-1', '1e9', '999999999999999', '__proto__', '{"a":', '%', '，'.repeat(1000)])
    for (const [name, { keys }] of Object.entries(game.world.requests)) {
      const [verb, path] = name.split(' ') as ['GET', string];
      // some of them end the session
      if (!checkSession(game.world, who.userid, who.session)) ({ who } = enter(game));
      // The odd values follow `who`, so they also replace the session's own fields where a request
      // names them.
      const answer = call(game, verb, path, { ...who, ...Object.fromEntries(Object.keys(keys).map(key => [key, value])) });
      expect(answer.code, `${name} ${value.slice(0, 20)}`).not.toBe(500);
    }
  expect(lines.filter(line => line.includes('failed'))).toEqual([]);
});

test('every developer command with invalid numbers', () => {
  const { game } = testGame({ rooms: { company: false } });
  const { world } = game;
  const { line } = enter(game);
  line.send(ID.MSGID_SMALL_GAME_QX_SIGN_UP, { room_id: 1100 });
  // flags, and a phone number
  const others = ['on', 'beaten', 'guests', 'to'];
  // Picks the arguments whose example is a number of at least 0. An empty example would count as
  // 0, so it is turned into NaN and left out.
  const tries = world.features
    .flatMap(({ commands = {} }) => Object.entries(commands))
    .flatMap(([name, { args }]) => Object.entries(args).map(([key, example]) => ({ name, key, example })))
    .filter(({ key, example }) => Number(example || Number.NaN) >= 0 && !others.includes(key))
    .flatMap(one => ['1e30', '-1e30', 'many'].map(value => ({ ...one, value })));
  // Makes sure that the filter hasn't emptied the list, as the last check would then pass without
  // testing anything.
  expect(tries.length).toBeGreaterThan(100);
  // -1 is only tried for these three commands.
  tries.push(
    ...['multiple', 'days', 'beans'].map((key, i) => ({ name: ['multiple', 'day', 'mail'][i]!, key, example: '', value: '-1' })),
  );
  expect(tries.filter(({ name, key, value }) => runCommand(world, name, { [key]: value }).ok)).toEqual([]);
});
