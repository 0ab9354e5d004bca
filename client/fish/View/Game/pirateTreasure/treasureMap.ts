import { random } from '#engine';
import type { AwardMap, KKAWARDPROPINFO } from '../../../Core/AppDef.ts';
import { SPOTS } from './spots.ts';

/** Number of pieces in a map. */
export const PIECES = 9;

/** What is buried at each position of the map. */
export type Buried = (KKAWARDPROPINFO | null)[];

export const oneOf = <T>(list: T[]): T | undefined => list[Math.round(random() * (list.length - 1))];

const propsOf = (award: AwardMap): KKAWARDPROPINFO[] => Object.entries(award).map(([key, num]) => ({ key, num }));

export function bury(award: AwardMap): Buried {
  const spots: Buried = SPOTS.map(() => null);
  for (const prop of propsOf(award).slice(0, SPOTS.length)) spots[oneOf([...spots.keys()].filter(spot => !spots[spot]))!] = prop;
  return spots;
}

/** Restores where the award was found. If the stored positions belong to another award, it returns the props in any order. */
export function recall(award: AwardMap, stored: Buried): Buried {
  const known = stored.filter(prop => !!prop);
  return known.length > 0 && known.every(({ key, num }) => award[key] === num) ? stored : propsOf(award);
}
