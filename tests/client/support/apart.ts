import { vi } from 'vitest';
import type { startPlayer } from './atTable.ts';

/** Starts a player with a copy of all modules, so that one file can have several. */
export const startApart: typeof startPlayer = async how => {
  vi.resetModules();
  return (await import('./atTable.ts')).startPlayer(how);
};
