import { ENUM_SELF_LOCATION } from '#main/Core/BaseDef';

/** Target of an in-app link. */
export enum ENYM_INNER_TYPE {
  kInnerTypeUnknow = -1,
  kInnerTypeHallShop = 0,
  kInnerTypeTask = 1,
  kInnerTypeGame = 2,
  kInnerTypeRank = 3,
  kInnerTypeWish = 4,
  kInnerTypeBackpack = 8,
  kInnerTypeCenter = 9,
  kInnerTypeForge = 10,
  kInnerTypeMail = 11,
  kInnerTypeSet = 12,
  kInnerTypeHealth = 13,
  kInnerTypeActive = 14,
  kInnerTypeExchange = 15,
  kInnerTypeNewGift = 16,
  kInnerTypeSign = 17,
  kInnerTypeNationalGift = 18,
  kInnerTypeRealName = 19,
  kInnerTypeGiftPack = 20,
  kInnerTypeAngle = 21,
  kInnerTypeRealNameAward = 22,
  kInnerTypeNewPlayer = 23,
  kInnerTypeRoulette = 24,
  kInnerTypeWorldBoss = 25,
  kInnerTypeServe = 26,
}

/** Feature whose red dot a notice switches. */
export enum ENUM_RED_DOT_TYPE {
  unknown = -1,
  mail = 0,
  dailyTask = 1,
  active = 2,
  wish = 3,
  sign = 4,
  fishing = 5,
  onlineGiftMoney = 6,
  newPlayer = 7,
  luckDraw = 8,
  monthCard = 9,
}

/** Kind of a broadcast line. */
export enum ENUM_HORN_TYPE {
  TYPE_NONE = 0,
  SYSTEM_NOTICE = 1,
  CATCH_FISH = 2,
  PP_AWARD = 3,
  STOP_SERVER = 4,
  ACTIVITY_AWARD = 5,
}

/** Guides for new players. Optional ones start from 101, and those that block the game from 201. */
export enum ENUM_NEW_PLAYER_GUIDE_ID {
  unKnow = -1,
  autoFire = 101,
  buildBattery = 102,
  upGrade = 103,
  dailyTask = 104,
  warhead = 105,
  warheadSyn = 106,
  vilUseBatSpeed = 107,
  seaUseBatSpeed = 108,
  fishing = 109,
  redEnvelope = 110,
  changeShip = 111,
  longPressSkill = 112,
  hall = 201,
  game = 202,
  turret = 203,
}

/**
 * What happens after the response of a sign-in or daily-gift request: open the dialog, store the data, or update an open dialog.
 */
export enum OPEN_WAY {
  NORMAL = 0,
  ONLY_GET_INFO = 1,
  ONLY_UPDTAT = 2,
}

/** Background style of the currency bar widget. */
export enum MONEYBARBGTYPE {
  kBgUnknown = -1,
  kBgHall = 0,
  kBgShop = 1,
  kBgExchange = 2,
  kBgUserCenter = 3,
}

/** Currency that a currency bar shows. */
export enum MONEYICON {
  kUnknown = -1,
  kBean = 0,
  kCoin = 1,
  kShell = 2,
  kFoCard = 3,
  kLuck = 4,
}

/** Use of the common confirm dialog. */
export enum ENUM_CONFIRM_DLG_TYPE {
  kActiveNewYearShop = 0,
}

/** Kind of record that the common record dialog lists. */
export enum ENUM_RECORD_TYPE {
  kUnknow = -1,
  kLuckDraw = 0,
  kFindGold = 1,
  kFishing = 2,
}

/** Direction of a page turn. */
export enum ENUM_CHANGE_PAGE {
  left = 0,
  right = 1,
}

/** Stage of the healthy-play (anti-addiction) hint dialog. */
export enum ENUM_ANDI_TYPE {
  unknown = -1,
  default = 0,
  profit_upper = 1,
  loss_lower = 2,
  freeze_game = 3,
  time_limit = 4,
}

export enum ENUM_MARK_POINT {
  CONVERSION_RATE = 0,
  GROW_FUND = 1,
  FORCED_OPEN_ACTIVE = 2,
  INITIATIVE_OPEN_ACTIVE = 3,
  FIRST_TOUCH_RED_PACK_TIME = 4,
  FIRST_GET_RED_PACK_TOUCH_NUM = 5,
  TOUCH_NEW_PLAYER_SPACE = 6,
  FIRST_TOUCH_RED_PACK_STAUST = 7,
}

/** Account types. */
export enum IDTYPE {
  IDTYPE_GUEST_NOT_UPGRADE = 11,
  IDTYPE_DEFAULT = 12,
  IDTYPE_WECHAT = 35,
}

export enum IDGENDER {
  IDGENDER_BOY = 0,
  IDGENDER_GIRL = 1,
  IDGENDER_SECRET = 2,
}

/** A link to a feature of the game, used in tasks and gift packs. */
export class KKLINKINFO {
  link = ENYM_INNER_TYPE.kInnerTypeUnknow;
  /** First parameter. */
  value = 0;
  /** Second parameter, −1 for none. */
  param = -1;
}

/** Switches for features of the hall, and the multiples that unlock them. They are part of the login response. */
export class KKFUNCMULLIMIT {
  /** Multiple that unlocks automatic fire. */
  auto_shot_multiple = 0;
  /** Multiple that unlocks the daily tasks. */
  daily_task_multiple = 0;
  /** Multiple that unlocks gifts by mail. */
  mail_gift = 0;
  /** Multiple that unlocks forging. */
  build_battery_multiple = 0;
  /** Multiple that unlocks forging of the power. */
  build_battery_power = 0;
  initial_multiple = 0;
  /** Multiple that unlocks the fortune dialog and the luck draw. */
  fortune_multiple = 0;
  /** Multiple that unlocks interactive emojis. */
  emoji_interact = 0;
  activity = 0;
  team = 0;
  rank = 0;
  daily_task = 0;
  wish = 0;
  exchange = 0;
  /** Types of the rankings that are available. */
  rank_types: number[] = [];
  /** Categories of the prize exchange that are available. */
  exchange_types: number[] = [];
  /** Boards of the luck draw that are available. */
  roulette_categorys: number[] = [];
  /** Whether players may use their own pictures. */
  customAvatar = 1;
}

/** The hall feature switches. */
export class HALLFUNSWITCH {
  kActivity = 0;
  kTeam = 0;
  kRank = 0;
  kWish = 0;
  kDailyTask = 0;
  kExchange = 0;
  kAngling = 0;
}

/** Which feature shows or hides its red dot. */
export class REDROTINFO {
  nType = ENUM_RED_DOT_TYPE.unknown;
  isShow = false;
}

/** The stored indexes of ranking hints for an activity. */
export class KKRANKADVICE {
  activeId = 0;
  indexList: number[] = [];
}

/** A tab button of a tabbed view. */
export class KKBTNINFO {
  constructor(
    public name = '',
    public index = -1,
  ) {}
}

/** A feature that is unlocked by a multiple, for the message about it. */
export class KKUNLOCKLOCKFUNCITON {
  guideId: number | null = null;
  name = '';
  nameIconLabel = '';
  flagIcon = '';
}

/** A guide for new players. */
export class NEWPALYERGUIDEINFO {
  id = ENUM_NEW_PLAYER_GUIDE_ID.unKnow;
  name = '';
  force = false;
  stage = 0;
  /** Number of finished stages. */
  dostage = 0;
}

/** An optional guide with its position and priority. */
export class KKUNFORCEGUIDEINFO {
  id = 0;
  location = ENUM_SELF_LOCATION.unknown;
  priority = 0;
}
