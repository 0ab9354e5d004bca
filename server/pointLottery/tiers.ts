import type { Amounts } from '../account/money.ts';
import { worthOf } from '../account/worth.ts';

/** Prizes of the point lottery. A point is worth one chip, and a draw pays back its price on average. */

export interface Tier {
  name: string;
  price: number;
  prizes: Amounts[];
  /** Probability of each prize. The sum is 1. */
  chances: number[];
}

/** The award of a prize. Tickets also return the points. */
export const awardOf = (prize: Amounts, price: number): Amounts => ('ec' in prize ? { ...prize, g: price } : prize);

export const prizeWorth = (prize: Amounts, price: number): number => worthOf(awardOf(prize, price));

/** Calculates probabilities so that valuable prizes are rarer and the average is the price. */
function chancesOf(worths: number[], price: number): number[] {
  let [low, high] = [0, 8];
  let chances: number[] = [];
  for (let step = 0; step < 40; step++) {
    const power = (low + high) / 2;
    const weights = worths.map(worth => worth ** -power);
    const all = weights.reduce((sum, weight) => sum + weight, 0);
    chances = weights.map(weight => weight / all);
    if (chances.reduce((mean, chance, i) => mean + chance * worths[i]!, 0) > price) low = power;
    else high = power;
  }
  return chances;
}

function tier(name: string, price: number, lots: string): Tier {
  const prizes = lots.split(', ').map(lot => ({ [lot.split(' ')[0]!]: Number(lot.split(' ')[1]) }));
  const worths = prizes.map(prize => prizeWorth(prize, price));
  return { name, price, prizes, chances: chancesOf(worths, price) };
}

/** The tiers of the lottery. In messages, the first one has the id 1. */
export const TIERS: Tier[] = [
  tier('青铜', 2000, 'whb 1, b 1000, ac 2, o 3, b 5000, ec 10, fc 1, b 2000, sc 1, o 10'),
  tier('白银', 20_000, 'whs 1, b 10000, ac 15, o 30, b 60000, ec 100, whb 2, b 20000, sc 6, st 10'),
  tier('黄金', 100_000, 'whg 1, b 50000, whs 1, o 150, b 300000, ec 500, whb 8, b 100000, sc 30, st 50'),
  tier('白金', 400_000, 'whd 1, b 200000, whg 1, o 600, b 1200000, ec 2000, whs 6, b 400000, whg 2, st 200'),
  tier('钻石', 1_000_000, 'whd 3, b 500000, whg 2, o 1500, b 3000000, ec 5000, whg 3, b 1000000, whd 1, st 500'),
];
