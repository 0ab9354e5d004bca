import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { rename } from '../tools/rename.ts';

/** Generated data has the same folder structure as `client/resources`. */
export const DATA_ROOT = fileURLToPath(new URL('../generated/resources/', import.meta.url));
/** `npm start` skips the assets if this file says that it has already updated them for the same sources. */
const START_STAMP = fileURLToPath(new URL('../generated/start.stamp', import.meta.url));

/** Never leaves a half-written file, because another run may read it at the same time. */
export const write = (file: string, data: Uint8Array | string) => {
  rmSync(START_STAMP, { force: true });
  const part = `${file}.${process.pid}`;
  writeFileSync(part, data);
  rename(part, file);
};

export function saveJson(path: string, value: unknown): void {
  const file = join(DATA_ROOT, `${path}.json`);
  mkdirSync(dirname(file), { recursive: true });
  write(file, JSON.stringify(value));
}

/** Whether this module is the command itself. */
export const isCommand = (url: string): boolean => process.argv[1] === fileURLToPath(url);
