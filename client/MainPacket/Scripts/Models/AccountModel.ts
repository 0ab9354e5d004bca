import {
  ENUM_REALNAME_STATUS,
  ENUM_REALNAME_TYPE,
  ENUM_SAFETY_ACTION,
  ENUM_SAFETY_TYPE,
  ENUM_SAFETY_VERIFYTYPE,
  EXPERIENCRMODELINFO,
  type KKREALNAMEINFO,
  KKUSERINFO,
  RESETINFO,
} from '../Core/BaseDef.ts';
import { asksRealNames } from '../Core/buildKind.ts';
import type { Login } from '../Net/Web/Account/types.ts';
import { BaseModel } from './BaseModel.ts';
import { Model } from './Model.ts';

/** The player who is logged in, and the state of the account dialogs. */
class Account extends Model {
  /** The player's id. It is updated by `myUserInfo`. */
  myId = -1;
  session = '';
  overseas = 1;
  /** The unchanged response of the last login. */
  loginInfo: Partial<Login> | null = null;
  level = 0;
  bAutoLogin = false;
  /** The account has logged in on another device. The hall shows a message about it. */
  repeatLogin = false;
  /** Like `repeatLogin`, but stays true until the next login. The trial time is paused meanwhile. */
  repeatLoginStauts = false;

  /** The name that the login form shows when it opens. */
  nameToLogIn = '';
  /** The account that is being registered or upgraded. It is logged in afterwards. */
  registAccountInfo = { userName: '', password: '' };
  /** The verified phone number of a registration or upgrade, for the real-name form. */
  accountInfo = { telNum: '', authcode: '', type: ENUM_REALNAME_TYPE.kRealNameUnknow };

  realNameInfo: KKREALNAMEINFO | null = null;
  realNameAwardInfo: Record<string, number> | null = null;
  /** The player has entered a real name for a new account, so the hall claims the reward for it. */
  claimsNameAward = false;
  /** The activity that shows the real-name reward. */
  realNameActivityId = -1;
  experienceModelInfo = new EXPERIENCRMODELINFO();
  /** Remaining trial time at the last report to the server. */
  experienceLastCheckTime = 0;

  // Account safety: data of one step that the next one sends
  safetyAction = ENUM_SAFETY_ACTION.kSafetyActionUnknown;
  safetyToken = '';
  verifyToken = '';
  safetyType = ENUM_SAFETY_TYPE.kSafetyTypeUnknown;
  verifyTyp = ENUM_SAFETY_VERIFYTYPE.kSafetyVerifyTypeUnknown;
  resetInfo = new RESETINFO();
  authCode: string | number = -1;
  /** The new password, during a reset. */
  resetPWD = '';
  curModifyUserName = '';

  private _user = new KKUSERINFO();
  private _customAvatar = 1;
  private _vendorVerified = false;
  private _vendorAdult = true;

  override reset(): void {
    this.loginInfo = null;
    this.myId = -1;
    this.session = '';
    this.repeatLogin = false;
    this.repeatLoginStauts = false;
  }

  get myUserInfo(): KKUSERINFO {
    return this._user;
  }
  /** Set this instead of changing its fields, so that `myId` is updated, too. */
  set myUserInfo(user: KKUSERINFO) {
    this._user = user;
    this.myId = user.user_id;
  }

  isRealNameAuthed(): boolean {
    if (!asksRealNames()) return true;
    const status = this.realNameInfo?.status;
    return status === ENUM_REALNAME_STATUS.kRealNameCertifySubmitted || status === ENUM_REALNAME_STATUS.kRealNameCertifySuccess;
  }
  isExperienceModel(): boolean {
    if (!BaseModel.isForceRealName() || this.experienceModelInfo.status !== 0) return false;
    return BaseModel.isWeChatLogin() || BaseModel.isCommonLogin();
  }

  /** Stores whether the phone's vendor has verified the player's name. @unused */
  setSDKRealName(verified: boolean, adult: boolean): void {
    this._vendorVerified = verified;
    this._vendorAdult = adult;
  }
  getSDKRealName = (): boolean => this._vendorVerified;
  getSDKRealNameAdult = (): boolean => this._vendorAdult;

  getCustomAvatar = (): number => this._customAvatar;
  setCustomAvatar(value: number): void {
    this._customAvatar = value;
  }
}

export const AccountModel = new Account();
