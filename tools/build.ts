import { join, resolve } from 'node:path';
import { build } from 'vite';
import { TARGET } from './oldest.ts';
import { nameScripts, replaceBuild, writeManifest } from './release.ts';

/** Builds the game into dist/ or another folder. Any static web server can host it, under any path. */
const site = resolve(process.argv[2] ?? 'dist');
// players may load the last build from the folder until the new one is complete
const outDir = join(site, '.new');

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

nameScripts(outDir);
writeManifest(outDir);
replaceBuild(outDir, site);
