/*
 * Handles the answers of registration, guest upgrade and real-name authentication, and those about
 * the trial and the real-name reward. Registration and upgrade share one path: a verified phone
 * number leads through `askRealName` to the real-name dialog, with number, code and type kept in
 * `AccountModel.accountInfo`; the commit answer then leads through `enterNewAccount` to a login
 * with `registAccountInfo`. The trial handlers drop failures silently, whereas the sign-up
 * handlers show the reason.
 */
import { RealNameConfig } from '../../../Config/RealNameConfig.ts';
import {
  ENUM_ID_DIALOG,
  ENUM_LOGIN_COMMIN_HINT_TYPE,
  ENUM_REALNAME_TYPE,
  KKADDPROPNUM,
  KKREALNAMEINFO,
} from '../../../Core/BaseDef.ts';
import { BaseEvent } from '../../../Core/BaseEvent.ts';
import { dispatchEvent } from '../../../Event/EventWrapper.ts';
import { AccountModel } from '../../../Models/AccountModel.ts';
import { PlatformUtil } from '../../../Util/PlatformUtil.ts';
import { CommonParser, fill } from '../../Commands/CommonParser.ts';
import type { Heard } from '../../wire.ts';
import { isRefused, prompt } from './refusal.ts';
import type { Identity, PhoneProof, RealNameClaim, RealNameReward, Trial } from './types.ts';

/** After the phone number was verified, asks for the real name. */
function askRealName(answer: Heard<PhoneProof>, form: ENUM_ID_DIALOG, type: ENUM_REALNAME_TYPE): void {
  if (isRefused(answer)) return;
  dispatchEvent(BaseEvent.NTF_LOGIN_DIALOG_REMOVE, form);
  AccountModel.accountInfo = { telNum: answer.mobile ?? '', authcode: answer.authcode ?? '', type };
  dispatchEvent(BaseEvent.NTF_LOGIN_DIALOG, ENUM_ID_DIALOG.REALNAME);
}

/** Logs in with the new account. */
function enterNewAccount(text: string, hadName = false): void {
  // players who had entered their name before have already had the reward
  AccountModel.claimsNameAward = !hadName;
  prompt(text);
  dispatchEvent(BaseEvent.NTF_LOGIN_DIALOG_REMOVE, ENUM_ID_DIALOG.REALNAME);
  // The commit answer isn't used for this login; name and password must already be in
  // `registAccountInfo`.
  dispatchEvent(BaseEvent.EVT_COMMON_LOGIN, AccountModel.registAccountInfo);
}

/**
 * Renames `freshtime` to `freshTime`; fields that are missing in the answer keep the defaults of
 * `KKREALNAMEINFO`. Without an answer, the spread of undefined adds nothing, so the result is all
 * defaults.
 */
export const toRealName = (answer?: Partial<Identity>): KKREALNAMEINFO =>
  fill(new KKREALNAMEINFO(), { ...answer, freshTime: answer?.freshtime });

const REWARD_REFUSED: Record<number, string> = {
  1: '奖励已经领取',
  2: '奖励发送失败',
  3: '奖励不存在',
  4: '您不满足奖励条件',
};

export const signupAnswers = {
  registerVerifyCode(answer: Heard): void {
    // A refusal ends the countdown even after a reason was shown, unlike in the handlers that use
    // `codeRefused`, which do one or the other.
    if (isRefused(answer)) dispatchEvent(BaseEvent.NTF_VERIFYCODE_COUNTDOWN_END);
    else prompt('验证码发送成功!');
  },
  registerValidate(answer: Heard<PhoneProof>): void {
    askRealName(answer, ENUM_ID_DIALOG.REGISTER, ENUM_REALNAME_TYPE.kRealNameRegister);
  },
  upgradeValidate(answer: Heard<PhoneProof>): void {
    askRealName(answer, ENUM_ID_DIALOG.UDGRAGE, ENUM_REALNAME_TYPE.kRealNameUpgrade);
  },
  registerCommit(answer: Heard): void {
    if (!isRefused(answer)) enterNewAccount('账号注册成功!');
  },
  upgradeCommit(answer: Heard): void {
    if (isRefused(answer)) return;
    // A guest whose real name is already verified passes true here, so `claimsNameAward` becomes
    // false before the login starts.
    enterNewAccount('游客账号升级成功!', AccountModel.isRealNameAuthed());
    dispatchEvent(BaseEvent.NTF_CREATE_ACCOUNT_SAFT_DIALOG);
  },

  realName(answer: Heard<Identity>): void {
    if (isRefused(answer)) return;
    AccountModel.realNameInfo = toRealName(answer);
    dispatchEvent(BaseEvent.NTF_REALNAME_DIALOG_REMOVE);
    dispatchEvent(BaseEvent.NTF_CREATE_ACCOUNT_SAFT_DIALOG);
    prompt('实名认证成功');
    // Asked after `realNameInfo` is stored and before the update events, so that the hint for
    // minors comes ahead of the refreshed views.
    if (RealNameConfig.checkShowNonageHint())
      dispatchEvent(BaseEvent.NTF_SHOW_LOGIN_HINT_DIALOG, ENUM_LOGIN_COMMIN_HINT_TYPE.kNonageLogin);
    dispatchEvent(BaseEvent.NTF_UPDATE_USER_INFO);
    dispatchEvent(BaseEvent.WEB_GET_EXPERINEC_INFO);
    dispatchEvent(BaseEvent.VIEW_CLOSE_EXPERIENCE_MODEL_REALNAME_DLG);
    dispatchEvent(BaseEvent.EVT_GET_REALNAME_AWARD);
    PlatformUtil.reportPageEvent('完成实名认证');
  },

  sendExperienceReport(answer: Heard<Trial>): void {
    if (answer.code !== 0) return;
    const { experienceModelInfo: trial } = AccountModel;
    trial.liftTime = CommonParser.parseNumber(answer, 'lefttime', trial.liftTime);
    // the server has already subtracted this time, so don't report it again
    AccountModel.experienceLastCheckTime = trial.liftTime;
    trial.status = CommonParser.parseNumber(answer, 'status', trial.status);
    dispatchEvent(BaseEvent.NTF_SYNCHRONIZATION_EXPERIENCE_LEFT_TIME, trial.liftTime);
  },
  sendExperienceInfo(answer: Heard<Trial>): void {
    if (answer.code !== 0) return;
    const { experienceModelInfo: trial } = AccountModel;
    trial.status = CommonParser.parseNumber(answer, 'status', trial.status);
    // Looks at the trial after the new status is stored; while the trial is active, the icon isn't
    // told to update.
    if (!AccountModel.isExperienceModel()) dispatchEvent(BaseEvent.NTF_UPDTA_HALL_REALNAME_ICON);
  },

  getSDKRealNameRewardList(answer: Heard<RealNameReward>): void {
    // if there is no reward, show the next pop-up of the day
    if (answer.code !== 0) return dispatchEvent(BaseEvent.NTF_CHECK_FORCED_POP);
    AccountModel.realNameAwardInfo = answer.reward ?? null;
    dispatchEvent(BaseEvent.NTF_OPEN_OPEN_REALNAME_AWARD);
  },
  getSDKRealNameSucceedReward(answer: Heard<RealNameClaim>): void {
    if (answer.code !== 0) {
      // Code 1 shows the text for a reward already claimed; a code outside the table, such as 9,
      // shows the server's reason, or nothing if there is none.
      prompt(REWARD_REFUSED[answer.code] ?? answer.reason);
      return;
    }
    prompt('恭喜获得实名认证奖励');
    const award = Object.assign(new KKADDPROPNUM(), { action: true, final: answer.final, detail: answer.reward });
    dispatchEvent(BaseEvent.NTF_UPDATE_MY_PROP_NUM, award);
  },
};
