/*
 * Opens and closes the login and account dialogs in response to events. Most dialogs are described
 * by a row in a table, and an id selects the row both for opening and for closing. Phone and email
 * validation, the account check, and some real-name and password requests have events of their
 * own, because their data comes with the event instead of from `AccountModel`. Both ways end in
 * the same host methods and share its map, so a prefab is open once however it was requested.
 */
import type { Node } from '#engine';
import { DIALOG_ZORDER, ENUM_ID_DIALOG, ENUM_REALNAME_TYPE, type RESETPWDIRECT } from '../Core/BaseDef.ts';
import { BaseEvent } from '../Core/BaseEvent.ts';
import { LOGIN_PREFAB, type LoginPrefab } from '../Core/BaseRes.ts';
import type { EventRecord } from '../Event/EventWrapper.ts';
import { AccountModel } from '../Models/AccountModel.ts';
import { PlatformUtil } from '../Util/PlatformUtil.ts';
import type { AccountCheckWaiting } from '../View/Login/AccountCheckWaiting.ts';
import type { LoginRealNameDlg } from '../View/Login/LoginRealNameDlg.ts';
import type { ResetPWDDialog } from '../View/Login/ResetPWDDialog.ts';
import type { ValidDialog } from '../View/Login/ValidDialog.ts';
import { DialogHost, hand } from './DialogHost.ts';

/**
 * How the dialog of one id is opened. The row's `prefab` is also what `removeLoginDialogById`
 * closes.
 */
interface Row {
  prefab: LoginPrefab;
  zOrder: DIALOG_ZORDER;
  /** This dialog is closed when the new one opens. */
  replaces?: LoginPrefab;
  /**
   * Fills the dialog with data. It runs after the node has been added to the layer.
   */
  created?: (dialog: Node) => void;
}

const { first, second, third } = DIALOG_ZORDER;

const askNewPassword = (dialog: Node, { userName, telNum, returnEvt }: RESETPWDIRECT): void =>
  hand<ResetPWDDialog>(dialog, 'updateView', userName, telNum, returnEvt);

/**
 * The two login layers name each other in `replaces`, so opening one closes the other. A new id
 * needs only a row here to be opened and closed by the events.
 */
const DIALOGS: Partial<Record<ENUM_ID_DIALOG, Row>> = {
  [ENUM_ID_DIALOG.LOGINLAYER]: { prefab: 'LOGIN_LAYER', zOrder: first, replaces: 'LOGIN_NO_PRIVACY_LAYER' },
  [ENUM_ID_DIALOG.LOGINNOPRIVACY]: { prefab: 'LOGIN_NO_PRIVACY_LAYER', zOrder: first, replaces: 'LOGIN_LAYER' },
  [ENUM_ID_DIALOG.LOGIN]: { prefab: 'LOGIN', zOrder: second },
  [ENUM_ID_DIALOG.REGISTER]: { prefab: 'REGISTER', zOrder: second },
  [ENUM_ID_DIALOG.UDGRAGE]: { prefab: 'UPGRADE', zOrder: second },
  [ENUM_ID_DIALOG.FORGETPSWD]: {
    prefab: 'RESET_PWD',
    zOrder: second,
    created(dialog) {
      // Read when the dialog has loaded, not when it is requested, so `resetInfo` must be filled
      // by then and not be cleared too early.
      const { userName, num } = AccountModel.resetInfo;
      askNewPassword(dialog, { userName, telNum: num, returnEvt: BaseEvent.EVT_RESET_PWD });
    },
  },
  [ENUM_ID_DIALOG.SWITCHACCOUNT]: { prefab: 'SWITCH_ACCOUNT', zOrder: second },
  [ENUM_ID_DIALOG.GUESTLOGINTIP]: { prefab: 'GUEST_LOGIN_TIP', zOrder: second },
  [ENUM_ID_DIALOG.VERIFYTYPE]: { prefab: 'VERIFY_TYPE', zOrder: second },
  [ENUM_ID_DIALOG.MODIFYUSERNAME]: { prefab: 'MODIFY_USERID', zOrder: second },
  [ENUM_ID_DIALOG.MODIFYUSERNAMECONFIRM]: { prefab: 'MODIFY_USERID_CONFIRM', zOrder: second },
  [ENUM_ID_DIALOG.REALNAME]: {
    prefab: 'REALNAME',
    zOrder: third,
    created(dialog) {
      // The verified phone number and its code come from the model, which must hold them before
      // this dialog loads.
      const { telNum, authcode, type } = AccountModel.accountInfo;
      hand<LoginRealNameDlg>(dialog, 'initData', telNum, authcode, type);
    },
  },
  [ENUM_ID_DIALOG.PRIVACYAGREEMENT]: { prefab: 'PRIVACY_AGREEMENT', zOrder: third },
};

/** Opens the login and account dialogs. The scene has another host for its other dialogs. */
export class LoginMediator extends DialogHost {
  override onLoad(): void {
    super.onLoad();
    this.hear(BaseEvent.NTF_LOGIN_DIALOG, e => this.showLoginDialogById(e.getUserData()));
    this.hear(BaseEvent.NTF_LOGIN_DIALOG_REMOVE, e => this.removeLoginDialogById(e.getUserData()));
    this.hear(BaseEvent.MTF_CLOSE_LOGIN_DIALOG, this.closeDialogByNode);
    this.hear(BaseEvent.NTF_MOBILE_VALID_OPEN, e => this.openWith('VALID_MOBILE', e));
    this.hear(BaseEvent.NTF_MOBILE_VALID_CLOSE, () => this.close('VALID_MOBILE'));
    this.hear(BaseEvent.NTF_EMAIL_VALID_OPEN, e => this.openWith('VALID_EMAIL', e));
    this.hear(BaseEvent.NTF_EMAIL_VALID_CLOSE, () => this.close('VALID_EMAIL'));
    this.hear(BaseEvent.NTF_SHOW_ACCOUNT_CHECK_LOADING, e => this.openWith('ACCOUNT_CHECK_LOADING', e));
    this.hear(BaseEvent.NTF_CLOSE_ACCOUNT_CHECK_LOADING, () => this.close('ACCOUNT_CHECK_LOADING'));
    this.hear(BaseEvent.NTF_REALNAME_DIALOG, this.showRealNameDialog);
    this.hear(BaseEvent.NTF_REALNAME_DIALOG_REMOVE, () => this.close('REALNAME'));
    this.hear(BaseEvent.NTF_SHOW_RESETPWD, this.showResetPWD);
  }

  /** Opens a login or account dialog. Other ids are handled by the hall. */
  showLoginDialogById(id: ENUM_ID_DIALOG): void {
    const row = DIALOGS[id];
    if (!row) return;
    // Reported when the dialog is requested, before its prefab is loaded.
    if (id === ENUM_ID_DIALOG.PRIVACYAGREEMENT) PlatformUtil.reportPageEvent('隐私协议弹出');
    // The host only replaces a dialog with the same path, so a different one has to be closed
    // here. It disappears at once, before the new one has loaded.
    if (row.replaces) this.close(row.replaces);
    this.createDialogByPath(LOGIN_PREFAB[row.prefab], row.zOrder, row.created);
  }
  removeLoginDialogById(id: ENUM_ID_DIALOG): void {
    const row = DIALOGS[id];
    if (row) this.close(row.prefab);
  }

  /**
   * Uses the same prefab as the `REALNAME` row, so each replaces the other and
   * `NTF_REALNAME_DIALOG_REMOVE` closes either. Here the form gets the common type instead of the
   * phone data of a registration.
   */
  showRealNameDialog(event: EventRecord<'NTF_REALNAME_DIALOG'>): void {
    this.createDialogByPath(LOGIN_PREFAB.REALNAME, third, dialog => {
      hand<LoginRealNameDlg>(dialog, 'nType', ENUM_REALNAME_TYPE.kRealNameCommon);
      const next = event.getUserData();
      // Set only if the event names a follow-up. Otherwise the form keeps its own value.
      if (next) hand<LoginRealNameDlg>(dialog, 'closeEvent', next);
    });
  }

  /**
   * Shares its prefab with the `FORGETPSWD` row, but takes the account and the return event from
   * the sender and opens at the lowest of the three z-orders used here by name, `first`.
   */
  showResetPWD(event: EventRecord<'NTF_SHOW_RESETPWD'>): void {
    this.createDialogByPath(LOGIN_PREFAB.RESET_PWD, first, dialog => askNewPassword(dialog, event.getUserData()));
  }

  /**
   * For dialogs that take all their data in one `updateView` call. The union type only admits
   * members that both classes have, and the waiting layer is requested while the prefab loads.
   */
  private openWith(dialog: LoginPrefab, event: EventRecord): void {
    this.createDialogByPath(
      LOGIN_PREFAB[dialog],
      first,
      node => hand<ValidDialog | AccountCheckWaiting>(node, 'updateView', event.getUserData()),
      true,
    );
  }
  private close(dialog: LoginPrefab): void {
    this.closeDialogByPath(LOGIN_PREFAB[dialog]);
  }
}
