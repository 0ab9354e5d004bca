import type { KKCOMMONEVENT } from '#main/Core/BaseDef';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { Model } from '#main/Models/Model';
import { ENUM_TO_HALL_WAY, ENYM_INNER_TYPE } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import type { InnerLink } from '../../Core/Event/data.ts';
import { withFields } from '../fields.ts';
import { isIn } from '../whereabouts.ts';

/** How the player came in, and what is still to pop up. */
export class HallPopUps extends withFields(Model, () => ({
  bFirstEnterHall: false,
  /** The pop-ups of this login are still to be asked for. */
  bFirstLoginForcePopFlag: true,
  toHallWayFlag: ENUM_TO_HALL_WAY.lign_to_hall as ENUM_TO_HALL_WAY,
  enterBackGroundTime: 0,

  /** Dialogs that the server wants shown one after the other. */
  forcedPopList: [] as { inlink?: { link: ENYM_INNER_TYPE; value: number; param: number } }[],
  _afterAward: null as KKCOMMONEVENT | null,
  _lateNews: [] as KKCOMMONEVENT[],
})) {
  /** Opens the next forced pop-up; outside the hall it is dropped. */
  checkForcedPopDeal(): void {
    const inlink = this.forcedPopList.shift()?.inlink;
    if (!inlink || !isIn('hall')) return;
    const link: InnerLink = { nInnerType: inlink.link, nFstLevel: inlink.value, nSndLevel: inlink.param };
    if (inlink.link === ENYM_INNER_TYPE.kInnerTypeActive) link.sExtra = true;
    dispatchEvent(AppEvent.EVT_INNER_LINK, link);
  }

  /** What follows the award pop-up. */
  setAwardAfterEvent(event: KKCOMMONEVENT): void {
    this._afterAward = event;
  }
  checkPopEvent(): void {
    const next = this._afterAward;
    this._afterAward = null;
    if (next) dispatchEvent(next.event, next.eventData);
  }

  /** Nothing opens while a room loads: the next scene tells it. */
  keepNews(news: KKCOMMONEVENT): void {
    this._lateNews.push(news);
  }
  tellLateNews(): void {
    for (const { event, eventData } of this._lateNews.splice(0)) dispatchEvent(event, eventData);
  }
}
