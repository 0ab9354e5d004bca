import { vi } from 'vitest';
import type { startPlayer } from './atTable.ts';

/** Starts a player with separate copies of all modules, so that one test file can have several players. */
export const startApart: typeof startPlayer = async how => {
  vi.resetModules();
  return (await import('./atTable.ts')).startPlayer(how);
};
