import type { Amounts } from '../account/money.ts';

export interface Metal {
  /** Its number on the wire. */
  type: number;
  /** Prop keys of the warhead and of its fragments. */
  key: string;
  fragment: string;
  productId: number;
  /** Chips that a blast pays on average. Energy, fragments and exchanges are priced by it, so no way is cheaper than another. */
  worth: number;
  /** Unlocked multiple that it needs. */
  limit: number;
  /** Of the blast, as a share of the field's height. */
  radius: number;
}

export const METALS: Metal[] = [
  { type: 1, key: 'whb', fragment: 'pwb', productId: 4106, worth: 10_000, limit: 0, radius: 0.28 },
  { type: 2, key: 'whs', fragment: 'pws', productId: 4107, worth: 50_000, limit: 200, radius: 0.35 },
  { type: 3, key: 'whg', fragment: 'pwg', productId: 4108, worth: 250_000, limit: 500, radius: 0.42 },
  { type: 4, key: 'whd', fragment: 'pwd', productId: 4109, worth: 1_000_000, limit: 1000, radius: 0.5 },
];

/** So many make a warhead. */
export const FRAGMENTS = 10;
const ENERGY_WORTH = 100;

export const energyFor = (metal: Metal): number => metal.worth / ENERGY_WORTH;

/** In chips, by prop key. */
export const WARHEAD_WORTH: Amounts = Object.fromEntries([
  ['whe', ENERGY_WORTH],
  ...METALS.flatMap(({ key, fragment, worth }) => [
    [key, worth],
    [fragment, worth / FRAGMENTS],
  ]),
]);
