import { spawn } from 'node:child_process';

/** Runs a command of this project in the foreground; a failing one ends the calling tool. */
export function run(command: string, args: string[], env: Record<string, string> = {}): Promise<void> {
  return new Promise((done, failed) => {
    const child = spawn(command, args, { stdio: 'inherit', env: { ...process.env, ...env } });
    child.on('error', failed);
    child.on('exit', code => (code === 0 ? done() : failed(new Error(`${command} ${args.join(' ')} ended with ${code}`))));
  });
}

export const npx = (tool: string, ...args: string[]): Promise<void> => run('npx', ['--no-install', tool, ...args]);
