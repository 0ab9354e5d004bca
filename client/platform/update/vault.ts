import { type Asset, type Manifest, parseManifest } from './manifest.ts';

/** Where the service worker looks for files. */
export interface Order {
  searchPaths: string[];
  /** Folder with the scripts of the page's build. The updates don't fit those of another one. */
  scripts?: string;
  /** Files that no update may replace, because they start the game and its updates. */
  fixed: string[];
  /** The files of the app. */
  own?: Record<string, Asset>;
  /** The stored updates by folder, if they may have been replaced since. */
  updates?: [folder: string, manifest: string][];
}

/** Name of the browser's cache. */
const NAME = 'updates';

/** A `coming` update is still being downloaded, perhaps by another tab. */
type Kind = 'manifest' | 'coming';

/**
 * Stored updates, shared by the page and its service worker.
 * Files are stored by checksum, so a new version becomes active in one step, when its manifest is written.
 */
export class Vault {
  private readonly cache: Cache;

  constructor(cache: Cache) {
    this.cache = cache;
  }

  static exists = async (): Promise<boolean> => caches.has(NAME);
  static open = async (): Promise<Vault> => new Vault(await caches.open(NAME));

  async has(sha256: string): Promise<boolean> {
    return Boolean(await this.cache.match(address('file', sha256)));
  }

  async file(sha256: string): Promise<ArrayBuffer | undefined> {
    return (await this.cache.match(address('file', sha256)))?.arrayBuffer();
  }

  putFile(sha256: string, bytes: ArrayBuffer): Promise<void> {
    return this.cache.put(address('file', sha256), new Response(bytes));
  }

  /** Checksums of all stored files. */
  async files(): Promise<Set<string>> {
    return new Set((await this.keys('file')).map(([sha256]) => sha256));
  }

  /** The text of each manifest, by folder. */
  async manifests(kind: Kind = 'manifest'): Promise<Map<string, string>> {
    const found = new Map<string, string>();
    for (const [folder, key] of await this.keys(kind)) {
      // another tab may have deleted it meanwhile
      const text = await (await this.cache.match(key))?.text();
      if (text !== undefined) found.set(folder, text);
    }
    return found;
  }

  putManifest(folder: string, text: string, kind: Kind = 'manifest'): Promise<void> {
    return this.cache.put(address(kind, folder), new Response(text));
  }

  async dropManifest(folder: string, kind: Kind = 'manifest'): Promise<void> {
    await this.cache.delete(address(kind, folder));
  }

  /** Takes an update out of use. Its files are kept, so that the next download only has to add what is missing. */
  async setAside(folder: string, text: string): Promise<void> {
    await this.dropManifest(folder);
    await this.putManifest(folder, text, 'coming');
  }

  /** Deletes files that no manifest contains. */
  async sweep(): Promise<void> {
    const used = new Set<string>();
    for (const text of [...(await this.manifests()).values(), ...(await this.manifests('coming')).values()])
      for (const asset of Object.values(parseManifest(text).assets)) used.add(asset.sha256);
    for (const [sha256, key] of await this.keys('file')) if (!used.has(sha256)) await this.cache.delete(key);
  }

  /** The order of an open page. A page that hasn't sent one yet gets the newest of all. */
  async order(page = ''): Promise<Order> {
    const stored = (await this.cache.match(address('order', page))) ?? (await this.cache.match(address('order', '')));
    return stored?.json() ?? { searchPaths: [], fixed: [] };
  }

  async putOrder(order: Order, page = ''): Promise<void> {
    for (const name of new Set(['', page])) await this.cache.put(address('order', name), new Response(JSON.stringify(order)));
  }

  /** Deletes the orders of all other pages. */
  async keepOrders(pages: string[]): Promise<void> {
    for (const [page, key] of await this.keys('order')) if (page && !pages.includes(page)) await this.cache.delete(key);
  }

  private async keys(kind: string): Promise<[name: string, address: string][]> {
    const start = address(kind, '');
    const keys = (await this.cache.keys()).map(key => key.url).filter(url => url.startsWith(start));
    return keys.map(url => [decodeURIComponent(url.slice(start.length)), url]);
  }
}

/** The cache needs complete URLs. They are never requested from a server. */
const address = (kind: string, name: string): string => `https://updates.invalid/${kind}/${encodeURIComponent(name)}`;

/** Returns a function that finds a file in the stored folders, in their order. */
export async function openFolders(vault: Vault, order?: Order): Promise<(path: string) => Promise<Response | undefined>> {
  const { searchPaths, fixed, updates = await vault.manifests() } = order ?? (await vault.order());
  const manifests = [...updates].map(([folder, text]): [string, Manifest] => [folder, parseManifest(text)]);

  return async path => {
    if (fixed.includes(path)) return undefined;
    for (const searched of searchPaths) {
      const owner = manifests.find(([folder]) => searched.startsWith(folder));
      if (!owner) continue;
      const [folder, { assets }] = owner;
      const name = searched.slice(folder.length) + path;
      if (!Object.hasOwn(assets, name)) continue;
      const bytes = await vault.file(assets[name].sha256);
      if (bytes) return new Response(bytes, { headers: { 'Content-Type': contentType(path) } });
    }
    return undefined;
  };
}

const TYPES: Record<string, string> = {
  js: 'text/javascript',
  css: 'text/css',
  json: 'application/json',
  png: 'image/png',
  jpg: 'image/jpeg',
  webp: 'image/webp',
  svg: 'image/svg+xml',
  mp3: 'audio/mpeg',
  woff2: 'font/woff2',
};

const contentType = (path: string): string => TYPES[path.replace(/^.*\./, '')] ?? 'application/octet-stream';
