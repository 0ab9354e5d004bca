import * as fishes from './fishes.ts';
import * as loading from './loading.ts';
import * as lookups from './lookups.ts';
import * as props from './props.ts';
import * as seats from './seats.ts';
import { config } from './state.ts';
import * as tables from './tables.ts';
import * as turrets from './turrets.ts';

/** The configuration of the fish package: settings, data tables, and functions that search in them. */
export const GameConfig = Object.assign(config, {
  ...tables,
  ...loading,
  ...seats,
  ...fishes,
  ...props,
  ...turrets,
  ...lookups,
});
