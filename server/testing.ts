import { createGame, type GameOptions } from './game.ts';

/** A game whose clock stands still until the test moves it, and whose luck is always the same. */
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
