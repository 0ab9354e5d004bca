/*
 * Checks how the server combines its features and how its updates cope with time and errors. Most
 * tests add a feature named Probe to the real ones or play through a connected client, and move
 * the game's clock with `pass` instead of waiting.
 */
import { expect, test } from 'vitest';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { call, enter } from './caller.ts';
import { DAY, HOUR, MINUTE } from './dates.ts';
import { exchange } from './exchange/index.ts';
import type { Feature } from './feature.ts';
import { FEATURES } from './features.ts';
import { lobby } from './hall/lobby.ts';
import { runCommand } from './net/dev.ts';
import { testGame } from './testing.ts';

// Each row borrows a part that an existing feature or the rooms already define, so the probe
// collides with it as soon as the game is created.
test.each<[string, Partial<Feature>]>([
  ['request', { requests: exchange.requests }],
  ['page', { pages: exchange.pages }],
  ['command', { commands: exchange.commands }],
  ['message in the hall', { messages: lobby.messages }],
  ['message of the rooms', { messages: () => ({ [Id.MSGID_FISH_GAME_SHOT_BULLET]: () => {} }) }],
  ['message at a table', { table: { messages: { [Id.MSGID_FISH_GAME_PP_PARTIN]: () => {} } } }],
])('the server doesn’t start if two features define the same %s', (_, parts) => {
  expect(() => testGame({ features: [...FEATURES, { name: 'Probe', ...parts }] })).toThrow('Two features define');
});

/**
 * Starts a game whose probe observes the updates of single players, and connects `count` of them
 * without moving the clock in between.
 */
function playersWith(tickPlayer: Feature['tickPlayer'], count: number) {
  const made = testGame({ features: [...FEATURES, { name: 'Probe', tickPlayer }] });
  return { ...made, users: Array.from({ length: count }, (_, i) => enter(made.game, `phone ${i}`).user) };
}

// The moments are 53 ms apart for neighbouring ids. Forty of them spread over 39 × 53 = 2067 ms,
// about two turns of a second, so only a few fall into the same tick of 50 ms.
test('players are updated at different moments, even if they have connected at the same time, and no time is lost', () => {
  const times = new Map<number, number[]>();
  let atOnce = 0;
  const { pass } = playersWith((_world, { userId }, passed) => {
    times.set(userId, [...(times.get(userId) ?? []), passed]);
    atOnce++;
  }, 40);
  for (let tick = 0; tick < 60; tick++) {
    atOnce = 0;
    pass(50);
    expect(atOnce).toBeLessThanOrEqual(4);
  }
  expect(times.size).toBe(40);
  // The 60 ticks make 3 seconds, hence three updates for each player. The first covers only the
  // time since connecting and is left out. The others must report full seconds, or time would be
  // lost.
  for (const [, ...later] of times.values()) expect(later).toEqual([1000, 1000]);
});

test('an error while one player is updated is undone and does not affect other players', () => {
  // `users` can be used in here, because the first update happens in `pass`, when the variable is
  // already set.
  const { pass, users, lines } = playersWith((world, { userId }) => {
    world.user(userId)!.exp = 7;
    if (userId === users[0].id) throw new Error('broken');
  }, 2);
  pass(1000);
  // Both players got 7, but the error rolled back the transaction of the first one only.
  expect(users.map(({ exp }) => exp)).toEqual([0, 7]);
  expect(lines.join()).toContain('broken');
});

test('when the clock is set back by an hour, fish keep coming and teams still end on time', () => {
  const { game, pass } = testGame();
  const { line, user } = enter(game);
  const wait = (seconds: number) => {
    for (let second = 0; second < seconds; second++) {
      // Sent every second, so that the connection isn't dropped as silent during the long wait.
      line.send(Id.MSGID_HOLD);
      pass(1000);
    }
  };
  user.bean = 1e6;
  line.send(Id.MSGID_SMALL_GAME_QX_CREATE_TEAM, { room_id: 2100 });
  line.send(Id.MSGID_SMALL_GAME_QX_JOIN_TABLE, line.last('push', Id.MSGID_SMALL_GAME_QX_START_GAME));
  runCommand(game.world, 'team-end', { seconds: '60' });
  pass(-HOUR);
  wait(20);
  // Forgets the frames of the first 20 seconds, so that the scene found below must have arrived
  // well after the clock was set back.
  line.frames.length = 0;
  wait(30);
  expect(line.last('push', Id.MSGID_FISH_GAME_DELTA_SCENE)?.fishs).toBeDefined();
  // Now 20 + 30 + 11 = 61 seconds have passed, one more than the team had left, so the player must
  // have left the table.
  wait(11);
  expect(game.world.rooms.location(user.id)).toBeUndefined();
});

test('setting the clock back to before midnight does not repeat the day', () => {
  const { game, pass } = testGame();
  const { who } = enter(game);
  const signsIn = (later: number): boolean => {
    pass(later);
    // Code 0 means that the sign-in was accepted, which happens once per day of the game.
    return call(game, 'POST', '/smallgame/sign30/claim', who).code === 0;
  };
  // noon, just after midnight, back to before midnight, after midnight again, and the next day
  expect([0, 12 * HOUR + MINUTE, -5 * MINUTE, 5 * MINUTE, DAY].map(signsIn)).toEqual([true, true, false, false, true]);
});
