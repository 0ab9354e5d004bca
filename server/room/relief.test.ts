/*
 * Tests what happens when a player's money runs out: when the bankrupt sign and the relief appear,
 * who hears of them, and when chips of flying bullets come back. The common rule is that money in
 * flying bullets still belongs to the player, so nothing is decided before they have landed or
 * been paid back. Most steps therefore fire, let time pass so that the server can react, and then
 * read the messages sent.
 */
import { describe, expect, test } from 'vitest';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { enter, setUp, shoot, strike, Viewer } from './fixture.ts';

// Relief is requested while bullets are in the air, and each round uses the same bullet ids again.
// Quitting returns what is still flying, so relief paid by mistake would make the total exceed
// 1000.
test('a player whose money is in flying bullets gets no relief', () => {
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

describe('money that runs out while bullets are flying', () => {
  // The same id serves for the client's report, the reply to it and the push to the table.
  const SIGN = Id.MSGID_FISH_GAME_BANKRUPT;
  /** The player has money for three bullets. A client that continues to fire reports that it has run out. */
  function lastShots(goesOn = true) {
    // Catches are practically impossible at this ratio, unless a test forces one.
    const game = setUp({ ratio: 0.001 });
    for (const [id, bean] of [
      [1, 150],
      [2, 1000],
    ]) {
      game.addUser(id!, { bean });
      enter(game, id!);
    }
    game.pass(3000);
    for (const bullet of [0, 1, 2]) shoot(game, 1, bullet);
    if (goesOn) game.request(1, SIGN, { b: true });
    const view = new Viewer(game, 1);
    const land = (bullet: number) => strike(game, 1, bullet, view.target());
    // Covers only the messages since the last take, which empties the list.
    const heard = (to: number) => game.sent.filter(one => one.id === SIGN && one.to === to).map(({ data }) => data);
    return { game, land, heard };
  }

  test.each([true, false])('shows the sign and gives relief when the last bullet has missed (still firing: %s)', goesOn => {
    const { game, land, heard } = lastShots(goesOn);
    for (const bullet of [0, 1]) land(bullet);
    game.pass(1000);
    // The third bullet could still win, so neither the player nor the neighbour hears anything
    // yet.
    expect([heard(1), heard(2)]).toEqual([[], []]);
    land(2);
    game.pass(100);
    // The player gets the offer as a reply and then the sign; the neighbour gets only the sign.
    expect([heard(1), heard(2)]).toEqual([
      [
        { result_id: 0, a: 3000 },
        { u: 1, b: true },
      ],
      [{ u: 1, b: true }],
    ]);
  });

  test('can still win', () => {
    const { game, land, heard } = lastShots();
    for (const bullet of [0, 1]) land(bullet);
    game.rooms.dev('catch', {});
    land(2);
    game.pass(100);
    expect([heard(1), heard(2)]).toEqual([[{ result_id: 1 }], []]);
    // All chips had been fired, so the win is the whole balance.
    expect(game.sent.find(({ id }) => id === Id.MSGID_FISH_GAME_CATCH_FISH)!.data.w.c).toBe(game.users.get(1)!.chip);
  });

  test('comes back if the bullets hit nothing, without relief', () => {
    const { game, heard } = lastShots();
    // Longer than the 15 s after which the chips of bullets that hit nothing are paid back. The
    // report then ends with result 1, and the request for relief adds nothing to the 150 chips.
    game.pass(16_000);
    game.request(1, Id.MSGID_FISH_GAME_ALMS_HELP);
    expect([heard(1), game.users.get(1)!.chip]).toEqual([[{ result_id: 1 }], 150]);
  });

  test('is shown to players who join later, until there is money again', () => {
    const { game, land, heard } = lastShots();
    for (const bullet of [0, 1, 2]) land(bullet);
    game.pass(100);
    game.addUser(3);
    enter(game, 3);
    expect(heard(3)).toEqual([{ u: 1, b: true }]);

    game.take();
    // Reconnecting restarts the report of a player who has the sign, so the offer is sent again.
    game.request(1, Id.MSGID_SMALL_GAME_QX_RECONNECT);
    game.pass(100);
    expect(heard(1)[0]).toEqual({ result_id: 0, a: 3000 });
    game.take();
    // No request follows: the server itself must notice the money and remove the sign for
    // everyone.
    game.users.get(1)!.bean = 1000;
    game.pass(100);
    for (const id of [1, 2, 3]) expect(heard(id)).toEqual([{ u: 1, b: false }]);
  });
});

test('a player who spends the last money on something other than shots gets no sign', () => {
  const game = setUp();
  const user = game.addUser(1);
  enter(game, 1);
  game.pass(3000);
  shoot(game, 1, 0);
  strike(game, 1, 0, new Viewer(game, 1).target());
  Object.assign(user, { bean: 20, chip: 0 });
  game.pass(1000);
  expect(game.sent.filter(({ id }) => id === Id.MSGID_FISH_GAME_BANKRUPT)).toEqual([]);
});

test('chips are given back if the fish is gone, or if a bullet was lost and its id is used again', () => {
  const game = setUp();
  const user = game.addUser(1);
  enter(game, 1);
  shoot(game, 1, 0);
  shoot(game, 1, 0);
  // No fish has this id, so the second bullet is refunded as well. The first came back when its id
  // was used again.
  strike(game, 1, 0, 1e6);
  expect(user.chip + user.bean).toBe(100_000);
  expect(game.sent.at(-1)!.data.event[0].user_info).toMatchObject({ chip: user.chip, bean: user.bean });
});

test('the summary of a stay includes flying bullets and the shells of a new level', () => {
  const game = setUp();
  // One point of experience below a new level, so that the forced catch brings shells.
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
  // Two bullets were flying when the summary was requested. It must already equal what the player
  // owns after quitting.
  expect(change).toMatchObject({ chip_inc: user.bean - 100_000, conch_inc: user.conch - 50 });
});
