/** Writes to the console. Begin each line with the module and the operation, and never include player data. */

const written = new Map<string, number>();

export function log(line: string): void {
  const now = log.clock();
  for (const [old, at] of written) {
    if (Math.abs(now - at) < 1000) break;
    written.delete(old);
  }
  if (written.has(line)) return;
  written.set(line, now);
  log.write(line);
}

/** Milliseconds of a clock, to limit repeated lines. */
log.clock = (): number => performance.now();

log.write = (line: string): void => console.log(line);
