import type { KKSHOPITEMINFO } from '#main/Core/BaseDef';
import { data, none } from '#main/Event/EventTable';
import type { NafuDraw, ShellPage, WishOffer } from '../../Net/Web/activities/types.ts';
import type { GiftCard } from '../../Net/Web/exchange/types.ts';
import type { AnglingOdds, Hooked, WishItem } from '../../Net/Web/fortune/types.ts';
import type { DailyPack, Gift } from '../../Net/Web/giftPack/types.ts';
import type { DrawRequest, DrawResult } from '../../Net/Web/luckDraw/types.ts';
import type { RankAwards, Ranking } from '../../Net/Web/rank/types.ts';
import type { SignBoard } from '../../Net/Web/sign/types.ts';
import type {
  ENUM_CONFIRM_DLG_TYPE,
  ENUM_EXCHAGNE_TYPE,
  ENUM_GMAE_EXCHANGE_TURRET_FLAG,
  ENUM_NOBLE_PAGE,
  ENUM_PIRTRE_TYPE,
  ENUM_PRIZE_POOL_TYPE,
  ENUM_RECORD_TYPE,
  ENUM_SHOP_TYPE,
  ENUM_WARHEAD_TYPE,
  KKADDRESSINFO,
  KKADDRESSINFOCONFIRM,
  KKAGREE,
  KKCHANGETURRETINFO,
  KKEXCCFG,
  KKEXCHANGETELINFO,
  KKFORGEINFO,
  KKLIMITINFO,
  KKMAILINFO,
  KKPACKINFO,
  KKROOMINFO,
  KKSHOPBATTERYSINFO,
  KKSHOPCONCHINFO,
  KKSHOPPROPEXCHANGEINFO,
  KKSIGNAWARD,
  OPEN_WAY,
  SKILL_ID,
} from '../AppDef.ts';
import type { ActivityListRequest, ActivityRequest, CarnivalRequest, EnergyOffer, GiftPurchase, Reminder } from './data.ts';

/** Events that open or close dialogs and layers. Most of them are handled by dialog hosts. */
export const views = {
  // Room entry, table and reconnection
  VIEW_SHOW_RECONNECT: none,
  VIEW_CLOSE_RECONNECT: none,
  VIEW_OPEN_UNLOCK_ROOM: data<KKROOMINFO>(),
  VIEW_OPEN_TRY_RESUME_LAYER: none,
  VIEW_CLOSE_TRY_RESUME_LAYER: none,
  /** Room id. */
  VIEW_OPEN_ROOM_DES_LAYER: data<number>(),
  VIEW_CLOSE_ROOM_DES_LAYER: none,
  VIEW_OPEN_EXIT_DIALOG: data<{ info: Reminder[]; func: () => void }>(),
  /** Whether to show the guide in it. */
  VIEW_OPEN_FISH_CHANGE_CHIP: data<boolean | null>(),
  VIEW_CLOSE_FISH_CHANGE_CHIP: none,
  VIEW_OPEN_FOCA_DESCRIPTION: none,
  VIEW_CLOSE_FOCA_DESCRIPTION: none,

  // Firing
  VIEW_OPEN_AUTO_FIRE_TIME_TIP: none,

  // Skills
  VIEW_OPEN_SKILL_COST_CONCH_TIP_LAYER: data<SKILL_ID>(),
  VIEW_CLOSE_SKILL_COST_CONCH_TIP_LAYER: none,
  VIEW_OPEN_POW_USE_SKILL_TIP: none,
  VIEW_CLOSE_POW_USE_SKILL_TIP: none,
  VIEW_OPEN_BATTERY_SPEED_TIP: none,
  VIEW_CLOSE_BATTERY_SPEED_TIP: none,
  VIEW_SHOW_ALLSCENE_FROZEN: none,

  // Turret, multiple and skins
  VIEW_OPEN_TURRET_SKIN_LAYER: data<ENUM_GMAE_EXCHANGE_TURRET_FLAG>(),
  VIEW_CLOSE_TURRET_SKIN_LAYER: none,
  VIEW_OPEN_EQUIP_TURRET: data<KKCHANGETURRETINFO>(),
  VIEW_OPEN_USE_TURRET: data<KKCHANGETURRETINFO>(),
  VIEW_OPEN_UPGRADE_AWARD: data<{ level: number; awardInc: Record<string, number> }>(),
  VIEW_CLOSE_UPGRADE_AWARD: none,
  /** Prop key of the turret. */
  VIEW_OPEN_TASK_BAT_TIP: data<string>(),
  VIEW_CLOSE_TASK_BAT_TIP: none,
  VIEW_CLOSE_CHANGE_TURRET_LAYER: none,

  // Warheads
  /** Product id. */
  VIEW_OPEN_WARHEAD_EXCHANGE: data<number>(),
  VIEW_CLOSE_WARHEAD_EXCHANGE: none,
  VIEW_OPEN_WAR_HEAD_AIM: data<ENUM_WARHEAD_TYPE>(),
  VIEW_CLOSE_WAR_HEAD_AIM: none,
  /** Product type of the fragment. */
  VIEW_OPEN_HALL_WARHEAD_SYN: data<number>(),
  VIEW_CLOSE_HALL_WARHEAD_SYN: none,
  VIEW_OPEN_WARHEAD_FRAGMENT_SYN: data<{ index: number; myCount: number; whKey?: string }>(),
  VIEW_CLOSE_WARHEAD_FRAGMENT_SYN: none,
  VIEW_OPEN_WARHEAD_EXCHANGE_DLG: data<EnergyOffer>(),

  // Arrival banners
  VIEW_OPEN_SPECIAL_FISH_COMING: none,
  VIEW_CLOSE_SPECIAL_FISH_COMING: none,

  // Prize pool
  VIEW_OPEN_PRIZE_POOL_DIALOG: data<ENUM_PRIZE_POOL_TYPE | null>(),
  VIEW_OPEN_SYSTEM_PRIZE_POOL_LAYER: none,

  // Pirate treasure
  VIEW_OPEN_PIRATE_TREASURE_DLG: data<ENUM_PIRTRE_TYPE>(),
  VIEW_OPEN_PIRATE_TREASURE_RULE: none,
  VIEW_OPEN_TREASURE_RESEEK_TIP: none,
  VIEW_OPEN_PIRATE_TREASURE_RANK_RULE: none,
  VIEW_OPEN_PIRATE_CALL_RULE: none,
  VIEW_CLOSE_PIRATE_TREASURE_DLG: none,

  // Sea god
  VIEW_OPEN_WORLD_BOSS_DIALOG: none,

  // Team rooms
  VIEW_OPEN_TEAM_LAYER: none,
  VIEW_CLOSE_TEAM_LAYER: none,
  /** Duration of the game. */
  VIEW_OPEN_TEAM_INSTRUCTIONS: data<string>(),
  VIEW_CLOSE_TEAM_INSTRUCTIONS: none,
  VIEW_OPEN_TEAM_DETAIL: none,
  VIEW_CLOSE_TEAM_DETAIL: none,

  // Feature unlock
  /** Name of the function. */
  VIEW_OPEN_FUNC_UNLOCK: data<string>(),

  // Shared small dialogs
  VIEW_OPEN_COMMON_CONFIRM_DLG: data<{
    type: ENUM_CONFIRM_DLG_TYPE;
    index: string;
    money: number;
    amount: number;
    activityid: number;
  }>(),
  VIEW_CLOSE_COMMON_CONFIRM_DLG: none,
  VIEW_OPEN_GET_WAY_DLG: data<ENUM_SHOP_TYPE>(),
  VIEW_CLOSE_GET_WAY_DLG: none,
  VIEW_OPEN_COMMON_RECORD_DLG: data<ENUM_RECORD_TYPE>(),
  VIEW_CLOSE_COMMON_RECORD_DLG: none,

  // Shop and payment
  VIEW_OPEN_SHOP_DIALOG: data<ENUM_SHOP_TYPE>(),
  VIEW_OPEN_FISH_QUICK_TOP_UP: data<{ type: number; payData: KKSHOPITEMINFO }>(),
  VIEW_CLOSE_FISH_QUICK_TOP_UP: none,
  VIEW_OPEN_SHELL_EXCHANGE_CONFIRM: data<{ type: number; payData: KKSHOPCONCHINFO }>(),
  VIEW_CLOSE_SHELL_EXCHANGE_CONFIRM: none,
  VIEW_OPEN_CONCHNOT_DIALOG: none,
  VIEW_CLOSE_CONCHNOT_DIALOG: none,
  VIEW_OPEN_PAY_BATTERY_INFO: data<KKSHOPBATTERYSINFO>(),
  VIEW_CLOSE_PAY_BATTERY_INFO: none,
  VIEW_OPEN_PAY_PROP_INFO: data<KKSHOPPROPEXCHANGEINFO>(),
  VIEW_CLOSE_PAY_PROP_INFO: none,
  VIEW_OPEN_SHOP_BATCH_INFO_DLG: data<KKSHOPCONCHINFO>(),
  VIEW_CLOSE_SHOP_BATCH_INFO_DLG: none,
  VIEW_OPEN_SHOP_BEAN_INFO_DLG: none,

  // Gift packs
  VIEW_OPEN_GIFT_BACK_IMG_URL: none,
  VIEW_CLOSE_GIFT_BACK_IMG_URL: none,
  VIEW_OPEN_GIFT_BACK_SPEED_LEVEL: none,
  VIEW_CLOSE_GIFT_BACK_SPEED_LEVEL: none,
  /** The multiple of the pack. */
  VIEW_OPEN_GIFT_BACK_SPEED_LEVEL_RULE: data<number>(),
  VIEW_CLOSE_GIFT_BACK_SPEED_LEVEL_RULE: none,
  VIEW_OPEN_GIFT_PACK_RO: none,
  VIEW_CLOSE_GIFT_PACK_RO: none,
  VIEW_OPEN_GIFT_BACK_BUY_SEC_CONFIRM: data<GiftPurchase>(),
  VIEW_CLOSE_GIFT_BACK_BUY_SEC_CONFIRM: none,
  VIEW_OPEN_NOVICE_GIFT_PACK: none,
  VIEW_CLOSE_NOVICE_GIFT_PACK: none,
  VIEW_OPEN_EVERY_DAY_GIFT: data<Partial<Gift<DailyPack>> & { way?: OPEN_WAY }>(),
  VIEW_CLOSE_EVERY_DAY_GIFT: none,
  VIEW_OPEN_MONTHLY_GIFT: none,
  VIEW_CLOSE_MONTHLY_GIFT: none,

  // Prize exchange and red packets
  VIEW_OPEN_EXCHANGE_DIALOG: data<ENUM_EXCHAGNE_TYPE>(),
  VIEW_CLOSE_EXCHANGE_DIALOG: none,
  /** The reason. */
  VIEW_OPEN_EXCHANG_FAILD: data<string>(),
  VIEW_OPEN_EXCHANG_SUCCEE: none,
  VIEW_OPEN_EXCHANGE_INFO_DETAIL: data<KKEXCCFG>(),
  VIEW_OPEN_EXCHANGE_STAIR: none,
  VIEW_OPEN_PRODUCT_EXPLAIN: none,
  VIEW_OPEN_EXCHANGE_IPHENE_CHARGE_DETAIL: data<KKEXCCFG>(),
  VIEW_CLOSE_EXCHANGE_IPHENE_CHARGE_DETAIL: none,
  VIEW_OPEN_PHONE_AFFIRM: data<KKEXCHANGETELINFO>(),
  VIEW_OPEN_INPUT_ADDRSEE: data<KKADDRESSINFOCONFIRM | null>(),
  VIEW_OPEN_EXCHANGE_ADDRESS: data<KKADDRESSINFO>(),
  VIEW_OPEN_SHOW_ADDRSEE: data<KKADDRESSINFOCONFIRM>(),
  VIEW_OPEN_EXCHANGE_RECORD_CHARGE_INFO: data<KKEXCHANGETELINFO>(),
  VIEW_OPEN_EXCHANGE_RECORD_DETAIL: none,
  VIEW_CLOSE_EXCHANGE_RECORD_DETAIL: none,
  VIEW_OPEN_JD_CARD_SHOW_DLG: data<Partial<GiftCard> & { jd_card?: Partial<GiftCard>; isContune?: boolean }>(),
  VIEW_CLOSE_JD_CARD_SHOW_DLG: none,
  VIEW_SHOW_CITY_ADDRESS_SELECT: none,
  VIEW_CLOSE_CITY_ADDRESS_SELECT: none,
  VIEW_SHOW_EXCHANGE_SUCEED_URL: data<{ name: string; url: string }>(),
  VIEW_OPEN_RP_CONFIRM_DIALOG: data<{ value: number; account: string; name: string }>(),

  // Activity centre
  VIEW_OPEN_ACTIVE_DIALOG: data<ActivityListRequest | null>(),
  VIEW_CLOSE_ACTIVE_DIALOG: none,
  VIEW_OPEN_ACTIVE_RULE_DIALOG: data<string>(),
  VIEW_CLOSE_ACTIVE_RULE_DIALOG: none,
  /** Activity id. */
  VIEW_OPEN_ANNUAL_MEET_RECORD: data<number>(),
  VIEW_CLOSE_ANNUAL_MEET_RECORD: none,
  VIEW_OPEN_ANNUAL_WISH_LIST_DLG: data<{ activeId: number; data: WishOffer[] }>(),
  VIEW_CLOSE_ANNUAL_WISH_LIST_DLG: none,
  VIEW_OPEN_ANNUAL_WISH_CONFIRM_DLG: data<WishOffer & { activeId: number }>(),
  VIEW_CLOSE_ANNUAL_WISH_CONFIRM_DLG: none,
  VIEW_OPEN_SHELL_DRAW: data<Pick<ShellPage, 'awards'> & { id: number }>(),
  VIEW_OPEN_NAFU_AWARD: data<Partial<NafuDraw>>(),
  VIEW_CLOSE_NAFU_AWARD: none,
  VIEW_OPEN_NAFU_TIP: none,
  VIEW_CLOSE_NAFU_TIP: none,
  VIEW_OPEN_NAFU_RECORD: data<ActivityRequest>(),
  VIEW_CLOSE_NAFU_RECORD: none,

  // Luck draw
  /** Boards that are switched on. */
  VIEW_OPEN_LUCK_DRAW_DLG: data<number[]>(),
  VIEW_CLOSE_LUCK_DRAW_DLG: none,
  VIEW_OPEN_LUCK_DRAW_AWARD: data<DrawResult>(),
  VIEW_CLOSE_LUCK_DRAW_AWARD: none,
  VIEW_OPEN_LUCK_DRAW_LIMIT_DIALOG: data<string>(),
  VIEW_CLOSE_LUCK_DRAW_LIMIT_DIALOG: none,
  VIEW_OPEN_LUCK_DRAW_TMB_NOT_ENOUGHT: data<{ count: number; price: number }>(),
  VIEW_CLOSE_LUCK_DRAW_TMB_NOT_ENOUGHT: none,
  VIEW_OPEN_LUCK_DRAW_COST_COIN_DLG: data<{ count: number; price: number; award: DrawRequest }>(),
  VIEW_CLOSE_LUCK_DRAW_COST_COIN_DLG: none,

  // Daily tasks and online money
  VIEW_OPEN_DAILY_TASK_LAYER: none,
  VIEW_OPEN_ONLINE_GIFT_MONEY: none,
  VIEW_CLOSE_FORTUNE_LAYER: none,
  VIEW_OPEN_ONLINE_RULE_LAYER: none,
  VIEW_CLOSE_ONLINE_RULE_LAYER: none,

  // Wishes
  VIEW_OPEN_WISH_ITEM_DETAIL: data<WishItem>(),
  VIEW_CLOSE_WISH_ITEM_DETAIL: none,

  // Angling
  VIEW_OPEN_HALL_FISHING_LAYER: none,
  VIEW_OPEN_FISHING_GET_AWARD: data<Hooked[]>(),
  VIEW_CLOSE_FISHING_GET_AWARD: none,
  /** The chances of each rod. */
  VIEW_OPEN_FISHING_AWARDLIST: data<Partial<AnglingOdds>>(),
  VIEW_CLOSE_FISHING_AWARDLIST: none,
  VIEW_OPEN_FISHING_RULE: none,
  VIEW_CLOSE_FISHING_RULE: none,
  /** Number of lures that are needed. */
  VIEW_OPEN_FISHING_LURE_TIP: data<number>(),
  VIEW_CLOSE_FISHING_LURE_TIP: none,
  VIEW_OPEN_FISHING_LIMIT_DIALOG: none,
  VIEW_OPEN_LACK_ROD_DLG: none,
  VIEW_CLOSE_LACK_ROD_DLG: none,

  // New players and guides
  VIEW_OPEN_CARNIVAL_DIALOG: data<CarnivalRequest | null>(),
  VIEW_CLOSE_CARNIVAL_DIALOG: none,
  /** True shows all steps of the guide at once. */
  VIEW_OPEN_GAME_SECOND_GUIDE_LAYER: data<boolean | null>(),
  VIEW_CLOSE_GAME_SECOND_GUIDE_LAYER: none,

  // Nobility
  VIEW_OPEN_NOBILITY_DIALOG: data<ENUM_NOBLE_PAGE>(),
  VIEW_CLOSE_NOBILITY_DIALOG: none,
  VIEW_OPEN_NOBILITY_LEVEL_RULE: none,
  VIEW_CLOSE_NOBILITY_LEVEL_RULE: none,
  VIEW_OPEN_NOBILITY_WEAL_RULE: none,
  VIEW_CLOSE_NOBILITY_WEAL_RULE: none,
  VIEW_OPEN_NOBILITY_UPGRADE_DIALOG: data<{ type: number; level: number; before?: number }>(),
  VIEW_CLOSE_NOBILITY_UPGRADE_DIALOG: none,
  VIEW_OPEN_NOBILITY_LIMIT_DIALOG: none,
  VIEW_CLOSE_NOBILITY_LIMIT_DIALOG: data<boolean | null>(),

  // Sign-in
  VIEW_OPEN_SIGN_DIALOG: data<Partial<SignBoard>>(),
  /** True if no other pop-up should open afterwards. */
  VIEW_CLOSE_SIGN_DIALOG: data<boolean | null>(),
  VIEW_OPEN_SIGN_AWARD_DIALOG: data<KKSIGNAWARD[]>(),
  VIEW_OPEN_SIGN_FREEZE_DIALOG: none,
  VIEW_CLOSE_SIGN_AWARD_DIALOG: none,

  // Mail and presents
  VIEW_OPEN_MAIL_DIALOG: data<KKMAILINFO | null>(),
  VIEW_CLOSE_MAIL_DIALOG: none,
  VIEW_OPEN_PLAYER_CONFIRM: none,

  // Backpack and recycling
  VIEW_OPEN_KNAPSACK_DIALOG: none,
  VIEW_OPEN_KNAPSACK_INFO_DIALOG: data<KKPACKINFO>(),
  VIEW_OPEN_RECYCLE_LAYER: none,
  VIEW_OPEN_RECYCLE_RULE: none,
  VIEW_OPEN_KNAPSACK_BATCH_USE: data<{ product_type: number; myAmount: number; price_amount?: number }>(),
  VIEW_CLOSE_KNAPSACK_BATCH_USE: none,
  VIEW_OPEN_LIMIT_FUNC: data<{ confirmEvent: null; needClose: boolean; limitInfo: KKLIMITINFO }>(),

  // Forge
  VIEW_OPEN_FORGE_LAYER: data<KKFORGEINFO>(),
  VIEW_OPEN_FORGE_DIALOG: data<{ cur_multiple: number; next_multiple: number }>(),
  VIEW_CLOSE_FORGE_DIALOG: none,
  VIEW_OPEN_FORGE_POWER_RULE_DLG: none,
  VIEW_CLOSE_FORGE_POWER_RULE_DLG: none,

  // Settings and healthy play
  VIEW_OPEN_SET_DIALOG: none,
  VIEW_OPEN_FEEDBACK_LAYER: none,
  VIEW_OPEN_SET_QA_DLG: data<{ question: string; answer: string }>(),
  VIEW_OPEN_QRCODE_LAYER: none,
  VIEW_CLOSE_QRCODE_LAYER: none,
  VIEW_OPEN_AGREE_RULE_LAYER: data<number[] | null>(),
  VIEW_OPEN_AGREE_CONFIRM_LAYER: data<{ nowAgree: KKAGREE; selectAgree: { type: number; amount: number } }>(),
  VIEW_OPEN_ANTI_SEC_CONFIRM: data<{ type: number; amount: number }>(),
  VIEW_OPEN_ANTI_ADDICT_SELE: none,
  VIEW_OPEN_ANTI_ADDICT_REMOVE: none,
  VIEW_CLOSE_ANTI_ADDICT_REMOVE: none,
  VIEW_OPEN_ADDIT_TIME_LIMIT: none,
  VIEW_CLOSE_ADDIT_TIME_LIMIT: none,
  VIEW_OPEN_LONG_TIME_NO_SHOT: none,
  VIEW_CLOSE_LONG_TIME_NO_SHOT: none,
  VIEW_OPEN_HELP_DIALOG: none,
  VIEW_CLOSE_SET_QA_DLG: none,

  // User centre
  VIEW_OPEN_USERCENTER: none,
  VIEW_OPEN_LOGIN_DLG: none,
  VIEW_CLOSE_LOGIN_DLG: none,

  // Rankings
  VIEW_OPEN_RANK_LIST_DIALOG: data<Ranking>(),
  VIEW_OPEN_RANK_LIST_AWARD_DIALOG: data<RankAwards['data']>(),
  VIEW_OPEN_RANK_WARHEAD_RULE: none,
  VIEW_CLOSE_RANK_LIST_DIALOG: none,
};
