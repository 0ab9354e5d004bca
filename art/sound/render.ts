/*
 * Renders and encodes each recipe, writes the MP3 to disk, and after the last file posts one table
 * of file names, lengths and part sizes to the parent thread.
 */
import { createHash } from 'node:crypto';
import { writeFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { parentPort, workerData } from 'node:worker_threads';
import type { SoundTable } from './build.ts';
import { RATE } from './dsp.ts';
import { encodeMp3, encodeParts } from './mp3.ts';
import { type Recipes, renderSound } from './recipe.ts';

/** Renders all recipes of one module. This file runs in its own thread. */
const { module, folder } = workerData as { module: string; folder: string };
const { recipes } = (await import(module)) as { recipes: Recipes };
const sounds: SoundTable = {};
for (const [path, recipe] of Object.entries(recipes)) {
  const channels = renderSound(recipe);
  const parts = recipe.music ? await encodeParts(channels) : [await encodeMp3(channels, !!recipe.loop)];
  const bytes = Buffer.concat(parts);
  // The name follows the bytes, so changed audio comes out under a new name.
  const hash = createHash('sha256').update(bytes).digest('hex').slice(0, 8);
  const file = `sound/${basename(path)}.${hash}.mp3`;
  writeFileSync(join(folder, file), bytes);
  // The parts lie end to end in the file, so these byte lengths, in order, tell where each one
  // starts.
  sounds[path] = { file, seconds: channels[0].length / RATE, ...(recipe.music && { parts: parts.map(part => part.length) }) };
}
parentPort!.postMessage(sounds);
