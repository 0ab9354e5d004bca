/** Forms that the answers of many features have in common. */

/** Prop key → amount. */
export type Amounts = Record<string, number>;

/** Prop key → what the player owns afterwards. */
export type Finals = Record<string, { final: number }>;
