import { random } from '#engine';

function getRandomNumber(low: number, high: number): number {
  return low + Math.floor(random() * (high - low + 1));
}

function swap(list: unknown[], i: number, j: number): void {
  [list[i], list[j]] = [list[j], list[i]];
}

export const MathUtil = {
  /** @unused */
  forAngle: (radians: number) => ({ x: Math.cos(radians), y: Math.sin(radians) }),

  /** Returns a random integer between two numbers, including both. */
  getRandomNumber,

  randomArray<T>(list: T[]): T[] {
    for (let i = 0; i < list.length; i++) swap(list, i, getRandomNumber(i, list.length - 1));
    return list;
  },

  /** Reorders a list in place. The order depends only on the day of the month. */
  randomArrayByDate<T>(list: T[], day: number): T[] {
    const pivot = day % 10;
    if (pivot >= list.length) return list;
    for (let i = 0; i < list.length - 1; i += 2) swap(list, pivot, i);
    return list;
  },

  getPreciseDecimal<T>(value: T, decimals = 0): T | number {
    if (typeof value !== 'number') return value;
    const digits = Math.max(0, Math.floor(decimals));
    return Math.floor((value + 5 / 10 ** (digits + 1)) * 10 ** digits) / 10 ** digits;
  },
};
