import { type Valued, WORTH } from '../account/worth.ts';

export interface Metal {
  /** Number of the metal in messages. */
  type: number;
  /** Keys of the warhead and its fragments. */
  key: Valued;
  fragment: Valued;
  productId: number;
  /** Average win in chips. */
  worth: number;
  /** Multiple that a player needs to use it. */
  limit: number;
  /** Radius of the explosion as a fraction of the field's height. */
  radius: number;
}

export const METALS: Metal[] = [
  { type: 1, key: 'whb', fragment: 'pwb', productId: 4106, worth: WORTH.whb, limit: 0, radius: 0.28 },
  { type: 2, key: 'whs', fragment: 'pws', productId: 4107, worth: WORTH.whs, limit: 200, radius: 0.35 },
  { type: 3, key: 'whg', fragment: 'pwg', productId: 4108, worth: WORTH.whg, limit: 500, radius: 0.42 },
  { type: 4, key: 'whd', fragment: 'pwd', productId: 4109, worth: WORTH.whd, limit: 1000, radius: 0.5 },
];

/** Number of fragments for one warhead. */
export const FRAGMENTS = WORTH.whb / WORTH.pwb;

export const energyFor = (metal: Metal): number => metal.worth / WORTH.whe;
