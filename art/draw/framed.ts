import { box, group, nextId } from './svg.ts';

/** A scene cut to the rounded corners of a reading area, with a hair of light along its edge. */
export function framed(w: number, h: number, scene: string, radius = 16): string {
  const id = `cut${nextId()}`;
  return (
    `<clipPath id="${id}">${box(0, 0, w, h, radius, '#000')}</clipPath>` +
    group(scene, '', `clip-path="url(#${id})"`) +
    box(1, 1, w - 2, h - 2, radius - 1, 'none', 'stroke="#fff" stroke-opacity=".3" stroke-width="2"')
  );
}
