import type { Motion } from '#engine';
import fish from '../../common/dataVORN/fish.json';

/** All art ids of the fish table. */
export const FISH_ART: readonly number[] = [...new Set(Object.values(fish).map(row => row.res))];

/** Who swims how; all others as fish do. */
const MOTIONS: Partial<Record<Motion, number[]>> = {
  pulse: [133, 142, 143],
  paddle: [130, 144, 557],
  still: [305, 306, 311, 314, 325, 330, 350, 370, 380, 390],
};
const UPRIGHT = [126, 130, 133, 134, 142, 143, 144, 402, 405, 408, 509, 555, 557];
/** Badges, shells and bubbles don't turn either. */
const FLOATING = [305, 306, 311, 314, 325, 330, 380, 390];

/** Pictures that look to the left. */
const LEFT = [142];
export const sideOf = (art: number): number => (LEFT.includes(art) ? -1 : 1);

export const motionOf = (art: number): Motion =>
  (Object.keys(MOTIONS) as Motion[]).find(motion => MOTIONS[motion]!.includes(art)) ?? 'swim';
export const standsUpright = (art: number): boolean => UPRIGHT.includes(art) || FLOATING.includes(art);

/** Beats of the fins a second: the larger, the calmer. */
export const beatsOf = (size: number): number => (size < 75 ? 2.2 : size < 140 ? 1.4 : size < 300 ? 0.8 : 0.5);
