import type { UserInfo } from '#main/Net/Web/Account/types';
import type { InLink } from '../types.ts';

/** A player can buy this many of a product in one purchase. */
export const MOST_AT_ONCE = 100;

/** Response codes of refused purchases. */
export enum ShopRefusal {
  noProduct = 1,
  /** Too few beans or shells. */
  tooPoor,
  tooFewCoins,
  wrongAmount,
  turretOnlyWon,
  turretGone,
  turretOwned,
}

export enum TurretSale {
  open = 1,
  /** Players can only win the turret in an activity. */
  onlyWon,
}

export interface Offer {
  product_id: number;
  product_name: string;
  /** The price as a text. */
  product_price: string;
  /** Caption of the bonus. */
  product_note: string;
  price_amount: number;
  /** ENUM_PRICE_TYPE. */
  price_type: number;
  product_amount: number;
  product_type: number;
  /** Address of the picture, if the client doesn't have one. */
  product_icon?: string;
}

export interface ShellOffer extends Offer {
  /** Bonus shells for the first purchase. */
  first_add: number;
}

export interface TurretOffer extends Offer {
  price_original_amount?: number;
  /** End of the sale, in seconds since 1970. */
  deadline?: number;
  state?: TurretSale;
}

export interface Banner {
  url: string;
  inlink: InLink;
}

export interface Catalogue {
  conchs: ShellOffer[];
  /** Only shown in a host app. */
  conchs1: ShellOffer[];
  props: Offer[];
  batterys: TurretOffer[];
  carousels: Banner[];
  gifts: Offer[];
  user_info: Pick<UserInfo, 'bean' | 'coin' | 'chip' | 'conch'>;
}

export interface TurretBought {
  final_conch: number;
  pack_type: number;
}

export interface Paid {
  price_type: number;
  /** New total of this currency. */
  price_remain: number;
}
export interface PropBought extends Paid {
  product_type: number;
  product_remain: number;
}
export interface BundleBought extends Paid {
  /** Prop key → new total. */
  extra: Record<string, { fin: number }>;
}

export interface ShellsForCoins {
  final_conch: number;
  final_coin: number;
}
export interface ShellsForBeans {
  final_conch: number;
  final_bean: number;
}
