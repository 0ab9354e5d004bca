/** Orders that were paid since the last request, and the new totals. Without an order, both totals are 0. */
export interface Delivery {
  orders: { orderid: string; productid: string }[];
  bean: number;
  coin: number;
}

/** Has a key for each product that was already bought. */
export type PurchaseTimes = Record<`dou${number}`, number>;
