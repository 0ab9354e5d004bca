import { rgb } from '../AppConf.ts';
import { ENUM_GAME_BUBBLE_TYPE } from './feature.ts';
import { ENUM_WARHEAD_TYPE } from './fish.ts';

/** Ids of the four normal rooms, their versions for teams, and the room for new players. */
export enum ENUM_ROOM_ID {
  UNKOWN = -1,
  VILLAGE_HAR_BOUR = 1100,
  COASTAL_PORT = 1101,
  DEEP_SEA_ADVENTURE = 1102,
  DEEP_SEA_TEMPLE = 1103,
  TEAM_VILLAGE_HAR_BOUR = 2100,
  TEAM_COASTAL_PORT = 2101,
  TEAM_DEEP_SEA_ADVENTURE = 2102,
  TEAM_DEEP_SEA_TEMPLE = 2103,
  NEW_PLAYER = 3100,
}

/**
 * Names of the rooms, in the order of the hall. The client recognises a room by its name, because its versions for teams and for new
 * players have the same one.
 */
export enum ROOM_NAME {
  harbour = '渔村港湾',
  pier = '沿海码头',
  temple = '海域神殿',
  deepSea = '深海探险',
}

export enum ENUM_ROOM_TYPE {
  UNKOWN = -1,
  CLASSIC = 1,
  TEAM = 2,
  MATCH = 3,
}

/** What happened to a user at the table. */
export enum ENUM_TABLE_EVENT {
  table_event_login = 0,
  table_event_join_table = 1,
  table_event_sit_down = 2,
  table_event_stand_up = 3,
  table_event_ready = 4,
  table_event_cancel_ready = 5,
  table_event_leave_table = 6,
  table_event_force_quit = 7,
  table_event_viewer_join_table = 8,
  table_event_viewer_leave_table = 9,
  table_event_kick_off = 10,
  table_event_offline = 11,
  table_event_reconnect = 12,
  table_event_game_start = 13,
  table_event_game_end = 14,
  table_event_game_info = 15,
  table_event_user_info = 16,
  table_event_table_info = 17,
  table_event_broadcast = 18,
  table_event_trustee = 19,
  table_event_cancel_trustee = 20,
}

export enum ENUM_KICK_RESON {
  kick_reason_unknown = 0,
  kick_reason_no_ready = 2,
  kick_reason_limit_min = 3,
  kick_reason_limit_max = 4,
  kick_reason_offline = 5,
  kick_reason_table_dismiss = 6,
  kick_reason_long_time_no_shot = 7,
  kick_reason_system_dissolve = 8,
  kick_reason_system_maintain = 9,
  kick_reason_team_close = 10,
}

/** Whether the player came to the hall from the login or from a room. */
export enum ENUM_TO_HALL_WAY {
  lign_to_hall = 1,
  game_to_hall = 2,
}

/** Why the team-room configuration was requested. */
export enum ENUM_GET_TEAM_CFG_FROM {
  unkown = -1,
  login = 0,
  click = 1,
  location = 2,
}

/** The next screen after an error. */
export enum ENUM_COMMON_ERROR_GOTO_TYPE {
  noPlace = 0,
  hall = 1,
  exitFish = 2,
}

/** Why a multiple was not unlocked: an error, too few shells, or it was already unlocked. */
export enum ENUM_UNLOCK_MUL {
  kUnlockmultiple_fail = 1,
  kUnlockmultiple_less_conch = 2,
  kUnlockmultiple_has_unlock = 3,
}

export enum SCENE {
  kSceneUnknown = -1,
  kSceneSplash = 0,
  kSceneHall = 1,
  kSceneRoom = 2,
  kSceneGame = 3,
  kScenePrivy = 4,
  kScenePrivyGame = 5,
}

/** Where a multiple unlock started. */
export enum ENUM_UNLOCK_MULTIPLE_FROM {
  hall = 1,
  game = 2,
}

/** The player's seat for the current game. */
export class KKSTARTGAMEINFO {
  group_id = -1;
  room_id = ENUM_ROOM_ID.UNKOWN;
  table_id = -1;
  /** Seat 0-3. */
  seat_no = -1;
  team_id = -1;
}

/** A seat that the server still reserves for the player. */
export class KKLOCATIONINFO {
  room_id = -1;
  room_type = ENUM_ROOM_TYPE.UNKOWN;
  group_id = -1;
  table_id = -1;
  /** Seat 0-3. */
  seat_no = -1;
  team_id = -1;
}

export class KKSERVERLOCATION {
  group_id = -1;
  room_id = -1;
  room_type = -1;
  seat_no = -1;
  table_id = -1;
  team_id = -1;
}

/** A player at the table. Robot players are controlled by the client of their owner. */
export class KKFISHPLAYERINFO {
  user_id = 0;
  /** 3 for a robot player. */
  identity = 0;
  state = 0;
  /** Seat 0-3. */
  seat_no = 0;
  /** Only for robots: user id of the player whose client controls it. */
  owner = -1;
}

/** A table event of one user. */
export class KKUSERTABLESTATUS {
  userId = -1;
  /** ENUM_TABLE_EVENT. */
  eventType = -1;
  /** Kick reason of a kick-off event. */
  reason: ENUM_KICK_RESON | null = null;
}

/** State of a player's seat: turret, skills, healthy-play limits, weapons and mini-games. */
export class KKPLAYERBOARDINFO {
  player_id = -1;
  canon_angel = -1;
  /** Id of the player's next bullet. */
  bullet_num = -1;
  canon_mul = -1;
  /** The turret's power. The price of a shot in chips is the multiple times the power. */
  canon_pow = 1;
  /** Start times of two skills. They are never read. */
  lock_start_time = 0;
  particle_gun_start_time = 0;
  /** The player is stopped by a healthy-play limit. */
  antia = false;
  /** The player has to take a break. */
  rest = false;
  /** Type of the loaded warhead, −1 for none. */
  wh = ENUM_WARHEAD_TYPE.unknown;
  /** Highest multiple that the healthy-play limit allows, −1 for no limit. A turret with a higher one is switched down. */
  wm = -1;
  /** Type of the loaded harpoon, −1 for none. */
  as = -1;
  /** The player is in the thief-elves mini-game. */
  elf = false;
  /** The player is in the fortune-cat mini-game. */
  cat = false;
  /** Type of the healthy-play limit, for the hint dialog. */
  antiatype = -1;
}

/** What the player has won in a room, for the exit dialog. */
export class KKGAMEENDINFO {
  chipInc = 0;
  /** Shells, points, gold points, tickets, forge stones and wish stones. */
  conchInc = 0;
  scoreInc = 0;
  goldInc = 0;
  excardInc = 0;
  stoneInc = 0;
  wstoneInc = 0;
}

/** One room of the hall's room list. */
export class KKROOMINFO {
  room_id = ENUM_ROOM_ID.UNKOWN;
  room_name = '';
  /** Maximum amount that players can bring into the room. */
  max_bring = 0;
  multiple: number[] = [];
  /** Lowest and highest unlocked multiple with which players can enter. */
  condition: number[] = [];
  power: number[] = [];
  /** Lowest and highest amount of beans with which players can enter. */
  beanLimit: number[] = [];
  /** The same as `condition`. */
  enter_condition = new KKROOMENTERCONDITION();
  /** 1 if the room is closed. It isn't listed then. */
  off = 0;
}

export class KKROOMENTERCONDITION {
  min_multiple = -1;
  max_multiple = -1;
}

/** One room of the team-room list. */
export class KKTEAMROOMINFO extends KKROOMINFO {
  /** Length of a team game. */
  duration = -1;
  /** Recommended money range. */
  recommend = new KKROOMRECOMMEND();
}

/** The recommended money range of a team room. */
export class KKROOMRECOMMEND {
  money_max = 0;
  money_min = 0;
}

/** The price and award for unlocking a multiple. */
export class KKUNLOCKMULINFO {
  multiple = 0;
  /** Price in shells. */
  conch = 0;
  /** Award in beans. */
  awardBean = 0;
}

/** The state of the player's team room. */
export class KKTEAMDETAILINFO {
  gameBegain = false;
  /** Players needed to begin. */
  minPlayer = -1;
  teamId = -1;
  /** Remaining time of the game. */
  time = -1;
  members: KKTEAMMENBERINFO[] = [];
}

/** One member of a team room. */
export class KKTEAMMENBERINFO {
  playerId = -1;
  winChip = -1;
}

/** A healthy-play message about play time. Times are in seconds. */
export class KKANTILIMITINFO {
  /** 4: a break begins after `nextTime`. 5: a break of `time`. 6: a break until the next day. Other values show no message. */
  type = -1;
  /** Length of the break. */
  time = -1;
  /** Play time of the day. */
  gameTime = -1;
  /** Play time until the break. */
  nextTime = -1;
}

/** A part of a rich text. */
export class KKRICHTXTINFO {
  text = '';
  color = rgb(0xffffff);
  fontSize = 22;
}

/** The input of the countdown prompt bar. */
export class KKTIMEPROMPTINFO {
  text = '';
  /** Seconds. */
  time = 0;
  endCallBack: (() => void) | null = null;
}

/** The position of one item of the room menu. */
export class KKGAMENAVIITEMPOSINFO {
  name = '';
  pos: { x: number; y: number } | null = null;
}

/** One in-room hint bubble. */
export class GAMEBUBBLECFG {
  iconPath = '';
  txtPath = '';
  bType = ENUM_GAME_BUBBLE_TYPE.unknown;
}

/** An error message, and the next screen after it. */
export class KKCOMMONERRORINFO {
  text = '';
  goType = ENUM_COMMON_ERROR_GOTO_TYPE.noPlace;
}
