/*
 * Signs players in by password, device, outside service or stored token, and registers accounts
 * with a phone number. The sign-in paths find an account, or create one for a new outside id, and
 * end in signIn, which replaces the session and access token and builds the response. Registration
 * and the upgrade of a guest take three requests in order: send a code, prove the phone with it,
 * then commit with a real name. A ticket carries the number and the hashed password from the
 * second request to the third.
 */
import type { Login, PhoneProof } from '#main/Net/Web/Account/types';
import { CharsetUtil } from '#main/Util/CharsetUtil';
import { inSeconds } from '../dates.ts';
import type { Feature } from '../feature.ts';
import { choose } from '../net/dev.ts';
import { type Answer, openRequest, type Requests, refuse, request } from '../net/requests.ts';
import { personal } from '../store/kept.ts';
import type { Account, User, World } from '../world.ts';
import { FUNS } from './funs.ts';
import { nobilityOf } from './nobility.ts';
import { once } from './once.ts';
import { createPlayer, findByName, findPlayer, userInfo } from './players.ts';
import { checkIdentity, identityOf, payForName, trialOf } from './realname.ts';
import { digest, hashPassword, isPassword, matches, newSecret } from './secrets.ts';
import { codesFor, countFailure, dropTicket, isLockedOut, issueCode, issueTicket, seeTicket, takeCode } from './tickets.ts';

export const WRONG_CODE = refuse(3, '验证码错误或已过期');
export const UNFIT_PASSWORD = refuse(4, '密码须为6到16位，不能包含空格');
const NO_GUEST = refuse(8, '该账号已是正式账号，无需升级');

export const sendCode = (world: World, purpose: string, to: string): Answer =>
  issueCode(world.tickets, purpose, to, world.now()) ? {} : refuse(6, '验证码发送过于频繁，请稍后再试');

/**
 * Removes only the keys of the stored token. The "wechat:" key stays, so signInByWechat still
 * finds the same account afterwards.
 */
const dropWechatToken = (player: Account): void => {
  player.keys = player.keys.filter(key => !key.startsWith('verify:'));
};
/** Signs the player out everywhere. All sessions and tokens of the account become invalid. */
export function signOut(world: World, player: Account): void {
  player.session = player.access = '';
  dropWechatToken(player);
  // The link is looked up when the callback runs, not now, and a player without a link is skipped.
  world.store.afterwards(() => world.links.get(player.user.id)?.drop());
}

/**
 * Remembers how the latest login was made. signIn writes both flags, signOutElsewhere reads
 * byWechat and dropDevice reads byPassword.
 */
const newest = personal('newest login', () => ({ byWechat: false, byPassword: false }));

/** Signs the player out on all other devices. The current session continues, also after a restart. */
export function signOutElsewhere(player: Account): void {
  player.access = '';
  // signInByWechat leaves one "verify:" key at a time, so after a WeChat login the remaining key
  // belongs to that login and is kept. After any other login it belongs to an earlier one and is
  // dropped.
  if (!newest(player.user).byWechat) dropWechatToken(player);
}

/** Starts a new session for the player. The previous one ends. */
function signIn(world: World, player: Account, { wechatToken = '', byPassword = false } = {}): Answer<Login> {
  // This comes before anything is changed, so a refused login replaces neither the session nor the
  // access token and leaves the newest login as recorded.
  if (player.frozen) return refuse(-100, '您的账号已被冻结，请联系客服。', { contacturl: '' });
  const { user } = player;
  const session = newSecret();
  const access = newSecret();
  // The account keeps only digests. The plain values exist just in this response, so they cannot
  // be looked up again later.
  player.session = digest(session);
  player.access = digest(access);
  // Each login overwrites both flags. If a guest signs in with a password and then with the
  // device, byPassword is false again.
  Object.assign(newest(user), { byWechat: !!wechatToken, byPassword });
  // the hall only shows beans, so the chips of a reserved seat are turned into beans
  world.rooms.cashOut(user);
  return {
    session,
    servers: [{ host: world.host, port: world.port }],
    overseas: 0,
    exchange_card: user.exchange_card,
    noble_info: nobilityOf(world, user),
    user_info: userInfo(world, user, access),
    tamsu_info: {
      email: player.email ?? '',
      emailboxtime: player.emailTime,
      mobile: player.mobile ?? '',
      mobiletime: player.mobileTime,
      realnamelevel: world.realNameLevel,
      realnameinfo: identityOf(world, player),
      user: nameOf(player),
      userinfotime: player.nameTime,
      experienceinfo: trialOf(world, player),
      wxuserinfo: { verifytoken: wechatToken },
    },
    funs: FUNS,
  };
}

export const nameOf = (player: Account) => player.name ?? player.mobile ?? '';

/**
 * The kind stays readable in front, so that keys can be dropped by prefix, while the id is stored
 * as a digest. findByKey computes the key anew and compares strings, so the same id must give the
 * same digest each time.
 */
export const keyOf = (kind: string, id: string) => `${kind}:${digest(id)}`;
function findByKey(world: World, kind: string, id: string): Account | undefined {
  const key = keyOf(kind, id);
  return findPlayer(world, account => account.keys.includes(key));
}

/** Signs in with the id of another service. Creates a player at the first time. */
function signInBy(world: World, kind: string, id: string, wechatToken?: string): Answer<Login> {
  // Without this check, all requests with an empty id would lead to one key and share one account.
  if (!id) return refuse(2, '登录信息不完整，请重新登录');
  let player = findByKey(world, kind, id);
  if (!player) {
    player = createPlayer(world);
    // The key ties the id to the new account. Without it, the next login with the same id would
    // create another player.
    player.keys.push(keyOf(kind, id));
  }
  return signIn(world, player, { wechatToken });
}

function signInByPassword(world: World, name: string, password: string): Answer<Login> {
  // This is tested before the password, so even the right password is refused during a lockout.
  // Failures are counted by the name as it was entered.
  if (isLockedOut(world.tickets, name, world.now())) return refuse(4, '错误次数过多，请稍后再试');
  const player = findByName(world, name);
  // An unknown name, an account without a password and a wrong password all end in the same
  // answer, and each counts as a failure.
  if (player?.password && isPassword(password, player.password)) return signIn(world, player, { byPassword: true });
  countFailure(world.tickets, name, world.now());
  return refuse(5, '用户名或密码错误');
}

/**
 * A guest who has taken an account can still sign in with the device until the first login with the password has reached the
 * client. Before that, the player may not know that the password is valid.
 */
function dropDevice(world: World, { user }: { user: User }): void {
  // finishSignup leaves the device key in place. It is removed here only when the newest login
  // recorded by signIn was made with a password.
  if (!newest(user).byPassword) return;
  const player = world.accounts.get(user.id)!;
  player.keys = player.keys.filter(key => !key.startsWith('device:'));
}

/** Signs in with WeChat. The response contains a token for the next time. */
function signInByWechat(world: World, openId: string): Answer<Login> {
  // The token is made first because it is needed twice: plain in the response, and as a digest in
  // the account's keys.
  const token = newSecret();
  const answer = signInBy(world, 'wechat', openId, token);
  // signInBy returns only the answer and may have just created the player, so the account is
  // looked up again. If signInBy refused an empty id, nothing is found and no key is added.
  const player = findByKey(world, 'wechat', openId);
  // The new key replaces the old one, so the token from the previous WeChat login stops working.
  if (player) player.keys = [...player.keys.filter(key => !key.startsWith('verify:')), keyOf('verify', token)];
  return answer;
}

function signInByVerifyToken(world: World, token: string): Answer<Login> {
  const player = findByKey(world, 'verify', token);
  // The same token is handed back and its key stays, so it can be used repeatedly until a WeChat
  // login replaces it or signing out drops it.
  return player ? signIn(world, player, { wechatToken: token }) : refuse(6, '微信授权已过期，请重新授权');
}

function signInByAccess(world: World, userKey: string, token: string): Answer<Login> {
  // The token alone finds the account. A user key is optional, but if one is given it must be the
  // id of that account.
  const player = findPlayer(
    world,
    account => account.access && matches(token, account.access) && (!userKey || userKey === String(account.user.id)),
  );
  // signIn stores a new access token, so after a success the client must use the one from the
  // response next time.
  return player ? signIn(world, player) : refuse(6, '登录已失效，请重新登录');
}

/**
 * Both limits are included: lengths 6 and 16 pass, 5 and 17 fail. This must be tested on the plain
 * text, before hashing.
 */
export const isPasswordFit = (password: string) =>
  password.length >= 6 && password.length <= 16 && !CharsetUtil.hasSpecialChars(password);

function sendSignupCode(world: World, purpose: string, mobile: string): Answer {
  if (!CharsetUtil.isValidMobile(mobile)) return refuse(1, '请输入正确的手机号');
  // finishSignup repeats this test, because someone else may register the number before the
  // commit.
  if (findByName(world, mobile)) return refuse(2, '该手机号已被注册');
  return sendCode(world, purpose, mobile);
}

/**
 * What the ticket holds between the verify and commit requests.
 */
interface Signup {
  mobile: string;
  /**
   * Already hashed by provePhone, so the plain password never enters the ticket.
   */
  password: string;
  /** Id of the guest who gets this account, or 0 for a new player. */
  user: number;
}

/** Checks the code for the phone number. Number and password are kept in a ticket until the real name is given. */
function provePhone(
  world: World,
  purpose: string,
  mobile: string,
  password: string,
  code: string,
  user: number,
): Answer<PhoneProof> {
  // An unfit password is refused before takeCode is called, so the code is left as it was and can
  // be sent again with a better password.
  if (!isPasswordFit(password)) return UNFIT_PASSWORD;
  if (!takeCode(world.tickets, purpose, mobile, code, world.now())) return WRONG_CODE;
  const signup: Signup = { mobile, password: hashPassword(password), user };
  return { mobile, authcode: issueTicket(world.tickets, purpose, signup, world.now()) };
}

function finishSignup(
  world: World,
  purpose: string,
  values: { mobile: string; authcode: string; id: string; name: string },
  guest?: Account,
) {
  const signup = seeTicket<Signup>(world.tickets, purpose, values.authcode, world.now());
  // The ticket is bound to the number and to the guest who proved it. One issued for guest 42 is
  // refused for guest 43, and also for a plain registration, where the id counts as 0.
  if (!signup || signup.mobile !== values.mobile || signup.user !== (guest?.user.id ?? 0))
    return refuse(3, '注册信息已过期，请重新验证手机');
  if (findByName(world, signup.mobile)) return refuse(2, '该手机号已被注册');
  const identity = checkIdentity(world, values.id, values.name);
  if (!identity) return refuse(7, '姓名或身份证号有误，请核对后重试');
  // The ticket is dropped only after the last check. A mistyped name or id number can therefore be
  // corrected and sent with the same authcode.
  dropTicket(world.tickets, values.authcode);
  // No refusal follows from here on, so a failed commit leaves no empty account behind.
  const player = guest ?? createPlayer(world);
  // An identity that the guest has given before is kept. The newly entered one still had to pass
  // the check above.
  player.identity ??= identity;
  payForName(world, player, true);
  player.mobile = signup.mobile;
  player.mobileTime = inSeconds(world.time());
  // Copied as it is; hashing it a second time would make the later password check fail.
  player.password = signup.password;
  return {};
}

/** Whether the account has its own login. Its phone and password can then only be changed with the safety checks. */
const isFull = ({ mobile, email, password }: Account) => !!(mobile || email || password);

const miniGameLogin = openRequest({ code: 'text' }, (world, { code }) => signInBy(world, 'mini', code));

const COMMIT = { mobile: 'text', authcode: 'text', id: 'text', name: 'text' } as const;
const PROOF = { mobile: 'text', password: 'text', verifycode: 'text' } as const;

/**
 * Registration uses openRequest and has no player, while the upgrade uses request and gets the
 * guest who is signed in. The upgrade tests isFull at both verify and commit, since the account
 * may have changed in between. A guest login with ignoreCreation refuses an unknown device instead
 * of creating a player. For Xiaomi, an empty miSession makes the id empty, which signInBy refuses.
 */
const requests: Requests = {
  'POST /app/login/xiaomi': openRequest({ miuId: 'text', miSession: 'text' }, (world, { miuId, miSession }) =>
    signInBy(world, 'vendor', miSession && miuId),
  ),
  'POST /app/login/guest': openRequest({ deviceId: 'text', ignoreCreation: 'int?' }, (world, { deviceId, ignoreCreation }) =>
    ignoreCreation && !findByKey(world, 'device', deviceId) ? refuse(24, '游客登录已关闭') : signInBy(world, 'device', deviceId),
  ),
  'POST /app/login/baidu/mini/code': miniGameLogin,
  'POST /app/login/baidu/mini/data': miniGameLogin,
  'POST /app/login': openRequest({ user: 'text', password: 'text' }, (world, { user, password }) =>
    signInByPassword(world, user, password),
  ),
  'POST /app/login/wechat/refresh-token': openRequest(
    { openId: 'text', refreshToken: 'text' },
    (world, { openId, refreshToken }) => (refreshToken ? signInByWechat(world, openId) : refuse(2, '微信授权失败，请稍后重试。')),
  ),
  'POST /app/login/wechat/verify-token': openRequest({ verifyToken: 'text' }, (world, { verifyToken }) =>
    signInByVerifyToken(world, verifyToken),
  ),
  'GET /smallgame/login/v1': openRequest({ userkey: 'text', usertoken: 'text' }, (world, { userkey, usertoken }) =>
    signInByAccess(world, userkey, usertoken),
  ),
  'GET /app/account/register/code': openRequest({ mobile: 'text' }, (world, { mobile }) =>
    sendSignupCode(world, 'register', mobile),
  ),
  'POST /app/account/register/verify': once(
    openRequest(PROOF, (world, { mobile, password, verifycode }) =>
      provePhone(world, 'register', mobile, password, verifycode, 0),
    ),
  ),
  'POST /app/account/register/commit': once(openRequest(COMMIT, (world, values) => finishSignup(world, 'register', values))),
  'GET /app/account/upgrade/code': openRequest({ mobile: 'text' }, (world, { mobile }) =>
    sendSignupCode(world, 'upgrade', mobile),
  ),
  'POST /app/account/upgrade/verify': once(
    request(PROOF, (world, player, { mobile, password, verifycode }) =>
      isFull(player) ? NO_GUEST : provePhone(world, 'upgrade', mobile, password, verifycode, player.user.id),
    ),
  ),
  'POST /app/account/upgrade/commit': once(
    request(COMMIT, (world, player, values) => (isFull(player) ? NO_GUEST : finishSignup(world, 'upgrade', values, player))),
  ),
};

export const logins: Feature = {
  name: 'Logins',
  requests,
  hears: { login: dropDevice },
  commands: {
    code: {
      does: 'Shows the verification codes for a phone number or email address',
      args: { to: '13800138000' },
      run: (world, { to }) => codesFor(world.tickets, to ?? '').join('\n'),
    },
    freeze: {
      does: 'Freezes an account, or ends this with on=0',
      args: { user: '', on: '1' },
      run(world, args) {
        const player = choose(world, args);
        // Only "0" ends the freeze; on=no, for example, freezes the account.
        player.frozen = args.on !== '0';
        // signIn refuses frozen players but does not end a running session, so that is done here.
        // Ending the freeze restores no session; the player has to sign in again.
        if (player.frozen) signOut(world, player);
        return `${player.user.nick} is ${player.frozen ? 'frozen' : 'free'}.`;
      },
    },
  },
};
