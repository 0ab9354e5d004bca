import type { EventName } from '../Event/EventTable.ts';
import { ENUM_ACCOUNT_SAFE_TYPE, ENUM_REALNAME_STATUS } from './BaseEnums.ts';

/** Configures the phone and email verification dialogs. */
export class MOBILEVALIDINFO {
  /** Dialog title. */
  title = '';
  /** Label of the confirm button. */
  label = '';
  /** Event that requests a code. */
  getCodeEvent: EventName | '' = '';
  /** Event that is raised with the result. */
  returnEvent: EventName | '' = '';
  /** Hint below the fields. */
  tip = '';
  /** A phone number or email address that the player can't change. */
  telNum = '';
}

/** Configures the short wait before an account check. */
export class LOADINGINFO {
  /** Seconds. */
  delay = 0;
  tip = '';
  /** Event that is raised at the end. */
  sEndEvent: EventName | '' = '';
}

/** Configures the password dialog when it is opened from account safety. */
export class RESETPWDIRECT {
  userName = '';
  /** The linked phone number or email address. */
  telNum = '';
  /** Event that is raised with the new password. */
  returnEvt: EventName | '' = '';
}

/** The player's real-name data from the login response. */
export class KKREALNAMEINFO {
  status = ENUM_REALNAME_STATUS.kRealNameCertifyNone;
  freshTime = '';
  id = '';
  name = '';
  desc = '';
  times = 0;
  adult = true;
}

/** The account whose password is reset. */
export class RESETINFO {
  userName = '';
  userId = 0;
  /** The phone number or email address. */
  num = '';
}

/** A new version of the app. */
export class CHECKUPDATA {
  /** Release notes. */
  updateLog = '';
  versionName = '';
  /** Download address. */
  url = '';
  /** Bytes. */
  apkSize = 0;
}

/** The account-safety part of the user data. */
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

/** State of the trial, in which players without a verified name can play for a limited time. */
export class EXPERIENCRMODELINFO {
  status = -1;
  /** Seconds of trial time left. */
  liftTime = 0;
}

/** The WeChat part of the login response, unchanged. */
export class KKWXUSERINFO {
  declare verifytoken?: string;
  [key: string]: unknown;
}

/** Data of the player who is logged in. */
export class KKUSERINFO {
  nick = '';
  gender = 0;
  /** Experience points. */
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
  /** The highest unlocked multiple. */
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

/** Input of the email verification. */
export class KKEMAILVALID {
  emailNum = '';
  verifyCode = '';
}

/** An event to raise later, for example when a real-name dialog closes. */
export class KKCOMMONEVENT {
  constructor(
    public event: EventName,
    public eventData: any = null,
  ) {}
}

/** Configuration of the updates without a new app. */
export class KKGAMEMANIFEST {
  sPackageUrl = '';
  sRemoteVersionUrl = '';
  sRemoteManifestUrl = '';
  sVersion = '';
  sMinUpdateVersion = '';
}

/** A pack in the shop. */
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

/** A product of the app store or payment service. */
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

/** Input of the phone verification. */
export class KKMOBILEVALID {
  telNum = '';
  verifyCode = '';
}

/** Items that the player has received. */
export class KKADDPROPNUM {
  action = false;
  /** Item key → new total. */
  final: Record<string, number> | null = null;
  /** Item key → received amount. */
  detail: Record<string, number> | null = null;
}

/** Settings that were changed in the developer panel. */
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
