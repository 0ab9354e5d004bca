/*
 * Plays through private team tables: founding, joining by number, the wait for a second player,
 * absence and the end of the time. The messages go straight to the feature's handlers, while the
 * clock is moved by hand. A small second feature bars player 9, to show that refusals from
 * elsewhere reach the player too.
 */
import { expect, test } from 'vitest';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { TeamRefusal } from '#fish/Net/Web/team/types';
import { runCommand } from '../net/dev.ts';
import { enter, setUp, shoot } from '../room/fixture.ts';
import { teams } from './teams.ts';

/**
 * Adds five users and lets the first found a team. `start` is the content of the start message,
 * with the table and the team's number.
 */
function founded() {
  const game = setUp({
    features: [teams, { name: 'Rest', table: { bars: (_, { id }) => (id === 9 ? '休息' : undefined) } }],
    company: true,
  });
  const handlers = teams.messages!(game.ctx);
  /** Sends a message and returns the error, or the seat. */
  function ask(userId: number, id: Id, data: Record<string, unknown>) {
    // Drops earlier messages, so that only the answers to this one are looked at. The reply is
    // sent before the start message, which the destructuring below relies on.
    game.take();
    handlers[id](userId, data);
    const [reply, start] = game.take().filter(sent => [id, Id.MSGID_SMALL_GAME_QX_START_GAME].includes(sent.id));
    if (start) game.request(userId, Id.MSGID_SMALL_GAME_QX_JOIN_TABLE, start.data);
    return start?.data ?? reply.data.result_id;
  }
  for (const id of [1, 2, 3, 4, 5]) game.addUser(id);
  const start = ask(1, Id.MSGID_SMALL_GAME_QX_CREATE_TEAM, { room_id: 2101 });
  const join = (userId: number, team_id: unknown = start.team_id) => ask(userId, Id.MSGID_SMALL_GAME_QX_JOIN_TEAM, { team_id });
  return { game, start, join };
}

test('only members can join a team’s table, and nobody can fire alone', () => {
  const { game, start, join } = founded();
  // Somebody who enters a normal room must not end up at the team's table.
  expect(enter(game, 2, 1101).table_id).not.toBe(start.table_id);
  // wait for a long time
  game.pass(1_200_000, 1000);
  expect(game.rooms.world.tables[0].seats.filter(Boolean)).toHaveLength(1);
  shoot(game, 1, 0);
  expect(game.users.get(1)!.bean).toBe(100_000);
  join(2);
  game.pass(590_000, 1000);
  shoot(game, 1, 0);
  expect(game.users.get(1)!.bean).toBeLessThan(100_000);
  // Player 2 hasn't fired for 610 seconds since joining and loses the seat. The founder's twenty
  // minutes alone had no such effect.
  game.pass(20_000, 1000);
  expect(game.rooms.location(2)).toBeUndefined();
});

test('the founder’s team still exists after the founder has left the app for a while', () => {
  const { game, join } = founded();
  game.rooms.disconnected(1);
  game.pass(540_000, 1000);
  join(2);
  // The founder has now been away for 590 seconds, but for only 50 since the game began. The
  // normal time for a reserved seat counts from the beginning, so the seat is lost in the next
  // step.
  game.pass(50_000, 1000);
  expect(game.rooms.location(1)).toBeDefined();
  game.pass(20_000, 1000);
  expect([game.rooms.location(1), game.rooms.location(2)]).toEqual([undefined, expect.anything()]);
});

test('a player who can’t join gets the reason, and members can always come back', () => {
  const { game, start, join } = founded();
  game.addUser(6, { multiple: 50 });
  game.addUser(7, { bean: 10 });
  expect([join(6), join(7), join(2, 1), join(2, {})]).toEqual([
    TeamRefusal.multipleLow,
    TeamRefusal.poor,
    TeamRefusal.badNumber,
    TeamRefusal.badNumber,
  ]);
  game.addUser(9);
  expect(join(9)).toBe(21);
  for (const id of [2, 3, 4]) join(id);
  expect(join(5)).toBe(TeamRefusal.full);
  runCommand(game.ctx, 'team-end', { seconds: '30' });
  // With 30 seconds left, new players are turned away, but the founder gets the same place again.
  expect([join(5), join(1)]).toEqual([TeamRefusal.closing, start]);
  game.pass(31_000);
  expect(game.rooms.world.tables).toEqual([]);
  expect(join(5)).toBe(TeamRefusal.over);
});
