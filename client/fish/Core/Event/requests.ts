import type {
  ENUM_LOADING_TYPE,
  ENUM_SAFETY_ACTION,
  ENUM_SELF_LOCATION,
  KKEMAILVALID,
  KKMOBILEVALID,
  RESETPWDINFO,
} from '#main/Core/BaseDef';
import type { WechatAuth } from '#main/Core/BaseEvent';
import { data, none } from '#main/Event/EventTable';
import type { Prayer, Watch } from '../../Net/Web/fortune/types.ts';
import type { DrawRequest } from '../../Net/Web/luckDraw/types.ts';
import type { Ranking } from '../../Net/Web/rank/types.ts';
import type {
  ARMS_STATE,
  ENUM_EXCHAGNE_TYPE,
  ENUM_GIFT_TYPE,
  ENUM_GMAE_EXCHANGE_TURRET_FLAG,
  ENUM_LOCK_SKILL_TYPE,
  ENUM_NEW_PLAYER_GUIDE_ID,
  ENUM_NOBILITY_POSITION,
  ENUM_NOBLE_AWARD,
  ENUM_SHOW_NOVICE_GIFT_BY,
  ENUM_TASK_ARER,
  ENUM_WARHEAD_TYPE,
  KKADDRESSINFO,
  KKEXCCFG,
  KKRECORDWEBDATA,
  KKSHOTBULLETINFO,
  LUCK_ENUM_TYPE,
  OPEN_WAY,
} from '../AppDef.ts';
import type {
  ActivityListRequest,
  ActivityRequest,
  CarnivalRequest,
  FishHit,
  GiftPurchase,
  InnerLink,
  Point,
  Purchase,
} from './data.ts';

/** Events that send a request to the server. */
export const requests = {
  // ---- real-time server

  // Room entry, table and reconnection
  REQ_ROOM_LIST: none,
  /** Room id. */
  REQ_QUICK_SIGN_UP: data<number>(),
  REQ_JOIN_TABLE: none,
  /** Beans to bring into the room as chips. */
  REQ_EXCHANGE_CHIP: data<number>(),
  REQ_QUIT_GAME: none,
  REQ_GAME_FISH_METRIC: none,
  REQ_GAME_RECONNECT: none,

  // Play in the room
  /** The first entry is the player's. Others are for robots that this client controls. */
  REQ_SHOT_BULLET: data<{ u: number; bullets: KKSHOTBULLETINFO[] }[]>(),
  REQ_HIT_FISH: data<FishHit>(),
  REQ_ROBOT_HIT_FISH: data<FishHit & { id: number }>(),
  /** `fishIds` contains the target of each barrel. */
  REQ_LOCK_FISH: data<{ fishIds: number[]; ty: ENUM_LOCK_SKILL_TYPE; u: number }>(),
  REQ_REPORT_FISH: data<{ i: number; t: number; u: number; f: number[] } | null>(),
  /** User id of a robot. */
  REQ_LOCK_SKILL: data<number | null>(),
  REQ_FROZEN_SKILL: none,
  /** User id of a robot. */
  REQ_SPEED_SKILL: data<number | null>(),
  REQ_SUMMON_SKILL: none,
  /** The new multiple. For a robot, also its user id. */
  REQ_SWITCH_BARREL: data<number | { m: number; u: number }>(),
  /** The new power. For a robot, also its user id. */
  REQ_SWITCH_POWER: data<number | { p: number; u: number }>(),
  /** The multiple. */
  REQ_UNLOCK_MULTIPLE: data<number>(),
  /** `p` is the target. State 1 loads the warhead, and 2 returns to the turret. */
  REQ_SWITCH_WAR_HEAD: data<{ t: ENUM_WARHEAD_TYPE; p?: Point; state?: 1 | 2; u?: number }>(),
  /** `f` contains the fish in the blast. */
  REQ_FIRE_WAR_HEAD: data<{ t: ENUM_WARHEAD_TYPE; n: number; f: number[]; u?: number }>(),
  /** `f` contains the fish that were hit, and `p` the bounce points as [x, y, travel time]. */
  REQ_LAUNCH_ARMS: data<{ u: number; a: ARMS_STATE; f?: number[]; p?: number[][] }>(),
  REQ_ROTATE_ARMS: data<{ u: number; p: Point; t: number }>(),

  // Room tasks and relief
  REQ_TASK_SCHEDULE: data<{ area: ENUM_TASK_ARER; room_id?: number }>(),
  /** Task id. */
  REQ_GET_TASK_AWARD: data<number>(),
  /** Whether the player has no chips left. For a robot, also its user id. */
  REQ_BANKRUPT_MSG: data<boolean | { b: boolean; u: number }>(),
  REQ_GET_AMLS: none,

  // Room features
  /** `t` is the user id of the target, and `k` the key of the emoji. */
  REQ_USE_EMOJI: data<{ t: number; k: string }>(),
  REQ_HALL_POOL_INFO: none,
  /** True to join, false to leave. */
  REQ_JOIN_PRIZE_POOL: data<boolean>(),
  REQ_POINT_LOTTERY_INFO: none,
  /** The chosen box, 0 to leave. */
  REQ_LUCKY_CAT: data<0 | 1 | 2 | null>(),
  /** `a` is 1 if an item was destroyed, and 2 if the time is over. */
  REQ_THIEF_ELVES_CATCH_FISH: data<{ a: 1 | 2; id: number }>(),
  /** `a`: 0 requests the state, 1 calls a ship, 2 reports fish that it has hit, 3 chooses a ship. */
  REQ_PIRATE_SHIP: data<{ a: 0 | 1 | 2 | 3; id?: number; t?: number; f?: number[] }>(),
  /** `a`: 0 requests the state, 1 searches for treasure, 2 searches again, 3 claims the award. */
  REQ_TREASURE_MAP: data<{ a: 0 | 1 | 2 | 3 }>(),
  /** 2 if a set of stones is complete, 3 if the award was shown. */
  REQ_WORLD_BOSS_STONE_AWARD: data<2 | 3>(),
  REQ_MID_AUTUMN_ANSWER_RESULT: data<{ a: number[]; m: number }>(),

  // Team rooms
  REQ_TEAM_ROOM_LIST: data<ENUM_LOADING_TYPE>(),
  /** Room id. */
  REQ_CREATE_TEAM_ROOM: data<number>(),
  /** Team id. */
  REQ_JOIN_TEAM_ROOM: data<number>(),
  REQ_TEAM_DETAIL: none,

  // Wishes
  /** 0 if the wish panel opens, 1 if it closes. */
  REQ_ENTER_OR_EXIT_WISH: data<Watch>(),

  // Sent to the web server, not the socket
  REQ_TURRET_LIST: data<ENUM_GMAE_EXCHANGE_TURRET_FLAG | null>(),
  /** Turret id. */
  REQ_USE_TURRET: data<number>(),
  REQ_EXCHANGE_PRODUCT: data<{ product_id: number } & Partial<KKEXCCFG>>(),
  /** Order id. */
  REQ_ADDRESS_INFO: data<string | null>(),
  REQ_SET_ADDRESS: data<KKADDRESSINFO>(),
  /** Page, from 1. */
  REQ_EXCHANGE_RECORD: data<number>(),
  /** Site. */
  REQ_GET_FISHING_AWARD: data<number>(),
  /** `pid` is the site, and `rod` the prop key of the rod. */
  REQ_USE_FISH_ROD: data<{ pid: number; rod: string }>(),
  REQ_FISHING_DAY_FREE: none,

  // Unused
  REQ_USE_PROP: none,

  // ---- web server

  // Hall start and state
  WEB_URL_ICON_LIST_INFO: none,
  WEB_GET_HALL_FUNS_SWITCH: none,
  WEB_GET_FORCED_POP_LIST: none,

  // Shop and payment
  WEB_GET_HALL_SHOP_INFO: none,
  WEB_PAY_BATTERY: data<Purchase & { bQuick?: boolean }>(),
  WEB_PAY_PROP: data<Purchase>(),
  /** Product id. */
  WEB_PAY_CONCH_BY_BEAN: data<number>(),
  WEB_PAY_CONCH: data<{ id: number; amount: number }>(),
  WEB_GET_SHOP_BEAN_DOUBLE_LIST: none,

  // Gift packs
  WEB_GET_GIFT_INFO: data<{ type: ENUM_GIFT_TYPE; id: number; way?: OPEN_WAY }>(),
  WEB_BUY_SHOP_GIFTS: data<Purchase>(),
  /** Whether to update the views. */
  WEB_GET_GIFT_PACK_LIST: data<boolean | null>(),
  WEB_GET_NOVICE_GIFT_PACK_INFO: data<ENUM_SHOW_NOVICE_GIFT_BY>(),
  WEB_GET_NOVICE_GIFT_PACK_AWARD: none,
  WEB_PAY_GIFT_PACK: data<GiftPurchase>(),
  WEB_UPDATA_MONTHLY_CARD_INFO: data<{ type: ENUM_GIFT_TYPE; id: number }>(),
  WEB_GET_MONTHLY_AWARD: data<GiftPurchase>(),

  // Prize exchange and red packets
  WEB_GET_AND_CREATE_EXCHANGE: data<ENUM_EXCHAGNE_TYPE>(),
  WEB_UPDATE_HALL_EXCHANGE: data<ENUM_EXCHAGNE_TYPE>(),
  /** Phone number. */
  WEB_GET_PHONE_INFO: data<string>(),
  WEB_GET_EXCHANGE_RECOMMEND: none,
  WEB_GET_RP_MONEY: data<{ value: number }>(),
  WEB_GET_TIME_RED_PACKET: none,

  // Activity centre
  WEB_GET_ACTIVE_LIST_INFO: data<ActivityListRequest | null>(),
  WEB_GET_MESSAGE_INFO: data<ActivityRequest>(),
  WEB_GET_ACTIVE_DETAILED_INFO: none,
  WEB_GET_ACTIVITY_RANK_INFO: data<ActivityRequest>(),
  WEB_GET_ACTIVITY_RANK_AWARD_INFO: data<ActivityRequest>(),
  WEB_GET_ACTIVITY_TASK_INFO: data<ActivityRequest>(),
  WEB_GET_ACTIVITY_TASK_AWARD: data<ActivityRequest & { taskId: number }>(),
  WEB_GET_ACTIVITY_OPEN_SHELL_INFO: data<ActivityRequest>(),
  WEB_GET_OPEN_SHELL_AWARD: data<ActivityRequest>(),
  /** Activity id. */
  WEB_GET_OPEN_SHELL_ACTIVE_HORN_INFO: data<number>(),
  WEB_GET_ACTIVITY_GROWTH_FUND_INFO: data<ActivityRequest>(),
  WEB_ACTIVE_BUY_GROW_FUND: data<ActivityRequest & { type: 1 | 2 }>(),
  /** `multiple` 0 is the opening gift. */
  WEB_ACTIVE_GET_AWARD_GROW_FUND: data<ActivityRequest & { multiple: number }>(),
  WEB_GET_ACTIVITY_ANNUAL_WISH_INFO: data<ActivityRequest>(),
  WEB_GET_ANNYAL_WISH_LIST: data<ActivityRequest & { category: number }>(),
  WEB_GET_ANNYAL_WISH_RESULT: data<ActivityRequest & { wishid: number }>(),
  WEB_GET_ANNYAL_WISH_AWARD: data<ActivityRequest>(),
  WEB_GET_ACTIVITY_ANNUAL_DUAL_MEET_INFO: data<ActivityRequest>(),
  WEB_ANNUAL_DUAL_MEET_APPLY: data<ActivityRequest>(),
  WEB_GET_ANNUAL_MEET_RECORD: data<ActivityRequest & { page: number }>(),
  WEB_GET_ACTIVITY_NEW_YEAR_SHOP_INFO: data<ActivityRequest>(),
  /** `index` is the product, or "prayer" to get new ones. */
  WEB_BUY_ACTIVE_NEW_YEAR_SHOP: data<{ activityid: number; index: string; amount: number }>(),
  WEB_GET_ACTIVITY_ROULETTE_INFO: data<ActivityRequest>(),
  /** Activity id. */
  WEB_ACTIVE_GET_ROULETTE_NUM: data<number>(),
  WEB_GET_ACTIVITY_BATTERY_TASK_INFO: data<ActivityRequest>(),
  WEB_ACTIVE_BATTERY_GET_AWARD: data<ActivityRequest & { id: number }>(),
  WEB_GET_ACTIVITY_EXCHANGE_TEMPLATE_INFO: data<ActivityRequest>(),
  WEB_ACTIVE_MORVAT_GET_AWARD_RESULT: data<ActivityRequest & { id: number }>(),
  WEB_GET_ACTIVITY_ANNUAL_NAFU_INFO: data<ActivityRequest>(),
  WEB_GET_ACTIVITY_ANNUAL_NAFU_AWARD: data<ActivityRequest & { count: 1 | 10; nafu: { issue: number } }>(),
  WEB_GET_ACTIVITY_ANNUAL_NAFU_RECORD: data<ActivityRequest & { page: number }>(),
  WEB_GET_NAFU_POOL_INFO: data<ActivityRequest>(),
  /** Activity id. */
  WEB_GET_UPDATA_NAFU_POOL_INFO: data<number>(),

  // Luck draw
  WEB_GET_ACTIVITY_LUCK_DRAW_INFO: data<LUCK_ENUM_TYPE>(),
  WEB_GET_LUCK_DRAW_AWARD: data<DrawRequest>(),
  WEB_UPDATA_LUCK_DRAW_RED: none,
  WEB_GET_LUCK_DRAW_AWARD_RECORD: data<KKRECORDWEBDATA>(),

  // Online money
  /** True updates the open dialog instead of opening it. */
  WEB_GET_ONLINE_GIFT_MONEY_INFO: data<boolean | null>(),
  WEB_GET_ONLINE_TOTAL_AWARD: none,
  WEB_GET_ONLINE_TIME_AWARD: none,

  // Wishes
  /** True updates the open dialog instead of opening it. */
  WEB_GET_WISH_INFO: data<boolean | null>(),
  WEB_START_WISH: data<Prayer>(),
  /** The prize. */
  WEB_WISH_PLAYBACK: data<number>(),
  /** True loads the data without opening the dialog. */
  WEB_GET_WISH_AWARD_DETAIL: data<boolean | null>(),
  WEB_GET_WISH_AWARD: none,

  // Angling
  /** True updates the open dialog instead of opening it. */
  WEB_GET_FISHING_INFO: data<boolean | null>(),
  WEB_GET_FISHING_AWARD_LIST_INFO: none,
  WEB_GET_FISHING_RECORD_LIST: data<KKRECORDWEBDATA>(),

  // New players and guides
  /** If true, the game may check for an app update first. */
  WEB_GET_NEW_PLAYER_GIFT_GUID_INFO: data<boolean | null>(),
  WEB_GET_NEW_PLAYER_GIFT_AWARD: none,
  WEB_GET_CARNIVAL_LIST_INFO: data<CarnivalRequest | null>(),
  /** Activity id. */
  WEB_GET_NEW_PLAYER_SEVEN_DAY_INFO: data<number>(),
  WEB_NEW_PLAYER_EVENT_GET_AWARD: data<{ activeId: number; taskid: number }>(),
  WEB_GET_NEW_PLAYER_GUIDE_INFO: none,
  WEB_NEW_PLAYER_GUIDE_END: data<{ id: ENUM_NEW_PLAYER_GUIDE_ID; stage: number }>(),

  // Nobility
  WEB_GET_NOBLE_LEVEL_INFO: data<ENUM_NOBILITY_POSITION | null>(),
  WEB_GET_NOBLE_WELFARE: none,
  WEB_GET_NOBLE_AWARD: data<{ type: ENUM_NOBLE_AWARD; level: number }>(),

  // Sign-in
  WEB_GET_SIGN_INFO: data<OPEN_WAY>(),
  WEB_GET_GIGN_RESULT: none,
  WEB_GET_SIGN_AWARD_INFO: none,
  WEB_GET_GIGN_HORN_INFO: none,
  /** Number of missed days to make up for. */
  WEB_GET_RETROACTIVE_RESULT: data<number>(),

  // Mail and presents
  /** Whether to open the dialog afterwards. */
  WEB_GET_MAIL_LIST_INFO: data<boolean | null>(),
  /** Mail id. */
  WEB_GET_MAIL_INFO: data<number>(),
  /** Mail id. */
  WEB_GET_MAIL_AWARD: data<number>(),
  WEB_DELETE_MAIL_INFO: data<{ delMailId: number; nextMailId?: number }>(),
  /** User number. */
  WEB_GET_TAMSU_ID_INFO: data<number>(),

  // Backpack and recycling
  /** Whether to open the dialog afterwards. */
  WEB_GET_KNAPSACK_INFO: data<boolean | null>(),
  /** The new version. */
  WEB_GET_TEMP_PROP_LIST_INFO: data<string>(),
  WEB_USE_PROP: data<{ productType: number; amount?: number }>(),
  WEB_GET_RECYCLE_PROP_LIST: none,
  WEB_GET_RECYCLE_AWARD: data<{ key: string; num: number }>(),

  // Forge
  /** 1 for the multiple, 2 for the power. */
  WEB_GET_FORGE_INFO: data<1 | 2>(),
  /** 1 for the multiple, 2 for the power. */
  WEB_GET_FORGE_RESULT: data<1 | 2>(),

  // Warheads
  WEB_GET_WARHEAD_EXCHANGE_INFO: none,
  WEB_GAME_EXCHANGE_WARHEAD: data<{ productId: number; amount: number }>(),
  /** Product type of a fragment. If it is set, a dialog offers to combine its fragments. */
  WEB_GET_WARHEAD_FRAG_LIST: data<number | null>(),
  /** If the player requests this in the hall, a dialog offers to make a warhead. */
  WEB_GET_WARHEAD_ENERGY_LIST: data<ENUM_SELF_LOCATION | null>(),
  WEB_GAME_SYNTHETIC_WARHEAD: data<{ productId: number; amount: number }>(),

  // Room features
  /** True for only the player's wins. */
  WEB_GET_PRIZE_POOL_WIN_LIST: data<boolean | null>(),
  /** Type of the chosen tier. */
  WEB_GET_LOTTERY_AWARD: data<number>(),
  WEB_GET_POINT_LOTTERY_AWARD_RECORD: data<KKRECORDWEBDATA>(),
  WEB_GET_TREASURE_RANK_LIST: none,

  // Sea god
  WEB_GET_WORLD_BOSS_AWARD_CONFIG: none,
  WEB_GET_WORLD_BOSS_AWARD_INFO: none,

  // Settings and healthy play
  WEB_GET_ANTI_ADDICT_CFG: none,
  WEB_ANTI_AGREE_SET: data<{ type: number; amount: number }>(),
  WEB_REMOVE_ANTI: none,
  WEB_FEEDBACK: data<{ content: string; contact?: string }>(),
  WEB_GET_QQ_GROUP_URL: none,

  // User centre
  WEB_GET_ACCOUNT_INFO: none,
  WEB_GET_WECHAT_SYNC: data<WechatAuth>(),

  // Rankings
  /** Kind of the ranking. */
  WEB_GET_RANKING_LIST_INFO: data<number>(),
  /** Kind of the ranking. */
  WEB_GET_RANK_LIST_AWARD_INFO: data<number>(),
  /** User id. */
  WEB_GET_OTHER_INFO: data<number>(),
  WEB_GET_WARHEAD_POOL_INFO: none,

  // ---- account and links

  // Account safety and profile
  EVT_GET_USER_INFO: none,
  /** Updates the player's data without changing the scene. */
  WEB_RENEW_PLAYER: none,
  /** Updates the player's props without a waiting layer. */
  WEB_RENEW_PROPS: none,
  EVT_MODIFY_NICK: data<string>(),
  EVT_MODIFY_GENDER: data<number>(),
  EVT_MODIFY_FACE: data<string>(),
  EVT_ACCOUNT_PRECHECK: data<ENUM_SAFETY_ACTION>(),
  EVT_DO_SAFE_CHECK: none,
  EVT_ACCOUNT_VERIFYCODE: none,
  EVT_ACCOUNT_VERIFYMOBILE: data<KKMOBILEVALID>(),
  EVT_ACCOUNT_VERIFYEMAIL: data<KKEMAILVALID>(),
  EVT_MOBILE_BIND_VERIFYCODE: data<string>(),
  EVT_MOBILE_BIND: data<KKMOBILEVALID>(),
  EVT_MOBILE_MODIFYPWD: data<RESETPWDINFO>(),
  EVT_EMAILBOX_BIND_VERIFYCODE: data<string>(),
  EVT_EMAILBOX_BIND: data<KKEMAILVALID>(),
  EVT_EMAILBOX_UNBIND: none,
  EVT_EMAILBOX_MODIFYPWD: data<RESETPWDINFO>(),

  // In-app link
  EVT_INNER_LINK: data<InnerLink>(),

  // View updates
  EVT_UPDATE_BOSS_COME_TIME: none,
  EVT_UPDATE_WORLD_BOSS_COME_TIME: none,
  EVT_UPDATE_WORLD_BOSS_RANK_INFO: data<Ranking>(),
};
