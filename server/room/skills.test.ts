import { describe, expect, test } from 'vitest';
import { FISH } from '#fish/Core/Def/fish';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { purse } from '../account/money.ts';
import type { User } from '../world.ts';
import { enter, setUp, shoot, strike, Viewer } from './fixture.ts';
import { clock } from './sea/sea.ts';

const answer = (game: ReturnType<typeof setUp>, id: number) =>
  game.sent.findLast(one => one.kind === 'reply' && one.id === id)?.data;

describe('skills', () => {
  const { MSGID_FISH_GAME_SKILL_LOCK: LOCK, MSGID_FISH_GAME_SKILL_CALL: CALL, MSGID_FISH_GAME_SKILL_FREEZE: FREEZE } = Id;
  test.each<[string, number, Partial<User>, object, object]>([
    ['with a card', LOCK, { props: { ac: 2 } }, { result_id: 0, conch_inc: 0, card_final: 1, conch_final: 50 }, { conch: 50 }],
    [
      'with shells if there is no card',
      FREEZE,
      {},
      { result_id: 0, conch_inc: -3, card_final: 0, conch_final: 47 },
      { conch: 47 },
    ],
    ['too few shells', CALL, { conch: 1 }, { result_id: 2 }, { conch: 1 }],
    ['no money for a shot', LOCK, { bean: 49 }, { result_id: 4 }, { conch: 50 }],
  ])('are paid or refused: %s', (_, id, wealth, reply, left) => {
    const game = setUp();
    const user = game.addUser(1, wealth);
    enter(game, 1);
    game.request(1, id);
    expect(answer(game, id)).toEqual(reply);
    expect(user).toMatchObject(left);
  });

  const SPEED = Id.MSGID_FISH_GAME_SKILL_SPEED;
  test.each([
    ['lock, then lock', LOCK, LOCK, 3],
    ['lock, then speed', LOCK, SPEED, 0],
    ['speed, then speed', SPEED, SPEED, 3],
    ['speed, then lock', SPEED, LOCK, 3],
  ])('can only be replaced by the speed skill while they are active: %s', (_, first, second, result) => {
    const game = setUp();
    const user = game.addUser(1, { conch: 500 });
    enter(game, 1);
    game.request(1, first);
    const left = user.conch;
    game.request(1, second);
    expect([answer(game, second).result_id, user.conch < left]).toEqual([result, result === 0]);
    // a player can use the skill again as soon as it ends
    game.pass(19_900);
    game.request(1, second);
    expect(answer(game, second).result_id).toBe(0);
  });

  test('speed only raises the price of its own shots', () => {
    const game = setUp();
    const user = game.addUser(1, { battery: 9 });
    enter(game, 1);
    game.request(1, SPEED);
    let b = 0;
    const price = (i: number | null): number => {
      const before = purse(user);
      game.request(1, Id.MSGID_FISH_GAME_SHOT_BULLET, { b: [{ u: 1, bullets: [{ a: 0, b: b++, i }] }] });
      return before - purse(user);
    };
    const unit = price(null);
    const prices = [0, 19_900, 300, 300].map(ms => {
      game.pass(ms);
      return [price(7), price(null)];
    });
    const during = [3 * unit, unit];
    expect(prices).toEqual([during, during, during, [unit, unit]]);
  });

  test('speed is refused with a reason if the player can’t afford a single shot', () => {
    const game = setUp();
    const user = game.addUser(1, { battery: 9, bean: 149, props: { sc: 1 } });
    enter(game, 1);
    game.request(1, SPEED);
    expect([answer(game, SPEED), user.props['sc']]).toEqual([{ result_id: 4, message: '游戏豆不足，无法使用狂暴技能' }, 1]);
    user.bean = 150;
    game.request(1, SPEED);
    expect([answer(game, SPEED).result_id, user.props['sc']]).toEqual([0, 0]);
  });

  test('can’t be used before a wave of fish, or too often', () => {
    const game = setUp();
    game.addUser(1, { conch: 500 });
    enter(game, 1);
    const { sea } = game.rooms.world.tables[0]!;
    const at = clock(sea, game.ctx.now()) + 30_000;
    sea.programme = [{ act: 'tide', at, until: at + 60_000 }];
    const use = (id: number, after = 0) => {
      game.pass(after);
      game.request(1, id);
      return answer(game, id).result_id;
    };
    expect([FREEZE, FREEZE, CALL].map(id => use(id))).toEqual([0, 8, 0]);
    // the second tap of a double tap has no effect
    expect([0, 3000, 3000, 3000].map(after => use(CALL, after))).toEqual([3, 0, 0, 7]);
    // the freeze has also delayed the wave
    expect(use(LOCK, 25_000)).toBe(5);
  });

  test('are blocked in the last seconds of a scene, also for new players, and cost nothing then', () => {
    const game = setUp();
    const user = game.addUser(1);
    game.addUser(2);
    enter(game, 1);
    game.pass(game.rooms.world.tables[0]!.sea.end - game.ctx.now() - 6000, 1000);
    const prompts = game.sent.filter(one => one.id === Id.MSGID_FISH_GAME_TABLE_PROMPT).flatMap(one => one.data.prompt);
    expect(prompts).toContainEqual({ type: 3, ban: { remain: 10 } });
    game.request(1, LOCK);
    expect([answer(game, LOCK), user.conch]).toEqual([{ result_id: 3 }, 50]);
    enter(game, 2);
    expect(game.sent.findLast(one => one.data?.skill)!.data.skill.ban).toEqual({ remain: 6 });
    game.pass(7000, 1000);
    game.request(1, LOCK);
    expect(answer(game, LOCK).result_id).toBe(0);
  });

  test('frozen fish stay longer, exactly by the time for which they were frozen', () => {
    const game = setUp();
    game.addUser(1);
    enter(game, 1);
    game.pass(2000);
    const view = new Viewer(game, 1);
    const fish = view.target();
    const ends = view.start + view.fish.get(fish)![0]! * 100 + (205 * 8500) / 100;
    game.request(1, FREEZE);
    const frozen = game.sent.findLast(one => one.kind === 'push' && one.id === FREEZE)!.data;
    expect(frozen.f.flatMap((group: { f: number[] }) => group.f)).toContain(fish);
    const alive = () => {
      game.take();
      game.request(1, Id.MSGID_SMALL_GAME_QX_RECONNECT);
      const { map } = game.sent.find(one => one.id === Id.MSGID_FISH_GAME_BOARD_INFO)!.data;
      return map.fishs.some((row: number[]) => row[1] === fish);
    };
    game.pass(ends + frozen.s.a - 500 - game.ctx.now());
    expect(alive()).toBe(true);
    game.pass(1000);
    expect(alive()).toBe(false);
  });
});

test('only players without money get relief, three times a day', () => {
  const game = setUp();
  const user = game.addUser(1, { bean: 49 });
  enter(game, 1);
  const claim = () => {
    game.take();
    game.request(1, Id.MSGID_FISH_GAME_BANKRUPT, { b: true, u: 1 });
    game.request(1, Id.MSGID_FISH_GAME_ALMS_HELP);
    return game.sent.filter(one => one.id === Id.MSGID_FISH_GAME_ALMS_HELP).map(one => one.data);
  };
  for (let n = 0; n < 3; n++) {
    expect(claim()).toEqual([{ u: 1, f: 3000, a: 3000 }]);
    expect(claim()).toEqual([{ result_id: 0 }]);
    Object.assign(user, { chip: 0, bean: 49 });
  }
  expect(claim()).toEqual([{ result_id: 0 }]);
});

test('a bomb catches other fish without paying more than its own value', () => {
  const game = setUp({ seed: 2 });
  const user = game.addUser(1, { bean: 1e6 });
  enter(game, 1);
  game.request(1, Id.MSGID_FISH_GAME_SWITCH_BARREL, { m: 100 });
  game.rooms.dev('fish', { type: `${FISH.BOMB}` });
  game.pass(3000);
  const view = new Viewer(game, 1);
  view.read();
  const bomb = [...view.fish.values()].findLast(row => row[2] === FISH.BOMB)![1]!;
  game.rooms.dev('catch', {});
  shoot(game, 1, 0);
  strike(game, 1, 0, bomb);
  const go = answer(game, Id.MSGID_FISH_GAME_HIT_FISH);
  expect(user.chip).toBe(0);
  const report = { ...go, f: view.swimming() };
  game.request(1, Id.MSGID_FISH_GAME_REPORT_FISH, report);
  game.request(1, Id.MSGID_FISH_GAME_REPORT_FISH, report);
  const { r, w } = game.sent.findLast(one => one.id === Id.MSGID_FISH_GAME_CATCH_FISH)!.data;
  expect(r[0].i).toBe(bomb);
  expect(r.length).toBeGreaterThan(2);
  expect(w.c).toBe(r.reduce((all: number, one: any) => all + one.w.c, 0));
  expect(user.chip).toBe(w.c);
  expect(w.c).toBeLessThanOrEqual(90 * 100);
});

test.each([
  ['freezes the sea for a short time', false, 4000],
  ['does not shorten the freeze skill', true, 10_000],
])('the ice fish %s', (_, paid, lasts) => {
  const { MSGID_FISH_GAME_SKILL_FREEZE: FREEZE } = Id;
  const game = setUp();
  game.addUser(1);
  enter(game, 1);
  game.rooms.dev('fish', { type: `${FISH.ICE}` });
  game.pass(3000);
  const view = new Viewer(game, 1);
  view.read();
  const ice = [...view.fish.values()].findLast(row => row[2] === FISH.ICE)![1]!;
  if (paid) game.request(1, FREEZE);
  game.rooms.dev('catch', {});
  shoot(game, 1, 0);
  strike(game, 1, 0, ice);
  game.request(1, Id.MSGID_FISH_GAME_REPORT_FISH, { ...answer(game, Id.MSGID_FISH_GAME_HIT_FISH), f: [] });
  expect(game.sent.findLast(one => one.id === Id.MSGID_FISH_GAME_CATCH_FISH)!.data.i).toBe(ice);
  expect(game.sent.findLast(one => one.kind === 'push' && one.id === FREEZE)!.data.s.r).toBe(lasts);
});
