import { expect, test } from 'vitest';
import { FISH_FAMILIES, isPlainFish } from '#fish/Core/Def/fish';
import { shuffled } from '../../chance.ts';
import { seeded } from '../fixture.ts';
import { ROOMS } from '../rooms.ts';
import { gameFiles } from './files.ts';
import { advance, newSea, nextSea } from './schedule.ts';
import { clock, type Fish, freeze, onScreen, remove, sweep } from './sea.ts';

test.each(ROOMS)(
  '$name begins with its own sea, returns to it after each visit to another one, and mainly has its own fish',
  room => {
    const source = { data: gameFiles, random: seeded(room.id) };
    const seas = [newSea(source, room, 0)];
    while (seas.length < 40) seas.push(nextSea(source, seas.at(-1)!, 0));
    const { map, boss, fish } = room.home;
    expect(seas.map(sea => sea.map === map)).toEqual(seas.map((_, i) => i % 2 === 0));
    expect(new Set(seas.map(sea => sea.map)).size).toBe(4);
    expect(seas.filter(sea => sea.map === map && sea.boss !== boss)).toEqual([]);

    const everyday = seas.flatMap(sea => [...sea.fish.values()]).filter(({ type }) => isPlainFish(type));
    const own = everyday.filter(({ type }) => fish.includes(type)).length / everyday.length;
    expect(own).toBeGreaterThan(0.55);
    expect(own).toBeLessThan(0.9);
  },
);

test.each([
  ['small', 199, 124],
  ['large', 299, 213],
])('a %s fish that was added to the fish table swims by itself', (_, added, like) => {
  const data = { ...gameFiles, fish: (type: number) => gameFiles.fish(type === added ? like : type) };
  const source = { data, random: seeded(added) };
  const seas = [newSea(source, ROOMS[0]!, 0)];
  while (seas.length < 20) seas.push(nextSea(source, seas.at(-1)!, 0));
  expect(seas.some(sea => [...sea.fish.values()].some(({ type }) => type === added))).toBe(true);
});

test('fish with a crown pay up to 20 times their value, and all six kinds that the handbook shows wear one', () => {
  const source = { data: gameFiles, random: seeded(1) };
  let sea = newSea(source, ROOMS[0]!, 0);
  const crowned: Fish[] = [];
  for (let second = 0; second < 5 * 3600; second++) {
    const now = 1000 * second;
    if (now >= sea.end) sea = nextSea(source, sea, now);
    const { fishs = [] } = advance(source, sea, now);
    crowned.push(...fishs.map(([, id]) => sea.fish.get(id)!).filter(({ type }) => FISH_FAMILIES.crowns.includes(type)));
    sweep(sea, now);
  }
  expect(Math.max(...crowned.map(({ times }) => times))).toBe(20);
  expect([...new Set(crowned.map(({ sub }) => sub))].sort()).toEqual([501, 502, 503, 504, 505, 506]);
});

test('the sea stays full if four players catch five fish in two seconds, also after waves and without news for ten seconds', () => {
  const source = { data: gameFiles, random: seeded(2) };
  let sea = newSea(source, ROOMS[0]!, 0);
  const counts: number[] = [];
  const known: number[] = [];
  for (let second = 0; second < 3600; second++) {
    const now = 1000 * second;
    if (now >= sea.end) sea = nextSea(source, sea, now);
    const at = clock(sea, now);
    advance(source, sea, now);
    sweep(sea, now);
    const inView = (time: number) => [...sea.fish.values()].filter(fish => onScreen(gameFiles, fish, time));
    const there = inView(at);
    if (at > 5000) counts.push(there.length);
    if (now + 10_000 < sea.end) known.push(inView(at + 10_000).length);
    for (const fish of shuffled(source, there).slice(0, 2 + (second % 2))) remove(sea, fish);
  }
  counts.sort((a, b) => a - b);
  expect(counts[counts.length >> 1]).toBeGreaterThan(30);
  expect(counts.filter(count => count <= 10).length).toBeLessThan(10);
  expect(Math.min(...known)).toBeGreaterThan(15);
});

test('frozen fish delay the rest of the scene, but not beyond the time at which a feature needs the sea', () => {
  const source = { data: gameFiles, random: seeded(3) };
  for (const limit of [Number.POSITIVE_INFINITY, 400_000]) {
    const sea = newSea(source, ROOMS[1]!, 0, limit);
    const { end } = sea;
    const planned = sea.programme.map(item => ({ ...item }));
    // the second freeze begins before the first one ends
    freeze(sea, 1000, 1, 10_000);
    freeze(sea, 9000, 0, 4000);
    expect(sea.end).toBe(Math.min(end + 12_000, limit));
    for (const item of sea.programme)
      expect(planned).toContainEqual({ ...item, at: item.at - 12_000, until: item.until - 12_000 });
    for (const { until } of sea.programme) expect(until).toBeLessThanOrEqual(clock(sea, sea.end));
  }
});
