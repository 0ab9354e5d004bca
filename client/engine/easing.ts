/** Maps the time from 0 to 1 to a progress. Exactly 0 and 1 at the ends. */
export type Curve = (t: number) => number;

const BACK = 1.70158;
const mirror =
  (curve: Curve): Curve =>
  t =>
    1 - curve(1 - t);
const power =
  (n: number): Curve =>
  t =>
    t ** n;

export const curve = {
  linear: (t: number) => t,
  in: power,
  out: (r: number): Curve => power(1 / r),
  inOut:
    (r: number): Curve =>
    t =>
      t < 0.5 ? 0.5 * (2 * t) ** r : 1 - 0.5 * (2 - 2 * t) ** r,
  sineOut: (t: number) => Math.sin((Math.PI * t) / 2),
  sineOutIn: (t: number) => (t < 0.5 ? 0.5 * Math.sin(Math.PI * t) : 1 - 0.5 * Math.sin(Math.PI * t)),
  quadInOut: (t: number) => (t < 0.5 ? 2 * t * t : 1 - 0.5 * (2 - 2 * t) ** 2),
  quartOut: mirror(power(4)),
  quintOut: mirror(power(5)),
  expoOut: (t: number) => (t <= 0 ? 0 : t >= 1 ? 1 : 1 - 2 ** (-10 * t)),
  expoInOut: (t: number) => (t <= 0 ? 0 : t >= 1 ? 1 : t < 0.5 ? 0.5 * 2 ** (20 * t - 10) : 1 - 0.5 * 2 ** (10 - 20 * t)),
  /** These two leave the range on the way, so they only work for single actions. */
  backIn: (t: number) => t * t * ((BACK + 1) * t - BACK),
  backOut: (t: number) => 1 - (1 - t) ** 2 * ((BACK + 1) * (1 - t) - BACK),
};
