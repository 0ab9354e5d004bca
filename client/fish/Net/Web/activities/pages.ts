/*
 * Turns responses for template activities into events for their pages. `info` builds a handler for
 * one template type: it checks the response and wraps the data in a record with the id and index
 * from the request. Rankings and shell pages add their own rules around the same record. Lists of
 * past results go through a `Pages` store in `HallModel`, and their events are sent only if the
 * store accepts the page.
 */
import { dispatchEvent } from '#main/Event/EventWrapper';
import { prompt, tellFailure } from '#main/Net/Web/Account/refusal';
import type { Heard } from '#main/Net/wire';
import { type LUAACTIVEINFO, ENUM_LUA_ACTIVE_TYPE as Template } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import type { ActivityRequest } from '../../../Core/Event/data.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import type { Pages } from '../../../Models/Pages.ts';
import type { Answers } from '../answers.ts';
import type {
  DuelResult,
  Info,
  NafuWin,
  PageKind,
  Pool,
  RankAwards,
  RankPage,
  ShellPage,
  ShellWinner,
  TemplatePages,
  WishOffer,
} from './types.ts';

export const STALE = '活动已过期，请刷新后重试！';
/** The `status` in the response of a ranking that has ended. */
const ENDED = 1;

/** Events that update an open page. */
export type Refresh =
  | 'NTF_UPDATE_TASK_ACTIVITY'
  | 'NTF_UPDATE_EXCHANGE_TEMPLATE_ACTIVITY'
  | 'NTF_UPDATE_BATTERY_ACTIVITY'
  | 'NTF_UPDATE_GROWTH_FUND_ACTIVITY'
  | 'NTF_UPDATA_NAFU_ACTIVE_DATA'
  | 'NTF_UPDATA_OPEN_SHAELL_ACTIVE_DATA';

/**
 * `index` is −1 if the request leaves it out, so the record has a number there in that case too.
 */
const recordOf = <K extends PageKind>(
  type: K,
  data: TemplatePages[K],
  { activeId, index = -1 }: ActivityRequest,
): LUAACTIVEINFO => ({
  type,
  data,
  id: activeId,
  index,
});

/** Creates the page of a template activity. After a claim, `refresh` updates the open page instead. */
const info =
  <K extends PageKind>(type: K, refresh?: Refresh) =>
  (answer: Heard<Info<TemplatePages[K]>>, sent: ActivityRequest): void => {
    const { code, data } = answer;
    // `refresh` is used only if `bSlient` is exactly false. If the request leaves the flag out, or
    // the template has no `refresh`, as with ROULETTE, a page is created. A response without data
    // counts as a failure even if its code is 0.
    if (code || !data) tellFailure(answer, STALE);
    else dispatchEvent(refresh && sent.bSlient === false ? refresh : AppEvent.NTF_CREATE_LUA_ACTIVE, recordOf(type, data, sent));
  };

/** Stores a page of records. Returns false if the request has failed or the page is not needed any more. */
function takeRecords<T>(store: Pages<T>, { code, reason, data }: Heard<Info<T[]>>, page: number): boolean {
  // A response without data is still handed over, as an empty page. The callers send no events if
  // the store returns false.
  if (!code) return store.take(page, data ?? []);
  // `take` isn't called for a failed request, so the store has to learn here that no page will
  // come.
  store.giveUp();
  prompt(reason);
  return false;
}

/** Handles the data of template activities. */
export const pageAnswers = {
  getTaskActivityInfo: info(Template.TASK_TEMPLATE, AppEvent.NTF_UPDATE_TASK_ACTIVITY),
  exchangeTempLateInfo: info(Template.EXCHANGE_TEMPLATE, AppEvent.NTF_UPDATE_EXCHANGE_TEMPLATE_ACTIVITY),
  getBatteryTaskActiveInfo: info(Template.BATTERY_TASK, AppEvent.NTF_UPDATE_BATTERY_ACTIVITY),
  getActiveGrowthFundInfo: info(Template.GROWTH_FUND, AppEvent.NTF_UPDATE_GROWTH_FUND_ACTIVITY),
  getAnnualNafuInfo: info(Template.ANNUAL_NAFU, AppEvent.NTF_UPDATA_NAFU_ACTIVE_DATA),
  getRouletteActiveInfo: info(Template.ROULETTE),
  getAnnualWishInfo: info(Template.ANNUAL_WISH),
  getAnnualDualMeetInfo: info(Template.ANNUAL_DUAL_MEET),
  getNewYearShopInfo: info(Template.NEW_YEAR_SHOP),

  getActiveOpenShellInfo(answer: Heard<Info<ShellPage>>, sent: ActivityRequest) {
    const { code, data } = answer;
    if (code || !data) return tellFailure(answer, '周周乐活动数据获取失败！');
    // The flag works the other way round than in `info`: a truthy `bSlient` updates the open page,
    // and false or a missing value creates one.
    const event = sent.bSlient ? AppEvent.NTF_UPDATA_OPEN_SHAELL_ACTIVE_DATA : AppEvent.NTF_CREATE_LUA_ACTIVE;
    dispatchEvent(event, recordOf(Template.OPEN_SHELL, data, sent));
  },
  getHronInfo({ data }: Heard<Info<ShellWinner[]>>) {
    dispatchEvent(AppEvent.NTF_UPDATA_OPEN_SHELL_ACTIVE_HORN, data);
  },

  getRankActivityInfo(answer: Heard<Info<RankPage> & { status?: number }>, sent: ActivityRequest) {
    // The status is checked before the code and the data, so an ended ranking creates no page even
    // if data came with it.
    if (answer.status === ENDED) prompt(STALE);
    else info(Template.RANK_TEMPLATE)(answer, sent);
  },
  RankActivityAwardInfo(answer: Heard<Info<RankAwards>>, { activeId }: ActivityRequest) {
    const { code, data } = answer;
    if (code) tellFailure(answer, STALE);
    else dispatchEvent(AppEvent.NTF_UPDATE_RANK_AWARD, { ...data, activeId });
  },
  getNafuPoolInfo({ data }: Heard<Info<Pool>>) {
    // A pool of 0 is dropped like a missing one, so the stored amount stays as it was.
    if (!data?.pool) return;
    HallModel.nafuPoolNum = data.pool;
    dispatchEvent(AppEvent.NTF_UPDATE_NAFU_POOL);
  },

  updataNafuPoolNum({ code, data }: Heard<Info<Pool>>) {
    // The amount travels with the event and `nafuPoolNum` isn't changed, unlike in
    // getNafuPoolInfo.
    if (code === 0 && data?.pool) dispatchEvent(AppEvent.NTF_NAFU_POOL_NUM, data.pool);
  },
  getNafuRecord(answer: Heard<Info<NafuWin[]>>, sent: ActivityRequest & { page: number }) {
    // The store must have the rows before the events go out, because neither event carries them.
    if (!takeRecords(HallModel.nafuRecords, answer, sent.page)) return;
    dispatchEvent(AppEvent.NTF_UPDATE_NAFU_RECOND);
    dispatchEvent(AppEvent.VIEW_OPEN_NAFU_RECORD, sent);
  },
  getDualMeetRecordInfo(answer: Heard<Info<DuelResult[]>>, { activeId, page }: ActivityRequest & { page: number }) {
    if (!takeRecords(HallModel.duelRecords, answer, page)) return;
    // The dialog is requested before the update event, the reverse of getNafuRecord. Keep this
    // order if a listener exists only once the dialog is open.
    dispatchEvent(AppEvent.VIEW_OPEN_ANNUAL_MEET_RECORD, activeId);
    dispatchEvent(AppEvent.NTF_UPDATE_DUAL_MEET_RECOND);
  },
  // Without a list the dialog still opens, with no offers in it.
  getAnnualWishList({ code, reason, data = [] }: Heard<Info<WishOffer[]>>, { activeId }: ActivityRequest) {
    if (code) prompt(reason);
    else dispatchEvent(AppEvent.VIEW_OPEN_ANNUAL_WISH_LIST_DLG, { activeId, data });
  },
} satisfies Answers;
