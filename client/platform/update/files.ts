/** The device's files as far as scripts can read them: stored manifests, held in memory since the start. */
const texts = new Map<string, string>();
const checksums = new Map<string, string>();
let folders: string[] = [];

export const files = {
  /** A folder of its own, outside the packages. Ends in "/". */
  writablePath: 'storage/',

  exists: (path: string): boolean => texts.has(path),
  /** Empty when there is no such text. */
  readText: (path: string): string => texts.get(path) ?? '',
  /** Measured SHA-256 of a file that was just downloaded, by its path in the storage folder. */
  checksum: (path: string): string => checksums.get(path) ?? '',

  /** Folders that are searched for a packaged file before the app's own, first one first. */
  get searchPaths(): string[] {
    return [...folders];
  },
  set searchPaths(list: string[]) {
    folders = [...new Set(list)];
  },
};

/** For this folder's own modules and for tests. */
export const shelf = { texts, checksums };
