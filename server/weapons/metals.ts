import { type Valued, WORTH } from '../account/worth.ts';

export interface Metal {
  /** Its number on the wire. */
  type: number;
  /** Prop keys of the warhead and of its fragments. */
  key: Valued;
  fragment: Valued;
  productId: number;
  /** Chips that a blast pays on average. */
  worth: number;
  /** Unlocked multiple that it needs. */
  limit: number;
  /** Radius of the blast, as a share of the field's height. */
  radius: number;
}

export const METALS: Metal[] = [
  { type: 1, key: 'whb', fragment: 'pwb', productId: 4106, worth: WORTH.whb, limit: 0, radius: 0.28 },
  { type: 2, key: 'whs', fragment: 'pws', productId: 4107, worth: WORTH.whs, limit: 200, radius: 0.35 },
  { type: 3, key: 'whg', fragment: 'pwg', productId: 4108, worth: WORTH.whg, limit: 500, radius: 0.42 },
  { type: 4, key: 'whd', fragment: 'pwd', productId: 4109, worth: WORTH.whd, limit: 1000, radius: 0.5 },
];

/** Fragments that make a warhead. */
export const FRAGMENTS = WORTH.whb / WORTH.pwb;

export const energyFor = (metal: Metal): number => metal.worth / WORTH.whe;
