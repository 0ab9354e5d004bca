import { spawnSync } from 'node:child_process';
import { expect, test } from 'vitest';

test('if a step fails, the command ends with one line about it', () => {
  const script =
    "import('./tools/run.ts').then(({ npx }) => npx('tsx', '-e', 'process.exit(3)')).then(() => console.log('went on'))";
  const { status, stdout, stderr } = spawnSync('npx', ['--no-install', 'tsx', '-e', script], { encoding: 'utf8' });
  expect([status, stdout, stderr.trim()]).toEqual([1, '', 'Failed: tsx -e process.exit(3) (ended with 3)']);
});
