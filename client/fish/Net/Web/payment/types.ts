/** Orders that were paid since the last time, and the totals after them; both totals are 0 without an order. */
export interface Delivery {
  orders: { orderid: string; productid: string }[];
  bean: number;
  coin: number;
}

/** A key for each product that was bought before. */
export type PurchaseTimes = Record<`dou${number}`, number>;
