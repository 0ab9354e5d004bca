/*
 * Checks the data that the art scripts compute: swim paths, two fish formations and the tree of
 * regions. The paths are built once and shared by the tests of their group, which look at them as
 * lists of [x, y, heading]. Some tests pin exact values, such as first and last points, while
 * others state rules that each path must keep, such as even speed and smooth bends.
 */
import { describe, expect, it } from 'vitest';
import { formation } from './formations.ts';
import { PATH_IDS, swimPath } from './paths.ts';
import { regions } from './regions.ts';

/**
 * The field is 1280 × 720, and its edges count as inside.
 */
const inside = ([x, y]: readonly number[]) => x >= 0 && x <= 1280 && y >= 0 && y <= 720;
/**
 * Sorts a copy, because sort would reorder the caller's list. With an even count this takes the
 * upper of the two middle values.
 */
const median = (list: number[]) => [...list].sort((a, b) => a - b)[list.length >> 1];
/** Degrees between two headings. */
const between = (a: number, b: number) => Math.abs(((((a - b) % 360) + 540) % 360) - 180);

describe('swim paths', () => {
  const paths = PATH_IDS.map(id => ({ id, path: swimPath(id) }));

  it('there are 431 paths, in three families with their lengths', () => {
    const lengths = (from: number, to: number) => paths.filter(p => p.id >= from && p.id <= to).map(p => p.path.length);
    // The limits 155 and 392 of the last family are also the bounds to which `swimPath` clamps a
    // computed number of points.
    const families = [
      { from: 401, to: 406, files: 6, least: 420, most: 571 },
      { from: 501, to: 520, files: 20, least: 310, most: 381 },
      { from: 601, to: 1005, files: 405, least: 155, most: 392 },
    ];
    for (const { from, to, files, least, most } of families) {
      const counts = lengths(from, to);
      expect(counts.length).toBe(files);
      expect(Math.min(...counts)).toBeGreaterThanOrEqual(least);
      expect(Math.max(...counts)).toBeLessThanOrEqual(most);
    }
    expect(median(lengths(601, 1005))).toBe(205);
  });

  it.each([
    [401, 421, [-245.46, 418.18, 0.39], [-245.46, 369.09, 180.73]],
    [405, 571, [1545.45, 338.18, 180.74], [-196.37, 310.9, 180.82]],
    [501, 379, [272.72, 427.27, -0.51], [-205.46, 374.54, 180.42]],
    [601, 251, [-187.28, 505.45, 5.91], [1476.36, 465.45, -6.77]],
    [729, 251, [1516, 636, 179.56], [-216.01, 636, 180.54]],
    [950, 162, [-177.51, 281.5, -20.82], [799.5, 953, 93.17]],
    [1005, 392, [-364.01, 626, 21.69], [1794, 174, 0.39]],
  ])('path %s has %s points from %j to %j', (id, count, first, last) => {
    const path = swimPath(id);
    // Sampling must return the given end poses exactly, without rounding drift.
    expect([path.length, path[0], path.at(-1)]).toEqual([count, first, last]);
  });

  it('a path begins and ends outside the screen and crosses it', () => {
    for (const { id, path } of paths) {
      // Paths 501 to 520 are the exception to the title: they have to start inside the field,
      // though they also end outside.
      expect(inside(path[0]), `start of ${id}`).toBe(id >= 501 && id <= 520);
      expect(inside(path.at(-1)!), `end of ${id}`).toBe(false);
      expect(path.filter(inside).length / path.length, `part of ${id} in the field`).toBeGreaterThan(0.4);
    }
  });

  it('fish keep their speed, swim forward and never turn sharply', () => {
    for (const { id, path } of paths) {
      // Index i belongs to the shortened list, so path[i] is the point before p.
      const steps = path.slice(1).map((p, i) => Math.hypot(p[0] - path[i][0], p[1] - path[i][1]));
      const pace = median(steps);
      expect(pace >= 6.5 && pace <= 16.5, `pace ${pace} of ${id}`).toBe(true);
      expect(Math.max(...steps) - Math.min(...steps), `steps of ${id}`).toBeLessThan(0.4);
      const next = path.slice(1);
      // Compares the heading stored at a point with the direction to the next one. Screen y grows
      // downward but headings count upward turns as positive, hence the minus: a step from (0, 0)
      // to (0, -10) gives 90. `between` also handles the wrap, so -89 and 269 are 2 degrees apart.
      const astray = next.map(([x, y], i) => between(path[i][2], (-Math.atan2(y - path[i][1], x - path[i][0]) * 180) / Math.PI));
      expect(Math.max(...astray), `headings of ${id}`).toBeLessThan(6);
      expect(Math.max(...next.map((p, i) => between(p[2], path[i][2]))), `bends of ${id}`).toBeLessThan(16);
      expect(
        path.every(p => p[2] >= -90 && p[2] <= 270),
        `range of ${id}`,
      ).toBe(true);
    }
  });

  it('as many fish come from the left as from the right', () => {
    // A path counts as leftward if it starts at or to the right of its middle point, so paths that
    // return to their starting side are counted by their first half.
    const leftward = paths.filter(({ path }) => path[0][0] >= path[path.length >> 1][0]).length;
    expect(leftward / paths.length).toBeGreaterThan(0.4);
    expect(leftward / paths.length).toBeLessThan(0.6);
  });
});

it.each([
  [1, [74, 102, 56, 1, 1, 1], [40, 3020], [160, 560]],
  [2, [51, 41, 51, 41, 1, 1, 1, 1, 1, 1, 1], [48, 3382], [181, 545]],
] as const)('formation %s has its groups and bounds', (file, sizes, xs, ys) => {
  const school = formation(file);
  // Groups and members count from 1: the first group of formation 1 gives fish_1_1 to fish_1_74,
  // then fish_2_1 follows. Comparing arrays checks the order of the keys as well.
  const members = sizes.flatMap((size, g) => Array.from({ length: size }, (_, m) => `fish_${g + 1}_${m + 1}`));
  expect(Object.keys(school)).toEqual(members);
  const spread = (axis: number) => {
    const values = Object.values(school).map(p => p[axis]);
    return [Math.min(...values), Math.max(...values)];
  };
  expect([spread(0), spread(1)]).toEqual([xs, ys]);
});

describe('regions', () => {
  const provinces = regions();
  it('provinces are sorted by pinyin', () => {
    // 重庆市 has to sort as "chong", right after "bei". Read as "zhong" it would move towards the end
    // of the list.
    expect(provinces.slice(0, 4).map(p => p.name)).toEqual(['安徽省', '澳门特别行政区', '北京市', '重庆市']);
    expect(provinces).toHaveLength(34);
  });
  it('every province has a city, and every city a list of districts', () => {
    for (const { name, children } of provinces) {
      expect(children!.length, name).toBeGreaterThan(0);
      // An empty list of districts passes, a missing one does not.
      for (const city of children!) expect(city.children, `${name} ${city.name}`).toBeInstanceOf(Array);
    }
    expect(provinces[2].children![0].children!.map(d => d.name)).toContain('海淀区');
    expect(provinces[0].children![0].children!.map(d => d.name)).not.toContain('市辖区');
  });
});
