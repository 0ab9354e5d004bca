import { type AwardMap, STYPE_TAG } from './goods.ts';
import { KKLINKINFO } from './hall.ts';

/** Area of a task. */
export enum ENUM_TASK_ARER {
  top = 1,
  left = 2,
  daily = 3,
  boom = 4,
}

/** Event that advances a task. */
export enum ENUM_TASK_EVENT_TYPE {
  UNKNOWN = 0,
  DAILY_SIGNIN = 1,
  CATCH_FISH = 2,
  FALL_AWARD = 3,
  USE_PROP = 4,
  USE_MONEY = 5,
  USE_SKILL = 6,
  SHARE = 7,
  UNLOCK_MULTIPLE = 8,
  BUY_PROP = 9,
  BUY_CONCH = 10,
  AUTO_SHOT = 11,
  EXP_LEVEL = 12,
  FORGE_MULTIPLE = 13,
}

/** Kind of a task cell. */
export enum CELL_TYPE {
  unKnow = -1,
  common = 1,
  special = 2,
}

/** List of the activity centre. */
export enum ENUM_ACTIVE_TYPE {
  active = 1,
  message = 2,
  newPlayer = 3,
}

/** Content of an activity page. */
export enum ENUM_MESSAGE {
  UNKNOWN = -1,
  MESSAGE_CUSTOM = 0,
  HTML5 = 1,
  LUA = 2,
  PICTURE = 3,
  ACTIVE_CUSTOM = 4,
}

/** Template of an activity. */
export enum ENUM_LUA_ACTIVE_TYPE {
  UNKNOWN = 0,
  DAY_DAY_HAPPY = 1,
  CHARGE_COUNT = 2,
  GOLD_PIG_TASK = 3,
  RANK_TEMPLATE = 4,
  TASK_TEMPLATE = 5,
  OPEN_SHELL = 6,
  GROWTH_FUND = 7,
  SNATH_TREASURE = 8,
  ZONG_ZI_EXCHANGE = 9,
  ROULETTE = 10,
  BATTERY_TASK = 11,
  EXCHANGE_TEMPLATE = 12,
  LUCK_DRAW = 13,
  MID_AUTUMN_RANK = 14,
  NATIONAL_GUESS = 15,
  MUSTH_CARD = 16,
  DOUBLE_ELEVEN = 17,
  NEW_YEAR_SKIN = 18,
  WELCOME_TASK = 19,
  ANNUAL_NAFU = 20,
  ANNUAL_WISH = 21,
  ANNUAL_DUAL_MEET = 22,
  NEW_YEAR_SHOP = 23,
}

/** Kind of a rank template. */
export enum ENUM_RANK_TYPE {
  UNKNOWN = -1,
  NORMAL = 100,
  KNOWLEDGRSEA = 101,
  NAFU = 102,
  ANNUALMEET = 103,
  MIDAUTUMNCLASS = 104,
}

/** Special pages are only shown if red packets and phone top-ups are enabled. */
export enum AUDIT {
  NORMAL = 0,
  SPECIAL = 1,
}

/** State of the anniversary wish. */
export enum WISH_STAUTS {
  unknown = -1,
  noWish0 = 0,
  hadWish1 = 1,
  wishFaild2 = 2,
  wishComplete3 = 3,
  wishAward4 = 4,
  readed = 5,
  prohibited = 6,
}

/** State of the anniversary duel. */
export enum MEET_STAUTS {
  unknown = -1,
  NONE = 0,
  WAITING = 1,
  ALLOTING = 2,
  RUNING = 3,
  END = 4,
}

/** State of an anniversary activity. */
export enum ACTIVE_STAUST {
  unknown = -1,
  CANCEL = 0,
  CLOSED = 1,
  WAITING = 2,
  RUNNING = 3,
  END = 4,
}

/** One task. */
export class KKTASKINFO {
  /** ENUM_TASK_ARER. */
  area = -1;
  award: AwardMap = {};
  desc = '';
  icon = '';
  id = -1;
  inlink = new KKLINKINFO();
  /** Current progress. */
  schedule = 0;
  status = -1;
  /** Goal of the progress. */
  target = 5;
  type = -1;
}

/** The activity centre lists. */
export class ACTIVETABLE {
  activitys: ACTIVEPAGE[] = [];
  notices: ACTIVEPAGE[] = [];
}

/** The new-player carnival lists. */
export class CARNIVATABLE {
  activitys: ACTIVEPAGE[] = [];
  welcome: ACTIVEPAGE | null = null;
}

/** One page (tab) of the activity centre. */
export class ACTIVEPAGE {
  /** AUDIT. */
  audit = -1;
  id = -1;
  level = -1;
  quantity = -1;
  status = 1;
  tag = STYPE_TAG.NONE;
  title = '';
  template = -1;
  countdown = -1;
  timestamp = -1;
  type = ENUM_MESSAGE.UNKNOWN;
}

/** A request for the data of a template activity. */
export class ACTIVEINFO {
  activeLuaType = ENUM_LUA_ACTIVE_TYPE.UNKNOWN;
  activeId = -1;
  /** Load the data without a waiting layer. */
  bSlient: boolean | null = null;
  index = -1;
}

/** The data of a template activity, for its view. */
export class LUAACTIVEINFO {
  type = ENUM_LUA_ACTIVE_TYPE.UNKNOWN;
  data: object = {};
  id = -1;
  index = -1;
}

/** A win of the lucky-number draw. */
export class KKNAFURECORD {
  bean = 0;
  id = 0;
  number = 0;
  prize = '';
  time = '';
}

/** A request for one page of records. */
export class KKRECORDWEBDATA {
  viewType = 1;
  /** Page number, from 1. */
  nPage = 1;
}
