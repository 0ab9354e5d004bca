/*
 * Tests a stay at a table from entering to leaving, through the messages that clients send and
 * receive. The recurring check is that money is conserved: beans, chips and the price of flying
 * bullets must add up, whatever is lost, repeated or invented by a client. Time moves only when a
 * test passes it, so limits such as the ten minutes without a shot are checked just before and
 * just after they are reached. Messages are read from a list that the tests empty before the step
 * they look at.
 */
import { describe, expect, test } from 'vitest';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import type { Feature } from '../feature.ts';
import { enter, setUp, shoot, strike, sum, Viewer } from './fixture.ts';

describe('a table of two', () => {
  test('a player who enters gets the players, then the seats, then the board with a sea full of fish', () => {
    const game = setUp();
    game.addUser(1);
    enter(game, 1);
    // The order matters as well as the content, since the first five messages are taken by
    // position.
    const [signUp, start, join, events, board] = game.take();
    expect([signUp, start, join].map(one => one!.id)).toEqual([
      Id.MSGID_SMALL_GAME_QX_SIGN_UP,
      Id.MSGID_SMALL_GAME_QX_START_GAME,
      Id.MSGID_SMALL_GAME_QX_JOIN_TABLE,
    ]);
    expect(events!.data.event.map((one: any) => one.type)).toEqual([16, 17]);
    expect(board!.data.board).toMatchObject([{ u: 1, m: 100, p: 1, ac: 0, sr: 0 }]);
    const { map, uptime } = board!.data;
    // The board also lists fish that appear later. Starts count in units of 100 ms, so a fish with
    // start 30 is in the sea from an uptime of 3000.
    const swimming = map.fishs.filter(([start]: number[]) => start! * 100 <= uptime);
    expect(swimming.length).toBeGreaterThan(20);
  });

  test('a player can fire, lose the connection and come back to the same seat, fish and money', () => {
    const game = setUp({ seed: 4 });
    const ann = game.addUser(1);
    const bob = game.addUser(2);
    const before = game.money();
    const seat = enter(game, 1);
    expect(enter(game, 2).seat_no).not.toBe(seat.seat_no);
    game.pass(3000);
    const view = new Viewer(game, 2);
    // Makes the next hit a catch, so that the result does not depend on luck.
    game.rooms.dev('catch', {});
    const fish = view.target();
    game.take();
    shoot(game, 2, 0);
    strike(game, 2, 0, fish);
    const shots = game.sent.filter(one => one.id === Id.MSGID_FISH_GAME_SHOT_BULLET);
    // The shot goes to everyone at the table, including the player who fired.
    expect(shots.map(one => one.to).sort()).toEqual([1, 2]);
    const caught = game.sent.find(one => one.id === Id.MSGID_FISH_GAME_CATCH_FISH && one.to === 1)!.data;
    expect(caught).toMatchObject({ u: 2, i: fish, f: { c: bob.chip, o: 50, s: bob.score, g: 0, e: bob.exp }, r: [{ i: fish }] });

    // This bullet never lands, because its owner's connection ends first.
    shoot(game, 1, 0);
    game.rooms.disconnected(1);
    game.pass(30_000);
    // After 30 s, the seat is still reserved.
    expect(game.rooms.location(1)).toMatchObject({ room_id: 1100, seat_no: seat.seat_no, table_id: seat.table_id });
    game.take();
    game.request(1, Id.MSGID_SMALL_GAME_QX_RECONNECT);
    // Three messages restore the client, in this order: the reply, the seats and the board.
    const own = game.sent.filter(one => one.to === 1);
    expect(own[0]).toMatchObject({ kind: 'reply', data: { result_id: 0 } });
    expect(own[1]!.data.event.at(-1).table_info.info).toHaveLength(2);
    expect(own[2]!.data.map.fishs.map((row: number[]) => row[1])).not.toContain(fish);
    // the bullet was lost with the connection, but not its chips
    expect(ann.bean + ann.chip).toBe(100_000);

    game.rooms.disconnected(1);
    // After a minute without a connection, the seat is freed and the chips turn back into beans.
    game.pass(61_000);
    expect(game.rooms.location(1)).toBeUndefined();
    expect(ann).toMatchObject({ chip: 0, bean: 100_000 });
    game.request(2, Id.MSGID_SMALL_GAME_QX_QUIT);
    expect(bob.chip).toBe(0);
    // The total may change only by the amounts in the ledger, so a win or a refund that bypasses
    // it fails here.
    expect(game.money()).toBe(before + sum(game.ledger()));
  });

  test('a player who doesn’t fire for ten minutes has to leave, and gets the reason and the money', () => {
    const game = setUp();
    const user = game.addUser(1);
    enter(game, 1);
    game.request(1, Id.MSGID_SMALL_GAME_QX_EXCHANGE_IN, { chip: 5000 });
    expect(user).toMatchObject({ chip: 5000, bean: 95_000 });
    // Ends one second before the limit; the next two seconds cross it.
    game.pass(599_000, 1000);
    game.take();
    game.pass(2000);
    expect(game.take()).toContainEqual(expect.objectContaining({ data: { event: [{ type: 10, reason: 7, user_id: 1 }] } }));
    expect(user).toMatchObject({ chip: 0, bean: 100_000 });
  });
});

test('a client can’t create money, whatever it sends', () => {
  const game = setUp({ seed: 7 });
  // Without shells and items, there is nothing that a valid request could spend, so any difference
  // in the accounts is an error.
  const user = game.addUser(1, { conch: 0, props: {} });
  game.addUser(2);
  enter(game, 1);
  enter(game, 2);
  game.request(1, Id.MSGID_SMALL_GAME_QX_TASK_SCHEDULE, { area: 1 });
  game.pass(5000);
  const fish = new Viewer(game, 1).target();
  // With so many forced catches, a single hit accepted without payment would pay out and be
  // noticed.
  game.rooms.dev('catch', { count: '9999' });
  // Beans and chips can be exchanged, but the sum must stay the same.
  const wealth = () => JSON.stringify([...game.users.values()].map(({ bean, chip, ...rest }) => [bean + chip, rest]));
  const before = wealth();

  // Besides wrong types, the list has values that could pass as real ones: a user id, the id of a
  // living fish, and the name of a property that plain objects inherit.
  const junk = [
    undefined,
    null,
    -1,
    0,
    1,
    1.5,
    Number.NaN,
    1e308,
    '50',
    'constructor',
    [],
    [null],
    [[]],
    {},
    { u: 1 },
    fish,
    true,
  ];
  // Goes through all registered handlers, so a new one is covered without a change here.
  for (const id of Object.keys(game.rooms.handlers).map(Number)) {
    // Quitting would end the stay, and a valid shot costs money. Shots have their own checks
    // below.
    if (id === Id.MSGID_SMALL_GAME_QX_QUIT || id === Id.MSGID_FISH_GAME_SHOT_BULLET) continue;
    for (const value of junk) {
      const all = Object.fromEntries(
        'a b c d e f g i l m n o p s t u v w x y ty chip room_id table_id seat_no'.split(' ').map(key => [key, value]),
      );
      // Three senders are claimed in turn: a junk value, the player and the neighbour.
      game.request(1, id, all);
      game.request(1, id, { ...all, u: 1 });
      game.request(1, id, { ...all, u: 2 });
    }
  }
  // Hits without a shot, shots of another player, bullets with a false price.
  for (let b = 0; b < 50; b++) strike(game, 1, b, fish);
  // The price, stake and number of hits are the server's to decide, so the values sent here must
  // have no effect.
  const bullet = { b: 3, a: 0, c: -1e9, stake: 1e9, hits: 99 };
  game.request(1, Id.MSGID_FISH_GAME_SHOT_BULLET, { b: [{ u: 2, bullets: [bullet] }] });
  for (const value of junk) game.request(1, Id.MSGID_FISH_GAME_SHOT_BULLET, { b: value, bullets: value });
  expect(wealth()).toBe(before);

  // One paid bullet is one hit, even if it is reported several times.
  const multiple = 500;
  game.request(1, Id.MSGID_FISH_GAME_SWITCH_BARREL, { m: multiple, u: 1 });
  // Three bullets with two different ids are sent at once, but the next check expects the price of
  // just one.
  game.request(1, Id.MSGID_FISH_GAME_SHOT_BULLET, { b: [{ u: 1, bullets: [bullet, bullet, { ...bullet, b: 4 }] }] });
  expect(user.chip + user.bean).toBe(100_000 - multiple);
  game.take();
  // The 20 reports alternate between bullets 3 and 4 and go through three neighbouring fish ids.
  // Catches are still forced, so every accepted hit would add a catch.
  for (let n = 0; n < 20; n++) strike(game, 1, 3 + (n % 2), fish + (n % 3));
  expect(game.sent.filter(one => one.id === Id.MSGID_FISH_GAME_CATCH_FISH && one.to === 1)).toHaveLength(1);
});

test('a player who changes tables gets another one, but can come back later', () => {
  const game = setUp();
  for (const id of [1, 2]) game.addUser(id);
  const first = enter(game, 1).table_id;
  // Leaves, waits and enters again. User 1 stays at the first table, so it remains there to come
  // back to.
  const back = (after: number) => {
    game.request(2, Id.MSGID_SMALL_GAME_QX_QUIT);
    game.pass(after);
    return enter(game, 2).table_id;
  };
  expect(enter(game, 2).table_id).toBe(first);
  // 200 ms after leaving, the old table is avoided; 10 s later it is allowed again.
  expect(back(200)).not.toBe(first);
  expect(back(10_000)).toBe(first);
});

test('a bullet that hits no fish costs nothing and doesn’t count for tasks', () => {
  const heard: object[] = [];
  const ear: Feature = { name: 'Ear', hears: { shot: (_, { bullets, cost }) => void heard.push([bullets, cost]) } };
  // Nothing can be caught at a ratio of 0, so money changes only through prices and refunds.
  const game = setUp({ features: [ear], ratio: 0 });
  const user = game.addUser(1);
  enter(game, 1);
  game.pass(5000);
  const fish = new Viewer(game, 1).target();
  // The first bullet hits a fish, the second reports a fish that doesn't exist, and the third
  // stays in the air.
  for (const [bullet, target] of [fish, -1, fish].entries()) {
    shoot(game, 1, bullet);
    if (bullet < 2) strike(game, 1, bullet, target);
  }
  const multiple = 100;
  // Two prices are missing, for the hit and for the flying bullet, but only the hit was announced
  // as a shot.
  expect([heard, user.chip + user.bean]).toEqual([[[1, multiple]], 100_000 - 2 * multiple]);
  game.request(1, Id.MSGID_SMALL_GAME_QX_QUIT);
  // Quitting refunds the flying bullet without announcing it, so one price remains spent.
  expect([heard.length, user.bean]).toEqual([1, 100_000 - multiple]);
});

// The cases sit on both sides of the limits of room 1101: multiple 99 and 79,999 beans are
// refused, while 100 and 80,000 are accepted. The last case asks for a room that doesn't exist.
test.each([
  [{ multiple: 99 }, 1101, { result_id: 21, message: '炮台倍率达到100即可进入沿海码头' }],
  [{ bean: 79_999 }, 1101, { result_id: 25 }],
  [{ bean: 80_000, multiple: 100 }, 1101, { result_id: 0 }],
  [{}, 4711, { result_id: 20 }],
])('a player with %j who wants to enter room %i gets %j', (means, room_id, response) => {
  const game = setUp();
  game.addUser(1, means);
  game.request(1, Id.MSGID_SMALL_GAME_QX_SIGN_UP, { room_id });
  // Only the first message counts, because more may follow when the player is let in.
  expect(game.take()[0]!.data).toEqual(response);
});
