import type { Leg } from '#fish/Net/Socket/weapons/types';
import { inMemory } from '../room/rules.ts';
import type { Metal } from './metals.ts';

/** A launched weapon. `until` is the time at which the server stops waiting for the client. */

export interface Warhead {
  metal: Metal;
  stage: 'aimed' | 'thrown' | 'burst';
  /** Position on the field at which the warhead explodes. */
  target: [x: number, y: number];
  until: number;
}

export interface Harpoon {
  stage: 'won' | 'loaded' | 'flying';
  /** Total value of the harpoon in chips, and the part that was already paid. */
  worth: number;
  paid: number;
  /** The bet that has won the harpoon. */
  unit: number;
  path: Leg[];
  bounces: number;
  until: number;
}

/** The weapons of a player. If both are there, the warhead comes first and the harpoon waits. */
export const hands = inMemory((): { warhead?: Warhead; harpoon?: Harpoon; launches: number } => ({ launches: 0 }));
