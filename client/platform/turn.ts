import { log } from './log.ts';

/** Runs a callback as a turn of its own: an exception is logged with its origin and ends this callback only. */
export function guard(origin: string, fn: () => void): void {
  try {
    fn();
  } catch (error) {
    fault(origin, error);
  }
}

/** Told of every fault; tests fail by it. */
guard.onError = null as ((origin: string, error: unknown) => void) | null;

/** Something went wrong that the player's game survives. */
export function fault(origin: string, error: unknown): void {
  log(`${origin}: ${error instanceof Error ? (error.stack ?? error.message) : String(error)}`);
  guard.onError?.(origin, error);
}
