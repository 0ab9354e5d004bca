/*
 * Protects changes to an account's phone, email, password and user name with tickets, and replaces
 * forgotten passwords. The pre-check issues a 'check' ticket, which a code sent to the account's
 * own phone or email turns into a 'leave' ticket; an account with neither gets the leave at once.
 * The leave names one player and one action, and the request that carries out the action uses it
 * up. Recovery has its own path without a logged-in player: a code gives a ticket, and the ticket
 * allows a new password.
 */
import {
  ENUM_SAFETY_ACTION as ACTION,
  ENUM_SAFETY_VERIFYTYPE as CHANNEL,
  ENUM_SAFETY_TYPE as RESULT,
} from '#main/Core/BaseEnums';
import type { EmailBound, MobileBound, Precheck, Recovery, SafetyLeave } from '#main/Net/Web/Account/types';
import { CharsetUtil } from '#main/Util/CharsetUtil';
import { inSeconds } from '../dates.ts';
import type { Feature } from '../feature.ts';
import { type Answer, openRequest, type Requests, refuse, request } from '../net/requests.ts';
import type { Account, World } from '../world.ts';
import { isPasswordFit, nameOf, sendCode, signOut, signOutElsewhere, UNFIT_PASSWORD, WRONG_CODE } from './logins.ts';
import { once } from './once.ts';
import { findByName } from './players.ts';
import { hashPassword } from './secrets.ts';
import { dropTicket, issueTicket, seeTicket, takeCode } from './tickets.ts';

/** Permission for one protected action, such as a new password. */
interface Leave {
  /**
   * The player who asked for the ticket. It is compared at each use, so a token is of no use to
   * another account.
   */
  user: number;
  /**
   * Taken over from the pre-check, so a leave for one action isn't accepted for another. 'check'
   * tickets have the same shape, but there the target is the address that received the code.
   */
  action: number;
  /** Phone number or email address to bind. */
  target?: string;
}

const TAKEN = refuse(2, '已被其他账号绑定');
const NO_LEAVE = refuse(9, '安全验证已过期，请重新验证');

const isEmail = (text: string) => text.length <= 64 && /^[\w.%+-]+@[\w-]+(\.[\w-]+)+$/.test(text);

/**
 * Only looks at the ticket and doesn't use it up. A missing ticket, another player's ticket and a
 * wrong action all give undefined.
 */
function leaveFor(world: World, player: Account, token: string, ...actions: number[]): Leave | undefined {
  const leave = seeTicket<Leave>(world.tickets, 'leave', token, world.now());
  return leave?.user === player.user.id && actions.includes(leave.action) ? leave : undefined;
}

/** Runs an action that needs permission. The permission ends when the action succeeds. */
function withLeave<T extends object>(
  world: World,
  player: Account,
  token: string,
  actions: number[],
  act: (leave: Leave) => Answer<T>,
): Answer<T> {
  const leave = leaveFor(world, player, token, ...actions);
  if (!leave) return NO_LEAVE;
  const answer = act(leave);
  // A refusal carries a code and keeps the permission, so a player who mistyped something can try
  // again with the same token.
  if (!('code' in answer)) dropTicket(world.tickets, token);
  return answer;
}

function sendBindCode(world: World, player: Account, token: string, target: string, actions: number[]): Answer {
  const leave = leaveFor(world, player, token, ...actions);
  if (!leave) return NO_LEAVE;
  // The search includes the player's own account, so an address that is already bound here is
  // refused too.
  if (findByName(world, target)) return TAKEN;
  // The bind request has no address among its parameters and takes it from here. If the player
  // asks for a code for another address, that one replaces the first.
  leave.target = target;
  return sendCode(world, 'bind', target);
}

/**
 * Binding a first number and changing it share the same requests, so a leave for either action
 * will do.
 */
const BIND_MOBILE = [ACTION.kSafetyActionBindMobile, ACTION.kSafetyActionModifyMobile];
const BIND_EMAIL = [ACTION.kSafetyActionBindEmail];

/** Identifies the account and its current password, so that a recovery becomes invalid when the password changes. */
const recoveryOf = ({ user, password }: Account): string => `${user.id} ${password}`;

/** Replaces a forgotten password, either by phone or by email. */
function recovery(channel: 'mobile' | 'email', numberKey: string): Requests {
  const key = { [channel]: 'text' } as Record<typeof channel, 'text'>;
  // findByName also matches user names and the other channel. The comparison makes sure that the
  // address belongs to this channel, so an email address finds nobody in the requests for phones.
  const owner = (world: World, address: string) => {
    const player = findByName(world, address);
    return player?.[channel] === address ? player : undefined;
  };
  return {
    [`POST /app/account/pwd-find/${channel}/code`]: openRequest(key, (world, values) => {
      // The response is the same for an unknown address, so that it doesn't reveal who has an account.
      return sendCode(world, owner(world, values[channel]) ? 'recover' : 'nobody', values[channel]);
    }),
    [`POST /app/account/pwd-find/${channel}/verify`]: once(
      openRequest({ ...key, verifycode: 'text' }, (world, values): Answer<Recovery> => {
        const player = owner(world, values[channel]);
        // An unknown address gets the same refusal as a wrong code, so this step doesn't reveal
        // accounts either.
        if (!takeCode(world.tickets, 'recover', values[channel], values.verifycode, world.now()) || !player) return WRONG_CODE;
        const authcode = issueTicket(world.tickets, 'recover', recoveryOf(player), world.now());
        return { user: nameOf(player), userid: player.user.id, [numberKey]: values[channel], authcode };
      }),
    ),
    [`POST /app/account/pwd-find/${channel}/reset`]: once(
      openRequest({ ...key, newpwd: 'text', authcode: 'text' }, (world, values) => {
        const player = owner(world, values[channel]);
        const proven = seeTicket<string>(world.tickets, 'recover', values.authcode, world.now());
        // The ticket holds the id and the old password hash. Once a different hash is stored, here
        // or by a normal password change, it no longer matches, so it needs no dropTicket.
        if (!player || proven !== recoveryOf(player)) return NO_LEAVE;
        if (!isPasswordFit(values.newpwd)) return UNFIT_PASSWORD;
        player.password = hashPassword(values.newpwd);
        // Nobody is logged in during a recovery, so there is no current session to keep, unlike in
        // the password change below.
        signOut(world, player);
        return {};
      }),
    ),
  };
}

/**
 * Requests that use up a code or a ticket are wrapped in `once`, so that a lost response can be
 * fetched again. The pre-check and the requests for codes are not wrapped, so a repeat runs them
 * anew.
 */
const requests: Requests = {
  'POST /app/account/safety/pre-check': request({ action: 'int' }, (world, player, { action }): Answer<Precheck> => {
    // This relies on the enum: the protected actions must lie between these two values.
    if (action < ACTION.kSafetyActionBindMobile || action > ACTION.kSafetyActionSetupRefId) return refuse(1, '暂不支持该操作');
    const leave: Leave = { user: player.user.id, action };
    return player.mobile || player.email
      ? { safetytype: RESULT.kSafetyTypeNeedVerify, verifytoken: issueTicket(world.tickets, 'check', leave, world.now()) }
      : { safetytype: RESULT.kSafetyTypePassed, safetytoken: issueTicket(world.tickets, 'leave', leave, world.now()) };
  }),
  'GET /app/account/safety/code': request(
    { verifytype: 'int', verifytoken: 'text' },
    (world, player, { verifytype, verifytoken }) => {
      const check = seeTicket<Leave>(world.tickets, 'check', verifytoken, world.now());
      // Any type other than email means the phone. If the account lacks the chosen address, the
      // request is refused.
      const target = verifytype === CHANNEL.kSafetyVerifyTypeEmail ? player.email : player.mobile;
      if (check?.user !== player.user.id || !target) return NO_LEAVE;
      // The verification checks the code against this address. Without it, that step refuses, so a
      // code must be requested first.
      check.target = target;
      return sendCode(world, 'safety', target);
    },
  ),
  'POST /app/account/safety/verify': once(
    request({ verifytoken: 'text', verifycode: 'text' }, (world, player, { verifytoken, verifycode }): Answer<SafetyLeave> => {
      const check = seeTicket<Leave>(world.tickets, 'check', verifytoken, world.now());
      if (check?.user !== player.user.id || !check.target) return NO_LEAVE;
      if (!takeCode(world.tickets, 'safety', check.target, verifycode, world.now())) return WRONG_CODE;
      // Dropped only after the right code, so a wrong one can be corrected, but one check gives
      // only one leave.
      dropTicket(world.tickets, verifytoken);
      // A new object without a target: the address that was just verified must not pass for one to
      // bind.
      const leave: Leave = { user: player.user.id, action: check.action };
      return { action: check.action, safetytoken: issueTicket(world.tickets, 'leave', leave, world.now()) };
    }),
  ),
  'GET /app/account/bind/mobile/code': request(
    { mobile: 'text', safetytoken: 'text' },
    (world, player, { mobile, safetytoken }) =>
      CharsetUtil.isValidMobile(mobile)
        ? sendBindCode(world, player, safetytoken, mobile, BIND_MOBILE)
        : refuse(1, '请输入正确的手机号'),
  ),
  'GET /app/account/bind/email/code': request({ email: 'text', safetytoken: 'text' }, (world, player, { email, safetytoken }) =>
    isEmail(email) ? sendBindCode(world, player, safetytoken, email, BIND_EMAIL) : refuse(1, '邮箱格式不正确'),
  ),
  'GET /app/account/bind/mobile': once(
    request({ verifycode: 'text', safetytoken: 'text' }, (world, player, { verifycode, safetytoken }) =>
      withLeave(world, player, safetytoken, BIND_MOBILE, ({ target = '' }): Answer<MobileBound> => {
        if (!takeCode(world.tickets, 'bind', target, verifycode, world.now())) return WRONG_CODE;
        // Checked again, because another account may have bound the number since the code was
        // sent.
        if (findByName(world, target)) return TAKEN;
        player.mobile = target;
        player.mobileTime = inSeconds(world.time());
        return { mobile: target, time: player.mobileTime };
      }),
    ),
  ),
  'GET /app/account/bind/email': once(
    request({ verifycode: 'text', safetytoken: 'text' }, (world, player, { verifycode, safetytoken }) =>
      withLeave(world, player, safetytoken, BIND_EMAIL, ({ target = '' }): Answer<EmailBound> => {
        if (!takeCode(world.tickets, 'bind', target, verifycode, world.now())) return WRONG_CODE;
        if (findByName(world, target)) return TAKEN;
        player.email = target;
        player.emailTime = inSeconds(world.time());
        return { email: target, time: player.emailTime };
      }),
    ),
  ),
  'POST /app/account/unbind/email': once(
    request({ safetytoken: 'text' }, (world, player, { safetytoken }) =>
      withLeave(world, player, safetytoken, [ACTION.kSafetyActionUnbindEmail], () => {
        // From now on findByName no longer finds this account by the address, so another one can
        // bind it.
        player.email = undefined;
        return {};
      }),
    ),
  ),
  'POST /app/account/modify/password': once(
    request({ safetytoken: 'text', password: 'text' }, (world, player, { safetytoken, password }) =>
      withLeave(world, player, safetytoken, [ACTION.kSafetyActionModifyPassword], () => {
        if (!isPasswordFit(password)) return UNFIT_PASSWORD;
        player.password = hashPassword(password);
        signOutElsewhere(player);
        return {};
      }),
    ),
  ),
  // The permission is sufficient. The password in the request may be outdated.
  'POST /app/account/setup/ref-id': once(
    request({ safetytoken: 'text', refid: 'text' }, (world, player, values) =>
      withLeave(world, player, values.safetytoken, [ACTION.kSafetyActionSetupRefId], () => {
        if (player.name) return refuse(1, '用户名只能设置一次');
        if (!CharsetUtil.validateStrictUserName(values.refid)) return refuse(2, '用户名须以字母开头，由6到18位字母和数字组成');
        // The search covers phone numbers and email addresses as well as user names, since
        // findByName accepts any of them to identify an account.
        if (findByName(world, values.refid)) return refuse(3, '该用户名已被使用');
        player.name = values.refid;
        player.nameTime = inSeconds(world.time());
        return {};
      }),
    ),
  ),
  ...recovery('mobile', 'telnum'),
  ...recovery('email', 'email'),
};

export const safety: Feature = { name: 'Account safety', requests };
