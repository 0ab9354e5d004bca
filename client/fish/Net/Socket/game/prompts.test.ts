/*
 * Checks that a list of announcements is turned into events one by one.
 */
import { expect, test } from 'vitest';
import { hear } from '#main/testing';
import { GameModel } from '../../../Models/GameModel.ts';
import { onBossComing } from './prompts.ts';

test('announcements are shown in order, and unknown types as special fish', () => {
  const heard = hear('NTF_FISHTIDE_COMING', 'NTF_OPEN_FISH_MORATORIUM', 'NTF_SHOW_SPE_FISH_COMING', 'NTF_BOSS_COMING');
  // The types are deliberately unsorted, so sorting would be noticed. Type 9 has no announcement
  // of its own and must arrive as the data of the special fish event.
  onBossComing({ prompt: [{ type: 1 }, { type: 3, ban: { remain: 9 } }, { type: 9 }, { type: 0, boss: { type: 402 } }] as any });
  expect(heard).toEqual([
    ['NTF_FISHTIDE_COMING', null],
    ['NTF_OPEN_FISH_MORATORIUM', { remain: 9 }],
    ['NTF_SHOW_SPE_FISH_COMING', 9],
    ['NTF_BOSS_COMING', { type: 402 }],
  ]);
  expect(GameModel.isMoratorium).toBe(true);
});
