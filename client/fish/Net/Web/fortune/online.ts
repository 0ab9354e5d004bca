/*
 * Converts the online money info into an ONLINEGIFTMONEYINFO and handles both kinds of claim with
 * one function. A claim applies the award but does not touch the stored info, so it requests the
 * info again.
 */
import { dispatchEvent } from '#main/Event/EventWrapper';
import type { Heard } from '#main/Net/wire';
import { ONLINEGIFTMONEYINFO } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import type { Answers } from '../answers.ts';
import { isRefused } from '../failures.ts';
import type { OnlineAward, OnlineInfo } from './types.ts';

function parseOnlineAwardInfo(answer: Heard<OnlineAward>): void {
  if (isRefused(answer)) return;
  HallModel.applyAward(answer.reward, answer.final);
  dispatchEvent(AppEvent.WEB_GET_ONLINE_GIFT_MONEY_INFO, false);
}

export const onlineAnswers = {
  getOnlineGiftMoneyInfo(answer: Heard<OnlineInfo>, refresh: boolean | null) {
    if (isRefused(answer) || !answer.data) return;
    const { status, cumulative, remain, noble, list = [] } = answer.data;
    // The model calls the state of a step `status`, so it is renamed here.
    const onlineList = list.map(({ second, state, award }) => ({ second, status: state, award }));
    // Without `noble` the bonus is 0, and without `list` there are no steps.
    const info = { status, cumulative, remain, nobleAddPer: noble?.addratio ?? 0, onlineList };
    HallModel.onlineGiftMoneyInfo = Object.assign(new ONLINEGIFTMONEYINFO(), info);
    // False opens the dialog, while null and true update it.
    dispatchEvent(refresh === false ? AppEvent.VIEW_OPEN_ONLINE_GIFT_MONEY : AppEvent.NTF_UPDATE_ONLINE_GIFT_MONEY);
  },
  getOnlineTotalAward: parseOnlineAwardInfo,
  getOnlineTimeAward: parseOnlineAwardInfo,
} satisfies Answers;
