import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { build } from 'vite';
import project from '../package.json' with { type: 'json' };

/** The player's build: dist/ works from any static server, below any path. */
const OUT = 'dist';
/** What no update may replace, since it is what puts updates in place. */
const FIXED = /^(index\.html|boot\.js|worker\.js|project\.manifest)$/;

await build({ logLevel: 'warn' });
await build({
  configFile: false,
  logLevel: 'warn',
  build: {
    outDir: OUT,
    emptyOutDir: false,
    copyPublicDir: false,
    lib: { entry: 'client/platform/update/worker.ts', formats: ['es'], fileName: () => 'worker.js' },
  },
});

const files = readdirSync(OUT, { recursive: true, withFileTypes: true })
  .filter(entry => entry.isFile())
  .map(entry =>
    join(entry.parentPath, entry.name)
      .slice(OUT.length + 1)
      .replaceAll('\\', '/'),
  )
  .filter(path => !FIXED.test(path))
  .sort();
const assets = Object.fromEntries(
  files.map(path => {
    const bytes = readFileSync(join(OUT, path));
    return [path, { size: bytes.length, sha256: createHash('sha256').update(bytes).digest('hex') }];
  }),
);
// the addresses of newer versions come from the server's answer
const manifest = {
  packageUrl: '',
  remoteManifestUrl: '',
  remoteVersionUrl: '',
  version: project.version,
  assets,
  searchPaths: [],
};
writeFileSync(join(OUT, 'project.manifest'), JSON.stringify(manifest));
