import { askedServer, builtServer, installBrowser, log, settings, setUpdatesAside } from '#platform';
import { watchSilence } from '#platform/download';

/**
 * The first script. It simulates a phone in the browser, asks the player to accept the agreement and starts the game. Updates
 * can replace the files of the game, but not this one: `tools/release.ts` lists the files that stay.
 */
async function boot(): Promise<void> {
  // the local game server, unless the page was built for another one
  settings.devServer = askedServer(location.href) ?? builtServer(location.href, import.meta.env.VITE_SERVER);
  const { DEV, VITE_DEVELOP, VITE_LOGINS } = import.meta.env;
  settings.developPanel = DEV || VITE_DEVELOP === '1';
  if (VITE_LOGINS === 'accounts' || VITE_LOGINS === 'guests') settings.logins = VITE_LOGINS;
  if (import.meta.env.PROD) settings.worker = 'worker.js';
  const phone = await installBrowser();
  const game = await watched(import('./game.ts'));
  // the phone's page with the agreement already uses the game's font
  const prepared = game.prepare();
  await phone.startShell();
  await watched(prepared);
  await game.startGame(document.getElementById('game')!);
}

/** Offers a restart when no file arrives any more. On a slow connection, the rest may still arrive, and the start continues. */
async function watched<T>(files: Promise<T>): Promise<T> {
  const silence = watchSilence(tellFailure);
  // imports don't tell when their scripts arrive
  const arrivals = new PerformanceObserver(silence.heard);
  arrivals.observe({ type: 'resource' });
  try {
    return await files;
  } finally {
    arrivals.disconnect();
    silence.stop();
    removeNote();
  }
}

/** A function of `index.html`. It shows a note with a button for a restart. */
declare const tellFailure: () => void;
/** The timer of `index.html` that calls it if this script doesn't arrive. */
declare const scriptTimer: number;
const removeNote = (): void => document.querySelector('#sorry.failure')?.remove();

clearTimeout(scriptTimer);
removeEventListener('error', tellFailure, true);
// this script runs, so the error was in another one, for example one that the browser has added to the page
removeNote();

async function sorry(error: unknown): Promise<void> {
  log(`boot: ${error instanceof Error ? error.message : error}`);
  // first, because the note offers a restart
  await setUpdatesAside().catch(log);
  tellFailure();
}

// index.html adds a note if the browser is too old for the game
if (!document.getElementById('sorry')) boot().catch(sorry);
