/*
 * Tests the HTTP side through `game.http` and the helper `call`, without a network. Some tests run
 * over the whole request table, so a newly added request is covered without a change here. The
 * others check how parameters are decoded, how bad input is answered and what each simulated fault
 * does. Each test creates its own game, so accounts, logs and faults don't leak between them.
 */
import { expect, test } from 'vitest';
import { rot47 } from '#platform/codecs';
import { call, enter, type Keys } from '../caller.ts';
import { testGame } from '../testing.ts';

/**
 * Read from a separate game when the module loads. A name such as `GET /smallgame/refresh` is
 * split into verb and path to be spread into `call`; the cast is only for the types.
 */
const rows = Object.entries(testGame().game.world.requests).map(([name, row]) => ({
  name,
  row,
  parts: name.split(' ') as ['GET', string],
}));

test('every request for a player refuses the session of another player', () => {
  const { game } = testGame();
  const { who } = enter(game, 'one');
  const { who: other } = enter(game, 'two');
  const guarded = rows.filter(({ row }) => !row.open);
  // Without this check, the test would also pass if the filter found nothing and the loop never
  // ran.
  expect(guarded.length).toBeGreaterThan(130);
  for (const { name, parts } of guarded) {
    // No identity, an id without a session, the session of another player, and a name that every
    // plain object inherits, which must not count as an account.
    const strangers: Keys[] = [
      {},
      { userid: who.userid },
      { ...who, session: other.session },
      { userid: '__proto__', session: 'x' },
    ];
    for (const identity of strangers) {
      expect(call(game, ...parts, identity).code, name).toBe(401);
    }
  }
});

test('every request gets a response, even if parameters are missing', () => {
  const { game, lines } = testGame();
  for (const { name, parts } of rows) {
    // Entering again for each row keeps a request from depending on the login that an earlier one
    // has left behind.
    const { who } = enter(game);
    const answer = call(game, ...parts, who);
    expect(answer.code, name).toEqual(expect.any(Number));
    if (answer.code) expect(answer.reason, name).toEqual(expect.any(String));
  }
  // An exception in a request is answered with code 500 and a reason, which passes the checks
  // above. Only the log reveals it.
  expect(lines.filter(line => line.includes('failed'))).toEqual([]);
});

test('requests that the hall sends by itself succeed, because an error would be shown', () => {
  const { game } = testGame();
  const { who } = enter(game);
  const burst = [
    'GET /smallgame/funs',
    'POST /app/pay/deliver',
    'POST /smallgame/propslist',
    'POST /smallgame/noviceguicfg',
    'GET /app/pay/product/times',
    'GET /smallgame/activity/list',
    'POST /smallgame/wish/record',
    'POST /smallgame/angle/garden',
    'GET /smallgame/online/info',
    'POST /smallgame/mail/list',
    'GET /smallgame/sign30/cfg',
    'GET /smallgame/activity/beginerlist',
    'GET /smallgame/welfare/showlist/v1',
    'GET /smallgame/welfare/register/info',
    'GET /smallgame/popup/showlist',
    'GET /smallgame/refresh',
  ];
  for (const name of burst) expect(call(game, ...(name.split(' ') as ['GET', string]), who).code, name).toBe(0);
});

test('invalid and unknown requests get an error with a reason', () => {
  const { game, lines } = testGame();
  // `rot47` is its own inverse, so the same function encodes the bodies and decodes the answers.
  const ask = (path: string, verb: string, query: string, body: string) =>
    JSON.parse(rot47(game.http(path, verb, query, body).text));
  expect(ask('/__enc/nowhere', 'GET', '', '')).toMatchObject({ code: 404, reason: expect.any(String) });
  expect(ask('/__enc/smallgame/refresh', 'GET', 'k=%%%', '')).toMatchObject({ code: 400, reason: expect.any(String) });
  expect(ask('/__enc/app/login', 'POST', 'k=', rot47('user=%E0%A4%A')).code).toBe(400);
  // `%25%25` is valid and decodes to `%%`. So reading the form succeeds here, and the refusal has
  // to come from the request itself.
  expect(ask('/__enc/remoteconfig', 'POST', 'k=', rot47('version=0&vars=%25%25')).code).toBe(400);
  expect(lines).toEqual([]);
  expect(game.http('/../package.json', 'GET', '', '').status).toBe(404);
});

test('parameters of a POST can be in the query, in the body or in both', () => {
  const { game } = testGame();
  const { who } = enter(game);
  const text = `userid=${who.userid}&session=${who.session}&gender=2`;
  const inQuery = game.http('/__enc/app/user-info/modify/gender', 'POST', `k=${btoa(text)}`, '');
  const inBody = game.http('/__enc/app/user-info/modify/gender', 'POST', 'k=', rot47(text));
  for (const { text } of [inQuery, inBody]) expect(JSON.parse(rot47(text))).toEqual({ code: 0, gender: 2 });
});

const PAGE = rot47('<html>502 Bad Gateway</html>');

// The columns are the kind, whether the request is processed, the value for the command and the
// expected reply. A blank value selects the standard. `rot47` replaces each character separately,
// so the encoded fragment for code 7 can be found within the encoded answer.
test.each([
  ['status', false, 503, { status: 503, text: '' }],
  ['empty', false, '', { status: 200, text: '' }],
  ['text', false, '', { status: 200, text: PAGE }],
  ['refuse', false, '', { refused: true }],
  ['code', false, 7, { status: 200, text: expect.stringContaining(rot47('"code":7,')) }],
  ['slow', true, 7000, { status: 200, delay: 7000 }],
  ['lost', true, '', { refused: true }],
  ['garbled', true, '', { status: 200, text: PAGE }],
])('the simulated error "%s" happens once, and the request was processed: %s', (kind, ran, value, reply) => {
  const { game } = testGame();
  const { who, user } = enter(game);
  const path = '/app/user-info/modify/gender';
  const choose = (gender: number) =>
    game.http(`/__enc${path}`, 'POST', '', rot47(`userid=${who.userid}&session=${who.session}&gender=${gender}`));
  // Gender 1 is the known starting point. If the faulty call for 2 is processed, the account shows
  // 2, otherwise still 1. The last call with 0 proves that the fault was used up.
  choose(1);
  game.http('/dev/fault', 'POST', `path=${path}&kind=${kind}&value=${value}`, '');
  expect(choose(2)).toMatchObject(reply);
  expect(user.gender).toBe(ran ? 2 : 1);
  expect(JSON.parse(rot47(choose(0).text))).toEqual({ code: 0, gender: 0 });
});
