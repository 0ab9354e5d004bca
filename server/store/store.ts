import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { emptySave, type Saved } from '../world.ts';

const WRITE_EVERY = 2000;

export interface Store {
  saved: Saved;
  change(): void;
  /** Writes when something changed and the last write is long enough ago. */
  tick(now: number): void;
  flush(): void;
}

/** The embedded store: one file, written whole. Without a file everything lives in memory only. */
export function openStore(file: string | undefined, log: (line: string) => void): Store {
  const saved = file ? read(file, log) : emptySave();
  let changed = false;
  let written = 0;

  function flush(): void {
    if (!file || !changed) return;
    changed = false;
    mkdirSync(dirname(file), { recursive: true });
    // A crash in the middle leaves the old file whole.
    writeFileSync(`${file}.new`, JSON.stringify(saved), { mode: 0o600 });
    renameSync(`${file}.new`, file);
  }

  return {
    saved,
    change() {
      changed = true;
    },
    tick(now) {
      if (!changed || Math.abs(now - written) < WRITE_EVERY) return;
      written = now;
      try {
        flush();
      } catch (error) {
        changed = true;
        log(`The store could not be written: ${(error as Error).message}`);
      }
    },
    flush,
  };
}

function read(file: string, log: (line: string) => void): Saved {
  if (!existsSync(file)) return emptySave();
  try {
    const saved = JSON.parse(readFileSync(file, 'utf8'));
    if (typeof saved?.nextId !== 'number' || typeof saved.accounts !== 'object') throw new Error('It holds no game.');
    return { ...emptySave(), ...saved };
  } catch {
    renameSync(file, `${file}.broken`);
    log(`The store ${file} is unreadable. It is kept as ${file}.broken, and the game starts afresh.`);
    return emptySave();
  }
}
