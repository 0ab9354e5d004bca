/*
 * Tests the message connections together with the game state behind them: logins, replaced and
 * silent connections, unlocking multiples, daily tasks and returning to a room. `enter` logs a
 * player in and gives the account, its keys and a connected line, while `plug` gives a line that
 * has not logged in. Frames are read back with `line.last`, separately for replies and pushes.
 * Time moves only by `pass`, so the time limits are tested without waiting.
 */
import { expect, test } from 'vitest';
import { ProtocolDef as ID } from '#fish/Net/Socket/ProtocolDef';
import { call, enter, plug } from '../caller.ts';
import { gameData } from '../room/fixture.ts';
import { testGame } from '../testing.ts';
import { runCommand } from './dev.ts';

test('nothing but a valid login opens a connection', () => {
  const { game } = testGame();
  const { who } = enter(game);
  const line = plug(game);
  // A request before the login is ignored without a reply. A wrong session gets one refusal and
  // closes the line, so the valid login after that adds no frame, and the count stays at 1.
  line.send(ID.MSGID_SMALL_GAME_QX_ROOM_LIST);
  expect(line.frames).toEqual([]);
  line.send(ID.MSGID_LOGIN, { ...who, session: 'guess' });
  expect(line.last('reply', ID.MSGID_LOGIN).result_id).not.toBe(0);
  expect(line.open).toBe(false);
  line.send(ID.MSGID_LOGIN, who);
  expect(line.frames).toHaveLength(1);
});

test('a second login ends the first one with a message, but a reconnect of the same client does not', () => {
  const { game } = testGame();
  const first = enter(game);
  const again = plug(game);
  // The new line uses the same keys as the first one, which counts as a reconnect: the old line
  // closes without the message. The `enter` below logs in anew, so that time the replaced line is
  // told.
  again.send(ID.MSGID_LOGIN, first.who);
  expect(first.line.open).toBe(false);
  expect(first.line.last('push', ID.MSGID_REPEAT)).toBeUndefined();

  const second = enter(game);
  expect(again.last('push', ID.MSGID_REPEAT)).toEqual({});
  expect(again.open).toBe(false);
  // The late end of the old connection must not close the new one.
  again.close();
  second.line.send(ID.MSGID_HOLD);
  expect(second.line.last('reply', ID.MSGID_HOLD)).toEqual({});
});

test('developer commands affect the player who connected last, even if that connection was lost', () => {
  const { game } = testGame();
  enter(game, 'other');
  const { line, user } = enter(game);
  // No player is named in the command, so `choose` falls back to `world.lastPlayer`, which has to
  // outlast the closed line.
  line.close();
  expect(runCommand(game.world, 'multiple', { multiple: '150' })).toEqual({ ok: true, text: `${user.nick} can fire at 150.` });
});

test('unlocking a multiple costs all steps up to it and gives the beans of each step', () => {
  const { game } = testGame();
  const { line, user } = enter(game);
  line.send(ID.MSGID_SMALL_GAME_QX_ROOM_LIST);
  // Each row holds the multiple, its price in shells and its award in beans. The filter takes the
  // rows above 50 up to 150, which are the three steps that this unlock has to pay for.
  const steps = (line.last('reply', ID.MSGID_SMALL_GAME_QX_ROOM_LIST).multiples as number[][]).filter(
    ([m]) => m > 50 && m <= 150,
  );
  const [shells, beans] = [1, 2].map(column => steps.reduce((sum, step) => sum + step[column], 0));
  // Ten shells more than the price show that exactly the sum is taken.
  user.conch = shells + 10;
  const unlock = (multiple: unknown) => {
    line.send(ID.MSGID_FISH_GAME_UNLOCK_MULTIPLE, { multiple });
    return line.last('reply', ID.MSGID_FISH_GAME_UNLOCK_MULTIPLE);
  };
  const { bean } = user;
  expect(steps).toHaveLength(3);
  expect(unlock(150)).toEqual({ result_id: 0, conch_final: 10, multiple: 150 });
  expect(user).toMatchObject({ conch: 10, multiple: 150, bean: bean + beans });
  expect(line.last('push', ID.MSGID_SMALL_GAME_QX_TASK_AWARD)).toEqual({ incr: { b: beans }, final: { b: user.bean } });
  // With 10 shells left, 200 is refused with 2, and 100, which lies below the current multiple,
  // with 3. Values that aren't a listed number give 1, even the string `200`. The last check shows
  // that no refusal changed the account.
  expect(unlock(200).result_id).toBe(2);
  expect(unlock(100).result_id).toBe(3);
  for (const odd of [151, -1, '200', null, { multiple: 200 }]) expect(unlock(odd).result_id).toBe(1);
  expect(user).toMatchObject({ conch: 10, multiple: 150 });
});

test('playing completes daily tasks, and their awards are paid once', () => {
  const { game, pass } = testGame();
  const { line, user } = enter(game);
  // Reports shots directly as an event, so the test needs no room or table.
  const shots = (bullets: number) => game.world.happen('shot', { user, bullets, cost: 50 });
  const claim = () => {
    line.send(ID.MSGID_SMALL_GAME_QX_TASK_AWARD, { ids: [302] });
    return line.last('reply', ID.MSGID_SMALL_GAME_QX_TASK_AWARD);
  };
  // One shot short of the 200 that the task needs, so the first claim must fail and a single
  // further shot must decide it.
  shots(199);
  expect(claim().result_id).toBe(1);
  shots(1);
  // The progress isn't pushed at once, so time has to pass before the frame can be read.
  pass(3000);
  const moved = line.last('push', ID.MSGID_SMALL_GAME_QX_TASK_SCHEDULE).tasks;
  expect(moved.find((task: any) => task.id === 302)).toMatchObject({ schedule: 200, status: 3 });
  const cards = user.props.ac;
  expect(claim()).toMatchObject({ result_id: 0, incr: { ac: 2 }, final: { ac: cards + 2 } });
  expect(claim().result_id).toBe(1);
  pass(86_400_000);
  // The old line was silent for a whole day and is closed by now, so the player has to enter
  // again.
  const next = enter(game).line;
  next.send(ID.MSGID_SMALL_GAME_QX_TASK_SCHEDULE, { area: 3 });
  const { tasks } = next.last('reply', ID.MSGID_SMALL_GAME_QX_TASK_SCHEDULE);
  expect(tasks.find((task: any) => task.id === 302)).toMatchObject({ schedule: 0, status: 2 });
  // The daily task is back at 0, but the progress in category 3 has outlasted the change of day.
  expect(tasks.find((task: any) => task.category === 3).schedule).toBe(20);
});

test('a silent client is disconnected, and a blocked server accepts no connections', () => {
  const { game, pass } = testGame();
  const { line, who } = enter(game);
  // After 19 seconds of silence the line is still open, after 21 it is closed, so the limit lies
  // between them.
  pass(19_000);
  expect(line.open).toBe(true);
  pass(2000);
  expect(line.open).toBe(false);
  game.http('/dev/block', 'POST', 'seconds=15', '');
  expect(plug(game).open).toBe(false);
  expect(call(game, 'POST', '/app/login/guest', { deviceId: 'device' }).code).toBe(503);
  // Exactly the blocked time. The block holds while the time is less than `blockedUntil`, so a
  // login succeeds at the very moment it is reached.
  pass(15_000);
  const back = plug(game);
  back.send(ID.MSGID_LOGIN, who);
  expect(back.last('reply', ID.MSGID_LOGIN).result_id).toBe(0);
});

test('a player who was disconnected in a room gets the seat and the money back', () => {
  const { game } = testGame({ rooms: { data: gameData, company: false } });
  const first = enter(game);
  // Exchanging moves money from beans to chips, so the sum stays the same and shows whether
  // anything was lost on the way.
  const money = () => first.user.bean + first.user.chip;
  const before = money();
  first.line.send(ID.MSGID_SMALL_GAME_QX_SIGN_UP, { room_id: 1100 });
  // The pushed seat is sent back unchanged to join the table, and chips are exchanged after that.
  const seat = first.line.last('push', ID.MSGID_SMALL_GAME_QX_START_GAME);
  first.line.send(ID.MSGID_SMALL_GAME_QX_JOIN_TABLE, seat);
  first.line.send(ID.MSGID_SMALL_GAME_QX_EXCHANGE_IN, { chip: 5000 });
  expect(first.user.chip).toBe(5000);

  // Enters again without quitting the room, so the seat and the 5000 chips are still held when the
  // room list is requested.
  const { line } = enter(game);
  line.send(ID.MSGID_SMALL_GAME_QX_ROOM_LIST, { group_id: 1000 });
  const { location, views, multiples } = line.last('reply', ID.MSGID_SMALL_GAME_QX_ROOM_LIST);
  expect(location).toMatchObject({ room_id: 1100, table_id: seat.table_id, seat_no: seat.seat_no });
  // All multiples of a room can be unlocked. The first one is the one that opens the room, because the client relies on it.
  const steps = multiples.map(([multiple]: number[]) => multiple);
  for (const { multiply, condition } of views) {
    expect(steps).toEqual(expect.arrayContaining(multiply));
    expect(condition[0]).toBe(multiply[0]);
  }
  // Quitting on the new line must turn the chips back into beans: the sum is as before, and no
  // chips remain.
  line.send(ID.MSGID_SMALL_GAME_QX_QUIT);
  expect([money(), first.user.chip]).toEqual([before, 0]);
});
