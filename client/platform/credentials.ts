import { log } from './log.ts';
import { surroundings } from './surroundings.ts';
import { memoryTexts, type TextStore } from './texts.ts';

export interface CredentialStore extends TextStore {
  /** Calls back when everything written so far is stored. */
  settled(done: () => void): void;
}

/** Remembered passwords and login tokens. They are never written to the unencrypted key-value store. */
export const credentials: CredentialStore = {
  get: name => surroundings.credentials.get(name),
  set: (name, text) => surroundings.credentials.set(name, text),
  remove: name => surroundings.credentials.remove(name),
  settled: done => surroundings.credentials.settled(done),
};

interface Entry {
  iv: Uint8Array<ArrayBuffer>;
  data: ArrayBuffer;
}

const ALGORITHM = 'AES-GCM';

/**
 * Opens the encrypted store and reads it into memory.
 * Names are encrypted, too, because they may contain a phone number. Unreadable entries are ignored.
 * The key of an entry is a signature of its name, so that all windows write a name to the same place.
 */
export async function openCredentials(): Promise<CredentialStore> {
  const texts = new Map<string, string>();
  const memory = memoryTexts(texts);
  const forRun: CredentialStore = { ...memory, settled: done => done() };
  try {
    // if the browser refuses storage, even this may throw
    if (!globalThis.crypto?.subtle || !globalThis.indexedDB) return forRun;
    const database = await open();
    const key = await deviceKey(database, 1, { name: ALGORITHM, length: 256 }, ['encrypt', 'decrypt']);
    const nameKey = await deviceKey(database, 2, { name: 'HMAC', hash: 'SHA-256' }, ['sign']);
    const save = async (name: string, text: string | null): Promise<void> =>
      write(database, await sign(nameKey, name), text === null ? undefined : await encrypt(key, name, text));
    let pending: Promise<unknown> = Promise.resolve();
    const inOrder = (work: () => Promise<unknown>) => {
      pending = pending.then(work).catch(error => log(`credentials.write: ${(error as Error).name}`));
    };

    for (const [id, entry] of await entries(database)) {
      const pair = await decrypt(key, entry);
      if (!pair) continue;
      texts.set(...pair);
      // earlier versions numbered the entries
      if (typeof id === 'number') inOrder(() => save(...pair).then(() => write(database, id, undefined)));
    }

    return {
      get: memory.get,
      set(name, text) {
        memory.set(name, text);
        inOrder(() => save(name, text));
      },
      remove(name) {
        memory.remove(name);
        inOrder(() => save(name, null));
      },
      settled: done => void pending.then(done),
    };
  } catch (error) {
    log(`credentials.open: ${(error as Error).name}`);
    return forRun;
  }
}

async function encrypt(key: CryptoKey, name: string, text: string): Promise<Entry> {
  const iv = crypto.getRandomValues(new Uint8Array(12));
  const plain = new TextEncoder().encode(JSON.stringify([name, text]));
  return { iv, data: await crypto.subtle.encrypt({ name: ALGORITHM, iv }, key, plain) };
}

async function decrypt(key: CryptoKey, entry: Entry): Promise<[string, string] | null> {
  try {
    const plain = await crypto.subtle.decrypt({ name: ALGORITHM, iv: entry.iv }, key, entry.data);
    return JSON.parse(new TextDecoder().decode(plain));
  } catch {
    return null;
  }
}

const sign = (key: CryptoKey, name: string): Promise<ArrayBuffer> =>
  crypto.subtle.sign('HMAC', key, new TextEncoder().encode(name));

/** The browser stores the key as an object whose bytes scripts can't read. */
async function deviceKey(
  database: IDBDatabase,
  id: number,
  algorithm: AesKeyGenParams | HmacKeyGenParams,
  uses: KeyUsage[],
): Promise<CryptoKey> {
  const fresh = (await crypto.subtle.generateKey(algorithm, false, uses)) as CryptoKey;
  const keys = database.transaction('keys', 'readwrite').objectStore('keys');
  const known = await answer<CryptoKey | undefined>(keys.get(id));
  if (known) return known;
  await answer(keys.put(fresh, id));
  return fresh;
}

function open(): Promise<IDBDatabase> {
  const request = indexedDB.open('credentials', 1);
  request.onupgradeneeded = () => {
    request.result.createObjectStore('keys');
    request.result.createObjectStore('entries');
  };
  return answer(request);
}

async function entries(database: IDBDatabase): Promise<[IDBValidKey, Entry][]> {
  const all = database.transaction('entries').objectStore('entries');
  const [ids, values] = await Promise.all([answer(all.getAllKeys()), answer<Entry[]>(all.getAll())]);
  return values.map((entry, i) => [ids[i], entry]);
}

function write(database: IDBDatabase, id: IDBValidKey, value: Entry | undefined): Promise<void> {
  return new Promise((resolve, reject) => {
    const change = database.transaction('entries', 'readwrite');
    change.oncomplete = () => resolve();
    change.onabort = () => reject(change.error);
    const target = change.objectStore('entries');
    if (value === undefined) target.delete(id);
    else target.put(value, id);
  });
}

function answer<T>(request: IDBRequest<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}
