import { GameConfig } from '#fish/Config/GameConfig';
import { tell } from '#fish/Mediators/dialog';
import type { Sample } from './main.ts';

/** Waits for the game's data, then passes the view the data that it gets in the game. */
export const told =
  (member: string, ...data: unknown[]): Sample =>
  node =>
    GameConfig.init(() => tell(node, member, ...data));
