/*
 * Builds the prefab of every dialog in the four tables and compares it with its row: an `init` or
 * `again` that is a string must name a member of at least one component. Mismatches are collected
 * in `wrong`, so that one failure lists them all.
 */
import { expect, test } from 'vitest';
import { type Prefab, resources } from '#engine';
import { advance } from '#engine/testing';
import { commerceDialogs } from '#fish/Mediators/commerce';
import type { DialogRow } from '#fish/Mediators/dialog';
import { featureDialogs } from '#fish/Mediators/features';
import { hallDialogs } from '#fish/Mediators/hall';
import { roomDialogs } from '#fish/Mediators/room';
import { bootMain } from '#main/testing';
import { modules } from '../../../client/resources/index.ts';

test('every dialog has the members that are listed in the table', async () => {
  bootMain();
  resources.add({ modules });
  const tables = { commerceDialogs, featureDialogs, hallDialogs, roomDialogs };
  const rows = Object.values(tables).flatMap(table => Object.entries<DialogRow>(table as Record<string, DialogRow>));
  // The leading slash is removed, so that `/a/b` matches `a/b` in the filter below.
  const paths = new Set(rows.map(([, { path }]) => path.replace(/^\//, '')));
  await resources.importAll(path => paths.has(path));
  const wrong: string[] = [];
  for (const [event, { path, init, again }] of rows) {
    resources.load<Prefab>(path, 'prefab', (_, prefab) => {
      const components = prefab?.build().components ?? [];
      for (const member of [init, again])
        if (typeof member === 'string' && !components.some(component => member in component)) wrong.push(`${event}: ${member}`);
      // A prefab that couldn't be loaded ends here too, with an empty list of components.
      if (!components.length) wrong.push(`${event}: no component`);
    });
  }
  advance(100);
  expect(wrong).toEqual([]);
});
