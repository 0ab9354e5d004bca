// `npm run assets`: draws every recipe, packs the pictures into pages and writes generated/.
import { createHash } from 'node:crypto';
import { copyFileSync, existsSync, mkdirSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { createRequire } from 'node:module';
import { basename, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { gather, resolve } from './collect.ts';
import { defs } from './draw/defs.ts';
import { rigs } from './draw/stars/index.ts';
import { resetIds } from './draw/svg.ts';
import { buildFonts, lettersInTexts, roundedFont } from './fonts.ts';
import { pack } from './pack.ts';
import { pageOf } from './pages.ts';
import { writePaths } from './paths.ts';
import type { Nine, Picture, Recipes } from './recipe.ts';
import { writeRegions } from './regions.ts';
import type { DrawJob, PageJob } from './render.ts';
import { write } from './save.ts';
import { buildSounds } from './sound/build.ts';
import { runJobs } from './workers.ts';

/**
 * Output pixels per design unit: a picture of 222 by 410 units is drawn at 333 by 615 pixels. The
 * value is part of the size in each SVG, so changing it gives the drawings new cache names and
 * draws them again.
 */
export const SCALE = 1.5;
/**
 * The page size handed to `pack`, in output pixels. A group with a single unique drawing bypasses
 * `pack`, so this limit does not apply to it.
 */
const PAGE = 2048;
const root = fileURLToPath(new URL('../', import.meta.url));
const out = join(root, 'generated');
const cache = join(out, 'cache');

/**
 * Sixteen hex digits of a SHA-256 sum. The parts are fed in without separators, so only their
 * order and joined bytes count. `packAll` relies on this length when it cuts the end off a file
 * name.
 */
const hash = (...parts: (string | Buffer)[]) => {
  const sum = createHash('sha256');
  for (const part of parts) sum.update(part);
  return sum.digest('hex').slice(0, 16);
};

/**
 * The first entry is a key of `pages`; position and size are in output pixels on that page.
 */
type Area = [page: string, x: number, y: number, w: number, h: number];
/**
 * `file` is the PNG in the cache. Several names can share one, because it is named after the
 * content of the drawing. `w` and `h` are output pixels.
 */
type Drawn = { name: string; file: string; w: number; h: number };

/** The SVG text of a picture. Its size is rounded up to whole pixels. */
const svgOf = ({ w, h, draw }: Picture) => {
  // Ids taken from `nextId` end up in the SVG text, and the hash of that text names the cache
  // file. Without a reset here, the text would depend on how many pictures were drawn before this
  // one.
  resetIds();
  // 101 units make 151.5 pixels, rounded up to 152. Subtracting 0.01 keeps a product that lies a
  // hair above a whole number from costing an extra pixel.
  const [pw, ph] = [Math.ceil(w * SCALE - 0.01), Math.ceil(h * SCALE - 0.01)];
  // The view box is derived from the rounded size, so the scale stays exact. A width of 101 units
  // gets 152 pixels and a view box 101.33 wide; with 101 the drawing would be stretched a little.
  const box = `width="${pw}" height="${ph}" viewBox="0 0 ${pw / SCALE} ${ph / SCALE}"`;
  const open = `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" ${box} font-family="ZCOOL KuaiLe">`;
  return { pw, ph, svg: `${open}${defs()}${draw()}</svg>` };
};

/** Every drawing once, under the name of its recipe. */
const drawings = (all: Recipes) => {
  // Recipes and frames of kind `same` get no entry, as they have no drawing of their own; `table`
  // finds their target through `resolve`. The key `path#frame` is the form that `resolve` splits
  // again.
  const list = new Map<string, Picture>();
  for (const [path, recipe] of Object.entries(all)) {
    if (recipe.kind === 'picture') list.set(path, recipe);
    if (recipe.kind === 'atlas')
      for (const [frame, part] of Object.entries(recipe.frames)) if (part.kind === 'picture') list.set(`${path}#${frame}`, part);
    if (recipe.kind === 'font')
      for (const [char, glyph] of Object.entries(recipe.glyphs)) list.set(`${path}#${char}`, glyph.picture);
  }
  return list;
};

const drawAll = async (all: Recipes, face: string) => {
  // Keyed by file, so that two names with identical SVG text lead to one job.
  const jobs = new Map<string, DrawJob>();
  const drawn: Drawn[] = [];
  for (const [name, picture] of drawings(all)) {
    const { pw, ph, svg } = svgOf(picture);
    const fonts = svg.includes('<text') ? [face] : [];
    // The name is a hash of the input, which is why an existing file can be reused unread. The
    // font's file name counts only for pictures with text, so a font file with another name leaves
    // the rest cached.
    const file = join(cache, `${hash(svg, ...fonts.map(font => basename(font)))}.png`);
    drawn.push({ name, file, w: pw, h: ph });
    if (!existsSync(file)) jobs.set(file, { kind: 'draw', name, svg, fonts, file });
  }
  // large pictures come first, so that all cores finish at about the same time
  await runJobs(
    [...jobs.values()].sort((a, b) => b.svg.length - a.svg.length),
    'drawings',
  );
  return { drawn, fresh: jobs.size };
};

/** Copies these pages from the cache to the folder that the client reads, and removes all others from it. */
const publish = (wanted: string[]) => {
  const folder = join(out, 'public/art');
  const present = readdirSync(folder).filter(file => file.endsWith('.webp'));
  for (const file of present) if (!wanted.includes(file)) rmSync(join(folder, file), { force: true });
  // A page that is already present needs no copy, since its name contains a hash of what it is
  // made from.
  for (const file of wanted) if (!present.includes(file)) write(join(folder, file), readFileSync(join(cache, file)));
};

const packAll = async (drawn: Drawn[], features: Map<string, string>) => {
  const groups = new Map<string, Drawn[]>();
  for (const one of drawn) {
    // `features` knows whole recipes only, so a frame such as `a#b` is looked up as `a`. Recipes
    // from the shared files have no entry and pass undefined.
    const page = pageOf(one.name, one.w * one.h, features.get(one.name.split('#')[0]));
    groups.set(page, [...(groups.get(page) ?? []), one]);
  }
  const pages: Record<string, { file: string; width: number; height: number }> = {};
  const areas = new Map<string, Area>();
  const jobs: PageJob[] = [];
  for (const [group, list] of groups) {
    // equal drawings share their pixels
    const unique = [...new Map(list.map(one => [one.file, one])).values()];
    const alone = unique.length === 1;
    // `places` runs parallel to `unique`: entry k belongs to drawing k. A lone drawing gets a page
    // of exactly its own size.
    const layout = alone
      ? { places: [{ page: 0, x: 0, y: 0 }], pages: [{ w: unique[0].w, h: unique[0].h }] }
      : pack(unique, PAGE);
    layout.pages.forEach(({ w, h }, i) => {
      const parts = unique.flatMap((one, k) => {
        const { page, x, y } = layout.places[k];
        return page === i ? [{ file: one.file, x, y }] : [];
      });
      const id = layout.pages.length > 1 ? `${group}-${i}` : group;
      const quality = 90;
      // The hash covers page size, quality and each part with its position, so a change to one of
      // them gives the page a new name. The last 20 characters of a part are its 16 hex digits and
      // `.png`; the folder stays out of the hash.
      const file = `art/${id}.${hash(JSON.stringify([w, h, quality, parts.map(({ file, x, y }) => [file.slice(-20), x, y])]))}.webp`;
      pages[id] = { file, width: w, height: h };
      jobs.push({ kind: 'page', name: id, file: join(cache, basename(file)), width: w, height: h, parts, quality });
    });
    const places = new Map(unique.map((one, i) => [one.file, layout.places[i]]));
    for (const { name, file, w, h } of list) {
      const { page, x, y } = places.get(file)!;
      // The page key must follow the same rule as `id` above: a number is added only if the group
      // fills several pages.
      areas.set(name, [layout.pages.length > 1 ? `${group}-${page}` : group, x, y, w, h]);
    }
  }
  const missing = jobs.filter(job => !existsSync(job.file));
  await runJobs(
    missing.sort((a, b) => b.width * b.height - a.width * a.height),
    'pages of pictures',
  );
  // the logo covers the page until the game's scripts have loaded; the boot code needs its file name
  const logo = pages['opening-logo'];
  copyFileSync(join(cache, basename(logo.file)), join(out, 'public/launch.webp'));
  // The logo is left out because it has just been copied to its own place. This must run before
  // `logo.file` changes, as it still needs the names used in the cache.
  publish(Object.values(pages).flatMap(page => (page === logo ? [] : basename(page.file))));
  // `logo` is the object inside `pages`, so the returned table carries the new name too.
  logo.file = 'launch.webp';
  return { pages, areas };
};

/** The game server sends the addresses of these pictures, so they are not part of the client. */
const isServed = (path: string) => path.startsWith('served/');
/** The page itself names these, and browsers want them as PNG files. */
const isOfPage = (path: string) => path.startsWith('page/');

const writeServed = async (drawn: Drawn[]) => {
  const jobs = drawn.map(({ name, file, w, h }): PageJob => {
    const parts = [{ file, x: 0, y: 0 }];
    // Each picture becomes a page of its own and stays in the cache folder, under the hash of its
    // drawing with the ending changed. `served.json` tells which name has which file.
    return { kind: 'page', name, file: file.replace(/png$/, 'webp'), width: w, height: h, parts, quality: 90 };
  });
  await runJobs(
    jobs.filter(job => !existsSync(job.file)),
    'pictures of the server',
  );
  write(join(out, 'served.json'), JSON.stringify(Object.fromEntries(jobs.map(({ name, file }) => [name, basename(file)]))));
};

const table = (all: Recipes, pages: object, areas: Map<string, Area>) => {
  const pictures: Record<string, Area> = {};
  const atlases: Record<string, Record<string, Area>> = {};
  const nine: Record<string, Nine> = {};
  const bitmapFonts: Record<string, object> = {};
  for (const [path, recipe] of Object.entries(all)) {
    if (isServed(path) || isOfPage(path)) continue;
    // this is another name for a whole atlas
    const source =
      recipe.kind === 'same' && all[recipe.as]?.kind === 'atlas'
        ? { from: recipe.as, ...all[recipe.as] }
        : { from: path, ...recipe };
    if (source.kind === 'atlas') {
      // An alias has no frames in `all`, so `resolve` must be asked with the name of the real
      // atlas in `from`. Frames that are `same` receive the area of their target.
      atlases[path] = Object.fromEntries(
        Object.keys(source.frames).map(frame => [frame, areas.get(resolve(all, `${source.from}#${frame}`).name)!]),
      );
    } else if (source.kind === 'font') {
      const glyphs = Object.entries(source.glyphs).map(([char, { advance, dx, dy }]) => [
        char,
        { frame: areas.get(`${path}#${char}`), advance, dx, dy },
      ]);
      bitmapFonts[path] = { size: source.size, lineHeight: source.lineHeight, glyphs: Object.fromEntries(glyphs) };
    } else {
      // An alias gets the area and the `nine` of the drawing it leads to. That drawing must be on
      // a page: those under `served/` and `page/` have no area.
      const { name, picture } = resolve(all, path);
      pictures[path] = areas.get(name)!;
      if (picture.nine) nine[path] = picture.nine;
    }
  }
  return { pages, scale: SCALE, pictures, atlases, nine, bitmapFonts };
};

/** A hash of this folder and of all that it imports from the game, so that unchanged pictures are not drawn again. */
const sources = () => {
  // Sorted, so that the order of the folder listing can't change the hash. The loop below follows
  // imports that start with `.` or `#`; packages and `import type` are not followed.
  const files = new Set(
    readdirSync(join(root, 'art'), { recursive: true, withFileTypes: true })
      .filter(entry => entry.isFile() && /(?<!\.test)\.ts$/.test(entry.name))
      .map(entry => join(entry.parentPath, entry.name))
      .filter(file => !file.startsWith(join(root, 'art/sound')))
      .sort(),
  );
  // the loop also visits the files that it adds
  for (const file of files)
    for (const [, path] of readFileSync(file, 'utf8').matchAll(/^import (?!type\b)[^']*'([.#][^']+)'/gm))
      files.add(createRequire(file).resolve(path));
  return hash(...[...files].flatMap(file => [file, readFileSync(file)]));
};

const draw = async () => {
  const start = performance.now();
  const stampFile = join(out, 'art.stamp');
  const letters = lettersInTexts();
  const stamp = hash(sources(), letters);
  if (existsSync(stampFile) && readFileSync(stampFile, 'utf8') === stamp) return console.log('art: up to date');
  // if this run fails halfway, the next one must draw again
  rmSync(stampFile, { force: true });
  mkdirSync(cache, { recursive: true });
  mkdirSync(join(out, 'public/art'), { recursive: true });
  const { all, features } = await gather();
  const face = roundedFont(cache);
  // Not awaited here, so the fonts can be built while the pictures are drawn. The result is
  // collected when `fonts.json` is written.
  const fonts = buildFonts(join(out, 'public'), face, letters);
  const { drawn, fresh } = await drawAll(all, face);
  const { pages, areas } = await packAll(
    drawn.filter(one => !isServed(one.name) && !isOfPage(one.name)),
    features,
  );
  await writeServed(drawn.filter(one => isServed(one.name)));
  for (const { name, file } of drawn.filter(one => isOfPage(one.name)))
    copyFileSync(file, join(out, `public/${basename(name)}.png`));
  write(join(out, 'pictures.json'), JSON.stringify(table(all, pages, areas)));
  write(join(out, 'rigs.json'), JSON.stringify(rigs()));
  write(join(out, 'fonts.json'), JSON.stringify(await fonts));
  // Comes after all other output, so a stamp exists only for a run that got this far.
  write(stampFile, stamp);
  const seconds = ((performance.now() - start) / 1000).toFixed(1);
  console.log(`art: ${drawn.length} pictures, ${fresh} drawn anew, ${Object.keys(pages).length} pages, ${seconds} s`);
};

writePaths();
writeRegions();
// An unchanged stamp ends `draw` alone; the other three steps run every time.
await draw();
await buildSounds();
