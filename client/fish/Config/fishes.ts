import { ENUM_FISH_KIND } from '../Core/AppDef.ts';
import type { FishRow } from './rows.ts';
import { config } from './state.ts';

/** The row of a fish type. Empty if the type is unknown. */
export const getFishConfigByType = (type: number | string): Partial<FishRow> => config.fishConfig[type] ?? {};

/** The number of the picture of a fish type. 0 if the type is unknown. */
export const getFishResByType = (type: number | string): number => config.fishConfig[type]?.res ?? 0;

export function getFishKindByType(type: number | string): ENUM_FISH_KIND {
  const res = getFishResByType(type);
  return res ? (config._fishKind[res] ?? ENUM_FISH_KIND.normal) : ENUM_FISH_KIND.unknown;
}

export function getTaskFishIcon(id: unknown): string {
  const icons = config._taskIcon.fish;
  return (typeof id === 'number' && id > 0 && icons[`fish${id}`]) || icons['fish0'];
}

/** Only the backgrounds of the first two rooms are bright enough for shadows. */
export const getHasShadow = (scene: number): boolean => scene === 1 || scene === 2;
