/** The service worker. It serves the game's files from downloaded updates, or else from the network. */
import { type Asset, isLasting, nameOf } from './manifest.ts';
import { type Order, openFolders, Vault } from './vault.ts';

interface FetchEvent extends ExtendableEvent {
  request: Request;
  /** The page that asks. Empty if the request loads a page. */
  clientId: string;
  respondWith(answer: Promise<Response>): void;
}
interface ExtendableEvent extends Event {
  waitUntil(work: Promise<unknown>): void;
}
interface Scope {
  registration: { scope: string };
  clients: { claim(): Promise<void>; matchAll(): Promise<readonly { id: string }[]> };
  skipWaiting(): Promise<void>;
  addEventListener(type: 'install' | 'activate', listener: (event: ExtendableEvent) => void): void;
  addEventListener(type: 'fetch', listener: (event: FetchEvent) => void): void;
  addEventListener(type: 'message', listener: (event: MessageEvent & ExtendableEvent) => void): void;
}
const worker = self as unknown as Scope;

interface Files {
  find: Awaited<ReturnType<typeof openFolders>>;
  scripts?: string;
  /** The app's own files. Unknown until the first page has sent them. */
  own?: Order['own'];
}

async function open(page: string, sent?: Order): Promise<Files> {
  try {
    const vault = await Vault.open();
    const order = sent ?? (await vault.order(page));
    return { find: await openFolders(vault, order), scripts: order.scripts, own: order.own };
  } catch {
    return { find: async () => undefined };
  }
}
/**
 * The files of each open page. An update that another tab installs doesn't fit what a page has already loaded. Browsers stop idle
 * workers, so these have to be read from the vault again.
 */
const known = new Map<string, Promise<Files>>();

function filesOf(page: string): Promise<Files> {
  const files = known.get(page) ?? open(page);
  known.set(page, files);
  return files;
}

/** Addresses of requests that have no response yet. */
const awaited = new Set<string>();

/** The page can't abort a request of the worker, and the browser's cache lets the next one for this file wait for it. */
async function fromNetwork(request: Request, how: RequestInit = {}): Promise<Response> {
  const { url } = request;
  const free: RequestInit = awaited.has(url) ? { cache: 'reload' } : {};
  awaited.add(url);
  try {
    return await fetch(request, { ...how, ...free });
  } finally {
    awaited.delete(url);
  }
}

/** Uses the browser's copy only if it has this checksum. */
async function sameFile(request: Request, { sha256 }: Asset): Promise<Response> {
  const digest = btoa(sha256.replace(/../g, byte => String.fromCharCode(Number.parseInt(byte, 16))));
  try {
    return await fromNetwork(request, { cache: 'force-cache', integrity: `sha256-${digest}` });
  } catch {
    return fromNetwork(request, { cache: 'no-cache' });
  }
}

/** Milliseconds until the browser's copy is used instead. */
const PATIENCE = 5000;

/** Asks the server whether the browser's copy is still current. On a bad connection, the game can start with the copy. */
async function currentFile(request: Request): Promise<Response> {
  const isAwaited = awaited.has(request.url);
  const copy = isAwaited ? null : await fetch(request, { cache: 'only-if-cached', mode: 'same-origin' }).catch(() => null);
  if (!copy) return fromNetwork(request, { cache: 'no-cache' });
  // a request without a response would also keep its connection
  const late = new AbortController();
  const timer = setTimeout(() => late.abort(), PATIENCE);
  try {
    return await fromNetwork(request, { cache: 'no-cache', signal: late.signal });
  } catch {
    return copy;
  } finally {
    clearTimeout(timer);
  }
}

/** Without this header, the page would take the file from its memory at the next start, and not ask the worker. */
function askAgain(answer: Response): Response {
  const { ok, status, statusText, body } = answer;
  if (!ok || /no-cache|no-store/.test(answer.headers.get('Cache-Control') ?? '')) return answer;
  const headers = new Headers(answer.headers);
  headers.set('Cache-Control', 'no-cache');
  return new Response(body, { status, statusText, headers });
}

worker.addEventListener('install', event => event.waitUntil(worker.skipWaiting()));
worker.addEventListener('activate', event => event.waitUntil(worker.clients.claim()));

/** At each start, the page sends its search paths and waits for the reply. */
worker.addEventListener('message', event => {
  const take = async () => {
    const { id } = event.source as unknown as { id: string };
    const vault = await Vault.open();
    const order: Order = { ...event.data, updates: [...(await vault.manifests())] };
    const files = open(id, order);
    known.set('', files).set(id, files);
    await files;
    // After a forced reload, the page has no worker yet.
    await worker.clients.claim();
    event.ports[0].postMessage('taken');
    await vault.putOrder(order, id);
    const pages = await worker.clients.matchAll();
    await vault.keepOrders(pages.map(page => page.id));
    // another open page may still load files of an earlier update
    if (pages.length < 2) await vault.sweep();
  };
  event.waitUntil(take());
});

/** Whether this worker has loaded the page, so that its other files must be current, too. */
let hasLoadedPage = false;

async function load({ request, clientId }: FetchEvent, path: string): Promise<Response> {
  const { find, scripts, own } = await filesOf(clientId);
  const isPage = request.mode === 'navigate';
  hasLoadedPage ||= isPage;
  const isScript = nameOf(path) !== path;
  // the page of a new build asks for its first scripts before it has sent its order, and may never send one
  const isOfOtherBuild = isScript && !path.startsWith(`${scripts}/`);
  const updated = isPage || isOfOtherBuild ? undefined : await find(nameOf(path));
  if (updated) return updated;
  // updates replace scripts under the same address, so each start has to ask the worker for them, but not the server
  if (isScript) return askAgain(await fromNetwork(request));
  // a game server on the same site answers requests that must not be stored
  if (isLasting(path) || request.cache === 'no-store') return fromNetwork(request);
  // a page that was loaded without this worker, perhaps from old copies, needs the files that belong to it
  if (!own && !hasLoadedPage) return askAgain(await fromNetwork(request));
  return askAgain(await (own && Object.hasOwn(own, path) ? sameFile(request, own[path]) : currentFile(request)));
}

worker.addEventListener('fetch', event => {
  const { request } = event;
  const address = request.url.replace(/[?#].*$/, '');
  const { scope } = worker.registration;
  if (request.method !== 'GET' || !address.startsWith(scope)) return;
  event.respondWith(load(event, decodeURIComponent(address.slice(scope.length))));
});
