/** Player data in the login response and in every update. */
export interface UserInfo {
  user_id: number;
  tamsuid: number;
  appid: number;
  access_token: string;
  nick: string;
  gender: number;
  avatar: string;
  avatarurl: string;
  face: string;
  exp: number;
  bean: number;
  coin: number;
  chip: number;
  conch: number;
  score: number;
  gold: number;
  multiple: number;
  power: number;
}

/** Switches for features of the hall, and the multiples that unlock features. */
export interface Funs {
  rank_types?: number[];
  exchange_types?: number[];
  roulette_categorys?: number[];
  [name: string]: number | number[] | undefined;
}

export interface PlayerState {
  user_info: UserInfo;
  exchange_card: number;
  /** Level, status, experience points, and seconds until the privileges are suspended. */
  noble_info: { l: number; s: number; v: number; cd: number };
  funs: Funs;
}

/** A verified name. Parts of it are hidden. */
export interface Identity {
  status: number;
  name: string;
  id: string;
  desc: string;
  times: number;
  adult: boolean;
  freshtime: string;
}

/** State of the trial. The status is 0 while it is active. */
export interface Trial {
  status: number;
  lefttime: number;
}

export interface SafetyInfo {
  user: string;
  userinfotime: number;
  email: string;
  emailboxtime: number;
  mobile: string;
  mobiletime: number;
  realnamelevel: number;
  realnameinfo: Identity;
  experienceinfo: Trial;
  wxuserinfo: { verifytoken: string };
}

export interface Login extends PlayerState {
  session: string;
  servers: { host: string; port: number }[];
  overseas: number;
  tamsu_info: SafetyInfo;
  /** Address of the customer service, if the account is frozen. */
  contacturl?: string;
}

export interface PhoneProof {
  mobile: string;
  authcode: string;
}

export interface RealNameReward {
  reward: Record<string, number>;
}
export interface RealNameClaim extends RealNameReward {
  final: Record<string, { final: number }>;
}

/** Either a token for the action, or one for the verification that is needed first. */
export interface Precheck {
  safetytype: number;
  safetytoken?: string;
  verifytoken?: string;
}
export interface SafetyLeave {
  action: number;
  safetytoken: string;
}

/** The account whose password can be reset, after a verification by phone or email. */
export interface Recovery {
  user: string;
  userid: number;
  authcode: string;
  telnum?: string;
  email?: string;
}

export interface MobileBound {
  mobile: string;
  time: number;
}
export interface EmailBound {
  email: string;
  time: number;
}

export type GenderSet = Pick<UserInfo, 'gender'>;
export type NickSet = Pick<UserInfo, 'nick'>;
export type AvatarSet = Pick<UserInfo, 'avatar' | 'avatarurl'>;

// Orders, in the format of each payment service

export interface VendorOrder {
  orderid: string;
  productid: string;
  userinfo: string;
  count: number;
}
export interface AliOrder {
  orderinfo: string;
}
export interface WeChatOrder {
  partnerid: string;
  noncestr: string;
  package: string;
  prepayid: string;
  timestamp: number;
  sign: string;
}
export interface BaiduOrder {
  dealid: string;
  appkey: string;
  totalamount: number;
  dealtitle: string;
  signfieldsrange: string;
  bizinfo: string;
  rsasign: string;
  tporderid: string;
}
export interface OppoOrder {
  order: string;
  attach: string;
  amount: number;
  productname: string;
  productdesc: string;
  callbackurl: string;
}
export interface UniversalOrder {
  url: string;
  orderid: string;
}

/** Response codes if there are no packages for this app. */
export enum UpdateRefusal {
  wrongEnvironment = 2,
  newApp,
}

/** The addresses of newer packages, and the oldest app version that can use them. */
export interface UpdateConfig {
  update_info: { packageUrl: string; remoteManifestUrl: string; remoteVersionUrl: string; minUpdateVersion: string };
}
