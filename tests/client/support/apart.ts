import { vi } from 'vitest';
import type { startPlayer } from './atTable.ts';

/** A player with modules of his own, so that one file can have several. */
export const startApart: typeof startPlayer = async how => {
  vi.resetModules();
  return (await import('./atTable.ts')).startPlayer(how);
};
