import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';

/** The files of a folder with their contents. Editors and tests create some that are gone a moment later. */
function contents(path: string): [file: string, data: Buffer][] {
  try {
    if (!statSync(path).isDirectory()) return [[path, readFileSync(path)]];
    return readdirSync(path)
      .sort()
      .flatMap(name => contents(join(path, name)));
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code === 'ENOENT') return [];
    throw error;
  }
}

/** A hash that changes when any of these files or the settings of the build change. */
export function fingerprint(places: string[], env: Record<string, string | undefined>): string {
  const sum = createHash('sha256');
  for (const [file, data] of places.flatMap(contents)) sum.update(`\0${file}\0`).update(data);
  const settings = Object.entries(env).filter(([name]) => name.startsWith('VITE_'));
  return sum.update(JSON.stringify(settings.sort())).digest('hex');
}
