import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

/** Generated data has the same folder structure as `client/resources`. */
export const DATA_ROOT = fileURLToPath(new URL('../generated/resources/', import.meta.url));

export function saveJson(path: string, value: unknown): void {
  const file = join(DATA_ROOT, `${path}.json`);
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, JSON.stringify(value));
}

/** Whether this module is the command itself. */
export const isCommand = (url: string): boolean => process.argv[1] === fileURLToPath(url);
