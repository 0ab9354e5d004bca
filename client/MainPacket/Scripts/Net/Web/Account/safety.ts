/*
 * Handles the answers about account security: the check before a protected action, verification by
 * phone or email, password recovery, and changes of password, user name and bindings. Steps pass
 * results on through `AccountModel`: `verifyResetPWD` leaves `resetInfo`, and `resetPWD` later
 * uses its user id. A successful change goes to the player's `tamsu_info` via `updateBinding`, to
 * the login remembered on the device via `updateRemembered`, or to both. A refusal ends a handler
 * before it writes anything.
 */
import {
  ENUM_ID_DIALOG,
  ENUM_SAFETY_TYPE,
  ENUM_SAFETY_VERIFYTYPE,
  type KKACCOUNTINFO,
  RESETINFO,
} from '../../../Core/BaseDef.ts';
import { BaseEvent } from '../../../Core/BaseEvent.ts';
import { dispatchEvent } from '../../../Event/EventWrapper.ts';
import { AccountModel } from '../../../Models/AccountModel.ts';
import { BaseStorageModel } from '../../../Models/BaseStorageModel.ts';
import { CharsetUtil } from '../../../Util/CharsetUtil.ts';
import type { Heard } from '../../wire.ts';
import { isStopped, prompt } from './refusal.ts';
import type { EmailBound, MobileBound, Precheck, Recovery, SafetyLeave } from './types.ts';

/** Updates the stored account, if there is one. */
function updateRemembered(userId: number, change: Partial<KKACCOUNTINFO>): void {
  const account = BaseStorageModel.getAccountInfoById(userId);
  if (!account) return;
  // Must be worked out before the merge below, which can change `userName`. If the recorded login
  // is 13800138000 and the change is `captain`, a later comparison would set `captain` against the
  // old number, and without a matching current account the recorded login would keep the old name.
  const logsIn =
    BaseStorageModel.getCurLoginAccount()?.userId === userId || BaseStorageModel.getRecordUserName() === account.userName;
  Object.assign(account, change);
  BaseStorageModel.saveRecordAccountInfo(account);
  if (logsIn) BaseStorageModel.setRecordLogin(account.userName, account.password);
}

/** Stores the linked phone number or email address that the server has confirmed. */
function updateBinding(binding: object): void {
  const user = AccountModel.myUserInfo;
  Object.assign(user.tamsu_info, binding);
  AccountModel.myUserInfo = user;
}

/** If the code wasn't sent and there is no reason, the player can request another one immediately. */
function codeRefused(answer: Heard): boolean {
  if (answer.code === 0) return false;
  if (answer.reason) prompt(answer.reason);
  else dispatchEvent(BaseEvent.NTF_VERIFYCODE_COUNTDOWN_END);
  return true;
}

const { kSafetyTypePassed } = ENUM_SAFETY_TYPE;
/**
 * Verification types without an entry give undefined, which `prompt` ignores, so a sent code is
 * then confirmed silently.
 */
const CODE_SENT: Partial<Record<ENUM_SAFETY_VERIFYTYPE, string>> = {
  [ENUM_SAFETY_VERIFYTYPE.kSafetyVerifyTypeMobile]: '获取手机验证码成功',
  [ENUM_SAFETY_VERIFYTYPE.kSafetyVerifyTypeEmail]: '获取邮箱验证码成功',
};

export const safetyAnswers = {
  accountPrecheck(answer: Heard<Precheck>): void {
    if (isStopped('accountPrecheck', answer)) return;
    // Just one of the two tokens is replaced; the other keeps the value of an earlier check, so
    // the safety type tells which one belongs to this answer.
    if (answer.safetytype === kSafetyTypePassed) AccountModel.safetyToken = answer.safetytoken ?? '';
    else AccountModel.verifyToken = answer.verifytoken ?? '';
    AccountModel.safetyType = answer.safetytype ?? AccountModel.safetyType;
    dispatchEvent(BaseEvent.EVT_ACCOUNT_PRECHECK_COMPLETE, 0);
  },
  accountSafetyVerifyCode(answer: Heard): void {
    if (!codeRefused(answer)) prompt(CODE_SENT[AccountModel.verifyTyp]);
  },
  accountSafetyVerify(answer: Heard<SafetyLeave>): void {
    if (isStopped('accountSafetyVerify', answer)) return;
    AccountModel.safetyAction = answer.action ?? AccountModel.safetyAction;
    dispatchEvent(BaseEvent.NTF_EMAIL_VALID_CLOSE);
    dispatchEvent(BaseEvent.NTF_MOBILE_VALID_CLOSE);
    AccountModel.safetyToken = answer.safetytoken ?? '';
    dispatchEvent(BaseEvent.EVT_ACCOUNT_VERIFYMOBILE_COMPLETE);
  },

  // ---- a forgotten password

  verifyResetPWD(answer: Heard<Recovery>): void {
    if (isStopped('verifyResetPWD', answer)) return;
    // The phone number wins if both are present. `||` also skips an empty `telnum`, so an empty
    // number with an email gives the email, and neither gives an empty text.
    const num = answer.telnum || answer.email || '';
    AccountModel.resetInfo = Object.assign(new RESETINFO(), { userName: answer.user, userId: answer.userid, num });
    AccountModel.authCode = answer.authcode ?? '';
    dispatchEvent(BaseEvent.NTF_MOBILE_VALID_CLOSE);
    dispatchEvent(BaseEvent.NTF_EMAIL_VALID_CLOSE);
    dispatchEvent(BaseEvent.NTF_LOGIN_DIALOG, ENUM_ID_DIALOG.FORGETPSWD);
  },
  // Relies on `verifyResetPWD` having filled `resetInfo`, and on `resetPWD` in the model still
  // holding the password that was sent, because the answer isn't read for either.
  resetPWD(answer: Heard): void {
    if (isStopped('resetPWD', answer)) return;
    dispatchEvent(BaseEvent.NTF_LOGIN_DIALOG_REMOVE, ENUM_ID_DIALOG.FORGETPSWD);
    prompt('密码修改成功');
    // this also works without a login
    updateRemembered(AccountModel.resetInfo.userId, { password: AccountModel.resetPWD });
  },

  // ---- changes of the player's account; the second argument is what the request contained

  accountModifyPassword(answer: Heard, password: string): void {
    if (isStopped('accountModifyPassword', answer)) return;
    dispatchEvent(BaseEvent.NTF_LOGIN_DIALOG_REMOVE, ENUM_ID_DIALOG.FORGETPSWD);
    updateRemembered(AccountModel.myId, { password });
    prompt('密码修改成功');
  },
  accountSetupRefId(answer: Heard, userName: string): void {
    if (isStopped('accountSetupRefId', answer)) return;
    updateBinding({ user: userName });
    updateRemembered(AccountModel.myId, { userName });
    prompt('用户名设置成功');
    dispatchEvent(BaseEvent.NTF_LOGIN_DIALOG_REMOVE, ENUM_ID_DIALOG.MODIFYUSERNAMECONFIRM);
    dispatchEvent(BaseEvent.NTF_CREATE_ACCOUNT_SAFT_DIALOG);
  },

  mobileBindVerifyCode(answer: Heard): void {
    if (!codeRefused(answer)) prompt('验证码发送成功');
  },
  bindMobile(answer: Heard<MobileBound>, { telNum }: { telNum?: string; verifyCode?: string }): void {
    if (isStopped('bindMobile', answer)) return;
    updateBinding({ mobile: answer.mobile, mobiletime: answer.time });
    dispatchEvent(BaseEvent.NTF_CREATE_ACCOUNT_SAFT_DIALOG);
    // the phone number is also a login name; use the one that the server has linked, because the field may have changed
    const bound = CharsetUtil.isValidMobile(answer.mobile) ? answer.mobile : telNum;
    // A remembered login is renamed just when its present name is itself a phone number. With
    // 13700137000 linked, a stored 13800138000 becomes 13700137000, while a stored `me` stays; the
    // empty change then saves the account as it was.
    const known = BaseStorageModel.getAccountInfoById(AccountModel.myId)?.userName;
    updateRemembered(AccountModel.myId, bound && CharsetUtil.isValidMobile(known) ? { userName: bound } : {});
    prompt('手机绑定成功');
    dispatchEvent(BaseEvent.NTF_MOBILE_VALID_CLOSE);
  },

  emailBoxBindVerifyCode(answer: Heard): void {
    if (!codeRefused(answer)) prompt('验证码发送成功');
  },
  bindEmailBox(answer: Heard<EmailBound>): void {
    if (isStopped('bindEmailBox', answer)) return;
    updateBinding({ email: answer.email, emailboxtime: answer.time });
    prompt('邮箱绑定成功');
    dispatchEvent(BaseEvent.NTF_CREATE_ACCOUNT_SAFT_DIALOG);
    dispatchEvent(BaseEvent.NTF_EMAIL_VALID_CLOSE);
  },
  unbindEmailBox(answer: Heard): void {
    if (isStopped('unbindEmailBox', answer)) return;
    // An empty text marks the email as unlinked; the merge leaves `emailboxtime` as it was.
    updateBinding({ email: '' });
    prompt('邮箱解绑成功');
    dispatchEvent(BaseEvent.NTF_CREATE_ACCOUNT_SAFT_DIALOG);
    dispatchEvent(BaseEvent.NTF_EMAIL_VALID_CLOSE);
  },
};
