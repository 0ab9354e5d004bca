import type { KKCOMMONEVENT } from '#main/Core/BaseDef';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { Model } from '#main/Models/Model';
import { ENUM_TO_HALL_WAY, ENYM_INNER_TYPE } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import type { InnerLink } from '../../Core/Event/data.ts';
import { withFields } from '../fields.ts';
import { isIn } from '../whereabouts.ts';

/** How the player entered the hall, and which pop-ups have to be shown. */
export class HallPopUps extends withFields(Model, () => ({
  bFirstEnterHall: false,
  /** Whether the pop-ups of this login still have to be requested. */
  bFirstLoginForcePopFlag: true,
  toHallWayFlag: ENUM_TO_HALL_WAY.lign_to_hall as ENUM_TO_HALL_WAY,
  enterBackGroundTime: 0,

  /** Dialogs that the server wants to open one after another. */
  forcedPopList: [] as { inlink?: { link: ENYM_INNER_TYPE; value: number; param: number } }[],
  _afterAward: null as KKCOMMONEVENT | null,
  _lateNews: [] as KKCOMMONEVENT[],
})) {
  /** Opens the next forced pop-up. Outside the hall it is skipped. */
  checkForcedPopDeal(): void {
    const inlink = this.forcedPopList.shift()?.inlink;
    if (!inlink || !isIn('hall')) return;
    const link: InnerLink = { nInnerType: inlink.link, nFstLevel: inlink.value, nSndLevel: inlink.param };
    if (inlink.link === ENYM_INNER_TYPE.kInnerTypeActive) link.sExtra = true;
    dispatchEvent(AppEvent.EVT_INNER_LINK, link);
  }

  /** Sets the event that is sent after the award dialog. */
  setAwardAfterEvent(event: KKCOMMONEVENT): void {
    this._afterAward = event;
  }
  checkPopEvent(): void {
    const next = this._afterAward;
    this._afterAward = null;
    if (next) dispatchEvent(next.event, next.eventData);
  }

  /** Stores an event that would open a dialog while a room is loading. The next scene sends it. */
  keepNews(news: KKCOMMONEVENT): void {
    this._lateNews.push(news);
  }
  tellLateNews(): void {
    for (const { event, eventData } of this._lateNews.splice(0)) dispatchEvent(event, eventData);
  }
}
