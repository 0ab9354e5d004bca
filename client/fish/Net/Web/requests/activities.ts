import { act, delay, get, none, normal, only, post } from '#main/Net/Web/request';
import type { KKRECORDWEBDATA } from '../../../Core/AppDef.ts';
import type { ActivityRequest } from '../../../Core/Event/data.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import type { DrawRequest } from '../luckDraw/types.ts';
import { activity, fields, recordPage, renamed, value } from './keys.ts';

const activityPage = renamed({ activityid: 'activeId', page: 'page' });
const activityIssue = ({ activeId, index }: ActivityRequest) => ({ activityid: activeId, index });

/** There is no waiting layer if `bSlient` is true. */
const unlessSilent = (data: object) => ('bSlient' in data && data.bSlient === true ? none : normal);
/** There is only a waiting layer for the first page. Others load while the player reads. */
const firstPage = ({ nPage }: KKRECORDWEBDATA) => (nPage === 1 ? normal : none);

/** Requests about activities and draws. */
export const activities = {
  // Activity centre: list and pages
  sendGetActiveListInfo: get('/smallgame/activity/list', only, normal, 'getActiveListInfo'),
  sendGetActiveInfo: get('/smallgame/activity/info', activity, normal, 'getActiveInfo'),
  ntfActivHadRead: post('/smallgame/activity/read', value('activityid'), none, 'NtfReadedactiveInfoCallback'),
  sendGetFrocePopList: get('/smallgame/popup/showlist', only, none, 'getForcedPopListBack'),
  sendGetOpenShellActiveInfo: get('/smallgame/activity/feedbackinfo', activity, unlessSilent, 'getActiveOpenShellInfo'),
  sendOpenShellHornInfo: get('/smallgame/activity/feedbackrecord', value('activityid'), none, 'getHronInfo'),
  sendGetRouletteActiveInfo: get('/smallgame/activity/luckynumber/info', activity, unlessSilent, 'getRouletteActiveInfo'),
  sendGetRankActivityInfo: get('/smallgame/activity/rankinfo', activityIssue, normal, 'getRankActivityInfo'),
  sendRankActivityAwardInfo: get('/smallgame/activity/rankawards', activity, none, 'RankActivityAwardInfo'),
  sendGetExchangeTempLateInfo: get('/smallgame/activity/collection/info', activity, unlessSilent, 'exchangeTempLateInfo'),
  sendTaskActivityInfo: get('/smallgame/activity/taskinfo', activity, unlessSilent, 'getTaskActivityInfo'),
  sendGetBatteryTaskActiveInfo: get('/smallgame/activity/beginner/info', activity, unlessSilent, 'getBatteryTaskActiveInfo'),
  sendGetGrowthFundActiveInfo: get('/smallgame/activity/fundinfo', activity, unlessSilent, 'getActiveGrowthFundInfo'),
  sendGetAnnualWish: get('/smallgame/activity/annual-wish/info', activity, unlessSilent, 'getAnnualWishInfo'),
  sendGetAnnualWishList: get(
    '/smallgame/activity/annual-wish/list',
    renamed({ activityid: 'activeId', category: 'category' }),
    normal,
    'getAnnualWishList',
  ),
  sendGetAnnualDualMeet: get('/smallgame/activity/annual-score/info', activity, unlessSilent, 'getAnnualDualMeetInfo'),
  sendDualMeetRecord: get('/smallgame/activity/annual-score/record', activityPage, normal, 'getDualMeetRecordInfo'),
  sendGetNewYearShopInfo: get('/smallgame/activity/mystery/info', activity, normal, 'getNewYearShopInfo'),
  sendGetAnnualNafuInfo: get('/smallgame/activity/annual-nafu/info', activity, unlessSilent, 'getAnnualNafuInfo'),
  sendGetAnnualNafuRecord: get('/smallgame/activity/annual-nafu/record', activityPage, unlessSilent, 'getNafuRecord'),
  sendGetNafuPoolInfo: get('/smallgame/activity/rankpool', activityIssue, none, 'getNafuPoolInfo'),
  sendGetNafuNumPoolInfo: get('/smallgame/activity/annual-nafu/pool', value('activityid'), none, 'updataNafuPoolNum'),

  // Activity centre: claims and purchases
  sendOpenShellAward: act(
    '/smallgame/activity/rewardfeedback',
    ({ activeId, index }: ActivityRequest) => ({ activityid: activeId, option: index }),
    delay,
    'getOpenShellAwardInfo',
  ),
  sendGetRouletteNum: act('/smallgame/activity/luckynumber/draw?', value('activityid'), delay, 'getRouletteNum'),
  sendGetMorvatAwardResult: act(
    '/smallgame/activity/collection/exchange?',
    renamed({ activityid: 'activeId', productid: 'id' }),
    normal,
    'getMorvatAwardInfo',
  ),
  sendTaskActivityAward: act(
    '/smallgame/activity/rewardtask?',
    renamed({ activityid: 'activeId', taskid: 'taskId' }),
    normal,
    'getTaskActivityAward',
  ),
  sendBatteryGetAward: act(
    '/smallgame/activity/beginner/rewardtask',
    renamed({ activityid: 'activeId', taskid: 'id' }),
    normal,
    'getBatteryGetAwardInfo',
  ),
  sendBuyGrowthFund: act(
    '/smallgame/activity/buyfund',
    renamed({ activityid: 'activeId', type: 'type' }),
    normal,
    'buyGrowthFundInfo',
  ),
  sendGetGrowthFund: act(
    '/smallgame/activity/rewardfund',
    renamed({ activityid: 'activeId', multiple: 'multiple' }),
    normal,
    'getGrowthFundAwardInfo',
  ),
  sendGetAnnualWishAward: act('/smallgame/activity/annual-wish/reward', activity, normal, 'getAnnualWishInfoAward'),
  sendGetAnnualWishResult: act(
    '/smallgame/activity/annual-wish/wish',
    renamed({ activityid: 'activeId', wishid: 'wishid' }),
    normal,
    'getAnnualWishResult',
  ),
  sendApplyDualMeet: act('/smallgame/activity/annual-score/battle', activity, normal, 'getAnnualApplyDualMeet'),
  sendGetAnnualNafuAward: act(
    '/smallgame/activity/annual-nafu/reward',
    ({ activeId, count, nafu }: ActivityRequest & { count: 1 | 10; nafu: { issue: number } }) => ({
      activityid: activeId,
      count,
      issue: nafu.issue,
    }),
    none,
    'getNafuActivityAward',
  ),
  sendNewYearShopActiveBuy: act(
    '/smallgame/activity/mystery/buy',
    fields('index', 'amount', 'activityid'),
    normal,
    'getNewYearShopAward',
  ),

  // New players
  getCarnivalInfo: get('/smallgame/activity/beginerlist', only, none, 'getCarnivalListInfo'),
  sendNewPlayerSevenDayInfo: get('/smallgame/activity/welcome/info', value('activityid'), normal, 'sendNewPlayerSevenDayInfo'),
  sendNewPlayerSevenDayAward: act(
    '/smallgame/activity/welcome/reward',
    renamed({ activityid: 'activeId', taskid: 'taskid' }),
    normal,
    'sendNewPlayerSeventAward',
    ({ activeId }) => activeId,
  ),
  sendGetNewPlayerGiftInfo: get('/smallgame/welfare/register/info', only, delay, 'getNewPlayerGiftInfoBack'),
  sendNewPlayerGifGetAward: act('/smallgame/welfare/register/reward', only, normal, 'sendNewPlayerGifGetAward'),

  // Luck draw, red packets, records. The server numbers the boards from 1.
  sendGetLuckDrawActiveInfo: get(
    '/smallgame/roulette/info',
    (board: number) => ({ category: board + 1 }),
    normal,
    'sendLuckDrawActiveInfo',
    board => board + 1,
  ),
  getLuckDrawResult: act(
    '/smallgame/roulette/draw',
    ({ category, uniqueid, type }: DrawRequest) => ({
      category: category + 1,
      uniqueid,
      type,
    }),
    normal,
    'getLuckDrawResult',
  ),
  getLuckDrawRedInfo: get('/smallgame/roulette/info', () => ({ category: 1 }), normal, 'sendLuckDrawRedInfo'),
  sendRedPakcetMoney: act('/smallgame/7day/100yuan/cash/v1', fields('value'), normal, 'sendRedPacketMoney', ({ value }) => value),
  sendTimeRedPacket: post(
    '/smallgame/7day/100yuan/online',
    () => ({ roomid: GameModel.getMyRoomId() }),
    none,
    'getTimeRedPacket',
  ),
  sendLuckDrawRecord: get('/smallgame/records/roulette', recordPage, firstPage, 'getLuckDrawRecords'),
  sendFishingRecord: get('/smallgame/records/angle', recordPage, firstPage, 'getFishingRecords'),
  sendPointLotteryRecord: get('/smallgame/records/gold', recordPage, firstPage, 'getPointLotteryRecords'),
};
