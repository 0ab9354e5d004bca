/*
 * Checks sounds by their results, from the recipe to what a browser plays. The recipes of the
 * effect and music modules are merged into one table, which is compared with the names in the
 * client's source and measured for loudness. Short notation goes through readPart to check beats
 * and MIDI numbers. The last two tests encode a hum to MP3 and examine the decoded samples for
 * gaps and jumps.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { playParts } from '../../client/engine/playing.ts';
import turrets from '../../client/resources/common/dataVORN/fishBattery.json' with { type: 'json' };
import { openBrowser } from '../../tools/browser.ts';
import { filter, RATE, tone } from './dsp.ts';
import { loudness, Mix } from './mix.ts';
import { encodeMp3, encodeParts } from './mp3.ts';
import { type Recipes, renderSound } from './recipe.ts';
import { readPart } from './tune.ts';

const client = join(import.meta.dirname, '../../client');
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
    // The match stops at a dollar sign, so a template string that appends an id to music/fire_
    // yields just that prefix, which ROWS completes.
    for (const [, path] of text.matchAll(/['"`]\/?(music\/[\w%]+)/g)) named.add(path);
  }
  // The number goes at the end, so music/bg_%d becomes music/bg_1 to music/bg_4.
  const paths = [...named].flatMap(path => ROWS[path]?.map(n => path.replace('%d', '') + n) ?? path);
  expect(paths.filter(path => !recipes[path])).toEqual([]);
});

const OFTEN = /sfx_click|get_coin|fire_|luckdraw/;

test('sounds that play all the time are quiet and have no sharp treble', () => {
  const party = loudness(renderSound(recipes['music/bingo3']));
  for (const path of Object.keys(recipes).filter(name => OFTEN.test(name))) {
    const sound = renderSound(recipes[path]);
    expect(loudness(sound), path).toBeLessThan(party - 6);
    // Comparing the treble with the whole sound, not with a fixed level, keeps this check
    // independent of volume.
    const sharp = loudness(sound.map(channel => filter(channel, 'high', 6000)));
    expect(sharp - loudness(sound), path).toBeLessThan(-14);
  }
});

test('the notation of a tune gives the right notes', () => {
  const read = (notes: string, chords = 'C | G7', low = 'C4') =>
    readPart({ notes, low }, chords).map(({ beat, beats, pitches }) => [beat, beats, ...pitches]);
  // Four signs make one beat each. The hold after C4 stretches it to 2 beats, but a hold after a
  // rest has nothing to stretch, even across the bar line, so E4 starts at beat 5.
  expect(read('C4 - . - | - E4 F#4! -')).toEqual([
    [0, 2, 60],
    [5, 1, 64],
    [6, 2, 66],
  ]);
  // The root is the first one at or above C4 (60): C gives 60, G gives 67. C has no seventh, so 7
  // falls back to the octave, 72; in G7 it is 67 + 10 = 77.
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
  // The single sign falls on the first chord, so F is not used. A, C and E are each moved into the
  // octave above E4 and sorted: 64, 69, 72.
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
        // Decoding resamples to the context's rate, so it must be RATE for samples to be compared
        // one by one. Nothing is rendered, hence the length of 1.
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

test.each([48_000, 44_100])('parts of music fade into each other without a gap, also on a sound card with %d Hz', async rate => {
  const seconds = 2.2;
  // a whole number of waves, so that the piece repeats; it is loud where the parts join
  const hz = 660 / seconds;
  const hum = Float32Array.from({ length: seconds * RATE }, (_, i) => 0.5 * Math.cos((2 * Math.PI * hz * i) / RATE));
  const parts = await encodeParts([hum, hum], 0.7);
  expect(parts).toHaveLength(3);
  const browser = await openBrowser();
  try {
    const page = await browser.newPage();
    // Only the function's source text reaches the page, so playParts must not use anything from
    // outside its own body.
    await page.addScriptTag({ content: `${playParts}` });
    // Offline rendering doesn't wait for real time. It is therefore suspended at each 0.1 s until
    // the latest decoding, caught by the wrapped decodeAudioData, is done. Five seconds of a 2.2 s
    // piece also cover its repeat.
    const heard: number[] = await page.evaluate(`(async () => {
      const card = new OfflineAudioContext(1, ${rate} * 5, ${rate});
      const decode = card.decodeAudioData.bind(card);
      let decoding = Promise.resolve();
      card.decodeAudioData = bytes => (decoding = decode(bytes));
      const parts = ${JSON.stringify(parts.map(part => [...part]))}.map(bytes => new Blob([Uint8Array.from(bytes)]));
      playParts(card, card.destination, parts, { seconds: ${seconds}, from: 0.5, loops: true, ended: console.error });
      const turn = () => new Promise(done => setTimeout(done, 20));
      // without these pauses, the piece would be over before its next part is decoded
      for (let at = 0; at < 5; at += 0.1) card.suspend(at).then(async () => {
        await turn();
        await decoding;
        await turn();
        card.resume();
      });
      return [...(await card.startRendering()).getChannelData(0)];
    })()`);
    // the difference between two samples is largest where the hum crosses zero
    const steepest = (0.5 * 2 * Math.PI * hz) / rate;
    const loud = heard.slice(rate * 0.2, rate * 4.8);
    const steps = loud.slice(1).map((value, i) => Math.abs(value - loud[i]));
    // The 4.6 s are cut into 460 windows of 10 ms. Each holds three waves of the 300 Hz hum, so
    // its peak should be near 0.5, and a short gap would show.
    const peaks = Array.from({ length: 460 }, (_, i) => Math.max(...loud.slice((i * rate) / 100, ((i + 1) * rate) / 100)));
    expect(Math.max(...steps) / steepest).toBeLessThan(1.1);
    expect(Math.min(...peaks)).toBeGreaterThan(0.45);
  } finally {
    await browser.close();
  }
});
