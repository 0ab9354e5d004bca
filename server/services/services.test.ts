/*
 * Checks sign-in, mails, player lookup, props, recycling, turret skins and nobility, mostly
 * through the same requests that a client sends. Each test starts a game of its own with one
 * player, then looks at the answers, the user's data or the messages pushed to the connection.
 * Days pass by running the `day` command, so a test can cover a month at once.
 */
import { expect, test } from 'vitest';
import { ProtocolDef } from '#fish/Net/Socket/ProtocolDef';
import { sendMail } from '../account/mails.ts';
import { type Amounts, give, times, total } from '../account/money.ts';
import { call, enter, type Keys } from '../caller.ts';
import { DAY } from '../dates.ts';
import { runCommand } from '../net/dev.ts';
import { testGame } from '../testing.ts';

/**
 * The player gets `owns` in addition to what a new account holds, so tests that need an exact
 * amount set it themselves. In `get` and `post`, a key given by the test replaces one of the same
 * name in `who`.
 */
function player(owns: Amounts = {}) {
  const { game, pass } = testGame();
  const { who, user, line } = enter(game);
  const { world } = game;
  give(world, user, 'test', owns);
  return {
    world,
    user,
    line,
    pass,
    get: (path: string, keys: Keys = {}) => call(game, 'GET', `/smallgame/${path}`, { ...who, ...keys }),
    post: (path: string, keys: Keys = {}) => call(game, 'POST', `/smallgame/${path}`, { ...who, ...keys }),
    /** Advances the calendar without losing the connection. */
    days(count: number) {
      // The command runs once for each day instead of jumping ahead, so that every change of day
      // is handled.
      for (let i = 0; i < count; i++) runCommand(world, 'day', {});
      pass(1000);
    },
    buy: (yuan: number) => world.happen('purchase', { user, product: 'test', yuan }),
  };
}

test('the sign-in pays once a day, repeats after thirty days, and pays double to nobles', () => {
  const { get, post, days, user } = player();
  const factors = new Set<number>();
  // The 31st pass has index 30 and must find the first award again, with none marked as claimed.
  for (let day = 0; day < 31; day++) {
    const board = () => get('sign30/cfg').sl as { t?: boolean; e: boolean; a: Amounts }[];
    const before = board();
    expect(before.map(({ t }) => t).indexOf(true)).toBe(day % 30);
    expect(before.filter(({ e }) => e)).toHaveLength(day % 30);
    // the awards also give noble experience
    const factor = user.noble.l ? 2 : 1;
    factors.add(factor);
    expect(post('sign30/claim')).toMatchObject({ code: 0, award: times(before[day % 30].a, factor) });
    expect(post('sign30/claim').code).toBe(1);
    // After the claim, today's entry is the only one with a defined `t`, and it differs from
    // before in just the three flags.
    expect(board().filter(({ t }) => t !== undefined)).toEqual([{ ...before[day % 30], t: false, e: true, n: false }]);
    days(1);
  }
  // A Set keeps the order of insertion, so this shows that single awards came first and doubled
  // ones followed once the player was a noble.
  expect([...factors]).toEqual([1, 2]);
});

test('only missed days can be made up for, and that costs premium coins', () => {
  const { post, get, days, user, world } = player();
  const makeUp = (num: number) => post('welfare/signin/makeup', { num });
  post('sign30/claim');
  expect(makeUp(1).code).toBe(1);
  // The next claim comes three days after the first, which leaves two missed days between them.
  days(3);
  post('sign30/claim');
  // Three days are more than were missed and zero is too few. Two would be right, but the player
  // lacks the coins.
  expect([makeUp(3).code, makeUp(0).code, makeUp(2).code]).toEqual([3, 3, 4]);
  // Brings the premium coins to exactly 250. Two days cost 200, so 50 remain. The reward is that
  // of the third and fourth day, because two awards were claimed before.
  give(world, user, 'test', { d: 250 - user.coin });
  expect(makeUp(2)).toMatchObject({ code: 0, reward: { vh1: 1, b: 3000 }, remain: 50 });
  expect(get('sign30/cfg').sl[3]).toMatchObject({ t: false, e: true });
  expect(makeUp(1).code).toBe(1);
});

test('a mail can’t be deleted while it has an attachment, or claimed after it has expired', () => {
  const { post, days, world, user } = player();
  expect(post('mail/delete', { mailid: 1 }).code).toBe(2);
  sendMail(world, world.accounts.get(user.id)!, { title: '信', content: '' });
  expect(post('mail/delete', { mailid: 2, nextid: 1 })).toMatchObject({ info: { mailid: 1 }, status: { s: 1, a: 2 } });
  days(30);
  expect(post('mail/attach', { mailid: 1 }).code).toBe(1);
  sendMail(world, world.accounts.get(user.id)!, { title: '信', content: '' });
  // The new mail has number 3 although mail 2 was deleted: numbers are not used again.
  expect(post('mail/list').list.map(({ id }: { id: number }) => id)).toContain(3);
});

test('looking up a player by number only returns name and portrait', () => {
  const { get, user } = player();
  const ids = { user_id: user.id, tamsu_id: user.id, game_id: user.id };
  expect(get('tamsu/users', { tamsuid: user.id }).users).toEqual([
    { ...ids, app_name: 'WexoKapro', nick: user.nick, avatarurl: `//127.0.0.1:8080/${user.avatar}.jpg` },
  ]);
  expect(get('tamsu/users', { tamsuid: user.id + 1 })).toMatchObject({ code: 0, users: [] });
});

// The columns are the pack type, the amount to use, the expected code and the props that must be
// left.
test.each([
  ['a pack gives its content', 1011, 2, 0, { cs: 1, ac: 20 }],
  ['more than the player has is refused', 1011, 4, 2, { cs: 3 }],
  ['an amount of 0 is refused', 1011, 0, 1, { cs: 3 }],
  ['a prop for another feature is refused', 1007, 1, 1, { ws: 1 }],
  ['only one permanent turret card is used', 2000, 2, 0, { vh0: 1 }],
])('using props: %s', (_, packtype, amount, code, left) => {
  const { post, user } = player({ cs: 3, ws: 1, vh0: 2 });
  // Starts from zero, so that the 20 in the first case can come only from the two packs.
  user.props['ac'] = 0;
  expect(post('consumepack', { packtype, amount }).code).toBe(code);
  expect(user.props).toMatchObject(left);
});

// The player owns 10 of `ei1`, so 11 is too many. The key 'constructor' is found on any plain
// object through its prototype, and must not pass for a prop.
test.each([
  ['ei1', 3, undefined],
  ['ei1', 10, 3],
  ['ei1', 11, undefined],
  ['b', 1000, undefined],
  ['constructor', 1, undefined],
])('recycling %s x %i gives warhead energy: %s', (key, num, energy) => {
  const { post, user } = player();
  user.props = { ei1: 10 };
  expect(post('recycle/prop/claim/v1', { key, num }).award?.whe).toBe(energy);
  // A refused request must leave both totals as they were.
  expect([total(user, 'ei1'), total(user, 'whe')]).toEqual(energy ? [10 - num, energy] : [10, 0]);
});

test('several turret cards add up, a limited skin ends by itself, and a permanent skin needs no more cards', () => {
  const { post, get, days, user } = player({ vh1: 2, vh3: 1, vh0: 1 });
  const skin = () => get('batterys/v1').batterys[1];
  expect(post('usebattery', { batterytype: 2 }).code).toBe(1);
  post('consumepack', { packtype: 2001, amount: 1 });
  post('consumepack', { packtype: 2002, amount: 1 });
  // The cards for one and three days add up to four. The skin is also put on, which is why
  // `battery` is 2 until the fourth day has passed.
  expect(skin()).toMatchObject({ type: 2, tag: 1, status: 1, remain: 4 * DAY });
  days(3);
  expect(user.battery).toBe(2);
  days(1);
  expect(user.battery).toBe(1);
  expect(skin()).toMatchObject({ tag: 0, status: 3 });
  post('consumepack', { packtype: 2000, amount: 1 });
  expect(post('consumepack', { packtype: 2001, amount: 1 }).code).toBe(4);
  // The refused card is still there, as the pack with amount 1 shows.
  expect(skin()).toMatchObject({ remain: -1, packs: [{ type: 2001, amount: 1 }] });
});

test('when the time of a skin is over, the player gets back the latest one that still has time', () => {
  const { days, user, world } = player();
  const wear = (skin: string, days: string) => runCommand(world, 'turret', { skin, days });
  const worn = [];
  wear('6', '-1');
  // Taking a string apart gives its characters: '21' means two days for skin 4 and one day for
  // skin 3, and '12' the reverse. Skin 3 is put on last in both rounds. In the first it ends after
  // a day and gives way to 4, in the second it outlasts 4. Then the permanent skin 6 returns.
  for (const [first, second] of ['21', '12']) {
    wear('4', first);
    wear('3', second);
    for (let day = 0; day < 2; day++) {
      days(1);
      worn.push(user.battery);
    }
  }
  expect(worn).toEqual([4, 6, 3, 6]);
});

test('nobility rises with purchases, is frozen after thirty days without one, and returns with the next', () => {
  const { post, get, days, buy, line, user, world } = player();
  const news = () => line.last('push', ProtocolDef.MSGID_FISH_GAME_NOBLE_CHANGE);
  const claim = (type: number, level = 0) => post('noble/welfare/claim', { type, level }).code;
  expect([claim(0, 1), claim(1), claim(2)]).toEqual([1, 1, 1]);
  buy(12);
  expect(news()).toMatchObject({ l: 2, v: 1200, s: 0, t: 1, cd: 30 * 86_400 });
  // Type 0 is paid once for each level reached, so level 3 is refused at level 2. The other two
  // types can't be claimed twice in a row, and a day later only type 1 is open again.
  expect([claim(0, 3), claim(0, 2), claim(0, 2), claim(1), claim(1), claim(2), claim(2)]).toEqual([1, 0, 1, 0, 1, 0, 1]);
  days(1);
  expect([claim(1), claim(2)]).toEqual([0, 1]);

  // Together with the day before, this makes thirty days since the purchase.
  days(29);
  expect(news()).toMatchObject({ l: 2, s: 1, t: 3 });
  expect([claim(0, 1), claim(1), claim(2)]).toEqual([1, 1, 1]);
  give(world, user, 'test', { n: 100 });
  // Experience from other sources still adds up, from 1200 to 1300, but doesn't end the freeze.
  // Only the purchase below does.
  expect(get('noble/level/cfg')).toMatchObject({ s: 1, v: 1300 });
  buy(1);
  expect(news()).toMatchObject({ l: 2, s: 0, t: 2 });
  expect([claim(0, 1), claim(1), claim(2)]).toEqual([0, 0, 0]);
  buy(10_000);
  expect(news()).toMatchObject({ l: 8, t: 1 });
  // The large purchase skips from level 2 to 8, and the awards of the levels between can still be
  // claimed.
  for (let level = 3; level <= 8; level++) expect(claim(0, level)).toBe(0);
});
