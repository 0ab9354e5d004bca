import type { Amounts, Finals } from '../types.ts';

/** How a prize reaches the player. */
export enum Delivery {
  prop = 1,
  credit,
  parcel,
  cash,
  giftCard,
}

export enum OrderStatus {
  failed = 1,
  accepted,
  done,
  undeliverable,
  underWay,
  /** The player has not said yet where it goes. */
  incomplete,
  stopped,
}

/** How much of an item may be had; −1 is no limit. */
export interface ExchangeLimit {
  all_exc: number;
  all_left: number;
  all_total: number;
  batch_buy: boolean;
  user_left: number;
  user_total: number;
  min_noble?: number;
}

export interface ExchangeItem {
  category: number;
  exchange_style: number;
  exchange_type: number;
  price_amount: number;
  price_original_amount: number;
  price_type: number;
  product_amount: number;
  product_icon: string;
  product_id: number;
  product_name: string;
  product_note: string;
  product_price: string;
  product_type: number;
  exc_limit?: ExchangeLimit;
}

/** The items of one category, the categories that there are, and the player's exchange cards. */
export interface Catalogue {
  categorys: number[];
  exc_cfg: ExchangeItem[];
  ec: number;
}

export interface GiftCard {
  account: string;
  password: string;
}

export interface Exchanged {
  /** The new count of a prop that was bought. */
  final_item?: number;
  /** What was paid, and how much of that was exchange cards. */
  consume_item: number;
  consume_card: number;
  jd_card?: GiftCard;
  /** The page on which a prize that has to be sent is claimed. */
  url: string;
}

export interface Recommendation {
  name: string;
  type: number;
  price: number;
  ec: number;
  /** Cards that are missing, and the top-up in yuan. */
  need: number;
  fee: number;
}

export interface PhoneRegion {
  province: string;
  city: string;
  phone: string;
}

export interface Address {
  name: string;
  mobile: string;
  /** The street, and the region before it. */
  address: string;
  other: string;
}

export interface AddressAnswer {
  address: Address;
}

export interface ExchangeRecord {
  exc_price: string;
  exchange_type: Delivery;
  mobile: string;
  orderid: string;
  product_name: string;
  status: OrderStatus;
  time: string;
  jd_card?: GiftCard;
  url: string;
}

export interface Records {
  records: ExchangeRecord[];
}

/** `rp` is the red-packet balance in hundredths of a yuan. */
export interface CashedOut {
  rp: number;
  url: string;
}

export interface TimePacket {
  award: { rp: number };
  final: { rp: number };
  /** The day has another red packet. */
  done: boolean;
}

/** `use` of something makes one warhead; `fid` names the recipe. */
export interface WarheadRecipe {
  fid: number;
  use: number;
}

/** The recipes from bronze upwards, and the player's energy. */
export interface EnergyList {
  cfg: { whe: { list: WarheadRecipe[]; own: number } };
}

/** By the key of the fragment. */
export interface FragmentList {
  cfg: Record<string, WarheadRecipe & { award: Amounts; own: number }>;
}

export interface Synthesis {
  consume: Finals;
  award: Finals;
}
