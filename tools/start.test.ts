import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { existsSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { write } from '../art/save.ts';

test('if another command has written assets, the next start does not skip them', () => {
  const folder = mkdtempSync(join(tmpdir(), 'start-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const stamp = 'generated/start.stamp';
  writeFileSync(stamp, '');
  write(join(folder, 'asset'), '');
  expect(existsSync(stamp)).toBe(false);
});

test('the command prints the addresses of the game and of the developer page', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'start-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const env = { ...process.env, HOSTS: '', PORT: '0', DATA: join(folder, 'game.db') };
  const limits = { timeout: 120_000, killSignal: 'SIGKILL' } as const;
  const command = spawn(process.execPath, ['--import', 'tsx', 'tools/start.ts', '--dev'], { env, ...limits });
  const ended = once(command, 'exit');
  let said = '';
  command.stderr.on('data', part => (said += part));
  for await (const part of command.stdout) {
    said += part;
    if (/The game:.*\n.*\n/.test(said)) break;
  }
  command.kill();
  await ended;
  expect(said).toMatch(/The game: +http:\S+\n +Developer's page: +http:\S+\/dev\n/);
});
