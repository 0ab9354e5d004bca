/** Experience that each level needs. */
const LEVELS = [0, 200, 400, 600, 800, 1200, 1600, 2000, 2500, 3500, 5000, 15_000, 50_000];
for (const [count, step] of [
  [17, 50_000],
  [10, 100_000],
  [10, 200_000],
  [10, 300_000],
  [10, 400_000],
  [30, 1_500_000],
]) {
  for (let i = 0; i < count!; i++) LEVELS.push(LEVELS.at(-1)! + step!);
}

export const level = (exp: number): number => LEVELS.filter(least => least <= exp).length;
