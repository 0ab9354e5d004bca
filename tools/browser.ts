import packed from '@sparticuz/chromium';
import { type Browser, chromium } from 'playwright-core';

/** A headless browser with WebGL in software: the one that CHROMIUM_PATH names, or the one that npm brought. */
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
