import type { Amounts, Finals, InLink } from '../types.ts';

export interface GiftIcon {
  /** ENUM_GIFT_PACK_TYPE. */
  type: number;
  inlink: InLink;
  /** Seconds until the pack ends, at the time of the answer. */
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
  /** Price in premium coins. */
  price: number;
  goods: Amounts;
}
export interface DailyPack extends GiftItem {
  /** Number of the pack's discount badge, from 0. */
  index: number;
  /** 1 when the pack was bought today. */
  haveget: number;
}
/** The month card, whose goods are the award of each day. */
export interface MonthCard extends GiftItem {
  enable: boolean;
  /** Today's award was claimed. */
  done: boolean;
  /** What is left of the card, in days and in seconds. */
  left: number;
  cd: number;
  /** The card's worth in yuan. */
  rmb: number;
  /** Beans that come with the purchase. */
  rebate: { b: number };
}
export interface RechargeOffer extends GiftItem {
  /** How often the pack can be bought, as a word. */
  limit: string;
  /** The rebate; 1 is 100 %. */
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
    /** Seconds until the gift can be claimed. */
    remain: number;
    /** ENUM_NOVICE_GIFT_PACK_STATE. */
    state: number;
  };
}
export type NoviceAward = Omit<GiftAward, 'remain'>;
