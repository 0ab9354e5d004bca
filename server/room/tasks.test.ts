import { expect, test } from 'vitest';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { enter, type Game, setUp, shoot, strike } from './fixture.ts';

const ME = 1;
const last = (game: Game, id: number) => game.sent.findLast(one => one.to === ME && one.id === id)!.data;
function ask(game: Game) {
  game.request(ME, Id.MSGID_SMALL_GAME_QX_TASK_SCHEDULE, { area: 1 });
  return last(game, Id.MSGID_SMALL_GAME_QX_TASK_SCHEDULE).tasks[0];
}
function claim(game: Game, ids: unknown) {
  game.request(ME, Id.MSGID_SMALL_GAME_QX_TASK_AWARD, { ids });
  return last(game, Id.MSGID_SMALL_GAME_QX_TASK_AWARD);
}
/** Catches the fish that the task asks for, and others. */
function hunt(game: Game, catches: number): void {
  const { icon } = ask(game);
  const wanted = Number(icon.slice(4));
  game.rooms.dev('catch', { count: '1000' });
  for (let i = 0; i < 2 * catches; i++) {
    game.rooms.dev('fish', { type: String(i % 2 ? wanted : 211) });
    const [[, fish]] = last(game, Id.MSGID_FISH_GAME_DELTA_SCENE).fishs;
    game.pass(2000);
    shoot(game, ME, i);
    strike(game, ME, i, fish);
  }
}

test('a task and its award are kept until the player comes back to the room, and the award is paid once', () => {
  const game = setUp();
  const user = game.addUser(ME);
  enter(game, ME);
  hunt(game, 3);
  const begun = ask(game);
  expect(begun).toMatchObject({ schedule: 3, status: 2 });
  game.request(ME, Id.MSGID_SMALL_GAME_QX_QUIT);

  enter(game, ME, 1101);
  expect(ask(game).schedule).toBe(0);
  game.request(ME, Id.MSGID_SMALL_GAME_QX_QUIT);

  enter(game, ME);
  expect(ask(game)).toEqual(begun);
  expect(claim(game, [begun.id])).toEqual({ result_id: 1 });
  hunt(game, begun.target);
  game.request(ME, Id.MSGID_SMALL_GAME_QX_QUIT);
  enter(game, ME);
  const done = ask(game);
  expect(done).toMatchObject({ schedule: done.target, status: 3 });

  const { conch } = user;
  for (const ids of [undefined, [], [done.id + 1]]) expect(claim(game, ids).result_id).toBe(1);
  expect(claim(game, [done.id])).toMatchObject({ result_id: 0, incr: done.award, final: { o: conch + done.award.o } });
  expect(claim(game, [done.id]).result_id).toBe(1);
  expect(user.conch).toBe(conch + done.award.o);
  expect(ask(game)).toMatchObject({ schedule: 0, status: 2 });
});
