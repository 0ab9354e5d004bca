import { existsSync, mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { nameScripts, replaceBuild, scriptsOf, writeManifest } from './release.ts';

/** Puts a build with this engine and this picture onto the site. Returns the addresses of both. */
function build(site: string, engine: string, picture: string): string[] {
  const folder = join(site, '.new');
  const files = {
    'index.html': '<script src="./code/boot.js"></script><link href="./code/platform.js">',
    'code/boot.js': 'import "./engine.js"',
    'code/lib/deep.js': '',
    'code/engine.js': engine,
    [`art/sea.${picture}.webp`]: picture,
  };
  for (const [path, text] of Object.entries(files)) {
    mkdirSync(dirname(join(folder, path)), { recursive: true });
    writeFileSync(join(folder, path), text);
  }
  nameScripts(folder);
  writeManifest(folder);
  replaceBuild(folder, site);
  return [`${scriptsOf(site)}/engine.js`, `art/sea.${picture}.webp`];
}

test('the scripts of each build have their own addresses, and open pages can still load files of the build before', () => {
  const site = mkdtempSync(join(tmpdir(), 'site-'));
  onTestFinished(() => rmSync(site, { recursive: true }));
  writeFileSync(join(site, 'start.stamp'), '');
  const first = build(site, 'old', 'aaaaaaaa');
  const second = build(site, 'new', 'bbbbbbbb');
  const all = [...first, ...second, 'start.stamp', '.new'];
  const there = () => all.filter(path => existsSync(join(site, path)));
  expect(new Set(all).size).toBe(6);
  expect(there()).toEqual([...first, ...second]);
  expect(readFileSync(join(site, second[0]), 'utf8')).toBe('new');
  expect(readFileSync(join(site, 'index.html'), 'utf8')).toBe(
    `<script src="./${dirname(second[0])}/boot.js"></script><link href="./${dirname(second[0])}/platform.js">`,
  );
  build(site, 'newest', 'cccccccc');
  expect(there()).toEqual(second);
  expect(existsSync(join(site, dirname(first[0])))).toBe(false);
});
