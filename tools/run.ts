import { spawn } from 'node:child_process';

/** Runs one step of a command. If it fails, the command ends with a line that names the step. */
export async function step<T>(name: string, work: () => Promise<T>): Promise<T> {
  try {
    return await work();
  } catch (error) {
    console.error(`\nFailed: ${name} (${error instanceof Error ? error.message.split('\n')[0] : error})`);
    process.exit(1);
  }
}

/** Runs a command-line tool as a step. */
export const npx = (tool: string, ...args: string[]): Promise<void> =>
  step(
    [tool, ...args].join(' '),
    () =>
      new Promise((done, failed) => {
        const child = spawn('npx', ['--no-install', tool, ...args], { stdio: 'inherit' });
        child.on('error', failed);
        child.on('exit', (code, signal) => (code === 0 ? done() : failed(new Error(`ended with ${code ?? signal}`))));
      }),
  );
