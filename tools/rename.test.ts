import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { Worker } from 'node:worker_threads';
import { expect, onTestFinished, test, vi } from 'vitest';
import { rename } from './rename.ts';

test('on Windows, a file that can’t be replaced yet is replaced a moment later', () => {
  const folder = mkdtempSync(join(tmpdir(), 'rename-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const [from, to] = [join(folder, 'new'), join(folder, 'old')];
  writeFileSync(from, 'new');
  // a folder stands for a file in use, because no system replaces it with a file
  mkdirSync(to);
  expect(() => rename(from, to)).toThrow('EISDIR');

  new Worker("setTimeout(() => require('fs').rmdirSync(require('worker_threads').workerData), 200)", {
    eval: true,
    workerData: to,
  });
  vi.stubGlobal('process', Object.create(process, { platform: { value: 'win32' } }));
  onTestFinished(() => void vi.unstubAllGlobals());
  rename(from, to);
  expect(readFileSync(to, 'utf8')).toBe('new');
});
