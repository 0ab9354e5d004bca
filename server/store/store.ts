import type { Row, StoreFile } from './file.ts';

/** Changes outside a transaction (shots, catches) are written this long after the first of them. */
const GATHER = 1000;
/** Records that one tick writes, unless more are overdue: many at once would hold up the rooms. */
const SHARE = 12;
const OVERDUE = 1900;

/** Records of one kind, as plain objects in memory. */
export interface Shelf<T> {
  /** The record, to be read or changed in this turn: the store writes what has been taken from it. Keep its id, not itself. */
  get(id: string | number): T | undefined;
  put(id: string | number, record: T): T;
  remove(id: string | number): void;
  /** For reading only: a change made through these two is not written. */
  peek(id: string | number): Readonly<T> | undefined;
  all(): Readonly<T>[];
}

export interface Store {
  /** Reads all records of a kind; `complete` adds what one of an older server lacks. */
  shelf<T extends object>(kind: string, complete?: (stored: T) => T): Shelf<T>;
  /** What `run` changes is in the file when this returns. If either fails it throws, and all records are as before. */
  atomically<R>(run: () => R): R;
  /**
   * Says that the running transaction changes more than records, such as a table: to undo the records alone would lose
   * money, or make some. If the file can't be written, the changes stay in memory until it can.
   */
  keep(): void;
  /** Waits for the running transaction, and is dropped if that is undone. */
  afterwards(tell: () => void): void;
  /** Writes gathered changes whose time has come. */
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
  /** Taken outside a transaction and not written since, oldest first. */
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

/** Puts a record back to what it was, in place, since others may hold parts of it. */
function restore<T>(record: T, before: T): T {
  if (!isObject(record) || !isObject(before)) return before;
  for (const key of Object.keys(record)) if (!Object.hasOwn(before, key)) delete record[key];
  for (const [key, value] of Object.entries(before)) Object.assign(record, { [key]: restore(record[key], value) });
  return record;
}
