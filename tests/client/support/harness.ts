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
import { seeded } from '#server/room/fixture';
import { modules } from '../../../client/resources/index.ts';
import { type Phone, usedPhone } from './phone.ts';

// load all modules first, because it takes long on a busy machine and would count against the time limit of a test
await Promise.all(Object.values(modules).map(load => load()));

/**
 * Starts the whole client and the real server in one process. All tests of a file share the client's modules,
 * so there is only one client at a time. Each further start is a new phone with a new server.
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
  /** The server of another client, to use the same one. */
  running?: Game;
  phone?: Phone;
  /** Delay of socket messages in ms. */
  latency?: number;
} = {}) {
  bootEngine({ width, now: startsAt });
  WindowUtil.init();
  GameConfig.initTurretPos();
  const game = running ?? createGame({ now, random: seeded(7), log: () => {}, ...server });
  const shell = scriptedShell(phone.own);
  const credentials = { ...phone.secrets, settled: (done: () => void) => done() };
  settings.devServer = 'http://127.0.0.1:8080';
  install({ store: phone.game, credentials, shell: shell.calls, after, ...transports(game, latency) });
  // remove the data of the previous phone from the model
  FishStorageModel.init();
  resources.add({ modules });
  registerPackage('fish', () => import('../../../client/fish/index.ts'));
  await resources.importAll();
  // the package starts this timer only once, but a new start of the engine removes all timers
  const { AppDelegate } = await import('../../../client/fish/index.ts');
  if (AppDelegate.bAlreadyInit) GlobalTimer.initialize();
  after(50, function tick() {
    game.tick();
    after(50, tick);
  });
  shell.start(() => scene.load('start'));
  return { game, shell };
}
