import type { EventName, Events } from '#main/Event/EventTable';
import type { ENUM_GIFT_TYPE, ENUM_LUA_ACTIVE_TYPE, ENUM_WARHEAD_TYPE, ENYM_INNER_TYPE } from '../AppDef.ts';

export interface Point {
  x: number;
  y: number;
}

/** A link to another feature. The meaning of the levels depends on the target. */
export interface InnerLink {
  nInnerType: ENYM_INNER_TYPE;
  nFstLevel?: number;
  nSndLevel?: number;
  /** True if the link comes from a pop-up that opened by itself. */
  sExtra?: boolean;
}

/** A bullet hit a fish. */
export interface FishHit {
  bul: number;
  fishId: number;
  pt: Point;
  /** Fish in the blast of the bullet. */
  g: number[] | null;
}

export interface WarheadLaunch {
  location: Point;
  /** Seat. */
  player: number;
  userId: number;
  whType: ENUM_WARHEAD_TYPE;
  /** Number of the launch. `s` is the radius of the blast as a fraction of the field's height. */
  n: number;
  s: number;
  /** Whether it belongs to a robot that this client controls. */
  robot: boolean;
}

/** The player's warhead energy, and the price of each type of warhead. */
export interface EnergyOffer {
  count: number;
  list: number[];
}

export interface Purchase {
  propId: number;
  amount: number;
  /** Type of the prop, for the handler of the response. */
  propType?: string;
}

export interface GiftPurchase {
  giftid: number;
  productid: number;
  type: ENUM_GIFT_TYPE;
  /** Only for display. */
  price?: number;
}

/** Requests the list of activities. With `isOpenDialog`, this page of the activity centre opens afterwards. */
export interface ActivityListRequest {
  type?: number;
  id?: number;
  isOpenDialog?: boolean;
  /** True if the page opens by itself as a pop-up. */
  isFrocedPop?: boolean;
  /** The list is loaded again because a page had expired. If another one has expired, it isn't loaded a third time. */
  again?: boolean;
}

/** Requests the list of the carnival. Links can contain a tab and a page. */
export interface CarnivalRequest extends ActivityListRequest {
  nFir?: number;
  nSec?: number;
}

/** Requests the data of an activity page. It is also passed to the handler of the response. */
export interface ActivityRequest {
  activeId: number;
  activeLuaType?: ENUM_LUA_ACTIVE_TYPE;
  /** The list that contains the activity. */
  nType?: number;
  again?: boolean;
  /** If false, the open page is updated instead of created again. If true, there is no waiting layer. */
  bSlient?: boolean | null;
  index?: number;
}

/** A reason to stay, shown to players who want to leave. Its button raises the event. */
export interface Reminder {
  icon: string;
  event: EventName;
  userData: Events[EventName];
  /** Called before the event. */
  fun?: () => void;
}
