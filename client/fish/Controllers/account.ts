import {
  ENUM_SAFETY_ACTION as Action,
  ENUM_ID_DIALOG,
  LOADINGINFO,
  MOBILEVALIDINFO,
  RESETPWDIRECT,
  ENUM_SAFETY_TYPE as Safety,
  ENUM_SAFETY_VERIFYTYPE as VerifyType,
} from '#main/Core/BaseDef';
import { BaseEvent } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { CharsetUtil } from '#main/Util/CharsetUtil';
import { prompt } from '../Common/prompt.ts';
import { AppEvent } from '../Core/AppEvent.ts';

const LONGEST_NICK = 10;
/** Characters from this code on count as two. */
const WIDE = 192;

export const getStringLength = (text: string): number =>
  Array.from({ length: text.length }, (_, i) => (text.charCodeAt(i) >= WIDE ? 2 : 1)).reduce((sum, width) => sum + width, 0);

/** Checks a new nickname, and tells the player what is wrong with it. */
export function validateModifyNick(nick: string): boolean {
  let fault = '';
  if (!nick) fault = '昵称不能为空';
  else if (getStringLength(nick) > LONGEST_NICK) fault = '昵称不能超过5个汉字或10个字符';
  else if (CharsetUtil.hasSpecialChars(nick)) fault = '昵称不能包含空格或特殊字符';
  if (!fault) return true;
  prompt(fault);
  dispatchEvent(BaseEvent.NTF_CHANGE_NICK_FAILED);
  return false;
}

// ---- protected actions: a check, a verification by code if it is needed, and then the dialog of the action

const secured = () => AccountModel.myUserInfo.tamsu_info;

export function doAccountCheck(action: Action): void {
  AccountModel.safetyAction = action;
  const wait = Object.assign(new LOADINGINFO(), { delay: 2, tip: '正在进行账号安全检查', sEndEvent: AppEvent.EVT_DO_SAFE_CHECK });
  dispatchEvent(BaseEvent.NTF_SHOW_ACCOUNT_CHECK_LOADING, wait);
}

export function doAccountCheckComplete(code: number): void {
  if (code !== 0) return;
  const { safetyType, safetyAction } = AccountModel;
  if (safetyType === Safety.kSafetyTypePassed) doDirectAction(safetyAction);
  if (safetyType === Safety.kSafetyTypeNeedVerify) doVerifyAction(safetyAction);
}

export function doVerifyAction(action: Action): void {
  const { mobile } = secured();
  if (mobile) verifyMobile(action, mobile);
  else prompt('无法验证身份，请联系客服');
}

export function selectVerifyType(type: VerifyType): void {
  if (type === VerifyType.kSafetyVerifyTypeMobile) verifyMobile(AccountModel.safetyAction, secured().mobile);
  if (type === VerifyType.kSafetyVerifyTypeEmail) verifyEmail(AccountModel.safetyAction, secured().email);
}

const codeDialog = (how: Partial<MOBILEVALIDINFO>): MOBILEVALIDINFO => Object.assign(new MOBILEVALIDINFO(), how);

export function verifyMobile(action: Action, telNum: string): void {
  AccountModel.safetyAction = action;
  AccountModel.verifyTyp = VerifyType.kSafetyVerifyTypeMobile;
  const how = codeDialog({
    title: '验证手机',
    label: '验 证',
    getCodeEvent: AppEvent.EVT_ACCOUNT_VERIFYCODE,
    returnEvent: AppEvent.EVT_ACCOUNT_VERIFYMOBILE,
    tip: '验证手机号成功后可进行下一步操作',
    telNum,
  });
  dispatchEvent(BaseEvent.NTF_MOBILE_VALID_OPEN, how);
}

export function verifyEmail(action: Action, telNum: string): void {
  AccountModel.safetyAction = action;
  AccountModel.verifyTyp = VerifyType.kSafetyVerifyTypeEmail;
  const how = codeDialog({
    title: '验证邮箱',
    label: '验 证',
    getCodeEvent: AppEvent.EVT_ACCOUNT_VERIFYCODE,
    returnEvent: AppEvent.EVT_ACCOUNT_VERIFYEMAIL,
    tip: '验证邮箱成功后可进行下一步操作',
    telNum,
  });
  dispatchEvent(BaseEvent.NTF_EMAIL_VALID_OPEN, how);
}

const mobileEvents = { getCodeEvent: AppEvent.EVT_MOBILE_BIND_VERIFYCODE, returnEvent: AppEvent.EVT_MOBILE_BIND };
const emailEvents = { getCodeEvent: AppEvent.EVT_EMAILBOX_BIND_VERIFYCODE, returnEvent: AppEvent.EVT_EMAILBOX_BIND };

const directActions: { [A in Action]?: () => void } = {
  [Action.kSafetyActionBindMobile]() {
    const how = codeDialog({ title: '绑定手机', label: '绑 定', ...mobileEvents });
    dispatchEvent(BaseEvent.NTF_MOBILE_VALID_OPEN, how);
  },
  [Action.kSafetyActionModifyMobile]() {
    const how = codeDialog({ title: '更换手机', label: '更 换', ...mobileEvents, tip: '验证成功，请输入手机号并验证' });
    dispatchEvent(BaseEvent.NTF_MOBILE_VALID_OPEN, how);
  },
  [Action.kSafetyActionBindEmail]() {
    const tip = '绑定邮箱可提升账号安全性并用于找回密码。';
    dispatchEvent(BaseEvent.NTF_EMAIL_VALID_OPEN, codeDialog({ title: '绑定邮箱', label: '绑 定', ...emailEvents, tip }));
  },
  [Action.kSafetyActionUnbindEmail]: () => dispatchEvent(AppEvent.EVT_EMAILBOX_UNBIND),
  [Action.kSafetyActionSetupRefId]: () => dispatchEvent(BaseEvent.NTF_LOGIN_DIALOG, ENUM_ID_DIALOG.MODIFYUSERNAME),
  [Action.kSafetyActionModifyPassword]: openNewPassword,
};

export const doDirectAction = (action: Action): void => directActions[action]?.();

/** Opens the dialog for a new password. The password is reset with the same method that verified the player. */
function openNewPassword(): void {
  const { safetyType, verifyTyp } = AccountModel;
  const { user, mobile, email } = secured();
  const verified = safetyType === Safety.kSafetyTypeNeedVerify ? verifyTyp : null;
  const byMobile = verified === VerifyType.kSafetyVerifyTypeMobile || safetyType === Safety.kSafetyTypePassed;
  if (!byMobile && verified !== VerifyType.kSafetyVerifyTypeEmail) return;
  const how = Object.assign(new RESETPWDIRECT(), {
    userName: user,
    telNum: byMobile ? mobile : email,
    returnEvt: byMobile ? AppEvent.EVT_MOBILE_MODIFYPWD : AppEvent.EVT_EMAILBOX_MODIFYPWD,
  });
  dispatchEvent(BaseEvent.NTF_SHOW_RESETPWD, how);
}
