import { GameConfig } from '#fish/Config/GameConfig';
import { tell } from '#fish/Mediators/dialog';
import type { Sample } from './main.ts';

/** Hands a view what its host would, once the game's data is there. */
export const told =
  (member: string, ...data: unknown[]): Sample =>
  node =>
    GameConfig.init(() => tell(node, member, ...data));
