import packed from '@sparticuz/chromium';

/** Tests that open a browser run side by side: it has to be unpacked before the first of them. */
export default async function unpackBrowser(): Promise<void> {
  if (!process.env.CHROMIUM_PATH) await packed.executablePath();
}
