import { createHash } from 'node:crypto';
import { cpSync, existsSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Manifest } from '#platform/update/manifest';
import project from '../package.json' with { type: 'json' };

/** Files that no update may replace, since they put updates in place. */
const FIXED = /^(index\.html|boot\.js|worker\.js|project\.manifest|code\/(platform|rolldown-runtime)\.js)$/;
/** The part of the app that the packages call. */
const PLATFORM = 'code/platform.js';

/** Lists a build's files. Its version ends in the time, so a later build outranks every earlier one, app or update. */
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
  // the addresses of newer versions come from the server's answer
  const addresses = { packageUrl: '', remoteManifestUrl: '', remoteVersionUrl: '' };
  const manifest = { ...addresses, version: `${project.version}.${Date.now()}`, assets, searchPaths: [] };
  writeFileSync(join(folder, 'project.manifest'), JSON.stringify(manifest));
  return manifest;
}

/** Lays a build into the server's folder as the newest version for those who run `app`. Answers that version. */
export function publish(build: string, app: string, serverFolder: string): string {
  const inApp = join(app, PLATFORM);
  if (existsSync(inApp) && !readFileSync(inApp).equals(readFileSync(join(build, PLATFORM))))
    throw new Error('the platform has changed, which takes a new app: npm run build');
  const target = join(serverFolder, 'updates');
  rmSync(target, { recursive: true, force: true });
  cpSync(build, target, { recursive: true });
  const { assets, ...version } = writeManifest(target);
  // written last, since this file announces the version
  writeFileSync(join(target, 'version.manifest'), JSON.stringify(version));
  return version.version;
}
