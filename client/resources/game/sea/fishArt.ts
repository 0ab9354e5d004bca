import fish from '../../common/dataVORN/fish.json';

/** All art ids of the fish table. */
export const FISH_ART: readonly number[] = [...new Set(Object.values(fish).map(row => row.res))];

const UPRIGHT = [126, 130, 134, 144, 402, 405, 408, 509, 555, 557];
/** These fish don't turn with their path. */
const FLOATING = [305, 306, 311, 314, 325, 330, 380, 390];

export const standsUpright = (art: number): boolean => UPRIGHT.includes(art) || FLOATING.includes(art);
