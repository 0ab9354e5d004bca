/*
 * Shows how well an account is secured and starts the changes that its buttons offer. The stars,
 * texts and visible buttons are derived from AccountModel in updateView, which has to run again
 * when the data changes. The tamsu_info must exist before the page loads, because it is read
 * without a check. Requests for a change go through begin, which stops guests.
 */
import { Component, type Label, type Node } from '#engine';
import { ENUM_SAFETY_ACTION as ACTION, ENUM_ID_DIALOG, ENUM_REALNAME_STATUS } from '#main/Core/BaseDef';
import { BaseEvent } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { BaseModel } from '#main/Models/BaseModel';
import { CharsetUtil } from '#main/Util/CharsetUtil';
import { AppEvent } from '../../../Core/AppEvent.ts';

/** The requests of the buttons, by their number. */
const BINDINGS = [
  ACTION.kSafetyActionBindMobile,
  ACTION.kSafetyActionModifyMobile,
  ACTION.kSafetyActionBindEmail,
  ACTION.kSafetyActionUnbindEmail,
];

function countStars(): number {
  const { mobile, email } = AccountModel.myUserInfo.tamsu_info;
  const named = AccountModel.realNameInfo?.status === ENUM_REALNAME_STATUS.kRealNameCertifySuccess;
  // The maximum is 5, because a verified name counts twice. A registered player with a verified
  // name and a phone number but no email address gets 1 + 2 + 1 + 0 = 4.
  return Number(!BaseModel.isGuest) + 2 * Number(named) + Number(!!mobile) + Number(!!email);
}

/** The second page of the user centre, with the account's security settings. */
export class AccountSafe extends Component {
  stars: Node[] = [];
  userName!: Label;
  upgradeLink!: Node;
  nameLink!: Node;
  mobile!: Label;
  email!: Label;
  /** By number: bind and change the phone number, bind and unbind the email address. */
  bindBtns: Node[] = [];

  override onLoad(): void {
    this.updateView();
  }

  updateView(): void {
    const { user, mobile, email } = AccountModel.myUserInfo.tamsu_info;
    const stars = countStars();
    for (const [i, star] of this.stars.entries()) star.active = i < stars;
    // A guest counts as unnamed whatever the user name is, and gets upgradeLink instead of
    // nameLink.
    const named = !BaseModel.isGuest && CharsetUtil.validateStrictUserName(user);
    this.userName.text = named ? user : '';
    this.upgradeLink.active = BaseModel.isGuest;
    this.nameLink.active = !BaseModel.isGuest && !named;
    this.mobile.text = mobile ? CharsetUtil.showUserPhoneNum(mobile) : '未绑定';
    this.email.text = email || '未绑定';
    // The index is also the number that menuClick receives. With a phone number and no email
    // address the list is false, true, true, false, so buttons 1 and 2 are shown.
    for (const [code, offered] of [!mobile, !!mobile, !email, !!email].entries()) this.bindBtns[code].active = offered;
  }

  menuClick(_event: unknown, code: string): void {
    this.begin(BINDINGS[Number(code)]);
  }
  onClickPassword(): void {
    this.begin(ACTION.kSafetyActionModifyPassword);
  }
  onClickUserName(): void {
    // Guests get a different dialog here than from begin, so they are handled before it.
    if (BaseModel.isGuest) dispatchEvent(BaseEvent.NTF_LOGIN_DIALOG, ENUM_ID_DIALOG.UDGRAGE);
    else this.begin(ACTION.kSafetyActionSetupRefId);
  }
  private begin(action: ACTION): void {
    if (BaseModel.isGuest) dispatchEvent(BaseEvent.NTF_LOGIN_DIALOG, ENUM_ID_DIALOG.UPGRADEPROMPT);
    else dispatchEvent(AppEvent.EVT_ACCOUNT_PRECHECK, action);
  }
}
