import type { Amounts, Finals } from '../types.ts';

/** How the player gets a prize. */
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
  /** The player hasn't entered an address yet. */
  incomplete,
  stopped,
}

/** How many of an item players can get. −1 means that there is no limit. */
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

/** The items of one category, all categories, and the player's tickets. */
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
  /** New total of the purchased prop. */
  final_item?: number;
  /** The price, and the part of it that was paid with tickets. */
  consume_item: number;
  consume_card: number;
  jd_card?: GiftCard;
  /** The page on which the player can claim a prize that has to be sent. */
  url: string;
}

export interface Recommendation {
  name: string;
  type: number;
  price: number;
  ec: number;
  /** The number of missing cards, and the amount of the top-up in yuan. */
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
  /** The street and the region. */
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

/** `rp` is the red-packet balance in fen. */
export interface CashedOut {
  rp: number;
  url: string;
}

export interface TimePacket {
  award: { rp: number };
  final: { rp: number };
  /** Whether there is another red packet today. */
  done: boolean;
}

/** A warhead is made from `use` pieces. `fid` is the id of the recipe. */
export interface WarheadRecipe {
  fid: number;
  use: number;
}

/** The recipes, beginning with bronze, and the player's energy. */
export interface EnergyList {
  cfg: { whe: { list: WarheadRecipe[]; own: number } };
}

/** Recipes by the key of the fragment. */
export interface FragmentList {
  cfg: Record<string, WarheadRecipe & { award: Amounts; own: number }>;
}

export interface Synthesis {
  consume: Finals;
  award: Finals;
}
