/*
 * Checks that a guide is held back until the module of its target is registered, while guides
 * without a target pass.
 */
import { expect, test } from 'vitest';
import { resources } from '#engine';
import { hasTarget } from './guideTargets.ts';

test('a guide waits for the feature that it leads to', () => {
  const lead = () => [101, 104, 201].filter(id => hasTarget({ id }));
  expect(lead()).toEqual([101, 201]);
  resources.add({ modules: { './game/prefabVORN/prefab_game_collar_bean_item.tsx': () => Promise.resolve({}) } });
  expect(lead()).toEqual([101, 104, 201]);
});
