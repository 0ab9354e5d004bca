/*
 * Turns a button press into a verification method and hands it on by event. The current safety
 * action decides the route: a password reset opens the phone or email dialog directly with texts
 * and events from a table, while other actions just report the chosen type. Either way the dialog
 * then asks to be removed.
 */
import { BaseDialog } from '../../Common/BaseDialog.ts';
import { ENUM_ID_DIALOG, ENUM_SAFETY_ACTION, ENUM_SAFETY_VERIFYTYPE, type MOBILEVALIDINFO } from '../../Core/BaseDef.ts';
import { BaseEvent } from '../../Core/BaseEvent.ts';
import { dispatchEvent } from '../../Event/EventWrapper.ts';
import { AccountModel } from '../../Models/AccountModel.ts';

interface Way {
  type: ENUM_SAFETY_VERIFYTYPE;
  open: 'NTF_MOBILE_VALID_OPEN' | 'NTF_EMAIL_VALID_OPEN';
  /** Configures the next dialog for a forgotten password. */
  recovery: Omit<MOBILEVALIDINFO, 'label' | 'telNum'>;
}

/** Ways to verify the player. The data of a button is the index. */
const WAYS: Way[] = [
  {
    type: ENUM_SAFETY_VERIFYTYPE.kSafetyVerifyTypeMobile,
    open: BaseEvent.NTF_MOBILE_VALID_OPEN,
    recovery: {
      title: '验证手机',
      getCodeEvent: BaseEvent.EVT_MOBILE_FINDPWD_VERIFYCODE,
      returnEvent: BaseEvent.EVT_MOBILE_FINDPWD,
      tip: '验证手机号后即可重置密码，请输入绑定的手机号：',
    },
  },
  {
    type: ENUM_SAFETY_VERIFYTYPE.kSafetyVerifyTypeEmail,
    open: BaseEvent.NTF_EMAIL_VALID_OPEN,
    recovery: {
      title: '验证邮箱',
      getCodeEvent: BaseEvent.EVT_EMAILBOX_FINDPWD_VERIFYCODE,
      returnEvent: BaseEvent.EVT_EMAILBOX_FINDPWD,
      tip: '验证邮箱后即可重置密码，请输入绑定的邮箱：',
    },
  },
];

/** Lets players choose between verification by phone and by email. */
export class VerifyTypeDialog extends BaseDialog {
  onClickBtn(_event: unknown, data: string): void {
    // '0' gives phone and '1' email. Other numbers, such as '2', find no entry, and the dialog
    // stays open.
    const way = WAYS[Number(data)];
    if (!way) return;
    if (AccountModel.safetyAction === ENUM_SAFETY_ACTION.kSafetyActionResetPassword)
      dispatchEvent(way.open, { ...way.recovery, label: '验 证', telNum: '' });
    else dispatchEvent(BaseEvent.EVT_SELECT_VERIFYTYPE, way.type);
    this.onClose();
  }
  /**
   * Closing is only a request by event, raised after the choice has been dispatched.
   */
  override onClose(): void {
    dispatchEvent(BaseEvent.NTF_LOGIN_DIALOG_REMOVE, ENUM_ID_DIALOG.VERIFYTYPE);
  }
}
