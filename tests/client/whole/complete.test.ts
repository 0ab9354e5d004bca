import { beforeAll, expect, test } from 'vitest';
import { instantiate, type Prefab, resources } from '#engine';
import { advance } from '#engine/testing';
import { PREFAB } from '#fish/Core/AppRes';
import { startPlayer } from '../support/atTable';

/** Names in the registry that no dialog and no view stands behind. */
const UNUSED = ['OPEN_SHELL', 'RECOMMEND_TIP', 'SIGN_AWARD_VIEW', 'SIGN_RETROACT'];

beforeAll(() => startPlayer().then(() => {}));

test('every prefab of the registry can be made, with all its pictures', () => {
  const paths = Object.entries(PREFAB).flatMap(([key, path]) => (UNUSED.includes(key) ? [] : path));
  const made: string[] = [];
  for (const path of paths) {
    resources.load<Prefab>(path, 'prefab', (error, prefab) => {
      if (error) return;
      instantiate(prefab!).destroy();
      made.push(path);
    });
  }
  advance(200);
  expect(made.sort()).toEqual(paths.sort());
});
