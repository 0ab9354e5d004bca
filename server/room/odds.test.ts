/*
 * Simulates many thousands of shots and checks that the average share of the price paid back stays
 * at the intended ratio, however the player changes the bet. A strategy picks each bet from the
 * last one and the number of misses since the last win. The simulation fires it in a game from the
 * fixture and returns one number for each shot of user 1, and a statistical check then compares
 * their mean with the ratio. Two further tests cover the power of a shot and the time just after a
 * server start.
 */
import { expect, test } from 'vitest';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { totalsOf } from '../account/money.ts';
import { worthOf } from '../account/worth.ts';
import { enter, setUp, strike } from './fixture.ts';
import { ROOMS } from './rooms.ts';

interface Bet {
  user: number;
  multiple: number;
  power: number;
  fish: number;
}
/** Decides how a player changes the bet after a number of misses. 0 means that the last shot was a catch. */
type Strategy = (last: Bet, blanks: number) => Partial<Bet>;

/**
 * Seed and ratio go on to the game setup; the other fields shape the volley.
 */
interface Conditions {
  seed?: number;
  ratio?: number;
  /** If set, the speed skill is active with this turret. */
  battery?: number;
  barrels?: number;
  hits?: number;
}

/** The win of each shot of the first player, relative to the bet. Every bullet hits. */
function play(strategy: Strategy, shots: number, { battery = 0, barrels = 1, hits = 1, ...rooms }: Conditions = {}): number[] {
  const game = setUp(rooms);
  // The fortune must outlast any losing streak: 200,000 misses at ten times the bet of 100 cost
  // 2e8, far below 1e12.
  const users = [1, 2].map(id => game.addUser(id, { bean: 1e12, exp: 1e9, battery, props: { sc: 1 } }));
  for (const { id } of users) enter(game, id);
  if (battery) game.request(1, Id.MSGID_FISH_GAME_SKILL_SPEED);
  const { seats, sea } = game.rooms.world.tables[0]!;
  let target = -1;
  // Keeps the current target while it is alive and of the right type; otherwise it spawns a new
  // one and reads its id from the last message sent.
  function aim(type: number): number {
    if (sea.fish.get(target)?.type === type) return target;
    game.rooms.dev('fish', { type: String(type) });
    target = game.sent.at(-1)!.data.fishs[0][1];
    // the fish appears immediately, and time doesn't pass, so the scene never ends
    sea.fish.get(target)!.start -= 10;
    return target;
  }

  let bet: Bet = { user: 1, multiple: 100, power: 1, fish: 121 };
  let blanks = 0;
  const results: number[] = [];
  for (let shot = 0; shot < shots; shot++) {
    // Changes persist, because the strategy's partial result is merged into the previous bet.
    bet = { ...bet, ...strategy(bet, blanks) };
    const user = users[bet.user - 1]!;
    const wealth = () => worthOf(totalsOf(user, ['b', 'c', 'o']));
    Object.assign(seats.find(seat => seat?.userId === user.id)!, { multiple: bet.multiple, power: bet.power });
    const before = wealth();
    const bullets = Array.from({ length: barrels }, (_, b) => ({ a: 0, b, i: aim(bet.fish) }));
    game.request(user.id, Id.MSGID_FISH_GAME_SHOT_BULLET, { b: [{ u: user.id, bullets }] });
    // Taken after paying and before any hit, so that the difference from the earlier value is
    // exactly the price.
    const left = wealth();
    // Aims again before each hit, since the previous hit may have caught the target.
    for (const { b } of bullets) for (let hit = 0; hit < hits; hit++) strike(game, user.id, b, aim(bet.fish));
    // Some hits are answered with a question about the fish in the sea. It is answered before the
    // win is measured, so that its proceeds belong to this shot.
    for (const { id, kind, data } of game.take())
      if (id === Id.MSGID_FISH_GAME_HIT_FISH && kind === 'reply')
        game.request(user.id, Id.MSGID_FISH_GAME_REPORT_FISH, { ...data, f: [...sea.fish.keys()] });
    // With a price of 100 and a win of 250, this gives 2.5; a miss gives 0.
    const back = (wealth() - left) / (before - left);
    blanks = back ? 0 : blanks + 1;
    // A friend's shots change the count of misses but are not recorded, so there can be fewer
    // results than shots.
    if (bet.user === 1) results.push(back);
  }
  return results;
}

/** Checks the average with a tolerance of four standard errors. */
function expectMean(results: number[], mean: number): void {
  const found = results.reduce((sum, one) => sum + one, 0) / results.length;
  const variance = results.reduce((sum, one) => sum + (one - found) ** 2, 0) / results.length;
  const error = Math.sqrt(variance / results.length);
  expect(error).toBeLessThan(0.025);
  // The small constant lets identical results pass, whose standard error is 0.
  expect(Math.abs(found - mean), `${found} ± ${error}`).toBeLessThan(4 * error + 1e-9);
}

/**
 * Wraps around at the end. An item that is not in the list leads to the first one, so the initial
 * fish 121 becomes 119.
 */
const next = <T>(list: readonly T[], one: T): T => list[(list.indexOf(one) + 1) % list.length]!;
const KINDS = [119, 130, 147, 305, 308, 310, 311, 314, 370];

test.each<[string, Strategy, Conditions?]>([
  ['never changes the bet', () => ({})],
  ['aims at another kind of fish after each catch', ({ fish }, blanks) => (blanks ? {} : { fish: next(KINDS, fish) })],
  ['aims at cheaper fish until five shots have missed', (_, blanks) => ({ fish: blanks < 5 ? 127 : 130 })],
  ['lets a friend fire until three shots have missed', (_, blanks) => ({ user: blanks < 3 ? 2 : 1 })],
  ['plays on a server with a lower ratio', () => ({}), { ratio: 0.9 }],
  ['fires piercing bullets from two barrels', () => ({}), { battery: 1, barrels: 2, hits: 2 }],
  ['fires from three barrels at three times the price', () => ({}), { battery: 9, barrels: 3 }],
  ['fires bullets that are worth more than the fish', () => ({ fish: 119, power: 3 }), { battery: 9 }],
])('on average, the intended ratio is paid back to a player who %s', (_, strategy, conditions) => {
  expectMean(play(strategy, 200_000, conditions), conditions?.ratio ?? 0.97);
});

test('with three times the power, a fish needs a third of the shots and pays the same', () => {
  const [weak, strong] = [1, 3].map(power => {
    // Wins are relative to the price, so multiplying by the power makes them comparable: 30 × 1
    // equals 10 × 3.
    const wins = play(() => ({ fish: 147, power }), 200_000).filter(back => back > 0);
    return { catches: wins.length, award: Math.round(wins[0]! * power) };
  });
  expect(strong!.catches / weak!.catches).toBeCloseTo(3, 0);
  expect(strong!.award).toBe(weak!.award);
});

test('after a server start, changing the bet after each catch brings no advantage', () => {
  const { multiples, powers } = ROOMS[0]!;
  const bets = multiples.flatMap(multiple => powers.map(power => ({ multiple, power })));
  const results = Array.from({ length: 400 }, (_, seed) => {
    const fresh = [...bets];
    // Takes an untried bet for the first shot and after each catch, and keeps the last one when
    // the list is empty.
    return play((_, blanks) => (blanks ? {} : (fresh.pop() ?? {})), 60, { seed });
  });
  expectMean(results.flat(), 0.97);
});
