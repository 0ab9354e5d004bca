import type { LuckPrize } from '#fish/Net/Web/luckDraw/types';
import { Quality } from '#fish/Net/Web/types';
import type { Amounts } from '../account/money.ts';
import { pickWeighted } from '../chance.ts';
import type { World } from '../world.ts';

/** The two boards of the luck draw. */

export interface Board {
  cells: (LuckPrize & { luck: number; weight: number })[];
  /** Luck coins for one draw. Five draws cost five times as much. */
  price: number;
  /** Number of prizes in five draws. */
  five: number;
  /** Whether there is one free draw each day. */
  free: boolean;
  rules: string[];
}

/** At this luck, the next prize is a rare or top one. Afterwards, the luck is reset. */
export const SURE = 100;
const { normal, rare, best } = Quality;

const cells = (...rows: [tag: number, weight: number, award: Amounts, luck?: number][]): Board['cells'] =>
  rows.map(([tag, weight, award, luck = 0], index) => ({ index, tag, award, luck, weight }));

/** The boards by the category that the client sends. */
export const BOARDS: Record<number, Board> = {
  1: {
    price: 1,
    five: 7,
    free: true,
    cells: cells(
      [best, 3, { b: 200_000 }],
      [normal, 220, { b: 2000 }, 5],
      [normal, 110, { ac: 3 }, 3],
      [rare, 16, { frc: 1 }],
      [normal, 110, { ws: 3 }, 3],
      [normal, 110, { o: 6 }, 3],
      [rare, 6, { whs: 1 }],
      [normal, 100, { st: 2 }, 2],
      [normal, 100, { fl: 1 }, 5],
      [rare, 15, { b: 30_000 }],
      [normal, 100, { fc: 3 }, 3],
      [normal, 110, { b: 5000 }, 2],
    ),
    rules: [
      '每天可以免费抽奖1次，0点更新。',
      '单抽消耗1枚幸运币；5连抽消耗5枚，并额外赠送两个奖品。',
      '抽到普通奖品可获得幸运值；幸运值达到100时，下一个奖品必为稀有或极品，随后幸运值清零。',
    ],
  },
  2: {
    price: 6,
    five: 5,
    free: false,
    cells: cells(
      [rare, 5, { whs: 3 }],
      [normal, 300, { b: 20_000 }, 2],
      [normal, 90, { st: 10 }, 1],
      [rare, 5, { whg: 1 }],
      [normal, 90, { whb: 3 }, 1],
      [normal, 370, { sc: 5 }, 2],
      [normal, 100, { o: 50 }, 1],
      [normal, 25, { whs: 1 }, 1],
      // the board's title promises a high chance for this one
      [best, 15, { whd: 1 }],
    ),
    rules: [
      '召唤1次消耗6枚幸运币，召唤5次消耗30枚。',
      '抽到普通奖品可获得能量值；能量值达到100时，下一个奖品必为稀有或极品弹头，随后能量值清零。',
    ],
  },
};

/** Draws a prize and updates the player's luck. */
export function spin(world: World, { cells }: Board, meter: { luck: number }): Board['cells'][number] {
  const isSure = meter.luck >= SURE;
  const cell = pickWeighted(world, isSure ? cells.filter(({ tag }) => tag !== normal) : cells);
  meter.luck = isSure ? 0 : Math.min(meter.luck + cell.luck, SURE);
  return cell;
}
