import { random } from '#engine';
import type { AwardMap, KKAWARDPROPINFO } from '../../../Core/AppDef.ts';
import { SPOTS } from './spots.ts';

/** The pieces of a whole map. */
export const PIECES = 9;

/** What lies under each spot of the map. */
export type Buried = (KKAWARDPROPINFO | null)[];

export const oneOf = <T>(list: T[]): T | undefined => list[Math.round(random() * (list.length - 1))];

const propsOf = (award: AwardMap): KKAWARDPROPINFO[] => Object.entries(award).map(([key, num]) => ({ key, num }));

export function bury(award: AwardMap): Buried {
  const spots: Buried = SPOTS.map(() => null);
  for (const prop of propsOf(award).slice(0, SPOTS.length)) spots[oneOf([...spots.keys()].filter(spot => !spots[spot]))!] = prop;
  return spots;
}

/** Where the award was dug up, if the stored layout is still that of this award. */
export function recall(award: AwardMap, stored: Buried): Buried {
  const known = stored.filter(prop => !!prop);
  return known.length > 0 && known.every(({ key, num }) => award[key] === num) ? stored : propsOf(award);
}
