import { askedServer, builtServer, installBrowser, log, settings } from '#platform';

/**
 * The first script, and the only one that no update replaces: it makes the browser a phone, asks for the consent and
 * starts the game, whose files may then come from an update.
 */
async function boot(): Promise<void> {
  // the local game server, unless the page was built for another one
  settings.devServer = askedServer(location.href) ?? builtServer(location.href, import.meta.env.VITE_SERVER);
  settings.account = new URLSearchParams(location.search).get('account') ?? '';
  const { DEV, VITE_DEVELOP, VITE_LOGINS } = import.meta.env;
  settings.developPanel = DEV || VITE_DEVELOP === '1';
  if (VITE_LOGINS === 'accounts' || VITE_LOGINS === 'guests') settings.logins = VITE_LOGINS;
  if (import.meta.env.PROD) settings.worker = 'worker.js';
  const phone = await installBrowser();
  const game = await import('./game.ts');
  // the consent is written in the game's own face
  const prepared = game.prepare();
  await phone.startShell();
  await prepared;
  await game.startGame(document.getElementById('game')!);
}

function sorry(error: unknown): void {
  log(`boot: ${error instanceof Error ? error.message : error}`);
  const note = document.createElement('p');
  note.id = 'sorry';
  note.textContent = '游戏加载失败，请检查网络后刷新页面重试。';
  document.body.appendChild(note);
}

// the page has told a browser that lacks what the game needs
if (!document.getElementById('sorry')) boot().catch(sorry);
