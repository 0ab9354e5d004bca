import { ENUM_REALNAME_STATUS, EXPERIENCRMODELINFO, type KKREALNAMEINFO, KKUSERINFO } from '../Core/BaseDef.ts';
import { BaseModel } from './BaseModel.ts';
import { Model } from './Model.ts';

/** Who is logged in. */
class Account extends Model {
  myId = -1;
  session = '';
  overseas = 1;
  /** The raw answer of the last login. */
  loginInfo: any = null;
  level = 0;
  realNameInfo: KKREALNAMEINFO | null = null;
  experienceModelInfo = new EXPERIENCRMODELINFO();
  private _user = new KKUSERINFO();
  private _customAvatar = 1;

  get myUserInfo(): KKUSERINFO {
    return this._user;
  }
  /** Replace the whole record, so that `myId` follows. */
  set myUserInfo(user: KKUSERINFO) {
    this._user = user;
    this.myId = user.user_id;
  }

  isRealNameAuthed(): boolean {
    const status = this.realNameInfo?.status;
    return status === ENUM_REALNAME_STATUS.kRealNameCertifySubmitted || status === ENUM_REALNAME_STATUS.kRealNameCertifySuccess;
  }
  isExperienceModel(): boolean {
    if (!BaseModel.isForceRealName() || this.experienceModelInfo.status !== 0) return false;
    return BaseModel.isWeChatLogin() || BaseModel.isCommonLogin();
  }

  getCustomAvatar = (): number => this._customAvatar;
  setCustomAvatar(value: number): void {
    this._customAvatar = value;
  }
}

export const AccountModel = new Account();
