import { escapeRich } from '#engine';
import { log } from '#platform';
import { AppProfile } from '../../../Core/AppProfile.ts';
import {
  E_FROZEN_ID,
  ENUM_ID_DIALOG,
  ENUM_LOGIN_COMMIN_HINT_TYPE,
  ENUM_SELF_LOCATION,
  KKACCOUNTINFO,
  LOCAL_GUEST_LOGIN_RECORD,
} from '../../../Core/BaseDef.ts';
import { BaseEvent } from '../../../Core/BaseEvent.ts';
import { dispatchEvent } from '../../../Event/EventWrapper.ts';
import { AccountModel } from '../../../Models/AccountModel.ts';
import { BaseModel } from '../../../Models/BaseModel.ts';
import { BaseStorageModel } from '../../../Models/BaseStorageModel.ts';
import { OnlineParams } from '../../../OnlineParams.ts';
import { PlatformUtil } from '../../../Util/PlatformUtil.ts';
import type { Heard } from '../../wire.ts';
import { isUnanswered } from '../unanswered.ts';
import { prompt } from './refusal.ts';
import type { Login, UserInfo } from './types.ts';

/** Response code if guests can't log in on this device. */
const GUESTS_CLOSED = 24;

interface Credentials {
  userName: string;
  password: string;
}

export const loginAnswers = {
  /** Handles the response of all logins. `credentials` is only set for a login with a password. */
  onLogin(answer: Heard<Login>, credentials?: Credentials): void {
    log(`ParseWebMsgProcess >>>  onLogin >>> ${answer.code}`);
    if (answer.code !== 0) {
      refused(answer);
      return;
    }
    const server = answer.servers?.[0];
    if (!server?.host || !server.port || !answer.user_info?.user_id) {
      unusable();
      return;
    }
    AccountModel.loginInfo = answer;
    if (credentials) remember(answer.user_info, credentials);
    // the listeners parse the response, connect to the game server, open the hall and store the type of login
    dispatchEvent(BaseEvent.EVT_LOGIN_COMPLETE);
    PlatformUtil.reportPageEvent('登录成功');
    agreeToNewestPolicy();
    const token = answer.tamsu_info?.wxuserinfo?.verifytoken;
    if (token && BaseModel.isWeChatLogin()) BaseStorageModel.weChatVerifyToken = token;
  },
};

function remember(user: UserInfo, { userName, password }: Credentials): void {
  const account = Object.assign(new KKACCOUNTINFO(), {
    avatar: user.avatar,
    avatarurl: user.avatarurl,
    tamsuId: user.tamsuid,
    nickName: user.nick,
    password,
    userId: user.user_id,
    userName,
  });
  BaseStorageModel.setRecordLogin(userName, password);
  BaseStorageModel.setCurLoginAccount(account);
  // the first automatic login has no type yet, so it doesn't change the list
  if (BaseModel.isCommonLogin()) BaseStorageModel.saveRecordAccountInfo(account);
}

function agreeToNewestPolicy(): void {
  const agreed = BaseStorageModel.agreeProVersion;
  const newest = OnlineParams.getAgreeProVersion();
  if (agreed !== 0 && !(agreed < newest)) return;
  BaseStorageModel.agreeProVersion = newest;
  PlatformUtil.setPrivacyVersion(BaseStorageModel.agreeProVersion);
}

/** Handles a response without a server or a user. An existing session continues. */
function unusable(): void {
  log('ParseWebMsgAccount >>> no server or user in the response');
  prompt('登录失败，请重新登录');
  if (BaseModel.myLocation === ENUM_SELF_LOCATION.start) dispatchEvent(BaseEvent.NTF_LOGIN_DIALOG, ENUM_ID_DIALOG.LOGINNOPRIVACY);
}

function refused(answer: Heard<Login>): void {
  const { code, reason = '' } = answer;
  log(`ParseWebMsgProcess >>> error code = ${code}`);
  const atStart = BaseModel.myLocation === ENUM_SELF_LOCATION.start;
  if (atStart) dispatchEvent(BaseEvent.NTF_LOGIN_DIALOG, ENUM_ID_DIALOG.LOGINNOPRIVACY);
  else if (!isUnanswered(answer)) dispatchEvent(BaseEvent.NTF_LOGIN_REFUSED);
  if (atStart && code === E_FROZEN_ID) showFrozen(answer);
  // only the start scene can show this error
  else if (atStart && code < 0 && !BaseModel.isPlayScene()) dispatchEvent(BaseEvent.VIEW_OPEN_COMMONERROR_START, reason);
  else if (code === GUESTS_CLOSED) {
    BaseStorageModel.devicesGuestLoginRecord = LOCAL_GUEST_LOGIN_RECORD.kNoExsitGuestLogin;
    if (!AppProfile.isCustomizedVersion() && AppProfile.isAccountEnabled())
      dispatchEvent(BaseEvent.NTF_SHOW_LOGIN_HINT_DIALOG, ENUM_LOGIN_COMMIN_HINT_TYPE.kNoGuestLogin);
  } else {
    const text = reason
      ? `<color=#ffffff>${escapeRich(reason)}</c>`
      : `<color=#ffffff>未知错误，请联系客服人员</c>\n<color=#fff956>(错误码=${code})</color>`;
    dispatchEvent(BaseEvent.VIEW_OPEN_COMMONERROR, { text });
  }
}

/** Tells players that their account is frozen. They can open a web page with details or leave the game. */
function showFrozen({ reason, contacturl }: Heard<Login>): void {
  const quit = (): void => dispatchEvent(BaseEvent.NTF_QUIT_GAME);
  const change = (): void => {
    BaseStorageModel.forgetLoginType();
    quit();
  };
  dispatchEvent(BaseEvent.NTF_SHOW_COMMON_TIP, {
    text: reason,
    btnYellow: { txt: '切换账号', call: change },
    btnGreen: {
      txt: '查看详情',
      call: () => (contacturl ? PlatformUtil.openURL(contacturl) : prompt('该功能暂未开放，请切换账号试试吧！')),
    },
    closeCall: quit,
  });
}
