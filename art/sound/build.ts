import { createHash } from 'node:crypto';
import { mkdir, readdir, readFile, rm } from 'node:fs/promises';
import { join } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { Worker } from 'node:worker_threads';
import { write } from '../save.ts';

const HERE = fileURLToPath(new URL('.', import.meta.url));
const GENERATED = join(HERE, '../../generated');
const TABLE = join(GENERATED, 'sounds.json');
const CACHE = join(GENERATED, 'cache/sounds.json');
const RANDOM = join(HERE, '../random.ts');
const ENCODER = join(HERE, '../../node_modules/wasm-media-encoders/package.json');

/** A new thread has to load the TypeScript loader first. */
const START = `import(${JSON.stringify(import.meta.resolve('tsx/esm/api'))})
  .then(({ tsImport }) => tsImport('./render.ts', ${JSON.stringify(import.meta.url)}))`;

/** Resource path → file below `generated/public`. `seconds` is the exact length, also of a loop. Only music has `parts`, see `encodeParts`. */
export type SoundTable = Record<string, { file: string; seconds: number; parts?: number[] }>;

/** The latest result of each recipe module, with a hash of its sources. */
type Cache = Record<string, { key: string; sounds: SoundTable }>;

const sources = async (folder: string) =>
  (await readdir(join(HERE, folder))).filter(name => /(?<!\.test)\.ts$/.test(name)).map(name => join(folder, name));

const hashed = async (files: string[]) => {
  const hash = createHash('sha256');
  for (const file of files) hash.update(await readFile(file));
  return hash.digest('hex');
};

const readJson = async <T>(file: string, other: T): Promise<T> =>
  readFile(file, 'utf8').then(
    text => JSON.parse(text) as T,
    () => other,
  );

function render(module: string): Promise<SoundTable> {
  return new Promise((resolve, reject) => {
    const job = { module: pathToFileURL(join(HERE, module)).href, folder: join(GENERATED, 'public') };
    const worker = new Worker(START, { eval: true, workerData: job });
    worker.once('message', resolve);
    worker.once('error', reject);
    worker.once('exit', code => reject(new Error(`${module}: the renderer ended early (${code})`)));
  });
}

/** Renders all modules that have changed, each in its own thread, and writes the table of sounds. */
export async function buildSounds(): Promise<void> {
  const folder = join(GENERATED, 'public/sound');
  await mkdir(folder, { recursive: true });
  await mkdir(join(GENERATED, 'cache'), { recursive: true });
  const [core, ...recipes] = await Promise.all(['.', 'music', 'effects'].map(sources));
  const common = await hashed([...core.sort().map(name => join(HERE, name)), RANDOM, ENCODER]);
  const old = await readJson<Cache>(CACHE, {});
  const present = new Set(await readdir(folder));

  let left = recipes.flat().length;
  const rendered = await Promise.all(
    recipes.flat().map(async module => {
      const key = common + (await hashed([join(HERE, module)]));
      const last = old[module];
      const valid = last?.key === key && Object.values(last.sounds).every(({ file }) => present.has(file.slice('sound/'.length)));
      const made = valid ? last : { key, sounds: await render(module) };
      left--;
      if (!valid && left) console.log(`sounds: ${left} of ${recipes.flat().length} groups are left`);
      return [module, made] as const;
    }),
  );

  const sounds: SoundTable = Object.assign({}, ...rendered.map(([, { sounds }]) => sounds));
  const used = new Set(Object.values(sounds).map(({ file }) => file.slice('sound/'.length)));
  await Promise.all([...present].filter(name => !used.has(name)).map(name => rm(join(folder, name))));
  write(CACHE, JSON.stringify(Object.fromEntries(rendered)));
  write(TABLE, `${JSON.stringify(sounds, Object.keys(sounds).sort().concat('file', 'seconds', 'parts'), 1)}\n`);
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  const start = performance.now();
  await buildSounds();
  const table = await readJson<SoundTable>(TABLE, {});
  console.log(`${Object.keys(table).length} sounds, ${((performance.now() - start) / 1000).toFixed(1)} s`);
}
