import type { Node } from '#engine';
import { data, eventNames, none } from '../Event/EventTable.ts';
import type { Heard } from '../Net/wire.ts';
import type {
  CHECKUPDATA,
  ENUM_ID_DIALOG,
  ENUM_LOADING_TYPE,
  ENUM_LOGIN_COMMIN_HINT_TYPE,
  ENUM_PROPMT_ACTION,
  ENUM_SAFETY_VERIFYTYPE,
  KKADDPROPNUM,
  KKCOMMONERROR,
  KKCOMMONEVENT,
  KKEMAILVALID,
  KKGAMEMANIFEST,
  KKMOBILEVALID,
  KKSHOPITEMINFO,
  LOADINGINFO,
  MOBILEVALIDINFO,
  RESETPWDINFO,
  RESETPWDIRECT,
} from './BaseDef.ts';

const rows = {
  // Logins, handled by the login controller
  EVT_GUEST_LOGIN: none,
  EVT_TOKEN_LOGIN: data<{ token: string; gameId: number }>(),
  EVT_THIRD_LOGIN: data<ThirdLogin>(),
  EVT_COMMON_LOGIN: data<{ userName: string; password: string }>(),
  EVT_WECHAT_LOGIN: data<WechatAuth>(),
  EVT_AUTO_LOGIN: none,
  EVT_BAIDU_LOGIN: data<{ valid: boolean; code: string; appId: string; data: string; iv: string }>(),
  EVT_APPLE_LOGIN: none,

  // Registration, account upgrade and real name, handled by the login controller
  /** Phone number. */
  EVT_REGISTER_VERIFYCODR: data<string>(),
  EVT_REGISTER_VERIFY: data<{ mobile: string; password: string; verifycode: string }>(),
  EVT_REGISTER_COMMIT: data<RealName>(),
  /** Phone number. */
  EVT_GUESTUPGRADE_VERIFYCODR: data<string>(),
  EVT_GUESTUPGRADE_VERIFY: data<{ mobile: string; password: string; verifycode: string }>(),
  EVT_GUESTUPGRADE_COMMIT: data<RealName>(),
  EVT_REALNAME: data<RealName>(),
  EVT_CHECK_REALNAME_AWARD: none,
  EVT_GOTO_REALNAME: none,
  EVT_GET_REALNAME_AWARD: none,

  // Account safety, handled by the router of the fish package
  /** Response code of the check before an action. */
  EVT_ACCOUNT_PRECHECK_COMPLETE: data<number>(),
  EVT_ACCOUNT_VERIFYMOBILE_COMPLETE: none,
  EVT_ACCOUNT_SETUPREFID: none,
  EVT_SELECT_VERIFYTYPE: data<ENUM_SAFETY_VERIFYTYPE>(),
  EVT_MOBILE_FINDPWD_VERIFYCODE: data<string>(),
  EVT_MOBILE_FINDPWD: data<KKMOBILEVALID>(),
  EVT_EMAILBOX_FINDPWD_VERIFYCODE: data<string>(),
  EVT_EMAILBOX_FINDPWD: data<KKEMAILVALID>(),
  EVT_RESET_PWD: data<RESETPWDINFO>(),

  // Session and scene
  EVT_LOGIN_COMPLETE: none,
  EVT_TCP_CONNECT: none,
  EVT_SCENE_CHANGE: data<'start' | 'hall' | 'loading' | 'game'>(),
  EVT_PRELOAD_HALL_SCENE: none,
  /** The player has accepted the policy, and the app has its permissions. */
  EVT_AUTO_CHECK_POLICY: none,
  EVT_MANUAL_CHECK_POLICY: none,

  // Other actions
  EVT_PAY: data<KKSHOPITEMINFO>(),
  /** The back key was pressed while no dialog was open. */
  EVT_PHYSICAL_BACK: none,
  EVT_COMMON_ERROR: data<Pick<KKCOMMONERROR, 'code' | 'reason'>>(),
  EVT_MODIFY_NICK_COMPLETE: none,

  // Handled by every dialog host
  NTF_WAITING_SHOW: data<ENUM_LOADING_TYPE | null>(),
  NTF_WAITING_HIDE: none,
  /** A request has failed. This is raised before its handler is called. */
  NTF_REQUEST_FAILED: data<Heard>(),
  NTF_SHOW_PROMPT: data<Prompt>(),
  NTF_SHOW_TIP: data<Tip>(),
  NTF_CLOSE_TIP: none,
  NTF_SHOW_COMMON_TIP: data<CommonTip>(),
  NTF_SHOW_LOGIN_HINT_DIALOG: data<ENUM_LOGIN_COMMIN_HINT_TYPE>(),
  NTF_OPEN_UPDATE_TIP_LAYER: data<CHECKUPDATA>(),
  NTF_CLOSE_UPDATE_TIP_LAYER: none,
  NTF_OPEN_DEVELOP_PANEL: none,

  // Handled by the host of the login dialogs
  NTF_LOGIN_DIALOG: data<ENUM_ID_DIALOG>(),
  NTF_LOGIN_DIALOG_REMOVE: data<ENUM_ID_DIALOG>(),
  NTF_MOBILE_VALID_OPEN: data<MOBILEVALIDINFO>(),
  NTF_MOBILE_VALID_CLOSE: none,
  NTF_EMAIL_VALID_OPEN: data<MOBILEVALIDINFO>(),
  NTF_EMAIL_VALID_CLOSE: none,
  NTF_SHOW_ACCOUNT_CHECK_LOADING: data<LOADINGINFO>(),
  NTF_CLOSE_ACCOUNT_CHECK_LOADING: none,
  /** The event to raise when the dialog closes. */
  NTF_REALNAME_DIALOG: data<KKCOMMONEVENT | null>(),
  NTF_REALNAME_DIALOG_REMOVE: none,
  NTF_SHOW_RESETPWD: data<RESETPWDIRECT>(),

  // Steps of a login, handled by the login controller
  NTF_AUTO_LOGIN: none,
  NTF_WECHAT_LOGIN: none,
  NTF_THIRD_LOGIN: none,
  NTF_APP_LOGIN_COMPLETE: none,
  /** The server has refused a login from the hall. */
  NTF_LOGIN_REFUSED: none,
  NTF_QUIT_GAME: none,

  // Handled by the router of the fish package
  NTF_CLOSE_CONNECT: none,
  NTF_ENTER_BACKGROUND_EVENT: none,
  NTF_ENTER_FOREGROUND_EVENT: none,
  NTF_RECEIVE_MONEY_CHANGE: data<{ money: number; coin: number }>(),
  NTF_CHECK_FORCED_POP: none,
  NTF_UPDATE_MY_PROP_NUM: data<KKADDPROPNUM>(),

  // Start and update
  NTF_LOAD_FINISH: none,
  NTF_UPDATE_HOT_UPDATE_CONFIG: data<KKGAMEMANIFEST>(),
  NTF_CHECK_MAIN_PACK_UPDATE: none,
  /** Percentage, a whole number. */
  NTF_UPDATE_PROGRESS: data<number>(),
  NTF_UPDATE_FINISH: none,

  // Handled by views
  NTF_CHECK_HALL_AUTO_POP: none,
  NTF_UPDTA_HALL_REALNAME_ICON: none,
  NTF_UPDATE_USER_INFO: none,
  /** Seconds. Listeners can also read the time from the account model. */
  NTF_SYNCHRONIZATION_EXPERIENCE_LEFT_TIME: data<number>(),
  NTF_CHANGE_NICK_FAILED: none,
  NTF_CREATE_ACCOUNT_SAFT_DIALOG: none,
  NTF_VERIFYCODE_COUNTDOWN_END: none,
  NTF_PRIVATE_AGREE: none,
  /** The text to show. */
  NTF_APP_PURCHASE_SUCCESS: data<string>(),
  NTF_CLOSE_APP_PURCHASE_SUCCESS: none,
  NTF_CLOSE_PAY_TYPE: none,
  NTF_OPEN_OPEN_REALNAME_AWARD: none,
  NTF_EMAILBOX_FINDPWD: none,
  NTF_PRELOAD_SCENE: none,

  // Between the rows of the account list. The data is the index of a row.
  REMOVE_CELL: data<number>(),
  MOVE_BEGIN: data<number>(),
  MOVE_END: data<number>(),

  // Dialogs that every dialog host can open and close
  /** Address of the page. */
  VIEW_OPEN_WEBVIEW: data<string>(),
  VIEW_CLOSE_WEBVIEW: none,
  VIEW_OPEN_COMMONERROR: data<ErrorBox>(),
  VIEW_CLOSE_COMMONERROR: none,
  VIEW_SHOW_LOGIN_TIP: none,
  VIEW_CLOSE_LOGIN_TIP: none,
  /** The event to raise when the dialog closes. */
  VIEW_OPEN_EXPERIENCE_MODEL_REALNAME_DLG: data<KKCOMMONEVENT | null>(),
  VIEW_CLOSE_EXPERIENCE_MODEL_REALNAME_DLG: none,
  VIEW_OPEN_EXPERIENCE_HINT_DLG: none,
  VIEW_CLOSE_EXPERIENCE_HINT_DLG: none,

  // Dialogs of the start scene and of the fish package
  /** The reason. */
  VIEW_OPEN_COMMONERROR_START: data<string>(),
  VIEW_OPEN_PAY_TYPE: data<KKSHOPITEMINFO>(),
  VIEW_OPEN_ACTIVE_SHIELD_LAYER: none,
  VIEW_CLOSE_ACTIVE_SHIELD_LAYER: none,

  // Orders, handled by the payment controller
  WEB_WECHAT_ORDER: data<Order & { wxAppId: string }>(),
  WEB_ALIPAY_ORDER: data<Order>(),
  WEB_MI_ORDER: data<Order>(),
  WEB_BAIDU_ORDER: data<Order>(),
  WEB_OPPO_ORDER: data<Order>(),

  // Trial, handled by the login controller
  /** Seconds to report. */
  WEB_NTF_EXPERINEC_REPORT: data<number>(),
  WEB_REPORT_ERROR: data<string>(),
  WEB_GET_EXPERINEC_INFO: data<number | null>(),

  // Store purchases, handled by the router of the fish package
  WEB_APP_PURCHASE_DELIVER: none,
  WEB_APP_APPLE_PURCHASE_DELIVER: data<{ receipt: string; productId: string; transactionId: string }>(),
  WEB_UPDATE_MONEY_TO_SERVER: none,

  // Responses of the phone's native code
  NATIVE_CHECK_UPDATA_RESULT_WITH_UPDATA: data<CHECKUPDATA>(),
  NATIVE_CHECK_UPDATA_RESULT_WITHOUT_UPDATA: none,

  // Closes a dialog. The data is its root node, and only the host that opened it reacts.
  CLOSE_DIALOG: data<Node>(),
  MTF_CLOSE_LOGIN_DIALOG: data<Node>(),
};

/** Event names of the main package. */
export const BaseEvent = eventNames(rows);

declare module '../Event/EventTable.ts' {
  interface Events extends DataOf<typeof rows> {}
}

/** A short message that floats up and fades out. */
export interface Prompt {
  text: string;
  /** Seconds until it disappears. The default is 1.5. */
  second?: number;
  actionType?: ENUM_PROPMT_ACTION;
  /** Position in the dialog layer. The default is the centre. */
  pos?: { x: number; y: number };
}

export interface Tip {
  text1?: string;
  text2?: string;
  btnText?: string;
  confirmCall?: () => void;
  closeCall?: () => void;
}

/** A dialog that offers two actions. */
export interface CommonTip {
  text?: string;
  btnYellow?: TipButton;
  btnGreen?: TipButton;
  closeCall?: () => void;
  /** Only the buttons close the dialog, not the back key or a tap outside. */
  needsAnswer?: boolean;
}

export interface TipButton {
  txt?: string;
  call?: () => void;
}

export interface ErrorBox {
  title?: string;
  /** Rich text. */
  text?: string;
  btnTxt?: string;
  /** If this is set, a tap calls it instead of closing the box. */
  call?: () => void;
}

/** Result of a sign-in with the phone vendor's account service. */
export interface ThirdLogin {
  deviceId: string;
  channelId: string;
  appVer: string;
  version: string;
  miUid?: string;
  miSession?: string;
  identityToken?: string;
  user?: string;
  authorizationCode?: string;
}

/** Result of a WeChat authorisation. */
export interface WechatAuth {
  accessToken?: string;
  refreshToken?: string;
  openId?: string;
  iconurl?: string;
  error?: string;
}

/** Data of the real-name form, also as the last step of a registration or upgrade. */
export interface RealName {
  /** Identity number. */
  id: string;
  name: string;
  telNum?: string;
  authcode?: string;
}

/** A purchase that a payment service needs an order for. */
interface Order {
  productId: string;
}
