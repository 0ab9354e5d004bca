import { now } from '#engine';
import { AppProfile } from '#main/Core/AppProfile';
import { Model } from '#main/Models/Model';
import { OnlineParams } from '#main/OnlineParams';
import { type ACTIVEPAGE, ACTIVETABLE, AUDIT, CARNIVATABLE, ENUM_ACTIVE_TYPE, type LUAACTIVEINFO } from '../../Core/AppDef.ts';
import type { DuelResult, NafuWin, PageKind, TemplatePages } from '../../Net/Web/activities/types.ts';
import { withFields } from '../fields.ts';
import { Pages } from '../Pages.ts';

const UNREAD = 0;
const READ = 1;

type Page = Partial<ACTIVEPAGE>;

/** A change of an activity. `changeType` is 1 if it was read, and 2 if the number of available awards has changed. */
export interface ActivityChange {
  nType: ENUM_ACTIVE_TYPE;
  id: number;
  changeType: number;
  addNum?: number;
  subNum?: number;
}

const isShown = (page: Page): boolean =>
  page.audit !== AUDIT.SPECIAL || (OnlineParams.isShowRedPacket() && AppProfile.isMobileFeeEnabled());
const stamp = <P extends Page>(page: P): P => Object.assign(page, { timestamp: now() });
const arrived = (pages?: ACTIVEPAGE[] | null): ACTIVEPAGE[] => (pages ?? []).filter(isShown).map(stamp);

const hasAwards = (page: Page): boolean => (page.quantity ?? 0) > 0;
export const waits = (page: Page): boolean => page.status === UNREAD || hasAwards(page);

export function changePage(page: Page, { changeType, addNum, subNum }: ActivityChange, add: boolean): void {
  if (changeType === 1) page.status = READ;
  if (changeType === 2) page.quantity = Math.max(0, (page.quantity ?? 0) + (add ? addNum || 1 : -(subNum || 1)));
}

/** The activity centre and the carnival for new players, with their red dots. */
export class HallActivities extends withFields(Model, () => ({
  _activities: new ACTIVETABLE(),
  _carnival: new CARNIVATABLE(),
  /** The page that was opened or updated last. */
  activeInfo: {} as LUAACTIVEINFO,
  nafuRecords: new Pages<NafuWin>(),
  duelRecords: new Pages<DuelResult>(),
})) {
  /** Amount in the blessing pool. */
  nafuPoolNum = 0;

  /** The data of the page in `activeInfo`. Empty if the page is of another kind. */
  activeData<K extends PageKind>(kind: K): Partial<TemplatePages[K]> {
    const { type, data } = this.activeInfo;
    return type === kind ? data : {};
  }

  get activeListInfo(): ACTIVETABLE {
    return this._activities;
  }
  set activeListInfo(answer: Partial<ACTIVETABLE> | null | undefined) {
    this._activities.activitys = arrived(answer?.activitys);
    this._activities.notices = arrived(answer?.notices);
  }
  get carnivaListInfo(): CARNIVATABLE {
    return this._carnival;
  }
  /** The server sends the newest activity last, but it is shown first. */
  set carnivaListInfo(answer: Partial<CARNIVATABLE> | null | undefined) {
    if (!answer) return;
    this._carnival.activitys = arrived(answer.activitys).reverse();
    this._carnival.welcome = answer.welcome ? stamp(answer.welcome) : null;
  }

  changeActiveListStauts(to: ActivityChange | null | undefined, add = false): void {
    const { activitys, notices } = this._activities;
    const named = (page: ACTIVEPAGE): boolean => page.id === to?.id;
    if (to?.nType === ENUM_ACTIVE_TYPE.active) for (const page of activitys.filter(named)) changePage(page, to, add);
    if (to?.nType === ENUM_ACTIVE_TYPE.message) for (const page of notices.filter(named)) page.status = READ;
  }
  /** A claim counts as one on the pages for new players, whatever its amount is. */
  changeCarnivaActiveListStauts(change: ActivityChange | null | undefined, add = false): void {
    const { activitys, welcome } = this._carnival;
    const to = change && { ...change, subNum: 1 };
    if (to?.nType === ENUM_ACTIVE_TYPE.active) for (const page of activitys) if (page.id === to.id) changePage(page, to, add);
    if (to?.nType === ENUM_ACTIVE_TYPE.message && welcome) changePage(welcome, to, add);
  }

  isHaveRedRotActiveLift = (): boolean => this._activities.activitys.some(waits);
  isHaveRedRotActiveRight = (): boolean => this._activities.notices.some(page => page.status === UNREAD);
  isHaveRedRotActive = (): boolean => this.isHaveRedRotActiveLift() || this.isHaveRedRotActiveRight();
  /** Id of the first activity with available awards, or −1. */
  isHaveActiveGifts = (): number => this._activities.activitys.find(hasAwards)?.id ?? -1;

  isHaveRedRotNewPlayerRight = (): boolean => this._carnival.activitys.some(waits);
  isHaveRedRotNewPlayerLift = (): boolean => !!this._carnival.welcome && waits(this._carnival.welcome);
  isHaveRedRotNewPlayer = (): boolean => this.isHaveRedRotNewPlayerLift() || this.isHaveRedRotNewPlayerRight();
}
