/*
 * Stores web responses about activities in `HallModel` and sends events to the dialogs. A list is
 * stored first, because its red dot is worked out from the model, and the dialog opens last, if
 * the request asked for it. A page that arrives is marked as read before its content is sent out.
 * If the page has expired, its list is requested again with the dialog open.
 */
import { dispatchEvent } from '#main/Event/EventWrapper';
import { isRefused, prompt, tellFailure } from '#main/Net/Web/Account/refusal';
import type { Heard } from '#main/Net/wire';
import { ACTIVEPAGE, ENUM_ACTIVE_TYPE, ENUM_MESSAGE } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import type { ActivityListRequest, ActivityRequest, CarnivalRequest } from '../../../Core/Event/data.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import type { Answers } from '../answers.ts';
import { AWARDS, askForListAgain, changeWelcome, markRead, showCarnivalDot, showCenterDot } from './marks.ts';
import type { ActivityList, CarnivalList, Claim, Info, ListedPage, PageText, PopUps, ReadPage, WelcomePage } from './types.ts';

const EXPIRED = 1;

/** A page without a countdown never expires. */
const toPage = (page: ListedPage): ACTIVEPAGE => Object.assign(new ACTIVEPAGE(), { countdown: Number.POSITIVE_INFINITY }, page);

function parsed(text: unknown): ReadPage['data']['content'] {
  try {
    // The spread gives an empty object even for JSON null. Missing content becomes the text
    // "undefined", which doesn't parse and ends in the catch.
    return { ...JSON.parse(String(text)) };
  } catch {
    return {};
  }
}

/** Handles the lists of the activity centre and the carnival, their simple pages, and the automatic pop-ups. */
export const listAnswers = {
  getActiveListInfo(answer: Heard<ActivityList>, sent: ActivityListRequest | null) {
    if (answer.code) {
      if (sent?.isOpenDialog) tellFailure(answer);
      return;
    }
    const { activitys, notices } = answer;
    // A list that is missing from the response stays undefined here and doesn't become an empty
    // array.
    HallModel.activeListInfo = { activitys: activitys?.map(toPage), notices: notices?.map(toPage) };
    showCenterDot();
    if (sent?.isOpenDialog) dispatchEvent(AppEvent.VIEW_OPEN_ACTIVE_DIALOG, sent);
  },

  getActiveInfo({ code, data }: Heard<PageText>, { activeId: id, nType = ENUM_ACTIVE_TYPE.active, again }: ActivityRequest) {
    // Errors other than an expired page end here without a message, and the page stays unread.
    if (code && code !== EXPIRED) return;
    if (code) prompt('活动已过期');
    // `again` prevents a loop: askForListAgain sets it, and an expired answer to a request that
    // carries it continues below without loading the list once more.
    if (code && !again) return askForListAgain(nType);
    markRead(id, nType);
    const type = data?.type ?? ENUM_MESSAGE.UNKNOWN;
    dispatchEvent(AppEvent.NTF_CHANGE_ACTIVE_MESSAGE_CONTENT, { data: { id, type, content: parsed(data?.content) } });
  },
  NtfReadedactiveInfoCallback() {},

  getForcedPopListBack({ code, data }: Heard<PopUps>) {
    // A missing code is rejected here, while getActiveListInfo treats it as success.
    if (code !== 0 || !Array.isArray(data)) return;
    HallModel.forcedPopList = data;
    HallModel.checkForcedPopDeal();
  },

  getCarnivalListInfo({ code, reason, activitys, welcome }: Heard<CarnivalList>, sent: CarnivalRequest | null) {
    if (code !== 0) {
      if (sent?.isOpenDialog) prompt(reason);
      // the icon of the pack may have to disappear
      dispatchEvent(AppEvent.WEB_GET_GIFT_PACK_LIST, true);
      return;
    }
    HallModel.carnivaListInfo = { activitys: activitys?.map(toPage), welcome: welcome && toPage(welcome) };
    showCarnivalDot();
    if (sent?.isOpenDialog) dispatchEvent(AppEvent.VIEW_OPEN_CARNIVAL_DIALOG, sent);
  },

  sendNewPlayerSevenDayInfo(answer: Heard<Info<WelcomePage>>) {
    if (answer.code === 0) dispatchEvent(AppEvent.NTF_CREAT_NEW_PLAY_SEVEN_DAYA_DIALOG, answer);
  },
  sendNewPlayerSeventAward(answer: Heard<Claim>, activeId: number) {
    if (isRefused(answer)) return;
    dispatchEvent(AppEvent.VIEW_CLOSE_CARNIVAL_DIALOG);
    HallModel.afterGetAwardDeal(answer.reward, answer.final);
    changeWelcome(activeId, AWARDS);
  },
} satisfies Answers;
