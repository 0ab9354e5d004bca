import { closeSync, existsSync, mkdirSync, openSync, readSync, statSync } from 'node:fs';
import { basename, dirname, resolve } from 'node:path';
import Database from 'libsql';

/** A stored record. Without `json`, it is deleted. */
export interface Row {
  kind: string;
  id: string;
  json?: string;
}

export interface StoreFile {
  read(kind: string): Required<Row>[];
  /** Writes all rows in one transaction. Throws if that fails. */
  write(rows: Row[]): void;
  close(): void;
}

const VERSION = 1;

const DAMAGED = 'it is damaged. Replace its whole folder with a backup, or move the folder away to start all over';
const REASONS: Record<string, string> = { SQLITE_BUSY: 'another server has it open', SQLITE_CORRUPT: DAMAGED };

/** A store that keeps nothing, for games without a file. */
export const NO_FILE: StoreFile = { read: () => [], write() {}, close() {} };

/** Opens a file and locks it for this process. If it can't be used, it is not changed, and the error contains the reason. */
export function openFile(path: string): StoreFile {
  let db: Database.Database | undefined;
  try {
    if (!existsSync(path)) {
      mkdirSync(dirname(path), { recursive: true });
      closeSync(openSync(path, 'wx', 0o600));
    }
    if (!statSync(path).isFile()) throw new Error('it is not a file');
    if (hasForeignLog(path))
      throw new Error(`${basename(path)}-wal is left from another store. Delete it, and the server starts with this one`);
    db = new Database(path, { timeout: 0 });
    prepare(db);
    return use(db);
  } catch (error) {
    db?.close();
    const { code = '', message } = error as { code?: string; message: string };
    throw new Error(`The store ${resolve(path)} can't be used: ${REASONS[code] ?? message}.`);
  }
}

/**
 * After a crash, SQLite's log of the last changes stays beside the store. SQLite would also apply it to a backup that has been put
 * there since. A store that was closed properly has no log, and says so in this byte.
 */
function hasForeignLog(path: string): boolean {
  const log = `${path}-wal`;
  if (!existsSync(log) || !statSync(log).size) return false;
  const format = Buffer.alloc(1);
  const file = openSync(path, 'r');
  readSync(file, format, 0, 1, 18);
  closeSync(file);
  return format[0] === 1;
}

function prepare(db: Database.Database): void {
  const ask = (sql: string) => (db.prepare(sql).raw().all() as unknown[][])[0]![0];
  db.exec('PRAGMA locking_mode = EXCLUSIVE');
  const version = Number(ask('PRAGMA user_version'));
  if (version > VERSION) throw new Error('a newer server has written it');
  if (version < 1 && ask('SELECT count(*) FROM sqlite_schema')) throw new Error('it doesn’t contain a game');
  if (ask('PRAGMA integrity_check(1)') !== 'ok' || (version > 0 && !isReadable(db))) throw new Error(DAMAGED);
  db.exec(`
    PRAGMA journal_mode = WAL;
    PRAGMA synchronous = NORMAL;
    BEGIN EXCLUSIVE;
    CREATE TABLE IF NOT EXISTS records (kind TEXT NOT NULL, id TEXT NOT NULL, json TEXT NOT NULL, PRIMARY KEY (kind, id));
    PRAGMA user_version = ${VERSION};
    COMMIT`);
}

/** Checks all records, because SQLite has no checksums. They are read as bytes, because invalid UTF-8 would crash the process. */
function isReadable(db: Database.Database): boolean {
  const text = new TextDecoder('utf-8', { fatal: true });
  try {
    for (const [json] of db.prepare('SELECT CAST(json AS BLOB) FROM records').raw().all() as [Buffer][])
      JSON.parse(text.decode(json));
    return true;
  } catch {
    return false;
  }
}

function use(db: Database.Database): StoreFile {
  const select = db.prepare('SELECT kind, id, json FROM records WHERE kind = ? ORDER BY rowid');
  const put = db.prepare('INSERT INTO records VALUES (?, ?, ?) ON CONFLICT DO UPDATE SET json = excluded.json');
  const remove = db.prepare('DELETE FROM records WHERE kind = ? AND id = ?');
  return {
    read: kind => select.all([kind]) as Required<Row>[],
    write(rows) {
      db.exec('BEGIN');
      try {
        for (const { kind, id, json } of rows) {
          if (json === undefined) remove.run([kind, id]);
          else put.run([kind, id, json]);
        }
        db.exec('COMMIT');
      } finally {
        // If the disk was full, SQLite has already rolled back.
        if (db.inTransaction) db.exec('ROLLBACK');
      }
    },
    close() {
      // The connection stays open as long as its statements exist, but its lock must be released now.
      db.exec('PRAGMA journal_mode = DELETE; PRAGMA locking_mode = NORMAL; SELECT 1 FROM records LIMIT 1');
      db.close();
    },
  };
}
