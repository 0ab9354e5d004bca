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
 */
export async function openCredentials(): Promise<CredentialStore> {
  const texts = new Map<string, string>();
  const memory = memoryTexts(texts);
  const forRun: CredentialStore = { ...memory, settled: done => done() };
  if (!globalThis.crypto?.subtle || !globalThis.indexedDB) return forRun;
  try {
    const database = await open();
    const key = await deviceKey(database);
    /** Name → number of its record. */
    const records = new Map<string, number>();
    let last = 0;
    for (const [id, entry] of await entries(database)) {
      last = Math.max(last, id);
      const pair = await decrypt(key, entry);
      if (!pair) continue;
      records.set(pair[0], id);
      texts.set(pair[0], pair[1]);
    }

    let pending: Promise<unknown> = Promise.resolve();
    const inOrder = (work: () => Promise<unknown>) => {
      pending = pending.then(work).catch(error => log(`credentials.write: ${(error as Error).name}`));
    };
    return {
      get: memory.get,
      set(name, text) {
        memory.set(name, text);
        const id = records.get(name) ?? ++last;
        records.set(name, id);
        inOrder(async () => write(database, 'entries', id, await encrypt(key, name, text)));
      },
      remove(name) {
        memory.remove(name);
        const id = records.get(name);
        records.delete(name);
        if (id !== undefined) inOrder(() => write(database, 'entries', id, undefined));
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

/** The browser stores the key as an object whose bytes scripts can't read. */
async function deviceKey(database: IDBDatabase): Promise<CryptoKey> {
  const fresh = await crypto.subtle.generateKey({ name: ALGORITHM, length: 256 }, false, ['encrypt', 'decrypt']);
  const keys = database.transaction('keys', 'readwrite').objectStore('keys');
  const known = await answer<CryptoKey | undefined>(keys.get(1));
  if (known) return known;
  await answer(keys.put(fresh, 1));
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

async function entries(database: IDBDatabase): Promise<[number, Entry][]> {
  const all = database.transaction('entries').objectStore('entries');
  const [ids, values] = await Promise.all([answer(all.getAllKeys()), answer<Entry[]>(all.getAll())]);
  return values.map((entry, i) => [ids[i] as number, entry]);
}

function write(database: IDBDatabase, table: string, id: number, value: unknown): Promise<void> {
  return new Promise((resolve, reject) => {
    const change = database.transaction(table, 'readwrite');
    change.oncomplete = () => resolve();
    change.onabort = () => reject(change.error);
    const target = change.objectStore(table);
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
