import type { EventName, Events } from '#main/Event/EventTable';
import type { WebSender } from '../Net/Web/WebManager.ts';

/** Methods that accept the data of the event. */
type Fitting<E extends EventName> = {
  [M in keyof WebSender]: [] extends Parameters<WebSender[M]> ? M : [Events[E]] extends Parameters<WebSender[M]> ? M : never;
}[keyof WebSender];

/** Events that only send a request to the web server of the game. The method gets the data of the event. */
export const webRoutes: { [E in EventName]?: Fitting<E> } = {
  // player's record and hall
  EVT_GET_USER_INFO: 'sendGetUserInfo',
  WEB_RENEW_PLAYER: 'renewPlayer',
  WEB_RENEW_PROPS: 'renewProps',
  WEB_UPDATE_MONEY_TO_SERVER: 'sendUpdateMoneyToServer',
  WEB_GET_HALL_FUNS_SWITCH: 'sendGetFunsSwitch',
  WEB_URL_ICON_LIST_INFO: 'sendGetUrlListInfo',
  WEB_GET_TEMP_PROP_LIST_INFO: 'sendGetTempPropList',
  WEB_GET_FORCED_POP_LIST: 'sendGetFrocePopList',
  WEB_GET_QQ_GROUP_URL: 'sendGetQqGroupUrl',
  WEB_FEEDBACK: 'sendFeedback',

  // Sign-in
  WEB_GET_SIGN_INFO: 'sendGetSignInfo',
  WEB_GET_GIGN_RESULT: 'sendGetSignResult',
  WEB_GET_SIGN_AWARD_INFO: 'sendGetSignAwardInfo',
  WEB_GET_GIGN_HORN_INFO: 'sendGetSignHornInfo',
  WEB_GET_RETROACTIVE_RESULT: 'sendGetRetroactResult',

  // Shop and delivery
  WEB_GET_HALL_SHOP_INFO: 'sendGetHallShopInfo',
  WEB_PAY_BATTERY: 'sendPayBattery',
  WEB_PAY_PROP: 'sendPayProp',
  WEB_BUY_SHOP_GIFTS: 'sendPayShopGift',
  WEB_PAY_CONCH: 'sendPayConch',
  WEB_PAY_CONCH_BY_BEAN: 'sendPayConchByBean',
  WEB_GET_SHOP_BEAN_DOUBLE_LIST: 'sendShopBeanDoubleList',
  WEB_APP_PURCHASE_DELIVER: 'sendPurchaseDeliver',
  WEB_APP_APPLE_PURCHASE_DELIVER: 'sendApplePurchaseDeliver',

  // Gift packs
  WEB_GET_GIFT_PACK_LIST: 'sendGetGiftPackList',
  WEB_GET_GIFT_INFO: 'sendGetGiftInfo',
  WEB_UPDATA_MONTHLY_CARD_INFO: 'sendUpdGiftInfo',
  WEB_PAY_GIFT_PACK: 'sendPayGiftInfo',
  WEB_GET_MONTHLY_AWARD: 'sendMonthlyGiftPack',
  WEB_GET_NOVICE_GIFT_PACK_INFO: 'sendGetNoviceGiftPackInfo',
  WEB_GET_NOVICE_GIFT_PACK_AWARD: 'sendGetNoviceGiftPackAward',

  // Prize exchange and red packets
  WEB_GET_AND_CREATE_EXCHANGE: 'sendGetAndCreateExchangeInfo',
  WEB_UPDATE_HALL_EXCHANGE: 'sendUpdataHallShopExchangeInfo',
  REQ_EXCHANGE_PRODUCT: 'sendExchangeProduct',
  WEB_GET_PHONE_INFO: 'sendGetTelPhoneNumInfo',
  REQ_ADDRESS_INFO: 'sendGetAddress',
  REQ_SET_ADDRESS: 'sendSetAddress',
  REQ_EXCHANGE_RECORD: 'sendGetExchangeRecordInfo',
  WEB_GET_EXCHANGE_RECOMMEND: 'sendGetExchangeRecommend',
  WEB_GET_RP_MONEY: 'sendRedPakcetMoney',
  WEB_GET_TIME_RED_PACKET: 'sendTimeRedPacket',

  // Warheads
  WEB_GET_WARHEAD_EXCHANGE_INFO: 'sendGetWarheadExchangeInfo',
  WEB_GAME_EXCHANGE_WARHEAD: 'sendGameExchangeWarhead',
  WEB_GET_WARHEAD_POOL_INFO: 'sendGetWarheadPoolInfo',
  WEB_GET_WARHEAD_FRAG_LIST: 'sendGetWarheadFragList',
  WEB_GET_WARHEAD_ENERGY_LIST: 'sendGetWarheadEnergyList',
  WEB_GAME_SYNTHETIC_WARHEAD: 'sendSyntheticWarhead',

  // Mail, backpack and recycling
  WEB_GET_MAIL_LIST_INFO: 'sendGetMailListInfo',
  WEB_GET_MAIL_INFO: 'sentGetMailInfo',
  WEB_GET_MAIL_AWARD: 'sendGetMailAward',
  WEB_GET_TAMSU_ID_INFO: 'sendGetTamsuIdInfo',
  WEB_GET_KNAPSACK_INFO: 'sendGetKnapsackInfo',
  WEB_GET_RECYCLE_PROP_LIST: 'sendGetRecyclePropList',
  WEB_GET_RECYCLE_AWARD: 'sendGetRecycleAward',

  // Turrets and forge
  REQ_TURRET_LIST: 'sendGetTurretList',
  REQ_USE_TURRET: 'sendUseTurret',
  WEB_GET_FORGE_INFO: 'sendGetForgeInfo',
  WEB_GET_FORGE_RESULT: 'sendGetForgeResult',

  // Healthy play
  WEB_GET_ANTI_ADDICT_CFG: 'sendGetAntiAddictConfig',
  WEB_ANTI_AGREE_SET: 'sendAntiAddiAgreeSet',
  WEB_REMOVE_ANTI: 'sendRemoveAnti',

  // Prize pool and point lottery
  WEB_GET_PRIZE_POOL_WIN_LIST: 'sendGetPrizePoolWinList',
  WEB_GET_LOTTERY_AWARD: 'sendGetLotteryAward',
  WEB_GET_POINT_LOTTERY_AWARD_RECORD: 'sendPointLotteryRecord',

  // wishes, angling and online gift money
  WEB_GET_WISH_INFO: 'sendGetWishInfo',
  WEB_START_WISH: 'sendWishTimes',
  WEB_WISH_PLAYBACK: 'sendGetWishBackRecord',
  WEB_GET_WISH_AWARD_DETAIL: 'sendGetMyWishRecord',
  WEB_GET_FISHING_INFO: 'sendGetFishingInfo',
  REQ_USE_FISH_ROD: 'sendUseFishRod',
  REQ_GET_FISHING_AWARD: 'sendGetFishingAward',
  REQ_FISHING_DAY_FREE: 'sendGetFishingDayFree',
  WEB_GET_FISHING_AWARD_LIST_INFO: 'sendGetFishingAwardListInfo',
  WEB_GET_FISHING_RECORD_LIST: 'sendFishingRecord',
  WEB_GET_ONLINE_GIFT_MONEY_INFO: 'sendGetOnlineGiftMoneyInfo',
  WEB_GET_ONLINE_TOTAL_AWARD: 'sendGetOnlineTotalAward',
  WEB_GET_ONLINE_TIME_AWARD: 'sendGetOnlineTimeAward',

  // Luck draw
  WEB_GET_ACTIVITY_LUCK_DRAW_INFO: 'sendGetLuckDrawActiveInfo',
  WEB_GET_LUCK_DRAW_AWARD: 'getLuckDrawResult',
  WEB_UPDATA_LUCK_DRAW_RED: 'getLuckDrawRedInfo',
  WEB_GET_LUCK_DRAW_AWARD_RECORD: 'sendLuckDrawRecord',

  // Activity centre
  WEB_GET_ACTIVE_LIST_INFO: 'sendGetActiveListInfo',
  WEB_GET_MESSAGE_INFO: 'sendGetActiveInfo',
  NTF_ACTIVE_HAD_READ: 'ntfActivHadRead',
  WEB_GET_ACTIVITY_OPEN_SHELL_INFO: 'sendGetOpenShellActiveInfo',
  WEB_GET_OPEN_SHELL_AWARD: 'sendOpenShellAward',
  WEB_GET_OPEN_SHELL_ACTIVE_HORN_INFO: 'sendOpenShellHornInfo',
  WEB_GET_ACTIVITY_RANK_INFO: 'sendGetRankActivityInfo',
  WEB_GET_ACTIVITY_RANK_AWARD_INFO: 'sendRankActivityAwardInfo',
  WEB_GET_NAFU_POOL_INFO: 'sendGetNafuPoolInfo',
  WEB_GET_ACTIVITY_EXCHANGE_TEMPLATE_INFO: 'sendGetExchangeTempLateInfo',
  WEB_ACTIVE_MORVAT_GET_AWARD_RESULT: 'sendGetMorvatAwardResult',
  WEB_GET_ACTIVITY_TASK_INFO: 'sendTaskActivityInfo',
  WEB_GET_ACTIVITY_TASK_AWARD: 'sendTaskActivityAward',
  WEB_GET_ACTIVITY_BATTERY_TASK_INFO: 'sendGetBatteryTaskActiveInfo',
  WEB_ACTIVE_BATTERY_GET_AWARD: 'sendBatteryGetAward',
  WEB_GET_ACTIVITY_ROULETTE_INFO: 'sendGetRouletteActiveInfo',
  WEB_ACTIVE_GET_ROULETTE_NUM: 'sendGetRouletteNum',
  WEB_GET_ACTIVITY_GROWTH_FUND_INFO: 'sendGetGrowthFundActiveInfo',
  WEB_ACTIVE_BUY_GROW_FUND: 'sendBuyGrowthFund',
  WEB_ACTIVE_GET_AWARD_GROW_FUND: 'sendGetGrowthFund',
  WEB_GET_ACTIVITY_ANNUAL_WISH_INFO: 'sendGetAnnualWish',
  WEB_GET_ANNYAL_WISH_LIST: 'sendGetAnnualWishList',
  WEB_GET_ANNYAL_WISH_RESULT: 'sendGetAnnualWishResult',
  WEB_GET_ANNYAL_WISH_AWARD: 'sendGetAnnualWishAward',
  WEB_GET_ACTIVITY_ANNUAL_DUAL_MEET_INFO: 'sendGetAnnualDualMeet',
  WEB_GET_ANNUAL_MEET_RECORD: 'sendDualMeetRecord',
  WEB_ANNUAL_DUAL_MEET_APPLY: 'sendApplyDualMeet',
  WEB_GET_ACTIVITY_NEW_YEAR_SHOP_INFO: 'sendGetNewYearShopInfo',
  WEB_BUY_ACTIVE_NEW_YEAR_SHOP: 'sendNewYearShopActiveBuy',
  WEB_GET_ACTIVITY_ANNUAL_NAFU_INFO: 'sendGetAnnualNafuInfo',
  WEB_GET_ACTIVITY_ANNUAL_NAFU_AWARD: 'sendGetAnnualNafuAward',
  WEB_GET_ACTIVITY_ANNUAL_NAFU_RECORD: 'sendGetAnnualNafuRecord',
  WEB_GET_UPDATA_NAFU_POOL_INFO: 'sendGetNafuNumPoolInfo',

  // New players and guides
  WEB_GET_NEW_PLAYER_GIFT_AWARD: 'sendNewPlayerGifGetAward',
  WEB_GET_CARNIVAL_LIST_INFO: 'getCarnivalInfo',
  WEB_GET_NEW_PLAYER_SEVEN_DAY_INFO: 'sendNewPlayerSevenDayInfo',
  WEB_NEW_PLAYER_EVENT_GET_AWARD: 'sendNewPlayerSevenDayAward',
  WEB_GET_NEW_PLAYER_GUIDE_INFO: 'sendGetGuideInfo',
  WEB_NEW_PLAYER_GUIDE_END: 'sendGuideEnd',

  // Nobility, rankings and sea god
  WEB_GET_NOBLE_LEVEL_INFO: 'sendGetNobleLevelCfg',
  WEB_GET_NOBLE_WELFARE: 'sendGetNobleWelfareCfg',
  WEB_GET_RANKING_LIST_INFO: 'sendGetRankingListInfo',
  WEB_GET_OTHER_INFO: 'sendGetOtherUserId',
  WEB_GET_RANK_LIST_AWARD_INFO: 'sendGetRankListAward',
  WEB_GET_TREASURE_RANK_LIST: 'sendGetTreasureRankList',
  WEB_GET_WORLD_BOSS_AWARD_CONFIG: 'sendWordBossAwardConfig',
  WEB_GET_WORLD_BOSS_AWARD_INFO: 'sendWorldBossAwardInfo',

  // profile and account security
  EVT_MODIFY_GENDER: 'sendAppModifyGender',
  EVT_MODIFY_FACE: 'sendAppModifyFace',
  WEB_GET_WECHAT_SYNC: 'sendWeChatSync',
  WEB_GET_ACCOUNT_INFO: 'doGetAccountInfo',
  EVT_ACCOUNT_VERIFYCODE: 'sendAppAccountSafetyVerifyCode',
  EVT_MOBILE_BIND_VERIFYCODE: 'sendGetMobileBindVerifyCode',
  EVT_MOBILE_BIND: 'sendBindMobile',
  EVT_EMAILBOX_BIND_VERIFYCODE: 'sendGetEmailBoxBindVerifyCode',
  EVT_EMAILBOX_UNBIND: 'sendUnbindEmailBox',
  EVT_MOBILE_FINDPWD_VERIFYCODE: 'sendAppPWDFindByMobileGetCode',
  EVT_EMAILBOX_FINDPWD_VERIFYCODE: 'sendAppPWDFindByEmailGetCode',
  EVT_MOBILE_FINDPWD: 'sendAppPWDFindByMobile',
  EVT_EMAILBOX_FINDPWD: 'sendAppPWDFindByEmail',
};
