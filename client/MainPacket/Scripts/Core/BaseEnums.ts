/** The current screen. The two loading values are never used. */
export enum ENUM_SELF_LOCATION {
  unknown = -1,
  start = 0,
  hallLoading = 1,
  hall = 2,
  gameLoading = 3,
  game = 4,
}

/** What players see during a request: a spinner immediately, nothing, or a spinner after 2 s. */
export enum ENUM_LOADING_TYPE {
  loading_normal = 0,
  loading_none = 1,
  loading_delay = 2,
}

/** Type of login: guest, account and password, WeChat, or the account service of the phone's vendor. */
export enum ENUM_LOGIN_TYPE {
  unknown = -1,
  kGuestLogin = 0,
  kCommonLogin = 1,
  kWeChatLogin = 2,
  kCustomizedLogin = 3,
}

/** Login and account dialogs, for NTF_LOGIN_DIALOG and NTF_LOGIN_DIALOG_REMOVE. */
export enum ENUM_ID_DIALOG {
  LOGINLAYER = 0,
  LOGINNOPRIVACY = 1,
  LOGIN = 2,
  REGISTER = 3,
  UDGRAGE = 4,
  FORGETPSWD = 5,
  BINDEMAIL = 6,
  PSWDGETBACKSELECT = 7,
  VALIDATEMOBILE = 8,
  REGISTERRULE = 9,
  RESETPWD = 10,
  UPGRADEPROMPT = 11,
  CHANGEREMAIN = 12,
  SWITCHACCOUNT = 13,
  UPGRADEGUIDE = 14,
  GUESTLOGINTIP = 15,
  VERIFYTYPE = 16,
  MODIFYUSERNAME = 17,
  MODIFYUSERNAMECONFIRM = 18,
  SETFACE = 19,
  REALNAME = 20,
  PRIVACYAGREEMENT = 21,
}

/** Animation style of a prompt. */
export enum ENUM_PROPMT_ACTION {
  scaleMove = 1,
  fadeIn = 2,
}

/** Purpose of the real-name form: the last step of a registration or of a guest upgrade, or only the verification. */
export enum ENUM_REALNAME_TYPE {
  kRealNameUnknow = 0,
  kRealNameRegister = 1,
  kRealNameUpgrade = 2,
  kRealNameCommon = 3,
}

/** Z-orders of dialogs. */
export enum DIALOG_ZORDER {
  first = 0,
  second = 1,
  third = 2,
  fourth = 3,
  waitting = 4,
}

/** State of the player's real-name verification. */
export enum ENUM_REALNAME_STATUS {
  kRealNameCertifyNone = 0,
  kRealNameCertifySubmitted = 1,
  kRealNameCertifySuccess = 2,
  kRealNameCertifyFailed = 3,
}

/** The current account-safety action. */
export enum ENUM_SAFETY_ACTION {
  kSafetyActionResetPassword = -1,
  kSafetyActionUnknown = 0,
  kSafetyActionBindMobile = 1,
  kSafetyActionModifyMobile = 2,
  kSafetyActionBindEmail = 3,
  kSafetyActionUnbindEmail = 4,
  kSafetyActionModifyPassword = 5,
  kSafetyActionSetupRefId = 6,
}

/** Result of the check before an account-safety action: passed, or verification needed. */
export enum ENUM_SAFETY_TYPE {
  kSafetyTypeUnknown = 0,
  kSafetyTypePassed = 1,
  kSafetyTypeNeedVerify = 2,
}

/** How a verification code is sent. */
export enum ENUM_SAFETY_VERIFYTYPE {
  kSafetyVerifyTypeUnknown = 0,
  kSafetyVerifyTypeMobile = 1,
  kSafetyVerifyTypeEmail = 2,
}

/** Content of the login hint dialog: guests are not allowed, guest login is closed, or the player is a minor. */
export enum ENUM_LOGIN_COMMIN_HINT_TYPE {
  kNoGuestLogin = 1,
  kCloseGuestLogin = 2,
  kNonageLogin = 3,
}

/** What the start scene's error panel reports: a failed login or a failed download. */
export enum ENUM_LOAD_ERROR_TYPE {
  kUnknown = -1,
  kLogin = 0,
  kDownload = 1,
}

/** Where the game runs. */
export enum ENGINE_ENV {
  h5 = 0,
  native = 1,
}

/** Whether a payment needs a real name or an account upgrade first. */
export enum ENUM_PAY_REALNAME_RESULT {
  kNeedRealName = 0,
  kNeedNotRealName = 1,
  kNeedUpgrade = 2,
}

/** Payment service: Apple in-app purchase, WeChat Pay, Alipay, or the service of the phone's vendor. */
export enum ENUM_PAY_TYPE {
  apple = 0,
  wechat = 1,
  alipay = 2,
  custom = 3,
}

/** How a password reset is verified. */
export enum ENUM_ACCOUNT_SAFE_TYPE {
  kAccountSafeUnknown = 0,
  kAccountSafeByMobile = 1,
  kAccountSafeByEmail = 2,
}

/** Whether this device has a guest account. */
export enum LOCAL_GUEST_LOGIN_RECORD {
  kNoRecord = -1,
  kNoExsitGuestLogin = 0,
  kExsitGuestLogin = 1,
}

/** Content of the privacy dialog. */
export enum PRIVA_SAFE_TYPE {
  unknown = -1,
  normal = 0,
  newVersion = 1,
}
