import { createHash } from 'node:crypto';
import { cpSync, existsSync, mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join, relative } from 'node:path';
import { isLasting, type Manifest, nameOf } from '#platform/update/manifest';
import project from '../package.json' with { type: 'json' };
import { rename } from './rename.ts';

/** Names of files that updates can't replace, because they install the updates. */
const FIXED = /^(index\.html|worker\.js|project\.manifest|code\/(boot|platform|rolldown-runtime)\.js)$/;
const PAGE = 'index.html';
const MANIFEST = 'project.manifest';

const sha256 = (bytes: Buffer | string): string => createHash('sha256').update(bytes).digest('hex');

/** Paths of all files in a folder, sorted. */
const filesIn = (folder: string): string[] =>
  readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter(entry => entry.isFile())
    .map(entry => relative(folder, join(entry.parentPath, entry.name)).replaceAll('\\', '/'))
    .sort();

const assetsOf = (folder: string): Manifest['assets'] => JSON.parse(readFileSync(join(folder, MANIFEST), 'utf8')).assets;

/** The folder with the scripts of a build, as its page names it. */
export const scriptsOf = (build: string): string =>
  readFileSync(join(build, PAGE), 'utf8').match(/\bcode(-[\da-f]+)?(?=\/)/)?.[0] ?? 'code';

/** Adds a checksum of all scripts to the name of their folder. The scripts only name each other by relative paths. */
export function nameScripts(build: string): void {
  const code = join(build, 'code');
  const sums = filesIn(code).map(file => `${file} ${sha256(readFileSync(join(code, file)))}`);
  const named = `code-${sha256(sums.join('\n')).slice(0, 12)}`;
  rename(code, join(build, named));
  const page = join(build, PAGE);
  writeFileSync(page, readFileSync(page, 'utf8').replaceAll('./code/', `./${named}/`));
}

/** Writes the manifest of a build. The version ends with the time, so that a later build is always newer. */
export function writeManifest(folder: string): Manifest {
  const files = filesIn(folder).filter(path => !FIXED.test(nameOf(path)));
  const assets = Object.fromEntries(
    files.map(path => {
      const bytes = readFileSync(join(folder, path));
      return [nameOf(path), { size: bytes.length, sha256: sha256(bytes) }];
    }),
  );
  // the server's response contains the URLs of newer versions
  const addresses = { packageUrl: '', remoteManifestUrl: '', remoteVersionUrl: '' };
  const manifest = { ...addresses, version: `${project.version}.${Date.now()}`, assets, searchPaths: [] };
  writeFileSync(join(folder, MANIFEST), JSON.stringify(manifest));
  return manifest;
}

/**
 * Moves a build to the folder from which players load the game. Open pages still need files of the build before it, so those
 * with a checksum in their path stay until the next time.
 */
export function replaceBuild(build: string, site: string): void {
  const isThere = existsSync(join(site, PAGE)) && existsSync(join(site, MANIFEST));
  const last = isThere ? { scripts: scriptsOf(site), assets: assetsOf(site) } : { scripts: '', assets: {} };
  const files = new Set(filesIn(build));
  // the page comes last, when everything that it names is there
  for (const path of [...[...files].filter(path => path !== PAGE), PAGE]) {
    mkdirSync(dirname(join(site, path)), { recursive: true });
    rename(join(build, path), join(site, path));
  }
  rmSync(build, { recursive: true });
  for (const path of filesIn(site)) {
    const [top] = path.split('/');
    const stays = isLasting(path) && (top === last.scripts || Object.hasOwn(last.assets, path));
    if (!files.has(path) && !stays) rmSync(join(site, isLasting(`${top}/`) ? top : path), { recursive: true, force: true });
  }
}

/** Publishes a build as an update for `app`. Returns the version. */
export function publish(build: string, app: string, serverFolder: string): string {
  // the part of the app that the game's packages use
  const platformOf = (folder: string) => readFileSync(join(folder, scriptsOf(folder), 'platform.js'));
  if (existsSync(join(app, PAGE)) && !platformOf(app).equals(platformOf(build)))
    throw new Error('client/platform has changed, which needs a new app: npm run build');
  const target = join(serverFolder, 'updates');
  rmSync(target, { recursive: true, force: true });
  for (const name of Object.keys(assetsOf(build)))
    cpSync(join(build, name.replace(/^code(?=\/)/, scriptsOf(build))), join(target, name));
  const { assets, ...version } = writeManifest(target);
  // this file announces the version, so it must be written last
  writeFileSync(join(target, 'version.manifest'), JSON.stringify(version));
  return version.version;
}
