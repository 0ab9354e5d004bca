import { mkdirSync, mkdtempSync, renameSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { fingerprint } from './fingerprint.ts';

type Change = (file: string, env: Record<string, string>) => unknown;

test.each<[string, boolean, Change]>([
  ['an edit of the same length', true, file => writeFileSync(file, 'two')],
  ['a renamed file', true, file => renameSync(file, `${file}x`)],
  ['another game server', true, (_, env) => Object.assign(env, { VITE_SERVER: 'b' })],
  ['saving a file without a change', false, file => writeFileSync(file, 'one')],
  ['a link to nothing, as some editors create', false, file => symlinkSync('nothing', `${file}.lock`)],
  ['another terminal', false, (_, env) => Object.assign(env, { TERM: 'dumb' })],
])('%s requires a new build: %s', (_, differs, change) => {
  const folder = mkdtempSync(join(tmpdir(), 'sources-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  mkdirSync(join(folder, 'deep'));
  const file = join(folder, 'deep/a.ts');
  writeFileSync(file, 'one');
  const env = { VITE_SERVER: 'a' };
  const before = fingerprint([folder], env);
  change(file, env);
  expect(fingerprint([folder], env) !== before).toBe(differs);
});
