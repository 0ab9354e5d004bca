import type { AwardMap } from './goods.ts';
import { OPEN_WAY } from './hall.ts';

/** Tab of the fortune dialog. */
export enum ENUM_FORTUNE_TYPE {
  task = 0,
  wish = 1,
  fishing = 2,
  onlineGiftMoney = 3,
}

/** Condition on which a wish round is drawn. */
export enum ENUM_WHEN {
  PEOPLE_ENOUGH = 0,
  TIME_ENOUGH = 1,
}

/** State of a step of the online-time money. */
export enum ENUM_ONLINE_GIFT_MONEY_STATE {
  noStart = 0,
  running = 1,
  noGetAward = 2,
  alGetAward = 3,
}

/** Board of the luck draw. */
export enum LUCK_ENUM_TYPE {
  everyDay = 0,
  warhead = 1,
}

/** Page of the nobility dialog. */
export enum ENUM_NOBLE_PAGE {
  kNoblePageLevel = 0,
  kNoblePageWelfare = 1,
}

/** Kind of a nobility award. */
export enum ENUM_NOBLE_AWARD {
  kUnLockAward = 0,
  kDayAward = 1,
  kMonAward = 2,
}

/** The screen from which a nobility view was opened. */
export enum ENUM_NOBILITY_POSITION {
  kUnKnow = 0,
  kUpgrade = 1,
  kChangeLevel = 2,
  kChangeWelfire = 3,
  kGiftMoney = 4,
  kHallBtn = 5,
  kSign = 6,
}

/** Tab of the backpack. */
export enum ENUM_KNAPSACK_TYPE {
  backPack = 0,
  recycle = 1,
}

/** Tab of the settings dialog. */
export enum ENUM_SET_TYPE {
  set = 0,
  feedback = 1,
}

/** Category of a feedback message. */
export enum ENUM_SET_FEEDBACK_TYPE {
  abnormal = 0,
  topUp = 1,
  teasing = 2,
  advice = 3,
}

/** One mail of the mail list. */
export class KKMAIL {
  brief = new KKMAILBRIEF();
  id = -1;
  status = new KKMAILSTATUS();
}

/** Short information about a mail, for the list. */
export class KKMAILBRIEF {
  category = -1;
  sendDate = '';
  title = '';
  typeName = '';
}

/** The status flags of a mail. */
export class KKMAILSTATUS {
  declare a?: number;
  declare s?: number;
  declare o?: number;
}

/** A mail with its detail and status. */
export class KKMAILINFO {
  info = new KKMAILDETAIL();
  status = new KKMAILSTATUS();
}

/** The detail of a mail. */
export class KKMAILDETAIL {
  abstract = '';
  awards: AwardMap | null = null;
  category = -1;
  content = '';
  fromId = -1;
  mailId = -1;
  sendDate = -1;
  signature = '';
  title = '';
  toId = -1;
}

/** The user whom the player has looked up by user number, to send a gift. */
export class KKTAMSUIDINFO {
  appName = '';
  userId = -1;
  /** The user number that players see. */
  tamsuId = -1;
  gameId = -1;
  nick = '';
  avatarurl = '';
}

/** One item of the backpack. */
export class KKPACKINFO {
  /** 1 if the prop can be used, given to others, or used several at once. */
  productUse = 0;
  productGift = 0;
  product_batch = 0;
  declare productType?: number;
  declare productAmount?: number;
}

/** A message that the player may not give props to others. */
export class KKLIMITINFO {
  type = 0;
  title = '';
  prompt = '';
  deadline = '';
}

/** The recycling list of the backpack. */
export class KKRECYCLELIST {
  barters: KKRECYCLEBARTER[] = [];
  props: KKRECYCLEPROP[] = [];
}

/** What the player can choose to get for recycled props, and its value. */
export class KKRECYCLEBARTER {
  key = '';
  value = 0;
}

/** One recyclable prop. */
export class KKRECYCLEPROP {
  key = '';
  num = 0;
  /** Value of one prop when it is recycled. */
  recv = 0;
}

/** The thirty-day sign-in state. */
export class KKSIGNINFO {
  /** What happens after the response. */
  openWay = OPEN_WAY.ONLY_UPDTAT;
  state = 0;
  current = 0;
  allDay = 0;
  miss = 0;
  /** Price of making up for missed days. */
  cost: AwardMap = {};
  makeup = 0;
  schedules: KKSIGNSCHEDULE[] = [];
}

/** One progress step of the sign-in. */
export class KKSIGNSCHEDULE {
  award: AwardMap | null = null;
  /** Number of days that are needed. */
  target = 0;
  status = 0;
}

/** One award of a sign-in day. */
export class KKSIGNAWARD {
  res = '';
  name = '';
  tag = -1;
}

/** One line of the sign-in broadcast. */
export class KKSIGNHORNINFO {
  description = '';
  avatarurl = '';
}

/** Healthy play: the limits that players can set for themselves, and the current one. */
export class KKANTIADDIINFO {
  /** The amounts that players can choose, by type of limit. */
  aa_cfg: Record<number, number[]> = {};
  /** Whether the player can set a limit. */
  can_agree = true;
  now_agree = new KKAGREE();
  /** The limit that applies next. */
  new_agree = new KKAGREE();
  aa_rest = new KKREST();
  /** Whether the limit can be removed. */
  can_remove = false;
  system_limits: number[] = [];
}

/** A limit that the player has set. */
export class KKAGREE {
  amount = 0;
  schedule = 0;
  type = 0;
}

/** Play time and breaks for healthy play. */
export class KKREST {
  game = -1;
  remaining = -1;
  rested = 0;
  resting = -1;
  status = 0;
  level: KKRESTLEVEL[] = [];
}

/** A break after a certain play time. */
export class KKRESTLEVEL {
  game = 0;
  rest = -1;
}

/** The sites of the angling garden. */
export class FISHINGINFO {
  sites: FISHINGSITES[] = [];
  /** Whether today's free rod can still be claimed. */
  free = false;
}

/** One angling site. */
export class FISHINGSITES {
  id = -1;
  open = false;
  /** The rod in use, and the seconds until a fish bites. */
  info: { rod: string; cd: number } | null = null;
}

/** Online gift money: rewards for time at a table. */
export class ONLINEGIFTMONEYINFO {
  status = 0;
  /** Beans that have been collected for this month's gift. */
  cumulative = 0;
  /** Seconds to the next step. */
  remain = 0;
  /** Bonus for nobles, as a fraction. */
  nobleAddPer = 0;
  onlineList: ONLINELISTITEM[] = [];
}

/** A step of the online gift money. */
export class ONLINELISTITEM {
  second = 0;
  status = ENUM_ONLINE_GIFT_MONEY_STATE.noStart;
  award: AwardMap | null = null;
}

/** The content of a chest of the daily tasks, and where to show it. */
export class KKDAILYAWARDPANEL {
  pos = { x: 0, y: 0 };
  award: AwardMap | null = null;
}

/** The nobility level page. */
export class NOBLELEVELINFO {
  status = -1;
  level = 0;
  exp = 0;
  nobleInfos: NOBLEITEMINFO[] = [];
}

/** One nobility level. */
export class NOBLEITEMINFO {
  level = -1;
  desc = '';
  exp = 0;
  /** 1 if the award was claimed. */
  get = 0;
  awards: AwardMap = {};
}

/** The daily and monthly gifts for nobles. */
export class NOBLEWELFAREINFO {
  status = -1;
  level = 0;
  exp = 0;
  dayInfo = new NOBLEAWARDINFO();
  monInfo = new NOBLEAWARDINFO();
  dayAwardDescList: NOBLEAWARDDESC[] = [];
  monAwardDescList: NOBLEAWARDDESC[] = [];
}

/** The daily or monthly nobility awards. */
export class NOBLEAWARDINFO {
  awards: AwardMap = {};
  /** 1 if the gift was claimed. */
  get = 0;
}

/** The awards of one nobility level. */
export class NOBLEAWARDDESC {
  level = -1;
  awards: AwardMap = {};
  rebate = 0;
}
