import type { AwardMap } from './goods.ts';

/** Kind of an in-room mini-game result. */
export enum ENUM_MINI_TYPE {
  UNKNOWN = 0,
  MIDAUTUMN = 1,
  LUCKCAT = 2,
  BOOK = 3,
}

/** State of the fortune-cat mini-game. */
export enum ENUM_FORTUNE_CAT_STATE {
  kStart = 1,
  kChoose = 2,
  kEnd = 3,
  kReConnect = 4,
  kClose = 5,
}

/** State of the thief-elves mini-game. */
export enum ENUM_THIEF_ELVES_STATE {
  kStart = 0,
  kDieFish = 1,
  kEnd = 2,
  kReConnect = 3,
}

/** Kind of an item in the thief-elves mini-game. */
export enum ENUM_THIEF_ITEM_TYPE {
  unknown = -1,
  smallCoin = 1,
  bigCoin = 2,
  giftBoxCoin = 3,
  giftBoxMap = 4,
  giftBoxDrive = 5,
  boom = 6,
}

/** Page of the pirate treasure dialog. */
export enum ENUM_PIRTRE_TYPE {
  call = 0,
  seek = 1,
  rank = 2,
}

/** Page of the prize-pool dialog. */
export enum ENUM_PRIZE_POOL_TYPE {
  poolGuid = 0,
  poolDes = 1,
  winnerList = 2,
  myWinList = 3,
  probablity = 4,
}

/** Kind of an in-room hint bubble. */
export enum ENUM_GAME_BUBBLE_TYPE {
  unknown = -1,
  wish = 0,
  fishing = 1,
  onlineGiftMoney = 2,
}

export enum ENUM_RED_PACKET_STATE {
  kActiviting = 1,
  kAward = 2,
  kGoNext = 3,
}

/** Whether the room has a prize pool, its chips, and whether the player takes part. */
export class KKPRIZEPOOLINFO {
  pp_room = false;
  pp_chip = 0;
  pp_partin = false;
}

/** A win in the prize pool. */
export class KKPRIZEPOOLLISTINFO {
  /** Name, score and type of the caught fish. */
  fname = '';
  fscore = 0;
  ftype = 0;
  multi = 0;
  nick = '';
  /** The prize: 1 is the grand prize, 2 the second and 3 the third. */
  plevel = 0;
  pchip = 0;
  prate = 0;
  time = 0;
  userid = 0;
}

/** Progress towards the next red packet. The server sends it with shots. */
export class KKREDPACKETINFO {
  state = -1;
  total = 0;
  residue = 0;
  done = false;
}

/** The point-lottery progress of the room. */
export class KKPOINTLOTTERYINFO {
  score = 0;
  /** Number of golden fish that were caught, and that are needed for a draw. */
  sch = 0;
  target = 5;
  /** A draw can be claimed. */
  canAward = false;
  /** The tiers from the cheapest one up, with ten prizes each and the price in points. */
  detail: { type: number; award: Record<string, number>[]; score: number; name: string }[] = [];
}

/** The fortune-cat mini-game of one seat. */
export class KKFORTUNECATINFO {
  status = ENUM_FORTUNE_CAT_STATE.kChoose;
  baseMoeny = 0;
  nowMoney = 0;
  nextMoney = 0;
  curCount = 1;
  totalCount = 1;
  endMoney = 0;
  totalMoney = 0;
}

/** The thief-elves mini-game of one player. */
export class KKTHIEFELVESINFO {
  userId = -1;
  status = ENUM_THIEF_ELVES_STATE.kStart;
  beginTime = 0;
  nowTime = 0;
  /** Length of the game in seconds. */
  allTime = 30;
  giftList: KKTHIEFBOXINFO[] = [];
  award: AwardMap = {};
  /** Totals after the game. */
  final: AwardMap = {};
  mul = 5;

  /** Whether the game has just begun. Otherwise the player has joined during the game. */
  get isFresh(): boolean {
    return Math.floor(this.beginTime / 1000) >= Math.floor(this.nowTime / 1000);
  }
}

/** One box of the thief-elves mini-game. */
export class KKTHIEFBOXINFO {
  id = 0;
  /** Hit points. */
  blood = 0;
  award: AwardMap = {};
  num = 0;
  value = 0;
}

/** The riddle of the mid-autumn festival: question, answers, time and pool. */
export class KKMIDAUTUMNINFO {
  award = 0;
  chance = 0;
  leftTime = 0;
  /** Seconds to answer. */
  time = 15;
  mark = 0;
  answerList: string[] = [];
  pool = 0;
  question = '';
  userId = -1;
  /** Seconds before the question. */
  readyTime = 3;
  /** The game continues after a reconnection. */
  reconnection = false;
  /** Time at which the question arrived. Its dialog may load later. */
  begun = 0;
}

/** The result of a mini-game (riddle or fortune cat). */
export class KKMIDAUTUMNENDINFO {
  /** The right answer, from 1. */
  answerList: number[] = [];
  right = false;
  userId = -1;
  /** Total after the game. */
  final = -1;
  award = -1;
  level = -1;
  pool = 0;
  normolMoney = 0;
  type = ENUM_MINI_TYPE.UNKNOWN;
}

/** Where the win of a mini-game is celebrated. */
export class KKMINIBINGOINFO {
  posx = 0;
  posy = 0;
  player = -1;
  uid = 0;
}

/** The treasure-map state of the room. */
export class KKTREASUREINFO {
  score = 0;
  award: AwardMap | null = null;
  times = 0;
}

/** The pirate ships offered in the room. */
export class KKPIRATECFG {
  score = 0;
  piraList: KKPIRATEINFO[] = [];
}

/** One pirate ship. */
export class KKPIRATEINFO {
  id = -1;
  name = '';
  rudder = 0;
  checked = false;
}

/** The pirate ship the player has selected. */
export class KKCURSELPIRATEINFO {
  /** −1 for none. */
  id = -1;
  rudder = 0;
}

/** One prop of a treasure award. */
export class KKAWARDPROPINFO {
  key = '';
  num = 0;
}

/** The panel about the fight with the sea god. */
export class KKWORLDBOSSPANELINFO {
  damage = 0;
  stone = 0;
  myRank = 0;
  otherRank: KKWORLDBOSSPANELRANKINFO[] = [];
  /** Hit points of each phase. */
  bossHP: [full: number, left: number][] = [];
  bossState = -1;
}

/** A row of the ranking by damage to the sea god. */
export class KKWORLDBOSSPANELRANKINFO {
  userId = 0;
  nick = '';
  rank = 0;
  damage = 0;
}
