import type { Leg } from '#fish/Net/Socket/weapons/types';
import { held } from '../room/rules.ts';
import type { Metal } from './metals.ts';

/** `until` is when the server stops waiting for the client's next step. */

export interface Warhead {
  metal: Metal;
  stage: 'aimed' | 'thrown' | 'burst';
  /** Place on the field where the warhead comes down. */
  target: [x: number, y: number];
  until: number;
}

export interface Harpoon {
  stage: 'won' | 'loaded' | 'flying';
  /** Chips that the harpoon brings in all, and that are paid already. */
  worth: number;
  paid: number;
  /** The bet with which the harpoon was won. */
  unit: number;
  path: Leg[];
  bounces: number;
  until: number;
}

/** What a seat holds beside its turret. A harpoon that is won waits while a warhead is in hand. */
export const hands = held((): { warhead?: Warhead; harpoon?: Harpoon; launches: number } => ({ launches: 0 }));
