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

/** Who is logged in, and what the account dialogs of this run have reached. */
class Account extends Model {
  /** The player's id; it follows `myUserInfo`. */
  myId = -1;
  session = '';
  overseas = 1;
  /** The raw answer of the last login. */
  loginInfo: Partial<Login> | null = null;
  level = 0;
  bAutoLogin = false;
  /** The account logged in elsewhere: the next hall says so. */
  repeatLogin = false;
  /** From then until the next login the experience time stands still. */
  repeatLoginStauts = false;

  /** The name that the login form opens with. */
  nameToLogIn = '';
  /** The account being registered or upgraded; it logs in when that succeeds. */
  registAccountInfo = { userName: '', password: '' };
  /** The proven phone of a registration or upgrade, for the real-name step. */
  accountInfo = { telNum: '', authcode: '', type: ENUM_REALNAME_TYPE.kRealNameUnknow };

  realNameInfo: KKREALNAMEINFO | null = null;
  realNameAwardInfo: Record<string, number> | null = null;
  /** The name came with a new account: the next hall claims its award. */
  claimsNameAward = false;
  /** The activity that the link to the real-name reward named. */
  realNameActivityId = -1;
  experienceModelInfo = new EXPERIENCRMODELINFO();
  /** Experience time that was left at the last report to the server. */
  experienceLastCheckTime = 0;

  // Account safety: each step leaves here what the next one sends.
  safetyAction = ENUM_SAFETY_ACTION.kSafetyActionUnknown;
  safetyToken = '';
  verifyToken = '';
  safetyType = ENUM_SAFETY_TYPE.kSafetyTypeUnknown;
  verifyTyp = ENUM_SAFETY_VERIFYTYPE.kSafetyVerifyTypeUnknown;
  resetInfo = new RESETINFO();
  authCode: string | number = -1;
  /** The new password of a reset under way. */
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
  /** Replace the whole record, so that `myId` follows. */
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

  /** What the vendor's sign-in knows of the player's name. @unused */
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
