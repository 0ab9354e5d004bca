import packed from '@sparticuz/chromium';

/** Unpacks the browser before the tests, because several of them open it at the same time. */
export default async function unpackBrowser(): Promise<void> {
  if (!process.env.CHROMIUM_PATH) await packed.executablePath();
}
