// Icons of the open set, with light, shade and contour from the finish filter.
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type { Recolour } from './recolour.ts';
import { f, nextId } from './svg.ts';

const file = createRequire(import.meta.url).resolve('@iconify-json/noto/icons.json');
let set: Record<string, { body: string }> | undefined;
const load = () => (set ??= JSON.parse(readFileSync(file, 'utf8')).icons as Record<string, { body: string }>);

export type IconOptions = {
  flip?: boolean;
  /** Turns the icon before light and shade are added, for animals that have to face another way. */
  turn?: number;
  /** Turns the finished icon with its light and shade. */
  rot?: number;
  rc?: Recolour;
  /** Id of the filter, or null for none. By default, the width of the contour depends on the size. */
  f?: string | null;
  op?: number;
};

const body = (name: string, rc?: Recolour) => {
  const source = load()[name]?.body;
  if (!source) throw Error(`no icon ${name}`);
  const u = `u${nextId()}`;
  const own = source
    .replace(/id="([^"]+)"/g, `id="$1${u}"`)
    .replace(/url\(#([^)]+)\)/g, `url(#$1${u})`)
    .replace(/href="#([^"]+)"/g, `href="#$1${u}"`);
  return rc ? own.replace(/#[0-9a-fA-F]{6}\b|#[0-9a-fA-F]{3}\b(?=["; ])/g, rc) : own;
};

const finish = (size: number) => (size <= 52 ? 'finS' : size <= 110 ? 'finM' : size <= 220 ? 'finL' : 'finXL');

/** An icon centred on x, y. */
export const icon = (name: string, x: number, y: number, size: number, o: IconOptions = {}) => {
  const k = Math.round((size / 128) * 1e4) / 1e4;
  const filter = o.f === undefined ? finish(size) : o.f;
  const place = `translate(${f(x)} ${f(y)}) rotate(${o.rot ?? 0}) scale(${k}) translate(-64 -64)`;
  // the icon is mirrored and turned inside the filter, so that the light still comes from above
  const inner = `${o.flip ? 'translate(128 0) scale(-1 1)' : ''}${o.turn ? ` rotate(${o.turn} 64 64)` : ''}`;
  return (
    `<g transform="${place}"${o.op ? ` opacity="${o.op}"` : ''}${filter ? ` filter="url(#${filter})"` : ''}>` +
    `<g transform="${inner}">${body(name, o.rc)}</g></g>`
  );
};
