/*
 * Tests the hall through the same requests and messages that a client sends: gifts, the tutorial,
 * broadcasts, and the client's own transports. Each test creates its own game, so marks and
 * balances don't carry over.
 */
import { expect, test } from 'vitest';
import { ProtocolDef } from '#fish/Net/Socket/ProtocolDef';
import { http } from '#platform/http';
import { Socket } from '#platform/socket';
import { install } from '#platform/surroundings';
import { call, enter, transports } from '../caller.ts';
import { testGame } from '../testing.ts';

test.each([
  ['POST /smallgame/welfare/register/reward', {}],
  ['POST /smallgame/mail/attach', { mailid: 1 }],
])('%s pays once', (name, keys) => {
  const { game } = testGame();
  const { who, user } = enter(game);
  // Splits the name into verb and path, and adds the keys of the row to the player's credentials.
  const claim = () => call(game, ...(name.split(' ') as ['POST', string]), { ...who, ...keys });
  const { bean } = user;
  const { reward, final } = claim();
  expect(reward.b).toBeGreaterThan(0);
  expect(final.b).toEqual({ final: bean + reward.b });
  expect(claim().code).not.toBe(0);
  // Compared after the second claim, so a refusal that still paid would be noticed.
  expect(user.bean).toBe(bean + reward.b);
});

test('finished parts of the tutorial never come back', () => {
  const { game } = testGame();
  const { who, user } = enter(game);
  const guides = () => call(game, 'POST', '/smallgame/noviceguicfg', who).guidance as { id: number; dostage: number }[];
  const done = (id: number, stage: number) => call(game, 'POST', '/smallgame/noviceguidone', { ...who, id, stage });
  done(201, 1);
  // this part must not interrupt a new player's first steps
  expect(guides().some(({ id }) => id === 104)).toBe(false);
  // Part 104 is offered from this multiple on.
  user.multiple = 100;
  done(104, 1);
  // A late report of an earlier step must not lower the progress, so the next check still finds 1.
  done(104, 0);
  expect(guides().find(({ id }) => id === 104)?.dostage).toBe(1);
  // More steps than the part has count as all of them, and a finished part is no longer listed.
  done(104, 99);
  expect(guides().map(({ id }) => id)).not.toEqual(expect.arrayContaining([201]));
  // Checked separately from 201, because a single negated check for both ids would pass if just
  // one of them were missing.
  expect(guides().map(({ id }) => id)).not.toEqual(expect.arrayContaining([104]));
});

test('the client’s transports work with a game in the same process', async () => {
  const { game } = testGame();
  const { who } = enter(game);
  // From here on, the client's `http` and `Socket` reach this game instead of a network.
  install(transports(game));
  const status = await new Promise(completed =>
    http.request({ method: 'GET', url: 'http://127.0.0.1:8080/contract.html' }, { completed, error() {}, timedOut() {} }),
  );
  expect(status).toBe(200);
  const answer = await new Promise(message => {
    const socket = new Socket({
      open: () => void socket.send(`65537${JSON.stringify(who)}`),
      message,
      close() {},
      // If the connection fails, the promise stays open and the test ends at Vitest's time limit.
      error() {},
    });
    socket.connect('127.0.0.1:8080');
  });
  expect(answer).toBe('33619969{"result_id":0}');
});

test('all players are told about a big catch, but not about a small one', () => {
  const { game } = testGame();
  const [{ user }, { line }] = [enter(game, 'catcher'), enter(game, 'other')];
  // Returns all broadcasts that the other player has received so far. The frames are not cleared,
  // so the catch that nobody hears of must come first. Chips and multiple are the same in both
  // calls, and only the fish differs.
  const lines = (type: number) => {
    game.world.happen('catch', { user, room: 1100, fish: [type], won: { c: 15_000 }, multiple: 50 });
    return line.frames.filter(({ id }) => id === ProtocolDef.MSGID_BROADCAST).map(({ data }) => data.content);
  };
  expect(lines(119)).toEqual([]);
  expect(lines(402)).toMatchObject([{ u: { nick: user.nick, multi: 50 }, f: { rname: '渔村港湾' }, g: { chip: 15_000 } }]);
});
