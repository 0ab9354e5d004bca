// Gathers all tables in art/recipes into one.
import { readdir } from 'node:fs/promises';
import type { Atlas, BitmapFont, Picture, Recipes } from './recipe.ts';

const folder = new URL('./recipes/', import.meta.url);

/** Recipe files for the start, the hall and the room. They share their pages; every other file has its own pages. */
const GROUND = new Set(
  `digits effects faces field fish guide hall hallParts icons kit loading login opening
   progress props rooms seats settings start tasks turrets widgets words`.split(/\s+/),
);

/** Returns all recipes, and the file name of each recipe that belongs to a feature. */
export const gather = async (): Promise<{ all: Recipes; features: Map<string, string> }> => {
  const all: Recipes = {};
  const features = new Map<string, string>();
  const files = (await readdir(folder, { recursive: true })).filter(file => file.endsWith('.ts')).sort();
  const tables = await Promise.all(files.map(file => import(new URL(file, folder).href)));
  tables.forEach((table, i) => {
    const name = files[i].slice(0, -'.ts'.length).replace(/[\\/]/g, '-');
    for (const [path, recipe] of Object.entries((table.default ?? {}) as Recipes)) {
      if (all[path]) throw Error(`${files[i]}: "${path}" has a recipe already`);
      all[path] = recipe;
      if (!GROUND.has(name)) features.set(path, name);
    }
  });
  return { all, features };
};

/** Finds the drawing that a recipe refers to with `same`. */
export const resolve = (all: Recipes, name: string, seen: string[] = []): { name: string; picture: Picture } => {
  if (seen.includes(name)) throw Error(`names in a circle: ${[...seen, name].join(' → ')}`);
  const [path, frame] = name.split('#');
  let recipe: Atlas | BitmapFont | Picture | { kind: 'same'; as: string } | undefined = all[path];
  if (frame !== undefined) recipe = recipe?.kind === 'atlas' ? recipe.frames[frame] : undefined;
  if (recipe?.kind === 'same') return resolve(all, recipe.as, [...seen, name]);
  if (recipe?.kind !== 'picture') throw Error(`${seen.at(-1) ?? ''} → "${name}": no such picture`);
  return { name, picture: recipe };
};
