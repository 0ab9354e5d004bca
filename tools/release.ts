import { createHash } from 'node:crypto';
import { cpSync, existsSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Manifest } from '#platform/update/manifest';
import project from '../package.json' with { type: 'json' };

/** Files that updates can't replace, because they install the updates. */
const FIXED = /^(index\.html|boot\.js|worker\.js|project\.manifest|code\/(platform|rolldown-runtime)\.js)$/;
/** The part of the app that the game's packages use. */
const PLATFORM = 'code/platform.js';

/** Writes the manifest of a build. The version ends with the time, so that a later build is always newer. */
export function writeManifest(folder: string): Manifest {
  const files = readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter(entry => entry.isFile())
    .map(entry =>
      join(entry.parentPath, entry.name)
        .slice(folder.length + 1)
        .replaceAll('\\', '/'),
    )
    .filter(path => !FIXED.test(path))
    .sort();
  const assets = Object.fromEntries(
    files.map(path => {
      const bytes = readFileSync(join(folder, path));
      return [path, { size: bytes.length, sha256: createHash('sha256').update(bytes).digest('hex') }];
    }),
  );
  // the server's response contains the URLs of newer versions
  const addresses = { packageUrl: '', remoteManifestUrl: '', remoteVersionUrl: '' };
  const manifest = { ...addresses, version: `${project.version}.${Date.now()}`, assets, searchPaths: [] };
  writeFileSync(join(folder, 'project.manifest'), JSON.stringify(manifest));
  return manifest;
}

/** Publishes a build as an update for `app`. Returns the version. */
export function publish(build: string, app: string, serverFolder: string): string {
  const inApp = join(app, PLATFORM);
  if (existsSync(inApp) && !readFileSync(inApp).equals(readFileSync(join(build, PLATFORM))))
    throw new Error('client/platform has changed, which needs a new app: npm run build');
  const target = join(serverFolder, 'updates');
  rmSync(target, { recursive: true, force: true });
  cpSync(build, target, { recursive: true });
  const { assets, ...version } = writeManifest(target);
  // this file announces the version, so it must be written last
  writeFileSync(join(target, 'version.manifest'), JSON.stringify(version));
  return version.version;
}
