import { isLoopback } from '../address.ts';
import { parseJson } from '../codecs.ts';

export interface Asset {
  size: number;
  /** SHA-256, lower-case hexadecimal. */
  sha256: string;
}

/** What belongs to one version of the packages, and where newer versions are announced. */
export interface Manifest {
  packageUrl: string;
  remoteManifestUrl: string;
  remoteVersionUrl: string;
  version: string;
  /** Path → file. The version file leaves this out. */
  assets: Record<string, Asset>;
  searchPaths: string[];
}

/** Throws when the text is no manifest, or names a file that would leave its folder. */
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

/** A relative path without empty, "." or ".." parts, scheme or backslash. */
export function staysInside(path: string): boolean {
  return !/[\\:]/.test(path) && path.split('/').every(part => part !== '' && part !== '.' && part !== '..');
}

/** Full address of an update file: https, the page's own scheme, or http on this very machine. Throws otherwise. */
export function updateAddress(address: string, pageAddress: string): string {
  const url = new URL(address.startsWith('//') ? new URL(pageAddress).protocol + address : address);
  if (url.protocol !== 'https:' && !(url.protocol === 'http:' && isLoopback(url.href)))
    throw new TypeError('Update address is not secure');
  return url.href;
}

/** Address of a file in its package; every part of the path is a name, never a query or a step upwards. */
export const fileAddress = (packageUrl: string, path: string): string =>
  `${packageUrl.replace(/\/*$/, '/')}${path.split('/').map(encodeURIComponent).join('/')}`;
