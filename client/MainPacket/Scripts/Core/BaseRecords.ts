import type { EventName } from '../Event/EventTable.ts';
import { ENUM_ACCOUNT_SAFE_TYPE, ENUM_REALNAME_STATUS } from './BaseEnums.ts';

/** Set-up of the phone and e-mail verification dialogs. */
export class MOBILEVALIDINFO {
  /** Dialog title. */
  title = '';
  /** Label of the confirm button. */
  label = '';
  /** Event raised to ask for a code. */
  getCodeEvent: EventName | '' = '';
  /** Event raised with the result. */
  returnEvent: EventName | '' = '';
  /** Hint line. */
  tip = '';
  /** A preset phone number or e-mail address; when set the dialog shows it fixed. */
  telNum = '';
}

/** Set-up of the account-check waiting view. */
export class LOADINGINFO {
  /** Seconds. */
  delay = 0;
  tip = '';
  /** Event raised when the wait ends. */
  sEndEvent: EventName | '' = '';
}

/** Set-up of the password dialog opened from account safety. */
export class RESETPWDIRECT {
  userName = '';
  /** The bound phone number or e-mail address. */
  telNum = '';
  /** Event raised with the new password. */
  returnEvt: EventName | '' = '';
}

/** The player's real-name record from the login answer. */
export class KKREALNAMEINFO {
  status = ENUM_REALNAME_STATUS.kRealNameCertifyNone;
  freshTime = '';
  id = '';
  name = '';
  desc = '';
  times = 0;
  adult = true;
}

/** The target of a password reset. */
export class RESETINFO {
  userName = '';
  userId = 0;
  /** The phone number or e-mail address. */
  num = '';
}

/** A full-app update offered by the native shell. */
export class CHECKUPDATA {
  /** Release notes. */
  updateLog = '';
  versionName = '';
  /** Download address. */
  url = '';
  /** Bytes. */
  apkSize = 0;
}

/** The account-safety part of the user record. */
export class KKTAMSUINFO {
  email = '';
  emailboxtime = 0;
  mobile = '';
  mobiletime = 0;
  realnamelevel = 0;
  realnameinfo = new KKREALNAMEINFO();
  /** The account name. */
  user = '';
  userinfotime = 0;
  wxuserinfo = new KKWXUSERINFO();
  experienceinfo = new EXPERIENCRMODELINFO();
}

/** The experience-mode state. */
export class EXPERIENCRMODELINFO {
  status = -1;
  /** Seconds of experience time left. */
  liftTime = 0;
}

/** The WeChat part of the login answer, kept as it comes. */
export class KKWXUSERINFO {
  declare verifytoken?: string;
  [key: string]: unknown;
}

/** The user record. */
export class KKUSERINFO {
  nick = '';
  gender = 0;
  /** Experience. */
  exp = 0;
  avatarurl = '';
  bean = 0;
  coin = 0;
  access_token = '';
  chip = 0;
  avatar = '';
  face = '';
  /** Shells. */
  conch = 0;
  appid = 0;
  score = 0;
  gold = 0;
  /** The highest cannon multiple unlocked. */
  multiple = 0;
  user_id = -1;
  /** The user number shown to players. */
  tamsu_id = -1;
  power = 1;
  /** Turret skin. */
  battery = 1;
  exchange_card = 0;
  tamsu_info = new KKTAMSUINFO();
  nobleInfo = new NOBLEINFO();
}

/** Nobility. */
export class NOBLEINFO {
  level = 0;
  status = 0;
  exp = 0;
}

/** A player at the table. */
export class KKFISHUSERINFO {
  seatId = -1;
  ready = false;
  viewer = false;
  offline = false;
  reconnect = false;
  userInfo = new KKUSERINFO();
}

/** A remembered account. */
export class KKACCOUNTINFO {
  avatar = '';
  avatarurl = '';
  tamsuId = -1;
  nickName = '';
  password = '';
  userId = -1;
  userName = '';
}

/** E-mail verification input. */
export class KKEMAILVALID {
  emailNum = '';
  verifyCode = '';
}

/** An event to raise later, for instance once a real-name dialog closes. */
export class KKCOMMONEVENT {
  constructor(
    public event: EventName,
    public eventData: any = null,
  ) {}
}

/** The hot-update configuration. */
export class KKGAMEMANIFEST {
  sPackageUrl = '';
  sRemoteVersionUrl = '';
  sRemoteManifestUrl = '';
  sVersion = '';
  sMinUpdateVersion = '';
}

/** The shape of a built-in shop product. */
export class KKSHOPITEMINFO {
  resIndex = -1;
  discount = 0;
  extraNum = 0;
  goodsDesc = '';
  goodsname = '';
  goodsnum = 0;
  payname = 0;
  /** In fen. */
  price = 0;
  promotion = '';
  style = 0;
  firstIndex = '';
}

/** The shape of a store goods entry. */
export class KKGOODSINFO {
  goodsName = '';
  productCode = '';
  price = 0;
  supportSMS = false;
  supportDIS = true;
}

export class KKWECHATGETORDERRESULT {
  code = 0;
  partnerid = '';
  noncestr = '';
  package = '';
  prepayid = '';
  timestamp = 0;
  sign = '';
}

export class KKALIGETORDERRESULT {
  code = 0;
  sign = '';
  orderinfo = '';
}

export class KKMIGETORDERRESULT {
  code = 0;
  orderid = '';
  productid = '';
  userinfo = '';
  count = 0;
}

export class KKBAIDUGETORDERRESULT {
  dealid = '';
  appkey = '';
  totalamount = '';
  tporderId = '';
  dealtitle = '';
  signfieldsrange = '';
  rsasign = '';
  bizinfo = '';
}

export class KKOPPOGETORDERRESULT {
  code = 0;
  order = '';
  attach = '';
  amount = 0;
  productname = '';
  productdesc = '';
  callbackurl = '';
}

export class KKUNIVERSALGETORDERRESULT {
  code = 0;
  reason = '';
  url = '';
}

/** Data of the common-error event. */
export class KKCOMMONERROR {
  constructor(
    public code = 0,
    public reason = '',
    public resPath = '',
  ) {}
}

/** The result of the new-password form. */
export class RESETPWDINFO {
  resetType = ENUM_ACCOUNT_SAFE_TYPE.kAccountSafeUnknown;
  telNum = '';
  emailNum = '';
  newPwd = '';
}

/** Phone verification input. */
export class KKMOBILEVALID {
  telNum = '';
  verifyCode = '';
}

/** Items granted to the player. */
export class KKADDPROPNUM {
  action = false;
  /** Prop key → new total. */
  final: Record<string, number> | null = null;
  /** Prop key → amount granted. */
  detail: Record<string, number> | null = null;
}

/** The developer panel's overrides. */
export class KKDEVELOPINFO {
  client_version = '';
  scripts_version = '';
  host = '';
  channel = '';
  review = false;
}

export class MGDEVICEINFO {
  device = '';
  model = '';
  deviceName = '';
  emulator = '';
  notch = false;
  hwnotch = false;
  systemVersion = 0;
  deviceWidth = 0;
  deviceHeight = 0;
  netType = 0;
  batteryLevel = 0;
  package = '';
  shopPackage = '';
}

export class MGINFO {
  channel = '';
  logicVersion = '';
  clientVersion = '';
  tamsuGameID = '';
  appName = '';
  reportEventVersion = '';
  review = false;
}

export class MGREALNAMEINFO {
  status = false;
  adult = false;
}

export class MGPROFILEINFO {
  key = '';
  name = '';
  status = 0;
}

export class MGLOGININFO {
  userkey = '';
  usertoken = '';
}
