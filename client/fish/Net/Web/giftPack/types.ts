import type { Amounts, Finals, InLink } from '../types.ts';

/** Response codes of refused requests for gift packs. */
export enum GiftRefusal {
  gone = 1,
  /** The pack was already bought, or the month card has ended. */
  over,
  tooFewCoins,
  failed,
  claimedToday,
}

export interface GiftIcon {
  /** ENUM_GIFT_PACK_TYPE. */
  type: number;
  inlink: InLink;
  /** Seconds until the pack ends, from the time of the response. */
  countdown: number;
  red: number;
  /** 0 for the strip or the drawer, 100 for the column in the room. */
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
  /** 1 if the pack was bought today. */
  haveget: number;
}
/** The month card. Its goods are the award for each day. */
export interface MonthCard extends GiftItem {
  enable: boolean;
  /** Whether today's award was claimed. */
  done: boolean;
  /** Remaining time of the card, in days and in seconds. */
  left: number;
  cd: number;
  /** Value of the card in yuan. */
  rmb: number;
  /** Beans for the purchase. */
  rebate: { b: number };
}
export interface RechargeOffer extends GiftItem {
  /** How often the pack can be bought, as text. */
  limit: string;
  /** The rebate, where 1 is 100 %. */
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
  /** ENUM_GIFT_TYPE. It determines the type of the items. */
  type: number;
  list: T[];
}
export interface GiftDetails {
  data: Gift;
}

export interface GiftAward {
  reward: Amounts;
  final: Finals;
  /** The player's premium coins. */
  remain: number;
}
/** For a boost pack, `extra` contains the new multiple. */
export interface GiftBought extends GiftAward {
  extra?: { to: number };
  multiple?: number;
}

export interface NoviceGift {
  data: {
    award: Amounts;
    /** The server's time, in seconds since 1970. */
    current: number;
    /** Seconds until the gift can be claimed. */
    remain: number;
    /** ENUM_NOVICE_GIFT_PACK_STATE. */
    state: number;
  };
}
export type NoviceAward = Omit<GiftAward, 'remain'>;
