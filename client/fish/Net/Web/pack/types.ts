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
  /** 1 if the player can give the prop to others. */
  gift: number;
  /** 1 if the player can use several at once. */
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
  /** Remaining number of the prop. */
  pack_final: number;
  message?: string;
}

export interface RecycleList {
  /** Props that the player can choose to get for recycling, with their values. */
  barters: { key: string; value: number }[];
  /** Props that can be recycled. `recv` is the value of one. */
  props: { key: string; num: number; recv: number }[];
}
export interface Recycled {
  award: Amounts;
  final: Finals;
}

export interface WardrobeEntry {
  type: number;
  /** Remaining milliseconds, −1 for unlimited. */
  remain: number;
  /** 1 if the player owns the skin. */
  tag: number;
  status: ENUM_BATTERY_STATUS;
  attr?: { attr_desc: string; attr_type: number }[];
  /** Cards of this skin in the backpack. */
  packs?: { type: number; amount: number }[];
  /** The offer in the shop. */
  prop?: TurretOffer;
}
export interface Wardrobe {
  batterys: WardrobeEntry[];
}
