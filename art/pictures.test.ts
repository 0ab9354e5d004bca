/*
 * Compares three things: the recipes, the strings in the client's sources, and the page images of
 * the last build. The recipes are gathered and `pictures.json` is read while the module loads, so
 * a build must have run before any test here can start. Most tests collect offenders in a list and
 * expect it to be empty, so that a failure names them.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import { expect, test } from 'vitest';
import { gather, resolve } from './collect.ts';
import { DISPLAY, PLAIN } from './fonts.ts';

const { all, features } = await gather();
/**
 * The two fonts are no recipes, but the client names them in the same way.
 */
const paths = [...Object.keys(all), DISPLAY, PLAIN];
const client = join(import.meta.dirname, '../client');
const generated = join(import.meta.dirname, '../generated');
const built: {
  pictures: Record<string, [page: string, x: number, y: number, w: number, h: number]>;
  pages: Record<string, { file: string }>;
} = JSON.parse(readFileSync(join(generated, 'pictures.json'), 'utf8'));

/** Strings in scripts, prefabs and data that look like the path of a picture. */
const named = () => {
  const folders = [...new Set(paths.map(path => path.split('/')[0]))].join('|');
  // Only strings that start with a top folder of some known path count. The part after the closing
  // quote skips names that are loaded as prefabs.
  const literal = new RegExp(`['"\`]/?((?:${folders})/[\\w/%{}$.-]+?)(?:\\.png)?['"\`](?!, 'prefab')`, 'g');
  const found = new Map<string, string>();
  for (const entry of readdirSync(client, { recursive: true, withFileTypes: true })) {
    if (!entry.isFile() || !/(?<!\.test)\.(tsx?|json)$/.test(entry.name)) continue;
    const text = readFileSync(join(entry.parentPath, entry.name), 'utf8');
    for (const [, path] of text.matchAll(literal))
      if (!/prefab|bgVORN|data|particle|woff/i.test(path)) found.set(path, entry.name);
  }
  return found;
};

/** Tables of paths contain whole paths. Other code may contain only the beginning of a path. */
const known = (path: string, file: string) => {
  // Cuts the path at its placeholders: 'a/%d_b' gives the start 'a/' and the rest '_b'. Some known
  // path must then begin with the start and contain each rest, in whatever position.
  const [start, ...rest] = path.split(/%d|\{\d\}|\$\{[^}]*\}?/);
  if (!rest.length && /Res\.ts$|json$/.test(file)) return paths.includes(path);
  return paths.some(own => own.startsWith(start) && rest.every(part => own.includes(part)));
};

test('every picture and font that the client names has a recipe', () => {
  const missing = [...named()].filter(([path, file]) => !known(path, file)).map(([path, file]) => `${file}: ${path}`);
  expect(missing).toEqual([]);
});

// There is no `expect`: the test fails only if `resolve` throws. An alias of a whole atlas is not
// resolved here, while the frames of an atlas are resolved one by one.
test('every `same` refers to an existing picture', () => {
  for (const [path, recipe] of Object.entries(all)) {
    if (recipe.kind === 'same' && all[recipe.as]?.kind !== 'atlas') resolve(all, path);
    if (recipe.kind === 'atlas') for (const frame of Object.keys(recipe.frames)) resolve(all, `${path}#${frame}`);
  }
});

test('no sea animal is cut off at the edge of its portrait', async () => {
  const cut: string[] = [];
  for (const [path, [page, x, y, w, h]] of Object.entries(built.pictures)) {
    if (!/^fish\/icon|fish_bingo/.test(path) || all[path]?.kind !== 'picture') continue;
    const canvas = createCanvas(w, h);
    const to = canvas.getContext('2d');
    // The negative offset moves the picture's corner to 0,0, and the small canvas crops the rest
    // of the page.
    to.drawImage(await loadImage(join(generated, 'public', built.pages[page].file)), -x, -y);
    const edges = [
      to.getImageData(0, 0, w, 1),
      to.getImageData(0, h - 1, w, 1),
      to.getImageData(0, 0, 1, h),
      to.getImageData(w - 1, 0, 1, h),
    ];
    // Each fourth byte is alpha. Values up to 60 of 255 pass, so a faint soft edge is no cut.
    if (edges.some(({ data }) => data.some((value, i) => i % 4 === 3 && value > 60))) cut.push(path);
  }
  expect(cut).toEqual([]);
});

test('no page holds pictures of two features, or of a feature and the start', () => {
  // Pictures without a feature add undefined to the set, so a page they share with a feature also
  // has two owners.
  const owners = new Map<string, Set<string | undefined>>();
  for (const [path, [page]] of Object.entries(built.pictures))
    if (all[path]?.kind === 'picture') owners.set(page, (owners.get(page) ?? new Set()).add(features.get(path)));
  expect([...owners].filter(([, files]) => files.size > 1)).toEqual([]);
});
