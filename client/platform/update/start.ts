import { parseJson, toJson } from '../codecs.ts';
import { download } from '../download.ts';
import { log } from '../log.ts';
import { settings } from '../settings.ts';
import { store } from '../store.ts';
import { surroundings } from '../surroundings.ts';
import { files, shelf } from './files.ts';
import { MANIFEST_NAME, type Updater } from './manager.ts';
import { type Asset, type Manifest, nameOf, parseManifest, searchPathsIn } from './manifest.ts';
import { vaultUpdater } from './updater.ts';
import { type Order, Vault } from './vault.ts';

/** Key of the stored search paths. */
const LIST = 'HotUpdateSearchPaths';

/** False on the first visit: there is neither a service worker nor a stored update, so all scripts come from the app. */
export async function canHaveUpdates(): Promise<boolean> {
  const workers = navigator.serviceWorker as ServiceWorkerContainer | undefined;
  if (!workers) return false;
  return Boolean(workers.controller) || Vault.exists().catch(() => false);
}

/** Loads stored updates and starts the service worker that serves them. Returns null if the browser doesn't support it. */
export async function startUpdates(): Promise<Updater | null> {
  const workers = navigator.serviceWorker as ServiceWorkerContainer | undefined;
  if (!workers) return null;
  if (!settings.worker) {
    // A service worker of an earlier build would continue to serve its old files.
    for (const old of await workers.getRegistrations()) await old.unregister();
    return null;
  }
  if (navigator.vendor.startsWith('Apple')) addEventListener('pagehide', forgetScripts);
  try {
    // with the folder's name, the browser can't use its copy of another build's manifest
    const own = await download(`${settings.manifest}?${scriptFolder()}`, { cache: 'no-cache' });
    const vault = await Vault.open();
    await readFolders(vault, await own.text());
    const registered = workers.register(settings.worker, { type: 'module', updateViaCache: 'none' });
    // on a bad connection, the browser may still be looking for a new worker since the last start
    if (workers.controller)
      await Promise.race([registered.then(takeOver).catch(error => log(`update.start: ${error.message}`)), late()]);
    else await Promise.race([registered, late()]);
    const handed = handOver(workers, files.searchPaths);
    // On the first visit there are no updates, so the game doesn't have to wait for the worker.
    if (workers.controller || files.searchPaths.length > 0) await handed;
    const fetchNewer = async (address: string): Promise<ArrayBuffer> =>
      (await download(address, { credentials: 'omit', cache: 'no-store' })).arrayBuffer();
    return vaultUpdater(vault, fetchNewer, location.href);
  } catch (error) {
    log(`update.start: ${(error as Error).message}`);
    return null;
  }
}

/**
 * Loads the stored manifests. An update is only used if each of its files is stored or is the same in the app, because the
 * app may have changed since the download.
 */
export async function readFolders(vault: Vault, ownManifest: string): Promise<void> {
  const own = parsed(ownManifest);
  if (own) shelf.texts.set(settings.manifest, ownManifest);
  const isOld = (update: Manifest | null): boolean => !update || (own !== null && compare(own.version, update.version) > 0);
  for (const [folder, text] of await vault.manifests('coming'))
    if (isOld(parsed(text))) await vault.dropManifest(folder, 'coming');

  let searchPaths = listOf(store.get(LIST));
  const manifests = await vault.manifests();
  const stored = await vault.files();
  const isThere = ([path, { sha256 }]: [string, Asset]): boolean =>
    stored.has(sha256) || own === null || own.assets[path]?.sha256 === sha256;
  for (const [folder, text] of manifests) {
    const update = parsed(text);
    if (update && !isOld(update) && Object.entries(update.assets).every(isThere)) {
      shelf.texts.set(folder + MANIFEST_NAME, text);
      // the list is lost if the browser's storage was full
      if (!searchPaths.includes(folder)) searchPaths = [...searchPathsIn(folder, update), ...searchPaths];
      continue;
    }
    if (isOld(update)) await vault.dropManifest(folder);
    else await vault.setAside(folder, text);
    searchPaths = searchPaths.filter(path => !path.startsWith(folder));
    store.set(LIST, toJson(searchPaths));
  }
  files.searchPaths = searchPaths;
}

/** After a failed start, the next one uses the app's own files and can find a better update. */
export async function setUpdatesAside(): Promise<void> {
  // without a network, the updates are not at fault
  if (!surroundings.updater || !(await surroundings.site?.answers())) return;
  const vault = await Vault.open();
  for (const [folder, text] of await vault.manifests()) await vault.setAside(folder, text);
}

function parsed(manifest: string): Manifest | null {
  try {
    return parseManifest(manifest);
  } catch {
    return null;
  }
}

function listOf(text: string | null): string[] {
  try {
    const list = parseJson(text ?? '[]');
    return Array.isArray(list) ? list.filter(path => typeof path === 'string') : [];
  } catch {
    return [];
  }
}

/** Compares version numbers such as "1.2". Missing parts are 0. */
function compare(a: string, b: string): number {
  const [left, right] = [a, b].map(text => text.split('.').map(Number));
  for (let i = 0; i < Math.max(left.length, right.length); i++) {
    const difference = (left[i] ?? 0) - (right[i] ?? 0);
    if (difference) return difference;
  }
  return 0;
}

/** Name of the folder with the page's scripts. It contains the checksum of the build. */
const scriptFolder = (): string => document.querySelector<HTMLScriptElement>('script[type=module]')!.src.split('/').at(-2)!;

/** Names of the files that start the game: the page's scripts with their static imports, the worker and the manifest. */
function startFiles(scope: string): string[] {
  const scripts = [...document.querySelectorAll<HTMLScriptElement>('script[src]')].map(script => script.src);
  const imports = [...document.querySelectorAll<HTMLLinkElement>('link[rel=modulepreload]')].map(link => link.href);
  const own = [settings.worker, settings.manifest].map(address => new URL(address, document.baseURI).href);
  return [...scripts, ...imports, ...own].filter(file => file.startsWith(scope)).map(file => nameOf(file.slice(scope.length)));
}

/**
 * Safari keeps preloaded scripts in memory and would use them at the next start, although an update has replaced them, perhaps in
 * another tab. Any other request for a script ends that, even if it is aborted.
 */
function forgetScripts(): void {
  const forgotten = new AbortController();
  for (const { href } of document.querySelectorAll<HTMLLinkElement>('link[rel=modulepreload]'))
    fetch(href, { signal: forgotten.signal }).catch(() => {});
  forgotten.abort();
}

const PATIENCE = 3000;
const late = (): Promise<void> => new Promise(resolve => setTimeout(resolve, PATIENCE));

/**
 * Lets a new service worker replace the old one while the page loads nothing. Otherwise it waits for the next pause, which may
 * be a reload, and then the browser never answers the reload.
 */
async function takeOver(registration: ServiceWorkerRegistration): Promise<void> {
  await registration.update();
  const next = registration.installing ?? registration.waiting;
  if (next)
    await new Promise<void>(resolve =>
      next.addEventListener('statechange', () => /^(activated|redundant)$/.test(next.state) && resolve()),
    );
}

/** Resolves when the service worker uses these folders, or after a timeout. */
function handOver(workers: ServiceWorkerContainer, searchPaths: string[]): Promise<void> {
  const handed = async () => {
    const { active, scope } = await workers.ready;
    const { port1, port2 } = new MessageChannel();
    const taken = new Promise(resolve => (port1.onmessage = resolve));
    const own = parsed(files.readText(settings.manifest))?.assets;
    active?.postMessage({ searchPaths, scripts: scriptFolder(), fixed: startFiles(scope), own } satisfies Order, [port2]);
    await taken;
    if (!workers.controller) await new Promise(resolve => workers.addEventListener('controllerchange', resolve, { once: true }));
  };
  const tooLate = async () => {
    await late();
    if (!workers.controller) log('update.handOver: the service worker does not answer');
  };
  return Promise.race([handed(), tooLate()]);
}
