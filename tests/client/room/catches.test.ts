import { beforeEach, expect, test } from 'vitest';
import { FISH_FAMILIES } from '#fish/Core/Def/fish';
import { GameEntityModel } from '#fish/Models/GameEntityModel';
import { GameModel } from '#fish/Models/GameModel';
import { timedTask } from '../../../server/timedTask/index.ts';
import { type Player, startPlayer } from '../support/atTable.ts';
import { UNDISTURBED } from '../support/backstage.ts';

/** Tests every kind of fish: which other fish are caught with it, its celebration and its win. */

const NORMAL = 'prefab_bingo1_B';
const TIMES = 'prefab_bingo2_A';
const BOSS = 'prefab_bingo3_A';
const SPECIAL = 'prefab_bingo4_A';

let player: Player;
beforeEach(async () => {
  // also without timed tasks, because other fish can be caught by chance
  const features = UNDISTURBED.features.filter(feature => feature !== timedTask);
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
  const isBlast = FISH_FAMILIES.blasts.includes(type);
  // a blast catches the fish near it, and a king all fish of the kind `sub`
  const others = isBlast ? 119 : type === 311 && more.sub;
  const prepare = async (fish: number): Promise<void> => {
    // a shot can hit one of them first
    for (let i = 0; others && i < 2; i++) await player.meet(others);
    // the value of a blast is random: this one needs enough for other fish, and no other blast may catch them first
    for (const one of player.game.world.rooms.world.tables[0].sea.fish.values())
      if (FISH_FAMILIES.blasts.includes(one.type)) one.worth = one.id === fish ? 200 : 0;
  };
  const { hitFall, changeHitAward } = await player.hunt(type, more, prepare);
  expect(hitFall.length).toBeGreaterThan(companions);
  expect(hitFall.reduce((sum, { hitAward }) => sum + hitAward.c, 0)).toBe(changeHitAward.c);

  if (celebration) await player.until(() => player.find(celebration), 4);
  await player.until(() => hitFall.every(({ fishId }) => !GameEntityModel.checkFishInList(fishId)), 8);
  await player.quiet();
  const won = catches.reduce((sum, [, { changeHitAward }]) => sum + changeHitAward.c, 0);
  expect(player.money()).toEqual(Array(3).fill(before - shots.length * price + won));
});
