/*
 * Checks with the generated path files that packing loses no digit of a point.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { packPath, unpackPath } from './swimPaths.ts';

const FOLDER = 'generated/resources/game/dataVORN/path';

test('every swim path is the same after packing and unpacking', () => {
  const files = readdirSync(FOLDER);
  // Without this, an empty folder would pass, as the loop would check nothing.
  expect(files.length).toBeGreaterThan(400);
  for (const file of files) {
    const path = JSON.parse(readFileSync(`${FOLDER}/${file}`, 'utf8'));
    expect(unpackPath(packPath(path)), file).toEqual(path);
  }
});
