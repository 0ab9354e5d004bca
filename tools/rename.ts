import { renameSync } from 'node:fs';

/** Renames a file or folder. Windows refuses this while another program reads it, such as a virus scanner, so this tries again. */
export function rename(from: string, to: string): void {
  const end = Date.now() + 5000;
  for (;;) {
    try {
      return renameSync(from, to);
    } catch (error) {
      if (process.platform !== 'win32' || Date.now() > end) throw error;
    }
  }
}
