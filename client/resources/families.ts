import type { Node } from '#engine';
import { FISH_ART } from './game/sea/fishArt.ts';

const SKINS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12];

/** Prefabs that only differ by a number. One module creates all of them, except those that have their own file. */
const families: Record<string, [ids: readonly number[], load: () => Promise<{ default: (id: number) => Node }>]> = {
  './game/prefabVORN/fishs/fish': [FISH_ART, () => import('./game/sea/fish.tsx')],
  './prefab/cannon/prefab_cannon_': [SKINS, () => import('./game/room/turret.tsx')],
  './prefab/bullet/bullet_': [SKINS, () => import('./game/room/bullet.tsx')],
  './game/bgVORN/sea': [[1, 2, 3, 4, 6], () => import('./game/sea/sea.tsx')],
};

export const relatives: Record<string, () => Promise<unknown>> = Object.fromEntries(
  Object.entries(families).flatMap(([path, [ids, load]]) =>
    ids.map(id => [`${path}${id}.tsx`, () => load().then(family => ({ default: () => family.default(id) }))]),
  ),
);
