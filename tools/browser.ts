import { statfsSync } from 'node:fs';
import packed from '@sparticuz/chromium';
import { type Browser, chromium, type LaunchOptions } from 'playwright-core';

/** Linux has a folder in memory. It is often too small: a browser that takes many screenshots needs up to 5 GB. */
const MEMORY = '/dev/shm';
const NEEDED = 6 * 2 ** 30;

function hasMemoryFolder(): boolean {
  try {
    const { bavail, bsize } = statfsSync(MEMORY);
    return bavail * bsize > NEEDED;
  } catch {
    return false;
  }
}

/**
 * Keeps the browser's temporary files in memory if possible: its profile and what its processes share. Otherwise it waits for
 * the disk, and on a busy one a page then takes many seconds to start.
 */
async function launch(options: LaunchOptions): Promise<Browser> {
  const { TMPDIR } = process.env;
  if (hasMemoryFolder()) process.env.TMPDIR = MEMORY;
  try {
    return await chromium.launch(options);
  } finally {
    if (TMPDIR === undefined) delete process.env.TMPDIR;
    else process.env.TMPDIR = TMPDIR;
  }
}

/** Starts a headless browser with software WebGL: the one from `CHROMIUM_PATH`, or else the one from npm. */
export async function openBrowser(...more: string[]): Promise<Browser> {
  const executablePath = process.env.CHROMIUM_PATH || (await packed.executablePath());
  const browser = await launch({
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
