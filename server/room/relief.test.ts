import { expect, test } from 'vitest';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { enter, setUp, shoot, strike, Viewer } from './fixture.ts';

test('who parks all money in open bullets gets no relief', () => {
  const game = setUp();
  game.addUser(1, { bean: 1000 });
  enter(game, 1);
  for (let round = 0; round < 3; round++) {
    for (let bullet = 0; bullet < 100; bullet++) shoot(game, 1, bullet);
    game.request(1, Id.MSGID_FISH_GAME_ALMS_HELP);
  }
  game.request(1, Id.MSGID_SMALL_GAME_QX_QUIT);
  expect(game.money()).toBe(1000);
});

test('the settlement is the true change of the stay, with open bullets and the shells of a new level', () => {
  const game = setUp();
  const user = game.addUser(1, { exp: 199 });
  enter(game, 1);
  game.pass(3000);
  for (const bullet of [0, 1, 2]) shoot(game, 1, bullet);
  game.rooms.dev('catch', {});
  strike(game, 1, 0, new Viewer(game, 1).target());
  game.request(1, Id.MSGID_FISH_GAME_FISH_METRIC);
  const { change } = game.sent.at(-1)!.data;
  game.request(1, Id.MSGID_SMALL_GAME_QX_QUIT);
  expect(user.conch).toBeGreaterThan(50);
  expect(change).toMatchObject({ chip_inc: user.bean - 100_000, conch_inc: user.conch - 50 });
});
