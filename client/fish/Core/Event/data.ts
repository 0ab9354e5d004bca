import type { EventName, Events } from '#main/Event/EventTable';
import type { ENUM_GIFT_TYPE, ENUM_LUA_ACTIVE_TYPE, ENUM_WARHEAD_TYPE, ENYM_INNER_TYPE } from '../AppDef.ts';

export interface Point {
  x: number;
  y: number;
}

/** A jump to another feature. What the levels mean depends on the target. */
export interface InnerLink {
  nInnerType: ENYM_INNER_TYPE;
  nFstLevel?: number;
  nSndLevel?: number;
  /** From the queue of pop-ups, to an activity. */
  sExtra?: boolean;
}

/** A bullet hit a fish. */
export interface FishHit {
  bul: number;
  fishId: number;
  pt: Point;
  /** The fish in the blast of an area bullet. */
  g: number[] | null;
}

export interface WarheadLaunch {
  location: Point;
  /** Seat. */
  player: number;
  userId: number;
  whType: ENUM_WARHEAD_TYPE;
  /** Number of the launch, and radius of the blast as a share of the field's height. */
  n: number;
  s: number;
  /** Of a robot that this client drives. */
  robot: boolean;
}

/** The player's warhead energy, and what each metal costs. */
export interface EnergyOffer {
  count: number;
  list: number[];
}

export interface Purchase {
  propId: number;
  amount: number;
  /** The kind of the prop, for the answer handler. */
  propType?: string;
}

export interface GiftPurchase {
  giftid: number;
  productid: number;
  type: ENUM_GIFT_TYPE;
  /** Only shown. */
  price?: number;
}

/** Asks for the activity list; with `isOpenDialog` the answer opens the activity center on this page. */
export interface ActivityListRequest {
  type?: number;
  id?: number;
  isOpenDialog?: boolean;
  /** From the queue of pop-ups. */
  isFrocedPop?: boolean;
  /** A page had expired; if that happens once more, the list is not asked for a third time. */
  again?: boolean;
}

/** Asks for the carnival's list. A link names the tab and a page. */
export interface CarnivalRequest extends ActivityListRequest {
  nFir?: number;
  nSec?: number;
}

/** Asks for the data of one activity page. The answer handlers get it back. */
export interface ActivityRequest {
  activeId: number;
  activeLuaType?: ENUM_LUA_ACTIVE_TYPE;
  /** The list that it stands in. */
  nType?: number;
  again?: boolean;
  /** False refreshes the page in place; true spares the waiting layer. */
  bSlient?: boolean | null;
  index?: number;
}

/** Something worth a stay: its button raises the event. */
export interface Reminder {
  icon: string;
  event: EventName;
  userData: Events[EventName];
  /** Runs first. */
  fun?: () => void;
}
