import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { basename, join, resolve } from 'node:path';
import { createServer } from 'vite';
import { expect, onTestFinished, test, vi } from 'vitest';
import { FREE_PORT } from './port.ts';

const SECRET = 'a phone number';

test.each(['.', 'client'])('the development server never sends files of a store in %s/', async parent => {
  const folder = mkdtempSync(resolve(parent, 'store-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  vi.stubEnv('DATA', join(folder, 'my(1).db'));
  onTestFinished(() => void vi.unstubAllEnvs());
  const page = await createServer({
    logLevel: 'silent',
    optimizeDeps: { noDiscovery: true },
    server: { port: FREE_PORT, hmr: false, watch: null },
  });
  onTestFinished(() => page.close());
  await page.listen();

  const served: string[] = [];
  for (const file of ['my(1).db', 'my(1).db-wal', 'my(1).db-shm', 'my(1).db.backup']) {
    writeFileSync(join(folder, file), SECRET);
    for (const path of [`@fs${folder}/${file}`, `@fs${folder}/%6Dy${file.slice(2)}`, `${basename(folder)}/${file}`])
      for (const query of ['', '?raw', '?import&raw', '?import&url&inline']) {
        const text = await (await fetch(`${page.resolvedUrls!.local[0]}${path}${query}`)).text();
        if (text.includes(SECRET) || text.includes(btoa(SECRET))) served.push(path + query);
      }
  }
  expect(served).toEqual([]);
});
