/*
 * Sends account requests to a game that each test builds for itself, and checks the answers, the
 * player's data and whether sessions, tickets and connections still work. Many flows run in steps:
 * ask for a code, read it back through a developer route, exchange it for a ticket, then commit
 * with the ticket. The helpers walk through these steps and return the parameters for the next
 * request, and the table of requests reuses them. Tests about time move the clock with pass
 * instead of waiting.
 */
import { expect, test } from 'vitest';
import { ProtocolDef as ID } from '#fish/Net/Socket/ProtocolDef';
import { OFFERED_FACES } from '#main/Config/Faces';
import { call, enter, type Keys, plug } from '../caller.ts';
import type { Game } from '../game.ts';
import { testGame } from '../testing.ts';
import { keyOf } from './logins.ts';

const MOBILE = '13800138000';
const EMAIL = 'hai@example.com';
/**
 * The birth date inside the id is 1949-12-31, which makes this person an adult. The final X is the
 * check character that belongs to the other 17 digits.
 */
const ADULT = { id: '11010519491231002X', name: '王小海' };
/**
 * The answer can have several lines; the code is taken from the last one.
 */
const code = (game: Game, to: string) => game.http('/dev/code', 'POST', `to=${to}`, '').text.split('\n').at(-1)!;
const login = (game: Game, user: string, password: string) => call(game, 'POST', '/app/login', { user, password });

/**
 * Does the first two steps of an upgrade and returns the parameters for the commit, which the
 * caller sends. Nothing is checked here: if the verification is refused, authcode is undefined,
 * and some tests rely on that.
 */
function upgrade(game: Game, who: { userid: number; session: string }, mobile = MOBILE) {
  call(game, 'GET', '/app/account/upgrade/code', { mobile });
  const proof = { ...who, mobile, password: 'secret1', verifycode: code(game, mobile) };
  const { authcode } = call(game, 'POST', '/app/account/upgrade/verify', proof);
  return { ...who, ...ADULT, mobile, authcode };
}

/**
 * Runs all three steps of a reset for MOBILE, so an account must already have this phone. The
 * answers are not checked.
 */
function resetPassword(game: Game): void {
  call(game, 'POST', '/app/account/pwd-find/mobile/code', { mobile: MOBILE });
  const { authcode } = call(game, 'POST', '/app/account/pwd-find/mobile/verify', {
    mobile: MOBILE,
    verifycode: code(game, MOBILE),
  });
  call(game, 'POST', '/app/account/pwd-find/mobile/reset', { mobile: MOBILE, newpwd: 'another1', authcode });
}

test('a device finds its player again, and only the newest session counts', () => {
  const { game } = testGame();
  const first = enter(game, 'phone');
  const second = enter(game, 'phone');
  const stranger = enter(game, 'tablet');
  expect(second.who.userid).toBe(first.who.userid);
  expect(stranger.who.userid).not.toBe(first.who.userid);
  expect(call(game, 'GET', '/smallgame/refresh', first.who).code).toBe(401);
  expect(call(game, 'GET', '/smallgame/refresh', second.who).user_info.user_id).toBe(first.who.userid);
});

test('a player who signs in again while the seat is still reserved gets its chips back as beans, including those of flying bullets', () => {
  const { game } = testGame();
  const { line, user, who } = enter(game);
  Object.assign(user, { bean: 10_000, chip: 300 });
  line.send(ID.MSGID_SMALL_GAME_QX_SIGN_UP, { room_id: 1100 });
  // The join request sends back the message that the server pushed after the sign-up, so the order
  // of these two lines matters.
  line.send(ID.MSGID_SMALL_GAME_QX_JOIN_TABLE, line.last('push', ID.MSGID_SMALL_GAME_QX_START_GAME));
  line.send(ID.MSGID_FISH_GAME_SHOT_BULLET, { b: [{ u: who.userid, bullets: [{ b: 1 }] }] });
  // Shows that the bullet has been paid for and its price is in neither balance. Otherwise the
  // next check would pass without testing the refund.
  expect(user.bean + user.chip).toBeLessThan(10_300);
  expect(enter(game).answer.user_info).toMatchObject({ bean: 10_300, chip: 0 });
});

test('a guest keeps everything when they take an account', () => {
  const { game } = testGame();
  const { who, user } = enter(game);
  user.bean = 777;
  const commit = upgrade(game, who);
  // A ticket from the upgrade is refused by the registration. This and the following refusal must
  // not use it up, because the third request succeeds with the same ticket.
  expect(call(game, 'POST', '/app/account/register/commit', commit).code).not.toBe(0);
  // Only the check character differs from the valid id, 1 instead of X.
  expect(call(game, 'POST', '/app/account/upgrade/commit', { ...commit, id: '110105194912310021' }).code).not.toBe(0);
  expect(call(game, 'POST', '/app/account/upgrade/commit', commit).code).toBe(0);
  // The 5000 on top of the guest's 777 beans is the award for the verified name that came with the
  // commit.
  expect(login(game, MOBILE, 'secret1')).toMatchObject({ code: 0, user_info: { user_id: who.userid, bean: 777 + 5000 } });
});

test('a guest who has taken an account can sign in with the device until the first login with the password has arrived', () => {
  const { game } = testGame();
  const { who } = enter(game, 'phone');
  const byDevice = () => enter(game, 'phone').who.userid;
  call(game, 'POST', '/app/account/upgrade/commit', upgrade(game, who));
  // Array elements are evaluated from left to right, so the wrong password is tried between two
  // logins by device and must not end the access by device.
  expect([byDevice(), login(game, MOBILE, 'wrong').code, byDevice()]).toEqual([who.userid, 5, who.userid]);
  const { session } = login(game, MOBILE, 'secret1');
  // this response was lost
  expect([session === who.session, byDevice()]).toEqual([false, who.userid]);

  // Only this use of the new session on a connection counts as the arrival of the login. The
  // earlier login merely returned a session.
  plug(game).send(ID.MSGID_LOGIN, { ...who, session: login(game, MOBILE, 'secret1').session });
  const next = byDevice();
  // The device now leads to a new player, and a second login finds that same new player instead of
  // creating another.
  expect([next === who.userid, byDevice()]).toEqual([false, next]);
});

type Who = { userid: number; session: string };
/** Asks for a code and adds it to the parameters. */
function withCode(game: Game, verb: 'GET' | 'POST', path: string, keys: Keys, to = MOBILE): Keys {
  // Fails early, so that a refused code request isn't mistaken for a fault in the request under
  // test.
  expect(call(game, verb, `/app/account/${path}/code`, keys).code).toBe(0);
  return { ...keys, verifycode: code(game, to) };
}
/**
 * Writes the phone straight into the account, which spares the whole upgrade; the password
 * recovery needs an account with this phone.
 */
const recover = (game: Game, { userid }: Who): Keys => {
  game.world.accounts.get(userid)!.mobile = MOBILE;
  return withCode(game, 'POST', 'pwd-find/mobile', { mobile: MOBILE });
};
/**
 * Works for an account without a bound phone or email, which gets its safetytoken at once. The
 * token belongs to the given action, so the number must match the later request.
 */
const allow = (game: Game, who: Who, action: number): Keys => {
  const { safetytoken } = call(game, 'POST', '/app/account/safety/pre-check', { ...who, action });
  return { ...who, safetytoken };
};
/**
 * Needs no player, since a registration starts without a session.
 */
const register = (game: Game): Keys => ({ ...withCode(game, 'GET', 'register', { mobile: MOBILE }), password: 'secret1' });
/** Requests that use up a code or a ticket, with another value that must be refused, and a function that returns the parameters. */
const USING_UP: [request: string, other: Keys, prepare: (game: Game, who: Who) => Keys][] = [
  ['POST register/verify', { password: 'another1' }, register],
  [
    'POST register/commit',
    { name: '王大海' },
    game => ({ ...ADULT, ...call(game, 'POST', '/app/account/register/verify', register(game)) }),
  ],
  [
    'POST upgrade/verify',
    { password: 'another1' },
    (game, who) => ({ ...who, ...withCode(game, 'GET', 'upgrade', { mobile: MOBILE }), password: 'secret1' }),
  ],
  ['POST upgrade/commit', { name: '王大海' }, upgrade],
  ['POST pwd-find/mobile/verify', { verifycode: 'none' }, recover],
  [
    'POST pwd-find/mobile/reset',
    { newpwd: 'another1' },
    (game, who) => {
      // The reset needs the ticket from the verification, so that step has to run first, with its
      // own code.
      const { authcode } = call(game, 'POST', '/app/account/pwd-find/mobile/verify', recover(game, who));
      return { mobile: MOBILE, newpwd: 'secret2', authcode };
    },
  ],
  [
    'POST safety/verify',
    { verifycode: 'none' },
    (game, who) => {
      // With a bound phone, the check beforehand hands out a verifytoken for a further code
      // instead of the permission itself.
      game.world.accounts.get(who.userid)!.mobile = MOBILE;
      const { verifytoken } = call(game, 'POST', '/app/account/safety/pre-check', { ...who, action: 5 });
      return withCode(game, 'GET', 'safety', { ...who, verifytoken, verifytype: 1 });
    },
  ],
  [
    'GET bind/mobile',
    { verifycode: 'none' },
    (game, who) => withCode(game, 'GET', 'bind/mobile', { ...allow(game, who, 1), mobile: MOBILE }),
  ],
  [
    'GET bind/email',
    { verifycode: 'none' },
    (game, who) => withCode(game, 'GET', 'bind/email', { ...allow(game, who, 3), email: EMAIL }, EMAIL),
  ],
  ['POST unbind/email', { safetytoken: 'none' }, (game, who) => allow(game, who, 4)],
  ['POST modify/password', { password: 'another1' }, (game, who) => ({ ...allow(game, who, 5), password: 'secret2' })],
  ['POST setup/ref-id', { refid: 'captain8' }, (game, who) => ({ ...allow(game, who, 6), refid: 'captain7' })],
];
// A client that lost a response may repeat its request. The repetition must give the same answer
// without acting twice, while a request with the same code or ticket but another value must be
// refused.
test.each(USING_UP)('%s has the same response if it is sent again, but fails with %j', (request, other, prepare) => {
  const { game } = testGame();
  const { who } = enter(game);
  const keys = prepare(game, who);
  const [verb, path] = request.split(' ') as ['GET' | 'POST', string];
  const send = (more: Keys = {}) => call(game, verb, `/app/account/${path}`, { ...keys, ...more });
  // Compares all accounts as text, so a second effect on any of them would show.
  const accounts = () => JSON.stringify(game.world.accounts.all());
  const answer = send();
  const after = accounts();
  expect(answer.code).toBe(0);
  expect(send(other).code).not.toBe(0);
  // Comes after the refused request on purpose: the refusal must not destroy the remembered
  // answer.
  expect(send()).toEqual(answer);
  expect(accounts()).toBe(after);
});

test('a request can still be sent again after a stranger has named the same phone number in a request', () => {
  const { game } = testGame();
  const verify = (channel: string, keys: Keys) => call(game, 'POST', `/app/account/pwd-find/${channel}/verify`, keys);
  const keys = recover(game, enter(game, 'phone').who);
  const answer = verify('mobile', keys);
  // The stranger is a second player with an email, so this recovery is valid in its own right.
  game.world.accounts.get(enter(game, 'tablet').who.userid)!.email = EMAIL;
  const theirs = withCode(game, 'POST', 'pwd-find/email', { email: EMAIL }, EMAIL);
  // The extra phone number isn't needed for the email. It is there to check that naming it doesn't
  // displace the answer remembered for the first player.
  expect(verify('email', { ...theirs, mobile: MOBILE }).code).toBe(0);
  expect(verify('mobile', keys)).toEqual(answer);
});

test('a used ticket neither tells the password nor confirms an old one', () => {
  const { game } = testGame();
  const { who } = enter(game);
  // The default ticket is requested when change is called, not when the returned function runs.
  // That allows a test to hold several open tickets and to repeat exactly the same request.
  const change = (password: string, allowed = allow(game, who, 5)) => {
    const keys = { ...allowed, password };
    return () => call(game, 'POST', '/app/account/modify/password', keys).code;
  };
  const allowed = allow(game, who, 5);
  const first = change('secret1', allowed);
  expect([first(), first()]).toEqual([0, 0]);
  // All guesses share the ticket that first has used. They get the same refusal, and after five of
  // them even the right password is no longer confirmed, so a used ticket can't serve to try out
  // passwords.
  for (let i = 0; i < 5; i++) expect(change(`guess${i}`, allowed)()).toBe(9);
  expect(first()).toBe(9);

  const second = change('secret2');
  const third = change('secret3');
  // Both tickets were issued before either was used. Repeating second fails once third has
  // replaced its password, while repeating third still works because its password is the current
  // one.
  expect([second(), third(), second(), third()]).toEqual([0, 0, 9, 0]);
});

test('after five wrong tries, a code is void and a password is blocked for a minute', () => {
  const { game, pass } = testGame();
  const { who } = enter(game);
  call(game, 'POST', '/app/account/upgrade/commit', upgrade(game, who));
  for (let i = 0; i < 5; i++) expect(login(game, MOBILE, 'wrong').code).toBe(5);
  // The right password is refused too, with 4 for the block instead of 5 for a wrong password.
  expect(login(game, MOBILE, 'secret1').code).toBe(4);
  // One second more than the minute of the block.
  pass(61_000);
  expect(login(game, MOBILE, 'secret1').code).toBe(0);

  call(game, 'POST', '/app/account/pwd-find/mobile/code', { mobile: MOBILE });
  const right = code(game, MOBILE);
  const verify = (verifycode: string) =>
    call(game, 'POST', '/app/account/pwd-find/mobile/verify', { mobile: MOBILE, verifycode }).code;
  for (let i = 0; i < 5; i++) expect(verify('none')).toBe(3);
  // Unlike the password, the code doesn't recover with time here: the right one is refused just
  // like a wrong one.
  expect(verify(right)).toBe(3);
});

test('a forgotten password can be replaced with the bound phone, and old sessions end', () => {
  const { game } = testGame();
  const { who } = enter(game);
  call(game, 'POST', '/app/account/upgrade/commit', upgrade(game, who));
  const prove = () => {
    call(game, 'POST', '/app/account/pwd-find/mobile/code', { mobile: MOBILE });
    return call(game, 'POST', '/app/account/pwd-find/mobile/verify', { mobile: MOBILE, verifycode: code(game, MOBILE) });
  };
  const other = prove();
  const proven = prove();
  expect(proven).toMatchObject({ code: 0, userid: who.userid, telnum: MOBILE });
  const reset = { mobile: MOBILE, newpwd: 'another1', authcode: proven.authcode };
  expect(call(game, 'POST', '/app/account/pwd-find/mobile/reset', reset).code).toBe(0);
  // The new password differs from the one just set, because an identical request would count as a
  // repetition and succeed.
  for (const { authcode } of [proven, other])
    expect(call(game, 'POST', '/app/account/pwd-find/mobile/reset', { ...reset, newpwd: 'secret3', authcode }).code).toBe(9);
  // The session dates from before the reset, so it must have ended.
  expect(call(game, 'GET', '/smallgame/refresh', who).code).toBe(401);
  expect(login(game, MOBILE, 'another1').code).toBe(0);
});

/**
 * One step on the way to the award. The steps drop their answers, as the test looks only at the
 * beans and at the claims.
 */
type Named = (game: Game, who: { userid: number; session: string }) => void;
/**
 * GET announces the award for this event; the same path with POST, in claim, collects it.
 */
const promise: Named = (game, who) => void call(game, 'GET', '/smallgame/welfare/event/reward', { ...who, event: 1 });
const giveName: Named = (game, who) => void call(game, 'POST', '/app/real-name/auth', { ...who, ...ADULT });
const takeAccount: Named = (game, who) => void call(game, 'POST', '/app/account/upgrade/commit', upgrade(game, who));
const claim = (game: Game, who: object) => call(game, 'POST', '/smallgame/welfare/event/reward', { ...who, event: 1 }).code;
// Each row lists the beans gained right after the steps, the codes of two claims and the beans
// gained in the end. In the second row the steps pay nothing, the first claim pays 5000 with code
// 0, and the second gets 1. Without a verified name both claims get 4 and nothing is paid.
test.each<[string, [atOnce: number, claims: number[], inTheEnd: number], Named[]]>([
  ['the form, if it was promised', [5000, [0, 1], 5000], [promise, giveName]],
  ['the form without a promise', [0, [0, 1], 5000], [giveName]],
  ['a guest upgrade', [5000, [0, 1], 5000], [takeAccount]],
  ['the form and a guest upgrade', [5000, [0, 1], 5000], [promise, giveName, takeAccount]],
  ['a promise without a name', [0, [4, 4], 0], [promise]],
])('the award for a verified name is paid once, after %s: %j', (_, paid, road) => {
  const { game } = testGame();
  const { who, user } = enter(game);
  // Copies the number before the steps, because user is the live player and its beans change.
  const { bean } = user;
  for (const step of road) step(game, who);
  const atOnce = user.bean - bean;
  // The order inside the array matters: both claims run before the last difference is taken.
  expect([atOnce, [claim(game, who), claim(game, who)], user.bean - bean]).toEqual(paid);
});

test.each([
  ['resetting the password', (game: Game) => resetPassword(game)],
  ['freezing the account', (game: Game) => game.http('/dev/freeze', 'POST', 'on=1', '')],
])('%s ends the session, the access token and the connection', (_, befall) => {
  const { game } = testGame();
  const { who, line, answer } = enter(game);
  call(game, 'POST', '/app/account/upgrade/commit', upgrade(game, who));
  befall(game);
  // Lifts the freeze again, so that the following refusals come from the ended session and token
  // and not from an account that is still frozen.
  game.http('/dev/freeze', 'POST', `user=${who.userid}&on=0`, '');
  expect([line.open, call(game, 'GET', '/smallgame/refresh', who).code]).toEqual([false, 401]);
  expect(call(game, 'GET', '/smallgame/login/v1', { usertoken: answer.user_info.access_token }).code).toBe(6);
});

// The number is the expected answer for the WeChat token at the end. It also selects the way of
// signing in: 0 keeps the WeChat login, anything else signs in with the device.
test.each([
  ['WeChat on this phone', 0],
  ['the device id, after a WeChat login elsewhere', 6],
])('a player who signed in with %s and changes the password stays signed in, and older tokens become invalid', (_, code) => {
  const { game } = testGame();
  const byWechat = call(game, 'POST', '/app/login/wechat/refresh-token', { openId: 'sea', refreshToken: 'fresh' });
  const { verifytoken: verifyToken } = byWechat.tamsu_info.wxuserinfo;
  // Adds the device to the account made by WeChat, so both ways lead to the same player.
  game.world.accounts.get(byWechat.user_info.user_id)!.keys.push(keyOf('device', 'phone'));
  // The code here is the number from the table and hides the helper of the same name.
  const answer = code ? call(game, 'POST', '/app/login/guest', { deviceId: 'phone' }) : byWechat;
  const who = { userid: answer.user_info.user_id, session: answer.session };
  const { safetytoken } = call(game, 'POST', '/app/account/safety/pre-check', { ...who, action: 5 });
  expect(call(game, 'POST', '/app/account/modify/password', { ...who, safetytoken, password: 'another1' }).code).toBe(0);
  expect(call(game, 'GET', '/smallgame/refresh', who).code).toBe(0);
  // The access token is refused in both cases, although the session that changed the password goes
  // on.
  expect(call(game, 'GET', '/smallgame/login/v1', { usertoken: answer.user_info.access_token }).code).toBe(6);
  // The WeChat token survives only if the current session came from that login. After signing in
  // by device it counts as an older token.
  expect(call(game, 'POST', '/app/login/wechat/verify-token', { verifyToken }).code).toBe(code);
});

test('a session alone changes neither phone, password nor name of an account', () => {
  const { game } = testGame();
  const { who } = enter(game);
  // Verifies another name first. The commits below carry the name from ADULT, which must not
  // replace it.
  call(game, 'POST', '/app/real-name/auth', { ...who, id: '110105199001010010', name: '李大海' });
  const first = upgrade(game, who);
  // Both tickets are issued before the first commit, so the second is still a genuine ticket when
  // it is refused with 8.
  const second = upgrade(game, who, '13900139000');
  expect(call(game, 'POST', '/app/account/upgrade/commit', first).code).toBe(0);
  expect(call(game, 'POST', '/app/account/upgrade/commit', second).code).toBe(8);
  // Once the account has a phone, not even a ticket is issued.
  expect(upgrade(game, who, '13700137000').authcode).toBeUndefined();
  // The name is returned with only its first character readable.
  expect(login(game, MOBILE, 'secret1').tamsu_info).toMatchObject({ mobile: MOBILE, realnameinfo: { name: '李**' } });
});

test.each([
  ['GET', '/app/account/register/code'],
  ['POST', '/app/account/pwd-find/mobile/code'],
] as const)('%s %s sends at most one code per minute and ten per hour', (verb, path) => {
  const { game, pass } = testGame();
  const ask = () => call(game, verb, path, { mobile: MOBILE }).code;
  for (let i = 0; i < 10; i++) {
    // The second request follows without any time passing, so it hits the limit per minute.
    expect([ask(), ask()]).toEqual([0, 6]);
    pass(60_000);
  }
  // A minute has passed since the tenth code, so this refusal comes from the limit per hour.
  expect(ask()).toBe(6);
  // Ten rounds of 60,000 ms and these 3,000,000 make 3,600,000 ms, exactly an hour after the first
  // code.
  pass(3_000_000);
  expect(ask()).toBe(0);
});

test('the permission for a protected action is valid once, for this player and this action', () => {
  const { game } = testGame();
  const { who } = enter(game, 'one');
  const { who: other } = enter(game, 'two');
  const { safetytype, safetytoken } = call(game, 'POST', '/app/account/safety/pre-check', { ...who, action: 1 });
  expect(safetytype).toBe(1);
  const ask = (identity: object) =>
    call(game, 'GET', '/app/account/bind/mobile/code', { ...identity, mobile: MOBILE, safetytoken }).code;
  // The wrong player and then the wrong action are refused, but neither attempt uses up the
  // permission, as the request after them succeeds.
  expect(ask(other)).toBe(9);
  expect(call(game, 'POST', '/app/account/modify/password', { ...who, safetytoken, password: 'secret2' }).code).toBe(9);
  expect(ask(who)).toBe(0);
  const bind = { ...who, verifycode: code(game, MOBILE), safetytoken };
  expect(call(game, 'GET', '/app/account/bind/mobile', bind)).toMatchObject({ code: 0, mobile: MOBILE });
  // The binding has used the permission. A changed code makes this a new request and not a
  // repetition, so it is refused.
  expect(call(game, 'GET', '/app/account/bind/mobile', { ...bind, verifycode: 'none' }).code).toBe(9);
  // The account now has a phone, so the check asks for more than before: safetytype is 2 instead
  // of 1.
  expect(call(game, 'POST', '/app/account/safety/pre-check', { ...who, action: 5 })).toMatchObject({ safetytype: 2 });
});

test('the trial runs out and ends with a verified name', () => {
  const { game } = testGame();
  const { who } = enter(game);
  game.http('/dev/realname', 'POST', 'level=4', '');
  const report = (exptime: number) => call(game, 'POST', '/app/experience/report', { ...who, exptime });
  // The trial starts with 3600, so 30 used leave 3570.
  expect(report(30)).toMatchObject({ status: 0, lefttime: 3570 });
  // A negative time must not give any of the trial back.
  expect(report(-9999).lefttime).toBe(3570);
  // Sixty reports of 60 make 3600, more than the 3570 left, so the rest must stop at 0 and not
  // become negative.
  for (let i = 0; i < 60; i++) report(60);
  expect(report(60).lefttime).toBe(0);
  const answer = call(game, 'POST', '/app/real-name/auth', { ...who, ...ADULT });
  expect(answer).toMatchObject({ code: 0, status: 2, adult: true });
  // The full id must not appear anywhere in the stored accounts.
  expect(JSON.stringify(game.world.accounts.all())).not.toContain(ADULT.id);
  expect(call(game, 'GET', '/app/experience/info', who).status).toBe(1);
});

test('upgrading an account does not bypass the check by email', () => {
  const { game } = testGame();
  const { who } = enter(game);
  game.world.accounts.get(who.userid)!.email = 'hai@example.com';
  // With a bound email, the verification must not issue a ticket, even though the session and the
  // code for the phone are right.
  expect(upgrade(game, who).authcode).toBeUndefined();
});

test('every new player gets a portrait that can be chosen in the profile, whatever the random number', () => {
  // A value close to 1, the upper end of what Math.random can return, is where an index into a
  // list would run past its last entry.
  const { game } = testGame({ random: () => 0.999 });
  expect(OFFERED_FACES).toContain(enter(game).user.avatar);
});
