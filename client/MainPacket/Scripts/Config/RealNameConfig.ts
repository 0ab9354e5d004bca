import { AppProfile } from '../Core/AppProfile.ts';
import { ENUM_PAY_REALNAME_RESULT } from '../Core/BaseDef.ts';
import { AccountModel } from '../Models/AccountModel.ts';
import { BaseModel } from '../Models/BaseModel.ts';
import { OnlineParams } from '../OnlineParams.ts';
import { device } from '../Util/Bridge/device.ts';

const { kNeedRealName, kNeedNotRealName, kNeedUpgrade } = ENUM_PAY_REALNAME_RESULT;

const asksOnPay = (rules: { needRealNameOnPay(flag: boolean): boolean }): boolean =>
  rules.needRealNameOnPay(false) || rules.needRealNameOnPay(true);

/** Decides when players must enter their real name. It depends on the server's level or, if that is 0, on remote variables. */
export const RealNameConfig = {
  checkPayRealName(): ENUM_PAY_REALNAME_RESULT {
    if (device.hasWebBridge) return kNeedNotRealName;
    if (BaseModel.hasNewRealName())
      return AccountModel.isRealNameAuthed() || !asksOnPay(BaseModel) ? kNeedNotRealName : kNeedRealName;
    if (!AppProfile.isAccountEnabled() || AccountModel.isRealNameAuthed() || BaseModel.isWeChatLogin()) return kNeedNotRealName;
    if (OnlineParams.needUpgradeAccount()) return kNeedUpgrade;
    return asksOnPay(OnlineParams) ? kNeedRealName : kNeedNotRealName;
  },

  checkLoginRealName(): boolean {
    if (device.hasWebBridge || AccountModel.isRealNameAuthed()) return false;
    if (BaseModel.hasNewRealName()) return BaseModel.isPopRealName();
    return OnlineParams.needRealNameOnLogin() && AppProfile.isAccountEnabled() && !BaseModel.isWeChatLogin();
  },

  /** Whether the player is a guest, but this build doesn't allow guests. */
  checkShowGuestHint: (): boolean =>
    !device.hasWebBridge && BaseModel.isGuestLogin() && !AppProfile.isCustomizedVersion() && !AppProfile.isCooperativeVersion(),

  /** Whether the player has been verified as a minor. */
  checkShowNonageHint: (): boolean =>
    !device.hasWebBridge && AccountModel.isRealNameAuthed() && AccountModel.realNameInfo?.adult === false,

  /** Whether the hall may show its pop-ups. */
  checkEnterGame(): boolean {
    if (AccountModel.isExperienceModel()) return false;
    return !RealNameConfig.checkShowGuestHint() && !RealNameConfig.checkShowNonageHint() && !RealNameConfig.checkLoginRealName();
  },

  /** Whether the hall may send the player back to an interrupted game. */
  checkForceEnterGame(): boolean {
    if (AccountModel.isExperienceModel() && AccountModel.experienceModelInfo.liftTime <= 0) return false;
    if (RealNameConfig.checkShowGuestHint() || RealNameConfig.checkShowNonageHint()) return false;
    return AccountModel.isRealNameAuthed() || !BaseModel.isForceRealName();
  },
};
