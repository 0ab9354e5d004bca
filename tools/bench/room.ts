/*
 * Loads the table module through Vite inside Node.js, lets it play, and prints the mean and the
 * near-worst duration of its steps. Vite runs only as middleware, without watching files or
 * opening a socket.
 */
import { createServer } from 'vite';

/** Measures logic steps of the real room, with client and server in Node.js. */
export async function benchRoom(): Promise<void> {
  const vite = await createServer({
    root: '.',
    appType: 'custom',
    server: { middlewareMode: true, hmr: false, ws: false, watch: null },
    optimizeDeps: { noDiscovery: true },
    logLevel: 'error',
  });
  const { playTable } = (await vite.ssrLoadModule('/tools/bench/table.ts')) as typeof import('./table');
  const { steps, seen } = await playTable();
  await vite.close();
  steps.sort((a, b) => a - b);
  const mean = steps.reduce((sum, ms) => sum + ms, 0) / steps.length;
  // Of 1000 sorted steps this takes index 990, the fastest of the slowest ten.
  const worst = steps[Math.floor(steps.length * 0.99)]!;
  const [fish, bullets, coins] = [seen.fish, seen.bullets, seen.coins].map(Math.round);
  console.log(
    `real room with ${fish} fish, ${bullets} bullets, ${coins} coins: step ${mean.toFixed(2)} ms, ${worst.toFixed(2)} ms in the worst hundredth`,
  );
}
