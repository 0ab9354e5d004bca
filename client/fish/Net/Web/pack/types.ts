import type { ENUM_BATTERY_STATUS } from '../../../Core/AppDef.ts';
import type { TurretOffer } from '../shop/types.ts';
import type { Amounts, Finals } from '../types.ts';

/** What the use button of a prop does. */
export enum PropUse {
  none,
  consume,
  awardExchange,
  wish,
  game,
  exchange,
  forge,
  synthesis,
  angling,
  worldBoss,
}

export interface Pack {
  type: number;
  amount: number;
  use: PropUse;
  /** 1 when the prop may be given to others. */
  gift: number;
  /** 1 when several are used at a time. */
  batch: number;
}
export interface Backpack {
  gift_left: number;
  gift_limit: number;
  packs: Pack[];
  ban?: { type: number; title: string; prompt: string; deadline: string };
}
export interface PropUsed {
  pack_type: number;
  /** Number of the prop that is left. */
  pack_final: number;
  message?: string;
}

export interface RecycleList {
  /** What recycling pays in, and the worth of one of it. */
  barters: { key: string; value: number }[];
  /** `recv` is the worth of one. */
  props: { key: string; num: number; recv: number }[];
}
export interface Recycled {
  award: Amounts;
  final: Finals;
}

export interface WardrobeEntry {
  type: number;
  /** Milliseconds, -1 for good. */
  remain: number;
  /** 1 when the player owns the skin. */
  tag: number;
  status: ENUM_BATTERY_STATUS;
  attr?: { attr_desc: string; attr_type: number }[];
  /** Cards of this skin in the backpack. */
  packs?: { type: number; amount: number }[];
  /** The shop's offer. */
  prop?: TurretOffer;
}
export interface Wardrobe {
  batterys: WardrobeEntry[];
}
