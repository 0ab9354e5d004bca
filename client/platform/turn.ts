import { log } from './log.ts';

/** Runs a callback. If it throws, the error is logged with its origin, and everything else continues. */
export function guard(origin: string, fn: () => void): void {
  try {
    fn();
  } catch (error) {
    fault(origin, error);
  }
}

/** Called for every error. Tests use it to fail. */
guard.onError = null as ((origin: string, error: unknown) => void) | null;

/** Reports an error that doesn't stop the game. */
export function fault(origin: string, error: unknown): void {
  log(`${origin}: ${error instanceof Error ? (error.stack ?? error.message) : String(error)}`);
  guard.onError?.(origin, error);
}
