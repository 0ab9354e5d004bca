/** Forms that the answers of many features have in common. */

/** Prop key → amount. */
export type Amounts = Record<string, number>;

/** How rare a prize is among those of its draw. */
export enum Quality {
  normal,
  rare,
  best,
}

/** Prop key → what the player owns afterwards. */
export type Finals = Record<string, { final: number }>;

/**
 * An award on its way to the view that asked for it, which sets `taken` and shows it in its own way. When that view has
 * closed meanwhile, the handler of the answer shows it.
 */
export interface Offered {
  taken?: boolean;
}

/** A link inside the game: its kind (ENYM_INNER_TYPE), first and second level. */
export interface InLink {
  link: number;
  value: number;
  param?: number;
}
