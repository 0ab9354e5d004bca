/*
 * Plays against the server with the same socket messages and web requests that a client sends, and
 * checks what it refuses. `seated` brings a player to a table and returns tools for that player;
 * the tests first cause a state with them, such as a loss or a break, and then try to play. Breaks
 * and lowered multiples only start when the table ticks, so those cases let a second pass first.
 */
import { expect, test } from 'vitest';
import { ProtocolDef as ID } from '#fish/Net/Socket/ProtocolDef';
import { give } from '../account/money.ts';
import { call, enter } from '../caller.ts';
import { HOUR } from '../dates.ts';
import { runCommand } from '../net/dev.ts';
import { testGame } from '../testing.ts';

/** Tests that the server enforces all limits, even if a client ignores the notices. */

function seated() {
  const { game, pass } = testGame({ rooms: { company: false } });
  const { who, line, user } = enter(game);
  // Above the 1000 to which the default loss limit caps the multiple, so that the cap has
  // something to lower.
  user.multiple = 3000;
  give(game.world, user, 'test', { b: 1_000_000 });
  line.send(ID.MSGID_SMALL_GAME_QX_SIGN_UP, { room_id: 1103 });
  // Joining sends back the content of the last start message, so the sign-up has to come first.
  line.send(ID.MSGID_SMALL_GAME_QX_JOIN_TABLE, line.last('push', ID.MSGID_SMALL_GAME_QX_START_GAME));
  let bullet = 0;
  const player = {
    line,
    user,
    pass,
    ask: (path: string, keys = {}) => call(game, 'POST', path, { ...who, ...keys }),
    agree: (type: number, amount: number) => player.ask('/smallgame/antiaddi/set/v3', { type, amount }),
    dev: (name: string, args: Record<string, string> = {}) => runCommand(game.world, name, args),
    wait(seconds: number) {
      // Goes second by second, because the table counts play time only once at least 1000 ms have
      // passed.
      for (let i = 0; i < seconds; i++) {
        line.send(ID.MSGID_HOLD);
        pass(1000);
      }
    },
    /** Whether the server accepts a shot and a skill. */
    plays(): boolean[] {
      const [money, cards] = [user.bean + user.chip, user.props['cc']];
      line.send(ID.MSGID_FISH_GAME_SHOT_BULLET, { b: [{ u: user.id, bullets: [{ b: bullet++ }] }] });
      // Has to be read before the skill is called, so that only the shot can have lowered the sum.
      const fired = user.bean + user.chip < money;
      line.send(ID.MSGID_FISH_GAME_SKILL_CALL, { u: user.id });
      return [fired, user.props['cc'] !== cards];
    },
  };
  return player;
}
type Player = ReturnType<typeof seated>;

// Array elements run from left to right, so each list is a sequence of steps. After a loss of
// 10000 and a win of 9000, the net is -1000, but the worst value stays at -10000 and still reaches
// the limit. When the clock is set back an hour during a half-hour break, 31 minutes must be
// enough; measured from the old start, the rested time would still be negative.
test.each<[string, (player: Player) => unknown, boolean]>([
  ['nothing', () => {}, true],
  ['a loss below the player’s own limit', p => [p.agree(2, 100_000), p.dev('loss', { amount: '50000' })], true],
  ['a loss that reaches the player’s own limit', p => [p.agree(2, 100_000), p.dev('loss', { amount: '100000' })], false],
  [
    'a loss that reaches the limit, and then a win',
    p => [p.agree(2, 10_000), p.dev('loss', { amount: '10000' }), p.dev('loss', { amount: '-9000' })],
    false,
  ],
  [
    'buying shells with chips, which is not a loss',
    p => [
      p.agree(2, 10_000),
      p.line.send(ID.MSGID_SMALL_GAME_QX_EXCHANGE_IN, { chip: p.user.bean }),
      p.ask('/smallgame/buyconchbybean', { productid: 1002, amount: 1 }),
    ],
    true,
  ],
  ['a loss that reaches the default limit', p => p.dev('loss', { amount: '100000000' }), false],
  [
    'a loss that reaches the default limit, with a higher limit of the player',
    p => [p.agree(2, 200_000_000), p.dev('loss', { amount: '100000000' })],
    true,
  ],
  ['blocking the tables for a day', p => p.agree(3, 1), false],
  ['the end of the day for which the tables were blocked', p => [p.agree(3, 1), p.dev('day')], true],
  ['eight hours of play and one hour of a break', p => [p.dev('played', { hours: '8' }), p.wait(1), p.dev('wait')], false],
  [
    'a break of half an hour in which the clock was set back',
    p => [p.dev('played', { hours: '5' }), p.wait(1), p.pass(-HOUR), p.wait(1), p.dev('wait', { minutes: '31' })],
    true,
  ],
  ['verifying the name of a minor', p => p.ask('/app/real-name/auth', { id: '110105202001010015', name: '王小海' }), false],
  [
    'the end of the trial, even if the client hasn’t reported it',
    p => [p.dev('realname'), p.dev('trial', { seconds: '5' }), p.wait(7)],
    false,
  ],
])('the server allows or refuses shots and skills after %s', (_, befall, plays) => {
  const player = seated();
  befall(player);
  expect(player.plays()).toEqual([plays, plays]);
});

test('a limited multiple can’t be raised again', () => {
  const { dev, wait, line } = seated();
  dev('loss', { amount: '80000000' });
  wait(1);
  // The loss has lowered the multiple to 1000 but doesn't stop the player, who can still ask for
  // 3000.
  line.send(ID.MSGID_FISH_GAME_SWITCH_BARREL, { m: 3000 });
  expect([
    line.last('reply', ID.MSGID_FISH_GAME_SWITCH_BARREL).result_id,
    line.last('push', ID.MSGID_FISH_GAME_SWITCH_BARREL).m,
  ]).toEqual([1, 1000]);
});

test('an agreement must be one of the offered ones, can’t be made less strict, and stays after the player pays to change it', () => {
  const { agree, ask, dev, user } = seated();
  const repent = () => ask('/smallgame/antiaddi/repent');
  expect([agree(2, 5).code, agree(1, 10_000).code, repent().code]).toEqual([1, 1, 12]);
  // A second loss limit is refused while one is set, but a freeze can be added to it. Once frozen,
  // nothing more can be agreed.
  expect([agree(2, 10_000).code, agree(2, 200_000_000).code, agree(3, 3).code, agree(3, 1).code]).toEqual([0, 2, 0, 2]);
  // Three days are left at 50 each, so 150 is due and 149 isn't enough.
  dev('money', { key: 'd', amount: '149' });
  expect([repent().code, user.coin]).toEqual([15, 149]);
  dev('money', { key: 'd', amount: '1' });
  // Paying ends only the freeze, so the loss limit of 10000 shows up as the current agreement.
  expect(repent()).toMatchObject({ code: 0, final_coin: 0, now_agree: { type: 2, amount: -10_000 } });
});
