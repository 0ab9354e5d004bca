/** Parses JSON. Unlike `JSON.parse`, its errors never contain the text, because errors are logged. */
export function parseJson(text: string, reviver?: (this: unknown, key: string, value: unknown) => unknown): any {
  try {
    return JSON.parse(text, reviver);
  } catch {
    throw new SyntaxError('Text is not JSON');
  }
}

export function toJson(value: unknown): string {
  return JSON.stringify(value);
}

/** Encodes a text as Base64url (UTF-8, without "="). */
export function encodeBase64url(text: string): string {
  let binary = '';
  for (const byte of new TextEncoder().encode(text)) binary += String.fromCharCode(byte);
  return btoa(binary).replaceAll('+', '-').replaceAll('/', '_').replace(/=+$/, '');
}

/** Decodes Base64 or Base64url, with or without "=". Throws on other characters. */
export function decodeBase64url(text: string): string {
  if (!/^[\w+/-]*={0,2}$/.test(text)) throw new SyntaxError('Text is not Base64url');
  const binary = atob(text.replaceAll('-', '+').replaceAll('_', '/').replace(/=+$/, ''));
  return new TextDecoder().decode(Uint8Array.from(binary, char => char.charCodeAt(0)));
}

/** ROT47: encodes and decodes printable ASCII characters. All others stay as they are. */
export function rot47(text: string): string {
  return text.replace(/[!-~]/g, char => String.fromCharCode(33 + ((char.charCodeAt(0) + 14) % 94)));
}

/** Encodes and decodes a text by XOR with a repeating key. */
export function xor(text: string, key: string): string {
  let result = '';
  for (let i = 0; i < text.length; i++) result += String.fromCharCode(text.charCodeAt(i) ^ key.charCodeAt(i % key.length));
  return result;
}

const hex = (bytes: Uint8Array): string => Array.from(bytes, byte => byte.toString(16).padStart(2, '0')).join('');

/** SHA-256 as lower-case hexadecimal digits. */
export const sha256 = async (bytes: BufferSource): Promise<string> =>
  hex(new Uint8Array(await crypto.subtle.digest('SHA-256', bytes)));

/** A random id for a new device. */
export const randomId = (): string => hex(crypto.getRandomValues(new Uint8Array(16)));

/** `deepCopy` doesn't copy instances of classes with this mark. */
export const byReference = Symbol('byReference');

/** Copies objects (with their class), arrays, maps and sets. Functions and marked objects are shared. */
export function deepCopy<T>(value: T): T {
  const copies = new Map<unknown, unknown>();
  const copy = (source: any): any => {
    if (typeof source !== 'object' || source === null || source[byReference]) return source;
    const known = copies.get(source);
    if (known) return known;
    const target: any = emptyLike(source);
    copies.set(source, target);
    if (source instanceof Map) for (const [key, member] of source) target.set(copy(key), copy(member));
    else if (source instanceof Set) for (const member of source) target.add(copy(member));
    else for (const key of Object.keys(source)) target[key] = copy(source[key]);
    return target;
  };
  return copy(value);
}

function emptyLike(source: object): object {
  if (Array.isArray(source)) return new Array(source.length);
  if (source instanceof Map) return new Map();
  if (source instanceof Set) return new Set();
  return Object.create(Object.getPrototypeOf(source));
}
