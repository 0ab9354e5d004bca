import type { TouchEvent } from '#engine';
import type { KKREALNAMEINFO } from '#main/Core/BaseDef';
import type { WechatAuth } from '#main/Core/BaseEvent';
import { data, none } from '#main/Event/EventTable';
import type { Leg, WarheadWin } from '../../Net/Socket/weapons/types.ts';
import type { Info, LuckyNumberDraw, RankAwards, ReadPage, ShellWinner, WelcomePage } from '../../Net/Web/activities/types.ts';
import type { PastDraw, Prayer, WishItem, WishRecord, WishRecords, WishWinner } from '../../Net/Web/fortune/types.ts';
import type { PoolPrize, Treasure } from '../../Net/Web/golden/types.ts';
import type { DrawResult, LuckBoard } from '../../Net/Web/luckDraw/types.ts';
import type { PlayerCard } from '../../Net/Web/rank/types.ts';
import type { SignBoard } from '../../Net/Web/sign/types.ts';
import type { Amounts, Offered } from '../../Net/Web/types.ts';
import type { BossDraw } from '../../Net/Web/worldBoss/types.ts';
import type { ComingBoss } from '../../View/Game/Binggo/FishComing.ts';
import type {
  AwardMap,
  ENUM_GAME_BUBBLE_TYPE,
  ENUM_HORN_TYPE,
  ENUM_LOCK_SKILL_TYPE,
  ENUM_NEW_PLAYER_GUIDE_ID,
  ENUM_ROOM_TOP_FUNC_TYPE,
  ENUM_WARHEAD_TYPE,
  KKCALLFISHDATA,
  KKCATCHFISHINFO,
  KKDAILYAWARDPANEL,
  KKEXCHANGETELINFO,
  KKEXCINFO,
  KKFISHINFO,
  KKFISHTIDEINFO,
  KKFORGERESULT,
  KKHITFISHINFO,
  KKMAILINFO,
  KKMAILSTATUS,
  KKMIDAUTUMNENDINFO,
  KKMIDAUTUMNINFO,
  KKMINIBINGOINFO,
  KKPOINTLOTTERYINFO,
  KKRECEICEBULLETINFO,
  KKSIGNHORNINFO,
  KKTIMEPROMPTINFO,
  KKUSEEMOJINFO,
  KKUSERTABLESTATUS,
  LUAACTIVEINFO,
  LUCK_ENUM_TYPE,
  REDROTINFO,
  SKILL_ID,
} from '../AppDef.ts';
import type { Point, WarheadLaunch } from './data.ts';

/** Events that are raised after models have changed, so that views can update. A few of them open or close a dialog. */
export const notices = {
  // Room entry, table and reconnection
  NTF_TABLE_EVENT: data<KKUSERTABLESTATUS>(),
  NTF_RECONNECT_SUCCESS: none,
  /** The models have been updated after a connection error or at midnight. Views with data from the server should load it again. */
  NTF_CAUGHT_UP: none,
  /** The views have been updated, too, so the player can pay and claim again. The data is false if something is missing. */
  NTF_CATCHING_UP_ENDED: data<boolean>(),
  /** User id. */
  NTF_UPDATE_PALYER_BOARD_INFO: data<number>(),
  NTF_CREATE_SCENE: none,
  NTF_SWITCH_SCENE: none,
  NTF_OPEN_CHANGE_SCENE: data<{ multiple: number; room_id: number; room_name: string; type: string } | null>(),
  NTF_CLOSE_CHANGE_SCENE: none,
  /** Shows or hides the play field. */
  NTF_SHOW_OR_HIDE_GAME_PREFAB: data<boolean>(),
  NTF_UPDATE_HALL_ROOM: none,
  NTF_HALL_RETURN: none,
  NTF_CLEAR_GAME_LAYER: none,
  NTF_GOTO_GAME: none,
  NTF_SERVER_LOCATION: none,
  /** Midnight on the phone, whose clock may be wrong. */
  NTF_ONE_DAY_END: none,
  /** Midnight on the server. */
  NTF_SERVER_DAY_END: none,
  NTF_OPEN_ROBOT_SCHEDULE: none,

  // Firing, fish and touch
  NTF_PLAYER_SHOT_BULLET: data<KKRECEICEBULLETINFO>(),
  NTF_PLAYER_CATCH_FISH: data<KKCATCHFISHINFO>(),
  NTF_REFRESH_FISH_TIDE: data<KKFISHTIDEINFO>(),
  NTF_HIT_SPECIAL_FISH: data<KKHITFISHINFO>(),
  NTF_GAME_LAYER_TOUCH_START: data<TouchEvent>(),
  NTF_GAME_LAYER_TOUCH_MOVE: data<TouchEvent>(),
  NTF_GAME_LAYER_TOUCH_END: data<TouchEvent>(),
  NTF_GAME_LAYER_TOUCH_CANCEL: data<TouchEvent>(),
  NTF_AUTO_FIRE: none,
  NTF_LOCK_FISH: data<{
    player: number;
    time: number;
    fishIds: (number | null)[];
    locktype: ENUM_LOCK_SKILL_TYPE;
    userId: number;
  }>(),
  NTF_RESET_AUTO_FIRE_ITEM: none,
  /** `player` is a user id. */
  NTF_FISH_FATAL_OVER: data<{ player: number; money: number; type: number }>(),
  /** `player` is a user id. */
  NTF_FISH_FATAL_START: data<{ player: number; money: number; mu: number }>(),
  /** `player` is a user id. */
  NTF_FISH_SUNDER_ARMOR: data<{ player: number; money: number; fishId: number }>(),
  NTF_AUTO_FIRE_STOP: none,
  /** Seat. */
  NTF_PAUSE_ACTION: data<number>(),
  NTF_HIT_FISH_DROP_PROP_WITHOUT_DIE: data<{ userId: number; fishId: number; award: AwardMap }>(),

  // Skills
  /** `player` is a seat. */
  NTF_LOCK_SKILL: data<{ player: number; time: number; total: number; remain: number; userId: number }>(),
  /** `player` is a seat. */
  NTF_SPEED_SKILL: data<{
    player: number;
    time: number;
    total: number;
    remain: number;
    userId: number;
    /** The price of a shot is multiplied by this. */
    mc: number;
    /** Number of additional barrels. Each of them costs as much as the first one. */
    ghost: number;
  }>(),
  /** `player` is a seat. */
  NTF_FROZEN_SKILL: data<{ player: number; t: number; a: number; r: number }>(),
  NTF_SUMMON_SKILL: data<KKCALLFISHDATA>(),
  NTF_FROZEN_SCENE_SCHEDULE: data<{ t: number; a: number; r: number }>(),
  NTF_USE_SKILL: data<{ id: SKILL_ID; total: number; remain: number }>(),
  NTF_STOP_SKILL: data<{ id: SKILL_ID }>(),
  NTF_OPEN_FISH_MORATORIUM: data<{ remain: number }>(),
  NTF_CLOSE_FISH_MORATORIUM: none,
  NTF_SHOW_SKILL: data<boolean>(),
  NTF_CLEAR_SKILL: data<SKILL_ID[]>(),
  NTF_PAUSE_SKILL: data<{ id: SKILL_ID }>(),
  NTF_STOP_AUTO_USE_SKILL: none,
  /** A wave of fish is coming. Skills can't be used until it has arrived. */
  NTF_WAIT_FOR_FISH_TIDE: none,

  // Turret, multiple and power
  NTF_SHOW_CHANGE_BATTERY_ITEM: none,
  NTF_CLOSE_CHANGE_BATTERY_ITEM: none,
  NTF_UNLOCK_MUL_SUCCESS: none,
  /** Name of the item. */
  NTF_REMOVE_NAVIGATE_ITEM: data<string>(),
  /** User id. */
  NTF_UPDATE_PALYER_MUL: data<number>(),
  /** User id. */
  NTF_UPDATE_PLAYER_POWER: data<number>(),
  NTF_SHOW_MY_TURRET_LOCATION: none,
  NTF_PLAYER_UNLOCK_MUL: data<{ u: number; m?: number }>(),
  NTF_CHANGE_OTHER_ITEM_STAUTS: none,
  NTF_CLOSE_ROLE_DETAIL: none,
  NTF_HIDE_UPGRADE_CONTENT: none,

  // Warheads
  /** `player` is a seat. */
  NTF_SWITH_WAR_HEAD_OR_TURRET: data<{ state: 1 | 2; player: number; s?: number; whType?: ENUM_WARHEAD_TYPE }>(),
  NTF_WAR_HEAD_LAUNCH: data<WarheadLaunch>(),
  NTF_WAR_HEAD_START_COOL: none,
  NTF_WAR_HEAD_BLINK_ACTION: data<number | null>(),
  NTF_WAR_HEAD_BOOM: data<WarheadLaunch>(),
  NTF_ROBOT_WAR_HEAD_BOOM: data<WarheadLaunch>(),
  NTF_HIDE_WAR_HEAD_DETAIL_LIST: none,
  NTF_CANCEL_USE_WAR_HEAD: none,
  NTF_PLAYER_USE_WARHEAD: data<WarheadWin>(),
  NTF_EQUIP_WAR_HEAD: data<ENUM_WARHEAD_TYPE>(),

  // Harpoon
  NTF_LOAD_ARMS: data<{ u: number; t: number }>(),
  NTF_LAUNCH_ARMS: data<{ u: number; t: number; p: Leg[]; c?: number }>(),
  NTF_ROTATE_ARMS: data<{ u: number; p: Point }>(),
  NTF_REMOVE_ARMS: data<{ u: number; t?: number; p?: Leg[]; m: number }>(),

  // Bankruptcy relief
  NTF_DELETE_BROKE_ICON: data<{ u: number }>(),
  NTF_SHOW_BANKRUPT_ICON: data<{ u: number }>(),
  /** `a` is the relief that the player can claim. */
  NTF_USER_BORKE: data<{ a?: number }>(),
  /** `player` is a seat. */
  NTF_SHOW_AMSL_MONEY_COUNT: data<{ player: number; moneyCount: number }>(),
  /** Seat. */
  NTF_DEL_PLAYER_BROKEN_ICON: data<number>(),
  NTF_REST_BROKE_FLAG: none,
  NTF_SHOW_AMSL_OR_PAY: data<boolean>(),

  // Room tasks
  NTF_SHOW_TOP_TASK: none,
  NTF_TOP_TASK_SCH_CHAGE: none,
  NTF_SHOW_TL_TASK_VIEW: none,
  /** Whether the task was completed. */
  NTF_CLOSE_TL_TASK_VIEW: data<boolean>(),
  NTF_UPDATE_TL_TASK_VIEW: none,
  NTF_SHOW_TL_TASK_AWARD: data<{ award: { u: number; f: AwardMap; w: AwardMap } }>(),
  NTF_CLEAR_TASK_RANK: none,
  NTF_GET_AWARD_TOP_TASK: none,
  NTF_CHANGE_ROOM_TOP_VIEW: data<ENUM_ROOM_TOP_FUNC_TYPE>(),
  NTF_CHNAGE_CHIP_GUIDE: none,

  // Arrival banners and countdowns
  NTF_BOSS_COMING: data<ComingBoss>(),
  NTF_FISHTIDE_COMING: none,
  NTF_TASK_COMING: none,
  NTF_MUTI_FISH_COMING: none,
  NTF_OPEN_BOSS_COME_TIME: none,
  /** Type of the banner. */
  NTF_SHOW_SPE_FISH_COMING: data<number>(),
  NTF_SET_BOSS_TIME_VISIBLE: data<boolean>(),

  // Horn and emojis
  NTF_UPDATE_HORN: data<ENUM_HORN_TYPE>(),
  NTF_USE_EMOJI: data<KKUSEEMOJINFO>(),

  // Prize pool and point lottery
  /** Chips in the pool. */
  NTF_UPDATE_HALL_POOL: data<number>(),
  NTF_UPDATE_SYSTEM_PRIZE_CHIP: none,
  NTF_UPDATE_JOIN_PRIZE_POOL_STATE: none,
  NTF_PRIZE_POOL_AWARD: data<Omit<PoolPrize, 'conch_final'>>(),
  NTF_PLAY_PRIZE_POOL_LOTTERY_ACTION: none,
  NTF_UPDATE_GAME_BUBBLE: data<ENUM_GAME_BUBBLE_TYPE>(),
  NTF_HIDE_GAME_BUBBLE: none,
  NTF_OPEN_POINT_LOTTERY_LAYERY: none,
  NTF_OPEN_POINT_LOTTERY_HELP: none,
  NTF_OPEN_POINT_LOTTERY_TIP: data<{ type: 1 | 2; index: number; func: (() => void) | null }>(),
  NTF_UPDATE_LOTTERY_INFO: data<KKPOINTLOTTERYINFO | null>(),
  NTF_POINT_LOTTERT_AWARD: data<Treasure & Offered>(),
  NTF_SHOW_LOTTERY_BTN_ACTION: none,
  NTF_GAME_BUBBLE_VISIBLE: data<boolean>(),
  NTF_POINT_LOTTERT_VISIBLE: data<boolean>(),

  // Fortune cat and mini-games
  /** Whether the guess was right. Null if the server has refused it. */
  NTF_CAT_SELECT_RESULT: data<boolean | null>(),
  NTF_OPEN_FORTUNE_CAT_LAYER: none,
  NTF_CLOSE_FORTUNE_CAT_LAYER: none,
  NTF_SHOW_CAT_BINGO: data<{ seatId: number; info: KKMINIBINGOINFO | null }>(),
  NTF_SHOW_FREE_GAME: data<{ seatId: number; info: KKMINIBINGOINFO | null }>(),
  /** Seat. */
  NTF_DELETE_MIN_GAME_BIGO: data<number>(),
  /** Seat. */
  NTF_PLAY_IN_GAME_ICON: data<number>(),
  NTF_PLAY_MIN_GAME_BIGO: none,

  // Thief elves
  NTF_CREATE_THIEF_ELVES: none,
  NTF_CLOSE_THIEF_ELVES: none,
  NTF_THIEF_ELVES_ITEM_DIE: none,
  NTF_CREATE_THIEF_ELVES_BUBBLE: none,
  /** `player` is a seat. */
  NTF_SHOW_THIEF_ELVES_AWARD: data<{ player: number; awardList: AwardMap }>(),

  // Pirate treasure
  NTF_SHOW_ROOM_CUR_SEL_PIRATE: none,
  NTF_UPATE_PIRATE_SELECT: none,
  NTF_START_SEEK_TREASURE: none,
  NTF_START_SAIL: data<{ u: number; id: number; t?: number }>(),
  /** Station 1 to 5. */
  NTF_SHIP_HIT: data<number>(),
  NTF_SHIP_OVER: data<{ u: number; c: number; s: number }>(),

  // Sea god
  NTF_SHOW_WORLD_BOSS_PANEL: none,
  NTF_HIDE_WORLD_BOSS_PANEL: none,
  NTF_OPEN_WORLD_BOSS_COME_TIME: none,
  NTF_CLOSE_WORLD_BOSS_COME_TIME: none,
  NTF_UPDATE_WORLD_BOSS_PANL: none,
  NTF_WORLD_BOSS_STONE_AWARD: data<{ u: number; m: number }>(),
  /** Number of stones. */
  NTF_FALL_WORLD_BOSS_STONE: data<number>(),
  NTF_ACTION_WORLD_BOSS_STONE: data<{ pos: Point; color: number }>(),
  /** Colour of the stone. −1 updates all of them. */
  NTF_UPDATE_WORLD_BOSS_STONE: data<number>(),
  NTF_SHOW_WORLD_BOSS_DAMAGE_BINGO: data<number>(),
  NTF_SHOW_WORLD_BOSS_SUCCEED_BING: none,
  NTF_SHOW_WORLD_BOSS_FAILED_BING: none,
  NTF_WORLD_BOSS_AWARD_INDEX: data<BossDraw & Offered>(),
  NTF_WORLD_BOSS_AWARD_FAILED: none,
  NTF_SHOW_WORLD_BOSS_AWARD_DLG: none,
  NTF_SHOW_WORLD_BOSS_AWARD_BINGO: data<{ u: number; n: number }>(),
  NTF_SHOW_WORLD_BOSS_RULE_DLG: none,
  NTF_SHOW_WORLD_BOSS_DAMAGE_RULE_DLG: none,
  NTF_WORLD_BOSS_HIT: none,
  /** Seconds. */
  NTF_UPDATE_HALL_WORLD_BOSS_TIME: data<number>(),
  NTF_SHOW_WORLD_BOSS_DAMAGE: data<number>(),
  NTF_SHOW_WORLD_BOSS_DIE: none,

  // Riddle
  NTF_VIEW_OPEN_MID_AUTUMN_DIALOG: data<KKMIDAUTUMNINFO>(),
  NTF_VIEW_CLOSE_MID_AUTUMN_DIALOG: none,
  NTF_MID_AUTUMN_ANSWER_END: data<KKMIDAUTUMNENDINFO>(),
  NTF_SHOW_MIDAUTUMN_RESULT: data<KKMIDAUTUMNENDINFO>(),
  NTF_MIDAUTUMN_CHOOSE_ANSWER_SETENABLED: none,

  // Team rooms
  NTF_SHOW_TEAM_ID: none,
  NTF_TEAM_DETAIL: none,
  /** Remaining time. */
  NTF_SHOW_TEAM_ROOM_LEAVE_WARNING: data<number>(),

  // Hall state, currencies and props
  NTF_UPDATE_RED_ROT: data<REDROTINFO>(),
  /** User id. */
  NTF_UPDATE_USER_COIN: data<number>(),
  NTF_UPDATE_PROP: none,
  /** Prop key. */
  NTF_UPDATE_PROP_NUM: data<string>(),
  NTF_UPDATE_USER_MONEY: none,

  // Shared dialogs
  NTF_OPEN_AWARD_TASK: none,
  NTF_UPDATE_COMMON_RECOND: none,

  // Shop
  NTF_CLOSE_SHOP_DIALOG: none,
  NTF_UPDATA_SHOP_BEAN_DLG: none,

  // Gift packs
  NTF_UPDATE_GIFT_PACK_LIST: none,
  NTF_SHOW_GIFT_PACK_CONTENT: none,
  NTF_MONTH_CARD_TIME_END: none,

  // Prize exchange and red packets
  NTF_SHOW_TELPHONENUM_ADDRESS: data<KKEXCHANGETELINFO>(),
  NTF_GET_ADDRESS_SUCCEED: none,
  NTF_SET_ADDRESS_ANSWERED: none,
  NTF_UPDATA_EXCHANGE_RECORD: none,
  NTF_UPDATA_PROUDCT_NUM: data<KKEXCINFO>(),
  NTF_HAS_SELECT_CITY_ADDRESS: data<{ proName: string; cityName: string; areaName: string }>(),
  NTF_UPDATE_RECOMMEND: none,
  NTF_SHOW_RED_PACKET_TIP: none,
  NTF_UPDATE_RP_NUM: data<number>(),
  NTF_UPDATE_TIME_RED_PACKET: data<{ has: boolean; money?: number }>(),
  NTF_SHOW_RED_PACKER_LIGHT: data<{ x: number; y: number }>(),

  // Activity centre
  NTF_UPDATE_BATTERY_ACTIVITY: data<LUAACTIVEINFO>(),
  /** Page id. */
  NTF_OPEN_ASSIGN_ACTIVE_FAILED: data<number>(),
  /** Activity id. */
  NTF_ACTIVE_HAD_READ: data<number>(),
  NTF_ACTIVE_CLICK_PICTURE: none,
  NTF_CHANGE_ACTIVE_MESSAGE_CONTENT: data<ReadPage>(),
  NTF_CREATE_LUA_ACTIVE: data<LUAACTIVEINFO>(),
  NTF_UPDATA_RED_DOT_IN_GAME: data<{ activeId: number; subNum: number }>(),
  NTF_ACTIVE_STAUST_CHANGE: data<{ id: number; addNum?: number }>(),
  NTF_UPDATE_DUAL_MEET_RECOND: none,
  NTF_UPDATA_OPEN_SHAELL_ACTIVE_DATA: data<LUAACTIVEINFO>(),
  NTF_UPDATA_OPEN_SHELL_ACTIVE_HORN: data<ShellWinner[] | null>(),
  NTF_CLOSE_SHELL_DRAW: none,
  NTF_OPEN_SHELL_AWARD_INFO: data<{ award?: Amounts; awards?: Amounts[]; index: number }>(),
  NTF_UPDATE_RANK_AWARD: data<Partial<RankAwards> & { activeId: number }>(),
  NTF_UPDATE_RANK_INFO: none,
  NTF_UPDATE_EXCHANGE_TEMPLATE_ACTIVITY: data<LUAACTIVEINFO>(),
  NTF_UPDATE_TASK_ACTIVITY: data<LUAACTIVEINFO>(),
  NTF_START_SING_AWARD_SHOW: data<Partial<LuckyNumberDraw> & Offered>(),
  NTF_UPDATE_GROWTH_FUND_ACTIVITY: data<LUAACTIVEINFO>(),
  NTF_UPDATA_NAFU_ACTIVE_DATA: data<LUAACTIVEINFO>(),
  NTF_UPDATE_NAFU_RECOND: none,
  NTF_UPDATE_NAFU_POOL: none,
  /** Amount in the pool. */
  NTF_NAFU_POOL_NUM: data<number>(),

  // Luck draw
  NTF_LUCK_DRAW_SUCCEED: data<DrawResult>(),
  NTF_CREATE_LUCK_DARW_CONTENT: data<{ data: Partial<LuckBoard['data']>; type: LUCK_ENUM_TYPE }>(),
  /** Whether a free draw is available. */
  NTF_UPDATA_LUCK_DRAW_DLG_RED: data<boolean>(),
  /** Luck coins owned. */
  NTF_UPDATE_LUCK_COIN: data<number>(),

  // Daily tasks and online money
  NTF_UPDATE_DAILY_TASK: none,
  NTF_UPDATE_DAILY_NORMAL_TASK: none,
  NTF_FORUNE_SHOW_AWARD_PANEL: data<KKDAILYAWARDPANEL>(),
  NTF_FORUNE_HIDE_AWARD_PANEL: none,
  NTF_UPDATE_ONLINE_GIFT_MONEY: none,

  // Wishes
  NTF_UPDATE_WISH_LAYER: none,
  NTF_WISH_AWARD: data<WishWinner>(),
  NTF_UPDATE_WISH_TIME: data<WishItem>(),
  NTF_UPDATE_WISN_MAX_TIMES: data<Prayer>(),
  NTF_CREATE_RECORD_BACK: data<PastDraw[]>(),
  NTF_OPEN_WISH_AWARD_DETAIL_DIALOG: data<WishRecords>(),
  NTF_CLOSE_WISH_AWARD_DETAIL_DIALOG: none,
  NTF_OPEN_WISH_CODE_DIALOG: data<WishRecord>(),
  NTF_CLOSE_WISH_CODE_DIALOG: none,
  NTF_OPEN_WISH_RULE_DIALOG: data<{ begin: string; end: string }>(),
  NTF_CLOSE_WISH_RULE_DIALOG: none,
  /** Index in the list of wins. */
  NTF_UPDATE_WISH_ITEM: data<number>(),

  // Angling
  NTF_UPDATE_HALL_FISHING_LAYER: none,

  // New players and guides
  NTF_OPEN_NEW_PLAYER_GIFT_DIALOG: none,
  NTF_CLOSE_NEW_PLAYER_GIFT_DIALOG: none,
  NTF_HALL_GUIDE: none,
  /** The server's list of guides has arrived. */
  NTF_GUIDES_KNOWN: none,
  NTF_UPDATA_NEW_PLAYER_RED_ROT: none,
  NTF_CREAT_NEW_PLAY_SEVEN_DAYA_DIALOG: data<Partial<Info<WelcomePage>>>(),
  NTF_SHOW_GAME_FIRE_GUIDE: none,
  NTF_HIDE_GAME_FIRE_GUIDE: none,
  NTF_UNFORCE_GUIDE: data<ENUM_NEW_PLAYER_GUIDE_ID>(),
  /** Closes this guide, or all of them without data. */
  NTF_CLOSE_UNFORCE_GUIDE: data<ENUM_NEW_PLAYER_GUIDE_ID | null>(),

  // Nobility
  NTF_UPDATA_NOBLE_LEVEL: none,
  NTF_UPDATE_NOBILITY_VIEW: data<Offered>(),

  // Sign-in
  /** Updates the open sign-in dialog. */
  NTF_SIGN_BOARD: data<Partial<SignBoard>>(),
  NTF_OPEN_RETROACTIVE_DIALOG: none,
  NTF_CLOSE_RETROACTIVE_DIALOG: none,
  NTF_UPDATA_SIGN_HORN: data<KKSIGNHORNINFO[]>(),

  // Mail
  NTF_UPDATA_MAIL_INFO: data<KKMAILINFO>(),
  NTF_UPDATA_GET_AWRAD_MAIL_SUCCEED: data<KKMAILSTATUS | null>(),
  NTF_DELETE_MAIL_SUCCEED: data<{ mailInfo: KKMAILINFO | null; deleteId: number }>(),

  // Backpack and recycling
  NTF_CLOSE_KNAPSACK: none,
  /** Whether the player has none of this prop left. */
  NTF_UPDATE_RECYCLE_LAYER: data<boolean>(),

  // Forge
  /** 1 for the multiple, 2 for the power. */
  NTF_WANT_CHANGE_FORGR: data<1 | 2>(),
  NTF_FORGE_RESULT: data<Partial<KKFORGERESULT>>(),

  // Settings and healthy play
  NTF_CLOSE_SET_LAYER: none,
  /** ENUM_ANDI_TYPE. */
  NTF_OPEN_APPOINT_DIALOG: data<number>(),
  NTF_CLOSE_APPOINT_DIALOG: none,
  /** User id. */
  NTF_CHANGE_ANTI_ADDICT_STATE: data<number>(),
  NTF_SHOW_TIME_PROMPT: data<KKTIMEPROMPTINFO>(),
  NTF_CLOSE_TIME_PROMPT: none,
  NTF_CLOSE_FEEDBACK_LAYER: none,

  // User centre and account safety
  NTF_REALNAME_DIALOG_RESULT: data<KKREALNAMEINFO | null>(),
  NTF_SYNCH_WECHAT: data<WechatAuth>(),
  NTF_UPDATE_USER_MOBILE: none,
  NTF_NAME_HAVE_CHANGE: none,
  NTF_MOBILE_FINDPWD: none,

  // Rankings
  NTF_CREATE_OTHER_INFO: data<PlayerCard>(),
  /** Amount in the pool. */
  NTF_UPDATE_WARHEAD_POOL_NUM: data<number>(),

  // Others
  NIF_VIEW_OPEN_EXIT_DIALOG: none,
  NIF_VIEW_CLOSE_EXIT_DIALOG: none,
  /** Product type of the turret. */
  FISH_OPEN_BATTERY_SHORTCUT: data<number>(),
  FISH_CLOSE_BATTERY_SHORTCUT: none,
  NFT_OPEN_WISH_LAYER: none,
  NFT_STOP_INITIATIVE_FIRE: none,
  NFT_CLOSE_BOSS_COME_TIME: none,
  NFT_WORLD_BOSS_CALL_FISHS: data<{ fishId: number; fishData: KKFISHINFO[] }>(),
  /** Fish id. */
  REMOVE_WORLD_BOSS: data<number>(),
  SKILL_SYSTEM_SCHEDLE_FINISH: data<SKILL_ID>(),
  UPDATE_THIEF_ELVES_PROP_NUM: data<AwardMap>(),
  DELETE_AMLS_PREFAB: none,
  /** Luck coins owned. */
  UPDATA_LUCK_COIN_COUNT: data<number>(),
  /** `amount` is the remaining number. */
  USE_PROP_SUCCEED: data<{ type: number; amount: number }>(),
  /** `amount` is the remaining number. */
  PRESENT_PROP_SUCCEED: data<{ type: number; amount: number }>(),
};
