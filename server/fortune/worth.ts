import type { Amounts } from '../account/money.ts';
import { WARHEAD_WORTH } from '../weapons/metals.ts';

/** What things cost in the shop or pay in the room, in beans, so that no draw returns more than it costs. */
const BEANS: Amounts = {
  b: 1,
  d: 100,
  o: 500,
  ec: 100,
  ac: 900,
  fc: 1350,
  cc: 900,
  sc: 2700,
  ws: 1000,
  st: 2500,
  lc: 10_000,
  fl: 2000,
  frb: 5000,
  frc: 20_000,
  frs: 60_000,
  frg: 200_000,
  ...WARHEAD_WORTH,
};

export const worthOf = (amounts: Amounts): number =>
  Object.entries(amounts).reduce((sum, [key, amount]) => sum + amount * (BEANS[key] ?? Number.NaN), 0);
