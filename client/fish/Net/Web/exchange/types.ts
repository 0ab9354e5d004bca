import type { Amounts, Finals } from '../types.ts';

/** How much of an item may be had. */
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
  product_price: number;
  product_type: number;
  exc_limit?: ExchangeLimit;
}

/** The items of one category, the categories that there are, and the player's exchange cards. */
export interface Catalogue {
  categorys: number[];
  exc_cfg: ExchangeItem[];
  ec: number;
}

/** The new count of what was bought, and how much was paid for it. */
export interface Exchanged {
  final_item: number;
  consume_item: number;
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
