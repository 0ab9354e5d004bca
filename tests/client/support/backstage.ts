import type { Game } from '#server/game';
import type { Fault } from '#server/net/faults';

/** Changes and reads the server behind the player's back. */

/** Lets the next answers of a path, or to a message, fail in one way. */
export function spoil(game: Game, path: string, kind: Fault['kind'], value = 0, times = 1): void {
  game.world.faults.paths.set(path, { kind, value, times });
}

/** A newcomer's gift and guides would cover what a test presses. */
export const withoutGift = (game: Game): void => spoil(game, '/smallgame/welfare/register/info', 'code', 1, Infinity);
export const withoutGuides = (game: Game): void => spoil(game, '/smallgame/noviceguicfg', 'code', 1, Infinity);

/** The chips that all shots have cost so far. */
export const spent = (game: Game): number => JSON.parse(game.world.rooms.dev('state', {})).ledger.spent ?? 0;
