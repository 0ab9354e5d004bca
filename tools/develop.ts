import { resolve } from 'node:path';
import { createServer, normalizePath, type RunnableDevEnvironment } from 'vite';
import type { RunningServer } from '../server/main.ts';

type Main = typeof import('../server/main.ts');

/** The server reads these files itself. They aren't imported as modules. */
const DATA = /\/client\/resources\/.*\.json$/;

/** Folders without sources. These are whole paths, because the project itself may be in a folder with such a name. */
const IGNORED = ['data', 'dist', 'generated', 'shots'].map(name => normalizePath(resolve(name)));

/**
 * Runs the game server, and restarts it when one of its files is saved, also if it shares that file with the client. The
 * new code is loaded first. If that fails, the old server continues.
 */
export async function develop(listen?: string): Promise<Pick<RunningServer, 'port' | 'close'>> {
  let running: RunningServer | undefined;
  let restarts = Promise.resolve();
  /** False while a restart is already planned, because several files can be saved at the same time. */
  let mayRestart = false;
  let isSaved = false;
  /** Whether the last change couldn't be loaded. The next one may be a file that it needs. */
  let hasFailed = false;

  const sources = await createServer({
    configFile: false,
    appType: 'custom',
    logLevel: 'error',
    optimizeDeps: { noDiscovery: true },
    server: { middlewareMode: true, ws: false, watch: { ignored: IGNORED } },
    plugins: [
      {
        name: 'restart',
        perEnvironmentWatchChangeDuringDev: true,
        watchChange(_file, { event }) {
          isSaved = true;
          // Vite keeps the code of a deleted file, and doesn't search again for one that was missing
          if (event !== 'update' && this.environment.mode === 'dev') this.environment.moduleGraph.invalidateAll();
        },
        hotUpdate({ file, modules }) {
          const isOurs = this.environment.name === 'ssr' && (modules.length > 0 || DATA.test(file) || hasFailed);
          if (isOurs && mayRestart) {
            mayRestart = false;
            restarts = restarts.then(restart);
          }
          return [];
        },
      },
    ],
  });
  const { runner } = sources.environments.ssr as RunnableDevEnvironment;

  /** If a file is saved meanwhile, some modules would exist twice, in an old and a new version. So this loads all of them again. */
  async function load(): Promise<Main> {
    for (;;) {
      isSaved = false;
      runner.clearCache();
      const main = await runner.import<Main>('/server/main.ts').catch((error: Error) => error);
      if (isSaved) continue;
      hasFailed = main instanceof Error;
      if (main instanceof Error) throw main;
      return main;
    }
  }

  running = await (await load()).openServer(listen);
  const { port } = running;
  mayRestart = true;

  async function stop(): Promise<void> {
    const old = running;
    running = undefined;
    await old?.close();
  }

  async function restart(): Promise<void> {
    try {
      const { openServer } = await load().finally(() => {
        mayRestart = true;
      });
      await stop();
      running = await openServer(listen, port);
      console.log('The game server has been restarted.');
    } catch (error) {
      const state = running ? 'The game server continues without your last change' : 'The game server has stopped';
      console.error(`${state}, and tries again when you save the next one.\n${(error as Error).stack}`);
    }
  }

  return {
    port,
    async close() {
      await restarts;
      await stop();
      await sources.close();
    },
  };
}
