import { isLoopback } from '../address.ts';
import { parseJson } from '../codecs.ts';

export interface Asset {
  size: number;
  /** SHA-256 as lower-case hexadecimal digits. */
  sha256: string;
}

/** The files of one version, and where to look for newer versions. */
export interface Manifest {
  packageUrl: string;
  remoteManifestUrl: string;
  remoteVersionUrl: string;
  version: string;
  /** Files by path. The version file doesn't contain them. */
  assets: Record<string, Asset>;
  searchPaths: string[];
}

/** Parses a manifest. Throws if it is invalid or contains a path outside its folder. */
export function parseManifest(text: string): Manifest {
  const data = parseJson(text);
  const { packageUrl = '', remoteManifestUrl = '', remoteVersionUrl = '', version, assets = {}, searchPaths = [] } = data ?? {};
  for (const field of [packageUrl, remoteManifestUrl, remoteVersionUrl, version])
    if (typeof field !== 'string') throw new SyntaxError('Manifest lacks a text');
  for (const [path, asset] of Object.entries<Partial<Asset>>(assets)) {
    if (!staysInside(path)) throw new SyntaxError('Manifest names a file outside its folder');
    if (!Number.isSafeInteger(asset?.size) || !/^[\da-f]{64}$/.test(String(asset.sha256)))
      throw new SyntaxError('Manifest lacks a size or checksum');
  }
  if (!Array.isArray(searchPaths) || !searchPaths.every(path => typeof path === 'string' && staysInside(path.replace(/\/$/, ''))))
    throw new SyntaxError('Manifest has wrong search paths');
  return { packageUrl, remoteManifestUrl, remoteVersionUrl, version, assets, searchPaths };
}

export const asFolder = (path: string): string => path.replace(/\/*$/, '/');

/** Where the files of an update are searched: first in its own folder. */
export const searchPathsIn = (folder: string, { searchPaths }: Manifest): string[] => [
  folder,
  ...searchPaths.map(path => asFolder(folder + path)),
];

/** Whether a relative path stays inside its folder. */
export function staysInside(path: string): boolean {
  return !/[\\:]/.test(path) && path.split('/').every(part => part !== '' && part !== '.' && part !== '..');
}

/**
 * Updates replace files by this name. Only the address of a script also contains the checksum of its build, because scripts of
 * different builds don't fit together, and a browser may still have an old one in memory.
 */
export const nameOf = (path: string): string => path.replace(/^code-[\da-f]+\//, 'code/');

/** Whether a path contains a checksum, so that the file never changes. */
export const isLasting = (path: string): boolean => /^code-[\da-f]+\/|\.[\da-f]{8,}\.\w+$/.test(path);

/** The full URL of an update file. It must use HTTPS, the page's own scheme, or HTTP on this machine. Throws otherwise. */
export function updateAddress(address: string, pageAddress: string): string {
  const url = new URL(address.startsWith('//') ? new URL(pageAddress).protocol + address : address);
  if (url.protocol !== 'https:' && !(url.protocol === 'http:' && isLoopback(url.href)))
    throw new TypeError('Update address is not secure');
  return url.href;
}

/** The URL of a file in its package. All parts of the path are escaped. */
export const fileAddress = (packageUrl: string, path: string): string =>
  `${packageUrl.replace(/\/*$/, '/')}${path.split('/').map(encodeURIComponent).join('/')}`;
