import { afterAll, beforeAll, expect, test } from 'vitest';
import { tour } from '../../tools/bench/memory.ts';
import { openTable, type Table } from './player.ts';

/** Memory limits, because phones close pages that use too much. */
const MOST: Record<string, number> = {
  'the hall': 100,
  渔村港湾: 200,
  沿海码头: 200,
  深海探险: 200,
  海域神殿: 200,
  'the sea god': 240,
  'the hall after all': 120,
};

let table: Table;
beforeAll(async () => {
  table = await openTable();
});
afterAll(() => table.close());

test('pictures and textures are freed when they are not shown any more', async () => {
  const readings = await tour(table);
  expect(Object.keys(readings)).toEqual(Object.keys(MOST));
  const heavy = Object.entries(readings).filter(([place, megabytes]) => megabytes > MOST[place]!);
  expect(heavy, JSON.stringify(readings)).toEqual([]);
});
