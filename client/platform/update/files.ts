/** Stored manifests. They are read into memory at the start. */
const texts = new Map<string, string>();
const checksums = new Map<string, string>();
let folders: string[] = [];

export const files = {
  /** Folder for downloaded updates. Ends with "/". */
  writablePath: 'storage/',

  exists: (path: string): boolean => texts.has(path),
  /** Returns an empty text if the file doesn't exist. */
  readText: (path: string): string => texts.get(path) ?? '',
  /** SHA-256 of a downloaded file, by its path in the storage folder. */
  checksum: (path: string): string => checksums.get(path) ?? '',

  /** Folders in which the game's files are searched first, in this order. */
  get searchPaths(): string[] {
    return [...folders];
  },
  set searchPaths(list: string[]) {
    folders = [...new Set(list)];
  },
};

/** Only for the other modules of this folder and for tests. */
export const shelf = { texts, checksums };
