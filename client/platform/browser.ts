import { watchPage } from './app.ts';
import { renewScreenLock } from './awake.ts';
import { browserCopy } from './clipboard.ts';
import { browserSite } from './code.ts';
import { randomId } from './codecs.ts';
import { openCredentials } from './credentials.ts';
import { browserHttp } from './http.ts';
import { settings } from './settings.ts';
import { browserScreens } from './shell/screens.ts';
import { simulatedPhone } from './shell/simulated.ts';
import { browserSocket } from './socket.ts';
import { browserTexts } from './store.ts';
import { install, surroundings } from './surroundings.ts';
import { canHaveUpdates, startUpdates } from './update/start.ts';
import { browserFrame } from './webview.ts';

/** Prefix of what the phone itself stores. */
const PHONE = 'shell.';

/**
 * The simulated phone's account: the one that the page's URL names, or else "", for the browser's own. If the browser doesn't
 * store anything, a reload would make a new one, so this adds its name to the URL. These accounts have no password.
 */
function accountName(): string {
  const url = new URL(location.href);
  const named = url.searchParams.get('account') ?? '';
  const phone = browserTexts(PHONE);
  if (named || settings.logins !== 'shell' || phone.get('account')) return named;
  const name = randomId();
  phone.set('account', name);
  // only finds what is really stored
  if (browserTexts(PHONE).get('account')) return '';
  url.searchParams.set('account', name);
  history.replaceState(history.state, '', url);
  return name;
}

/**
 * Simulates a phone in the browser. Shows the launch picture immediately. When the promise resolves, everything that
 * modules read while they load is in memory. `startShell` then waits until the player has accepted the agreement.
 */
export async function installBrowser(): Promise<{ startShell(): Promise<unknown> }> {
  settings.account = accountName();
  const phone = simulatedPhone(browserScreens(), browserTexts(PHONE), randomId);
  phone.calls['com/tamsu/jniutil/PlatformFunction'].showShadeImageView();
  install({
    store: browserTexts('game.'),
    copy: browserCopy,
    http: browserHttp,
    socket: browserSocket,
    shell: phone.calls,
    frame: browserFrame,
    site: browserSite,
    reload: () => location.reload(),
    pageAddress: location.href,
  });
  watchPage();
  addEventListener('pointerup', renewScreenLock, true);
  const scriptsCanChange = await canHaveUpdates();
  const updates = startUpdates().then(updater => {
    surroundings.updater = updater;
  });
  surroundings.credentials = await openCredentials();
  // on the first visit, the game's scripts load at the same time
  if (scriptsCanChange) await updates;
  return { startShell: () => Promise.all([updates, new Promise<void>(ready => phone.start(ready))]) };
}
