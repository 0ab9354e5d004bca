import { now, registerPackage, resources, scene } from '#engine';
import { after, bootEngine } from '#engine/testing';
import { install, memoryTexts, settings } from '#platform';
import { scriptedShell } from '#platform/scripted';
import { modules } from '../../client/resources';
import { createGame, type GameOptions } from '../../server/game';
import { transports } from '../../server/caller';

/**
 * The whole client and the real local server in one process. Module state lives as long as the test file,
 * so a file has one client.
 */
export async function startClient(options: { width?: number; server?: Partial<GameOptions>; store?: Record<string, string> } = {}) {
  bootEngine({ width: options.width });
  const game = createGame({ now, log: () => {}, ...options.server });
  const store = memoryTexts();
  for (const [key, text] of Object.entries(options.store ?? {})) store.set(key, text);
  const shell = scriptedShell();
  settings.devServer = 'http://127.0.0.1:8080';
  install({ store, shell: shell.calls, after, ...transports(game) });
  resources.add({ modules });
  registerPackage('fish', () => import('../../client/fish'));
  await resources.importAll();
  after(50, function tick() {
    game.tick();
    after(50, tick);
  });
  scene.load('start');
  return { game, store, shell };
}
