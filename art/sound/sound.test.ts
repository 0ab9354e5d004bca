import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import turrets from '../../client/resources/common/dataVORN/fishBattery.json' with { type: 'json' };
import { openBrowser } from '../../tools/browser.ts';
import { filter, RATE, tone } from './dsp.ts';
import { loudness, Mix } from './mix.ts';
import { encodeMp3 } from './mp3.ts';
import { type Recipes, renderSound } from './recipe.ts';
import { readPart } from './tune.ts';

const client = new URL('../../client/', import.meta.url).pathname;
const modules = import.meta.glob<{ recipes: Recipes }>(['./effects/*.ts', './music/*.ts'], { eager: true });
const recipes: Recipes = Object.assign({}, ...Object.values(modules).map(module => module.recipes));

/** Names that the code completes with a number or a word. */
const ROWS: Record<string, (string | number)[]> = {
  'music/fire_': turrets.batterys.map(turret => turret.battery_id),
  'music/bg_%d': [1, 2, 3, 4],
};

test('every sound that the client names has a recipe', () => {
  const named = new Set(Object.keys(ROWS));
  for (const entry of readdirSync(client, { recursive: true, withFileTypes: true })) {
    if (!entry.isFile() || !/(?<!\.test)\.(tsx?|json)$/.test(entry.name)) continue;
    const text = readFileSync(join(entry.parentPath, entry.name), 'utf8');
    for (const [, path] of text.matchAll(/['"`]\/?(music\/[\w%]+)/g)) named.add(path);
  }
  const paths = [...named].flatMap(path => ROWS[path]?.map(n => path.replace('%d', '') + n) ?? path);
  expect(paths.filter(path => !recipes[path])).toEqual([]);
});

const OFTEN = /sfx_click|get_coin|fire_|luckdraw/;

test('sounds that play all the time are quiet and have no sharp treble', () => {
  const party = loudness(renderSound(recipes['music/bingo3']));
  for (const path of Object.keys(recipes).filter(name => OFTEN.test(name))) {
    const sound = renderSound(recipes[path]);
    expect(loudness(sound), path).toBeLessThan(party - 6);
    const sharp = loudness(sound.map(channel => filter(channel, 'high', 6000)));
    expect(sharp - loudness(sound), path).toBeLessThan(-14);
  }
});

test('the notation of a tune gives the right notes', () => {
  const read = (notes: string, chords = 'C | G7', low = 'C4') =>
    readPart({ notes, low }, chords).map(({ beat, beats, pitches }) => [beat, beats, ...pitches]);
  expect(read('C4 - . - | - E4 F#4! -')).toEqual([
    [0, 2, 60],
    [5, 1, 64],
    [6, 2, 66],
  ]);
  expect(read('1 5 8 7')).toEqual([
    [0, 1, 60],
    [1, 1, 67],
    [2, 1, 72],
    [3, 1, 72],
    [4, 1, 67],
    [5, 1, 74],
    [6, 1, 79],
    [7, 1, 77],
  ]);
  expect(read('x', 'Am F', 'E4')).toEqual([[0, 4, 64, 69, 72]]);
  expect(() => read('C4 D4 E4 F4 G4')).toThrow('Bar 1 has 5 steps');
});

test('a loop decodes to its exact length in a browser and repeats without a click', async () => {
  const seconds = 0.9;
  // The wave doesn't end at zero, so a gap would be audible.
  const hum = tone({ hz: 300, seconds, attack: 0.1, release: 0.1 });
  const [left, right] = new Mix().add(hum, 0.5, { room: 0.3 }).render(seconds);
  expect(Math.abs(left[0])).toBeGreaterThan(0.2);
  expect(Math.abs(left[0] - left.at(-1)!)).toBeLessThan(0.05);
  const mp3 = await encodeMp3([left, right], true);
  const browser = await openBrowser();
  try {
    const page = await browser.newPage();
    const decoded = await page.evaluate(
      async ([bytes, rate]) => {
        const context = new OfflineAudioContext(2, 1, rate);
        const buffer = await context.decodeAudioData(Uint8Array.from(bytes).buffer);
        return [...buffer.getChannelData(0)];
      },
      [[...mp3], RATE] as const,
    );
    expect(decoded.length).toBe(left.length);
    expect(Math.max(...decoded.map((value, i) => Math.abs(value - left[i])))).toBeLessThan(0.12);
  } finally {
    await browser.close();
  }
});
