/*
 * Drives updates from the check to the next start against an in-memory cache and a `server` object
 * that maps addresses to texts. Before each test, the updater gets a fresh vault and a download
 * function that reads `server` and notes each address in `asked`. `serve` publishes a version,
 * `run` lets a manager work on it until its last event, and the tests then look at the events, at
 * `asked` and at what the vault finds. Installed files can be found once a search order is stored
 * and the folders are opened again.
 */
import { beforeEach, expect, test } from 'vitest';
import { sha256, toJson } from '../codecs.ts';
import { log } from '../log.ts';
import { settings } from '../settings.ts';
import { store } from '../store.ts';
import { install, surroundings } from '../surroundings.ts';
import { files, shelf } from './files.ts';
import { type UpdateEvent, UpdateManager } from './manager.ts';
import { parseManifest, updateAddress } from './manifest.ts';
import { readFolders } from './start.ts';
import { vaultUpdater } from './updater.ts';
import { openFolders, Vault } from './vault.ts';

log.write = () => {};

/** A fake of the browser's cache with the functions that the vault uses. */
function memoryCache(): Cache {
  const kept = new Map<string, Response>();
  const part: Partial<Cache> = {
    // A response's body can be read only once, so each match gets a clone and the kept one stays
    // readable.
    match: async key => kept.get(String(key))?.clone(),
    put: async (key, response) => void kept.set(String(key), response),
    delete: async key => kept.delete(String(key)),
    keys: async () => [...kept.keys()].map(url => new Request(url)),
  };
  return part as Cache;
}

const bytes = (text: string) => new TextEncoder().encode(text);
const FOLDER = 'storage/remote/';
const PAGE = 'http://localhost:8080/';

/** Creates a manifest for these files. Their package is at "//localhost:1/v". */
async function manifestOf(version: string, contents: Record<string, string>): Promise<string> {
  const assets: Record<string, object> = {};
  for (const [path, text] of Object.entries(contents))
    assets[path] = { size: bytes(text).length, sha256: await sha256(bytes(text)) };
  // Without a protocol, the address takes the one of PAGE, which is why `server` has keys with
  // `http:`.
  const root = '//localhost:1';
  return toJson({
    packageUrl: `${root}/v`,
    remoteManifestUrl: `${root}/full`,
    remoteVersionUrl: `${root}/version`,
    version,
    assets,
    searchPaths: [],
  });
}

let vault: Vault;
let server: Record<string, string> = {};
let asked: string[] = [];
const older = (a: string, b: string) => Number(a) - Number(b);

beforeEach(() => {
  vault = new Vault(memoryCache());
  server = {};
  asked = [];
  shelf.texts.clear();
  const download = async (address: string) => {
    asked.push(address);
    if (server[address] === undefined) throw new Error('status 404');
    return bytes(server[address]).buffer as ArrayBuffer;
  };
  install({ updater: vaultUpdater(vault, download, PAGE) });
});

const serve = async (version: string, contents: Record<string, string>) => {
  server['http://localhost:1/full'] = await manifestOf(version, contents);
  server['http://localhost:1/version'] = toJson({ version });
  // Paths aren't escaped here, so a file with a space in its name needs a second entry under the
  // address that is really asked for.
  for (const [path, text] of Object.entries(contents)) server[`http://localhost:1/v/${path}`] = text;
};

/** Runs a check or an update until its last event. */
const run = (work: 'check' | 'update', local: string, accept = (_path: string) => true) => {
  const manager = new UpdateManager('', FOLDER, older, accept);
  manager.loadLocalManifest(local, FOLDER);
  const events: UpdateEvent[] = [];
  return new Promise<{ manager: UpdateManager; events: UpdateEvent[]; last: string }>(resolve => {
    manager.setHandler(event => {
      events.push(event);
      // Progress and file errors can be followed by more events; whichever other kind comes first
      // settles the promise.
      if (event.kind !== 'progress' && event.kind !== 'fileError') resolve({ manager, events, last: event.kind });
    });
    manager[work]();
  });
};

test('an update downloads only changed files, and is used from the next start on', async () => {
  const local = await manifestOf('1', { 'fish.js': 'old', 'same.png': 'same', 'map/a b.json': '1' });
  // `fish.js` (3 bytes) and `map/a b.json` (2 bytes) differ from the local manifest, which makes
  // the total of 5 below.
  await serve('2', { 'fish.js': 'new', 'same.png': 'same', 'map/a b.json': '22' });
  server['http://localhost:1/v/map/a%20b.json'] = '22';
  expect((await run('check', local)).last).toBe('newVersion');
  asked = [];

  // Accepts a file only if its checksum can already be looked up, so the updater has to record it
  // before it asks.
  const { manager, events } = await run('update', local, path => files.checksum(path) !== '');
  expect(asked.sort()).toEqual([
    'http://localhost:1/full',
    'http://localhost:1/v/fish.js',
    'http://localhost:1/v/map/a%20b.json',
  ]);
  expect(events.at(-2)).toMatchObject({
    kind: 'progress',
    bytes: { done: 5, total: 5, fraction: 1 },
    files: { done: 2, total: 2 },
  });
  expect(manager.localManifest).toEqual({ loaded: true, searchPaths: [FOLDER] });

  // No order is stored yet, so the search has no folders although the manifest is in place.
  const notYet = await openFolders(vault);
  expect(await notYet('fish.js')).toBeUndefined();
  await vault.putOrder({ searchPaths: [FOLDER], fixed: [] });
  const find = await openFolders(vault);
  const script = await find('fish.js');
  expect([await script?.text(), script?.headers.get('Content-Type')]).toEqual(['new', 'text/javascript']);
  // `same.png` is in the manifest but was never downloaded, so the search finds nothing in the
  // vault. `toString` would be found on the prototype if the lookup didn't ask for own properties.
  expect([await find('same.png'), await find('toString')]).toEqual([undefined, undefined]);
  expect((await run('check', files.readText(`${FOLDER}project.manifest`))).last).toBe('upToDate');
});

test.each<[string, () => void, (path: string) => boolean]>([
  ['missing', () => delete server['http://localhost:1/v/b.js'], () => true],
  ['damaged', () => void (server['http://localhost:1/v/b.js'] = 'evil'), () => true],
  ['rejected by the game', () => {}, path => !path.endsWith('b.js')],
])(
  'if one file is %s, nothing of the update is used, and the next attempt keeps the valid files',
  async (_name, spoil, accept) => {
    const local = await manifestOf('1', {});
    await serve('2', { 'a.js': 'a', 'b.js': 'b' });
    spoil();
    const { events, last } = await run('update', local, accept);
    expect(last).toBe('failed');
    expect(events.filter(event => event.kind === 'fileError')).toMatchObject([{ file: 'b.js' }]);
    await vault.putOrder({ searchPaths: [FOLDER], fixed: [] });
    // `a.js` is stored, but its manifest is still `coming`, which the search doesn't read.
    expect(await (await openFolders(vault))('a.js')).toBeUndefined();

    await serve('2', { 'a.js': 'a', 'b.js': 'b' });
    asked = [];
    // the game starts again, perhaps in a second tab
    await readFolders(vault, local);
    // Must spare `a.js`, which only the `coming` manifest names.
    await vault.sweep();
    expect((await run('update', local)).last).toBe('finished');
    expect(asked).toEqual(['http://localhost:1/full', 'http://localhost:1/v/b.js']);
  },
);

test('each kind of manifest error has its own event', async () => {
  const local = await manifestOf('1', {});
  expect((await run('check', local)).last).toBe('manifestDownloadFailed');
  server['http://localhost:1/full'] = '<html>';
  expect((await run('update', local)).last).toBe('manifestParseFailed');
  surroundings.updater = null;
  expect((await run('check', local)).last).toBe('noLocalManifest');
});

test.each(['../boot.js', '/boot.js', 'a//b', 'a/./b', 'https://x/y', 'a\\..\\b', ''])(
  'a manifest with the path %j is refused',
  path => {
    const text = toJson({ version: '1', assets: { [path]: { size: 1, sha256: '0'.repeat(64) } } });
    expect(() => parseManifest(text)).toThrow('outside');
    // The same text with another path passes, so the path alone caused the refusal.
    expect(() => parseManifest(text.replace(toJson(path), '"fine.js"'))).not.toThrow();
  },
);

// Null stands for a refusal. PAGE uses HTTP, so an address without a protocol becomes HTTP and
// passes only for a local host; a name that merely begins with `localhost` isn't local.
test.each([
  ['https://a.example/x', 'https://a.example/x'],
  ['//a.example/x', null],
  ['//127.0.0.1:9/x', 'http://127.0.0.1:9/x'],
  ['http://a.example/x', null],
  ['http://localhost.a.example/x', null],
  ['ftp://localhost/x', null],
  ['', null],
])('on a page without HTTPS, an update only comes from secure or local addresses: %j', (address, full) => {
  if (full) expect(updateAddress(address, PAGE)).toBe(full);
  else expect(() => updateAddress(address, PAGE)).toThrow();
});

// `a.js` is in the vault and `b.js` isn't, so the update is complete only if the app's own `b.js`
// is the same. 1.9.9 is older than 1.10 because 9 < 10, while 1.10.1 is newer and makes the update
// obsolete. With a changed `b.js`, the update leaves use, but its files stay for the next
// download.
test.each([
  ['1.9.9', 'b', 'keeps'],
  ['1.10', 'b', 'keeps'],
  ['1.10.1', 'b', 'deletes'],
  ['1.9.9', 'changed', 'completes'],
])('an app of version %s whose other file is %j %s the stored update 1.10', async (own, other, does) => {
  const isUsed = does === 'keeps';
  await vault.putManifest(FOLDER, await manifestOf('1.10', { 'a.js': 'a', 'b.js': 'b' }));
  await vault.putFile(await sha256(bytes('a')), bytes('a').buffer as ArrayBuffer);
  store.set('HotUpdateSearchPaths', toJson([FOLDER, 'other/']));
  await readFolders(vault, await manifestOf(own, { 'b.js': other }));
  await vault.sweep();
  expect(files.searchPaths).toEqual(isUsed ? [FOLDER, 'other/'] : ['other/']);
  expect(files.exists(`${FOLDER}project.manifest`)).toBe(isUsed);
  expect(await vault.has(await sha256(bytes('a')))).toBe(does !== 'deletes');
  expect(parseManifest(files.readText(settings.manifest)).version).toBe(own);
});

// This test saves no list of folders itself; the manifest that the update wrote to the vault has
// to bring the folder into the search paths.
test('an installed update is used even if the storage was too full for the list of folders', async () => {
  await serve('2', { 'a.js': 'a' });
  const local = await manifestOf('1', {});
  await run('update', local);
  await readFolders(vault, local);
  expect(files.searchPaths).toEqual([FOLDER]);
});
