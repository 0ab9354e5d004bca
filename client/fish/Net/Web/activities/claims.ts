/*
 * Handles the server's answers to claims, draws and purchases in activities. A refusal ends with a
 * message or another dialog. A success stores what was won or paid, requests the activity's info
 * again so that the page is current, and usually updates the red dot in the hall. The second
 * parameter is what was sent with the request, and the handlers take the activity's id from there.
 */
import { BaseEvent } from '#main/Core/BaseEvent';
import type { Events } from '#main/Event/EventTable';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { prompt, tellFailure } from '#main/Net/Web/Account/refusal';
import type { Heard } from '#main/Net/wire';
import { ENUM_SHOP_TYPE, ENYM_INNER_TYPE } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import type { ActivityRequest } from '../../../Core/Event/data.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import type { Answers } from '../answers.ts';
import type { Offered } from '../types.ts';
import { upDataHallRedDotGetAward } from './marks.ts';
import { STALE } from './pages.ts';
import type { Claim, Info, LuckyNumberDraw, MysteryPurchase, NafuDraw, ShellDraw } from './types.ts';

const NOT_CLAIMED = '奖励领取失败，请刷新后重试！';
const NOT_RUNNING = '不在活动期间内';
/**
 * The keys are the answer's codes, so code 2 reports too few props and code 4 a used-up exchange
 * limit.
 */
const NOT_EXCHANGED: Record<number, string> = {
  1: '奖励兑换失败，商品不存在！',
  2: '奖励兑换失败，道具数量不足！',
  3: '奖励兑换失败，不在活动期间！',
  4: '奖励兑换失败，兑换次数限制！',
  5: '奖励兑换失败，发货失败，请联系客服！',
};
const FUND = { tooPoor: 2, boughtBefore: 3 };
const NAFU = { noChance: 1, newPool: 4 };
const SIGNED_UP = 2;
const SHOP_GONE = 1;

/**
 * Expands to five event names such as WEB_GET_ACTIVITY_TASK_INFO, so that `claim` accepts only the
 * info requests of these pages.
 */
type InfoEvent = `WEB_GET_ACTIVITY_${'TASK' | 'EXCHANGE_TEMPLATE' | 'BATTERY_TASK' | 'GROWTH_FUND' | 'ANNUAL_WISH'}_INFO`;

/** Shows the award, updates the page and the number of claimable awards. */
const claim =
  (info: InfoEvent, refusal: string | Record<number, string>) =>
  (answer: Heard<Claim>, sent: ActivityRequest): void => {
    // A plain text is used for every code, while a table is searched by code.
    if (answer.code) return tellFailure(answer, typeof refusal === 'string' ? refusal : refusal[answer.code]);
    HallModel.afterGetAwardDeal(answer.reward, answer.final);
    // `bSlient` comes after the spread, so it replaces the value of the original request.
    dispatchEvent(info, { ...sent, bSlient: false });
    upDataHallRedDotGetAward(sent.activeId);
  };

/**
 * Passes a total of coins and no props. The value replaces the balance and isn't added to it.
 */
const setCoins = (total?: number): void => HallModel.applyAward(null, null, total);

/** Handles claims, draws and purchases in template activities. */
export const claimAnswers = {
  getTaskActivityAward: claim(AppEvent.WEB_GET_ACTIVITY_TASK_INFO, NOT_CLAIMED),
  getBatteryGetAwardInfo: claim(AppEvent.WEB_GET_ACTIVITY_BATTERY_TASK_INFO, NOT_CLAIMED),
  getMorvatAwardInfo: claim(AppEvent.WEB_GET_ACTIVITY_EXCHANGE_TEMPLATE_INFO, NOT_EXCHANGED),
  getGrowthFundAwardInfo: claim(AppEvent.WEB_GET_ACTIVITY_GROWTH_FUND_INFO, NOT_RUNNING),
  getAnnualWishInfoAward: claim(AppEvent.WEB_GET_ACTIVITY_ANNUAL_WISH_INFO, NOT_RUNNING),

  getOpenShellAwardInfo(answer: Heard<ShellDraw>, { activeId, index = 0 }: ActivityRequest) {
    if (answer.code) return tellFailure(answer, '活动已结束，下次早点来哦');
    const { reward, awards, final } = answer;
    // The award itself goes to the shell dialog with the next event, so only the new totals are
    // passed here.
    HallModel.afterGetAwardDeal(null, final);
    dispatchEvent(AppEvent.NTF_OPEN_SHELL_AWARD_INFO, { award: reward, awards, index });
    upDataHallRedDotGetAward(activeId);
    dispatchEvent(AppEvent.WEB_GET_ACTIVITY_OPEN_SHELL_INFO, { activeId, bSlient: true });
  },

  // This request was sent with a bare id, not with an object as for the other handlers.
  getRouletteNum(answer: Heard<LuckyNumberDraw>, activeId: number) {
    if (answer.code) {
      // No wheel will turn after a refusal, so the shield layer has to be closed here.
      dispatchEvent(BaseEvent.VIEW_CLOSE_ACTIVE_SHIELD_LAYER);
      return tellFailure(answer, STALE);
    }
    // don't wait for the wheel, because the player may close the page before it stops
    HallModel.applyAward(null, answer.final);
    // This is the same object as `answer`, not a copy, so a `taken` set on it while the event is
    // handled can be seen below. The check must therefore follow the dispatch. If nobody has taken
    // the award, it is shown here.
    const draw: typeof answer & Offered = answer;
    dispatchEvent(AppEvent.NTF_START_SING_AWARD_SHOW, draw);
    if (!draw.taken) HallModel.afterGetAwardDeal(draw.reward);
    upDataHallRedDotGetAward(activeId);
  },

  buyGrowthFundInfo({ code, reason, data }: Heard<Info<{ remain: number }>>, sent: ActivityRequest) {
    // A player with too few coins is led to the coin page of the shop in addition to the message.
    if (code === FUND.tooPoor) {
      dispatchEvent(AppEvent.EVT_INNER_LINK, { nInnerType: ENYM_INNER_TYPE.kInnerTypeHallShop, nFstLevel: ENUM_SHOP_TYPE.coin });
      return prompt('您的Tamsu币不足，购买一些吧');
    }
    // A repeated purchase (code 3) has its own text, and other refusals show the server's reason.
    if (code) return prompt(code === FUND.boughtBefore ? '您已经成功购买，请勿重复购买' : reason);
    prompt('成长基金购买成功');
    setCoins(data?.remain);
    dispatchEvent(AppEvent.WEB_GET_ACTIVITY_GROWTH_FUND_INFO, sent);
  },

  getAnnualWishResult({ code, reason }: Heard, { activeId }: ActivityRequest) {
    if (code) return prompt(reason);
    prompt('恭喜您许愿成功，快去完成愿望吧！');
    dispatchEvent(AppEvent.WEB_GET_ACTIVITY_ANNUAL_WISH_INFO, { activeId });
  },

  getAnnualApplyDualMeet({ code, reason }: Heard, sent: ActivityRequest) {
    // Code 2 means that the player has already signed up, so the text confirms this instead of
    // showing the server's reason.
    if (code) return prompt(code === SIGNED_UP ? '您已经报名成功，耐心等待活动开始吧！' : reason);
    prompt('周年积分赛报名成功！');
    dispatchEvent(AppEvent.WEB_GET_ACTIVITY_ANNUAL_DUAL_MEET_INFO, sent);
  },

  getNafuActivityAward(answer: Heard<NafuDraw>, { activeId, count }: Events['WEB_GET_ACTIVITY_ANNUAL_NAFU_AWARD']) {
    if (answer.code === NAFU.noChance) return dispatchEvent(AppEvent.VIEW_OPEN_NAFU_TIP);
    // The pool has changed since the page was loaded. The info is requested again, so that the
    // player can retry with the current pool.
    if (answer.code === NAFU.newPool) {
      prompt('奖池已刷新,请重新尝试！');
      return dispatchEvent(AppEvent.WEB_GET_ACTIVITY_ANNUAL_NAFU_INFO, { activeId });
    }
    if (answer.code) return prompt(answer.reason);
    dispatchEvent(AppEvent.VIEW_OPEN_NAFU_AWARD, answer);
    dispatchEvent(AppEvent.WEB_GET_ACTIVITY_ANNUAL_NAFU_INFO, { activeId, bSlient: false });
    // The award dialog has received the whole answer, so the award is left out here and only the
    // totals are applied.
    HallModel.afterGetAwardDeal(null, answer.final);
    // The count from the request is passed on, which the other handlers here don't do.
    upDataHallRedDotGetAward(activeId, count);
  },

  getNewYearShopAward(answer: Heard<MysteryPurchase>, { index, activityid: activeId }: Events['WEB_BUY_ACTIVE_NEW_YEAR_SHOP']) {
    const { code, reason, reward, final, coin } = answer;
    if (code !== 0) {
      prompt(reason);
      // If the shop is gone, reloading this page would be no use, so the list of activities is
      // requested instead.
      if (code === SHOP_GONE) dispatchEvent(AppEvent.WEB_GET_ACTIVE_LIST_INFO, { isOpenDialog: true });
      return;
    }
    // The index 'prayer' stands for a refresh of the goods, not for a purchase, so there is no
    // award to show.
    if (index === 'prayer') prompt('商品刷新成功，快去购买吧~');
    else HallModel.afterGetAwardDeal(reward, final);
    // The first element tells whether the coins changed, and the second is the new total: `[1,
    // 250]` sets 250, and `[0, 250]` changes nothing.
    if (coin?.[0]) setCoins(coin[1]);
    dispatchEvent(AppEvent.WEB_GET_ACTIVITY_NEW_YEAR_SHOP_INFO, { activeId, bSlient: false });
    upDataHallRedDotGetAward(activeId);
  },
} satisfies Answers;
