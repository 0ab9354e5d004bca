import { readFileSync } from 'node:fs';
import type { World } from '../world.ts';
import { addressAt } from '../world.ts';

/** Pictures that responses refer to by URL. Their recipes begin with "served/". */

const generated = new URL('../../generated/', import.meta.url);
let table: Map<string, string> | undefined;
/** File names of the pictures, by path. */
const files = () => (table ??= new Map(Object.entries(JSON.parse(readFileSync(new URL('served.json', generated), 'utf8')))));

export function pictureAddress(world: World, path: `served/${string}`): string {
  if (!files().has(path)) throw new Error(`The picture "${path}" has no recipe.`);
  return addressAt(world, `${path}.webp`);
}

/** Returns a picture. Only known paths work, so a request can't read other files. */
export function pictureAt(asked: string): Uint8Array | undefined {
  const path = asked.match(/^\/(served\/.+)\.webp$/)?.[1];
  const file = path && files().get(path);
  return file ? readFileSync(new URL(`cache/${file}`, generated)) : undefined;
}
