import type { UserInfo } from '#main/Net/Web/Account/types';
import type { InLink } from '../types.ts';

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
  /** Address of a picture, for what has none in the client. */
  product_icon?: string;
}

export interface ShellOffer extends Offer {
  /** Shells that the first purchase adds. */
  first_add: number;
}

export interface TurretOffer extends Offer {
  price_original_amount?: number;
  /** End of the sale, in seconds of the epoch. */
  deadline?: number;
  /** 1 on sale, 2 only to be won in an activity. */
  state?: number;
}

export interface Banner {
  url: string;
  inlink: InLink;
}

export interface Catalogue {
  conchs: ShellOffer[];
  /** Shown inside a host app only. */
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
  /** What is left of that currency. */
  price_remain: number;
}
export interface PropBought extends Paid {
  product_type: number;
  product_remain: number;
}
export interface BundleBought extends Paid {
  /** Prop key → its new count. */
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
