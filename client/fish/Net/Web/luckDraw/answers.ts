import { BaseEvent } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';
import type { Heard } from '#main/Net/wire';
import { prompt } from '../../../Common/prompt.ts';
import { ENUM_RED_DOT_TYPE } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import type { Answers } from '../answers.ts';
import { isRefused, tellFailure } from '../failures.ts';
import { Draw, type Drawn, DrawRefusal, type DrawRequest, type DrawResult, type LuckBoard } from './types.ts';

const PROMPTS: Record<number, string> = {
  [DrawRefusal.over]: '不在活动期间内, 活动已结束',
  [DrawRefusal.stale]: '数据异常，请关闭后重试!',
  [DrawRefusal.notBegun]: '不在活动期间内, 活动未开始',
};

/** Price of a luck coin in premium coins, if a board doesn't contain it. */
export const USUAL_WORTH = 400;

function refused(code: number, tip: string, { notEnoughCoin, price }: DrawRequest): void {
  dispatchEvent(BaseEvent.VIEW_CLOSE_ACTIVE_SHIELD_LAYER);
  if (code === DrawRefusal.tooFewCoins)
    dispatchEvent(AppEvent.VIEW_OPEN_LUCK_DRAW_TMB_NOT_ENOUGHT, { count: notEnoughCoin || 1, price: price || USUAL_WORTH });
  else if (code === DrawRefusal.paused) dispatchEvent(AppEvent.VIEW_OPEN_LUCK_DRAW_LIMIT_DIALOG, tip);
  else if (PROMPTS[code]) prompt(PROMPTS[code]);
}

/** Shows the prizes of a draw and allows touches again. */
export function showPrizes(result: DrawResult): void {
  dispatchEvent(AppEvent.VIEW_OPEN_LUCK_DRAW_AWARD, result);
  dispatchEvent(BaseEvent.VIEW_CLOSE_ACTIVE_SHIELD_LAYER);
}

export const luckDrawAnswers = {
  sendLuckDrawActiveInfo(answer: Heard<LuckBoard>, category: number) {
    if (answer.code) tellFailure(answer, '活动已过期，请刷新后重试！');
    else dispatchEvent(AppEvent.NTF_CREATE_LUCK_DARW_CONTENT, { data: answer.data ?? {}, type: category - 1 });
  },
  getLuckDrawResult({ code, tip = '', ...drawn }: Heard<Drawn & { tip?: string }>, request: DrawRequest) {
    if (code) return refused(code, tip, request);
    const { type, category, notEnoughCoin } = request;
    if (notEnoughCoin) prompt('幸运币兑换成功！');
    const owned = drawn.final?.lc?.final;
    if (owned !== undefined) dispatchEvent(AppEvent.UPDATA_LUCK_COIN_COUNT, owned);
    HallModel.applyAward(null, drawn.final, drawn.remain);

    const result: DrawResult = { ...drawn, type, category };
    dispatchEvent(AppEvent.NTF_LUCK_DRAW_SUCCEED, result);
    if (!result.taken) showPrizes(result);
    if (type !== Draw.free) return;
    dispatchEvent(AppEvent.NTF_UPDATA_LUCK_DRAW_DLG_RED, false);
    dispatchEvent(AppEvent.WEB_UPDATA_LUCK_DRAW_RED);
  },
  sendLuckDrawRedInfo(answer: Heard<LuckBoard>) {
    const countdown = answer.data?.roulette?.countdown;
    if (isRefused(answer) || typeof countdown !== 'number') return;
    HallModel.luckDrawRed = countdown <= 0;
    dispatchEvent(AppEvent.NTF_UPDATE_RED_ROT, { nType: ENUM_RED_DOT_TYPE.luckDraw, isShow: countdown <= 0 });
  },
} satisfies Answers;
