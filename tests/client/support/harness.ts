import { now, registerPackage, resources, scene } from '#engine';
import { after, bootEngine } from '#engine/testing';
import { GameConfig } from '#fish/Config/GameConfig';
import { GlobalTimer } from '#fish/GlobalTimer';
import { FishStorageModel } from '#fish/Models/FishStorageModel';
import { WindowUtil } from '#main/Util/WindowUtil';
import { install, settings } from '#platform';
import { scriptedShell } from '#platform/scripted';
import { transports } from '#server/caller';
import { createGame, type Game, type GameOptions } from '#server/game';
import { modules } from '../../../client/resources/index.ts';
import { type Phone, usedPhone } from './phone.ts';

// loaded within a test, the modules would count against its time limit, and a busy machine takes long for them
await Promise.all(Object.values(modules).map(load => load()));

/**
 * The whole client and the real local server in one process. Module state lives as long as the test file,
 * so a file has one client at a time. Each further start is a new phone with a new server.
 */
export async function startClient({
  width,
  startsAt,
  server,
  running,
  phone = usedPhone(),
  latency,
}: {
  width?: number;
  /** The time on the scripted clock. */
  startsAt?: number;
  server?: Partial<GameOptions>;
  /** The server of another client, to meet that one there. */
  running?: Game;
  phone?: Phone;
  /** ms that a frame of the socket takes. */
  latency?: number;
} = {}) {
  bootEngine({ width, now: startsAt });
  WindowUtil.init();
  GameConfig.initTurretPos();
  const game = running ?? createGame({ now, log: () => {}, ...server });
  const shell = scriptedShell(phone.own);
  const credentials = { ...phone.secrets, settled: (done: () => void) => done() };
  settings.devServer = 'http://127.0.0.1:8080';
  install({ store: phone.game, credentials, shell: shell.calls, after, ...transports(game, latency) });
  // the model still holds the notes of the phone before
  FishStorageModel.init();
  resources.add({ modules });
  registerPackage('fish', () => import('../../../client/fish/index.ts'));
  await resources.importAll();
  // the package begins this timer once in a run, and a further start has lost it with the engine's others
  const { AppDelegate } = await import('../../../client/fish/index.ts');
  if (AppDelegate.bAlreadyInit) GlobalTimer.initialize();
  after(50, function tick() {
    game.tick();
    after(50, tick);
  });
  shell.start(() => scene.load('start'));
  return { game, shell };
}
