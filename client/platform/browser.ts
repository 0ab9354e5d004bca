import { watchPage } from './app.ts';
import { browserCopy } from './clipboard.ts';
import { browserSite } from './code.ts';
import { randomId } from './codecs.ts';
import { openCredentials } from './credentials.ts';
import { browserHttp } from './http.ts';
import { browserScreens } from './shell/screens.ts';
import { simulatedPhone } from './shell/simulated.ts';
import { browserSocket } from './socket.ts';
import { browserTexts } from './store.ts';
import { install, surroundings } from './surroundings.ts';
import { startUpdates } from './update/start.ts';
import { browserFrame } from './webview.ts';

/**
 * Makes the browser a phone. Covers the page with the launch picture at once; when the promise is kept, everything that
 * modules read while they load is in memory. `startShell` then waits for the player's consent.
 */
export async function installBrowser(): Promise<{ startShell(): Promise<void> }> {
  const phone = simulatedPhone(browserScreens(), browserTexts('shell.'), randomId);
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
  [surroundings.credentials, surroundings.updater] = await Promise.all([openCredentials(), startUpdates()]);
  return { startShell: () => new Promise(ready => phone.start(ready)) };
}
