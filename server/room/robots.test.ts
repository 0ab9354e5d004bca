/*
 * Tests robots, which are guests at a table that a person's client plays on behalf of the server.
 * They cover which client may act for a robot, how its messages and money stay apart from those of
 * its controller, and how control passes on when a client fails. Each test starts from the same
 * table, where Anna enters first and gets the robot, and then sends requests in the robot's name
 * or lets time pass.
 */
import { expect, test } from 'vitest';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import type { Feature } from '../feature.ts';
import { enter, type Game, setUp, shoot, Viewer } from './fixture.ts';
import { taken } from './world.ts';

const [ANNA, BEN] = [1, 2];

/** A table with two people and a robot. The first person's client controls it. */
function table(features: Feature[] = []) {
  const game = setUp({ company: true, robots: 1, features });
  for (const id of [ANNA, BEN]) {
    game.addUser(id);
    enter(game, id);
  }
  game.pass(200);
  // Keeps further guests away, so that the robot stays the only one.
  game.rooms.world.tables[0]!.nextGuest = Number.POSITIVE_INFINITY;
  const seat = taken(game.rooms.world.tables[0]!).find(({ guest }) => guest)!;
  /** Id of the player whose client controls the robot. */
  const driver = (): number =>
    game.sent
      .flatMap(({ data }) => data.event ?? [])
      .findLast(({ table_info }) => table_info)
      .table_info.info.find(({ user_id, identity }: Record<string, number>) => user_id === seat.userId && identity === 3).owner;
  // The driver is read from the latest seat event, so after a take it is known only once a new one
  // has been sent. 0 stands for the server.
  return { game, seat, robot: seat.userId, driver };
}
const shootFor = (game: Game, sender: number, u: number) =>
  game.request(sender, Id.MSGID_FISH_GAME_SHOT_BULLET, { b: [{ u, bullets: [{ a: 0, b: 5 }] }] });
/**
 * Counts only what Ben hears, because a shot is sent to each person at the table. Reading also
 * empties the list.
 */
const shooters = (game: Game): number[] =>
  game.take().flatMap(({ id, to, data }) => (id === Id.MSGID_FISH_GAME_SHOT_BULLET && to === BEN ? [data.u] : []));

test('a client can act for its robot, but not for others', () => {
  const { game, robot, driver } = table();
  expect(driver()).toBe(ANNA);
  game.pass(5000);
  shootFor(game, BEN, robot);
  shootFor(game, ANNA, BEN);
  expect(shooters(game)).toEqual([]);
  shootFor(game, ANNA, robot);
  expect(shooters(game)).toEqual([robot]);
  // the robot must not pay for the player's own skills
  game.request(ANNA, Id.MSGID_FISH_GAME_SKILL_FREEZE, { u: robot });
  expect(game.take()).toEqual([]);
});

test('a robot has its own money, and the controlling client gets no replies for it', () => {
  const { game, robot } = table();
  const before = game.money();
  const fish = new Viewer(game, ANNA).target();
  game.take();
  game.request(ANNA, Id.MSGID_FISH_GAME_SWITCH_BARREL, { u: robot, m: 70 });
  game.request(ANNA, Id.MSGID_FISH_GAME_SKILL_LOCK, { u: robot });
  shootFor(game, ANNA, robot);
  game.request(ANNA, Id.MSGID_FISH_GAME_HIT_REPORT, { u: robot, b: 5, i: fish });
  const heard = game.take().filter(({ to }) => to === ANNA);
  expect(heard.filter(({ kind, data }) => kind !== 'push' || data.u !== robot)).toEqual([]);
  // At least three pushes prove that the requests had an effect; otherwise the check above would
  // also pass if all had been ignored.
  expect([heard.length >= 3, game.money()]).toEqual([true, before]);
});

test('a robot continues to play while its controlling player is blocked', () => {
  // Stops only Anna's own seat, not the robot that she controls.
  const resting: Feature = { name: 'Rest', table: { stops: (_, { seat }) => seat.userId === ANNA } };
  const { game, robot } = table([resting]);
  game.take();
  game.request(ANNA, Id.MSGID_FISH_GAME_SKILL_LOCK, { u: robot });
  // One push for each of the two people.
  expect(game.take().flatMap(({ kind, data }) => (kind === 'push' ? data.u : []))).toEqual([robot, robot]);
  game.request(ANNA, Id.MSGID_FISH_GAME_SKILL_LOCK);
  expect(game.take()).toMatchObject([{ to: ANNA, kind: 'reply', data: { result_id: -1 } }]);
});

test.each<[string, (game: Game) => void]>([
  ['leaves the table', game => game.request(ANNA, Id.MSGID_SMALL_GAME_QX_QUIT)],
  ['loses the connection', game => game.rooms.disconnected(ANNA)],
  ['sends nothing for 25 s', game => game.pass(25_000)],
])('if the controlling client %s, another client controls the robot, and then the server', (_, fail) => {
  const { game, robot, driver } = table();
  fail(game);
  // Enough for both steps: the server takes over for one tick, and then Ben's client gets the
  // robot.
  game.pass(300);
  expect(driver()).toBe(BEN);
  // Ben's client has now been silent for more than 25 s, and Anna's is gone, away or still on
  // probation, so the server is left.
  game.pass(26_000);
  expect(driver()).toBe(0);
  game.take();
  for (const sender of [ANNA, BEN]) shootFor(game, sender, robot);
  expect(shooters(game)).toEqual([]);
  // Nobody sends a request here, so a shot by the robot must come from the server.
  game.pass(10_000);
  expect(shooters(game)).toContain(robot);

  // a client that plays again can control robots again
  game.pass(50_000);
  // Regaining a robot takes both 60 s since the failure and a shot after it. The waits above add
  // up to about 61 s, and this is the shot.
  shoot(game, BEN, 0);
  game.pass(100);
  expect(driver()).toBe(BEN);
});

test('a robot without money buys chips once, and leaves the second time', () => {
  const { game, seat, robot } = table();
  const goBroke = () => {
    seat.guest!.user.chip = 0;
    game.request(ANNA, Id.MSGID_FISH_GAME_BANKRUPT, { u: robot, b: true });
    game.pass(5500);
    // Gives the robot's chips while it has its seat, and false once it has left.
    return game.rooms.world.tables[0]!.seats.includes(seat) && seat.guest!.user.chip;
  };
  // The refill brings the purse to 500 times the lowest multiple of the room, here 500 × 50. The
  // robot fires nothing meanwhile, as Anna's client sends no shots.
  expect([goBroke(), goBroke()]).toEqual([25_000, false]);
});
