import { parseJson, toJson } from '../codecs.ts';
import { download } from '../download.ts';
import { log } from '../log.ts';
import { settings } from '../settings.ts';
import { store } from '../store.ts';
import { files, shelf } from './files.ts';
import { MANIFEST_NAME, type Updater } from './manager.ts';
import { parseManifest } from './manifest.ts';
import { vaultUpdater } from './updater.ts';
import { type Order, Vault } from './vault.ts';

/** Key of the stored search paths. */
const LIST = 'HotUpdateSearchPaths';

/** Loads stored updates and starts the service worker that serves them. Returns null if the browser doesn't support it. */
export async function startUpdates(): Promise<Updater | null> {
  const workers = navigator.serviceWorker as ServiceWorkerContainer | undefined;
  if (!workers) return null;
  if (!settings.worker) {
    // A service worker of an earlier build would continue to serve its old files.
    for (const old of await workers.getRegistrations()) await old.unregister();
    return null;
  }
  try {
    const own = await download(settings.manifest, { cache: 'no-cache' });
    const vault = await Vault.open();
    await readFolders(vault, await own.text());
    await workers.register(settings.worker, { type: 'module', updateViaCache: 'none' });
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

/** Loads the stored manifests. Updates that are older than the app are deleted. */
export async function readFolders(vault: Vault, ownManifest: string): Promise<void> {
  const own = version(ownManifest);
  if (own !== null) shelf.texts.set(settings.manifest, ownManifest);
  let searchPaths = listOf(store.get(LIST));
  for (const [folder, text] of await vault.manifests()) {
    const stored = version(text);
    if (stored !== null && (own === null || compare(own, stored) <= 0)) {
      shelf.texts.set(folder + MANIFEST_NAME, text);
      continue;
    }
    await vault.dropManifest(folder);
    searchPaths = searchPaths.filter(path => !path.startsWith(folder));
    store.set(LIST, toJson(searchPaths));
  }
  files.searchPaths = searchPaths;
  await vault.sweep();
}

function version(manifest: string): string | null {
  try {
    return parseManifest(manifest).version;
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

/** Paths of the files that start the game: the page's scripts with their static imports, the worker and the manifest. */
function startFiles(scope: string): string[] {
  const scripts = [...document.querySelectorAll<HTMLScriptElement>('script[src]')].map(script => script.src);
  const imports = [...document.querySelectorAll<HTMLLinkElement>('link[rel=modulepreload]')].map(link => link.href);
  const own = [settings.worker, settings.manifest].map(address => new URL(address, document.baseURI).href);
  return [...scripts, ...imports, ...own].filter(file => file.startsWith(scope)).map(file => file.slice(scope.length));
}

const PATIENCE = 3000;

/** Resolves when the service worker uses these folders, or after a timeout. */
function handOver(workers: ServiceWorkerContainer, searchPaths: string[]): Promise<void> {
  const handed = async () => {
    const { active, scope } = await workers.ready;
    const { port1, port2 } = new MessageChannel();
    const taken = new Promise(resolve => (port1.onmessage = resolve));
    active?.postMessage({ searchPaths, fixed: startFiles(scope) } satisfies Order, [port2]);
    await taken;
    if (!workers.controller) await new Promise(resolve => workers.addEventListener('controllerchange', resolve, { once: true }));
  };
  const late = new Promise<void>(resolve =>
    setTimeout(() => {
      if (!workers.controller) log('update.handOver: the service worker does not answer');
      resolve();
    }, PATIENCE),
  );
  return Promise.race([handed(), late]);
}
