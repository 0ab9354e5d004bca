import packed from '@sparticuz/chromium';
import { type Browser, chromium } from 'playwright-core';

/** Starts a headless browser with software WebGL: the one from `CHROMIUM_PATH`, or else the one from npm. */
export async function openBrowser(...more: string[]): Promise<Browser> {
  const executablePath = process.env.CHROMIUM_PATH || (await packed.executablePath());
  return chromium.launch({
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
}
