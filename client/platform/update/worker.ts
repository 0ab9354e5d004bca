/** The service worker. It serves the game's files from downloaded updates, or else from the network. */
import { openFolders, Vault } from './vault.ts';

interface FetchEvent extends ExtendableEvent {
  request: Request;
  respondWith(answer: Promise<Response>): void;
}
interface ExtendableEvent extends Event {
  waitUntil(work: Promise<unknown>): void;
}
interface Scope {
  registration: { scope: string };
  clients: { claim(): Promise<void> };
  skipWaiting(): Promise<void>;
  addEventListener(type: 'install' | 'activate', listener: (event: ExtendableEvent) => void): void;
  addEventListener(type: 'fetch', listener: (event: FetchEvent) => void): void;
  addEventListener(type: 'message', listener: (event: MessageEvent & ExtendableEvent) => void): void;
}
const worker = self as unknown as Scope;

type Find = Awaited<ReturnType<typeof openFolders>>;
let folders: Promise<Find> | null = null;

/** Browsers stop idle workers, so the list of folders has to be read from the vault again. */
function open(): Promise<Find> {
  folders ??= Vault.open()
    .then(openFolders)
    .catch(() => async () => undefined);
  return folders;
}

/** Addresses of requests that have no response yet. */
const awaited = new Set<string>();

/** The page can't abort a request of the worker, and the browser's cache lets the next one for this file wait for it. */
async function fromNetwork(request: Request): Promise<Response> {
  const { url } = request;
  const how: RequestInit = awaited.has(url) ? { cache: 'reload' } : {};
  awaited.add(url);
  try {
    return await fetch(request, how);
  } finally {
    awaited.delete(url);
  }
}

worker.addEventListener('install', event => event.waitUntil(worker.skipWaiting()));
worker.addEventListener('activate', event => event.waitUntil(worker.clients.claim()));

/** At each start, the page sends its search paths and waits for the reply. */
worker.addEventListener('message', event => {
  const take = async () => {
    await (await Vault.open()).putOrder(event.data);
    folders = null;
    await open();
    // After a forced reload, the page has no worker yet.
    await worker.clients.claim();
    event.ports[0].postMessage('taken');
  };
  event.waitUntil(take());
});

worker.addEventListener('fetch', event => {
  const { request } = event;
  const address = request.url.replace(/[?#].*$/, '');
  const { scope } = worker.registration;
  if (request.method !== 'GET' || request.mode === 'navigate' || !address.startsWith(scope)) return;
  const path = decodeURIComponent(address.slice(scope.length));
  event.respondWith(open().then(async find => (await find(path)) ?? fromNetwork(request)));
});
