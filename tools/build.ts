import { resolve } from 'node:path';
import { build } from 'vite';
import { TARGET } from './oldest.ts';
import { writeManifest } from './release.ts';

/** Builds the game into dist/ or another folder. Any static web server can host it, under any path. */
const outDir = resolve(process.argv[2] ?? 'dist');

await build({ logLevel: 'warn', build: { outDir } });
await build({
  configFile: false,
  logLevel: 'warn',
  build: {
    outDir,
    emptyOutDir: false,
    target: TARGET,
    copyPublicDir: false,
    lib: { entry: 'client/platform/update/worker.ts', formats: ['es'], fileName: () => 'worker.js' },
  },
});

writeManifest(outDir);
