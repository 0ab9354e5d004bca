/*
 * Tests the sea god's visits, from the timetable to the value of the draw, with a simulated clock
 * and a record of the messages sent. Most tests let inTemple seat players and start a fight, then
 * cause damage with hit or directly with a dev command. The helpers sent, news and maps read the
 * record, and take empties it, so tests call take where earlier messages would disturb the count.
 * The last group compares what is paid with the parts of the bets in SHARES.
 */
import { describe, expect, it } from 'vitest';
import type { BossNews } from '#fish/Net/Socket/game/types';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { books, total } from '../account/money.ts';
import { enter, type Game, setUp, shoot, strike } from '../room/fixture.ts';
import { BASES, MULTIPLES } from './draw.ts';
import { AFTERMATH, DIVE, fightOf, HOME, plan, STAY, secondsToGo } from './fight.ts';
import { SHARES, TICKET } from './hits.ts';
import { worldBoss } from './index.ts';
import { godOf } from './temple.ts';

const BOSS = Id.MSGID_FISH_GAME_WORLD_BOSS;
const RICH = { bean: 1e9 };

const sent = (game: Game, to: number, id: number) => game.sent.filter(one => one.to === to && one.id === id).map(one => one.data);
/**
 * All news about the fight has the same message id; the field a tells the kinds apart and also
 * narrows the type of the result.
 */
const news = <A extends BossNews['a']>(game: Game, to: number, a: A): Extract<BossNews, { a: A }>[] =>
  sent(game, to, BOSS).filter(one => one.a === a);
const maps = (game: Game, to: number): number[] => sent(game, to, Id.MSGID_FISH_GAME_NEXT_SCENE).map(({ map }) => map.id);
const dev = (game: Game, name: string, args = {}) => worldBoss.commands![name]!.run(game.ctx, args);

/** Seats a number of players with a multiple of 1000 in the sea god's temple. */
function inTemple(players = 1) {
  const game = setUp({ features: [worldBoss] });
  for (let id = 1; id <= players; id++) {
    game.addUser(id, RICH);
    enter(game, id, HOME);
  }
  plan(game.rooms.world, game.ctx.now());
  game.pass(DIVE + 1000);
  return game;
}
const tableOf = (game: Game, id: number) => game.rooms.world.tables.find(({ seats }) => seats.some(seat => seat?.userId === id))!;
function hit(game: Game, id: number, times = 1): void {
  const god = godOf(tableOf(game, id))!;
  // The loop stops when the fight is over, so callers can ask for more shots than are needed to
  // beat him.
  for (let i = 0; i < times && fightOf(game.rooms.world).ended === undefined; i++) {
    shoot(game, id, 1);
    strike(game, id, 1, god.id);
  }
}

describe('the timetable', () => {
  it('all tables of the room enter the temple and leave it again, and other rooms are not affected', () => {
    const game = setUp({ features: [worldBoss] });
    for (const [id, room] of [HOME, 1100].entries()) {
      game.addUser(id + 1, RICH);
      enter(game, id + 1, room);
    }
    const pass = (ms: number) => {
      for (let left = ms; left > 0; left -= 10_000) {
        for (const id of [1, 2]) shoot(game, id, 0);
        game.pass(Math.min(left, 10_000), 500);
      }
    };
    const first = secondsToGo(game.rooms.world);
    // This stops 30 seconds before the visit: late enough for the notice with a countdown of 60,
    // but before the sea changes.
    pass(first * 1000 - 30_000);
    expect(tableOf(game, 1).sea.map).toBe(4);
    const coming = sent(game, 1, Id.MSGID_FISH_GAME_TABLE_PROMPT).flatMap(({ prompt }) =>
      prompt.filter((one: { type: number }) => one.type === 14),
    );
    expect(coming).toEqual([{ type: 14, boss: { countdown: 60 } }]);

    game.take();
    pass(30_000 + DIVE + STAY + AFTERMATH + 3000);
    expect(maps(game, 1)).toEqual([5, 4]);
    expect(news(game, 1, 5)[0]!.fs!.length).toBeGreaterThan(0);
    expect(news(game, 1, 4)).toHaveLength(1);
    expect(sent(game, 2, BOSS)).toEqual([]);
    expect(maps(game, 2)).not.toContain(5);
    expect(secondsToGo(game.rooms.world)).toBeGreaterThan(600);
  });
});

describe('a skill', () => {
  const ban = 3;
  /** Times at which skills were blocked and at which the sea changed, until the table has left the temple. */
  function changes(game: Game) {
    const [banned, changed]: [number[], number[]] = [[], []];
    const seas: number[] = [];
    // Ends when the last map but one is 5, so that the change out of the temple is included, as in
    // 4, 5, 4.
    for (let second = 0; seas.at(-2) !== 5; second++) {
      game.pass(1000, 500);
      shoot(game, 1, 0);
      for (const { to, id, data } of game.take()) {
        if (to !== 1) continue;
        if (id === Id.MSGID_FISH_GAME_TABLE_PROMPT && data.prompt.some(({ type }: { type: number }) => type === ban))
          banned.push(second);
        if (id === Id.MSGID_FISH_GAME_NEXT_SCENE) {
          changed.push(second);
          seas.push(data.map.id);
        }
      }
    }
    return { banned, changed, seas };
  }

  it('can’t be used shortly before the sea changes, also on the way to the temple and back', () => {
    const game = setUp({ features: [worldBoss] });
    game.addUser(1, RICH);
    enter(game, 1, HOME);
    const { banned, changed, seas } = changes(game);
    expect(seas.slice(-3)).toEqual([4, 5, 4]);
    expect(banned).toHaveLength(changed.length);
    // The equal lengths checked above allow pairing by index. If skills are blocked at second 50,
    // the sea may change at second 59 at the earliest.
    for (const [i, second] of changed.entries()) expect(second - banned[i]!).toBeGreaterThanOrEqual(9);
  });

  it.each([
    ['not used', false],
    ['just used', true],
  ])('that is active keeps a table that opens during the fight out of the temple for a moment: %s', (_, used) => {
    const game = inTemple(4);
    game.addUser(5, RICH);
    enter(game, 5, HOME);
    if (used) game.request(5, Id.MSGID_FISH_GAME_SKILL_LOCK);
    // After a skill, the table is still outside at 9.5 seconds and inside at 10.5. Without one, it
    // is inside at the first check.
    game.pass(9500);
    expect(tableOf(game, 5).sea.map === 5).toBe(!used);
    game.pass(1000);
    expect(tableOf(game, 5).sea.map).toBe(5);
  });
});

describe('the fight', () => {
  it('is the same for all tables, has three phases, and gives a ticket to players with enough damage', () => {
    const game = inTemple(5);
    expect(tableOf(game, 5)).not.toBe(tableOf(game, 1));
    hit(game, 5, 3);
    // The limit of 200 rounds ends the loop even if the god is never beaten; the checks below then
    // fail.
    for (let i = 0; i < 200 && !news(game, 1, 4).length; i++) {
      hit(game, 1, 20);
      game.pass(1000);
    }
    // A Set keeps the order of first appearance, so this also checks the order of the phases, as
    // seen from the table that hardly shot.
    expect([...new Set(news(game, 5, 0).map(({ ps }) => ps))]).toEqual([1, 2, 3]);
    const last = news(game, 5, 0).at(-1)!;
    expect([last.r, last.rl.map(({ u }) => u), last.pl.map(([, left]) => left)]).toEqual([2, [1, 5], [0, 0, 0]]);
    // Player 2 never shot and still gets one result, with a score of 0 and no ticket.
    expect([1, 5, 2].map(id => news(game, id, 4).map(({ s, w }) => [s > 0, w]))).toEqual([
      [[true, { wbw: 1 }]],
      [[true, undefined]],
      [[false, undefined]],
    ]);
    expect([1, 5].map(id => total(game.ctx.user(id)!, 'wbw'))).toEqual([1, 0]);
  });

  it.each<[string, (game: Game) => void]>([
    [
      'he escapes',
      game => {
        game.pass(STAY, 500);
        expect(news(game, 1, 4)).toEqual([{ a: 4, u: 1, f: expect.any(Number), s: TICKET, w: { wbw: 1 } }]);
      },
    ],
    ['the server stops', game => game.close()],
  ])('gives the ticket that was earned when %s', (_, end) => {
    const game = inTemple();
    // Damage of exactly TICKET has to be enough. Commands take their numbers as strings.
    dev(game, 'boss-damage', { amount: String(TICKET) });
    end(game);
    // He still has strength left, so the ticket can't come from a victory.
    expect(fightOf(game.rooms.world).left).toBeGreaterThan(0);
    expect(total(game.ctx.user(1)!, 'wbw')).toBe(1);
  });

  it('is not stopped by the freeze skill, and can be joined later', () => {
    const game = inTemple();
    const god = godOf(tableOf(game, 1))!;
    game.request(1, Id.MSGID_FISH_GAME_SKILL_FREEZE);
    const frozen = sent(game, 1, Id.MSGID_FISH_GAME_SKILL_FREEZE)
      .at(-1)
      .f.flatMap(({ f }: { f: number[] }) => f);
    expect([frozen.length > 0, frozen.includes(god.id)]).toEqual([true, false]);
    dev(game, 'boss-damage', { amount: '200000' });
    game.pass(120_000, 500);
    game.addUser(2, RICH);
    enter(game, 2, HOME);
    const [{ map, wboss }] = sent(game, 2, Id.MSGID_FISH_GAME_BOARD_INFO);
    expect([map.id, map.fishs.some((row: number[]) => row[1] === god.id)]).toEqual([5, true]);
    expect(wboss).toMatchObject({ a: 0, s: 0, r: 0, ps: 2, rl: [{ u: 1, s: 200_000, r: 1 }] });
  });

  it('shows its result once to a player who was disconnected at the end', () => {
    const game = inTemple();
    dev(game, 'boss-damage', { amount: String(TICKET) });
    game.rooms.disconnected(1);
    dev(game, 'boss-end');
    game.pass(AFTERMATH + 5000);
    game.take();
    // The second request must not repeat the result: the expected array has one element, and
    // toMatchObject compares lengths too.
    for (let i = 0; i < 2; i++) game.request(1, Id.MSGID_SMALL_GAME_QX_RECONNECT);
    expect(news(game, 1, 4)).toMatchObject([{ s: TICKET, w: { wbw: 1 } }]);
  });

  it('pays for complete sets of stones, depending on the bets when they were dropped', () => {
    const game = inTemple();
    dev(game, 'boss-drop', { chips: '0', stones: '5' });
    tableOf(game, 1).seats[0]!.multiple = 3000;
    // A set takes three stones. The first request leaves 2 of 5, too few for the other two
    // requests, so there is one payment.
    for (let i = 0; i < 3; i++) game.request(1, BOSS, { a: 2 });
    const paid = news(game, 1, 2);
    expect(paid.map(({ f }) => f.sjs)).toEqual([2]);
    // The limit uses 1000, the multiple at the time of the drop. The 3000 set afterwards must not
    // raise the payment.
    expect(paid[0]!.w.c).toBeLessThanOrEqual(2 * 45 * 1000);
  });
});

describe('the pay-out', () => {
  it.each([
    [1, 100],
    // the highest power, with a turret whose shots cost ten times as much
    [30, 3],
  ])('of critical hits and stones is their part of the ratio, for shots at %i times the normal price', (price, shots) => {
    const game = inTemple();
    tableOf(game, 1).seats[0]!.power = price;
    const fight = fightOf(game.rooms.world);
    // That makes 60,000 shots at the normal price, or 1,800 at thirty times the price.
    for (let i = 0; i < 600; i++) {
      hit(game, 1, shots);
      game.request(1, BOSS, { a: 2 });
      game.take();
      // repeat the same shots, before the player gets the ticket
      fight.left = 1;
      fight.fighters.clear();
    }
    const { spent, 'sea god': won } = books(game.ctx);
    // The books hold what players pay as negative amounts, hence the sign.
    const staked = -(spent!['c']! + spent!['b']!);
    // A precision of 1 allows a difference of less than 0.05, which leaves room for luck.
    expect(won!['c']! / staked).toBeCloseTo(0.97 * (SHARES.crits + SHARES.stones), 1);
  });

  it('of the draw is not more than the part that was kept for the ticket', () => {
    const mean = <T>(wheel: [T, number][], worth: (one: T) => number) =>
      wheel.reduce((sum, [one, weight]) => sum + worth(one) * weight, 0) / wheel.reduce((sum, [, weight]) => sum + weight, 0);
    const props = 2000;
    // The wheels spin independently, so their means can be multiplied: 9.3 * 4340 = 40,362.
    // Sectors without b, such as 4 of o, count as 2000 each.
    const paid = mean(MULTIPLES, times => times) * mean(BASES, ({ b }) => b ?? props);
    // Critical hits add damage beyond the bets, so reaching TICKET takes fewer bets than its
    // number says. The divisor accounts for that.
    const gathered = (SHARES.ticket * 0.97 * TICKET) / (1 + SHARES.crits * 0.97);
    expect(paid / gathered).toBeGreaterThan(0.9);
    expect(paid / gathered).toBeLessThanOrEqual(1);
  });
});
