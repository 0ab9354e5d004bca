import { statfsSync } from 'node:fs';
import packed from '@sparticuz/chromium';
import { type Browser, chromium, type Page } from 'playwright-core';

/** After this number of seconds, a test gives up waiting. This is only for pages that hang: a busy machine can be slow. */
export const PATIENCE = 120;

/** Where browsers keep the memory that their processes share. In containers, it is often too small: many screenshots need 5 GB. */
const SHARED = '/dev/shm';
const NEEDED = 6 * 2 ** 30;

function hasSharedMemory(): boolean {
  try {
    const { bavail, bsize } = statfsSync(SHARED);
    return bavail * bsize > NEEDED;
  } catch {
    return false;
  }
}

/** Starts a headless browser with software WebGL: the one from `CHROMIUM_PATH`, or else the one from npm. */
export async function openBrowser(...more: string[]): Promise<Browser> {
  const executablePath = process.env.CHROMIUM_PATH || (await packed.executablePath());
  const browser = await chromium.launch({
    executablePath,
    // Playwright's default keeps the shared memory on the disk. While that is busy, pages take many seconds to start.
    ignoreDefaultArgs: hasSharedMemory() ? ['--disable-dev-shm-usage'] : [],
    args: [
      '--use-gl=angle',
      '--use-angle=swiftshader',
      '--enable-unsafe-swiftshader',
      '--ignore-gpu-blocklist',
      '--disable-background-networking',
      '--disable-component-update',
      // a proxy in the environment doesn't know the host names of our tests
      '--proxy-server=direct://',
      '--autoplay-policy=no-user-gesture-required',
      ...more,
    ],
  });
  browser.on('context', context => {
    context.setDefaultTimeout(PATIENCE * 1000);
    // tsx adds calls of this function to the functions that our scripts pass to a page
    context.addInitScript('globalThis.__name = made => made');
    // Drawn in software, the moving launch picture keeps several processors busy, and the browser's other pages wait for it.
    // The call fails for a page that closes at once.
    context.on('page', page => page.emulateMedia({ reducedMotion: 'reduce' }).catch(() => {}));
  });
  return browser;
}

/**
 * Presses the browser's own back button, here the one of a mouse. It skips history entries that a page has added without a touch.
 * `history.back()` doesn't, and scripts of Playwright count as touches.
 */
export async function pressBack(page: Page): Promise<void> {
  const browser = await page.context().newCDPSession(page);
  await browser.send('Input.dispatchMouseEvent', { type: 'mouseReleased', button: 'back', x: 1, y: 1 });
}
