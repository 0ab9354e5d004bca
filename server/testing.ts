import { createGame, type GameOptions } from './game.ts';

/** A game for tests, with a scripted clock and fixed random numbers. */
export function testGame(options: GameOptions = {}) {
  const clock = { now: new Date(2026, 2, 10, 12).getTime() };
  const lines: string[] = [];
  const game = createGame({ now: () => clock.now, random: () => 0.5, log: line => lines.push(line), ...options });
  const pass = (ms: number) => {
    clock.now += ms;
    game.tick();
  };
  return { game, pass, lines };
}
