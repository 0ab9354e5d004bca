import { expect, test } from 'vitest';
import { type Prefab, resources } from '#engine';
import { until } from '#engine/testing';
import { loadPrefabs } from '../support/prefabs.ts';

/** If this fails for a new picture of the hall, add it to `kit-hall` or `icon-hall` in `art/pages.ts`. */
test('the hall loads no pictures that only rooms and dialogs show', async () => {
  await loadPrefabs(/^scene\/hall$/);
  let hall: Prefab | undefined;
  resources.load<Prefab>('scene/hall', 'prefab', (_, prefab) => (hall = prefab));
  await until(() => hall);
  const pages = [...hall!.pages].map(({ address }) => address);
  expect(pages.join()).toMatch(/art\/kit-hall\..*art\/icon-hall\./);
  expect(pages.filter(address => /art\/(kit|icon)(-room)?\./.test(address))).toEqual([]);
});
