/**
 * Vite uses this port or the next free one. With port 0, it would look for a free port and open it later, when another test may
 * have taken it.
 */
export const FREE_PORT = 20_000;
