import { beforeEach, expect, test } from 'vitest';
import { GameEntityModel } from '#fish/Models/GameEntityModel';
import { GameModel } from '#fish/Models/GameModel';
import { FEATURES } from '#server/features';
import { miniGames } from '../../../server/miniGames/index.ts';
import { timedTask } from '../../../server/timedTask/index.ts';
import { type Player, startPlayer } from '../support/atTable.ts';

/** Tests every kind of fish: which other fish are caught with it, its celebration and its win. */

const NORMAL = 'prefab_bingo1_B';
const TIMES = 'prefab_bingo2_A';
const BOSS = 'prefab_bingo3_A';
const SPECIAL = 'prefab_bingo4_A';

let player: Player;
beforeEach(async () => {
  // without mini-games and timed tasks, because other fish can be caught by chance
  const features = FEATURES.filter(feature => feature !== miniGames && feature !== timedTask);
  player = await startPlayer({ server: { features } });
  await player.enter(1100);
});

test.each<[string, { type: number; sub?: number }, number, string | null]>([
  ['a small fish', { type: 125 }, 0, null],
  ['a large fish', { type: 213 }, 0, NORMAL],
  ['lightning', { type: 308 }, 2, SPECIAL],
  ['freeze', { type: 309 }, 2, SPECIAL],
  ['a bomb', { type: 310 }, 2, SPECIAL],
  ['a king with its people', { type: 311, sub: 120 }, 1, SPECIAL],
  ['three in a group', { type: 305, sub: 121 }, 0, NORMAL],
  ['four in a group', { type: 306, sub: 122 }, 0, NORMAL],
  ['a crown', { type: 350, sub: 502 }, 0, TIMES],
  ['a bubble', { type: 370, sub: 130 }, 0, TIMES],
  ['a ticket fish', { type: 360 }, 0, null],
  ['a boss', { type: 402 }, 0, BOSS],
  ['the dragon', { type: 407 }, 5, BOSS],
])('%s', async (_, { type, ...more }, companions, celebration) => {
  const [before] = player.money();
  const price = GameModel.myCurMul * GameModel.myCurPow;
  const shots = player.hear('REQ_SHOT_BULLET');
  const catches = player.hear('NTF_PLAYER_CATCH_FISH');
  // a king is caught with all fish of the kind `sub`, so some must be visible; a shot at the king can hit one of them first
  const people = async (): Promise<void> => {
    for (let i = 0; type === 311 && i < 2; i++) await player.meet(more.sub!);
  };
  const { hitFall, changeHitAward } = await player.hunt(type, more, people);
  expect(hitFall.length).toBeGreaterThan(companions);
  expect(hitFall.reduce((sum, { hitAward }) => sum + hitAward.c, 0)).toBe(changeHitAward.c);

  if (celebration) await player.until(() => player.find(celebration), 4);
  await player.until(() => hitFall.every(({ fishId }) => !GameEntityModel.checkFishInList(fishId)), 8);
  await player.quiet();
  const won = catches.reduce((sum, [, { changeHitAward }]) => sum + changeHitAward.c, 0);
  expect(player.money()).toEqual(Array(3).fill(before - shots.length * price + won));
});
