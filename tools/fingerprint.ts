import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';

const filesOf = (path: string): string[] =>
  statSync(path).isDirectory()
    ? readdirSync(path)
        .sort()
        .flatMap(name => filesOf(join(path, name)))
    : [path];

/** A hash that changes when any of these files or the settings of the build change. */
export function fingerprint(places: string[], env: Record<string, string | undefined>): string {
  const sum = createHash('sha256');
  for (const file of places.flatMap(filesOf)) sum.update(`\0${file}\0`).update(readFileSync(file));
  const settings = Object.entries(env).filter(([name]) => name.startsWith('VITE_'));
  return sum.update(JSON.stringify(settings.sort())).digest('hex');
}
