import type { Amounts, Finals, InLink } from '../types.ts';

export interface GiftIcon {
  /** ENUM_GIFT_PACK_TYPE. */
  type: number;
  inlink: InLink;
  /** Seconds left now. */
  countdown: number;
  red: number;
  /** 0 the strip or the drawer, 100 the room's column. */
  subposition: number;
}
export interface GiftStrip {
  data: GiftIcon[];
}

export interface GiftItem {
  productid: number;
  /** In premium coins. */
  price: number;
  goods: Amounts;
}
export interface DailyPack extends GiftItem {
  /** Which discount badge it wears, from 0. */
  index: number;
  /** 1 when it was bought today. */
  haveget: number;
}
/** Its goods are the award of each day. */
export interface MonthCard extends GiftItem {
  enable: boolean;
  /** Today's award was claimed. */
  done: boolean;
  /** What is left of it, in days and in seconds. */
  left: number;
  cd: number;
  /** Its worth in yuan. */
  rmb: number;
  /** Comes with the purchase. */
  rebate: { b: number };
}
export interface RechargeOffer extends GiftItem {
  /** How often it can be bought, as a word. */
  limit: string;
  /** 1 is 100 %. */
  ebate: number;
}
export interface PictureOffer extends GiftItem {
  url: string;
}
export interface BoostPack extends GiftItem {
  multiple: number;
}

export interface Gift<T extends GiftItem = GiftItem> {
  id: number;
  /** ENUM_GIFT_TYPE, which tells what the items are. */
  type: number;
  list: T[];
}
export interface GiftDetails {
  data: Gift;
}

export interface GiftAward {
  reward: Amounts;
  final: Finals;
  /** Premium coins. */
  remain: number;
}
/** A boost pack also tells the new multiple. */
export interface GiftBought extends GiftAward {
  extra?: { to: number };
  multiple?: number;
}

export interface NoviceGift {
  data: {
    award: Amounts;
    /** The server's time, in seconds of the epoch. */
    current: number;
    /** Seconds until it can be claimed. */
    remain: number;
    /** ENUM_NOVICE_GIFT_PACK_STATE. */
    state: number;
  };
}
export type NoviceAward = Omit<GiftAward, 'remain'>;
