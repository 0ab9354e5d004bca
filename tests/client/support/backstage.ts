import { FEATURES } from '#server/features';
import type { Game } from '#server/game';
import { miniGames } from '#server/miniGames/index';
import type { Fault } from '#server/net/faults';
import { weapons } from '#server/weapons/index';

/** Functions to change and read the server directly. */

/** Makes the next requests of a path, or a message, fail. */
export function spoil(game: Game, path: string, kind: Fault['kind'], value = 0, times = 1): void {
  game.world.faults.paths.set(path, { kind, value, times });
}

/** Removes the gift or the tutorial for new players, which would cover the buttons. */
export const withoutGift = (game: Game): void => spoil(game, '/smallgame/welfare/register/info', 'code', 1, Infinity);
export const withoutGuides = (game: Game): void => spoil(game, '/smallgame/noviceguicfg', 'code', 1, Infinity);

/** Options for a server without mini-games and weapons. A fish that is caught by chance could start one, which stops the player's shots. */
export const UNDISTURBED = { features: FEATURES.filter(feature => feature !== miniGames && feature !== weapons) };

/** Removes the events and banners of the sea, which can disturb a test. For example, the countdown to a boss closes a drawer. */
export function withoutEvents(game: Game): void {
  for (const { sea } of game.world.rooms.world.tables) Object.assign(sea, { programme: [], herald: Number.POSITIVE_INFINITY });
}

/** The price of all shots so far, in chips. */
export const spent = (game: Game): number => JSON.parse(game.world.rooms.dev('state', {})).ledger.spent ?? 0;
