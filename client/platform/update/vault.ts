import { type Manifest, parseManifest } from './manifest.ts';

/** Where the service worker looks for files. */
export interface Order {
  searchPaths: string[];
  /** Files that no update may replace, because they start the game and its updates. */
  fixed: string[];
}

/**
 * Stored updates, shared by the page and its service worker.
 * Files are stored by checksum, so a new version becomes active in one step, when its manifest is written.
 */
export class Vault {
  private readonly cache: Cache;

  constructor(cache: Cache) {
    this.cache = cache;
  }

  static open = async (): Promise<Vault> => new Vault(await caches.open('updates'));

  async has(sha256: string): Promise<boolean> {
    return Boolean(await this.cache.match(address('file', sha256)));
  }

  async file(sha256: string): Promise<ArrayBuffer | undefined> {
    return (await this.cache.match(address('file', sha256)))?.arrayBuffer();
  }

  putFile(sha256: string, bytes: ArrayBuffer): Promise<void> {
    return this.cache.put(address('file', sha256), new Response(bytes));
  }

  /** The text of each manifest, by folder. */
  async manifests(): Promise<Map<string, string>> {
    const found = new Map<string, string>();
    for (const [folder, key] of await this.keys('manifest')) found.set(folder, await (await this.cache.match(key))!.text());
    return found;
  }

  putManifest(folder: string, text: string): Promise<void> {
    return this.cache.put(address('manifest', folder), new Response(text));
  }

  async dropManifest(folder: string): Promise<void> {
    await this.cache.delete(address('manifest', folder));
  }

  /** Deletes files that no stored manifest contains. */
  async sweep(): Promise<void> {
    const used = new Set<string>();
    for (const text of (await this.manifests()).values())
      for (const asset of Object.values(parseManifest(text).assets)) used.add(asset.sha256);
    for (const [sha256, key] of await this.keys('file')) if (!used.has(sha256)) await this.cache.delete(key);
  }

  async order(): Promise<Order> {
    return (await this.cache.match(address('order', '')))?.json() ?? { searchPaths: [], fixed: [] };
  }

  putOrder(order: Order): Promise<void> {
    return this.cache.put(address('order', ''), new Response(JSON.stringify(order)));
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
export async function openFolders(vault: Vault): Promise<(path: string) => Promise<Response | undefined>> {
  const manifests: [string, Manifest][] = [];
  for (const [folder, text] of await vault.manifests()) manifests.push([folder, parseManifest(text)]);
  const { searchPaths, fixed } = await vault.order();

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
