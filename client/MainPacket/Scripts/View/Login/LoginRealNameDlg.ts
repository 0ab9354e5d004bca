/*
 * Sends the name and identity number, with the phone number and code from initData, under the
 * event that fits the form's type. The same type decides what closing does: warn first, quit the
 * game or just remove the dialog. Until initData sets a type, kRealNameUnknow applies and a submit
 * sends nothing.
 */
import { ENUM_REALNAME_TYPE as TYPE } from '../../Core/BaseDef.ts';
import { BaseEvent } from '../../Core/BaseEvent.ts';
import { dispatchEvent } from '../../Event/EventWrapper.ts';
import { AccountModel } from '../../Models/AccountModel.ts';
import { BaseModel } from '../../Models/BaseModel.ts';
import { RealNameForm } from './RealNameForm.ts';

const SUBMITS = {
  [TYPE.kRealNameUnknow]: null,
  [TYPE.kRealNameRegister]: BaseEvent.EVT_REGISTER_COMMIT,
  [TYPE.kRealNameUpgrade]: BaseEvent.EVT_GUESTUPGRADE_COMMIT,
  [TYPE.kRealNameCommon]: BaseEvent.EVT_REALNAME,
};
const WARNINGS: Partial<Record<TYPE, string>> = {
  [TYPE.kRealNameRegister]: '关闭实名注册将放弃注册账号，确认关闭吗？',
  [TYPE.kRealNameUpgrade]: '关闭实名注册将放弃账号升级，确认关闭吗？',
};

const remove = (): void => dispatchEvent(BaseEvent.NTF_REALNAME_DIALOG_REMOVE);

/** The real-name form: the last step of a registration or an upgrade, or for a player who is logged in. */
export class LoginRealNameDlg extends RealNameForm {
  nType = TYPE.kRealNameUnknow;
  private _sTelNum = '';
  private _sAuthCode = '';

  initData(telNum: string, authcode: string, type: TYPE): void {
    this._sTelNum = telNum;
    this._sAuthCode = authcode;
    this.nType = type;
  }

  protected submit(identity: { name: string; id: string }): void {
    const event = SUBMITS[this.nType];
    if (event) dispatchEvent(event, { telNum: this._sTelNum, authcode: this._sAuthCode, ...identity });
  }

  override onClose(): void {
    const warning = WARNINGS[this.nType];
    // A trial with time left exempts the player from the forced real name below; at a liftTime of
    // 0 the exemption ends.
    const onTrial = AccountModel.isExperienceModel() && AccountModel.experienceModelInfo.liftTime > 0;
    // The form stays open behind the warning and is removed only by the confirm callback.
    if (warning) dispatchEvent(BaseEvent.NTF_SHOW_TIP, { text1: warning, confirmCall: remove });
    else if (this.nType === TYPE.kRealNameCommon && !onTrial && BaseModel.isForceRealName()) {
      dispatchEvent(BaseEvent.NTF_SHOW_PROMPT, { text: '请先完成实名认证' });
      dispatchEvent(BaseEvent.NTF_QUIT_GAME);
    } else remove();
  }
}
