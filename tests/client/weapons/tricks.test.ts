import { expect, test } from 'vitest';
import { find } from '#engine/testing';
import { FISH } from '#fish/Core/AppDef';
import { AppEvent } from '#fish/Core/AppEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { startPlayer } from '../support/atTable.ts';
import { withoutEvents } from '../support/backstage.ts';
import { shownTo } from '../support/player.ts';

test('lucky bets are made during the speed skill, and their sum is shown at the end', async () => {
  const player = await startPlayer();
  player.dev('lucky-bet', { user: player.id });
  await player.enter(1100);
  // a wave of fish would block the skill
  withoutEvents(player.game);
  const bets = player.hear('NTF_FISH_FATAL_START');
  player.dev('catch', { count: 6 });
  dispatchEvent(AppEvent.REQ_SPEED_SKILL);
  await shownTo(player, '游戏豆额外收获', 25);
  expect(player.amounts()).toContain(String(bets.reduce((sum, [, { money }]) => sum + money, 0)));
  await player.quiet();
  expect(new Set(player.money()).size).toBe(1);
});

test('the octopus captain drops chips and continues to swim', async () => {
  const player = await startPlayer();
  await player.enter(1100);
  const captain = await player.meet(FISH.OCTOPUS_CAPTAIN);
  const [before] = player.money();
  player.dev('armour');
  await player.until(() => player.find('prefab_Bingo5'));
  expect([player.money(), player.sea().has(captain)]).toEqual([Array(3).fill(before + 2000), true]);
});

test('the drawer shows the props that a warhead shark has dropped', async () => {
  const player = await startPlayer();
  await player.enter(1100);
  const caught = player.hear('NTF_PLAYER_CATCH_FISH');
  const { hitFall } = await player.hunt(322);
  expect(hitFall[0].hitAward.whe).toBeGreaterThan(0);
  // another shark may have been caught before
  const dropped = (key: string) => caught.reduce((sum, [, { changeHitAward }]) => sum + (changeHitAward[key] ?? 0), 0);
  const drawer = player.find('whBg')!;
  expect(['whg', 'whe'].map(key => player.texts(find(key, drawer)!))).toEqual([
    ['黄金', `x${dropped('whg')}`],
    ['合成', `x${dropped('whe')}`],
  ]);
});
