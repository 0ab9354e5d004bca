import { FACES } from '#main/Config/Faces';
import {
  ENUM_SAFETY_ACTION as ACTION,
  ENUM_SAFETY_VERIFYTYPE as CHANNEL,
  ENUM_SAFETY_TYPE as RESULT,
} from '#main/Core/BaseEnums';
import { CharsetUtil } from '#main/Util/CharsetUtil';
import type { Feature } from '../feature.ts';
import { type Answer, openRequest, type Requests, refuse, request } from '../net/requests.ts';
import type { Account, World } from '../world.ts';
import { findByName, isPasswordFit, nameOf, WRONG_CODE } from './logins.ts';
import { hashPassword, isPassword } from './secrets.ts';
import { dropTicket, issueCode, issueTicket, seeTicket, takeCode } from './tickets.ts';

/** Leave for one action of one player. */
interface Leave {
  user: number;
  action: number;
  /** Phone or mail address that is being bound. */
  target?: string;
}

const NO_LEAVE = refuse(9, '安全验证已过期，请重新验证');

const isEmail = (text: string) => text.length <= 64 && /^[\w.%+-]+@[\w-]+(\.[\w-]+)+$/.test(text);

function leaveFor(world: World, player: Account, token: string, ...actions: number[]): Leave | undefined {
  const leave = seeTicket<Leave>(world.tickets, 'leave', token, world.now());
  return leave?.user === player.user.id && actions.includes(leave.action) ? leave : undefined;
}

/** Runs an action that needs leave, and uses the leave up when it succeeds. */
function withLeave(world: World, player: Account, token: string, actions: number[], act: (leave: Leave) => Answer): Answer {
  const leave = leaveFor(world, player, token, ...actions);
  if (!leave) return NO_LEAVE;
  const answer = act(leave);
  if (!('code' in answer)) dropTicket(world.tickets, token);
  return answer;
}

function sendBindCode(world: World, player: Account, token: string, target: string, actions: number[]): Answer {
  const leave = leaveFor(world, player, token, ...actions);
  if (!leave) return NO_LEAVE;
  if (findByName(world, target)) return refuse(2, '已被其他账号绑定');
  leave.target = target;
  issueCode(world.tickets, 'bind', target, world.now());
  return {};
}

const BIND_MOBILE = [ACTION.kSafetyActionBindMobile, ACTION.kSafetyActionModifyMobile];
const BIND_EMAIL = [ACTION.kSafetyActionBindEmail];
const seconds = (world: World) => Math.floor(world.now() / 1000);

/** The way back to a forgotten password, the same by phone and by mail. */
function recovery(channel: 'mobile' | 'email', numberKey: string): Requests {
  const key = { mobile: 'text', email: 'text' } as const;
  const owner = (world: World, address: string) => {
    const player = findByName(world, address);
    return player?.[channel] === address ? player : undefined;
  };
  return {
    [`POST /app/account/pwd-find/${channel}/code`]: openRequest(key, (world, values) => {
      // The answer is the same for an unknown address: it tells nobody who plays here.
      if (owner(world, values[channel])) issueCode(world.tickets, 'recover', values[channel], world.now());
      return {};
    }),
    [`POST /app/account/pwd-find/${channel}/verify`]: openRequest({ ...key, verifycode: 'text' }, (world, values) => {
      const player = owner(world, values[channel]);
      if (!takeCode(world.tickets, 'recover', values[channel], values.verifycode, world.now()) || !player) return WRONG_CODE;
      const authcode = issueTicket(world.tickets, 'recover', player.user.id, world.now());
      return { user: nameOf(player), userid: player.user.id, [numberKey]: values[channel], authcode };
    }),
    [`POST /app/account/pwd-find/${channel}/reset`]: openRequest(
      { ...key, newpwd: 'text', authcode: 'text' },
      (world, values) => {
        const player = owner(world, values[channel]);
        const proven = seeTicket<number>(world.tickets, 'recover', values.authcode, world.now());
        if (!player || proven !== player.user.id) return NO_LEAVE;
        if (!isPasswordFit(values.newpwd)) return refuse(4, '密码须为6到16位，不能包含空格');
        dropTicket(world.tickets, values.authcode);
        player.password = hashPassword(values.newpwd);
        player.session = '';
        return {};
      },
    ),
  };
}

const requests: Requests = {
  'POST /app/account/safety/pre-check': request({ action: 'int' }, (world, player, { action }) => {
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
      const target = verifytype === CHANNEL.kSafetyVerifyTypeEmail ? player.email : player.mobile;
      if (check?.user !== player.user.id || !target) return NO_LEAVE;
      check.target = target;
      issueCode(world.tickets, 'safety', target, world.now());
      return {};
    },
  ),
  'POST /app/account/safety/verify': request(
    { verifytoken: 'text', verifycode: 'text' },
    (world, player, { verifytoken, verifycode }) => {
      const check = seeTicket<Leave>(world.tickets, 'check', verifytoken, world.now());
      if (check?.user !== player.user.id || !check.target) return NO_LEAVE;
      if (!takeCode(world.tickets, 'safety', check.target, verifycode, world.now())) return WRONG_CODE;
      dropTicket(world.tickets, verifytoken);
      const leave: Leave = { user: player.user.id, action: check.action };
      return { action: check.action, safetytoken: issueTicket(world.tickets, 'leave', leave, world.now()) };
    },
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
  'GET /app/account/bind/mobile': request(
    { verifycode: 'text', safetytoken: 'text' },
    (world, player, { verifycode, safetytoken }) =>
      withLeave(world, player, safetytoken, BIND_MOBILE, ({ target = '' }) => {
        if (!takeCode(world.tickets, 'bind', target, verifycode, world.now())) return WRONG_CODE;
        player.mobile = target;
        player.mobileTime = seconds(world);
        return { mobile: target, time: player.mobileTime };
      }),
  ),
  'GET /app/account/bind/email': request(
    { verifycode: 'text', safetytoken: 'text' },
    (world, player, { verifycode, safetytoken }) =>
      withLeave(world, player, safetytoken, BIND_EMAIL, ({ target = '' }) => {
        if (!takeCode(world.tickets, 'bind', target, verifycode, world.now())) return WRONG_CODE;
        player.email = target;
        player.emailTime = seconds(world);
        return { email: target, time: player.emailTime };
      }),
  ),
  'POST /app/account/unbind/email': request({ safetytoken: 'text' }, (world, player, { safetytoken }) =>
    withLeave(world, player, safetytoken, [ACTION.kSafetyActionUnbindEmail], () => {
      player.email = undefined;
      return {};
    }),
  ),
  'POST /app/account/modify/password': request(
    { safetytoken: 'text', password: 'text' },
    (world, player, { safetytoken, password }) =>
      withLeave(world, player, safetytoken, [ACTION.kSafetyActionModifyPassword], () => {
        if (!isPasswordFit(password)) return refuse(4, '密码须为6到16位，不能包含空格');
        player.password = hashPassword(password);
        return {};
      }),
  ),
  'POST /app/account/setup/ref-id': request({ safetytoken: 'text', password: 'text', refid: 'text' }, (world, player, values) =>
    withLeave(world, player, values.safetytoken, [ACTION.kSafetyActionSetupRefId], () => {
      if (player.name) return refuse(1, '用户名只能设置一次');
      if (!player.password || !isPassword(values.password, player.password)) return refuse(5, '密码错误，请重新登录后再试');
      if (!CharsetUtil.validateStrictUserName(values.refid)) return refuse(2, '用户名须以字母开头，由6到18位字母和数字组成');
      if (findByName(world, values.refid)) return refuse(3, '该用户名已被使用');
      player.name = values.refid;
      player.nameTime = seconds(world);
      return {};
    }),
  ),
  ...recovery('mobile', 'telnum'),
  ...recovery('email', 'email'),
  'POST /app/user-info/modify/gender': request({ gender: 'int' }, (_world, { user }, { gender }) => {
    if (gender !== 0 && gender !== 1 && gender !== 2) return refuse(1, '请选择性别');
    user.gender = gender;
    return { gender };
  }),
  'POST /app/user-info/modify/nick': request({ nick: 'text' }, (_world, { user }, { nick }) => {
    const width = [...nick].reduce((sum, char) => sum + (char > '\x7F' ? 2 : 1), 0);
    if (!width || width > 16 || CharsetUtil.hasSpecialChars(nick)) return refuse(1, '昵称长度或内容不符合要求');
    user.nick = nick;
    return { nick };
  }),
  'POST /app/user-info/modify/avatar': request({ avatar: 'text' }, (world, { user }, { avatar }) => {
    if (!FACES.includes(avatar)) return refuse(1, '头像不存在');
    user.avatar = avatar;
    user.avatarurl = `//${world.host}:${world.port}/${avatar}.jpg`;
    return { avatar, avatarurl: user.avatarurl };
  }),
};

export const safety: Feature = { name: 'Account safety', requests };
