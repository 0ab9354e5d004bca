import packed from '@sparticuz/chromium';
import { type Browser, chromium } from 'playwright-core';

/** Starts a headless browser with software WebGL: the one from `CHROMIUM_PATH`, or else the one from npm. */
export async function openBrowser(...more: string[]): Promise<Browser> {
  const executablePath = process.env.CHROMIUM_PATH || (await packed.executablePath());
  const browser = await chromium.launch({
    executablePath,
    args: [
      '--use-gl=angle',
      '--use-angle=swiftshader',
      '--enable-unsafe-swiftshader',
      '--ignore-gpu-blocklist',
      '--disable-background-networking',
      '--disable-component-update',
      '--autoplay-policy=no-user-gesture-required',
      ...more,
    ],
  });
  // tsx adds calls of this function to the functions that our scripts pass to a page
  browser.on('context', context => context.addInitScript('globalThis.__name = made => made'));
  return browser;
}
