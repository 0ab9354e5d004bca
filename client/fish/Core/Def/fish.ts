import type { AwardMap } from './goods.ts';

/** Types of the special fish. Fish of one family use the pictures of its first type. */
export enum FISH {
  THIEF_OTTER = 150,
  THIEF_SQUID = 151,
  THIEF_LOBSTER = 152,
  /** Three fish in a ring. */
  TRIO = 305,
  QUARTET = 306,
  LIGHTNING = 308,
  ICE = 309,
  BOMB = 310,
  KING = 311,
  HARPOON = 312,
  ELF = 313,
  SHELL = 314,
  WARHEAD_SHARK = 320,
  FORTUNE_CAT = 325,
  MOON_CAKE = 330,
  RIDDLE = 331,
  CROWN = 350,
  /** This fish has a picture for each direction, because the text on its card can't be mirrored. */
  TICKET = 360,
  BUBBLE = 370,
  OCTOPUS_CAPTAIN = 402,
  MERMAID = 405,
  DRAGON = 407,
  GALLEON = 408,
  SEA_GOD = 409,
  GOLDEN_RAY = 502,
  GOLDEN_DOLPHIN = 503,
  GOLDEN_SWORDFISH = 506,
  GOLDEN_DRAGON = 508,
  GOLDEN_MINNOW = 550,
  GOLDEN_CLOWN = 551,
  GOLDEN_BUTTERFLY = 554,
}

const range = (from: number, to: number): number[] => Array.from({ length: to - from + 1 }, (_, i) => from + i);

/** Types of each family, the least valuable first. */
export const FISH_FAMILIES = {
  thieves: range(FISH.THIEF_OTTER, FISH.THIEF_LOBSTER),
  /** When they are caught, they catch other fish, too. */
  blasts: range(FISH.LIGHTNING, FISH.BOMB),
  sharks: range(FISH.WARHEAD_SHARK, 323),
  cats: range(FISH.FORTUNE_CAT, 327),
  crowns: range(FISH.CROWN, 354),
  tickets: range(FISH.TICKET, 362),
  bubbles: [...range(FISH.BUBBLE, 385), 390],
  golden: range(501, 509),
  smallGolden: range(FISH.GOLDEN_MINNOW, 557),
};

/** Whether this is an ordinary fish. Only these are caught by blasts. */
export const isPlainFish = (type: number): boolean => type < 300;

const CARRIERS = [...range(FISH.TRIO, 307), FISH.KING, ...FISH_FAMILIES.crowns, ...FISH_FAMILIES.bubbles];
/** Whether this type carries a fish of another type. It swims at the speed of that fish. */
export const carriesFish = (type: number): boolean => CARRIERS.includes(type);

/** Kind of a fish. Crown, bubble and king fish also have a sub-type. */
export enum ENUM_FISH_KIND {
  unknown = -1,
  normal = 1,
  gold = 2,
  triDouble = 3,
  forDouble = 4,
  crown = 5,
  bubble = 6,
  boom = 7,
  bolt = 8,
  frozen = 9,
  king = 10,
  fuka = 11,
  boss = 12,
  warhead = 13,
}

/** State of a catch. */
export enum ENUM_FISH_HIT_STATE {
  kNormal = 0,
  kSeckill = 1,
  kSunderArmor = 2,
}

/** Weapon that made a catch. */
export enum ENUM_WEAPON {
  BULLET = 0,
  HALBERD = 1,
  HATCHET = 2,
  DART = 3,
  DRILL = 4,
  CANNON = 5,
  WARHEAD = 100,
  PIRATE = 101,
  SPECIAL = 102,
}

/** State of the harpoon arms. */
export enum ARMS_STATE {
  load = 0,
  launch = 1,
  bounce = 2,
  over = 3,
}

/** Skills in a room. Their names are the prop keys of their cards: lock, freeze, call, speed. */
export enum SKILL_ID {
  unknown = -1,
  ac = 0,
  fc = 1,
  cc = 2,
  sc = 3,
}

/** The card that was used for a lock-on skill. */
export enum ENUM_LOCK_SKILL_TYPE {
  kUnknownSkill = 0,
  kAimCardSkill = 1,
  kSpeedCardSkill = 2,
}

/** Action on the lock-on skill. */
export enum ENUM_LOCK_SKILL_ACTION {
  kSkillStart = 0,
  kSkillResume = 1,
  kSkillStop = 2,
}

/** Action on automatic fire. */
export enum ENUM_AUTO_FIRE_ACTION {
  kAutoFireStart = 0,
  kAutoFireStop = 1,
}

/** Warhead metals, with the prop keys whb, whs, whg and whd. */
export enum ENUM_WARHEAD_TYPE {
  unknown = -1,
  bronze = 1,
  silver = 2,
  gold = 3,
  diamond = 4,
}

/** Z-order of each kind of effect on the room's effects layer. */
export enum ENUM_ZORDER {
  NONE = 0,
  MONEY_FLY = 1,
  PARTICLE = 2,
  BINGGO = 3,
  PROP_FLY = 4,
  BOSS_COMMING = 5,
  MINI_GAME = 6,
}

/** A panel of the carousel at the upper edge of the room. */
export enum ENUM_ROOM_TOP_FUNC_TYPE {
  task = 0,
  ship = 1,
  pool = 2,
  Boss = 3,
}

/** One step of a robot player's plan. */
export enum ENUM_ROBOT_ACTION {
  kBankrupt = -2,
  kMiniGame = -1,
  kSilence = 0,
  kFire = 1,
  kLock = 2,
  kSpeed = 3,
  kWarhead = 4,
  kChangeMul = 5,
  kArms = 6,
}

/** Where a prop is used. */
export enum ENUM_USE_PROP_LOCATION {
  kaapsack = 1,
  changeBattery = 2,
  shopQuick = 3,
  topTaskUseBattery = 4,
}

export enum ENUM_ADDIT_STAGE {
  unknown = 0,
  firStage = 1,
  secStage = 2,
}

/** Start and end of the current scene, in milliseconds of the server's clock. The start identifies the scene. */
export class KKSCENETIME {
  start_ms = 0;
  end_ms = 0;
  /** Age of the scene when the server sent this. */
  uptime = 0;
}

/** Times that are needed when the game returns from the background. */
export class KKFOREGROUNDINFO {
  /** Age of the scene when the server last sent it. */
  uptime = -1;
  /** Local time at which that arrived, in ms. */
  nowTime = -1;
  /** Duration of the scene. */
  scenellTime = -1;
}

/** The scheduled fish of the room and the current wave of fish. */
export class KKMAPINFO {
  /** Map id. 0 means that there is no map. */
  id = -1;
  fishs: KKFISHINFO[] = [];
  /** The current wave of fish. */
  tide = new KKFISHTIDEINFO();
}

/** One scheduled fish: when it starts, which fish, which path. */
export class KKFISHINFO {
  /** In tenths of a second of the room clock. */
  start_time = 0;
  fish_id = -1;
  fish_type = -1;
  /** Sub-type (crown, bubble and king fish). */
  sub_type = -1;
  path = 0;
  /** Offset from the path, for fish in a formation. */
  offset = { x: 0, y: 0 };
  /** Start of the fish's scene, in ms. */
  sceneTime = 0;
  speed = 0;
  /** Whether a player has called this fish with a skill. */
  isSummon = false;
}

/** A wave of fish: its details and the ids of its fish. */
export class KKFISHTIDEINFO {
  detailInfo = new KKFISHTIDEDETAILINFO();
  fish_id_list: number[] = [];
}

/** Details of a wave of fish. */
export class KKFISHTIDEDETAILINFO {
  tide_type = -1;
  start_time = 0;
  start_fish_id = -1;
  fish_configs: KKFISHTIDECONFIG[] = [];
}

/** One group of fish in a wave. */
export class KKFISHTIDECONFIG {
  fish_type = -1;
  fish_count = 0;
  sub_type = -1;
}

/** A frozen fish, with times in ms. */
export class KKFISHFROZENINFO {
  fishId = -1;
  /** Start of the freeze on the room clock. */
  uptime = 0;
  duration = 0;
  /** For how long the fish was already frozen before. */
  historyTime = 0;
}

/** The fish that a player has called with a skill. */
export class KKCALLFISHDATA {
  /** Start on the room clock, duration and remaining time of the skill, in ms. */
  time = 0;
  total = 0;
  remain = 0;
  realSeat = -1;
  fishs: KKFISHINFO[] = [];
}

/** A fish in the fish book. */
export class KKDISPLAYFISH {
  declare icon?: string;
  declare name?: string;
  declare score?: number;
  declare scale?: number;
}

/** A player's shot: the bullets, and the new totals of chips and beans. */
export class KKRECEICEBULLETINFO {
  playerId = -1;
  /** Chip total after the shot. */
  coin = 0;
  /** Bean total after the shot. */
  bean = 0;
  bullets: KKSHOTBULLETINFO[] = [];
}

/** One bullet of a shot. It is sent to the server with the fields in this order. */
export class KKSHOTBULLETINFO {
  /** Angle in degrees, clockwise from straight up. */
  a = 0;
  /** Bullet index. After 1000 it starts again from 0. */
  b = -1;
  /** Id of the locked fish. Null is sent if there is none. */
  i: number | null = -1;
  /** Target relative to the turret, in design units. */
  x = -1;
  y = -1;
  /** Blast radius. */
  aoe = 0;
  s = 0;
  /** The barrel: −1 for the main one, 1 for the left side barrel, 2 for the right one. Side barrels fire at an angle of 30 degrees. */
  other = -1;
  /** Damage. The server sets it. */
  d = -1;
  /** Number of fish that the bullet can pass through. */
  penetration = 0;
}

/** A hit on a special fish, confirmed by the server. */
export class KKHITFISHINFO {
  /** Time of the hit. */
  updateTime = 0;
  fishId = 0;
  userId = 0;
}

/** A catch: player, fish, weapon, award and the new totals. */
export class KKCATCHFISHINFO {
  userId = -1;
  fishId = -1;
  mul = 0;
  /** ENUM_FISH_HIT_STATE. */
  tag = -1;
  /** Only for warheads: chips for the blast, and an additional award. */
  wh: { g?: number; a?: number } = {};
  /** The award to show. */
  changeHitAward: AwardMap = {};
  /** The player's totals after the catch. */
  finalHitAward: AwardMap = {};
  /** The award and the prize-pool tickets of each fish. */
  hitFall: { fishId: number; hitAward: AwardMap; goldPool: number }[] = [];
  fishList: number[] = [];
  bt = ENUM_WEAPON.BULLET;
}

/** Configuration of a skill. */
export class KKSKILLCFG {
  id = -1;
  res = '';
  /** Duration until the skill can be used again, in seconds. */
  colTime = 0;
  /** Prop key of its card. */
  key = '';
  /** Price in shells, for players without a card. */
  costNum = 0;
  name = '';
}

/** One interactive emoji. */
export class KKPLAYEREICFG {
  key = '';
  costNum = 0;
  actRes = '';
  audioReds = '';
}

/** An emoji thrown from one player at another. */
export class KKUSEEMOJINFO {
  /** User ids of the sender and the target. */
  uId = -1;
  tId = -1;
  key = '';
  num = 1;
}

/** The configuration of one warhead. */
export class KKWARHEADCONFIG {
  productId = -1;
  name = '';
  type = ENUM_WARHEAD_TYPE.unknown;
  key = '';
  /** Drag animation names. */
  dragNames: string[] = [];
  fragmentsInfo = new KKFRAGMENTSCONFIG();
}

/** The fragments of a warhead. */
export class KKFRAGMENTSCONFIG {
  productType = -1;
  res = '';
  key = '';
}

/** One step of a robot player's plan. */
export class KKROBOTACTIONINFO {
  constructor(
    public action = ENUM_ROBOT_ACTION.kSilence,
    /** Length of the step in milliseconds. */
    public time = 0,
    /** Local time at which the step began. */
    public start = 0,
  ) {}

  /** Planned repetitions. The step also ends when `curTimes` reaches this number. */
  times = 0;
  /** Repetitions done. */
  curTimes = 0;
  /** Pause between repetitions (ms). */
  interval = 0;
  mul = 0;
}

/** A robot player's shooting parameters. */
export class KKROBOTSHOTPARAM {
  /** Bullets for the next shot. Null after they have been sent. */
  shotInfo: KKSHOTBULLETINFO[] | null = null;
  /** Time since the last shot. */
  shotInterval = 0;
  /** Target fish, −1 for none. */
  shotRandomFish = -1;
  /** Minimum time between two shots. */
  shotSpeed = 0.25;
}

/** A robot player's warhead use. */
export class KKROBOTWARHEADINFO {
  wType = ENUM_WARHEAD_TYPE.silver;
  /** Remaining seconds of aiming. */
  selectTime = 2;
  /** Seconds between two warheads. */
  waitTime = 0;
}
