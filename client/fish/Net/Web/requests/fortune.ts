import { act, delay, get, getBare, none, normal, only, post } from '#main/Net/Web/request';
import { fields, value } from './keys.ts';

const worldBossTicket = () => ({ key: 'wbw' });

/** The game also sends these requests by itself. Then there is no waiting layer, because it would block the player's taps. */
const unlessPolled = (refresh?: unknown) => (refresh ? none : delay);

/** Requests about daily features and rankings. */
export const fortune = {
  // Sign-in
  sendGetSignInfo: get('/smallgame/sign30/cfg', value('way'), normal, 'onGetSignInfo'),
  sendGetSignResult: act('/smallgame/sign30/claim', only, normal, 'onGetSignResult'),
  sendGetSignAwardInfo: get('/smallgame/welfare/signin/award', only, normal, 'onGetAwardInfo'),
  sendGetSignHornInfo: get('/smallgame/welfare/signin/record', only, none, 'onGetHornInfo'),
  sendGetRetroactResult: act('/smallgame/welfare/signin/makeup', value('num'), normal, 'getRetroactResult'),

  // Nobility
  sendGetNobleLevelCfg: get('/smallgame/noble/level/cfg', only, delay, 'onNobleLevelCfg'),
  sendGetNobleWelfareCfg: get('/smallgame/noble/welfare/cfg', only, delay, 'onNobleWelfareCfg'),
  sendGetNobleAward: act(
    '/smallgame/noble/welfare/claim',
    (type: number, level: number) => ({ type, level }),
    delay,
    'onNobleAward',
  ),

  // Wishes, angling and online money
  sendGetWishInfo: post('/smallgame/wish/list?', only, unlessPolled, 'getWishLayerInfo'),
  sendWishTimes: act('/smallgame/wish/pray?', fields('gid', 'num'), delay, 'getWishInfo'),
  sendGetWishBackRecord: post('/smallgame/wish/playback?', value('gid'), normal, 'getWishBackRecord'),
  sendGetMyWishRecord: post('/smallgame/wish/record?', only, normal, 'getMyWishRecord'),
  sendGetWishAward: act(
    '/smallgame/wish/award?',
    ({ wid, phone }: { wid: number; phone?: string }) => ({ wid, phone: phone || null }),
    normal,
    'getWishAward',
  ),
  sendGetFishingInfo: post('/smallgame/angle/garden', only, normal, 'getFishingInfo'),
  sendUseFishRod: act('/smallgame/angle/rod', fields('pid', 'rod'), normal, 'useFishRod'),
  sendGetFishingAward: act('/smallgame/angle/lure', value('pid'), normal, 'getFishingAward'),
  sendGetFishingDayFree: act('/smallgame/angle/free', only, normal, 'getFishingDayFree'),
  sendGetFishingAwardListInfo: post('/smallgame/angle/awards', only, normal, 'getFishingAwardListInfo'),
  sendGetOnlineGiftMoneyInfo: get('/smallgame/online/info', only, unlessPolled, 'getOnlineGiftMoneyInfo'),
  sendGetOnlineTotalAward: act('/smallgame/online/gift/v1', only, normal, 'getOnlineTotalAward'),
  sendGetOnlineTimeAward: act('/smallgame/online/reward/v1', only, normal, 'getOnlineTimeAward'),

  // Rankings, prize pool and sea god
  sendGetRankingListInfo: get('/smallgame/rank/list', value('type'), delay, 'getRankingListInfo'),
  sendGetOtherUserId: get('/smallgame/otherinfo', value('otherid'), delay, 'getOtherUserInfo'),
  sendGetRankListAward: get('/smallgame/rank/awards', value('type'), delay, 'getRankAwardInfo'),
  sendGetWarheadPoolInfo: getBare('/smallgame/warhead/pool', only, delay, 'warheadPoolInfo'),
  sendGetTreasureRankList: get('/smallgame/rank/pirate', only, delay, 'snedGetTreasureRankList'),
  sendGetPrizePoolWinList: post(
    '/smallgame/pprecord',
    (mine?: boolean | null) => ({ type: mine ? 1 : null }),
    normal,
    'onGetPrizePoolList',
  ),
  sendGetLotteryAward: act('/smallgame/gold/claim', value('type'), normal, 'getLotteryAward'),
  sendWordBossAwardConfig: get('/smallgame/world/boss/award/cfg', worldBossTicket, normal, 'getWorldBossAwardConfig'),
  sendWorldBossAwardInfo: act('/smallgame/world/boss/award/claim', worldBossTicket, normal, 'getWorldBossAwardInfo'),
};
