import { describe, expect, test } from 'vitest';
import { FISH, isPlainFish } from '#fish/Core/Def/fish';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { type Amounts, books, purse, total } from '../account/money.ts';
import { valued, WORTH, worthOf } from '../account/worth.ts';
import { call, enter as logIn } from '../caller.ts';
import type { Feature } from '../feature.ts';
import { news } from '../hall/news.ts';
import { pointLottery } from '../pointLottery/index.ts';
import { enter, type Game, setUp, shoot, strike } from '../room/fixture.ts';
import { BOSSES } from '../room/rooms.ts';
import { gameFiles } from '../room/sea/files.ts';
import { clock, onScreen, position } from '../room/sea/sea.ts';
import { testGame } from '../testing.ts';
import type { User } from '../world.ts';
import { weapons } from './index.ts';

const SWITCH = Id.MSGID_FISH_GAME_SWITCH_WARHEAD;
const FIRE = Id.MSGID_FISH_GAME_FRIED_WARHEAD;
const ARMS = Id.MSGID_FISH_GAME_FIRE_ARMS;
const ME = 1;
const WHALE = 219;
const MIDDLE = { x: 640, y: 360 };
const PATH = Array.from({ length: 10 }, (_, i) => [350, i % 2 ? 0 : 720, 0.36]);

function seated(more: Partial<User> = {}, seed = 1, features: Feature[] = []) {
  const game = setUp({ seed, features: [weapons, pointLottery, ...features], data: gameFiles });
  const user = game.addUser(ME, { props: { whb: 2, whd: 1 }, ...more });
  enter(game, ME);
  const sent = (id: number, kind = 'push') => game.sent.filter(one => one.id === id && one.kind === kind).map(({ data }) => data);
  return { game, user, sent, ask: (id: number, data: object) => game.request(ME, id, { u: ME, ...data }) };
}
function inView(game: Game) {
  const [{ sea }] = game.rooms.world.tables;
  const at = clock(sea, game.ctx.now());
  return [...sea.fish.values()]
    .filter(one => onScreen(gameFiles, one, at))
    .map(one => ({ ...one, at: position(gameFiles, one, at)! }));
}
function catchOne(game: Game, type: number): void {
  game.rooms.dev('fish', { type: String(type) });
  const [[, fish]] = game.sent.at(-1)!.data.fishs;
  game.pass(1000);
  game.rooms.dev('catch', {});
  shoot(game, ME, 0);
  strike(game, ME, 0, fish);
}

describe('a warhead', () => {
  test.each([
    ['that the player doesn’t have', { t: 2 }, true, { result_id: 1 }],
    ['before the first shot', { t: 1 }, false, { result_id: 5 }],
    ['above the unlocked multiple', { t: 4 }, true, { result_id: 6, t: 4, limit: 1000 }],
    ['of an unknown metal', { t: 'constructor' }, true, { result_id: 3 }],
    ['that is thrown without being selected first', { t: 1, l: MIDDLE }, true, { result_id: 3 }],
  ])('%s is refused', (_, request, fired, answer) => {
    const { game, sent, ask } = seated({ multiple: 500 });
    if (fired) shoot(game, ME, 0);
    ask(SWITCH, { state: 1, ...request });
    expect([sent(SWITCH, 'reply'), sent(SWITCH)]).toMatchObject([[answer], []]);
  });

  test.each([
    ['that explodes among fish', true],
    ['that explodes in empty water', false],
  ])('%s is used up, and is paid once, with a single message', (_, among) => {
    const { game, user, sent, ask } = seated();
    shoot(game, ME, 0);
    const before = purse(user);
    ask(SWITCH, { t: 1, state: 1 });
    ask(SWITCH, { t: 1, l: { x: 200, y: 360 } });
    const { n } = sent(SWITCH).at(-1);
    const fish = inView(game);
    const f = among ? fish.map(({ id }) => id) : [];
    for (const blast of [{ n: n + 1 }, { n, t: 4 }, { n }, { n }]) ask(FIRE, { t: 1, f, ...blast });

    expect(sent(FIRE, 'reply').map(({ result_id }) => result_id)).toEqual([1, 1, 0, 1]);
    expect(user.props).toMatchObject({ whb: 1, whd: 1 });
    const catches = sent(Id.MSGID_FISH_GAME_CATCH_FISH);
    const told = [...catches.map(({ w, wh }) => w.c + wh.g + wh.a), ...sent(FIRE).map(({ g, a }) => g + a)];
    expect([told, catches.length]).toEqual([[purse(user) - before], Number(among)]);
    // fish that are far from the explosion survive, even if the client reports them
    for (const { i } of catches[0]?.r ?? []) expect(fish.find(({ id }) => id === i)!.at[0]).toBeLessThan(650);
  });

  test('is not mentioned in the news as a shot, because the multiple of the turret says nothing about the award', () => {
    const { game, ask, sent } = seated({}, 1, [news]);
    game.ctx.links.set(ME, {} as never);
    const told = () => sent(Id.MSGID_BROADCAST).flatMap(({ content: { g } }) => (g ? [g.chip] : []));
    catchOne(game, WHALE);
    expect(told()).toEqual([150 * 100]);
    game.rooms.dev('fish', { type: String(WHALE) });
    const whale = () => inView(game).find(({ type }) => type === WHALE);
    while (!whale()) game.pass(500);
    game.pass(3000);
    const { id, at } = whale()!;
    ask(SWITCH, { t: 4, state: 1 });
    ask(SWITCH, { t: 4, l: { x: at[0], y: at[1] } });
    ask(FIRE, { t: 4, f: [id], n: sent(SWITCH).at(-1).n });
    expect([sent(Id.MSGID_FISH_GAME_CATCH_FISH).length, told().length]).toEqual([2, 1]);
  });

  test('that is never thrown is kept, also after a lost connection', () => {
    const { game, user, sent, ask } = seated();
    shoot(game, ME, 0);
    ask(SWITCH, { t: 1, state: 1 });
    game.rooms.disconnected(ME);
    game.pass(40_000);
    game.request(ME, Id.MSGID_SMALL_GAME_QX_RECONNECT);
    game.pass(15_000);
    expect([sent(Id.MSGID_FISH_GAME_BOARD_INFO).at(-1).board[0].wh, sent(SWITCH).length]).toEqual([1, 1]);
    game.pass(6000);
    expect([sent(SWITCH).at(-1).state, user.props['whb']]).toEqual([2, 2]);
  });

  test.each([
    // the tolerances are four standard errors
    [2, 'whs', 0.02],
    [4, 'whd', 0.08],
  ] as const)('of metal %i pays its worth on average, including prizes from the pool', (t, key, tolerance) => {
    const { game, user, sent, ask } = seated({ props: { [key]: 2000 } });
    shoot(game, ME, 0);
    const before = purse(user);
    for (let n = 1; n <= 2000; n++) {
      for (const step of [{ state: 1 }, { l: MIDDLE }]) ask(SWITCH, { t, ...step });
      ask(FIRE, { t, n, f: inView(game).map(({ id }) => id) });
      ask(SWITCH, { t, state: 2 });
      game.pass(250, 250);
    }
    expect(sent(Id.MSGID_FISH_GAME_CATCH_FISH).length).toBeGreaterThan(100);
    expect(Math.abs((purse(user) - before) / 2000 / WORTH[key] - 1)).toBeLessThan(tolerance);
  });
});

describe('the harpoon', () => {
  test('can’t be used without winning one', () => {
    const { sent, ask } = seated();
    for (const a of [0, 1, 2, 3]) ask(ARMS, { a, p: PATH, f: [] });
    expect(sent(ARMS)).toEqual([]);
  });

  const ends: [string, (game: Game, bounce: () => void) => void][] = [
    ['flies to its end', (_, bounce) => Array.from({ length: 15 }, bounce)],
    ['is not reported any more', game => game.pass(16_000)],
    ['is interrupted by a lost connection', game => game.request(ME, Id.MSGID_SMALL_GAME_QX_RECONNECT)],
    ['is still flying when the player leaves', game => game.request(ME, Id.MSGID_SMALL_GAME_QX_QUIT)],
  ];
  test.each(ends)('that %s pays its fixed value, whatever fish the client reports', (_, end) => {
    const { game, user, sent, ask } = seated();
    const before = purse(user);
    catchOne(game, FISH.HARPOON);
    const unit = before - purse(user);
    ask(ARMS, { a: 0 });
    ask(ARMS, { a: 1, p: [...PATH.slice(1), [0, 0, '1']] });
    ask(ARMS, { a: 1, p: PATH });
    const bounce = () => ask(ARMS, { a: 2, f: inView(game).map(({ id }) => id) });
    bounce();
    end(game, bounce);
    const told = sent(ARMS).filter(({ a }) => a !== 2);
    expect(told).toMatchObject([{ a: 0 }, { a: 1, p: PATH }, { a: 3, c: purse(user) - before + unit }]);
    expect(told[2].c / unit).toBeGreaterThanOrEqual(100);
    expect(told[2].c / unit).toBeLessThanOrEqual(300);
  });

  test('doesn’t prevent the next skill if one was requested while it was loaded', () => {
    const { game, user, sent, ask } = seated({ props: { ac: 2 } });
    catchOne(game, FISH.HARPOON);
    ask(ARMS, { a: 0 });
    ask(Id.MSGID_FISH_GAME_SKILL_LOCK, {});
    ask(ARMS, { a: 1, p: PATH });
    for (let i = 0; i < 15; i++) ask(ARMS, { a: 2, f: [] });
    ask(Id.MSGID_FISH_GAME_SKILL_LOCK, {});
    expect([sent(ARMS).at(-1).a, user.props['ac']]).toEqual([3, 0]);
  });

  test('waits until a warhead was used', () => {
    const { game, sent, ask } = seated();
    catchOne(game, FISH.HARPOON);
    ask(SWITCH, { t: 1, state: 1 });
    ask(ARMS, { a: 0 });
    game.pass(5000);
    expect(sent(ARMS)).toEqual([]);
    ask(SWITCH, { t: 1, state: 2 });
    game.pass(100);
    expect(sent(ARMS)).toMatchObject([{ a: 0 }]);
  });
});

describe('the pay-out ratio', () => {
  /** The fraction of the bets that one kind of fish pays back, including the value of props. */
  function payBack(type: number, battery: number, shots: number) {
    const { game, ask } = seated({ bean: 1e12, battery, props: { sc: 1e6 } }, 4);
    const seen = new Set<number>();
    const { fish } = game.rooms.world.tables[0]!.sea;
    let target = -1;
    for (let shot = 0; shot < shots; shot++) {
      if (!fish.has(target)) {
        ask(Id.MSGID_FISH_GAME_SKILL_SPEED, {});
        game.rooms.dev('fish', { type: String(type) });
        [[, target]] = game.sent.at(-1)!.data.fishs;
        // the fish appears immediately, and time doesn't pass, so the scene never ends
        fish.get(target)!.start -= 10;
      }
      shoot(game, ME, 0);
      strike(game, ME, 0, target);
      for (const { id } of game.take()) seen.add(id);
    }
    game.request(ME, Id.MSGID_SMALL_GAME_QX_QUIT);
    const { spent, won } = books(game.ctx);
    return { ratio: (worthOf(valued(won!)) - game.luck()) / -worthOf(spent!), seen };
  }

  test.each([
    ['warhead sharks', 320, 1, Id.MSGID_FISH_GAME_CATCH_FISH],
    ['harpoon fish', 312, 1, Id.MSGID_FISH_GAME_CATCH_FISH],
    ['the armour of the octopus captain', 402, 1, Id.MSGID_FISH_GAME_SUNDER_ARMOR],
    ['lucky bets', 130, 6, Id.MSGID_FISH_GAME_BAT_FATE_EXTRA],
    ['lucky bets for gold points', 550, 12, Id.MSGID_FISH_GAME_BAT_FATE_EXTRA],
    ['freezing shots', 130, 3, Id.MSGID_FISH_GAME_SKILL_FREEZE],
  ])('holds for %s', (_, type, battery, push) => {
    const { ratio, seen } = payBack(type, battery, 100_000);
    expect(seen).toContain(push);
    expect(Math.abs(ratio - 0.97)).toBeLessThan(0.025);
  });
});

test('the sum of all lucky bets is shown at the end of the speed skill', () => {
  const { game, sent, ask } = seated({ battery: 6 });
  ask(Id.MSGID_FISH_GAME_SKILL_SPEED, {});
  for (let i = 0; i < 8; i++) catchOne(game, 130);
  game.pass(15_000);
  const bets = sent(Id.MSGID_FISH_GAME_BAT_FATE_EXTRA);
  const end = bets.pop();
  expect(end).toEqual({ u: ME, e: true, t: 1, te: bets.reduce((sum, { w }) => sum + w.c, 0) });
});

test('the dragon is caught together with all visible plain fish', () => {
  const { game, sent, ask } = seated();
  catchOne(game, FISH.DRAGON);
  const plain = inView(game).filter(({ type }) => isPlainFish(type));
  ask(Id.MSGID_FISH_GAME_REPORT_FISH, { ...sent(Id.MSGID_FISH_GAME_HIT_FISH, 'reply')[0], f: plain.map(({ id }) => id) });
  expect(sent(Id.MSGID_FISH_GAME_CATCH_FISH)[0].r).toHaveLength(plain.length + 1);
});

test.each(BOSSES)('the boss %i drops forging stones, and more of them at a high multiple', type => {
  const { game, user } = seated({ props: {} });
  const [seat] = game.rooms.world.tables[0]!.seats;
  const stones = [50, 1000].map(multiple => {
    user.props = {};
    seat!.multiple = multiple;
    catchOne(game, type);
    // the client doesn't report which fish the dragon has taken along
    game.pass(4000);
    return total(user, 'st');
  });
  expect(stones).toEqual([3, 20]);
});

const MAKE = '/smallgame/synthesis/warhead/makeup';
const SWAP = '/smallgame/exchangeobj/v1';
test.each<[string, Amounts, Amounts | null]>([
  [MAKE, { fid: 101, num: 2 }, { whe: 50, whb: 13 }],
  [MAKE, { fid: 202, num: 1 }, { pws: 9, whs: 1 }],
  [MAKE, { fid: 101, num: 3 }, null],
  [MAKE, { fid: 101, num: 0 }, null],
  [MAKE, { fid: 101, num: -1 }, null],
  [MAKE, { fid: 7, num: 1 }, null],
  [SWAP, { productid: 4107, amount: 2 }, { whb: 1, whs: 2 }],
  [SWAP, { productid: 4107, amount: 3 }, null],
  [SWAP, { productid: 4106, amount: 1 }, null],
])('%s with %j leaves the player with %j', (path, keys, left) => {
  const { game } = testGame();
  const { who, user } = logIn(game);
  const own = { whe: 250, whb: 11, pws: 19 };
  user.props = { ...own };
  expect(call(game, 'POST', path, { ...who, ...keys }).code === 0).toBe(!!left);
  expect(game.world.user(user.id)!.props).toEqual({ ...own, ...left });
});
