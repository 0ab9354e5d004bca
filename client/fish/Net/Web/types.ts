/** Types that are used in the responses of many features. */

/** Prop key → amount. */
export type Amounts = Record<string, number>;

/** Rarity of a prize. */
export enum Quality {
  normal,
  rare,
  best,
}

/** Prop key → the player's new total. */
export type Finals = Record<string, { final: number }>;

/**
 * An award that is passed to the view that requested it. The view sets `taken` and shows the award itself. If the view
 * has been closed, the handler of the response shows the award.
 */
export interface Offered {
  taken?: boolean;
}

/** A link to a feature of the game: its type (ENYM_INNER_TYPE), first and second level. */
export interface InLink {
  link: number;
  value: number;
  param?: number;
}
