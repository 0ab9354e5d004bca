import { type ChildProcess, spawn } from 'node:child_process';
import { join } from 'node:path';

const running = new Set<ChildProcess>();
// steps that still run beside a failed one are of no use any more
process.on('exit', () => {
  for (const child of running) child.kill();
});

/** Runs one step of a command. If it fails, the command ends with a line that names the step. */
export async function step<T>(name: string, work: () => Promise<T>): Promise<T> {
  try {
    return await work();
  } catch (error) {
    console.error(`\nFailed: ${name} (${error instanceof Error ? error.message.split('\n')[0] : error})`);
    process.exit(1);
  }
}

/** The scripts of the command-line tools. Windows can't run the files in node_modules/.bin like programs. */
const TOOLS = {
  biome: '@biomejs/biome/bin/biome',
  tsc: 'typescript/bin/tsc',
  tsx: 'tsx/dist/cli.mjs',
  vitest: 'vitest/vitest.mjs',
};

/** Runs a command-line tool as a step. Several can run at the same time. */
export const npx = (tool: keyof typeof TOOLS, ...args: string[]): Promise<void> =>
  step(
    [tool, ...args].join(' '),
    () =>
      new Promise((done, failed) => {
        const child = spawn(process.execPath, [join('node_modules', TOOLS[tool]), ...args], { stdio: 'inherit' });
        running.add(child);
        child.on('error', failed);
        child.on('exit', (code, signal) => {
          running.delete(child);
          if (code === 0) done();
          else failed(new Error(`ended with ${code ?? signal}`));
        });
      }),
  );
