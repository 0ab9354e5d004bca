// Gathers all tables in art/recipes into one.
import { readdir } from 'node:fs/promises';
import type { Atlas, BitmapFont, Picture, Recipes } from './recipe.ts';

const folder = new URL('./recipes/', import.meta.url);

export const collect = async (): Promise<Recipes> => {
  const all: Recipes = {};
  const files = (await readdir(folder)).filter(file => file.endsWith('.ts')).sort();
  const tables = await Promise.all(files.map(file => import(new URL(file, folder).href)));
  tables.forEach((table, i) => {
    for (const [path, recipe] of Object.entries(table.default as Recipes)) {
      if (all[path]) throw Error(`${files[i]}: "${path}" has a recipe already`);
      all[path] = recipe;
    }
  });
  return all;
};

/** Follows other names to the drawing itself. */
export const resolve = (all: Recipes, name: string, seen: string[] = []): { name: string; picture: Picture } => {
  if (seen.includes(name)) throw Error(`names in a circle: ${[...seen, name].join(' → ')}`);
  const [path, frame] = name.split('#');
  let recipe: Atlas | BitmapFont | Picture | { kind: 'same'; as: string } | undefined = all[path];
  if (frame !== undefined) recipe = recipe?.kind === 'atlas' ? recipe.frames[frame] : undefined;
  if (recipe?.kind === 'same') return resolve(all, recipe.as, [...seen, name]);
  if (recipe?.kind !== 'picture') throw Error(`${seen.at(-1) ?? ''} → "${name}": no such picture`);
  return { name, picture: recipe };
};
