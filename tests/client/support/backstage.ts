import type { Game } from '#server/game';
import type { Fault } from '#server/net/faults';

/** Functions to change and read the server directly. */

/** Makes the next requests of a path, or a message, fail. */
export function spoil(game: Game, path: string, kind: Fault['kind'], value = 0, times = 1): void {
  game.world.faults.paths.set(path, { kind, value, times });
}

/** Removes the gift or the tutorial for new players, which would cover the buttons. */
export const withoutGift = (game: Game): void => spoil(game, '/smallgame/welfare/register/info', 'code', 1, Infinity);
export const withoutGuides = (game: Game): void => spoil(game, '/smallgame/noviceguicfg', 'code', 1, Infinity);

/** The price of all shots so far, in chips. */
export const spent = (game: Game): number => JSON.parse(game.world.rooms.dev('state', {})).ledger.spent ?? 0;
