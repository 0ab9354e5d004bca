import type { Row, StoreFile } from './file.ts';

/** Changes outside of transactions, such as shots and catches, are written after this time in ms. */
const GATHER = 1000;
/** Number of records that are written in one tick, unless more are overdue. Too many at once would delay the rooms. */
const SHARE = 12;
const OVERDUE = 1900;

/** All records of one kind, in memory. */
export interface Shelf<T> {
  /** Returns a record to read or change. Changes are stored automatically, but only if they are made immediately, so don't keep the object. */
  get(id: string | number): T | undefined;
  put(id: string | number, record: T): T;
  remove(id: string | number): void;
  /** Only for reading. Changes are not stored. */
  peek(id: string | number): Readonly<T> | undefined;
  all(): Readonly<T>[];
}

export interface Store {
  /** Reads all records of a kind. `complete` adds missing fields to records of an older version. */
  shelf<T extends object>(kind: string, complete?: (stored: T) => T): Shelf<T>;
  /** Runs a transaction. When it returns, all changes are stored. If anything fails, it throws and all records are unchanged. */
  atomically<R>(run: () => R): R;
  /**
   * Call this if the current transaction also changes something that can't be undone, such as a table. Undoing only the
   * records would then lose or create money. If the file can't be written, the changes stay in memory until it can.
   */
  keep(): void;
  /** Calls `tell` after the current transaction. If that is undone, `tell` is never called. */
  afterwards(tell: () => void): void;
  /** Writes pending changes. */
  tick(): void;
  close(): void;
}

interface Slot {
  kind: string;
  id: string;
  slots: Map<string, Slot>;
  record: object | undefined;
}

interface Transaction {
  before: Map<Slot, { record: object | undefined; json: string | undefined }>;
  waiting: (() => void)[];
  kept: boolean;
}

const rowOf = ({ kind, id, record }: Slot): Row => ({ kind, id, json: JSON.stringify(record) });

export function openStore(file: StoreFile, now: () => number): Store {
  /** Records that were changed outside of a transaction and not written yet, the oldest first. */
  const gathered = new Map<Slot, number>();
  let running: Transaction | undefined;

  function touch(slot: Slot): Slot {
    if (running && !running.before.has(slot)) running.before.set(slot, { record: slot.record, json: rowOf(slot).json });
    if (!running) gather(slot);
    return slot;
  }

  function gather(slot: Slot): void {
    if (!gathered.has(slot)) gathered.set(slot, now());
  }

  function write(slots: Slot[], rows = slots.map(rowOf)): void {
    if (rows.length > 0) file.write(rows);
    for (const slot of slots) {
      gathered.delete(slot);
      if (!slot.record) slot.slots.delete(slot.id);
    }
  }

  function shelf<T extends object>(kind: string, complete = (stored: T) => stored): Shelf<T> {
    const slots = new Map<string, Slot>();
    const open = (id: string, record?: T) => slots.get(id) ?? slots.set(id, { kind, id, slots, record }).get(id)!;
    for (const { id, json } of file.read(kind)) open(id, complete(JSON.parse(json)));
    return {
      get(id) {
        const slot = slots.get(String(id));
        return slot && (touch(slot).record as T | undefined);
      },
      put: (id, record) => (touch(open(String(id))).record = record),
      remove(id) {
        touch(open(String(id))).record = undefined;
      },
      peek: id => slots.get(String(id))?.record as T | undefined,
      all: () => [...slots.values()].flatMap(({ record }) => (record as T | undefined) ?? []),
    };
  }

  function atomically<R>(run: () => R): R {
    if (running) return run();
    const { before, waiting }: Transaction = (running = { before: new Map(), waiting: [], kept: false });
    let result: R;
    try {
      result = run();
      const changed = [...before]
        .map(([slot, { json }]) => ({ slot, json, row: rowOf(slot) }))
        .filter(one => one.row.json !== one.json);
      try {
        write(
          changed.map(one => one.slot),
          changed.map(one => one.row),
        );
      } catch (error) {
        if (!running.kept) throw error;
        for (const { slot } of changed) gather(slot);
      }
    } catch (error) {
      for (const [slot, { record, json }] of before) slot.record = record && restore(record, JSON.parse(json!));
      throw error;
    } finally {
      running = undefined;
    }
    for (const tell of waiting) tell();
    return result;
  }

  return {
    shelf,
    atomically,
    keep() {
      if (running) running.kept = true;
    },
    afterwards: tell => (running ? void running.waiting.push(tell) : tell()),
    tick() {
      const due: Slot[] = [];
      for (const [slot, since] of gathered) {
        if (now() - since < (due.length < SHARE ? GATHER : OVERDUE)) break;
        due.push(slot);
      }
      write(due);
    },
    close() {
      try {
        write([...gathered.keys()]);
      } finally {
        file.close();
      }
    },
  };
}

const isObject = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Restores the old content of a record. The object stays the same, because other code may refer to it. */
function restore<T>(record: T, before: T): T {
  if (!isObject(record) || !isObject(before)) return before;
  for (const key of Object.keys(record)) if (!Object.hasOwn(before, key)) delete record[key];
  for (const [key, value] of Object.entries(before)) Object.assign(record, { [key]: restore(record[key], value) });
  return record;
}
